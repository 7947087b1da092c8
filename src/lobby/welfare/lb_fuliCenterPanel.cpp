/*
 * Switches the welfare centre between its tabs and shows the page that belongs to each. ShowPanel,
 * ClickTab and outside callers all go through UpdatePanelBytype, which hides the old page before
 * ShowPage brings up the new one. m_iNowPanelType holds the target and m_curPanelType the page on
 * show; they differ only during a switch or once the centre has closed. Types outside the fixed
 * tabs are handed to the scripts.
 */
#include "lobby/welfare/lb_fuliCenterPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/RulePage.h"
#include "lobby/welfare/WelfareTabs.h"
#include "lobby/welfare/ZQ_LbMonthDailyNewSignPanel.h"
#include "lobby/welfare/ZQ_LbNewPlayerActivityPanel.h"
#include "lobby/welfare/ZQ_LbTaskPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "requests/RequestWatch.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;
using enum FuLiPanelType;

namespace {

using Global = ZQ_GlobalData;

constexpr int kGiftSlots = 4;

bool IsTaskPage(FuLiPanelType type) { return type == TASK || type == WEEKTASK; }

}  // namespace

void lb_fuliCenterPanel::Start() {
  REPLACEABLE(this);
  // A second call returns here; otherwise the tabs and gift slots would be appended to their lists
  // twice.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  leftBtnVecPos = newer_activity_btn->gameObject->LocalPosition();
  for (int slot = 1; slot <= kGiftSlots; ++slot) {
    const Ref<GameObject> present = NewerPackage_layer->gameObject->FindDeep(fmt::format("present_{}", slot));
    presentSpr.push_back(present->Find<UISprite>("item_spr"));
    presentLab.push_back(present->Find<UILabel>("item_num"));
  }
  for (const WelfareTab& tab : kWelfareTabs) {
    leftBtns.push_back(this->*tab.button);
    (this->*tab.dot)->SetVisible(false);
  }
  grid_ = gameObject->FindDeep("grid");
  rules_ = RulePage::On(*gameObject->FindDeep("rule_panel"));
  for (const Ref<UISprite>& layer : {NewerPackage_layer, pig_layer, halpmoney_layer}) layer->SetVisible(false);
  gameObject->SetActive(false);
}

// If the choice also comes to NULL_PANEL, no page is shown. Closing resets m_curPanelType, so
// reopening on the same tab still shows its page afresh.
void lb_fuliCenterPanel::ShowPanel(FuLiPanelType paneltype, MessageCallBack closeCallBack) {
  REPLACEABLE(this, paneltype, closeCallBack);
  Show();
  DelayRefresh();
  rules_->gameObject->Find("label_wyv")->SetActive(false);
  rules_->gameObject->Find("label_h5")->SetActive(true);
  UpdatePanelBytype(paneltype == NULL_PANEL ? ChooseTab() : paneltype);
  closeCb = closeCallBack;
}

FuLiPanelType lb_fuliCenterPanel::ChooseTab() const {
  const FuLiPanelType withDot = TabWithDot();
  return withDot == NULL_PANEL ? FirstTab() : withDot;
}

// The fixed tabs are asked in the order of their table, then the scripts' tabs, so a dot on a
// fixed tab wins.
FuLiPanelType lb_fuliCenterPanel::TabWithDot() const {
  for (const WelfareTab& tab : kWelfareTabs) {
    if ((this->*tab.dot)->gameObject->ActiveSelf()) return tab.type;
  }
  for (const Ref<UIButton>& button : luaButtons) {
    if (HasDot(*button)) return LuaTabOf(button->Name());
  }
  return NULL_PANEL;
}

// Used when no tab has a dot. The first feature that is switched on decides, and the scripts' tabs
// aren't considered.
FuLiPanelType lb_fuliCenterPanel::FirstTab() const {
  if (Global::showNewPlayerActivity == 1) return NEW_ACTIVITY;
  if (Player().m_iShowMonthDailySign == 1) return QIAN_DAO;
  if (Global::bShowWeekTask || Global::bShowDailyTask) return TASK;
  if (Global::ifOpenReliefMoney) return HELP_MONEY;
  if (Global::checkIsServerOpen(FUNC_TYPE_OPEN::OPEN_PIG)) return CHU_XU_GUAN;
  return Global::showNewerPackage == 1 ? TOMORROW_BAG : NULL_PANEL;
}

void lb_fuliCenterPanel::HidePanel() {
  REPLACEABLE(this);
  // Hide comes before HideCurPanel, which checks whether the centre is still active. In the other
  // order the task page would count as a switch between its two tabs and stay up.
  Hide();
  HideCurPanel();
  m_curPanelType = NULL_PANEL;
  UpdateFuliBtnHongDian();
  // The callback is taken out of the field before it runs, so one that opens the centre again can
  // store its successor without losing it.
  std::exchange(closeCb, {})();
}

void lb_fuliCenterPanel::UpdatePanelBytype(FuLiPanelType type) {
  REPLACEABLE(this, type);
  // Stored before the old page is hidden, because HideCurPanel compares the two types. From TASK
  // to WEEKTASK, it finds the task page wanted again and leaves it up.
  m_iNowPanelType = type;
  if (type == m_curPanelType) return;
  for (const Ref<UIButton>& button : leftBtns) button->gameObject->Find("touch_spr")->SetActive(false);
  // HideCurPanel works on m_curPanelType, so the new type may only be stored after it.
  HideCurPanel();
  m_curPanelType = type;
  ShowPage(type);
}

void lb_fuliCenterPanel::ShowPage(FuLiPanelType type) {
  for (const WelfareTab& tab : kWelfareTabs) {
    if (tab.type == type) (this->*tab.button)->gameObject->Find("touch_spr")->SetActive(true);
  }
  switch (type) {
    case NULL_PANEL:
      return;
    case NEW_ACTIVITY:
      return Lobby().NewPlayerActivityPanel()->SetVisible(true);
    case QIAN_DAO:
      return Lobby().MonthDailyNewSignPanel()->SetVisible(true);
    case TASK:
    case WEEKTASK:
      // The comparison passes 1 for the week's tasks and 0 for the day's, and the view is chosen
      // before the page displays.
      Lobby().TaskPanel()->changeShowTaskStats(type == WEEKTASK);
      return Lobby().TaskPanel()->Display();
    case HELP_MONEY:
      halpmoney_layer->SetVisible(true);
      PlayPanelOpenSound();
      return Relief();
    case CHU_XU_GUAN:
      ShowPigLayer();
      hongdian_pig->SetVisible(false);
      return;
    case TOMORROW_BAG:
      // Without a gift on offer the layer appears straight away; otherwise the routine takes over.
      if (Global::showNewerPackage != 1) return NewerPackage_layer->SetVisible(true);
      StartRoutine(&lb_fuliCenterPanel::AskForGift);
      return;
  }
  // Only types without a case get here, such as 7, the first of the scripts' tabs. With no script
  // table loaded, nothing is shown for them.
  if (!luaTable) return;
  if (const Ref<GameObject> button = LuaButton(type)) button->Find("touch_spr")->SetActive(true);
  luaShowPanel(luaTable, static_cast<int>(type));
}

void lb_fuliCenterPanel::HideCurPanel() {
  switch (m_curPanelType) {
    case NULL_PANEL:
      return;
    case NEW_ACTIVITY:
      return Lobby().NewPlayerActivityPanel()->SetVisible(false);
    case QIAN_DAO:
      return Lobby().MonthDailyNewSignPanel()->SetVisible(false);
    case TASK:
    case WEEKTASK:
      // Both tabs share the page. Closing the centre leaves no tab to switch to.
      if (!gameObject->ActiveSelf() || !IsTaskPage(m_iNowPanelType)) Lobby().TaskPanel()->HidePanel();
      return;
    case HELP_MONEY:
      return halpmoney_layer->SetVisible(false);
    case CHU_XU_GUAN:
      return pig_layer->SetVisible(false);
    case TOMORROW_BAG:
      return NewerPackage_layer->SetVisible(false);
  }
  luaHideCurPanel(luaTable, static_cast<int>(m_curPanelType));
}

// The flag changes at once, but the buttons turn grey only after a short wait. A lock that is
// lifted within that time never shows, since ShowWhetherClickable reads the flag when it runs, not
// the value passed here.
void lb_fuliCenterPanel::CanClick(bool canClick) {
  m_canClick = canClick;
  canClick ? ShowWhetherClickable() : Reschedule(&lb_fuliCenterPanel::ShowWhetherClickable, RequestWatch::kQuick);
}

void lb_fuliCenterPanel::ShowWhetherClickable() {
  close_btn->SetInteractable(m_canClick);
  for (const Ref<UIButton>& tab : leftBtns) tab->SetInteractable(m_canClick);
}

void lb_fuliCenterPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Needed besides the greyed buttons: during the wait in CanClick(bool) they still accept
  // presses.
  if (!CanClick()) return;
  if (pressed.Is(close_btn)) {
    PlayButtonSound();
    HidePanel();
  } else if (pressed.Is(get_money_btn)) {
    PlayButtonSound();
    ClaimRelief();
  } else if (pressed.Is(confirm_btn)) {
    PlayButtonSound();
  } else if (pressed.Is(broken_btn)) {
    BreakPig();
    PlayButtonSound();
  } else if (pressed.Is(help_btn)) {
    rules_->Open();
  } else if (pressed.Is(close_rule_btn)) {
    rules_->Close();
  } else {
    ClickTab(pressed);
  }
}

void lb_fuliCenterPanel::ClickTab(GameObject& pressed) {
  for (const WelfareTab& tab : kWelfareTabs) {
    if (!pressed.Is(this->*tab.button)) continue;
    PlayButtonSound();
    return UpdatePanelBytype(tab.type);
  }
  // Scripts' tabs are told by the prefix of their name, from which the type is read too. Any other
  // object is ignored without a sound.
  if (!pressed.name.starts_with(kLuaTabPrefix)) return;
  PlayButtonSound();
  UpdatePanelBytype(LuaTabOf(pressed.name));
}
