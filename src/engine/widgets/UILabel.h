#pragma once

#include <concepts>
#include <string>

#include "engine/widgets/TextLayout.h"
#include "engine/widgets/UIWidget.h"

// Text, measured with the real font whether or not anything is drawn. "[rrggbb]" colours it up to "[-]".
class UILabel : public UIWidget {
 public:
  enum class Overflow {
    ShrinkContent,  // wraps, and takes a smaller font until all fits
    ClampContent,   // wraps, and drops what doesn't fit
    ResizeFreely,   // takes the text's size
    ResizeHeight,   // wraps, and takes the text's height
  };
  enum class Alignment { Automatic, Left, Center, Right };  // `Automatic` follows the pivot
  enum class Effect { None, Shadow, Outline };
  // What a text field shows among the letters, by their numbers.
  struct Marks {
    int selectionStart = 0;
    int selectionEnd = 0;
    int caret = -1;
    Color selectionColor;
    Color caretColor;
  };

  const std::string& Text() const { return text_; }
  void SetText(const std::string& text) { Change(text_, text); }
  template <std::integral Number>
  void SetText(Number number) {
    SetText(std::to_string(number));
  }

  int FontSize() const { return fontSize_; }
  void SetFontSize(int size) { Change(fontSize_, size); }
  void SetBold(bool bold) { Change(bold_, bold); }
  Overflow GetOverflow() const { return overflow_; }
  // The label keeps its present size.
  void SetOverflow(Overflow overflow);
  void SetAlignment(Alignment alignment) { alignment_ = alignment; }
  int MaxLines() const { return maxLines_; }
  void SetMaxLines(int count) { Change(maxLines_, count); }
  int SpacingX() const { return spacingX_; }
  int SpacingY() const { return spacingY_; }
  void SetSpacingX(int spacing) { Change(spacingX_, spacing); }
  void SetSpacingY(int spacing) { Change(spacingY_, spacing); }
  // Off, tags are shown as they are written.
  void SetTags(bool tags) { Change(tags_, tags); }

  Effect GetEffect() const { return effect_; }
  void SetEffect(Effect effect) { effect_ = effect; }
  Color EffectColor() const { return effectColor_; }
  void SetEffectColor(Color color) { effectColor_ = color; }
  void SetEffectDistance(Vec2 distance) { effectDistance_ = distance; }
  void SetGradient(bool gradient) { gradient_ = gradient; }
  Color GradientTop() const { return gradientTop_; }
  Color GradientBottom() const { return gradientBottom_; }
  void SetGradientTop(Color color) { gradientTop_ = color; }
  void SetGradientBottom(Color color) { gradientBottom_ = color; }

  glm::ivec2 Size() const override;
  void SetSize(int width, int height) override;
  // The size of the text itself.
  Vec2 PrintedSize() const { return Layout().Size(); }
  void MakePixelPerfect() override;

  // Made anew only after a change.
  const TextLayout& Layout() const;
  // The top left corner of a line, in the label's space.
  Vec2 LineOrigin(int line) const;
  // The top of the caret that stands before a letter, and the letter before which a point puts the caret.
  Vec2 CaretPoint(int place) const;
  int PlaceAt(Vec2 point) const;
  TextLayout::Style LayoutStyle() const;
  void SetMarks(const Marks& marks) { marks_ = marks; }

 protected:
  void Paint(QuadBatch& batch, Color tint) override;

 private:
  template <class T>
  void Change(T& field, const T& value) {
    if (field == value) return;
    field = value;
    layout_.reset();
  }
  TextLayout LayOut() const;
  float SideOfLines() const;  // 0 at the left, 1 at the right
  bool IsCentred() const { return SideOfLines() == 0.5f; }
  template <class Visit>
  void ForEachLetter(Visit visit) const;
  void PaintMarks(QuadBatch& batch) const;
  void PaintEffect(QuadBatch& batch) const;
  void PaintLetters(QuadBatch& batch, Color tint) const;

  std::string text_;
  int fontSize_ = 24;
  bool bold_ = false;
  Overflow overflow_ = Overflow::ResizeFreely;
  Alignment alignment_ = Alignment::Automatic;
  int maxLines_ = 0;
  int spacingX_ = 0;
  int spacingY_ = 4;
  bool tags_ = true;
  Effect effect_ = Effect::None;
  Color effectColor_{0, 0, 0, 1};
  Vec2 effectDistance_{1, 1};
  bool gradient_ = false;
  Color gradientTop_;
  Color gradientBottom_{0.7f, 0.7f, 0.7f, 1};

  Marks marks_;
  mutable std::optional<TextLayout> layout_;
};
