/*
 * Shows a stack of props as one body plus copies, and keeps them together while they appear, fly
 * and fade. SetDropPropInfo makes the copies hidden, and the first Update that finds PROP_NORMAL
 * reveals them. MoveTarget sends off the copies and the body; the body's arrival counts for the
 * drop, while a copy's arrival only hides a copy. Destroy just sets SOON_DESTROY, after which
 * Update fades the pictures until RealyDestroy gives them back. ZQ_RedGem and ZQ_Porp_GunBase
 * supply look and timing through SubPropInit and SubMoveTarget.
 */
#include "room/drops/ZQ_MultiItem.h"

#include "app/sound/PlaySound.h"
#include "engine/core/Random.h"
#include "engine/motion/Moves.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "room/ZQ_GameContain.h"
#include "room/net/ZQ_MusicMediator.h"

namespace {

constexpr float kFirstScaleOfCopy = 0.01f;
constexpr float kSwell = 1.2f;

void Dim(GameObject& picture, float by) {
  UISprite& sprite = *picture.Get<UISprite>();
  sprite.SetAlpha(std::max(sprite.Alpha() - by, 0.f));
}

}  // namespace

void ZQ_MultiItem::SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) {
  REPLACEABLE(this, generalInfo, vAimPos, parent);
  ZQ_Item::SetDropPropInfo(generalInfo, vAimPos, parent);
  // The container files a finished drop under this type. A subclass must set its own after this
  // call, or the drop would later be handed out as another class.
  m_propFlayType = ZQ_GameGlobalParam::MULTI_ITEM_FLAY;
  m_bAlreadyActive = false;
  m_iCurSoonDestroyIndex = 0;
  m_iGetPosIndex = 0;
  m_lisDropPropObjects.clear();
  // The body is one of the pictures: with the default limit of 9, 5 props make 4 copies, 30 make
  // 9, and 1 makes none.
  for (int i = 0; i < m_iMaxShowItem && i < m_iPropNum - 1; ++i) AddCopy();
}

void ZQ_MultiItem::AddCopy() {
  const Ref<GameObject> copy = TakeBody(kFirstScaleOfCopy);
  ShowIcon(*copy);
  copy->SetLocalPosition(ScatteredPlace(m_iRangeRadius));
  SubPropInit(*copy);
  if (m_bSelf) m_lisLight.push_back(AddLight(*copy));
  m_lisDropPropObjects.push_back(copy);
  copy->SetActive(false);
}

void ZQ_MultiItem::Update() {
  REPLACEABLE(this);
  ZQ_Item::Update();
  // The flag is touched only while the status is PROP_NORMAL, so the reveal waits for that status
  // and then happens once per setup.
  if (m_iDropPropStatus == PROP_NORMAL && !std::exchange(m_bAlreadyActive, true)) {
    for (const Ref<GameObject>& copy : m_lisDropPropObjects) copy->SetActive(true);
  }
  if (m_iDropPropStatus == SOON_DESTROY) Fade();
}

void ZQ_MultiItem::Fade() {
  // With 7 steps each takes 1/7 off the alpha, so a picture that starts opaque is gone on the step
  // that calls RealyDestroy.
  const float share = 1.f / m_iDelayDestroyTime;
  for (const Ref<GameObject>& copy : m_lisDropPropObjects) Dim(*copy, share);
  Dim(*m_dropPropObj, share);
  if (++m_iCurSoonDestroyIndex >= m_iDelayDestroyTime) RealyDestroy();
}

void ZQ_MultiItem::MoveTarget(float fAddDelay) {
  REPLACEABLE(this, fAddDelay);
  m_iDropPropStatus = PROP_MOVE_TARGET;
  for (const Ref<GameObject>& copy : m_lisDropPropObjects) SubMoveTarget(fAddDelay, *copy);
  SubMoveTarget(fAddDelay, *m_dropPropObj);
}

void ZQ_MultiItem::SwellAndFly(GameObject& picture, float swellDelay, float swellSeconds, Vec3 worldTarget,
                               float flightDelay) {
  Tweens::Complete(&picture);
  Tweens::Scale(picture, picture.LocalScale() * kSwell, swellSeconds).SetDelay(swellDelay);
  // The member pointer is to a virtual method, so the body's arrival reaches an override such as
  // ZQ_RedGem's.
  const Action arrive = picture.Is(m_dropPropObj.Get()) ? Action(this, &ZQ_Item::TweenCallBack)
                                                        : Action(this, &ZQ_MultiItem::onSubTargetGetTarget);
  Fly(picture, worldTarget, flightDelay).OnComplete(arrive);
}

// It isn't told which copy arrived, so it hides the next one in list order.
void ZQ_MultiItem::onSubTargetGetTarget() {
  REPLACEABLE(this);
  if (m_iGetPosIndex < std::ssize(m_lisDropPropObjects)) m_lisDropPropObjects.at(m_iGetPosIndex++)->SetActive(false);
}

void ZQ_MultiItem::Destroy() {
  REPLACEABLE(this);
  m_iDropPropStatus = SOON_DESTROY;
  m_iCurSoonDestroyIndex = 0;
}

void ZQ_MultiItem::RealyDestroy() {
  REPLACEABLE(this);
  for (const Ref<GameObject>& copy : m_lisDropPropObjects) {
    RestItem(*copy);
    ZQ_GameContain::Instance()->ReturnGameObject(m_key, copy);
  }
  m_lisDropPropObjects.clear();
  for (const Ref<GameObject>& light : m_lisLight) ReturnLight(light);
  m_lisLight.clear();
  // The qualified name matters: the virtual Destroy would only start the fade again.
  ZQ_Item::Destroy();
}

void ZQ_RedGem::SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) {
  REPLACEABLE(this, generalInfo, vAimPos, parent);
  ZQ_MultiItem::SetDropPropInfo(generalInfo, vAimPos, parent);
  m_propFlayType = ZQ_GameGlobalParam::RED_GEM_FLAY;
}

void ZQ_RedGem::AddShowTween() {
  REPLACEABLE(this);
  SubPropInit(*m_dropPropObj);
}

void ZQ_RedGem::SubPropInit(GameObject& subDropPropObj) {
  REPLACEABLE(this, subDropPropObj);
  const MoveOptions timing{.time = 1.5f, .delay = Random::Range(0.1f, 0.2f)};
  Moves::PunchPosition(subDropPropObj, {0, 0.3f, 0}, timing);
  Moves::ScaleTo(subDropPropObj, m_globalScale, timing);
}

void ZQ_RedGem::SubMoveTarget(float fAddDelay, GameObject& subDropPropObj) {
  REPLACEABLE(this, fAddDelay, subDropPropObj);
  constexpr float kSwellSeconds = 0.3f;
  const float wait = Random::Range(0.f, 0.3f);
  // The flight starts when the swell is over: a wait of 0.2 gives 0.2 + 0.3 = 0.5 seconds, plus
  // the added delay.
  SwellAndFly(subDropPropObj, wait, kSwellSeconds, m_vAimGLPos, wait + kSwellSeconds + fAddDelay);
}

void ZQ_RedGem::TweenCallBack() {
  REPLACEABLE(this);
  if (ZQ_MusicMediator::IsCanPlayDropMusic()) PlaySound("zq_ruby");
  ZQ_MultiItem::TweenCallBack();
}

void ZQ_Porp_GunBase::SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) {
  REPLACEABLE(this, generalInfo, vAimPos, parent);
  // Reset before the base call, which runs SubPropInit for each copy and so counts this up.
  m_iCurInitIndex = 0;
  m_iDelayDestroyTime = 3;
  ZQ_MultiItem::SetDropPropInfo(generalInfo, vAimPos, parent);
  m_propFlayType = ZQ_GameGlobalParam::GUN_BASE_FLAY;
}

void ZQ_Porp_GunBase::AddShowTween() {
  REPLACEABLE(this);
  SubPropInit(*m_dropPropObj);
}

void ZQ_Porp_GunBase::SubPropInit(GameObject& subDropPropObj) {
  REPLACEABLE(this, subDropPropObj);
  static const std::array<Vec3, 3> kFirstPlaces{{{0, 0, 0}, {60, -60, 0}, {-60, 60, 0}}};
  // The first three pictures get fixed places; later copies keep their scattered ones.
  if (m_iCurInitIndex < std::ssize(kFirstPlaces)) {
    subDropPropObj.SetLocalPosition(m_vAppearPos + kFirstPlaces.at(m_iCurInitIndex));
  }
  ++m_iCurInitIndex;
  subDropPropObj.SetLocalScale(Vec3(kFirstScale));
  Moves::PunchPosition(subDropPropObj, {0, 0.2f, 0}, {.time = 3});
  // Adds to the scale just set: 0.1 and the default 0.8 end at 0.9.
  Moves::ScaleAdd(subDropPropObj, m_globalScale, {.time = 0.2f});
}

void ZQ_Porp_GunBase::SubMoveTarget(float fAddDelay, GameObject& subDropPropObj) {
  REPLACEABLE(this, fAddDelay, subDropPropObj);
  SwellAndFly(subDropPropObj, 0, 0.5f, Vec3(0), fAddDelay + 1);
}
