// The login to the fish socket, and what the players of a table learn of each other.

#include "localserver/room/play/Seating.h"

#include "assets/ZQ_GunRes.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"
#include "localserver/room/play/Bulletins.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Progress.h"
#include "localserver/room/play/Sea.h"
#include "localserver/room/session/RoomRules.h"
#include "localserver/room/session/Session.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/WeaponRecords.h"

namespace localserver {

namespace {

constexpr uint8_t kShotSpeed = 30;
constexpr uint16_t kFireIntervalMs = 210;
constexpr uint8_t kMostShotsInFlight = 20;
constexpr uint8_t kNotSatDown = 255;

using enum UseEquipmentReq::Result;

// Tells the listener who sits at the player's seat. A player that is told of itself gets the first
// record alone; another listener also gets the equipped weapons and the gun's statuses.
void DescribeSeat(Player& player, Player& listener) {
  const Account& account = player.account;
  const Gunner& gunner = player.Get<Gunner>();
  const auto userId = static_cast<uint32_t>(account.id);
  const Weapon* wings = Equipped(account, Weapon::kWing);
  // Gold goes out in two halves: 5,000,000,000 is sent as 1 and 705,032,704. A player sees its own
  // seat at once, while others get 255 until it has sat down. Expired wings are sent as 0, as if
  // there were none.
  PlayerExtraInfoNoticeDef notice{
      .cPos = player.seat,
      .iGoldNumHigh = static_cast<uint32_t>(account.gold >> 32),
      .iGoldNumLow = static_cast<uint32_t>(account.gold),
      .iUserID = userId,
      .iCurExpValue = static_cast<uint32_t>(account.experience),
      .cCurExpLevel = static_cast<uint8_t>(account.level),
      .cDisplayPos = gunner.hasSatDown || &player == &listener ? player.seat : kNotSatDown,
      .cVipType = static_cast<uint8_t>(VipLevel(account)),
      .sGunSeatPropId = static_cast<uint16_t>(wings && !HasExpired(wings->expiresAt) ? wings->propId : 0),
      .cBetValue = static_cast<uint32_t>(gunner.bet),
      .iSecondMoney = static_cast<uint32_t>(account.gems)};
  RoomHooks::Raise(&RoomHooks::Row::describingSeat, player, notice);
  listener.SendFish(FishMsg::UDP_PLAYER_EXTRA_INFO_NOTICE, notice);
  if (&player == &listener) return;
  std::vector<UserWeapon> weapons = WeaponRecords(account);
  // The head counts the records that follow it, so weapons that aren't in use have to go before it
  // is built.
  std::erase_if(weapons, [](const UserWeapon& weapon) { return !weapon.cPropUsed; });
  const UseEquipmentNotice head{
      .cPos = player.seat, .iUserID = userId, .usEquipmentNum = static_cast<uint16_t>(weapons.size())};
  listener.SendFish(FishMsg::UDP_USE_EQUIPMENT_NOTICE, head, weapons);
  gunner.DescribeStatuses(listener);
}

}  // namespace

// Goes out at login and again when Midnight sees a new day, since the reliefs left today are part
// of it.
void DescribeRules(Player& player) {
  const BetUnlock next = NextUnlock(player.account);
  MyselfExtraRes rules{.cMoveSpeed = kShotSpeed,
                       .usCurMaxBetValue = static_cast<uint32_t>(player.account.gunBet),
                       .usNextBetValue = static_cast<uint32_t>(next.bet),
                       .usFireSpeed = kFireIntervalMs,
                       .cShotMoveMaxSpeed = kShotSpeed,
                       .cShotMaxNum = kMostShotsInFlight,
                       .cCanReliefCount = static_cast<uint8_t>(ReliefsLeftToday(player.account)),
                       .uiNextBetRedGem = static_cast<uint32_t>(next.gems),
                       .uiNextBetAwardGold = static_cast<uint32_t>(next.awardGold),
                       .uiTotalInfullNum = static_cast<uint32_t>(player.account.rechargeTotal),
                       .sBullGunRate = bulletins::kLotteryPrizesInAThousand,
                       .sBullGunBet = bulletins::kLeastBet,
                       .sBullWinValueTimes = bulletins::kLeastMultiple,
                       .iMinNoticeValue = bulletins::kLeastWorthOfItems};
  RoomHooks::Raise(&RoomHooks::Row::describingOwnSeat, player, rules);
  player.SendFish(FishMsg::UDP_MYSELF_EXTRA_RES, rules);
}

namespace {

// Clients keep the limits and counts of the day as they were told them at the table.
class Midnight : public SeatState {
 public:
  explicit Midnight(Player& player) : player_(player) {}
  void Tick() override {
    const int today = calendar::Today();
    // Stores the new day while it compares the old one, so a change gets through once: from day 10
    // to 11 the first tick reads 10 and goes on, the next reads 11 and returns.
    if (std::exchange(day_, today) == today) return;
    DescribeRules(player_);
    RoomHooks::Raise(&RoomHooks::Row::dayBegins, player_);
  }

 private:
  Player& player_;
  // Starts as today, since LogIn has sent the rules just before it asks for this state.
  int day_ = calendar::Today();
};

// Brings a fresh link up to date: the sea, then its own seat and rules, then the others. The bet
// and hasSatDown are reset before DescribeSeat, which reads both; later, the table would be shown
// stale values.
void LogIn(Player& player) {
  player.table->Get<Sea>().Describe(player);
  Gunner& gunner = player.Get<Gunner>();
  gunner.bet = ZQ_RoomProfiles::GetMinGunBet(player.room.type);
  gunner.hasSatDown = false;
  DescribeSeat(player, player);
  DescribeRules(player);
  for (Player* other : player.table->Players()) {
    // Someone without a fish link is passed over and loses nothing: its own LogIn runs this loop
    // and introduces both sides.
    if (other == &player || !other->fishLink) continue;
    DescribeSeat(*other, player);
    DescribeSeat(player, *other);
  }
  player.Get<Midnight>();
  RoomHooks::Raise(&RoomHooks::Row::joinedGame, player);
}

// A player is shown where it sits, whichever place it asks for.
void SitDown(Player& player) {
  // By this flag DescribeSeat gives later joiners the true seat; those already at the table learn
  // it from the message below.
  player.Get<Gunner>().hasSatDown = true;
  player.table->SendFish(FishMsg::UDP_SELECT_SEAT_REQ,
                         SelectSeatReq{.cPos = player.seat, .cSelectSeat = static_cast<int8_t>(player.seat)});
}

// While a client aims a nuke, it turns the bet down to the most that a nuke pays by, even below the room's least.
bool IsForNuke(const Gunner& gunner, int64_t bet) {
  // Exactly one value passes. With a highest bet of 1000 and a nuke cap of 300 that is 300, and
  // 299 is turned away; with a highest bet of 50 it is 50.
  return bet == std::min(gunner.HighestBet(), ZQ_GameGlobalParam::g_iNBombMaxBetValue);
}

// A bet that is still locked can be chosen, though not fired.
void ChangeBet(Player& player, const ChangeBetReq& request) {
  Gunner& gunner = player.Get<Gunner>();
  const bool isOffered = gunner.RoomOffers(request.cBetValue) || IsForNuke(gunner, request.cBetValue);
  // Empty for a room type without such a rule, so it is tested before it is called.
  const auto isLocked = RoomRules::Of(player.room.type).locksBet;
  if (PlaysForEnergy(player) || !isOffered || (isLocked && isLocked(player))) {
    // A refusal carries no bet, goes to the asker alone and leaves gunner.bet as it was.
    return player.SendFish(FishMsg::UDP_CHANGE_BET_REQ, ChangeBetReq{.cPos = player.seat});
  }
  gunner.bet = request.cBetValue;
  player.table->SendFish(FishMsg::UDP_CHANGE_BET_REQ,
                         ChangeBetReq{.cPos = player.seat, .cBetValue = request.cBetValue});
}

UseEquipmentReq::Result EquipGun(Player& player, const UseEquipmentReq& request) {
  // A power room lends this one to everybody, so no account has it.
  if (PlaysForEnergy(player) && request.iWillUseEquipmentID == ZQ_GunRes::CLOAK_GUN_ID) return kEquipped;
  Account& account = player.account;
  const Weapon* gun = FindWeaponById(account, request.iWillUseEquipUWID);
  // The request names the gun by its own id and by its kind. Both must fit the same weapon, so a
  // mismatch ends like a missing gun.
  if (!gun || gun->propId != static_cast<int>(request.iWillUseEquipmentID)) return kNoSuchGun;
  const Equipping outcome = Equip(account, Weapon::kGun, gun->propId);
  return outcome == Equipping::kDone ? kEquipped : outcome == Equipping::kExpired ? kExpired : kNoSuchGun;
}

// The reply is the request with the true seat and the outcome filled in. The table hears of a
// change that worked; a failure concerns the asker alone.
void ChangeGun(Player& player, const UseEquipmentReq& request) {
  UseEquipmentReq reply = request;
  reply.cPos = player.seat;
  reply.cErrorType = EquipGun(player, request);
  if (reply.cErrorType != kEquipped) return player.SendFish(FishMsg::UDP_USE_EQUIPMENT_REQ, reply);
  player.table->SendFish(FishMsg::UDP_USE_EQUIPMENT_REQ, reply);
}

// What is only for show goes to the table as it is, under the sender's true seat.
template <class Record>
void Relay(Player& player, const Record& request) {
  Record notice = request;
  notice.cPos = player.seat;
  // The type comes from the record and not from the handler table, so a sender must fill in
  // cMsgType, as StandIn::Say does.
  player.table->SendFish(request.cMsgType, notice);
}

const FishHandlers kHandlers = {
    {FishMsg::UDP_LOGIN_REQ_MSG, LogIn},
    {FishMsg::UDP_SELECT_SEAT_REQ, SitDown},
    {FishMsg::UDP_CHANGE_BET_REQ, ChangeBet},
    {FishMsg::UDP_USE_EQUIPMENT_REQ, ChangeGun},
    {FishMsg::UDP_PLAYER_EXPRESSION_REQ, Relay<PlayerExpressionReqDef>},
    {FishMsg::UDP_NEW_CHAT_REQ, Relay<NewChatInfo>},
    {FishMsg::UDP_VIRTUAL_NET_REQ_RES, Relay<VirtualNet>},
    {FishMsg::UDP_CONTINUED_SHOT_STATUS, Relay<ContinueShotNoticeDef>},
    {FishMsg::UDP_SPECIAL_SHOT_HIT_FISH, Relay<SpecialShotHitFishDef>},
};

}  // namespace

}  // namespace localserver
