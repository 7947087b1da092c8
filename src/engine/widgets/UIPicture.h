#pragma once

#include "engine/widgets/UIWidget.h"

// The ways to lay a picture over a widget, shared by `UISprite` and `UITexture`.
class UIPicture : public UIWidget {
 public:
  enum class Type { Simple, Sliced, Tiled, Filled };
  // Unless inverted: from the left, from the bottom, and anticlockwise from the top.
  enum class FillDirection { Horizontal, Vertical, Radial };
  enum class Flip { Nothing, Horizontally, Vertically, Both };

  Type GetType() const { return mode_; }
  void SetType(Type type) { mode_ = type; }
  void SetFlip(Flip flip) { flip_ = flip; }
  float FillAmount() const { return fillAmount_; }
  void SetFillAmount(float amount) { fillAmount_ = Clamp01(amount); }
  FillDirection GetFillDirection() const { return fillDirection_; }
  void SetFillDirection(FillDirection direction) { fillDirection_ = direction; }
  void SetInvert(bool invert) { invert_ = invert; }
  // A simple picture then keeps its proportions, in the middle of the widget.
  void SetKeepAspect(bool keep) { keepAspect_ = keep; }
  // Squeezes the picture into a part of the widget, given in shares from its bottom left.
  void SetDrawRegion(Rect region) { drawRegion_ = region; }

  // Sliced and tiled pictures keep their size.
  void MakePixelPerfect() override;
  // In pixels; zero when it has no picture.
  virtual Vec2 PictureSize() const = 0;

 protected:
  struct Source {
    const Texture* texture = nullptr;
    Rect uv;
    Vec4 border{0};
  };
  virtual std::optional<Source> GetSource() = 0;
  void Paint(QuadBatch& batch, Color tint) override;

 private:
  Type mode_ = Type::Simple;  // not `type`, which in a template names the component's class
  Flip flip_ = Flip::Nothing;
  FillDirection fillDirection_ = FillDirection::Horizontal;
  float fillAmount_ = 1;
  bool invert_ = false;
  bool keepAspect_ = false;
  Rect drawRegion_{0, 0, 1, 1};
};
