#pragma once

#include "cards/SingletonPanel.h"

class UIButton;
class UILabel;

// Asks whether the player really wants to go back to the lobby.
class KXDDZ_GameTipsPanel1 : public SingletonPanel<KXDDZ_GameTipsPanel1> {
 public:
  Ref<UIButton> okBtn, cancel;
  Ref<UILabel> timeLab, tipsLab;
  // A countdown that closes the question. Only a script starts it.
  bool bOpen = false;
  float leftSec = 0;
  float t = 0;

  void SetVisible(bool b, const std::string& str);
  void OnClick(GameObject& go) override;

 private:
  void Update() override;
};
