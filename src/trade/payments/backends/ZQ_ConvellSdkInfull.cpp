#include "trade/payments/backends/ZQ_ConvellSdkInfull.h"

#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "login/panels/ZQ_LoginTipPanel.h"
#include "net/http/InvokeHelper.h"
#include "net/records/login/LoginRecords.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/TradeScene.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace payments;

namespace {

using Kits = ZQ_PlatformAPI_Android_Extra;

constexpr std::string_view kSuccess = "success_";
constexpr std::string_view kOrderMade = "ok_";
constexpr int kRoleLeaves = 4;

PayAddress ServerPage(std::string_view path) {
  return PayAddress(fmt::format("{}{}?", CenterServerManage::ServerUrl, path));
}

std::string TrimEnd(const std::string& text) { return text.substr(0, text.find_last_not_of(" \t\r\n") + 1); }

void MarkLoggedIn(bool loggedIn) { Global::m_iPublishSdkLogin = Global::g_loginWithSdk = loggedIn; }

}  // namespace

std::string OrderInfo::ToJSONString() const { return ToJson(Instance::Of(*this)).dump(2); }

void ZQ_ConvellSdkInfull::Login() {
  REPLACEABLE(this);
  PhoneInfull::Login();
  Kits::ConvellCancelVerifyIdCheck();
  Kits::ConvellSdkLogin();
}

void ZQ_ConvellSdkInfull::LoginCallBack(Text content) {
  REPLACEABLE(this, content);
  if (!content.starts_with(kSuccess)) return Log::Info("The publisher's login has failed: {}", content);
  PayAddress address = ServerPage("/sdk/queryAccount.do").With("code", content.substr(kSuccess.size()));
  address.With("agentId", Global::GetAgentID()).With("versionFlag", CenterServerManage::m_fClientVersion);
  InvokeHelper::inst()->SendHttpRequest<ConvellSdkLoginResDef>(address.Text(),
                                                               {this, &ZQ_ConvellSdkInfull::OnReceiveLoginRes});
}

void ZQ_ConvellSdkInfull::OnReceiveLoginRes(bool ok, const ConvellSdkLoginResDef& result) {
  REPLACEABLE(this, ok, result);
  const std::string password = TrimEnd(result.channelUserInfo.channelUserId);
  if (!ok || password.empty()) {
    Log::Warning("The web server gave no account for the publisher's login");
    return ZQ_LoginTipPanel::GetInstance()->Display("网络异常, 请稍候重试b");
  }
  _userOpenId = TrimEnd(result.openId);
  ZQ_LbHttpMsgReq::SendAppLoginReq(LoginKind::kPublisher, _userOpenId, password);
  MarkLoggedIn(true);
}

void ZQ_ConvellSdkInfull::LoginOut() {
  REPLACEABLE(this);
  ReportRole(kRoleLeaves);
  MarkLoggedIn(false);
  Kits::ConvellSdkLogout();
}

void ZQ_ConvellSdkInfull::LogoutCallback(Text content) {
  REPLACEABLE(this, content);
  if (!content.starts_with(kSuccess)) return Log::Error("LogOut Failed...{}", content);
  Global::m_iPublishSdkLogin = 0;
  ExitToLogin();
}

void ZQ_ConvellSdkInfull::ExitToLogin() {
  REPLACEABLE(this);
  Global::ifAgentLoginSuccess = false;
  ZQ_AlertPanel::closeSocketFun();
  Scene::Load("ZQ_Login");
  Scene::Loaded().AddOnce({this, &ZQ_ConvellSdkInfull::OnSceneLoaded});
  MarkLoggedIn(false);
}

void ZQ_ConvellSdkInfull::OnSceneLoaded(Text name) {
  Global::m_bPublishSdkExitToLogin = true;
  Scene::Loaded().Remove({this, &ZQ_ConvellSdkInfull::OnSceneLoaded});
}

void ZQ_ConvellSdkInfull::VerifyIdentityCallback(Text content) {
  REPLACEABLE(this, content);
  Log::Info("Infull::CallBack content = {}", content);
  if (content.starts_with("success")) {
    Global::identityType = 1;
    return;
  }
  ZQ_AlertPanel::GetInstance()->DisplayWhithCancel(
      "未实名或未成年人账号无法进入游戏", "继续实名", &Kits::ConvellVerifyIdentity, false,
      {this, &ZQ_ConvellSdkInfull::ExitToLogin}, kAlertSeconds, &Kits::ConvellVerifyIdentity, true, "退出游戏");
}

void ZQ_ConvellSdkInfull::OnBindCallback(Text result) {
  REPLACEABLE(this, result);
  if (result.starts_with("success")) {
    ShowAlert("绑定成功，即将退出登录，请使用奎布账号登录游戏",
              {.caption = "确认", .confirmed = {this, &ZQ_ConvellSdkInfull::ExitToLogin}});
  } else if (result.starts_with("fail")) {
    ShowAlert("绑定失败，请稍后再试", {.closable = true});
  }
}

void ZQ_ConvellSdkInfull::Pppy(int amount, int itemId, RequestCallback requestFun) {
  REPLACEABLE(this, amount, itemId, requestFun);
  BeginPurchase(amount, itemId, requestFun);
  Log::Info("amount={0}&itemId={1}", amount, itemId);
  OpenPurchasePage();
}

void ZQ_ConvellSdkInfull::OpenPurchasePage() {
  REPLACEABLE(this);
  const ProductInfo product = ZQ_InfullProfiles::GetProductInfoByItemID(itemId);
  if (product.m_szName.empty()) return Log::Error("Product Info Not Found");
  _orderInfo = OrderInfo{.amount = amount * kHundredths,
                         .productId = std::to_string(itemId),
                         .productName = product.m_szName,
                         .productType = "点券",
                         .currencyType = 1,
                         .count = 1};
  Kits::ConvellSdkOpenPurchasePage();
}

// False, with the order as it was, when there is none or the text isn't one. The text is signed, so it isn't logged.
bool ZQ_ConvellSdkInfull::FillOrder(std::string_view json) {
  try {
    OrderInfo filled = _orderInfo.value();
    FromJsonText(json, Instance::Of(filled));
    _orderInfo = filled;
    return true;
  } catch (const std::exception&) {
    return false;
  }
}

void ZQ_ConvellSdkInfull::OnConfirmPurchase(Text clientOrder) {
  REPLACEABLE(this, clientOrder);
  if (!FillOrder(clientOrder)) return Log::Error("GetOrder Failed...");
  GetOrder();
}

void ZQ_ConvellSdkInfull::GetOrder() {
  REPLACEABLE(this);
  const bool needsPayChannel = Global::IsAgentLoginEnable(CenterServerManage::m_iAgentID);
  if (!_orderInfo || (needsPayChannel && (_orderInfo->apcId == 0 || _orderInfo->infullType == 0))) {
    return Log::Error("GetOrder Failed...");
  }
  PayAddress address = ServerPage("/sdk/getOrderInfo.do").With("channelId", _orderInfo->channelId);
  address.With("apcId", _orderInfo->apcId)
      .With("infullType", _orderInfo->infullType)
      .With("ItemId", _orderInfo->productId);
  address.With("agentId", agentId)
      .With("userId", userId)
      .With("clientVersion", version)
      .With("mac", mac)
      .With("szImsi", mac);
  StartRoutine(WWWInfullUrl(address.Text()));
}

bool ZQ_ConvellSdkInfull::SendPppyOrderInfo(Text orderInfo) {
  REPLACEABLE(this, orderInfo);
  if (!orderInfo.starts_with(kOrderMade) || !FillOrder(orderInfo.substr(kOrderMade.size()))) return false;
  appOrderNo = _orderInfo->appOrderNo;
  Log::Info("SendPppyOrderInfo handle -> {}", appOrderNo);
  Kits::ConvellSdkPay(_orderInfo->ToJSONString());
  return true;
}

std::string ZQ_ConvellSdkInfull::GetOrderNoToCheck() {
  REPLACEABLE(this);
  return appOrderNo;
}

void ZQ_ConvellSdkInfull::InfullCallBack(Text content) {
  REPLACEABLE(this, content);
  TakeKitResult("Infull", content);
}

void ZQ_ConvellSdkInfull::CheckOrderStatus(Text orderNo) {
  REPLACEABLE(this, orderNo);
  Log::Info("CheckOrderStatus....");
  ZQ_InfullManager::GetInstance().reInfullAction = [orderNo] {
    Log::Info("Start Reinfull....");
    TradeScene::Current().MakeUpOrder(orderNo);
  };
}
