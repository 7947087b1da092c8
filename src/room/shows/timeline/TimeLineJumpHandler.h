#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Component.h"

class TimelinePlayer;

// Decides at the end of a section whether play may move on.
class JumpCondition {
 public:
  virtual ~JumpCondition() = default;
  virtual void ResetState() = 0;
  virtual bool CheckCondition() = 0;
};

// Lets its section play `Count` + 1 times.
class JumpCount : public JumpCondition {
 public:
  int Count = 0;

  explicit JumpCount(int count = 0) : Count(count) {}
  void ResetState() override { _count = 0; }
  bool CheckCondition() override;

 private:
  int _count = 0;
};

// Asks a function. One that is missing or fails lets play move on.
class JumpAction : public JumpCondition {
 public:
  Callback<bool()> jumpAct;
  Action resetAct;

  void ResetState() override;
  bool CheckCondition() override;
};

// One entry of the running order: a section, which repeats until all of its conditions hold.
struct JumpData {
  std::string JumpName;
  std::vector<std::shared_ptr<JumpCondition>> Condition;

  static JumpData Counted(std::string name, int count = 0);
};

struct JumpClipData {
  std::string JumpName;  // stays empty: the key of the map says it
  double StartTime = 0;
  double EndTime = 0;
  double Duration = 0;
};

// Stands beside a timeline player, and holds the order in which the sections of its jump track play. A new order counts
// from the start once the player has rebuilt its graph. After the last entry the timeline plays on.
class TimeLineJumpHandler : public Component {
 public:
  int CurrentIndex = 0;
  std::map<std::string, JumpClipData> JumpClipDataDic;

  TimeLineJumpHandler& AddJumpData(JumpData data);
  TimeLineJumpHandler& AddJumpClip(std::string name) { return AddJumpData({std::move(name)}); }
  TimeLineJumpHandler& AddJumpCount(std::string name, int count);
  TimeLineJumpHandler& AddJumpAction(std::string name, Callback<bool()> jumpAct, Action resetAct);
  void ClearJumpData() { _jumpDataList.clear(); }
  // Ignores an index outside the list, for which the next three throw.
  void ClearJumpDataByIndex(int index);
  void RemoveAtIndex(int index);
  JumpData GetJumpDataAtIndex(int index) const { return _jumpDataList.at(index); }
  void ChangeJumpNameAtIndex(int index, std::string name) { _jumpDataList.at(index).JumpName = std::move(name); }
  int GetJumpDataNum() const { return _jumpDataList.size(); }
  void OverrideJumpDataList(std::vector<JumpData> list) { _jumpDataList = std::move(list); }
  std::vector<JumpData>& GetJumpDataList() { return _jumpDataList; }
  void RefreshJumpInfo();

  void Awake() override;

 private:
  std::vector<JumpData> _jumpDataList;
  Ref<TimelinePlayer> _director;
};
