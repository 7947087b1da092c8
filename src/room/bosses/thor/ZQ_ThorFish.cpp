#include "room/bosses/thor/ZQ_ThorFish.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "room/bonus/thor/ZQ_SmallThorPanel.h"
#include "room/bonus/thor/ZQ_ThorPanel.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ThorFish>(), {1517});

}  // namespace

void ZQ_ThorFish::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  if (IsKilledByMe()) {
    ui.ThorPanel()->GetAward(iExtraMoney, m_iLastBetValue, m_iDeadPos, m_iFishType);
  } else {
    ui.SmallThorPanel()->ShowWait(m_iDeadPos);
  }
  ZQ_StandbyEffFish::HandleDrop(0);
}
