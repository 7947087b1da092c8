#pragma once

#include "ui/framework/BasePanel.h"

class UILabel;

// Three hints that show a player without gold where some is to be had.
class ZQ_PoChanGuide : public BasePanel {
 public:
  Ref<UILabel> task_guild;
  Ref<UILabel> award_guild;
  Ref<UILabel> unlock_guild;
  bool bStarted = false;

  void Start() override;
  void ShowTaskGuide();
  void ShowAwardGuide();
  void ShowunlockGuide();
  void HidePanel();
};
