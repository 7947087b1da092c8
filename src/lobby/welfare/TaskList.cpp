/*
 * Reads points, boxes, tasks and configs of the day or the week from the global state, as
 * isWeekly_ says. It keeps no copy, so a TaskList made before a reply sees the new numbers after
 * it.
 */
#include "lobby/welfare/TaskList.h"

#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"

using Global = ZQ_GlobalData;

namespace {

// Boxes are configs like the tasks: box 0 has id 100, box 3 has 103, and their goal is the points
// they need.
constexpr int kFirstBoxId = 100;

int NumberAt(const std::vector<int>& numbers, size_t place) { return place < numbers.size() ? numbers[place] : 0; }

std::vector<INewTaskMsg> Read(const auto& tasks) {
  std::vector<INewTaskMsg> read;
  for (const auto& task : tasks) read.push_back({task.iTaskId, task.iTaskState, task.iTaskProgress});
  return read;
}

}  // namespace

int TaskList::Points() const {
  if (isWeekly_) return Global::newWeekTaskInfo ? Global::newWeekTaskInfo->iActivityPoint : 0;
  return Global::newDailyTaskInfo ? Global::newDailyTaskInfo->iActivityPoint : 0;
}

int TaskList::OpenedBoxes() const {
  if (isWeekly_) return Global::newWeekTaskInfo ? Global::newWeekTaskInfo->iBoxIndex : 0;
  return Global::newDailyTaskInfo ? Global::newDailyTaskInfo->iBoxIndex : 0;
}

int TaskList::PointsForBox(int box) const {
  const NewWeekTaskConfig* config = ConfigOf(kFirstBoxId + box);
  return config ? GoalOf(*config) : 0;
}

int TaskList::BoxToOpen() const {
  // The number of opened boxes is also the index of the next one. A negative number starts at box
  // 0, and a box without a config is passed over.
  for (int box = std::max(OpenedBoxes(), 0); box < kBoxes; ++box) {
    if (ConfigOf(kFirstBoxId + box) && Points() >= PointsForBox(box)) return box;
  }
  return -1;
}

std::vector<INewTaskMsg> TaskList::All() const {
  return isWeekly_ ? Read(Global::newWeekTasks) : Read(Global::newDailyTasks);
}

std::optional<INewTaskMsg> TaskList::Find(int taskId) const {
  for (const INewTaskMsg& task : All()) {
    if (task.taskId == taskId) return task;
  }
  return std::nullopt;
}

const NewWeekTaskConfig* TaskList::ConfigOf(int taskId) const {
  if (isWeekly_) return Global::g_dicNewWeekTaskConfig.Find(taskId);
  return Global::g_dicNewDailyTaskConfig.Find(taskId);
}

int TaskList::GoalOf(const NewWeekTaskConfig& config) { return NumberAt(config.taskDetail, 0); }
int TaskList::ParameterOf(const NewWeekTaskConfig& config) { return NumberAt(config.taskDetail, 1); }

float TaskList::ShareOf(const NewWeekTaskConfig& config, const INewTaskMsg& task) {
  const int goal = GoalOf(config);
  // The cast keeps the division from being one of integers: 3 of 4 gives 0.75, and 5 of 4 is cut
  // to 1. A goal of 0 must not be divided by.
  return goal <= 0 ? 1 : std::min(static_cast<float>(task.taskProgress) / goal, 1.0f);
}
