/*
 * Fills a row of the task page from the global task state, for the day's view or the week's. Init
 * binds the widgets and, once its module is there, the script; each reflash then looks up the task
 * with its config and passes both through Fill to the description, the award and the progress.
 * Script functions that are bound take precedence over the table of task kinds. Whether the award
 * can be claimed comes back from ShowProgress through Fill to the caller of reflash, as 0 or 1.
 */
#include "lobby/welfare/ShowTaskInfo.h"

#include "app/util/GlobalMethod.h"
#include "data/global/GlobalRecords.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/welfare/TaskKinds.h"
#include "lobby/welfare/TaskList.h"
#include "script/LuaManager.h"
#include "script/lobby/LobbyScripts.h"
#include "ui/framework/BindWidgets.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

namespace {

constexpr int kLotteryPicture = 2;  // the award that has a picture of its own
constexpr const char* kPictureOfOtherTasks = "welfare_tab_star";
constexpr int kDescriptionFont = 21;
constexpr int kDescriptionWidth = 182;

}  // namespace

void ShowTaskInfo::SetDownLoadTaskIconAtlas(std::shared_ptr<UIAtlas> atlas) {
  REPLACEABLE(this, atlas);
  // Nothing is redrawn here: the next reflash reads in ShowPictures whether there is an atlas and
  // picks the sprites by it.
  abAtlas = atlas;
}

void ShowTaskInfo::Init(GameObject& go, int subTaskType) {
  REPLACEABLE(this, go, subTaskType);
  BindLuaScript();
  m_UnitObj = &go;
  task_render = go.Get<UISprite>();
  BindWidgets(*this, go);
  this->subTaskType = subTaskType;
  // Taken once, while the bar still has its full width. SetBar shrinks the sprite, so measuring
  // again on a later Init would make the shrunken width the new maximum.
  if (fullLen == 0) fullLen = progress_spr->Width();
}

void ShowTaskInfo::BindLuaScript() {
  // As long as the module or the table is missing, luaTable stays empty and the next Init tries
  // again; once bound, it is kept.
  if (luaTable || !ZQ_ModuleDownloadUtil::CheckIsModuleDownload(kActivityModule)) return;
  luaTable = LuaManager::GetInstance().TryGetLuaTable("LuaUpdate/Lobby/TaskFuncs/LL_TaskFuncs.lua");
  if (!luaTable) return;
  luaGetTaskTag = luaTable.GetFunction("GetTaskTag");
  luaGetTaskDesc = luaTable.GetFunction("GetTaskDesc");
  luaGetTaskAward = luaTable.GetFunction("GetTaskAward");
  luaGoComplete = luaTable.GetFunction("TaskGoComplete");
}

int ShowTaskInfo::reflash(int taskType, int taskId) {
  REPLACEABLE(this, taskType, taskId);
  // Both are kept before the lookup, because DescriptionOf reads the view from m_iTaskType.
  m_iTaskId = taskId;
  m_iTaskType = taskType;
  const bool isWeekly = taskType == kWeekly;
  point_des_spr->SetSpriteName(isWeekly ? "lw_task_activeweek" : "lw_task_activeday");
  const TaskList list(isWeekly);
  const NewWeekTaskConfig* config = list.ConfigOf(taskId);
  const std::optional<INewTaskMsg> task = list.Find(taskId);
  // A task without a config, or a config without a task, leaves the row's texts as they were and
  // counts as nothing to claim.
  if (!config || !task) return 0;
  subTaskType = config->iTaskType;
  // This kind has a row in the daily view alone. For other kinds the row's visibility isn't
  // touched here.
  if (config->iTaskType == TaskKind::DAY_INFULL) m_UnitObj->SetActive(!isWeekly);
  return Fill(*config, *task);
}

int ShowTaskInfo::Fill(const NewWeekTaskConfig& config, const INewTaskMsg& task) {
  ShowDescription(config);
  ShowAward(config);
  point_award_lab->SetText(fmt::format("+{}", config.iActivityPoint));
  return ShowProgress(config, task);
}

void ShowTaskInfo::ShowDescription(const NewWeekTaskConfig& config) {
  content_lab->SetFontSize(kDescriptionFont);
  content_lab->SetText(DescriptionOf(config));
  // The row is reused, so the size starts from 21 again and drops by one until the text fits into
  // 182. The limit of 1 ends the loop for a text that never fits.
  while (content_lab->Width() > kDescriptionWidth && content_lab->FontSize() > 1) {
    content_lab->SetFontSize(content_lab->FontSize() - 1);
  }
}

std::string ShowTaskInfo::DescriptionOf(const NewWeekTaskConfig& config) {
  if (luaGetTaskDesc) {
    return luaGetTaskDesc(luaTable, config.iTaskType, m_iTaskType, config.taskDetail).As<std::string>();
  }
  const TaskKindInfo* const kind = TaskKindInfo::Find(config.iTaskType);
  // For an unknown kind the text is just the pair of colour tags.
  return "[7DFAFF]" + (kind ? kind->Describe(config, m_iTaskType == kWeekly) : "") + "[-]";
}

void ShowTaskInfo::ShowAward(const NewWeekTaskConfig& config) {
  // Of several awards the first is shown; empty lists give id 0 and count 0.
  const int id = config.propIds.empty() ? 0 : config.propIds.front();
  const int64_t count = WithBonus(id, config.propNums.empty() ? 0 : config.propNums.front(), *arrow_up_spr);
  award_num_lab->SetText(ZQ_PropManage::getItemNumText(id, count, false, true, true));
  // This has to follow WithBonus, which may show the arrow: without an atlas, ShowPictures hides
  // it again.
  ShowPictures(config, id);
}

// The downloaded atlas has the awards' pictures and none for the tags, so the picture beside the text shows the task's.
void ShowTaskInfo::ShowPictures(const NewWeekTaskConfig& config, int awardId) {
  const std::string tag = TagOf(config.iTaskType);
  content_spr->SetSpriteName(tag.empty() ? kPictureOfOtherTasks : tag);
  const bool isLottery = awardId == kLotteryPicture && !abAtlas;
  lott_spr->SetVisible(isLottery);
  award_spr->SetVisible(!abAtlas && !isLottery);
  award_spr_load->SetVisible(abAtlas != nullptr);
  tag_spr->SetVisible(!abAtlas);
  tag_spr_load->SetVisible(false);
  if (abAtlas) {
    award_spr_load->SetAtlas(abAtlas);
    award_spr_load->SetSpriteName(luaGetTaskAward ? luaGetTaskAward(luaTable, awardId).As<std::string>() : "");
    tag_spr_load->SetAtlas(abAtlas);
    tag_spr_load->SetSpriteName(tag);
  } else {
    arrow_up_spr->SetVisible(false);
    if (!isLottery) award_spr->SetSpriteName(fmt::format("prop_{}", awardId));
    tag_spr->SetSpriteName(tag);
  }
}

std::string ShowTaskInfo::TagOf(int taskType) {
  if (luaGetTaskTag) return luaGetTaskTag(luaTable, taskType).As<std::string>();
  const TaskKindInfo* const kind = TaskKindInfo::Find(taskType);
  return kind ? kind->tag : "";
}

int ShowTaskInfo::ShowProgress(const NewWeekTaskConfig& config, const INewTaskMsg& task) {
  const int goal = TaskList::GoalOf(config);
  const bool isReached = task.taskProgress >= goal;
  const int64_t unit = UnitOfTask(config.iTaskType);
  const auto text = [&](int64_t count) { return GlobalMethod::GetNumTextLimintWan(count * unit, "w"); };
  // Progress past the goal is cut to it, so 75 of 60 reads 60/60. A claimed task reads as full
  // too, whatever progress it reports.
  progress_lab->SetText(text(isReached || task.IsClaimed() ? goal : task.taskProgress) + "/" + text(goal));
  SetBar(*progress_spr, task.IsClaimed() ? 1 : TaskList::ShareOf(config, task));
  task_render->SetSpriteName(task.IsClaimed() ? "lw_task_bg02" : "lw_task_bg01");
  if (task.IsClaimed()) {
    ShowClaimed();
    return 0;
  }
  ShowButton(isReached);
  // Reached and not yet claimed, which makes 1 for the caller's count.
  return isReached;
}

void ShowTaskInfo::onTaskGoComplete(int taskType) {
  REPLACEABLE(this, taskType);
  luaGoComplete(luaTable, std::to_string(taskType));
}

void ShowTaskInfo::Destory() {
  REPLACEABLE(this);
  // With the functions empty, texts and tags come from the table of kinds again until an Init
  // binds the script anew.
  luaTable = {};
  luaGetTaskTag = luaGetTaskDesc = luaGetTaskAward = luaGoComplete = {};
}
