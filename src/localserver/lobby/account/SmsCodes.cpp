/*
 * Issues short numeric codes that tie an account to a phone, and checks them when they come back.
 * One record for each account and type holds the latest digits, the time of sending, the misses
 * and the day's count. Sending replaces the digits and restarts the misses; spending clears the
 * digits, which is how a used or ended code is marked.
 */
#include "localserver/lobby/account/SmsCodes.h"

#include "engine/core/Files.h"
#include "engine/host/Settings.h"
#include "localserver/Chance.h"
#include "localserver/Secrets.h"
#include "localserver/lobby/mail/Mailbox.h"
#include "localserver/pages/Web.h"

namespace localserver {

namespace {

constexpr int kPhoneDigits = 11;
constexpr int kDigits = 4;
constexpr int64_t kSecondsBetweenCodes = 55;  // a little less than the client waits
constexpr int64_t kLifetime = 600;
constexpr int kCodesADay = 10;
constexpr int kMissesAllowed = 5;

std::string DrawDigits(Chance& chance) {
  // A setting of four or more characters is used whole; a shorter one is filled up with random
  // digits from 0 to 9.
  std::string digits = Settings::Get("sms_code");
  while (digits.size() < kDigits) digits += std::to_string(chance.Range(0, 10));
  return digits;
}

void Deliver(Account& account, const std::string& phone, const std::string& digits) {
  const std::string text = fmt::format("验证码：{}（{}分钟内有效，请勿告诉他人）", digits, kLifetime / 60);
  SendLetter(account, text);
  if (!files::Write(files::DataFolder() / "sms" / (phone + ".txt"), text)) throw Refusal("短信发送失败");
}

}  // namespace

bool IsPhone(const std::string& text) {
  return text.size() == kPhoneDigits && std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; });
}

SmsCodes::Code& SmsCodes::Of(const Account& account, int type) {
  const auto found =
      std::ranges::find_if(codes_, [&](const Code& code) { return code.accountId == account.id && code.type == type; });
  // Adding a code can move the others in the vector, so a reference from here is good only until
  // the next one is added.
  return found != codes_.end() ? *found : codes_.emplace_back(Code{.accountId = account.id, .type = type});
}

void SmsCodes::Send(Account& account, const std::string& phone, int type, Chance& chance) {
  if (!IsPhone(phone)) throw Refusal("请输入有效手机号！");
  Code& code = Of(account, type);
  const int64_t age = calendar::Now() - code.sentAt;
  // A new record has `sentAt` 0 and so a huge age. A negative age, after the clock was set back,
  // doesn't block either.
  if (age >= 0 && age < kSecondsBetweenCodes) throw Refusal("获取验证码过于频繁，请稍后再试");
  if (*code.sentToday >= kCodesADay) throw Refusal("该类型的验证码每日最多可获取10次");
  const std::string digits = DrawDigits(chance);
  // If this throws, the earlier code, its time and the day's count stay as they were.
  Deliver(account, phone, digits);
  ++*code.sentToday;
  code.phone = phone;
  code.digits = digits;
  code.sentAt = calendar::Now();
  code.misses = 0;
}

void SmsCodes::Spend(const Account& account, const std::string& phone, int type, const std::string& digits) {
  Code& code = Of(account, type);
  const bool isOpen = !code.digits.empty() && calendar::Now() - code.sentAt <= kLifetime;
  if (!isOpen) throw Refusal("验证码已失效，请重新获取");
  if (code.phone != phone || !secrets::Equal(code.digits, digits)) {
    // A wrong phone counts as a miss just like wrong digits. The fifth miss clears the digits, so
    // even the right code is then refused as expired.
    if (++code.misses == kMissesAllowed) code.digits.clear();
    throw Refusal("验证码错误");
  }
  code.digits.clear();
}

}  // namespace localserver
