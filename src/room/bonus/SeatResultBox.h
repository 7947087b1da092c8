#pragma once

#include "engine/scene/GameObject.h"
#include "room/bonus/SeatResult.h"

class UILabel;

// One seat's box of a panel that queues the results of the other seats: it waits with its notice until that seat's game
// has ended, and then rolls the multiple up.
template <class Notice>
class SeatResultBox : public SeatResult {
 public:
  std::optional<Notice> m_notice;  // the last one
  Ref<UILabel> m_betNumLab;

  void Init(GameObject& obj, int iPos) {
    m_obj = &obj;
    m_iPos = iPos;
    amount = m_betNumLab = obj.Find<UILabel>("result_lab");
    waitingSign = obj.Find("Sprite");
    Reset();
  }

  bool NeedShow(int iIndex) const { return iIndex == m_iPos; }

  // False while it is busy.
  bool StartShow(int64_t shotBet, int64_t totalBet, const Notice& notice) {
    if (m_obj->ActiveSelf() || !Wait(m_iPos)) return false;
    m_notice = notice;
    m_iShotBet = shotBet;
    m_iGoldBet = totalBet;
    return true;
  }

  bool Shows(const Notice& result) const {
    return state == SHOWTEXT && m_notice->iMainId == result.iMainId && m_notice->cSubId == result.cSubId &&
           m_notice->cPos == result.cPos && m_notice->iTotalBet == result.iTotalBet;
  }

  void StartRoll() { Roll(m_iShotBet, m_iGoldBet, m_iGoldBet); }
};
