#pragma once

#include "ui/drops/CoinFountain.h"

// The lobby has a fountain of the same name.
namespace FishPet {

using Drops::ZQ_PropBase;

// Coins for the money counter. It is only a show: whoever starts it adds the money.
class ZQ_LbGold : public Drops::CoinFountain {
 protected:
  std::string BurstKey() const override { return "eff_FP_jinbi_baochu_prefab"; }
  Vec2 CounterPlace() const override { return {-410, 260}; }
  void RaiseCounter() override;
};

}  // namespace FishPet
