#pragma once

#include "room/bosses/timelines/CountedShowFish.h"

// The great bull demon, who walks to and fro before the room's camera. At his death he beats the win out of a rock,
// blow by blow; a great one takes him twice as many.
class ZQ_NiuMoWangTimeLine : public CountedShowFish {
 public:
  bool m_bIsHighScore = false;
  // The blows of the two cuts of his show
  int highScoreSmallNum = 9;
  int highScoreBigNum = 11;
  int noHighScoreSmallNum = 7;
  int noHighScoreBigNum = 4;
  int highScoreValue = 3500;  // from this total on

  ZQ_NiuMoWangTimeLine();

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void LoadTimeLine() override;
  void OnTimeLineEnd(const EventTypes::TimeLineFishPerformEndEvent& data) override;
  void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) override;

  void SetPos();
  void SetJumpHandler();

 protected:
  void CutShort() override;

 private:
  void OpenPanel();
  void PayWithoutPanel();
  void OnPaid();
  bool KillerHasLeft() const;

  bool counted_ = false;  // the panel has taken the win over
};
