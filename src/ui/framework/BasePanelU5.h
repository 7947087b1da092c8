#pragma once

#include "ui/framework/TweenedPanel.h"

// The base of the card and puzzle games' panels. It has no start step: the panel calls `InitBase`, once.
class BasePanelU5 : public TweenedPanel {
 public:
  virtual void InitBase() {
    BindFields(Search::Active);
    BuildTweens();
  }
};
