#pragma once

#include "engine/core/Callback.h"
#include "engine/core/Object.h"

class GameObject;
class UILabel;

enum EnumBossSmallPanel : uint8_t { IDLE, SHOWTEXT, SHOWSCORE };

// Stands over another seat while its player is at a bonus game: first a sign to wait, and then the amount won, which
// rolls up and flies to the seat as coins. That pays the seat's counter, and only for the player who has won.
class SeatResult : public Object {
 public:
  Ref<GameObject> m_obj;  // active unless it is idle
  Ref<GameObject> waitingSign;
  Ref<UILabel> amount;
  int m_iPos = -1;  // the seat
  int64_t m_iShotBet = 0;
  int64_t m_iGoldBet = 0;  // the multiple won
  EnumBossSmallPanel state = IDLE;
  Action over;  // after each payment

  // A seat without a player gets no sign; false then.
  bool Wait(int seat);
  // Rolls to `shown`.
  void Roll(int64_t shotBet, int64_t goldBet, int64_t shown);
  // A payment that is under way goes on.
  void Reset();

 private:
  void Pay(int seat, const std::string& playerGuid, int64_t shotBet, int64_t goldBet);
};
