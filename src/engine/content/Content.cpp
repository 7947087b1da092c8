/*
 * Loads assets by key and shares the decoded results. `LoadAsset` looks among the decoded assets
 * first, then reads the bytes from those added in memory or else from the default package, and
 * decodes them. Resources take the same path once their key has been found in the built index. All
 * of this state sits in one `Library`.
 */
#include "engine/content/Content.h"

#include <map>
#include <typeindex>

#include "engine/content/BuiltContent.h"
#include "engine/content/Package.h"
#include "engine/core/Log.h"

namespace {

constexpr std::string_view kResourceFolder = "resources/";

struct Added {
  AssetInfo info;
  std::string bytes;
};

struct Library {
  std::map<std::string, Added, std::less<>> added;
  // By key, then by type, as one file may be decoded as several kinds.
  std::map<std::string, std::map<std::type_index, std::shared_ptr<Asset>>, std::less<>> decoded;
  // The keys of the nested `LoadAsset` calls, outermost first.
  std::vector<std::string> beingDecoded;
};

// Never freed, since a texture must not outlive its renderer.
Library& TheLibrary() {
  static Library& library = *new Library;
  return library;
}

std::string Read(std::string_view key) {
  const auto added = TheLibrary().added.find(key);
  return added != TheLibrary().added.end() ? added->second.bytes : Package::Default().Read(key);
}

std::shared_ptr<Asset> FindDecoded(std::string_view key, const std::type_info& kind) {
  const auto kinds = TheLibrary().decoded.find(key);
  if (kinds == TheLibrary().decoded.end()) return nullptr;
  const auto found = kinds->second.find(kind);
  return found == kinds->second.end() ? nullptr : found->second;
}

std::optional<std::string> KeyOfResource(std::string_view path) {
  const std::string stem = fmt::format("{}{}", kResourceFolder, path);
  for (const auto& [key, entry] : BuiltContent::All()) {
    const std::string_view whole = entry.info.path;
    // "config/a" finds "resources/config/a.json". Of two files that differ only in their
    // extension, the one with the lower key wins.
    if (whole.substr(0, whole.rfind('.')) == stem) return key;
  }
  return std::nullopt;
}

}  // namespace

std::shared_ptr<Asset> LoadAsset(std::string_view key, const std::type_info& kind, AssetDecoder decode) {
  std::shared_ptr<Asset> asset = FindDecoded(key, kind);
  if (asset) return asset;

  std::vector<std::string>& beingDecoded = TheLibrary().beingDecoded;
  // A decoder may load what its asset needs. If A needs B and B needs A, the inner load of A finds
  // its key here and returns null instead of recursing without end.
  const bool circular = std::find(beingDecoded.begin(), beingDecoded.end(), key) != beingDecoded.end();
  // Added even when circular, so that the `pop_back` at the end always removes this call's own
  // key.
  beingDecoded.emplace_back(key);
  try {
    if (circular) throw std::runtime_error("it needs itself");
    asset = decode(Read(key));
    if (!asset) throw std::runtime_error("it is malformed");
    // Cuts the key at its last underscore: "hero_icon_1f" is named "hero_icon".
    asset->name = key.substr(0, key.rfind('_'));
    TheLibrary().decoded[std::string(key)][kind] = asset;
  } catch (const std::exception& failure) {
    // The caller gets null. Failures aren't remembered, so the next load tries again.
    Log::Error("the asset \"{}\" can't be loaded: {}", key, failure.what());
  }
  beingDecoded.pop_back();
  return asset;
}

AssetInfo Content::Info(std::string_view key) {
  const auto added = TheLibrary().added.find(key);
  return added != TheLibrary().added.end() ? added->second.info : Package::Default().Info(key);
}

void Content::Add(const std::string& key, std::string bytes, std::string module) {
  TheLibrary().added[key] = {AssetInfo::At(key, module + "/" + key), std::move(bytes)};
  // Otherwise an asset decoded from the earlier bytes would go on being served.
  TheLibrary().decoded.erase(key);
}

std::optional<std::string> Content::ReadResource(std::string_view path) {
  const std::optional<std::string> key = KeyOfResource(path);
  return key ? std::optional(Read(*key)) : std::nullopt;
}

std::shared_ptr<Asset> Content::LoadResource(std::string_view path, AssetKind kind) {
  const std::optional<std::string> key = KeyOfResource(path);
  return key ? LoadAsset(*key, *kind.type, kind.decode) : nullptr;
}

// Dropping a template may leave its atlas unused in turn.
void Content::UnloadUnused() {
  // Starts at 1 to get a first pass, and ends with a pass that drops nothing.
  for (size_t dropped = 1; dropped > 0;) {
    dropped = 0;
    for (auto& [key, kinds] : TheLibrary().decoded) {
      // A count of 1 means that only this map still holds the asset.
      dropped += std::erase_if(kinds, [](const auto& kind) { return kind.second.use_count() == 1; });
    }
  }
}

void Content::ForgetDecoded() { TheLibrary().decoded.clear(); }
