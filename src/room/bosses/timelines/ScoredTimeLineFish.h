#pragma once

#include <memory>
#include <string>
#include <vector>

#include "room/bosses/timelines/ZQ_TimeLineUIFish.h"

class FishScorePanel;
class SpecialFishInfo;
class ZQ_GamePlayerNode;

// One whose timeline brings its win to the score panel of its kill, a point at each marker.
class ScoredTimeLineFish : public ZQ_TimeLineUIFish {
 public:
  Ref<FishScorePanel> mFishPanel;
  std::string lastStandByAudioName;
  int mShotBet = 0;
  Ref<ZQ_GamePlayerNode> deadPlayer;  // the killer, while it runs
  std::string mBgmName;

  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void AddEventListener() override;
  void LoadTimeLine() override;
  void PlayTimeLine() override;
  void OnTimeLineEnd(const EventTypes::TimeLineFishPerformEndEvent& data) override;
  void RecycleTimeLineObj() override;

  void SetPos();
  void ShowBgMaskPanel(bool shown);
  // Puts the timeline's sections in order.
  virtual void SetJumpHandler() {}

 protected:
  // The points of that kill, in the order in which they are shown.
  virtual const std::vector<int>& SplitWin(const SpecialFishInfo& kill) = 0;
  // Shows the next point, if there is one.
  void ShowPoint();
  int PointsShown() const { return pointsShown_; }

  void PlayStandbySound(const std::string& name);
  void StopStandbySound();
  void SwitchMusic(const std::string& name);
  void StartOrder();
  void Add(const std::string& section);

 private:
  std::vector<int> points_;
  int pointsShown_ = 0;
};
