#pragma once

#include "room/fish/entity/ComponentFish.h"

// A boss that stands at one place, and comes and goes with clips of its own.
class StandingFish : public DefaultFishEntity {
 protected:
  StandingFish(Vec3 place, Vec3 angles);

  const FishComponents& GetFishComponents() override;
  DefaultFishStateDefine GetStateDefine() override;

 private:
  FishComponents _fishComponents;
};
