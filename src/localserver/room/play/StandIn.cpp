#include "localserver/room/play/StandIn.h"

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/rules/PowerRooms.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/bosses/mermaid/ShellShop.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"
#include "localserver/room/session/RoomRules.h"
#include "localserver/room/skills/StandInWeapons.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/SessionRecords.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

constexpr int kTicksBetweenShots = 5;
constexpr int kFlightTicks = 10;
constexpr int kTicksBetweenBets = 300;
constexpr int kTicksBetweenCards = 1100;
constexpr int kTicksBetweenChats = 700;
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

StandIn& StandIn::Seat(Room& room, Account& account) {
  DeafLink& link = room.server.Get<DeafLink>();
  Player& player = room.Admit(account, "", link);
  RoomHandlers::Handle(FactoryMessage::SITDOWN_REQ_MSG, player, XConvert::ToByte(SitDownReqDef{}));
  if (!player.table) throw std::runtime_error("the room has no free seat");
  player.fishLink = &link;
  return player.Get<StandIn>();
}

StandIn::StandIn(Player& player) : player_(player) {
  Send(FishMsg::UDP_LOGIN_REQ_MSG, UdpLoginReqDef{});
  Send(FishMsg::UDP_SELECT_SEAT_REQ, SelectSeatReq{});
  player.account.gunBet = std::max(player.account.gunBet, ZQ_RoomProfiles::GetMinGunBet(player.room.type));
  ChangeBet();
  player.Get<StandInShells>();
}

template <class... Parts>
void StandIn::Send(int type, const Parts&... parts) {
  FishHandlers::Handle(type, player_, XConvert::ToByte(parts...));
}

void StandIn::Tick() {
  ++ticks_;
  for (; !bullets_.empty() && bullets_.front().hitsAt <= ticks_; bullets_.pop_front()) Hit(bullets_.front().id);
  PlayShows();
  if (!plays) return;
  player_.Get<StandInWeapons>().Play();
  if (ticks_ % kTicksBetweenChats == 0) Chat();
  if (ticks_ % kTicksBetweenShots == 0) Fire();
  if (ticks_ % kTicksBetweenBets == 0) ChangeBet();
  if (ticks_ % kTicksBetweenCards == 0) UseCard();
}

// The main gun and the sides of a split one.
void StandIn::Fire() {
  using Statuses = ZQ_GameGlobalParam;
  constexpr std::array kGuns = {1, 0, 2};
  const Gunner& gunner = player_.Get<Gunner>();
  const int count = gunner.HasStatus(Statuses::GUNBASE_TRIBLESHOT_STATUS)   ? 3
                    : gunner.HasStatus(Statuses::GUNBASE_DOUBLESHOT_STATUS) ? 2
                                                                            : 1;
  for (const int gun : std::span(kGuns).first(count)) FireGun(gun);
}

void StandIn::FireGun(int gun) {
  const int ahead = player_.seat < Table::kSeats / 2 || SitsInOneRow(player_) ? 360 : 180;
  const double swing = std::sin(ticks_ / 60.0 + gun - 1);
  const int angle = (ahead + static_cast<int>(50 * swing)) % 360;
  UdpNewShotReqDef shot{.cPosAndShotPos = UdpNewShotReqDef::PackSeatAndGun(player_.seat, gun),
                        .cShotLevel = static_cast<uint8_t>(player_.Get<Gunner>().GunLevel()),
                        .sAngleValue = static_cast<int16_t>(angle),
                        .usShotID = ++lastShotId_,
                        .usBetValue = static_cast<uint32_t>(player_.Get<Gunner>().bet)};
  shot.cSpecialType = player_.Get<StandInWeapons>().PrepareShot();
  shot.GetCheckID();
  if (PlaysForEnergy(player_)) {
    Send(FishMsg::UDP_PET_SHOT_MSG, UdpShotResDef::Of(shot));
  } else {
    Send(FishMsg::UDP_NEW_SHOT_REQ_MSG, shot);
  }
  bullets_.push_back({shot.usShotID, ticks_ + kFlightTicks});
}

// It aims at a fish that it is sure to kill, else at any.
void StandIn::Hit(uint16_t shotId) {
  const std::vector<const Sea::Fish*> seen = player_.table->Get<Sea>().Seen();
  const auto& doomed = player_.Get<Gunner>().doomed;
  const auto prey = std::ranges::find_if(seen, [&](const Sea::Fish* fish) { return doomed.contains(fish->type); });
  std::vector<UdpShotDeadFishInfoDef> netted;
  if (prey != seen.end()) {
    netted.push_back((*prey)->Name());
  } else if (!seen.empty()) {
    netted.push_back(player_.room.server.chance.Of("stand-ins").OneOf(seen)->Name());
  }
  player_.Get<StandInWeapons>().Spread(shotId, netted);
  Send(FishMsg::UDP_SHOT_NET_REQ_MSG, UdpShotNetReqDef{.cShotID = shotId, .usCheckID = ShotCheckValue(shotId)}, netted);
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

void StandIn::Blast(int mainId) {
  std::vector<UdpShotDeadFishInfoDef> caught;
  for (const Sea::Fish* fish : player_.table->Get<Sea>().Seen()) {
    if (caught.size() < kFishInBlast) caught.push_back(fish->Name());
  }
  Send(ZQ_GameMsgType::UDP_ZQ_UNION_MSG,
       PerformBombReq{.cFishCount = static_cast<uint8_t>(caught.size()), .iMainID = mainId}, caught);
}

void StandIn::Chat() {
  constexpr int kPhrases = 5;  // without the goodbye
  Chance& chance = player_.room.server.chance.Of("chat");
  const auto anyOf = [&](int count) { return static_cast<uint8_t>(chance.Range(1, count + 1)); };
  if (chance.Happens(0.5)) {
    Send(FishMsg::UDP_NEW_CHAT_REQ, NewChatInfo{.cMsgType = FishMsg::UDP_NEW_CHAT_REQ, .cChatId = anyOf(kPhrases)});
  } else {
    Send(FishMsg::UDP_PLAYER_EXPRESSION_REQ,
         PlayerExpressionReqDef{.cMsgType = FishMsg::UDP_PLAYER_EXPRESSION_REQ,
                                .cExpressionIndex = anyOf(PlayerExpressionReqDef::kExpressions)});
  }
}

void StandIn::ChangeBet() {
  constexpr std::array<uint32_t, 4> kBets = {10, 20, 50, 100};
  const uint32_t bet = player_.room.server.chance.Of("stand-ins").OneOf(kBets);
  const uint32_t wanted = std::max<uint32_t>(bet, ZQ_RoomProfiles::GetMinGunBet(player_.room.type));
  if (!PlaysForEnergy(player_)) {
    const uint32_t unlocked = player_.Get<Gunner>().HighestBet();  // a higher one could be chosen, but not fired
    return Send(FishMsg::UDP_CHANGE_BET_REQ, ChangeBetReq{.cBetValue = std::min(wanted, unlocked)});
  }
  const uint8_t index = std::ranges::find(rules::kPowerBets, static_cast<int>(wanted)) - rules::kPowerBets.begin();
  Send(FishMsg::UDP_CHANGE_PET_BET_REQ, ChangePetBetReqDef{.cChangeBet = index});
}

void StandIn::UseCard() {
  constexpr uint16_t kCard = ZQ_PropManage::m_sc_iLockFishCardID;
  if (player_.account.PropCount(kCard) == 0) Send(FishMsg::UDP_BUY_PROP_REQ, BuyPropReq{.usBuyPropID = kCard});
  Send(FishMsg::UDP_USE_PROP_REQ, UsePropReq{.iPropID = kCard});
}

}  // namespace localserver
