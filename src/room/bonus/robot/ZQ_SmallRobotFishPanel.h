#pragma once

#include "net/records/room/BonusGameRecords.h"
#include "room/bonus/robot/RobotFishBanner.h"
#include "room/hud/ZQ_SpeFishPanel.h"
#include "ui/framework/BasePanel.h"

// The bomb disposals of the other seats, of which it shows one at a time.
class ZQ_SmallRobotFishPanel : public BasePanel, public ZQ_SpeFishPanel {
 public:
  bool m_bStart = false;
  std::shared_ptr<RobotFishBanner> robotfishBanner;
  std::vector<RobotFishShowSmallPanelReqDef> m_lisNotice;

  void Start() override;
  void ShowWaitingText(int cPos);
  // Only for the banner that waits.
  void AddNotice(const RobotFishShowSmallPanelReqDef& notice);
  bool CheckShowPanel() override;
  void RemovePlayer(int iPos);
  void SetBannerPos(int iPos);

 private:
  void LookAgain(double delay);
  void Look() { CheckShowPanel(); }
};
