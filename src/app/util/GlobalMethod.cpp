/*
 * Writes amounts with Chinese units, masks words in names, cuts a total into random shares and
 * reads whole assets or files. The amount formats share their steps: below a hundred million they
 * end in the same cut to whole 万, and above it each divides by 亿 in its own way. Grouping, zero
 * trimming and the check for empty content are local helpers that the public methods wrap.
 */
#include "app/util/GlobalMethod.h"

#include "app/files/Disk.h"
#include "assets/AssetsUtil.h"
#include "engine/content/TextAsset.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"

namespace {

constexpr int64_t kWan = 10'000;
constexpr int64_t kYi = 100'000'000;
constexpr int kGroupLength = 4;
constexpr int kFloatDigits = 7;

// What those who pose as staff or trade gold put in their names. The order counts: "VV" is one word.
constexpr const char* kForbiddenWords[] = {"内部", "GM", "官方", "客服", "VV", "群", "买", "卖", "交",
                                           "易",   "收", "售",   "信",   "誉", "V",  "君", "羊", "微"};

// The text must hold a decimal point: "1.50" becomes "1.5" and "1.00" becomes "1", but a plain
// "100" would shrink to "1".
std::string WithoutTrailingZeros(std::string decimal) {
  decimal.erase(decimal.find_last_not_of('0') + 1);
  if (decimal.ends_with('.')) decimal.pop_back();
  return decimal;
}

// To the seven digits that a float is good for.
double InUnits(int64_t num, int64_t unit) {
  // Rounding in decimal and reading the result back drops the binary tail of the float: 123456789
  // over 10000 becomes 12345.68.
  return str::Parse<double>(fmt::format("{:.{}g}", static_cast<float>(num) / unit, kFloatDigits));
}

std::optional<Bytes> UnlessEmpty(const std::string& content) {
  if (content.empty()) return std::nullopt;
  return Bytes(content.begin(), content.end());
}

// Counted from the right, and a sign isn't counted.
template <class Text>
Text Grouped(Text text, const Text& separator) {
  const int firstDigit = text.starts_with('-') || text.starts_with('+') ? 1 : 0;
  // Going from right to left keeps the remaining positions valid after an insertion. For "-1234"
  // the first position is 1, which isn't past the sign, so no separator goes in.
  for (int at = std::ssize(text) - kGroupLength; at > firstDigit; at -= kGroupLength) text.insert(at, separator);
  return text;
}

}  // namespace

std::string GlobalMethod::GetGoldNumString(int64_t iGoldNum, const std::string& comma) {
  return Grouped(std::to_string(iGoldNum), comma);
}

std::string GlobalMethod::SplitString(const std::string& tString, const std::string& comma) {
  // Decoded first, so that the groups count characters and not bytes.
  return str::Encode(Grouped(str::Decode(tString), str::Decode(comma)));
}

std::string GlobalMethod::GetNumText(int64_t num) {
  // A negative amount of whatever size goes this way and ends as plain digits, since it is below
  // ten thousand as well.
  if (num < kYi) return GetNumTextNoPoint(num);
  // Without the padding to eight places, 100500000 would read as 1.5 and not as 1.005.
  return WithoutTrailingZeros(fmt::format("{}.{:08}", num / kYi, num % kYi)) + "亿";
}

std::string GlobalMethod::GetNumTextTwoPoint(int64_t num) {
  if (num < kYi) return GetNumTextNoPoint(num);
  constexpr int64_t kMillionthsPerHundredth = 10'000;
  const int64_t millionths = std::llround(InUnits(num, kYi) * 1e6);  // whole numbers, so that 1.005 rounds up
  // Half a hundredth is added before the division cuts: 1005000 millionths plus 5000 make 1010000,
  // which is 101 hundredths, or "1.01亿".
  const int64_t hundredths = (millionths + kMillionthsPerHundredth / 2) / kMillionthsPerHundredth;
  return WithoutTrailingZeros(fmt::format("{}.{:02}", hundredths / 100, hundredths % 100)) + "亿";
}

std::string GlobalMethod::GetNumTextNoPoint(int64_t num) {
  return num < kYi ? GetNumTextLimintWan(num, "万") : fmt::format("{}亿", num / kYi);
}

std::string GlobalMethod::GetNumTextLimintWan(int64_t num) {
  if (num < kWan) return std::to_string(num);
  return WithoutTrailingZeros(fmt::format("{:.6f}", InUnits(num, kWan))) + "万";
}

std::string GlobalMethod::GetNumTextLimintWan(int64_t num, const std::string& comma) {
  return num < kWan ? std::to_string(num) : std::to_string(num / kWan) + comma;
}

std::string GlobalMethod::OneBitNumberToChinese(const std::string& num) {
  const size_t place = std::string_view("123456789").find(num);
  return place == num.npos ? "" : str::Sub("一二三四五六七八九", place, 1);
}

std::string GlobalMethod::MaskWordName(const std::string& szContent) {
  std::string masked = szContent;
  // Each word is replaced in the result of the one before, so "VVV" loses its "VV" first and then
  // its "V", and ends as four asterisks.
  for (const char* word : kForbiddenWords) masked = str::Replace(masked, word, "**");
  return masked;
}

std::vector<int> GlobalMethod::RandomSplit(int M, int N, int minV, int maxV, int numBet) {
  if (N <= 0) return {};
  if (numBet == 0) throw std::invalid_argument("RandomSplit needs a step");
  const int64_t step = numBet;
  // From here on everything is counted in steps, and what M holds beyond a multiple is dropped:
  // 105 in steps of 10 hands out 100.
  const int64_t least = minV / step;
  const int64_t most = maxV / step;
  int64_t rest = M / step;
  std::vector<int> parts;
  for (int later = N - 1; later >= 0; --later) {
    // The bounds leave the later shares a solvable rest. With 10 steps for three shares of 1 to 5,
    // the first must lie between 10 - 5 * 2 = 0, raised to 1, and 10 - 1 * 2 = 8, lowered to 5. In
    // the last round `later` is 0, and the share is exactly the rest.
    const int64_t lower = std::max(least, rest - most * later);
    const int64_t upper = std::min(most, rest - least * later);
    // Where the bounds can't be kept, the total still is.
    const int64_t steps =
        lower <= upper ? Random::Range(static_cast<int>(lower), static_cast<int>(upper + 1)) : rest / (later + 1);
    parts.push_back(steps * step);
    rest -= steps;
  }
  return parts;
}

double GlobalMethod::NextExponentialRandom(double rate) {
  constexpr int kSteps = std::numeric_limits<int>::max();
  // Inverts the exponential distribution: a uniform u becomes -ln(1 - u) / rate. `Range` leaves
  // out `kSteps`, so u stays below 1 and the logarithm stays finite.
  return -std::log1p(-Random::Range(0, kSteps) / static_cast<double>(kSteps)) / rate;
}

std::optional<Bytes> GlobalMethod::GetFileContent(const std::string& strFilePath) {
  auto& records = AssetsUtil::AssetRecordList;
  const size_t recordsBefore = records.size();
  const auto asset = std::dynamic_pointer_cast<TextAsset>(AssetsUtil::GetAsset(strFilePath));
  // A longer list means that this call loaded the asset, so its record is released again; an asset
  // that was held before stays loaded.
  if (asset && records.size() > recordsBefore) AssetsUtil::UnloadAsset(records.back());
  std::optional<Bytes> bytes = UnlessEmpty(asset ? asset->text : "");
  if (!bytes) Log::Error("{0}---read fail", strFilePath);
  return bytes;
}

std::optional<Bytes> GlobalMethod::GetFileContentNoResource(const std::string& strFilePath) {
  return UnlessEmpty(disk::Read(strFilePath));
}
