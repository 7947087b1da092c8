/*
 * Implements the table's lookups and keeps track of gold won by the player's own nets until it has
 * been shown. Winning stores a time and an amount under the net's id, showing reduces the amount,
 * and a periodic check announces what is left after the waiting time. The two maps behind this
 * must gain and lose their entries together. The rest classifies fish, answers questions about
 * bets and draws the hops of a serial bomb.
 */
#include "models/room/ZQ_GameTableItem.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/core/Random.h"
#include "engine/core/SpareEntries.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/BetLadder.h"
#include "models/room/FishSocket.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameFishData.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"

namespace {

constexpr int kRepairAfterMs = 5000;
constexpr int kNetLevel = 6;
constexpr int kLeastGourdFishScore = 100;

SpareEntries<int, int64_t> spareNetEntries;

}  // namespace

ZQ_GameTableItem::ZQ_GameTableItem() : m_fishSpeStatusData(std::make_shared<ZQ_GameFishData>()) { REPLACEABLE(this); }

Ref<ZQ_GamePlayerNode> ZQ_GameTableItem::PlayerAt(int seat) const {
  return IsRoomSeat(seat) ? AtServerSeat(seat).As<ZQ_GamePlayerNode>() : nullptr;
}

void ZQ_GameTableItem::RepairNet(int netId) {
  const auto found = m_lisMyselfNetGold.find(netId);
  if (found != m_lisMyselfNetGold.end() && found->second != 0) {
    // Raised before the entry goes. The removal afterwards is by id and not by iterator, so it
    // still works if a listener has already changed the map.
    room::Raise(MYSELF_NET_REPAIR_GOLD, found->second);
  }
  ForgetNet(netId);
}

// Clears both maps, as the check walks the times while the reduction needs an entry in each.
void ZQ_GameTableItem::ForgetNet(int netId) {
  spareNetEntries.Erase(m_lisMyselfNetExplosionTime, netId);
  spareNetEntries.Erase(m_lisMyselfNetGold, netId);
}

void ZQ_GameTableItem::AddNetExplosionGold(int iNetId, int64_t iGoldNum) {
  REPLACEABLE(this, iNetId, iGoldNum);
  if (iGoldNum < 1) return;
  // A net id may come again with gold outstanding: if net 7 still has 300 and wins 500, the 300 is
  // announced before 500 replaces it.
  RepairNet(iNetId);
  spareNetEntries.Set(m_lisMyselfNetExplosionTime, iNetId, RoomNowMs());
  spareNetEntries.Set(m_lisMyselfNetGold, iNetId, iGoldNum);
}

void ZQ_GameTableItem::ReduceNetExplosionGold(int iNetId, int64_t iGoldNum) {
  REPLACEABLE(this, iNetId, iGoldNum);
  const auto found = m_lisMyselfNetGold.find(iNetId);
  if (found == m_lisMyselfNetGold.end() || !m_lisMyselfNetExplosionTime.contains(iNetId)) return;
  found->second -= iGoldNum;
  // With 500 stored, showing 200 leaves 300; showing 300 more, or anything above, drops the net
  // without an announcement.
  if (found->second < 1) ForgetNet(iNetId);
}

void ZQ_GameTableItem::CheckNetExplosionGold() {
  REPLACEABLE(this);
  const int64_t now = RoomNowMs();
  m_lisReadyRepairNet.clear();
  // Only collects the ids, because RepairNet erases from this very map and would break the loop.
  for (const auto& [netId, wonAt] : m_lisMyselfNetExplosionTime) {
    if (static_cast<int>(now - wonAt) >= kRepairAfterMs) m_lisReadyRepairNet.push_back(netId);
  }
  for (const int netId : std::vector(m_lisReadyRepairNet)) RepairNet(netId);  // a listener may come back here
}

int ZQ_GameTableItem::GetGunShotNetLevel(uint32_t iCurBets) const {
  REPLACEABLE(this, iCurBets);
  return kNetLevel;
}

uint32_t ZQ_GameTableItem::GetMaxMultiplyPower() const {
  REPLACEABLE(this);
  // The filter accepts every bet, so this is the top of the ladder, or 0 if the ladder offers
  // none.
  return BetLadder::OfRooms().HighestOffered([](int) { return true; }).value_or(0);
}

bool ZQ_GameTableItem::ShotsAreFree() const {
  return m_iSpecialSceneStatus != 0 && GDUtil::GameGlobalParam()->IsPowerRoom();
}

bool ZQ_GameTableItem::IsAwardFish(int iFishType) const {
  REPLACEABLE(this, iFishType);
  return std::ranges::find(m_listAwardFishID, iFishType) != m_listAwardFishID.end();
}

bool ZQ_GameTableItem::IsGourdReleaseFish(int iFishType) const {
  REPLACEABLE(this, iFishType);
  // Outside the party room no fish counts, whatever its score; a fish without configuration
  // doesn't either.
  if (ZQ_GlobalData::m_serverRoomType != ROOM_PARTY) return false;
  const auto fish = TbFishBaseConfig::Instance->GetOrDefault(iFishType);
  return fish && fish->Score >= kLeastGourdFishScore;
}

void ZQ_GameTableItem::GetSerialBombPos() {
  REPLACEABLE(this);
  Log::Warning("爆炸次数：{}", m_iSerialBombCount);
  // Limits the hops to the array's seven places. Entries past the last hop keep their old values.
  const int hops = std::min<int>(m_iSerialBombCount, m_iSerialBombPos.size());
  int previous = -1;
  for (int hop = 0; hop < hops; ++hop) {
    const int drawn = Random::Range(0, kSeats);
    // Two hops in a row never land on the same seat: a 3 drawn after a 3 becomes (3 + 1) % 4 = 0.
    // The initial -1 leaves the first draw as it is.
    previous = m_iSerialBombPos[hop] = drawn == previous ? (drawn + 1) % kSeats : drawn;
    Log::Info("所有随机数值{}", previous);
  }
}
