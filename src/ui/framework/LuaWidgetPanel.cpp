/*
 * Makes scripted panels out of templates. GetLuaWidgetPanel creates an object, places and names
 * it, and leaves it to On to add the panel and set its sorting order; Awake looks for an anchor in
 * the scene and moves the object there.
 */
#include "ui/framework/LuaWidgetPanel.h"

#include "assets/AssetsUtil.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/scene/Scene.h"

Ref<LuaWidgetPanel> LuaWidgetPanel::On(GameObject& object, const WidgetPanelInfo& info) {
  // An object that already has such a panel keeps it, and just its order is set anew.
  const Ref<LuaWidgetPanel> panel = object.GetOrAdd<LuaWidgetPanel>();
  panel->SORT_ORDER = info.SortingOrder();
  return panel;
}

void LuaWidgetPanel::Awake() {
  Ref<GameObject> anchor = Scene::Find("CenterAnchor");
  if (!anchor) anchor = Scene::Find("GameUI (Clone)");
  // With neither anchor in the scene, the panel keeps its parent and its layer.
  if (anchor) {
    gameObject->SetParent(anchor, Keep::Local);
    gameObject->SetLayerOfTree(anchor->layer);
  }
  gameObject->name = str::Replace(gameObject->name, "(Clone)", "");
  WidgetBasePanel::Awake();
}

Ref<LuaWidgetPanel> LuaAssetUtilU5::GetLuaWidgetPanel(const WidgetPanelInfo& info) {
  const auto source = AssetsUtil::GetAsset<Template>(info.m_assetKey);
  // A missing template is logged and gives null, so callers must check the result.
  if (!source) {
    Log::Error("AssetError => {} not found.", info.m_assetKey);
    return nullptr;
  }
  const Ref<GameObject> object = source->Instantiate();
  info.Place(*object, info.FindAnchorOfGameState());
  object->name = info.m_assetKey;
  return LuaWidgetPanel::On(*object, info);
}
