#pragma once

#include <string>
#include <vector>

#include "ui/drops/ZQ_PropBase.h"

namespace Drops {

// A burst of coins that jump, and then fly to a counter, which rises when the last has landed.
class CoinFountain : public ZQ_PropBase {
 public:
  // Steps
  int m_iReadyMaxTime = 3;  // at the least, before the burst
  int m_iGlodJumpMaxTime = 18;
  int m_iThisTimeReadyMaxTime = 0;
  int m_iReadyCurTime = 0;
  std::vector<int> m_iCurJumFrame;  // of each coin

  std::vector<Ref<GameObject>> m_goldObj;
  int m_iCurGoldJumpFinalNum = 0;  // coins that have set off
  int m_iCurArrivedGold = 0;
  Ref<GameObject> m_bombEff;

  using ZQ_PropBase::SetDropPropInfo;
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) override;
  void Destroy() override;
  void Update() override;
  void GeneralTotalGold();
  void ChangeGold(GameObject& gold);
  void TweenCallBack();  // a coin has landed

 protected:
  virtual std::string BurstKey() const = 0;
  virtual Vec2 CounterPlace() const = 0;
  virtual void RaiseCounter() = 0;

 private:
  void Finish();
};

}  // namespace Drops
