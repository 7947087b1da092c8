/*
 * Passes on a refusal by the server: the request stops counting as pending, then the given handler
 * gets its type, code and text, and OnFailure is told last.
 */
#include "lobby/requests/RefusedRequest.h"

#include "lobby/requests/ZQ_LbHttpMsgReq.h"
#include "net/RecordReader.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/CommonRecords.h"

void TakeRefusal(const Value& content, const Callback<void(int, int, const std::string&)>& handle) {
  const auto refusal = content.As<BaseErrorInfo>();
  ZQ_LbHttpMsgReq::GetMsgRes(refusal.reqType);
  const auto error = RecordReader(refusal.data).Read<lobby::CommonRes>();
  handle(refusal.reqType, error.iCode, error.szMsgText);
  ZQ_LbHttpMsgReq::OnFailure(refusal.reqType, ZQ_LbHttpMsgReq::Failure::Refused);
}
