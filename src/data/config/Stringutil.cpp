#include "data/config/Stringutil.h"

#include "app/util/GlobalMethod.h"
#include "engine/core/Strings.h"
#include "net/session/Gold.h"

namespace {

constexpr int64_t kWan = 10'000;
constexpr int64_t kYi = kWan * kWan;
constexpr int64_t kWanYi = kWan * kYi;
constexpr int64_t kUnitSizes[] = {kWanYi, kYi, kWan};  // as in `units`
constexpr int kLongestNumber = 100;

std::string WithoutTrailingZeros(std::string digits) {
  digits.erase(digits.find_last_not_of('0') + 1);
  return digits;
}

// The decimals of num / unit, all of them.
std::string Decimals(int64_t num, int64_t unit) {
  return WithoutTrailingZeros(std::to_string(unit + num % unit).substr(1));
}

std::string Pointed(const std::string& whole, const std::string& decimals) {
  return decimals.empty() ? whole : whole + "." + decimals;
}

// 0 for a byte that begins no character of up to three bytes.
size_t CharacterSize(unsigned char lead) {
  if (lead < 0x80) return 1;
  if (lead >> 5 == 0b110) return 2;
  return lead >> 4 == 0b1110 ? 3 : 0;
}

}  // namespace

const std::array<std::string, 10> Stringutil::CN_NUM = {"一", "二", "三", "四", "五", "六", "七", "八", "九", "十"};
const std::array<std::string, 3> Stringutil::MATCH = {"快速赛", "免费赛", "大奖赛"};
const std::array<std::string, 3> Stringutil::units = {"万亿", "亿", "万"};

std::string Stringutil::Long2Str(int64_t num, bool forceCn, bool bUsePoint) {
  if (num < 1) return "0";
  for (const auto& [size, unit] : {std::pair(kYi, "亿"), std::pair(kWan, "万")}) {
    if (num < size) continue;
    const std::string whole = std::to_string(num / size);
    if (num % size == 0 || forceCn) return whole + unit;
    if (bUsePoint) return Pointed(whole, Decimals(num, size)) + unit;
  }
  return std::to_string(num);
}

std::string Stringutil::Int2Str(int64_t num) { return Long2Str(num, false, false); }

std::string Stringutil::GetNumText(int64_t num, bool bUsePoint) {
  for (size_t i = 0; i < units.size(); ++i) {
    const int64_t size = kUnitSizes[i];
    if (num < size) continue;
    const std::string decimals = bUsePoint ? WithoutTrailingZeros(Decimals(num, size).substr(0, 2)) : "";
    return Pointed(std::to_string(num / size), decimals) + units[i];
  }
  return std::to_string(num);
}

std::string Stringutil::GetNumText(const Gold& gold, bool bUsePoint) { return GetNumText(gold.gold, bUsePoint); }

std::string Stringutil::GetNumTextSpec(int64_t num, bool bUsePoint, const std::string& splitChar) {
  if (num < kYi) return GlobalMethod::GetGoldNumString(num, splitChar);
  const auto [size, unit] = num >= kWanYi ? std::pair(kYi, "亿") : std::pair(kWan, "万");
  const std::string decimals = bUsePoint ? Decimals(num, size).substr(0, 4) : "";
  return Pointed(GlobalMethod::GetGoldNumString(num / size, splitChar), decimals) + unit;
}

std::string Stringutil::GetNumTextSpec(const Gold& gold, bool bUsePoint, const std::string& splitChar) {
  return GetNumTextSpec(gold.gold, bUsePoint, splitChar);
}

std::string Stringutil::intToTime(int time) { return fmt::format("{}:00", time); }

std::string Stringutil::getTimeStr(int startTime, int endTime) {
  return intToTime(startTime) + "-" + (startTime >= endTime ? "次日" : "") + intToTime(endTime);
}

std::string Stringutil::secondToStr(int seconds) {
  return fmt::format("{:0>2}:{:0>2}:{:0>2}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

std::string Stringutil::getSizeFullOfZero(int64_t num, int size) {
  return fmt::format("{:0>{}}", num, std::clamp(size, 0, kLongestNumber));
}

std::string Stringutil::getCNNum(int num) { return num > std::ssize(CN_NUM) ? "暂未写超过10的" : CN_NUM.at(num - 1); }

std::string Stringutil::getMatch(int index) { return index < 1 || index > std::ssize(MATCH) ? "" : MATCH[index - 1]; }

std::string Stringutil::ArrayToStr(const std::vector<int>& data) {
  std::string text;
  for (const int item : data) text += fmt::format("{}|", item);
  return text;
}

std::string Stringutil::ArrayToStr(const std::vector<std::string>& data) {
  return data.empty() ? "" : str::Join(data, "|") + "|";
}

std::string Stringutil::CutString(std::string_view source, int length) {
  if (source.empty()) return "";
  const size_t room = std::min<size_t>(std::max(length, 0), source.size());
  size_t kept = 0;
  while (kept < room) {
    const size_t size = CharacterSize(source[kept]);
    if (size == 0 || kept + size > room) break;
    kept += size;
  }
  return std::string(source.substr(0, kept)) + '\0';
}

std::string Stringutil::ReduceSurplus(std::string_view content) {
  std::string text(content);
  std::erase(text, '\0');
  return text;
}

std::string Stringutil::deleteDes(std::string_view source) {
  std::vector<std::string> lines = str::SplitSkippingEmpty(source, '\n');
  if (lines.size() == 1) lines = str::SplitSkippingEmpty(source, '\r');
  std::string kept;
  for (std::string& line : lines) {
    std::erase_if(line, [](char c) { return c == '\r' || c == '\n'; });
    if (!line.starts_with('#')) kept += line + "\r\n";
  }
  return kept;
}
