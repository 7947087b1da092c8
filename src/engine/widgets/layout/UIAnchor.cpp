#include "engine/widgets/layout/UIAnchor.h"

#include "engine/draw/Screen.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UIRoot.h"

void UIAnchor::Adjust() {
  const Ref<GameObject> parent = gameObject->Parent();
  const Ref<UIRoot> root = gameObject->GetAbove<UIRoot>();
  if (!parent || (!container && !root)) return;
  adjustedFor_ = Screen::Size();

  const Vec2 share = PivotOffset(side) + relativeOffset;
  Vec2 place;
  if (container) {
    place = rects::At(container->RectIn(*parent), share);
  } else {
    // The objects in between count as standing at rest, so that a panel that is popping up or sliding in takes its
    // anchored parts along. Only another anchor is known to stand elsewhere.
    place = (share - 0.5f) * UIRoot::ViewSize();
    const Ref<UIAnchor> outer = parent->GetAbove<UIAnchor>();
    if (outer && !outer->container) {
      place -= (PivotOffset(outer->side) + outer->relativeOffset - 0.5f) * UIRoot::ViewSize() + outer->pixelOffset;
    }
  }
  gameObject->SetLocalPosition({place + pixelOffset, gameObject->LocalPosition().z});
}

void UIAnchor::OnEnable() { Adjust(); }

void UIAnchor::LayoutUpdate() {
  if (!runOnlyOnce || adjustedFor_ != Screen::Size()) Adjust();
}
