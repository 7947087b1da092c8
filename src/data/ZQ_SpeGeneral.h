#pragma once

#include "engine/core/Callback.h"
#include "engine/core/Object.h"

class ZQ_SpeFishPanel;

// A seat's entry in the special-fish panel.
struct ZQ_SpeGeneral {
  Ref<ZQ_SpeFishPanel> panel;
  int iPos = 0;

  ZQ_SpeGeneral(int iPos, Ref<ZQ_SpeFishPanel> panel) : panel(panel), iPos(iPos) {}
};

// A condition for showing that panel; without a function it is met.
class CheckSpeFishPanelAct {
 public:
  explicit CheckSpeFishPanelAct(Callback<bool()> act) : _action(std::move(act)) {}
  virtual ~CheckSpeFishPanelAct() = default;

  virtual bool CheckShowPanel() { return !_action || _action(); }

 private:
  Callback<bool()> _action;
};
