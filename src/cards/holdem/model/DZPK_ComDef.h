#pragma once

#include "cards/holdem/rules/Terms.h"
#include "engine/core/Maths.h"

namespace dzpk {

// Positions on the screen run from 0 to 4, whatever the server's seats; then comes `kBanker`.
inline constexpr int kNoPos = -1;
inline constexpr int kOwnPos = 1;
inline constexpr int kCommunityPos = 100;  // where a community card is dealt to
inline constexpr int kFaceDown = -1;       // the index of a card that isn't known
inline constexpr int kAnyHiddenCard = 1;   // what a holder is given in its place

// A seat's piles of chips.
inline constexpr int kFirstBetPile = 0;
inline constexpr int kSideBetPile = 1;
inline constexpr int kRaisePile = 2;

// A holder's `m_iCardsStatus`.
inline constexpr int kCardsInPlay = 2;
inline constexpr int kCardsShown = 6;

}  // namespace dzpk

// The sizes and the layout of the table. Rows go by position unless a comment says otherwise.
struct DZPK_ComDef {
  template <size_t count>
  using Points = std::array<Vec2, count>;

  static constexpr int MAX_CHIP_VALUE_TYPE = 6;
  static constexpr int MAX_HAND_NUM = dzpk::kSeats;
  static constexpr int MAX_PUBLIC_CARD = 5;
  static constexpr int KXDZ_PLAYER_NUM = dzpk::kSeats;
  static constexpr int PLAYER_YINHER_NUM = dzpk::kSeats + 1;
  static constexpr int MAX_SELF_CARD = 2;
  static constexpr int ALL_CHIP_VALUE_TYPE = 14;
  static constexpr int SHOW_CHIP_VALUE_TYPE = 5;

  // A seat's head and marks.
  static constexpr Points<5> g_ptPlayerHead{{{-272, -258}, {0, -257}, {310, -258}, {490, -55}, {-495, -55}}};
  static constexpr Points<5> g_ptPointInfo{{{-325, -300}, {-53, -300}, {258, -300}, {437, -100}, {-548, -100}}};
  static constexpr Points<5> g_ptReadyOK{{{-255, -132}, {0, -145}, {235, -132}, {345, -30}, {-368, -30}}};
  static constexpr Points<5> g_ptSpriteLook{{{-272, -294}, {0, -294}, {312, -294}, {490, -89}, {-495, -89}}};
  static constexpr Points<5> g_ptSpriteDemandType{{{-272, -189}, {0, -189}, {312, -189}, {492, 13}, {-493, 13}}};

  // The hands: in play, and shown.
  static constexpr Points<6> g_ptHandCard{{{-210, -280}, {-16, -257}, {370, -280}, {555, -60}, {-430, -60}, {-30, 83}}};
  static constexpr Points<6> g_ptBaseHandCard{
      {{-288, -258}, {-16, -257}, {294, -258}, {474, -55}, {-511, -55}, {-20, 75}}};
  static constexpr Points<6> g_ptBaseCardExcursion{
      {{0, 15}, {0, 15}, {0, 15}, {0, 15}, {0, 15}, {0, 12}}};  // if selected
  static constexpr Points<6> g_ptOtherHandCardGap{{{16, 25}, {16, 25}, {16, 25}, {16, 25}, {16, 25}, {-56, 0}}};
  static constexpr std::array<float, 6> g_fHandCardsRot1{-8, 0, -8, -8, -8, 0};
  static constexpr std::array<float, 6> g_fHandCardsRot2{9, 0, 9, 9, 9, 0};
  static constexpr int g_iSelfHandCardGap = -32;
  static constexpr float g_fSelfHandScale = 0.9f;
  static constexpr float g_fOtherHandScale = 0.7f;

  // The community cards, by slot.
  static constexpr Points<5> g_ptBaseCards{{{-160, 3}, {-80, 3}, {0, 3}, {80, 3}, {160, 3}}};
  static constexpr Points<5> g_ptDealCardFlyCardBegin100{{{0, 110}, {0, 110}, {0, 110}, {0, 110}, {0, 110}}};
  static constexpr Points<5> g_ptDealCardFlyCardStop100{{{-124, 20}, {-62, 20}, {0, 20}, {62, 20}, {124, 20}}};
  static constexpr std::array<float, 5> g_iDealFlyTime100{0.06f, 0.06f, 0.06f, 0.06f, 0.06f};
  static constexpr float g_fBaseCardScale = 0.95f;

  // The flights of the hole cards. Each hand has its own stops, by card.
  static constexpr float g_fDealCardIniScale = 0.6f;
  static constexpr std::array<float, 6> g_fDealFlyTime{0.08f, 0.08f, 0.08f, 0.08f, 0.08f, 0.04f};
  static constexpr Points<6> g_ptDealCardFlyCardBegin{{{0, 110}, {0, 110}, {0, 110}, {0, 110}, {0, 110}, {0, 110}}};
  static constexpr Points<2> g_ptDealCardFlyCardStop0{{{-210, -280}, {-190, -280}}};
  static constexpr Points<2> g_ptDealCardFlyCardStop1{{{0, -157}, {0, -157}}};
  static constexpr Points<2> g_ptDealCardFlyCardStop2{{{370, -280}, {390, -280}}};
  static constexpr Points<2> g_ptDealCardFlyCardStop3{{{455, -60}, {475, -60}}};
  static constexpr Points<2> g_ptDealCardFlyCardStop4{{{-430, -60}, {-410, -60}}};
  static constexpr Points<2> g_ptDealCardFlyCardStop5{{{-27, 85}, {27, 85}}};
  static constexpr Points<5> g_ptDropCards{{{0, 140}, {0, 140}, {0, 140}, {0, 140}, {0, 140}}};  // by card, if given up

  // The chips: where a seat's come from, its piles 0, 1 and 2, and the banker's.
  static constexpr Points<5> g_ptChipMoveStart{{{-272, -258}, {0, -257}, {310, -258}, {490, -38}, {-495, -38}}};
  static constexpr Points<5> g_ptChipCaiJin{{{-234, -76}, {22, -97}, {232, -75}, {297, 20}, {-302, 22}}};
  static constexpr Points<5> g_ptChipB{{{-190, -91}, {-25, -97}, {188, -93}, {285, -21}, {-287, -21}}};
  static constexpr Points<5> g_ptChipA{{{-203, -135}, {-25, -142}, {201, -136}, {325, -40}, {-331, -38}}};
  static constexpr Vec2 g_ptYinherChips = {0, 125};
};
