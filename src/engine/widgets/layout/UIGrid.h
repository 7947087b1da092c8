#pragma once

#include "engine/widgets/layout/UILayout.h"

// Places its children in equal cells, rightward and downward. With the pivot at the top left, the first child stands at
// the grid's origin.
class UIGrid : public UILayout {
 public:
  enum class Arrangement { Horizontal, Vertical };

  Arrangement arrangement = Arrangement::Horizontal;
  int maxPerLine = 0;  // 0: all in one line
  float cellWidth = 200;
  float cellHeight = 200;

 private:
  void Place(const std::vector<Ref<GameObject>>& children) override;
};
