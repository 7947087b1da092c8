#pragma once

#include "lobby/wheels/PrizeWheelPanel.h"

struct LottAwardInfo;

// The VIPs' wheel: some draws a day, for gold. One sector holds a crystal that changes from day to day.
class ZQ_LbVipLottPanel : public PrizeWheelPanel {
 public:
  Ref<UIButton> close_btn;
  Ref<UIButton> skip_btn;
  Ref<UILabel> cost_lab;
  Ref<UILabel> remain_times_lab;
  Ref<UILabel> vip_tips_lab;
  Ref<UISprite> random_prop_spr;
  int m_iLeftTimes = 0;  // today

  // Gives the player's list of sectors the server's counts.
  static void GetLottAwardList(std::vector<LottAwardInfo> awardList);

  void Start() override;
  void ShowPanel() override;
  void ReplaceRandomProp();
  void RefreshTimes();
  void OnClick(GameObject& pressed) override;
  void OnLott();
  void OnLottSucess(int iAwardID, int iAwardNum);
  void ShowChooseEff() override;
  void ShowAwardInfo() override;
  void OnLottOver() override;

 private:
  void Draw();
  void Skip();
};
