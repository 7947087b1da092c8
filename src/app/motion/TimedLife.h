#pragma once

#include "engine/scene/Component.h"

// Ends its object's life some seconds of real time after its first frame. Each class below has the field that its users
// know: `fLife` or `m_fLife`.
class TimedLife : public Component {
 public:
  double fTimer = 0;  // when the life began

  void Start() override;

 protected:
  virtual float Life() const = 0;
  virtual void Expire() = 0;

 private:
  void Update() override;
};

class TimedDestruction : public TimedLife {
 protected:
  void Expire() override;
};

// Hides its object, and disables itself.
class TimedHiding : public TimedLife {
 public:
  // The life begins anew, but is watched only once the component is enabled again.
  void Rest();

 protected:
  void Expire() override;
};

namespace Framework::Components {

class AutoDestroy : public TimedDestruction {
 public:
  float m_fLife = 0;

 protected:
  float Life() const override { return m_fLife; }
};

class AutoDisappear : public TimedHiding {
 public:
  float m_fLife = 0;

 protected:
  float Life() const override { return m_fLife; }
};

}  // namespace Framework::Components

class NewAutoDestroy : public TimedDestruction {
 public:
  float fLife = 0;

 protected:
  float Life() const override { return fLife; }
};

namespace PokerUtil {

class AutoDestroy : public TimedDestruction {
 public:
  float fLife = 0;

 protected:
  float Life() const override { return fLife; }
};

class AutoDisappear : public TimedHiding {
 public:
  float fLife = 0;

 protected:
  float Life() const override { return fLife; }
};

}  // namespace PokerUtil
