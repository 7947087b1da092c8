#include "platform/PlatformAPI_Android.h"

#include "engine/core/Log.h"
#include "engine/host/Device.h"
#include "engine/host/Settings.h"

void Framework::Platform::PlatformAPI_Android::Init() {
  if (!Device::IsAndroid()) return;
  Log::Info("PlatformAPI_Android.Init");
  Call("Init");
}

namespace UserFobidden {

std::optional<std::string> PlatformAPI_Android::_GetCmdline() {
  const Value line = Call<Value>("GetCmdLine");
  if (line.IsNothing()) return std::nullopt;
  return line.As<std::string>();
}

std::string PlatformAPI_Android::GetSelfPackageName() { return AskAndLog("GetSelfPackageName", ""); }

std::string PlatformAPI_Android::GetAppName() { return AskAndLog("GetAppName", Settings::Get("product_title")); }

std::string PlatformAPI_Android::AskAndLog(const char* method, Text fallback) {
  try {
    const std::string answer = Call<std::string>(method);
    Log::Info("{}: {}", method, answer);
    return answer;
  } catch (const std::exception& failure) {
    Report(OnFailure::Bare, method, failure);
    return fallback;
  }
}

bool PlatformAPI_Android::_OpenSendSMSView(Text szContent, Text szTarget) {
  Call("SendSMS", szContent, szTarget);
  return true;
}

void PlatformAPI_Android::_GameShare(Text strShareType, Text strSharedImageURL, Text strTitle, Text strSharedText,
                                     Text strDownloadUrl, Text strAppId, Text strAppKey, Text szAppKeyUrl,
                                     int iIconIndexPlus) {
  Call("SetLumioIconIndexPlus", iIconIndexPlus);
  Call("GameShare", strShareType, strSharedImageURL, strTitle, strSharedText, strDownloadUrl, strAppId, strAppKey,
       szAppKeyUrl);
}

}  // namespace UserFobidden
