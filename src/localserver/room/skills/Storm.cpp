/*
 * Shots fired under storm wings gather energy on the account, and a full store can be spent on a
 * storm of whirlwinds. Begin draws the win, takes the energy, records the whole sum as owed and
 * tells the table. The player's client then reports the fish that a whirlwind touched, and PayBomb
 * pays that whirlwind's share and strikes it off the debt. Energy is an account's, while the
 * storm's progress belongs to the seat.
 */
#include "localserver/room/skills/Storm.h"

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Weapons.h"
#include "localserver/room/play/Catch.h"
#include "localserver/room/play/OwedPrizes.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/WeaponRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

constexpr int kStorm = ZQ_SkillProfiles::SKILL_STORM;
constexpr int kUnion = ZQ_GameMsgType::UDP_ZQ_UNION_MSG;

// With these, storms give back a little less than the 4 % that the nets keep.
constexpr int kStakeForAnEnergy = 4;
// A storm fires three whirlwinds of one multiple, so it is worth between 3 * 15 = 45 and 3 * 40 =
// 120 times the bet.
constexpr int kBombs = 3;
constexpr int kMultiples[] = {15, 20, 25, 40};

enum Failure : uint8_t { kNotPossible = 1, kTooLittleEnergy = 2 };

void TellEnergy(Player& player) {
  player.SendFish(kUnion, WeaponFuncEnergyNotice{.cPos = player.seat,
                                                 .iWeaponFuncEnergy = player.account.Get<StormEnergy>().gathered});
}

// A shot at bet 100 and level 3 gathers 300 / 4 = 75, and one at bet 1 and level 1 still gathers
// 1. Gathering stops at the need for the present bet, which the last shot may overshoot; a higher
// bet raises the need and lets it go on.
void Gather(Player& player, const Shot& shot) {
  const int64_t needed = player.Get<Storm>().EnergyNeeded();
  if (needed == 0) return;
  int& gathered = player.account.Get<StormEnergy>().gathered;
  if (gathered >= needed) return;
  gathered += std::max(shot.bet * shot.level / kStakeForAnEnergy, 1);
  TellEnergy(player);
}

void Unleash(Player& player, const WeaponFuncBombReq& request) {
  Storm& storm = player.Get<Storm>();
  if (request.cWeaponFuncID == kStorm && storm.IsReady()) return storm.Begin();
  // A need of 0 isn't a lack of energy, so missing wings and unsuitable rooms are answered with
  // kNotPossible.
  const bool lacksEnergy = player.account.Get<StormEnergy>().gathered < storm.EnergyNeeded();
  player.SendFish(kUnion, WeaponFuncBombRes{.cPos = player.seat,
                                            .cResult = lacksEnergy ? kTooLittleEnergy : kNotPossible,
                                            .cWeaponFuncID = request.cWeaponFuncID});
}

// Every client reports every whirlwind, also those of the other seats.
void TakeReport(Player& player, const WeaponFuncBombFishReq& report, RecordReader& rest) {
  Storm& storm = player.Get<Storm>();
  // Paying on the other clients' reports too would pay one whirlwind several times.
  if (report.cPos == player.seat && storm.AwaitsReport()) storm.PayBomb(ReadFish(rest));
}

void SetEnergy(ControlCall& call) { call.Who().Get<StormEnergy>().gathered = call.At<int>(1); }

const UnionHandlers kHandlers = {{ZQ_GameMsgType::UDP_ZQ_WEAPON_FUNC_BOMB_REQ, Unleash},
                                 {ZQ_GameMsgType::UDP_ZQ_WEAPON_FUNC_BOMB_FISH_REQ, TakeReport}};
const RoomHooks kHooks({.joinedGame = TellStormEnergy, .shotFired = Gather});
const Controls kControls = {{"set_storm_energy", SetEnergy}};

}  // namespace

void TellStormEnergy(Player& player) {
  if (player.Get<Storm>().EnergyNeeded() > 0) TellEnergy(player);
}

int64_t Storm::EnergyNeeded() const {
  const Weapon* wings = Equipped(player_.account, Weapon::kWing);
  if (!wings || HasExpired(wings->expiresAt) || ZQ_WingProfiles::GetWingActiveSkill(wings->propId) != kStorm) return 0;
  if (player_.room.type == ROOM_CAISHEN || !PlaysAtLeisure(player_)) return 0;
  // Widened before multiplying, so that a high bet can't overflow an int.
  return int64_t{ZQ_WingProfiles::GetWingActiveSkillEngergyBet(wings->propId)} * player_.Get<Gunner>().bet;
}

bool Storm::IsReady() const {
  const int64_t needed = EnergyNeeded();
  // Without the test for a need above 0, a player without storm wings would be ready with an empty
  // store.
  return needed > 0 && !Rages() && player_.Get<Gunner>().bet <= player_.Get<Gunner>().HighestBet() &&
         player_.account.Get<StormEnergy>().gathered >= needed;
}

// Expects IsReady, which Unleash has checked. The bet is kept in bet_, so changing the gun during
// the storm doesn't alter its worth.
void Storm::Begin() {
  int& energy = player_.account.Get<StormEnergy>().gathered;
  energy -= EnergyNeeded();
  ticks_ = bombsPaid_ = 0;
  bombs_ = kBombs;
  bet_ = player_.Get<Gunner>().bet;
  multiple_ = player_.room.server.chance.Of("storms").OneOf(kMultiples);
  WeaponFuncBombRes notice{.cPos = player_.seat,
                           .cWeaponFuncID = kStorm,
                           .cBombCount = kBombs,
                           .iBombMoney = kBombs * multiple_ * bet_,
                           .iAfterEnergy = energy};
  std::fill_n(notice.sBombBetNum.begin(), kBombs, multiple_);
  witnesses_.clear();
  for (Player* listener : player_.table->Players()) witnesses_.push_back(listener->fishLink);
  // With bet 100 and multiple 25 this owes 7500, and each of the three calls of PayBomb strikes
  // off 2500.
  Owe(player_, notice.iBombMoney);
  player_.table->SendFish(kUnion, notice);
}

void Storm::PayBomb(const std::vector<UdpShotDeadFishInfoDef>& candidates) {
  // Counting first moves the next due time on by kTicksBetweenBombs, so a repeated report is
  // turned away until the next whirlwind is due.
  ++bombsPaid_;
  Catch caught(player_, ZQ_GameMsgType::UDP_ZQ_WEAPON_FUNC_BOMB_FISH_REQ, bet_);
  caught.SlayWithin(multiple_, player_.table->Get<Sea>().Find(candidates));
  caught.FillUpTo(multiple_);
  StrikeOffOwed(player_, int64_t{multiple_} * bet_);
  RoomHooks::Raise(&RoomHooks::Row::closingCatch, player_, caught);
  caught.Pay();
  // Who has joined since will never count the storm's total, and is told of a plain kill, whose coins count.
  for (Player* listener : player_.table->Players()) {
    caught.head.cBombType =
        std::ranges::any_of(witnesses_, [&](const Ref<Link>& link) { return link.Get() == listener->fishLink.Get(); });
    caught.SendTo(*listener);
  }
  caught.ReportKills();
}

}  // namespace localserver
