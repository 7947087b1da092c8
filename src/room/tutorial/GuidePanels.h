#pragma once

#include "assets/AssetsUtil.h"
#include "engine/content/Template.h"
#include "engine/widgets/UILabel.h"
#include "ui/dialogs/WidgetGuidePanel.h"
#include "ui/framework/WidgetPanelInfo.h"

// What the tutorial's panels share.
namespace tutorial {

// A new one each time, from a template that is loaded once.
template <class Panel>
Ref<Panel> MakePanel(std::shared_ptr<Template>& prefab, const std::string& name) {
  if (!prefab) prefab = AssetsUtil::GetAsset<Template>(Panel::kInfo.m_assetKey);
  if (!prefab) throw std::runtime_error("加载预制体错误，请检查预制体是否存在！" + name);
  return Instantiate(prefab)->template Add<Panel>();
}

// Without the label, the panel only keeps the text.
inline void Write(const Ref<UILabel>& label, const std::string& text) {
  if (label) label->SetText(text);
}

template <class Panel>
void Close(Panel& panel, std::shared_ptr<Template>& prefab) {
  prefab = nullptr;
  panel.gameObject->Destroy();
}

inline Routine Enter(Ref<WidgetGuidePanel> panel) {
  panel->Show();
  co_await Wait::Until({panel, [panel] { return panel->IsShown(); }});
}

inline Routine Leave(Ref<WidgetGuidePanel> panel) {
  panel->Hide();
  co_await Wait::Until({panel, [panel] { return panel->m_status == ClipPanel::ALREADY_LEAVE_SCREEN; }});
}

}  // namespace tutorial
