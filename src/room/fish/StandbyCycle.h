#pragma once

#include <string>
#include <vector>

#include "engine/core/Callback.h"

class ZQ_FishBase;

// For a fish that breaks its swimming with standby clips, one after the other. Times are counts of `CountStandby`; how
// many make a second is up to the fish. It also keeps its timer, its next clip and its swimming flag itself, since
// their names differ from class to class.
class StandbyCycle {
 public:
  int m_iChangeTime = 0;        // of swimming, from one draw to the next
  int m_iChangeNormalTime = 0;  // of the present standby clip
  int m_iShowStandbyRate = 75;  // a draw from 0 to 99 up to this starts a standby clip
  std::vector<std::string> m_lisStandByAniName;
  std::vector<int> m_lisStandByAniTime;

 protected:
  enum class Gaps { EndTheList, AreSkipped };
  enum class Odds { ByRate, Always };
  enum class Turn { None, ToSwimming, ToStandby };

  // The fish's clips that are named by the prefix and a number from 0.
  static std::vector<std::string> NumberedClips(const ZQ_FishBase& fish, const std::string& prefix, Gaps gaps);
  void AddStandbyClip(const std::string& name, int length);
  void ForgetStandbyClips();

  // Counts one, and says what the fish is to do. A phase ends with its clip or at a multiple of its length, and nothing
  // is a multiple of 0.
  Turn CountStandby(int& timer, bool swims, bool clipPlays, Odds odds = Odds::ByRate) const;
  // The clip to play now. Its length is noted, and `next` moves on.
  std::string TakeStandbyClip(int& next);
  // A new swimming period of 5, 6 or 7 units.
  void RedrawPeriod(int unit);
  // For a fish that stands still during its standby clips, and then makes up the steps that it has missed at double
  // speed. `step` moves it and counts; `stand` only counts.
  static void HoldAndCatchUp(bool swims, int& missedSteps, const Action& step, const Action& stand);
};
