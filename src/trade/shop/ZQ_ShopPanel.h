#pragma once

#include <vector>

#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class ShopItemBase;
class UIButton;
class UILabel;
class UIProgressBar;
class UISpring;
class UISprite;

// The shop of the lobby and the rooms: five tabs of goods under a strip of VIP progress. It charges nothing itself, but
// hands each purchase to the payments, or to a hook that the scene has installed. Totals of recharge are in hundredths.
class ZQ_ShopPanel : public BasePanel {
 public:
  enum class ShopPanelItem { GoldCoin, Diamond, QuibPoint, Artillery, Barbette };
  // What `CloseFuncWithParam` is told.
  enum Closing { kLeft, kPackageChosen };

  static inline Ref<ZQ_ShopPanel> m_instance;
  // The hooks stay until they are replaced, also those that came with a `Display`.
  static inline MessageCallBackWithParam InfullFun;  // pays an item with money
  static inline MessageCallBackWithParam MoneyRenewGunFun;
  static inline MessageCallBackWithParam MoneyRenewGunDiscountFun;
  static inline BoolDelegeteInt HaveGunFun;
  static inline MessageCallBackWithMultParam BuyFun;  // never called here: having one marks the lobby
  static inline MessageCallBack CloseFun;
  static inline MessageCallBack repppyFunc;
  static inline MessageCallBackWithParam CloseFuncWithParam;
  static inline bool autoOpen = false;  // the lobby opens the shop after the next inventory

  Ref<UIProgressBar> Vip_Slider;
  Ref<UILabel> CurrentLevel_Count_Label;
  Ref<UILabel> NextLevel_Count_Label;
  Ref<UISprite> CurrentLevel_Spr;
  Ref<GameObject> Vip_Detail_Info;
  Ref<UILabel> Vip_Tips;
  Ref<UIButton> Vip_Btn;
  Ref<UIButton> Close_Btn;
  Ref<GameObject> Choose_Obj;
  Ref<UILabel> Choose_Label;
  Ref<UILabel> PayTip_Label;
  Ref<GameObject> ShopKindList;
  Ref<GameObject> ShopContent;
  Ref<UISpring> springPanel;
  std::vector<Ref<ShopItemBase>> shopItems;

  bool m_bStart = false;
  bool m_bInitPanel = false;
  bool isOpen = false;  // also while it closes
  bool isFirstTime = true;
  int m_iPTotalInfullNumPoint = 0;
  // The items of the renewal that is on offer.
  int m_iRenewGunItemID = 0;
  int m_iRenewGunBaseItemId = 0;
  int m_iRenewGunDiscountItemId = 0;
  bool m_bInDiscountTime = false;  // scripts can hold a sale that the server doesn't name

  static Ref<ZQ_ShopPanel> GetInstance();
  static bool CheckIsActive();
  void Start() override;
  void CheckCelebrity();
  void InitPanel();

  // Unless they name a tab, these open on the one that was last chosen. The flags have no effect.
  void Display(bool needCheckRes);
  void Display(bool bShowMonthCard, int iTotalInfullNumPoint, bool bIfGem);
  void Display(int iTotalInfullNumPoint, ShopPanelItem item);
  void Display(bool bShowMonthCard, int iTotalInfullNum, MessageCallBackWithParam closeFunc, bool bIfGem);
  void Display(bool bShowMonthCard, int iTotalInfullNum, MessageCallBack closeFunc, bool bIfGem);
  void DisplayChooseGun(int iGunId);
  void DisplayInner();
  void DisplayInner(ShopPanelItem item);
  void SetVisible(bool bVisible);

  void FlashPanel();
  void ShowVip(int iTotalInfullNumPoint);
  int GetPlayerTotalInfullNumPoint();  // in whole points
  void GetVipInfo();

  void OnClick(GameObject& go) override;
  void OnPress(GameObject& go, bool state) override;
  void OnClickItem(ShopItemBase& item);

  // _Offers.cpp: buying and renewing guns and wings, for the panel of the player's collection.
  void BuyWithQuibPoint(int itemId);
  void BuyGunTip(int iGunID);
  void RenewGunTip(int iGunID);
  void RenewGunTipInner(int iGunID);
  // The lobby's dialog for a renewal while the gun is in the sale. False when there is nothing for it to offer.
  bool OfferDiscountedRenewal(int gunId);
  void SetRenewItemId(int itemId);
  void ShowRenewGunDiscountPanel(int renewGunDiscountItemID, int gunid, MessageCallBack renewGunDiscountCallBack,
                                 MessageCallBack renewGunDiscountWithGoldCallBack);
  void RenewGun();
  void RenewGunWithDiscount();
  void RenewGunWithDiscountGold();
  void MoneyRenewGun();
  void RenewGunBase();
  void OnBuyPropSuccess(int iItemId, int iItemNum);

 private:
  void Update() override;
  void FindWidgets();
  void SpringTo(float x);
  Routine Close();
  void RenewOnce(int& itemId);

  bool isClosing_ = false;
  int day_ = 0;  // whose gift it shows
};
