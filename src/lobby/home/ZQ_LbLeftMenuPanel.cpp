/*
 * Fills and runs the left column of the lobby's home screen. Start hides the tips and readies the
 * slide-in; Init binds the scripts' activity panel and hands it the buttons whose conditions hold,
 * under their activity numbers. Later calls update the piggy bank, welfare and recharge displays,
 * and ChangeView slides the column out and back. Methods that begin with REPLACEABLE can be
 * replaced by a script. OnDestroy withdraws the activities before it drops the Lua handles.
 */
#include "lobby/home/ZQ_LbLeftMenuPanel.h"

#include "app/CenterServerManage.h"
#include "app/TestServers.h"
#include "data/config/Stringutil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "lobby/account/binding/AccountBinding.h"
#include "lobby/home/HomeHelpers.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/PiggyBankCheck.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "script/lobby/LobbyScripts.h"

using global_data::UserKey;
using namespace lobby;
using namespace lobby_home;

namespace {

// The activities, by the numbers that the scripts give them.
enum Activity {
  kPublisherBinding = 0,
  kPiggyBank = 1,
  kWelfare = 3,
  kMonthCard = 4,
  kFirstCharge = 10,
  kVip = 12,
  kVipLottery = 13,
  kAccountBinding = 14,
  // Names a group rather than a button: the VIP and VIP lottery buttons are placed under it, and
  // OnDestroy withdraws those two instead.
  kVipGroup = 15,
};

constexpr float kEnterSeconds = 0.4f;

bool IsPiggyBankOpen() { return ZQ_GlobalData::checkIsServerOpen(FUNC_TYPE_OPEN::OPEN_PIG); }

// The activity's number reaches the Lua chunk as its `...` argument and picks the entry to switch
// off.
void Withdraw(Activity activity) { RunLobbyScript("ServerActivity.Config[...] = false", static_cast<int>(activity)); }

}  // namespace

void ZQ_LbLeftMenuPanel::Start() {
  REPLACEABLE(this);
  // A second run would add the notch's width again to the tween's end and to the welfare button's
  // place.
  if (std::exchange(isStarted, true)) return;
  BasePanel::Start();
  carnival_tip_lab->SetVisible(false);
  pig_btn->SetVisible(false);
  pig_tip->SetVisible(false);
  hongdian_fuli->SetVisible(false);
  m_tweenLeftPart = gameObject->Find<PositionTween>("left_part");
  m_tweenLeftPart->delay = EntranceDelay(Lobby().openDelayLoading);
  if (!ZQ_GlobalData::IsNotch()) return;
  const Vec3 pastNotch{ZQ_GlobalData::g_iphonexTopBarHeight, 0, 0};
  m_tweenLeftPart->to += pastNotch;
  fuli_btn->gameObject->SetLocalPosition(fuli_btn->gameObject->LocalPosition() + pastNotch);
}

void ZQ_LbLeftMenuPanel::OnDestroy() {
  REPLACEABLE(this);
  if (LuaManager::HasEnv() && _luaTable) {
    for (const Activity activity :
         {kAccountBinding, kVip, kVipLottery, kMonthCard, kFirstCharge, kPublisherBinding, kWelfare, kPiggyBank}) {
      Withdraw(activity);
    }
  }
  _luaTable = {};
  _luaAddBtn = _luaAddBtnToUnion = {};
}

bool ZQ_LbLeftMenuPanel::SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) {
  REPLACEABLE(this, offsetX, offsetY, duration, method);
  offsetX = 0;
  offsetY = 50;
  duration = kEnterSeconds;
  method = static_cast<int>(TweenMethod::EaseOut);
  return true;
}

bool ZQ_LbLeftMenuPanel::SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) {
  REPLACEABLE(this, startAlpha, endAlpha, duration, method);
  startAlpha = 0;
  endAlpha = 1;
  duration = kEnterSeconds;
  method = kLinear;
  return true;
}

void ZQ_LbLeftMenuPanel::BindLuaScript() {
  REPLACEABLE(this);
  // The flag is set even when there is no environment, so binding is tried once and a later Init
  // does not repeat it.
  if (std::exchange(_haveInitLua, true) || !LuaManager::HasEnv()) return;
  Guarded("ZQ_LbLeftActPanel", [&] {
    const LuaState& lua = *LuaManager::GetInstance().LuaEnv();
    _luaTable = LuaTable::From(lua.Compile("return WidgetManager.GetPanel(require('ZQ_LbLeftActPanel'))")());
  });
  if (!_luaTable) return;
  _luaAddBtn = _luaTable.GetFunction("AddBtnObj");
  _luaAddBtnToUnion = _luaTable.GetFunction("AddBtnObjToUnion");
  RunLobbyScript("WidgetManager.GetPanel(ZQ_LbLeftActPanel):Show()");
}

// A refused button is only hidden and the scripts are not told, so a caller that must take back an
// earlier offer has to call Withdraw, as SetUpPublisherBinding does.
void ZQ_LbLeftMenuPanel::Offer(UIButton& button, int activity, bool offered) {
  button.SetVisible(offered);
  if (offered) Guarded("AddBtnObj", [&] { _luaAddBtn(_luaTable, activity, button.gameObject); });
}

// Unlike Offer, this leaves the button's visibility alone, so a caller that may refuse has to hide
// it itself, as OfferVipLottery does.
void ZQ_LbLeftMenuPanel::OfferInVipGroup(UIButton& button, int activity) {
  Guarded("AddBtnObjToUnion",
          [&] { _luaAddBtnToUnion(_luaTable, static_cast<int>(kVipGroup), activity, button.gameObject); });
}

void ZQ_LbLeftMenuPanel::Init() {
  REPLACEABLE(this);
  // Has to come before the offers below, because they call the Lua functions that are fetched
  // here.
  BindLuaScript();
  ZQ_GlobalData::SetGameEffMusic(ZQ_GlobalData::GetGameEffMusicOnOff());
  // With custom type 1 the button stays for a bound account too, since OnBindAccount then calls
  // the platform whether or not the account is bound.
  Offer(*Bindaccount_btn, kAccountBinding, CenterServerManage::m_iBindAccountCustomType == 1 || !IsAccountBound());
  Lobby().CheckFirstLogin();
  OfferVipLottery();
  Offer(*month_card_btn, kMonthCard);
  RemindOfActivityCoins();
  ShowFuLiBtn();
  ShowAccountType();
  if (ZQ_GlobalData::showNewerPackage == 1) StartRoutine(&ZQ_LbLeftMenuPanel::GetPackageInfoWWW);

  leftBtnVecPos[0] = fuli_btn->gameObject->LocalPosition();
  EnterScene();
  Log::Info("ZQ_GlobalData.isChangePwdBtnShow->{}", ZQ_GlobalData::isChangePwdBtnShow);
  Lobby().fuliCenterPanel()->UpdanteAllHongdian();
  SetUpPublisherBinding();
  OfferInVipGroup(*vip_btn, kVip);
}

void ZQ_LbLeftMenuPanel::OfferVipLottery() {
  if (ZQ_GlobalData::isSpeSHAgent != 1 && Player().getVipLevel() > 0) {
    OfferInVipGroup(*vip_lott_btn, kVipLottery);
  } else {
    vip_lott_btn->SetVisible(false);
  }
}

void ZQ_LbLeftMenuPanel::RemindOfActivityCoins() {
  const std::string key = UserKey("GetActivityCoin_");
  const bool isDue = global_data::IsOneOf(ZQ_GlobalData::g_iActivityCurState, {1, 2}) &&
                     ZQ_GlobalData::g_bIsGetActivityCoin && Preferences::GetInt(key, -1) != ticks::Today() &&
                     Player().m_iShowMysteryShop != 1;
  activity_tip_lab->SetVisible(isDue);
  if (!isDue) return;
  // Stored as soon as the tip appears, so a further Init on the same day hides it again.
  Preferences::SetInt(key, ticks::Today());
  Preferences::Save();
  activity_tip_lab->SetText("快使用活动币来开宝箱吧！");
}

void ZQ_LbLeftMenuPanel::ShowFuLiBtn() {
  REPLACEABLE(this);
  Offer(*fuli_btn, kWelfare,
        ZQ_GlobalData::bShowWeekTask || ZQ_GlobalData::bShowDailyTask || ZQ_GlobalData::ifOpenReliefMoney ||
            ZQ_GlobalData::showNewerPackage == 1 || IsPiggyBankOpen() || ZQ_GlobalData::showNewPlayerActivity == 1 ||
            Player().m_iShowMonthDailySign == 1);
}

void ZQ_LbLeftMenuPanel::ShowAccountType() {
  constexpr int kMaintenanceVipType = 90;
  std::string text;
  if (ZQ_GlobalData::g_tranformPid == ZQ_GlobalData::g_iDirectChannel) {
    text = "定向账号";
  } else if (Player().m_iVipType == kMaintenanceVipType) {
    text = "维护账号";
  }
  // The suffix is added even to an empty text: an ordinary account on the first test server shows
  // just "-测试1".
  if (CenterServerManage::GetRunType() <= CenterServerManage::kTestRun) {
    text += test_servers::Chosen(test_servers::kGameKey) == test_servers::kFirst ? "-测试1" : "-测试2";
  }
  user_type_lab->SetText(text);
}

void ZQ_LbLeftMenuPanel::SetUpPublisherBinding() {
  constexpr int kBindingWanted = 100;
  const bool offered = CenterServerManage::m_iIsUsingConvellSdk == 1 &&
                       ZQ_GlobalData::m_iNeedShowQuibBindBtn == kBindingWanted &&
                       ZQ_GlobalData::m_iPublishSdkLogin == 0 && ZQ_GlobalData::isPublishSdkAdAgent();
  Offer(*quibBindBtn, kPublisherBinding, offered);
  if (offered) return;
  // The entry is switched off before the event goes out, so a listener finds it already changed.
  // The event's 0 is the number of kPublisherBinding.
  Withdraw(kPublisherBinding);
  RunLobbyScript("EventSystem.SendEvent(ZQ_EventTypes.RefreshGameActBtn,0)");
}

void ZQ_LbLeftMenuPanel::ShowPanel(bool show) {
  REPLACEABLE(this, show);
  SetVisible(show);
}

void ZQ_LbLeftMenuPanel::ChangeView() {
  REPLACEABLE(this);
  // The delay belongs to the entrance alone; left in place, it would hold up each later slide. The
  // scripts' panel has its own and needs the same.
  m_tweenLeftPart->delay = 0;
  RunLobbyScript("WidgetManager.GetPanel(require('ZQ_LbLeftActPanel')).root.delay = 0");
  const bool isHome = ToggleView();
  int slot = 0;
  m_iTipLabEable[slot] = 0;
  for (const auto& tip : {activity_tip_lab, carnival_tip_lab, pig_tip}) {
    int& wasShown = m_iTipLabEable[++slot];
    // Leaving home notes which tips are showing, and coming back restores just those. If only the
    // piggy bank's tip was showing, slots 1 to 3 become 0, 0, 1, and it alone is hidden and later
    // shown again.
    if (!isHome) wasShown = tip->gameObject->ActiveSelf();
    if (wasShown == 1) tip->SetVisible(isHome);
  }
  m_tweenLeftPart->Play(isHome);
  isHome ? EventUtils::Dispatch(EventTypes::C2C_ShowLobbyBtn{}) : EventUtils::Dispatch(EventTypes::C2C_HideLobbyBtn{});
  Lobby().LbTopMenuPanel()->ChangeView();
}

void ZQ_LbLeftMenuPanel::AdjustPostion() { REPLACEABLE(this); }

void ZQ_LbLeftMenuPanel::InitPigBtnStatus() {
  REPLACEABLE(this);
  if (!IsPiggyBankOpen()) return;
  Offer(*pig_btn, kPiggyBank);
  pig_gold_lab->SetText(GetGoldString(Player().m_iPigGold));
  const int daysLeft = Player().m_iClearPigLeftDay;
  // Needs at least 1 gold and a day count that is not negative. With 5 gold, 0 days left reads as
  // expiring today, 3 as in three days, and -1 hides the tip.
  const bool expires = Player().m_iPigGold >= 1 && daysLeft >= 0;
  pig_tip->SetVisible(expires);
  if (!expires) return;
  pig_tip->SetText(daysLeft < 1 ? "储蓄罐中的金币将于今天失效" : fmt::format("储蓄罐中的金币将于{}天后失效", daysLeft));
}

void ZQ_LbLeftMenuPanel::OnGetPigYinhInfo() {
  REPLACEABLE(this);
  const int gold = Player().m_iPigGold;
  pig_gold_lab->SetText(GetGoldString(gold));
  // Opens by itself only when the gold exceeds the remembered amount and the other two conditions
  // hold. After an opening at 500, another answer of 500 just refreshes the label, while 600 can
  // open it again.
  if (gold > ZQ_GlobalData::g_iOrginPiggyGold && gold >= piggy_bank::kWorthOpening && Player().m_iIsCanOpenPig == 1) {
    ZQ_GlobalData::g_iOrginPiggyGold = gold;  // what has grown opens it once
    // Takes the same path as a tap, so the day is marked and the tip hidden as well.
    OnClick(*pig_btn->gameObject);
  }
}

void ZQ_LbLeftMenuPanel::OnOpenPig() {
  REPLACEABLE(this);
  pig_tip->SetVisible(false);
  pig_gold_lab->SetText(GetGoldString(Player().m_iPigGold));
}

// The parameter is 64-bit, so an int amount is widened before the multiplication.
std::string ZQ_LbLeftMenuPanel::GetGoldString(int64_t gold) {
  REPLACEABLE(this, gold);
  return Stringutil::GetNumText(gold * ZQ_GlobalData::CLIENT_BET, true);
}

void ZQ_LbLeftMenuPanel::SetFuliHongDian(bool show) {
  REPLACEABLE(this, show);
  if (hongdian_fuli->gameObject->ActiveSelf() == show) return;
  RunLobbyScript("ActivityBtnConfig.Config[NewActivityType.FuLiZhongXin].EnableRedDot = ...", show);
  hongdian_fuli->SetVisible(show);
}

void ZQ_LbLeftMenuPanel::OnInfullSuccess() {
  REPLACEABLE(this);
  if (!ZQ_GlobalData::IsShowFirstPayPanel || ZQ_GlobalData::CanShowFirstChargeGift) {
    if (ZQ_GlobalData::CanGetFirstChargeGift) {
      // The red dot is set before the refresh event below, so a listener that redraws the button
      // finds it in place.
      RunLobbyScript("ActivityBtnConfig.Config[NewActivityType.ShouChongTeHui].EnableRedDot = true");
    }
    RunLobbyScript("EventSystem.SendEvent(ZQ_EventTypes.RefreshGameActBtn, NewActivityType.ShouChongTeHui)");
    month_card_btn->SetVisible(true);
  }
  AdjustPostion();
}

bool ZQ_LbLeftMenuPanel::IfShowFirstCrgeBtn() {
  REPLACEABLE(this);
  return ZQ_GlobalData::ShowFirstCrgePack();
}
