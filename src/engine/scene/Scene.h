#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"

// The objects that exist, and the change from one scene to the next.
class Scene {
 public:
  static const std::string& ActiveName();

  // Takes effect between frames: the name switches, everything old is destroyed, and only then does the new wake.
  static void Load(std::string name);
  static bool IsLoading();
  // Raised with its name when a scene has been built.
  static Event<const std::string&>& Loaded();
  // What makes the objects of a scene, given its name.
  static void SetBuilder(Callback<void(const std::string&)> builder);

  static std::vector<Ref<GameObject>> Roots();
  // The first active object of that name, or whose path ends in "a/b".
  static Ref<GameObject> Find(std::string_view name);
  template <class T>
  static std::vector<Ref<T>> FindAll(Search search = Search::Active) {
    std::vector<Ref<T>> all;
    for (const Ref<GameObject>& root : Roots()) {
      if (search == Search::Active && !root->ActiveSelf()) continue;
      for (const Ref<T>& found : root->GetAllBelow<T>(search)) all.push_back(found);
    }
    return all;
  }

  // Destroys everything, also what is kept across scenes: the end of the program.
  static void DestroyAll();

 private:
  friend class Frame;
  static void FinishLoad();
  static void DestroySceneObjects();
  static void FinishDestroyed() { GameObject::FinishDestroyed(); }
};
