#pragma once

#include <cstdint>

// What a unit of the server's money is shown as in the current room: gold, or energy.
int64_t CurrencyFactor();
// An amount as the counters show it. In a match for points, that is the amount itself.
int64_t AsShown(int64_t amount);
