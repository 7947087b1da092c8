#pragma once

#include <filesystem>
#include <set>
#include <string>

#include "Store.h"
#include "engine/core/OrderedMap.h"

class Makers;
class Modules;

// Not `Asset`, which is the engine's, and comes along with the writers of the formats.
struct BuiltAsset {
  std::filesystem::path path;  // below content/
  std::filesystem::path source;
  std::string blob;
  std::set<std::string> needs;  // the keys that it names

  std::string Key() const { return path.stem().native() + "_" + path.extension().native().substr(1); }
  std::string Module() const { return *path.begin(); }
  // Ships with the program, outside every package.
  bool IsResource() const { return Module() == "resources"; }
};
using Assets = OrderedMap<std::string, BuiltAsset>;  // by their keys

// Finds the sources, and has them made into assets. Every fault is reported, not only the first.
Assets MakeAssets(const std::filesystem::path& content, const Modules& modules, const Makers& makers,
                  const Store& store);

// Lays a file for each key out in `folder`, beside index.json.
void Install(const Assets& assets, const Store& store, const std::filesystem::path& folder);
