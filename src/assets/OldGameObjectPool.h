#pragma once

#include <deque>
#include <map>
#include <string>

#include "engine/scene/GameObject.h"

// Free objects by name, first in, first out, and for each name a live object to copy when none is free.
class OldGameObjectPool {
 public:
  static inline std::map<std::string, Ref<GameObject>> m_dicPrefab;
  static inline std::map<std::string, std::deque<Ref<GameObject>>> m_dicGOPool;

  // The prefab itself is the first to be handed out.
  static void AddPrefab(GameObject& prefab);
  static void AddPrefab(const std::string& key, GameObject* prefab);

  // A free object stays inactive and under its old parent; only a new one goes under `parent`.
  static Ref<GameObject> GetGameObject(const std::string& key, GameObject* parent = nullptr);
  static void ReturnGameObject(const std::string& key, GameObject* go);
  static void ReturnGameObject(GameObject& go);

  // Forgets everything and destroys nothing.
  static void Release();
};
