#pragma once

#include "engine/widgets/UIRect.h"

class Texture;

enum class Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };

// (0, 0) for the bottom left corner, (1, 1) for the top right.
Vec2 PivotOffset(Pivot pivot);

// A rectangle of the interface. By itself it draws nothing, and serves as a hit area or to fade a group. Within a panel
// the greater depth is in front; at equal depth, the later in the tree.
class UIWidget : public UIRect {
 public:
  // `Fill` takes the screen's size; `Cover` keeps the widget's proportions and leaves no part of the screen bare.
  enum class Stretch { None, Fill, Width, Height, Cover };

  int Width() const { return Size().x; }
  int Height() const { return Size().y; }
  virtual glm::ivec2 Size() const;
  void SetWidth(int width) { SetSize(width, Height()); }
  void SetHeight(int height) { SetSize(Width(), height); }
  virtual void SetSize(int width, int height);
  void SetStretch(Stretch stretch) { stretch_ = stretch; }
  // Takes the size of what it shows, at scale 1.
  virtual void MakePixelPerfect();

  Pivot GetPivot() const { return pivot_; }
  // Moves the object, so that the rectangle stays where it is.
  void SetPivot(Pivot pivot);
  // Leaves the object where it is.
  void SetRawPivot(Pivot pivot) { pivot_ = pivot; }

  int Depth() const { return depth_; }
  void SetDepth(int depth) { depth_ = depth; }

  Color GetColor() const { return color_; }
  void SetColor(Color color) { color_ = color; }
  float Alpha() const override { return color_.a; }
  void SetAlpha(float alpha) override { color_.a = alpha; }

  Rect LocalRect() const override;
  // Enabled, active, and not faded out.
  bool IsVisible() const;

  void Draw(QuadBatch& batch) final;

 protected:
  // Adds its quads in its own space. `tint` is the look of the buttons above it; alpha is the batch's business.
  virtual void Paint(QuadBatch& batch, Color tint) {}
  Color OpaqueColor() const { return {color_.r, color_.g, color_.b, 1}; }

  int width_ = 100;
  int height_ = 100;

 private:
  Pivot pivot_ = Pivot::Center;
  int depth_ = 0;
  Color color_;
  Stretch stretch_ = Stretch::None;
};

// The box around the enabled widgets on and below `root`, in the space of `space`. Empty, at the origin, without any.
Rect WidgetBounds(GameObject& root, const GameObject& space);
