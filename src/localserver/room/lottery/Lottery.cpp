// The award-fish lottery. Award fish fill the player's pool with their tax, and enough of them earn a draw, whose
// prizes grow with the pool.

#include "localserver/room/lottery/Lottery.h"

#include "data/global/Features.h"
#include "data/global/RoomTypes.h"
#include "data/profiles/prizes/ZQ_LottProfiles.h"
#include "data/rules/Guns.h"
#include "data/tables/TbFishBaseConfig.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/welfare/Deeds.h"
#include "localserver/room/play/Catch.h"
#include "localserver/room/session/RoomRules.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/SeatRecords.h"

namespace localserver {

namespace {

constexpr int kSuperRooms[] = {ROOM_PLANE, ROOM_FOREST, ROOM_RUIN_PALACE, ROOM_RONGYAN};

struct AwardPool {
  int fishCaught = 0;
  int draws = 0;
  int64_t gold = 0;
  Daily<int> drawsToday;
};

// The cards that lie before the player. Nothing is paid until one has been chosen, so a player who leaves loses
// nothing.
struct DealtCards : SeatState {
  std::shared_ptr<LottAttribute> level;
};

enum Refusal : uint8_t { kTooFewFish = 1, kTooLittleGold = 2 };

bool HasLottery(const Player& player) { return PlaysAtLeisure(player) && player.room.type != ROOM_CAISHEN; }

// The first draw comes early, and each further one of the day takes more fish.
int FishNeeded(const AwardPool& pool) {
  const LottLevelAttribute& rules = ZQ_LottProfiles::m_tLottLevelAttri;
  if (pool.draws == 0) return rules.m_iFishNumNeedFirst;
  return std::min(rules.m_iFishNumNeedMin + *pool.drawsToday * rules.m_iFishNumNeedAdd, rules.m_iFishNumNeedMax);
}

bool IsInSuperRoom(const Player& player) { return std::ranges::count(kSuperRooms, player.room.type) > 0; }

int HighestLevel(const Player& player, int poolGold) {
  const Weapon* gun = FindWeapon(player.account, rules::kLotteryGun);
  return ZQ_LottProfiles::GetCurLottLev(poolGold, IsInSuperRoom(player), gun && !HasExpired(gun->expiresAt));
}

// No draw is worth more, so it takes no more out of the pool.
int PriceOfBestLevel(const Player& player) {
  return ZQ_LottProfiles::GetLevNeedGoldNum(HighestLevel(player, INT32_MAX), IsInSuperRoom(player));
}

// Only a bullet's result, since the others pay amounts that were fixed before.
void TaxAwardFish(Player& player, Catch& caught) {
  if (!caught.IsOfBullet() || !HasLottery(player)) return;
  TbFishBaseConfig& fishTable = *TbFishBaseConfig::Instance;
  int awardFish = 0, tax = 0;
  for (const Catch::Victim& victim : caught.victims) {
    const int type = victim.name.sFishType;
    awardFish += fishTable.IsAwardFish(type);
    tax += fishTable.GetFishGoldNumWithoutTax(type) - fishTable.GetFishGoldNum(type);
  }
  if (awardFish == 0) return;
  AwardPool& pool = player.account.Get<AwardPool>();
  const int64_t gold = int64_t{tax} * caught.head.usBetValue;
  const bool isFull = pool.gold + gold > ZQ_GameGlobalParam::m_iAwardPoolMaxValue;
  caught.head.cPhoneAwardFishNumAdd = std::clamp(UINT8_MAX - pool.fishCaught, 0, awardFish);
  caught.head.uiPhoneAwardPoolAdd = isFull ? 0 : gold;  // nothing taxes the result then
  pool.fishCaught += caught.head.cPhoneAwardFishNumAdd;
  pool.gold += caught.head.uiPhoneAwardPoolAdd;
}

void Describe(Player& player, MyselfExtraRes& self) {
  const AwardPool& pool = player.account.Get<AwardPool>();
  self.cPhoneAwardStepCatched = pool.fishCaught;
  self.cPhoneAwardStepNeedCatch = FishNeeded(pool);
  self.uiPhoneAwardPool = pool.gold;
}

void Deal(Player& player, const LottReq& request) {
  DealtCards& cards = player.Get<DealtCards>();
  if (cards.level) return;  // the player has asked twice before the cards came
  const AwardPool& pool = player.account.Get<AwardPool>();
  const auto refuse = [&](Refusal reason) {
    player.SendFish(FishMsg::UDP_LOTT_RES, LottRes{.cResult = reason,
                                                   .cNeedCatchFishNum = static_cast<uint8_t>(FishNeeded(pool)),
                                                   .cCatchedFishNum = static_cast<uint8_t>(pool.fishCaught)});
  };
  if (!HasLottery(player) || pool.fishCaught < FishNeeded(pool)) return refuse(kTooFewFish);
  const auto level = ZQ_LottProfiles::GetLottAttri(request.cAwardLvl, IsInSuperRoom(player));
  if (!level || request.cAwardLvl > HighestLevel(player, pool.gold)) return refuse(kTooLittleGold);

  cards.level = level;
  LottReadyNotice notice{.cPos = player.seat};
  for (size_t i = 0; i < notice.usAwardID.size(); ++i) {
    notice.usAwardID[i] = level->m_listPropsID.at(i);
    notice.uiAwardNum[i] = level->m_listPropsNum.at(i);
  }
  player.table->SendFish(FishMsg::UDP_LOTT_CARD_READY_NOTICE, notice);
}

// A prize that the player has no room for is never drawn.
int DrawPrize(Player& player, const LottAttribute& level) {
  std::vector<int> prizes;
  for (int i = 0; i < std::ssize(level.m_listPropsID); ++i) {
    if (HasRoomFor(player.account, {{level.m_listPropsID[i], level.m_listPropsNum[i]}})) prizes.push_back(i);
  }
  return player.room.server.chance.Of("lottery").OneOf(prizes);
}

// Whichever card is picked, it turns out to be the prize.
void Draw(Player& player, const LottChooseReq&) {
  const auto level = std::exchange(player.Get<DealtCards>().level, nullptr);
  if (!level) return;
  const int prize = DrawPrize(player, *level);
  const int id = level->m_listPropsID[prize];
  const int dealt = level->m_listPropsNum[prize];
  const int64_t count =
      Grant(player.account, id, id == kGold ? WithGearBonus(player.account, kBonusFreeLottery, dealt) : dealt);
  AwardPool& pool = player.account.Get<AwardPool>();
  ++pool.draws;
  ++*pool.drawsToday;
  CountDeed(player.account, Deed::DrawLottery, level->m_iLevl);
  pool.fishCaught = 0;
  pool.gold = std::max<int64_t>(pool.gold - PriceOfBestLevel(player), 0);
  player.table->SendFish(FishMsg::UDP_LOTT_CHOOSE_REQ,
                         LottChooseReq{.cPosResult = LottChooseReq::PackSeatAndResult(player.seat),
                                       .cLottResult = static_cast<uint8_t>(prize),
                                       .cNeedFish = static_cast<uint8_t>(FishNeeded(pool)),
                                       .uiCurPoolAwardNum = static_cast<uint32_t>(pool.gold),
                                       .uiPropID = static_cast<uint32_t>(id),
                                       .uiPropNum = static_cast<uint32_t>(count)});
}

Value DescribePool(ControlCall& call) {
  const AwardPool& pool = call.Who().Get<AwardPool>();
  return call.TableOf(std::map<std::string, int64_t>{
      {"caught", pool.fishCaught}, {"needed", FishNeeded(pool)}, {"gold", pool.gold}, {"draws", pool.draws}});
}

// The client learns of it when the account next sits down.
void FillPool(ControlCall& call) {
  AwardPool& pool = call.Who().Get<AwardPool>();
  pool.gold = call.At<int64_t>(1);
  pool.fishCaught = FishNeeded(pool);
}

const Controls kControls = {{"fill_award_pool", FillPool}};
const RoomHooks kHooks({.describingOwnSeat = Describe, .closingCatch = TaxAwardFish});
const FishHandlers kHandlers = {{FishMsg::UDP_LOTT_REQ, Deal}, {FishMsg::UDP_LOTT_CHOOSE_REQ, Draw}};
const LedgerEntries kEntries = {{"award_pool", DescribePool}};

}  // namespace

int LotteryDrawsOf(const Account& account) { return account.Get<AwardPool>().draws; }

}  // namespace localserver
