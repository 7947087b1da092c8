/*
 * Pays through the phone's Pelago or Lumio kit, under the merchant ids that belong to this package
 * and agent. The constructor loads the default ids and `InitSdk` adjusts them and starts both
 * kits, so it must run before `GetOrder` sends them. `Pppy` has a way chosen, `GetOrder` asks for
 * an order of that kind, `SendPppyOrderInfo` passes its payload to the kit, and `CallBack` takes
 * the kit's result. The stored way is renewed by a success and forgotten after a refusal or
 * failure.
 */
#include "trade/payments/backends/ZQ_SelfRunInfull.h"

#include "app/CenterServerManage.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/reflect/Replaceable.h"
#include "platform/PlatformAPI.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/PaymentHelpers.h"
#include "ui/dialogs/ShowAlert.h"

using namespace payments;

namespace {

using Kits = ZQ_PlatformAPI_Android_Extra;
using Run = CenterServerManage;

constexpr int kInfullTypeOfPartnerB = 60;
// The first and the last of each run of agents.
constexpr std::pair<int, int> kAgentsOfPartnerA[] = {{2000014, 2000014}, {2000022, 2000022}, {2000024, 2000025},
                                                     {2000027, 2000032}, {2000036, 2000036}, {2000038, 2000038},
                                                     {2000045, 2000050}, {2000086, 2000087}, {2000090, 2000102},
                                                     {2000111, 2000111}, {2000503, 2000503}};

bool IsMarrit() { return Run::m_iIsMarritPackage == 1; }

// Both ends of a run count: agent 2000028 lies within 2000027 to 2000032 and keeps partner A,
// while 2000033 lies in no run and does not. A Marrit package keeps it whatever its agent.
bool KeepsPartnerA(int agent) {
  return IsMarrit() ||
         std::ranges::any_of(kAgentsOfPartnerA, [=](auto run) { return agent >= run.first && agent <= run.second; });
}

// The package's own section of the settings holds over the one for all Marrit packages.
std::optional<std::string> EditionSetting(const std::string& key, bool wasMarrit) {
  constexpr const char* kFile = "payments.cfg";
  // Without a bundle id there is no section to look in, so only the Marrit section can give a
  // value.
  const auto own = Run::m_strBundleId.empty() ? std::nullopt : Settings::Find(kFile, Run::m_strBundleId, key);
  return own || !wasMarrit ? own : Settings::Find(kFile, "marrit", key);
}

}  // namespace

ZQ_SelfRunInfull::ZQ_SelfRunInfull() {
  pelagopay_pid = Settings::Get("pelago_partner_a");
  lumio_appid = Settings::Get("lumio_appid");
  lumio_appsecret = Settings::Get("lumio_appsecret");
  lumio_partnerid = Settings::Get("lumio_partnerid");
}

void ZQ_SelfRunInfull::InitSdk() {
  REPLACEABLE(this);
  if (!KeepsPartnerA(Run::m_iAgentID)) {
    bxFlag = 1;
    pelagopay_pid = Settings::Get("pelago_partner_b");
    pelagoInfullType = kInfullTypeOfPartnerB;
  }
  // This comes after the choice of partner, because a `bx_flag` of "0" in the settings must win
  // over the 1 set above.
  InitLumio();
  Kits::PelagoSdkInit();
}

void ZQ_SelfRunInfull::InitLumio() {
  REPLACEABLE(this);
  // Read once, since `is_marrit` below may turn the flag on. All lookups of this call then use the
  // same sections, and the change shows in later calls such as `GetOrder`.
  const bool wasMarrit = IsMarrit();
  // A key found in neither section keeps the value that the member already has.
  lumio_appid = EditionSetting("lumio_appid", wasMarrit).value_or(lumio_appid);
  lumio_appsecret = EditionSetting("lumio_appsecret", wasMarrit).value_or(lumio_appsecret);
  lumio_partnerid = EditionSetting("lumio_partnerid", wasMarrit).value_or(lumio_partnerid);
  if (EditionSetting("bx_flag", wasMarrit) == "0") bxFlag = 0;
  if (EditionSetting("is_marrit", wasMarrit) == "1") Run::m_iIsMarritPackage = 1;
  lumioEnable = Kits::LumioSdkInit(lumio_appid, lumio_appsecret, lumio_partnerid);
}

void ZQ_SelfRunInfull::lumioShare(Text url, Text title, Text description, int flag) {
  REPLACEABLE(this, url, title, description, flag);
  if (!lumioEnable) return ShowAlert("无法调用卢米！");
  PlatformAPI::SetCallBack(kReceiver, "ShareCallBack");
  Kits::LumioSdkShare(url, title, description, flag);
}

void ZQ_SelfRunInfull::Pppy(int amount, int itemId, RequestCallback requestFun) {
  REPLACEABLE(this, amount, itemId, requestFun);
  // Shares and purchases report to the same object by different methods, so each names its own
  // before it starts. After a share, the kit's result would otherwise go to `ShareCallBack`.
  PlatformAPI::SetCallBack(kReceiver, "CallBack");
  BeginPurchase(amount, itemId, requestFun);
  ChooseWay(lumioEnable);
}

void ZQ_SelfRunInfull::GetOrder() {
  REPLACEABLE(this);
  if (!CanUseWay(lumioEnable)) return;
  const bool byPelago = pppyway == kPelago;
  PayAddress address = OrderAddress("appPayNew.do").With("infullType", byPelago ? pelagoInfullType : kLumioInfullType);
  AddItem(address);
  // The merchant id and the order type above follow the same choice, so that they match: partner
  // B's id goes with type 60, and Lumio's app id with `kLumioInfullType`.
  address.With("szThirdOrderId", byPelago ? pelagopay_pid : lumio_appid).With("gameId", Global::GetCurrentGameId());
  // A Lumio order from a Marrit package sends 0 even where `bxFlag` is 1; a Pelago order from the
  // same package sends 1.
  address.With("bxFlag", !byPelago && IsMarrit() ? 0 : bxFlag);
  Log::Info("infull url: {}", PayAddress::WithoutSecrets(address.Text()));
  StartRoutine(WWWInfullUrl(address.Text()));
}

// With the stored way forgotten, the next purchase offers both again.
void ZQ_SelfRunInfull::handleFailed(Text content) {
  REPLACEABLE(this, content);
  StoreWay(kNoWay, true);
  PhoneInfull::handleFailed(content);
}

bool ZQ_SelfRunInfull::SendPppyOrderInfo(Text orderInfo) {
  REPLACEABLE(this, orderInfo);
  const std::optional<Order> order = ReadOrder(orderInfo);
  if (!order) {
    // A refused order also drops the remembered way, so the next purchase does not go straight
    // back to it.
    StoreWay(kNoWay, false);
    ShowRefusal(orderInfo);
    return false;
  }
  centerOrderNo = order->number;
  const std::string product = ZQ_InfullProfiles::GetProductInfoByItemID(itemId).m_szName;
  PlatformAPI::ReportExtraOrderData(fmt::format("orderNo={}&productName={}", centerOrderNo, product));
  PayWithKit(order->payload);
  // True means only that the kit has the order. Whether it was paid comes later, through
  // `CallBack`.
  return true;
}

void ZQ_SelfRunInfull::OnPppyCallBack(bool success) {
  REPLACEABLE(this, success);
  if (success) StoreWay(pppyway, true);
}

void ZQ_SelfRunInfull::OnInfullFail() {
  REPLACEABLE(this);
  // The player may try the other way after a failure, with none preset. Without Lumio there is no
  // second way to offer.
  if (lumioEnable) OfferWays(kNoWay);
}

void ZQ_SelfRunInfull::CallBack(Text content) {
  REPLACEABLE(this, content);
  TakeKitResult("ZQ_SelfRunInfull", content);
}

void ZQ_SelfRunInfull::ShareCallBack(Text content) {
  REPLACEABLE(this, content);
  Log::Info("ZQ_SelfRunInfull::ShareCallBack content = {}", content);
  onShareCallBack(IsSuccess(content));
}
