#pragma once

class KXDDZ_Define {
 public:
  static constexpr int BASE_CARD_NUM = 4;  // in a wildcard room; a plain one has 3
  static constexpr int PLAYER_CARD_NUM = 17;
  static constexpr int PLAYER_CARD_LZ_MAX = 21;  // the landlord's hand in a wildcard room
  static constexpr int PLAYER_CARD_PT_MAX = 20;  // and in a plain one
  static constexpr int CARD_NONE = 255;          // an empty place among card bytes
};
