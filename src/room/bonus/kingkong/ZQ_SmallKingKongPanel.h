#pragma once

#include <array>

#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/BonusGameRecords.h"
#include "room/bonus/SeatResult.h"
#include "room/hud/ZQ_SpeFishPanel.h"
#include "ui/framework/BasePanel.h"

// The auctions of the other seats: a mark while they last, and then the price.
class ZQ_SmallKingKongPanel : public BasePanel, public ZQ_SpeFishPanel {
 public:
  bool m_bStart = false;
  std::vector<std::shared_ptr<SeatResult>> items;    // by seat
  std::vector<KingKongShowPanelReqDef> m_lisNotice;  // results that wait for their seat's mark

  void Start() override;
  void ShowWait(int iPos);
  void AddNotice(const KingKongShowPanelReqDef& notice);
  bool CheckShowPanel() override;
  void RemovePlayer(int iRemovePos);

 private:
  void LookAgain(double delay);
  void Look() { CheckShowPanel(); }
  bool Settle(const KingKongShowPanelReqDef& result);

  std::array<int, ZQ_GameTableItem::kSeats> deathsSeen_{};  // whose results are still to come
};
