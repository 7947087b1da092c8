#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/content/AssetHandle.h"

// Where `LoadAsset` finds its files: among those added here, then in the default package. While there is no default
// package, as at the very start and in tests, they come straight from the built content.
class Content {
 public:
  static bool Has(std::string_view key) { return Info(key).IsValid(); }
  static AssetInfo Info(std::string_view key);

  // An asset that lives in memory only. It hides any other of its key.
  static void Add(const std::string& key, std::string bytes, std::string module = "");

  // A file of content/resources/, which ships with the program outside every package, by its path without the
  // extension: "config/description_text". Nothing when there is none.
  static std::optional<std::string> ReadResource(std::string_view path);
  template <class T>
  static std::shared_ptr<T> LoadResource(std::string_view path) {
    return std::static_pointer_cast<T>(LoadResource(path, AssetKind::Of<T>()));
  }
  static std::shared_ptr<Asset> LoadResource(std::string_view path, AssetKind kind);

  // Decoded assets are kept for their next user until this drops those that nobody holds.
  static void UnloadUnused();
  // After a change of version: the next load reads the new files. Those who hold an old asset keep it.
  static void ForgetDecoded();
};
