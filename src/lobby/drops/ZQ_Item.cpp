/*
 * Shows a won prop in the lobby, lets it rest and flies it to its aim. SetDropPropInfo builds a
 * hidden body and resets the counters; Update then moves the status on through Advance, from
 * hidden to resting to flying. PickUp starts the flight, and TweenCallBack ends it through
 * Destroy. Subclasses keep this path and change the prefab, the aim or the counters.
 */
#include "lobby/drops/ZQ_Item.h"

#include "assets/AssetsUtil.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/motion/Moves.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "trade/awards/AwardHelpers.h"
#include "ui/kit/PropSlots.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace Drops {
namespace {

using Props = ZQ_PropManage;

// Stages are counted in calls of Update, not in seconds; AddWaitClickTime converts with this rate.
constexpr int kStepsPerSecond = 20;
constexpr int kIconSize = 90;
constexpr float kFirstScale = 0.1f;
constexpr float kSwell = 1.2f;
constexpr float kFlightDelay = 0.3f;
constexpr float kFlightSeconds = 0.8f;
constexpr Vec2 kGunPlace{-200, -320};
constexpr Vec2 kCardPlace{65, -300};

}  // namespace

void ZQ_Item::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent);
  ZQ_PropBase::SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  m_iDropPropStatus = DELAY_ADD;
  m_propFlayType = ZQ_LBGlobalParam::GUN_FLAY;
  m_dropPropObj = NewBody(vAppearPos, kFirstScale);
  AddShowTween();
  AddLight();
  AimAt(kGunPlace);

  m_bIsAlreadyCallBack = false;
  m_iCurJumpTime = 0;
  m_iCurFrame = 0;
  // Starts the counter at its end, so that the first Update already shows the body.
  m_iCurReadyAppearTime = m_iReadyAppearTime;
  m_dropPropObj->SetActive(false);
}

Ref<GameObject> ZQ_Item::NewBody(Vec3 place, float scale) const {
  const Ref<GameObject> body = AssetsUtil::Instantiate(GetAssetPath(), m_parent);
  body->SetLayerOfTree(m_parent->layer);
  // ShowIcon needs the child Sprite_Prop, so a subclass whose body has no icon returns false from
  // NeedSetProp.
  if (NeedSetProp()) ShowIcon(*body);
  body->SetLocalPosition(place);
  body->SetLocalScale(Vec3(scale));
  body->SetActive(true);
  return body;
}

void ZQ_Item::ShowIcon(GameObject& body) const {
  UISprite& icon = *body.Find<UISprite>("Sprite_Prop");
  const std::string name = GetSpriteName();
  icon.SetAtlas(ZQ_AtlasManager::GetInstance().GetPropAtlas(name));
  icon.SetSpriteName(name);
  icon.SetSize(kIconSize, kIconSize);

  UILabel& level = *body.Find<UILabel>("Sprite_Prop/Label_Skill");
  level.gameObject->SetActive(Props::isBook(m_iPropId));
  level.SetText(Props::getBookLevel(m_iPropId));
}

void ZQ_Item::AddLight() {
  m_goLight = AssetsUtil::Instantiate("eff_zhiyuan_tixing_prefab", m_dropPropObj);
  m_goLight->SetLayerOfTree(m_dropPropObj->layer);
  // A scale of 0 means that none is known yet. The first light's own scale is then kept for the
  // later ones.
  if (m_goLightScale == Vec3(0)) m_goLightScale = m_goLight->LocalScale();
  m_goLight->SetLocalPosition(Vec3(0));
  m_goLight->SetLocalScale(m_goLightScale);
  m_goLight->SetActive(true);
}

void ZQ_Item::AddShowTween() {
  REPLACEABLE(this);
  Moves::PunchPosition(*m_dropPropObj, {0, 0.3f, 0}, {.time = 1.5f});
  Moves::ScaleAdd(*m_dropPropObj, m_globalScale, {.time = 1});
}

std::string ZQ_Item::GetAssetPath() const {
  REPLACEABLE(this);
  return "DropItem_prefab";
}

std::string ZQ_Item::GetSpriteName() const {
  REPLACEABLE(this);
  return Props::IsCouponsProp(m_iPropId) ? "coupon" : DropPicture(m_iPropId);
}

// Moves on by one step and returns true just once, on the step that ends the rest, so that the
// caller can start its flight. A stage of length 0 still takes one step.
bool ZQ_Item::Advance(Stage hidden, Stage resting, Stage flying) {
  switch (m_iDropPropStatus) {
    case DELAY_ADD:
      if (++hidden.steps < hidden.length) break;
      m_dropPropObj->SetActive(true);
      m_iDropPropStatus = PROP_NORMAL;
      break;
    case PROP_NORMAL:
      if (++resting.steps < resting.length) break;
      m_iDropPropStatus = PROP_WAIT_CLICK;
      return true;
    case PROP_WAIT_CLICK:
    case PROP_MOVE_TARGET:
      // Ends the item by count even if no tween reports its arrival.
      if (++flying.steps >= flying.length) TweenCallBack();
      break;
    default:
      break;
  }
  return false;
}

void ZQ_Item::Update() {
  REPLACEABLE(this);
  const bool hasRested = Advance({m_iCurReadyAppearTime, m_iReadyAppearTime}, {m_iCurJumpTime, m_iItemJumpMaxTime},
                                 {m_iCurFrame, m_iItemMaxFrame});
  if (hasRested) PickUp(m_dropPropObj);
}

void ZQ_Item::AddWaitClickTime(int delay) {
  REPLACEABLE(this, delay);
  // Pushes the count below its present value: a delay of 2 takes off 40 steps, which the flying
  // stage has to make up before it ends.
  m_iCurFrame -= delay * kStepsPerSecond;
}

void ZQ_Item::PickUp(Ref<GameObject> go) {
  REPLACEABLE(this, go);
  // The status lets the first call through and turns later ones away, so the flight can't start
  // twice.
  if (m_iDropPropStatus != PROP_WAIT_CLICK || go != m_dropPropObj) return;
  m_iDropPropStatus = PROP_MOVE_TARGET;
  MoveTarget(0);
}

void ZQ_Item::MoveTarget(float fAddDelay) {
  REPLACEABLE(this, fAddDelay);
  m_iDropPropStatus = PROP_MOVE_TARGET;
  // The swelling takes 0.3 seconds and the flight waits as long, so one ends as the other begins.
  // Without an added delay the body arrives after 0.3 + 0.8 = 1.1 seconds.
  SwellAndFly(*m_dropPropObj, 0, fAddDelay + kFlightDelay, {this, &ZQ_Item::TweenCallBack});
}

void ZQ_Item::SwellAndFly(GameObject& body, float swellDelay, float flightDelay, Action onArrival) const {
  Moves::ScaleTo(body, body.LocalScale() * kSwell, {.time = 0.3f, .delay = swellDelay});
  Moves::MoveTo(body, m_vAimPos,
                {.time = kFlightSeconds, .delay = flightDelay, .ease = Ease::InBack, .space = Space::Local});
  // Shrinks the body over the same time as the move. The arrival is reported from this tween
  // alone, so it comes once per body.
  Moves::ScaleTo(
      body, m_globalLastScale,
      {.time = kFlightSeconds, .delay = flightDelay, .ease = Ease::Linear, .onComplete = std::move(onArrival)});
}

void ZQ_Item::TweenCallBack() {
  REPLACEABLE(this);
  // Both the tween and the step count of Advance can get here; the flag lets the first one destroy
  // the item.
  if (!std::exchange(m_bIsAlreadyCallBack, true)) Destroy();
}

void ZQ_Item::Destroy() {
  REPLACEABLE(this);
  if (m_goLight) m_goLight->Destroy();
  m_goLight = nullptr;
  // Stops the body's moves before the base class lets go of it.
  if (m_dropPropObj) RestItem(*m_dropPropObj);
  ZQ_PropBase::Destroy();
}

void ZQ_Item::RestItem(GameObject& go) {
  REPLACEABLE(this, go);
  Moves::StopBelow(go);
  go.SetLocalScale(m_globalScale);
}

void ZQ_IllustratedItem::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent);
  ZQ_Item::SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  // Type and aim are set after the base call, which would otherwise overwrite them with those of a
  // gun.
  m_propFlayType = ZQ_LBGlobalParam::CARD_FLAY;
  AimAt(kCardPlace);
  awards::FillCard(*m_dropPropObj, iPropId);
}

std::string ZQ_IllustratedItem::GetAssetPath() const {
  REPLACEABLE(this);
  return "IllustratedCardItem_prefab";
}

}  // namespace Drops
