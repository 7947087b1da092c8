/*
 * Switches scenes and searches the roots. `Load` only notes a name; `FinishLoad` later clears the
 * old scene, has the builder make the new one and announces it. Objects marked as kept survive
 * that, but not `DestroyAll`.
 */
#include "engine/scene/Scene.h"

#include <optional>

#include "engine/core/Log.h"

namespace {

std::string activeName;
std::optional<std::string> nextName;

Callback<void(const std::string&)>& Builder() {
  static Callback<void(const std::string&)> builder;
  return builder;
}

// Compares from the last part upwards: "b/c" fits any `c` directly below a `b`, while "/b/c" also
// needs that `b` to be a root.
bool PathEndsIn(const GameObject& object, std::string_view path) {
  const size_t slash = path.rfind('/');
  if (slash == path.npos) return object.name == path;
  if (object.name != path.substr(slash + 1)) return false;
  if (slash == 0) return !object.Parent();
  return object.Parent() && PathEndsIn(*object.Parent(), path.substr(0, slash));
}

}  // namespace

const std::string& Scene::ActiveName() { return activeName; }

void Scene::Load(std::string name) { nextName = std::move(name); }

bool Scene::IsLoading() { return nextName.has_value(); }

Event<const std::string&>& Scene::Loaded() {
  static Event<const std::string&> loaded;
  return loaded;
}

void Scene::SetBuilder(Callback<void(const std::string&)> builder) { Builder() = std::move(builder); }

std::vector<Ref<GameObject>> Scene::Roots() {
  std::vector<Ref<GameObject>> roots;
  for (const auto& root : GameObject::Roots()) roots.push_back(root.get());
  return roots;
}

Ref<GameObject> Scene::Find(std::string_view name) {
  Ref<GameObject> found;
  for (const auto& root : GameObject::Roots()) {
    // `Walk` visits its starting object even when that is inactive, so roots are checked here.
    if (!root->ActiveSelf()) continue;
    root->Walk(Search::Active, [&](GameObject& object) {
      if (PathEndsIn(object, name)) found = &object;
      return !found;
    });
    if (found) break;
  }
  return found;
}

void Scene::DestroyAll() {
  DestroySceneObjects();
  for (const Ref<GameObject>& root : Roots()) root->Destroy();
  FinishDestroyed();
}

void Scene::DestroySceneObjects() {
  // Finishes what was destroyed earlier while the rest of the scene still stands.
  FinishDestroyed();
  for (const Ref<GameObject>& root : Roots()) {
    if (!root->kept_) root->Destroy();
  }
  FinishDestroyed();
}

void Scene::FinishLoad() {
  if (!nextName) return;
  // Emptied before any handler or the builder runs, so a `Load` they ask for is kept for the next
  // call. Of several requests before this point, the last one counts. Handlers of the old scene
  // already see the new name.
  activeName = *std::exchange(nextName, std::nullopt);
  DestroySceneObjects();
  Guarded("loading the scene " + activeName, [] {
    Builder()(activeName);
    // Shares the guard with the builder, so a builder that throws leaves the scene unannounced.
    Loaded()(activeName);
  });
}
