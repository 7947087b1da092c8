/*
 * Tells guns and wings from other awards, and fills in the drop that carries an award from a panel
 * to the player's own seat. The drop object is borrowed from the room's idle ones, so DropOf needs
 * a room and a player with a seat.
 */
#include "lobby/awards/AwardHelpers.h"

#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/PropGeneralInfo.h"

namespace awards {

bool IsGunOrWing(int id) { return ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(id) || ZQ_WingProfiles::GetWingAttri(id); }

std::shared_ptr<PropGeneralInfo> DropOf(int propId, int64_t count, Vec3 from) {
  constexpr int kShotIdOfGold = 300;
  constexpr int kNone = -1;
  const std::shared_ptr<PropGeneralInfo> drop = ZQ_GameContain::Instance()->GetIdlePropGeneral();
  drop->position = from;
  drop->iPos = GDUtil::myPlay()->m_iTableNumExtra;
  drop->iPropId = propId;
  drop->iPropNum = count;
  drop->iClickId = kNone;
  drop->m_bDisplayGoldNum = false;
  // Gold travels with a shot id and a bet of 1, while other props carry no shot.
  if (propId == ZQ_PropManage::g_iVoskPoint) {
    drop->iShotId = kShotIdOfGold;
    drop->iBetValue = 1;
  } else {
    drop->iShotId = kNone;
    drop->m_bIsDelayShow = false;
    drop->m_bIsFromInfull = true;
  }
  return drop;
}

}  // namespace awards
