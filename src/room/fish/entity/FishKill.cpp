/*
 * Copies the seat, bet and shot of a fish's last hit, with the dead info for its ids, so that
 * ownership and drops are worked out from the copy and not from the table's current state.
 */
#include "room/fish/entity/FishKill.h"

#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/fish/FishDrops.h"
#include "room/fish/IFishEntity.h"

void FishKill::RecordKillOf(IFishEntity& fish) {
  const ZQ_GameTableItem& table = *fish.TableItem();
  const FishEntityData data = fish.GetFishEntityData();
  _lastPos = table.m_iLastPos;
  _lastBetValue = table.m_iLastBetValue;
  _shotID = table.m_iLastShotId;
  _deadInfo = fish_drops::LastKillOf(data.MainID, data.SubID);
}

bool FishKill::IsOwnKill() const {
  const Ref<ZQ_GamePlayerNode> me = GDUtil::GamePlayerNode();
  return me && me->m_iTableNumExtra == _lastPos;
}

void FishKill::DropItemsOf(IFishEntity& fish, Vec3 at) const {
  // The exchange empties the fish's own list, so a second call for it doesn't drop the extras
  // again.
  fish_drops::DropItems(_deadInfo, std::exchange(fish.GetExtraDropList(), {}),
                        {at, _lastPos, _shotID, fish.GetFishEntityData().FishID}, _lastBetValue);
}
