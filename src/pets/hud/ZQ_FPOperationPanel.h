#pragma once

#include "ui/framework/BasePanel.h"

class ClipPlayer;
class UIButton;
class UILabel;
class UISprite;

// The buttons at the right edge, and the feeding: each press of the food button shakes a bag somewhere over the water.
// The buttons for food and harvest show only while there is a pet for them.
class ZQ_FPOperationPanel : public BasePanel {
 public:
  static constexpr const char* FP_CALL_BACKPACK_PANEL = "fpCallBackpackPanel";
  static constexpr const char* FP_CALL_FISH_SEED_SHOP_PANEL = "fpCallFishSeedShopPanel";  // carries a kind of pet, or 0
  static constexpr const char* FP_CALL_FISH_FOOD_SHOP_PANEL = "fpCallFishFoodShopPanel";
  static constexpr const char* FP_CALL_FISH_TYPE_PANEL = "fpCallFishTypePanel";
  static constexpr const char* FP_CALL_EXCHANGE_PANEL = "fpCallExchangePanel";
  static constexpr const char* FP_AUTO_HARVEST = "fpAutoHarvest";
  static constexpr const char* FP_FEEDING = "fpFeeding";  // carries the food, the number of pellets, and their place
  static constexpr const char* FP_CLICK_PET = "fpClickPet";
  static constexpr const char* FP_CANCEL_FEED_GUIDE = "cancelFeedGuide";

  Ref<UIButton> return_btn;
  Ref<UIButton> fish_food_btn;
  Ref<UIButton> shop_btn;
  Ref<UIButton> pic_btn;
  Ref<UIButton> backpack_btn;
  Ref<UIButton> exchange_btn;
  Ref<UIButton> harvest_btn;
  Ref<UISprite> backpack_bg_spr;
  Ref<UILabel> food_num_lab;
  Ref<UISprite> food_num_bg_spr;
  Ref<UISprite> harvest_spr;
  Ref<GameObject> m_effBackpack;
  Ref<ScaleTween> m_packScaleTween;

  Ref<GameObject> feed_mouse;  // the bag
  Ref<UISprite> feed_mouse_close_spr;
  Ref<UISprite> feed_mouse_open_spr;
  Ref<ClipPlayer> m_aniFeed;
  int m_iCurFoodId = 0;
  int m_iCurFoodNum = 0;    // of the last drop
  Vec3 m_vecFoodPos{0};     // screen pixels, and the distance from the camera
  int m_iFeedPosTimes = 0;  // quick presses at that place
  bool m_bGuiding = false;

  void Start() override;
  void Init();
  void RefreshData();
  void AddProp(int iPropId);
  void HidePanel();
  void ShowSelf();
  void ShowOther();
  void CheckHideFishFood();
  void HideFishFoodBtn();

  void ClickFoodBtn();
  void FeedGuide() { ClickFoodBtn(); }
  void ConfirmBuyFood();
  void OnSelectNoTipAgain();
  void ChangeToFeed();
  void OnFeedind();
  void ChangeFeedPos();
  void UpdateFeedMouse();
  void AddFishFood();
  void OnStopFeeding();
  void FeedGuideOver();

  void OnClick(GameObject& pressed) override;
  bool SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) override;

 private:
  void Update() override;
  void ShowOwnButtons(bool show);
  void OfferFoodIf(bool wanted);
  void PressFood();
  void OfferToBuyFood();
  void PlaceBag(Vec2 pixel);
};
