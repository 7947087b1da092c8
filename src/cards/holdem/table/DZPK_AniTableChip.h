#pragma once

#include <array>
#include <vector>

#include "app/MonoSingleton.h"
#include "cards/holdem/DZPK_IAniEvent.h"

class DZPK_ChipItemPanel;

// The chips on the table. Each position has three piles: 0 and 1 for the two halves of its first bet, of which 0 is
// settled by the pay table, and 2 for its raise.
class DZPK_AniTableChip : public MonoSingleton<DZPK_AniTableChip> {
 public:
  enum TIME_ID_CHIP_TYPE { TIME_ID_CHIP_RESULT_2, TIME_ID_CHIP_RESULT_3, TIME_ID_CHIP_RESULT_END };
  static constexpr int kPiles = 3;

  using Pile = std::vector<Ref<DZPK_ChipItemPanel>>;
  template <class T>
  using PerPile = dzpk::PerSeat<std::array<T, kPiles>>;

  Ref<DZPK_IAniEvent> m_animEventListenr;
  PerPile<Pile> m_lstChips;
  PerPile<std::vector<int>> m_lstPutChips;  // the values that wait to be put
  PerPile<int> m_iChipWinValue{};
  dzpk::PerSeat<bool> m_bHasGetChips{};

  void AddAniEventListener(DZPK_IAniEvent* animEventListenr) { m_animEventListenr = animEventListenr; }

  // Queues the chips of an amount for the pile `iType`; `RunPutChipAnim` puts them there.
  void PutChip(int iTablePos, int iChipValue, int iType);
  void RunPutChipAnim(int iTablePos, bool bMoveAnim);

  // The end of a hand: the banker takes what is lost, then pays, and then the players take their piles. Each step
  // starts the next, and the last tells the listener.
  void ShowChipResultAnim(const dzpk::PerSeat<int>& iWinValue, const dzpk::PerSeat<int>& iCaiJinWinValue);
  void ShowChipResultAnim2();
  void ShowChipResultAnim3();
  void OnTimer(uint32_t iTimerID);

  void CleanTableChips(int iTablePos);
  void SetChipItemVisible(int iTablePos, bool bVisible);
  // The value of each chip, `iTimes` in a row.
  static void CopyChips(const Pile& lstChipSrc, std::vector<int>& lstNewChipValue, int iTimes);
  static void RemoveVectorChips(Pile& lstChips);

 private:
  void PutQueued(int pos, int kind, bool fly);
  void PayPile(int pos, int kind);
  // `step(pos, kind)` tells whether it had anything to do with that pile, and this whether it had with any.
  template <class Step>
  bool ForEachPile(Step step);
  void Schedule(TIME_ID_CHIP_TYPE next, int milliseconds);
};
