#pragma once

#include <map>
#include <memory>
#include <vector>

#include "ui/drops/CoinFountain.h"
#include "ui/framework/BasePanel.h"

namespace Drops {

// A burst of coins, which raise the home screen's gold.
class ZQ_LbGold : public CoinFountain {
 public:
  using CoinFountain::SetDropPropInfo;
  void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) override;

 protected:
  std::string BurstKey() const override { return "eff_lb_jinbi_baochu_prefab"; }
  Vec2 CounterPlace() const override { return {-490, 330}; }
  void RaiseCounter() override;
};

}  // namespace Drops

// The layer on which the lobby's rewards fly to their counters. Whoever starts a flight has credited the reward.
class ZQ_LbDropPanel : public BasePanel {
 public:
  static inline Ref<ZQ_LbDropPanel> m_instance;

  std::vector<std::shared_ptr<Drops::ZQ_PropBase>> m_lisPropBases;
  std::map<int, std::vector<std::shared_ptr<Drops::ZQ_PropBase>>> m_dicIdlePropBases;  // by `PropFlayClassType`
  int64_t m_iLastTime = 0;                                                             // of the last step

  static Ref<ZQ_LbDropPanel> Instance();

  // Both places are the layer's. Without an aim, the reward flies to where its kind is counted or kept, with a sound.
  void AddProp(Vec3 vAppearPos, int iPropId, int64_t iPropNum);
  void AddProp(Vec3 vAppearPos, int iPropId, int64_t iPropNum, Vec3 vAimPos);
  // Where an object of any panel stands on this layer.
  Vec3 PlaceOf(const GameObject& object) const { return gameObject->PointToLocal(object.Position()); }
  void UpdateDrop();
  // Runs it once no reward is flying any more: a window that opens before would open under them.
  void WhenLanded(const Action& next);

 private:
  void Update() override;
  // One of that class that has finished its last flight, or else a new one.
  std::shared_ptr<Drops::ZQ_PropBase> TakeDrop(int flyClass);
  void SettleCounters();

  std::vector<Action> afterLanding_;
};
