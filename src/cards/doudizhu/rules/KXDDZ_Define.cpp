/*
 * Looks up an item's icon in a switch over its number; the names are constants, and a number
 * without a case gets an empty name.
 */
#include "cards/doudizhu/rules/KXDDZ_Define.h"

#include "cards/doudizhu/model/Enums.h"

std::string KXDDZ_Define::GetSpriteNameByIndex(int iIndex) {
  REPLACEABLE(iIndex);
  switch (iIndex) {
    case KXDDZ::KXDDZ_PROP_RUBY:
      return SPRITE_NAME_RUBY;
    case KXDDZ::KXDDZ_PROP_COIN:
      return SPRITE_NAME_COIN;
    case KXDDZ::KXDDZ_PROP_GOODCARD:
      return SPRITE_NAME_GOOD_CARD;
    case KXDDZ::KXDDZ_PROP_PEEPCARD:
      return SPRITE_NAME_PEEP_CARD;
    case KXDDZ::KXDDZ_PROP_CARDREADER:
      return SPRITE_NAME_CARD_READER;
  }
  return "";
}
