#pragma once

#include <deque>
#include <map>
#include <memory>
#include <typeindex>
#include <vector>

#include "app/MonoSingleton.h"
#include "engine/core/Value.h"

class Template;

// Free records by their class, and free scene objects by their template. Nothing is reset on the way, and what the pool
// forgets isn't destroyed.
class ObjectPoolManager : public MonoSingleton<ObjectPoolManager> {
 public:
  // The one that was freed last; the arguments count only when a new one has to be made.
  template <class T, class... Args>
  std::shared_ptr<T> GetFreeObject(Args&&... args) {
    if (const std::shared_ptr<void> free = PopFree(typeid(T))) return std::static_pointer_cast<T>(free);
    return std::make_shared<T>(std::forward<Args>(args)...);
  }
  // Takes the `shared_ptr` of a record.
  void SetObjectFree(const Value& object);
  template <class T>
  void ReleaseAllObject() {
    m_freeObjectDic.erase(typeid(T));
  }

  // The one that was freed first.
  Ref<GameObject> GetFreeGameObject(std::shared_ptr<Template> prefab, GameObject* parent, bool& fromPool);
  // An object that isn't the pool's is put away too, but never handed out.
  void SetGameObjectFree(GameObject* object);
  void ReleaseAllGameObject(std::shared_ptr<Template> prefab) { m_freeGameObjectPool.erase(prefab); }

  void Clean();

 private:
  struct Loan {
    Ref<GameObject> object;
    std::shared_ptr<Template> prefab;
  };

  std::shared_ptr<void> PopFree(const std::type_info& type);
  Ref<GameObject> TakeFree(const std::shared_ptr<Template>& prefab);

  std::map<std::type_index, std::vector<std::shared_ptr<void>>> m_freeObjectDic;
  std::map<std::shared_ptr<Template>, std::deque<Ref<GameObject>>> m_freeGameObjectPool;
  std::map<const GameObject*, Loan> m_activeGameObjectPool;
};
