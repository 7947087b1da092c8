#pragma once

#include "trade/payments/backends/ZQ_InfullBase.h"

// What the back-ends of phones share: local notices, and paying with whichever of Pelago and Lumio the player chooses.
class PhoneInfull : public ZQ_InfullBase {
 public:
  void pushLocal(int64_t time, Text title, Text content) override;
  void clearLocalNotice() override;

 protected:
  static constexpr int kLumioInfullType = 39;

  // Leads to `GetOrder`, unless the player backs out. Who paid with Pelago last time isn't asked.
  void ChooseWay(bool lumioEnable);
  void OfferWays(int preselected);
  // Tells the player when it can't.
  bool CanUseWay(bool lumioEnable) const;
  void PayWithKit(Text payload) const;

 private:
  void TakeWay(int way);
};
