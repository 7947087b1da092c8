/*
 * Turns a potion into gold that the account is owed, and pays it out as extra gold on a kill.
 * TakeLuckyPotion adds to goldToCome, StartLuckyPotion shows the status while some is left, and
 * the closingCatch hook moves it into a catch before that is paid and sent. The debt, not the
 * status, decides whether a kill pays.
 */
#include "localserver/room/play/LuckyPotion.h"

#include "data/profiles/ZQ_PropManage.h"
#include "data/tables/TbFishBaseConfig.h"
#include "localserver/economy/Grants.h"
#include "localserver/room/bosses/FishRules.h"
#include "localserver/room/play/Catch.h"
#include "localserver/room/session/RoomRules.h"
#include "models/room/ZQ_GameGlobalParam.h"

namespace localserver {

namespace {

constexpr int kPotion = ZQ_PropManage::m_sc_iLuckyPotionID;
constexpr int kStatus = ZQ_GameGlobalParam::GUNBASE_LUCKY_POTION_STATUS;
constexpr int kSecondsOfStatus = 600;
constexpr int kLeastUnlockedBet = 300;

struct LuckyPotion {
  int64_t goldToCome = 0;
};

bool IsLucky(Player& player) { return PlaysAtLeisure(player) && player.account.Get<LuckyPotion>().goldToCome > 0; }

// Clients open the boxes only over a single fish that has no show of its own.
bool CanCarryBoxes(const Catch::Victim& victim) {
  const int type = victim.name.sFishType;
  return victim.worth > 0 && !FishRules::All().contains(type) && !TbFishBaseConfig::Instance->IsGroupFish(type);
}

// The extra gold counts in whole bets, rounded up. What doesn't fit its field is left for the kill after.
void AddToCatch(Player& player, Catch& caught) {
  if (!caught.IsOfBullet() || !IsLucky(player)) return;
  const auto victim = std::ranges::find_if(caught.victims, CanCarryBoxes);
  if (victim == caught.victims.end()) return;
  int64_t& gold = player.account.Get<LuckyPotion>().goldToCome;
  const int64_t bet = caught.head.usBetValue;
  // With 1000 gold to come and a bet of 300, this gives 4 bets, which pay 1200. The second bound
  // is the room left in the 16-bit field, which may hold extra gold already.
  const int64_t bets = std::min<int64_t>((gold + bet - 1) / bet, UINT16_MAX - victim->drop.sExtraGoldNum);
  victim->drop.sExtraGoldNum += bets;
  // Rounding up can pay more than was owed, so the rest is held at 0.
  gold = std::max<int64_t>(gold - bets * bet, 0);
  if (gold == 0) player.Get<Gunner>().EndStatus(kStatus);
}

const RoomHooks kHooks({.joinedGame = StartLuckyPotion, .closingCatch = AddToCatch});

}  // namespace

UsePropReq::Result TakeLuckyPotion(Player& player) {
  if (!PlaysAtLeisure(player) || player.account.gunBet < kLeastUnlockedBet) return UsePropReq::kNotInThisRoom;
  // The potion is taken after the checks of room and bet, so a refusal doesn't cost it.
  if (!Take(player.account, kPotion, 1)) return UsePropReq::kNoneHeld;
  player.account.Get<LuckyPotion>().goldToCome += ZQ_PropManage::getGunSeatValue(kPotion);
  return UsePropReq::kUsed;
}

void StartLuckyPotion(Player& player) {
  if (IsLucky(player)) player.Get<Gunner>().StartStatus(kStatus, kSecondsOfStatus);
}

}  // namespace localserver
