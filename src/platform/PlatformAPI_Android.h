#pragma once

#include <optional>

#include "platform/HostBridge.h"

namespace Framework::Platform {

// The part of the bridge that the framework has too.
class PlatformAPI_Android : public HostBridge {
 public:
  // Only an Android host needs it.
  static void Init();
  static void _CopyTextToClipboard(Text content) { Call("copyTextToClipboard", content); }
  static std::string _CopyTextFromClipboard() { return Call<std::string>("copyTextFromClipboard"); }
};

class PlatformAPI_IOS {};

}  // namespace Framework::Platform

namespace UserFobidden {

// The host layer's device, application, web view, share, update and report calls. Most are reached by `PlatformAPI`.
class PlatformAPI_Android : public Framework::Platform::PlatformAPI_Android {
 public:
  // The device.
  static std::string _GetIMSI() { return Call<std::string>("GetIMSI"); }
  static std::string _GetMacAddress() { return Call<std::string>("GetMacAddr"); }
  static std::string _GetOsVersion() { return Call<std::string>("GetOsVersion"); }
  static std::string _GetOsTypeName() { return Call<std::string>("GetDeviceUserName"); }
  static std::string _GetPhoneNum() { return Call<std::string>("GetPhoneNum"); }
  static std::string GetNetWorkOperator() { return Call<std::string>("GetNetWorkOperator"); }
  static bool _GetIsWifi() { return Call<std::string>("GetNetStatusName") == "WIFI"; }
  static bool _IsSDCardExist() { return Call<bool>("IsSDCardExist"); }
  static std::string _GetSDCardRootPath() { return Call<std::string>("GetSDResPath"); }
  static bool _CopyModelToSdcard(Text assetPath, Text sdPath) {
    return Call<bool>("CopyModelToSdcard", assetPath, sdPath);
  }
  static void _StartVibrator(int vibTimeLen) { Call("StartVibrator", vibTimeLen); }
  static void _HideKeyboard() {}

  // The application.
  static std::optional<std::string> _GetCmdline();
  static std::string _GetSelfAppVersion() { return Call<std::string>("GetSelfVersion"); }
  static std::string GetSelfPackageName();
  static std::string GetAppName();
  static int GetAgentIdFromMediaId() { return Try<int>(OnFailure::Named, "GetAgentIdFromMediaId"); }
  static std::string GetServerUrl() { return Try<std::string>(OnFailure::Named, "GetServerUrl"); }
  static void hideSplash() { Call("hideSplash"); }
  static bool _ExitGame() { return Call<bool>("ExitGame"); }
  static void RequestPermission() { Try(OnFailure::Named, "RequestPermission"); }
  static bool HasTurnedOnNotification() { return Try<bool>(OnFailure::Silent, "HasTurnedOnNotification"); }
  static void OpenAppInfoPage() { Try(OnFailure::Silent, "OpenAppInfoPage"); }
  static void _UpdateApkByUrl(Text strPath) { Call("UpdateApkByUrl", strPath); }
  static void _InstallApp(Text strPath) { Call("InstallApp", strPath); }
  static void _DownloadApk(Text url) { Try(OnFailure::Named, "DownloadApk", url); }

  // Pages, messages and sharing.
  static void _SetCallBack(Text strGO, Text strFunc) { Call("SetCallBack", strGO, strFunc); }
  static void _OpenWebView(Text strURL, Text strTitleName, Text strNeedLandscape) {
    Call("OpenWebView", strURL, strTitleName, strNeedLandscape);
  }
  static void _OpenBrowser(Text szUrl) { Call("OpenBrowser", szUrl); }
  static bool _OpenVVGroup(Text keyStr) { return Call<bool>("joinVVGroup", keyStr); }
  static void _OpenService() { Try(OnFailure::Named, "OpenService"); }
  static void _OpenZolq(Text data) { Try(OnFailure::Named, "OpenZolq", data); }
  static bool _CanSendSMS() { return Call<std::string>("CanSendSMS") == "1"; }
  static bool _OpenSendSMSView(Text szContent, Text szTarget);
  static void _GameShare(Text strShareType, Text strSharedImageURL, Text strTitle, Text strSharedText,
                         Text strDownloadUrl, Text strAppId, Text strAppKey, Text szAppKeyUrl, int iIconIndexPlus);

  // The channel's kit. Before an order, 1 means that nobody is logged in, and 2 that the account lacks details.
  static int _SdkLoginForPay() { return Try<int>(OnFailure::Named, "CommSdkLoginForPay"); }
  static void _InitializeSDK() { Try(OnFailure::Bare, "InitializeSDK"); }
  static void _CompleteInformation() { Try(OnFailure::Named, "CompleteInformation"); }
  static void _ReportRoleData(Text strData) { Try(OnFailure::Named, "ReportRoleData", strData); }
  static void _ReportGameStateEvent(int state) { Try(OnFailure::Silent, "ReportGameStateEvent", state); }
  static void _ReportPlayerTaskData(Text json) { Try(OnFailure::Named, "ReportPlayerTaskData", json); }
  static void _ReportGameData(Text json) { Try(OnFailure::Named, "ReportGameData", json); }
  static void ReportEventToSdk(Text json) { Try(OnFailure::OneLine, "ReportEventToSdk", json); }
  static void ReportEventToConvellSdk(int eventType) { Try(OnFailure::OneLine, "ReportEventToConvellSdk", eventType); }

 private:
  static std::string AskAndLog(const char* method, Text fallback);
};

// Scripts shared with other builds name these; here they do nothing.
class PlatformAPI_IOS {};

class PlatformAPI_WIN32 {
 public:
  static void SendMsg(int hWnd, int iMsg, int wParam, int lParam, bool bSync) {}
  static void SetWindowTitle(const std::string& strTitle) {}
  static void _OpenWebView(const std::string& strURL, const std::string& strTitleName) {}
  static void _HookWndProc() {}
  static void _UnHookWndProc() {}
  static std::string GetCmdline() { return {}; }
};

}  // namespace UserFobidden
