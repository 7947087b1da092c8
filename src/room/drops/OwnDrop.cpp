/*
 * Fills a pooled drop record for the player's own seat, with separate settings for gold and for
 * other props.
 */
#include "room/drops/OwnDrop.h"

#include "data/profiles/ZQ_PropManage.h"
#include "models/room/Me.h"
#include "room/ZQ_GameContain.h"

std::shared_ptr<PropGeneralInfo> NewOwnDrop(int propId, int64_t count, Vec3 from) {
  constexpr int kShotIdOfGold = 300, kNone = -1;
  const bool isGold = propId == ZQ_PropManage::g_iVoskPoint;
  // The record may hold an earlier drop; assigning the whole struct below returns the fields not
  // named there to their defaults.
  const std::shared_ptr<PropGeneralInfo> drop = ZQ_GameContain::Instance()->GetIdlePropGeneral();
  *drop = {.position = from,
           .iPos = room::OwnSeat(),
           .iPropId = propId,
           .iPropNum = count,
           .iShotId = isGold ? kShotIdOfGold : kNone,
           .iClickId = kNone,
           .iBetValue = isGold ? 1 : 0,
           .m_bDisplayGoldNum = false,
           .m_bIsDelayShow = isGold};
  return drop;
}
