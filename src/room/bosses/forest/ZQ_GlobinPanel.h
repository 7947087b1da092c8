#pragma once

#include "ui/framework/BasePanel.h"

class SkeletonPlayer;

// The goblin presses his plunger across the screen of whoever has killed him.
class ZQ_GlobinPanel : public BasePanel {
 public:
  bool bStarted = false;
  Ref<GameObject> mask;
  Ref<GameObject> m_triggerPart;
  Ref<SkeletonPlayer> trigger;
  Ref<GameObject> eff_yinbaoqi;

  void Start() override;
  bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) override;
  bool SetScaleTween(float& scaleX, float& scaleY, float& duration, int& method) override;
  void Display(int param);
  void HidePanel();
};
