#pragma once

#include <vector>

#include "engine/scene/Component.h"

// One card in the strip of a shop's tab. It hears of every click and press in the shop, and picks out its own. One
// whose row has left the tables destroys itself at its next `Refresh`.
class Commodity_Base : public Component {
 public:
  float SortWeight = 0;  // the largest first
  int ItemIndex = 0;     // its place in the strip

  virtual std::vector<Ref<GameObject>> AddClickAction() = 0;
  virtual void OnClicked(GameObject& go) = 0;
  virtual void OnPressCom(GameObject& go) {}
  virtual void Refresh() = 0;
};
