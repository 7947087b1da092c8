#include <cstdlib>

#include "desktop/DriveScript.h"
#include "desktop/MainLoop.h"
#include "desktop/Options.h"
#include "engine/content/Content.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/host/Application.h"
#include "engine/scene/Scene.h"

// The desktop's message bus keeps a buffer for good, which would fail every windowed run under the sanitizers.
extern "C" const char* __lsan_default_suppressions() { return "leak:libdbus-1"; }

namespace {

constexpr int kExitByMisuse = 2;

// All that the game finds around it on a desktop. It stands before the first frame, and goes after the last object.
class Surroundings {
 public:
  explicit Surroundings(const Options& options) {
    PENDING(LocalServer, "starts here, unless the options name another server");
  }
};

void Play(const Options& options, MainLoop& loop) {
  if (Content::Has("Boot_scene")) Scene::Load("Boot");
  if (options.drive.empty()) return loop.RunUntilQuit();
  DriveScript([&] { loop.RunFrame(); }).Play(options.drive);
}

int Run(const Options& options) {
  if (!options.data.empty()) files::SetDataFolder(options.data);
  MainLoop loop(options.headless);
  const Surroundings surroundings(options);
  const bool played = Guarded("play", [&] { Play(options, loop); });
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
