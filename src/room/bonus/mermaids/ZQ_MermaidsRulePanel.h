#pragma once

#include "ui/framework/PopUpPanel.h"

class UILabel;
class UIScrollView;
class UISprite;

// The rules of the shell shop, which its template spells out.
class ZQ_MermaidsRulePanel : public PopUpPanel {
 public:
  Ref<UILabel> rule_text;
  Ref<UIScrollView> ShowView;
  Ref<UISprite> close_btn;

  void Start() override;
  void OnClick(GameObject& pressed) override;
  void ShowPanel(bool bIsShow);
};
