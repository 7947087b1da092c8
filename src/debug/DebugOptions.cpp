/*
 * Holds the list of things a tester can do and carries them out. `Entries` describes them as data,
 * from which the options panel builds itself. The choosers store a number in the preferences,
 * save, and then announce the name of the reading that has changed; listeners get the new text by
 * reading the preferences again. Storing must therefore come before announcing.
 */
#include "debug/DebugOptions.h"

#include "app/TestServers.h"
#include "assets/AssetsUtil.h"
#include "debug/DeveloperConsole.h"
#include "debug/PlayerDebugDataPanel.h"
#include "platform/PlatformAPI.h"

namespace {

using namespace test_servers;

// A stored number that is neither of the two choices gives an empty text, so the reading shows its
// caption alone.
std::string NameOfChoice(const std::string& key) {
  const int choice = Chosen(key);
  return choice == kFirst ? "测试1" : choice == kSecond ? "测试2" : "";
}

}  // namespace

// Lives until the program ends, so the callbacks that `Entries` binds to `this` stay valid.
DebugOptions& DebugOptions::Current() {
  static DebugOptions options;
  return options;
}

// An entry has either `run`, which makes it a button, or `read`, which makes it a text. The
// `member` of a reading must equal the name that the choosers announce, since the panel finds the
// text by it.
std::vector<DebugOptions::Entry> DebugOptions::Entries() {
  using Self = DebugOptions;
  return {
      {"Utilities", "OpenPlayerDebugDataPanel", "OpenPlayerDebugDataPanel", {this, &Self::OpenPlayerDebugDataPanel}},
      {"Utilities", "OpenDevCommandPanel", "OpenDevCommandPanel", {this, &Self::OpenDevCommandPanel}},
      {"测试接口环境切换", "当前连接:", "CurrentApi", {}, {this, &Self::CurrentApi}},
      {"测试接口环境切换", "连接测试接口1", "Test1", {this, &Self::Test1}},
      {"测试接口环境切换", "连接测试接口2", "Test2", {this, &Self::Test2}},
      {"测试服务器环境切换", "当前连接:", "CurrentServer", {}, {this, &Self::CurrentServer}},
      {"测试服务器环境切换", "连接测试服务器1", "Server1", {this, &Self::Server1}},
      {"测试服务器环境切换", "连接测试服务器2", "Server2", {this, &Self::Server2}},
      {"快捷方式", "一键切换测试环境1", "SwitchAllToServer1", {this, &Self::SwitchAllToServer1}},
      {"快捷方式", "一键切换测试环境2", "SwitchAllToServer2", {this, &Self::SwitchAllToServer2}},
      {"快捷方式", "点我重启生效", "RestartServer", {this, &Self::RestartServer}},
  };
}

// The panel comes first, so other listeners already find its texts renewed.
void DebugOptions::OnPropertyChanged(const std::string& propertyName) {
  PanelPropertyChanged(propertyName);
  PropertyChanged(propertyName);
}

void DebugOptions::OpenPlayerDebugDataPanel() {
  if (PlayerDebugDataPanel::instanceObj) return PlayerDebugDataPanel::ShowPanel();
  AssetsUtil::Instantiate("PlayerDebugDataPanel_prefab");
}

void DebugOptions::OpenDevCommandPanel() {
  if (DeveloperConsoleBehaviour::instance) DeveloperConsoleBehaviour::instance->ShowPanel();
}

std::string DebugOptions::CurrentApi() const { return NameOfChoice(kWebKey); }
void DebugOptions::Test1() { ChooseApi(kFirst); }
void DebugOptions::Test2() { ChooseApi(kSecond); }
std::string DebugOptions::CurrentServer() const { return NameOfChoice(kGameKey); }
void DebugOptions::Server1() { ChooseServer(kFirst); }
void DebugOptions::Server2() { ChooseServer(kSecond); }
void DebugOptions::SwitchAllToServer1() { ChooseBoth(kFirst); }
void DebugOptions::SwitchAllToServer2() { ChooseBoth(kSecond); }
// The choices survive this, as the choosers save at once.
void DebugOptions::RestartServer() { PlatformAPI::ExitApp(); }

void DebugOptions::ChooseApi(int choice) {
  Preferences::SetInt(kWebKey, choice);
  Preferences::Save();
  OnPropertyChanged("CurrentApi");
}

void DebugOptions::ChooseServer(int choice) {
  Preferences::SetInt(kGameKey, choice);
  Preferences::Save();
  OnPropertyChanged("CurrentServer");
}

// The first key needs no `Save` of its own, because the one in `ChooseServer` follows and writes
// both. The server is announced before the interface, an order that a test checks.
void DebugOptions::ChooseBoth(int choice) {
  Preferences::SetInt(kWebKey, choice);
  ChooseServer(choice);
  OnPropertyChanged("CurrentApi");
}
