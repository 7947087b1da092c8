/*
 * Infers a failure when the awaited type has left the request table though `Arrived` wasn't
 * called; clearing `type_` reports it once.
 */
#include "requests/AwaitedReply.h"

#include "requests/ZQ_LbHttpMsgReq.h"

bool AwaitedReply::TakeFailure() {
  if (type_ == 0 || ZQ_LbHttpMsgReq::IsAwaited(type_)) return false;
  type_ = 0;
  return true;
}
