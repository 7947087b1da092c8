/*
 * Answers the kill of a peach tree. With a known killer the prize goes to the panel, which reports
 * the end of the show when it pays; without one no panel opens, so the end is reported here at
 * once.
 */
#include "room/bosses/peachtree/ZQ_PanTaoTreeFish.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "room/bosses/peachtree/ZQ_PanTaoTreePanel.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_PanTaoTreeFish>(), {182});

}  // namespace

void ZQ_PanTaoTreeFish::HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!ZQ_FishContain::m_instance->KillerOf(m_iMainID, m_iDeadPos)) {
    return ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(m_iFishType, m_iMainID);
  }
  ZQ_UIMediator::Instance()->PanTaoTreePanel()->ShowPanel(info->notice.iTotalBet, info->notice.iShotBet, m_iDeadPos,
                                                          m_iFishType, m_iMainID, m_iSubID);
}
