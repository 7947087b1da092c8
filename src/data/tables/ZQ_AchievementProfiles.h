#pragma once

#include "data/tables/StringList.h"
#include "data/tables/TConfigList.h"

// One achievement. Its lists hold an item for each of its grades.
struct AchievementInfoItem : ConfigRowAutoParse {
  int mainGroupId = 0;
  int subGroupId = 0;
  int itemId = 0;
  int type = 0;
  int dataIndex = 0;  // its key
  StringList point;
  StringList targetNum;
  StringList awardId;
  StringList awardNum;
  StringList des;
  std::string mainGroupName;
  std::string subGroupName;
  std::string name;
};

// What is awarded for reaching so many achievement points.
struct AchievementStepInfoItem : ConfigRowAutoParse {
  int stepId = 0;  // neighbouring steps have neighbouring ids
  int stepPoint = 0;
  StringList awardId;
  StringList awardNum;
  int awardDesType = 0;
  StringList awardDes1;
  StringList awardDes2;
};

// The achievements, in main groups and sub-groups. What isn't in the table gives null, 0 or the empty text.
class ZQ_AchievementProfiles : public TConfigList<AchievementInfoItem> {
 public:
  static inline RecordMap<int, AchievementInfoItem> m_dicAchievementInfoItem;  // by data index
  static inline OrderedMap<int, OrderedMap<int, std::vector<int>>> m_dicItemIds;
  static inline OrderedMap<int, OrderedMap<int, OrderedMap<int, int>>> m_dicDataIndexIds;

  static bool IsAchievementId(int id);  // of a prop

  static std::vector<int> GetMainGroupIds();
  static std::optional<std::vector<int>> GetSubGroupIds(int mainGroup);  // ascending
  static std::optional<std::vector<int>> GetItemIds(int mainGroup, int subGroup);
  static std::string GetMainGroupName(int mainGroup);
  static std::string GetSubGroupName(int mainGroup, int subGroup);
  static std::shared_ptr<AchievementInfoItem> GetAchInfo(int mainGroup, int subGroup, int item);
  static std::shared_ptr<AchievementInfoItem> GetAchInfoByDataIndex(int dataIndex);
  static int GetDataIndex(int mainGroup, int subGroup, int item);

 protected:
  void LoadContentEnd() override;
};

class ZQ_AchievementStepInfoProfiles : public TConfigList<AchievementStepInfoItem> {
 public:
  static inline RecordMap<int, AchievementStepInfoItem> m_dicAchievementStepInfoItem;

  static int GetStepNum();
  // The lowest step that these points haven't passed, else the highest.
  static int GetStepId(int points);
  static int GetStepPoint(int stepId);
  static int GetAwardDesType(int stepId);
  static std::optional<std::vector<StringVariable>> GetAwardId(int stepId);
  static std::optional<std::vector<StringVariable>> GetAwardNum(int stepId);
  static std::optional<std::vector<StringVariable>> GetAwardDes1(int stepId);
  static std::optional<std::vector<StringVariable>> GetAwardDes2(int stepId);

 protected:
  void LoadContentEnd() override;
};
