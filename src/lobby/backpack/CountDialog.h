#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;

// A dialog in which a player chooses how many pieces of a prop are meant.
class CountDialog : public PopUpPanel {
 public:
  int m_iPropChangeNum = 1;  // what one press changes
  int m_iMinProp = 1;
  int m_iCurPropNum = 1;
  int m_iMaxPropNum = 0;
  int m_iGoodsID = 0;

 protected:
  // Keeps the count within its limits, of which the upper wins, and turns off the button that would leave them.
  void SetCount(int count, UIButton& fewer, UIButton& more);
};

// Counts with each click, and goes on while a button is held.
class StepDialog : public CountDialog {
 public:
  virtual void AddPropNum(int num) = 0;
  void Update() override;

 protected:
  // False for any other button.
  bool CountClick(const GameObject& pressed);
  virtual const UIButton& Fewer() const = 0;
  virtual const UIButton& More() const = 0;

 private:
  double nextStep_ = 0;  // of a button that is held
  int stepsHeld_ = 0;
};
