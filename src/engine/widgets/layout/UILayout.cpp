/*
 * Collects the children to place, filtered and sorted, hands them to the subclass's `Place` and
 * then tells the listeners, either at once or in the next layout step.
 */
#include "engine/widgets/layout/UILayout.h"

void UILayout::Reposition() {
  // Cleared first, so that a request made while placing or by a listener isn't lost.
  pending_ = false;
  Place(GetChildList());
  onReposition();
}

std::vector<Ref<GameObject>> UILayout::GetChildList() {
  std::vector<Ref<GameObject>> children = gameObject->Children();
  if (hideInactive) std::erase_if(children, [](const Ref<GameObject>& child) { return !child->ActiveSelf(); });
  if (sorting == Sorting::Custom) {
    Sort(children);
  } else if (sorting != Sorting::None) {
    // Stable, so that children with equal keys keep their order; Vertical puts the highest first.
    std::stable_sort(children.begin(), children.end(), [this](const Ref<GameObject>& a, const Ref<GameObject>& b) {
      if (sorting == Sorting::Alphabetic) return a->name < b->name;
      if (sorting == Sorting::Horizontal) return a->LocalPosition().x < b->LocalPosition().x;
      return a->LocalPosition().y > b->LocalPosition().y;
    });
  }
  return children;
}

void UILayout::LayoutUpdate() {
  if (pending_) Reposition();
}
