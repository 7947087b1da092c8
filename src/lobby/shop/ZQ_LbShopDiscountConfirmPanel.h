#pragma once

#include <string>

#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class UIButton;
class UILabel;

// Asks before a gun is bought or renewed at its discount: for points, and where its row allows, for gold.
class ZQ_LbShopDiscountConfirmPanel : public BasePanel {
 public:
  Ref<UILabel> TipLabel;
  Ref<UILabel> gunNameLabel;
  Ref<UILabel> discount_label;
  // The first of each pair is about points, the second about gold.
  Ref<UILabel> money_lab_1;
  Ref<UILabel> money_lab_2;
  Ref<UILabel> normalPriceLabel_1;
  Ref<UILabel> normalPriceLabel_2;
  Ref<UIButton> confirm_btn_1;
  Ref<UIButton> confirm_btn_2;
  Ref<UIButton> esc_button;
  // Where the first button stands alone, and beside the second.
  Ref<GameObject> rmbOnlyPos;
  Ref<GameObject> MoneyAndGoldPos;

  MessageCallBack confirmToBuy;
  MessageCallBack confirmToBuyWithGold;
  bool m_bStarted = false;

  void Start() override;
  void Display(int gunId, bool IsRenewGun, MessageCallBack gunPaymentConfirm,
               MessageCallBack gunPaymentConfirmWithGold);
  void SetTipLabel(bool isRenewGun);
  void SetMoneyLabelRmb(int discountPrice, int normalPrice);
  void SetMoneyGold(int discountGold, int normalGold);
  void SetDiscountvalue(int discountValue);
  void SetGunName(const std::string& gunName);
  void OnClick(GameObject& pressed) override;

 private:
  void OfferGold(bool offers);
};
