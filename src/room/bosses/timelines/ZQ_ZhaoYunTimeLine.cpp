/*
 * Gives fish type 1589 an occasional voice while it stands and a death told by a timeline.
 * SetFishInfo resets the voice state for each life, and SetStandbyEffShow uses it up. In death,
 * DelayShowPanel waits three seconds, OnShowPerform sets up the timeline, queues its sections and
 * plays it, and the marker showSpecialUI then brings panel, overlay and music through the listener
 * that AddEventListener registers.
 */
#include "room/bosses/timelines/ZQ_ZhaoYunTimeLine.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ZhaoYunTimeLine>(), {1589});

constexpr float kSpeed = 0.05f;
constexpr float kStepsOfLeg = 600;
constexpr Vec3 kStage{100};
constexpr float kStagedAfter = 3;  // seconds

// The first standby clips are mostly silent, and the third never is.
constexpr int kSilentStandbys = 2;
constexpr int kVoiceInTen = 3;

}  // namespace

ZQ_ZhaoYunTimeLine::ZQ_ZhaoYunTimeLine() : WalkingPerformFish({Vec3(0), Vec3(0)}, kSpeed, kStepsOfLeg) {}

bool ZQ_ZhaoYunTimeLine::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!WalkingPerformFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  hasPlayVoice = false;
  hasPlayStandbyTime = 0;
  mTimeLineName = "eff_dead_1589_timeline_prefab";
  return true;
}

void ZQ_ZhaoYunTimeLine::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  WalkingPerformFish::SetStandbyEffShow(bShow);
  if (!bShow || hasPlayVoice) return;
  // The count rises before it is compared, so the random draw happens only at the first two
  // standbys; the third speaks without one. Once a voice has played, the line above keeps the rest
  // of this life silent.
  if (++hasPlayStandbyTime <= kSilentStandbys && Random::Range(0, 10) >= kVoiceInTen) return;
  PlaySound("1589_voice_" + std::to_string(m_iCurAnimIndex));
  hasPlayVoice = true;
}

void ZQ_ZhaoYunTimeLine::AddEventListener() {
  REPLACEABLE(this);
  WalkingPerformFish::AddEventListener();
  show.Listen<EventTypes::TimeLineFishCustomEvent>({this, &ZQ_ZhaoYunTimeLine::OnReceiveCustomEvent});
}

void ZQ_ZhaoYunTimeLine::OnReceiveCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  OnCustomEvent(data);
}

void ZQ_ZhaoYunTimeLine::OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  if (data.content != "showSpecialUI") return;
  ShowFishPanel();
  ShowUIEff();
  PlayOpeningMusicAfter(0);
}

void ZQ_ZhaoYunTimeLine::DelayShowPanel() {
  REPLACEABLE(this);
  show.AfterRealTime(kStagedAfter, {this, [this] { OnShowPanel(); }});
}

void ZQ_ZhaoYunTimeLine::OnShowPanel() {
  REPLACEABLE(this);
  OnShowPerform();
}

// Without preparing the timeline again: both orders begin with its first section.
void ZQ_ZhaoYunTimeLine::OnShowPerform() {
  REPLACEABLE(this);
  SetTimeLineHandler();
  SetFishInfoToTimeLine();
  SetTimeLineObj();
  // Queued before PlayTimeLine, so that the timeline has its order of sections from the start.
  SetJumpFlow();
  SetSendEvent();
  PlayTimeLine();
  ShowBgMaskPanel(true);
}

void ZQ_ZhaoYunTimeLine::SetTimeLineObj() {
  REPLACEABLE(this);
  if (m_TimeLineObj) m_TimeLineObj->SetPosition(kStage);
}

void ZQ_ZhaoYunTimeLine::SetJumpFlow() {
  REPLACEABLE(this);
  if (!m_TimeLineJumpHandler) return;
  m_TimeLineJumpHandler->ClearJumpData();
  m_TimeLineJumpHandler->AddJumpCount("appear", 0);
  // Four bursts give appear, dead0, dead1, dead0, dead2: the middle sections alternate, and dead2
  // takes the last burst. A single burst gives appear and dead2.
  for (int i = 0; i < performBombCount - 1; ++i) m_TimeLineJumpHandler->AddJumpCount(fmt::format("dead{}", i % 2), 0);
  m_TimeLineJumpHandler->AddJumpCount("dead2", 0);
}

void ZQ_ZhaoYunTimeLine::ShowBgMaskPanel(bool shown) {
  REPLACEABLE(this, shown);
  show.ShowMask(shown);
}
