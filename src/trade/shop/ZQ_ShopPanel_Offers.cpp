/*
 * Asks the player whether to buy or renew a gun or a wing and turns the answer into a purchase. A
 * renewal first stores its item in a field of the panel and hands the dialog a method; that method
 * reads the field when the answer comes, so the field has to be set before the dialog opens.
 * Renewals for points pass through RenewOnce, which empties the field, while renewals for gold or
 * money hand m_iRenewGunItemID to a hook and leave it as it is.
 */
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace shop;

void ZQ_ShopPanel::BuyWithQuibPoint(int itemId) {
  REPLACEABLE(this, itemId);
  BuyForPoints(itemId);
}

// The id is tried as a gun first and as a wing only when no gun has it.
void ZQ_ShopPanel::BuyGunTip(int iGunID) {
  REPLACEABLE(this, iGunID);
  InitPanel();
  if (const auto gun = ZQ_InfullProfiles::GetShopGunAttriByGunID(iGunID)) return BuyGun(*gun);
  if (const auto wing = ZQ_InfullProfiles::GetShopGunBaseAttriByID(iGunID)) return BuyForPoints(wing->iItemId);
  ShowAlert(kNotShopGear);
}

void ZQ_ShopPanel::RenewGunTip(int iGunID) {
  REPLACEABLE(this, iGunID);
  RenewGunTipInner(iGunID);
}

void ZQ_ShopPanel::RenewGunTipInner(int iGunID) {
  REPLACEABLE(this, iGunID);
  InitPanel();
  const auto gun = ZQ_InfullProfiles::GetShopGunAttriByGunID(iGunID);
  if (!gun) {
    const auto wing = ZQ_InfullProfiles::GetShopGunBaseAttriByID(iGunID);
    if (!wing) return ShowAlert(kNotShopGear);
    m_iRenewGunBaseItemId = wing->iRenewItemId;
    return OfferRenewal(
        fmt::format("是否要续费[ffff00]{}[ffffff]{}天", ZQ_PropManage::getItemName(iGunID), wing->iValidPeriod),
        {this, &ZQ_ShopPanel::RenewGunBase});
  }

  // Set before the branches, because RenewGun and MoneyRenewGun both read it.
  m_iRenewGunItemID = gun->iRenewItemId;
  const std::string text = fmt::format("是否要续费炮台[ffff00]{}[ffffff]{}天",
                                       ZQ_SpecialGunProfiles::GetEquipmentName(iGunID), gun->iValidPeriod);
  // Money goes before the sale, and the sale before the plain renewal. In the lobby the sale is
  // passed over here, as OfferDiscountedRenewal has a dialog of its own for it.
  if (MoneyRenewGunFun && gun->bIfMoneyRenew) {
    OfferRenewal(text, gun->iRenewVVPointNum, gun->iMoneyRenew, {this, &ZQ_ShopPanel::RenewGun},
                 {this, &ZQ_ShopPanel::MoneyRenewGun});
  } else if (!Global::IsInLobby() && (IsInSale(*gun) || (m_bInDiscountTime && gun->bDiscount))) {
    m_iRenewGunDiscountItemId = gun->iDiscountRenewItemId;
    OfferRenewal(text, {this, &ZQ_ShopPanel::RenewGunWithDiscount});
  } else {
    OfferRenewal(text, {this, &ZQ_ShopPanel::RenewGun});
  }
}

bool ZQ_ShopPanel::OfferDiscountedRenewal(int gunId) {
  const auto gun = ZQ_InfullProfiles::GetShopGunAttriByGunID(gunId);
  if (!Global::IsInLobby() || !gun || !IsInSale(*gun)) return false;
  // The gold answer, RenewGunWithDiscountGold, reads this field.
  SetRenewItemId(gun->iRenewItemId);
  ShowRenewGunDiscountPanel(gun->iDiscountRenewItemId, gunId, {this, &ZQ_ShopPanel::RenewGunWithDiscount},
                            {this, &ZQ_ShopPanel::RenewGunWithDiscountGold});
  return true;
}

void ZQ_ShopPanel::SetRenewItemId(int itemId) {
  REPLACEABLE(this, itemId);
  m_iRenewGunItemID = itemId;
}

void ZQ_ShopPanel::RenewOnce(int& itemId) {
  // The field is emptied before the purchase: with 331 in it the first answer buys 331, and a
  // second one finds 0 and does nothing.
  const int offered = std::exchange(itemId, 0);
  if (offered < 1) return;
  ZQ_InfullManager::GetInstance().lastInfullPanelType = ZQ_InfullManager::UNKNOWN;
  BuyWithQuibPoint(offered);
}

void ZQ_ShopPanel::RenewGun() {
  REPLACEABLE(this);
  RenewOnce(m_iRenewGunItemID);
}

void ZQ_ShopPanel::RenewGunWithDiscount() {
  REPLACEABLE(this);
  RenewOnce(m_iRenewGunDiscountItemId);
}

void ZQ_ShopPanel::RenewGunBase() {
  REPLACEABLE(this);
  RenewOnce(m_iRenewGunBaseItemId);
}

void ZQ_ShopPanel::RenewGunWithDiscountGold() {
  REPLACEABLE(this);
  MoneyRenewGunDiscountFun(m_iRenewGunItemID);
}

void ZQ_ShopPanel::MoneyRenewGun() {
  REPLACEABLE(this);
  MoneyRenewGunFun(m_iRenewGunItemID);
}

void ZQ_ShopPanel::OnBuyPropSuccess(int iItemId, int iItemNum) {
  REPLACEABLE(this, iItemId, iItemNum);
  ZQ_GetAwardPanel::OfScene()->Display({.type = GetAwardStruct::kGift, .awardId = {iItemId}, .awardNum = {iItemNum}});
}
