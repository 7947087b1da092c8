/*
 * Puts up the loading screen and then makes two web requests in turn, which are polled from
 * OnUpdate. In each frame TakeStep turns the current step into the next: send, wait, then store
 * the reply or offer a retry. Both requests use `_webRequest`, so a reply must be stored before
 * the next Send replaces it. A failure leaves its text in `_errorMsg` and holds the step until the
 * alert's callback sets it back. Once both replies are stored, the login goes on to
 * CheckResourcesForLoginScene.
 */
#include "login/nodes/GetInfoFromServer.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "login/ZQ_LoadingRoot.h"
#include "login/ZQ_UserInfoArchive.h"
#include "login/nodes/CheckResourcesForLoginScene.h"

namespace {

constexpr double kTimeLimit = 10;

std::string BadReplyText(int status) { return fmt::format("连接服务器失败，请稍后再试。Error code:{0}", status); }

}  // namespace

void LoginLogicPrepare::OnEnter(LoginStateContext& context) {
  REPLACEABLE(this, context);
  context.LoadingRoot->ShowLoading("正在为您准备加载游戏，请耐心等候。");
  context.LoadingRoot->ShowLoginBg();
  context.LoadingRoot->SetLoadingProgress(0);
  // Leaves this node while its OnEnter is still running, so the loading screen has to be set up
  // before.
  _stateMachine->ChangeState<GetInfoFromServer>();
}

void GetInfoFromServer::OnEnter(LoginStateContext& context) {
  REPLACEABLE(this, context);
  _currentStep = GetInfoStep::None;
}

void GetInfoFromServer::OnUpdate(LoginStateContext& context) {
  REPLACEABLE(this, context);
  // The change runs OnExit, which resets the step to None. Without the return, TakeStep would move
  // the node that was just left on to SendGetPrivacyRequest.
  if (_currentStep == GetInfoStep::Over) return _stateMachine->ChangeState<CheckResourcesForLoginScene>();
  _currentStep = TakeStep(context);
}

void GetInfoFromServer::OnExit(LoginStateContext& context) {
  REPLACEABLE(this, context);
  _webRequest = nullptr;
  _errorMsg.clear();
  _currentStep = GetInfoStep::None;
}

// Returns the step for the next frame. A failure step breaks out of the switch and so returns
// itself, frame after frame, until the callback of OfferRetry has changed `_currentStep`.
GetInfoFromServer::GetInfoStep GetInfoFromServer::TakeStep(LoginStateContext& context) {
  using enum GetInfoStep;
  switch (_currentStep) {
    case None:
      return SendGetPrivacyRequest;
    case SendGetPrivacyRequest:
      Send(fmt::format("/version/getPrivacyUrl.do?agent_id={}&cur_version={}", CenterServerManage::m_iAgentID,
                       CenterServerManage::m_fClientVersion));
      return WaitingForServerPrivacy;
    case WaitingForServerPrivacy:
      return AwaitReply("Login Error => On Get server privacy:", SuccessForServerPrivacy, FailedForServerPrivacy);
    case SuccessForServerPrivacy:
      StorePrivacyLinks();
      context.LoadingRoot->SetLoadingProgress(0.3f);
      return SendDownloadInfoRequest;
    case FailedForServerPrivacy:
      OfferRetry(context, SendGetPrivacyRequest);
      break;
    case SendDownloadInfoRequest:
      Send(fmt::format("/version/getFirstInfo.do?cur_version={}&bundleVersion={}", CenterServerManage::m_fClientVersion,
                       CenterServerManage::bundleVersion));
      return WaitingForDownloadInfo;
    case WaitingForDownloadInfo:
      return AwaitReply("Login Error => On get download info:", SuccessForDownloadInfo, FailedForDownloadInfo);
    case SuccessForDownloadInfo:
      // A reply that arrived but couldn't be read is treated like a failed request. The request is
      // still held at this point, which OfferRetry needs in order to show the alert.
      if (!StoreDownloadInfo()) return FailedForDownloadInfo;
      context.LoadingRoot->SetLoadingProgress(0.4f);
      return Over;
    case FailedForDownloadInfo:
      // Repeats just the second request. The privacy links from the first are kept.
      OfferRetry(context, SendDownloadInfoRequest);
      break;
    case Over:
      break;
  }
  return _currentStep;
}

void GetInfoFromServer::Send(const std::string& pathAndQuery) {
  _webRequest = WebRequest::Create(CenterServerManage::GetWebMainUrl() + pathAndQuery);
  _webRequest->timeout = kTimeLimit;
  _webRequest->Send();
}

// While the request runs, the current step is returned, so the next frame asks again. A request
// that finished without success reports its status: 500 gives a text that ends in "Error
// code:500". Any other failure has no status to show, and its text points to the network.
GetInfoFromServer::GetInfoStep GetInfoFromServer::AwaitReply(std::string_view logPrefix, GetInfoStep onSuccess,
                                                             GetInfoStep onFailure) {
  if (!_webRequest->IsDone()) return _currentStep;
  if (_webRequest->Succeeded()) return onSuccess;
  if (_webRequest->GetState() == WebRequest::State::Finished) {
    _errorMsg = BadReplyText(_webRequest->Status());
    Log::Error("{} error code = {}", logPrefix, _webRequest->Status());
  } else {
    _errorMsg = "连接服务器失败，可能因为您的网络状况不佳，请检查网络设置后重启游戏尝试。";
    Log::Error("{}{}", logPrefix, _webRequest->Error());
  }
  return onFailure;
}

void GetInfoFromServer::StorePrivacyLinks() const {
  const std::array targets{&ZQ_GlobalData::YszcUrl, &ZQ_GlobalData::PrivacyUrl, &ZQ_GlobalData::ThirdPartyUrl,
                           &ZQ_GlobalData::protocolReleaseDate, &ZQ_GlobalData::InfoCollectUrl};
  std::vector<std::string> fields = str::Split(_webRequest->Body(), '|');
  // Gives each target a field, whatever the reply's length. The body "a|b" sets the first two
  // links to "a" and "b" and empties the other three, and a sixth field would be dropped.
  fields.resize(targets.size());
  for (size_t i = 0; i < targets.size(); ++i) *targets[i] = fields[i];
}

bool GetInfoFromServer::StoreDownloadInfo() {
  const bool stored = Guarded("Login Error => On get download info", [&] {
    // The whole reply is parsed before the first assignment, so a parse that throws leaves the
    // global values as they were.
    const auto info = ParseJson<DownloadInfo>(_webRequest->Body());
    ZQ_GlobalData::downloadUrl = info.downloadUrl;
    ZQ_GlobalData::BUNDLE_KEY(info.bundleKey);
    ZQ_UserInfoArchive::GetInstance().SetServer(info.serverId);
  });
  if (!stored) _errorMsg = BadReplyText(_webRequest->Status());
  return stored;
}

// Dropping the request keeps the following frames from offering it again.
void GetInfoFromServer::OfferRetry(LoginStateContext& context, GetInfoStep from) {
  if (!std::exchange(_webRequest, nullptr)) return;
  context.LoadingRoot->ShowAlert(_errorMsg, {this, [this, from] { _currentStep = from; }});
}
