#pragma once

#include <vector>

#include "engine/scene/GameObject.h"

// What the two kinds of running lights share. Each lamp is a pair of a lit and a dark picture.
namespace chaser_lights {

inline constexpr double kFirstStepSeconds = 0.1;

// Lights every `period`-th lamp from lamp `phase` on, and moves the phase on. A period of 0 lights that lamp alone.
inline void Advance(const std::vector<Ref<GameObject>>& lit, const std::vector<Ref<GameObject>>& dark, int period,
                    int& phase) {
  for (int lamp = 0; lamp < std::ssize(lit); ++lamp) {
    const bool isLit = (period == 0 ? lamp : lamp % period) == phase;
    lit[lamp]->SetActive(isLit);
    dark.at(lamp)->SetActive(!isLit);
  }
  if (++phase >= period) phase = 0;
}

}  // namespace chaser_lights
