#pragma once

#include <memory>
#include <vector>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;
struct FishPetAttri;

// Describes one kind of pet, and buys as many of it as the player chooses within money and room.
class ZQ_FPBuyFishPanel : public PopUpPanel {
 public:
  Ref<UIButton> close_btn;
  Ref<UIButton> buy_btn;
  Ref<UIButton> plus_btn;
  Ref<UIButton> minus_btn;
  Ref<UILabel> buy_num_lab;
  Ref<UILabel> cost_lab;
  Ref<UILabel> name_lab;
  Ref<UILabel> des_lab;
  Ref<UISprite> fish_spr;

  // What a harvest gives.
  Ref<UISprite> prop0_spr, prop1_spr, prop2_spr;
  Ref<UILabel> prop0_lab, prop1_lab, prop2_lab;
  std::vector<Ref<UISprite>> m_listPropSpr;
  std::vector<Ref<UILabel>> m_listPropLab;

  int m_iUnitPrice = 0;
  int m_iBuyNum = 1;
  std::shared_ptr<FishPetAttri> m_fishPetAttri;

  void Start() override;
  void Display(std::shared_ptr<FishPetAttri> fishPetAttri);
  void Refresh();
  void ResetBuyNum();
  void ConfirmBuy();
  void HidePanel() { LeaveScene(); }

  void OnClick(GameObject& pressed) override;
  void OnPress(GameObject& object, bool down) override;
  void OnDisable() override { CancelAllLater(); }

 private:
  void Increase() { ChangeBy(1); }
  void Decrease() { ChangeBy(-1); }
  void ChangeBy(int step);
};
