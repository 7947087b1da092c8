#include "trade/payments/backends/ZQ_CommSdkInfull.h"

#include "app/CenterServerManage.h"
#include "app/TimerManager.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "login/ZQ_LoginCommand.h"
#include "net/InsideMsgUtil.h"
#include "net/records/login/LoginRecords.h"
#include "platform/PlatformAPI.h"
#include "platform/PlatformAPI_Android.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "trade/TradeScene.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/PaymentHelpers.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace payments;

namespace {

using Kits = ZQ_PlatformAPI_Android_Extra;

enum KitAnswer { kNotLoggedIn = 1, kDetailsMissing = 2 };

void BindAccount() { TradeScene::Current().BindAccount(); }

// The parser's own message would quote the text, and with it the session.
std::optional<ZQ_CommSdkLoginInfo> ReadLogin(const std::string& content) {
  try {
    return ParseJson<ZQ_CommSdkLoginInfo>(content);
  } catch (const std::exception&) {
    Log::Error("The channel's login can't be read");
    return std::nullopt;
  }
}

}  // namespace

void ChannelInfull::Login() {
  REPLACEABLE(this);
  gameInfo = nullptr;
  Kits::CommSdkLogin();
}

void ChannelInfull::LoginOut() {
  REPLACEABLE(this);
  gameInfo = nullptr;
  PhoneInfull::LoginOut();
  Kits::CommSdkLoginOut();
}

void ChannelInfull::SwitchAccount() {
  REPLACEABLE(this);
  PhoneInfull::SwitchAccount();
  Kits::CommSwitchAccount();
}

void ChannelInfull::LoginFailed() {
  REPLACEABLE(this);
  Kits::LoginFailed();
}

void ChannelInfull::SdkBindFailed() {
  REPLACEABLE(this);
  Kits::SdkBindFailed();
}

void ChannelInfull::LoginCallBack(Text content) {
  REPLACEABLE(this, content);
  if (content.empty()) {
    gameInfo = nullptr;
    Log::Info("登录无效 -----1");
    return InsideMsgUtil::SendInsideMsg(ZQ_LoginCommand::LOGIN_USER_CANCEL, "");
  }
  const std::optional<ZQ_CommSdkLoginInfo> login = ReadLogin(content);
  if (!login) return;
  if (login->ret == "success") {
    gameInfo = std::make_shared<ZQ_CommSdkLoginInfo>(*login);
    StartRoutine(LoginCoro(login->openid, login->uid, login->session));
    return;
  }
  gameInfo = nullptr;
  if (login->ret == "loginout") return ZQ_AlertPanel::BackToLogin();
  Log::Info("登录无效 ------2");
  InsideMsgUtil::SendInsideMsg(ZQ_LoginCommand::LOGIN_FAILED, "");
}

void ChannelInfull::LoginOutCallBack(Text content) {
  REPLACEABLE(this, content);
  ZQ_AlertPanel::BackToLogin();
}

void ChannelInfull::ExitCallBack(Text content) {
  REPLACEABLE(this, content);
  PlatformAPI::ExitApp();
}

bool ChannelInfull::MayOrder() const {
  if (gameInfo) return true;
  const int answer = UserFobidden::PlatformAPI_Android::_SdkLoginForPay();
  if (answer == kNotLoggedIn) {
    ShowAlert("请登录帐号后充值！", {.confirmed = &ZQ_AlertPanel::BackToLogin});
  } else if (answer == kDetailsMissing && Global::IsInLobby()) {
    ShowAlert("为了您的帐号安全，请完善您的帐号资料！", {.confirmed = &BindAccount, .closable = true});
  } else if (answer == kDetailsMissing) {
    ShowAlert("为了您的帐号安全，您需要前往大厅完善账号资料后才可以进行充值操作！");
  }
  return answer != kNotLoggedIn && answer != kDetailsMissing;
}

void ZQ_CommSdkInfull::InitSdk() {
  REPLACEABLE(this);
  Kits::CommSdkInit();
}

void ZQ_CommSdkInfull::Pppy(int amount, int itemId, RequestCallback requestFun) {
  REPLACEABLE(this, amount, itemId, requestFun);
  BeginPurchase(amount, itemId, requestFun);
  GetOrder();
}

void ZQ_CommSdkInfull::GetOrder() {
  REPLACEABLE(this);
  if (!MayOrder()) return;
  PayAddress address = OrderAddress("appPay.do").With("infullType", CenterServerManage::m_strInfullType);
  AddItem(address);
  if (gameInfo) {
    address.WithFields("szThirdOrderId", {gameInfo->openid, gameInfo->uid, gameInfo->session});
  } else {
    address.With("szThirdOrderId", "");
  }
  StartRoutine(WWWInfullUrl(address.With("gameId", Global::GetCurrentGameId()).Text()));
}

bool ZQ_CommSdkInfull::SendPppyOrderInfo(Text orderInfo) {
  REPLACEABLE(this, orderInfo);
  const std::vector<std::string> parts = str::Split(orderInfo, '_');
  if (!orderInfo.starts_with("ok") || parts.size() <= 2) {
    ShowAlert("订单无效 orderInfo = " + orderInfo);
    return false;
  }
  Log::Info("OnInfullOrder orderInfo:{}", parts[1]);
  Kits::CommSdkPppy(parts[2]);
  return true;
}

void ZQ_CommSdkInfull::CallBack(Text content) {
  REPLACEABLE(this, content);
  TakeKitResult("ZQ_CommSdkInfull", content);
}

ZQ_CommSdkInfull2::ZQ_CommSdkInfull2() {
  pelagopay_pid = Settings::Get("pelago_partner_b");
  lumio_appid = Settings::Get("channel_lumio_appid");
  lumio_appsecret = Settings::Get("channel_lumio_appsecret");
  lumio_partnerid = Settings::Get("channel_lumio_partnerid");
}

void ZQ_CommSdkInfull2::InitSdk() {
  REPLACEABLE(this);
  lumioEnable = Kits::LumioSdkInit(lumio_appid, lumio_appsecret, lumio_partnerid);
  Kits::PelagoSdkInit();
  Kits::CommSdkInit();
}

void ZQ_CommSdkInfull2::Pppy(int amount, int itemId, RequestCallback requestFun) {
  REPLACEABLE(this, amount, itemId, requestFun);
  PlatformAPI::SetCallBack(kReceiver, "CallBack");
  BeginPurchase(amount, itemId, requestFun);
  ChooseWay(lumioEnable);
}

void ZQ_CommSdkInfull2::GetOrder() {
  REPLACEABLE(this);
  if (!MayOrder() || !CanUseWay(lumioEnable)) return;
  const bool byPelago = pppyway == kPelago;
  PayAddress address = OrderAddress("appPayNew.do");
  AddItem(address);
  address.With("gameId", Global::GetCurrentGameId()).With("bxFlag", 1);
  address.With("infullType", byPelago ? pelagoInfullType : kLumioInfullType);
  address.With("szThirdOrderId", byPelago ? pelagopay_pid : lumio_appid);
  StartRoutine(WWWInfullUrl(address.Text()));
}

bool ZQ_CommSdkInfull2::SendPppyOrderInfo(Text orderInfo) {
  REPLACEABLE(this, orderInfo);
  const std::optional<Order> order = ReadOrder(orderInfo);
  if (!order) {
    ShowAlert(orderInfo);
  } else if (PlatformAPI::GetOsName() == "win32") {
    // There is no kit to answer. This success credits nothing until the order check agrees.
    TimerManager::GetInstance().AddEvent(Action(this, [this] { CallBack("success"); }), 1);
  } else {
    PayWithKit(order->payload);
  }
  return order.has_value();
}

void ZQ_CommSdkInfull2::OnPppyCallBack(bool success) {
  REPLACEABLE(this, success);
  if (success) StoreWay(pppyway, false);
}

void ZQ_CommSdkInfull2::OnInfullFail() {
  REPLACEABLE(this);
  if (lumioEnable) OfferWays(kNoWay);
}

void ZQ_CommSdkInfull2::CallBack(Text content) {
  REPLACEABLE(this, content);
  TakeKitResult("ZQ_CommSdkInfull2", content);
}
