#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "ui/framework/LuaWidgetPanel.h"
#include "ui/framework/PanelManager.h"

class AssetHandle;
class Camera;

// Knows the scene's interface and its `WidgetBasePanel`s, and makes the panels of scripts. Scripts ask for theirs by
// `WidgetManager.GetPanel`, which LuaPanel.lua adds.
class WidgetManager : public PanelManager<WidgetManager, WidgetBasePanel> {
 public:
  static constexpr const char* EVENT_PANEL_SHOW = "nuimanager.event_panel_show";
  static constexpr const char* EVENT_PANEL_SHOW_INSTANT = "nuimanager.event_panel_show_instant";
  static constexpr const char* EVENT_PANEL_HIDE = "nuimanager.event_panel_hide";
  static constexpr const char* EVENT_PANEL_HIDE_INSTANT = "nuimanager.event_panel_hide_instant";

  int DESIGN_HEIGHT = 720;

  // All three are empty in a scene without "UIRoot".
  Ref<GameObject> UI_ROOT();
  Ref<Camera> UI_CAMERA();
  Ref<GameObject> ANCHOR();

  void PreloadPanel(const std::string& className);
  // No table is bound.
  Ref<LuaWidgetPanel> GetLuaWidgetPanel(const WidgetPanelInfo& info);
  // Each call makes a new panel, of the template className + "_prefab" and a new object of that script class. A failure
  // is logged and gives nothing.
  LuaTable LoadLuaPanel(const std::string& className);
  Ref<LuaWidgetPanel> LoadLuaPanel(const std::string& className, const std::optional<std::string>& assetPath);

  // At the end of a scene.
  void Clean();

 private:
  Ref<GameObject> InstantiatePanel(const std::string& key);
  Ref<GameObject> InstantiatePreloaded(const std::string& key);

  Ref<GameObject> m_uirootGo;
  Ref<Camera> m_uiCamera;
  Ref<GameObject> m_anchor;
  std::vector<std::shared_ptr<AssetHandle>> _preloadPanels;
};
