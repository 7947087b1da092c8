#pragma once

#include <vector>

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIWindow.h"
#include "room/hud/ZQ_SpeFishPanel.h"
#include "ui/framework/PopUpPanel.h"

// The base of the bonus games that wait for their turn in the queue of `ZQ_UIMediator`, and play their kills one after
// the other. `Notice` is all that a game needs to know of a kill. BonusEndings.h has the ways to pay.
template <class Notice>
class QueuedGame : public PopUpPanel, public ZQ_SpeFishPanel {
 public:
  std::vector<Notice> mShowPanelList;  // the kills that wait, the oldest first
  bool mIsPanelRunning = false;        // the game clears it when it has ended

  bool CheckShowPanel() override {
    REPLACEABLE(this);
    if (mIsPanelRunning) return true;
    if (mShowPanelList.empty()) return false;
    const Notice notice = mShowPanelList.front();
    mShowPanelList.erase(mShowPanelList.begin());
    mIsPanelRunning = true;
    UIGivesWay::CloseAll();
    StartGame(notice);
    return true;
  }

 protected:
  virtual void StartGame(const Notice& notice) = 0;
};
