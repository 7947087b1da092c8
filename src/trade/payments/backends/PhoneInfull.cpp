#include "trade/payments/backends/PhoneInfull.h"

#include "engine/reflect/Replaceable.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/backends/ZQ_PppyPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace payments;
using Kits = ZQ_PlatformAPI_Android_Extra;

void PhoneInfull::pushLocal(int64_t time, Text title, Text content) {
  REPLACEABLE(this, time, title, content);
  const std::string notice = fmt::format("{}_{}_{}_{}", time, Global::GetPackageName(), title, content);
  Log::Info("{}", notice);
  Kits::SendLocalNotice(notice);
}

void PhoneInfull::clearLocalNotice() {
  REPLACEABLE(this);
  Kits::clearLocalNotice();
}

void PhoneInfull::ChooseWay(bool lumioEnable) {
  const int stored = StoredWay();
  Log::Info("payway = {}", stored);
  if (!lumioEnable || stored == kPelago) return TakeWay(kPelago);
  OfferWays(stored);
}

void PhoneInfull::OfferWays(int preselected) {
  ZQ_PppyPanel::GetInstance()->Display(itemId, preselected, {this, &PhoneInfull::TakeWay});
}

void PhoneInfull::TakeWay(int way) {
  if (way == kNoWay) return ZQ_InfullManager::ReOpenInfullPanel();
  pppyway = way;
  GetOrder();
}

bool PhoneInfull::CanUseWay(bool lumioEnable) const {
  if (pppyway != kLumio || lumioEnable) return true;
  ShowAlert("无法调用卢米支付！");
  return false;
}

void PhoneInfull::PayWithKit(Text payload) const {
  if (pppyway == kLumio) Kits::LumioSdkPppy(payload);
  if (pppyway == kPelago) Kits::PelagoSdkPppy(payload);
}
