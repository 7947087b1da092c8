// What a newcomer finds in the first real room: the tutorial's award, and a row of tasks.

#include "localserver/room/missions/Newcomers.h"

#include "data/profiles/ZQ_PropManage.h"
#include "data/tables/TbFishBaseConfig.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/room/lottery/Lottery.h"
#include "localserver/room/missions/SweetRoad.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/MissionRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

using enum rules::NewcomerTask;
using Props = ZQ_PropManage;
using Sub = ZQ_GameMsgType;

struct Task {
  rules::NewcomerTask kind;
  int needed;
  Item award;
  int parameter = 0;
};

// They lead through all that a room offers, up to the first draw of the lottery.
constexpr int kFirstStep = 1;
const Task kTasks[] = {
    {CatchAny, 5, {kGold, 500}},    {Fire, 40, {kGems, 5}},           {UseLock, 1, {Props::m_sc_iLockScreenCardID, 3}},
    {UnlockBet, 5, {kGold, 1000}},  {CatchWorth, 3, {kGems, 10}, 10}, {UseFreeze, 1, {Props::m_sc_iLockFishCardID, 3}},
    {WinGold, 2000, {kGold, 1500}}, {CatchAwardFish, 3, {kGems, 15}}, {DrawLottery, 1, {kGold, 3000}},
    {UnlockBet, 20, {kGold, 5000}},
};
constexpr int kTaskCount = std::size(kTasks);

// What the tutorial's last panel promises, and a first taste of fury and clone.
const Items kAwardOfTutorial = {{Props::m_sc_iLockScreenCardID, 10},
                                {Props::m_sc_iLockFishCardID, 10},
                                {Props::m_sc_iNewPlayerViolentCard, 1},
                                {Props::m_sc_iNewPlayerAvatarCard, 1}};

struct Newcomer {
  bool hasBegun = false;  // its tasks
  int tasksDone = 0;
  int progress = 0;  // in the present task
};

const Task* TaskOf(const Account& account) {
  const Newcomer& newcomer = account.Get<Newcomer>();
  return newcomer.hasBegun && newcomer.tasksDone < kTaskCount ? &kTasks[newcomer.tasksDone] : nullptr;
}

bool HasDoneAll(const Account& account) { return account.Get<Newcomer>().tasksDone == kTaskCount; }

// A bet that was unlocked before its task came counts, and so does a draw, since the next one takes more fish.
int ReachedOf(const Account& account, const Task& task) {
  if (task.kind == UnlockBet) return account.gunBet;
  return task.kind == DrawLottery ? LotteryDrawsOf(account) : account.Get<Newcomer>().progress;
}

// Clients take a task for complete only when it has exactly what it needs.
int ProgressOf(const Account& account) {
  const Task& task = *TaskOf(account);
  return std::min(ReachedOf(account, task), task.needed);
}

// Tells the player of all progress, whatever it came from.
class NewcomerWatch : public SeatState {
 public:
  std::optional<int> told;  // empty until the client has asked for the task

  explicit NewcomerWatch(Player& player) : player_(player) {}

  void Tick() override {
    if (!told || !TaskOf(player_.account)) return;
    const int progress = ProgressOf(player_.account);
    if (std::exchange(*told, progress) == progress) return;
    player_.SendFish(Sub::UDP_ZQ_UNION_MSG, NewerTaskUpdateNoticeDef{.cPos = player_.seat, .iTaskData = progress});
  }

 private:
  Player& player_;
};

void Count(Player& player, rules::NewcomerTask deed, int64_t amount = 1) {
  const Task* task = TaskOf(player.account);
  if (!task || task->kind != deed) return;
  int& progress = player.account.Get<Newcomer>().progress;
  progress = std::min<int64_t>(progress + amount, task->needed);
}

// The tutorial is played offline, so whoever has done nothing yet comes from there.
void Welcome(Player& player) {
  Account& account = player.account;
  Newcomer& newcomer = account.Get<Newcomer>();
  if (newcomer.hasBegun || account.level != rules::kNewcomersLevel || account.experience != 0) return;
  newcomer.hasBegun = true;
  Grant(account, kAwardOfTutorial);
}

void CountKill(Player& player, const Kill& kill) {
  const Task* task = TaskOf(player.account);
  if (!task || PlaysForEnergy(player)) return;
  Count(player, CatchAny);
  Count(player, WinGold, int64_t{kill.points} * kill.bet);
  if (TbFishBaseConfig::Instance->IsAwardFish(kill.fishType)) Count(player, CatchAwardFish);
  if (kill.points >= task->parameter) Count(player, CatchWorth);
}

void CountShot(Player& player, const Shot&) { Count(player, Fire); }

// All of these lists have the same five places, of which the tasks here use the first two.
template <class List>
void Describe(const Task& task, List& parameters, List& awards, List& counts) {
  parameters = {task.needed, task.parameter};
  awards = {task.award.id};
  counts = {static_cast<int>(task.award.count)};
}

void TellTask(Player& player, const NewerTaskAskReqDef&) {
  NewerTaskAskResDef reply{.cPos = player.seat};
  if (const Task* task = TaskOf(player.account)) {
    reply.iTaskStep = kFirstStep + player.account.Get<Newcomer>().tasksDone;
    reply.iTaskData = ProgressOf(player.account);
    reply.iTaskID = static_cast<int>(task->kind);
    Describe(*task, reply.iTaskParams, reply.iTaskAwardPropIDs, reply.iTaskAwardPropNums);
    player.Get<NewcomerWatch>().told = reply.iTaskData;
  }
  player.SendFish(Sub::UDP_ZQ_UNION_MSG, reply);
  if (HasDoneAll(player.account)) OpenSweetRoad(player);
}

void PayTask(Player& player, const NewerTaskCompReqDef&) {
  constexpr uint8_t kNotDue = 1;
  Account& account = player.account;
  NewerTaskCompResDef reply{.cPos = player.seat, .cResult = kNotDue};
  const Task* done = TaskOf(account);
  if (!done || ProgressOf(account) < done->needed) return player.SendFish(Sub::UDP_ZQ_UNION_MSG, reply);
  reply.cResult = 0;
  reply.iTaskAwardPropIDs = {done->award.id};
  reply.iTaskAwardPropNums = {static_cast<int>(Grant(account, done->award.id, done->award.count))};
  Newcomer& newcomer = account.Get<Newcomer>();
  ++newcomer.tasksDone;
  newcomer.progress = 0;
  if (const Task* next = TaskOf(account)) {
    reply.iTaskStep = kFirstStep + newcomer.tasksDone;
    reply.iTaskData = ProgressOf(account);
    reply.iNextTaskID = static_cast<int>(next->kind);
    Describe(*next, reply.iNextTaskParams, reply.iNextTaskAwardPropIDs, reply.iNextTaskAwardPropNums);
    player.Get<NewcomerWatch>().told = reply.iTaskData;
  }
  player.table->SendFish(Sub::UDP_ZQ_UNION_MSG, reply);
  if (HasDoneAll(account)) OpenSweetRoad(player);
}

Value DescribeTask(ControlCall& call) {
  const Account& account = call.Who();
  const Task* task = TaskOf(account);
  if (!task) return {};
  return call.TableOf(std::map<std::string, int>{{"done", account.Get<Newcomer>().tasksDone},
                                                 {"kind", static_cast<int>(task->kind)},
                                                 {"progress", ProgressOf(account)},
                                                 {"needed", task->needed}});
}

// The client learns of it when the account next sits down.
void SetTasksDone(ControlCall& call) {
  call.Who().Get<Newcomer>() = {.hasBegun = true, .tasksDone = std::clamp(call.At<int>(1), 0, kTaskCount)};
}

const RoomHooks kHooks({.authenticated = Welcome, .shotFired = CountShot, .fishKilled = CountKill});
const UnionHandlers kHandlers = {{Sub::UDP_ZQ_NEWER_TASK_ASK, TellTask}, {Sub::UDP_ZQ_NEWER_TASK_COMP, PayTask}};
const Controls kControls = {{"set_newcomer_tasks", SetTasksDone}};
const LedgerEntries kEntries = {{"newcomer_task", DescribeTask}};

}  // namespace

void CountForNewcomer(Player& player, rules::NewcomerTask deed) { Count(player, deed); }

}  // namespace localserver
