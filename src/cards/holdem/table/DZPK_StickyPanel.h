#pragma once

#include <array>
#include <string>

#include "cards/SingletonPanel.h"
#include "cards/holdem/model/DZPK_ComDef.h"

class DZPK_AniCardType;
class UIButton;
class UILabel;
class UISprite;

// What lies over the table: the marks at each seat, the own bet controls, and the effects of the showdown. A negative
// `iTablePos` is ignored throughout.
class DZPK_StickyPanel : public DZPK_SingletonPanel<DZPK_StickyPanel> {
 public:
  enum EBetType { TYPE_BET_ONE, TYPE_BET_TWO, TYPE_BET_THREE, TYPE_BET_FOUR };
  // The `iType` of `ShowDemandType`.
  enum Demand { kBets = 1, kPasses, kGivesUp };

  // The marks.
  dzpk::PerSeat<Ref<UISprite>> m_pSpriOffLineTips;
  dzpk::PerSeat<Ref<UISprite>> m_pSpriLookTip;
  dzpk::PerSeat<Ref<UISprite>> m_pSpriReadyOk;
  dzpk::PerSeat<Ref<UISprite>> m_pSprCardTypeBk;
  dzpk::PerSeat<Ref<UILabel>> m_pLableCardType;
  dzpk::PerSeat<Ref<GameObject>> m_pCaiJinTip;                  // names a hand of the pay table
  dzpk::PerSeat<std::array<Ref<UILabel>, 2>> m_pLableWinMoney;  // won, and lost
  dzpk::PerSeat<Ref<UILabel>> m_pLableDemandType;               // the last bet, in place of the name
  dzpk::PerSeat<Ref<GameObject>> m_pNodeSpeak;
  // Our template has none of these.
  dzpk::PerSeat<Ref<UISprite>> m_pSpriteClueBK;
  dzpk::PerSeat<Ref<UISprite>> m_pSpriteDemandType;
  dzpk::PerSeat<Ref<UILabel>> m_pLableTypePoint;
  dzpk::PerSeat<Ref<GameObject>> m_pNodePlayerInfo;

  // The bet controls.
  Ref<GameObject> m_betWgt;  // the player may act while it is shown
  Ref<UIButton> m_pBtnLook;
  std::array<Ref<UIButton>, DZPK_ComDef::SHOW_CHIP_VALUE_TYPE> m_pBtnChip;
  std::array<Ref<UIButton>, 3> m_pBtnOk;        // those that decline a raise, by round
  std::array<Ref<UIButton>, 2> m_pBtnBetTimes;  // the raises of the present round
  Ref<UISprite> m_pSpriBg;
  Ref<UISprite> m_pSpriBg1;
  Ref<UISprite> m_pSpriBetOneTip;
  Ref<UILabel> m_pLableHasNoMoneyTip;
  int m_iBetAllValue = 0;
  EBetType m_iType = TYPE_BET_ONE;  // the round that was opened last

  // The effects.
  Ref<GameObject> m_startAnimLayer;  // carries the `DZPK_AniStartEndDemand`
  Ref<GameObject> m_effectLayer;
  Ref<GameObject> m_cardTypeeffect;
  Ref<GameObject> m_fireworkeffect;

  void GameInit();
  void OnInit();
  void AddEventListener();

  // Leaves a seat that is marked as offline as it is.
  void FrushPlayerState(int iTablePos, int iStatus);
  void CleanPlayerTips(int iTablePos);
  void CleanAll(int iTablePos);
  void ShowReadyTips(int iTablePos, bool bVisible);
  void ShowLookStateTips(int iTablePos, bool bVisible);
  void ShowOffLineTips(int iTablePos, bool bVisible);
  // For 2.5 s, after which the seat's name is shown again.
  void ShowDemandType(int iTablePos, bool bVisible, int iType, int iPoint);
  void ShowCardsTips(int iTablePos, bool bVisible, int iCardsType);
  void ShowHeadCardTypeTip(int iTablePos, bool bVisible, int iCardType);
  void ShowPlayerWinMoney(int iTablePos, bool bVisible, int iMoney);
  void CleanPlayerWinMoney();
  // A bubble without the words, which fades by itself.
  void ShowPlayerSpeak(int iTablePos, bool bVisible, const std::string& szTxt);
  virtual void OnTimer(uint32_t iTimerID);

  // Each opening of the controls leads to one request at most.
  void ShowBetOne();
  void ShowBetTwo();
  void ShowBetThree();
  void ShowBetFour();
  void Clean();
  // Masks the chips that the player can't afford, and tells whether any is left.
  bool FrushBtnChipState();
  void OnBtnChip(GameObject& obj);
  void OnBtnBetOneOk();
  // Watches this hand.
  void OnBtnCancle();
  void OnBtnBetTimes1() { Choose(1); }
  void OnBtnBetTimes2() { Choose(2); }
  void OnBtnBetTimes3() { Choose(3); }
  void OnBtnBetTimes4() { Choose(4); }
  void OnBtnBetPass() { Choose(0); }
  void OnBetTimes(int iTime);
  void OnBetTimer(uint32_t iTimerID);
  // Both watch, pass or give up for the player.
  void AutoPlay(bool bNextFrame);
  void OnPass();
  void OnTestAutoPlayer() {}

  Ref<DZPK_AniCardType> GetCardTypeAnimCom() const;
  void SetCardTypeEffectVisible(bool bVisible);
  void SetYinhEffectVisible(bool bVisible);
  void PlayYinhWinAnim(bool bPlay);
  void PlayYinhLoseAnim(bool bPlay);

 private:
  static void Hide(Component* widget);
  void BindMarks(int pos);
  void BindBetControls();
  void HideDemand(int pos);
  void OfferChips();
  void ShowNoMoneyTip();
  void OpenRaiseRound(EBetType round);
  void OfferRaise(int slot, const std::string& path, void (DZPK_StickyPanel::*handler)());
  void Choose(int times);
  Routine PassNextFrame();
};
