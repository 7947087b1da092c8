#pragma once

#include <memory>
#include <string>

#include "room/bosses/timelines/ZQ_TimeLineUIFish.h"

class SpecialFishInfo;

// A boss whose timeline tells a panel, by custom markers, when to count the next part of the win. Without the record of
// its kill it dies plainly.
class CountedShowFish : public ZQ_TimeLineUIFish {
 public:
  int mTotalBet = 0;  // the win, in multiples of the next
  int mShotBet = 0;
  std::shared_ptr<SpecialFishInfo> _specialFishInfo;  // the record

  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void AddEventListener() override;
  void PlayTimeLine() override;
  void OnTimeLineEnd(const EventTypes::TimeLineFishPerformEndEvent& data) override;

  void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) override = 0;

 protected:
  // The record is here, and the show is about to begin.
  virtual void BeginCount() {}
  void MuteRoomMusic();
  // Ends the show before its time, if it still runs.
  void StopShow();
  // The fish has been taken away before its timeline could end. The win must be paid all the same.
  virtual void CutShort() = 0;

  bool mutesRoomMusic = true;  // while the timeline plays

 private:
  void RestoreRoomMusic();
  void OnLifeEnd();

  bool performing_ = false;
  bool musicMuted_ = false;
};
