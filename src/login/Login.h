#pragma once

#include "engine/scene/Component.h"

class UIButton;
class UILabel;

// The main script of the testers' start scene, "Standalone": a small panel with the test user's id, before the login.
class Login : public Component {
 public:
  static constexpr const char* m_loginPath = "ui/panel/Standalone";

  Ref<UILabel> userId;
  Ref<UIButton> start_btn;
  Ref<GameObject> m_loginGo;

  void Start() override;
  void OnDestroy() override;

 private:
  void ShowStartPanel();
};
