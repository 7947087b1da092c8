#include <fcntl.h>
#include <sys/file.h>

#include <cstdlib>

#include "data/global/ZQ_GlobalData.h"
#include "desktop/DesktopHost.h"
#include "desktop/DriveScript.h"
#include "desktop/MainLoop.h"
#include "desktop/Options.h"
#include "desktop/SystemBrowser.h"
#include "engine/content/Content.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/host/Application.h"
#include "engine/host/CheckedSetting.h"
#include "engine/host/Settings.h"
#include "engine/scene/Scene.h"
#include "localserver/GameData.h"
#include "localserver/LocalServer.h"

namespace {

using localserver::LocalServer;

constexpr int kExitByMisuse = 2;

// What is wrong in the data folder's settings is told at once. The local server's must also fit the game's tables,
// which a client of another server gets from there.
void CheckSettings(const Options& options) {
  for (const std::string& key : Settings::UnknownKeys()) Log::Warning("there is no setting \"{}\"", key);
  if (options.server.empty()) localserver::NeedGameData();
  CheckedSetting::CheckAll();
}

// All that the game finds around it on a desktop. It stands before the first frame, and goes after the last object.
class Surroundings {
 public:
  std::optional<LocalServer> server;

  explicit Surroundings(const Options& options) {
    DesktopHost::Install(options.headless ? nullptr : &OpenInSystemBrowser, options.commandLine);
    CheckSettings(options);
    if (options.server.empty()) server.emplace(options.port);
    LocalServer::PointClientAt(server ? server->Url() : options.server);
  }
};

MainLoop::Mode ModeOf(const Options& options) {
  if (!options.headless && !options.serverOnly) return MainLoop::Mode::Window;
  return options.serverOnly || !options.server.empty() ? MainLoop::Mode::Unseen : MainLoop::Mode::Simulated;
}

void Play(const Options& options, MainLoop& loop, Surroundings& surroundings) {
  if (options.serverOnly) {
    fmt::print("listening on {}\n", surroundings.server->Url());
    std::fflush(stdout);
    ZQ_GlobalData::initAppFunc();  // what both ends must agree on, such as the check of a shot
    return loop.RunUntilQuit();
  }
  if (Content::Has("Boot_scene")) Scene::Load("Boot");
  if (options.drive.empty()) return loop.RunUntilQuit();
  DriveScript script([&] { loop.RunFrame(); });
  if (surroundings.server) script.Control(*surroundings.server);
  script.Play(options.drive);
}

// Until the process ends. Two games would write over each other's saved accounts and downloads.
void ClaimDataFolder() {
  const std::string file = files::DataFolder() / "game.lock";
  const int descriptor = open(file.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, S_IRUSR | S_IWUSR);
  if (descriptor >= 0 && flock(descriptor, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {
    throw std::runtime_error("another game is using the data folder " + files::DataFolder().string());
  }
}

int Run(const Options& options) {
  // The rest of the game's log is in the data folder. That of a server alone is what it prints.
  if (!options.serverOnly) Log::SetPrintLevel(Log::Level::Warning);
  if (!options.data.empty()) files::SetDataFolder(options.data);
  if (!options.serverOnly) ClaimDataFolder();
  MainLoop loop(ModeOf(options));
  Surroundings surroundings(options);
  const bool played = Guarded("play", [&] { Play(options, loop, surroundings); });
  Application::Shutdown();
  return played ? Application::ExitCode() : EXIT_FAILURE;
}

}  // namespace

int main(int argc, char** argv) {
  Options options;
  try {
    options = Options::Parse(std::vector<std::string>(argv + 1, argv + argc));
  } catch (const std::invalid_argument& misuse) {
    fmt::print(stderr, "{}\n\n{}", misuse.what(), Options::Usage());
    return kExitByMisuse;
  }
  if (options.help) {
    fmt::print("{}", Options::Usage());
    return EXIT_SUCCESS;
  }
  int exitCode = EXIT_FAILURE;
  Guarded("start", [&] { exitCode = Run(options); });
  return exitCode;
}
