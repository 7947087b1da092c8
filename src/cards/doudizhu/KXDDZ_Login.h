#pragma once

#include "ui/framework/BasePanelU5.h"

class UIButton;
class UIInput;

// A developer's way to the table without the lobby: it asks who is to play on the test server.
class KXDDZ_Login : public BasePanelU5 {
 public:
  Ref<UIInput> user_input;
  Ref<UIButton> start_btn;

  void Start() override { InitBase(); }
  void OnClick(GameObject& pressed) override;
};
