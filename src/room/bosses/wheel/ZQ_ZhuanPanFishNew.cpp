/*
 * Lifts the wheel fish's body in one type of room, and hands its kill to the UI when it dies. The
 * base class handles the death first; the kill record is taken after that.
 */
#include "room/bosses/wheel/ZQ_ZhuanPanFishNew.h"

#include "data/FishMetaInfo.h"
#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ZhuanPanFishNew>(), {178});

constexpr Vec3 kAboveTheRuins{0, 4, 0};

}  // namespace

bool ZQ_ZhuanPanFishNew::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_SpecialAnimatedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  const Ref<GameObject> root = m_pFishBodyInfo->Find("root");
  // This replaces the root's local position and does not add to it. A body without a root stays as
  // it is.
  if (root && ZQ_GlobalData::m_serverRoomType == ROOM_RUIN_PALACE) root->SetLocalPosition(kAboveTheRuins);
  return true;
}

void ZQ_ZhuanPanFishNew::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  ZQ_SpecialAnimatedFish::Dead(bMan, iExtraMoney, iDeadDelay);
  // Without a kill record the UI is not told.
  if (const auto kill = TakeKillRecord()) ZQ_UIMediator::Instance()->HandleSpecialFishInfo(kill);
}

void ZQ_ZhuanPanFishNew::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  // The base gets 0 in place of the amount, since the wheel pays the win.
  ZQ_SpecialAnimatedFish::HandleDrop(0);
}
