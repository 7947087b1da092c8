#include "trade/payments/backends/ZQ_InfullBase.h"

#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "data/prefs/ZQ_PlayerPrefs.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/http/RequestFailure.h"
#include "net/records/lobby/ShareWheel.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "platform/PlatformAPI_Android.h"
#include "requests/AwaitedPage.h"
#include "requests/WaitCover.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/dialogs/ZQ_SimpleTipsPanel.h"

using namespace payments;

namespace {

constexpr const char* kWayKey = "payway";

struct ResultTexts {
  const char* name;
  const char* forWindow;
};

ResultTexts TextsOf(ZQ_InfullResult result) {
  if (result == ZQ_InfullResult::Success) return {"Success", "success"};
  if (result == ZQ_InfullResult::SpeFail) return {"SpeFail", "spefail"};
  if (result == ZQ_InfullResult::MoneyTypeFail) return {"MoneyTypeFail", "moneytypefail"};
  return {"Fail", "fail"};
}

void OpenCertification() { ZQ_LbAccountCertificationPanel::GetInstance()->Display(); }

RoleData DescribeRole(bool isGameBack) {
  RoleData role{.userId = Global::m_iUserId,
                .vipLevel = VipLevelOf(Global::g_iTotalInfullNum / kHundredths),
                .agentId = CenterServerManage::m_iAgentID,
                .identityType = Global::identityType};
  const Ref<ZQ_LbPlayerNode> player = GDUtil::LobbyPlayerNode();
  if (!player) return role;
  role.roleName = player->m_szNickName;
  role.gunBetValue = player->m_iGunBetValue;
  role.expLevel = player->m_iKelvoLevel;
  role.curExp = player->m_iKelvoExperience;
  role.iMoney = player->m_iMoney.gold;
  role.iGem = player->m_iIntegral();
  role.isGameBack = isGameBack;
  role.regDay = Global::g_iRegisterDays;
  role.isRegister = player->m_iIsNewPlayer;
  return role;
}

// The host layer expects the members in this order.
std::string JsonOf(const RoleData& role) {
  using Json = nlohmann::ordered_json;
  return Json{{"userId", role.userId},
              {"roleName", role.roleName ? Json(*role.roleName) : Json()},
              {"expLevel", role.expLevel},
              {"gunBetValue", role.gunBetValue},
              {"vipLevel", role.vipLevel},
              {"curExp", role.curExp},
              {"iMoney", role.iMoney},
              {"iGem", role.iGem},
              {"agentId", role.agentId},
              {"isGameBack", role.isGameBack},
              {"isRegister", role.isRegister},
              {"regDay", role.regDay},
              {"identityType", role.identityType}}
      .dump();
}

}  // namespace

void ZQ_InfullBase::Init(Text company, Text phone, Text game, Text gameId, Text version, Text platform, Text agentId,
                         Text imsi, Text mac, Text wifiMac, Text requestUrl) {
  REPLACEABLE(this, company, phone, game, gameId, version, platform, agentId, imsi, mac, wifiMac, requestUrl);
  this->company = company;
  this->phone = phone;
  this->game = game;
  this->gameId = gameId;
  this->version = version;
  this->platform = platform;
  this->agentId = agentId;
  this->imsi = imsi;
  this->mac = mac;
  this->wifiMac = wifiMac;
  this->requestUrl = requestUrl;
  InitSdk();
}

void ZQ_InfullBase::SetUser(Text userId, Text userName, Text userToken) {
  REPLACEABLE(this, userId, userName, userToken);
  this->userId = userId;
  this->userName = userName;
  this->userToken = userToken;
}

void ZQ_InfullBase::SetFunc(TextCallback successFun, TextCallback failFun) {
  REPLACEABLE(this, successFun, failFun);
  this->successFun = successFun;
  this->failFun = failFun;
}

std::string ZQ_InfullBase::GetOrderNoToCheck() {
  REPLACEABLE(this);
  return centerOrderNo;
}

void ZQ_InfullBase::LoginOut() {
  REPLACEABLE(this);
  Global::ifAgentLoginSuccess = false;
}

void ZQ_InfullBase::Exit() {
  REPLACEABLE(this);
  PlatformAPI::ExitApp();
}

void ZQ_InfullBase::ChangePayWay(int iPayWay) {
  REPLACEABLE(this, iPayWay);
  pppyway = iPayWay;
}

void ZQ_InfullBase::SetGraphVerifyCallback(TextCallback callback) {
  REPLACEABLE(this, callback);
  m_graphVerifyCallback = callback;
}

void ZQ_InfullBase::InitSdk() { REPLACEABLE(this); }
void ZQ_InfullBase::Pppy(int amount, int itemId, RequestCallback requestFun) {
  REPLACEABLE(this, amount, itemId, requestFun);
}
void ZQ_InfullBase::GetOrder() { REPLACEABLE(this); }
void ZQ_InfullBase::OnPppyCallBack(bool success) { REPLACEABLE(this, success); }
void ZQ_InfullBase::OnInfullFail() { REPLACEABLE(this); }
void ZQ_InfullBase::lumioShare(Text url, Text title, Text description, int flag) {
  REPLACEABLE(this, url, title, description, flag);
}
void ZQ_InfullBase::pushLocal(int64_t time, Text title, Text content) { REPLACEABLE(this, time, title, content); }
void ZQ_InfullBase::clearLocalNotice() { REPLACEABLE(this); }
void ZQ_InfullBase::Login() { REPLACEABLE(this); }
void ZQ_InfullBase::Login(Text loginType) { REPLACEABLE(this, loginType); }
void ZQ_InfullBase::LoginFailed() { REPLACEABLE(this); }
void ZQ_InfullBase::SdkBindFailed() { REPLACEABLE(this); }
void ZQ_InfullBase::SwitchAccount() { REPLACEABLE(this); }
void ZQ_InfullBase::SMZ() { REPLACEABLE(this); }
void ZQ_InfullBase::CheckMakeUpInfull() { REPLACEABLE(this); }
void ZQ_InfullBase::HandleReinfull() { REPLACEABLE(this); }
void ZQ_InfullBase::Quit() { REPLACEABLE(this); }
void ZQ_InfullBase::SDKCallBack(Text param) { REPLACEABLE(this, param); }

bool ZQ_InfullBase::SendPppyOrderInfo(Text orderInfo) {
  REPLACEABLE(this, orderInfo);
  return false;
}

bool ZQ_InfullBase::IfBindAgentAccount() {
  REPLACEABLE(this);
  return false;
}

void ZQ_InfullBase::BeginPurchase(int amount, int itemId, RequestCallback requestFun) {
  this->amount = amount;
  this->itemId = itemId;
  this->requestFun = requestFun;
}

PayAddress ZQ_InfullBase::OrderAddress(std::string_view page) const {
  PayAddress address = PayAddress::Beside(requestUrl, page);
  address.With("userId", userId).With("userToken", userToken).With("mac", mac).With("pid", agentId);
  return address.With("versionNum", version).With("infullAmount", amount);
}

void ZQ_InfullBase::AddItem(PayAddress& address) const {
  address.With("szImsi", mac).With("szProductInfo", "");
  address.WithFields("szCpParams", {std::to_string(itemId), agentId}).With("szSource", "");
}

Routine ZQ_InfullBase::WWWInfullUrl(std::string url) {
  REPLACEABLE(this, url);
  return RequestOrder(url, [this](Text reply) { requestFun(SendPppyOrderInfo(reply)); });
}

Routine ZQ_InfullBase::RequestOrder(std::string url, TextCallback onOrder) {
  const WaitCover cover;
  const auto request = AskPage(url);
  co_await request->Done();
  if (!requestFun) {
    Log::Warning("An order for item {} came when the window that would have awaited its payment was gone", itemId);
  } else if (!IsAnswered(*request)) {
    ShowAlert(ExplainFailure(*request));
    requestFun(false);
  } else if (request->Body().starts_with("ok_")) {
    Log::Info("The pay server has made an order for item {}", itemId);
    onOrder(request->Body());
  } else {
    handleFailed(request->Body());
  }
}

std::optional<ZQ_InfullBase::Order> ZQ_InfullBase::ReadOrder(Text reply) {
  const std::vector<std::string> parts = str::Split(reply, '_');
  if (!reply.starts_with("ok") || parts.size() <= 3) return std::nullopt;
  return Order{parts[1], str::Join({parts.begin() + 2, parts.end() - 1}, "_")};
}

void ZQ_InfullBase::ShowRefusal(Text content) {
  ShowAlert(content, {.then = str::Contains(content, "未实名账号无法充值") ? &OpenCertification : nullptr});
}

void ZQ_InfullBase::handleFailed(Text content) {
  REPLACEABLE(this, content);
  ShowRefusal(content);
  requestFun(false);
}

bool ZQ_InfullBase::IsSuccess(Text kitResult) { return str::Split(kitResult, '|').front() == "success"; }

void ZQ_InfullBase::TakeKitResult(std::string_view logName, Text content) {
  Log::Info("{}::CallBack content = {}", logName, content);
  CallBackResult(IsSuccess(content) ? ZQ_InfullResult::Success : ZQ_InfullResult::Fail);
}

void ZQ_InfullBase::CallBackResult(ZQ_InfullResult res) {
  REPLACEABLE(this, res);
  const bool success = res == ZQ_InfullResult::Success;
  Log::Info("CallBackResult = {}", TextsOf(res).name);
  (success ? successFun : failFun)(TextsOf(res).forWindow);
  OnPppyCallBack(success);
}

int ZQ_InfullBase::StoredWay() { return ZQ_PlayerPrefs::GetInt(kWayKey, kNoWay); }

void ZQ_InfullBase::StoreWay(int way, bool saveAtOnce) {
  ZQ_PlayerPrefs::SetInt(kWayKey, way);
  if (saveAtOnce) ZQ_PlayerPrefs::Save();
  Log::Info("payway = {}", way);
}

Routine ZQ_InfullBase::LoginCoro(std::string str1, std::string str2, std::string str3) {
  Log::Info("The channel has logged in open id {}, user {}", str1, str2);
  co_await Wait::Until([] { return Global::canChangeScence == 1; });
  if (Global::m_bIfWaitBindAccount) {
    ZQ_LbHttpMsgReq::SendTouristBindAgentAccountReq(str1, str2, str3);
    ZQ_SimpleTipsPanel::GetInstance()->Display(
        "账号绑定中，请等待", [] { Global::m_bIfWaitBindAccount = false; }, kAlertSeconds, true);
    co_return;
  }
  // The action of a scene that has ended is dead, and is replaced all the same.
  std::exchange(ZQ_InfullManager::GetInstance().loginAction, &ZQ_AlertPanel::BackToLogin)();
  co_await Wait::Until([] { return Global::isScenceLoadComplete == 1; });
  ZQ_LbHttpMsgReq::SendSdkLoginCheck(str1, str2, str3);
}

void ZQ_InfullBase::InfullOrderCheck(Text centerOrder) {
  REPLACEABLE(this, centerOrder);
  StartRoutine(InfullOrderCheckCoro(centerOrder));
}

Routine ZQ_InfullBase::InfullOrderCheckCoro(std::string centerOrder) {
  const auto request =
      WebRequest::Get(PayAddress::Web("/data/infullOrderCheck.do").With("centerOrderNum", centerOrder).Text());
  co_await request->Done();
  if (!request->Succeeded()) Log::Warning("InfullOrderCheckCoro error: {}", request->Error());
  const int result = request->Succeeded() && request->Body() == "1";
  Log::Info("InfullOrderCheckCoro: ============== {}|{}", centerOrder, result);
  PlatformAPI::InfullOrderCheckCallback(centerOrder, result);
}

// Two flags with "@" between them: whether the real name is to be asked for, and whether the player is to log in anew.
void ZQ_InfullBase::ZolqCallback(Text data) {
  REPLACEABLE(this, data);
  Log::Info("ZQ_SelfRunInfull::ZolqCallback data = {}", data);
  const std::vector<std::string> flags = str::Split(data, '@');
  if (flags.size() >= 2 && flags[1] == "1" && Global::GAME_STATE() == GameState::Lobby) {
    ZQ_AlertPanel::exitGameFun();
  } else if (flags[0] == "1" && Global::canInfull == 0) {
    OpenCertification();
  }
}

void ZQ_InfullBase::OnGraphVerifyCallback(Text data) {
  REPLACEABLE(this, data);
  Log::Info("OnGraphVerifyCallback: ============== {}", data);
  m_graphVerifyCallback(data);
}

void ZQ_InfullBase::onShareCallBack(bool success) {
  REPLACEABLE(this, success);
  if (success) ZQ_LbHttpMsgReq::SendLumioShareReq(share_wheel::kShared);
}

void ZQ_InfullBase::ReportRoleData(bool isGameBack) {
  REPLACEABLE(this, isGameBack);
  const bool isLoggedInByAgent = Global::CheckIsUseAgentLogin() && Global::ifAgentLoginSuccess;
  if (!Global::checkIsFennic() && !isLoggedInByAgent && CenterServerManage::m_iNeedReportAllData == 0) return;
  std::string json;
  Guarded("ReportRoleData", [&] { json = JsonOf(DescribeRole(isGameBack)); });
  UserFobidden::PlatformAPI_Android::_ReportRoleData(json);
}

void ZQ_InfullBase::ReportGameStateEvent(int state) {
  REPLACEABLE(this, state);
  UserFobidden::PlatformAPI_Android::_ReportGameStateEvent(state);
}
