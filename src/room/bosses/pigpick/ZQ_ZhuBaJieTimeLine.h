#pragma once

#include <array>

#include "room/bosses/timelines/CountedShowFish.h"

class PlayableAssetList;

// The pig as a bridegroom. Only his killer sees the wedding: after his entrance one of four veiled brides is picked on
// `ZQ_ZhuBaJiePanel`, and one of three endings, which doesn't depend on the pick, throws the win about.
class ZQ_ZhuBaJieTimeLine : public CountedShowFish {
 public:
  int HighScoreValue = 3500;
  int timeLineIndex = 0;  // the ending: 1 above that total, else 2 or 3
  Ref<GameObject> effSelect;
  Ref<GameObject> effBaiPing;
  Ref<PlayableAssetList> mPlayAbleList;
  Ref<GameObject> fishRoot;
  // By ending: the big, middle and small parts of the win
  std::array<std::array<int, 3>, 3> goldNums{{{1, 3, 7}, {1, 0, 5}, {2, 0, 6}}};
  std::array<float, 4> selectEffPosX{6, 0, -6, -13.5f};

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void UpdateTransform() override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;

  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  bool CheckClientVisibility() override;
  void HideFishObj() override;
  void LoadTimeLine() override;
  void PlayTimeLine() override;
  void OnTimeLineEnd(const EventTypes::TimeLineFishPerformEndEvent& data) override;
  void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) override;

  void ShowHuaBan();
  void PlayTimeLine(int index);
  // One of four. The panel calls it once.
  void ShowSelect(int index);
  // For the panel, when another kill needs it.
  void GiveWay() { StopShow(); }

 protected:
  void CutShort() override;

 private:
  void Enter();
  void OpenPanel();
  void LeaveStage();
  void PlayEnding();
  void Throw(const std::string& kind, const std::string& content);
};
