/*
 * Flies a trail of light from the place of the award to a given end. SetDropPropInfo builds a
 * hidden body, and Update steps it through the stages of ZQ_Item::Advance. Once the body has
 * rested, PlayAchievementPointFlyEffect starts the trail and a timer for FadeOut. The item itself
 * ends when Advance has counted its last step.
 */
#include "lobby/drops/ZQ_AchievementItem.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "engine/motion/Tint.h"
#include "engine/motion/WidgetTween.h"
#include "engine/reflect/Replaceable.h"
#include "models/lobby/ZQ_LBGlobalParam.h"

namespace Drops {
namespace {

constexpr float kTrailSeconds = 0.5f;
constexpr const char* kTrailLights[] = {"eff_trail/trail/star2", "eff_trail/trail/glow"};

}  // namespace

void ZQ_AchievementItem::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent,
                                         Vec3 aimPos) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent, aimPos);
  ZQ_PropBase::SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  m_iDropPropStatus = DELAY_ADD;
  m_propFlayType = ZQ_LBGlobalParam::ACHIEVEMENT_FLY;
  // The aim is given in the parent's space and kept in the world's, because the flight later needs
  // it in the body's space.
  effectEndGlPos = parent.PointToWorld(aimPos);
  m_bIsAlreadyCallBack = false;
  m_achieve_iCurReadyAppearTime = 0;
  m_achieve_iCurJumpTime = 0;
  m_achieve_m_iCurFrame = 0;

  m_dropPropObj = NewBody(vAppearPos, 1);
  m_goLight = AssetsUtil::Instantiate("eff_zhiyuan_tixing_prefab", m_dropPropObj->Find("eff_trail/trail"));
  m_goLight->ResetLocal();
  m_dropPropObj->SetActive(false);
}

std::string ZQ_AchievementItem::GetAssetPath() const {
  REPLACEABLE(this);
  return "achievementDropItem_prefab";
}

void ZQ_AchievementItem::Update() {
  REPLACEABLE(this);
  // With the default lengths of 0, the first step shows the body and the second starts the flight;
  // 20 more steps end it.
  const bool hasRested =
      Advance({m_achieve_iCurReadyAppearTime, m_achieve_iReadyAppearTime},
              {m_achieve_iCurJumpTime, m_achieve_iItemJumpMaxTime}, {m_achieve_m_iCurFrame, m_achieve_iItemMaxFrame});
  if (hasRested) PlayAchievementPointFlyEffect(m_dropPropObj);
}

void ZQ_AchievementItem::PlayAchievementPointFlyEffect(Ref<GameObject> go) {
  REPLACEABLE(this, go);
  if (m_iDropPropStatus != PROP_WAIT_CLICK || go != m_dropPropObj) return;
  m_iDropPropStatus = PROP_MOVE_TARGET;
  const Ref<GameObject> end = go->Find("End");
  const Ref<GameObject> trail = go->Find("eff_trail");
  // Placing End in the world and reading its local position converts the aim into the space in
  // which the trail moves.
  end->SetPosition(effectEndGlPos);
  PositionTween& flight = *trail->Get<PositionTween>();
  flight.to = end->LocalPosition();
  flight.duration = kTrailSeconds;
  trail->SetActive(true);
  TimerManager::GetInstance().AddEvent({this, &ZQ_AchievementItem::FadeOut}, kTrailSeconds);
}

void ZQ_AchievementItem::FadeOut() {
  // The timer may fire when the body is already gone.
  if (!m_dropPropObj) return;
  for (const char* light : kTrailLights) m_dropPropObj->Find(light)->SetActive(false);
  m_goLight->SetActive(false);
  PlaySound("zq_ruby");
  SetAlphaOf(*m_dropPropObj, 0);
}

void ZQ_AchievementItem::Destroy() {
  REPLACEABLE(this);
  ZQ_PropBase::Destroy();
  // The light hangs below the body, so dropping the reference is enough here.
  m_goLight = nullptr;
}

}  // namespace Drops
