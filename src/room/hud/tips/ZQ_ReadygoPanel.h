#pragma once

#include "ui/framework/BasePanel.h"

// The three-two-one-go that opens a match. It destroys itself at its end.
class ZQ_ReadygoPanel : public BasePanel {
 public:
  Ref<GameObject> eff;
  bool bStarted = false;

  void Start() override;
  void ShowPanel();
  void Show() override;
  void Hide() override;
  void PlayMusic321();
  void PlayMusicGo();
};
