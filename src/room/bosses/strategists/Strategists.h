#pragma once

#include "room/fish/entity/StandingFish.h"

class StandingStrategist : public StandingFish {
 protected:
  StandingStrategist();
};

// Of water; a script shows his win.
class ShuiZhuGe : public StandingStrategist {};
// Of thunder; see `LeiZhuGeGameplay`.
class LeiZhuGe : public StandingStrategist {};
