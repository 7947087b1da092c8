#pragma once

#include <array>

#include "cards/SingletonPanel.h"

class UISprite;

// The Hold'em table itself, with the banker, the pay table, and the layers that cards and chips are put in.
class DZPK_MainGamePanel : public DZPK_SingletonPanel<DZPK_MainGamePanel> {
 public:
  static inline int waitIdx = 0;  // the next dot to light

  Ref<GameObject> m_yinhAnimLayer;  // carries the `DZPK_AniYinher`
  Ref<GameObject> m_pNodeWaitNextTip;
  std::array<Ref<GameObject>, 3> m_pWaitPoint;
  Ref<GameObject> m_caijinLayer;
  Ref<UISprite> m_pCaijinSpriBg;       // the pay table
  Ref<UISprite> m_pCaijinLightSpriBg;  // lights one of its rows
  Ref<UISprite> m_pSpriteSitdownAni;   // the arrow over the own seat
  Ref<GameObject> m_flyCardLayer;
  Ref<GameObject> m_tableChipLayer;
  Ref<GameObject> m_handCardLayer;

  // Also launches the game.
  void Display() override;
  // The first forgets the widgets, the second binds them.
  void GameInit();
  void OnInit();
  void RemoveAllChild();

  void ShowWaitNextTips(bool bVisible);
  void OnWaitTipTimer(uint32_t iTimerID);

  // The arrow; the pay table follows it.
  void StartAni();
  void StopAni();

  // Each slides the pay table in, unless it is there already.
  void ShowBtnCaiJin();
  void ShowCaiJinLable(float fTouchTime);
  void OnBtnCaiJin();
  void OnCaijinTimer(uint32_t iTimerID);
  // Lights the row of a hand type that has one.
  void ShowGetCaiJinAnim(int iCardType);
};
