#pragma once

#include <map>
#include <string>
#include <vector>

#include "app/MonoSingleton.h"

// Cards and chips that wait, hidden, to be used again. An object's name tells its pool.
class DZPK_PoolManager : public MonoSingleton<DZPK_PoolManager> {
 public:
  std::map<std::string, std::vector<Ref<GameObject>>> dicPoolMgr;

  // A free object of that pool, else a copy of `srcObj`.
  Ref<GameObject> Acquire(GameObject& srcObj, const std::string& poolName, Vec3 position, Quat rotation);
  Ref<GameObject> Restore(GameObject& obj);
  // Both forget free objects without destroying them: those of this one's pool, or all.
  void RemoveAll(const GameObject& obj);
  void RemoveAll() { dicPoolMgr.clear(); }

  // Acquires an object and shows it, at rest, as the last child of `parent`.
  Ref<GameObject> Place(GameObject& srcObj, const std::string& poolName, GameObject& parent, float scale);

  // Both take the objects of those components that still exist, and empty the list.
  template <class T>
  void RestoreAll(std::vector<Ref<T>>& components) {
    for (const Ref<T>& component : std::exchange(components, {})) {
      if (component) Restore(*component->gameObject);
    }
  }
  template <class T>
  void DestroyAll(std::vector<Ref<T>>& components) {
    if (!components.empty() && components.front()) RemoveAll(*components.front()->gameObject);
    for (const Ref<T>& component : std::exchange(components, {})) {
      if (component) component->gameObject->Destroy();
    }
  }
};
