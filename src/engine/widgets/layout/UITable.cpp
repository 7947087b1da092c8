/*
 * Measures every child, derives the column widths and row heights from the largest in each, and
 * then moves each child so that its box is aligned within its cell. Measuring must be finished
 * first, since a late child can still widen an early column.
 */
#include "engine/widgets/layout/UITable.h"

#include <numeric>

#include "engine/widgets/Rects.h"

void UITable::Place(const std::vector<Ref<GameObject>>& children) {
  const int count = children.size();
  if (count == 0) return;
  const int perRow = columns > 0 ? std::min(columns, count) : count;

  // First the size of each column and row, then, summed up, where each begins.
  std::vector<Rect> bounds;
  // Entry 0 stays 0, so that after summing, widths of 50 and 80 become the edges 0, 50 and 130.
  std::vector<float> xs(perRow + 1);
  std::vector<float> ys((count - 1) / perRow + 2);
  for (int i = 0; i < count; ++i) {
    const Vec2 size = rects::Size(bounds.emplace_back(WidgetBounds(*children[i], *gameObject))) + 2.f * padding;
    xs[i % perRow + 1] = std::max(xs[i % perRow + 1], size.x);
    ys[i / perRow + 1] = std::max(ys[i / perRow + 1], size.y);
  }
  std::partial_sum(xs.begin(), xs.end(), xs.begin());
  std::partial_sum(ys.begin(), ys.end(), ys.begin());

  const Vec2 origin = Vec2(xs.back(), ys.back()) * PivotOffset(pivot);
  const Vec2 alignment = PivotOffset(cellAlignment);
  for (int i = 0; i < count; ++i) {
    const int column = i % perRow;
    const int row = i / perRow;
    // Heights count upward from the table's bottom. With rows of 20 and 30 going down, row 0
    // begins at 50 - 20 = 30 and row 1 at 0.
    const float bottom = direction == Direction::Up ? ys[row] : ys.back() - ys[row + 1];
    const Rect cell = rects::Between(Vec2(xs[column], bottom) + padding,
                                     Vec2(xs[column + 1], bottom + ys[row + 1] - ys[row]) - padding);
    const Vec3 position = children[i]->LocalPosition();
    // A child with an empty box is aligned by its own position.
    const Vec2 present = bounds[i] == Rect() ? Vec2(position) : rects::At(bounds[i], alignment);
    children[i]->SetLocalPosition(position + Vec3(rects::At(cell, alignment) - origin - present, 0));
  }
}
