/*
 * Asks the player to confirm a gun at a discount, paid in yuan or, for some renewals, in gold.
 * ZQ_ShopPanel hands over the gun and one callback for each way to pay; Display fills the labels
 * and shows the panel, and OnClick runs the chosen callback and hides it. Start has to come before
 * Display, since it finds the two positions between which the yuan button moves.
 */
#include "lobby/shop/ZQ_LbShopDiscountConfirmPanel.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace shop;

namespace {

// 万 is ten thousand, so an amount that comes to 50,000 after scaling reads 5万.
std::string InWan(int gold) { return fmt::format("{}万", gold * Global::CLIENT_BET / 10'000); }

}  // namespace

void ZQ_LbShopDiscountConfirmPanel::Start() {
  REPLACEABLE(this);
  // Only the first call does the work; a later one would hide a panel that is already showing.
  if (std::exchange(m_bStarted, true)) return;
  BasePanel::Start();
  SetVisible(false);
  rmbOnlyPos = gameObject->Find("MoneyOnlyPos");
  MoneyAndGoldPos = gameObject->Find("MoneyAndGoldPos");
  // Reads the positions found just above, so it has to come after them.
  OfferGold(false);
}

void ZQ_LbShopDiscountConfirmPanel::OfferGold(bool offers) {
  confirm_btn_2->SetVisible(offers);
  // Without the gold button the yuan button takes the place meant for it alone.
  confirm_btn_1->gameObject->SetLocalPosition((offers ? MoneyAndGoldPos : rmbOnlyPos)->LocalPosition());
}

void ZQ_LbShopDiscountConfirmPanel::Display(int gunId, bool IsRenewGun, MessageCallBack gunPaymentConfirm,
                                            MessageCallBack gunPaymentConfirmWithGold) {
  REPLACEABLE(this, gunId, IsRenewGun, gunPaymentConfirm, gunPaymentConfirmWithGold);
  // Overwrites what the last showing left behind, since closing with the escape button keeps both
  // callbacks.
  confirmToBuy = gunPaymentConfirm;
  confirmToBuyWithGold = gunPaymentConfirmWithGold;
  // Wings are refused too, since only the row of a gun has discounts.
  const auto gun = ZQ_InfullProfiles::GetShopGunAttriByGunID(gunId);
  if (!gun) return ShowAlert(kNotShopGear);

  // A purchase is never offered for gold, and a renewal only if the gun's row allows it. The gold
  // labels are filled in either case, but their button stays hidden.
  OfferGold(IsRenewGun && gun->bIfMoneyRenew);
  SetMoneyGold(gun->iDiscountMoneyRenew, gun->iMoneyRenew);
  SetTipLabel(IsRenewGun);
  // The table holds tenths of a yuan: 1280 is shown as 128. The labels take whole numbers, so 1285
  // also reads 128.
  SetMoneyLabelRmb((IsRenewGun ? gun->iDiscountRenewPrice : gun->iDiscountPrice) / kTenthsPerYuan,
                   (IsRenewGun ? gun->iRenewVVPointNum : gun->iVVPointNum) / kTenthsPerYuan);
  // In 折 the number is what remains to be paid, so 8折 means 80 percent. It is only displayed; both
  // prices come ready from the table.
  SetDiscountvalue(gun->iDiscountValue);
  SetGunName(ZQ_SpecialGunProfiles::GetEquipmentName(gunId));
  SetVisible(true);
}

// The gun's name stands in the gap.
void ZQ_LbShopDiscountConfirmPanel::SetTipLabel(bool isRenewGun) {
  REPLACEABLE(this, isRenewGun);
  TipLabel->SetText(isRenewGun ? "是否要续费炮台           30天" : "是否要购买炮台           30天");
}

void ZQ_LbShopDiscountConfirmPanel::SetMoneyLabelRmb(int discountPrice, int normalPrice) {
  REPLACEABLE(this, discountPrice, normalPrice);
  money_lab_1->SetText(discountPrice);
  normalPriceLabel_1->SetText(fmt::format("原价：{}", normalPrice));
}

void ZQ_LbShopDiscountConfirmPanel::SetMoneyGold(int discountGold, int normalGold) {
  REPLACEABLE(this, discountGold, normalGold);
  money_lab_2->SetText(InWan(discountGold));
  normalPriceLabel_2->SetText("原价：" + InWan(normalGold));
}

void ZQ_LbShopDiscountConfirmPanel::SetDiscountvalue(int discountValue) {
  REPLACEABLE(this, discountValue);
  discount_label->SetText(fmt::format("{}折", discountValue));
}

void ZQ_LbShopDiscountConfirmPanel::SetGunName(const std::string& gunName) {
  REPLACEABLE(this, gunName);
  gunNameLabel->SetText(gunName);
}

void ZQ_LbShopDiscountConfirmPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(confirm_btn_1)) {
    // The callback is taken out before it runs, so it cannot run twice, and one that is set during
    // the call is not wiped.
    std::exchange(confirmToBuy, {})();
  } else if (pressed.Is(confirm_btn_2)) {
    std::exchange(confirmToBuyWithGold, {})();
  } else if (!pressed.Is(esc_button)) {
    // Any other press leaves the panel open; the three buttons all go on to hide it.
    return;
  }
  SetVisible(false);
}

void ZQ_ShopPanel::ShowRenewGunDiscountPanel(int renewGunDiscountItemID, int gunid,
                                             MessageCallBack renewGunDiscountCallBack,
                                             MessageCallBack renewGunDiscountWithGoldCallBack) {
  REPLACEABLE(this, renewGunDiscountItemID, gunid, renewGunDiscountCallBack, renewGunDiscountWithGoldCallBack);
  // Kept in the shop because the callbacks are called without arguments and could not pass the
  // item on.
  m_iRenewGunDiscountItemId = renewGunDiscountItemID;
  ZQ_LbMainMediator::Instance()->lbShopDiscountConfirmPanel()->Display(gunid, true, renewGunDiscountCallBack,
                                                                       renewGunDiscountWithGoldCallBack);
}
