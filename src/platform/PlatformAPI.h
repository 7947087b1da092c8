#pragma once

#include <optional>
#include <string>

// Every feature's way to the device and the host layer. It catches nothing: the bridge decides which failures pass.
class PlatformAPI {
 public:
  // The body of the game-data report.
  struct NativeInfo {
    std::string agentId;
    std::string version;
    int userId = 0;
    std::string signKey;

    NativeInfo();
  };

  static inline std::optional<std::string> g_strCmdline;

  // The device.
  static int GetPlatformId();
  static std::string GetOsName() { return "android"; }
  static std::string GetCheckVersionOsTypeName();
  static std::string GetNetMode();
  static std::string GetMacAddress();
  static std::string GetIMSI();
  static std::string GetPhoneNum();
  static std::string GetOsVersion();
  static std::string GetOsTypeName();
  static std::string GetNetWorkOperator();
  static void HideKeyboard();
  static void StartVibrator(int vibTimeLen);
  static void CopyTextToClipboard(const std::string& content);
  static std::string CopyTextFromClipboard();

  // Storage.
  static bool IsSDCardExist();
  static std::string GetSDCardRootPath();
  static bool CopyModelToSdcard(const std::string& assetPath, const std::string& sdPath);
  static void DeleteDirectory(const std::string& path);

  // The application. `ExitGame` asks the host for its exit dialog; `ExitApp` just quits.
  static std::string GetSelfPackageName();
  static std::string GetAppName();
  static std::string GetSelfAppVersion();
  static std::string GetServerUrl();
  static int GetAgentIdFromMediaId();
  static std::string ReadCmdline();
  static void hideSplash();
  static bool ExitGame();
  static void ExitApp();
  static void UpdateApkByUrl(const std::string& strPath);
  static void InstallApp(const std::string& strPath);
  static void RequestPermission();
  static bool HasTurnedOnNotification();
  static void OpenAppInfoPage();

  // Pages, messages and sharing. `SetCallBack` names the object and the method that get the host's next result.
  static void SetCallBack(const std::string& strGO, const std::string& strFunc);
  static void OpenBrowser(const std::string& szUrl);
  static void OpenWebView(const std::string& strURL, const std::string& strTitleName, bool bLandscape = true);
  static void OpenService();
  static bool OpenVVGroup();
  static bool CanSendSMS();
  static bool OpenSendSMSView(const std::string& szContent, const std::string& szTarget);
  static void GameShare(const std::string& strTitle, const std::string& strSharedText,
                        const std::string& strDownloadUrl, const std::string& strAppId, int iIconIndexPlus);
  static bool CanJumpLumioPublic();
  static bool JumpLumioPublic(const std::string& appId, int gameId);

  // The channel's kit.
  static void InitializeSDK();
  static void CompleteInformation();
  static bool CheckGraphVerify();
  static bool GraphVerify(int userId);
  static void ReportGameData();
  static void ReportPlayerTaskData(const std::string& json);
  static void ReportEventToSdk(const std::string& json);
  static void ReportEventToConvellSdk(int eventType);
  static void ReportOrderData(const std::string& data);
  static void ReportExtraOrderData(const std::string& data);
  static void InfullOrderCheckCallback(const std::string& centerOrder, int res);

  // What only other builds have: these do nothing. Those of the publisher's kit that act are in
  // `ZQ_PlatformAPI_Android_Extra`, under nearly the same names.
  static bool CanOpenApp(const std::string& strAppUrl) { return false; }
  static void OpenApp(const std::string& strAppUrl) {}
  static void UniPppy(const std::string& strXml, int iForTest) {}
  static void SetWindowTitle(const std::string& strTitle) {}
  static int GetHWND() { return 0; }
  static void SendMsg(int hWnd, int iMsg, int wParam, int lParam, bool bSync) {}
  static void HookWndProc() {}
  static void UnHookWndProc() {}
  static void FlashWindow() {}
  static void WinExec(const std::string& lpCmdline) {}
  static void AppStoreInit() {}
  static void AppStoreCrge(int iMoney, const std::string& szCardIdentifier, int iMoneyLimitType) {}
  static void HandleTransaction(const std::string& appOrderNo, int resType) {}
  static void GuideComment() {}
  static void KeychainSave(const std::string& key, const std::string& value) {}
  static std::string KeychainGet(const std::string& key) { return {}; }
  static void KeychainDelete(const std::string& key) {}
  static std::string getIPv6(const std::string& ip, const std::string& port) { return ip; }
  static bool IsIphoneX() { return false; }
  static void ConvellSDKSetCpUserId(int userId) {}
  static void ConvellSDKLogin() {}
  static void ConvellSDKLogout() {}
  static void ConvellSdkAccountCenter() {}
  static void ConvellSDKLogOffAccount() {}
  static std::string ConvellSDKHistoryOrder() { return {}; }
};

// What the framework needs of it.
class Platform {
 public:
  static std::string GetPlatformKey() { return "Android"; }
  static int GetPlatformType() { return 0; }
  static std::string GetIPv6(const std::string& ip, const std::string& port) { return PlatformAPI::getIPv6(ip, port); }
  static std::string GetSDCardRootPath() { return PlatformAPI::GetSDCardRootPath(); }
  // The external storage, else the data folder.
  static std::string GetArchivePath();
  static void KeychainSave(const std::string& key, const std::string& value) { PlatformAPI::KeychainSave(key, value); }
  static void KeychainDelete(const std::string& key) { PlatformAPI::KeychainDelete(key); }
  static std::string KeychainGet(const std::string& key, const std::string& defaultValue);
};

class LuaPlatformAPI {
 public:
  static std::string GetOsName() { return PlatformAPI::GetOsName(); }
  static std::string GetNetMode() { return PlatformAPI::GetNetMode(); }
  static std::string GetNetWorkOperator() { return PlatformAPI::GetNetWorkOperator(); }
  static bool IsSDCardExist() { return PlatformAPI::IsSDCardExist(); }
  static std::string GetSDCardRootPath() { return PlatformAPI::GetSDCardRootPath(); }
};
