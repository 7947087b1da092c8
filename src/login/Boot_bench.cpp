#include <chrono>
#include <cstdlib>

#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "testing/bench/Comparison.h"

namespace {

namespace fs = std::filesystem;

constexpr const char* kScript = R"(
  drive.await(function() return drive.shows("guest_btn") end, 60)
  drive.picture(os.getenv("PICTURE"))
)";

// The whole life of a process that ends once it has drawn the login screen.
double RunToLoginScreen(const fs::path& folder) {
  const std::string command = fmt::format(
      "PICTURE='{0}/login.png' '{1}/fishing' --headless --data '{0}/data' --drive '{0}/start.lua' >/dev/null 2>&1",
      folder.string(), files::ProgramFolder().string());
  const auto start = std::chrono::steady_clock::now();
  if (std::system(command.c_str()) != 0) throw std::runtime_error("the game didn't reach the login screen");
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

Measure SecondStart() {
  std::string folder = fs::temp_directory_path() / "fishing-start-XXXXXX";
  if (!mkdtemp(folder.data()) || !files::Write(folder + "/start.lua", kScript))
    throw std::runtime_error("no scratch folder");
  RunToLoginScreen(folder);
  const double seconds = RunToLoginScreen(folder);
  fs::remove_all(folder);
  return {seconds};
}

const Comparison kStart("from the start of the process to the login screen, content cached", 1, SecondStart, Budget(1));

}  // namespace
