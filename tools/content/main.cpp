// Turns content/ into assets and signed packages, and puts them with the settings beside the programs.
// docs/content.md says what each kind of source becomes.

#include <fmt/format.h>
#include <malloc.h>

#include <cstdlib>
#include <map>
#include <stdexcept>

#include "Catalogue.h"
#include "Makers.h"
#include "Modules.h"
#include "Packages.h"
#include "Store.h"
#include "engine/core/Hashes.h"
#include "engine/core/Log.h"

namespace fs = std::filesystem;

namespace {

struct Options {
  fs::path project;  // the folder of the sources
  fs::path out;      // the folder of the programs
  fs::path key;      // the signing key; made when it is missing
  fs::path content;
  fs::path cache;
  fs::path only;  // a source that lies anywhere, whose assets are put into `out`, and nothing else
};

fs::path UsersCache() {
  if (const char* folder = std::getenv("XDG_CACHE_HOME"); folder && *folder) return folder;
  const char* home = std::getenv("HOME");
  return fs::path(home ? home : ".") / ".cache";
}

Options Parse(int count, char** arguments) {
  Options options;
  const std::map<std::string, fs::path*> places = {{"--project", &options.project}, {"--out", &options.out},
                                                   {"--key", &options.key},         {"--content", &options.content},
                                                   {"--cache", &options.cache},     {"--only", &options.only}};
  for (int i = 1; i < count; i += 2) {
    if (!places.contains(arguments[i]) || i + 1 == count) {
      throw std::invalid_argument(fmt::format("{}: unknown, or without a value", arguments[i]));
    }
    *places.at(arguments[i]) = arguments[i + 1];
  }
  if (options.project.empty() || options.out.empty() || options.key.empty() == options.only.empty()) {
    throw std::invalid_argument("--project, --out, and --key or --only are needed; --content and --cache may be given");
  }
  if (options.content.empty()) options.content = options.project / "content";
  if (options.cache.empty()) options.cache = UsersCache() / "fishing/content";
  return options;
}

// Changes whenever an input does, without reading any of them.
std::string FingerprintOf(const Options& options) {
  std::string inputs;
  const auto add = [&](const fs::path& file) {
    inputs += fmt::format("{} {} {}\n", file.native(), fs::file_size(file),
                          fs::last_write_time(file).time_since_epoch().count());
  };
  for (const fs::path& folder : {options.content, options.project / "content/kit", options.project / "settings"}) {
    for (const fs::path& file : FilesBelow(folder)) add(file);
  }
  add(fs::read_symlink("/proc/self/exe"));
  add(options.key);
  return DigestOf(inputs);
}

// Gives the text of content.cfg.
std::string CopySettings(const fs::path& from, const fs::path& to, const SigningKey& key) {
  std::map<std::string, std::string> settings;
  for (const fs::path& file : FilesBelow(from)) settings[file.filename()] = Read(file);
  settings["content_key.cfg"] = fmt::format("content_public_key = {}\n", hex::Encode(key.Public()));
  for (const fs::path& old : FilesBelow(to)) {
    if (!settings.contains(old.filename())) fs::remove(old);
  }
  for (const auto& [name, text] : settings) Write(to / name, text);
  return settings.at("content.cfg");
}

// What every build works with.
struct Tools {
  explicit Tools(const Options& options)
      : store(options.cache),
        modules(options.content, options.project / "content/kit"),
        makers(store, modules, options.project / "tools/content") {}

  const Store store;
  const Modules modules;
  const Makers makers;
};

void BuildAll(const Options& options, const SigningKey& key) {
  const Tools tools(options);
  const Assets assets = MakeAssets(options.content, tools.modules, tools.makers, tools.store);
  Install(assets, tools.store, options.out / "content");
  const std::string scrambling = CopySettings(options.project / "settings", options.out / "settings", key);
  Publish(assets, tools.store, key, scrambling, options.out / "packages");
}

void BuildOnly(const Options& options) {
  const Tools tools(options);
  for (const auto& step : tools.makers.Open(options.only).steps) {
    for (const auto& [name, blob] : step()) Write(options.out / name, tools.store.Get(blob));
  }
}

void BuildIfNeeded(const Options& options) {
  const SigningKey key(options.key);  // comes first: one that is made now counts among the inputs
  const fs::path stamp = options.out / "content/stamp";
  const std::string inputs = FingerprintOf(options);
  if (fs::exists(stamp) && Read(stamp) == inputs) return;
  fs::remove(stamp);
  BuildAll(options, key);
  Write(stamp, inputs);
}

// Drawing takes and gives back pictures all the time, and the system would clear each one's memory anew.
void KeepFreedMemory() {
  mallopt(M_MMAP_THRESHOLD, 1 << 30);
  mallopt(M_TRIM_THRESHOLD, 1 << 30);
  mallopt(M_TOP_PAD, 64 << 20);
}

// The jobs keep all cores busy, so the threads that librsvg starts for its filters would mostly wait for each other. A
// few large pictures come last, and are done sooner by two.
void LimitThreadsOfFilters() { setenv("RAYON_NUM_THREADS", "2", true); }

}  // namespace

int main(int count, char** arguments) {
  Log::SetPrintLevel(Log::Level::Error);
  KeepFreedMemory();
  LimitThreadsOfFilters();
  try {
    const Options options = Parse(count, arguments);
    options.only.empty() ? BuildIfNeeded(options) : BuildOnly(options);
    return EXIT_SUCCESS;
  } catch (const std::exception& failure) {
    fmt::print(stderr, "{}\n", failure.what());
    return EXIT_FAILURE;
  }
}
