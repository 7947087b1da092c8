#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/ActivityRecords.h"
#include "net/records/lobby/ServerRecords.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/room/MissionRecords.h"

// The records in the global state: those that came over the wire, above, and those parsed from texts, below.

struct NewWeekTaskConfig {
  int iTaskId = 0;
  int iTaskType = 0;
  int iActivityPoint = 0;
  std::vector<int> taskDetail;
  std::vector<int> propIds;
  std::vector<int> propNums;
};

struct NewDailyTaskConfig : NewWeekTaskConfig {};

struct NewPlayerActivityConfig {
  int iActivityId = 0;
  std::vector<int> activityNum;
  std::vector<std::string> propsId;
  std::vector<std::string> propsNum;
  std::vector<int> configParams;
};

struct SuperTaskInfo {
  int iTaskId = 0;
  int progress = 0;
  int isTodayTask = 0;
};

struct SuperTaskConfig {
  int iTaskId = 0;
  int iTaskType = 0;
  int iTaskDetail_0 = 0;
  int iTaskDetail_1 = 0;
  int iAwardId = 0;
  int iAwardNum = 0;
};

struct LuckyItemInfoDetail {
  int itemId = 0;
  int isSold = 0;
};

// One friend. Four texts fill it, and a number is 0 until its text has come.
struct FriendInfoDetail {
  int iUserId = 0;
  std::string szOpenId;
  std::string szNickName;
  std::string szIconUrl;
  int64_t iMoney = 0;
  int iLevel = 0;
  int iVipLevel = 0;
  int iAquariumLevel = 0;
  int iCharm = 0;
  int iOperationTimes = 0;  // how often the player has helped in this friend's aquarium
};
