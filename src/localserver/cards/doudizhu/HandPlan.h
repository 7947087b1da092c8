#pragma once

#include "localserver/cards/doudizhu/Round.h"

// How a computer player sees its hand: split into the plays that get rid of it most easily.
namespace localserver::doudizhu {

// How hard the hand is to play out. A low single adds about 100, and a play that wins the lead back takes some off.
int BurdenOf(const Cards& hand);

// Legal plays that together are the hand, but for a wildcard that is kept apart for answers.
using Plan = std::vector<Cards>;

// The easiest first. A hand with the wildcard has one for each card that it may stand for, and one that keeps it apart.
std::vector<Plan> PlansOf(const Cards& hand);

}  // namespace localserver::doudizhu
