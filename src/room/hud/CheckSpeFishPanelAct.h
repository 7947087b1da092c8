#pragma once

#include "engine/core/Callback.h"
#include "engine/core/Object.h"
#include "room/hud/ZQ_SpeFishPanel.h"

// A script's show in the queue of special fish. Without a function it is always running.
class CheckSpeFishPanelAct : public Object, public ZQ_SpeFishPanel {
 public:
  explicit CheckSpeFishPanelAct(Callback<bool()> act) : _action(std::move(act)) {}

  bool CheckShowPanel() override { return !_action || _action(); }

 private:
  Callback<bool()> _action;
};
