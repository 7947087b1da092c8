#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIInput;

// Asks for a nickname. The mediator closes it when the server has accepted one.
class ZQ_LbSetNickNamePanel : public PopUpPanel {
 public:
  static inline Ref<ZQ_LbSetNickNamePanel> m_instance;

  Ref<UIButton> btn_quit;
  Ref<UIButton> btn_commit;
  Ref<UIInput> nickname_input;

  static Ref<ZQ_LbSetNickNamePanel> GetInstance();
  void Start() override;
  void Display();
  void Hide() override;
  void OnCommitTimeOut();
  void OnClick(GameObject& pressed) override;

 private:
  void Commit(const std::string& nickname);
};
