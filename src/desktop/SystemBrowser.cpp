#include "desktop/SystemBrowser.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <thread>

#include "engine/core/Clock.h"
#include "engine/core/Regex.h"
#include "engine/host/Application.h"
#include "engine/scene/Frame.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

// Some openers run for as long as the browser that they have started. How that ends says nothing of the page.
constexpr std::chrono::seconds kLongestFailure{30};
constexpr int64_t kDoubleClickMs = 500;

// Without a shell, and with the address as its one argument. The browser may outlast the game, whose sockets it must
// not keep open.
pid_t StartOpener(std::string address) {
  std::string program = "xdg-open";
  char* const arguments[] = {program.data(), address.data(), nullptr};
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);
  pid_t opener = -1;
  const int failure = posix_spawnp(&opener, program.c_str(), &actions, nullptr, arguments, environ);
  posix_spawn_file_actions_destroy(&actions);
  return failure == 0 ? opener : -1;
}

bool Opens(const std::string& address) {
  const auto start = std::chrono::steady_clock::now();
  const pid_t opener = StartOpener(address);
  int status = 0;
  if (opener < 0 || waitpid(opener, &status, 0) < 0) return false;
  return status == 0 || std::chrono::steady_clock::now() - start > kLongestFailure;
}

// The pages about the player himself carry his login, which belongs on no clipboard.
void Help(const std::string& address) {
  static const Regex kLogin("(token|hex)=", Regex::Case::Ignore);
  if (kLogin.IsMatch(address)) return ShowAlert("无法打开浏览器，请检查系统的默认浏览器");
  ShowAlert("无法打开浏览器。\n请复制网址，粘贴到浏览器中访问。",
            {.caption = "复制网址",
             .confirmed = [address] { Application::SetClipboard(address); },
             .closable = true,
             .seconds = 0});
}

}  // namespace

void OpenInSystemBrowser(const std::string& address) {
  // Each half of a double click on a link asks for its page.
  static std::string openedAddress;
  static int64_t openedAt = 0;
  const int64_t now = Clock::SteadyMs();
  if (address == openedAddress && now < openedAt + kDoubleClickMs) return;
  openedAddress = address;
  openedAt = now;
  std::thread([address, hold = Clock::TakeHold()] {
    if (!Opens(address)) Frame::Post([address] { Help(address); });
  }).detach();
}
