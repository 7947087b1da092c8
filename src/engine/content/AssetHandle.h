#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/content/Asset.h"

class PackageDownloader;

// As what an asset is to be decoded.
struct AssetKind {
  const std::type_info* type = nullptr;
  AssetDecoder decode = nullptr;

  template <class T>
  static AssetKind Of() {
    return {&typeid(T), [](std::string_view bytes) -> std::shared_ptr<Asset> { return T::Decode(bytes); }};
  }
};

// What a package knows of an asset without loading it.
struct AssetInfo {
  std::string key;
  std::string path;    // of its source, below content/; empty for an unknown key
  std::string module;  // which is its tag

  static AssetInfo At(const std::string& key, const std::string& path);

  bool IsValid() const { return !path.empty(); }
  bool HasTag(const std::vector<std::string>& tags) const;
};

// One load from the default package. It keeps its asset loaded until it is released.
class AssetHandle {
 public:
  // How long the asynchronous loads of one frame may take together.
  static inline int timeSliceMs = 30;

  static std::shared_ptr<AssetHandle> Load(const std::string& key, AssetKind kind);
  // Done on a later frame, after fetching the asset's module if that is missing.
  static std::shared_ptr<AssetHandle> LoadAsync(const std::string& key, AssetKind kind);

  const AssetInfo& Info() const { return info_; }
  bool IsDone() const { return done_; }
  bool IsValid() const { return valid_; }
  // Null until it is done, after a failure, and once it is released.
  const std::shared_ptr<Asset>& GetAsset() const { return asset_; }

  void Complete();
  void Release();

 private:
  static std::shared_ptr<AssetHandle> Create(const std::string& key, AssetKind kind);
  static void CompleteQueued();

  std::shared_ptr<PackageDownloader> download_;
  AssetInfo info_;
  AssetKind kind_;
  std::shared_ptr<Asset> asset_;
  bool done_ = false;
  bool valid_ = true;
};
