#pragma once

#include <memory>
#include <string>
#include <vector>

#include "lobby/welfare/NewSignRewardItem.h"
#include "lobby/welfare/SignInRewards.h"
#include "ui/framework/PopUpPanel.h"

class ClipPlayer;
class UILabel;
class UIWidget;
struct GetDailySignInfoRes;

// The welfare centre's page of the monthly sign-in. It signs in by itself once a day, which deals three cards; the
// server pays for the combination that they make. Each day's points fill the bar of a prize wheel, the page's second
// view.
class ZQ_LbMonthDailyNewSignPanel : public PopUpPanel {
 public:
  static constexpr int CARDNUM = 3;
  static constexpr int LOTTERY_AWARD_NUM = 10;
  // The wheel's rule stands between them.
  static constexpr const char* SIGN_RULE_CONTENT =
      "1.每日登录都可获得3张卡牌点数\n2.根据卡牌的点数组合可获得大量奖励\n3.";
  static constexpr const char* SIGN_RULE_CONTENT2 =
      "\n4.新手阶段（即注册7日内）获得的所有金币奖励翻倍\n5.当数字满足多个组合时，只发放最高的组合奖励";

  Ref<UIWidget> card3Click;  // the third card, which the player turns

  bool m_isGotNewSignInfo = false;
  bool m_isCanClick = true;
  bool m_isFirstOpen = true;
  int m_iCurAngle = -18;  // from which every spin starts
  int m_iTargetAngle = 0;
  int m_iAwardID = 0;
  int m_iAwardNum = 0;
  int64_t m_basicRewardCoin = 0;
  int64_t m_finalCoinWithoutAddPercent = 0;
  std::vector<std::string> labTipList;
  int labTipIndex = 0;
  std::vector<std::shared_ptr<NewSignRewardItem>> m_lisNewSignRewardItem;
  NewSignInfoData m_newSignInfoData;
  SignedInGotRewardData m_signedInGotRewardData;
  NewSignLottData m_newSignLottData;

  void Start() override;
  void SetVisible(bool bVisible);
  // What is known of the day counts no more, and is asked for anew. A show of cards or wheel goes on to its end.
  void Renew();
  bool IsWaiting() const { return !m_isGotNewSignInfo && gameObject->ActiveInHierarchy(); }  // for the day's state
  void ParseReceiveData(const GetDailySignInfoRes& reply);
  void OnClick(GameObject& pressed) override;
  void EnterScene() override;

  // _Cards.cpp
  void FlyTpTurntabe();

  // _Wheel.cpp
  void ChangePanel(Vec3 to, bool isBack);
  void OnLottOver();

 private:
  enum class Phase { Resting, Asking, CardsDealt, Spinning };

  void Update() override;
  void Ask(int request);
  void SetClickable(bool clickable);
  void ResetEffects();
  Ref<GameObject> InSign(std::string_view path) const;
  Ref<GameObject> InWheel(std::string_view path) const;
  static void Write(const Ref<GameObject>& label, const std::string& text);

  void ShowState();
  void ShowProgress();
  void ShowCombinations();
  void ShowVipRules();
  void ShowWheelPrizes();
  bool CanSpin() const { return m_newSignInfoData.awardPoint >= m_newSignInfoData.expendPoint; }
  void SignIn();
  void StartTips();
  void ShowTip();
  void HideTip();
  void ClickRules(GameObject& pressed);
  void ShowRuleTab(bool ofVip);

  bool RecallReward();
  void StoreReward() const;
  void ClearDay();
  void ShowSignedDay();
  void WriteCards();
  void ClearTable();
  void LayOutReward();
  void Deal();
  void ShowHand();
  void TurnThirdCard();
  void HighlightCombination();
  void ShowRewardPart(const char* label, const std::string& text, const char* effect);
  void ShowBasePart();
  void ShowNewcomerPart();
  void ShowVipPart();
  void ShowTotalPart();
  void ShowRewardBurst();
  void ShowAward();
  void OnAwardClosed();

  void ShowPictureOfView();
  void ShowSettledView();
  void Spin();
  void SkipSpin();
  void ShowChoice();
  void ShowPrize();

  Ref<GameObject> root_;
  Phase phase_ = Phase::Resting;
  bool isOutdated_ = false;  // the page, which is open
  bool isAtWheel_ = false;   // or on the way there
};
