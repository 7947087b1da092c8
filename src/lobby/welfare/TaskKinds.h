#pragma once

#include <cstdint>
#include <string>

#include "net/records/lobby/TaskKind.h"

struct NewWeekTaskConfig;

// What the task page knows of a kind of task. The script "LL_TaskFuncs" may know more, and may say it otherwise.
struct TaskKindInfo {
  int kind;
  const char* ofTheDay;   // its text: {0} stands for the goal, {1} for the detail
  const char* ofTheWeek;  // null for the same
  std::string (*detail)(int number);
  const char* tag;    // its picture
  void (*goThere)();  // to where it is done; null leaves that to the script

  // Of an unknown kind, null.
  static const TaskKindInfo* Find(int kind);
  std::string Describe(const NewWeekTaskConfig& config, bool isWeekly) const;
};

// What one of its goal's units is worth on the screen.
int64_t UnitOfTask(int kind);
