#include "localserver/room/play/Gunner.h"

#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/rules/Guns.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/forge/Forging.h"
#include "localserver/room/play/Sea.h"
#include "localserver/room/session/RoomRules.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/StatusBits.h"
#include "net/records/room/WeaponRecords.h"

namespace localserver {

namespace {

constexpr int kShotLifeTicks = 60 * kTicksASecond;   // no client keeps a bullet so long
constexpr int kLateStatusTicks = 2 * kTicksASecond;  // a client counts from when it heard of the status

}  // namespace

std::vector<UdpShotDeadFishInfoDef> ReadFish(RecordReader& rest) {
  std::vector<UdpShotDeadFishInfoDef> fish;
  while (const auto next = rest.TryRead<UdpShotDeadFishInfoDef>()) fish.push_back(*next);
  return fish;
}

void Gunner::Tick() {
  if (++ticks_ % kTicksASecond != 0) return;
  std::erase_if(shots_, [&](const auto& shot) { return ticks_ > shot.second.firedAt + kShotLifeTicks; });
  EndLateStatuses();
  if (player_.fishLink) SendHeartbeat();
}

// A client on a slow machine counts too slowly, and would otherwise be shown out for a lock that it shouldn't have.
void Gunner::EndLateStatuses() {
  std::vector<int> late;
  for (const auto& [id, status] : statuses_) {
    if (ticks_ > status.endsAt + kLateStatusTicks) late.push_back(id);
  }
  for (const int id : late) EndStatus(id);
}

void Gunner::SendHeartbeat() {
  player_.SendFish(
      FishMsg::HEART_BEAT_NOTICE_MSG,
      UdpHeartBeatNoticeDef{.iFrameInServer = static_cast<uint16_t>(player_.table->Get<Sea>().Frame()),
                            .cLockStatus = statuses_.contains(ZQ_GameGlobalParam::GUNBASE_LOCKFISH_STATUS)});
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
  const auto shot = shots_.extract(shotId);
  return shot ? std::optional(shot.mapped().shot) : std::nullopt;
}

void Gunner::StartStatus(int status, int seconds, int level) {
  statuses_[status] = {ticks_ + seconds * kTicksASecond, level};
  for (Player* listener : player_.table->Players()) SendStatus(*listener, status, statuses_[status]);
}

void Gunner::EndStatus(int status) {
  if (statuses_.erase(status) == 0) return;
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
  const int seconds = (status.endsAt - ticks_) / kTicksASecond;
  if (seconds <= 0) return;
  const GunStatusBits bits{.seat = player_.seat, .status = id, .gunLevel = status.level};
  listener.SendFish(
      FishMsg::UDP_GUN_STATUS_APPEAR_NOTICE,
      GunStatusAppearNoticeDef{
          .cContinuedTime = StatusDuration::Pack(seconds), .iExtraData = bits.Pack(), .cExtraDataC = kFullCost});
}

}  // namespace localserver
