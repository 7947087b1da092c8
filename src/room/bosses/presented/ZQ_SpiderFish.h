#pragma once

#include "room/bosses/presented/ScriptPresentedFish.h"

namespace EventTypes {
struct OnFishComingPanelShow;
}

// The spider queen. She waits for her banner, and then lets herself down before the player.
class ZQ_SpiderFish : public ScriptPresentedFish {
 public:
  Vec3 appearPos{0, -99, -6};  // for scripts: her track places her
  std::string lastStandByAudioName;
  bool canShow = false;       // her banner has been shown
  bool waitShowSwim = false;  // the end of "appear0" is near
  int m_iAppearEndTime = -1;  // the step at which it should be over

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  bool GetIfNeedDeadScaleEff() override;
  void EnterScreenUpdate() override;
  void UpdateTransform() override;
  void SetStandbyEffShow(bool bShow) override;
  void ShowFishBody();
  void CheckComePanelShow(const EventTypes::OnFishComingPanelShow& banner);

 protected:
  std::string Presenter() const override { return "ZQ_SpiderEccentricCtrl"; }

 private:
  void StartLeaving();
};
