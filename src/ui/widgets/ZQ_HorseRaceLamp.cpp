/*
 * Collects numbered pairs of lit and dark children and moves the light along them by a repeating
 * timer. `OnEnable` starts the timer, and a step that finds the object hidden cancels it.
 */
#include "ui/widgets/ZQ_HorseRaceLamp.h"

#include "engine/reflect/Replaceable.h"
#include "ui/widgets/ChaserLights.h"

void ZQ_HorseRaceLamp::Start() {
  REPLACEABLE(this);
  m_lisLightObj.clear();  // a copy of a running lamp comes with its lists
  m_lisDarkObj.clear();
  for (int i = 0; i < max_light; ++i) {
    const Ref<GameObject> light = gameObject->Find(light_spr_name + std::to_string(i));
    const Ref<GameObject> dark = gameObject->Find(dark_spr_name + std::to_string(i));
    // The first number without a whole pair ends the search, so equal indexes in both lists stay
    // one lamp.
    if (!light || !dark) return;
    m_lisLightObj.push_back(light);
    m_lisDarkObj.push_back(dark);
  }
}

void ZQ_HorseRaceLamp::OnEnable() {
  REPLACEABLE(this);
  if (run_time <= 0) return;
  CancelLater(&ZQ_HorseRaceLamp::RaceLamp);
  Repeat(&ZQ_HorseRaceLamp::RaceLamp, chaser_lights::kFirstStepSeconds, run_time);
}

void ZQ_HorseRaceLamp::RaceLamp() {
  REPLACEABLE(this);
  // A hidden parent counts too.
  if (!gameObject->ActiveInHierarchy()) return CancelLater(&ZQ_HorseRaceLamp::RaceLamp);
  // A spacing below 1 is taken as 1.
  chaser_lights::Advance(m_lisLightObj, m_lisDarkObj, std::max(space_num, 1), m_iIndex);
}
