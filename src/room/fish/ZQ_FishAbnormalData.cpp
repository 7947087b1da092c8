/*
 * Fills the table of ice colours by fish type and looks a type up in it, with one plain colour as
 * the fallback.
 */
#include "room/fish/ZQ_FishAbnormalData.h"

#include <algorithm>

#include "engine/reflect/Replaceable.h"

namespace {

constexpr Color kPlainIce = Color::Rgb(0x11d3e5);

}  // namespace

void ZQ_FishAbnormalData::InitIceColor() {
  REPLACEABLE(this);
  m_dicIceFishColor = {
      {{0, 14}, kPlainIce},
      {{6, 27}, Color::Rgb(0x1158e5)},
      {{1, 8, 10, 16, 22, 40, 63}, Color::Rgb(0x0041ff)},
      {{3, 4, 5, 12, 19, 21, 24, 26, 42, 46}, Color::Rgb(0x1135e5)},
      {{7, 9, 11, 20, 23, 25, 30, 36, 44, 45, 49}, Color::Rgb(0x005580)},
      {{28, 38, 41, 47}, Color::Rgb(0x1688e8)},
  };
}

Color ZQ_FishAbnormalData::GetIceColor(int iFishType) {
  REPLACEABLE(iFishType);
  // The first row that lists the type wins. Type 6 gets the second row's colour, type 2 is in no
  // row.
  for (const auto& [types, color] : m_dicIceFishColor) {
    if (std::ranges::count(types, iFishType) > 0) return color;
  }
  return kPlainIce;
}
