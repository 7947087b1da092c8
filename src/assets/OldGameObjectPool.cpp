/*
 * Lends game objects by key: a free one from the key's queue where there is one, else a copy of
 * the prefab registered under it. ReturnGameObject switches an object off and puts it at the
 * queue's end, so the one that has waited longest goes out next. Both maps are static, so every
 * caller shares one pool until Release empties it.
 */
#include "assets/OldGameObjectPool.h"

#include "engine/content/Template.h"
#include "engine/core/Log.h"

void OldGameObjectPool::AddPrefab(GameObject& prefab) { AddPrefab(prefab.name, &prefab); }

void OldGameObjectPool::AddPrefab(const std::string& key, GameObject* prefab) {
  if (m_dicPrefab.contains(key)) Log::Error("已存在key:{}", key);
  m_dicPrefab[key] = prefab;
  // A key that is already known is logged and then taken over: its queue starts again with the new
  // prefab alone.
  m_dicGOPool[key] = {prefab};
}

Ref<GameObject> OldGameObjectPool::GetGameObject(const std::string& key, GameObject* parent) {
  const auto pool = m_dicGOPool.find(key);
  if (pool == m_dicGOPool.end()) {
    Log::Error("不存在key:{}", key);
    return nullptr;
  }
  for (auto& free = pool->second; !free.empty();) {
    const Ref<GameObject> oldest = free.front();
    free.pop_front();
    // Entries that test empty are dropped on the way to the first one still there.
    if (oldest) return oldest;
  }

  const Ref<GameObject> prefab = m_dicPrefab.contains(key) ? m_dicPrefab[key] : nullptr;
  if (!prefab) {
    Log::Error("GetGameObject Error:{}", key);
    return nullptr;
  }
  const Ref<GameObject> copy = Clone(*prefab, prefab->Parent());
  if (!copy) {
    Log::Error("GetGameObject:{}", key);
    return nullptr;
  }
  if (parent) copy->SetParent(parent, Keep::World);
  copy->name = prefab->name;
  return copy;
}

void OldGameObjectPool::ReturnGameObject(const std::string& key, GameObject* go) {
  // Even a null return leaves a queue behind, so a later request for the key gets past the first
  // check.
  m_dicGOPool.try_emplace(key);
  if (!go) return;
  go->SetActive(false);
  m_dicGOPool[key].push_back(go);
}

void OldGameObjectPool::ReturnGameObject(GameObject& go) { ReturnGameObject(go.name, &go); }

void OldGameObjectPool::Release() {
  m_dicPrefab.clear();
  m_dicGOPool.clear();
}
