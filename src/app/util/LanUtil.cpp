/*
 * Looks up display texts in the chosen language and fills their placeholders. Loading sorts the
 * lines into one map per language, choosing a language points `s_curDic` at its map, and lookups
 * read through that pointer. Filling starts from whatever the lookup gives, so a key without a
 * text serves as the pattern itself.
 */
#include "app/util/LanUtil.h"

#include "assets/AssetsUtil.h"
#include "engine/content/TextAsset.h"
#include "engine/core/Strings.h"

namespace {

std::string InThousands(std::string number) {
  const int firstDigit = number.starts_with('-') ? 1 : 0;
  // Counts left from the decimal point, or from the end if there is none: in "1234.5" the point is
  // at 4, so the comma goes in at 1 and gives "1,234.5".
  for (int at = std::min(number.find('.'), number.size()) - 3; at > firstDigit; at -= 3) number.insert(at, ",");
  return number;
}

// A letter for the kind, and a number of digits.
std::string Styled(const Value& value, std::string_view style) {
  const bool isNumber = value.GetKind() == Value::Kind::Integer || value.GetKind() == Value::Kind::Number;
  if (style.empty() || !isNumber) return value.ToString();
  // Empty when no number follows the letter; "D" then takes 1 digit, "F" and "N" take 2.
  const std::optional<uint8_t> digits = str::TryParse<uint8_t>(style.substr(1));
  const std::string kind = str::Upper(style.substr(0, 1));
  if (kind == "D") {
    const int64_t number = value.As<int64_t>();
    const int signs = number < 0 ? 1 : 0;
    // The width of the format includes the sign, so a negative number gets one more: -5 with "D3"
    // becomes "-005".
    return fmt::format("{:0{}}", number, digits.value_or(1) + signs);
  }
  if (kind != "F" && kind != "N") return value.ToString();
  const std::string fixed = fmt::format("{:.{}f}", value.As<double>(), +digits.value_or(2));
  return kind == "N" ? InThousands(fixed) : fixed;
}

// "index", "index,width", and either with ":style". A negative width aligns to the left.
std::string FillPlaceholder(std::string_view placeholder, const Value::List& args) {
  const size_t colon = placeholder.find(':');
  const std::vector<std::string> head = str::Split(placeholder.substr(0, colon), ',');
  const std::string text =
      Styled(args.at(str::Parse<size_t>(head[0])), colon == placeholder.npos ? "" : placeholder.substr(colon + 1));
  const int width = head.size() > 1 ? str::Parse<int16_t>(head[1]) : 0;
  // A text longer than its width gets no padding and isn't cut.
  const std::string padding(std::max(0, std::abs(width) - str::Length(text)), ' ');
  return width < 0 ? text + padding : padding + text;
}

std::string Fill(std::string_view pattern, const Value::List& args) {
  std::string text;
  for (size_t at = 0; at < pattern.size(); ++at) {
    const std::string_view rest = pattern.substr(at);
    if (rest.starts_with("{{") || rest.starts_with("}}")) {
      // Gives one brace for two; the extra step here and the loop's own skip the pair. So
      // "{{{1,4}}}" is a brace, a placeholder and a brace.
      text += pattern[at++];
    } else if (rest.starts_with('{')) {
      const size_t end = rest.find('}');
      if (end == rest.npos) throw std::invalid_argument(fmt::format("a placeholder is left open in '{}'", pattern));
      text += FillPlaceholder(rest.substr(1, end - 1), args);
      // `end` counts from the opening brace, and the loop's own step then passes the closing one.
      at += end;
    } else {
      text += pattern[at];
    }
  }
  return text;
}

}  // namespace

void LanUtil::LAN(int language) {
  s_lan = language;
  const auto found = s_keyValueDic.find(language);
  // The pointer survives the loading of further languages, since a std::map doesn't move its
  // elements.
  s_curDic = found == s_keyValueDic.end() ? nullptr : &found->second;
}

void LanUtil::LoadConfig(const std::string& key) {
  const auto asset = std::dynamic_pointer_cast<TextAsset>(AssetsUtil::GetAsset(key));
  if (!asset) return Log::Error("LanUtil.LoadConfig Error:{}", key);
  // Line ends are made alike first, or a text from a "\r\n" line would keep the "\r".
  for (const std::string& line : str::Split(str::Replace(asset->text, "\r\n", "\n"), '\n')) AddLine(line);
}

void LanUtil::AddLine(const std::string& line) {
  const std::vector<std::string> fields = str::Split(line, '|');
  if (fields.size() != 3) return;
  // A language that isn't a number counts as 0, so "x|path|a@nb" is filed there.
  const int language = str::TryParse<int>(fields[0]).value_or(0);
  if (!s_keyValueDic[language].emplace(fields[1], str::Replace(fields[2], "@", "\\")).second) {
    Log::Warning("LanUtil: language {} has the key {} twice", language, fields[1]);
  }
}

void LanUtil::Clean() {
  s_keyValueDic.clear();
  // Must follow the clearing: choosing anew finds no map and sets `s_curDic` to null, where it
  // would otherwise point into destroyed texts.
  LAN(FLAG_LAN_CN);
}

std::string LanUtil::Get(const std::string& key) {
  return s_curDic && s_curDic->contains(key) ? s_curDic->at(key) : key;
}

std::string LanUtil::Get(const std::string& key, const Value::List& args) { return Fill(Get(key), args); }

std::string LanUtil::Get(const std::string& key, const Value& arg0) { return Fill(Get(key), Value::List(1, arg0)); }

std::string LanUtil::Get(const std::string& key, const Value& arg0, const Value& arg1) {
  return Fill(Get(key), {arg0, arg1});
}

std::string LanUtil::Get(const std::string& key, const Value& arg0, const Value& arg1, const Value& arg2) {
  return Fill(Get(key), {arg0, arg1, arg2});
}
