#pragma once

#include "ui/framework/BasePanel.h"

class UIPanel;
class UISprite;

// An unseen cover that takes all input. It dims the screen and asks for patience only once the player has tapped on it.
class ZQ_LbScreenColliderPanel : public BasePanel {
 public:
  static constexpr float NORMAL_LOCK_DELAY_TIME = 20;

  Ref<UISprite> SpriteBg;
  Ref<UISprite> mask;
  Ref<GameObject> tips;
  Ref<UIPanel> m_pSelfPanel;
  bool m_bLockScreen = false;
  double m_fLockScreenTime = 0;  // the game time at which it unlocks; -1 for never

  void Start() override;

  // Without a time above 0, it stays until it is unlocked.
  void SetLockScreen(float fLockSeconds);
  void SetMaskLockScreen(float fLockSeconds);
  void UnlockScreen();
  bool IfLockScreen() const;
  void DelayShowShadow();

  void OnClick(GameObject& pressed) override;

 private:
  void Update() override;
  void ShowMask();
};
