/*
 * Looks up bets in the list of all bets, decides whether the player may change the bet now,
 * switches the extras of two guns, and colors large sums. The helpers hold the rules, and the
 * public methods add the checks for a missing player or label.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/rules/Guns.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/HighestBet.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/hud/tips/ShowRoomTip.h"

namespace {

constexpr int64_t kBetChangePauseMs = 300;

struct MoneyColor {
  int64_t from;
  Color color;
};
// Searched from the top, so the largest amount must stay first. 25'000'000 passes two rows and
// takes the third; less than 1'000'000 gets the default color.
constexpr MoneyColor kMoneyColors[] = {
    {1'000'000'000, Color::Rgb(0xff46fd)},
    {100'000'000, Color::Rgb(0xffdf20)},
    {10'000'000, Color::Rgb(0x00ccff)},
    {1'000'000, Color::Rgb(0x01e389)},
};

Color ColorOf(int64_t money) {
  for (const auto& [from, color] : kMoneyColors) {
    if (money >= from) return color;
  }
  return {};
}

void SwitchGunFeature(ZQ_GamePlayerNode& player, int gunId, bool open) {
  if (gunId == rules::kViolentGun) player.m_bHaveViolentGun = open;
  if (gunId == rules::kDoublingGun) highest_bet::Double(player, open);
}

bool TakeBetChange(ZQ_GamePlayerNode& player, bool inFreeMatch) {
  const int64_t now = RoomNowMs();
  // The time is stored even when the change is refused, so quick tries keep extending the pause:
  // of tries at 0, 200 and 400 ms the last two both fail.
  const bool rested = now - std::exchange(player.m_lastChangeBetTime, now) >= kBetChangePauseMs;
  if (inFreeMatch) {
    ShowRoomTip("免费赛中不能切换炮台倍率！");
    return false;
  }
  return rested && !player.m_bAlreadyChangeBetReq && !player.m_bSupport;
}

}  // namespace

uint32_t ZQ_GlobalData::GetMaxNearBet(uint32_t curbet) {
  REPLACEABLE(curbet);
  uint32_t nearest = 0;
  for (const int bet : ZQ_GlobalInfoProfiles::m_listAllBets) {
    // Stopping here needs the bets in ascending order. With bets of 10, 50 and 100, a curbet of 70
    // gives 50 and one of 5 gives 0.
    if (std::cmp_greater(bet, curbet)) break;
    nearest = bet;
  }
  return nearest;
}

int ZQ_GlobalData::getGunBetIndex(int curBet) {
  REPLACEABLE(curBet);
  const std::span<const int> bets = ZQ_GlobalInfoProfiles::m_listAllBets;
  const auto found = std::ranges::find(bets, curBet);
  return found == bets.end() ? -1 : found - bets.begin();
}

void ZQ_GlobalData::SetGunFunc(int gunId, bool open) {
  REPLACEABLE(gunId, open);
  const auto player = GDUtil::GamePlayerNode();
  if (player && IsInZQGame()) SwitchGunFeature(*player, gunId, open);
}

bool ZQ_GlobalData::needPlayEff(int gunType) {
  REPLACEABLE(gunType);
  return gunType == rules::kWithdrawnGun;
}

bool ZQ_GlobalData::bCanChangeBet() {
  REPLACEABLE();
  const auto player = GDUtil::GamePlayerNode();
  return player && TakeBetChange(*player, player->globalParams->m_bIsFreeMatchRoom);
}

void ZQ_GlobalData::BigMoneyChangeColer(int64_t lMoney, UILabel* uiLabel) {
  REPLACEABLE(lMoney, uiLabel);
  if (!uiLabel) return;
  const Color color = ColorOf(lMoney);
  uiLabel->SetColor(color);
  uiLabel->SetGradient(color == Color());  // the gold of smaller amounts would dull the others
}
