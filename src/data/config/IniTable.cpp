/*
 * Parses INI text into sections of keys and values, and answers typed lookups with a fallback.
 * LoadStr empties the table, cuts the text into content lines and gives them to ReadLine, which
 * keeps track of the current section and passes key lines on to ReadKeyLine. The dialect decides
 * how brackets and unsafe characters are treated. With escaped brackets, lookups also note the
 * values they could use, and UnusedLines lists the rest.
 */
#include "data/config/IniTable.h"

#include "engine/core/Log.h"
#include "engine/core/Strings.h"

namespace {

constexpr std::string_view kByteOrderMark = "\xEF\xBB\xBF";
constexpr size_t npos = std::string_view::npos;

// In the lossless dialect, a text that a line would spoil is written as this marker and its bytes in hexadecimal.
constexpr std::string_view kEscapeMarker = "\\hex:";

// A text that already starts with the marker is escaped too, or reading would decode it. With
// "=[#" as unsafe characters, the key "a=b" becomes "\hex:613d62".
std::string Escaped(const std::string& text, std::string_view alsoUnsafe) {
  const bool safe = text.find_first_of("\r\n") == npos && text.find_first_of(alsoUnsafe) == npos &&
                    str::Trim(text) == text && !text.starts_with(kEscapeMarker);
  if (safe) return text;
  std::string escaped(kEscapeMarker);
  for (const unsigned char byte : text) escaped += fmt::format("{:02x}", byte);
  return escaped;
}

std::string Unescaped(std::string_view text) {
  if (!text.starts_with(kEscapeMarker)) return std::string(text);
  std::string plain;
  for (size_t at = kEscapeMarker.size(); at < text.size(); at += 2) {
    const std::string_view digits = text.substr(at, 2);
    unsigned char byte = 0;
    // Both characters have to be hexadecimal digits. An odd one at the end or a stray letter gives
    // back the whole text with its marker, not a part of it.
    if (std::from_chars(digits.begin(), digits.end(), byte, 16).ptr - digits.begin() != 2) return std::string(text);
    plain += static_cast<char>(byte);
  }
  return plain;
}

std::string WithSingleBrackets(std::string line) {
  size_t at = 0;
  while ((at = line.find("[[", at)) != npos) {
    const size_t close = line.find("]]", at);
    if (close == npos) break;
    // The closing bracket goes first, so that the opening position stays valid. In "x[[a]]y" the
    // pairs are at 1 and 4; the line becomes "x[a]y" and the search goes on from 3.
    line.erase(close, 1);
    line.erase(at, 1);
    at = close - 1;
  }
  return line;
}

// Pieces that don't parse are left out, so "1|x|3" gives two numbers and the 3 moves to the second
// place.
template <class T>
std::vector<T> Numbers(const std::string& text, char separator) {
  std::vector<T> numbers;
  for (const std::string& piece : str::Split(text, separator)) {
    if (const auto number = str::TryParse<T>(piece)) numbers.push_back(*number);
  }
  return numbers;
}

}  // namespace

// The lines are views into the text, which must outlive them. Only a '#' in the first column makes
// a comment.
std::vector<std::string_view> ContentLines(std::string_view text) {
  std::vector<std::string_view> lines;
  while (!text.empty()) {
    const std::string_view line = text.substr(0, text.find_first_of("\r\n"));
    if (!line.empty() && line.front() != '#') lines.push_back(line);
    // The added 1 takes the line break along, and the minimum covers a last line without one.
    // "\r\n" yields an empty line between its two characters, which the test above drops.
    text.remove_prefix(std::min(line.size() + 1, text.size()));
  }
  return lines;
}

void IniTable::LoadStr(std::string_view strContent) {
  m_mapLines.clear();
  // The entries are addresses of values in the table just cleared, so they have to go with it.
  used_.clear();
  std::string section;
  for (const std::string_view line : ContentLines(strContent)) ReadLine(line, section);
}

void IniTable::ReadLine(std::string_view line, std::string& section) {
  // A doubled bracket makes the line a key line, so "tip=[[a]]" gives the value "[a]" and not a
  // section.
  if (dialect_ == Dialect::EscapedBrackets && str::Contains(line, "[[")) {
    return ReadKeyLine(WithSingleBrackets(std::string(line)), section);
  }
  const size_t open = line.find('[');
  // Only the lossless dialect wants the bracket in the first column. In the others "k=a[1]" opens
  // section "1".
  if (open == npos || (dialect_ == Dialect::Lossless && open > 0)) return ReadKeyLine(line, section);

  const size_t close = line.find(']');
  if (close != npos && close > open) {
    section = str::Trim(line.substr(open + 1, close - open - 1));
  } else if (dialect_ == Dialect::EscapedBrackets) {
    ReadKeyLine(line, section);
  }
}

void IniTable::ReadKeyLine(std::string_view line, const std::string& section) {
  // The first '=' divides the line, so "a=b=c" gives the key "a" and the value "b=c".
  const size_t equals = line.find('=');
  if (equals == npos) {
    if (dialect_ != Dialect::EscapedBrackets) Log::Info("conf in bad format: {}", line);
    return;
  }
  const auto read = [this](std::string_view text) {
    return dialect_ == Dialect::Lossless ? Unescaped(str::Trim(text)) : std::string(str::Trim(text));
  };
  // Add keeps the first of repeated keys, unlike SetString, which replaces. A section that appears
  // twice is merged into one.
  m_mapLines[section].Add(read(line.substr(0, equals)), read(line.substr(equals + 1)));
}

std::string IniTable::GetBytesWithoutUTF8Bom(std::string_view ori_bytes) {
  if (ori_bytes.size() > kByteOrderMark.size() && ori_bytes.starts_with(kByteOrderMark)) {
    ori_bytes.remove_prefix(kByteOrderMark.size());
  }
  return std::string(ori_bytes);
}

std::string IniTable::GetSerialString() const {
  std::string text;
  for (const auto& [section, values] : m_mapLines) {
    text += "[" + section + "]\n";
    for (const auto& [key, value] : values) {
      // The extra unsafe characters matter only in a key, since a value stands behind the first
      // '='. Section names are written unescaped in every dialect.
      text += dialect_ == Dialect::Lossless ? Escaped(key, "=[#") + "=" + Escaped(value, "") : key + "=" + value;
      text += '\n';
    }
  }
  return text;
}

const std::string* IniTable::Find(const std::string& section, const std::string& k) const {
  const auto* values = m_mapLines.Find(section);
  return values ? values->Find(k) : nullptr;
}

std::string IniTable::GetString(const std::string& section, const std::string& k, const std::string& dfValue) const {
  const std::string* value = Find(section, k);
  if (!value) return dfValue;
  Use(*value);
  return *value;
}

template <class T>
T IniTable::NumberOr(const std::string& section, const std::string& k, T fallback) const {
  const std::string* value = Find(section, k);
  const std::optional<T> number = value ? str::TryParse<T>(*value) : std::nullopt;
  // A text that doesn't parse gives the fallback like an absent key, but stays unmarked, so
  // UnusedLines reports it.
  if (number) Use(*value);
  return number.value_or(fallback);
}

void IniTable::Use(const std::string& value) const {
  // The address is noted, not the text, so equal values under two keys are told apart.
  if (dialect_ == Dialect::EscapedBrackets) used_.insert(&value);
}

std::vector<std::string> IniTable::UnusedLines() const {
  std::vector<std::string> lines;
  for (const auto& [section, values] : m_mapLines) {
    for (const auto& [key, value] : values) {
      if (!value.empty() && !used_.contains(&value)) lines.push_back(fmt::format("[{}] {}={}", section, key, value));
    }
  }
  return lines;
}

int IniTable::GetInt(const std::string& section, const std::string& k, int dfValue) const {
  return NumberOr(section, k, dfValue);
}

int64_t IniTable::GetLong(const std::string& section, const std::string& k, int64_t dfValue) const {
  return NumberOr(section, k, dfValue);
}

float IniTable::GetFloat(const std::string& section, const std::string& k, float dfValue) const {
  return NumberOr(section, k, dfValue);
}

bool IniTable::GetBool(const std::string& section, const std::string& k, bool dfValue) const {
  // GetString marks the value as used even when it is none of the four words and the fallback is
  // returned.
  const std::string value = str::Lower(GetString(section, k, ""));
  if (value == "1" || value == "true") return true;
  if (value == "0" || value == "false") return false;
  return dfValue;
}

std::vector<int> IniTable::GetIntList(const std::string& section, const std::string& k, char s) const {
  return Numbers<int>(GetString(section, k, ""), s);
}

std::vector<float> IniTable::GetFloatList(const std::string& section, const std::string& k, char s) const {
  return Numbers<float>(GetString(section, k, ""), s);
}

void IniTable::SetString(const std::string& section, const std::string& k, const std::string& v) {
  m_mapLines[section][k] = v;
}

void IniTable::SetInt(const std::string& section, const std::string& k, int v) {
  SetString(section, k, std::to_string(v));
}

void IniTable::SetFloat(const std::string& section, const std::string& k, float v) {
  // Three decimals are kept: 0.12345 is stored as "0.123" and read back as that.
  SetString(section, k, fmt::format("{:.3f}", v));
}

void IniTable::SetBool(const std::string& section, const std::string& k, bool v) {
  // GetBool reads these words, while GetInt can't parse them and gives its fallback.
  SetString(section, k, v ? "true" : "false");
}
