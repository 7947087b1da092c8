#include "net/http/HttpDispatcher.h"

#include "app/CenterServerManage.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "net/http/CHttpRequest.h"
#include "net/http/HttpUtil.h"
#include "net/http/InvokeHelper.h"
#include "net/http/UrlUtil.h"
#include "net/socket/TcpClient.h"

namespace {

constexpr uint8_t kErrorBlock = 255;
constexpr double kLookupSeconds = 2;

}  // namespace

void HttpDispatcher::Init(const std::string& strDispatcherKey, std::shared_ptr<IAesDec> aesDec,
                          std::shared_ptr<IHttpDataPack> httpDataPack, std::shared_ptr<ILogicDataPack> logicDataBale,
                          IGetIpType* getIpType) {
  m_aesDec = std::move(aesDec);
  m_httpDataPack = std::move(httpDataPack);
  m_logicDataPack = std::move(logicDataBale);
  CAsyncTcpClient::SetIGetIpType(getIpType);
}

bool HttpDispatcher::Connect(const std::string& strUrl, const std::string& strBakUrl) {
  m_strURL = CenterServerManage::ServerUrl + "/data/handleMsg.do?";
  if (str::Contains(strUrl, "192.168") || !m_bUseDPlus) {
    m_lisDplusIPS.push_back(UrlUtil::HostOf(m_strURL));
    ReportLink();
  } else {
    GetDPlusIPArr();
    InvokeHelper::inst()->Later({this, &HttpDispatcher::CheckDPlusLink}, kLookupSeconds);
  }
  return true;
}

std::optional<Decompression> HttpDispatcher::GetMsg() {
  std::optional<Decompression> reply = inbox_.TakeMsg();
  answered = reply ? reply->request : 0;
  return reply;
}

std::optional<SocketStatusInfo> HttpDispatcher::GetSocketStatus() {
  std::optional<SocketStatusInfo> status = inbox_.TakeStatus();
  const auto* refusal = status ? status->m_content.Peek<BaseErrorInfo>() : nullptr;
  answered = refusal ? refusal->request : 0;
  return status;
}

int HttpDispatcher::Send(Bytes message, int type) {
  if (message.empty()) {
    Log::Info("byteMsg is null");
    return 0;
  }
  if (!m_aesDec || !m_httpDataPack) throw std::logic_error("an HTTP dispatcher needs a cipher and a text stage");
  if (m_logicDataPack) m_logicDataPack->Pack(message, type);
  message = m_aesDec->Encrypt(std::move(message));
  const int request = ++lastPosted;
  const auto onReply = [self = Ref(this), url = m_strURL, type, request](int result, const std::string& text) {
    if (result == 0) {
      if (self) self->QueueReply(text, type, request);
    } else {
      Log::Error("httpFailed -> {}{}", url, type);
      RequestFailed(type, request);
    }
  };
  HttpUtil::Post(m_strURL, "hex=" + m_httpDataPack->Pack(message), onReply);
  return message.size();
}

// False when the text holds no reply.
bool HttpDispatcher::QueueReply(const std::string& text, int type, int request) {
  Bytes reply = m_httpDataPack->unPack(text);
  if (!reply.empty()) reply = m_aesDec->Decrypt(std::move(reply));
  if (reply.empty()) return false;
  if (reply[0] == kErrorBlock) {
    inbox_.PutStatus(BaseErrorInfo::BASE_ERROR_INFO, BaseErrorInfo{std::move(reply), type, request});
  } else {
    inbox_.PutMsg(type, std::move(reply), request);
  }
  return true;
}

void HttpDispatcher::ListenerRequest() {
  if (m_bLock) return;
  if (!m_lisHttpReq) {
    if (m_readyHttpReq.empty()) return;
    m_lisHttpReq = m_readyHttpReq.front();
    m_readyHttpReq.erase(m_readyHttpReq.begin());
    if (!m_lisHttpReq) return;
    m_lisHttpReq->Send();
  }
  const bool ended = m_lisHttpReq->IsLoaded();
  const bool timedOut = !ended && m_lisHttpReq->IsTimeOut();
  if (!ended && !timedOut) return;
  const bool failed = timedOut || !m_lisHttpReq->GetError().empty();
  if (failed && m_lisHttpReq->NeedReSend()) return m_lisHttpReq->ReSend();
  FinishQueuedRequest(*std::exchange(m_lisHttpReq, nullptr), timedOut);
}

void HttpDispatcher::FinishQueuedRequest(CHttpRequest& request, bool timedOut) {
  const auto report = [&](const std::string& event, const char* what, const std::string& status = "0") {
    inbox_.PutStatus(event, SocketDetailInfo{what, request.GetMsgType(), status});
  };
  if (timedOut) {
    request.CancelRequest();
    report(SocketStatusInfo::SOCKET_NOT_LINK, "连接超时");
  } else if (!request.GetError().empty()) {
    report(SocketStatusInfo::SOCKET_NOT_LINK, "连接失败 ", request.GetError());
  } else if (request.GetResMsg().empty()) {
    report(SocketStatusInfo::SOCKET_ERROR, "数据为空 ");
  } else if (!QueueReply(request.GetResMsg(), request.GetMsgType())) {
    report(SocketStatusInfo::SOCKET_ERROR, "数据非法 ");
  }
}
