#pragma once

#include "room/bosses/timelines/WalkingPerformFish.h"

// The spear general. A marker of his timeline says when the score panel, the overlay and the music come.
class ZQ_ZhaoYunTimeLine : public WalkingPerformFish {
 public:
  bool hasPlayVoice = false;   // in this life
  int hasPlayStandbyTime = 0;  // standby clips without a voice

  ZQ_ZhaoYunTimeLine();

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetStandbyEffShow(bool bShow) override;
  void AddEventListener() override;

 protected:
  void DelayShowPanel() override;
  void OnShowPanel() override;
  void OnShowPerform() override;
  void SetTimeLineObj() override;
  void SetJumpFlow() override;
  void ShowBgMaskPanel(bool shown) override;

 private:
  void OnReceiveCustomEvent(const EventTypes::TimeLineFishCustomEvent& data);
  void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data);
};
