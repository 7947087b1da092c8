#pragma once

#include <map>
#include <string>

#include "engine/scene/GameObject.h"

// Remembers which descendant a name led to, or that there is none. An entry counts only while its objects live.
class DescendantCache {
 public:
  Ref<GameObject> Find(const std::string& name, GameObject* root, bool remember);
  void Put(const std::string& name, GameObject& root, GameObject* target);
  void Clear() { entries_.clear(); }

 private:
  struct Entry {
    Ref<GameObject> root;
    Ref<GameObject> target;
    bool isNone = false;
  };

  std::map<std::pair<const GameObject*, std::string>, Entry> entries_;
};

class TransforUtil {
 public:
  // The first descendant of that name, depth first. With `needSave` a hit is remembered.
  static Ref<GameObject> GetBone(const std::string& name, GameObject* tr, bool needSave = false) {
    return maps.Find(name, tr, needSave);
  }
  static void AddMap(const std::string& name, GameObject& tr, GameObject* target) { maps.Put(name, tr, target); }
  static void ClearMap() { maps.Clear(); }

 private:
  static inline DescendantCache maps;
};
