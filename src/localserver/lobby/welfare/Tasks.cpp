// The tasks of the day and the week. Each gives points, and the points open four boxes in turn.

#include "localserver/lobby/welfare/Tasks.h"

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/forge/Forging.h"
#include "net/records/lobby/TaskKind.h"
#include "net/records/lobby/TaskRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;
using enum TaskKind::NewDailyTaskType;

struct Task {
  // The key of the task's progress in a `TaskBook`, so it must be unique within its list. The two
  // lists may reuse ids, as each period has its own book.
  int id;
  TaskKind::NewDailyTaskType type;
  // The daily tasks add up to 120 and the last daily box opens at 100, so a player can miss 20
  // points and still open all four. Boxes give none.
  int points;  // that it gives
  int goal;    // of a box: the points that open it
  // What it means depends on the type: for `KILL_FISH` the one fish that counts, for `AWARD_POOL`
  // the least detail that does. `IsCounted` ignores it for the others.
  int detail;
  Items awards;
};

constexpr int kClownfish = 8;
constexpr int kTurtle = 41;
// Both lists give their last box this id, by which `ThisWeek::ExtrasIn` knows when to add the prop
// for energy.
constexpr int kLastBox = 103;

// In both lists the boxes follow the tasks, with ids of their own.
const std::vector<Task> kDailyTasks = {
    {1, SIGN, 10, 1, 0, {{Props::g_iHammerPart, 1}}},
    {2, MONEY, 20, 5000, 0, {{kGold, 500}}},
    {3, KILL_ALL_FISH, 20, 50, 0, {{Props::g_iHammerPart, 1}}},
    {4, KILL_FISH, 15, 10, kClownfish, {{Props::m_sc_iLockFishCardID, 1}}},
    {5, FREE_MATCH, 15, 1, 0, {{kGems, 2}}},
    {6, BIG_MATCH, 15, 1, 0, {{kGems, 3}}},
    {7, AWARD_POOL, 15, 1, 0, {{kGold, 1000}}},
    {8, SPEND_POINTS, 10, 1, 0, {{kGold, 2000}, {Props::m_sc_iGourdID, 1}}},
    {100, BOX, 0, 20, 0, {{kGold, 500}}},
    {101, BOX, 0, 45, 0, {{kGold, 1000}, {Props::m_sc_iLockScreenCardID, 1}}},
    {102, BOX, 0, 70, 0, {{kGold, 2000}, {kGems, 2}}},
    {kLastBox, BOX, 0, 100, 0, {{kGold, 3000}, {kGems, 5}, {Props::m_sc_iViolentCard, 1}}},
};
// These tasks also give 120 points in all, but the last box opens at 90, so two tasks of 15 can be
// left undone.
const std::vector<Task> kWeeklyTasks = {
    {1, SIGN, 20, 5, 0, {{kGold, 3000}}},
    {2, MONEY, 20, 100000, 0, {{kGems, 5}}},
    {3, KILL_ALL_FISH, 20, 800, 0, {{Props::m_sc_iLockFishCardID, 5}}},
    {4, FREE_MATCH, 15, 3, 0, {{kGems, 5}}},
    {5, BIG_MATCH, 15, 3, 0, {{kGems, 8}}},
    {6, AWARD_POOL, 15, 3, 0, {{Props::m_sc_iLockScreenCardID, 5}}},
    {7, KILL_FISH, 15, 30, kTurtle, {{kGold, 8000}, {Props::m_sc_iAvatarCard, 2}}},
    {100, BOX, 0, 20, 0, {{kGold, 2000}}},
    {101, BOX, 0, 45, 0, {{kGold, 4000}, {Props::m_sc_iLockFishCardID, 3}}},
    {102, BOX, 0, 70, 0, {{kGold, 8000}, {kGems, 5}}},
    {kLastBox, BOX, 0, 90, 0, {{kGold, 12000}, {kGems, 10}, {Props::m_sc_iViolentCard, 3}}},
};

// Two of a week's four boxes hold all that the gun's next forging takes, so that nobody needs luck to climb the ladder.
Items HalfAForging(const Account& account) {
  // Rounds up, so that two halves are never less than the whole: 7 gives 4, and two boxes 8. Zero
  // stays zero.
  const auto halfOf = [](int count) { return (count + 1) / 2; };
  // Looked up when a box is opened. If the gun is forged between two boxes, the second holds half
  // of what the following recipe takes.
  const GunRecipe next = RecipeForGun(account);
  Items materials = CrystalsAs(next.crystals);
  // Added before the loop, so that the essence is halved along with the crystals.
  materials.push_back({Props::m_sc_iCrystalEssence, next.essence});
  for (Item& item : materials) item.count = halfOf(item.count);
  return materials;
}

// It is exchanged for the energy that the power rooms are played for.
Items PropForEnergy(const Account& account) {
  // A gun that can't enter that room yet gets an empty list, which adds nothing to the box.
  if (account.gunBet < ZQ_RoomProfiles::GetEnterMinGunBet(ROOM_PARTY)) return {};
  return {{Props::m_sc_iWhiteGoldGunBase, 1}};
}

struct TaskProgress {
  int count = 0;
  // The day on which it last counted, or 0. `Count` compares it with today for the tasks that go
  // by days.
  int lastDay = 0;
  bool isClaimed = false;
};

struct TaskBook {
  // Entries appear when a task is first counted, listed or claimed, and start at zero.
  std::map<int, TaskProgress> tasks;  // by id
  int points = 0;
  // Also the place, from 0, of the box to open next, since boxes can only be opened in turn.
  int openedBoxes = 0;
};

struct TaskBooks {
  Daily<TaskBook> today;
  Weekly<TaskBook> week;
};

// The two periods differ only in these.
struct Today {
  static const std::vector<Task>& Tasks() { return kDailyTasks; }
  static TaskBook& BookOf(Account& account) { return *account.Get<TaskBooks>().today; }
  static bool CountsDays(TaskKind::NewDailyTaskType) { return false; }
  static Items ExtrasIn(const Task&, const Account&) { return {}; }
};
struct ThisWeek {
  static const std::vector<Task>& Tasks() { return kWeeklyTasks; }
  static TaskBook& BookOf(Account& account) { return *account.Get<TaskBooks>().week; }
  // "On three days", and not "three times".
  static bool CountsDays(TaskKind::NewDailyTaskType type) {
    return type == FREE_MATCH || type == BIG_MATCH || type == AWARD_POOL;
  }
  // Each of the week's boxes gets half a forging, so all four together hold enough for two.
  static Items ExtrasIn(const Task& box, const Account& account) {
    Items extras = HalfAForging(account);
    if (box.id == kLastBox) std::ranges::copy(PropForEnergy(account), std::back_inserter(extras));
    return extras;
  }
};

// Decides whether a deed moves a task forward. One deed can serve several: a clownfish killed
// counts for `KILL_FISH` and for `KILL_ALL_FISH`. Boxes never count, as they open by points.
bool IsCounted(const Task& task, Deed deed, int detail) {
  switch (task.type) {
    case BOX:
    case INVITE_FRIEND:
    case DAY_INFULL:
      return false;
    case SIGN:
      return deed == Deed::SignIn;
    case MONEY:
      return deed == Deed::WinGold;
    case FREE_MATCH:
      return deed == Deed::JoinFreeMatch;
    case BIG_MATCH:
      return deed == Deed::JoinPrizeMatch;
    case AWARD_POOL:
      return deed == Deed::DrawLottery && detail >= task.detail;
    case KILL_FISH:
      // Has to be the very fish, whereas the lottery above takes any detail from the task's own
      // upwards.
      return deed == Deed::KillFish && detail == task.detail;
    case KILL_ALL_FISH:
      return deed == Deed::KillFish;
    case SPEND_POINTS:
      return deed == Deed::SpendPoints;
  }
  // Reached by a value that none of the cases names. Such a task makes no progress.
  return false;
}

template <class Period>
void Count(Account& account, Deed deed, int detail, int64_t times) {
  for (const Task& task : Period::Tasks()) {
    if (!IsCounted(task, deed, detail)) continue;
    TaskProgress& progress = Period::BookOf(account).tasks[task.id];
    // Skips a task that goes by days if it has already counted today: three free matches joined in
    // separate deeds on one day move the weekly task from 0 to 1, not to 3.
    if (Period::CountsDays(task.type) && progress.lastDay == calendar::Today()) continue;
    progress.lastDay = calendar::Today();
    // The inner limit keeps the 64-bit sum from overflowing, and the outer one makes it fit the
    // int. Counting goes on past the goal and after the claim.
    progress.count = std::min<int64_t>(progress.count + std::min<int64_t>(times, INT32_MAX), INT32_MAX);
  }
}

std::string TextOf(const Task& task) {
  const auto [ids, counts] = TextsOf(task.awards, "|");
  // A bar, not a comma, stands between goal and detail. Daily task 4 has 15 points, goal 10 and
  // detail 8, so its text holds "15,10|8".
  return fmt::format("{},{},{},{}|{},{},{}", task.id, static_cast<int>(task.type), task.points, task.goal, task.detail,
                     ids, counts);
}

// The records of the day serve the week too, whose own are the same.
template <class Period>
Bytes ListTasks(Caller& caller) {
  TaskBook& book = Period::BookOf(caller.account);
  std::vector<NewDailyTaskMsgRender> states;
  std::vector<NewDailyTaskConfigStr> texts;
  for (const Task& task : Period::Tasks()) {
    // Boxes are described too, but have no progress to report, so the text must be added before
    // they are skipped. The day sends 12 texts and 8 states, the week 11 and 7, hence the two
    // sizes in the head.
    texts.push_back({TextOf(task)});
    if (task.type == BOX) continue;
    // Looking up a task that hasn't been started adds an empty entry, so it is listed with a count
    // of 0.
    const TaskProgress progress = book.tasks[task.id];
    states.push_back({task.id, progress.isClaimed, progress.count});
  }
  return XConvert::ToByte(GetNewDailyTaskInfoResDef{.iActivityPoint = book.points,
                                                    .iBoxIndex = book.openedBoxes,
                                                    .iConfigSize = static_cast<int32_t>(texts.size()),
                                                    .iTaskSize = static_cast<int32_t>(states.size())},
                          states, texts);
}

template <class Period>
Bytes ClaimTask(Caller& caller, const GetNewDailyTaskAwardReqMsg& request) {
  const std::vector<Task>& tasks = Period::Tasks();
  // The place in the list, from 0, and not the id: 7 means daily task 8.
  const int index = request.taskIndex;
  // The range is checked first, as the last test reads the list at that index. Boxes are turned
  // away here because they have their own request, which keeps them in turn.
  if (index < 0 || index >= std::ssize(tasks) || tasks[index].type == BOX) throw Refusal("没有这个任务");
  const Task& task = tasks[index];
  TaskBook& book = Period::BookOf(caller.account);
  TaskProgress& progress = book.tasks[task.id];
  if (progress.isClaimed) throw Refusal("该任务奖励已领取");
  if (progress.count < task.goal) throw Refusal("任务还没有完成");
  // Marked before anything is paid, so that a repeated request finds it claimed.
  progress.isClaimed = true;
  book.points += task.points;
  const auto paid = RecordsOf<NewDailyTaskAwardRender>(Grant(caller.account, task.awards));
  return XConvert::ToByte(
      GetNewDailyTaskAwardResMsg{
          .iTaskIndex = index, .iActivityNum = book.points, .iAwardSize = static_cast<int32_t>(paid.size())},
      paid);
}

// Passes over as many boxes as have been opened: with two opened it returns the third, id 102. It
// returns null when none is left. The boxes must be listed by rising goal for the turns to make
// sense.
template <class Period>
const Task* NextBox(const TaskBook& book) {
  int boxes = 0;
  for (const Task& task : Period::Tasks()) {
    // The type is tested first, so `boxes` goes up only for a box and not for a task.
    if (task.type == BOX && boxes++ == book.openedBoxes) return &task;
  }
  return nullptr;
}

template <class Period>
Bytes OpenBox(Caller& caller) {
  TaskBook& book = Period::BookOf(caller.account);
  const Task* box = NextBox<Period>(book);
  if (!box) throw Refusal("宝箱已全部领取");
  // Points are compared but not spent. Someone with 70 can open the boxes at 20, 45 and 70 one
  // after the other.
  if (book.points < box->goal) throw Refusal("活跃度不足");
  ++book.openedBoxes;
  // A copy, because the extras are appended and the list itself is shared by all accounts.
  Items awards = box->awards;
  std::ranges::copy(Period::ExtrasIn(*box, caller.account), std::back_inserter(awards));
  const auto paid = RecordsOf<NewDailyTaskAwardRender>(Grant(caller.account, awards));
  return XConvert::ToByte(
      GetNewDailyTaskBoxAwardResMsg{.iBoxIndex = book.openedBoxes, .iAwardSize = static_cast<int32_t>(paid.size())},
      paid);
}

void OfferTasks(Caller&, AuthenticationReply& reply) {
  constexpr int kDailyTaskTab = 9, kWeeklyTaskTab = 10;
  reply.parameters.SetSwitch(login_switches::kFirstWord, kDailyTaskTab);
  reply.parameters.SetSwitch(login_switches::kFirstWord, kWeeklyTaskTab);
}

template <class Period>
Value PointsEntry(ControlCall& call) {
  return Period::BookOf(call.Who()).points;
}
template <class Period>
Value BoxesEntry(ControlCall& call) {
  return Period::BookOf(call.Who()).openedBoxes;
}

template <class Period>
Value ProgressEntry(ControlCall& call) {
  std::map<int, int> counts;
  // Holds only the tasks that have an entry, so one that was never counted, listed or claimed is
  // absent and not zero.
  for (const auto& [task, progress] : Period::BookOf(call.Who()).tasks) counts[task] = progress.count;
  return call.TableOf(counts);
}

const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::GET_NEW_DAILY_TASK_INFO_REQ, ListTasks<Today>},
    {ZQ_LbMsgType::GET_NEW_DAILY_TASK_AWARD_REQ, ClaimTask<Today>},
    {ZQ_LbMsgType::GET_NEW_DAILY_TASK_BOX_AWARD_REQ, OpenBox<Today>},
    {ZQ_LbMsgType::GET_NEW_WEEK_TASK_INFO_REQ, ListTasks<ThisWeek>},
    {ZQ_LbMsgType::GET_NEW_WEEK_TASK_AWARD_REQ, ClaimTask<ThisWeek>},
    {ZQ_LbMsgType::GET_NEW_WEEK_TASK_BOX_AWARD_REQ, OpenBox<ThisWeek>},
};
const ArrivalHooks kHooks({.authenticating = OfferTasks});
const LedgerEntries kEntries = {{"daily_points", PointsEntry<Today>},  {"weekly_points", PointsEntry<ThisWeek>},
                                {"daily_tasks", ProgressEntry<Today>}, {"weekly_tasks", ProgressEntry<ThisWeek>},
                                {"daily_boxes", BoxesEntry<Today>},    {"weekly_boxes", BoxesEntry<ThisWeek>}};

}  // namespace

// Enters each deed in both books, where progress, claims and boxes are then kept apart.
void CountForTasks(Account& account, Deed deed, int detail, int64_t times) {
  Count<Today>(account, deed, detail, times);
  Count<ThisWeek>(account, deed, detail, times);
}

}  // namespace localserver
