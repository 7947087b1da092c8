/*
 * Finds objects and components by name in a scene tree and fills a behaviour's reference fields
 * from it. The binding methods share one pass, which matches fields to components by reflection
 * and returns what it bound; the variants with events then register the objects of those
 * components. Event registration for colliders goes through the listener component of each object.
 */
#include "app/util/TransUtil.h"

#include "app/util/EventSystems.h"
#include "engine/core/Log.h"
#include "engine/input/BoxCollider.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/widgets/UIEventListener.h"

namespace {

// Gives the components that it has bound.
std::vector<Ref<Component>> BindFields(Component& behaviour) {
  // Collected once, because each field below searches the whole list.
  const std::vector<Ref<Component>> candidates = behaviour.gameObject->GetAllBelow<Component>(Search::All);
  std::vector<Ref<Component>> bound;
  for (const auto& [field, address] : Instance::Of(behaviour).Fields()) {
    if (field->isPublic || field->type->kind != TypeKind::Ref) continue;
    for (const Ref<Component>& candidate : candidates) {
      Component& component = *candidate;
      // Compares the component's runtime class by name, so a field declared with a base class
      // isn't filled by a component of a derived class.
      if (component.Name() != field->name || TypeName(typeid(component)) != field->type->target) continue;
      WriteTarget(*field->type, address, &component);
      bound.push_back(candidate);
      // The first match wins; later components with the same name and class are ignored.
      break;
    }
  }
  return bound;
}

}  // namespace

Ref<GameObject> TransUtil::GetChild(const GameObject& root, const std::string& childName) {
  // Looking here before descending makes a direct child win over a deeper one of an earlier
  // sibling: with a/x and x below the root, "x" gives the second.
  if (const Ref<GameObject> direct = root.Find(childName)) return direct;
  for (const Ref<GameObject>& child : root.Children()) {
    if (const Ref<GameObject> found = GetChild(*child, childName)) return found;
  }
  return nullptr;
}

Ref<Component> TransUtil::GetComponent(const GameObject& root, const std::string& childName,
                                       const std::string& typeName) {
  const Ref<GameObject> child = GetChild(root, childName);
  const ClassInfo* type = ClassInfo::Find(typeName);
  // An unknown class name ends like a missing child, with null.
  if (!child || !type) return nullptr;
  for (const Ref<Component>& component : child->GetAll<Component>()) {
    if (Instance::Of(*component).As(*type->id)) return component;
  }
  return nullptr;
}

void TransUtil::AutoBindingFields(Component& behaviour) { BindFields(behaviour); }

void TransUtil::AutoBindingFieldsAndColliders(Component& behaviour, IWidgetEventSystem* events) {
  for (const Ref<Component>& bound : BindFields(behaviour)) RegisterColliderEvent(*bound->gameObject, events);
}

void TransUtil::AutoBindingFieldsAndGraphics(Component& behaviour, IUIEventSystem* events) {
  for (const Ref<Component>& bound : BindFields(behaviour)) {
    // A graphic takes pointer hits by its collider.
    if (bound->gameObject->Get<BoxCollider>()) RegisterGraphicEvent(*bound->gameObject, events);
  }
}

void TransUtil::RegisterColliderEvent(GameObject& go, IWidgetEventSystem* events) {
  // Objects without a collider are passed over silently, so the binding loop can hand in every
  // bound component's object.
  if (!go.Get<BoxCollider>()) return;
  UIEventListener& listener = UIEventListener::Get(go);
  listener.onClick.Set({events, &IWidgetEventSystem::OnEventClick});
  listener.onPress.Set({events, &IWidgetEventSystem::OnEventPress});
  listener.onHover.Set({events, &IWidgetEventSystem::OnEventHover});
  listener.onDrag.Set({events, &IWidgetEventSystem::OnEventDrag});
}

void TransUtil::RegisterGraphicEvent(GameObject& go, IUIEventSystem* events) {
  PENDING(UIEventSystemListener, "Get(go), whose seven slots then call the OnEvent… methods of events");
}
