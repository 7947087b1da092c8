#pragma once

#include <array>

// What the mech warrior's holds contain.
namespace mech_treasures {

inline constexpr std::array kPoints{50, 80, 100, 150, 200, 300, 500};  // of the treasures, which are numbered from 1
inline constexpr int kCellPoints = 50;                                 // of an energy cell

}  // namespace mech_treasures
