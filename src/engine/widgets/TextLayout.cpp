/*
 * Turns marked-up text into letters and breaks them into lines. The constructor decodes the text,
 * takes the tags out and gives each remaining character its style and advance, so a place counts
 * letters and not bytes or tags. `BreakLines` then goes from line to line: `FullLineEnd` finds how
 * much fits, and `LineEnd` may shorten that to end with a phrase.
 */
#include "engine/widgets/TextLayout.h"

#include "engine/core/Strings.h"
#include "engine/draw/Font.h"

namespace {

// Lets a line fit whose summed advances exceed the width only by float rounding.
constexpr float kRoundingSlack = 0.01f;

std::optional<Color> ParseColor(std::u32string_view tag) {
  if (tag.size() != 6 && tag.size() != 8) return std::nullopt;
  const std::string digits = str::Encode(tag);
  uint32_t number = 0;
  const char* end = digits.data() + digits.size();
  // All characters must be hex digits, or the bracket stays text. With eight, the last two are the
  // opacity: "ff000080" is red at 128/255, about half.
  if (std::from_chars(digits.data(), end, number, 16).ptr != end) return std::nullopt;
  return tag.size() == 6 ? Color::Rgb(number) : Color::Rgb(number >> 8, (number & 255) / 255.f);
}

// What the tags so far have set.
struct Markup {
  std::vector<Color> colors;
  bool bold = false;
  bool underlined = false;

  // Follows the tag at the start of `text`, and gives its length; 0 when there is none.
  size_t Read(std::u32string_view text) {
    // The length of "[rrggbbaa]"; a bracket that closes later is no tag.
    constexpr size_t kLongestTag = 10;
    const size_t end = text[0] == '[' ? text.substr(0, kLongestTag).find(']') : text.npos;
    return end != text.npos && Follow(text.substr(1, end - 1)) ? end + 1 : 0;
  }

  // Colors nest, so "[-]" returns to the one before, and with none open it is still hidden. Bold
  // and underline are plain switches: one "[/b]" ends any number of "[b]".
  bool Follow(std::u32string_view tag) {
    if (tag == U"-") {
      if (!colors.empty()) colors.pop_back();
    } else if (tag == U"b" || tag == U"/b") {
      bold = tag == U"b";
    } else if (tag == U"u" || tag == U"/u") {
      underlined = tag == U"u";
    } else if (const std::optional<Color> color = ParseColor(tag)) {
      colors.push_back(*color);
    } else {
      // Both are only hidden: where a text is struck through, its template draws the line.
      return tag == U"c" || tag == U"/c" || tag == U"s" || tag == U"/s";
    }
    return true;
  }
};

// Chinese may break between any two characters; other scripts only after a blank.
bool MayBreakBetween(char32_t before, char32_t after) {
  constexpr char32_t kFirstWide = 0x2E80;
  constexpr std::u32string_view kNeverFirst = U" ，。！？、；：）》】」”’…,.!?;:)%";
  constexpr std::u32string_view kNeverLast = U"（《【「“‘(";
  // These bans win over the rule below. As the blank is among the first set, a break falls after
  // blanks and not before them.
  if (kNeverFirst.find(after) != kNeverFirst.npos || kNeverLast.find(before) != kNeverLast.npos) return false;
  return before == ' ' || before >= kFirstWide || after >= kFirstWide;
}

bool EndsPhrase(char32_t letter) {
  constexpr std::u32string_view kEnds = U"，。！？；：,.!?;:";
  return kEnds.find(letter) != kEnds.npos;
}

// The game groups digits with the wide comma of Chinese, which would tear an amount apart.
std::u32string WithNarrowDigitGroups(std::u32string text) {
  const auto isDigit = [&](size_t at) { return text[at] >= '0' && text[at] <= '9'; };
  // The first and last characters are left out, as they lack a neighbor. "1，234" becomes "1,234",
  // which has no place to break, while a comma beside a letter stays wide.
  for (size_t at = 1; at + 1 < text.size(); ++at) {
    if (text[at] == U'，' && isDigit(at - 1) && isDigit(at + 1)) text[at] = ',';
  }
  return text;
}

}  // namespace

TextLayout::TextLayout(std::string_view text, const Style& style) : style_(style) {
  const std::u32string characters = WithNarrowDigitGroups(str::Decode(text));
  Markup markup;
  for (std::u32string_view rest = characters; !rest.empty();) {
    const size_t tagLength = style.tags ? markup.Read(rest) : 0;
    if (tagLength == 0) {
      Letter letter{.code = rest[0], .bold = style.bold || markup.bold, .underlined = markup.underlined};
      if (!markup.colors.empty()) letter.color = markup.colors.back();
      // A line feed stays a letter without width, so places count it and the line breaking can
      // find it.
      if (letter.code >= ' ')
        letter.advance = (letter.bold ? Font::Bold() : Font::Regular()).Advance(letter.code, style.fontSize);
      letters_.push_back(letter);
    }
    rest.remove_prefix(std::max<size_t>(tagLength, 1));
  }
  BreakLines();
}

void TextLayout::BreakLines() {
  lines_.clear();
  const int count = letters_.size();
  // Even an empty text gets one line, and a line feed at the very end gives an empty last line.
  for (int first = 0;;) {
    Line& line = lines_.emplace_back(Line{first, LineEnd(first)});
    float x = 0;
    for (int i = first; i < line.end; ++i) {
      letters_[i].x = x;
      // Spacing lies between letters only, so the width leaves out the one after the last.
      line.width = x + letters_[i].advance;
      x = line.width + style_.spacing.x;
    }
    if (line.end == count) return;
    if (std::ssize(lines_) == style_.maxLines) {
      cut_ = true;
      return;
    }
    first = LineAfter(line.end);
  }
}

// The line feed or blank that ends a line belongs to neither line.
int TextLayout::LineAfter(int end) const {
  // `end` must be the place of a letter, so callers first rule out the end of the text. Of several
  // blanks just one is skipped.
  const char32_t next = letters_[end].code;
  return end + (next == '\n' || next == ' ');
}

int TextLayout::FullLinesFrom(int first) const {
  for (int lines = 1;; ++lines) {
    const int end = FullLineEnd(first);
    if (end == std::ssize(letters_) || letters_[end].code == '\n') return lines;
    first = LineAfter(end);
  }
}

int TextLayout::LineEnd(int first) const {
  constexpr int kLeastShare = 3;  // a third of the full line; a shorter one would look torn off
  const int full = FullLineEnd(first);
  if (!style_.phrases || full == std::ssize(letters_) || letters_[full].code == '\n') return full;
  const int linesLeft = FullLinesFrom(LineAfter(full));
  // Tries shorter ends, the longest first. With a full line of 12 letters it goes from 12 down to
  // 5. An end is taken only if the rest of the paragraph then needs no more full lines than it
  // would after the full line.
  for (int end = full; end - first > (full - first) / kLeastShare; --end) {
    const bool endsPhrase =
        EndsPhrase(letters_[end - 1].code) && MayBreakBetween(letters_[end - 1].code, letters_[end].code);
    if (endsPhrase && FullLinesFrom(end) <= linesLeft) return end;
  }
  return full;
}

int TextLayout::FullLineEnd(int first) const {
  float x = 0;
  int lastBreak = first;
  for (int i = first; i < std::ssize(letters_); ++i) {
    const Letter& letter = letters_[i];
    if (letter.code == '\n') return i;
    if (i > first) {
      if (MayBreakBetween(letters_[i - 1].code, letter.code)) lastBreak = i;
      const bool overflows = style_.maxWidth > 0 && x + letter.advance > style_.maxWidth + kRoundingSlack;
      // With letters 10 wide and a width of 35, "ab cde" breaks before the "c", while "abcde" has
      // no break and is cut after three letters. As `i` is past `first`, a line takes at least one
      // letter however narrow the width, and the loops over lines move on.
      if (overflows) return letter.code == ' ' || lastBreak == first ? i : lastBreak;
    }
    x += letter.advance + style_.spacing.x;
  }
  return letters_.size();
}

int TextLayout::LineOf(int place) const {
  // The last line that begins at or before the place, so a skipped blank or line feed counts to
  // the line it ends.
  return std::max<int>(std::ranges::upper_bound(lines_, place, {}, &Line::first) - lines_.begin() - 1, 0);
}

Vec2 TextLayout::Size() const {
  // Three lines of size 24 with a spacing of 4 are 3 * 28 - 4 = 80 high.
  return {std::ranges::max(lines_, {}, &Line::width).width, lines_.size() * LinePitch() - style_.spacing.y};
}
