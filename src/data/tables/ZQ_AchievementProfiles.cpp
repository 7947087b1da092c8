/*
 * Answers lookups in the achievement table and in the table of point steps. Once a table has been
 * read, its LoadContentEnd indexes the rows by key, and the achievement one also groups item ids
 * and data indexes by main group and sub-group. The static lookups read these shared maps, which
 * are empty before the load. Id lists and GetDataIndex use the nested maps, names and GetAchInfo
 * scan the rows through FirstRow, and the step getters go through StepRow.
 */
#include "data/tables/ZQ_AchievementProfiles.h"

#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kAchievementProp = 49999;
constexpr int kOverviewGroup = 0;

// The first row of that group. A sub-group or item that isn't given matches any row.
std::shared_ptr<AchievementInfoItem> FirstRow(int mainGroup, std::optional<int> subGroup = {},
                                              std::optional<int> item = {}) {
  for (const auto& [dataIndex, row] : ZQ_AchievementProfiles::m_dicAchievementInfoItem) {
    // Only an empty optional works as a wildcard; a passed 0 is compared as an id like other
    // numbers.
    if (row->mainGroupId == mainGroup && (!subGroup || row->subGroupId == subGroup) && (!item || row->itemId == item)) {
      return row;
    }
  }
  return nullptr;
}

std::shared_ptr<AchievementStepInfoItem> StepRow(int stepId) {
  return FindRecord(ZQ_AchievementStepInfoProfiles::m_dicAchievementStepInfoItem, stepId);
}

// The member pointer chooses which list of the step is copied. An unknown step gives nullopt,
// while a known step with an empty list gives an empty vector, so a caller can tell the two apart.
std::optional<std::vector<StringVariable>> StepItems(int stepId, StringList AchievementStepInfoItem::*list) {
  const auto step = StepRow(stepId);
  return step ? std::optional(((*step).*list).variables) : std::nullopt;
}

}  // namespace

void ZQ_AchievementProfiles::LoadContentEnd() {
  REPLACEABLE(this);
  m_dicAchievementInfoItem = IndexBy(mValues, &AchievementInfoItem::dataIndex, "achievementInfo");
  // The nested maps are static and outlive a load, so they are emptied first; otherwise ids of an
  // earlier table would stay in the lists.
  m_dicItemIds.clear();
  m_dicDataIndexIds.clear();
  for (const auto& [dataIndex, row] : m_dicAchievementInfoItem) {
    // A second row with the same three ids isn't new, so its item id isn't listed twice.
    const bool isNew = m_dicDataIndexIds[row->mainGroupId][row->subGroupId].Add(row->itemId, dataIndex);
    if (isNew) m_dicItemIds[row->mainGroupId][row->subGroupId].push_back(row->itemId);
  }
}

bool ZQ_AchievementProfiles::IsAchievementId(int id) {
  REPLACEABLE(id);
  return id == kAchievementProp;
}

std::vector<int> ZQ_AchievementProfiles::GetMainGroupIds() {
  REPLACEABLE();
  return KeysOf(m_dicItemIds);
}

std::optional<std::vector<int>> ZQ_AchievementProfiles::GetSubGroupIds(int mainGroup) {
  REPLACEABLE(mainGroup);
  if (!m_dicItemIds.contains(mainGroup)) return std::nullopt;
  std::vector<int> ids = KeysOf(m_dicItemIds.at(mainGroup));
  // This sorts a copy. Main groups and items are handed out unsorted, items in the order in which
  // the load met them.
  std::ranges::sort(ids);
  return ids;
}

std::optional<std::vector<int>> ZQ_AchievementProfiles::GetItemIds(int mainGroup, int subGroup) {
  REPLACEABLE(mainGroup, subGroup);
  const auto* subGroups = m_dicItemIds.Find(mainGroup);
  // A known main group without this sub-group also gives nullopt, not an empty list.
  if (!subGroups || !subGroups->contains(subGroup)) return std::nullopt;
  return subGroups->at(subGroup);
}

std::string ZQ_AchievementProfiles::GetMainGroupName(int mainGroup) {
  REPLACEABLE(mainGroup);
  // Group 0 has a fixed title and needs no row in the table; another group takes its name from its
  // first row.
  return mainGroup == kOverviewGroup ? "总览" : FieldOr(FirstRow(mainGroup), &AchievementInfoItem::mainGroupName);
}

std::string ZQ_AchievementProfiles::GetSubGroupName(int mainGroup, int subGroup) {
  REPLACEABLE(mainGroup, subGroup);
  return FieldOr(FirstRow(mainGroup, subGroup), &AchievementInfoItem::subGroupName);
}

std::shared_ptr<AchievementInfoItem> ZQ_AchievementProfiles::GetAchInfo(int mainGroup, int subGroup, int item) {
  REPLACEABLE(mainGroup, subGroup, item);
  return FirstRow(mainGroup, subGroup, item);
}

std::shared_ptr<AchievementInfoItem> ZQ_AchievementProfiles::GetAchInfoByDataIndex(int dataIndex) {
  REPLACEABLE(dataIndex);
  return FindRecord(m_dicAchievementInfoItem, dataIndex);
}

int ZQ_AchievementProfiles::GetDataIndex(int mainGroup, int subGroup, int item) {
  REPLACEABLE(mainGroup, subGroup, item);
  // Goes down one level at a time and passes a null pointer on, so a missing main group, sub-group
  // or item ends in 0.
  const auto* subGroups = m_dicDataIndexIds.Find(mainGroup);
  const auto* items = subGroups ? subGroups->Find(subGroup) : nullptr;
  const int* dataIndex = items ? items->Find(item) : nullptr;
  return dataIndex ? *dataIndex : 0;
}

void ZQ_AchievementStepInfoProfiles::LoadContentEnd() {
  REPLACEABLE(this);
  m_dicAchievementStepInfoItem = IndexBy(mValues, &AchievementStepInfoItem::stepId, "achievementStepInfo");
}

int ZQ_AchievementStepInfoProfiles::GetStepNum() {
  REPLACEABLE();
  return m_dicAchievementStepInfoItem.size();
}

int ZQ_AchievementStepInfoProfiles::GetStepId(int points) {
  REPLACEABLE(points);
  for (const auto& [id, step] : m_dicAchievementStepInfoItem) {
    // Neighbours are looked up by id, so the ids must run without gaps and the points must rise
    // with them.
    const auto previous = StepRow(id - 1);
    // With steps 1, 2 and 3 at 10, 30 and 60 points, 30 points give step 2, as 30 reaches 30 and
    // step 1 has less. 31 points give step 3. 100 points also give step 3, since it is below 100
    // but no step 4 follows. 0 points give step 1, which has no previous step.
    const bool fits = step->stepPoint >= points ? !previous || previous->stepPoint < points : !StepRow(id + 1);
    if (fits) return id;
  }
  // With gapless ids and rising points, only an empty table gets here.
  return 0;
}

int ZQ_AchievementStepInfoProfiles::GetStepPoint(int stepId) {
  REPLACEABLE(stepId);
  return FieldOr(StepRow(stepId), &AchievementStepInfoItem::stepPoint);
}

int ZQ_AchievementStepInfoProfiles::GetAwardDesType(int stepId) {
  REPLACEABLE(stepId);
  return FieldOr(StepRow(stepId), &AchievementStepInfoItem::awardDesType);
}

std::optional<std::vector<StringVariable>> ZQ_AchievementStepInfoProfiles::GetAwardId(int stepId) {
  REPLACEABLE(stepId);
  return StepItems(stepId, &AchievementStepInfoItem::awardId);
}

std::optional<std::vector<StringVariable>> ZQ_AchievementStepInfoProfiles::GetAwardNum(int stepId) {
  REPLACEABLE(stepId);
  return StepItems(stepId, &AchievementStepInfoItem::awardNum);
}

std::optional<std::vector<StringVariable>> ZQ_AchievementStepInfoProfiles::GetAwardDes1(int stepId) {
  REPLACEABLE(stepId);
  return StepItems(stepId, &AchievementStepInfoItem::awardDes1);
}

std::optional<std::vector<StringVariable>> ZQ_AchievementStepInfoProfiles::GetAwardDes2(int stepId) {
  REPLACEABLE(stepId);
  return StepItems(stepId, &AchievementStepInfoItem::awardDes2);
}
