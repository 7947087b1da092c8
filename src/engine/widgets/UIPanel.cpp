/*
 * Turns a panel's clip region from centre and size into a rectangle, and scrolls by moving object
 * and region opposite ways.
 */
#include "engine/widgets/UIPanel.h"

#include "engine/widgets/UIRoot.h"

Vec4 UIPanel::FinalClipRegion() const {
  return clipping ? clipRegion + Vec4(clipOffset, 0, 0) : Vec4(0, 0, UIRoot::ViewSize());
}

Vec2 UIPanel::ViewSize() const {
  const Vec4 region = FinalClipRegion();
  return {region.z, region.w};
}

Rect UIPanel::LocalRect() const {
  const Vec4 region = FinalClipRegion();
  return {region.x - region.z / 2, region.y - region.w / 2, region.z, region.w};
}

void UIPanel::OnEnable() {
  static int openings = 0;
  UIRect::OnEnable();
  // The count is shared by all panels, so one that is enabled again moves ahead of those opened
  // since.
  opened_ = ++openings;
}

void UIPanel::ScrollTo(Vec3 position) {
  const Vec2 scale = gameObject->LocalScale();
  // The offset is in the panel's own units: at scale 2, a move by 30 shifts it by -15.
  if (scale.x != 0 && scale.y != 0) clipOffset -= Vec2(position - gameObject->LocalPosition()) / scale;
  gameObject->SetLocalPosition(position);
}
