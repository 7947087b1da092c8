/*
 * Two guide steps with empty overrides, which differ only in that the derived one declares a
 * kInfo; the test needs one of each.
 */
#pragma once

#include "ui/dialogs/WidgetGuidePanel.h"
#include "ui/framework/WidgetPanelInfo.h"

class UndeclaredGuideStep : public WidgetGuidePanel {
 public:
  void InitPanelFiled() override {}
  std::vector<Ref<GameObject>> GetBindUIEventObj() override { return {}; }
};

class GuideStep : public UndeclaredGuideStep {
 public:
  static inline const WidgetPanelInfo kInfo{"GuideStep_prefab", 3, true};
};
