/*
 * Builds the game's assets from a content folder and lays them out for use. `MakeAssets` groups
 * the files into sources, lets a `Workshop` make them in parallel or recall earlier results from
 * the store, and then gathers the results under unique keys. Once the keys are known, it searches
 * the assets for the names of others. `Install` takes that finished table, writes what has
 * changed, and marks what must be resident.
 */
#include "Catalogue.h"

#include <fmt/format.h>

#include <algorithm>
#include <atomic>
#include <deque>
#include <mutex>
#include <ranges>
#include <stdexcept>

#include "Jobs.h"
#include "Makers.h"
#include "Modules.h"
#include "engine/core/Strings.h"

namespace fs = std::filesystem;

namespace {

// Its atomic member makes it impossible to move, and running jobs hold references to it. A deque
// suits both, as adding at its end leaves the other elements in place.
struct Source {
  explicit Source(fs::path path) : path(std::move(path)) {}

  fs::path path;
  Json itself;  // changes when it does
  std::vector<std::string> needs;
  std::vector<Made> made;  // by each step
  std::atomic<bool> worthNoting = false;
};

// A folder X.atlas is one source. What lies in kit/ only serves the sources.
std::deque<Source> SourcesBelow(const fs::path& content) {
  std::deque<Source> sources;
  for (const fs::path& file : FilesBelow(content)) {
    const fs::path relative = file.lexically_relative(content);
    if (*relative.begin() == "kit") continue;
    fs::path path = content;
    for (const fs::path& part : relative) {
      path /= part;
      if (part.extension() == ".atlas") break;
    }
    // Compares with the last source only, so it relies on the files of one atlas coming in a row.
    // For ui/a.atlas/1.png and ui/a.atlas/2.png the path stops at ui/a.atlas both times, and one
    // source is added.
    if (sources.empty() || sources.back().path != path) sources.emplace_back(path);
  }
  return sources;
}

// Makes sources side by side. What one became is kept until it, a module that it needs, or this program changes.
class Workshop {
 public:
  Workshop(const Modules& modules, const Makers& makers, const Store& store)
      : modules_(modules), makers_(makers), store_(store) {}

  // Gives the faults.
  std::vector<std::string> Make(std::deque<Source>& sources) {
    for (Source& source : sources | std::views::reverse) {  // the last one that is added begins first
      jobs_.Add([&] { Guard(source, [&] { Begin(source); }); });
    }
    jobs_.Run();
    for (const Source& source : sources) {
      // A source that was recalled or has failed is not noted, so a failed one is tried again on
      // the next run.
      if (!source.worthNoting) continue;
      store_.Note(source.itself, source.needs);
      // Uses the needs just noted, so the next run, which recalls them first, arrives at the same
      // inputs.
      store_.Note(InputsOf(source), source.made);
    }
    return std::move(faults_);
  }

 private:
  // Looks the source up in two stages: its own content gives the modules that it needs, and those
  // together with their state give the finished result. If the second lookup finds nothing, the
  // steps of the plan are queued as jobs of their own.
  void Begin(Source& source) {
    source.itself = {version_, source.path.filename()};
    for (const fs::path& file : fs::is_directory(source.path) ? FilesBelow(source.path) : std::vector{source.path}) {
      source.itself.push_back({file.filename(), DigestOf(Read(file))});
    }
    source.needs = store_.Recall(source.itself).value_or(Json::array());
    if (const std::optional<Json> made = store_.Recall(InputsOf(source))) {
      source.made = *made;
      return;
    }
    // Set before the steps are queued; later it could overwrite the false of a step that has
    // already failed.
    source.worthNoting = true;
    const Makers::Plan plan = makers_.Open(source.path);
    source.needs = plan.needs;
    // Sized in advance, so each step writes to its own slot without a lock and the slots don't
    // move.
    source.made.resize(plan.steps.size());
    for (size_t i = 0; i < plan.steps.size(); ++i) {
      jobs_.Add([this, &source, i, make = plan.steps[i]] { Guard(source, [&] { source.made[i] = make(); }); });
    }
  }

  Json InputsOf(const Source& source) const { return {source.itself, modules_.StateOf(source.needs)}; }

  // Turns an exception into a fault of the source, so that the other jobs go on. An exception that
  // left a worker thread would end the program.
  template <class Work>
  void Guard(Source& source, Work work) {
    try {
      work();
    } catch (const std::exception& failure) {
      source.worthNoting = false;
      const std::lock_guard lock(mutex_);
      faults_.push_back(fmt::format("{}: {}", source.path.native(), str::Trim(failure.what())));
    }
  }

  const Modules& modules_;
  const Makers& makers_;
  const Store& store_;
  const std::string version_ = DigestOf(Read("/proc/self/exe"));
  Jobs jobs_;

  std::mutex mutex_;  // of the faults
  std::vector<std::string> faults_;
};

std::set<std::string> KeysNamedIn(std::string_view text, const Assets& assets) {
  std::set<std::string> keys;
  // Cutting at the quotes leaves the quoted strings as pieces: {"icon":"coin_png"} yields coin_png
  // among them, which counts if it is a key.
  for (const std::string& piece : str::Split(text, '"')) {
    if (assets.contains(piece)) keys.insert(piece);
  }
  return keys;
}

std::set<std::string> WithAllTheyNeed(const Assets& assets, std::vector<std::string> keys) {
  std::set<std::string> found;
  while (!keys.empty()) {
    const std::string key = std::move(keys.back());
    keys.pop_back();
    // Skipping a key that was found before also ends the loop when assets name each other in a
    // circle.
    if (!found.insert(key).second) continue;
    const std::set<std::string>& needs = assets.at(key).needs;
    keys.insert(keys.end(), needs.begin(), needs.end());
  }
  return found;
}

}  // namespace

Assets MakeAssets(const fs::path& content, const Modules& modules, const Makers& makers, const Store& store) {
  std::deque<Source> sources = SourcesBelow(content);
  std::vector<std::string> faults = Workshop(modules, makers, store).Make(sources);

  Assets assets;
  for (const Source& source : sources) {
    const fs::path folder = source.path.lexically_relative(content).parent_path();
    if (folder.empty()) faults.push_back(source.path.native() + ": it lies in no module");
    for (const auto& [name, blob] : source.made | std::views::join) {
      const BuiltAsset asset{folder / name, source.path, blob, {}};
      const std::string key = asset.Key();
      // A key leaves out the folder: ui/coin.png and shop/coin.png both become coin_png, and the
      // second is a fault.
      if (assets.Add(key, asset)) continue;
      faults.push_back(
          fmt::format("{}: the key {} is taken by {}", source.path.native(), key, assets.at(key).source.native()));
    }
  }
  if (!faults.empty()) {
    // Faults arrive in the order in which the threads meet them; sorting makes the report
    // repeatable.
    std::ranges::sort(faults);
    throw std::runtime_error(str::Join(faults, "\n"));
  }
  // Has to wait until the table is complete, because an asset may name one that was added after
  // it.
  for (auto& [key, asset] : assets) {
    if (Makers::NamesKeys(asset.path)) asset.needs = KeysNamedIn(store.Get(asset.blob), assets);
  }
  return assets;
}

void Install(const Assets& assets, const Store& store, const fs::path& folder) {
  const fs::path index = folder / "index.json";
  const Json installed = fs::exists(index) ? Json::parse(Read(index)).at("assets") : Json::object();
  for (const fs::path& old : FilesBelow(folder / "assets")) {
    if (!assets.contains(old.filename())) fs::remove(old);
  }

  std::vector<std::string> resources;
  for (const auto& [key, asset] : assets) {
    if (asset.IsResource()) resources.push_back(key);
    const fs::path file = folder / "assets" / key;
    // A file is kept if the previous index lists the same hash and the file still exists.
    const bool isThere = installed.contains(key) && installed[key].at("hash") == asset.blob && fs::exists(file);
    if (!isThere) Write(file, store.Get(asset.blob));
  }

  // Takes in the resources themselves and whatever they need, directly or through other assets.
  const std::set<std::string> resident = WithAllTheyNeed(assets, resources);
  Json listed = Json::object();
  for (const auto& [key, asset] : assets) {
    listed[key] = {{"path", asset.path}, {"hash", asset.blob}, {"resident", resident.contains(key)}};
  }
  Write(index, Json{{"assets", listed}}.dump());
}
