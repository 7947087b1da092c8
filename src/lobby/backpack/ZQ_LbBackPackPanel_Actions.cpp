/*
 * Carries out what the buttons beside the chosen prop do. OnClick looks up the selected prop and
 * passes control to the matching action, which opens another panel, runs a lobby script or raises
 * an alert. Where an alert asks first, the request is sent by the method bound to its
 * confirmation. Those methods take no arguments, so what they need is kept in the selection or on
 * the player node until the player answers. Presents and mail share one path, which stores the
 * prop on the player node before any check.
 */
#include "app/sound/PlaySound.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/rules/Money.h"
#include "data/rules/UsedProps.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/backpack/ZQ_LbPresentPanel.h"
#include "lobby/backpack/ZQ_LbUsePaPanel.h"
#include "lobby/backpack/ZQ_LbUsePanel.h"
#include "lobby/boxes/ZQ_LbCoinBoxPanel.h"
#include "lobby/boxes/ZQ_LbPropBox.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/merging/ZQ_LbMergePanel.h"
#include "lobby/safe/SecondPasswordGate.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/PresentRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace lobby;
using namespace catalogue;
using global_data::IsOneOf;

namespace {

using Props = ZQ_PropManage;

constexpr int kBetForWarheads = 150;
constexpr int kBetForGuns = 1000;
constexpr int kHammerParts = 3;

// Counts every id between the two elixirs as one, both ends included, so no other prop may be
// numbered inside that range.
bool IsElixir(int id) { return id >= rules::kGoldElixir && id <= rules::kBattleElixir; }
bool IsScriptsOwn(int id) { return id == 20004 || id == 20005; }

// "Unlock the bet of … first". True when it has been said.
bool NeedsBet(int bet, const char* forWhat) {
  // True means the action is blocked and the player has been told, so callers stop on it. The
  // comparison uses the bare bet, while the message shows it multiplied by CLIENT_BET.
  if (Player().m_iGunBetValue >= bet) return false;
  ShowAlert(fmt::format("解锁{}倍炮后就可以{}了！", bet * ZQ_GlobalData::CLIENT_BET, forWhat));
  return true;
}

void UseByScript(int propId) {
  // The module is loaded before its global function is looked up. If the function still does not
  // exist, the script does nothing instead of raising an error.
  RunLobbyScript("require('ZQ_LuaFirstChargeModel') if NativeSendMsgCall then NativeSendMsgCall(...) end", propId);
}

}  // namespace

void ZQ_LbBackPackPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Closing is handled before the prop lookup, so the panel can be closed even when the selection
  // has no description.
  if (pressed.Is(close_btn)) return SetVisible(false);
  const auto prop = Props::GetPropDes(m_iSelectPropID);
  if (!prop) return;
  if (pressed.Is(BtnSell)) {
    Sell(*prop);
  } else if (pressed.Is(BtnPresent)) {
    Send(*prop, Sending::Present);
  } else if (pressed.Is(BtnMail)) {
    Send(*prop, Sending::Mail);
  } else if (pressed.Is(BtnUse)) {
    Use(*prop);
  } else if (pressed.Is(BtnDecompose)) {
    Decompose(*prop);
  } else if (pressed.Is(BtnLearn)) {
    Learn(*prop);
  } else if (pressed.Is(BtnMerge)) {
    Merge(*prop);
  } else if (pressed.Is(BtnExchange)) {
    ExchangeCoins();
  }
}

void ZQ_LbBackPackPanel::Sell(const PropDescription& prop) {
  Log::Info("click open");
  if (prop.iPropID == Props::m_sc_iBronzeGunBase && NeedsBet(kBetForWarheads, "出售")) return;
  // Props sold for coins are handed to the use panel together with their rate. The rest go on to a
  // plain yes or no question.
  if (prop.lisOperations[kSell] == kForCoins) return Lobby().UsePanel()->DisplaySell(prop.iPropID, prop.iExchangeRatio);
  if (ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::PROP_OPEN)) return;
  ShowAlert(fmt::format("确认出售{}?", prop.GetPropName()),
            {.confirmed = {this, &ZQ_LbBackPackPanel::ConfirmSell}, .closable = true});
}

// Sells the whole stack. The count is read when the player confirms, so it includes changes made
// while the question was open.
void ZQ_LbBackPackPanel::ConfirmSell() {
  REPLACEABLE(this);
  Player().m_iSellGunSeatID = m_iSelectPropID;
  ZQ_LbHttpMsgReq::SendPropOpenReq(m_iSelectPropID, Player().GetPropNum(m_iSelectPropID));
}

void ZQ_LbBackPackPanel::Send(const PropDescription& prop, Sending kind) {
  const int id = prop.iPropID;
  const bool isMail = kind == Sending::Mail;
  const char* verb = isMail || ZQ_GlobalData::bMailOrPresentSend ? "邮寄" : "赠送";
  // Mailing hammer parts is the one case that skips the password; giving them as a present still
  // needs it.
  const bool needsPassword = !isMail || id != Props::g_iHammerPart;
  ZQ_LbPlayerNode& player = Player();
  // The later steps get no arguments: the present panel opens without any, and the question and
  // the request are built from these fields. They must therefore be set before StartSending.
  player.m_iPresentType = isMail ? SendPresentReqDef::kAsMail : SendPresentReqDef::kAsPresent;
  player.m_iPresentPropID = id;
  player.m_iPresentUUID = m_iSelectUUID;
  // The forced mode passes over the recharge, bet and count checks, but the password step still
  // applies.
  if (ZQ_GlobalData::bForceShowMailOrPresend) return StartSending(needsPassword);

  const int neededRecharge = isMail ? ZQ_GlobalData::g_iMailMoney : ZQ_GlobalData::g_iPresentMoney;
  // The recharge is compared in its stored unit and divided by kHundredths just for the message.
  if (player.m_iTotalInfullNum < neededRecharge) {
    return ShowAlert(
        fmt::format("充值达到{}元开启{}功能{}", neededRecharge / rules::kHundredths, verb, isMail ? "" : "！"));
  }
  if (!isMail && id == Props::m_sc_iBronzeGunBase && NeedsBet(kBetForWarheads, verb)) return;

  const int count = player.GetPropNum(id);
  const bool isBattleCard = IsOneOf(id, {Props::m_sc_iViolentCard, Props::m_sc_iAvatarCard});
  const auto needMore = [&](int least) { ShowAlert(fmt::format("{}个{}才可以{}！", least, prop.GetPropName(), verb)); };
  if (isMail && isBattleCard && count < kBatch) return needMore(kBatch);
  // A non-zero batch means the player has too few, and the same number is shown as the amount
  // needed.
  if (const int batch = ZQ_LbPresentPanel::MissingBatch(prop, count)) return needMore(batch);
  StartSending(needsPassword);
}

// Opens the present panel at once when no password is due. Otherwise it marks the present as
// waiting and requests the bind code, leaving the panel closed. A verified password clears
// m_bNeedPresentPwd, so later sends go straight to the panel.
void ZQ_LbBackPackPanel::StartSending(bool needsPassword) {
  SecondPasswordGate::ForgetWaiting();
  if (!needsPassword || !Player().m_bNeedPresentPwd) return Lobby().PresentPanel()->Display();
  Player().m_bWaitPresent = true;
  ZQ_LbHttpMsgReq::SendBindCodeReq();
}

// Elixirs and the script's own props return before the sound; it plays just for props that go
// through UseByRule.
void ZQ_LbBackPackPanel::Use(const PropDescription& prop) {
  if (IsElixir(prop.iPropID)) return Lobby().UsePanel()->DisplayUse(prop.iPropID);
  if (IsScriptsOwn(prop.iPropID)) return UseByScript(prop.iPropID);
  UseByRule(prop);
  PlaySound("use_item_sound");
}

// Particular props are recognised by id before the catalogue's use rule is looked at, so an id
// branch wins whatever the rule says. A prop that matches nothing falls to the last branch, which
// leads to the guns once the bet has reached 1000.
void ZQ_LbBackPackPanel::UseByRule(const PropDescription& prop) {
  const int id = prop.iPropID;
  const int rule = prop.lisOperations[kUse];
  if (Props::IsMythicalAnimalsCard(id)) {
    Lobby().UsePaPanel()->DisplayUse(id);
  } else if (Props::IsSeasonCouponsProp(id)) {
    SetVisible(false);
    RunLobbyScript("ZQ_LbSeasonSupplyTools.JumpToSuperGiftBuyPanel()");
  } else if (id == Props::g_iHammerPart) {
    UseHammerParts();
  } else if (id == Props::m_sc_i2GoldAristocraticCardID) {
    ZQ_AristocraticGiftPanel::GetInstance()->Display(Player().m_iMonthCardRemainDays, Player().m_iTotalInfullNumYuan,
                                                     {}, false);
    SetVisible(false);
  } else if (id == Props::m_sc_iCoinBoxID) {
    Lobby().LbCoinBoxPanel()->Display(Player().GetPropNum(id));
    SetVisible(false);
  } else if (id == Props::m_sc_iPropBox) {
    ZQ_LbPropBox::GetInstance().SendOpenBox();
    SetVisible(false);
  } else if (rule == kChooseCoupon) {
    if (!Props::IsCouponsProp(id) || IsOverdue(Props::GetPropLastTime(id))) return;
    // The choice is stored before the coupon is selected again, because ButtonsOf compares against
    // it to replace the use button with BtnEffective.
    ZQ_GlobalData::m_iCurSelectCouponId = id;
    HideChoosePropShowInfo();
    SelectProp(id, 0, false);
  } else if (rule == kOpensActivity) {
    RunLobbyScript("EventSystem.SendEvent('GO_TO_LUA_ACTIVITY', ...)", id);
    SetVisible(false);
  } else if (!NeedsBet(kBetForGuns, "使用")) {
    OpenGuns();
  }
}

// Three parts are a condition for opening the piggy panel; none are taken off here. With two the
// player gets the alert and the backpack stays open. With three or more the backpack closes, even
// if showUpdateVersion returns false and no panel follows.
void ZQ_LbBackPackPanel::UseHammerParts() {
  if (Player().GetPropNum(Props::g_iHammerPart) < kHammerParts) {
    return ShowAlert("锤子碎片数量不足，您可以通过每日登录获得！");
  }
  if (ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::OPEN_PIG)) {
    Lobby().PiggyYinhPanel()->ShowPanel();
  }
  SetVisible(false);
}

void ZQ_LbBackPackPanel::OpenGuns() {
  constexpr int kGunPanel = 0;
  constexpr int kOpened = 1;
  SetVisible(false);
  ZQ_GunSystemPanel::GetInstance()->ShowPanel();
  Lobby().PlayMainPanel()->LuaUpdateLoad();
  Lobby().PlayMainPanel()->HandlePanelOperation(kGunPanel, kOpened);
}

void ZQ_LbBackPackPanel::Decompose(const PropDescription& prop) {
  const int id = prop.iPropID;
  if (prop.lisOperations[kDecompose] == kForCoins) return Lobby().UsePanel()->DisplayDecompose(id, prop.iExchangeRatio);
  // The question below spells out 10, while this check and the request use kCrystalsAtOnce, so the
  // text and the constant have to be changed together.
  if (Player().GetPropNum(id) < rules::kCrystalsAtOnce) {
    return ShowAlert(fmt::format("你的{}不足，击杀奖金鱼和\nBOSS可以掉落哦！", prop.GetPropName()));
  }
  // The id is put aside for the confirmation, which then does not depend on what is selected by
  // that time.
  Player().m_iDecomposeMaterialId = id;
  ShowAlert(fmt::format("是否分解10个{}?", prop.GetPropName()),
            {.confirmed = {this, &ZQ_LbBackPackPanel::ComfirmDecompose}, .closable = true});
}

void ZQ_LbBackPackPanel::ComfirmDecompose() {
  REPLACEABLE(this);
  ZQ_LbHttpMsgReq::SendDecomposeMaterialReq(Player().m_iDecomposeMaterialId, rules::kCrystalsAtOnce);
}

void ZQ_LbBackPackPanel::Learn(const PropDescription& prop) {
  const auto [type, level] = ZQ_SkillProfiles::GetLearnFishSkillByBookId(prop.iPropID);
  const auto skill = ZQ_SkillProfiles::GetActiveSkillAttri(type);
  if (type == -1 || !skill) return Log::Info("道具错误");

  const QueryFishSkillSingleResDef* known = Player().getFishSkillByType(type);
  // An unknown skill counts as level 0, so only a level 1 book can be learned first.
  const int knownLevel = known ? int{known->iSkillLevel} : 0;
  const auto neededFor = [&](const std::vector<int>& needs) {
    // Levels start at 1 and the list at 0, so level 3 reads needs[2]. A level beyond the list
    // gives 0, which means no requirement.
    return level > 0 && level <= std::ssize(needs) ? needs[level - 1] : 0;
  };
  const int bet = neededFor(skill->m_upgrateNeedBet);
  const int playerLevel = neededFor(skill->m_upgrateNeedLevel);
  // Levels must be learned one at a time. With level 1 known, a level 3 book is refused with a
  // hint to learn level 2, a level 1 book is reported as learned, and a level 2 book goes on to
  // the bet and player level checks.
  if (level > knownLevel + 1) {
    ShowAlert(fmt::format("你需要先学习等级{}的{}", knownLevel + 1, skill->m_strSkillName));
  } else if (level < knownLevel + 1) {
    ShowAlert(fmt::format("你已经学习了等级{}的{}", level, skill->m_strSkillName));
  } else if (Player().m_iGunBetValue < bet) {
    ShowAlert(fmt::format("炮倍率不足,你需要先解锁炮倍率到{}倍！", bet));
  } else if (Player().m_iKelvoLevel < playerLevel) {
    ShowAlert(fmt::format("等级不足,你需要先升到{}级！", playerLevel));
  } else {
    ShowAlert(fmt::format("是否学习{}?", prop.GetPropName()),
              {.confirmed = {this, &ZQ_LbBackPackPanel::checkLearnBtn}, .closable = true});
  }
}

void ZQ_LbBackPackPanel::checkLearnBtn() {
  REPLACEABLE(this);
  // The book is looked up again from the selection because the confirmation carries no data. The
  // requirements were checked before the question and are not repeated.
  const auto [type, level] = ZQ_SkillProfiles::GetLearnFishSkillByBookId(m_iSelectPropID);
  ZQ_LbHttpMsgReq::SendLearnFishSkill(type, level);
}

void ZQ_LbBackPackPanel::Merge(const PropDescription& prop) {
  // Lowered before the merge panel opens; this method does not raise it again.
  needUpdateFrame = false;
  Lobby().MergePanel()->showPanelByNeedItem(prop.iPropID);
}

void ZQ_LbBackPackPanel::ExchangeCoins() {
  // Without a ticket offer the web exchange opens. Otherwise the player is asked about using a
  // ticket, and a prop id of 0 stands for coins in that question.
  if (ZQ_GlobalData::vbExchangePropNum < 1) return Lobby().LeftMenuPanel()->ShowExchangeVCoinWeb();
  ZQ_AlertPanel::GetInstance()->DisplayWhithCancel(
      fmt::format("V币兑换功能暂停，是否要选择使用1V币兑换券兑换{}{}？", ZQ_GlobalData::vbExchangePropNum,
                  ZQ_GlobalData::vbExchangePropId != 0 ? "钻石" : "金币"),
      "", {this, &ZQ_LbBackPackPanel::ComfirmExchangeVB}, false, {}, kAlertSeconds, {}, true, "取 消");
}

void ZQ_LbBackPackPanel::ComfirmExchangeVB() {
  REPLACEABLE(this);
  ZQ_LbHttpMsgReq::SendExchangeVBReq();
}
