#pragma once

#include <span>

#include "cards/holdem/rules/Terms.h"

namespace localserver::holdem {

// What a sound player raises on these cards, or 0. The round follows from the community cards that lie open.
int SoundRaise(const dzpk::HoleCards& own, std::span<const int8_t> community);

}  // namespace localserver::holdem
