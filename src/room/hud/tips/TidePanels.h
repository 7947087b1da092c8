#pragma once

#include "ui/framework/BasePanel.h"

// The banner that announces a fish tide.
class ZQ_CentTipsPanel : public BasePanel {
 public:
  Ref<GameObject> ycll;
  bool bStarted = false;

  void Start() override;
  void RestFish();
  void NoView();
};

// In the plane room, a fly-past announces it.
class ZQ_PlaneResetFishPanel : public BasePanel {
 public:
  Ref<GameObject> plane;
  bool bStarted = false;

  void Start() override;
  void RestFish();
  void NoView();
};
