#pragma once

#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "engine/scene/Component.h"

class UILabel;

// A short strip of labels, "lab_0" and on, that rolls downward through a ring of entries. The reading line is y = 0.
class LabelStrip : public Component {
 public:
  int labNums = 4;
  std::string labStr = "lab_";
  std::vector<Ref<UILabel>> labs;
  int INIT_Y = 36;        // the spacing
  int MAX_Y = 72;         // a label that falls this far below the line goes to the top
  bool isNumAuto = true;  // the entries are the numbers from `startNum` to `endNum`, rather than `items`
  int startNum = 0;
  int endNum = 9;
  std::vector<Value> items;
  std::string strTag;  // stands before every entry
  int curMaxNum = 0;   // the entry at the top
  int target = -1;
  Action finishCb;
  bool isTest = false;  // rolls once by itself

  void Init();
  // Puts the first entry on the reading line.
  virtual void resetPos();
  void setShowItems(const std::vector<Value>& arr);
  std::string getShowText(int index) const;
  void addNum();
  void cutNum();
  Ref<UILabel> getUILabelByText(const std::string& text) const;

  void Start() override { Init(); }

 protected:
  LabelStrip() = default;

  int FirstEntry() const { return isNumAuto ? startNum : 0; }
  int LastEntry() const { return isNumAuto ? endNum : static_cast<int>(items.size()) - 1; }
  void FitWrapLimit() { MAX_Y = INIT_Y * (labNums / 2); }
  // Gives its new y.
  float Move(UILabel& label, int speed);
  virtual void ScheduleDemonstration() = 0;

 private:
  bool needInit = true;
};

// Rolls fast until it is told its target, then slows down and stops on it.
class LottLabScrollUtil : public LabelStrip {
 public:
  enum { kIdle = -1, kFast, kSlow, kCreeping, kStopping };

  int state = kIdle;
  int FAST_SPEED = 5;  // all three in units a tick
  int SLOW_SPEED = 3;
  int AMONST_HERE = 1;
  bool needJump = false;     // overshoots, and jumps back
  float jumpNum = 0.2f;      // the seconds of the jump
  float jumpPersent = 0.4f;  // the overshoot, as a share of the spacing

  void startRoll(float delay);
  void toTarget(int targetTemp, Action cb, float targetDelay);
  void delayToTarget() { state = kSlow; }
  void timeUpdate();
  void setPos(UILabel& lab, int speed);
  void finish();
  void testStartRoll() { startRoll(0.2f); }
  void testToTarget() { toTarget(6, nullptr, 0); }

 private:
  void ScheduleDemonstration() override;
  void Settle();

  bool finished = false;
  float needFix = 0;  // where the target stood when the stop was decided
};

// Rolls a distance that ends on its target, gathering speed and braking, with a tick for each entry. The distance
// counts from the layout of `resetPos`. The target's label is hidden at the end.
class UIAddSpeedRoller : public LabelStrip {
 public:
  enum { kNoRoll, kRolling, kEnded };
  static constexpr int MAX_SPEED = 42;
  static constexpr int SLOW_FLAG = MAX_SPEED * (MAX_SPEED + 1) / 2;  // the way that braking takes
  static constexpr int ADD_SPPED = 3;

  int iDistance = 0;
  int iSpeed = 0;
  bool bMoving = false;

  void resetPos() override;
  // Throws without entries or spacing.
  void toTarget(int iIndex, int iIsSpecial, Action cb);
  int UpdateTime();
  int getTotalNums() const { return LastEntry() - FirstEntry() + 1; }
  void CheckRollingMusic(int speed);
  void testToTarget() { toTarget(6, 1, nullptr); }

 private:
  void ScheduleDemonstration() override;
  int BrakedSpeed() const;
  void End();

  int iTempRollerAngel = 0;  // rolled since the last tick sound
};
