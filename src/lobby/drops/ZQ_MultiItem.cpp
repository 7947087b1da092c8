/*
 * Runs drops that can consist of several pictures: the item itself, m_dropPropObj, and a cloud of
 * copies around it. Setting up creates the hidden copies, Update shows them while the status is
 * PROP_NORMAL, and MoveTarget sends the whole cloud off. Only the item's own flight reports an
 * arrival. Destroy merely switches to SOON_DESTROY; the following steps dim the pictures, and
 * RealyDestroy then ends the drop. Subclasses supply the appearance and flight of one picture,
 * which serve the item and its copies alike.
 */
#include "lobby/drops/ZQ_MultiItem.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Random.h"
#include "engine/motion/Moves.h"
#include "engine/motion/Tint.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/ZQ_LBGlobalParam.h"

namespace Drops {
namespace {

using Props = ZQ_PropManage;

constexpr int kMostCopiesOfGems = 10;
constexpr float kFirstScale = 0.1f;
constexpr float kFirstScaleOfCopy = 0.01f;
constexpr float kSwellSeconds = 0.3f;

constexpr Vec2 kGemCounter{-246, 330};
constexpr Vec2 kTicketPlace{260, -320};
constexpr Vec2 kBackpack{-287, -320};

// Props other than gems and the fishing ticket all go to the backpack's place.
Vec2 PlaceOf(int propId) {
  if (propId == Props::g_iRedGemID) return kGemCounter;
  return propId == Props::m_sc_iFishingTicket ? kTicketPlace : kBackpack;
}

}  // namespace

void ZQ_MultiItem::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent);
  ZQ_Item::SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  m_propFlayType = ZQ_LBGlobalParam::MULTI_ITEM_FLAY;
  m_lisDropPropObjects.clear();
  m_iCurSoonDestroyIndex = 0;
  m_iMaxShowItem = iPropId == Props::g_iRedGemID ? kMostCopiesOfGems : 0;
  // One is subtracted because the item itself is also visible: 5 gems give 4 copies, while 50 give
  // the limit of 10, so 11 pictures. For other props the limit is 0, and a count of 0 gives -1, so
  // the loop makes none.
  const int copies = std::min(m_iMaxShowItem, static_cast<int>(iPropNum) - 1);
  for (int i = 0; i < copies; ++i) AddCopy();
}

void ZQ_MultiItem::AddCopy() {
  // The two offsets are drawn separately, so the copies spread over a square around the item, not
  // a circle.
  const int x = Random::Range(-m_iRangeRadius, m_iRangeRadius);
  const int y = Random::Range(-m_iRangeRadius, m_iRangeRadius);
  const Ref<GameObject> copy = NewBody(m_vAppearPos + Vec3(x, y, 0), kFirstScaleOfCopy);
  SubPropInit(*copy);
  m_lisDropPropObjects.push_back(copy);
  copy->SetActive(false);
}

void ZQ_MultiItem::Update() {
  REPLACEABLE(this);
  ZQ_Item::Update();
  if (m_iDropPropStatus == PROP_NORMAL) {
    // The base step comes first, so the copies appear in the same step in which the item becomes
    // PROP_NORMAL. Later steps in that status repeat the call without changing anything.
    for (const Ref<GameObject>& copy : m_lisDropPropObjects) copy->SetActive(true);
  }
  if (m_iDropPropStatus == SOON_DESTROY) Fade();
}

void ZQ_MultiItem::Fade() {
  // Takes an equal share off per step: with 7 steps, a picture that starts at full alpha loses a
  // seventh each time and is gone when the count reaches 7.
  const auto dim = [&](GameObject& body) { SetAlphaOf(body, AlphaOf(body) - 1.f / m_iDelayDestroyTime); };
  for (const Ref<GameObject>& copy : m_lisDropPropObjects) dim(*copy);
  dim(*m_dropPropObj);
  if (++m_iCurSoonDestroyIndex >= m_iDelayDestroyTime) RealyDestroy();
}

void ZQ_MultiItem::MoveTarget(float fAddDelay) {
  REPLACEABLE(this, fAddDelay);
  m_iDropPropStatus = PROP_MOVE_TARGET;
  for (const Ref<GameObject>& copy : m_lisDropPropObjects) SubMoveTarget(fAddDelay, *copy);
  SubMoveTarget(fAddDelay, *m_dropPropObj);
}

// A copy gets an empty action, since otherwise every picture of the cloud would add the full
// reward. The member pointer is to a virtual method, so a gem's arrival reaches
// ZQ_RedGem::TweenCallBack.
Action ZQ_MultiItem::ArrivalOf(const GameObject& body) {
  return body.Is(m_dropPropObj.Get()) ? Action(this, &ZQ_Item::TweenCallBack) : Action();
}

void ZQ_MultiItem::Destroy() {
  REPLACEABLE(this);
  m_iDropPropStatus = SOON_DESTROY;
  m_iCurSoonDestroyIndex = 0;
}

void ZQ_MultiItem::RealyDestroy() {
  REPLACEABLE(this);
  // The call below names ZQ_Item explicitly: a virtual Destroy would come back to this class and
  // start the fade again.
  for (const Ref<GameObject>& copy : std::exchange(m_lisDropPropObjects, {})) copy->Destroy();
  ZQ_Item::Destroy();
}

void ZQ_RedGem::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent);
  ZQ_MultiItem::SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  // Replaces the MULTI_ITEM_FLAY that the base has just written, so that the drop returns to the
  // pool of gems.
  m_propFlayType = ZQ_LBGlobalParam::RED_GEM_FLAY;
  AimAt(PlaceOf(iPropId));
}

void ZQ_RedGem::AddShowTween() {
  REPLACEABLE(this);
  SubPropInit(*m_dropPropObj);
}

void ZQ_RedGem::SubPropInit(GameObject& subDropPropObj) {
  REPLACEABLE(this, subDropPropObj);
  // Both moves share one timing, so a picture's hop and growth start together, while the random
  // delay sets the pictures apart.
  const MoveOptions timing{.time = 1.5f, .delay = Random::Range(0.1f, 0.2f)};
  Moves::PunchPosition(subDropPropObj, {0, 0.3f, 0}, timing);
  Moves::ScaleAdd(subDropPropObj, m_globalScale, timing);
}

void ZQ_RedGem::SubMoveTarget(float fAddDelay, GameObject& subDropPropObj) {
  REPLACEABLE(this, fAddDelay, subDropPropObj);
  // The same wait goes into both delays, which keeps the flight 0.3 behind the swelling: a wait of
  // 0.2 with no added delay swells at 0.2 and flies at 0.5. Each picture draws its own, so the
  // cloud strings out.
  const float wait = Random::Range(0.f, 0.3f);
  SwellAndFly(subDropPropObj, wait, wait + kSwellSeconds + fAddDelay, ArrivalOf(subDropPropObj));
}

void ZQ_RedGem::TweenCallBack() {
  REPLACEABLE(this);
  // Tested before the counter is touched, so that once the flag is set, another arrival adds no
  // gems and plays no sound.
  if (m_bIsAlreadyCallBack) return;
  const auto lobby = ZQ_LbMainMediator::Instance();
  if (lobby && m_iPropId == Props::g_iRedGemID) lobby->PlayMainPanel()->AddGem(static_cast<int>(m_iPropNum));
  PlaySound("zq_ruby");
  ZQ_MultiItem::TweenCallBack();
}

void ZQ_Porp_GunBase::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent);
  // With 3 steps, each one of the fade takes off a third of the alpha.
  m_iDelayDestroyTime = 3;
  ZQ_MultiItem::SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  m_propFlayType = ZQ_LBGlobalParam::GUN_BASE_FLAY;
  AimAt(kBackpack);
}

void ZQ_Porp_GunBase::AddShowTween() {
  REPLACEABLE(this);
  SubPropInit(*m_dropPropObj);
}

void ZQ_Porp_GunBase::SubPropInit(GameObject& subDropPropObj) {
  REPLACEABLE(this, subDropPropObj);
  subDropPropObj.SetLocalPosition(m_vAppearPos);
  // Position and size are put back first, because both moves start from the picture's present
  // state.
  subDropPropObj.SetLocalScale(Vec3(kFirstScale));
  Moves::PunchPosition(subDropPropObj, {0, 0.2f, 0}, {.time = 1.4f});
  Moves::ScaleAdd(subDropPropObj, m_globalScale, {.time = 0.2f});
}

void ZQ_Porp_GunBase::SubMoveTarget(float fAddDelay, GameObject& subDropPropObj) {
  REPLACEABLE(this, fAddDelay, subDropPropObj);
  constexpr float kFlightDelay = 0.4f;
  SwellAndFly(subDropPropObj, 0, fAddDelay + kFlightDelay, ArrivalOf(subDropPropObj));
}

}  // namespace Drops
