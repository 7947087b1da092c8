#include "room/fish/entity/FishKill.h"

#include "net/session/GDUtil.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/fish/FishDrops.h"
#include "room/fish/IFishEntity.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"

namespace {

constexpr Vec3 kExtraDropOffsets[] = {{50, -100, 0}, {-100, 0, 0}, {-50, 100, 0}, {-50, -100, 0}};

}  // namespace

void FishKill::RecordKillOf(IFishEntity& fish) {
  const ZQ_GameTableItem& table = *fish.TableItem();
  const FishEntityData data = fish.GetFishEntityData();
  _lastPos = table.m_iLastPos;
  _lastBetValue = table.m_iLastBetValue;
  _shotID = table.m_iLastShotId;
  _deadInfo = {};
  for (const LogicFishDeadInfo& kill : table.m_lisLastDeadFishInfo) {
    if (kill.iMainID == data.MainID && kill.iSubID == data.SubID) _deadInfo = kill;
  }
}

bool FishKill::IsOwnKill() const {
  const Ref<ZQ_GamePlayerNode> me = GDUtil::GamePlayerNode();
  return me && me->m_iTableNumExtra == _lastPos;
}

void FishKill::DropItemsOf(IFishEntity& fish, Vec3 at) const {
  const int type = fish.GetFishEntityData().FishID;
  const fish_drops::Source source{at, _lastPos, _shotID, type};
  fish_drops::QueueItemsOf(_deadInfo, source);
  AnnounceGunBase(type, _deadInfo.iPropOneId, _deadInfo.iPropOneNum);
  AnnounceGunBase(type, _deadInfo.iPropTwoId, _deadInfo.iPropTwoNum);

  const std::vector<LogicFishExtraDropInfo> extras = std::exchange(fish.GetExtraDropList(), {});
  for (size_t i = 0; i < extras.size(); ++i) {
    const LogicFishExtraDropInfo& extra = extras[i];
    const Vec3 offset = i < std::size(kExtraDropOffsets) ? kExtraDropOffsets[i] : Vec3(0);
    fish_drops::Queue(
        fish_drops::NewItem({at, extra.iPos, _shotID, type}, offset, extra.iPropID, extra.iPropNum, extra.iClickID));
    AnnounceGunBase(type, extra.iPropID, extra.iPropNum);
  }
}

void FishKill::AnnounceGunBase(int fishType, int propId, int count) const {
  if (IsOwnKill()) fish_drops::AnnounceProp(fishType, _lastBetValue, propId, count);
}
