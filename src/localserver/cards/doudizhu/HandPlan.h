#pragma once

#include "localserver/cards/doudizhu/Round.h"

// How a computer player sees its hand: split into the plays that get rid of it most easily.
namespace localserver::doudizhu {

// How hard the hand is to play out. A low single adds about 100, and a play that wins the lead back takes some off.
int BurdenOf(const Cards& hand);

// Legal plays that together are the hand. The wildcard is kept apart for answers, and is in none of them.
std::vector<Cards> PlanOf(const Cards& hand);

}  // namespace localserver::doudizhu
