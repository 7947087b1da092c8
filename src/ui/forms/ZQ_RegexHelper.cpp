/*
 * Judges what players type into the account screens. A Check function runs the Verify function of
 * the same subject and turns its result into a message, while the Verify functions mostly rest on
 * one pattern through VerifyForm and log the reason for a refusal through Reject. Nicknames are
 * also measured by width, and ID numbers pass through a region list and a checksum. A second group
 * of functions finds tourist names in a text and cleans text. Nothing is kept between calls but
 * compiled patterns.
 */
#include "ui/forms/ZQ_RegexHelper.h"

#include "data/rules/Guests.h"
#include "engine/core/Log.h"
#include "engine/core/Regex.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"

namespace {

// Both limits are widths as GetLength counts them, not numbers of characters: six Chinese
// characters already fill the 12.
constexpr int kNarrowestNickname = 6;
constexpr int kWidestNickname = 12;
constexpr size_t kMostTourists = 10;
constexpr char kAccountMessage[] = "您的账号不符合要求（6-14位字母加数字）！";

// Hands the code back so that a caller can log and return in one statement.
int Reject(int code, const std::string& line) {
  Log::Info("{}", line);
  return code;
}

// Callers with several checks pass their own code, so that the result tells which check failed;
// the others leave it at 1.
int VerifyForm(const std::string& text, std::string_view pattern, const char* line, int code = 1) {
  return Regex(pattern).IsMatch(text) ? 0 : Reject(code, line);
}

std::string MessageUnlessZero(int code, const char* message) { return code == 0 ? "" : message; }

// The provinces, Taiwan, Hong Kong, Macao and abroad.
bool HasKnownRegion(std::string_view idNumber) {
  constexpr int kRegions[] = {11, 12, 13, 14, 15, 21, 22, 23, 31, 32, 33, 34, 35, 36, 37, 41, 42, 43,
                              44, 45, 46, 50, 51, 52, 53, 54, 61, 62, 63, 64, 65, 71, 81, 82, 91};
  // The binary search needs the list in ascending order, so a new region must go in its sorted
  // place. A prefix that can't be read as a number becomes 0, which isn't in the list and is
  // refused.
  return std::ranges::binary_search(kRegions, str::TryParse<int>(idNumber.substr(0, 2)).value_or(0));
}

// ISO 7064 MOD 11-2.
bool HasRightCheckCharacter(std::string_view idNumber) {
  // One weight for each of the first 17 digits. The number of weights is also the index of the
  // check character, so the text must have at least 18 characters; the pattern in VerifyIDNumber
  // sees to that before this is called.
  constexpr std::array kWeights = {7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2};
  constexpr std::string_view kByRemainder = "10x98765432";
  int sum = 0;
  for (size_t i = 0; i < kWeights.size(); ++i) {
    if (idNumber[i] < '0' || idNumber[i] > '9') return false;  // the pattern also takes the digits of other scripts
    sum += (idNumber[i] - '0') * kWeights[i];
  }
  // The remainder of the sum by 11 is the index of the expected character: a sum of 167 leaves 2,
  // which picks x. The text is put in lower case because the pattern takes both X and x.
  return str::Lower(idNumber)[kWeights.size()] == kByRemainder[sum % kByRemainder.size()];
}

}  // namespace

int ZQ_RegexHelper::VerifyNickname(const std::string& text) {
  REPLACEABLE(text);
  // The width is judged before the form, so a text that fails both gives 1. Two Chinese characters
  // and "ab" measure 2 + 2 + 1 + 1 = 6 and just pass; with only "a" after them the width is 5 and
  // the text is refused here.
  const int width = GetLength(text);
  if (width < kNarrowestNickname || width > kWidestNickname) {
    return Reject(1, fmt::format("Nickname Error: Invalid Length {}", width));
  }
  return VerifyForm(text, R"(^[\u4e00-\u9fa5]{2}[\u4e00-\u9fa5a-zA-Z0-9_]+$)", "Nickname Error: Invalid Format ", 2);
}

int ZQ_RegexHelper::VerifyPassword(const std::string& text) {
  REPLACEABLE(text);
  // The two lookaheads ask for a digit and a letter at any place, and the group after them sets
  // the permitted characters and the length. So "abc123" passes, while "abcdef" lacks a digit and
  // "abc12" is too short.
  return VerifyForm(text, "^(?=.*[0-9])(?=.*[a-zA-Z])([a-zA-Z0-9]{6,10})$", "Password Error: Invalid Format ");
}

int ZQ_RegexHelper::VerifyName(const std::string& text) {
  REPLACEABLE(text);
  return 0;
}

int ZQ_RegexHelper::VerifyIDNumber(const std::string& text) {
  REPLACEABLE(text);
  constexpr char kForm[] =
      R"(^[1-9]\d{5}(18|19|([23]\d))\d{2}((0[1-9])|(10|11|12))(([0-2][1-9])|10|20|30|31)\d{3}[0-9Xx]$)";
  // The form has to be checked first, because the two later checks take characters at fixed places
  // and rely on the length that it ensures.
  if (const int code = VerifyForm(text, kForm, "IDNumber Error: Invalid Format ")) return code;
  if (!HasKnownRegion(text)) return Reject(2, "IDNumber Error: Invalid Region ");
  return HasRightCheckCharacter(text) ? 0 : Reject(3, "IDNumber Error: Last num calculate ");
}

bool ZQ_RegexHelper::VerifyPhoneNumber(const std::string& text) {
  REPLACEABLE(text);
  return Regex(R"(\d{11}$)").IsMatch(text);
}

int ZQ_RegexHelper::VerifyVoskAccount(const std::string& text) {
  REPLACEABLE(text);
  return VerifyForm(text, "^(?=.*[0-9])(?=.*[a-zA-Z])([a-zA-Z0-9]{6,14})$", "VoskNickname Error: Invalid Format ");
}

int ZQ_RegexHelper::VerifyForgetAccount(const std::string& text) {
  REPLACEABLE(text);
  // Differs from VerifyVoskAccount only in also taking underscores: "a_1234" passes here and fails
  // there.
  return VerifyForm(text, "^(?=.*[0-9])(?=.*[a-zA-Z])([a-zA-Z0-9_]{6,14})$", "VoskNickname Error: Invalid Format ");
}

int ZQ_RegexHelper::VerifyVoskPassword(const std::string& text) {
  REPLACEABLE(text);
  return VerifyForm(text, "^(?=.*[0-9])(?=.*[a-zA-Z])([a-zA-Z0-9]{6,16})$", "VoskPassword Error: Invalid Format ");
}

int ZQ_RegexHelper::VerifySmsCode(const std::string& text) {
  REPLACEABLE(text);
  return VerifyForm(text, R"(\d{4}$)", "SmsCode Error: Invalid Format");
}

std::string ZQ_RegexHelper::CheckNickname(const std::string& text) {
  REPLACEABLE(text);
  return MessageUnlessZero(VerifyNickname(text),
                           "您的昵称不符合规则（请以两个汉字开头，输入6-12个字符，1个汉字占2个字符）！");
}

std::string ZQ_RegexHelper::CheckPassword(const std::string& text) {
  REPLACEABLE(text);
  return MessageUnlessZero(VerifyPassword(text), "请设置6-10位字母加数字的登录密码！");
}

std::string ZQ_RegexHelper::CheckName(const std::string& text) {
  REPLACEABLE(text);
  return MessageUnlessZero(VerifyName(text), "请输入真实姓名！");
}

std::string ZQ_RegexHelper::CheckIDNumber(const std::string& text) {
  REPLACEABLE(text);
  return MessageUnlessZero(VerifyIDNumber(text), "你输入的身份证号码不符合规则，请填写正确的身份证号码！");
}

std::string ZQ_RegexHelper::CheckPhoneNumber(const std::string& text) {
  REPLACEABLE(text);
  // This can't go through MessageUnlessZero, since true means acceptable here and would count
  // there as the error code 1.
  return VerifyPhoneNumber(text) ? "" : "请输入有效手机号！";
}

std::string ZQ_RegexHelper::CheckVoskAccount(const std::string& text) {
  REPLACEABLE(text);
  return MessageUnlessZero(VerifyVoskAccount(text), kAccountMessage);
}

std::string ZQ_RegexHelper::CheckForgetAccount(const std::string& text) {
  REPLACEABLE(text);
  return MessageUnlessZero(VerifyForgetAccount(text), kAccountMessage);
}

std::string ZQ_RegexHelper::CheckVoskPassword(const std::string& text) {
  REPLACEABLE(text);
  return MessageUnlessZero(VerifyVoskPassword(text), "请设置6-16位字母加数字的密码！");
}

std::string ZQ_RegexHelper::CheckSmsCode(const std::string& text) {
  REPLACEABLE(text);
  return MessageUnlessZero(VerifySmsCode(text), "请输入正确的4位验证码");
}

bool ZQ_RegexHelper::JudgeIsTourist(const std::string& name) {
  REPLACEABLE(name);
  return name.starts_with(rules::kGuestPrefix);
}

bool ZQ_RegexHelper::JudgeIsTouristEx(const std::string& name) {
  REPLACEABLE(name);
  // The name must be the one match and also the whole text. "qp_12" yields just itself and passes;
  // "qp_12x" yields "qp_12", which differs from the name, and "qp_" yields nothing.
  return CheckTouristAccount(name) == std::vector{name};
}

std::vector<std::string> ZQ_RegexHelper::CheckTouristAccount(const std::string& content) {
  REPLACEABLE(content);
  static const Regex kTourist(R"(qp_\d+)");
  std::vector<std::string> names;
  try {
    for (const Regex::Match& match : kTourist.FindAll(content)) {
      // Matches after the tenth are passed over, so the result holds the earliest names in the
      // order of the text, duplicates included.
      if (names.size() < kMostTourists) names.push_back(match.groups[0]);
    }
  } catch (const std::exception& failure) {
    // A failure is only logged; the names gathered before it are still returned.
    Log::Warning("RegexHelper: {} {}", content, failure.what());
  }
  return names;
}

std::string ZQ_RegexHelper::deleteBlank(const std::string& text) {
  REPLACEABLE(text);
  // Both are removed wherever they stand, not just at the ends: " a&b c" becomes "abc".
  static const Regex kBlank(R"([\s&])");
  return kBlank.Replace(text, "");
}

int ZQ_RegexHelper::GetLength(const std::string& text) {
  REPLACEABLE(text);
  int width = 0;
  // Decoding first makes this count characters and not UTF-8 bytes, so a Chinese character adds 2
  // and not 3. "a?b" gives 1 + 2 + 1 = 4.
  for (const char32_t character : str::Decode(text)) width += character > 0x7f || character == '?' ? 2 : 1;
  return width;
}
