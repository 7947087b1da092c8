/*
 * Keeps the own player's missions and newcomer tasks in step with the room's messages. The timed
 * missions change only fields of the player and call no panel, while the newcomer tasks change the
 * stored task first and then tell the task panel. Messages for other seats are dropped, except a
 * completed newcomer task, whose award is gained at that seat.
 */
#include "models/room/Me.h"
#include "net/records/room/MissionRecords.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/SeatGains.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"

using namespace room_net;

namespace {

// Overwrites the stored task in place with the one that follows. The fields not named here, such
// as cResult and cPos, keep their old values.
void TakeNextTask(NewerTaskAskResDef& task, const NewerTaskCompResDef& completion) {
  task.iTaskStep = completion.iTaskStep;
  task.iTaskData = completion.iTaskData;
  task.iTaskID = completion.iNextTaskID;
  task.iTaskParams = completion.iNextTaskParams;
  task.iTaskAwardPropIDs = completion.iNextTaskAwardPropIDs;
  task.iTaskAwardPropNums = completion.iNextTaskAwardPropNums;
}

// The timed missions of the matches.
struct Missions : RoomModels {
  void Started(const MissionStart& mission) {
    if (!IsOwnSeat(mission.cPos)) return;
    ZQ_GamePlayerNode& me = room::Me();
    me.m_CurMatchTask = std::make_shared<MissionStart>(mission);
    // The counts are cleared before the status says that the mission runs, so that those of the
    // last mission never stand under the new one.
    me.m_iCurMatchTaskFishNum = {};
    me.m_iCurMatchTaskStatus = kMissionRuns;
  }

  void Finished(const MissionFinishNotice& notice) {
    if (!IsOwnSeat(notice.cPos)) return;
    ZQ_GamePlayerNode& me = room::Me();
    if (notice.cResultFlag == 1) {
      // Success sets the counts to their targets: targets of 3, 5 and 2 give counts of 3, 5 and 2,
      // even if the last catches were not counted here. The copy checks no length, so there must
      // be a count for each target.
      if (me.m_CurMatchTask) std::ranges::copy(me.m_CurMatchTask->cKillNum, me.m_iCurMatchTaskFishNum.begin());
      if (globalParam()->m_bIsFreeMatchRoom) me.m_iFreeMatchCurPoint += notice.iAddMatchPointNum;
    }
    // Set after a failure too, which leaves the counts as they were.
    me.m_iCurMatchTaskStatus = kMissionOver;
  }
};

struct NewcomerTasks : RoomModels {
  void Given(const NewerTaskAskResDef& task) {
    if (task.cResult != 0 || task.iTaskID == 0 || !IsOwnSeat(task.cPos)) return;
    room::Me().newerTaskInfo = std::make_shared<NewerTaskAskResDef>(task);
    ZQ_UIMediator::Instance()->TaskPanel()->StartNewPlayerTask();
  }

  void Completed(const NewerTaskCompResDef& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player || reply.cResult != 0) return;
    // For another seat only the first award is shown, and nothing of the task is stored.
    if (!IsOwnSeat(reply.cPos)) return GainAward(*player, reply.iTaskAwardPropIDs[0], reply.iTaskAwardPropNums[0]);
    player->newerTaskCompInfo = std::make_shared<NewerTaskCompResDef>(reply);
    // At this point newerTaskCompInfo holds the reply while newerTaskInfo still describes the
    // finished task. TakeNextTask must come later, or the panel would find the next task here.
    ZQ_UIMediator::Instance()->TaskPanel()->onGetAward();
    // A completion can arrive with no task stored; TakeNextTask needs a record to write into.
    if (!player->newerTaskInfo) player->newerTaskInfo = std::make_shared<NewerTaskAskResDef>();
    TakeNextTask(*player->newerTaskInfo, reply);
    ZQ_UIMediator::Instance()->TaskPanel()->StartNewPlayerTask();
  }

  void Advanced(const NewerTaskUpdateNoticeDef& notice) {
    // Progress without a stored task has nothing to update and is dropped.
    if (!IsOwnSeat(notice.cPos) || !room::Me().newerTaskInfo) return;
    room::Me().newerTaskInfo->iTaskData = notice.iTaskData;
    ZQ_UIMediator::Instance()->TaskPanel()->onNewPlayerTaskUpdate();
  }
};

const RoomRoutes<ZQ_GameUdpTollGateCommand> kMissionRoutes = {
    {Udp::UDP_MISSION_START_NOTICE, &Missions::Started},
    {Udp::UDP_MISSION_FINISH_NOTICE, &Missions::Finished},
};

const UnionRoutes kTaskRoutes = {
    {Main::UDP_ZQ_NEWER_TASK_ASK, &NewcomerTasks::Given},
    {Main::UDP_ZQ_NEWER_TASK_COMP, &NewcomerTasks::Completed},
    {Main::UDP_ZQ_NEWER_TASK_UPDATE_NOTICE, &NewcomerTasks::Advanced},
};

}  // namespace
