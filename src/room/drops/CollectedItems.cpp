/*
 * Gives two kinds of collected drops their look and, for achievement points, their whole course.
 * The album card builds on the base item and fills a body with the card's background, name and
 * fish. The achievement item sets its own state and is driven by Update through waiting, standing
 * and flying; a timer then ends the flight and destroys the object. Destroy also cancels that
 * timer, so the same item can be launched again.
 */
#include "room/drops/CollectedItems.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/profiles/collecting/ZQ_ArtifactProfiles.h"
#include "engine/motion/WidgetTween.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

constexpr float kTrailSeconds = 1;

void ShowFish(GameObject& body, const IllustratedCardAttribute& card) {
  body.Find<UILabel>("card_name")->SetText(card.fishName);
  UISprite& fish = *body.Find<UISprite>("fish_icn");
  // The type is text: "12" selects the atlas for 12 and the sprite "taskFish_12". Text that
  // doesn't start with a number selects the atlas for 0.
  fish.SetAtlas(ZQ_AtlasManager::GetInstance().GetTaskFishUIAtlas(std::atoi(card.fishType.c_str())));
  fish.SetSpriteName("taskFish_" + card.fishType);
}

}  // namespace

void ZQ_IllstratedItem::SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) {
  REPLACEABLE(this, generalInfo, vAimPos, parent);
  ZQ_Item::SetDropPropInfo(generalInfo, vAimPos, parent);
  // Set after the base call, so it holds whatever the base has put there.
  m_propFlayType = ZQ_GameGlobalParam::ILLUSTRATED_FLAY;
}

std::string ZQ_IllstratedItem::GetKey() const {
  REPLACEABLE(this);
  return "Illustrated_prefab";
}

void ZQ_IllstratedItem::SetProp() {
  REPLACEABLE(this);
  m_key = GetKey();
  m_dropPropObj = TakeBody(kFirstScale);
  const auto card = ZQ_ArtifactProfiles::GetIllustratedAttribute(m_iPropId);
  // An unknown card still has its body by now, so the drop can go on; the picture and name just
  // stay as the body came.
  if (!card) return;
  ShowPicture(*m_dropPropObj->Get<UISprite>(), "Illustration_yuban" + std::to_string(card->iCardColor));
  ShowFish(*m_dropPropObj, *card);
}

void ZQ_AchievementItem::SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) {
  REPLACEABLE(this, generalInfo, vAimPos, parent);
  m_iDropPropStatus = DELAY_ADD;
  m_propFlayType = ZQ_GameGlobalParam::ACHIEVEMENT_FLY;
  m_parent = &parent;
  m_vAppearPos = generalInfo.position;
  // The target is the record's EndPos, in world coordinates; vAimPos plays no part. The counters
  // below start again from zero because an item may be launched more than once.
  effectEndGlPos = generalInfo.EndPos;
  m_iPropId = generalInfo.iPropId;
  m_iPropNum = generalInfo.iPropNum;
  m_achieve_iCurReadyAppearTime = 0;
  m_achieve_iCurJumpTime = 0;
  m_achieve_m_iCurFrame = 0;
  m_bIsAlreadyCallBack = false;

  m_dropPropObj = AssetsUtil::Instantiate(GetAssetPath(), &parent);
  m_dropPropObj->SetLocalScale(Vec3(1));
  m_dropPropObj->SetLocalPosition(m_vAppearPos);
  m_dropPropObj->SetActive(false);
  m_goLight = AssetsUtil::Instantiate("eff_zhiyuan_tixing_prefab", m_dropPropObj->Find("eff_trail/trail"));
  m_goLight->ResetLocal();
}

std::string ZQ_AchievementItem::GetAssetPath() const {
  REPLACEABLE(this);
  return "achievementDropItem_prefab";
}

void ZQ_AchievementItem::Update() {
  REPLACEABLE(this);
  switch (m_iDropPropStatus) {
    case DELAY_ADD:
      // Time is counted in Updates here. A limit of 3 is met on the third, and the default 0 on
      // the first; each call handles one state, so the jump count starts with the next Update.
      if (++m_achieve_iCurReadyAppearTime < m_achieve_iReadyAppearTime) break;
      m_dropPropObj->SetActive(true);
      m_iDropPropStatus = PROP_NORMAL;
      break;
    case PROP_NORMAL:
      if (++m_achieve_iCurJumpTime < m_achieve_iItemJumpMaxTime) break;
      m_iDropPropStatus = PROP_WAIT_CLICK;
      PlayAchievementPointFlyEffect(m_dropPropObj);
      break;
    case PROP_WAIT_CLICK:
    case PROP_MOVE_TARGET:
      if (++m_achieve_m_iCurFrame >= m_achieve_iItemMaxFrame) TweenCallBack();
      break;
    default:
      break;
  }
}

void ZQ_AchievementItem::PlayAchievementPointFlyEffect(Ref<GameObject> go) {
  REPLACEABLE(this, go);
  // The status changes below, so a second call during the flight does nothing.
  if (m_iDropPropStatus != PROP_WAIT_CLICK || go != m_dropPropObj) return;
  CancelFlight();
  m_iDropPropStatus = PROP_MOVE_TARGET;
  const Ref<GameObject> end = go->Find("End");
  const Ref<GameObject> trail = go->Find("eff_trail");
  end->SetPosition(effectEndGlPos);
  // Placing End in the world and reading its local position turns the target into the coordinates
  // that the tween works in. This comes before the trail is activated, so it doesn't set out for
  // an old target.
  trail->Get<PositionTween>()->to = end->LocalPosition();
  trail->SetActive(true);
  m_flyEventId = TimerManager::GetInstance().AddEvent({this, &ZQ_AchievementItem::EndFlight}, kTrailSeconds);
}

void ZQ_AchievementItem::EndFlight() {
  // The timer has fired, so its id is dropped before Destroy would try to cancel it.
  m_flyEventId = -1;
  PlaySound("zq_ruby");
  Destroy();
}

void ZQ_AchievementItem::CancelFlight() {
  if (m_flyEventId != -1) TimerManager::GetInstance().CancelEvent(std::exchange(m_flyEventId, -1));
}

void ZQ_AchievementItem::Destroy() {
  REPLACEABLE(this);
  // A timer left running would end the next flight of this item too early.
  CancelFlight();
  if (m_dropPropObj) m_dropPropObj->Destroy();
  m_iDropPropStatus = DESTROY;
}
