/*
 * Small helpers for the payment code, with no state of their own: they read the globals and
 * managers at each call. They find the player model that holds the points, ask for and read the
 * balance, report to the publisher's kit, and build award lists. MoneyAward relies on AwardCount
 * and AppendAward to leave out empty amounts.
 */
#include "trade/payments/PaymentHelpers.h"

#include "app/CenterServerManage.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/rules/Guests.h"
#include "engine/core/Strings.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/GetAwardStruct.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI_Android.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"

namespace payments {

FactoryPlayerNode* PointsHolder() {
  if (GDUtil::GamePlayerNode()) return GDUtil::myPlay().Get();
  return GDUtil::KeptLobbyPlayer().Get();
}

std::string BalanceUrl() {
  using Run = CenterServerManage;
  // Held by value, because With returns a reference into a temporary that ends with this
  // statement.
  PayAddress address = PayAddress::Beside(Run::m_urlInfullUrl, "getQuibPoint.do").With("userId", Global::m_iUserId);
  address.With("agentId", Run::m_iAgentID).With("version", Run::m_fClientVersion);
  // The address now carries the user's token, so it should be logged through
  // PayAddress::WithoutSecrets.
  return address.With("userToken", Global::m_szUserToken).Text();
}

std::optional<int> ReadBalance(const std::string& reply) {
  // "ok_120" gives 120. A reply without the prefix gives no value, which keeps a failure distinct
  // from a balance of 0.
  return reply.starts_with("ok_") ? str::TryParse<int>(reply.substr(3)) : std::nullopt;
}

int VipLevelOf(int totalYuan) { return ZQ_VipProfiles::GetVipLevel(totalYuan); }

void ReportRole(int roleEvent) {
  ZQ_PlatformAPI_Android_Extra::ConvellReportGameRoleInfo(roleEvent, std::to_string(Global::m_iUserId),
                                                          rules::GuestName(Global::m_iUserId),
                                                          VipLevelOf(Global::g_iTotalInfullNum / kHundredths));
}

void ReportPointsBought() {
  constexpr int kPointsBought = 3;
  UserFobidden::PlatformAPI_Android::ReportEventToConvellSdk(kPointsBought);
}

bool IsGoldBeyondCap(int64_t gold, int itemId) {
  // Gold exactly at the cap still passes, and items other than gold packages are not held back.
  return gold > Global::MAX_MONEY && ZQ_PropManage::IsGlodPackage(itemId);
}

bool IsNobleGift(int itemId) { return ZQ_AristocraticGiftPanel::isAristocraticBuyItemId(itemId); }

// 3,000,000,000 becomes 2,147,483,647, and a negative amount becomes 0, which AppendAward then
// skips.
int AwardCount(int64_t amount) { return std::clamp<int64_t>(amount, 0, INT32_MAX); }

bool AppendAward(GetAwardStruct& award, int id, int count) {
  if (count < 1) return false;
  // The two lists run in parallel by index, so they must grow together.
  award.awardId.push_back(id);
  award.awardNum.push_back(count);
  return true;
}

GetAwardStruct MoneyAward(int64_t gold, int gems) {
  // The percentage goes along beside the gold, which is not multiplied here.
  GetAwardStruct award{.addPercent = ZQ_QuibPointManager::GetInstance().goldBonusAtOrder};
  if (award.addPercent > 0) award.addPercentSkillType = kBonusCoinPurchase;
  AppendAward(award, ZQ_PropManage::g_iVoskPoint, AwardCount(gold));
  AppendAward(award, ZQ_PropManage::g_iRedGemID, gems);
  return award;
}

}  // namespace payments
