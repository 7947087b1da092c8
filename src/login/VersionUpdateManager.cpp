/*
 * Asks the web server about an update for this agent and client version, and offers it in a panel.
 * GetUpdateInfo sends the request and OnAnswer receives it: a failed request gives a tip, an
 * unreadable answer or state 0 ends quietly, and other states open the panel with an action for
 * accepting.
 */
#include "login/VersionUpdateManager.h"

#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "login/panels/ZQ_UpdateNoticePanel.h"
#include "net/http/HttpUtil.h"
#include "platform/PlatformAPI.h"
#include "platform/PlatformAPI_Android.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

constexpr int kOpenInBrowser = 1;

// A string comes back bare and any other value as its JSON text, so 1 and "1" both give NumberOf
// the number 1. A missing key gives an empty text, which NumberOf turns into 0.
std::string TextOf(const nlohmann::json& answer, const char* key) {
  const auto found = answer.find(key);
  if (found == answer.end()) return "";
  return found->is_string() ? found->get<std::string>() : found->dump();
}

int NumberOf(const nlohmann::json& answer, const char* key) {
  return str::TryParse<int>(TextOf(answer, key)).value_or(0);
}

}  // namespace

VersionUpdateManager& VersionUpdateManager::Instance() {
  static VersionUpdateManager* const instance = new VersionUpdateManager;
  return *instance;
}

void VersionUpdateManager::GetUpdateInfo() {
  REPLACEABLE(this);
  HttpUtil::Get(fmt::format("{}/version/getUpdateInfo.do?agentId={}&versionNum={}", CenterServerManage::GetWebMainUrl(),
                            CenterServerManage::m_iAgentID, CenterServerManage::m_fClientVersion),
                {this, &VersionUpdateManager::OnAnswer});
}

void VersionUpdateManager::OnAnswer(int result, const std::string& text) {
  if (result != 0 || text.empty()) {
    ShowAlert("获取更新信息失败");
    return;
  }
  // With exceptions off, broken JSON yields a discarded value, which fails the object check below.
  const auto answer = nlohmann::json::parse(text, nullptr, false);
  if (!answer.is_object()) return;
  UpdateState = NumberOf(answer, "updateState");
  if (UpdateState == kNoUpdate) return;

  const bool forced = UpdateState == kForcedUpdate;
  // The action can run after the answer is gone, so it holds copies of what it needs.
  const auto accept = [this, forced, url = TextOf(answer, "url"), way = NumberOf(answer, "type")] {
    if (forced) UpdateState = kForcedUpdate;
    way == kOpenInBrowser ? PlatformAPI::OpenBrowser(url) : UserFobidden::PlatformAPI_Android::_DownloadApk(url);
  };
  ZQ_UpdateNoticePanel::GetInstance()->Display(TextOf(answer, "updateContent"), !forced, accept);
}
