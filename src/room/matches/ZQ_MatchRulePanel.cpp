/*
 * Shows the rules of a match as one scrolling text that four tabs switch. Start gathers the tabs
 * and has Init load the four texts, so that opening and switching later need only an index. Clicks
 * arrive in OnClick, which closes the panel or passes the tab's index to ShowRuleByIndex.
 */
#include "room/matches/ZQ_MatchRulePanel.h"

#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/session/GDUtil.h"

void ZQ_MatchRulePanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{.seconds = 0.4f}, Fade{.seconds = 0.4f})) return;
  m_RuleTabs = {sign_rule_tab, match_rule_tab, rank_rule_tab, award_rule_tab};
  Init();
  Hide();
}

void ZQ_MatchRulePanel::Init() {
  REPLACEABLE(this);
  const bool isFree = GDUtil::GameGlobalParam()->m_bIsFreeMatchRoom;
  const auto rule = isFree ? ZQ_FreeMatchProfile::GetFreeMatchRule() : ZQ_MatchProfiles::GetMatchRule();
  // The order must match the tabs in Start, since one index picks both; if two were swapped here,
  // a tab would show the rule of another.
  m_RuleTexts = {rule->m_szSignRule, rule->m_szMatchRule, rule->m_szRankRule, rule->m_szAwardRule};
}

void ZQ_MatchRulePanel::ShowPanel(bool bIsShow) {
  REPLACEABLE(this, bIsShow);
  if (!bIsShow) return LeaveScene();
  EnterScene();
  ShowRuleByIndex(0);
}

void ZQ_MatchRulePanel::ShowRuleByIndex(int iIndex) {
  REPLACEABLE(this, iIndex);
  rule_text->SetText(m_RuleTexts.at(iIndex));
  for (int i = 0; i < kTabs; ++i) m_RuleTabs[i]->SetSpriteName(i == iIndex ? "rule_select_bg" : "rule_tab_bg");
  // Otherwise the next text would open at the scroll offset of the last one.
  ShowView->ResetPosition();
}

void ZQ_MatchRulePanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(close_btn)) return ShowPanel(false);
  for (int i = 0; i < kTabs; ++i) {
    if (go.Is(m_RuleTabs[i])) return ShowRuleByIndex(i);
  }
}
