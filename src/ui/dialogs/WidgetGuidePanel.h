#pragma once

#include <vector>

#include "ui/framework/WidgetBasePanel.h"

// The base of the newcomer guide's step panels, which place themselves and are destroyed when they close. Each declares
// `static inline const WidgetPanelInfo kInfo`.
class WidgetGuidePanel : public WidgetBasePanel {
 public:
  void Awake() override;

  virtual void InitPanelFiled() = 0;
  // The objects whose events the panel handles.
  virtual std::vector<Ref<GameObject>> GetBindUIEventObj() = 0;
  // With the hide clip, unless it has none or is leaving already.
  virtual void ClosePanel();
  virtual void ClosePanelInstant() { OnAniPlayComplete(); }

 private:
  void OnAniPlayComplete();
};
