#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "net/IGameLogic.h"
#include "net/records/login/LoginRecords.h"

class RecordReader;
struct FillAccountMsgResDef;

// Receives the replies to logins and registrations: it fills the session, keeps the saved accounts current, shows what
// failed, and after a good login has the `LoginManager` enter the lobby.
class ZQ_LoginCommand : public Component, public IGameLogicCommand {
 public:
  // Inside messages of the channels' back-ends.
  static inline const std::string LOGIN_USER_CANCEL = "loginUserCancel";
  static inline const std::string LOGIN_FAILED = "loginFailed";

  static inline bool bRegisterAutoLogin = false;
  // The name and password that the channel's login check gave.
  static inline std::string sdkTokenA;
  static inline std::string sdkTokenB;

  // A login that is held back until the real-name form is filled, and its account.
  bool m_bNeedFillAccountBeforeLogin = false;
  bool m_bIsAgentFillAccount = false;
  std::string m_userName;
  std::string m_password;
  bool m_bIsUsingOneKeyLogin = false;
  int regUserId = -1;  // the number in a guest's name

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo);

  static void OnSdkLoginCheckCallBack(bool result, const SdkLoginCheckResDef& content);
  static void SDKLoginCheck(const SdkLoginCheckResDef& sdkRes);
  void LoginInAfterReg(const RegWithDetailResDef& detailRes);

  // False unless a script replaces it.
  static bool NeedFillAccountBeforeLogin();
  void ShowAntiGamingAddictionPanel(const AppLoginResUserDef& userDef);
  void ShowAntiGamingAddictionPanelForAgent(const AppLoginResUserDef& userDef);
  void ShowAddictionPanel(const AppLoginResUserDef& userDef);

  void OnAppLoginSuccess();
  Routine GetPublishSdkBindFlag(Action onFinish);
  void LoadLobbyScene();
  static void PostDeviceInfo();
  static std::string GetLoginReportInfo();
  static std::string GetRegisterReportInfo();

 private:
  void Awake() override;
  void Update() override;
  void OnLinkLost();

  void HandleAppLogin(RecordReader& reader);
  bool HoldBackForRealName(const AppLoginResUserDef& user);
  void HandleQuickRegister(const AppQuickRegResDef& reply);
  void HandleRegisterWithDetail(const RegWithDetailResDef& reply);
  void HandleFillAccount(const FillAccountMsgResDef& reply);
  void ResumeLogin();
};
