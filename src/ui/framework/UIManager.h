#pragma once

#include <string>

#include "engine/widgets/UICanvas.h"
#include "ui/framework/PanelManager.h"
#include "ui/framework/UIBasePanel.h"
#include "ui/framework/UIPanelInfo.h"

// Knows the scene's interface and its `UIBasePanel`s, puts new ones on canvases, and gives them their logic steps.
class UIManager : public PanelManager<UIManager, UIBasePanel> {
 public:
  static constexpr const char* EVENT_PANEL_SHOW = "uimanager.event_panel_show";
  static constexpr const char* EVENT_PANEL_SHOW_INSTANT = "uimanager.event_panel_show_instant";
  static constexpr const char* EVENT_PANEL_HIDE = "uimanager.event_panel_hide";
  static constexpr const char* EVENT_PANEL_HIDE_INSTANT = "uimanager.event_panel_hide_instant";

  // All three are empty in a scene without "UIRoot".
  Ref<GameObject> UI_ROOT();
  Ref<Camera> UI_CAMERA();
  Ref<GameObject> ANCHOR();

  void SetAllPanelInvisible() { SetAllAlphas(0); }
  void SetAllPanelVisible() { SetAllAlphas(1); }

  // Both throw when there is no such template. No table is bound.
  Ref<GameObject> LoadPanelGameObject(const UIPanelInfo& info);
  Ref<LuaUIPanel> GetLuaUIPanel(const UIPanelInfo& info);

  void RequestAtlas(const std::string& tag, UILateAtlas::Answer callback);
  void LogicUpdate();
  // At the end of a scene.
  void Clean();

  void OnEnable() override;
  void OnDisable() override;

 private:
  void Update() override;
  void SetAllAlphas(float alpha);

  Ref<GameObject> m_uirootGo;
  Ref<Camera> m_uiCamera;
  Ref<GameObject> m_anchor;
  int64_t m_nextLogicUpdateTime = 0;  // steady milliseconds; 0 before the first step
};
