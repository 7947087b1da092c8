#pragma once

#include <optional>
#include <vector>

struct NewWeekTaskConfig;

// What the task page reads of a task, of the day or of the week.
struct INewTaskMsg {
  int taskId = 0;
  int taskState = 0;
  int taskProgress = 0;

  bool IsClaimed() const { return taskState == 1; }
};

// The tasks of the day or of the week, as the replies have left them in the global state. Numbers that are missing
// there are 0, and a goal of 0 is reached.
class TaskList {
 public:
  static constexpr int kBoxes = 4;

  explicit TaskList(bool isWeekly) : isWeekly_(isWeekly) {}

  int Points() const;
  int OpenedBoxes() const;
  int PointsForBox(int box) const;
  // The next box, when the points suffice for it; else -1.
  int BoxToOpen() const;

  // In the order of the server, whose requests count them by it.
  std::vector<INewTaskMsg> All() const;
  std::optional<INewTaskMsg> Find(int taskId) const;
  // Null when the task has none.
  const NewWeekTaskConfig* ConfigOf(int taskId) const;
  // How many awards wait: those of the tasks that `isShown`, and the next box.
  template <class IsShown>
  int CountClaimable(const IsShown& isShown) const {
    int count = BoxToOpen() >= 0;
    for (const INewTaskMsg& task : All()) {
      if (isShown(task)) count += !task.IsClaimed() && task.taskProgress >= GoalOf(*ConfigOf(task.taskId));
    }
    return count;
  }

  static int GoalOf(const NewWeekTaskConfig& config);
  static int ParameterOf(const NewWeekTaskConfig& config);
  // How much of its goal is reached, up to 1.
  static float ShareOf(const NewWeekTaskConfig& config, const INewTaskMsg& task);

 private:
  bool isWeekly_;
};
