#pragma once

#include "cards/holdem/model/DZPK_ComDef.h"
#include "net/session/FactoryTableItem.h"

// The hand that is being played. Its arrays go by position on the screen. The game uses `Instance`; the one that
// `GDUtil` holds has only what the authentication tells of the room.
class DZPK_GameTableItem : public FactoryTableItem {
 public:
  static constexpr std::array<int, DZPK_ComDef::ALL_CHIP_VALUE_TYPE> ALL_CHIP_VALUES = {
      20, 50, 100, 200, 500, 1000, 2000, 5000, 10000, 20000, 50000, 100000, 200000, 300000};
  static constexpr dzpk::PerHand<int> DEAR_CARD_ORDER = {3, 2, 1, 0, 4, dzpk::kBanker};

  int m_iGameStatus = dzpk::TB_ST_NO;
  int m_onlinePlayerCnt = 0;

  // The cards, as bytes.
  dzpk::FiveCards m_cBaseCards{};  // the community's
  dzpk::PerHand<dzpk::HoleCards> m_cCard{};
  dzpk::PerHand<dzpk::FiveCards> m_cMaxCards{};
  dzpk::PerHand<int> m_iCardType{};
  dzpk::PerHand<int> m_iCardValue{};

  // The bets.
  std::array<int, DZPK_ComDef::SHOW_CHIP_VALUE_TYPE> m_iShowChips{};
  int m_iMaxBetOneValue = 0;
  dzpk::PerSeat<int> m_iBetOneValue{};
  dzpk::PerSeat<int> m_iBetCaiJinVale{};  // the side bet, which equals the first
  dzpk::PerSeat<int> m_iBetBackTime{};    // the multiple of the first bet that was added later
  bool m_bWaitBetAnim = false;            // no further first bet is taken

  // The result.
  dzpk::PerSeat<int> m_iWinResult{};
  dzpk::PerSeat<int> m_iWinMoney{};
  dzpk::PerSeat<int> m_iCaiJinWinMoney{};
  dzpk::PerSeat<int> m_iCaiJinWinTimes{};
  int m_iWinGoldPool = 0;
  bool m_bTongChi = false;  // the banker beats all
  bool m_bTongPei = false;  // the banker pays all

  // How far the deal or the showdown has come.
  int m_iFirstDealPlayer = dzpk::kNoPos;
  int m_iCurDealPlayer = dzpk::kNoPos;
  int m_iNowFrame = 0;                  // cards that have landed
  int m_iDealTotamFrame = 0;            // cards of this deal
  int m_iDealCardIndex = 0;             // into `DEAR_CARD_ORDER`
  int m_iCurBasePlayer = dzpk::kNoPos;  // whose cards are turned over

  // Only scripts use these.
  bool m_bDealCardOneOk = false;
  bool m_bDealCardTwoOk = false;
  bool m_bDealCardThreeOk = false;

  DZPK_GameTableItem() : FactoryTableItem(dzpk::kSeats) {}
  static DZPK_GameTableItem& Instance();

  // Keeps the offered chips and the count of players.
  void ResetTable();
  // Also takes cards, chips and clocks off the screen; with `bLoginAgain`, all but the banker's cards.
  void CleanTable(bool bLoginAgain);
  // Takes off what a position has on the table, for the next who sits there.
  void CleanSeat(int pos);
  // The position of a server's seat, or `kNoPos`.
  int GetTablePos(int iTableNumEtra) const;
  int GetAllBetValue(int iTablePos) const;

  static bool IsChipValueEnable(int iChipValue);
  // Both append at most 15 chips, and give their sum. A small amount is split into the position's first bet.
  int SplitChipValue(int iTablePos, int iChipValue, std::vector<int>& lstChips) const;
  int SplitMath(int iTablePos, int iValue, std::vector<int> lstTargetValues, std::vector<int>& lstResultValues) const;
};

namespace dzpk {

inline DZPK_GameTableItem& Table() { return DZPK_GameTableItem::Instance(); }

}  // namespace dzpk
