#pragma once

#include <string>
#include <vector>

// The JSON replies of the web server's mail pages. The client reads only the fields that come first in each record.

// The `ret` of a list that has no letters, and need have no `data`.
inline constexpr int kNoLetters = 2;

// A letter from the operator.
struct SystemDataItem {
  static constexpr int kNoAward = 0;
  static constexpr int kClaimable = 1;
  static constexpr int kClaimed = 2;  // as is any other status

  int id = 0;
  std::string logDate;
  std::string content;
  std::string awardId;  // these two are lists with commas, paired by position
  std::string awardNum;
  int awardStatus = kNoAward;

  std::string gainAwardTime;
  int msgType = 0;
  int status = 0;
  int reciveCarvelLevel = 0;
  int reciveBlueVip = 0;
  std::string reciveIconUrl;
  std::string reciveNickName;
  int reciveState = 0;
  int reciveUserId = 0;
  int reciveUserVIP = 0;
  int sendCarvelLevel = 0;
  int sendBlueVip = 0;
  std::string sendIconUrl;
  std::string sendNickName;
  int sendState = 0;
  int sendUserId = 0;
  int sendUserVIP = 0;
};

struct SystemData {
  int ret = 0;
  std::vector<SystemDataItem> data;

  std::string msg;
};

// The award for a place in a ranking. It has no id: a claim names its date, rank and kind.
struct AwardDataItem {
  enum Ranking { kPrizeMatch, kFreeMatch, kWeeklyChampion, kWorldBoss };

  static constexpr int kNoAward = -1;
  static constexpr int kClaimable = 0;
  static constexpr int kClaimed = 1;  // as is any other state
  // Two awards that are handed over outside the game.
  static constexpr int kFunCoins = 10001;
  static constexpr int kGiftCard = 10002;

  std::string rankDate;
  int rankNum = 0;
  int ifFree = 0;  // a `Ranking`, or any other number for a general award
  int awardId = 0;
  int awardNum = 0;
  int awardIsGet = kClaimable;

  int areaId = 0;
  std::string awardName;
  int blueDiamondLevel = 0;
  int blueVip = 0;
  int crId = 0;
  std::string entity;
  int gameLevel = 0;
  std::string iconUrl;
  std::string lastWeekDate;
  std::string nickName;
  std::string vvOpenID;
  int raceScore = 0;
  int userId = 0;
  std::string userName;
  int vipLevel = 0;
};

struct AwardData {
  int ret = 0;
  std::vector<AwardDataItem> data;

  std::string msg;
};

// The outcome of a claim.
struct AwardInfo {
  static constexpr int kRefused = 1;  // and above

  int ret = 0;
  std::string msg;
};
