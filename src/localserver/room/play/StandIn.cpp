/*
 * Plays a seat that has no client behind it: what a client would send goes straight to the room's
 * handlers, so the same checks and charges apply. Seat admits the account, sits it down and logs
 * it in, in that order. FireGun sends a shot and keeps a bullet with its landing tick; Tick later
 * lands it, and Hit reports the net. The place of the last net then decides which fish Blast takes
 * when a show is due for one.
 */
#include "localserver/room/play/StandIn.h"

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/rules/PowerRooms.h"
#include "localserver/Secrets.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/bosses/mermaid/ShellShop.h"
#include "localserver/room/session/RoomRules.h"
#include "localserver/room/skills/StandInWeapons.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/SessionRecords.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "room/guns/ZQ_GunContain.h"

namespace localserver {

namespace {

constexpr float kUnitsATick = 1.02f;  // that a bullet flies
constexpr float kBarrel = 1;
constexpr int kLeastFlightTicks = 2;
constexpr int kMostFlightTicks = 20;
constexpr float kReachOfBlast = 3.5f;
constexpr size_t kFishInBlast = 15;

bool SitsInOneRow(const Player& player) {
  constexpr int kRooms[] = {ROOM_PLANE, ROOM_RONGYAN, ROOM_FOREST, ROOM_RUIN_PALACE, ROOM_MACHINE};
  return std::ranges::count(kRooms, player.room.type) > 0;
}

struct DeafLink : Link, State {
  void SendBytes(int, Bytes) override {}
  void Dismiss() override {}
  void Cut() override {}
};

}  // namespace

Player& StandIn::Seat(Room& room, Account& account, int tableNumber) {
  DeafLink& link = room.server.Get<DeafLink>();
  Player& player = room.Admit(account, secrets::NewToken(), link);
  RoomHandlers::Handle(FactoryMessage::SITDOWN_REQ_MSG, player,
                       XConvert::ToByte(SitDownReqDef{.iTableNum = tableNumber}));
  if (!player.table) throw std::runtime_error("there is no free seat");
  // Set before the login, since players who log in are told just of seats that have a fish link.
  // The seat is selected after the login, because LogIn clears hasSatDown.
  player.fishLink = &link;
  StandIn& standIn = player.Get<StandIn>();
  player.Get<StandInShells>();
  standIn.Send(FishMsg::UDP_LOGIN_REQ_MSG, UdpLoginReqDef{});
  standIn.Send(FishMsg::UDP_SELECT_SEAT_REQ, SelectSeatReq{});
  // LogIn sets the bet to the room's least, and Charge refuses one above the highest allowed. An
  // unlocked bet of 10 becomes 100 where the least is 100.
  account.gunBet = std::max(account.gunBet, ZQ_RoomProfiles::GetMinGunBet(room.type));
  return player;
}

void StandIn::Tick() {
  ++ticks_;
  // Hit runs in the middle of the erasure, so nothing that it sets off may fire: a push to
  // bullets_ would upset the walk.
  std::erase_if(bullets_, [this](const Bullet& bullet) {
    const bool lands = bullet.hitsAt <= ticks_;
    if (lands) Hit(bullet);
    return lands;
  });
  PlayShows();
}

bool StandIn::IsIdle() const {
  const Shows& shows = player_.Get<Shows>();
  return bullets_.empty() && shows.Running().empty() && !shows.AreWatched();
}

// With the main gun and the sides of a split one.
void StandIn::FireAt(const Sea::Fish& prey, bool spares) {
  using Statuses = ZQ_GameGlobalParam;
  // In the order in which the statuses open them: a double shot takes 1 and 0, a triple one adds
  // 2.
  constexpr std::array kGuns = {1, 0, 2};
  const Gunner& gunner = player_.Get<Gunner>();
  const int count = gunner.HasStatus(Statuses::GUNBASE_TRIBLESHOT_STATUS)   ? 3
                    : gunner.HasStatus(Statuses::GUNBASE_DOUBLESHOT_STATUS) ? 2
                                                                            : 1;
  for (const int gun : std::span(kGuns).first(count)) FireGun(gun, prey, spares);
}

void StandIn::FireGun(int gun, const Sea::Fish& prey, bool spares) {
  const Sea& sea = player_.table->Get<Sea>();
  // The clamp works at both ends: a fish 40 units away would take about 38 ticks and gets 20; one
  // at 2 units would take less than one and gets 2.
  const auto flightTo = [&](Vec2 place) {
    const float units = glm::distance(place, PlaceOfGun()) - kBarrel;
    return std::clamp(ToInt(units / kUnitsATick), kLeastFlightTicks, kMostFlightTicks);
  };
  // Aims ahead in two passes: the flight to where the fish is now gives a first guess, and the
  // flight to where it will be by then gives the one that is used.
  const int flight = flightTo(sea.PlaceOf(prey, flightTo(sea.PlaceOf(prey))));
  const Vec2 way = sea.PlaceOf(prey, flight) - PlaceOfGun();
  // Measured from the y axis towards x. Adding 360 before the remainder keeps it in 0 to 359: a
  // way of (-1, 0) gives -90, then 270.
  const int angle = ToInt(std::round(glm::degrees(std::atan2(way.x, way.y)))) + 360;
  UdpNewShotReqDef shot{.cPosAndShotPos = UdpNewShotReqDef::PackSeatAndGun(player_.seat, gun),
                        .cShotLevel = static_cast<uint8_t>(player_.Get<Gunner>().GunLevel()),
                        .sAngleValue = static_cast<int16_t>(angle % 360),
                        .usShotID = ++lastShotId_,
                        .usBetValue = static_cast<uint32_t>(player_.Get<Gunner>().bet)};
  shot.cSpecialType = player_.Get<StandInWeapons>().PrepareShot();
  shot.GetCheckID();
  if (PlaysForEnergy(player_)) {
    Send(FishMsg::UDP_PET_SHOT_MSG, UdpShotResDef::Of(shot));
  } else {
    Send(FishMsg::UDP_NEW_SHOT_REQ_MSG, shot);
  }
  // The fish is kept by name, as it may be gone by then. A refused shot gets a bullet too, but the
  // handler finds no such shot and drops its report.
  bullets_.push_back({shot.usShotID, ticks_ + flight, prey.Name(), spares});
}

Vec2 StandIn::PlaceOfGun() const {
  constexpr float kSpacing = 4.1f;
  const Vec3 corner = ZQ_GunContain::kCorners[player_.seat];
  // Centres the row on x = 0: four seats would stand at -6.15, -2.05, 2.05 and 6.15.
  if (SitsInOneRow(player_))
    return {kSpacing * (player_.seat - (Table::kSeats - 1) / 2.f), ZQ_GunContain::kCorners[0].z};
  return {corner.x, corner.z};
}

void StandIn::Hit(const Bullet& bullet) {
  Sea& sea = player_.table->Get<Sea>();
  std::vector<UdpShotDeadFishInfoDef> netted;
  // If the fish is gone, lastNet_ stays where it was. The report goes out even when empty, since
  // that ends the bullet on the others' screens.
  for (const Sea::Fish* fish : sea.Find({bullet.prey})) {
    lastNet_ = sea.PlaceOf(*fish);
    if (!bullet.spares && sea.IsSeen(*fish)) netted.push_back(fish->Name());
  }
  player_.Get<StandInWeapons>().Spread(bullet.id, netted);
  Send(FishMsg::UDP_SHOT_NET_REQ_MSG, UdpShotNetReqDef{.cShotID = bullet.id, .usCheckID = ShotCheckValue(bullet.id)},
       netted);
}

// One report a tick at the most, since it may end its show.
void StandIn::PlayShows() {
  for (const Shows::Show& show : player_.Get<Shows>().Running()) {
    const FishRules::Pace& pace = FishRules::Of(show.win.fishType).pace;
    const double seconds = double(show.ticksSinceReport) / kTicksASecond;
    if (!show.AwaitsBlast()) {
      if (seconds >= pace.closing) return Send(show.closing.front(), show.closing);
    } else if (seconds >= (show.burstsPaid == 0 ? pace.firstBlast : pace.betweenBlasts)) {
      return Blast(show.win.mainId);
    }
  }
}

// It takes the fish near the place where its last net opened, but never one that somebody has released with a gourd.
void StandIn::Blast(int mainId) {
  const Sea& sea = player_.table->Get<Sea>();
  std::vector<UdpShotDeadFishInfoDef> caught;
  for (const Sea::Fish* fish : sea.Seen()) {
    const bool isNear = glm::distance(sea.PlaceOf(*fish), lastNet_) <= kReachOfBlast;
    const bool isFree = fish->origin != Sea::Origin::Gourd;
    // The cap keeps the first 15 in the order of Seen, not the nearest ones.
    if (isNear && isFree && caught.size() < kFishInBlast) caught.push_back(fish->Name());
  }
  Send(ZQ_GameMsgType::UDP_ZQ_UNION_MSG,
       PerformBombReq{.cFishCount = static_cast<uint8_t>(caught.size()), .iMainID = mainId}, caught);
}

void StandIn::ChangeBet(int wanted) {
  const Gunner& gunner = player_.Get<Gunner>();
  const int least = ZQ_RoomProfiles::GetMinGunBet(player_.room.type);
  if (!PlaysForEnergy(player_)) {
    // The highest bet has the last word: with a least of 100 and a highest of 300, 500 gives 300
    // and 20 gives 100.
    const int bet =
        std::min(std::max(wanted, least), gunner.HighestBet());  // a higher one could be chosen, but not fired
    return Send(FishMsg::UDP_CHANGE_BET_REQ, ChangeBetReq{.cBetValue = static_cast<uint32_t>(bet)});
  }
  // The record carries an index, so the third bet of the list is sent as 2. The bet is looked up
  // by equality and has to be in the list.
  const auto bet = std::ranges::find(rules::kPowerBets, std::max(wanted, least));
  Send(FishMsg::UDP_CHANGE_PET_BET_REQ,
       ChangePetBetReqDef{.cChangeBet = static_cast<uint8_t>(bet - rules::kPowerBets.begin())});
}

void StandIn::Say(int phrase) {
  // Relay sends the record on under its own cMsgType, so that is filled in besides the type handed
  // to Send.
  Send(FishMsg::UDP_NEW_CHAT_REQ,
       NewChatInfo{.cMsgType = FishMsg::UDP_NEW_CHAT_REQ, .cChatId = static_cast<uint8_t>(phrase)});
}

void StandIn::ShowFace(int face) {
  Send(FishMsg::UDP_PLAYER_EXPRESSION_REQ, PlayerExpressionReqDef{.cMsgType = FishMsg::UDP_PLAYER_EXPRESSION_REQ,
                                                                  .cExpressionIndex = static_cast<uint8_t>(face)});
}

}  // namespace localserver
