#pragma once

#include <memory>

#include "net/Wire.h"

class CSimpleHttp;

// One queued request of an HTTP dispatcher: a GET that is repeated when it fails, and can switch to a backup URL once.
class CHttpRequest {
 public:
  // `iDelayMaxTime` is the seconds that an attempt may take; 0 is no limit.
  CHttpRequest(std::string url, std::string url2, std::string msg, int64_t lRequestID, int iMsgType,
               std::string otherData, int iDelayMaxTime, int iTryConnectMaxCount, std::string dplusip);
  ~CHttpRequest();

  void Send();
  bool IsStarLoad() const { return m_cSimpleHttp != nullptr; }
  // Whether it has ended, well or not. Asking repeats a failed attempt, while repeats are left.
  bool IsLoaded();
  bool IsTimeOut() const;
  bool NeedReSend() const { return !m_strURL2.empty() && !m_bRetry; }
  void ReSend();
  void CancelRequest();

  std::string GetError() const;
  std::string GetResMsg() const;
  Bytes GetResBytes() const;

  int GetMsgType() const { return m_iMsgType; }
  int64_t GetUniqueID() const { return m_iReqID; }
  int64_t GetReqID() const { return m_iReqID; }
  int GetTimeOut() const { return m_iTimeOut; }
  const std::string& GetURL() const { return m_strURL; }
  const std::string& GetURL2() const { return m_strURL2; }
  const std::string& GetMsgContent() const { return m_strMsg; }

 private:
  void DropAttempt();

  std::string m_strURL;
  std::string m_strURL2;
  std::string m_strMsg;
  std::string m_otherData;  // follows the message, on the first URL only
  std::string m_sDplusIP;
  int64_t m_iReqID;
  int m_iMsgType;
  int m_iTimeOut;
  int m_iTryConnectMaxCount;

  std::shared_ptr<CSimpleHttp> m_cSimpleHttp;
  int m_iSendTime = 0;
  int m_iAlreadyTryConnect = 0;
  bool m_bRetry = false;  // it has switched to the backup URL
  std::string m_strError;
};
