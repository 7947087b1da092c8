#pragma once

#include "events/IGameEvent.h"
#include "room/bosses/timelines/ScoredTimeLineFish.h"

class ShakeTransform;

// The sword of the seven stars. Its win comes in up to seven strokes, and the seventh strikes twice.
class ZQ_QiXingJianTimeLine : public ScoredTimeLineFish {
 public:
  // Raised by name only.
  struct TimeLineStartShakeTransformEvent : IGameEvent {
    std::string fishType;
    std::string mainId;
    std::string subId;
    std::string shakeTime;

    TimeLineStartShakeTransformEvent(std::string fishType, std::string mainId, std::string subId, std::string shakeTime)
        : fishType(fishType), mainId(mainId), subId(subId), shakeTime(shakeTime) {}
  };

  std::vector<int> lastPerformBetList;  // of the seventh stroke
  int maxPerformCount = 7;
  int finalperformCount = 2;
  Ref<GameObject> uiEffect;  // frames the screen
  Ref<GameObject> normalBg;
  Ref<GameObject> nowShowFinalBg;
  int performCount = 0;              // strokes
  std::vector<int> performBetValue;  // points
  Ref<ShakeTransform> shake;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  void SetStandbyEffShow(bool bShow) override;
  void LoadTimeLine() override;
  void RecycleTimeLineObj() override;

  void CalculateBombValue(int getBet, int clipCount);
  void SetJumpHandler() override;
  void ShowEffectUI();
  void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) override;
  void SetFinalEffShow(bool bShow);

 private:
  const std::vector<int>& SplitWin(const SpecialFishInfo& kill) override;
  void HideFinalFrame();
};
