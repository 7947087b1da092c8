/*
 * Makes the panels of scripts and keeps the scene's root, camera and anchor until Clean.
 * LoadLuaPanel calls GetLuaWidgetPanel, which gets an object from InstantiatePanel, places it and
 * puts the panel component on it; then the script's table is bound. The object comes from a
 * preloaded handle, else from the room's pool, else from a direct load.
 */
#include "ui/framework/WidgetManager.h"

#include "app/motion/TransUtil.h"
#include "assets/AssetsUtil.h"
#include "assets/GameObjectPool.h"
#include "assets/PrefabAssetRef.h"
#include "data/global/GlobalHooks.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Scene.h"
#include "script/LuaManager.h"
#include "ui/framework/WidgetAdapters.h"

namespace {

void LogMissing(const std::string& key) { Log::Error("AssetError => {} not found.", key); }

}  // namespace

Ref<GameObject> WidgetManager::UI_ROOT() {
  if (m_uirootGo) return m_uirootGo;
  m_uirootGo = Scene::Find("UIRoot");
  // The adapter reads its height in Start, so a new one must be given it right here to use 720
  // instead of its own 864.
  if (m_uirootGo) m_uirootGo->GetOrAdd<WidgetAdapter>()->m_designHeight = DESIGN_HEIGHT;
  return m_uirootGo;
}

Ref<Camera> WidgetManager::UI_CAMERA() {
  if (m_uiCamera || !UI_ROOT()) return m_uiCamera;
  m_uiCamera = m_uirootGo->GetBelow<Camera>();
  if (m_uiCamera) m_uiCamera->cullingMask = 1 << kUILayer;
  return m_uiCamera;
}

Ref<GameObject> WidgetManager::ANCHOR() {
  if (!m_anchor && UI_ROOT()) m_anchor = TransUtil::GetChild(*m_uirootGo, "Anchor");
  return m_anchor;
}

void WidgetManager::PreloadPanel(const std::string& className) {
  const std::string key = className + "_prefab";
  const Ref<GameObjectPool> pool = global_hooks::roomPool();
  if (!AssetsUtil::ContainsKey(key) || (pool && pool->Contains(key))) return LogMissing(key);
  // The load is only begun here, and InstantiatePreloaded completes it. Each handle serves one
  // panel, so two preloads of a key serve two.
  Guarded("PreloadPanel", [&] { _preloadPanels.push_back(AssetHandle::LoadAsync(key, AssetKind::Of<Template>())); });
}

Ref<LuaWidgetPanel> WidgetManager::GetLuaWidgetPanel(const WidgetPanelInfo& info) {
  const Ref<GameObject> object = InstantiatePanel(info.m_assetKey);
  if (!object) {
    LogMissing(info.m_assetKey);
    return nullptr;
  }
  // FindAnchor may give nothing, and Place then leaves the object without a new parent.
  info.Place(*object, info.FindAnchor());
  return LuaWidgetPanel::On(*object, info);
}

Ref<GameObject> WidgetManager::InstantiatePanel(const std::string& key) {
  if (const Ref<GameObject> preloaded = InstantiatePreloaded(key)) return preloaded;
  const Ref<GameObjectPool> pool = global_hooks::roomPool();
  const Ref<GameObject> pooled = pool ? pool->Get(key, nullptr) : nullptr;
  return pooled ? pooled : AssetsUtil::Instantiate(key);
}

Ref<GameObject> WidgetManager::InstantiatePreloaded(const std::string& key) {
  const auto found = std::ranges::find(_preloadPanels, key, [](const auto& handle) { return handle->Info().key; });
  if (found == _preloadPanels.end()) return nullptr;
  // This copy keeps the handle alive once erase has destroyed the one in the list.
  const std::shared_ptr<AssetHandle> handle = *found;
  _preloadPanels.erase(found);
  handle->Complete();
  if (!handle->GetAsset()) return nullptr;
  const Ref<GameObject> object = Instantiate(std::static_pointer_cast<Template>(handle->GetAsset()));
  // The handle has left the list, so Clean will not release it; from here on it goes with the
  // object.
  object->Add<PrefabAssetRef>()->SetPrefabAssetRef(handle);
  return object;
}

LuaTable WidgetManager::LoadLuaPanel(const std::string& className) {
  // The nullopt picks the other overload; without it this would call itself.
  const Ref<LuaWidgetPanel> panel = LoadLuaPanel(className, std::nullopt);
  return panel ? panel->GetLuaTable() : LuaTable();
}

Ref<LuaWidgetPanel> WidgetManager::LoadLuaPanel(const std::string& className,
                                                const std::optional<std::string>& assetPath) {
  Ref<LuaWidgetPanel> panel;
  const bool loaded = Guarded("LoadLuaPanel", [&] {
    // A given path replaces only the template's name: class "A" with path "B" puts a table of A on
    // "B_prefab".
    panel = GetLuaWidgetPanel(WidgetPanelInfo(assetPath.value_or(className) + "_prefab"));
    if (panel && !panel->GetLuaTable()) panel->BindingLua(LuaManager::GetInstance().NewLuaTable(className));
  });
  // The panel may be set already when the binding throws, so the outcome of Guarded decides and
  // not the pointer.
  return loaded ? panel : nullptr;
}

void WidgetManager::Clean() {
  m_uirootGo = nullptr;
  m_uiCamera = nullptr;
  m_anchor = nullptr;
  // The list is empty before the first Release, so nothing that runs during one finds a released
  // handle in it.
  for (const auto& handle : std::exchange(_preloadPanels, {})) handle->Release();
  m_panelList.clear();
  m_showPanelList.clear();
}
