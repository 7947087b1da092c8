#include "lobby/welfare/ShowTaskInfo.h"

#include "app/util/GlobalMethod.h"
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/welfare/TaskList.h"
#include "lobby/welfare/ZQ_LbTaskPanel.h"
#include "script/LuaManager.h"
#include "script/lobby/LobbyScripts.h"
#include "ui/framework/BindWidgets.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

namespace {

using Global = ZQ_GlobalData;
using Panel = ZQ_LbTaskPanel;

constexpr int kSpendPoints = 10;
constexpr int kLotteryPicture = 2;  // the award that has a picture of its own
constexpr int kDescriptionFont = 21;
constexpr int kDescriptionWidth = 182;

std::string Highlighted(const std::string& text) { return "[FFE800]" + text + "[-]"; }

std::string LotteryName(int level) {
  switch (level) {
    case 0:
      return "游戏内抽奖";
    case 1:
      return "青铜及以上抽奖";
    case 3:
      return "白银及以上抽奖";
    case 5:
      return "黄金及以上抽奖";
    case 6:
      return "白金及以上抽奖";
    case 7:
      return "钻石抽奖";
    default:
      return "";
  }
}

std::string UsualDescription(const NewWeekTaskConfig& config, bool isWeekly) {
  const int goal = TaskList::GoalOf(config);
  const int detail = TaskList::ParameterOf(config);
  const std::string count = Highlighted(std::to_string(goal));
  switch (config.iTaskType) {
    case Panel::SIGN:
      return fmt::format("签到{}次", count);
    case Panel::MONEY:
      return fmt::format("捕鱼获得{}金币", Highlighted(GlobalMethod::GetNumText(goal * Global::CLIENT_BET)));
    case Panel::FREE_MATCH:
      return isWeekly ? fmt::format("累计{}天参加免费赛", count) : fmt::format("参加{}次免费赛", count);
    case Panel::BIG_MATCH:
      return isWeekly ? fmt::format("累计{}天参加大奖赛", count) : fmt::format("参加{}次大奖赛", count);
    case Panel::AWARD_POOL:
      return isWeekly ? fmt::format("累计{}天进行奖池抽奖", count)
                      : fmt::format("完成{}次{}", count, LotteryName(detail));
    case Panel::KILL_FISH:
      return fmt::format("击杀{}条{}", count,
                         TbFishBaseConfig::Instance->GetFishName(detail, Global::m_serverRoomType));
    case Panel::INVITE_FRIEND:
      return isWeekly ? fmt::format("累计{}天邀请{}个好友", count, Highlighted(std::to_string(detail)))
                      : fmt::format("邀请{}次好友进入捕鱼", count);
    case Panel::KILL_ALL_FISH:
      return fmt::format("击杀任意鱼{}条", count);
    case Panel::DAY_INFULL:
      return fmt::format("完成{}次分享", count);
    case kSpendPoints:
      return fmt::format("完成{}次点券消费", count);
    default:
      return "";
  }
}

std::string UsualTag(int taskType) {
  switch (taskType) {
    case Panel::SIGN:
      return "lw_NPA_pic01";
    case Panel::MONEY:
      return "lw_daily_task1";
    case Panel::FREE_MATCH:
      return "lw_daily_task7";
    case Panel::BIG_MATCH:
      return "lw_daily_task3";
    case Panel::AWARD_POOL:
      return "lw_daily_task5";
    case Panel::KILL_FISH:
    case Panel::KILL_ALL_FISH:
      return "lw_daily_task2";
    case Panel::INVITE_FRIEND:
      return "lw_daily_task6";
    case Panel::DAY_INFULL:
      return "lw_daily_task8";
    default:
      return "";
  }
}

}  // namespace

void ShowTaskInfo::SetDownLoadTaskIconAtlas(std::shared_ptr<UIAtlas> atlas) {
  REPLACEABLE(this, atlas);
  abAtlas = atlas;
}

void ShowTaskInfo::Init(GameObject& go, int subTaskType) {
  REPLACEABLE(this, go, subTaskType);
  BindLuaScript();
  m_UnitObj = &go;
  task_render = go.Get<UISprite>();
  BindWidgets(*this, go);
  this->subTaskType = subTaskType;
  if (fullLen == 0) fullLen = progress_spr->Width();
}

void ShowTaskInfo::BindLuaScript() {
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
  m_iTaskId = taskId;
  m_iTaskType = taskType;
  const bool isWeekly = taskType == kWeekly;
  point_des_spr->SetSpriteName(isWeekly ? "lw_task_activeweek" : "lw_task_activeday");
  const TaskList list(isWeekly);
  const NewWeekTaskConfig* config = list.ConfigOf(taskId);
  const std::optional<INewTaskMsg> task = list.Find(taskId);
  if (!config || !task) return 0;
  subTaskType = config->iTaskType;
  if (config->iTaskType == Panel::DAY_INFULL) m_UnitObj->SetActive(!isWeekly);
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
  while (content_lab->Width() > kDescriptionWidth && content_lab->FontSize() > 1) {
    content_lab->SetFontSize(content_lab->FontSize() - 1);
  }
}

std::string ShowTaskInfo::DescriptionOf(const NewWeekTaskConfig& config) {
  if (luaGetTaskDesc) {
    return luaGetTaskDesc(luaTable, config.iTaskType, m_iTaskType, config.taskDetail).As<std::string>();
  }
  return "[7DFAFF]" + UsualDescription(config, m_iTaskType == kWeekly) + "[-]";
}

void ShowTaskInfo::ShowAward(const NewWeekTaskConfig& config) {
  const int id = config.propIds.empty() ? 0 : config.propIds.front();
  const int64_t count = WithBonus(id, config.propNums.empty() ? 0 : config.propNums.front(), *arrow_up_spr);
  award_num_lab->SetText(ZQ_PropManage::getItemNumText(id, count, false, true, true));
  ShowPictures(config, id);
}

// The downloaded atlas has the awards' pictures and none for the tags.
void ShowTaskInfo::ShowPictures(const NewWeekTaskConfig& config, int awardId) {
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
    tag_spr_load->SetSpriteName(TagOf(config.iTaskType));
  } else {
    arrow_up_spr->SetVisible(false);
    if (!isLottery) award_spr->SetSpriteName(fmt::format("prop_{}", awardId));
    tag_spr->SetSpriteName(TagOf(config.iTaskType));
  }
}

std::string ShowTaskInfo::TagOf(int taskType) {
  return luaGetTaskTag ? luaGetTaskTag(luaTable, taskType).As<std::string>() : UsualTag(taskType);
}

int ShowTaskInfo::ShowProgress(const NewWeekTaskConfig& config, const INewTaskMsg& task) {
  const int goal = TaskList::GoalOf(config);
  const bool isReached = task.taskProgress >= goal;
  const int64_t scale = config.iTaskType == Panel::MONEY ? Global::CLIENT_BET : 1;
  const auto text = [&](int64_t count) { return GlobalMethod::GetNumTextLimintWan(count * scale, "w"); };
  progress_lab->SetText(text(isReached || task.IsClaimed() ? goal : task.taskProgress) + "/" + text(goal));
  SetBar(*progress_spr, task.IsClaimed() ? 1 : TaskList::ShareOf(config, task));
  task_render->SetSpriteName(task.IsClaimed() ? "lw_task_bg02" : "lw_task_bg01");
  if (task.IsClaimed()) {
    ShowClaimed();
    return 0;
  }
  ShowButton(isReached);
  return isReached;
}

void ShowTaskInfo::onTaskGoComplete(int taskType) {
  REPLACEABLE(this, taskType);
  luaGoComplete(luaTable, std::to_string(taskType));
}

void ShowTaskInfo::Destory() {
  REPLACEABLE(this);
  luaTable = {};
  luaGetTaskTag = luaGetTaskDesc = luaGetTaskAward = luaGoComplete = {};
}
