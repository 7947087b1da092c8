/*
 * Holds a table with the texts, pictures and destinations of the known kinds of tasks. Find picks
 * the entry by kind, Describe builds its text from the config's goal and detail, and goThere hides
 * the page concerned and leads on to where the task is done. UnitOfTask scales goals here and
 * progress in the row, so that both show the same unit.
 */
#include "lobby/welfare/TaskKinds.h"

#include "app/util/GlobalMethod.h"
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/tables/TbFishBaseConfig.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/TaskList.h"
#include "lobby/welfare/ZQ_LbTaskPanel.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"

using lobby::Lobby;

namespace {

using Global = ZQ_GlobalData;

std::string Highlighted(const std::string& text) { return "[FFE800]" + text + "[-]"; }

// Grades without an entry, such as 2 or 4, give an empty name.
std::string LotteryName(int grade) {
  static const std::map<int, std::string> kNames = {{0, "游戏内抽奖"},     {1, "青铜及以上抽奖"}, {3, "白银及以上抽奖"},
                                                    {5, "黄金及以上抽奖"}, {6, "白金及以上抽奖"}, {7, "钻石抽奖"}};
  const auto name = kNames.find(grade);
  return name == kNames.end() ? "" : name->second;
}
std::string FishName(int type) { return TbFishBaseConfig::Instance->GetFishName(type, Global::m_serverRoomType); }
std::string FriendCount(int count) { return Highlighted(std::to_string(count)); }

void OpenSignIn() { Lobby().fuliCenterPanel()->UpdatePanelBytype(FuLiPanelType::QIAN_DAO); }
void LeaveCentre() { Lobby().fuliCenterPanel()->HidePanel(); }
void JoinFreeMatch() {
  // The page goes at once, before the jump, so that it isn't left over what opens next.
  Lobby().TaskPanel()->HideAtOnce();
  Lobby().OnJumpFreeMatch();
}
void JoinPrizeMatch() {
  Lobby().TaskPanel()->HideAtOnce();
  Lobby().OnJumpMatch();
}
void Play() {
  Lobby().TaskPanel()->HideAtOnce();
  Lobby().ChooseScenePanel()->QuickStartGame();
}

// Its sea has every fish that a task names, and the lottery, and it takes everybody.
void PlayInBeginnerRoom() {
  Lobby().TaskPanel()->HideAtOnce();
  Lobby().ChooseScenePanel()->EnterRoom(Lobby().PlayMainPanel()->FindFitRoom({ROOM_CHUJI}));
}

// Find compares the kind, so the order of the entries is free. A text may use fewer placeholders
// than the two values that Describe passes, as fmt ignores surplus arguments.
constexpr TaskKindInfo kKinds[] = {
    {TaskKind::SIGN, "签到{}次", nullptr, nullptr, "lw_NPA_pic01", OpenSignIn},
    {TaskKind::MONEY, "捕鱼获得{}金币", nullptr, nullptr, "lw_daily_task1", Play},
    {TaskKind::FREE_MATCH, "参加{}次免费赛", "累计{}天参加免费赛", nullptr, "lw_daily_task7", JoinFreeMatch},
    {TaskKind::BIG_MATCH, "参加{}次大奖赛", "累计{}天参加大奖赛", nullptr, "lw_daily_task3", JoinPrizeMatch},
    {TaskKind::AWARD_POOL, "完成{}次{}", "累计{}天进行奖池抽奖", LotteryName, "lw_daily_task5", PlayInBeginnerRoom},
    {TaskKind::KILL_FISH, "击杀{}条{}", nullptr, FishName, "lw_daily_task2", PlayInBeginnerRoom},
    {TaskKind::INVITE_FRIEND, "邀请{}次好友进入捕鱼", "累计{}天邀请{}个好友", FriendCount, "lw_daily_task6",
     LeaveCentre},
    {TaskKind::KILL_ALL_FISH, "击杀任意鱼{}条", nullptr, nullptr, "lw_daily_task2", Play},
    {TaskKind::DAY_INFULL, "完成{}次分享", nullptr, nullptr, "lw_daily_task8", nullptr},
    {TaskKind::SPEND_POINTS, "完成{}次点券消费", nullptr, nullptr, "", nullptr},
};

}  // namespace

const TaskKindInfo* TaskKindInfo::Find(int kind) {
  const auto* const info = std::ranges::find(kKinds, kind, &TaskKindInfo::kind);
  return info == std::end(kKinds) ? nullptr : info;
}

std::string TaskKindInfo::Describe(const NewWeekTaskConfig& config, bool isWeekly) const {
  // UnitOfTask gives 64 bits, so the product is formed in 64 bits and a large goal in gold doesn't
  // overflow an int.
  const int64_t goal = TaskList::GoalOf(config) * UnitOfTask(kind);
  const std::string count = kind == TaskKind::MONEY ? GlobalMethod::GetNumText(goal) : std::to_string(goal);
  // The format is chosen at run time, hence fmt::runtime. For KILL_FISH with the detail {50, 8},
  // {0} becomes a highlighted 50 and {1} the name of fish 8.
  return fmt::format(fmt::runtime(isWeekly && ofTheWeek ? ofTheWeek : ofTheDay), Highlighted(count),
                     detail ? detail(TaskList::ParameterOf(config)) : "");
}

int64_t UnitOfTask(int kind) { return kind == TaskKind::MONEY ? Global::CLIENT_BET : 1; }
