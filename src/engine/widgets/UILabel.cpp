/*
 * Measures, wraps and paints text from one cached layout. Setters that bear on the layout drop it
 * through `Change`, and `Layout` makes it again when next asked, so sizes, caret places and
 * painting agree with each other. `LineOrigin` ties the layout to the widget's rectangle, and both
 * the caret methods and `ForEachLetter` build on it. Painting goes from back to front: selection
 * and caret, then the shadow or outline, then the letters.
 */
#include "engine/widgets/UILabel.h"

#include "engine/draw/Font.h"
#include "engine/draw/QuadBatch.h"
#include "engine/widgets/UIMaterial.h"

namespace {

constexpr int kSmallestFont = 8;
constexpr float kCaretWidth = 2;
constexpr float kStrokeWidth = 1.5f;

const Font& FontOf(const TextLayout::Letter& letter) { return letter.bold ? Font::Bold() : Font::Regular(); }

void PaintBar(QuadBatch& batch, Rect area, Color color) {
  batch.SetTexture(nullptr);
  batch.Add(area, kWholeTexture, color);
}

}  // namespace

glm::ivec2 UILabel::Size() const {
  if (overflow_ != Overflow::ResizeFreely && overflow_ != Overflow::ResizeHeight) return UIWidget::Size();
  const glm::ivec2 printed = glm::ceil(PrintedSize());
  return {overflow_ == Overflow::ResizeFreely ? printed.x : width_, printed.y};
}

void UILabel::SetSize(int width, int height) {
  Change(width_, std::max(width, 0));
  Change(height_, std::max(height, 0));
}

void UILabel::SetOverflow(Overflow overflow) {
  if (overflow == overflow_) return;
  // `Size` reads the stored fields in some modes and the printed text in others, so the size shown
  // now is stored before the mode changes. Without text there is nothing printed to measure, and
  // the stored size stands.
  if (!text_.empty()) SetSize(Width(), Height());
  Change(overflow_, overflow);
}

void UILabel::MakePixelPerfect() {
  UIWidget::MakePixelPerfect();
  TextLayout::Style style = LayoutStyle();
  // Zero lifts the limit on width, so lines break only where the text itself breaks them.
  // `ResizeHeight` keeps its width and takes just the new height.
  if (overflow_ != Overflow::ResizeHeight) style.maxWidth = 0;
  const glm::ivec2 size = glm::ceil(TextLayout(text_, style).Size());
  SetSize(overflow_ == Overflow::ResizeHeight ? width_ : size.x, size.y);
}

TextLayout::Style UILabel::LayoutStyle() const {
  // A width of zero would mean no limit, so an empty label wraps at one unit instead.
  const float maxWidth = overflow_ == Overflow::ResizeFreely ? 0 : std::max(width_, 1);
  return {fontSize_, bold_, {spacingX_, spacingY_}, tags_, maxWidth, maxLines_, IsCentred()};
}

const TextLayout& UILabel::Layout() const {
  // `SetAlignment` and a moved pivot don't drop the layout, yet either may change whether lines
  // are centred, which the layout depends on. Hence this second test.
  if (!layout_ || layout_->KeepsPhrases() != IsCentred()) layout_ = LayOut();
  return *layout_;
}

TextLayout UILabel::LayOut() const {
  TextLayout::Style style = LayoutStyle();
  if (overflow_ == Overflow::ResizeFreely || overflow_ == Overflow::ResizeHeight) return {text_, style};
  for (;; --style.fontSize) {
    // The last line needs no gap below it, so one gap is added to the height. With height 60,
    // spacing 4 and font 24 that is 64 / 28, or 2 lines; at font 16 it is 64 / 20, or 3. The inner
    // `max` prevents a division by zero when negative spacing eats up the font size, and the outer
    // one leaves room for at least one line.
    const int room = std::max((height_ + spacingY_) / std::max(style.fontSize + spacingY_, 1), 1);
    style.maxLines = maxLines_ > 0 ? std::min(maxLines_, room) : room;
    TextLayout layout(text_, style);
    // Clamped text is returned at the first try, cut or not. Shrinking text goes on one size at a
    // time until nothing is cut or the smallest font is reached, where it may still be cut.
    if (!layout.IsCut() || overflow_ == Overflow::ClampContent || style.fontSize <= kSmallestFont) return layout;
  }
}

float UILabel::SideOfLines() const {
  if (alignment_ == Alignment::Automatic) return PivotOffset(GetPivot()).x;
  return alignment_ == Alignment::Left ? 0 : alignment_ == Alignment::Center ? 0.5f : 1;
}

Vec2 UILabel::LineOrigin(int line) const {
  const TextLayout& layout = Layout();
  const Rect rect = LocalRect();
  const Vec2 side{SideOfLines(), PivotOffset(GetPivot()).y};
  const float height = layout.Size().y;
  // Y runs upwards, and the text is placed as one block while each line is aligned by its own
  // width. In a rectangle from -50 to 50 with a middle pivot, text 52 high starts at -50 + 24 + 52
  // = 26, and with a pitch of 28 the second line starts at -2.
  return {rect.x + (rect.width - layout.Lines().at(line).width) * side.x,
          rect.y + (rect.height - height) * side.y + height - line * layout.LinePitch()};
}

Vec2 UILabel::CaretPoint(int place) const {
  const TextLayout& layout = Layout();
  const int index = layout.LineOf(place);
  const TextLayout::Line& line = layout.Lines()[index];
  // A caret at the end of a line has no letter of that line to stand before, so it takes the
  // line's width.
  return LineOrigin(index) + Vec2(place < line.end ? layout.Letters().at(place).x : line.width, 0);
}

int UILabel::PlaceAt(Vec2 point) const {
  const TextLayout& layout = Layout();
  int index = 0;
  while (index + 1 < std::ssize(layout.Lines()) && point.y < LineOrigin(index + 1).y) ++index;
  const TextLayout::Line& line = layout.Lines()[index];
  // Points above the text fall to the first line and points below it to the last. Within a line
  // the middle of a letter decides: for one at 10 that is 8 wide, 14 still puts the caret before
  // it and 15 after it.
  const float x = point.x - LineOrigin(index).x;
  int place = line.first;
  while (place < line.end && x > layout.Letters()[place].x + layout.Letters()[place].advance / 2) ++place;
  return place;
}

// Gives each letter with its number and its place on the baseline.
template <class Visit>
void UILabel::ForEachLetter(Visit visit) const {
  const TextLayout& layout = Layout();
  const Vec2 toBaseline{0, -Font::Ascent(layout.FontSize())};
  for (int index = 0; index < std::ssize(layout.Lines()); ++index) {
    const Vec2 origin = LineOrigin(index) + toBaseline;
    for (int i = layout.Lines()[index].first; i < layout.Lines()[index].end; ++i) {
      const TextLayout::Letter& letter = layout.Letters()[i];
      // Letters without width are passed over but still counted, so the numbers stay those that
      // `Marks` uses.
      if (letter.advance > 0) visit(letter, i, origin + Vec2(letter.x, 0));
    }
  }
}

void UILabel::Paint(QuadBatch& batch, Color tint) {
  PaintMarks(batch);
  if (effect_ != Effect::None) PaintEffect(batch);
  PaintLetters(batch, tint);
}

void UILabel::PaintMarks(QuadBatch& batch) const {
  const float size = Layout().FontSize();
  const float margin = size / 10;
  const float height = size + 2 * margin;
  if (marks_.selectionStart < marks_.selectionEnd) {
    ForEachLetter([&](const TextLayout::Letter& letter, int place, Vec2 pen) {
      if (place < marks_.selectionStart || place >= marks_.selectionEnd) return;
      // `pen.y` plus the ascent is the top of the line again. At font size 20 the bar reaches from
      // 2 above that top to 22 below it, the same span as the caret's. Its width includes the
      // spacing, so that neighbouring bars meet.
      const float bottom = pen.y + Font::Ascent(size) - size - margin;
      PaintBar(batch, {pen.x, bottom, letter.advance + spacingX_, height}, marks_.selectionColor);
    });
  }
  if (marks_.caret < 0) return;
  const Vec2 top = CaretPoint(marks_.caret);
  PaintBar(batch, {top.x - kCaretWidth / 2, top.y - size - margin, kCaretWidth, height}, marks_.caretColor);
}

void UILabel::PaintEffect(QuadBatch& batch) const {
  const bool outlined = effect_ == Effect::Outline;
  const float outline = outlined ? std::max(effectDistance_.x, effectDistance_.y) : 0;
  const Color color = UIMaterial::Greyed(effectColor_, UIMaterial::GreynessOf(*this));
  const GlyphStyle style{static_cast<float>(Layout().FontSize()), outline, color, color};
  // An outline stays in place and takes the larger distance as its thickness. A shadow is moved,
  // and its y is negated so that a positive distance goes down.
  const Vec2 shift = outlined ? Vec2(0) : Vec2(effectDistance_.x, -effectDistance_.y);
  ForEachLetter([&](const TextLayout::Letter& letter, int, Vec2 pen) {
    FontOf(letter).Draw(batch, letter.code, pen + shift, style);
  });
}

void UILabel::PaintLetters(QuadBatch& batch, Color tint) const {
  const float size = Layout().FontSize();
  const Color own = OpaqueColor() * tint;
  const GlyphStyle plain{size, 0, gradient_ ? own * gradientTop_ : own, gradient_ ? own * gradientBottom_ : own};
  const float greyness = UIMaterial::GreynessOf(*this);
  ForEachLetter([&](const TextLayout::Letter& letter, int, Vec2 pen) {
    // A letter coloured by a tag takes neither the label's colour nor its gradient, but the tint
    // still applies.
    GlyphStyle style = letter.color ? GlyphStyle{size, 0, *letter.color * tint, *letter.color * tint} : plain;
    style.top = UIMaterial::Greyed(style.top, greyness);
    style.bottom = UIMaterial::Greyed(style.bottom, greyness);
    FontOf(letter).Draw(batch, letter.code, pen, style);
    if (!letter.underlined) return;
    const float bottom = pen.y + Font::Ascent(size) - size - kStrokeWidth;
    PaintBar(batch, {pen.x, bottom, letter.advance + spacingX_, kStrokeWidth}, style.bottom);
  });
}
