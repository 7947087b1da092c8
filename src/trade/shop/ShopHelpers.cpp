/*
 * Gathers the price, ownership, top-up and VIP rules that several trade panels share, as free
 * functions without state of their own. Player values are looked up in whichever place holds them
 * now, be it the room, the lobby or what was kept from it. Purchases for points end in one dialog:
 * `BuyGun` picks the item and may put a warning before it, while a renewal first clears the panel
 * type remembered in `ZQ_InfullManager`.
 */
#include "trade/shop/ShopHelpers.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/rules/Guns.h"
#include "data/rules/Limits.h"
#include "engine/widgets/controls/UIProgressBar.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "trade/guns/OwnedGear.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace shop {

namespace {

// With a bet of 1000, getting 1000 back for 2000 means that doubling gains nothing; getting 2000
// back means that it does.
bool DoesNothingForMe(const ShopGunAttribute& gun) {
  const int bet = HighestBet();
  return gun.iGunId == rules::kDoublingGun && std::cmp_less_equal(Global::GetMaxNearBet(2 * bet), bet);
}

}  // namespace

int RechargeTotal() {
  if (Global::IsInLobby()) return GDUtil::LobbyPlayerNode()->m_iTotalInfullNum;
  return Global::IsInZQGame() ? GDUtil::myPlay()->m_iInfullCountWithPoint : Global::g_iTotalInfullNum;
}

int HighestBet() {
  // A seat in a room wins over the kept lobby player; with neither, the bet counts as 0.
  if (const auto seat = GDUtil::GamePlayerNode()) return seat->m_iCurMaxBetValue_Sever;
  const auto player = GDUtil::KeptLobbyPlayer();
  return player ? player->m_iGunBetValue : 0;
}

bool IsOwnedForGood(int gearId) {
  const auto owned = owned_gear::Find(gearId);
  return owned && owned->isForEver;
}

std::string TermsOf(int gearId, bool renews) {
  const auto gun = ZQ_InfullProfiles::GetShopGunAttriByGunID(gearId);
  std::shared_ptr<ShopGearAttribute> gear = gun;
  if (!gear) gear = ZQ_InfullProfiles::GetShopGunBaseAttriByID(gearId);
  if (!gear) return "";
  int price = renews ? gear->iRenewVVPointNum : gear->iVVPointNum;
  // Sale prices exist for guns alone, so wings keep the normal ones. The integer division below
  // drops any remainder of the tenths.
  if (gun && IsInSale(*gun)) price = renews ? gun->iDiscountRenewPrice : gun->iDiscountPrice;
  const int days = gear->iValidPeriod;
  return fmt::format("{}点券，{}", price / kTenthsPerYuan,
                     days < rules::kLeastDaysForEver ? fmt::format("{}天", days) : "永久");
}

std::string DailyLimitText() {
  return fmt::format("[59bffbff]每日充值限额[FBC859FF]{}[-],理性消费,文明游戏",
                     ZQ_InfullProfiles::g_MaxInfullNumOneDay);
}

bool IsInSale(const ShopGunAttribute& gun) { return gun.bDiscount && !Global::GetShopDiscountLeftTime().empty(); }

void OfferRenewal(const std::string& text, MessageCallBack renew) {
  ShowAlert(text, {.caption = "续费", .confirmed = renew, .closable = true});
}

void OfferRenewal(const std::string& text, int tenthsOfPoints, int gold, MessageCallBack forPoints,
                  MessageCallBack forGold) {
  ZQ_AlertPanel::GetInstance()->DisplayBuyGun(text, true, {}, kAlertSeconds, {}, tenthsOfPoints, gold, forPoints,
                                              forGold);
}

void BuyForPoints(int itemId) { ZQ_QuibPointPanel::GetInstance()->Display(itemId); }

void RenewForPoints(int itemId) {
  ZQ_InfullManager::GetInstance().lastInfullPanelType = ZQ_InfullManager::UNKNOWN;
  BuyForPoints(itemId);
}

void BuyGun(const ShopGunAttribute& gun) {
  // Fixed before the warning and captured by value, so the dialog neither refers to `gun` later
  // nor changes the item if the sale ends meanwhile.
  const int itemId = IsInSale(gun) ? gun.iDiscountItemId : gun.iItemId;
  if (!DoesNothingForMe(gun)) return BuyForPoints(itemId);
  ShowAlert(fmt::format("您的炮倍已经最高，\n[ffff00]{}[ffffff]无法再让它翻倍。\n仍要购买吗？", gun.szItemName),
            {.caption = "仍要购买", .confirmed = [itemId] { BuyForPoints(itemId); }, .closable = true});
}

std::string VipBadgeOf(int level) { return fmt::format("lw_com_VIPicon{}", level); }

void ShowVipProgress(UIProgressBar& bar, int total, int next) {
  constexpr float kLeastShown = 0.05f;
  bar.foreground->SetVisible(total != 0);
  // 30 of 100 gives 0.3, while 2 of 100 is lifted from 0.02 to 0.05. Testing `next` first avoids a
  // division by zero.
  bar.SetValue(std::max(total < 1 || next < 1 ? 0 : static_cast<float>(total) / next, kLeastShown));
}

void ShowVipProgressAtTop(UIProgressBar& bar) {
  bar.foreground->SetVisible(true);
  bar.SetValue(1);
}

}  // namespace shop
