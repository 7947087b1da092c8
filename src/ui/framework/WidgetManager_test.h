/*
 * A singleton panel for the tests that counts the clicks on its cancel button.
 */
#pragma once

#include "engine/widgets/controls/UIButton.h"
#include "ui/framework/SingletonPanels.h"

class SampleSinglePanel : public WidgetSingletonPanel<SampleSinglePanel> {
 public:
  static inline const WidgetPanelInfo kInfo{"NewDownLoadUI_prefab", 2, true};

  int cancels = 0;

  /* A click on another object adds 0. */
  void OnClickGo(GameObject& go) override { cancels += go.Is(downloadCancelBtn); }

 private:
  Ref<UIButton> downloadCancelBtn;
};
