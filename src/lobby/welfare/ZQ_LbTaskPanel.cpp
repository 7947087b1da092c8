/*
 * Shows the daily or the weekly tasks in one shared set of rows and handles the clicks on them.
 * Display and changeTab ask the server if a list is marked with -1, and otherwise go straight to
 * reflash, which counts the claimable tasks and fills the rows. ClickRow claims a finished task or
 * leads to an open one, and ReceiveTaskAward presents the award and refreshes. m_iCurShowTask is 0
 * for daily and above 0 for weekly, and isLoading_ blocks input until a list is there.
 */
#include "lobby/welfare/ZQ_LbTaskPanel.h"

#include "app/sound/PlaySound.h"
#include "data/ServerDay.h"
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/core/MergeSort.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/drops/ZQ_LbDropPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/ShowTaskInfo.h"
#include "lobby/welfare/TaskKinds.h"
#include "lobby/welfare/WelfareHelpers.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "lobby/wheels/ZQ_LbShareLottPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/ZQ_AtlasManager.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

using namespace lobby;

namespace {

using Global = ZQ_GlobalData;

constexpr Vec3 kOutOfSight{1000, 1000, 1000};
constexpr float kSpringStrength = 100;

// Orders by state, then by the share reached, largest first, then by id. The share is negated for
// this: 1.0 becomes -1 and comes before 0.5, which becomes -0.5. A claimed task or one without a
// config counts as 0.
int Compare(bool isWeekly, const INewTaskMsg& first, const INewTaskMsg& second) {
  const TaskList list(isWeekly);
  const auto rank = [&](const INewTaskMsg& task) {
    const NewWeekTaskConfig* config = list.ConfigOf(task.taskId);
    const float reached = task.IsClaimed() || !config ? 0 : TaskList::ShareOf(*config, task);
    return std::tuple(task.taskState, -reached, task.taskId);
  };
  const auto order = rank(first) <=> rank(second);
  return order < 0 ? -1 : order > 0;
}

}  // namespace

void ZQ_LbTaskPanel::Start() {
  REPLACEABLE(this);
  m_bIncludeInactive = true;  // the tabs, which only scripts show
  if (!StartOnce(Grow{0.01f}, Fade{0.01f, kLinear})) return;
  // Without the module atlasAb stays empty, and IsShown then leaves out the kinds of task above
  // DAY_INFULL.
  if (ZQ_ModuleDownloadUtil::CheckIsModuleDownload(kActivityModule)) {
    atlasAb = ZQ_AtlasManager::LoadAtlas("Atlas_ZQ_A_TaskIcons_prefab");
  }
  m_iCurShowTask = 0;
  dayEnd_ = ServerDay::End();
  gameObject->SetActive(false);
  task_render->SetVisible(false);
  FindBoxes();
  myActPt->SetText("");
  boxProgressBar->SetVisible(false);
  // Comes after m_iCurShowTask is set to 0, as it may switch to the weekly list.
  UpdateTabBtnShow();
}

void ZQ_LbTaskPanel::OnDestroy() {
  REPLACEABLE(this);
  for (const auto& row : m_listShowTaskInfo) row->Destory();
}

void ZQ_LbTaskPanel::UpdateTabBtnShow() {
  REPLACEABLE(this);
  daily_task_bg_spr->SetVisible(Global::bShowDailyTask);
  week_task_bg_spr->SetVisible(Global::bShowWeekTask);
  // Only when the weekly tab stands alone does it move to another place and become the chosen one.
  if (Global::bShowDailyTask || !Global::bShowWeekTask) return;
  week_task_bg_spr->gameObject->SetLocalPosition({-170, 188, 0});
  m_iCurShowTask = 1;
}

void ZQ_LbTaskPanel::Display() {
  REPLACEABLE(this);
  Player().m_bTaskTips = false;
  EnterScene();
  // -1 means that the list has to be fetched, 1 that reflash has already handled it.
  const int isBuilt = m_iCurShowTask > 0 ? m_iWeekGetData : m_iDailyGetData;
  ShowLoading(true);
  isBuilt == -1 ? AskForTasks() : reflash(0, m_iCurShowTask);
  PlaySound("task_show");
}

void ZQ_LbTaskPanel::ShowLoading(bool isLoading) {
  isLoading_ = isLoading;
  // The picture is moved away instead of being switched off.
  loading_tex->gameObject->SetLocalPosition(isLoading ? Vec3(0) : kOutOfSight);
  taskShowPanel->SetVisible(!isLoading);
  for (const char* ofTheList : {"myActPt", "boxes"}) gameObject->Find(ofTheList)->SetActive(!isLoading);
}

void ZQ_LbTaskPanel::AskForTasks() {
  m_iCurShowTask > 0 ? ZQ_LbHttpMsgReq::SendGetNewWeekTaskInfoReq() : ZQ_LbHttpMsgReq::SendGetNewDailyTaskInfoReq();
}

void ZQ_LbTaskPanel::HidePanel() {
  REPLACEABLE(this);
  // A sound still waiting would otherwise play after the panel has closed.
  CancelLater(&ZQ_LbTaskPanel::PlayBoxSound);
  PlayPanelCloseSound();
  LeaveScene();
}

void ZQ_LbTaskPanel::HideAtOnce() {
  m_status = ALREADY_LEAVE_SCREEN;
  gameObject->SetActive(false);
  Lobby().fuliCenterPanel()->HidePanel();
}

// Changes the number alone; unlike changeTab it neither repaints the tabs nor fills the rows.
void ZQ_LbTaskPanel::changeShowTaskStats(int num) {
  REPLACEABLE(this, num);
  m_iCurShowTask = num;
}

void ZQ_LbTaskPanel::changeTab(int nextState) {
  REPLACEABLE(this, nextState);
  if (m_iCurShowTask == nextState) return;
  tagetPesent = 1;
  // Set before the calls below, since AskForTasks and reflash both read it to know which list is
  // meant.
  m_iCurShowTask = nextState;
  const bool isWeekly = nextState > 0;
  daily_task_bg_spr->SetSpriteName(isWeekly ? "lw_welfare_tap_mrrw_n" : "lw_welfare_tap_mrrw_p");
  week_task_bg_spr->SetSpriteName(isWeekly ? "lw_welfare_tap_mzrw_p" : "lw_welfare_tap_mzrw_n");
  if ((isWeekly ? m_iWeekGetData : m_iDailyGetData) != -1) return reflash(0, nextState);
  ShowLoading(true);
  AskForTasks();
}

// After midnight either list may be another.
void ZQ_LbTaskPanel::Update() {
  // While loading, dayEnd_ keeps its old value, so a day that ends meanwhile is noticed once the
  // list has arrived, and the tasks are asked for again.
  if (isLoading_ || dayEnd_ == ServerDay::End()) return;
  dayEnd_ = ServerDay::End();
  // Both lists are marked as out of date but only the visible one is fetched here; the other
  // follows when its tab is chosen.
  m_iDailyGetData = m_iWeekGetData = -1;
  ShowLoading(true);
  AskForTasks();
}

void ZQ_LbTaskPanel::InitData(int showType) {
  REPLACEABLE(this, showType);
  reflash(0, showType);
}

// showType tells which list is meant. A reflashType of 0 sorts and fills the rows anew, and
// another value updates them in place.
void ZQ_LbTaskPanel::reflash(int reflashType, int showType) {
  REPLACEABLE(this, reflashType, showType);
  const bool isWeekly = showType > 0;
  const TaskList list(isWeekly);
  (isWeekly ? m_iWeekGetData : m_iDailyGetData) = 1;
  (isWeekly ? curCanGetWeekAward : curCanGetDailyAward) =
      list.CountClaimable([&](const INewTaskMsg& task) { return HasRow(isWeekly, task); });
  // News of the list that isn't on view changes only its count and its red dot; the rows and the
  // loading picture stay as they are.
  if (isWeekly == (m_iCurShowTask > 0)) {
    ShowLoading(false);
    point_des_spr_total_lab->SetText(isWeekly ? "本周活跃" : "本日活跃");
    ShowBoxes(list);
    // With no rows yet there is nothing to update in place, so they are built in either case.
    reflashType == 0 || m_listShowTaskInfo.empty() ? ShowRows(list) : RefreshRows();
  }
  UpdateHongDian();
}

bool ZQ_LbTaskPanel::IsShown(bool isWeekly, const INewTaskMsg& task) const {
  const NewWeekTaskConfig* config = task.taskId == 0 ? nullptr : TaskList(isWeekly).ConfigOf(task.taskId);
  // Short-circuiting matters here: a task with id 0 or without a config is refused before its type
  // is read.
  return config && (atlasAb || config->iTaskType <= DAY_INFULL);
}

// Scripts may hide more, but not show a task of which nothing is known.
bool ZQ_LbTaskPanel::HasRow(bool isWeekly, const INewTaskMsg& task) const {
  // ShowRows reads the config of every task let through here without a further check, so this
  // condition must stay outside what scripts can replace.
  return TaskList(isWeekly).ConfigOf(task.taskId) &&
         (isWeekly ? IsWeekTaskRenderShow(task) : IsDailyTaskRenderShow(task));
}

bool ZQ_LbTaskPanel::IsDailyTaskRenderShow(const INewTaskMsg& task) const {
  REPLACEABLE(this, task);
  return IsShown(false, task);
}

bool ZQ_LbTaskPanel::IsWeekTaskRenderShow(const INewTaskMsg& task) const {
  REPLACEABLE(this, task);
  return IsShown(true, task);
}

int ZQ_LbTaskPanel::sortNewDailyTaskMsg(const INewTaskMsg& first, const INewTaskMsg& second) {
  REPLACEABLE(first, second);
  return Compare(false, first, second);
}

int ZQ_LbTaskPanel::sortNewWeekTaskMsg(const INewTaskMsg& first, const INewTaskMsg& second) {
  REPLACEABLE(first, second);
  return Compare(true, first, second);
}

// There are as many rows as the longer of the two lists has needed, and the spare ones are hidden.
void ZQ_LbTaskPanel::ShowRows(const TaskList& list) {
  const bool isWeekly = m_iCurShowTask > 0;
  // A copy is filtered and sorted, so the list itself keeps its order, on which the index in
  // ClickRow depends.
  std::vector<INewTaskMsg> shown = list.All();
  std::erase_if(shown, [&](const INewTaskMsg& task) { return !HasRow(isWeekly, task); });
  MergeSort(shown, isWeekly ? sortNewWeekTaskMsg : sortNewDailyTaskMsg);
  // Rows are added but never removed here: if the weekly list made 8 and the daily one needs 5,
  // those with index 5 to 7 are switched off below.
  while (m_listShowTaskInfo.size() < shown.size()) {
    CreateObjTaskInfo(list.ConfigOf(shown[m_listShowTaskInfo.size()].taskId)->iTaskType);
  }
  for (size_t i = 0; i < m_listShowTaskInfo.size(); ++i) {
    ShowTaskInfo& row = *m_listShowTaskInfo[i];
    row.m_UnitObj->SetActive(i < shown.size());
    if (i < shown.size()) row.reflash(isWeekly ? ShowTaskInfo::kWeekly : ShowTaskInfo::kDaily, shown[i].taskId);
  }
  resetPos();
}

// Each visible row keeps its task and its place, even if its progress would now sort it elsewhere.
void ZQ_LbTaskPanel::RefreshRows() {
  for (const auto& row : m_listShowTaskInfo) {
    if (row->m_UnitObj->ActiveSelf()) row->reflash(row->m_iTaskType, row->m_iTaskId);
  }
  taskgrid->Reposition();
}

void ZQ_LbTaskPanel::CreateObjTaskInfo(int taskType) {
  REPLACEABLE(this, taskType);
  const Ref<GameObject> object = Clone(*task_render->gameObject, taskgrid->gameObject);
  // The row isn't in the list yet, so the first is named task_1.
  object->name = fmt::format("task_{}", m_listShowTaskInfo.size() + 1);
  object->SetLocalScale(Vec3(1));
  // The template was hidden in Start, so the clone has to be switched on.
  object->SetActive(true);
  ShowTaskInfo& row = *m_listShowTaskInfo.emplace_back(std::make_shared<ShowTaskInfo>());
  row.Init(*object, taskType);
  row.SetDownLoadTaskIconAtlas(atlasAb);
  AddClick(row.receive_btn->gameObject);
}

void ZQ_LbTaskPanel::resetPos() {
  REPLACEABLE(this);
  taskgrid->Reposition();
  taskShowPanel->SpringTo(Vec3(0), kSpringStrength);
}

void ZQ_LbTaskPanel::UpdateHongDian() {
  REPLACEABLE(this);
  // Both counts are used whichever tab is open, so the dot of the other list stays right too.
  welfare::KeepRedDot(Global::iNeedShowTaskPt, curCanGetDailyAward > 0, "Show_PT_Task_");
  welfare::KeepRedDot(Global::iNeedShowWeekTaskPt, curCanGetWeekAward > 0, "Show_PT_Week_Task_");
  Lobby().fuliCenterPanel()->UpdateTaskHongDian();
}

void ZQ_LbTaskPanel::OnPress(GameObject& object, bool down) {
  REPLACEABLE(this, object, down);
  if (isLoading_ || Global::IosCloseFunc == 1) return;
  // A press shows the tip only for a box not yet opened: with 2 opened, boxes 0 and 1 show none. A
  // release hides the tip in any case, even if the box was opened in between.
  for (int box = 0; box < TaskList::kBoxes; ++box) {
    if (object.Is(boxes_[box].closed) && (!down || box >= Shown().OpenedBoxes())) boxes_[box].tip->SetActive(down);
  }
}

void ZQ_LbTaskPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (isLoading_ || IsClaimingBox()) return;
  if (UIEventRouter::IsHasty()) return;  // the first half of a double click may have moved another task here already
  // Places left over from an earlier click would otherwise serve as the start of the next award's
  // flight.
  lastPos.clear();
  for (int box = 0; box < TaskList::kBoxes; ++box) {
    if (pressed.Is(boxes_[box].closed) || pressed.Is(boxes_[box].opened)) return ClickBox(box);
  }
  for (const auto& row : m_listShowTaskInfo) {
    if (pressed.Is(row->receive_btn)) return ClickRow(*row);
  }
}

void ZQ_LbTaskPanel::ClickRow(const ShowTaskInfo& row) {
  const TaskList list = Shown();
  const std::vector<INewTaskMsg> tasks = list.All();
  // Rows are sorted and filtered, so the task is looked up by its id and not by the row's
  // position.
  const auto task = std::ranges::find(tasks, row.m_iTaskId, &INewTaskMsg::taskId);
  const NewWeekTaskConfig* config = list.ConfigOf(row.m_iTaskId);
  if (task == tasks.end() || !config) return;
  if (task->taskState != 0) return ShowAlert("该任务已完成！");
  // Short of the goal, the button leads to where the task can be done: progress 3 of 5 goes there,
  // 5 of 5 goes on to the claim.
  if (task->taskProgress < TaskList::GoalOf(*config)) {
    return onTaskGoToComplete(config->iTaskType, TaskList::ParameterOf(*config));
  }
  // This daily kind isn't claimed here; the share wheel opens in its place.
  if (m_iCurShowTask == 0 && config->iTaskType == DAY_INFULL) {
    Lobby().ShareLottPanel()->ShowPanel();
    return Lobby().fuliCenterPanel()->HidePanel();
  }
  const Ref<UISprite> icon = atlasAb ? row.award_spr_load : row.award_spr;
  // Remembered for Fly, which lets a single award start from this icon.
  lastPos.push_back(ZQ_LbDropPanel::Instance()->PlaceOf(*icon->gameObject));
  // The server is told the position in the whole list, not the one on screen: a task shown first
  // may well be sent as index 6.
  const int index = task - tasks.begin();
  m_iCurShowTask > 0 ? ZQ_LbHttpMsgReq::SendGetNewWeekTaskAwardReq(index)
                     : ZQ_LbHttpMsgReq::SendGetNewDailyTaskAwardReq(index);
  PlayButtonSound();
}

void ZQ_LbTaskPanel::onTaskGoToComplete(int taskType, int taskParams) {
  REPLACEABLE(this, taskType, taskParams);
  // A kind with its own way to go comes first. Otherwise the first row of that kind takes over,
  // and without one nothing happens.
  const TaskKindInfo* const kind = TaskKindInfo::Find(taskType);
  if (kind && kind->goThere) return kind->goThere();
  const auto row = std::ranges::find(m_listShowTaskInfo, taskType, &ShowTaskInfo::subTaskType);
  if (row != m_listShowTaskInfo.end()) (*row)->onTaskGoComplete(taskType);
}

void ZQ_LbTaskPanel::ReceiveTaskAward(const std::vector<int>& iAwardId, const std::vector<int>& iAwardNum, int isBox) {
  REPLACEABLE(this, iAwardId, iAwardNum, isBox);
  const GetAwardStruct award = welfare::AwardOf(iAwardId, iAwardNum);
  // The award of a box is kept for PresentBox, and the refresh at the end is skipped.
  if (isBox != 0) {
    lastAward = award;
    return PresentBox();
  }
  // One prize flies from its icon and several share the award panel; with none, only the rows are
  // refreshed.
  if (iAwardId.size() == 1) {
    Fly(iAwardId.front(), iAwardNum.front());
  } else if (iAwardId.size() > 1) {
    Lobby().GetAwardPanel()->Display(award);
  }
  // A claimed task changes its rank, so the rows are sorted again and not just updated.
  reflash(0, m_iCurShowTask);
}

void ZQ_LbTaskPanel::Fly(int awardId, int awardNum) {
  // An award without a remembered click starts from the origin, since back() on an empty list is
  // undefined.
  if (lastPos.empty()) lastPos.emplace_back(0);
  ZQ_LbDropPanel::Instance()->AddProp(lastPos.back(), awardId, awardNum);
  // Each place serves for one flight.
  lastPos.pop_back();
}
