#pragma once

#include <array>
#include <string>
#include <vector>

#include "data/config/ZQ_GameExtraConfig.h"
#include "room/bosses/timelines/CountedShowFish.h"

class ZQ_SunWuKongScorePanel;

// The great monkey king. At his death he fights the bull demon king for the win: a small one is a single round, and a
// great one takes up to four, which the score panel counts up blow by blow.
class ZQ_SunWuKongTimeLine : public CountedShowFish {
 public:
  enum ENDING { LOOP_FIGHT_THEN_OUT = 1, WU_KONG_WIN, NIU_MO_WANG_WIN, DRAW_GAME, CG_WIN };

  int _addBetTimes = 0;  // steps taken in the present round
  int _currentScore = 0;
  std::array<int, 4> mIncreasingTimesOfEachRound{};
  std::vector<int> mRoundBet;
  bool mCriticalHit = false;
  bool mSuperCombo = false;
  int mCriticalHitScore = 0;
  ENDING _endingType = LOOP_FIGHT_THEN_OUT;
  std::string _performerFishShowMusic;
  SunWuKongConfig _sunWuKongConfig;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void OnPlayStandbyAnim() override;
  void OnTimeLineEnd(const EventTypes::TimeLineFishPerformEndEvent& data) override;
  void HideFishObj() override;
  void LoadTimeLine() override;

  void SetJumpHandler(int totalBet);
  // The same for every client that sees the kill.
  bool ShouldSunWuKongWin() const;
  int GetRandomInt() const;
  ENDING GenerateJumpSequence(int totalBet, const SunWuKongConfig& config, bool sunWuKongWin);
  void ChooseEnding(ENDING ending, int loopTimes);
  void SetRoundBetIncreasingTimes();

  void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) override;
  void HandleIntervalPhase(const std::vector<std::string>& parts);
  // -1 for any other text.
  static int GetRoundIndex(const std::string& name);
  void GetAddBet(int roundIndex, float duration);
  void OnShowAwakeningScore();

  void PlayPerformBgm();
  void PlaySecondBgm();
  void PlayEndBGM();

 private:
  ZQ_SunWuKongScorePanel& ScorePanel() const;
  void ShowBanner();
  void OnCriticalHitShown();
  void OnCriticalScoreShown();
  void SwitchMusic(const std::string& name, int weight);
  void BeginCount() override;
  void GiveWay();
  void CutShort() override;

  bool awakens_ = false;  // so the awakening brings the score to the seat
};
