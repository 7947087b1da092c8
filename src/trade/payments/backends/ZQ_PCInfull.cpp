/*
 * Buys an item by having the pay server make an order and showing it as a QR code. Control runs
 * from `Pppy` through `GetOrder` and `SelfWWWInfullUrl` to `SendPppyOrderInfo`, which leaves the
 * order and both callbacks to the panel. The steps share the way, the item and `requestFun`
 * through members, so `BeginPurchase` must come before `GetOrder`.
 */
#include "trade/payments/backends/ZQ_PCInfull.h"

#include "data/global/GameIds.h"
#include "engine/host/Settings.h"
#include "engine/reflect/Replaceable.h"
#include "platform/PlatformAPI.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/backends/ZQ_QRcodePanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace payments;

namespace {

constexpr int kPelagoInfullType = 58;
constexpr int kLumioInfullType = 80012;

}  // namespace

void ZQ_PCInfull::Pppy(int amount, int itemId, RequestCallback requestFun) {
  REPLACEABLE(this, amount, itemId, requestFun);
  PlatformAPI::SetCallBack(kReceiver, "CallBack");
  pppyway = kPelago;
  BeginPurchase(amount, itemId, requestFun);
  GetOrder();
}

void ZQ_PCInfull::GetOrder() {
  REPLACEABLE(this);
  const bool byPelago = pppyway == kPelago;
  PayAddress address = OrderAddress("appPayNew.do").With("infullType", byPelago ? kPelagoInfullType : kLumioInfullType);
  AddItem(address);
  address.With("szThirdOrderId", Settings::Get(byPelago ? "pelago_partner_a" : "desktop_lumio_appid"));
  address.With("gameId", kFishingGameId);
  Log::Info("infull url: {}", PayAddress::WithoutSecrets(address.Text()));
  StartRoutine(SelfWWWInfullUrl(address.Text()));
}

Routine ZQ_PCInfull::SelfWWWInfullUrl(std::string url) {
  REPLACEABLE(this, url);
  // `RequestOrder` answers `requestFun` itself unless the reply begins with "ok_", so false here
  // means a reply that begins well but cannot be read as an order.
  return RequestOrder(url, [this](Text reply) {
    if (!SendPppyOrderInfo(reply)) requestFun(false);
  });
}

bool ZQ_PCInfull::SendPppyOrderInfo(Text orderInfo) {
  REPLACEABLE(this, orderInfo);
  const std::optional<Order> order = ReadOrder(orderInfo);
  if (!order) {
    ShowAlert("订单无效 orderInfo = " + orderInfo);
    return false;
  }
  centerOrderNo = order->number;
  Log::Info("OnInfullOrder orderInfo:{}", centerOrderNo);
  ZQ_QRcodePanel::GetInstance()->ShowPanel(itemId, pppyway, centerOrderNo, order->payload, requestFun, successFun);
  return true;
}

void ZQ_PCInfull::ChangePayWay(int iPayWay) {
  REPLACEABLE(this, iPayWay);
  // Picking the current way again makes no second order: from 0, a change to 0 ends here, and a
  // change to 1 stores 1 and orders with type 80012.
  if (pppyway == kNoWay || pppyway == iPayWay) return;
  pppyway = iPayWay;
  StoreWay(pppyway, true);
  GetOrder();
}

void ZQ_PCInfull::OnPppyCallBack(bool success) {
  REPLACEABLE(this, success);
  if (success) StoreWay(pppyway, false);
}

void ZQ_PCInfull::CallBack(Text content) {
  REPLACEABLE(this, content);
  TakeKitResult("ZQ_PCInfull", content);
}
