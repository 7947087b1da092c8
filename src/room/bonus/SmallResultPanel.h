/*
 * Shows other seats' wins as their boxes come free. A derived panel puts each notice in with
 * `Queue` and later names the finished game to `StartRollOf`. `showNext` runs after a new notice,
 * after a payment and after a player's removal, since each of these can let the front notice go
 * out. `Init` has to come before them, for the boxes are found by their seat's index.
 */
#pragma once

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/WaitingKillRecords.h"
#include "room/bonus/SeatResultBox.h"
#include "ui/framework/BasePanel.h"

using SnakeElement = SeatResultBox<FlySnakeNoticeDef>;

// Four boxes, one over each seat, and the notices that wait for theirs. They are handed out in order, so one whose box
// is busy holds back those behind it.
template <class Notice>
class SmallResultPanel : public BasePanel {
 public:
  struct Waiting {
    Notice notice;
    int64_t shotBet = 0;
    int64_t totalBet = 0;
  };

  bool bStarted = false;
  bool hasInit = false;
  std::vector<Waiting> notices;                                  // the oldest first
  std::vector<std::shared_ptr<SeatResultBox<Notice>>> elements;  // by seat

  SmallResultPanel(const char* name, float height) : name_(name), height_(height) {}

  void Start() override {
    REPLACEABLE(this);
    if (std::exchange(bStarted, true)) return;
    BasePanel::Start();
    Hide();
    Init();
  }

  void Init() {
    REPLACEABLE(this);
    // It has a flag of its own, so a call from outside `Start` doesn't build the boxes twice.
    if (std::exchange(hasInit, true)) return;
    for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
      const auto element = elements.emplace_back(std::make_shared<SeatResultBox<Notice>>());
      element->Init(*gameObject->Find(fmt::format("part_{}", seat)), seat);
      // `Pay` calls this after its `Reset`, so the box can take the next notice at once.
      element->over = {this, [this] {
                         Log::Info("AddPropGeneralInfo {} AddMoney", name_);
                         showNext();
                       }};
    }
  }

  virtual bool CheckShowPanel() {
    REPLACEABLE(this);
    return !notices.empty();
  }

  void showNext() {
    REPLACEABLE(this);
    // One pass over the seats, with the front read anew for each: notices for seats 0 and 2, in
    // this order, both go out in one call if their boxes are free.
    for (int seat = 0; seat < std::ssize(elements) && !notices.empty(); ++seat) {
      const Waiting& next = notices.front();
      SeatResultBox<Notice>& element = *elements[seat];
      if (!element.NeedShow(next.notice.cPos) || !element.StartShow(next.shotBet, next.totalBet, next.notice)) continue;
      element.m_obj->SetLocalPosition(ZQ_GlobalData::GetPanelPos(height_).at(seat));
      Show();
      // `next` refers into the vector, so the erasure comes after its last use. The box has its
      // own copy of the notice.
      notices.erase(notices.begin());
    }
  }

  void RemovePlayer(int iPos) {
    REPLACEABLE(this, iPos);
    if (!ZQ_GameTableItem::IsRoomSeat(iPos)) return;
    elements[iPos]->Reset();
    std::erase_if(notices, [=](const Waiting& waiting) { return waiting.notice.cPos == iPos; });
    showNext();  // they may have held back another seat's
  }

 protected:
  void Queue(const Notice& notice, int64_t shotBet, int64_t totalBet) {
    notices.push_back({notice, shotBet, totalBet});
    showNext();
  }

  void StartRollOf(const Notice& result) {
    // `Shows` asks for a box that still waits with the same notice. A result that comes twice
    // finds its box rolling already, so it isn't paid twice.
    const auto shown = std::ranges::find_if(elements, [&](const auto& element) { return element->Shows(result); });
    if (shown != elements.end()) (*shown)->StartRoll();
  }

 private:
  const char* name_;
  float height_;
};
