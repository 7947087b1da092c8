#pragma once

#include "ui/framework/BasePanel.h"

class UISprite;

// The sea behind the lobby: bright behind the home view, and dimmed behind the choosers.
class ZQ_LbBgPanel : public BasePanel {
 public:
  Ref<UISprite> mask;
  Ref<GameObject> bg_lobby;
  Ref<GameObject> bg_dim;
  bool bInit = false;

  void Start() override;
  void PlayDimBg(bool dim);
  void ShowPanel(bool show);
};
