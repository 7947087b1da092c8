#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"

// A text broken into lines, with a place for every character. It knows the tags "[rrggbb]", "[rrggbbaa]", "[-]",
// "[b]", "[u]", "[c]" and their ends; other brackets are text.
class TextLayout {
 public:
  struct Style {
    int fontSize = 24;
    bool bold = false;
    Vec2 spacing{0};
    bool tags = true;
    float maxWidth = 0;    // 0: lines end only at a line feed
    int maxLines = 0;      // 0: any number
    bool phrases = false;  // a line ends with a phrase where that takes no more lines
  };
  struct Letter {
    char32_t code = 0;
    float x = 0;
    float advance = 0;
    std::optional<Color> color;  // from a tag
    bool bold = false;
    bool underlined = false;
  };
  struct Line {
    int first = 0;
    int end = 0;
    float width = 0;
  };

  TextLayout() = default;
  TextLayout(std::string_view text, const Style& style);

  const std::vector<Letter>& Letters() const { return letters_; }
  // Never empty.
  const std::vector<Line>& Lines() const { return lines_; }
  int LineOf(int place) const;
  int FontSize() const { return style_.fontSize; }
  // From one line's top to the next one's.
  float LinePitch() const { return style_.fontSize + style_.spacing.y; }
  Vec2 Size() const;
  // Whether lines were dropped.
  bool IsCut() const { return cut_; }
  bool KeepsPhrases() const { return style_.phrases; }

 private:
  void BreakLines();
  int LineEnd(int first) const;
  int FullLineEnd(int first) const;
  // Where the line after the one that ends there begins.
  int LineAfter(int end) const;
  // How many full lines the rest of the paragraph takes.
  int FullLinesFrom(int first) const;

  Style style_;
  std::vector<Letter> letters_;
  std::vector<Line> lines_{Line()};
  bool cut_ = false;
};
