#pragma once

#include "ui/framework/BasePanel.h"

class UILabel;

// Shows for some seconds what the ghost king's game has come to.
class ZQ_LbGhostRewardPanel : public BasePanel {
 public:
  Ref<UILabel> m_labBet;

  void Awake() override;
  void OpenPanel(int bet, Action callback);
  void ClosePanel();

 private:
  void Finish();

  Action finished_;
};
