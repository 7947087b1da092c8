/*
 * Plays the death of fish type 192 so that the show takes over where the fish died. Dead records
 * the body's screen point, LoadTimeLine puts the show's pagoda at that point, and OnPerformStart
 * slides it to the middle and sets the flag that the "Appear" jump checks. The other overrides
 * mostly shift the moments of hiding, staging, music and scores.
 */
#include "room/bosses/timelines/ZQ_LinLongBaoTaFish.h"

#include "data/FishMetaInfo.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Tweens.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/FishDrops.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_LinLongBaoTaFish>(), {192});

constexpr const char* kPagodaInShow = "192_dead/root";
constexpr float kDistance = 35;  // from the show's camera

// Seconds
constexpr float kHiddenAfter = 2;
constexpr float kStagedAfter = 2.1f;
constexpr float kMusicAfter = 1;
constexpr float kScoresAfter = 1.4f;
constexpr float kSlide = 1.8f;

}  // namespace

void ZQ_LinLongBaoTaFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  _isMoveToCenter = false;
  // Taken before the base call, which starts the show; LoadTimeLine needs the point.
  _screenPos = fish_drops::ScreenPointOf(m_pFishBodyInfo ? m_pFishBodyInfo->Find("root") : nullptr);
  ZQ_TimeLinePerformFish::Dead(bMan, iExtraMoney, iDeadDelay);
}

void ZQ_LinLongBaoTaFish::LoadTimeLine() {
  REPLACEABLE(this);
  ZQ_TimeLinePerformFish::LoadTimeLine();
  if (!m_TimeLineObj) return;
  const Ref<GameObject> pagoda = m_TimeLineObj->Find(kPagodaInShow);
  const Ref<Camera> camera = m_TimeLineObj->Find<Camera>("192_dead/Camera");
  // The show has its own camera, so the screen point goes back to world space through that one.
  // Its x and y are used, with the depth fixed at 35.
  if (pagoda && camera) pagoda->SetPosition(camera->ScreenToWorldPoint({Vec2(_screenPos), kDistance}));
}

void ZQ_LinLongBaoTaFish::HideFishObj() {
  REPLACEABLE(this);
  GameObject& body = *m_pFishBodyInfo;
  // Height is kept: a body at (12, 3, 5) glides to (0, 3, 0) during its death clip.
  life.Keep(Tweens::LocalMove(body, {0, body.LocalPosition().y, 0}, Animations().GetAnimTime(*this, "dead0")));
  HideBodyAfter(kHiddenAfter);
}

void ZQ_LinLongBaoTaFish::DelayShowPanel() {
  REPLACEABLE(this);
  show.AfterRealTime(kStagedAfter, {this, [this] { OnShowPanel(); }});
}

void ZQ_LinLongBaoTaFish::OnShowPanel() {
  REPLACEABLE(this);
  OnShowPerform();
  PlayOpeningMusicAfter(kMusicAfter);
}

void ZQ_LinLongBaoTaFish::ShowFishPanel() {
  REPLACEABLE(this);
  // The base looks for the panel and the timeline when the delay is over, not now.
  show.AfterRealTime(kScoresAfter, {this, [this] { ZQ_TimeLinePerformFish::ShowFishPanel(); }});
}

Ref<ITimeLinePerformJumpFlow> ZQ_LinLongBaoTaFish::TimeLinePerformJumpFlow() {
  REPLACEABLE(this);
  return &_jumpFlow;
}

// The last burst comes after the loop.
void ZQ_LinLongBaoTaFish::SetJumpFlow() {
  REPLACEABLE(this);
  const Ref<ITimeLinePerformJumpFlow> flow = TimeLinePerformJumpFlow();
  if (!flow || !m_TimeLineJumpHandler) return;
  flow->SetBoomCount(performBombCount);
  m_TimeLineJumpHandler->ClearJumpData();
  // Two bursts lie outside the repeats, so 8 bursts give a jump count of 6.
  m_TimeLineJumpHandler->AddJumpAction("Appear", {this, [this] { return _isMoveToCenter; }}, {})
      .AddJumpCount(JumpFlow_LinLongBaoTa::_loopClipName, performBombCount - 2);
}

void ZQ_LinLongBaoTaFish::OnPerformStart(const EventTypes::TimeLineFishPerformStartEvent& data) {
  REPLACEABLE(this, data);
  const Ref<GameObject> pagoda = m_TimeLineObj ? m_TimeLineObj->Find(kPagodaInShow) : nullptr;
  if (!pagoda) return;
  Tweens::LocalMove(*pagoda, Vec3(0), kSlide);
  // Set as the slide begins, not when it ends 1.8 seconds later.
  _isMoveToCenter = true;
}

bool ZQ_LinLongBaoTaFish::ShowSpecialUI() {
  REPLACEABLE(this);
  // Makes ShowUIEff return before it creates an overlay.
  return false;
}
