#pragma once

#include <map>
#include <string>

#include "engine/scene/GameObject.h"

// Hands out the objects that carry the pets' paths, each with a `ControlPath`. What can't be loaded gives an empty
// reference.
class ZQ_FishPetPathContain : public Object {
 public:
  static inline Ref<ZQ_FishPetPathContain> m_instance;

  Ref<GameObject> m_containObj;
  std::map<std::string, Ref<GameObject>> m_dicPath;  // the originals, by their names

  explicit ZQ_FishPetPathContain(GameObject& parent);
  static Ref<ZQ_FishPetPathContain> Instance();

  // Copies, which the caller owns.
  Ref<GameObject> GetFishPetPath() { return CopyOf(Provide("path_base")); }
  Ref<GameObject> GetLinePath() { return CopyOf(Provide("path_line")); }
  Ref<GameObject> GetFishPetPath(int iFishType, int iPathID);
  // Loads the numbered paths of a kind, for the one above.
  void AddFishPetPath(int iFishType);
  // The original itself.
  Ref<GameObject> GetDropPath() { return Provide("path_drop"); }

 private:
  Ref<GameObject> Provide(const std::string& name) { return Provide(name, name + "_prefab"); }
  Ref<GameObject> Provide(const std::string& name, const std::string& key);
  Ref<GameObject> CopyOf(GameObject* original) const;
};
