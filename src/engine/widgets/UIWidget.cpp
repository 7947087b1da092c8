/*
 * Works out a widget's size and its rectangle around the pivot, and wraps the painting of derived
 * widgets. Size feeds LocalRect, which the bounds and hit areas build on, and Draw applies the
 * placement that the survey stored before.
 */
#include "engine/widgets/UIWidget.h"

#include "engine/draw/QuadBatch.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UIRoot.h"

Vec2 PivotOffset(Pivot pivot) {
  const int index = static_cast<int>(pivot);
  // Relies on the enum running row by row from the top left: BottomRight is 8, so column 2 and row
  // 2 give (1, 0).
  return {index % 3 * 0.5f, 1 - index / 3 * 0.5f};
}

Rect WidgetBounds(GameObject& root, const GameObject& space) {
  std::optional<Rect> bounds;
  for (const Ref<UIWidget>& widget : root.GetAllBelow<UIWidget>()) {
    if (!widget->Enabled()) continue;
    const Rect rect = widget->RectIn(space);
    bounds = bounds ? rects::Union(*bounds, rect) : rect;
  }
  return bounds.value_or(Rect());
}

glm::ivec2 UIWidget::Size() const {
  const Vec2 own{width_, height_};
  if (stretch_ == Stretch::None) return {width_, height_};
  const Vec2 view = glm::ceil(UIRoot::ViewSize());
  if (stretch_ == Stretch::Width) return {view.x, own.y};
  if (stretch_ == Stretch::Height) return {own.x, view.y};
  if (stretch_ == Stretch::Fill) return view;
  // The larger ratio wins: 1280 by 720 on a view of 1600 by 720 grows by 1.25 to 1600 by 900. The
  // floor of 1 avoids a division by zero.
  const Vec2 ratio = view / glm::max(own, 1.f);
  return glm::ceil(own * std::max(ratio.x, ratio.y));
}

void UIWidget::SetSize(int width, int height) {
  width_ = std::max(width, 0);
  height_ = std::max(height, 0);
}

void UIWidget::MakePixelPerfect() {
  const Vec3 scale = gameObject->LocalScale();
  // The signs stay, so a mirrored widget remains mirrored.
  gameObject->SetLocalScale({std::copysign(1.f, scale.x), std::copysign(1.f, scale.y), 1});
}

void UIWidget::SetPivot(Pivot pivot) {
  // From Center to Left at a width of 140, the object moves by -70 along its own axis.
  const Vec3 shift{(PivotOffset(pivot) - PivotOffset(pivot_)) * Vec2(Size()), 0};
  pivot_ = pivot;
  gameObject->SetLocalPosition(gameObject->LocalPosition() +
                               gameObject->LocalRotation() * (shift * gameObject->LocalScale()));
}

Rect UIWidget::LocalRect() const {
  const Vec2 size = Size();
  const Vec2 min = -PivotOffset(pivot_) * size;
  return {min.x, min.y, size.x, size.y};
}

bool UIWidget::IsVisible() const { return IsActiveAndEnabled() && FinalAlpha() >= kFaintest; }

void UIWidget::Draw(QuadBatch& batch) {
  // The swell is in world space, so it goes to the left of the object's own matrix.
  if (Placement().swell != Mat4(1)) batch.SetTransform(Placement().swell * gameObject->LocalToWorld());
  Paint(batch, Placement().tint);
}
