#pragma once

#include "ui/framework/BasePanel.h"

class UILabel;

// The banner on which a large win rolls up. It only shows: the gold reaches the seat by other ways.
class ZQ_BaoFuPanel : public BasePanel {
 public:
  Ref<UILabel> money_num_lab;
  Ref<GameObject> m_GoldEff;
  Ref<GameObject> m_PowerEff;  // in its place in energy rooms
  int64_t m_iRealMoneyNum = 0;

  void Start() override;
  void Show() override;
  // Too small an amount is ignored, and a later one replaces one that still waits.
  void ShowPanel(int64_t iMoneyNum, float iDelay);
  void ShowPanelDelay();
  bool IsDue() { return IsPending(&ZQ_BaoFuPanel::ShowPanelDelay); }
};
