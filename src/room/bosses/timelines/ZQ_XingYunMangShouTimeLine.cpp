/*
 * Runs the death show of fish type 1580: the show starts three seconds after DelayShowPanel, its
 * music a second later, while a list of jumps picks the sections of the timeline.
 */
#include "room/bosses/timelines/ZQ_XingYunMangShouTimeLine.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_XingYunMangShouTimeLine>(), {1580});

// Seconds
constexpr float kStagedAfter = 3;
constexpr float kMusicAfter = 1;

constexpr int kBurstsOfEnd = 2;

}  // namespace

ZQ_XingYunMangShouTimeLine::ZQ_XingYunMangShouTimeLine()
    : PausingPerformFish({.clips = {"special idle"}, .sound = "1580_standby", .reach = 1}) {}

void ZQ_XingYunMangShouTimeLine::DelayShowPanel() {
  REPLACEABLE(this);
  show.AfterRealTime(kStagedAfter, {this, [this] { OnShowPanel(); }});
}

void ZQ_XingYunMangShouTimeLine::OnShowPanel() {
  REPLACEABLE(this);
  OnShowPerform();
  PlayOpeningMusicAfter(kMusicAfter);
}

void ZQ_XingYunMangShouTimeLine::SetJumpFlow() {
  REPLACEABLE(this);
  if (!m_TimeLineJumpHandler) return;
  m_TimeLineJumpHandler->ClearJumpData();
  // The last two bursts belong to the end section, so five bursts queue loop1, loop2, loop1, end,
  // and two or fewer queue end alone.
  for (int i = 0; i < performBombCount - kBurstsOfEnd; ++i) {
    m_TimeLineJumpHandler->AddJumpCount(fmt::format("loop{}", i % 2 + 1), 0);
  }
  m_TimeLineJumpHandler->AddJumpCount("end", 0);
}
