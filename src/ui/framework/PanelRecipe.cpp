/*
 * Builds a panel's object from a prefab and adds the panel's component by class name. CreateObject
 * instantiates, names, attaches and activates the object, and TryCreateObject wraps it for prefabs
 * that may be absent. AddClass works from type information alone, so it serves panels of different
 * classes without being a template.
 */
#include "ui/framework/PanelRecipe.h"

#include "assets/AssetsUtil.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/scene/Scene.h"

Ref<GameObject> PanelRecipe::FindAnchor() const {
  // The order of the names is their priority: the first that the scene contains is taken.
  for (const std::string& anchor : anchors) {
    if (const Ref<GameObject> found = Scene::Find(anchor)) return found;
  }
  return nullptr;
}

Ref<GameObject> PanelRecipe::CreateObject(GameObject* parent) const {
  const Ref<GameObject> object = AssetsUtil::Instantiate(Key(), parent);
  if (!object) return nullptr;
  object->name = name;
  Attach(*object, parent);
  object->SetActive(true);
  return object;
}

void PanelRecipe::Attach(GameObject& object, GameObject* parent) const {
  if (!parent) return;
  object.SetLayerOfTree(parent->layer);
  if (object.Parent() != parent) object.SetParent(parent, Keep::Local);
  object.SetLocalScale(Vec3(1));
  // Sets all three coordinates when a z is given: a prefab at (0, 40, 0) with a z of -60 ends up
  // at (0, 0, -60). Without a z the position is left alone.
  if (z) object.SetLocalPosition({0, 0, *z});
}

Ref<GameObject> PanelRecipe::TryCreateObject(GameObject* parent) const {
  Ref<GameObject> object;
  if (AssetsUtil::ContainsKey(Key())) Guarded(Key(), [&] { object = CreateObject(parent); });
  if (object) object->SetLayerOfTree(kUILayer);
  return object;
}

std::string PanelRecipe::ClassName(const std::type_info& pointerType) {
  const std::string pointer = TypeName(pointerType);
  // Cuts the name at the star, so "PlainPanel*" becomes "PlainPanel"; a name without a star stays
  // whole.
  return pointer.substr(0, pointer.find('*'));
}

PanelRecipe PanelRecipe::NamedAfter(const std::type_info& pointerType) const {
  // Works on a copy, so a recipe without a name stays that way and can serve another class.
  PanelRecipe named = *this;
  if (name.empty()) named.name = ClassName(pointerType);
  return named;
}

// `slot` is the address of a `Ref` of that class.
Ref<Component> PanelRecipe::AddClass(const std::type_info& pointerType, void* slot, GameObject* object) {
  if (!object) return nullptr;
  const std::string className = ClassName(pointerType);
  Component& panel = object->Attach(CreateComponent(className));
  // The type description is put together by hand because the slot comes as a bare address. Its
  // target points into className, which therefore has to outlive this call.
  WriteTarget({.kind = TypeKind::Ref, .name = "a panel's slot", .target = className.c_str()}, slot, &panel);
  return &panel;
}
