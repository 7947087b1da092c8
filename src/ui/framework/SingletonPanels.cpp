/*
 * Makes the objects on which the singleton templates then put their behaviour, so that this work
 * needn't be repeated for each class. The makers that take an info turn away a null one with a
 * logged error and an empty reference, which `GetInstance` passes on. After that they instantiate
 * the template, name the object and, for panels, put it in its place. `MakeItem` does the same for
 * list rows, straight from a template.
 */
#include "ui/framework/SingletonPanels.h"

#include "assets/AssetsUtil.h"
#include "engine/core/Log.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIPanel.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WidgetManager.h"

namespace {

Ref<GameObject> Refuse(std::string_view reason, const std::string& subject) {
  Log::Error("{}{}", reason, subject);
  return nullptr;
}

// Gives an empty reference when the template can't be had, and logs nothing itself.
Ref<GameObject> InstantiateAs(const std::string& key, const std::string& name) {
  const auto source = AssetsUtil::GetAsset<Template>(key);
  const Ref<GameObject> object = source ? source->Instantiate() : nullptr;
  if (object) object->name = name;
  return object;
}

// The brackets set these objects apart by name: the key "Foo" gives "[Foo]".
Ref<GameObject> InstantiateLasting(const std::string& key) {
  const Ref<GameObject> object = InstantiateAs(key, "[" + key + "]");
  if (object) object->KeepAcrossScenes();
  return object;
}

}  // namespace

Ref<GameObject> SingletonObjects::MakeUnderManagersAnchor(const WidgetPanelInfo* info, const std::type_info& type) {
  if (!info) return Refuse("WidgetSingletonPanel WidgetPanelInfo NULL Error:", ShortNameOf(type));
  // Asked before instantiating, so that a wrong key is logged by name.
  if (!AssetsUtil::ContainsKey(info->m_assetKey))
    return Refuse("WidgetSingletonPanel AssetKey Error:", info->m_assetKey);
  const Ref<GameObject> object = AssetsUtil::Instantiate(info->m_assetKey);
  if (!object) return nullptr;
  object->name = ShortNameOf(type);
  WidgetManager& manager = WidgetManager::GetInstance();
  // The result is dropped: the call is made for its effect, before the anchor is read.
  manager.UI_CAMERA();
  // The scene is searched only when the manager has no anchor.
  info->Place(*object, manager.ANCHOR() ? manager.ANCHOR() : Scene::Find("CenterAnchor"));
  object->SetLayerOfTree(kUILayer);
  return object;
}

// Unlike `MakeUnderManagersAnchor`, this leaves the layer alone, and looks for the anchor only
// once there is an object to place.
Ref<GameObject> SingletonObjects::MakeUnderNamedAnchor(const WidgetPanelInfo* info, const std::type_info& type) {
  if (!info) return Refuse("WidgetSingletonPanel WidgetPanelInfo NULL Error:", ShortNameOf(type));
  const Ref<GameObject> object = InstantiateAs(info->m_assetKey, ShortNameOf(type));
  if (object) info->Place(*object, info->FindAnchorOfGameState());
  return object;
}

Ref<GameObject> SingletonObjects::MakeOnCanvas(const UIPanelInfo* info, const std::type_info& type) {
  if (!info) return Refuse("UISingletonPanel UIPanelInfo NULL Error:", ShortNameOf(type));
  const Ref<GameObject> object = UIManager::GetInstance().LoadPanelGameObject(*info);
  object->name = ShortNameOf(type);
  return object;
}

Ref<GameObject> SingletonObjects::MakeLasting(const WidgetPrefabInfo* info, const std::type_info& type) {
  if (!info) return Refuse("WidgetSingletonPrefab WidgetPrefabInfo NULL Error:", ShortNameOf(type));
  return InstantiateLasting(info->m_assetPath);
}

Ref<GameObject> SingletonObjects::MakeLasting(const UIPrefabInfo* info, const std::type_info& type) {
  if (!info) return Refuse("UISingletonPrefab UIPrefabInfo NULL Error:", ShortNameOf(type));
  return InstantiateLasting(info->m_assetPath);
}

// Sets no parent: placing the row is left to whoever asked for it.
Ref<GameObject> SingletonObjects::MakeItem(const std::shared_ptr<Template>& source, const std::type_info& type) {
  const Ref<GameObject> object = Instantiate(source);
  object->SetLayerOfTree(kUILayer);
  object->name = TypeName(type);
  return object;
}

// Needs a `UIPanel` in the object's tree. `WidgetSingletonPanel` takes the depth as its
// `SORT_ORDER`.
int SingletonObjects::DepthOf(GameObject& panel) { return panel.GetBelow<UIPanel>()->depth; }
