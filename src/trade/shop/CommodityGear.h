/*
 * Divides a gear card into a common base, which finds and fills the widgets and takes the buy
 * click, and two kinds, which own the fields and decide what to offer. The base reaches those
 * fields through OwnWidgets and leaves the choice between buying and renewing to Offer. Init must
 * run before a card is painted or clicked; after that Refresh swaps the stored row for the current
 * one.
 */
#pragma once

#include <memory>
#include <string>

#include "trade/shop/Commodity_Base.h"

class UILabel;
class UISprite;
class UITexture;
class ZQ_ShopPanel;
struct ShopGearAttribute;
struct ShopGunAttribute;
struct ShopGunBaseAttribute;

// What the cards of guns and of wings share: a description that pops up, and a button that buys what the player lacks
// and renews what they have. Rooms sell neither.
class CommodityGear : public Commodity_Base {
 public:
  // Empty until SetUp; AddClickAction takes that as a card not ready for clicks.
  Ref<GameObject> BuyButton;
  Ref<GameObject> FunctionalSprite;
  Ref<ZQ_ShopPanel> mPanel;

  // A card that is shown again must not come back with its bubble open.
  void OnDisable() override { CloseDescribePanel(); }
  std::vector<Ref<GameObject>> AddClickAction() override;
  // Virtual because the gun card moves the bubble before it opens.
  virtual void OpenDescribePanel();
  void CloseDescribePanel();
  void OnClickBuyButton();

 protected:
  // The widgets that both kinds have, each under names of its own.
  struct Widgets {
    // References into the card, filled by position in OwnWidgets. Don't keep the struct longer
    // than the card lives.
    Ref<UISprite>& name;
    Ref<UILabel>& brief;
    Ref<GameObject>& describeButton;
    Ref<GameObject>& bubble;
    Ref<UISprite>& bubbleBackground;
    Ref<UILabel>& description;
    Ref<GameObject>& validity;
    Ref<UILabel>& validityLabel;
    Ref<UILabel>& price;
  };

  // Builds the struct anew at each call. It may be called before SetUp, when the fields it refers
  // to are still empty.
  virtual Widgets OwnWidgets() = 0;
  // Runs outside games, just before the panel is hidden.
  virtual void Offer() = 0;
  void SetUp(const ShopGearAttribute& row, ZQ_ShopPanel* panel);
  // The prefix and the gun id make the name of the title's sprite: "artillery_" and 5 give
  // artillery_5.
  void ShowTerms(const ShopGearAttribute& row, const std::string& namePrefix);
};

// The gun's card. Beyond the common part it knows sales, renewal for gold and an effect of its
// own.
class Commodity_Artillery : public CommodityGear {
 public:
  Ref<UISprite> ArtilleryName;
  Ref<UILabel> ArtilleryBrief;
  Ref<GameObject> ArtilleryDescribeButton;
  Ref<GameObject> ArtilleryDescribeObj;
  Ref<UISprite> ArtilleryDescribeBackground;
  Ref<UILabel> ArtilleryDescribe;
  Ref<GameObject> ArtilleryValidPeriodObj;
  Ref<UILabel> ArtilleryValidPeriod;
  Ref<UILabel> ArtilleryPrice;
  Ref<UITexture> ArtillerySprite;
  Ref<UITexture> ArtilleryBGSprite;
  Ref<GameObject> EffArtillery;
  // Copied from the row by ShowRow, and the key by which Refresh finds the row again.
  int GunID = 0;
  // Stays empty if Init was given no row; painting and offering need it.
  std::shared_ptr<ShopGunAttribute> mAttribute;

  void Init(std::shared_ptr<ShopGunAttribute> row, ZQ_ShopPanel* panel);
  void OnClicked(GameObject& go) override;
  void OnPressCom(GameObject& go) override;
  void Refresh() override;
  void OpenDescribePanel() override;
  void RecalculationBoxCollider();
  void BuyArtillery();
  void RenewArtillery();
  void GoldCoinRenewArtillery();

 private:
  Widgets OwnWidgets() override;
  void Offer() override;
  void ShowRow();
  void ShowDiscount();
};

// The wing's card, found again by item id. One item, the ticket gift, is bought through the
// lobby's scripts.
class Commodity_Barbette : public CommodityGear {
 public:
  Ref<UISprite> BarbetteName;
  Ref<UILabel> BarbetteBrief;
  Ref<GameObject> BarbetteDescribeButton;
  Ref<GameObject> BarbetteDescribeObj;
  Ref<UISprite> BarbetteDescribeBackground;
  Ref<UILabel> BarbetteDescribe;
  Ref<GameObject> BarbetteValidPeriodObj;
  Ref<UILabel> BarbetteValidPeriod;
  Ref<UILabel> BarbettePrice;
  Ref<UITexture> BarbetteSprite;
  // Set once in Init, and kept when Refresh replaces the row.
  int itemID = 0;
  std::shared_ptr<ShopGunBaseAttribute> mAttribute;

  void Init(std::shared_ptr<ShopGunBaseAttribute> row, ZQ_ShopPanel* panel);
  void OnClicked(GameObject& go) override;
  void Refresh() override;
  void BuyBarbette();
  void RenewBarbette();

 private:
  Widgets OwnWidgets() override;
  void Offer() override;
  void ShowRow();
};
