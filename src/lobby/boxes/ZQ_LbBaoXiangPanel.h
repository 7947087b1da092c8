#pragma once

#include <vector>

#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class StateAnimator;
class UILabel;

// Opens a VIP box: its gold climbs through a list of amounts, with a burst at each.
class ZQ_LbBaoXiangPanel : public BasePanel {
 public:
  Ref<GameObject> vip_daily_baoxiang;
  Ref<GameObject> vip_level_baoxiang;
  Ref<UILabel> btn_skip;
  // Those of the box that is shown.
  Ref<StateAnimator> animtor_baoxiang;
  Ref<ScaleTween> tweenScaleGold;
  Ref<UILabel> goldLab;
  Ref<GameObject> goNormalEffExplode;
  Ref<GameObject> goSpecialEffExplode;  // at the last amount

  std::vector<int> tableGoldNumStep;  // the last is the total
  int goldNowNum = 0;
  int goldNowStep = 0;
  int goldNowTargetNum = 0;
  int goldNowAddNum = 0;
  bool isNotAddMoney = false;
  MessageCallBack callBackFunc;

  void Start() override;
  // `func` is called when the panel has closed.
  void ShowBox(int iType, const std::vector<int>& tableGoldStep, MessageCallBack func, bool IsVipDailyBox);
  // For gold that the caller has credited itself.
  void ShowBoxNotAddMoney(int iType, const std::vector<int>& tableGoldStep, MessageCallBack func, bool IsVipDailyBox);
  void SetShowInfo(bool IsVipDailyBox);
  void SetParams();
  void StartOpenBox(int iType, const std::vector<int>& tableGoldStep);
  void StartRoll();
  void CheckStep();
  void HidePanel();
  void OnClick(GameObject& pressed) override;

 private:
  void RollTo(int target);
  void Finish();
};
