#pragma once

#include "room/fish/entity/StandingFish.h"

// His kill opens a game of cards.
class GhostKing : public StandingFish {
 public:
  GhostKing();
};
