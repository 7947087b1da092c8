/*
 * Splits the win of a kill into points and brings them to a score panel while a timeline plays.
 * `Dead` fills `points_` and opens the panel, subclasses call `ShowPoint` at the markers, and
 * `RecycleTimeLineObj` shows whatever is left before it lets the panel go. `pointsShown_` is the
 * index of the next point, so none is shown twice.
 */
#include "room/bosses/timelines/ScoredTimeLineFish.h"

#include <numeric>

#include "app/sound/PlaySound.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/fish/DepthPlace.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"
#include "room/shows/timeline/TimeLineUtil.h"

using namespace EventTypes;

void ScoredTimeLineFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  StopStandbySound();
  const auto kill = TakeKillOrDiePlainly(bMan, iExtraMoney, iDeadDelay);
  if (!kill) return;
  mShotBet = kill->notice.iShotBet;
  // Copied, because the last point is corrected below. The split must hold at least one point, or
  // there is no last one to correct.
  points_ = SplitWin(*kill);
  // The last takes what halves and tenths leave out.
  points_.back() += kill->notice.iTotalBet - std::reduce(points_.begin(), points_.end(), int64_t{0});
  pointsShown_ = 0;
  ZQ_TimeLineUIFish::Dead(bMan, iExtraMoney, iDeadDelay);
  deadPlayer = show.CountAtSeat(m_iDeadPos);
  mFishPanel = ZQ_UIMediator::Instance()->BombFishPanel()->ShowPanel(m_iMainID, m_iFishType, m_iDeadPos, mShotBet,
                                                                     points_, m_iMainID);
}

void ScoredTimeLineFish::AddEventListener() {
  REPLACEABLE(this);
  ZQ_TimeLineUIFish::AddEventListener();
  show.Listen<TimeLineFishCustomEvent>({this, &ScoredTimeLineFish::OnReceiveCustomEvent});
}

void ScoredTimeLineFish::LoadTimeLine() {
  REPLACEABLE(this);
  ZQ_TimeLineUIFish::LoadTimeLine();
  // The order of sections is set only when both parts exist, since `StartOrder` and `Add` use them
  // unchecked.
  if (mTimeLineJumpHandler && mTimeLinePlayable) SetJumpHandler();
}

// Call this before the first `Add`: it drops the jumps already entered, and unmutes tracks that an
// earlier start may have left muted.
void ScoredTimeLineFish::StartOrder() {
  mTimeLineJumpHandler->ClearJumpData();
  TimeLineUtil::UnmuteAllTrack(*mTimeLinePlayable);
}

void ScoredTimeLineFish::Add(const std::string& section) { mTimeLineJumpHandler->AddJumpCount(section, 0); }

// Where there is no timeline, the last step ends the show.
void ScoredTimeLineFish::PlayTimeLine() {
  REPLACEABLE(this);
  if (mFishPanel) mFishPanel->Show();
  ShowBgMaskPanel(true);
  SwitchMusic(TimelineShow::kOpeningMusic);
  ZQ_TimeLineUIFish::PlayTimeLine();
}

// The index moves on even without a panel or for a point of zero, so that markers and points stay
// in step. Markers beyond the last point do nothing.
void ScoredTimeLineFish::ShowPoint() {
  if (pointsShown_ >= std::ssize(points_)) return;
  const int point = points_[pointsShown_++];
  if (!mFishPanel) return;
  mFishPanel->GetGoldOver(0);
  if (point > 0) mFishPanel->AddTotalGoldPoint(point, mShotBet);
}

void ScoredTimeLineFish::SetPos() {
  REPLACEABLE(this);
  PlaceAtDepthInFlatRoom(*this);
}

void ScoredTimeLineFish::ShowBgMaskPanel(bool shown) {
  REPLACEABLE(this, shown);
  show.ShowMask(shown);
}

void ScoredTimeLineFish::PlayStandbySound(const std::string& name) { PlaySound(lastStandByAudioName = name); }

void ScoredTimeLineFish::StopStandbySound() {
  // Emptying the name first makes a second call harmless.
  const std::string name = std::exchange(lastStandByAudioName, "");
  if (!name.empty()) StopSound(name);
}

void ScoredTimeLineFish::SwitchMusic(const std::string& name) { show.PlayMusic(mBgmName = name); }

// The mask outlasts the fish.
void ScoredTimeLineFish::OnTimeLineEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  // Held before the base ends the show, so that the fish's life lasts until the mask's delay has
  // passed. The release below is its counterpart.
  life.Hold();
  ZQ_TimeLineUIFish::OnTimeLineEnd(data);
  show.AfterRealTime(TimelineShow::kMaskLingers, {this, [this] { life.Release(); }});
}

void ScoredTimeLineFish::RecycleTimeLineObj() {
  REPLACEABLE(this);
  while (pointsShown_ < std::ssize(points_)) ShowPoint();  // those that no marker has shown
  // The points come first, while the panel is still held. The loop above ends even without a
  // panel, because each call counts a point.
  ZQ_TimeLineUIFish::RecycleTimeLineObj();
  if (const Ref<FishScorePanel> panel = std::exchange(mFishPanel, nullptr)) panel->HidePanel();
  deadPlayer = nullptr;
  // The name is emptied as it is tested, so the music is finished once, and only if some was
  // started.
  if (!std::exchange(mBgmName, "").empty()) show.FinishMusic();
  show.ReleaseSeat();
}
