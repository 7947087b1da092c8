/*
 * Watches one request at a time: TakeFailure returns true once, when the request is no longer
 * pending or has outlasted NORMAL_LOCK_DELAY_TIME, and then watches nothing until the next Begin.
 */
#include "lobby/requests/AwaitedReply.h"

#include "engine/core/Clock.h"
#include "lobby/requests/ZQ_LbHttpMsgReq.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

void AwaitedReply::Begin(int msgType) {
  type_ = msgType;
  sentAt_ = Clock::Now();
}

bool AwaitedReply::TakeFailure() {
  if (type_ == 0) return false;
  const bool isLate = Clock::Now() > sentAt_ + ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME;
  if (ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(type_)) {
    if (!isLate) return false;
    ZQ_LbHttpMsgReq::GetMsgRes(type_);  // only the lobby forgets late requests by itself
  }
  type_ = 0;
  return true;
}
