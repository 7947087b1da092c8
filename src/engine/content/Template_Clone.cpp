/*
 * Copies a live tree in two passes. The first creates each object with its attached but sleeping
 * components, and notes in a map which copy belongs to which original. The second copies the
 * fields and uses that map to turn references into the tree towards the copies, after which all
 * the new components wake together.
 */
#include <unordered_map>

#include "engine/content/Template.h"
#include "engine/reflect/Json.h"

namespace {

// What the engine keeps of a component's life: the copy starts its own.
bool IsOfTheEngine(const ClassInfo& type) { return *type.id == typeid(Component) || *type.id == typeid(Object); }

class Cloner {
 public:
  Ref<GameObject> Clone(GameObject& original, GameObject* parent) {
    // Listed first, since the parent may lie within the original.
    original.Walk(Search::All, [&](GameObject& object) {
      objects_.push_back(&object);
      return true;
    });
    const Ref<GameObject> root = CopyObject(original, parent);
    root->name += "(Clone)";
    for (GameObject* object : std::span(objects_).subspan(1)) {
      // Needs the walk to list parents before their children; at() would throw for a parent not
      // yet copied.
      CopyObject(*object, static_cast<GameObject*>(copies_.at(object->Parent().Get())));
    }

    // Starts only when all twins exist, as a field may refer to any of them. The two lists match
    // index by index.
    for (size_t i = 0; i < originals_.size(); ++i) CopyComponent(*originals_[i], *components_[i]);
    GameObject::Wake(components_);
    return root;
  }

 private:
  Ref<GameObject> CopyObject(GameObject& original, GameObject* parent) {
    const Ref<GameObject> copy = GameObject::Create(original.name, parent);
    copy->tag = original.tag;
    copy->layer = original.layer;
    copy->SetLocalPosition(original.LocalPosition());
    copy->SetLocalRotation(original.LocalRotation());
    copy->SetLocalScale(original.LocalScale());
    copy->SetActive(original.ActiveSelf());
    copies_[&original] = copy;
    for (const Ref<Component>& component : original.GetAll<Component>()) AddTwin(*component, *copy);
    return copy;
  }

  void AddTwin(Component& original, GameObject& owner) {
    const ClassInfo* type = ClassInfo::Find(typeid(original));
    if (!type) return;  // a class that no header declares can't be made
    std::unique_ptr<Component> twin = CreateComponent(type->name);
    twin->SetEnabled(original.Enabled());
    originals_.push_back(&original);
    components_.push_back(&owner.AttachAsleep(std::move(twin)));
    copies_[&original] = components_.back();
  }

  void CopyComponent(Component& original, Component& copy) {
    const Instance from = Instance::Of(original);
    const Instance to = Instance::Of(copy);
    for (const ClassInfo* type : from.type->Lineage()) {
      // Goes through the base classes too, so that inherited fields are copied.
      if (!IsOfTheEngine(*type)) CopyFields(*type, from, to, {this, &Cloner::Remap});
    }
  }

  Object* Remap(Object* target) {
    // Null and objects outside the tree aren't in the map and stay as they are, as do components
    // that got no twin.
    const auto copy = copies_.find(target);
    return copy == copies_.end() ? target : copy->second;
  }

  std::vector<GameObject*> objects_;
  std::vector<Component*> originals_;
  std::vector<Component*> components_;
  std::unordered_map<const Object*, Object*> copies_;
};

}  // namespace

Ref<GameObject> Clone(GameObject& original, GameObject* parent) { return Cloner().Clone(original, parent); }
