#pragma once

#include "engine/core/Object.h"

class ZQ_SpeFishPanel;

// A seat's entry in the special-fish panel.
struct ZQ_SpeGeneral {
  Ref<ZQ_SpeFishPanel> panel;
  int iPos = 0;

  ZQ_SpeGeneral(int iPos, Ref<ZQ_SpeFishPanel> panel) : panel(panel), iPos(iPos) {}
};
