/*
 * Plays a boss's death as a script that is driven by a count of steps. Dead stages it once, and
 * the subclass enters its steps in SetTimeFrame; from then on DeadUpdate advances the count and
 * hands each step to the one thing that is due. The hooks are empty here, so a subclass overrides
 * those that it needs. The script leaves through EndScript, or through CutShort if the object's
 * life ends first. isStaged_ records that StageDeath's hold on the object is still to be given
 * back.
 */
#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

#include <algorithm>

#include "app/motion/ShakeTransform.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/ZQ_GameContain.h"
#include "room/ZQ_GameMain.h"
#include "room/camera/CameraService.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/fish/FishDrops.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/hits/AreaBlast.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/banners/ZQ_SpecialBossComePanel.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/shows/OverlayFade.h"

namespace {

constexpr int kMostBombs = 16;  // that a kill's record has room for

// A long show changes its music at its third blast.
constexpr int kBlastsOfLongShow = 5;
constexpr int kBlastThatChangesMusic = 2;

constexpr float kSideReach = 2.5f;  // of either half, beyond the middle

// Seconds
constexpr float kUsualShake = 1;
constexpr float kBetweenGoldBursts = 0.25f;
constexpr float kGoldBurst = 3;
constexpr float kRisesAfter = 1.2f;

constexpr int kNowhere = -1;

// Where a step stands in a list of them.
int PlaceOf(int step, const std::vector<int>& steps) {
  // The first match wins, so a step that is entered twice counts once: in {60, 90, 90} step 90
  // gives 1, and place 2 is never reported.
  const auto found = std::ranges::find(steps, step);
  return found == steps.end() ? kNowhere : static_cast<int>(found - steps.begin());
}

}  // namespace

bool ZQ_DeathEffectFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_SpecialAnimatedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  mCurExplosionTimes = 0;
  return true;
}

void ZQ_DeathEffectFish::OnPlaySwimAnim() {
  REPLACEABLE(this);
  // Swimming has its own speed, while standby and death run at 1, which is why each of them sets
  // the speed anew.
  Animations().ChangeSpeed(*this, m_fAniSpeed);
  SetStandbyEffShow(false);
}

void ZQ_DeathEffectFish::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  SetStandbyEffShow(true);
}

// A subclass has to enter at least HidePanelFram: while that is 0, DeadUpdate doesn't get to
// EndScript.
void ZQ_DeathEffectFish::SetTimeFrame() { REPLACEABLE(this); }

void ZQ_DeathEffectFish::FinishEff() { REPLACEABLE(this); }

void ZQ_DeathEffectFish::PlayFirstEff() { REPLACEABLE(this); }

void ZQ_DeathEffectFish::ToCenter() { REPLACEABLE(this); }

void ZQ_DeathEffectFish::PlayDead() { REPLACEABLE(this); }

void ZQ_DeathEffectFish::PlayLoopEff(int i) { REPLACEABLE(this, i); }

void ZQ_DeathEffectFish::PlayFinalEff() { REPLACEABLE(this); }

void ZQ_DeathEffectFish::OnSpecialBossComePanelShow() { REPLACEABLE(this); }

void ZQ_DeathEffectFish::OnEnterCustomFrame(int index) { REPLACEABLE(this, index); }

bool ZQ_DeathEffectFish::ShowSpecialUI() {
  REPLACEABLE(this);
  return false;
}

bool ZQ_DeathEffectFish::UIMaskFadeAnimation() {
  REPLACEABLE(this);
  return false;
}

bool ZQ_DeathEffectFish::CheckPosCanExplosion(Vec3 pos) {
  REPLACEABLE(this, pos);
  return true;
}

bool ZQ_DeathEffectFish::CheckIsRightPos(Vec3 pos) {
  REPLACEABLE(pos);
  // The sides overlap in the middle: x = 1 is on both, x = 3 only on the right and x = -3 only on
  // the left.
  return pos.x > -kSideReach;
}

bool ZQ_DeathEffectFish::CheckIsLeftPos(Vec3 pos) {
  REPLACEABLE(pos);
  return pos.x < kSideReach;
}

void ZQ_DeathEffectFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  Animations().ChangeSpeed(*this, 1);
  ZQ_SpecialAnimatedFish::Dead(bMan, iExtraMoney, iDeadDelay);
  // A second call for the same death must not stage it again, as that would take another hold and
  // ask for another panel.
  if (!isStaged_) StageDeath();
}

void ZQ_DeathEffectFish::StageDeath() {
  isStaged_ = true;
  life.Hold();
  life.AtEnd({this, &ZQ_DeathEffectFish::CutShort});
  // Comes before SetTimeFrame, so that a subclass can lay out its steps by m_iRandomBombCount.
  HandDropAdvance();
  show.Begin(GetFishEntityData());
  deadPlayer = show.CountAtSeat(m_iDeadPos);
  // Runs before SetTimeFrame, so an override can't count on the steps of this death yet.
  PlayDead();
  SetTimeFrame();
  // The panel is fetched now, but PlayBomb calls its Show only at the first bomb.
  mFishPanel = ZQ_UIMediator::Instance()->BombFishPanel()->ShowPanel(
      m_iMainID, m_iFishType, m_iDeadPos, static_cast<int>(m_iLastBetValue), performPerTimeValues, m_iMainID);
  ShowUIEff();
}

void ZQ_DeathEffectFish::CutShort() {
  // With the flag cleared, a later Destory doesn't release the hold again.
  isStaged_ = false;
  deadPlayer = nullptr;
  show.End();
  HideBgMask();
}

void ZQ_DeathEffectFish::HandDropAdvance() {
  REPLACEABLE(this);
  // With a least of 1, a count of 0 becomes 1 and a count of 20 becomes 16. LeastBombs must not
  // exceed kMostBombs, since std::clamp needs its bounds in order.
  m_iRandomBombCount = std::clamp(performBombCount, LeastBombs(), kMostBombs);
  bombCount = 0;
}

void ZQ_DeathEffectFish::DeadUpdate() {
  REPLACEABLE(this);
  const int step = ++m_iCurDeadTime;
  // Steps that a subclass doesn't use stay 0. Without this return, a count that climbs from -1 to
  // 0 would match an unset HidePanelFram and end the script at once.
  if (step == 0) return;  // a late script passes the number that stands for no step
  if (step == HidePanelFram) return EndScript();
  if (step == ShowPanelFrame) return Announce();
  // A blast entered for this same step doesn't go off, because the return comes before the list of
  // blasts is searched. The steps of a script should therefore differ.
  if (step == finalBombFrame) {
    PlayFinalEff();
    if (mFishPanel) mFishPanel->NoticeFinalBomb();
    return;
  }
  if (const int blast = PlaceOf(step, m_arrFishDeadTempFrameIndex); blast != kNowhere) return PlayBlast(blast);
  if (const int bomb = PlaceOf(step, m_arrBombTempFrameIndex); bomb != kNowhere) return PlayBomb(bomb);
  ReachOwnSteps();
}

void ZQ_DeathEffectFish::Announce() {
  if (hasBossComePanel || IsQuiet()) {
    // A quiet script gets the title even if hasBossComePanel is false. It gets the mask too, and
    // stops short of the block on pop-ups and the opening music.
    ZQ_UIMediator::Instance()->SpecialBossComePanel()->BossFishCome(m_iFishType, {});
  }
  ShowBgMaskPanel();
  if (IsQuiet()) return;
  // EndScript lifts this again.
  show.BlockPopUps(true);
  OnSpecialBossComePanelShow();
  if (bEffectFishMusic) show.PlayMusic(TimelineShow::kOpeningMusic);
}

void ZQ_DeathEffectFish::PlayBlast(int index) {
  // With five blasts the music changes at index 2; with four the opening music goes on.
  const bool isLong = std::ssize(m_arrFishDeadTempFrameIndex) >= kBlastsOfLongShow;
  const bool hasMusic = bEffectFishMusic && !IsQuiet();
  if (isLong && index == kBlastThatChangesMusic && hasMusic) show.PlayMusic(TimelineShow::kMiddleMusic);
  // The count goes up only after the blast, so an override of CheckPosCanExplosion sees 0 during
  // the first blast, 1 during the second, and so on.
  SerialExplosion();
  ++mCurExplosionTimes;
}

void ZQ_DeathEffectFish::PlayBomb(int index) {
  if (index > 0) return PlayLoopEff(index);
  PlayFirstEff();
  if (mFishPanel) mFishPanel->Show();
}

void ZQ_DeathEffectFish::ReachOwnSteps() {
  // Unlike the other lists, this one is searched to its end: a step entered twice calls the hook
  // for both places, and ToCenter can still follow in the same step.
  for (int i = 0; i < std::ssize(m_arrCustomFrameIndex); ++i) {
    if (m_arrCustomFrameIndex[i] == m_iCurDeadTime) OnEnterCustomFrame(i);
  }
  if (m_iCurDeadTime == ShowModelFrame) ToCenter();
}

void ZQ_DeathEffectFish::SerialExplosion() {
  REPLACEABLE(this);
  // Passes the fish's position to the virtual check, so a subclass can limit a blast, for example
  // to one side of the table with CheckIsLeftPos.
  const auto mayBurst = [this](IFishEntity& fish) { return CheckPosCanExplosion(fish.GetRootNode()->Position()); };
  const AreaBlast blast{.centre = AreaBlast::MiddleOfTable(), .radius = m_iRadius, .accepts = mayBurst};
  if (show.Explode(m_iDeadPos, blast)) ++bombCount;
}

// The base's handling of a finished death doesn't apply: the score panel pays. The overlay and the mask outlast the
// fish, and the next of its type must not get this object meanwhile.
void ZQ_DeathEffectFish::EndScript() {
  deadPlayer = nullptr;
  show.ReleaseSeat();
  HideFishPanel();
  m_fishStatus = FISH_DESTROY_STATUS;
  FinishEff();
  show.BlockPopUps(false);
  // This second hold has to come before Destory, which gives back the one from StageDeath. It
  // lasts as long as the delay after which HideFishPanel has the mask taken away, so the object is
  // still held while that call is pending.
  life.Hold();
  show.After(TimelineShow::kMaskLingers, {this, [this] { life.Release(); }});
  Destory();
}

void ZQ_DeathEffectFish::Destory() {
  REPLACEABLE(this);
  ZQ_SpecialAnimatedFish::Destory();
  // The exchange gives the hold back once, however often this is called, and not at all for a fish
  // whose death was never staged.
  if (std::exchange(isStaged_, false)) life.Release();
}

void ZQ_DeathEffectFish::HideFishPanel() {
  REPLACEABLE(this);
  // The field is emptied before the panel is told to hide, so a second call finds nothing to hide.
  if (const Ref<FishScorePanel> panel = std::exchange(mFishPanel, nullptr)) panel->HidePanel();
  if (ShowSpecialUI()) {
    // An overlay that fades is left active for the fade to finish; one that doesn't is switched
    // off at once.
    if (UIMask) UIMaskFadeAnimation() ? HideFadeAnimationEvent() : UIMask->SetActive(false);
    show.After(TimelineShow::kMaskLingers, {this, &ZQ_DeathEffectFish::HideBgMask});
  }
  // Quietness isn't asked about here, so a quiet script also comes to this call.
  if (bEffectFishMusic) show.FinishMusic();
}

void ZQ_DeathEffectFish::ShowUIEff() {
  REPLACEABLE(this);
  const Ref<ShakeTransform> shake = m_pFishBodyInfo->Get<ShakeTransform>();
  // Waits for the shake to end and one frame more. A body without a ShakeTransform waits one
  // second and a frame.
  show.AfterRealTime((shake ? shake->_time : kUsualShake) + Clock::Delta(), {this, &ZQ_DeathEffectFish::ShowOverlay});
}

void ZQ_DeathEffectFish::ShowOverlay() {
  if (!ShowSpecialUI()) return;
  // The overlay is made at the first need and kept for later deaths of this object. NewOverlay may
  // yield none, hence the second check.
  if (!UIMask) UIMask = NewOverlay(m_iFishType);
  if (!UIMask) return;
  UIMask->SetActive(true);
  if (UIMaskFadeAnimation()) ShowFadeAnimationEvent();
}

void ZQ_DeathEffectFish::ShowFadeAnimationEvent() {
  REPLACEABLE(this);
  if (UIMask) FadeOverlay(*UIMask, true);
}

void ZQ_DeathEffectFish::HideFadeAnimationEvent() {
  REPLACEABLE(this);
  if (UIMask) FadeOverlay(*UIMask, false);
}

void ZQ_DeathEffectFish::ShowBgMaskPanel() {
  REPLACEABLE(this);
  if (!ShowSpecialUI()) return;
  // The mask comes either from the show or as a share in the sea's. HideBgMask gives up both
  // without asking for the type, so it also serves CutShort, which may come before any mask was
  // shown.
  if (m_eMaskType == EffectFishMaskType::MASK_TYPE_FISH) return show.ShowMask(true);
  darkened_.Take(m_mask = MaskShare::OfSea());
}

void ZQ_DeathEffectFish::HideBgMask() {
  REPLACEABLE(this);
  show.ShowMask(false);
  darkened_.GiveBack();
}

void ZQ_DeathEffectFish::RiseToPerformLayer() {
  if (ZQ_GlobalData::Is3DRoom()) return;
  show.AfterRealTime(kRisesAfter, {this, [this] { SetFishSceneLayer(GetPerformSceneLayer()); }});
}

void ZQ_DeathEffectFish::ShowMoreGoldEff(const std::vector<Vec3>& positions, bool needDelay) {
  REPLACEABLE(this, positions, needDelay);
  for (size_t i = 0; i < positions.size(); ++i) {
    // The place is worked out now and copied into the burst: the list may be gone by the time a
    // delayed burst runs, and a camera that has moved since doesn't shift the coins.
    const Vec3 place = fish_drops::CanvasPoint(CameraService::MainCamera()->WorldToScreenPoint(positions[i]));
    const auto burst = [this, place] {
      const Ref<GameObject> gold = life.Borrow("eff_jinbi_baochu_dead_prefab");
      if (!gold) return;
      gold->SetParent(ZQ_UIMediator::Instance()->DropPanel()->gameObject, Keep::Local);
      gold->SetLocalPosition(place);
      gold->SetActive(true);
      show.After(kGoldBurst, {this, [this, gold] { life.Free(gold); }});
    };
    // With a delay, three positions burst at 0, 0.25 and 0.5 seconds; without one, all at 0.
    show.AfterRealTime(needDelay ? static_cast<float>(i) * kBetweenGoldBursts : 0, {this, burst});
  }
}
