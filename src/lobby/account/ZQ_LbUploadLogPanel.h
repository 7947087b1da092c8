#pragma once

#include <cstdint>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIInput;

// Sends the client's log to the operator, with the player's account of what went wrong.
class ZQ_LbUploadLogPanel : public PopUpPanel {
 public:
  Ref<UIButton> close_btn;
  Ref<UIButton> confirm_btn;
  Ref<UIInput> issue_input;
  int64_t lastTime = 0;  // when the last upload started, in Unix milliseconds
  int waitMinutes = 2;

  void Start() override;
  void FuncAfterActivePanel() override;
  void OnClick(GameObject& pressed) override;

 private:
  void AskToUpload();
  void Upload();
  void Close();
};
