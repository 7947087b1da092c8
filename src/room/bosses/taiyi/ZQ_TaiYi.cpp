/*
 * Hands a dead Taiyi's prize to the panel, which pays it when its show ends, and holds a camera
 * event for that time.
 */
#include "room/bosses/taiyi/ZQ_TaiYi.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "room/bosses/taiyi/ZQ_TaiyiPanel.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_TaiYi>(), {1527});

}  // namespace

void ZQ_TaiYi::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  const Ref<ZQ_TaiyiPanel> panel = ZQ_UIMediator::Instance()->TaiyiPanel();
  if (!panel) return ZQ_SpecialAnimatedFish::HandleDrop(iExtraMoney);
  CameraEvent(true, false);
  // Must precede GetAward: AddCallBack pays off whatever award is running, which would otherwise
  // be this one.
  panel->AddCallBack({this, [this] { CameraEvent(false, false); }});
  panel->GetAward(m_pFishBodyInfo->Parent(), iExtraMoney, m_iLastBetValue, m_iDeadPos, m_iFishType);
  // The base gets 0 because the panel pays the prize.
  ZQ_SpecialAnimatedFish::HandleDrop(0);
}
