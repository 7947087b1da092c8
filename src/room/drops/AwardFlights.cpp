// How the shown awards fly to the own seat.
#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/OwnDrop.h"
#include "trade/awards/AwardHelpers.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/awards/ZQ_LbGetAwardPanel.h"

using namespace awards;

// The shorter list sets the end, so an id without a number is passed over. A gun or wing flies as
// a single piece, whatever its number says.
void ZQ_GetAwardPanel::FlyInRoom() {
  for (size_t i = 0; i < std::min(m_awardIds.size(), m_awardNums.size()); ++i) {
    if (FliesToSeat(m_awardIds[i]))
      addPropGeneralInfo(m_awardIds[i], IsGunOrWing(m_awardIds[i]) ? 1 : m_awardNums[i], PlaceOfItem(i));
  }
}

void ZQ_GetAwardPanel::addPropGeneralInfo(int propId, int64_t propNum, Vec3 startPos) {
  REPLACEABLE(propId, propNum, startPos);
  const std::shared_ptr<PropGeneralInfo> drop = NewOwnDrop(propId, propNum, startPos);
  drop->m_bIsShowInUI = drop->m_bIsFromInfull = true;
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
}

void ZQ_LbGetAwardPanel::FlyInRoom() {
  // The ids alone set the end, so m_iAwardNum and sprPos must reach as far as the last id that
  // flies.
  for (size_t i = 0; i < m_iAwardId.size(); ++i) {
    if (FliesToSeat(m_iAwardId[i]))
      addPropGeneralInfo(m_iAwardId[i], IsGunOrWing(m_iAwardId[i]) ? 1 : m_iAwardNum[i], sprPos[i]);
  }
}

void ZQ_LbGetAwardPanel::addPropGeneralInfo(int propId, int64_t propNum, Vec3 startPos) {
  REPLACEABLE(this, propId, propNum, startPos);
  // The lasting gun is held to one piece here as well, so this holds for callers other than
  // FlyInRoom. Unlike the other panel's records, these don't get m_bIsShowInUI set here.
  const std::shared_ptr<PropGeneralInfo> drop = NewOwnDrop(propId, propId == kLastingGun ? 1 : propNum, startPos);
  drop->m_bIsFromInfull = true;
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
}
