#pragma once

#include "ui/framework/BasePanel.h"

class UISprite;

// The jackpot's rules, which its template spells out.
class ZQ_JackpotRulePanel : public BasePanel {
 public:
  Ref<UISprite> btn_close;

  void Start() override;
  void OnClick(GameObject& go) override;
};
