#pragma once

#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UIWidget.h"

// What grids and tables share: which children are placed, in what order, and when. Both place them at their start.
class UILayout : public Component {
 public:
  enum class Sorting { None, Alphabetic, Horizontal, Vertical, Custom };

  Sorting sorting = Sorting::None;
  Pivot pivot = Pivot::TopLeft;
  bool hideInactive = true;  // inactive children take no room
  Event<> onReposition;

  void Reposition();
  // In this frame's layout step, or in the first one in which it is active.
  void RepositionLater() { pending_ = true; }
  std::vector<Ref<GameObject>> GetChildList();

 protected:
  // The custom order.
  virtual void Sort(std::vector<Ref<GameObject>>& children) {}
  virtual void Place(const std::vector<Ref<GameObject>>& children) = 0;

 private:
  void LayoutUpdate() override;

  bool pending_ = true;
};
