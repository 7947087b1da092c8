/*
 * Cuts, joins and recases text by bytes, and counts and converts it by characters. `TakeCharacter`
 * is the one decoder: it shortens a view from the front, and `Length`, `Sub` and `Decode` repeat
 * it, so they agree on where characters begin. `Encode` goes the other way, and `Replace` is a
 * split followed by a join.
 */
#include "engine/core/Strings.h"

#include <algorithm>
#include <bit>
#include <stdexcept>

namespace str {
namespace {

constexpr char32_t kReplacement = 0xFFFD;
constexpr char32_t kLastCharacter = 0x10FFFF;
// Indexed by length in bytes: the smallest character that needs so many. Decoding uses it to
// refuse overlong forms, encoding to choose the length.
constexpr char32_t kLeastOfLength[] = {0, 0, 0x80, 0x800, 0x10000};

// Takes the first character off a text that isn't empty.
char32_t TakeCharacter(std::string_view& text) {
  const auto lead = static_cast<unsigned char>(text.front());
  text.remove_prefix(1);
  const size_t length = std::countl_one(lead);
  if (length == 0) return lead;
  // One leading 1 bit marks a continuation byte without a lead. On this and the later failures
  // only the lead byte is gone, so a character cut short after two bytes counts as two.
  if (length == 1 || length > 4 || text.size() < length - 1) return kReplacement;
  // Keeps the payload bits of the lead. For E2 82 AC that is 2, which grows to 0x82 and then to
  // 0x20AC.
  char32_t character = lead & (0x7F >> length);
  for (const unsigned char byte : text.substr(0, length - 1)) {
    if ((byte & 0xC0) != 0x80) return kReplacement;
    character = character << 6 | (byte & 0x3F);
  }
  if (character < kLeastOfLength[length] || character > kLastCharacter) return kReplacement;
  text.remove_prefix(length - 1);
  return character;
}

std::string_view Skip(std::string_view text, int characters) {
  for (; characters > 0 && !text.empty(); --characters) TakeCharacter(text);
  return text;
}

std::string ShiftLetters(std::string_view text, char fromA, char toA) {
  std::string shifted(text);
  for (char& c : shifted) {
    // Bytes of longer characters lie outside both letter ranges and pass unchanged.
    if (c >= fromA && c < fromA + 26) c += toA - fromA;
  }
  return shifted;
}

}  // namespace

std::vector<std::string> Split(std::string_view text, char separator) { return Split(text, {&separator, 1}); }

std::vector<std::string> Split(std::string_view text, std::string_view separator) {
  std::vector<std::string> pieces;
  // An empty separator would be found at 0 forever, so it isn't searched for, and the text stays
  // whole.
  for (size_t end; !separator.empty() && (end = text.find(separator)) != text.npos;) {
    pieces.emplace_back(text.substr(0, end));
    text.remove_prefix(end + separator.size());
  }
  pieces.emplace_back(text);
  return pieces;
}

std::vector<std::string> SplitSkippingEmpty(std::string_view text, char separator) {
  std::vector<std::string> pieces = Split(text, separator);
  std::erase(pieces, "");
  return pieces;
}

std::string Join(const std::vector<std::string>& pieces, std::string_view separator) {
  std::string joined;
  for (size_t i = 0; i < pieces.size(); ++i) {
    if (i > 0) joined += separator;
    joined += pieces[i];
  }
  return joined;
}

std::string Replace(std::string_view text, std::string_view from, std::string_view to) {
  return Join(Split(text, from), to);
}

std::string_view Trim(std::string_view text) {
  constexpr std::string_view kBlanks = " \t\r\n\v\f";
  const size_t first = text.find_first_not_of(kBlanks);
  return first == text.npos ? text.substr(0, 0) : text.substr(first, text.find_last_not_of(kBlanks) + 1 - first);
}

std::string Lower(std::string_view text) { return ShiftLetters(text, 'A', 'a'); }
std::string Upper(std::string_view text) { return ShiftLetters(text, 'a', 'A'); }

int Length(std::string_view text) {
  int length = 0;
  for (; !text.empty(); ++length) TakeCharacter(text);
  return length;
}

std::string Sub(std::string_view text, int first, int count) {
  text = Skip(text, first);
  // Cuts off what is left after `count` characters; a negative count keeps everything to the end.
  if (count >= 0) text.remove_suffix(Skip(text, count).size());
  return std::string(text);
}

std::u32string Decode(std::string_view text) {
  std::u32string characters;
  while (!text.empty()) characters += TakeCharacter(text);
  return characters;
}

std::string Encode(std::u32string_view characters) {
  std::string text;
  for (char32_t character : characters) {
    if (character > kLastCharacter) character = kReplacement;
    // The number of continuation bytes: 0x20AC is below 0x10000 but not below 0x800, so it gets 2.
    int tail = 3;
    while (tail > 0 && character < kLeastOfLength[tail + 1]) --tail;
    // Only the low byte survives the cast: 0xFF80 >> 2 is 0x3FE0, which leaves E0, the mark of
    // three bytes.
    const int lead = tail == 0 ? 0 : 0xFF80 >> tail;
    text += static_cast<char>(lead | character >> 6 * tail);
    while (tail-- > 0) text += static_cast<char>(0x80 | (character >> 6 * tail & 0x3F));
  }
  return text;
}

void ThrowNotANumber(std::string_view text) {
  throw std::invalid_argument(fmt::format("\"{}\" is not a number that fits", text));
}

}  // namespace str
