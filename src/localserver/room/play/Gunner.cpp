/*
 * Works out what a gun can have fired by now, and times its statuses and shots in ticks_, which
 * Tick raises. StartStatus gives a status its end and a stock of shots, TakeTurn spends that
 * stock, and KeepsPace bounds the rate of each barrel. A status passes through three stages: it
 * runs until endsAt, the table is told that it is over, and it lingers for late shots until
 * EndLateStatuses erases it.
 */
#include "localserver/room/play/Gunner.h"

#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/rules/Guns.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/forge/Forging.h"
#include "localserver/room/play/Sea.h"
#include "localserver/room/session/RoomRules.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/StatusBits.h"
#include "net/records/room/WeaponRecords.h"
#include "room/guns/ZQ_SplitGun.h"

namespace localserver {

namespace {

constexpr int kShotLifeTicks = 60 * kTicksASecond;   // no client keeps a bullet so long
constexpr int kLateStatusTicks = 2 * kTicksASecond;  // a client counts from when it heard of the status
constexpr int kLongestStallMs = 30'000;              // of a link that then delivers what it has held back
constexpr int kJitterMs = 1'000;
constexpr int kLeastMsBetweenShots = 200;  // of one gun; the clients keep a little more

}  // namespace

std::vector<UdpShotDeadFishInfoDef> ReadFish(RecordReader& rest) {
  std::vector<UdpShotDeadFishInfoDef> fish;
  while (const auto next = rest.TryRead<UdpShotDeadFishInfoDef>()) fish.push_back(*next);
  return fish;
}

// HasViolentGun reads player_, so player_ must stay declared before cameWithViolentGun_: members
// are initialised in the order of their declaration.
Gunner::Gunner(Player& player) : player_(player), cameWithViolentGun_(HasViolentGun()) {}

void Gunner::Tick() {
  // The count rises on every tick, but the upkeep and the heartbeat below run once a second.
  if (++ticks_ % kTicksASecond != 0) return;
  std::erase_if(shots_, [&](const auto& shot) { return ticks_ > shot.second.firedAt + kShotLifeTicks; });
  EndLateStatuses();
  if (player_.fishLink) SendHeartbeat();
}

// A client on a slow machine counts too slowly, and would otherwise be shown out for a lock that it shouldn't have.
void Gunner::EndLateStatuses() {
  for (const auto& [id, status] : statuses_) {
    // EndStatus marks the entry and leaves it in the map, so this loop's iterators stay valid.
    // Erasing waits for the pass below.
    if (ticks_ > status.endsAt + kLateStatusTicks) EndStatus(id);
  }
  std::erase_if(statuses_, [&](const auto& status) {
    // Shots of an ended status may still be held up on a stalled link. Its entry, with the shots
    // that it has left, therefore stays for the longest stall on top of the usual delay.
    return ticks_ > status.second.endsAt + kLateStatusTicks + kLongestStallMs / LocalServer::kTickMs;
  });
}

void Gunner::SendHeartbeat() {
  const auto lock = statuses_.find(ZQ_GameGlobalParam::GUNBASE_LOCKFISH_STATUS);
  // The lock counts as on until the table has been told of its end, not just until endsAt. Client
  // and server thus agree during the two seconds of grace.
  player_.SendFish(FishMsg::HEART_BEAT_NOTICE_MSG,
                   UdpHeartBeatNoticeDef{.iFrameInServer = static_cast<uint16_t>(player_.table->Get<Sea>().Frame()),
                                         .cLockStatus = lock != statuses_.end() && !lock->second.isOver});
}

int Gunner::LeastBet() const {
  return PlaysForEnergy(player_) ? 1 : std::max(1, ZQ_RoomProfiles::GetMinGunBet(player_.room.type));
}

int Gunner::HighestBet() const {
  const Account& account = player_.account;
  if (PlaysForEnergy(player_)) return HighestPowerBet(account);
  const Weapon* doubling = FindWeapon(account, rules::kDoublingGun);
  const bool doubles = doubling && doubling->featureOn && !HasExpired(doubling->expiresAt);
  return doubles ? 2 * account.gunBet : account.gunBet;
}

bool Gunner::RoomOffers(int64_t wanted) const {
  return wanted >= LeastBet() && wanted <= ZQ_RoomProfiles::GetMaxGunBet(player_.room.type);
}

std::optional<Shot> Gunner::TakeShot(int shotId) {
  // Extracting removes the shot, so a second report with the same id gets nullopt, as does one
  // whose shot has expired.
  const auto shot = shots_.extract(shotId);
  return shot ? std::optional(shot.mapped().shot) : std::nullopt;
}

bool Gunner::HasViolentGun() const {
  const Weapon* gun = FindWeapon(player_.account, rules::kViolentGun);
  return gun && gun->featureOn && !HasExpired(gun->expiresAt);
}

// Sides need a split gun, and levels a fury, which the violent gun raises by one.
bool Gunner::TakeTurn(int gun, int level) {
  if (gun < 0 || gun >= kGuns || level < 1) return false;
  const bool needsFury = level > 1, needsSplit = gun != ZQ_GunBase::kMainGun;
  // The violent gun accounts for one level. A shot of level 3 then needs a fury of level 2;
  // without that gun it needs one of level 3. Having had it on arrival is enough, even if it has
  // expired since.
  const int levelOfFury = level - (cameWithViolentGun_ || HasViolentGun());
  Status* fury =
      FindFor(gun, [&](int, const Status& status) { return status.level > 1 && status.level >= levelOfFury; });
  Status* split = FindFor(gun, [&](int id, const Status&) {
    return id == ZQ_GameGlobalParam::GUNBASE_TRIBLESHOT_STATUS ||
           (gun_status::IsSplit(id) && gun == ZQ_SplitGun::kLeftGun);
  });
  // KeepsPace comes last because it moves the gun's clock on when it agrees. A shot refused for
  // want of a status costs neither time nor stock, and the stocks below shrink only once
  // everything has passed.
  if ((needsFury && !fury) || (needsSplit && !split) || !KeepsPace(gun)) return false;
  if (needsFury) --fury->shotsLeft[gun];
  if (needsSplit) --split->shotsLeft[gun];
  return true;
}

template <class Suits>
Gunner::Status* Gunner::FindFor(int gun, Suits suits) {
  const auto found = std::ranges::find_if(statuses_, [&](const auto& entry) {
    return entry.second.shotsLeft[gun] > 0 && suits(entry.first, entry.second);
  });
  return found == statuses_.end() ? nullptr : &found->second;
}

bool Gunner::KeepsPace(int gun) {
  const int64_t now = int64_t{ticks_} * LocalServer::kTickMs;
  int64_t& next = nextShotAt_[gun];
  // nextShotAt_ runs ahead of play by 200 ms a shot, and may lead by one second at most before a
  // shot is refused.
  if (next > now + kJitterMs) return false;
  // An idle gun saves up no more than 30 seconds. From there it may deliver 156 shots at once: the
  // clock starts at now - 30000, and the last one passes at now + 1000.
  next = std::max(next, now - kLongestStallMs) + kLeastMsBetweenShots;
  return true;
}

void Gunner::StartStatus(int status, int seconds, int level) {
  // A status that is started again replaces the old entry, with its end, its stock and its isOver
  // mark, rather than adding to it.
  Status& started = statuses_[status] = {ticks_ + seconds * kTicksASecond, level};
  // Each barrel gets a stock of its own for the full time plus the grace. Ten seconds come to
  // 12000 ms / 200 ms, about 60 shots.
  started.shotsLeft.fill((seconds * kTicksASecond + kLateStatusTicks) * LocalServer::kTickMs / kLeastMsBetweenShots);
  for (Player* listener : player_.table->Players()) SendStatus(*listener, status, statuses_[status]);
}

void Gunner::EndStatus(int status) {
  const auto ended = statuses_.find(status);
  // The exchange makes the notice go out once, whether the status was ended early or ran out.
  if (ended == statuses_.end() || std::exchange(ended->second.isOver, true)) return;
  // An early end takes effect for HasStatus at once, and the time until erasure counts from here.
  // An end that has already passed stays as it was.
  ended->second.endsAt = std::min(ended->second.endsAt, ticks_);
  player_.table->SendFish(
      FishMsg::UDP_GUN_STATUS_DISAPPEAR_NOTICE,
      GunStatusDisappearNoticeDef{.cPos = player_.seat, .cRemoveGunStatus = static_cast<uint8_t>(status)});
}

bool Gunner::HasStatus(int status) const {
  const auto found = statuses_.find(status);
  return found != statuses_.end() && ticks_ < found->second.endsAt;
}

int Gunner::GunLevel() const {
  int highest = 1;
  for (const auto& [id, status] : statuses_) {
    if (HasStatus(id)) highest = std::max(highest, status.level);
  }
  return highest;
}

void Gunner::DescribeStatuses(Player& newcomer) const {
  for (const auto& [id, status] : statuses_) SendStatus(newcomer, id, status);
}

void Gunner::SendStatus(Player& listener, int id, const Status& status) const {
  constexpr uint8_t kFullCost = 100;
  // A newcomer hears of the time that is left, in whole seconds rounded down. An ended status, or
  // one with less than a second to go, is not sent.
  const int seconds = (status.endsAt - ticks_) / kTicksASecond;
  if (seconds <= 0) return;
  const GunStatusBits bits{.seat = player_.seat, .status = id, .gunLevel = status.level};
  listener.SendFish(
      FishMsg::UDP_GUN_STATUS_APPEAR_NOTICE,
      GunStatusAppearNoticeDef{
          .cContinuedTime = StatusDuration::Pack(seconds), .iExtraData = bits.Pack(), .cExtraDataC = kFullCost});
}

}  // namespace localserver
