#pragma once

#include "engine/widgets/UISprite.h"
#include "ui/framework/SingletonPanels.h"

// An empty window for scripts to try things out in.
class ZQ_LbTestPanel : public Common::Tools::WidgetSingletonPanel<ZQ_LbTestPanel> {
 public:
  static inline const WidgetPanelInfo kInfo{"ZQ_LbTestPanel_prefab"};

  void OnClickGo(GameObject& go) override;

 private:
  Ref<UISprite> btnClose;
};
