#pragma once

#include <vector>

#include "engine/scene/Component.h"

// Components that stage an effect: they show or hide their object some scaled time after it became active.

// Hides its object in its first frame and shows it after the delay. Every later activation replays that, in the way of
// the derived class.
class DelayBase : public Component {
 public:
  static constexpr double kMoment = 0.01;

  float delayTime = 1;
  bool m_bFlag = false;  // the last delay is over, so the next activation starts another

  void Stop();
  virtual void DelayFunc();
  void ScheduleDelayFunc() { Later(&DelayBase::DelayFunc, delayTime); }
  // Hides it, and shows it after the delay.
  void InvokeDelayFunc1();

  void Start() override { InvokeDelayFunc1(); }
  void OnEnable() override;

 protected:
  virtual void Replay() { Later(&DelayBase::InvokeDelayFunc1, kMoment); }
};

namespace Framework::Components {

// Hides again at once.
class Delay : public DelayBase {
 protected:
  void Replay() override;
};

}  // namespace Framework::Components

namespace Common::Util {

// Hides again a moment after the activation.
class Delay : public DelayBase {
 public:
  Routine InvokeDelayFunc();
};

// Hides again at once.
class DelayNew : public DelayBase {
 protected:
  void Replay() override { InvokeDelayFunc1(); }
};

// A link of a chain: its followers start their delays when it appears. Only the head starts by itself.
class DelayAfter : public DelayBase {
 public:
  bool bFirstOpen = false;
  std::vector<Ref<DelayAfter>> delayAfters;

  // Its followers too.
  void Hide();
  void DelayFunc() override;

  void Start() override;
  void OnEnable() override;

 private:
  bool hiding_ = false;  // a chain may be a ring
};

// The other way round: hides its object the delay after each appearance.
class DelayHide : public DelayBase {
 public:
  void DelayFunc() override;
  void InvokeDelayFunc() { ScheduleDelayFunc(); }

  void Start() override { InvokeDelayFunc(); }

 protected:
  void Replay() override { Later(&DelayHide::InvokeDelayFunc, kMoment); }
};

// Delays every appearance but the first.
class DelayObject : public Component {
 public:
  float DelayTime = 1;
  bool m_bNeedDelay = false;

  void Start() override { m_bNeedDelay = true; }
  void OnEnable() override;

 private:
  void DelayShow();
  void DelayFunc();
};

// Delays the first appearance only, and then switches on everything below it.
class Simple_Delay : public Component {
 public:
  float delayTime = 1;

  void DelayFunc() { SetTreeActive(true); }

  void Start() override;

 private:
  void SetTreeActive(bool active);
};

// Cuts short the delays that were active on and below its object when it was made.
class DelayController : public Component {
 public:
  std::vector<Ref<DelayNew>> delayNews;
  std::vector<Ref<Delay>> delays;

  void StopDelay();

  void Awake() override;
};

}  // namespace Common::Util
