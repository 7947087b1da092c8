/*
 * Hands a dead panda's extra money to the panel that shows and pays it, then runs the base drop
 * with 0, so that the base gets no amount of its own.
 */
#include "room/bosses/panda/ZQ_PandaFish.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/panda/ZQ_PandaFishPanel.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_PandaFish>(), {1577});

}  // namespace

void ZQ_PandaFish::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  bonus_endings::ShowAward(ZQ_UIMediator::Instance()->PandaFishPanel(), iExtraMoney, m_iLastBetValue, m_iDeadPos,
                           m_iFishType);
  ZQ_StandbyEffFish::HandleDrop(0);
}
