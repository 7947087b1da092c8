#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Component.h"

class UILabel;
class UILaPaNumGroup;

// One label of a reel.
class UILaPaNum {
 public:
  static constexpr int kReadingSlot = 2;

  int spaceY = 95;
  int finalNum = -1;  // the digit to stop on, once it is known
  int canSlow = -1;   // 1 once the reel may stop

  // Keeps the label that it has.
  void Init(Ref<UILabel> Num, int iPosYIndex, int iCurNumV, UILaPaNumGroup& group);
  void showMe();
  void showOther();
  void realShow();
  void setFinalPos(int finalInt) { finalNum = finalInt; }
  // True when it has stopped the reel.
  bool update(float speed);
  // Settles on the slot at or above it.
  void gotoRightPos();

 private:
  Ref<UILabel> m_NumLab;
  int m_iStartPosY = 0;
  int iCurNum = 0;
  std::array<int, 5> m_iInitY{};  // the slots, from the top; it wraps between the first and the last
  UILaPaNumGroup* groupV = nullptr;
};

// One reel of four labels. The units and the tens stop hard; the hundreds and the thousands slow down and settle.
class UILaPaNumGroup : public Object {
 public:
  enum Place { kUnits, kTens, kHundreds, kThousands };

  int m_iShowNum = 0;
  int m_iGroupIndex = kUnits;

  void Init(GameObject& objGroup, int iIndex, int spaceY);
  void goToInit();
  void showAll();
  void showUpAndDown();
  void realShow();
  void ShowNum(int iShowNum);
  // One tick; true once it rests.
  bool UpdateTime();

  bool StopsHard() const { return m_iGroupIndex < kHundreds; }
  static int numBetween(int num1, int num2) { return (num1 < num2 ? num2 : num2 + 10) - num1; }
  static int getShowNum(int num) { return num < 10 ? num : num - 10; }
  // How many ticks longer it runs at full speed.
  int addDealyInt() const;
  int getNextNum() { return m_iCurNum = getShowNum(m_iCurNum + 1); }

 private:
  enum { kIdle = -1, kRolling, kStopped };

  float NextSpeed();
  float SlowedSpeed() const;

  std::vector<UILaPaNum> m_lisNum;
  int delayNum = 0;   // ticks until it starts
  int m_iCurNum = 9;  // the digit that entered last
  int totalFrame = 0;
  int isDone = kIdle;
  float speed = 5;
};

// Reveals a number of up to four digits as a fruit machine does. Below it stand the reels "part0" (the units) to
// "part3", each with the labels "0" to "3". Its owner calls `resetState`, and then `gotoNum`.
class UILapa : public Component {
 public:
  Action finishCb;
  int spaceY = 96;
  bool isTest = true;  // rolls random numbers for ever
  std::string labStr = "part";

  void Init();
  void resetPos() { Init(); }
  void resetState();
  // Shows its last four digits; a negative number counts as 0.
  void gotoNum(int num);
  void realShow();
  void testStartRoll();

  void delayShow();
  void delayShowOther();
  void realInit();
  void UpdateHandle();
  void allFinish();

  void Start() override { Init(); }

 private:
  std::vector<std::unique_ptr<UILaPaNumGroup>> labs;
  bool needUpdate = false;
};
