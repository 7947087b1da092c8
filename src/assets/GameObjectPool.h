#pragma once

#include <string>

#include "app/util/LruCachePool.h"
#include "engine/scene/GameObject.h"

struct PoolItem {
  Ref<GameObject> ItemGo;
  Vec3 LocalPosition{0};
  Quat LocalRotation{1, 0, 0, 0};
  Vec3 LocalScale{1};
};

// Keeps idle instances by their asset key, below its own object. Those that fall out of it are destroyed.
class GameObjectPool : public Component {
 public:
  static constexpr int DEFAULT_MAX_POOL_SIZE = 50;

  GameObjectPool();

  int MaxPoolSize() const { return _cachePool.MaxSize(); }
  void SetMaxPoolSize(int size) { _cachePool.SetMaxSize(size); }

  // The newest of that key, still inactive, with the local place that it had when it was returned.
  Ref<GameObject> Get(const std::string& assetKey, GameObject* parent);
  bool Contains(const std::string& assetKey) const { return _cachePool.Contains(assetKey); }
  void ReturnToPool(const std::string& assetKey, GameObject* go);
  void OnRemoveCache(PoolItem item);

  void OnDestroy() override;

 private:
  LruCachePool<std::string, PoolItem> _cachePool{DEFAULT_MAX_POOL_SIZE};
};
