/*
 * Times a fish's turns between swimming and its standby clips. CountStandby counts steps and names
 * the turn that is due; TakeStandbyClip then gives the clip and stores its length, which
 * CountStandby uses until swimming resumes.
 */
#include "room/fish/StandbyCycle.h"

#include "engine/core/Random.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "room/fish/ZQ_FishBase.h"

std::vector<std::string> StandbyCycle::NumberedClips(const ZQ_FishBase& fish, const std::string& prefix, Gaps gaps) {
  const Ref<ClipPlayer> player = fish.m_pAnimation;
  const Ref<StateAnimator> animator = fish.m_pAnimator;
  const int clipCount = player ? player->ClipCount() : animator ? animator->clips.size() : 0;
  std::vector<std::string> names;
  for (int number = 0; number < clipCount; ++number) {
    const std::string name = prefix + std::to_string(number);
    // Without a player or an animator the clip count is zero, so the animator is never read when
    // empty.
    if (player ? player->Has(name) : FindClip(animator->clips, name) != nullptr) {
      names.push_back(name);
    } else if (gaps == Gaps::EndTheList) {
      break;
    }
  }
  return names;
}

void StandbyCycle::AddStandbyClip(const std::string& name, int length) {
  m_lisStandByAniName.push_back(name);
  m_lisStandByAniTime.push_back(length);
}

void StandbyCycle::ForgetStandbyClips() {
  m_lisStandByAniName.clear();
  m_lisStandByAniTime.clear();
}

StandbyCycle::Turn StandbyCycle::CountStandby(int& timer, bool swims, bool clipPlays, Odds odds) const {
  constexpr int kDraws = 100;
  if (m_lisStandByAniName.empty()) return Turn::None;
  ++timer;
  const int length = swims ? m_iChangeTime : m_iChangeNormalTime;
  // A clip that has stopped makes the turn due at once. A zero length means no timed turn while
  // the clip plays, and is tested first to avoid dividing by zero.
  if (clipPlays && (length == 0 || timer % length != 0)) return Turn::None;
  // Reset even if the draw below fails, so the fish then swims another full period.
  timer = 0;
  if (!swims) return Turn::ToSwimming;
  return odds == Odds::Always || Random::Range(0, kDraws) <= m_iShowStandbyRate ? Turn::ToStandby : Turn::None;
}

std::string StandbyCycle::TakeStandbyClip(int& next) {
  // The list must not be empty here; CountStandby asks for no turn when it is.
  const int clip = next % m_lisStandByAniName.size();
  m_iChangeNormalTime = m_lisStandByAniTime.at(clip);
  next = (clip + 1) % m_lisStandByAniTime.size();
  return m_lisStandByAniName[clip];
}

void StandbyCycle::RedrawPeriod(int unit) {
  constexpr int kFewestUnits = 5, kMostUnits = 7;
  // Five to seven units, so a unit of 10 gives 50, 60 or 70 steps.
  m_iChangeTime = unit * Random::Range(kFewestUnits, kMostUnits + 1);
}

void StandbyCycle::HoldAndCatchUp(bool swims, int& missedSteps, const Action& step, const Action& stand) {
  if (!swims) {
    ++missedSteps;
    return stand();
  }
  // One missed step is made up per call: after three missed steps, the next three swimming calls
  // run two steps each.
  if (missedSteps > 0) {
    --missedSteps;
    step();
  }
  step();
}
