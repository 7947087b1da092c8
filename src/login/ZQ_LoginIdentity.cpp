#include "login/ZQ_LoginIdentity.h"

#include "app/CenterServerManage.h"
#include "assets/files/Checksums.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/draw/Screen.h"
#include "engine/host/SystemInfo.h"
#include "engine/reflect/Replaceable.h"
#include "login/ZQ_UserInfoArchive.h"
#include "net/http/SignedRequest.h"
#include "platform/PlatformAPI.h"

namespace {

using Fields = std::map<std::string, std::string>;

std::string UserName() {
  if (!ZQ_GlobalData::m_szUserName.empty()) return ZQ_GlobalData::m_szUserName;
  const auto saved = ZQ_UserInfoArchive::GetInstance().GetDefaultUserInfo();
  if (!saved) Log::Info("GetLoginIdentity userName is null");
  return saved ? saved->m_name : "";
}

Fields Describe() {
  return {{"userId", std::to_string(ZQ_GlobalData::m_iUserId)},
          {"userToken", ZQ_GlobalData::m_szUserToken},
          {"userName", UserName()},
          {"agentId", std::to_string(CenterServerManage::m_iAgentID)},
          {"version", CenterServerManage::m_fClientVersion},
          {"mac", PlatformAPI::GetMacAddress()},
          {"platform", "1"},
          {"net", PlatformAPI::GetNetMode()},
          {"processor", SystemInfo::Processor()},
          {"os", SystemInfo::OperatingSystem()},
          {"resolution", fmt::format("{}x{}", Screen::Width(), Screen::Height())}};
}

// The signature covers the text as this writes it, so it keeps its own rules.
std::string Escape(std::string_view text) {
  constexpr std::string_view kEscaped = "@&;:<>=?'/\\!#%+$,{}|^[]\"`";
  std::string escaped;
  for (const char character : text) {
    const auto byte = static_cast<unsigned char>(character);
    if (character == ' ') {
      escaped += '+';
    } else if (byte < 0x20 || byte > 0x7e || str::Contains(kEscaped, std::string_view(&character, 1))) {
      escaped += fmt::format("%{:02x}", byte);
    } else {
      escaped += character;
    }
  }
  return escaped;
}

}  // namespace

std::string ZQ_LoginIdentity::GetLoginIdentity() {
  REPLACEABLE();
  std::string identity;
  Guarded("GetLoginIdentity", [&] { identity = Sign(Describe()); });
  return identity;
}

std::string ZQ_LoginIdentity::Sign(const std::map<std::string, std::string>& fields) {
  std::vector<std::string> pairs;
  for (const auto& [key, value] : fields) pairs.push_back(key + "=" + Escape(value));
  const std::string text = str::Join(pairs, "&");
  return text + "&sign=" + MD5Util::MakeStr(text + SignedRequest::Salt());
}
