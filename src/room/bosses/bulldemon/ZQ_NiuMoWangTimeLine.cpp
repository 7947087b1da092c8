/*
 * Moves the bull demon along his way while he lives, then feeds the events of his death timeline
 * to the score panel. LoadTimeLine picks one of two cuts by the size of the win, and OnCustomEvent
 * opens the panel at "show" and passes it each later blow. The flag counted_ tells who owes the
 * win: once it is set by OpenPanel the panel pays and reports back through OnPaid, and until then
 * OnTimeLineEnd or CutShort pays directly. Dead clears it for each kill.
 */
#include "room/bosses/bulldemon/ZQ_NiuMoWangTimeLine.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/core/Strings.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bosses/BossHabits.h"
#include "room/bosses/bulldemon/ZQ_MagicCattlePanel.h"
#include "room/fish/DepthPlace.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"
#include "room/shows/timeline/TimeLineUtil.h"

using namespace EventTypes;

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_NiuMoWangTimeLine>(), {189});

constexpr float kSpeed = 0.06f;  // a step
constexpr float kStepsOfLeg = 500;
constexpr float kBeganBefore = -250;  // so he appears in the middle of his first leg
constexpr float kSecondsUntilShow = 2.5f;

// AddBig takes real seconds only above zero; these two values choose its other kinds of blow.
constexpr float kAtOnce = 0;
constexpr float kSlightly = -1;  // a big blow that looks smaller

ZQ_MagicCattlePanel& Panel() { return *ZQ_UIMediator::Instance()->MagicCattlePanel(); }

// "small_0.5" gives 0.5. Text that is no number gives 0, which AddBig takes as a blow that counts
// at once.
float SecondsAfter(const std::string& prefix, const std::string& content) {
  return str::TryParse<float>(str::Replace(content, prefix, "")).value_or(0);
}

}  // namespace

ZQ_NiuMoWangTimeLine::ZQ_NiuMoWangTimeLine() { GiveWayAcross(*this, {Vec3(0), Vec3(0)}, kStepsOfLeg); }

bool ZQ_NiuMoWangTimeLine::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  mHaveEnterAnim = true;
  if (!CountedShowFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  bNeedHideAimIcon = true;
  if (!BeginWay(*this, kSpeed, kBeganBefore)) return Refuse();
  m_pFishBodyInfo->SetLocalPosition(Vec3(0));
  m_pFishBodyInfo->SetActive(true);
  mPlayTimeLineDelay = kSecondsUntilShow;
  mTimeLineName = "189All_prefab";
  PlaySound("NMW_CX");
  SetAppearEffShow(true);
  // The track sets the place first and SetPos then corrects it for depth, so the two go in this
  // order here and in NormalUpdate.
  UpdateLocalTrack();
  depthOffset = 1;
  SetPos();
  return true;
}

void ZQ_NiuMoWangTimeLine::SetPos() {
  REPLACEABLE(this);
  PlaceAtDepthInFlatRoom(*this);
}

void ZQ_NiuMoWangTimeLine::NormalUpdate() {
  REPLACEABLE(this);
  CountedShowFish::NormalUpdate();
  if (!IsDeadOrLeaving()) UpdateLocalTrack();
  // Asked again, because the track step may itself have changed his state.
  if (!IsDeadOrLeaving()) SetPos();
}

void ZQ_NiuMoWangTimeLine::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  // Cleared before the base runs, so that whatever it starts finds a win that nobody has taken
  // yet.
  counted_ = false;
  CountedShowFish::Dead(bMan, iExtraMoney, iDeadDelay);
}

void ZQ_NiuMoWangTimeLine::LoadTimeLine() {
  REPLACEABLE(this);
  CountedShowFish::LoadTimeLine();
  // A total of 3500 is a high score, 3499 is not. SetJumpHandler and OpenPanel both read the
  // result, so it must be set before either.
  m_bIsHighScore = mTotalBet >= highScoreValue;
  if (mTimeLinePlayable && mTimeLineJumpHandler) SetJumpHandler();
}

void ZQ_NiuMoWangTimeLine::SetJumpHandler() {
  REPLACEABLE(this);
  // Each cut adds only its own entries below, so what is left from the other cut has to go first.
  mTimeLineJumpHandler->ClearJumpData();
  TimeLineUtil::UnmuteAllTrack(*mTimeLinePlayable);
  if (m_bIsHighScore) {
    mTimeLineJumpHandler->AddJumpCount("Step1", 0).AddJumpCount("Step3", 0);
  } else {
    mTimeLineJumpHandler->AddJumpCount("Step2", 0);
  }
  mTimeLineJumpHandler->AddJumpCount("StepEnd", 0);
  TimeLineUtil::SetTrackState(*mTimeLinePlayable, true, {m_bIsHighScore ? "Step2" : "Step1"});
}

void ZQ_NiuMoWangTimeLine::OnCustomEvent(const TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  if (data.content == "show") return OpenPanel();
  // Until OpenPanel has handed the win over, a blow would count on a panel that may be showing
  // someone else's.
  if (!counted_) return;
  if (data.content.starts_with("small_")) Panel().AddSmall(SecondsAfter("small_", data.content));
  if (data.content == "big") Panel().AddBig(kAtOnce);
  if (data.content == "big_small") Panel().AddBig(kSlightly);
  if (data.content.starts_with("bigFinal_")) Panel().AddBig(SecondsAfter("bigFinal_", data.content));
}

// The panel itself hears when the killer leaves later.
void ZQ_NiuMoWangTimeLine::OpenPanel() {
  if (KillerHasLeft()) return StopShow();
  counted_ = true;
  Panel().ShowPanel(mTotalBet, mShotBet, m_bIsHighScore ? highScoreSmallNum : noHighScoreSmallNum,
                    m_bIsHighScore ? highScoreBigNum : noHighScoreBigNum, m_iDeadPos, m_iFishType);
  // Set after ShowPanel, which may first pay a win still being counted; that one has to reach its
  // own callback, not this one.
  Panel().AddCallBack({this, &ZQ_NiuMoWangTimeLine::OnPaid});
}

// Also when another kill has taken the panel, which ends this show.
void ZQ_NiuMoWangTimeLine::OnPaid() {
  StopShow();
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(m_iFishType, m_iMainID);
}

void ZQ_NiuMoWangTimeLine::OnTimeLineEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  CountedShowFish::OnTimeLineEnd(data);
  // The exchange marks the win as taken, so a second end event pays nothing more.
  if (!std::exchange(counted_, true)) PayWithoutPanel();
}

bool ZQ_NiuMoWangTimeLine::KillerHasLeft() const {
  return !ZQ_FishContain::m_instance->KillerOf(m_iMainID, m_iDeadPos);
}

void ZQ_NiuMoWangTimeLine::CutShort() { counted_ ? Panel().ShowZhuanPan() : PayWithoutPanel(); }

void ZQ_NiuMoWangTimeLine::PayWithoutPanel() {
  // Widened before multiplying: 3500 times a bet of 1,000,000 is 3,500,000,000, too much for 32
  // bits. If the killer has left nobody is paid, but the end of the show is still reported.
  if (!KillerHasLeft()) ZQ_UIMediator::Instance()->AddMoneyOfSeat(m_iDeadPos, int64_t{mTotalBet} * mShotBet);
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(m_iFishType, m_iMainID);
}
