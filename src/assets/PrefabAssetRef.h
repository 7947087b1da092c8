#pragma once

#include <memory>

#include "engine/content/AssetHandle.h"
#include "engine/content/Template.h"

// Keeps a template loaded for as long as its instance lives.
class PrefabAssetRef : public Component {
 public:
  std::shared_ptr<Template> GetAsset() const {
    return _assetOperationHandle ? std::dynamic_pointer_cast<Template>(_assetOperationHandle->GetAsset()) : nullptr;
  }
  void SetPrefabAssetRef(std::shared_ptr<AssetHandle> handle) { _assetOperationHandle = std::move(handle); }

  // Lets go of the handle instead of releasing it, since clones of the object share it.
  void OnDestroy() override { _assetOperationHandle.reset(); }

 private:
  std::shared_ptr<AssetHandle> _assetOperationHandle;
};
