/*
 * Joins an animated fish to TimelinePerformance, so that its death plays as a timeline paying in
 * bursts. Dead runs the fish's own death first and then starts the performance with the list of
 * burst values. Timed delays hide the body and bring the music, and the score panel's hiding is
 * what finally destroys the fish. The burst values are shared state: AddFakeGold takes from them
 * what it shows early.
 */
#include "room/bosses/timelines/ZQ_TimeLinePerformFish.h"

#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "room/bosses/BossHabits.h"
#include "room/fish/FishDrops.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/shows/OverlayFade.h"

namespace {

constexpr float kBannerAfterClip = 0.2f;  // seconds
constexpr int kFakeShare = 10;
constexpr glm::ivec2 kCoinReach{600, 250};

}  // namespace

ZQ_TimeLinePerformFish::ZQ_TimeLinePerformFish() { show.checkData = {this, &ZQ_TimeLinePerformFish::CheckData}; }

bool ZQ_TimeLinePerformFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_SpecialAnimatedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_CameraShakeObj = nullptr;
  return true;
}

void ZQ_TimeLinePerformFish::OnPlaySwimAnim() {
  REPLACEABLE(this);
  // Swimming runs at the fish's own speed; standby and death set it back to 1, so each change of
  // animation has to set the speed again.
  Animations().ChangeSpeed(*this, m_fAniSpeed);
  ZQ_SpecialAnimatedFish::OnPlaySwimAnim();
}

void ZQ_TimeLinePerformFish::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  ZQ_SpecialAnimatedFish::OnPlayStandbyAnim();
}

// The leading :: picks the free function; the bare name would find this member instead. The
// counter lives in the fish, so it carries over from one hit step to the next.
bool ZQ_TimeLinePerformFish::CriesOut() { return ::CriesOut(*this, m_iHitCounter); }

void ZQ_TimeLinePerformFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  // A fish killed while swimming still has its swim speed, and the death clip should not inherit
  // it.
  Animations().ChangeSpeed(*this, 1);
  ZQ_SpecialAnimatedFish::Dead(bMan, iExtraMoney, iDeadDelay);
  Perform(*this, life, performPerTimeValues);
}

// Delays and markers drive its death.
void ZQ_TimeLinePerformFish::DeadUpdate() { REPLACEABLE(this); }

void ZQ_TimeLinePerformFish::Destory() {
  REPLACEABLE(this);
  ZQ_SpecialAnimatedFish::Destory();
  // Also reached when the fish is destroyed before its show is over, so its listeners do not stay
  // behind.
  RemoveEventListener();
}

void ZQ_TimeLinePerformFish::AddEventListener() {
  REPLACEABLE(this);
  TimelinePerformance::AddEventListener();
}

void ZQ_TimeLinePerformFish::RemoveEventListener() {
  REPLACEABLE(this);
  TimelinePerformance::RemoveEventListener();
}

Ref<ITimeLinePerformJumpFlow> ZQ_TimeLinePerformFish::TimeLinePerformJumpFlow() {
  REPLACEABLE(this);
  return &usualFlow_;
}

float ZQ_TimeLinePerformFish::DeathClipSeconds() { return Animations().GetAnimTime(*this, "dead0"); }

float ZQ_TimeLinePerformFish::SetDelayShowPanel() {
  REPLACEABLE(this);
  // A death clip of 1.5 seconds hides the body at 1.5 and brings the panel at 1.7.
  return DeathClipSeconds() + kBannerAfterClip;
}

void ZQ_TimeLinePerformFish::HideFishObj() {
  REPLACEABLE(this);
  HideBodyAfter(DeathClipSeconds());
}

void ZQ_TimeLinePerformFish::HideBodyAfter(float seconds) {
  show.AfterRealTime(seconds, {this, [this] {
                                 // The body may be gone when the delay runs out, hence the check;
                                 // the gold is played either way.
                                 if (m_pFishBodyInfo) m_pFishBodyInfo->SetActive(false);
                                 PlayDeadGold();
                               }});
}

void ZQ_TimeLinePerformFish::PlayOpeningMusicAfter(float seconds) {
  if (!bEffectFishMusic) return;
  // The name is recorded at once, though the music itself switches after the delay.
  mBgmName = TimelineShow::kOpeningMusic;
  show.AfterRealTime(seconds, {this, [this] { SwitchMusic(TimelineShow::kOpeningMusic); }});
}

void ZQ_TimeLinePerformFish::ShowUIEff() {
  REPLACEABLE(this);
  if (!ShowSpecialUI()) return;
  // An overlay that already exists is used again, and a fish type that has none simply goes
  // without.
  if (!UIMask) UIMask = NewOverlay(m_iFishType);
  if (!UIMask) return;
  UIMask->SetActive(true);
  if (UIMaskFadeAnimation()) FadeAnimationEvent(true);
}

void ZQ_TimeLinePerformFish::ShowFishPanel() {
  REPLACEABLE(this);
  if (mFishPanel && m_TimeLineObj) mFishPanel->Show();
}

void ZQ_TimeLinePerformFish::OnLastPerform(const EventTypes::TimeLineFishLastPerformEvent& data) {
  REPLACEABLE(this, data);
  if (mFishPanel) mFishPanel->NoticeFinalBomb();
}

void ZQ_TimeLinePerformFish::HideFishPanel() {
  REPLACEABLE(this);
  // The member is emptied before the panel is told to hide, so a call that comes back here during
  // the hiding finds no panel to hide again.
  if (const Ref<FishScorePanel> panel = std::exchange(mFishPanel, nullptr)) panel->HidePanel();
  TimelinePerformance::HideFishPanel();
}

void ZQ_TimeLinePerformFish::OnHidePanel() {
  REPLACEABLE(this);
  TimelinePerformance::OnHidePanel();
  // The status is set before Destory, so code run by the destruction already sees the fish as
  // finished.
  m_fishStatus = FISH_DESTROY_STATUS;
  Destory();
}

void ZQ_TimeLinePerformFish::AddFakeGold(int mainId, int curBombIndex, int goldBombNum) {
  REPLACEABLE(this, mainId, curBombIndex, goldBombNum);
  // A bad index logs an error and leaves before any coin is scattered or value changed.
  if (curBombIndex < 0 || curBombIndex >= std::ssize(performPerTimeValues)) {
    return Log::Error("FakeGold index out of range");
  }
  // A burst of 250 shows 25 now and keeps 225 for its own moment, so the sum stays the same.
  // Values below 10 show nothing early.
  const int shown = performPerTimeValues[curBombIndex] / kFakeShare;
  performPerTimeValues[curBombIndex] -= shown;
  // The number of scattered coins does not affect the amount shown: with goldBombNum at 0 the
  // tenth still goes to the panel.
  for (int i = 0; i < goldBombNum; ++i) {
    const Vec3 at{Random::Range(-kCoinReach.x, kCoinReach.x), Random::Range(-kCoinReach.y, kCoinReach.y), 0};
    fish_drops::ScatterCoins({.at = at, .seat = m_iDeadPos}, m_ShotBet, mainId);
  }
  // Widened before the multiplication, so the product is computed in 64 bits.
  const int64_t gold = int64_t{shown} * m_ShotBet;
  const Ref<ZQ_BombFishPanel> scores = ZQ_UIMediator::Instance()->BombFishPanel();
  scores->CheckAddTotalGoldPoint(gold, 1, mainId, false);
  scores->AddFalseGold(mainId, static_cast<int>(gold));
}
