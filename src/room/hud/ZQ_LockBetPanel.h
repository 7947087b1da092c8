#pragma once

#include "room/hud/LeftActColumn.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;
class ZQ_GamePlayerNode;

// The fold-out at the left of the room that sells the next bet for gems.
class ZQ_LockBetPanel : public BasePanel {
 public:
  Ref<UISprite> control;  // the handle
  Ref<UISprite> contain;  // what folds out
  Ref<UILabel> betLockBet;
  Ref<UISprite> awardContain;  // shown when the gems suffice
  Ref<UILabel> priceNum;
  Ref<UILabel> awardGoldNum;
  Ref<UISprite> needRedContain;  // shown when they don't
  Ref<UILabel> curRedGemNum;
  Ref<UILabel> needRedGemNum;
  Ref<UISprite> redGemBar;
  Ref<GameObject> eff_LockBet;
  Ref<ScaleTween> m_containTweenScale;
  Ref<AlphaTween> m_containTweenAlpha;
  Ref<ZQ_GamePlayerNode> playerNode;
  Vec3 m_vecAppearGold{-400, 0, 0};
  bool m_bCurExtend = false;
  bool m_bAlreadyFirstTips = false;
  int m_iCount = 0;  // unlocks so far

  ZQ_LockBetPanel();

  void Start() override;
  void BindLuaScript();
  void Init();
  void MatchAdjust();
  void OnDestroy() override;

  void UpdateRedGem(bool levelUp);
  void UpdateRedGemLevelUp();
  void TipsFirstPlay();

  void HandleShenShuo();  // folds it in or out
  void DelaySuo();
  bool GetIsExtend() const;
  void SetUnlockSpriteShow();  // does nothing unless a script replaces it

  void OnClick(GameObject& pressed) override;
  void BetSuccess(int iAwardNum);
  void GuideUnlockBet();
  void ShowPoChanGuide();

 private:
  void Place();
  void AskOrBuy(bool isLock);
  void ShowProgress();
  void ShowAward();
  void FlyAward(int gold);
  void Retire();

  LeftActColumn column_;
};
