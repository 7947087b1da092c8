/*
 * Runs the sign-in and wheel views: it asks the server for the day's state and hands good replies
 * to the code that shows them. SetVisible opens the page and Ask sends the request;
 * ParseReceiveData then leads to ShowState, Deal or Spin by the reply's type. An unsigned day goes
 * on to SignIn without a click. Two shared values steer input: m_isCanClick locks the buttons
 * while a request or show runs, and phase_ tells Update and OnClick which step is under way. Start
 * must run first, as it sets root_.
 */
#include "lobby/welfare/ZQ_LbMonthDailyNewSignPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/content/Template.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIProgressBar.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/WelfareHelpers.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"

using namespace lobby;

namespace {

using Sign = ZQ_LbMonthDailyNewSignPanel;

constexpr Vec3 kWheelPlace{-820, 0, 0};

// The tips, by their places in the list.
enum Tip { kGreeting, kSlogan, kFirstSpin, kNewcomer };

}  // namespace

void Sign::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{0.01f}, Fade{0.01f, kLinear})) return;
  root_ = gameObject->Find("root");
  // The order must match the Tip enum, by which ShowTip decides whether a tip is due.
  labTipList = {"今天也要元气满满哦~", "深海捕鱼，天天有好运~", "首次抽奖只需要累积{0}点哦~",
                "新手阶段获取金币翻倍哦~"};
  for (const char* button : {"top/btn_gz", "goto/btn_go", "goto/icon_zp", "rule/rule_1/root/btn_title/btn_close_rule_1",
                             "rule/rule_1/root/btn_title/btn_1", "rule/rule_1/root/btn_title/btn_rule_2"}) {
    AddClick(InSign(button));
  }
  for (const char* button : {"turn_table/lott_btn", "back/btn_back", "back/icon_zp", "skip_btn"}) {
    AddClick(InWheel(button));
  }
  InSign("rule")->SetActive(false);
  InWheel("")->SetActive(false);
  InWheel("turn_table/award_table_tex")->Get<RotationTween>()->SetEnabled(false);
  ResetEffects();
  gameObject->SetActive(false);
}

Ref<GameObject> Sign::InSign(std::string_view path) const {
  const Ref<GameObject> view = root_->Find("signRoot");
  return path.empty() ? view : view->Find(path);
}

Ref<GameObject> Sign::InWheel(std::string_view path) const {
  const Ref<GameObject> view = root_->Find("turnTableRoot");
  return path.empty() ? view : view->Find(path);
}

void Sign::Write(const Ref<GameObject>& label, const std::string& text) { label->Get<UILabel>()->SetText(text); }

// Locks this page and passes the same state to the welfare centre. The wheel's spin button keeps
// its look, but OnClick drops its click while m_isCanClick is false.
void Sign::SetClickable(bool clickable) {
  m_isCanClick = clickable;
  Lobby().fuliCenterPanel()->CanClick(clickable);
  for (const auto& button : {InSign("top/btn_gz"), InSign("goto/btn_go"), InSign("goto/icon_zp"),
                             InWheel("back/btn_back"), InWheel("back/icon_zp")}) {
    button->Get<UIButton>()->SetInteractable(clickable);
  }
}

void Sign::Ask(int request) {
  phase_ = Phase::Asking;
  SetClickable(false);
  ZQ_LbHttpMsgReq::SendGetNewDailySignInfoReq(request);
}

// A reply that was refused, or never comes, must not leave the centre without a way out. The day may be signed, or the
// wheel turned, all the same.
void Sign::Update() {
  // The flag is cleared only once m_isCanClick is true, so a renewal waits for a running show to
  // end before the page is opened anew.
  if (m_isCanClick && std::exchange(isOutdated_, false)) SetVisible(true);
  if (phase_ != Phase::Asking || ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::GET_DAILY_SIGN_INFO)) return;
  phase_ = Phase::Resting;
  SetClickable(true);
  // This drops the state after a failed sign-in or spin, and the next Update reopens the page to
  // ask for it. After a failed state request m_isGotNewSignInfo is still false, so that request is
  // not repeated over and over.
  if (m_isGotNewSignInfo) Renew();
}

void Sign::ResetEffects() {
  for (const char* effect :
       {"bottom/cur_reward/Eff_zishen_glow02", "bottom/cur_reward/Eff_zishen_shifang01", "fullProEff",
        "bottom/bg_table/pai_all", "bottom/bg_table/eff_choupai", "bottom/bg_table/hand", "goto/effect/Eff_shifang"}) {
    InSign(effect)->SetActive(false);
  }
  for (const char* effect : {"fullProEff", "turn_table/eff_zhuanpan/eff_zp_zj", "turn_table/eff_zhuanpan/eff_zp_btn_dj",
                             "turn_table/eff_zhuanpan/eff_zp_btn_ct", "turn_table/eff_zhuanpan_light", "skip_btn"}) {
    InWheel(effect)->SetActive(false);
  }
  InSign("bg/pic_p")->SetActive(true);
  InSign("bottom/bg_table/signed")->SetActive(m_newSignInfoData.alreadySign == 1);
}

void Sign::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  if (const Ref<PositionTween> slide = root_->Get<PositionTween>()) slide->SetEnabled(false);
  root_->SetLocalPosition(Vec3(0));
  isAtWheel_ = false;
  InSign("rule")->SetActive(false);
  if (!bVisible) {
    SetClickable(true);  // it may have waited for an answer, and must not lock the other pages
    PlayPanelCloseSound();
    LeaveScene();
    if (m_status == ALREADY_LEAVE_SCREEN) gameObject->SetActive(false);
    return;
  }
  gameObject->SetActive(true);
  ResetEffects();
  InSign("")->SetActive(true);
  InWheel("")->SetActive(false);
  if (!m_isGotNewSignInfo) {
    ClearDay();
    return Ask(SignInRequest::kState);
  }
  m_isFirstOpen = false;
  InSign("bottom/cur_reward/Eff_zishen_glow02")->SetActive(true);
  InSign("goto/effect")->SetActive(false);
  ShowProgress();
  EnterScene();
  if (m_newSignInfoData.alreadySign != 1) SignIn();
}

// A closed page needs no flag: with m_isGotNewSignInfo false, the next SetVisible(true) asks by
// itself. An open one is marked, and Update reopens it.
void Sign::Renew() {
  m_isGotNewSignInfo = false;
  m_newSignInfoData.alreadySign = 0;
  isOutdated_ = gameObject->ActiveInHierarchy();
}

void Sign::EnterScene() {
  PlayPanelOpenSound();
  StartTips();
  PopUpPanel::EnterScene();
}

void Sign::ParseReceiveData(const GetDailySignInfoRes& reply) {
  REPLACEABLE(this, reply);
  if (reply.iResult != 0) return Log::Error("获取签到信息失败！！！");
  // The fields here say lott, as in lottRule and lottNum, so the word is shortened before parsing,
  // in the whole text and not just in the keys.
  const std::string json = str::Replace(reply.json.Get(), "lottery", "lott");
  if (reply.iResType == SignInRequest::kSignIn) {
    m_signedInGotRewardData = ParseJson<SignedInGotRewardData>(json);
    // Stored before the test for a closed page, so that ShowSignedDay can still find the cards and
    // amounts of a sign-in answered too late to be shown.
    StoreReward();
  }
  if (!gameObject->ActiveInHierarchy()) return;  // it comes late, and the page has been closed
  if (reply.iResType == SignInRequest::kState) {
    m_newSignInfoData = ParseJson<NewSignInfoData>(json);
    ShowState();
  } else if (reply.iResType == SignInRequest::kSignIn) {
    m_newSignInfoData.alreadySign = 1;
    m_newSignInfoData.awardPoint += m_signedInGotRewardData.addPoint;
    Deal();
  } else if (reply.iResType == SignInRequest::kSpin) {
    m_newSignLottData = ParseJson<NewSignLottData>(json);
    Spin();
  }
}

// ShowCombinations has to come before ShowSignedDay, whose highlight looks for the won row in the
// list it fills. The phase leaves Asking first, so that Update does not take the answered request
// for a lost one.
void Sign::ShowState() {
  phase_ = Phase::Resting;
  ShowProgress();
  ShowCombinations();
  ShowVipRules();
  ShowWheelPrizes();
  Write(InSign("rule/rule_1/root/ruleSign"), SIGN_RULE_CONTENT + m_newSignInfoData.lottRule + SIGN_RULE_CONTENT2);
  if (m_newSignInfoData.alreadySign == 1) {
    ShowSignedDay();
    SetClickable(true);
  } else {
    SignIn();
  }
  m_isGotNewSignInfo = true;
  EnterScene();
}

// The phase stays Resting during the wait, so Update does not undo the lock before the request is
// sent.
void Sign::SignIn() {
  SetClickable(false);
  Later(Action{this, [this] { Ask(SignInRequest::kSignIn); }}, 1);
}

void Sign::ShowProgress() {
  const int points = m_newSignInfoData.awardPoint, cost = m_newSignInfoData.expendPoint;
  for (const Ref<GameObject>& side : {InSign("goto"), InWheel("back")}) {
    Write(side->Find("taget_label"), fmt::format("{}/{}", points, cost));
    // With 30 points of 120 the bar stands at 0.25; the cast keeps the division from rounding down
    // to 0. A cost of 0 gives a full bar, which agrees with CanSpin for points from 0 up.
    side->Find<UIProgressBar>("target_slide")->SetValue(cost > 0 ? static_cast<float>(points) / cost : 1);
  }
  InSign("fullProEff")->SetActive(CanSpin());
  InWheel("fullProEff")->SetActive(CanSpin());
  InWheel("turn_table/eff_zhuanpan/eff_zp_btn_ct")->SetActive(CanSpin());
  if (welfare::KeepRedDot(ZQ_GlobalData::iNeedNewSignPt, CanSpin(), "Show_PT_New_Sign_")) {
    Lobby().fuliCenterPanel()->reflashPt();
  }
}

// Fits the grid to the list without destroying rows: missing ones are cloned from the first child,
// so there must be one, and surplus ones are hidden. With 4 children and 6 combinations, Item04
// and Item05 are added; if 3 combinations follow, the last 3 rows are switched off.
void Sign::ShowCombinations() {
  const Ref<GameObject> grid = InSign("top/itemArray/grid");
  const std::vector<NewSignAwardData>& combinations = m_newSignInfoData.awardConfig;
  for (int i = grid->ChildCount(); i < std::ssize(combinations); ++i) {
    Clone(*grid->Child(0), grid)->name = fmt::format("Item0{}", i);
  }
  m_lisNewSignRewardItem.clear();
  for (int i = 0; i < grid->ChildCount(); ++i) {
    const bool isUsed = i < std::ssize(combinations);
    grid->Child(i)->SetActive(isUsed);
    if (!isUsed) continue;
    NewSignRewardItem& row = *m_lisNewSignRewardItem.emplace_back(std::make_shared<NewSignRewardItem>());
    row.Init(*grid->Child(i));
    row.SetRewardItemInfo(combinations[i].awardStr, combinations[i].awardNum, combinations[i].index);
  }
  grid->Get<UIGrid>()->Reposition();
}

void Sign::ShowVipRules() {
  std::string columns[2];
  for (size_t i = 0; i < m_newSignInfoData.vipConfig.size(); ++i) {
    // Entries alternate between the columns: 0, 2 and 4 land in the first, 1 and 3 in the second.
    // A level under 10 gets one more space, to make up for its missing digit.
    const auto& [percent, level] = m_newSignInfoData.vipConfig[i];
    columns[i % 2] += fmt::format("VIP {}{}+{}%\n", level, level >= 10 ? "   " : "    ", percent);
  }
  Write(InSign("rule/rule_1/root/ruleVip"), columns[0]);
  Write(InSign("rule/rule_1/root/ruleVip/rule2"), columns[1]);
}

void Sign::ShowWheelPrizes() {
  const std::vector<NewSignLottData>& prizes = m_newSignInfoData.lottAwardConfig;
  // The loop reads ten prizes by index, so a list of another length is refused and the wheel keeps
  // what it showed.
  if (prizes.size() != LOTTERY_AWARD_NUM) return Log::Error("获取转盘奖励数据错误！！");
  for (int slot = 0; slot < LOTTERY_AWARD_NUM; ++slot) {
    const int id = prizes[slot].propId;
    const bool hasBagPicture = ZQ_PropManage::IsHaveSpecialPicInBag(id) ||
                               (id == ZQ_PropManage::m_sc_iFishingTicket && ZQ_GlobalData::ifOpenExchangeTelFare != 0);
    const Ref<GameObject> place = InWheel(fmt::format("turn_table/award_table_tex/{}", slot));
    ShowPropPicture(*place->Find<UISprite>("Sprite"), fmt::format("prop_{}{}", id, hasBagPicture ? "_2" : ""));
    Write(place->Find("award_lab"), ZQ_PropManage::getItemNumText(id, prizes[slot].propNum, false, true, true));
  }
}

void Sign::StartTips() {
  // Each opening comes through here, so the old repetition is cancelled lest two run side by side.
  CancelLater(&Sign::ShowTip);
  Repeat(&Sign::ShowTip, 0.1, 12);
}

void Sign::ShowTip() {
  // The newcomer's tip needs haveNewWelfare and the two greetings need its opposite, so at least
  // one tip is always due and the search below ends. For a player who is not new and has spun
  // before, it goes 0, 1, then past 2 and 3 back to 0.
  const auto isDue = [this](int tip) {
    if (tip == kNewcomer) return m_newSignInfoData.haveNewWelfare;
    return tip == kFirstSpin ? m_newSignInfoData.lottNum == 0 : !m_newSignInfoData.haveNewWelfare;
  };
  const int tips = labTipList.size();
  while (!isDue(labTipIndex % tips)) ++labTipIndex;
  const std::string cost = std::to_string(m_newSignInfoData.expendPoint);
  const Ref<GameObject> bubble = InSign("bg/tips");
  Write(bubble->Find("label"), str::Replace(labTipList[labTipIndex % tips], "{0}", cost));
  bubble->SetActive(true);
  Reschedule(&Sign::HideTip, Random::Range(6, 9));
  labTipIndex = labTipIndex % tips + 1;
}

void Sign::HideTip() { InSign("bg/tips")->SetActive(false); }

void Sign::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Under the lock two clicks still count, each in its own phase: turning the third card and
  // skipping the spin.
  if (!m_isCanClick) {
    if (pressed.Is(card3Click) && phase_ == Phase::CardsDealt) TurnThirdCard();
    if (pressed.Is(InWheel("skip_btn")) && phase_ == Phase::Spinning) SkipSpin();
    return;
  }
  if (pressed.Is(InSign("goto/btn_go")) || pressed.Is(InSign("goto/icon_zp"))) {
    ChangePanel(kWheelPlace, false);
  } else if (pressed.Is(InWheel("back/btn_back")) || pressed.Is(InWheel("back/icon_zp"))) {
    ChangePanel(Vec3(0), true);
  } else if (pressed.Is(InWheel("turn_table/lott_btn"))) {
    CanSpin() ? Ask(SignInRequest::kSpin) : ShowBriefAlert("未激活转盘");
  } else {
    ClickRules(pressed);
  }
}

// Handles the rule window's buttons and ignores what it does not know. Closing leaves toVip false,
// so the window is set back to its first tab.
void Sign::ClickRules(GameObject& pressed) {
  const Ref<GameObject> rules = InSign("rule"), tabs = rules->Find("rule_1/root/btn_title");
  const bool opens = pressed.Is(InSign("top/btn_gz"));
  const bool closes = pressed.Is(tabs->Find("btn_close_rule_1"));
  const bool toVip = pressed.Is(tabs->Find("btn_rule_2"));
  if (!opens && !closes && !toVip && !pressed.Is(tabs->Find("btn_1"))) return;
  PlayButtonSound();
  rules->SetActive(!closes);
  ShowRuleTab(toVip);
}

void Sign::ShowRuleTab(bool ofVip) {
  const Ref<GameObject> page = InSign("rule/rule_1/root");
  const auto dress = [&](const char* tab, bool isChosen) {
    const Ref<UISprite> sprite = page->Find("btn_title")->Find<UISprite>(tab);
    sprite->SetSpriteName(isChosen ? "db_gl_anniu1" : "db_gl_anniu2");
    sprite->MakePixelPerfect();
  };
  dress("btn_1", !ofVip);
  dress("btn_rule_2", ofVip);
  page->Find("ruleSign")->SetActive(!ofVip);
  page->Find("ruleVip")->SetActive(ofVip);
}
