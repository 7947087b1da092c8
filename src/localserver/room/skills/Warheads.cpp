// The four warheads and the nuke. A throw costs nothing: the prop is taken when it lands, together with its pay.

#include "localserver/room/skills/Warheads.h"

#include "data/global/RoomTypes.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/play/Catch.h"
#include "localserver/room/session/RoomRules.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/PropRecords.h"

namespace localserver {

namespace {

constexpr int kNuke = ZQ_PropManage::m_sc_iNukeCardID;
constexpr int kNukeFallTicks = 30;
constexpr int kNukePoints = 600;  // the most that its victims are worth

// A warhead's worth doesn't depend on the gun. At this bet even the dearest fits into a fish's extra gold.
constexpr int kWarheadBet = 100;
constexpr int kLeastPercent = 90, kMostPercent = 110;

enum Failure : uint8_t { kTargetLost = 1, kWrongUse = 2, kNoneHeld = 3 };

void Refuse(Player& player, int propId, Failure failure) {
  player.SendFish(FishMsg::UDP_USE_SKILL_PROP_FAIL, UseSkillPropFailMsg{.cPos = player.seat,
                                                                        .cFailReason = failure,
                                                                        .iPropNum = player.account.PropCount(propId),
                                                                        .iPropID = propId});
}

// The player keeps the card when there is nothing to kill.
void DetonateNuke(Player& player) {
  Sea& sea = player.table->Get<Sea>();
  std::vector<UdpShotDeadFishInfoDef> living;
  for (const Sea::Fish* fish : sea.Seen()) {
    if (!ZQ_GameGlobalParam::IsOutAOE(fish->type)) living.push_back(fish->Name());
  }
  player.room.server.chance.Of("warheads").Shuffle(living);
  const Gunner& gunner = player.Get<Gunner>();
  Catch caught(player, FishMsg::UDP_BOMB_FISH_REQ,
               std::min({gunner.bet, gunner.HighestBet(), ZQ_GameGlobalParam::g_iNBombMaxBetValue}));
  if (player.account.PropCount(kNuke) == 0) return Refuse(player, kNuke, kNoneHeld);
  caught.SlayWithin(kNukePoints, sea.Find(living));
  if (caught.Points() == 0 || !Take(player.account, kNuke, 1)) return Refuse(player, kNuke, kTargetLost);
  caught.Settle();
}

// What a player has in the air.
struct Thrown : SeatState {
  Player& player;
  int warhead = 0;
  int ticksToNuke = 0;

  explicit Thrown(Player& player) : player(player) {}
  void Tick() override {
    if (ticksToNuke > 0 && --ticksToNuke == 0) DetonateNuke(player);
  }
};

bool MayThrow(Player& player, int propId) {
  if (!PlaysAtLeisure(player)) return false;
  if (propId != kNuke) return std::ranges::count(kWarheads, propId) > 0;
  return VipLevel(player.account) >= ZQ_GameGlobalParam::g_iNBombNeedVipLev && player.Get<Thrown>().ticksToNuke == 0;
}

void Throw(Player& player, const UsePropReq& request) {
  const int propId = request.iPropID;
  if (!MayThrow(player, propId)) return Refuse(player, propId, kWrongUse);
  if (player.account.PropCount(propId) == 0) return Refuse(player, propId, kNoneHeld);
  if (propId == kNuke) {
    player.Get<Thrown>().ticksToNuke = kNukeFallTicks;
  } else {
    player.Get<Thrown>().warhead = propId;
  }
  UsePropReq notice = request;
  notice.cPosResult = UsePropReq::PackSeatAndResult(player.seat);
  player.table->SendFish(FishMsg::UDP_USE_SUPPORT_REQ, notice);
}

int DrawPoints(Player& player, int warhead) {
  const int percent = player.room.server.chance.Of("warheads").Range(kLeastPercent, kMostPercent + 1);
  return ZQ_PropManage::GetPropDes(warhead)->iExchangeRatio / kWarheadBet * percent / 100;
}

// A special fish survives it, since its own prize would come on top; the warhead pays all the same.
void Land(Player& player, const BombFishReq& report, RecordReader& rest) {
  const int warhead = std::exchange(player.Get<Thrown>().warhead, 0);
  if (warhead == 0 || warhead != report.sPropId) return Refuse(player, report.sPropId, kWrongUse);
  const std::vector<Sea::Fish*> named = player.table->Get<Sea>().Find(ReadFish(rest));
  if (named.empty()) return Refuse(player, warhead, kTargetLost);
  if (!Take(player.account, warhead, 1)) return Refuse(player, warhead, kNoneHeld);

  const int points = DrawPoints(player, warhead);
  Catch caught(player, FishMsg::UDP_BOMB_FISH_REQ, kWarheadBet);
  caught.head.cShotID = report.cShotId;
  caught.SlayWithin(points, {named.front()});
  caught.FillUpTo(points);
  caught.Settle();
}

const FishHandlers kHandlers = {{FishMsg::UDP_USE_SUPPORT_REQ, Throw}, {FishMsg::UDP_BOMB_FISH_REQ, Land}};

}  // namespace

}  // namespace localserver
