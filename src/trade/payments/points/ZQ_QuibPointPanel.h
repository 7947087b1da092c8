#pragma once

#include <memory>
#include <string>
#include <vector>

#include "trade/payments/points/ZQ_QuibPointHelper.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class CouponsInfo;
class UIButton;
class UIGrid;
class UILabel;
class UIScrollView;

// Asks before an item is bought for points. It offers the player's coupons first, and a package of points when the
// balance is short; the purchase goes on by itself after that top-up. Items above 30000 cost lottery tickets instead.
class ZQ_QuibPointPanel : public BasePanel {
 public:
  static constexpr int kNoItem = -1;

  Ref<GameObject> buynode;
  Ref<UIButton> confirm_button;
  Ref<UIButton> close_button;
  Ref<UILabel> quibPoint_label;
  Ref<UILabel> describe_label;

  Ref<GameObject> fillnode;
  Ref<UILabel> point_label;
  Ref<UIButton> otherAmount_button;
  Ref<UIButton> recommendAmount_button;
  Ref<UILabel> recommendAmount_label;
  Ref<UILabel> fillQuibPoint_label;
  Ref<UILabel> goods_label;
  Ref<UIButton> close_button2;

  Ref<GameObject> couponsnode;
  Ref<GameObject> cou_item;
  Ref<UIButton> cou_confirm_button;
  Ref<UIButton> cou_close_button;
  Ref<UIGrid> useGriud;
  Ref<UIScrollView> useScrollView;

  MessageCallBack m_delOnSuccessTipsClose;  // only scripts use it
  bool m_isBuyWithSarvoCoin = false;        // for lottery tickets
  bool m_isJustShowKelvoSarvoCoinGiftPanel = false;
  int m_curSarvoCoinNum = 0;
  int m_itemId = kNoItem;
  int m_iProductCount = 1;
  bool m_bStarted = false;
  bool m_bNeedMoreQuibPoint = false;
  int m_curQuibPoint = 0;  // both in hundredths
  int m_afterQuibPoint = 0;
  ZQ_QuibPointHelper _quibPointHelper;
  std::vector<std::shared_ptr<CouponsInfo>> m_listCouponsInfo;
  int m_iCurSelectCouponId = 0;
  int m_iCurSelectDisCount = 0;  // whole points
  MessageCallBack confirmCallBack;
  MessageCallBack cancelCallBack;

  static Ref<ZQ_QuibPointPanel> GetInstance();
  void Start() override;
  void OnDisable() override;
  void OnClick(GameObject& pressed) override;

  static void DisplaySelf(int itemId);
  void Display(int itemId);
  void Display(int itemId, int productNum);
  void DisplayWithCallBack(int itemId, MessageCallBack confirm, MessageCallBack cancel);
  void DisplayProductNumWithCallBack(int itemId, int productNum, MessageCallBack confirm, MessageCallBack cancel);
  // For the item that is still pending, which `RefreshItemId` forgets.
  void DisplayAgain();
  void RefreshItemId();
  int GetProductNum();

  // Chooses between the page that buys and the one that tops up.
  void DisplayCallBack();
  void ConfirmToBuy();
  void GetMoreQuibPoint();
  void SetCurQuibPoint();
  bool CheckIsNeedShowMask();
  // The tickets that would be left.
  int NeedMoreSarvoCoin(int curSarvoCoinNum, int itemPrice);

  // _Texts.cpp
  void SetConfirmBuyText();
  void SetGetQuibPointText();
  void SetQuibPointLabel();
  std::string GenerateDescribeText();
  std::string GenerateQuibPointTipsText();

  // _Coupons.cpp
  void SetCurCouponsProp(int itemId, int productNum);
  void SortCouponsProp();
  void CreateCouponsProp(int couId, int itemValue);

 private:
  static constexpr int kTicketsAPoint = 10;
  static inline Ref<ZQ_QuibPointPanel> m_instance;

  void ShowPage(const Ref<GameObject>& page);
  void CountLatePoints(bool haveCome);
  bool ChooseTicketPage();
  void OfferTickets(int shortfall);
  void OpenPointsTab();
  bool PaysWithTickets() const;
  int PriceInPoints() const;
  float Cost() const;
  std::string Goods() const;
  int PackagePoints() const;
  std::vector<std::shared_ptr<CouponsInfo>> ShownCoupons() const;
  void PressCoupon(GameObject& pressed);
  void ContinueWithCoupon();
  void SelectCoupon(const CouponsInfo* coupon);
};
