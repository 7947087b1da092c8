/*
 * Finds listed words in a text and covers them with asterisks. Init fills the shared trie and has
 * to run before a search can find anything. Match converts the text to 16-bit units, reduces them
 * and searches the trie; GetFilteredString maps the places found back onto whole characters.
 */
#include "data/text/SensitiveWordsUtil.h"

#include <stdexcept>

#include "data/config/IniTable.h"
#include "engine/content/TextAsset.h"
#include "engine/core/Strings.h"

namespace {

constexpr char32_t kFirstPaired = 0x10000;  // from here on a character takes two 16-bit units
constexpr char16_t kHighSurrogate = 0xD800;
constexpr char16_t kLowSurrogate = 0xDC00;

std::u16string UnitsOf(std::string_view text) {
  std::u16string units;
  for (const char32_t character : str::Decode(text)) {
    if (character < kFirstPaired) {
      units += character;
    } else {
      // U+1F41F becomes 0xD83D and 0xDC1F. The low half needs no subtraction, since the lowest ten
      // bits of 0x10000 are 0.
      units += kHighSurrogate + ((character - kFirstPaired) >> 10);
      units += kLowSurrogate + (character & 0x3FF);
    }
  }
  return units;
}

}  // namespace

void SensitiveWordsUtil::Init() {
  const std::shared_ptr<TextAsset> list = LoadAsset<TextAsset>("maskword_txt");
  if (!list) throw std::runtime_error("the list of forbidden words is missing");
  // A byte order mark left in place would become part of the first word.
  const std::string text = IniTable::GetBytesWithoutUTF8Bom(list->text);
  // The words go in unshifted, because the list is already reduced. Trie::Insert skips the blank
  // lines that "\r\n" leaves.
  for (const std::string& word : str::Split(str::Replace(text, "\r", "\n"), '\n'))
    _allSensitiveWords.Insert(UnitsOf(word));
}

void SensitiveWordsUtil::Match(const std::string& str, std::vector<Trie::MatchResult>& result) {
  std::u16string reduced = UnitsOf(str);
  // Shifting keeps the number of units, so the places found also hold for the original text. "b"
  // (0x62) and "c" (0x63) both become 0x31 and match alike.
  for (char16_t& unit : reduced) unit >>= 1;
  _allSensitiveWords.Match(reduced, result);
}

std::string SensitiveWordsUtil::GetFilteredString(const std::string& originalStr) {
  std::vector<Trie::MatchResult> matches;
  Match(originalStr, matches);
  if (matches.empty()) return originalStr;

  std::u32string filtered;
  int place = 0;
  for (const char32_t character : str::Decode(originalStr)) {
    const int units = character < kFirstPaired ? 1 : 2;
    const auto covers = [&](const Trie::MatchResult& match) {
      // Match counts in units and includes the end, so a paired character is covered as soon as
      // either of its units is.
      return match.startIndex < place + units && match.endIndex >= place;
    };
    if (std::ranges::any_of(matches, covers)) {
      // A paired character gets two asterisks, which keeps the length in 16-bit units.
      filtered.append(units, U'*');
    } else {
      filtered += character;
    }
    place += units;
  }
  return str::Encode(filtered);
}
