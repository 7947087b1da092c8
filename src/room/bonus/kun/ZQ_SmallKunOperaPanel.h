#pragma once

#include <array>
#include <deque>

#include "net/records/room/WaitingKillRecords.h"
#include "room/hud/ZQ_SpeFishPanel.h"
#include "ui/framework/BasePanel.h"

class UILabel;

// The opera games of the other seats, one at a time: it counts up what the seat has won, and then pays its counter.
class ZQ_SmallKunOperaPanel : public BasePanel, public ZQ_SpeFishPanel {
 public:
  struct Result {
    KillKunOperaNoticeDef notice;
    int shotBet = 0;
  };

  std::deque<Result> m_lisFishNotice;  // those that wait
  Ref<GameObject> showPart;
  Ref<GameObject> m_bg;
  Ref<UILabel> totalBet;

  Result shown;
  std::deque<int> m_queBets;  // still to be counted
  int m_iNowBet = 0;
  bool m_bNeedAddMoney = false;  // it hasn't been paid yet

  void Start() override;
  void AddNotice(const KillKunOperaNoticeDef& notice, int iShotBet);
  bool CheckShowPanel() override;
  // Whoever leaves gets nothing more on the counter; the gold has been theirs since the kill.
  void RemovePlayer(int iRemovePos);

  void ShowKunOpera(const KillKunOperaNoticeDef& notice, int shotBet);
  void BeginShowBet();
  void AddMoney();

 private:
  void ShowCount(float value);
  void End();
};
