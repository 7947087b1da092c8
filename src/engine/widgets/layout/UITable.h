#pragma once

#include "engine/widgets/layout/UILayout.h"

// Places its children in rows and columns as large as their widgets. With the pivot at the top left, the table's top
// left corner is its origin.
class UITable : public UILayout {
 public:
  enum class Direction { Down, Up };

  int columns = 0;  // 0: all in one row
  Direction direction = Direction::Down;
  Vec2 padding{0};  // on every side of every cell
  Pivot cellAlignment = Pivot::TopLeft;

 private:
  void Place(const std::vector<Ref<GameObject>>& children) override;
};
