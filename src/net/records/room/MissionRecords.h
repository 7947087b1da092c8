#pragma once

#include "net/Wire.h"

// Missions and tasks.

// Type 11, from server: a timed mission starts for a seat.
struct MissionStart {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t iTimeLimit = 0;                // time limit of the mission
  std::array<uint16_t, 4> sKillType{};    // up to 4 fish types to kill (server numbering)
  std::array<uint8_t, 4> cKillNum{};      // how many of each
  uint32_t iRewardPointNum = 0;           // reward points
  uint32_t iStartTaskTollFrameIndex = 0;  // tollgate frame index at which the mission started
};
WIRE_SIZE(MissionStart, 24);

// Type 12, from server.
struct MissionFinishNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cResultFlag = 0;  // 1 = mission accomplished
  uint8_t cTemp = 0;
  int32_t iAddMatchPointNum = 0;  // match points added
};
WIRE_SIZE(MissionFinishNotice, 8);

// Type 91, from server (no native handler; the seat keeps the last one in `newTaskInfoNotice`).
struct NewTaskInfoNotice {
  uint8_t cMsgType = 0;
  uint8_t cType = 0;  // task kind (2 = kill fish)
  uint16_t sNewTaskId = 0;
  uint16_t sUnlockShotBet = 0;             // bet the task unlocks
  uint16_t sKillFishType = 0;              // fish type to kill
  uint16_t sKillFishNum = 0;               // how many
  std::array<int16_t, 10> sAwardPropId{};  // up to 10 award prop ids
  std::array<int32_t, 10> sAwardPropNum{};
  int32_t iAfterUnlockShotBet = 0;
};
WIRE_SIZE(NewTaskInfoNotice, 76);

// Type 90, from server (no native handler; the seat keeps the last one in `newTaskStatusNotice`).
struct NewTaskStatusNotice {
  uint8_t cMsgType = 0;
  uint16_t sNewTaskId = 0;
  uint8_t cTemp = 0;
  uint16_t sKillFishNum = 0;  // fish killed so far
};
WIRE_SIZE(NewTaskStatusNotice, 8);

// Union sub-type 65, to server.
struct NewerTaskAskReqDef {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 65;
  uint8_t cPos = 0;
  uint8_t cTmp = 0;
};
WIRE_SIZE(NewerTaskAskReqDef, 4);

// Union sub-type 65, from server: the running newcomer task.
struct NewerTaskAskResDef {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 65;
  uint8_t cPos = 0;
  uint8_t cResult = 0;  // 0 = a task is running (task id 0 = none)
  int32_t iTaskStep = 0;
  int32_t iTaskData = 0;  // progress
  int32_t iTaskID = 0;
  std::array<int32_t, 5> iTaskParams{};        // five task parameters (the first is the target)
  std::array<int32_t, 5> iTaskAwardPropIDs{};  // five award prop ids
  std::array<int32_t, 5> iTaskAwardPropNums{};
};
WIRE_SIZE(NewerTaskAskResDef, 76);

// Union sub-type 66, to server: claim the task's award.
struct NewerTaskCompReqDef {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 66;
  uint8_t cPos = 0;
  uint8_t cTmp = 0;
};
WIRE_SIZE(NewerTaskCompReqDef, 4);

// Union sub-type 66, from server: the award and the next task.
struct NewerTaskCompResDef {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 66;
  uint8_t cPos = 0;
  uint8_t cResult = 0;                         // 0 = award granted
  std::array<int32_t, 5> iTaskAwardPropIDs{};  // award prop ids of the finished task
  std::array<int32_t, 5> iTaskAwardPropNums{};
  int32_t iTaskStep = 0;  // next step
  int32_t iTaskData = 0;  // progress of the next task
  int32_t iNextTaskID = 0;
  std::array<int32_t, 5> iNextTaskParams{};  // its parameters
  std::array<int32_t, 5> iNextTaskAwardPropIDs{};
  std::array<int32_t, 5> iNextTaskAwardPropNums{};
};
WIRE_SIZE(NewerTaskCompResDef, 116);

// Union sub-type 67, from server.
struct NewerTaskUpdateNoticeDef {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 67;
  uint8_t cPos = 0;
  uint8_t cTmp = 0;
  int32_t iTaskData = 0;  // new progress
};
WIRE_SIZE(NewerTaskUpdateNoticeDef, 8);

// The types that carry the notices of the guide strip. They are our own: no native handler knows them, and a room
// script hands them on.
enum GuideTaskMsgType : int { UDP_GUIDE_TASK_BEGIN = 200, UDP_GUIDE_TASK_PROGRESS, UDP_GUIDE_TASK_ADD };

enum GuideTaskKind : int { GUIDE_TASK_NONE, GUIDE_TASK_CATCH_ANY, GUIDE_TASK_CATCH_KIND, GUIDE_TASK_UNLOCK_BET };

// `UDP_GUIDE_TASK_PROGRESS`, from server.
struct NewGuideTaskNotice {
  uint8_t cMsgType = 0;
  int32_t iTaskIndex = 0;     // guide task index
  int32_t iTaskProgress = 0;  // percent
  uint8_t cIfGetAward = 0;    // 1 = the award is granted
};
WIRE_SIZE(NewGuideTaskNotice, 16);

// `UDP_GUIDE_TASK_ADD`, from server: a further task waits for a free slot.
struct AddNewGuideTaskNotice {
  uint8_t cMsgType = 0;
  int32_t iPropId = 0;  // award prop id
  int32_t iPropNum = 0;
  uint8_t cTaskType = 0;      // task kind
  int32_t iKillFishType = 0;  // fish type to kill (server numbering, converted on receipt)
  int32_t iKillFishNum = 0;   // how many
};
WIRE_SIZE(AddNewGuideTaskNotice, 24);

// `UDP_GUIDE_TASK_BEGIN`, from server.
struct NewGuideTaskBeginNotice {
  uint8_t cMsgType = 0;
  std::array<int32_t, 5> iPropId{};  // five award prop ids
  std::array<int32_t, 5> iPropNum{};
  std::array<uint8_t, 5> cTaskType{};      // five task kinds
  std::array<int32_t, 5> iKillFishType{};  // five fish types
  std::array<int32_t, 5> iKillFishNum{};   // five kill counts
};
WIRE_SIZE(NewGuideTaskBeginNotice, 92);

// A daily task; the global state and the seat keep lists of them.
struct GameDailyTaskInfo {
  int32_t iTaskID = 0;
  int32_t iTaskType = 0;        // task kind
  int32_t iFishIDORPropID = 0;  // fish or prop of the task
  int32_t iNeedNum = 0;         // target count
  int32_t iProgressNum = 0;
};
WIRE_SIZE(GameDailyTaskInfo, 20);

// Union sub-type 51, from server, followed by `cCount` items (no native handler).
struct ActivityTaskUpdateNotice {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 51;
  uint8_t cPos = 0;
  uint8_t cCount = 0;  // number of `ActivityTaskUpdateItem` records that follow
};
WIRE_SIZE(ActivityTaskUpdateNotice, 4);

// List item of `ActivityTaskUpdateNotice`.
struct ActivityTaskUpdateItem {
  int16_t usActID = 0;     // activity id
  uint8_t ucActIndex = 0;  // task index in the activity
  uint8_t ucDataIndex = 0;
  int32_t uiDataAdd = 0;  // amount added
};
WIRE_SIZE(ActivityTaskUpdateItem, 8);
