#include "app/motion/TimedLife.h"

#include "engine/core/Clock.h"

void TimedLife::Start() { fTimer = Clock::RealNow(); }

void TimedLife::Update() {
  if (Clock::RealNow() > fTimer + Life()) Expire();
}

void TimedDestruction::Expire() { gameObject->Destroy(); }

void TimedHiding::Rest() {
  fTimer = Clock::RealNow();
  SetEnabled(false);
}

void TimedHiding::Expire() {
  SetVisible(false);
  SetEnabled(false);
}
