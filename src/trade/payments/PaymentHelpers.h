#pragma once

#include <optional>
#include <string>

#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Money.h"
#include "engine/core/Log.h"
#include "ui/dialogs/MessageCallBack.h"

class FactoryPlayerNode;
struct GetAwardStruct;

// What the files of the payments share among themselves.
namespace payments {

using Global = ZQ_GlobalData;

using rules::kHundredths;
using rules::kTenthsPerYuan;
inline constexpr const char* kGoldAtItsCap = "您的金币已到上限";

// Null before the first lobby. A card game's own model knows no points, so there they stay in the lobby's.
FactoryPlayerNode* PointsHolder();
// Where the pay server tells the balance, and the balance in its reply.
std::string BalanceUrl();
std::optional<int> ReadBalance(const std::string& reply);

int VipLevelOf(int totalYuan);
// Tells the publisher's kit what has become of the player.
void ReportRole(int roleEvent);
void ReportPointsBought();
bool IsGoldBeyondCap(int64_t gold, int itemId);
bool IsNobleGift(int itemId);

// An award list counts in 32 bits, and gold in 64.
int AwardCount(int64_t amount);
// False, with nothing appended, for a count below 1.
bool AppendAward(GetAwardStruct& award, int id, int count);
// Gold and gems, of which either may be 0, with the player's bonus on bought gold.
GetAwardStruct MoneyAward(int64_t gold, int gems);

}  // namespace payments
