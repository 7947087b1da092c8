/*
 * Leads an account through a fixed row of tasks, one at a time, and pays for each. The progress is
 * kept on the account, while SweetRoadWatch holds for the seat whether the road has been shown and
 * which percentage was last told. OpenSweetRoad sends the tasks; from then on the kill hook only
 * counts, and Tick compares, tells and pays. Looking up the present task needs tasksDone below
 * kTaskCount, which OpenSweetRoad and IsUnderWay check beforehand.
 */
#include "localserver/room/missions/SweetRoad.h"

#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/Neighbours.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/MissionRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

struct Task {
  GuideTaskKind kind;
  int needed;  // kills, or the bet to unlock
  Item award;
  int rank = 0;  // of the kind to catch, among the room's common fish from the cheapest on
};

const Task kTasks[] = {
    {GUIDE_TASK_CATCH_ANY, 30, {kGold, 2000}},    {GUIDE_TASK_CATCH_KIND, 8, {kGems, 5}, 0},
    {GUIDE_TASK_UNLOCK_BET, 50, {kGold, 5000}},   {GUIDE_TASK_CATCH_KIND, 6, {Props::m_sc_iLockFishCardID, 5}, 2},
    {GUIDE_TASK_CATCH_ANY, 60, {kGems, 10}},      {GUIDE_TASK_CATCH_KIND, 5, {Props::m_sc_iLockScreenCardID, 5}, 4},
    {GUIDE_TASK_CATCH_ANY, 100, {kGold, 4000}},   {GUIDE_TASK_CATCH_KIND, 4, {kGems, 10}, 6},
    {GUIDE_TASK_UNLOCK_BET, 100, {kGold, 10000}}, {GUIDE_TASK_CATCH_ANY, 150, {kGems, 20}},
};
constexpr int kTaskCount = std::size(kTasks);
constexpr int kSlots = 5;
constexpr int kPercentOfStep = 10;  // the fish takes some time to swim, so not each kill is told

struct SweetRoad {
  int tasksDone = 0;
  int kills = 0;  // for the present task
};

// Gives 0 if the task asks for no kind or the room lists none. A rank past the end takes the last
// kind: rank 6 in a list of five gives index 4.
int KindFor(const Task& task, const Player& player) {
  if (task.kind != GUIDE_TASK_CATCH_KIND) return 0;
  const std::vector<int>& kinds = ZQ_RoomProfiles::GetRoomAttri(player.room.type)->m_listNormalFishId;
  return kinds.empty() ? 0 : kinds[std::min<size_t>(task.rank, kinds.size() - 1)];
}

class SweetRoadWatch : public SeatState {
 public:
  explicit SweetRoadWatch(Player& player) : player_(player) {}

  void Open() {
    if (std::exchange(isOpen_, true)) return;
    NewGuideTaskBeginNotice begin;
    const int first = Road().tasksDone;
    for (int i = first; i < std::min(first + kSlots, kTaskCount); ++i) {
      const Task& task = kTasks[i];
      // A task keeps the slot of its index, wherever the road begins: with 3 done, tasks 3 to 7 go
      // to slots 3, 4, 0, 1 and 2, and tasks 8 and 9 are queued. TellProgress names the slot in
      // the same way.
      const int slot = i % kSlots;
      begin.iPropId[slot] = task.award.id;
      begin.iPropNum[slot] = static_cast<int>(task.award.count);
      begin.cTaskType[slot] = task.kind;
      begin.iKillFishType[slot] = KindFor(task, player_);
      begin.iKillFishNum[slot] = task.needed;
    }
    player_.SendFish(UDP_GUIDE_TASK_BEGIN, begin);
    for (int i = first + kSlots; i < kTaskCount; ++i) Queue(kTasks[i]);
    TellProgress(Percent());
  }

  void Count(const Kill& kill) {
    if (!IsUnderWay()) return;
    const Task& task = kTasks[Road().tasksDone];
    const bool counts = task.kind == GUIDE_TASK_CATCH_ANY || kill.fishType == KindFor(task, player_);
    if (counts) ++Road().kills;
  }

  void Tick() override {
    if (!IsUnderWay()) return;
    const int percent = Percent();
    // This has to come before Pay, which moves tasksDone on and with it the slot that TellProgress
    // names. If the task was complete when the road opened, Open has told so already, and it is
    // only paid here.
    if (percent > told_) TellProgress(percent);
    if (percent == 100) Pay(kTasks[Road().tasksDone]);
  }

 private:
  SweetRoad& Road() const { return player_.account.Get<SweetRoad>(); }
  bool IsUnderWay() const { return isOpen_ && Road().tasksDone < kTaskCount; }

  int Percent() const {
    const Task& task = kTasks[Road().tasksDone];
    const int reached = task.kind == GUIDE_TASK_UNLOCK_BET ? player_.account.gunBet : Road().kills;
    // Rounding down to tens can't reach 100 too early: 7 of 30 kills are 23 percent, told as 20,
    // and 29 are 96, told as 90.
    return std::min(100, reached * 100 / task.needed) / kPercentOfStep * kPercentOfStep;
  }

  void Queue(const Task& task) {
    player_.SendFish(UDP_GUIDE_TASK_ADD, AddNewGuideTaskNotice{.iPropId = task.award.id,
                                                               .iPropNum = static_cast<int>(task.award.count),
                                                               .cTaskType = static_cast<uint8_t>(task.kind),
                                                               .iKillFishType = KindFor(task, player_),
                                                               .iKillFishNum = task.needed});
  }

  void TellProgress(int percent) {
    told_ = percent;
    player_.SendFish(UDP_GUIDE_TASK_PROGRESS, NewGuideTaskNotice{.iTaskIndex = Road().tasksDone % kSlots,
                                                                 .iTaskProgress = percent,
                                                                 .cIfGetAward = percent == 100});
  }

  // The strip drops the same award when its fish has arrived.
  void Pay(const Task& task) {
    TellNeighbours(player_, Grant(player_.account, Items{task.award}));
    // This replaces the whole record, so the kills start from 0 and none are carried over to the
    // next task.
    Road() = {.tasksDone = Road().tasksDone + 1};
    // Without this the next task's progress would never exceed what was told, and the client would
    // hear nothing of it.
    told_ = 0;
  }

  Player& player_;
  bool isOpen_ = false;
  int told_ = 0;  // percent
};

void CountKill(Player& player, const Kill& kill) { player.Get<SweetRoadWatch>().Count(kill); }

Value Describe(ControlCall& call) {
  const SweetRoad& road = call.Who().Get<SweetRoad>();
  return call.TableOf(std::map<std::string, int>{{"done", road.tasksDone}, {"kills", road.kills}});
}

const RoomHooks kHooks({.fishKilled = CountKill});
const LedgerEntries kEntries = {{"sweet_road", Describe}};

}  // namespace

void OpenSweetRoad(Player& player) {
  if (PlaysAtLeisure(player) && player.account.Get<SweetRoad>().tasksDone < kTaskCount)
    player.Get<SweetRoadWatch>().Open();
}

}  // namespace localserver
