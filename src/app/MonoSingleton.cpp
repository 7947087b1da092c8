/*
 * Searches the scene for singleton components and builds the object that carries a missing one.
 * The class arrives as a `Test` function and a `type_info`, so nothing here needs to be a
 * template. `KeepFirst` trims the matches to one object, while `DestroyAll` spares none.
 */
#include "app/MonoSingleton.h"

#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/scene/Scene.h"

namespace {

std::string FullName(const std::type_info& type) { return str::Replace(TypeName(type), "::", "."); }

std::vector<Ref<Component>> FindAll(SingletonSearch::Test test) {
  std::vector<Ref<Component>> found = Scene::FindAll<Component>();
  std::erase_if(found, [&](const Ref<Component>& component) { return !test(*component); });
  return found;
}

}  // namespace

Ref<Component> SingletonSearch::KeepFirst(Test test, const std::type_info& type) {
  const std::vector<Ref<Component>> found = FindAll(test);
  if (found.empty()) return nullptr;
  if (found.size() > 1) {
    Log::Warning(
        "There is more than one instance of Singleton of type \"{}\". Keeping the first. Destroying the others.",
        FullName(type));
  }
  // Objects are compared, not components: a second match on the kept object stays, since
  // destroying that object would take the first match too.
  for (const Ref<Component>& other : found) {
    if (other && other->gameObject != found.front()->gameObject) other->gameObject->DestroyNow();
  }
  return found.front();
}

void SingletonSearch::DestroyAll(Test test) {
  for (const Ref<Component>& component : FindAll(test)) {
    if (component) component->gameObject->DestroyNow();
  }
}

Ref<GameObject> SingletonSearch::MakeCarrier(const std::type_info& type) {
  const Ref<GameObject> carrier = GameObject::Create("[" + FullName(type) + "]");
  carrier->KeepAcrossScenes();
  return carrier;
}
