/*
 * Rolls a label's number in two steps: StartNumScroll stores the request, and the next Update
 * turns it into a tween that writes each value through UpdateLabel.
 */
#include "cards/doudizhu/start/KXDDZ_NumScrollEffCtrl.h"

#include "engine/motion/Tweens.h"

void KXDDZ_NumScrollEffCtrl::Awake() {
  REPLACEABLE(this);
  if (!m_instace) m_instace = this;
}

void KXDDZ_NumScrollEffCtrl::Start() {
  REPLACEABLE(this);
  if (!lab) lab = gameObject->Get<UILabel>();
}

void KXDDZ_NumScrollEffCtrl::StartNumScroll(int64_t from, int64_t endNum, float seconds, Ref<UILabel> label) {
  REPLACEABLE(this, from, endNum, seconds, label);
  // A waiting or running roll on another label is about to be dropped, so that label gets its
  // final number now.
  if (lab != label && (isOpen || roll_)) UpdateLabel(overNum);
  roll_.Kill();
  startNum = from;
  overNum = endNum;
  time = seconds;
  lab = label;
  isOpen = true;
}

void KXDDZ_NumScrollEffCtrl::Update() {
  REPLACEABLE(this);
  if (!std::exchange(isOpen, false)) return;
  roll_ = Tweens::Integer(startNum, overNum, time, {this, &KXDDZ_NumScrollEffCtrl::UpdateLabel});
}

void KXDDZ_NumScrollEffCtrl::UpdateLabel(int64_t value) {
  REPLACEABLE(this, value);
  if (!lab) return Log::Info("Label is Null!");
  lab->SetText(value);
}
