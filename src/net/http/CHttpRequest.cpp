/*
 * Runs a request as a series of attempts, each with a `CSimpleHttp` of its own. After `Send` the
 * owner polls `IsLoaded`, which also starts the repeats; `IsTimeOut` only reports, and leaves it
 * to the owner to call `ReSend` or `CancelRequest`. Results are read from the current attempt, and
 * go away with it.
 */
#include "net/http/CHttpRequest.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "net/http/CSimpleHttp.h"
#include "net/http/UrlUtil.h"

constexpr int kConnectGraceSeconds = 5;

CHttpRequest::CHttpRequest(std::string url, std::string url2, std::string msg, int64_t lRequestID, int iMsgType,
                           std::string otherData, int iDelayMaxTime, int iTryConnectMaxCount, std::string dplusip)
    : m_strURL(std::move(url)),
      m_strURL2(std::move(url2)),
      m_strMsg(std::move(msg)),
      m_otherData(std::move(otherData)),
      m_sDplusIP(std::move(dplusip)),
      m_iReqID(lRequestID),
      m_iMsgType(iMsgType),
      m_iTimeOut(iDelayMaxTime),
      m_iTryConnectMaxCount(iTryConnectMaxCount) {}

CHttpRequest::~CHttpRequest() { DropAttempt(); }

void CHttpRequest::Send() {
  DropAttempt();
  m_cSimpleHttp = std::make_shared<CSimpleHttp>();
  // A limit of 10 gives 15 seconds for connecting, so `IsTimeOut` reports first. No limit still
  // gives 5.
  m_cSimpleHttp->ConnectTimeOut = std::max(m_iTimeOut, 0) + kConnectGraceSeconds;
  if (m_bRetry) {
    // The backup URL is asked with the first URL's host in the `Host` header, and without the
    // fixed IP.
    m_cSimpleHttp->Host = UrlUtil::HostOf(m_strURL);
  } else {
    m_cSimpleHttp->DplusIP = m_sDplusIP;
  }
  m_cSimpleHttp->AsyncVisit(m_bRetry ? m_strURL2 + m_strMsg : m_strURL + m_strMsg + m_otherData);
  m_iSendTime = static_cast<int>(Clock::RealNow());
  ++m_iAlreadyTryConnect;
}

bool CHttpRequest::IsLoaded() {
  if (!m_cSimpleHttp || !m_cSimpleHttp->isDone()) return false;
  if (GetError().empty()) return true;
  Log::Info("error: {}", GetError());
  // The first attempt counts too: with a maximum of 2, the third failure is final. Attempts on the
  // backup URL add to the same count.
  if (m_iAlreadyTryConnect > m_iTryConnectMaxCount) return true;
  Send();
  return false;
}

bool CHttpRequest::IsTimeOut() const {
  const double now = Clock::RealNow();
  if (m_iTimeOut <= 0 || now - m_iSendTime <= m_iTimeOut) return false;
  Log::Info("(log) {} {} {}", m_iTimeOut, m_iSendTime, now);
  return true;
}

void CHttpRequest::ReSend() {
  if (!NeedReSend()) return;
  m_bRetry = true;
  Send();
}

void CHttpRequest::CancelRequest() {
  if (!m_cSimpleHttp) return;
  // The attempt has to go first, because `GetError` prefers its error to `m_strError`.
  DropAttempt();
  m_strError = "request is timeout.";
}

std::string CHttpRequest::GetError() const { return m_cSimpleHttp ? m_cSimpleHttp->error() : m_strError; }

std::string CHttpRequest::GetResMsg() const { return m_cSimpleHttp ? m_cSimpleHttp->text() : ""; }

Bytes CHttpRequest::GetResBytes() const { return m_cSimpleHttp ? m_cSimpleHttp->bytes() : Bytes(); }

void CHttpRequest::DropAttempt() {
  if (const auto attempt = std::exchange(m_cSimpleHttp, nullptr)) attempt->CancelRequest();
}
