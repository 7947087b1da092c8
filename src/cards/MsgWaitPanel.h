#pragma once

#include "ui/framework/BasePanelU5.h"

class UISprite;

// Blocks the screen while an answer is awaited. Its spinner appears only when the answer is slow.
class MsgWaitPanel : public BasePanelU5 {
 public:
  Ref<UISprite> loading_spr;
  float timer = 0;     // runs on from one wait to the next
  bool bOpen = false;  // the spinner is still to appear

  void InitBase() override;
  void SetVisible(bool b);

 private:
  void Update() override;
};
