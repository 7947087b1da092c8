#include "desktop/DesktopHost.h"

#include <sys/utsname.h>

#include <random>

#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Regex.h"
#include "engine/core/Strings.h"
#include "engine/host/Application.h"
#include "engine/host/CheckedSetting.h"
#include "engine/host/Host.h"
#include "engine/host/Settings.h"

namespace {

using Arguments = const Value::List&;

// The phones' payment kits are none of the host's methods here.
const CheckedSetting kPayByQrCode("pay_by_qr_code", "only 1 on a desktop",
                                  [](const auto& text) { return text == "1"; });

constexpr char kCloseMessage[] = "HandleWebClose";

// Who gets the next result.
struct Receiver {
  std::string object;
  std::string method;
} receiver;

std::string TextAt(Arguments arguments, size_t index) { return arguments.at(index).As<std::string>(); }

template <class Ask>
void Answer(const char* method, Ask ask) {
  Host::Provide(method, [ask](Arguments) { return Value(ask()); });
}

void AnswerAlways(const char* method, const Value& answer) {
  Answer(method, [answer] { return answer; });
}

template <class Work>
void Do(const char* method, Work work) {
  Host::Provide(method, [work](Arguments arguments) {
    work(arguments);
    return Value();
  });
}

std::string NewDeviceAddress() {
  std::random_device chance;
  std::string address = "02";  // not a maker's address
  for (int i = 0; i < 5; ++i) address += fmt::format(":{:02x}", chance() & 0xff);
  return address;
}

// Servers know guests by it. It belongs to the data folder, so that two players on one machine stay apart.
std::string DeviceAddress() {
  const std::filesystem::path file = files::DataFolder() / "device_address";
  if (const std::optional<std::string> kept = files::Read(file); kept && !kept->empty()) return *kept;
  const std::string address = NewDeviceAddress();
  if (!files::Write(file, address)) Log::Warning("can't write {}", file.string());
  return address;
}

utsname System() {
  utsname system{};
  uname(&system);
  return system;
}

void ProvideDevice() {
  Answer("GetMacAddr", [address = std::make_shared<std::string>()] {
    if (address->empty()) *address = DeviceAddress();
    return *address;
  });
  Answer("GetOsVersion", [] { return fmt::format("{} {}", System().sysname, System().release); });
  Answer("GetDeviceUserName", [] { return fmt::format("{} {}", System().sysname, System().machine); });
  Answer("GetNetStatusName",
         [] { return Application::reachability == Application::Reachability::None ? "NONE" : "WIFI"; });
  Answer("copyTextFromClipboard", Application::Clipboard);
  Do("copyTextToClipboard", [](Arguments text) { Application::SetClipboard(TextAt(text, 0)); });
}

void DeleteInDataFolder(Arguments path) {
  namespace fs = std::filesystem;
  const fs::path data = fs::weakly_canonical(files::DataFolder());
  const fs::path below = fs::weakly_canonical(TextAt(path, 0)).lexically_relative(data);
  if (below.empty() || below == "." || *below.begin() == "..") throw std::runtime_error("not inside the data folder");
  fs::remove_all(data / below);
}

void ProvideStorage() {
  AnswerAlways("IsSDCardExist", true);
  Answer("GetSDResPath", [] { return files::DataFolder().string(); });
  Do("DeleteDirectory", DeleteInDataFolder);
}

void ProvideApplication(const std::string& commandLine) {
  AnswerAlways("GetCmdLine", commandLine);
  Answer("GetSelfVersion", Application::Version);
  Answer("GetAppName", [] { return Settings::Get("app_name"); });
  Answer("GetSelfPackageName", [] { return Settings::Get("app_package"); });
  Answer("GetServerUrl", [] { return Settings::Get("server_urls"); });
  Answer("ExitGame", [] {
    Application::RequestQuit();
    return true;
  });
  // A desktop needs no permissions.
  Do("RequestPermission", [](Arguments) { Host::Send("[ZQ_AndroidCallbackMgr]", "OnPermissionRequestComplete"); });
}

// Addresses come from servers and may hold tokens: only web pages are opened, and none is logged.
void OpenPage(const DesktopHost::Browser& browser, const std::string& address) {
  static const Regex kWebAddress(R"(^https?://[^\x00-\x1f]+\z)", Regex::Case::Ignore);
  if (!kWebAddress.IsMatch(address)) return Log::Warning("only http and https addresses are opened");
  browser(address);
}

void ProvidePages(const DesktopHost::Browser& browser) {
  Do("SetCallBack", [](Arguments names) { receiver = {TextAt(names, 0), TextAt(names, 1)}; });
  Do("OpenBrowser", [browser](Arguments address) { OpenPage(browser, TextAt(address, 0)); });
  // The browser doesn't tell when its page closes, so it counts as closed at once, without a result.
  Do("OpenWebView", [browser](Arguments address) {
    OpenPage(browser, TextAt(address, 0));
    if (receiver.method == kCloseMessage) Host::Send(std::exchange(receiver, {}).object, kCloseMessage);
  });
}

// What the game asks of every phone, and a desktop hasn't got.
void ProvideAbsences() {
  for (const char* method : {"GetIMSI", "GetPhoneNum", "GetNetWorkOperator", "CanSendSMS"}) AnswerAlways(method, "");
  for (const char* method :
       {"IsHasNotch", "CheckGraphVerify", "CanJumpLumioPublic", "joinVVGroup", "CopyModelToSdcard"})
    AnswerAlways(method, false);
  for (const char* method :
       {"hideSplash", "StartVibrator", "pushMessage", "ClearNotification", "AddShortCut", "reportReg"})
    AnswerAlways(method, {});
}

// What the game tells the kits of its channel, which a desktop hasn't got either.
void IgnoreReports() {
  for (const char* method :
       {"ReportEventToSdk", "ReportEventToConvellSdk", "ReportGameStateEvent", "ReportPlayerTaskData", "ReportGameData",
        "ReportRoleData", "RecordOrderInfo", "RecordExtraOrderInfo", "SetIfGameing", "SyncAntiAddictStatus"})
    AnswerAlways(method, {});
}

}  // namespace

void DesktopHost::Install(Browser browser, const std::string& commandLine) {
  ProvideDevice();
  ProvideStorage();
  ProvideApplication(commandLine);
  ProvidePages(browser);
  ProvideAbsences();
  IgnoreReports();
}
