/*
 * Keeps the fish's outline in screen pixels for hit tests and shows how hits and special statuses
 * look on it. ComputeCollisionPoint projects the body and head nodes through the main camera, and
 * the getters return the last result, so it has to run again after the fish or camera moves.
 * AddSpeStatus and RemoveSpeStatus pass each status to a pair of handlers that switch effects and,
 * for freezing, also the animation and the renderer's state.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/text/ZQ_GlobalMethod.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "models/room/ZQ_GameFishData.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/camera/CameraService.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/render/FishRenderer.h"
#include "room/shots/ZQ_ShotContain.h"
#include "room/tutorial/Line_NewerGuide.h"

namespace {

constexpr int kSpecialHitSteps = 1;
constexpr float kFarthestPixel = 1e6f;  // beside a perspective camera a point has no place at all

CollisionPoint Project(const Camera& camera, Vec3 world) {
  // A point close to the camera plane can project to a number too large for an int. Clamping first
  // keeps the conversion defined: an x of 3,000,000,000 becomes 1,000,000.
  const Vec2 pixel = glm::clamp(Vec2(camera.WorldToScreenPoint(world)), -kFarthestPixel, kFarthestPixel);
  return {ToInt(pixel.x), ToInt(pixel.y)};
}

// Accepts null, since a body may lack any of the effect nodes and the freeze effect is created on
// demand.
void Show(GameObject* effect, bool shown) {
  if (effect) effect->SetActive(shown);
}

}  // namespace

void ZQ_FishBase::ComputeCollisionPoint() {
  REPLACEABLE(this);
  const Ref<Camera> camera = CameraService::MainCamera();
  // Without a camera or prefab info the previous points stay in place.
  if (!camera || !mPrefabInfo) return;
  const auto nodes = mPrefabInfo->GetInfo<IFishCollisionInfo>();
  // Resized to match the nodes, so the loop below overwrites each point in order and no stale one
  // remains.
  m_lisCollisionPoint.resize(nodes->GetCollisionPointCount());
  for (int i = 0; CollisionPoint & point : m_lisCollisionPoint)
    point = Project(*camera, nodes->GetCollisionPointPos(i++));

  m_lisHeadCollisionPoint.clear();
  for (const Ref<GameObject>& node : m_lisHeadCollsion3dPoint) {
    m_lisHeadCollisionPoint.push_back(Project(*camera, node->Position()));
  }
}

const CollisionOutline& ZQ_FishBase::GetCollision() {
  REPLACEABLE(this);
  return m_lisCollisionPoint;
}

const CollisionOutline& ZQ_FishBase::GetHeadCollision() const {
  REPLACEABLE(this);
  return m_lisHeadCollisionPoint;
}

bool ZQ_FishBase::IfHasHeadTarget() {
  REPLACEABLE(this);
  // A head target needs head nodes and a second aim point at index 1. A position of exactly zero
  // counts as no aim point, and InitAutoFire by itself adds just one.
  return !m_lisHeadCollsion3dPoint.empty() && mPrefabInfo &&
         mPrefabInfo->GetInfo<IFishAutoFireInfo>()->GetAutoFirePos(1) != Vec3(0);
}

bool ZQ_FishBase::NeedRound() {
  REPLACEABLE(this);
  return true;
}

bool ZQ_FishBase::CanBeLocked() {
  REPLACEABLE(this);
  return IsTarget();
}

bool ZQ_FishBase::CanBeExplosion() {
  REPLACEABLE(this);
  return IsTarget();
}

// Shared by locking and explosions. A fish waiting out its death delay, dying or destroyed is in
// none of these states, so neither can pick it.
bool ZQ_FishBase::IsTarget() const {
  return m_fishStatus == NORMAL_FISH_STATUS || m_fishStatus == HIT_FISH_STATUS || m_fishStatus == LOADING;
}

void ZQ_FishBase::Hit() {
  REPLACEABLE(this);
  // A paused fish ignores the hit altogether, without a change of status.
  if (tableItem->m_fishSpeStatusData->GetPause(m_iMainID, m_iSubID)) return;
  // The flash depends on the status change being accepted; a refused one leaves the look alone.
  if (ChangeFishStatus(HIT_FISH_STATUS)) HandleHit();
}

void ZQ_FishBase::HandleHit() {
  REPLACEABLE(this);
  Flash(HIT_TIME);
}

void ZQ_FishBase::HandleSpecialHit() {
  REPLACEABLE(this);
  Flash(kSpecialHitSteps);
}

// The hit look is applied again only once m_iLastHitTime has reached m_iHitEffTime, so rapid hits
// don't keep restarting it. The time of the hit itself starts over with each call, and the length
// depends on the caller: HIT_TIME for a usual hit, one step for a special one.
void ZQ_FishBase::Flash(int steps) {
  if (m_iLastHitTime >= m_iHitEffTime) {
    ShowState(FishRendererStates::Hit);
    m_iLastHitTime = 0;
  }
  m_iCurHitTime = 0;
  m_iTotalHitTimes[m_iFishType] = steps;
}

void ZQ_FishBase::Shoted() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::s_bNeedNewerGuide) Kelvaro::Common::GuidanceSystem::Line_NewerGuide::sActOnFishHit(this);
}

void ZQ_FishBase::AddSpeStatus(FishSpeStatus status) {
  REPLACEABLE(this, status);
  // A destroyed fish takes on no more statuses. RemoveSpeStatus has the same guard, so effects
  // still showing at that point have to be hidden through HideStatusEffects.
  if (m_fishStatus == FISH_DESTROY_STATUS) return;
  switch (status) {
    case ICE_FISH_STATUS:
      return HandleAddIceStatus();
    case ELECTRIC_FISH_STATUS:
      return HandleAddElectricStatus();
    case DEFENSE_FISH_STATUS:
      return HandleAddDefenseStatus();
    case FREEZE_FISH_STATUS:
      return HandleAddFreezeStatus();
    case FISH_STATUS_DIZZINESS:
      return HandleAddDizziness();
    default:
      return;
  }
}

void ZQ_FishBase::RemoveSpeStatus(FishSpeStatus status) {
  REPLACEABLE(this, status);
  if (m_fishStatus == FISH_DESTROY_STATUS) return;
  switch (status) {
    case ICE_FISH_STATUS:
      return HandleRemoveIceStatus();
    case ELECTRIC_FISH_STATUS:
      return HandleRemoveElectricStatus();
    case DEFENSE_FISH_STATUS:
      return HandleRemoveDefenseStatus();
    case FREEZE_FISH_STATUS:
      return HandleRemoveFreezeStatus();
    case FISH_STATUS_DIZZINESS:
      return HandleRemoveDizziness();
    default:
      return;
  }
}

// A status that outlasts the fish is never lifted from it.
void ZQ_FishBase::HideStatusEffects() const {
  // Switches off the visible nodes and nothing else: the animation isn't resumed and m_bFreeze
  // isn't touched.
  for (GameObject* effect : {eff_jiansu, eff_xuanyun, freezeObj, fishFreezenEff}) Show(effect, false);
}

bool ZQ_FishBase::IsCantJianSuFish() {
  REPLACEABLE(this);
  return false;
}

void ZQ_FishBase::HandleAddIceStatus() {
  REPLACEABLE(this);
  // The slowing effect appears at the highest picture quality; at others this hides it.
  if (!IsCantJianSuFish()) Show(eff_jiansu, ZQ_GlobalData::GetQualityIsMagnificent());
}

void ZQ_FishBase::HandleRemoveIceStatus() {
  REPLACEABLE(this);
  // Quality isn't asked here, so the effect goes away even if the setting changed while it was
  // showing.
  if (!IsCantJianSuFish()) Show(eff_jiansu, false);
}

void ZQ_FishBase::HandleAddElectricStatus() { REPLACEABLE(this); }

void ZQ_FishBase::HandleRemoveElectricStatus() { REPLACEABLE(this); }

void ZQ_FishBase::HandleAddDefenseStatus() { REPLACEABLE(this); }

void ZQ_FishBase::HandleRemoveDefenseStatus() { REPLACEABLE(this); }

void ZQ_FishBase::HandleAddDizziness() {
  REPLACEABLE(this);
  Show(eff_xuanyun, true);
}

void ZQ_FishBase::HandleRemoveDizziness() {
  REPLACEABLE(this);
  Show(eff_xuanyun, false);
}

void ZQ_FishBase::HandleAddFreezeStatus() {
  REPLACEABLE(this);
  // The check governs just the separate effect on the bullets' plane. The body's own frozen node,
  // the paused clip and the frozen look follow in either case.
  if (tableItem->m_fishSpeStatusData->NeedAddFreeze(m_iMainID, m_iSubID)) PlaceFreezeEffect();
  Show(fishFreezenEff, true);
  PauseAnim();
  ShowState(FishRendererStates::Freeze);
  m_bFreeze = true;
}

// The effect stands on the bullets' plane, at the point that covers the fish on the screen.
void ZQ_FishBase::PlaceFreezeEffect() {
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  if (!m_pFishBodyInfo || !driver.m_fishCamera || !driver.m_gunCamera) return;
  // Created at the first freeze and reused until ForgetBody lets go of it.
  if (!freezeObj) freezeObj = driver.GetGameObject("skill_eff_dingping_prefab");
  if (!freezeObj) return;
  ZQ_GlobalMethod::SetLayer(freezeObj, LayerNamed("GameGun"));
  // The screen pixel is what the two cameras have in common. Using the body's world position
  // directly would fit only if both saw the room alike.
  const Vec3 pixel = driver.m_fishCamera->WorldToScreenPoint(m_pFishBodyInfo->Position());
  freezeObj->SetPosition(driver.m_gunCamera->ScreenToWorldPoint(pixel));
  // Keeping the world position matters: the place was computed in world space and parenting must
  // not shift it.
  if (driver.m_shotContain) freezeObj->SetParent(driver.m_shotContain->m_shotContain, Keep::World);
  freezeObj->SetActive(true);
}

// Undoes the freeze: both effects are hidden, where they exist, and the clip remembered by
// PauseAnim goes on.
void ZQ_FishBase::HandleRemoveFreezeStatus() {
  REPLACEABLE(this);
  Show(freezeObj, false);
  Show(fishFreezenEff, false);
  ContinueAni();
  ShowState(FishRendererStates::Normal);
  m_bFreeze = false;
}
