/*
 * Hands the win of a dead thunder god on by one of three routes: a waiting display at another
 * killer's seat, the prize panel for one's own kill, or, if there is no such panel, a broadcast
 * and the wheel.
 */
#include "room/bosses/thor/ZQ_ThorFish.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/thor/ZQ_SmallThorPanel.h"
#include "room/bonus/thor/ZQ_ThorPanel.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ThorFish>(), {1517});

}  // namespace

void ZQ_ThorFish::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  if (!IsKilledByMe()) {
    ui.SmallThorPanel()->ShowWait(m_iDeadPos);
  } else if (const Ref<ZQ_ThorPanel> panel = ui.ThorPanel()) {
    panel->GetAward(iExtraMoney, m_iLastBetValue, m_iDeadPos, m_iFishType);
  } else {
    ui.SendKillSpecialFishResultBroadcast(iExtraMoney, m_iLastBetValue, m_iFishType, m_iMainID);
    bonus_endings::PayWithWheel(iExtraMoney, m_iLastBetValue, m_iDeadPos, m_iFishType);
  }
  // The base gets zero, since the branches above have already dealt with the money.
  ZQ_StandbyEffFish::HandleDrop(0);
}
