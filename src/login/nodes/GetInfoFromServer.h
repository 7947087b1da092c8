#pragma once

#include "login/nodes/StateMachine.h"

class WebRequest;

// Puts the loading screen up.
class LoginLogicPrepare : public LoginNode {
 public:
  void OnEnter(LoginStateContext& context) override;
};

struct DownloadInfo {
  std::string downloadUrl;
  std::string bundleKey;
  std::string serverId;
};

// Asks the web server for the links of the legal texts, and then where the content is. It takes one step a frame.
class GetInfoFromServer : public LoginNode {
 public:
  enum class GetInfoStep {
    None,
    SendGetPrivacyRequest,
    WaitingForServerPrivacy,
    SuccessForServerPrivacy,
    FailedForServerPrivacy,
    SendDownloadInfoRequest,
    WaitingForDownloadInfo,
    SuccessForDownloadInfo,
    FailedForDownloadInfo,
    Over,
  };

  void OnEnter(LoginStateContext& context) override;
  void OnUpdate(LoginStateContext& context) override;
  void OnExit(LoginStateContext& context) override;

 private:
  GetInfoStep TakeStep(LoginStateContext& context);
  void Send(const std::string& pathAndQuery);
  GetInfoStep AwaitReply(std::string_view logPrefix, GetInfoStep onSuccess, GetInfoStep onFailure);
  void StorePrivacyLinks() const;
  bool StoreDownloadInfo();
  void OfferRetry(LoginStateContext& context, GetInfoStep from);

  std::shared_ptr<WebRequest> _webRequest;
  GetInfoStep _currentStep = GetInfoStep::None;
  std::string _errorMsg;
};
