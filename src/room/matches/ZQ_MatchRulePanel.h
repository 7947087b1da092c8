/*
 * Declares a pop-up that shows one of four rule texts in a scroll view, chosen by a click on its
 * tab.
 */
#pragma once

#include <array>
#include <string>

#include "ui/framework/PopUpPanel.h"

class UILabel;
class UIScrollView;
class UISprite;

// The rules of the match whose room this is, on four tabs.
class ZQ_MatchRulePanel : public PopUpPanel {
 public:
  static constexpr int kTabs = 4;

  Ref<UILabel> rule_text;
  Ref<UIScrollView> ShowView;
  Ref<UISprite> close_btn;
  Ref<UISprite> sign_rule_tab;
  Ref<UISprite> match_rule_tab;
  Ref<UISprite> rank_rule_tab;
  Ref<UISprite> award_rule_tab;
  // Filled in Start from the four tab fields above; the tab at index i belongs to the text at
  // m_RuleTexts[i].
  std::array<Ref<UISprite>, kTabs> m_RuleTabs;
  std::array<std::string, kTabs> m_RuleTexts;

  void Start() override;
  void Init();
  void ShowPanel(bool bIsShow);
  void ShowRuleByIndex(int iIndex);
  void OnClick(GameObject& go) override;
};
