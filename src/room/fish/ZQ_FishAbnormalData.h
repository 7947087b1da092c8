/*
 * Holds one ice colour table shared by all fish, and the size and radius limits of electric
 * effects; making an instance fills the table that the static lookup reads.
 */
#pragma once

#include <vector>

#include "engine/core/Maths.h"

// How iced and electrified fish look.
class ZQ_FishAbnormalData {
 public:
  struct IceColor {
    std::vector<int> fishTypes;
    Color color;
  };

  static constexpr float ELECTRIC_BIG_SIZE_MIN = 0.7f;
  static constexpr float ELECTRIC_BIG_SIZE_MAX = 1.0f;
  static constexpr float ELECTRIC_BIG_RADIUS = 0.6f;
  static constexpr float ELECTRIC_NORMAL_SIZE_MIN = 0.6f;
  static constexpr float ELECTRIC_NORMAL_SIZE_MAX = 1.0f;
  static constexpr float ELECTRIC_NORMAL_RADIUS = 0.4f;
  static constexpr float ELECTRIC_SMALL_SIZE_MIN = 0.3f;
  static constexpr float ELECTRIC_SMALL_SIZE_MAX = 0.7f;
  static constexpr float ELECTRIC_SMALL_RADIUS = 0.3f;

  static inline std::vector<IceColor> m_dicIceFishColor;  // empty until one of these has been made

  // Assigns the whole table afresh, so a second instance leaves the same rows and adds no
  // duplicates.
  ZQ_FishAbnormalData() { InitIceColor(); }
  void InitIceColor();
  static Color GetIceColor(int iFishType);
};
