/*
 * Handles the server's refusals: it ends the request, passes the error on, and sorts errors by
 * whether they end the session or matter to the player.
 */
#include "requests/RefusedRequest.h"

#include "engine/core/Log.h"
#include "net/RecordReader.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/CommonRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"

void TakeRefusal(const Value& content, const Callback<void(int, int, const std::string&)>& handle) {
  const auto refusal = content.As<BaseErrorInfo>();
  // Comes before `handle`, so that a handler may send the same type again; while the old request
  // was in the table, a new one would be dropped.
  ZQ_LbHttpMsgReq::GetMsgRes(refusal.reqType);
  const auto error = RecordReader(refusal.data).Read<lobby::CommonRes>();
  handle(refusal.reqType, error.iCode, error.szMsgText);
  ZQ_LbHttpMsgReq::OnRefused(refusal.reqType);
}

bool EndsTheSession(int errorCode) {
  return errorCode == lobby::CommonRes::kBadRequest || errorCode == lobby::CommonRes::kBadSession;
}

bool LogRefusal(int request, int errorCode, const std::string& text) {
  if (errorCode == lobby::CommonRes::kDuplicate) {
    // The type is printed in hexadecimal: 26 appears as 0x1A.
    Log::Info("HTTP_DUPLICATE_SUBMIT：reqType=0x{0:X},errorCode={1},errorContent={2}", request, errorCode, text);
    return false;
  }
  Log::Warning("SOCKET_ERROR：reqType=0x{0:X},errorCode={1},errorContent={2}", request, errorCode, text);
  return true;
}
