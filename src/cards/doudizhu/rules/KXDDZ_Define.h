#pragma once

#include <string>

class KXDDZ_Define {
 public:
  static constexpr int BASE_CARD_NUM = 4;  // in a wildcard room; a plain one has 3
  static constexpr int PLAYER_CARD_NUM = 17;
  static constexpr int PLAYER_CARD_LZ_MAX = 21;  // the landlord's hand in a wildcard room
  static constexpr int PLAYER_CARD_PT_MAX = 20;  // and in a plain one
  static constexpr int CARD_NONE = 255;          // an empty place among card bytes

  // The pictures of a card's parts. A "head name" is followed by a number.
  static inline const std::string NORMAL_BCARDBACK_SPRNAME = "zvddz_card_bg";
  static inline const std::string MAGIC_BCARDBACK_SPRNAME = "zvddz_card28";
  static inline const std::string COMMON_SCARD_BACK_SPRNAME = "show_card_bg";
  static inline const std::string BCARD_SCOLOR_HEADNAME = "new_card_type_s_";
  static inline const std::string BCARD_BCOLOR_HEADNAME = "new_card_type_";
  static inline const std::string JOKER_NORMAL_HEADNAME = "zvddz_card";
  static inline const std::string MAGIC_CARDNUM_HEADNAME = "ZVCard";

  static inline const std::string SPRITE_NAME_RUBY = "zvddz_iconS_1";
  static inline const std::string SPRITE_NAME_COIN = "zvddz_iconS_2";
  static inline const std::string SPRITE_NAME_GOOD_CARD = "zvddz_choujiang_iconL_7";
  static inline const std::string SPRITE_NAME_PEEP_CARD = "zvddz_choujiang_iconL_6";
  static inline const std::string SPRITE_NAME_CARD_READER = "zvddz_choujiang_iconL_8";

  // In seconds: between two dealt cards, between two backs of the deck as it is spread, and for gathering it.
  static constexpr float CREAT_HANDCARD_SPEED = 0.1f;
  static constexpr float OPEN_CARDS_SPEED = 0.02f;
  static constexpr float CLOSE_CARDS_SPEED = 0.25f;

  // The icon of a `KXDDZProp`; empty when it has none.
  static std::string GetSpriteNameByIndex(int iIndex);
};
