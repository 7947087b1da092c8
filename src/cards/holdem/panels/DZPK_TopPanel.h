#pragma once

#include <array>

#include "cards/SingletonPanel.h"

class UIButton;
class UISprite;
class UITexture;

// The buttons at the top of the Hold'em table, their menu, and the chart of the hands. The menu is there twice: one
// that unfolds and is pressed, and one that only folds away.
class DZPK_TopPanel : public DZPK_SingletonPanel<DZPK_TopPanel> {
 public:
  enum MenuButton { BTN_ID_SOUND_0, BTN_ID_HELP, BTN_ID_RULE, BTN_ID_QUIT, BTN_ID_MAX };

  Ref<GameObject> m_topBtnLayer;
  Ref<UIButton> m_pBtnPeipai;
  Ref<UIButton> m_pBtnBBBY;
  std::array<Ref<UIButton>, 3> m_pBtnOpen;  // the shop's, the open menu's and the closed menu's
  Ref<GameObject> m_pMenuObj;
  Ref<GameObject> m_pRtnMenuObj;
  Ref<GameObject> m_pOperBgObj;
  Ref<GameObject> m_pOperFgObj;
  Ref<GameObject> m_pOperRetBgObj;
  Ref<GameObject> m_pOperRetFgObj;
  std::array<Ref<UIButton>, BTN_ID_MAX> m_pBtnOperate;
  std::array<Ref<UIButton>, BTN_ID_MAX> m_pBtnRetOperate;
  Ref<UISprite> m_pSpriteBk;
  Ref<UITexture> m_pHelpBg;
  bool m_bBtnOpen = false;  // while it is false, the menu takes no presses as it moves

  void GameInit();
  void OnInit();
  void AddEventListener();

  void OnBtnOpen(GameObject& obj);
  void OnBtnOperate(GameObject& obj);
  void OnBtnPeipai(GameObject& obj);
  void OnBtnBBBY(GameObject& obj);
  void SetBtnOpenClose();
  void OnTopBtnTimer(uint32_t iTimerID);

  bool IsHelpUIVisible() const;
  // A press on it or on the table hides it again.
  void SetHelpUIVisible(bool bVisible);

 private:
  void Update() override;
  void EnableMenu(bool enabled);
};
