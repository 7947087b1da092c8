#pragma once

#include <memory>
#include <vector>

#include "room/drops/ZQ_PropBase.h"
#include "room/drops/ZQ_SingleBomb.h"
#include "room/drops/ZQ_SingleGold.h"

// The gold of one kill: a number, a burst if it is much, and a few coins. The seat's counter gets it with the last
// coin.
class ZQ_Gold : public ZQ_PropBase {
 public:
  int m_iGoldNum = 0;      // coins
  int64_t m_iGoldVal = 0;  // the multiple of the bet
  int64_t m_iBetValue = 0;
  int m_iFishType = 0;
  int m_iShowType = 0;
  int m_iUpdateCount = 0;
  int m_iGoldAppearCount = 0;  // the step of the first coin
  int m_iGoldRangeRadius = 50;
  int m_iSingleGoldDoneCount = 0;
  std::shared_ptr<ZQ_SingleBomb> m_bomb;
  std::vector<std::shared_ptr<ZQ_SingleGold>> m_lisGold;

  void SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) override;
  void Update() override;
  virtual SingleBombType GetSingleBombType(const PropGeneralInfo& generalInfo) const;
  void OnSingleGoldDone();
  void OnSingleBombDone();
  void CheckDestory();

 private:
  int CountCoins(const PropGeneralInfo& record) const;
  SingleGoldType KindOfCoins() const;
  void AddCoin(int index);
  void AddBurst(SingleBombType kind);
  void Announce(const PropGeneralInfo& record) const;
  bool WantsSound() const { return m_bSelf || m_bIsKilledBySpeFish; }
};
