#pragma once

#include <memory>
#include <vector>

#include "pets/kit/PagedPart.h"

class UISprite;
struct FishPetAttri;
struct FishPetInfoDef;

// The card of a pet that the player owns, with the buttons that store it, take it out or sell it.
class PetInfo : public PanelPiece {
 public:
  std::shared_ptr<FishPetInfoDef> m_petInfo;
  Ref<UILabel> pet_name;
  Ref<UILabel> grow_level_lab;
  Ref<UILabel> status_time_lab;
  Ref<UISprite> fish_spr;
  Ref<UIButton> store_btn;
  Ref<UIButton> sell_btn;
  Ref<UILabel> sell_price_lab;
  Ref<UIButton> take_out_btn;
  Ref<UILabel> charm_lab;
  Ref<UISprite> charm_spr;
  Ref<UISprite> debuff_spr;
  // Money, a material, experience.
  std::vector<Ref<UISprite>> harvest_spr;
  std::vector<Ref<UILabel>> harvest_num;

  void Init(GameObject& Obj);
  // Without a pet it hides.
  void SetPetInfo(std::shared_ptr<FishPetInfoDef> petInfo);
  void RefreshShowTime();

  void ConfirmStore();
  void SellFish();
  void OnSelectNoTipAgain();

  Clickables GetColiderObj() const override;
  bool CheckClick(GameObject& go) override;

 private:
  void ShowYield(const FishPetAttri& kind);
  void AskToStore();
  void AskToSell();
  void TakeOut();
  void Move(int moveType, UIButton& pressed);
};
