#pragma once

#include "ui/framework/PopUpPanel.h"

class SkeletonPlayer;

// The goblin presses his plunger across the screen of whoever has killed him.
class ZQ_GlobinPanel : public PopUpPanel {
 public:
  Ref<GameObject> mask;
  Ref<GameObject> m_triggerPart;
  Ref<SkeletonPlayer> trigger;
  Ref<GameObject> eff_yinbaoqi;

  void Start() override;
  void Display(int param);
  void HidePanel();
};
