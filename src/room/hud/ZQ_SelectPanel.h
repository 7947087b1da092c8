#pragma once

#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// Lets the player choose where the nuke falls. Until the room says that it is over, fire is paused and the bet lowered.
class ZQ_SelectPanel : public BasePanel {
 public:
  Ref<UISprite> collisionBombArea;  // takes the tap
  Ref<UISprite> collisionAllArea;   // blocks all other input
  Ref<UISprite> mask;
  Ref<UISprite> time_spr;
  Ref<UILabel> throw_lbl;
  Ref<GameObject> Aim;
  Ref<GameObject> Aim_NBomb;
  Ref<GameObject> aimBomb;
  Ref<GameObject> aim_spr;
  Ref<ScaleTween> m_tweenScale_aimBomb;
  Ref<AlphaTween> m_tweenAlpha_aimBomb;
  int m_iPlayerCurBet = 0;  // before the nuke
  int m_iCountTime = 10;    // seconds left
  bool bStarted = false;

  void Start() override;
  void Init();
  void HidePanel();

  void Display();
  void BeginSelect();
  void CountTime();
  void OnClick(GameObject& pressed) override;
  void HandleBomb();
  void OnTimeOn();
  void SafeCheck();
  void OnNBombOver();
  // The player thinks better of it. False once he has chosen a place.
  bool PutBack();

  // The markers that the gun moves with the pointer. Ordinary aiming has none.
  Ref<GameObject> GetBombAim();
  Ref<GameObject> GetMouseAim();

 private:
  void HideAimingLayer();
  void ShowSecondsLeft();
};
