#pragma once

#include <memory>
#include <string_view>

#include "engine/core/Maths.h"

class QuadBatch;

struct GlyphStyle {
  float size = 24;
  // Above 0, the glyph is drawn that much fatter on every side: draw a whole text so first, then the text over it.
  float outline = 0;
  // The colour runs from the top of the line to its bottom.
  Color top;
  Color bottom;
};

// The game's type, Noto Sans CJK SC. A size is the height and width of a Chinese character, in any unit; measures come
// in the same unit, and are the same whether or not anything is drawn.
class Font {
 public:
  static Font& Regular();
  static Font& Bold();
  ~Font();

  float Advance(char32_t character, float size) const;
  // Of one line of plain text.
  float Width(std::string_view text, float size) const;
  // A line is `size` high, and its baseline lies this far below its top.
  static float Ascent(float size) { return size * 0.88f; }

  // `pen` is on the baseline, in the space of the batch's transform. Sets the batch's texture.
  void Draw(QuadBatch& batch, char32_t character, Vec2 pen, const GlyphStyle& style) const;

 private:
  struct Face;
  explicit Font(const char* file);

  std::unique_ptr<Face> face_;
};
