#include "localserver/room/play/StandIn.h"

#include "data/profiles/ZQ_PropManage.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"
#include "net/records/SessionRecords.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ShotRecords.h"

namespace localserver {

namespace {

constexpr int kTicksBetweenShots = 5;
constexpr int kFlightTicks = 10;
constexpr int kTicksBetweenBets = 300;
constexpr int kTicksBetweenCards = 1100;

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
  ChangeBet();
}

template <class... Parts>
void StandIn::Send(int type, const Parts&... parts) {
  FishHandlers::Handle(type, player_, XConvert::ToByte(parts...));
}

void StandIn::Tick() {
  ++ticks_;
  for (; !bullets_.empty() && bullets_.front().hitsAt <= ticks_; bullets_.pop_front()) Hit(bullets_.front().id);
  if (!plays) return;
  if (ticks_ % kTicksBetweenShots == 0) Fire();
  if (ticks_ % kTicksBetweenBets == 0) ChangeBet();
  if (ticks_ % kTicksBetweenCards == 0) UseCard();
}

void StandIn::Fire() {
  const int ahead = player_.seat < Table::kSeats / 2 ? 360 : 180;
  const int angle = (ahead + static_cast<int>(50 * std::sin(ticks_ / 60.0))) % 360;
  UdpNewShotReqDef shot{.cPosAndShotPos = 1,
                        .cShotLevel = 1,
                        .sAngleValue = static_cast<int16_t>(angle),
                        .usShotID = ++lastShotId_,
                        .usBetValue = static_cast<uint32_t>(player_.Get<Gunner>().bet)};
  shot.GetCheckID();
  Send(FishMsg::UDP_NEW_SHOT_REQ_MSG, shot);
  bullets_.push_back({shot.usShotID, ticks_ + kFlightTicks});
}

void StandIn::Hit(uint16_t shotId) {
  const std::vector<const Sea::Fish*> living = player_.table->Get<Sea>().Living();
  std::vector<UdpShotDeadFishInfoDef> netted;
  if (!living.empty()) netted.push_back(player_.room.server.chance.Of("stand-ins").OneOf(living)->Name());
  Send(FishMsg::UDP_SHOT_NET_REQ_MSG, UdpShotNetReqDef{.cShotID = shotId, .usCheckID = ShotCheckValue(shotId)}, netted);
}

void StandIn::ChangeBet() {
  constexpr std::array<uint32_t, 4> kBets = {10, 20, 50, 100};
  const uint32_t bet = player_.room.server.chance.Of("stand-ins").OneOf(kBets);
  Send(FishMsg::UDP_CHANGE_BET_REQ, ChangeBetReq{.cBetValue = bet});
}

void StandIn::UseCard() {
  constexpr uint16_t kCard = ZQ_PropManage::m_sc_iLockFishCardID;
  if (player_.account.PropCount(kCard) == 0) Send(FishMsg::UDP_BUY_PROP_REQ, BuyPropReq{.usBuyPropID = kCard});
  Send(FishMsg::UDP_USE_PROP_REQ, UsePropReq{.iPropID = kCard});
}

}  // namespace localserver
