/*
 * Carries out what the left column's buttons do, and their follow-ups. OnClick sends a press on to
 * its panel, request or SDK call, and LuaOnClick brings presses from the scripts to the same
 * place. A fetched countdown for the newcomers' package drives a red dot in the welfare centre.
 * HandleWebClose unlocks the screen after a web page and requests the inventory if that page asked
 * for it. Both it and CheckMailBox end in setForceOver, which marks the daily pop-ups.
 */
#include "app/CenterServerManage.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/account/binding/AccountBinding.h"
#include "lobby/account/binding/ZQ_LbAgentBindAccountPanel.h"
#include "lobby/account/binding/ZQ_LbBindTelphonePanel.h"
#include "lobby/account/binding/ZQ_Perfectdata1Panel.h"
#include "lobby/drops/ZQ_LbDropPanel.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "lobby/wheels/ZQ_LbVipLottPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/XConvert.h"
#include "net/http/HexUtil.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "platform/PlatformAPI.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "requests/PersonalUrl.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

using global_data::UserKey;
using namespace lobby;

namespace {

constexpr int kPopUpsMarked = 10;

// False when it has been marked today already.
bool MarkToday(const std::string& keyPrefix) {
  const std::string key = UserKey(keyPrefix);
  if (Preferences::GetInt(key) == ticks::Today()) return false;
  // Set but not saved here; a caller that wants it written at once calls Preferences::Save itself,
  // as OpenPiggyBank does.
  Preferences::SetInt(key, ticks::Today());
  return true;
}

}  // namespace

void ZQ_LbLeftMenuPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(vip_btn)) {
    ZQ_VipPanel::GetInstance()->Display(Player().m_iTotalInfullNumYuan, {});
  } else if (pressed.Is(month_card_btn)) {
    ZQ_AristocraticGiftPanel::GetInstance()->Display(Player().m_iMonthCardRemainDays, Player().m_iTotalInfullNumYuan,
                                                     {}, false);
  } else if (pressed.Is(fuli_btn)) {
    PlayButtonSound();
    Lobby().fuliCenterPanel()->ShowPanel(FuLiPanelType::NULL_PANEL, {});
  } else if (pressed.Is(vip_lott_btn)) {
    // While the count is -1, the press requests the lottery's data instead of opening the panel.
    if (Player().m_iVipLottTimes == -1) return ZQ_LbHttpMsgReq::SendGetVipLottInfoReq();
    Lobby().VipLottPanel()->ShowPanel();
  } else if (pressed.Is(pig_btn)) {
    OpenPiggyBank();
  } else if (pressed.Is(Bindaccount_btn)) {
    OnBindAccount();
  } else if (pressed.Is(quibBindBtn)) {
    ZQ_PlatformAPI_Android_Extra::ConvellSdkBindAccount(ZQ_GlobalData::m_iUserId, ZQ_GlobalData::m_szUserToken);
  }
}

void ZQ_LbLeftMenuPanel::LuaOnClick(Ref<GameObject> go) {
  REPLACEABLE(this, go);
  if (!go) return Log::Error("Go IS Null");
  OnClick(*go);
}

void ZQ_LbLeftMenuPanel::OpenPiggyBank() {
  PlayButtonSound();
  pig_tip->SetVisible(false);
  // Done before the version check, so the tip is gone and the day marked even when the panel does
  // not open.
  MarkToday("ZQPiggyYinh_");
  Preferences::Save();
  if (!ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::OPEN_PIG)) return;
  Lobby().PiggyYinhPanel()->ShowPanel();
}

void ZQ_LbLeftMenuPanel::OnBindAccount() {
  REPLACEABLE(this);
  PlayButtonSound();
  // Custom type 1 leaves the matter to the platform, even for an account already bound; the
  // waiting flag is set only for an unbound one.
  if (CenterServerManage::m_iBindAccountCustomType == 1) {
    PlatformAPI::CompleteInformation();
    if (!IsAccountBound()) ZQ_GlobalData::m_bIfWaitBindAccount = true;
    return;
  }
  if (IsAccountBound()) return;
  if (ZQ_GlobalData::CheckIsUseAgentLogin() || ZQ_GlobalData::checkIsMarrit()) {
    if (ZQ_GlobalData::CheckIsZarrowSelf()) {
      ZQ_InfullManager::GetInstance().SDKCallBack("bindAccount");
    } else {
      ZQ_LbAgentBindAccountPanel::GetInstance()->Display({});
    }
  } else {
    OpenBindingForm();
  }
}

void ZQ_LbLeftMenuPanel::MoveMoney(int gold) {
  REPLACEABLE(this, gold);
  ZQ_LbDropPanel::Instance()->AddProp({100, -150, 0}, ZQ_PropManage::g_iVoskPoint, gold);
  // Kept in a field because the delayed call takes no arguments. It is the raw amount, which
  // EnterRoomTips has GetGoldString scale for display.
  m_iReceiveGoldMoney = gold;
  Later(&ZQ_LbLeftMenuPanel::EnterRoomTips, 1);
}

void ZQ_LbLeftMenuPanel::EnterRoomTips() {
  REPLACEABLE(this);
  const Action enter{this, &ZQ_LbLeftMenuPanel::EnterRoom};
  ZQ_AlertPanel::GetInstance()->Display(
      fmt::format("恭喜领取了{}金币哦！\n赶快进入游戏爽一把！", GetGoldString(m_iReceiveGoldMoney)), "", enter, true,
      {}, kAlertSeconds, enter);
}

void ZQ_LbLeftMenuPanel::EnterRoom() {
  REPLACEABLE(this);
  Lobby().ChooseScenePanel()->ClickStartBtn();
}

Routine ZQ_LbLeftMenuPanel::GetPackageInfoWWW() {
  constexpr size_t kSecondsField = 2;
  const auto request = WebRequest::Get(PersonalUrl("/version/gamePackageDetail.do"));
  co_await request->Done();
  Log::Info("gamePackageDetail ->{}", request->Body());
  const std::vector<std::string> fields = str::Split(request->Body(), '|');
  // A failed request or a single field such as "0" ends quietly. "1|2|3600" gives 3600 seconds,
  // while "1|2", or a third field that is no number, is logged as an error.
  if (!request->Succeeded() || fields.size() == 1) co_return;
  const auto seconds = fields.size() > kSecondsField ? str::TryParse<int>(fields[kSecondsField]) : std::nullopt;
  if (!seconds) co_return Log::Error("gamePackageDetail names no time");

  leftTimeSecond = *seconds;
  recodeTime = Clock::LocalNow();
  // A repeat left from an earlier fetch is stopped first, or two would run side by side. The first
  // check is made at once, and the repeat starts only if there is time left.
  CancelLater(&ZQ_LbLeftMenuPanel::updateNewerTxt);
  if (updateNewerTxt()) Repeat(&ZQ_LbLeftMenuPanel::updateNewerTxt, 1, 1);
}

bool ZQ_LbLeftMenuPanel::updateNewerTxt() {
  REPLACEABLE(this);
  const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance();
  if (!lobby) return false;  // the player is leaving for the login
  const int64_t elapsed = (Clock::WallMs() - recodeTime.LocalToUnixMs()) / 1000;
  // With 90 seconds left at the fetch, 30 elapsed still counts as waiting, but 90 does not, since
  // 90 > 90 fails; the red dot then goes on and the repeat ends. The test for > 0 matters if the
  // clock is set back: elapsed turns negative, and 0 seconds left would otherwise count as
  // waiting.
  const bool isWaiting = leftTimeSecond > 0 && leftTimeSecond > elapsed;
  lobby->fuliCenterPanel()->UpdateTomorrowBagHongDian(!isWaiting);
  if (!isWaiting) CancelLater(&ZQ_LbLeftMenuPanel::updateNewerTxt);
  return isWaiting;
}

void ZQ_LbLeftMenuPanel::ShowRankWeb() {
  REPLACEABLE(this);
  constexpr int kChannelWithoutPrivileges = 3;
  const std::string hex =
      Common::Util::HexUtil::GetHexString(XConvert::ToByte(WebAuthReqDef{}), ZQ_LbMsgType::WEB_AUTH);
  OpenUrlWithZQWebView(
      fmt::format("{}/mobile/rank.html?hex={}&privilege={}&funcType={}", CenterServerManage::GetWebMainUrl(), hex,
                  ZQ_GlobalData::g_iChannelType == kChannelWithoutPrivileges ? 0 : 1, CenterServerManage::m_iAgentID));
}

// PersonalUrl has to return an address that already has a query, because the further parameters
// are joined with '&'.
void ZQ_LbLeftMenuPanel::OpenActivityPage(const std::string& path) {
  OpenUrlWithZQWebView(fmt::format("{}&version_num={}&agent_id={}", PersonalUrl(path),
                                   CenterServerManage::m_fClientVersion, CenterServerManage::m_iAgentID));
}

void ZQ_LbLeftMenuPanel::ShowRimuActivityWeb() {
  REPLACEABLE(this);
  OpenActivityPage("/mobile/act/rimu_home.html");
}

void ZQ_LbLeftMenuPanel::ShowTolkActivityWeb() {
  REPLACEABLE(this);
  OpenActivityPage("/mobile/act/tolk_home.html");
}

void ZQ_LbLeftMenuPanel::ShowExchangeVCoinWeb() {
  REPLACEABLE(this);
  // Read by HandleWebClose, which then requests this kind of inventory once the page has been
  // closed.
  m_iGetPackageType = inventory::kProps;
  OpenUrlWithZQWebView(CenterServerManage::GetWebMainUrl() + "/act/money.exchange.tip.html");
}

void ZQ_LbLeftMenuPanel::HandleWebClose(const std::string& content) {
  REPLACEABLE(this, content);
  Log::Info("get HandleWebClose -> {}", content);
  ForgetPage();
  Lobby().ScreenColliderPanel()->UnlockScreen();
  // Reset to 0 as the request is sent, so closing a later page does not send it again.
  if (m_iGetPackageType > 0) ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(std::exchange(m_iGetPackageType, 0));
  setForceOver(kPopUpsMarked);
}

std::string ZQ_LbLeftMenuPanel::GetCarvelActiveParam() {
  REPLACEABLE(this);
  return fmt::format("0|{}|0|1|{}|{}|{}|{}|", ZQ_GlobalData::m_iUserId, CenterServerManage::m_fClientVersion,
                     ZQ_GlobalData::g_pid, ZQ_GlobalData::g_iGameId, PlatformAPI::GetMacAddress());
}

void ZQ_LbLeftMenuPanel::CheckMailBox() {
  REPLACEABLE(this);
  setForceOver(kPopUpsMarked);
}

void ZQ_LbLeftMenuPanel::setForceOver(int value) {
  REPLACEABLE(this, value);
  // The value is stored in any case, but only a change to kPopUpsMarked goes on. From -1, a first
  // call with 10 checks the pop-ups, and a second with 10 returns here.
  if (std::exchange(forceOver, value) == value || value != kPopUpsMarked) return;
  // At most one is marked in a pass: a due super task leaves the lucky one unmarked, to be tried
  // in a later pass.
  if (!forceSuperTask()) forceLucky();
}

bool ZQ_LbLeftMenuPanel::forceSuperTask() {
  REPLACEABLE(this);
  // The order matters: without a super task && skips MarkToday, so the day is not used up.
  // forceLucky relies on the same.
  return Player().m_iSuperTask == 1 && MarkToday("show_super_task_");
}

bool ZQ_LbLeftMenuPanel::forceLucky() {
  REPLACEABLE(this);
  return ZQ_GlobalData::checkHasLucky() && MarkToday("show_lucky_day_");
}
