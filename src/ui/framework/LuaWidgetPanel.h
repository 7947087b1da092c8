#pragma once

#include "script/ILuaTimelineRes.h"
#include "ui/framework/WidgetBasePanel.h"
#include "ui/framework/WidgetPanelInfo.h"

// A panel whose logic is all in a script. It puts itself under the scene's centre anchor.
class LuaWidgetPanel : public WidgetBasePanel, public ILuaTimelineRes {
 public:
  // The one of a placed object, added if it has none, sorted as `info` says.
  static Ref<LuaWidgetPanel> On(GameObject& object, const WidgetPanelInfo& info);

  ::LuaTable GetLuaTable() const override { return LuaTable(); }

  void Awake() override;
};

class LuaAssetUtilU5 {
 public:
  // For scripts that do without the manager. No table is bound.
  static Ref<LuaWidgetPanel> GetLuaWidgetPanel(const WidgetPanelInfo& info);
};
