#pragma once

#include <array>
#include <memory>

#include "pets/kit/PagedPart.h"
#include "ui/framework/PopUpPanel.h"

class UISprite;
struct FishPetAttri;

// A kind of pet on the shop's shelves.
class PetShopItem : public PanelPiece {
 public:
  static constexpr Color colorGray = Color::Rgb(0x969696);

  Ref<UISprite> fish_bowl_spr;
  Ref<UISprite> fish_spr;
  Ref<UISprite> lock_spr;
  Ref<UILabel> lock_lab;
  Ref<UIButton> buy_btn;
  Ref<UISprite> coin_spr;
  Ref<UILabel> buy_lab;
  Ref<UISprite> arrow_spr;
  int m_iIndex = 0;
  std::shared_ptr<FishPetAttri> m_fishPetAttri;

  void Init(GameObject& obj, int iIndex);
  // Without a kind it hides. `iLevel` is the aquarium's.
  void SetPetInfo(std::shared_ptr<FishPetAttri> fishPetAttri, int iLevel);
  // Says why not.
  bool CheckBuy() const;

  Clickables GetColiderObj() const override;
  bool CheckClick(GameObject& go) override;
};

// The shelves.
class PetShopManage : public PagedPart {
 public:
  static constexpr int SHOP_ITEM_NUM = 9;

  Ref<UILabel> own_money_lab;
  std::array<PetShopItem, SHOP_ITEM_NUM> m_lisPetItems;

  void Init(GameObject& obj);
  void RefreshData();
  void ShowMoney();
  void ShowPetItem() { ShowPage(); }
  // Turns to that kind, if it is sold, and points at it.
  void ShowPet(int iPetId);
  void HideArrow();

 private:
  int EntryCount() const override;
  void ShowCard(int card, int entry) override;
};

// The pets that fish money buys. One that the player can afford is handed on to `ZQ_FPBuyFishPanel`.
class ZQ_FPShopPanel : public PopUpPanel {
 public:
  static constexpr const char* FP_CALL_BUY_FISH_PANEL = "fpCallBuyFishPanel";  // carries a `FishPetAttri`

  Ref<UIButton> close_btn;
  Ref<UILabel> page_lab;
  Ref<UIButton> left_btn;
  Ref<UIButton> right_btn;
  PetShopManage m_petShopManage;

  void Start() override;
  void Init() { m_petShopManage.RefreshData(); }
  void OnShopReqSuccess() { m_petShopManage.RefreshData(); }
  // With 0, on the page that it showed last.
  void ShowPetShop(int iPetId);
  void HidePanel();

  void OnClick(GameObject& pressed) override;
};
