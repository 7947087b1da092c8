#pragma once

#include <string>

#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "trade/payments/PaymentHelpers.h"
#include "ui/kit/PanelSounds.h"

class UIProgressBar;
struct ShopGunAttribute;

// What the shop, the VIP panel and the noble gifts share among themselves.
namespace shop {

using payments::Global;
using payments::kHundredths;
using payments::kTenthsPerYuan;

inline constexpr const char* kNotShopGear = "操作失败，非商城炮台或翅膀！";

// The own player's, in hundredths.
int RechargeTotal();
// The highest bet that the own player has unlocked.
int HighestBet();
bool IsOwnedForGood(int gearId);

// What a gun or wings of the shop cost today, and for how long.
std::string TermsOf(int gearId, bool renews);

std::string DailyLimitText();
// While the gun's discount is open.
bool IsInSale(const ShopGunAttribute& gun);
// The alert with its "续费" button, and the one that offers two prices.
void OfferRenewal(const std::string& text, MessageCallBack renew);
void OfferRenewal(const std::string& text, int tenthsOfPoints, int gold, MessageCallBack forPoints,
                  MessageCallBack forGold);
// The dialog that sells an item for points. A renewal leaves no window to come back to after a top-up.
void BuyForPoints(int itemId);
void RenewForPoints(int itemId);
// At the sale's price while it is on. Warns first when the player's bet is too high for what the gun does.
void BuyGun(const ShopGunAttribute& gun);

std::string VipBadgeOf(int level);
// The way to the next VIP level: empty at 0, and else never too short to be seen.
void ShowVipProgress(UIProgressBar& bar, int total, int next);
void ShowVipProgressAtTop(UIProgressBar& bar);

}  // namespace shop
