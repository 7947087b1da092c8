/*
 * Declares one card for each kind of package or gift, all on the same base, so that the shop can
 * click, refresh and sort them alike. Init must come first, as it finds the widgets that the other
 * methods use without testing them. The package cards keep an item id, which they buy by, and a
 * reference to the panel, which they hide after a click.
 */
#pragma once

#include <string>

#include "models/lobby/ShopPanel_Model.h"
#include "trade/shop/Commodity_Base.h"

class UILabel;
class UISprite;
class ZQ_ShopPanel;
struct InfullAttribute;
struct QuibPointItemAttribute;

// The cards of the shop's first three tabs: packages of gold, diamonds and points, and the two gifts.

// Gold for points. Its badge promises either as much again at the first purchase, or a bonus in percent.
class Commodity_GoldCoin : public Commodity_Base {
 public:
  Ref<GameObject> BuyButton;
  Ref<UILabel> GoldCoin_Label;
  // The frame around the two kinds of badge, of which Refresh shows one at most.
  Ref<GameObject> GoldCoinDiscountsObj;
  // Used by both kinds: the whole amount for a first purchase, the extra gold for a percentage.
  Ref<UILabel> GoldCoinDiscountsLabel;
  Ref<GameObject> GoldCoinRestrictionObj;
  Ref<GameObject> GoldCoinPresentPercentObj;
  Ref<UILabel> GoldCoinPresentPercentRateLabel;
  Ref<UILabel> GoldCoinPrice;
  Ref<UISprite> GoldCoinSprite;
  // Copied from goldCoinModel at each Refresh.
  int itemID = 0;
  Ref<ZQ_ShopPanel> myPanel;
  // The card's own copy, from which Refresh paints. Replace it before calling Refresh to show
  // something new.
  ShopPanel_Model::GoldCoin goldCoinModel;

  void Init(const ShopPanel_Model::GoldCoin& row, const std::string& spriteName, ZQ_ShopPanel* panel);
  // Converts the row to the model and hands over to the Init above.
  void Init(const InfullAttribute& row, const std::string& spriteName, ZQ_ShopPanel* panel);
  std::vector<Ref<GameObject>> AddClickAction() override { return {gameObject, BuyButton}; }
  void OnClicked(GameObject& go) override;
  void Refresh() override;
  // Stands in the point manager's list from a click on the button until a purchase is reported.
  void QuibPointCallBack(int itemID, int beforeTotalInfull, int afterTotalInfull, int64_t addMoney);

  void SetGoldCoinRestriction(int64_t count);
  // The rate is in whole percents, 25 for a quarter, and the count is the gold without its bonus.
  void SetGoldCoinPresentPercent(int64_t count, int rate);
  void OpenDiscounts();
  void CloseDiscounts();
  void CloseGoldCoinRestriction();
  void CloseGoldCoinPresentPercent();
};

// A little gold once a day, for nothing.
class Commodity_HeartwarmingGift : public Commodity_Base {
 public:
  Ref<GameObject> GetButton;
  Ref<UISprite> GetButtonSprite;
  Ref<UILabel> GetButtonLabel;

  void Init();
  std::vector<Ref<GameObject>> AddClickAction() override { return {gameObject, GetButton}; }
  void OnClicked(GameObject& go) override;
  // Whether the gift is due is the one thing on this card that changes.
  void Refresh() override { CheckHeartwarmingGiftState(); }
  void CheckHeartwarmingGiftState();
};

// The way to the noble gifts.
class Commodity_VipGift : public Commodity_Base {
 public:
  Ref<GameObject> BuyButton;
  Ref<ZQ_ShopPanel> panel;

  void Init(ZQ_ShopPanel* panel);
  std::vector<Ref<GameObject>> AddClickAction() override { return {gameObject, BuyButton}; }
  void OnClicked(GameObject& go) override;
  // Nothing on this card comes from a table, so there is nothing to repaint.
  void Refresh() override {}
};

// Diamonds for points. The badge appears if the row has a bonus above 0.
class Commodity_Diamond : public Commodity_Base {
 public:
  Ref<GameObject> BuyButton;
  Ref<UILabel> DiamondName;
  Ref<GameObject> DiamondDiscountsObj;
  Ref<UILabel> DiamondDiscountsLabel;
  Ref<GameObject> DiamondPresentPercentObj;
  Ref<UILabel> DiamondPresentPercentRateLabel;
  Ref<UILabel> DiamondPrice;
  Ref<UISprite> DiamondSprite;
  // The key by which Refresh finds the row, set again whenever a row is shown.
  int itemID = 0;
  Ref<ZQ_ShopPanel> myPanel;

  void Init(const InfullAttribute& row, const std::string& spriteName, ZQ_ShopPanel* panel);
  std::vector<Ref<GameObject>> AddClickAction() override { return {gameObject, BuyButton}; }
  void OnClicked(GameObject& go) override;
  void Refresh() override;

  // The rate is a fraction here, 0.25 for a quarter, where the gold card takes whole percents.
  void SetDiamondPresentPercent(float count, float rate);
  void OpenDiscounts();
  void CloseDiscounts();
  void CloseDiamondPresentPercent();

 private:
  void ShowRow(const InfullAttribute& row);
};

// Points, which alone are paid with money.
class Commodity_QuibPoint : public Commodity_Base {
 public:
  static constexpr const char* SPRITE_PREFIX = "QuibPoint_";

  Ref<GameObject> BuyButton;
  Ref<UILabel> QuibPointName;
  Ref<UILabel> QuibPointPrice;
  Ref<UISprite> QuibPointSprite;
  int SpriteIndex = 0;  // below 0: the tab chooses
  // Names the item to pay for and the row to find again at a Refresh.
  int itemID = 0;
  Ref<ZQ_ShopPanel> myPanel;

  void Init(const QuibPointItemAttribute& row, ZQ_ShopPanel* panel);
  std::vector<Ref<GameObject>> AddClickAction() override { return {gameObject, BuyButton}; }
  void OnClicked(GameObject& go) override;
  void Refresh() override;
  // Kept apart from Init and Refresh, neither of which chooses a picture.
  void ChangeSprite(const std::string& spriteName);

 private:
  // Leaves the weight alone, which Init sets once.
  void ShowRow(const QuibPointItemAttribute& row);
};
