#pragma once

#include "engine/widgets/UIRect.h"

// Draws the widgets below it, up to the next panel, and may clip them. Panels are ordered by sorting order, then by
// depth, then by their place in the tree; but of windows, the one that was opened last is in front of the others of its
// depth.
class UIPanel : public UIRect {
 public:
  static constexpr int kWindows = 30;  // from this depth on a panel is one

  int depth = 0;  // 0: just over the panel above it
  // Without `useSortingOrder` it takes the order of the panel above it.
  int sortingOrder = 0;
  bool useSortingOrder = false;

  bool clipping = false;
  Vec4 clipRegion{0, 0, 300, 200};  // centre x, centre y, width, height
  Vec2 clipOffset{0};
  float peek = 0;  // how far the content shows beyond the region's right edge, as a foretaste of what scrolling brings
  Vec2 clipSoftness{0};  // kept for those who read it; the edge is drawn hard

  float Alpha() const override { return alpha_; }
  void SetAlpha(float alpha) override { alpha_ = Clamp01(alpha); }

  // The region with its offset, or the screen when it doesn't clip.
  Vec4 FinalClipRegion() const;
  Vec2 ViewSize() const;
  Rect LocalRect() const override;
  // A number that is higher for each window that opens, and 0 for what is no window.
  int Opened() const { return depth < kWindows ? 0 : opened_; }
  void OnEnable() override;
  // Moves the content to `position` while the window that it is seen through stays.
  void ScrollTo(Vec3 position);

 private:
  float alpha_ = 1;
  int opened_ = 0;
};
