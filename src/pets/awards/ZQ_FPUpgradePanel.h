#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;

// Celebrates a new level on two pages: the pets that it unlocks, and the room that can now be bought.
class ZQ_FPUpgradePanel : public PopUpPanel {
 public:
  Ref<UILabel> after_level_lab;
  Ref<UILabel> before_level_lab;
  Ref<UILabel> add_capacity_lab;
  Ref<UISprite> fish0_spr, fish1_spr, fish2_spr;
  Ref<UILabel> fish0_name_lab, fish1_name_lab, fish2_name_lab;
  Ref<UIButton> confirm_btn;
  Ref<UIButton> expand_btn;
  Ref<GameObject> expandGo;
  Ref<GameObject> unlockGo;
  int m_iAddCapacity = 0;
  Ref<GameObject> eff_FPup;
  Ref<GameObject> fish0, fish1, fish2;

  void Start() override;
  void Display();
  // False when the level unlocks none.
  bool ShowUnlockFish();
  void ShwoExpand();

  void OnClick(GameObject& pressed) override;
};
