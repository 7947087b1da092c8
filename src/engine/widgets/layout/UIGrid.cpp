/*
 * Numbers the children along lines of `perLine` cells and shifts the whole block so that its pivot
 * lies at the origin.
 */
#include "engine/widgets/layout/UIGrid.h"

void UIGrid::Place(const std::vector<Ref<GameObject>>& children) {
  const int count = children.size();
  if (count == 0) return;
  const int perLine = maxPerLine > 0 ? std::min(maxPerLine, count) : count;
  const auto cell = [&](int along, int line) {
    return (arrangement == Arrangement::Horizontal ? Vec2(along, line) : Vec2(line, along)) *
           Vec2(cellWidth, -cellHeight);
  };
  const Vec2 side = PivotOffset(pivot);
  // Seven children at 3 per line reach cell (2, 2), so a bottom right pivot puts that corner cell
  // at the origin.
  const Vec2 origin = cell(perLine - 1, (count - 1) / perLine) * Vec2(side.x, 1 - side.y);
  for (int i = 0; i < count; ++i) {
    children[i]->SetLocalPosition({cell(i % perLine, i / perLine) - origin, children[i]->LocalPosition().z});
  }
}
