#include "platform/PlatformAPI.h"

#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/draw/Screen.h"
#include "engine/host/Application.h"
#include "engine/host/Device.h"
#include "engine/host/Preferences.h"
#include "engine/host/Settings.h"
#include "platform/PlatformAPI_Android.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"

namespace {

using Bridge = UserFobidden::PlatformAPI_Android;
using Extra = ZQ_PlatformAPI_Android_Extra;

constexpr int kWindowsPhoneId = 8;
const Vec2 kTabletScreen{1024, 768};
constexpr char kGameShareType[] = "4";
constexpr char kLandscape[] = "1";

}  // namespace

PlatformAPI::NativeInfo::NativeInfo() : signKey(Settings::Get("host_sign_key")) {}

int PlatformAPI::GetPlatformId() {
  using RunTime = CenterServerManage::RUN_TIME;
  if (Device::platform == RuntimePlatform::WindowsPhone8) return kWindowsPhoneId;
  if (!Device::IsPhone()) return static_cast<int>(RunTime::WINDOWS);
  return static_cast<int>(Device::IsAndroid() ? RunTime::ARD : RunTime::IOS);
}

std::string PlatformAPI::GetCheckVersionOsTypeName() {
  if (Device::IsAndroid()) return "android";
  const bool hasTabletScreen = Screen::Size() == kTabletScreen || Screen::Size() == 2.f * kTabletScreen;
  return Device::platform == RuntimePlatform::IPhone && hasTabletScreen ? "iPad" : "iPhone";
}

std::string PlatformAPI::GetNetMode() {
  if (Application::reachability == Application::Reachability::Carrier) return "GPRS";
  return Application::reachability == Application::Reachability::LocalNetwork ? "WIFI" : "NONE";
}

std::string PlatformAPI::ReadCmdline() {
  if (!g_strCmdline) g_strCmdline = Bridge::_GetCmdline();
  return g_strCmdline.value_or("");
}

void PlatformAPI::HideKeyboard() {
  if (Device::screenKeyboardVisible) Bridge::_HideKeyboard();
}

void PlatformAPI::ExitApp() { Application::Quit(); }

void PlatformAPI::UpdateApkByUrl(const std::string& strPath) {
  if (Device::IsAndroid()) Bridge::_UpdateApkByUrl(strPath);
}

// The game lies on its side, and so does every page, whatever the caller asks for.
void PlatformAPI::OpenWebView(const std::string& strURL, const std::string& strTitleName, bool bLandscape) {
  Bridge::_OpenWebView(strURL, strTitleName, kLandscape);
}

bool PlatformAPI::OpenVVGroup() { return Bridge::_OpenVVGroup(ZQ_GlobalData::ardVVGroup); }

void PlatformAPI::GameShare(const std::string& strTitle, const std::string& strSharedText,
                            const std::string& strDownloadUrl, const std::string& strAppId, int iIconIndexPlus) {
  Bridge::_GameShare(kGameShareType, "", strTitle, strSharedText, strDownloadUrl, strAppId, "", "", iIconIndexPlus);
}

bool PlatformAPI::JumpLumioPublic(const std::string& appId, int gameId) {
  Log::Info("JumpLumioPublic {} {}", appId, gameId);
  return Extra::JumpLumioPublic(appId, gameId);
}

void PlatformAPI::ReportGameData() {
  if (CenterServerManage::m_iIfRefreshPlayerTask == 0) return;
  NativeInfo info;
  info.agentId = std::to_string(CenterServerManage::m_iAgentID);
  info.version = CenterServerManage::m_fClientVersion;
  info.userId = ZQ_GlobalData::m_iUserId;
  const nlohmann::ordered_json inOrder = {
      {"agentId", info.agentId}, {"version", info.version}, {"userId", info.userId}, {"signKey", info.signKey}};
  Bridge::_ReportGameData(inOrder.dump());
}

void PlatformAPI::ReportOrderData(const std::string& data) {
  Log::Info("ReportOrderData {}", data);
  Preferences::SetString("tmp_order_data", data);
  Extra::RecordOrderInfo(data);
}

void PlatformAPI::ReportExtraOrderData(const std::string& data) {
  Log::Info("ReportExtraOrderData {}", data);
  Extra::RecordExtraOrderInfo(data);
}

std::string Platform::GetArchivePath() {
  const std::string root = GetSDCardRootPath();
  return root.empty() ? files::DataFolder().string() : root;
}

std::string Platform::KeychainGet(const std::string& key, const std::string& defaultValue) {
  const std::string value = PlatformAPI::KeychainGet(key);
  return value.empty() ? defaultValue : value;
}

// The rest is only handed on.

std::string PlatformAPI::GetMacAddress() { return Bridge::_GetMacAddress(); }
std::string PlatformAPI::GetIMSI() { return Bridge::_GetIMSI(); }
std::string PlatformAPI::GetPhoneNum() { return Bridge::_GetPhoneNum(); }
std::string PlatformAPI::GetOsVersion() { return Bridge::_GetOsVersion(); }
std::string PlatformAPI::GetOsTypeName() { return Bridge::_GetOsTypeName(); }
std::string PlatformAPI::GetNetWorkOperator() { return Bridge::GetNetWorkOperator(); }
void PlatformAPI::StartVibrator(int vibTimeLen) { Bridge::_StartVibrator(vibTimeLen); }
void PlatformAPI::CopyTextToClipboard(const std::string& content) { Bridge::_CopyTextToClipboard(content); }
std::string PlatformAPI::CopyTextFromClipboard() { return Bridge::_CopyTextFromClipboard(); }
bool PlatformAPI::IsSDCardExist() { return Bridge::_IsSDCardExist(); }
std::string PlatformAPI::GetSDCardRootPath() { return Bridge::_GetSDCardRootPath(); }
bool PlatformAPI::CopyModelToSdcard(const std::string& assetPath, const std::string& sdPath) {
  return Bridge::_CopyModelToSdcard(assetPath, sdPath);
}
void PlatformAPI::DeleteDirectory(const std::string& path) { Extra::DeleteDirectory(path); }
std::string PlatformAPI::GetSelfPackageName() { return Bridge::GetSelfPackageName(); }
std::string PlatformAPI::GetAppName() { return Bridge::GetAppName(); }
std::string PlatformAPI::GetSelfAppVersion() { return Bridge::_GetSelfAppVersion(); }
void PlatformAPI::hideSplash() { Bridge::hideSplash(); }
bool PlatformAPI::ExitGame() { return Bridge::_ExitGame(); }
void PlatformAPI::InstallApp(const std::string& strPath) { Bridge::_InstallApp(strPath); }
void PlatformAPI::SetCallBack(const std::string& strGO, const std::string& strFunc) {
  Bridge::_SetCallBack(strGO, strFunc);
}
void PlatformAPI::OpenBrowser(const std::string& szUrl) { Bridge::_OpenBrowser(szUrl); }
void PlatformAPI::OpenService() { Bridge::_OpenService(); }
bool PlatformAPI::CanSendSMS() { return Bridge::_CanSendSMS(); }
bool PlatformAPI::OpenSendSMSView(const std::string& szContent, const std::string& szTarget) {
  return Bridge::_OpenSendSMSView(szContent, szTarget);
}
bool PlatformAPI::CanJumpLumioPublic() { return Extra::CanJumpLumioPublic(); }
void PlatformAPI::InitializeSDK() { Bridge::_InitializeSDK(); }
void PlatformAPI::CompleteInformation() { Bridge::_CompleteInformation(); }
bool PlatformAPI::CheckGraphVerify() { return Extra::CheckGraphVerify(); }
bool PlatformAPI::GraphVerify(int userId) { return Extra::GraphVerify(userId); }
void PlatformAPI::ReportPlayerTaskData(const std::string& json) { Bridge::_ReportPlayerTaskData(json); }
void PlatformAPI::InfullOrderCheckCallback(const std::string& centerOrder, int res) {
  Extra::InfullOrderCheckCallback(centerOrder, res);
}

std::string PlatformAPI::GetServerUrl() {
  Log::Info("GetServerUrl");
  return Bridge::GetServerUrl();
}

int PlatformAPI::GetAgentIdFromMediaId() {
  Log::Info("GetAgentIdFromMediaId");
  return Bridge::GetAgentIdFromMediaId();
}

void PlatformAPI::RequestPermission() {
  Log::Info("RequestPermission");
  Bridge::RequestPermission();
}

bool PlatformAPI::HasTurnedOnNotification() {
  Log::Info("HasTurnedOnNotification");
  return Bridge::HasTurnedOnNotification();
}

void PlatformAPI::OpenAppInfoPage() {
  Log::Info("OpenAppInfoPage");
  Bridge::OpenAppInfoPage();
}

void PlatformAPI::ReportEventToSdk(const std::string& json) {
  Log::Info("ReportEventToSdk");
  Bridge::ReportEventToSdk(json);
}

void PlatformAPI::ReportEventToConvellSdk(int eventType) {
  Log::Info("ReportEventToConvellSdk");
  Bridge::ReportEventToConvellSdk(eventType);
}
