/*
 * Begins, ends and reuses the lives of a fish object. SetFishInfo resets the state, prepares a
 * body if there is none, places it, sets up track and clips and then registers UpdateTransform;
 * Destory hides the body but keeps it for the next start. LeaveRoom is the shared undoing of a
 * start, guarded by inRoom_, and both a refused start and an ended life pass through it. UndoSetUp
 * also destroys the body, so the following start has to prepare a new one.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/render/FishRenderer.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/fish/tracks/OldTrackUpdater.h"
#include "room/schedule/FishGeneralInfo.h"
#include "room/schedule/ZQ_FishTrack.h"

namespace {

constexpr int kLampSteps = 95;  // for which a fish stays where the magic lamp has put it

}  // namespace

bool ZQ_FishBase::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (_hasInitialized && !m_pFishBodyInfo) UndoSetUp();  // someone has destroyed the body
  if (inRoom_) LeaveRoom();                              // the last life was ended without `Destory`

  tableItem = GDUtil::GameTableItem();
  globalParam = GDUtil::GameGlobalParam();
  m_iGlobalUpdateInteral = -1;
  m_eventFishStartLeave.Clear();
  BasicSetting(fishGeneralInfo);
  CameraEvent(true, true);
  // Set before PrepareBody, so that a refusal there still takes back the camera event through
  // LeaveRoom.
  inRoom_ = true;
  if (!_hasInitialized && !PrepareBody()) return Refuse();
  if (m_effFish) m_effFish->SetActive(ZQ_GlobalData::GetQualityIsMagnificent());

  SetFishSceneLayer(GetSwimSceneLayer());
  InitAnim();
  _trackUpdate->Configure(TrackSettings());
  _trackUpdate->Reinitialization();
  ResetModelTransform(parentObj);
  SetFishTrackFrame(fishGeneralInfo);
  SetEnterAndOutAnim();
  RevertFishType();
  RegisterUpdateEvent();
  FadingIn();
  _entityData = {m_iFishType, m_iGold, m_iMainID, m_iSubID};
  return true;
}

void ZQ_FishBase::BasicSetting(const FishGeneralInfo& fishGeneralInfo) {
  REPLACEABLE(this, fishGeneralInfo);
  m_iMainID = fishGeneralInfo.iMainID;
  m_iSubID = fishGeneralInfo.iSubID;
  m_iFishType = fishGeneralInfo.iFishType;
  m_iTrackID = fishGeneralInfo.iTrackID;
  m_bCycle = fishGeneralInfo.bCycle;
  mTrackOffset = {fishGeneralInfo.fXMov, fishGeneralInfo.fYMov, fishGeneralInfo.fZMov};

  m_fishStatus = NORMAL_FISH_STATUS;
  m_bFaceOut = m_bGoldFountain = m_bFreeze = m_havedead = mIsFishPause = false;
  m_iFaceOutTime = m_iCurDeadTime = m_iCurHitTime = m_iCurAppearTime = 0;
  // Starts at its limit, so the first hit of a life need not wait for NormalUpdate to count it up.
  m_iLastHitTime = m_iHitEffTime;
  m_iDeadPos = -1;
  m_lisExtraDropInfo.clear();
  // A reused fish must not keep its old outline. It has none until its first step.
  m_lisCollisionPoint.clear();
  m_lisHeadCollisionPoint.clear();

  TbFishBaseConfig& catalogue = *TbFishBaseConfig::Instance;
  m_iGold = catalogue.GetFishGoldNum(m_iFishType);
  m_iLockGold = catalogue.GetFishLockGoldNum(m_iFishType);
  mKeepRotationAngle = catalogue.GetKeepRotationAngle(m_iFishType);
  mRotationWithModelAxis = catalogue.IsRotationWithModelAxis(m_iFishType);
  IsSpecialLayerFish = CheckSpecialLayer();
  ChangeFishType();
}

// Runs after the catalogue lookups of BasicSetting, so a type changed here leaves the gold already
// read as it is.
void ZQ_FishBase::ChangeFishType() { REPLACEABLE(this); }

void ZQ_FishBase::RevertFishType() { REPLACEABLE(this); }

void ZQ_FishBase::ResetModelTransform(GameObject& parentObj) {
  REPLACEABLE(this, parentObj);
  GameObject& body = *m_pFishBodyInfo;
  body.SetLocalScale(Vec3(1));
  body.SetActive(true);
  body.SetParent(&parentObj, Keep::World);
  body.SetLocalPosition(kOutOfSight);
  body.SetEuler(Vec3(0));
}

void ZQ_FishBase::SetFishTrackFrame(const FishGeneralInfo& fishGeneralInfo) {
  REPLACEABLE(this, fishGeneralInfo);
  m_trackFish->Reset(m_iTrackID, fishGeneralInfo.bBigFish);
  m_iExistFrames = m_iTrackID != 0 ? m_trackFish->GetTrackPointSize() : fishGeneralInfo.iFreeFishExistFrames;
  // A cycling fish starts at frame 0 whatever index it is given; the others join at that index,
  // such as frame 12 of 20, with eight steps to go at speed 1.
  m_fNormalUpdateCountNum = m_bCycle ? 0 : fishGeneralInfo.iNowFrameIndex;
}

void ZQ_FishBase::SetEnterAndOutAnim() {
  REPLACEABLE(this);
  if (mHaveEnterAnim) {
    m_fishStatus = ENTER_SCREEN_STATUS;
    m_iAppearTimes = StepsOf("appear0");
  }
  mOutBoardFrameCounter = 0;
  if (mHaveOutBoardAnim) mOutBoardDalay = StepsOf("leave0");
  // Comes last, so that the 95 steps of the lamp replace the length of an entering clip.
  if (IsMagicLampFish()) {
    m_fishStatus = ENTER_SCREEN_STATUS;
    m_iAppearTimes = kLampSteps;
  }
}

void ZQ_FishBase::RegisterUpdateEvent() {
  REPLACEABLE(this);
  if (TbFishBaseConfig::Instance->IsLocalTrackFish(TypeOfModel())) return;
  ZQ_GameContain::Instance()->OnUpdate.AddOnce({this, &ZQ_FishBase::UpdateTransform});
}

void ZQ_FishBase::StopFollowingTrack() {
  if (const Ref<ZQ_GameContain> driver = ZQ_GameContain::Instance()) {
    driver->OnUpdate.Remove({this, &ZQ_FishBase::UpdateTransform});
  }
}

void ZQ_FishBase::FadingIn() {
  REPLACEABLE(this);
  if (m_pFishBodyInfo) m_pFishBodyInfo->SetActive(true);
}

void ZQ_FishBase::AddEventListener() { REPLACEABLE(this); }

void ZQ_FishBase::RemoveEventListener() { REPLACEABLE(this); }

bool ZQ_FishBase::Refuse() {
  UndoSetUp();
  return false;
}

void ZQ_FishBase::UndoSetUp() {
  life.EndNow();
  LeaveRoom();
  if (m_pFishBodyInfo) m_pFishBodyInfo->Destroy();
  ForgetBody();
  // Makes the next SetFishInfo call PrepareBody again.
  _hasInitialized = false;
}

void ZQ_FishBase::Destory() {
  REPLACEABLE(this);
  // The exchange clears the flag, so a second call does not undo the stone again.
  if (std::exchange(m_bStoneDead, false)) UndoStone();
  if (m_pFishBodyInfo) {
    m_pFishBodyInfo->SetLocalPosition(Vec3(0));
    m_pFishBodyInfo->SetActive(false);
  }
  ShowState(FishRendererStates::Normal);
  HideStatusEffects();
  LeaveRoom();
}

// Whatever knows of this life forgets it. A second call does no harm.
void ZQ_FishBase::LeaveRoom() {
  StopFollowingTrack();
  life.End();
  if (!std::exchange(inRoom_, false)) return;
  if (ZQ_FishContain::m_animManage) Animations().Clear(*this);
  // The fish is counted as swimming until m_havedead is set and as performing afterwards, so the
  // second argument takes it off the side where it stands now.
  CameraEvent(false, !m_havedead);
}

bool ZQ_FishBase::IsReusable() const {
  REPLACEABLE(this);
  // A life that something still holds keeps what it took, so the object must not start a new one
  // until the hold is released.
  return !life.IsHeld();
}

// Leaves the body alone: it is destroyed together with the container's layers.
void ZQ_FishBase::KillEntity() {
  REPLACEABLE(this);
  StopFollowingTrack();
  life.EndNow();
  ForgetBody();
}
