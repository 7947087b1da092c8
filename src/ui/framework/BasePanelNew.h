#pragma once

#include "ui/framework/BasePanel.h"

// A panel that also binds the widgets that start hidden.
class BasePanelNew : public BasePanel {
 public:
  void Start() override {
    m_bIncludeInactive = true;
    BasePanel::Start();
  }
};
