/*
 * Slides the ship's button in and out and takes the seconds off the order in `Me()`, which the
 * order's own panel only reads. `OnGetNewTask` must follow each new order, because `RefreshTime`
 * ends its own repetition once both times have run out.
 */
#include "pets/ship/ZQ_FPShipTaskEntryPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"

using pets::Me;

namespace {

using Panel = ZQ_FPShipTaskEntryPanel;

// A negative id means that there is no order.
bool HasOrder() { return Me().m_aquariumShipTaskInfo.m_iTaskId >= 0; }

}  // namespace

void ZQ_FPShipTaskEntryPanel::Start() {
  if (!StartOnce(Slide{0.8f, kLinear, {-120, 0}})) return;
  GameObject& button = *shiptask_btn->gameObject;
  if (ZQ_GlobalData::IsNotch())
    button.SetLocalPosition(button.LocalPosition() + kRight * ZQ_GlobalData::g_iphonexTopBarHeight);
  Hide();
}

void ZQ_FPShipTaskEntryPanel::Init() {
  if (!HasOrder()) return;
  OnGetNewTask();
  ShowPanel();
}

void ZQ_FPShipTaskEntryPanel::OnGetNewTask() {
  clockChange_ = {};  // the order's times are new, whatever the machine has slept before
  // Without this a second order would be counted down twice as fast.
  CancelLater(&Panel::RefreshTime);
  Repeat(&Panel::RefreshTime, 1, 1);
}

void ZQ_FPShipTaskEntryPanel::ShowPanel() {
  if (!HasOrder() || Me().m_bHideMenu || Me().IsVisiting() || Me().m_bShowRank) return;
  m_status = ALREADY_LEAVE_SCREEN;  // so that it turns round if it is on its way out
  EnterScene();
}

void ZQ_FPShipTaskEntryPanel::HidePanel() {
  if (m_status == ENTERING_SCREEN) m_status = ALREADY_ENTER_SCREEN;  // likewise
  LeaveScene();
}

void ZQ_FPShipTaskEntryPanel::RefreshTime() {
  AquariumShipTaskInfo& order = Me().m_aquariumShipTaskInfo;
  // One second for the tick itself, plus what the clock has jumped.
  const int seconds = 1 + clockChange_.TakeSeconds();
  if (order.m_iBeginLeftTime >= 0) {
    order.m_iBeginLeftTime -= seconds;
    // Arrival is passed at -1, and what goes beyond it comes off the stay. With 2 seconds left and
    // 10 gone, the first time becomes -8 and the second loses 7.
    order.m_iEndLeftTime += std::min(order.m_iBeginLeftTime + 1, 0);  // it may have come during a sleep
  } else if (order.m_iEndLeftTime >= 0) {
    order.m_iEndLeftTime -= seconds;
  } else {
    CancelLater(&Panel::RefreshTime);
    Reschedule(&Panel::SendGetAquariumShipTaskInfoReq, 1);
  }
}

void ZQ_FPShipTaskEntryPanel::SendGetAquariumShipTaskInfoReq() {
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_GET_SHIP_TASK_REQ, AquariumShipTaskReqDef{});
}

void ZQ_FPShipTaskEntryPanel::OnClick(GameObject& pressed) {
  if (pressed.Is(shiptask_btn)) InsideMsgUtil::SendInsideMsg(CALL_AQUARIUM_SHIP_TASK_PANEL);
}
