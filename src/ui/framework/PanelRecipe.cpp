#include "ui/framework/PanelRecipe.h"

#include "assets/AssetsUtil.h"
#include "engine/scene/Scene.h"

Ref<GameObject> PanelRecipe::FindAnchor() const {
  for (const std::string& anchor : anchors) {
    if (const Ref<GameObject> found = Scene::Find(anchor)) return found;
  }
  return nullptr;
}

Ref<GameObject> PanelRecipe::CreateObject(GameObject* parent) const {
  const Ref<GameObject> object = AssetsUtil::Instantiate(key.empty() ? name + "_prefab" : key, parent);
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
  if (z) object.SetLocalPosition({0, 0, *z});
}
