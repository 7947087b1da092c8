/*
 * Parks inactive objects below this one and hands them out again where they were. The order and
 * the limit are kept by _cachePool, which reports what it drops to OnRemoveCache, where it is
 * destroyed.
 */
#include "assets/GameObjectPool.h"

GameObjectPool::GameObjectPool() { _cachePool.OnRemoveCache.Add({this, &GameObjectPool::OnRemoveCache}); }

Ref<GameObject> GameObjectPool::Get(const std::string& assetKey, GameObject* parent) {
  if (assetKey.empty()) return nullptr;
  // Objects may have been destroyed while idle; such entries are taken out and dropped until a
  // live one turns up or the key has none left.
  PoolItem item;
  while (!item.ItemGo && Contains(assetKey)) item = _cachePool.Get(assetKey);
  if (!item.ItemGo) return nullptr;

  item.ItemGo->SetParent(parent, Keep::Local);
  item.ItemGo->SetLocalPosition(item.LocalPosition);
  item.ItemGo->SetLocalRotation(item.LocalRotation);
  item.ItemGo->SetLocalScale(item.LocalScale);
  return item.ItemGo;
}

void GameObjectPool::ReturnToPool(const std::string& assetKey, GameObject* go) {
  // The Ref turns empty when the object is destroyed, which the raw pointer couldn't show.
  const Ref<GameObject> returned = go;
  if (!returned) return;
  // The place is stored before ResetLocal clears it.
  _cachePool.ReturnToPool(assetKey, {returned, go->LocalPosition(), go->LocalRotation(), go->LocalScale()});
  if (returned) returned->SetActive(false);
  if (!returned) return;  // evicted at once, or destroyed by one of its own components
  returned->SetParent(gameObject, Keep::Local);
  returned->ResetLocal();
}

void GameObjectPool::OnRemoveCache(PoolItem item) {
  if (item.ItemGo) item.ItemGo->Destroy();
}

void GameObjectPool::OnDestroy() { _cachePool.Clear(); }
