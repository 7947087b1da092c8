/*
 * Fills four ladders of goals and handles the claims on them. SetVisible(true) shows the loading
 * picture and asks the server; reflash ends the loading, adds missing rows, counts what can be
 * claimed and updates the red dot. A click goes through OnClick to handleClickBtn, which sends a
 * claim, explains a refusal or leads the player to where the goal can be reached. Activities count
 * from 1, while the vectors of grids, tabs and rows count from 0.
 */
#include "lobby/welfare/ZQ_LbNewPlayerActivityPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/WelfareHelpers.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

constexpr int kQuickMatchArena = 2;

// The kind of row must fit the template that GrowLadder picks for the same activity. Whatever
// isn't logins, kills or bets gets the row for matches.
std::shared_ptr<LadderRow> MakeRow(int activity) {
  switch (activity) {
    case Ladder::kLogins:
      return std::make_shared<DengLuRender>();
    case Ladder::kKills:
      return std::make_shared<KelvoRender>();
    case Ladder::kBets:
      return std::make_shared<BeiLvRender>();
    default:
      return std::make_shared<JingJiRender>();
  }
}

}  // namespace

void ZQ_LbNewPlayerActivityPanel::Start() {
  REPLACEABLE(this);
  m_bIncludeInactive = true;  // the pages' tabs
  if (!StartOnce(Grow{0.01f}, Fade{0.01f, kLinear})) return;
  // The order in these four lists is that of the activities, so entry 0 belongs to activity 1.
  // GrowLadder and changeSelect rely on it.
  btns = {btn01, btn02, btn03, btn04};
  selectLab = {lab01, lab02, lab03, lab04};
  normalLab = {lab01_1, lab02_1, lab03_1, lab04_1};
  grids = {denglu, kelvo, beilv, jingji};
  // These four are templates that GrowLadder clones, and are not rows themselves.
  for (const Ref<UISprite>& row : {denglu_render, kelvo_render, beilv_render, jingji_render}) row->SetVisible(false);
  loading_tex->SetVisible(false);
  taskShowPanel->SetVisible(false);
  gameObject->SetActive(false);
}

void ZQ_LbNewPlayerActivityPanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  if (!bVisible) {
    PlayPanelCloseSound();
    return LeaveScene();
  }
  // The count of the last answer no longer holds; reflash builds it again.
  curGetAward = 0;
  PlayPanelOpenSound();
  EnterScene();
  loading_tex->SetVisible(true);
  taskShowPanel->SetVisible(false);
  ZQ_LbHttpMsgReq::SendGetNewPlayerActivityInfoReq();
}

void ZQ_LbNewPlayerActivityPanel::reflash(int needRestPos) {
  REPLACEABLE(this, needRestPos);
  loading_tex->SetVisible(false);
  taskShowPanel->SetVisible(true);
  // The sum starts anew with each refresh, or the claimable goals of earlier refreshes would be
  // counted again.
  curGetAward = 0;
  for (int activity = Ladder::kLogins; activity <= Ladder::kMatches; ++activity) {
    GrowLadder(activity);
    for (const auto& row : RowsOf(activity)) curGetAward += row->reflashState();
    RefreshInfo(activity, Ladder::Step(activity));
  }
  UpdateHongDian();
}

// Adds only the rows that are still missing, so it can run at every refresh: with 5 goals and 3
// rows it makes those with index 2 + 1 = 3 and 4. Rows that exist keep their objects and their
// click handlers.
void ZQ_LbNewPlayerActivityPanel::GrowLadder(int activity) {
  Rows& rows = RowsOf(activity);
  const Ref<UISprite> rowTemplate = std::array{denglu_render, kelvo_render, beilv_render, jingji_render}[activity - 1];
  grids[activity - 1]->SetVisible(Ladder::GoalCount(activity) > 0);
  for (int index = rows.size(); index < Ladder::GoalCount(activity); ++index) {
    const Ref<GameObject> object = Clone(*rowTemplate->gameObject, grids[activity - 1]->gameObject);
    object->name = fmt::format("{}_{}", grids[activity - 1]->Name(), index + 1);
    object->ResetLocal();
    rows.push_back(MakeRow(activity));
    rows.back()->init(*object, index);
    // OnClick later finds the row again by comparing the pressed object with this button.
    AddClick(rows.back()->receive_btn->gameObject);
  }
}

void ZQ_LbNewPlayerActivityPanel::RefreshInfo(int activityType, int index) {
  REPLACEABLE(this, activityType, index);
  const Rows& rows = RowsOf(activityType);
  // With 7 goals, a step of 7 is cut to 6, the last row. Without goals the result is -1, which
  // matches no row.
  const int shown = std::min(index, Ladder::GoalCount(activityType) - 1);
  for (int i = 0; i < std::ssize(rows); ++i) rows[i]->targetObj->SetActive(i == shown);
}

void ZQ_LbNewPlayerActivityPanel::dropAward(const std::vector<int>& awardId, const std::vector<int>& awardNum) {
  REPLACEABLE(this, awardId, awardNum);
  GetAwardStruct award = welfare::AwardOf(awardId, awardNum);
  award.addPercent = ZQ_GlobalData::GetTaskAddPercent();
  const int noPrice = ZQ_GetAwardPanel::kNoPrice;
  Lobby().GetAwardPanel()->Display(award, {}, "", noPrice, noPrice, false, true);
  // The claim has moved the ladder on, so the rows and the red dot are worked out again.
  reflash(0);
}

void ZQ_LbNewPlayerActivityPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Until the answer is here, the rows still show the state of the previous one.
  if (loading_tex->gameObject->ActiveSelf()) return;
  for (int activity = Ladder::kLogins; activity <= Ladder::kMatches; ++activity) {
    for (const auto& row : RowsOf(activity)) {
      if (pressed.Is(row->receive_btn)) return handleClickBtn(activity, row->index);
    }
  }
}

// A goal that isn't reached leads to the game, except for logins, which no play can hasten. A
// reached goal can be claimed only if it is the ladder's current step: at step 2, a press on index
// 3 brings the alert.
void ZQ_LbNewPlayerActivityPanel::handleClickBtn(int activityType, int index) {
  REPLACEABLE(this, activityType, index);
  const bool isReached = Ladder::Reached(activityType, index) >= Ladder::Goal(activityType, index);
  if (!isReached && activityType != Ladder::kLogins) return LeadToGoal(activityType, index);
  if (!isReached || index != Ladder::Step(activityType)) return ShowAlert("请依次领取奖励");
  // The request names the ladder but not the goal, which is why the index had to equal the step
  // above.
  ZQ_LbHttpMsgReq::SendGetNewPlayerActivityAwardReq(activityType);
  RefreshInfo(activityType, index);
  PlayButtonSound();
}

void ZQ_LbNewPlayerActivityPanel::LeadToGoal(int activity, int index) {
  if (activity == Ladder::kMatches) return LeadToMatch(Ladder::Parameter(activity, index));
  HideAtOnce();
  Lobby().ChooseScenePanel()->QuickStartGame();
}

// A kind other than these three does nothing.
void ZQ_LbNewPlayerActivityPanel::LeadToMatch(int kind) {
  if (kind == JingJiRender::kPrizeMatch) {
    HideAtOnce();
    Lobby().OnJumpMatch();
  } else if (kind == JingJiRender::kFreeMatch) {
    HideAtOnce();
    Lobby().OnJumpFreeMatch();
  } else if (kind == JingJiRender::kQuickMatch) {
    Lobby().fuliCenterPanel()->HidePanel();
    ZQ_GlobalData::g_iArenaType = kQuickMatchArena;
  }
}

// Sets the status by hand instead of going through SetVisible(false), so the closing sound and
// LeaveScene are left out when the player is led elsewhere.
void ZQ_LbNewPlayerActivityPanel::HideAtOnce() {
  m_status = ALREADY_LEAVE_SCREEN;
  gameObject->SetActive(false);
  Lobby().fuliCenterPanel()->HidePanel();
}

// Relies on the count in curGetAward, so reflash calls it after the last ladder is summed.
void ZQ_LbNewPlayerActivityPanel::UpdateHongDian() {
  REPLACEABLE(this);
  welfare::KeepRedDot(ZQ_GlobalData::iNeedShowNewPt, curGetAward > 0, "Show_PT_New_");
  Lobby().fuliCenterPanel()->reflashPt();
}

void ZQ_LbNewPlayerActivityPanel::changeSelect(int changeTo) {
  REPLACEABLE(this, changeTo);
  constexpr int kMatchPage = 3;
  // This check comes before currentPage changes, so a refusal leaves the old page chosen.
  if (changeTo == kMatchPage && !ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::ALL_MATCH)) return;
  // Stores the new page and compares the old one in a single step. As currentPage starts at -1,
  // the first choice of page 0 still gets through.
  if (std::exchange(currentPage, changeTo) == changeTo) return;
  for (int page = 0; page < std::ssize(btns); ++page) {
    const bool isChosen = page == changeTo;
    btns[page]->SetSpriteName(isChosen ? "lw_welfare_tap_p" : "lw_welfare_tap_n");
    selectLab[page]->SetVisible(isChosen);
    normalLab[page]->SetVisible(!isChosen);
    grids[page]->SetVisible(isChosen);
  }
}

void ZQ_LbNewPlayerActivityPanel::resetPos() {
  REPLACEABLE(this);
  constexpr int kRowsInView = 3;
  constexpr float kRowHeight = 88, kViewHeight = 390, kEndOffset = 220, kSpringStrength = 100;
  const int activity = currentPage + 1;
  const int goals = Ladder::GoalCount(activity);
  const int step = Ladder::Step(activity);
  const bool isNearEnd = goals - kRowsInView < step;
  // With 7 goals and step 2, the offset is 2 * 88 = 176, within the limit of 616 - 390 = 226. At
  // step 5 the sum 220 + 4 * 88 = 572 is cut to 226, the end of the list. With 3 goals the limit
  // is 0, as they all fit.
  const float wanted = (isNearEnd ? kEndOffset : 0) + (isNearEnd ? goals - kRowsInView : step) * kRowHeight;
  const float lowest = std::max(goals * kRowHeight - kViewHeight, 0.0f);
  taskShowPanel->SpringTo({0, std::clamp(wanted, 0.0f, lowest), 0}, kSpringStrength);
  for (const Ref<UIGrid>& grid : {kelvo, denglu, jingji}) grid->Reposition();
}
