#pragma once

#include <memory>
#include <string>
#include <vector>

#include "assets/IAssetAsyncResult.h"
#include "engine/content/Template.h"
#include "engine/content/TextAsset.h"

// The game's one way to its content. Every load is recorded, and keeps its asset until it is released.
class AssetsUtil {
 public:
  static inline std::vector<std::shared_ptr<IAssetAsyncResult>> AssetRecordList;

  // Loads it as the type that the key's ending names.
  static std::shared_ptr<Asset> GetAsset(const std::string& key);
  // `assetType` is the name of a class, such as "Texture".
  static std::shared_ptr<Asset> GetAsset(const std::string& key, const std::string& assetType);
  template <class T>
  static std::shared_ptr<T> GetAsset(const std::string& key) {
    return std::static_pointer_cast<T>(Load(key, AssetKind::Of<T>()));
  }

  static std::shared_ptr<IAssetAsyncResult> GetAssetAsync(const std::string& key, const std::string& assetType);
  template <class T>
  static std::shared_ptr<IAssetAsyncResult> GetAssetAsync(const std::string& key) {
    return LoadAsync(key, AssetKind::Of<T>());
  }

  // The new object is named like its template, without "(Clone)".
  static Ref<GameObject> Instantiate(const std::string& key, GameObject* parent = nullptr);

  static bool ContainsKey(const std::string& key);
  static std::string GetAssetPathByKey(const std::string& key);

  static void UnloadAsset(std::shared_ptr<IAssetAsyncResult> handle);
  static void UnloadAssetByTag(const std::string& tag);
  static void UnloadAssetByTag(const std::vector<std::string>& tags);
  // Releases what carries none of the tags.
  static void UnloadAdditionalAssetByTag(const std::string& tag);
  static void UnloadAdditionalAssetByTag(const std::vector<std::string>& tags);
  static void UnloadAllAssets();

 private:
  static std::shared_ptr<Asset> Load(const std::string& key, AssetKind kind);
  static std::shared_ptr<IAssetAsyncResult> LoadAsync(const std::string& key, AssetKind kind);
};
