/*
 * Runs a visit to the shell shop, from the stored offer to the closing clip. CheckShowPanel opens
 * a waiting offer, a click sends the purchase, and the server's answer leads to StartLott or back
 * to ResumeShop. m_notice is the offer being served, and m_resultNotice, once set, bars any
 * further purchase. The countdown rests while an answer is awaited. Closing early and closing
 * after the treasure both go through ClosePanel, which therefore has to cope with being called
 * twice.
 */
#include "room/bonus/mermaids/ZQ_MakoMermaidsPanel.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "app/util/GlobalMethod.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/Preferences.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bonus/mermaids/MermaidMessages.h"
#include "room/bonus/mermaids/ZQ_MermaidsRulePanel.h"
#include "room/bonus/mermaids/ZQ_MermaidsTreasurePanel.h"
#include "room/bosses/PhaseEffects.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using Panel = ZQ_MakoMermaidsPanel;
using EventTypes::BlockUIPopUpEvent;

// Stored per user; once it is not 0, BuyItem sends purchases without asking.
constexpr const char* kBuysUnasked = "ZQ_MakoMermaidsBuyReq_";

constexpr int kShopSeconds = 60;

// The parts of an opening shell come to lie before its own mask, and all others behind it.
constexpr int kMaskDepth = 40;
constexpr int kShellDepth = 50;
constexpr int kFrontMaskDepth = 60;
constexpr int kFrontShellDepth = 70;

// Seconds
constexpr float kFireBreak = 80;
// One for each shell, counted from the trigger that opens it.
constexpr std::array<double, Panel::kShells> kOpening = {2.88, 2.58, 2.68};
constexpr double kBeforeTreasure = 0.1;
constexpr double kBehindTreasure = 0.9;
constexpr double kClosing = 0.42;

const char* Currency() { return ZQ_GlobalData::IsEnergyRoom() ? "能量" : "金币"; }

// 0 is also that of an award which there isn't.
int ExplosionOf(int award) { return award == 200 ? 1 : award == 300 ? 2 : 0; }

}  // namespace

void ZQ_MakoMermaidsPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  for (int i = 0; i < kShells; ++i) FindShell(i);
  const Ref<GameObject> explosions = gameObject->Find("root/centerNode/explosive");
  // The order of the children has to match the numbers that ExplosionOf returns, 0 to 2.
  for (size_t i = 0; i < ExplosiveEff.size(); ++i) ExplosiveEff[i] = explosions->Child(i);
  EventUtils::AddListener<BlockUIPopUpEvent>({this, &Panel::HandleBlockUI});
  Hide();
}

void ZQ_MakoMermaidsPanel::FindShell(int index) {
  GameObject& item = *gameObject->Find(fmt::format("root/centerNode/shellItem{}", index));
  GameObject& button = *item.Find("btnBuy");
  btnBuys[index] = button.Get<UISprite>();
  AddClick(&button);
  labBuyNums[index] = button.Find<UILabel>("labCostNum");
  button.Find<UISprite>("sprCostIcon")->SetSpriteName(ZQ_GlobalData::IsEnergyRoom() ? "prop_2_small" : "prop_0_small");

  GameObject& shell = *item.Find("sprShell");
  shellAnims[index] = shell.Get<StateAnimator>();
  shellMask[index] = shell.Find<UISprite>("mask");
  shellMask[index]->SetVisible(false);
  sprShell[index] = shell.Find<UISprite>(index == 0 ? "sprShell" : fmt::format("sprShell_{}", index));
  showShell[index] = sprShell[index]->gameObject->Find("eff_zs");
  shellEff[index] = item.Find("eff_kaibei");
  sprYinYing[index] = item.Find<UISprite>("sprStage/yinyingSpr");
}

// Has to name the same object and method as the listener added in Start.
void ZQ_MakoMermaidsPanel::OnDestroy() { EventUtils::RemoveListener<BlockUIPopUpEvent>({this, &Panel::HandleBlockUI}); }

void ZQ_MakoMermaidsPanel::HandleBlockUI(const BlockUIPopUpEvent& data) {
  REPLACEABLE(this, data);
  _block = data.isBlock;
}

// The offer

void ZQ_MakoMermaidsPanel::AddNotice(const MermaidGameOpenNotice& notice) {
  REPLACEABLE(this, notice);
  m_notice = notice;
  canShowPanel = true;
}

// Returns true only if the shop has opened. A block leaves the offer stored for a later call,
// while a successful call uses it up, so it can't open twice.
bool ZQ_MakoMermaidsPanel::CheckShowPanel() {
  REPLACEABLE(this);
  if (_block || !canShowPanel || !m_notice) return false;
  ShowPanel();
  canShowPanel = false;
  return true;
}

void ZQ_MakoMermaidsPanel::ShowPanel() {
  REPLACEABLE(this);
  // The break of 80 seconds outlasts the countdown of 60; ClosePanel replaces it with half a
  // second.
  mermaids::PauseFire(kFireBreak);
  ResetPanel();
  CancelLater(&Panel::ClosePanelActivie);  // the last shop may still be closing
  UIGivesWay::CloseAll();
  Show();
  StartCountDown();
  PlaySound("ry_uiOpen");
  SendGameStartMsg();
}

// Needs an offer in m_notice for the prices. Clearing the last result matters as much as the
// clock, since BuyItem does nothing while one is set.
void ZQ_MakoMermaidsPanel::ResetPanel() {
  REPLACEABLE(this);
  timing = kShopSeconds;
  canClick = true;
  m_resultNotice.reset();
  openIndex = kNoShell;
  for (int i = 0; i < kShells; ++i) {
    PlaceShell(i, false);
    sprYinYing[i]->SetVisible(true);
    labBuyNums[i]->SetText(GlobalMethod::GetNumText(m_notice->uiPrices[i] * ZQ_GlobalData::CLIENT_BET));
  }
}

// The other shells keep depth 50, so the front mask at 60 covers them, while the chosen shell at
// 70 stays above it.
void ZQ_MakoMermaidsPanel::PlaceShell(int index, bool inFront) {
  shellMask[index]->SetDepth(inFront ? kFrontMaskDepth : kMaskDepth);
  sprShell[index]->SetDepth(inFront ? kFrontShellDepth : kShellDepth);
  shellMask[index]->SetVisible(inFront);
}

void ZQ_MakoMermaidsPanel::SendGameStartMsg() {
  REPLACEABLE(this);
  mermaids::Broadcast(MermaidGameBeginNotice{});
}

void ZQ_MakoMermaidsPanel::StartCountDown() {
  // Stops a clock that may still run, so that the seconds never count double.
  CancelLater(&Panel::StartTiming);
  Repeat(&Panel::StartTiming, 0, 1);
}

// Counts before it writes, so the first number shown is 59, and reaching 0 shuts the shop just as
// the close button does.
void ZQ_MakoMermaidsPanel::StartTiming() {
  REPLACEABLE(this);
  --timing;
  labCdTips->SetText(fmt::format("关店倒计时：{}s", timing));
  if (timing <= 0) CancelBuy();
}

// Buying

void ZQ_MakoMermaidsPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // While an answer from the server is awaited, the close button is dead as well.
  if (!canClick) return;
  if (pressed.Is(btnClose)) return CancelBuy();
  if (pressed.Is(btnRule)) return ZQ_UIMediator::Instance()->MermaidsRulePanel()->ShowPanel(true);
  for (int i = 0; i < kShells; ++i) {
    // BuyItem and the server count shells from 1, the arrays here from 0.
    if (pressed.Is(btnBuys[i])) return BuyItem(i + 1);
  }
}

// One shell a visit: the server would refuse another while the first one opens.
void ZQ_MakoMermaidsPanel::BuyItem(int index) {
  REPLACEABLE(this, index);
  if (!m_notice || m_resultNotice) return;
  const int64_t price = m_notice->uiPrices.at(index - 1);
  // Money and price are compared unscaled; CLIENT_BET is applied only to the numbers put on the
  // screen.
  if (room::Me().getMoney() < price) {
    return ShowBriefAlert(fmt::format("{}不足，无法购买", Currency()));
  }
  if (Preferences::GetInt(global_data::UserKey(kBuysUnasked)) != 0) return SendBuy(index);
  // The choice is stored only on confirmation, so whoever dismisses the question is asked again
  // next time.
  const auto confirm = [this, index] {
    SendBuy(index);
    global_data::StoreForUser(kBuysUnasked, 1);
  };
  question_ = fmt::format("是否使用{}{}购买该贝壳?", price * ZQ_GlobalData::CLIENT_BET, Currency());
  ShowAlert(question_, {.confirmed = {this, confirm}, .closable = true, .seconds = kBriefAlertSeconds});
}

// Stops the clock too, or the shop could time out between the request and the answer. ResumeShop
// undoes both steps.
void ZQ_MakoMermaidsPanel::SendBuy(int index) {
  canClick = false;
  CancelLater(&Panel::StartTiming);
  room::Me().SendBuyReq(index);
}

// Without an open offer, or with a result already in, a refusal changes nothing. The clock goes on
// from the seconds left, as only ResetPanel sets it back to 60.
void ZQ_MakoMermaidsPanel::ResumeShop() {
  if (!m_notice || m_resultNotice) return;
  ShowRoomTip("购买失败，请重新选择贝壳");
  canClick = true;
  StartCountDown();
}

void ZQ_MakoMermaidsPanel::CancelBuy() {
  REPLACEABLE(this);
  ZQ_AlertPanel& alert = *ZQ_AlertPanel::GetInstance();
  // The alert is shared, so its text is compared to make sure that only the shop's own question is
  // closed.
  if (alert.gameObject->ActiveSelf() && alert.messageContent->Text() == question_) alert.ClickCloseBtn();
  mermaids::Broadcast(MermaidGameEndBroadcast{});
  mermaids::LetQueueGoOn();
  CancelLater(&Panel::StartTiming);
  // Shells count from 1, so 0 buys none and gives the offer back.
  room::Me().SendBuyReq(0);
  ClosePanel();
}

// The shell opens

void ZQ_MakoMermaidsPanel::StartLott(const MermaidGameResultNotice& notice) {
  REPLACEABLE(this, notice);
  // The shop may be closed again from here on; m_resultNotice keeps the shells from being sold.
  canClick = true;
  m_resultNotice = notice;
  openIndex = kNoShell;
  if (m_notice) {
    // The result names no shell, only the price paid. With prices of 200, 500 and 1000, a result
    // of 500 opens shell 1.
    const auto paid = std::ranges::find(m_notice->uiPrices, notice.uiPrice);
    if (paid != m_notice->uiPrices.end()) openIndex = paid - m_notice->uiPrices.begin();
  }
  if (openIndex == kNoShell) return Log::Error("数据异常{}", notice.uiPrice);
  ShellFly();
}

// Starts the timed part. For shell 0 the explosion comes after 2.88 seconds and the treasure after
// 2.98; the shop starts to close at 3.88 and is hidden at 4.30.
void ZQ_MakoMermaidsPanel::ShellFly() {
  REPLACEABLE(this);
  for (int i = 0; i < kShells; ++i) PlaceShell(i, i == openIndex);
  sprYinYing[openIndex]->SetVisible(false);
  shellAnims[openIndex]->SetTrigger("OpenShell");
  ShowEffect(shellEff[openIndex], true);
  MusicManage::Play2DEffMusic(fmt::format("mermaids/ShellOpen_{}", openIndex));
  Reschedule(&Panel::ShowExpllsive, kOpening[openIndex]);
  Reschedule(&Panel::OpenTreasurePanel, kOpening[openIndex] + kBeforeTreasure);
}

void ZQ_MakoMermaidsPanel::ShowExpllsive() {
  REPLACEABLE(this);
  ShowEffect(ExplosiveEff[ExplosionOf(m_resultNotice->usAwardBet)], true);
}

void ZQ_MakoMermaidsPanel::OpenTreasurePanel() {
  REPLACEABLE(this);
  Later(&Panel::ClosePanel, kBehindTreasure);
  ZQ_UIMediator::Instance()->MermaidsTreasurePanel()->ShowPanel(*m_resultNotice, openIndex);
}

void ZQ_MakoMermaidsPanel::ClosePanel() {
  REPLACEABLE(this);
  // The effects go out before the check below, because after an early close the shell's effects
  // may have started on a panel that is already hidden.
  for (const auto& effect : shellEff) ShowEffect(effect, false);
  for (const auto& effect : ExplosiveEff) ShowEffect(effect, false);
  if (!gameObject->ActiveSelf()) return;  // closed while its shell opened; the clip would wait for the next shop
  ZQ_UIMediator::Instance()->MermaidsRulePanel()->Hide();
  mermaids::PauseFire(mermaids::kFireBreakAfterGame);
  // Only the offer is dropped. The result has to stay, as OpenTreasurePanel still reads it if the
  // shop was closed while its shell opened.
  m_notice.reset();
  gameObject->Get<ClipPlayer>()->Replay("eff_ZQ_MakoMermaidsPanel_xs_new");
  Reschedule(&Panel::ClosePanelActivie, kClosing);
}

void ZQ_MakoMermaidsPanel::ClosePanelActivie() {
  REPLACEABLE(this);
  Hide();
}
