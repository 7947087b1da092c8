/*
 * Gathers what a fish needs to be shown and moved from a body object that ZQ_GameContain hands out
 * by key. PrepareBody runs the setup in a fixed order: the model comes first, since the later
 * steps use the body and its prefab info without checking them, and the renderer comes last.
 * InitAnim stands apart from that chain and needs the body too. ForgetBody drops the references
 * again, and the remaining methods steer the clips through the shared animation manager.
 */
#include <algorithm>

#include "app/motion/TransforUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/render/FishRenderer.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/fish/tracks/OldTrackUpdater.h"

namespace {

// Numbers 0 to 9 are looked at; a node numbered 10 or higher is ignored.
constexpr int kMostOutlinePoints = 10;
// Stands in when the type has no config row or its row has an AnimSpeed of 0.
constexpr float kUsualAnimSpeed = 0.5f;
// A floating fish is numbered so far above the type whose model it wears.
constexpr int kFirstFloatingType = 2000;
constexpr int kLastFloatingType = 2999;

// The body's own lookup goes first and the bone search is the fallback, so the result is null when
// both find nothing.
Ref<GameObject> FindNode(GameObject& body, const std::string& name) {
  const Ref<GameObject> child = body.Find(name);
  return child ? child : TransforUtil::GetBone(name, &body, true);
}

// The nodes numbered from 0, each under the first of the names that it has, up to the first gap.
std::vector<Ref<GameObject>> NumberedNodes(const GameObject& body, std::initializer_list<const char*> names) {
  std::vector<Ref<GameObject>> nodes;
  for (int i = 0; i < kMostOutlinePoints; ++i) {
    Ref<GameObject> node;
    for (const char* name : names) {
      // The names are tried afresh for each number, so one list may mix them: with Collsion0,
      // root/Collsion1 and Collsion3 present, the result is the first two, because number 2 is
      // missing.
      if (!node) node = body.Find(name + std::to_string(i));
    }
    if (!node) break;
    nodes.push_back(node);
  }
  return nodes;
}

}  // namespace

// Type 12 gives "12_prefab". The preload and the fish's own key both come from here, so they ask
// for the same object.
std::string ZQ_FishBase::GetFishPath(int iFishType) {
  REPLACEABLE(iFishType);
  return std::to_string(iFishType) + "_prefab";
}

Ref<GameObject> ZQ_FishBase::PreloadFishBody(int fishType) {
  REPLACEABLE(fishType);
  return ZQ_GameContain::Instance()->GetGameObject(GetFishPath(fishType));
}

std::string ZQ_FishBase::GetKey() {
  REPLACEABLE(this);
  return GetFishPath(m_iFishType);
}

Ref<GameObject> ZQ_FishBase::GetFishBody() {
  REPLACEABLE(this);
  return ZQ_GameContain::Instance()->GetGameObject(m_key);
}

// Type 2015 wears model 15, while 1999 and 3000 lie outside the range and stay as they are.
int ZQ_FishBase::TypeOfModel() const {
  const bool floats = m_iFishType >= kFirstFloatingType && m_iFishType <= kLastFloatingType;
  return floats ? m_iFishType - kFirstFloatingType : m_iFishType;
}

bool ZQ_FishBase::PrepareBody() {
  // Without a body nothing after this may run; the fish then stays marked as not initialized.
  if (!GenerateFishModel()) return false;
  _hasInitialized = true;
  InitAutoFire();
  SetFishNode();
  InitCollsion3dPoint();
  InitFishTrackUpdater();
  InitFishRenderer();
  return true;
}

void ZQ_FishBase::ForgetBody() {
  if (freezeObj) freezeObj->SetActive(false);  // it doesn't hang under the body
  // StoneNode, PlaceFreezeEffect and SetFishSceneLayer test the body for null, so they do nothing
  // once it has been forgotten.
  m_pFishBodyInfo = eff_jiansu = eff_xuanyun = freezeObj = fishFreezenEff = nullptr;
  mPrefabInfo = nullptr;
  m_mesh = nullptr;
  m_fishRender = nullptr;
}

bool ZQ_FishBase::GenerateFishModel() {
  REPLACEABLE(this);
  // The key has to be set before GetFishBody, which looks the body up by m_key.
  m_key = GetKey();
  m_pFishBodyInfo = GetFishBody();
  m_bUseDefault = true;
  if (!m_pFishBodyInfo) return false;

  const std::string name = std::to_string(m_iFishType);
  for (const Ref<Renderer>& renderer : m_pFishBodyInfo->GetAllBelow<Renderer>(Search::All)) {
    // The first renderer named exactly after the type wins. If none matches, m_fishRender and
    // m_mesh keep the values they had.
    if (renderer->Name() != name) continue;
    m_fishRender = renderer;
    m_mesh = renderer->gameObject->Get<MeshFilter>();
    break;
  }
  mPrefabInfo = m_pFishBodyInfo->Get<IFishPrefabInfo>();
  // A body that brings no prefab info gets a plain one, which is why the setup steps can use
  // mPrefabInfo without a check.
  if (!mPrefabInfo) mPrefabInfo = m_pFishBodyInfo->Add<FishPrefabInfo>();
  resMap[m_iFishType] = 1;
  return true;
}

void ZQ_FishBase::InitAutoFire() {
  REPLACEABLE(this);
  const auto aims = mPrefabInfo->GetInfo<IFishAutoFireInfo>();
  // Aim points that the prefab info already holds are kept. Otherwise one is added, from a node
  // found by name or from a new one, so there is at least one afterwards.
  if (aims->GetAutoFireCount() > 0) return;
  const Ref<GameObject> node = FindNode(*m_pFishBodyInfo, "autofire");
  aims->AddAutoFireTrans(node ? node : GameObject::Create("autofire", m_pFishBodyInfo));
}

bool ZQ_FishBase::SetAutoPosAsParent() {
  REPLACEABLE(this);
  return false;
}

// These nodes are optional. The effects found here start hidden and are shown later by the status
// handlers, which accept a missing one.
void ZQ_FishBase::SetFishNode() {
  REPLACEABLE(this);
  GameObject& body = *m_pFishBodyInfo;
  if (const Ref<GameObject> slowed = FindNode(body, "eff_jiansu")) {
    eff_jiansu = slowed;
    slowed->SetActive(false);
  }

  if (const Ref<GameObject> glitter = FindNode(body, "eff_fish")) m_effFish = glitter;

  // For type 12 the path is "12/12_1".
  if (const Ref<GameObject> frozen = body.Find(fmt::format("{0}/{0}_1", m_iFishType))) {
    fishFreezenEff = frozen;
    frozen->SetActive(false);
  }
}

void ZQ_FishBase::InitCollsion3dPoint() {
  REPLACEABLE(this);
  // These are screen points of the previous outline; ComputeCollisionPoint fills them again from
  // the nodes.
  m_lisCollisionPoint.clear();
  m_lisHeadCollisionPoint.clear();
  m_lisHeadCollsion3dPoint.clear();
  const auto outline = mPrefabInfo->GetInfo<IFishCollisionInfo>();
  if (outline->GetCollisionPointCount() > 0) return;
  for (const Ref<GameObject>& node : NumberedNodes(*m_pFishBodyInfo, {"Collsion", "root/Collsion", "root/Collision"})) {
    outline->AddCollisionTrans(node);
  }
  m_lisHeadCollsion3dPoint = NumberedNodes(*m_pFishBodyInfo, {"HCollsion"});
}

void ZQ_FishBase::InitFishTrackUpdater() {
  REPLACEABLE(this);
  // Must precede TrackSettings, which reads modelRotation_ and also the default rotation that this
  // search may have just recorded for the type.
  modelRotation_ = FindModelRotationTrans();
  _trackUpdate = OldTrackUpdater::CreateInstance(TrackSettings(), InterpolationOf(m_iFishType));
}

// Types listed in smallFishs are moved along curves, the others along straight lines.
TrackInterpolationType ZQ_FishBase::InterpolationOf(int fishType) {
  return std::ranges::count(smallFishs, fishType) ? TrackInterpolationType::QuadraticBezier
                                                  : TrackInterpolationType::Linear;
}

TrackUpdaterInitInfo ZQ_FishBase::TrackSettings() const {
  return {.FishModel = m_pFishBodyInfo,
          .ModelRotationTrans = modelRotation_,
          .TrackFishData = m_trackFish,
          .RotationWithModelAxis = mRotationWithModelAxis,
          .KeepRotationAngle = mKeepRotationAngle,
          .IsSpecialLayerFish = IsSpecialLayerFish,
          .SubId = m_iSubID,
          .TrackOffset = mTrackOffset,
          .DefaultRotation = ZQ_FishContain::m_instance->GetDefaultRotationOfFishType(m_iFishType),
          .NeedRotate180 = myPlay && myPlay->IsOppositePosition()};
}

// A type that wears its own model tries the node named after it, then "root", then the body
// itself. The default rotation is recorded in the first two cases. A floating type such as 2015
// looks for "15" and records nothing under its own number.
Ref<GameObject> ZQ_FishBase::FindModelRotationTrans() {
  REPLACEABLE(this);
  Ref<GameObject> node = m_pFishBodyInfo->Find(std::to_string(TypeOfModel()));
  if (TypeOfModel() != m_iFishType) return node;
  if (!node) node = m_pFishBodyInfo->Find("root");
  if (!node) return m_pFishBodyInfo;
  ZQ_FishContain::m_instance->SetDefaultRotationOfFishType(m_iFishType, node->Rotation());
  return node;
}

void ZQ_FishBase::InitFishRenderer() {
  REPLACEABLE(this);
  // A body that already carries a renderer keeps it, and Init then binds it to this fish.
  FishRenderer = m_pFishBodyInfo->GetOrAdd<DefaultFishRenderer>();
  FishRenderer->Init(*this);
}

ZQ_FishAnimManage& ZQ_FishBase::Animations() { return *ZQ_FishContain::m_animManage; }

// Counts room steps from the clip's length alone; m_fAniSpeed plays no part, unlike in
// PlayDeadAni.
int ZQ_FishBase::StepsOf(const std::string& clip) {
  return ToInt(Animations().GetAnimTime(*this, clip) * kRoomStepsASecond);
}

void ZQ_FishBase::InitAnim() {
  REPLACEABLE(this);
  ResetAnimSpeed();
  const std::string name = std::to_string(m_iFishType);
  // A node has its clip player used if there is one, and its state animator otherwise.
  // ShowAnimatedNode relies on the same preference.
  if (!m_pAnimation) {
    Ref<GameObject> node = m_pFishBodyInfo->Find(name);
    if (!node) node = m_pFishBodyInfo->Find("root/" + name);
    if (node) m_pAnimation = node->Get<ClipPlayer>();
    if (node && !m_pAnimation) m_pAnimator = node->Get<StateAnimator>();
  }
  if (!m_pAnimationeff) m_pAnimationeff = m_pFishBodyInfo->Find<ClipPlayer>("root/" + name + "_tx");

  Animations().Register(*this);
  ChangeSpeed(1);
  Animations().Play(*this, "swim0");
}

void ZQ_FishBase::ResetAnimSpeed() {
  REPLACEABLE(this);
  std::shared_ptr<FishBaseConfig> row;
  // The row is read only if the lookup succeeded. Turning 0 into the usual speed also keeps the
  // division by m_fAniSpeed in PlayDeadAni from dividing by zero.
  const bool hasOwn = TbFishBaseConfig::Instance->TryGetFishConfig(m_iFishType, row) && row->AnimSpeed != 0;
  m_fAniSpeed = hasOwn ? row->AnimSpeed : kUsualAnimSpeed;
}

// The number is a divisor: at a base speed of 0.5, passing 2 plays the clips at 0.25. Zero is
// refused before the division, and repeating the current number changes nothing.
void ZQ_FishBase::ChangeSpeed(int iNum) {
  REPLACEABLE(this, iNum);
  if (iNum == 0 || std::exchange(m_iGlobalUpdateInteral, iNum) == iNum) return;
  Animations().ChangeSpeed(*this, m_fAniSpeed / iNum);
}

void ZQ_FishBase::ChangeSpeed(float iNum) {
  REPLACEABLE(this, iNum);
  // The stored interval becomes 0, which no accepted whole number equals, so the next whole-number
  // change is sure to be applied.
  if (iNum == 0 || std::exchange(m_iGlobalUpdateInteral, 0) == 0) return;
  Animations().ChangeSpeed(*this, m_fAniSpeed / iNum);
}

void ZQ_FishBase::FastAni(int speedRate) { REPLACEABLE(this, speedRate); }

void ZQ_FishBase::PauseAnim() {
  REPLACEABLE(this);
  // Remembered for ContinueAni, which starts this clip again.
  m_freezeBeforeAnimName = Animations().GetCurAnimName(*this);
  Animations().Stop(*this, false);
}

void ZQ_FishBase::ContinueAni() {
  REPLACEABLE(this);
  // If the animation is no longer stopped, something else has restarted it and it is left alone.
  if (Animations().GetBStop(*this) && !m_freezeBeforeAnimName.empty()) Animations().Play(*this, m_freezeBeforeAnimName);
}
