/*
 * Draws the investment plans from the player model and turns presses into requests. Refresh reads
 * the model without asking the server, so the state must have been fetched before Display. A
 * collection is marked in the model at the press; Update takes that back on failure, while
 * ReceiveMoney starts a coin that raises the home counter when it lands. The gold itself reaches
 * the model with the server's reply, so the coin is just for show. m_iInvestType carries the plan
 * from the press to either outcome.
 */
#include "lobby/investment/ZQ_LbInvestPanel.h"

#include "data/profiles/ZQ_PropManage.h"
#include "engine/content/Template.h"
#include "engine/motion/Moves.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/payments/ZQ_LbInfullPanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

constexpr int kDepthOfCoins = 200;
constexpr float kFlightSeconds = 0.6;
constexpr float kFlightDelay = 0.5;
constexpr Vec3 kCounter{-180, -319, 0};
constexpr const char* kEnded = "投资计划已结束";

std::string DayText(int timeStamp) {
  const DateTime day = ZQ_LbCommMethod::GetNoralTime(timeStamp);
  return fmt::format("{:02}/{:02}", day.month, day.day);
}

// Returns a reference, so one choice of flag serves Refresh, which reads it, and Receive and
// Update, which set it. A value other than kForGold means the plan for money.
bool& CollectedToday(int plan) {
  return plan == ZQ_LbInvestPanel::kForGold ? Player().m_bReceiveMoneyInvest : Player().m_bReceiveBigInvest;
}

int DaysLeft(int plan) {
  return plan == ZQ_LbInvestPanel::kForGold ? Player().m_iMoneyInvestLeftDays : Player().m_iBigInvestLeftDays;
}

}  // namespace

Ref<ZQ_LbInvestPanel> ZQ_LbInvestPanel::GetInstance() { return PanelRecipe{"ZQ_LbInvestPanel"}.Instance(m_instance); }

void ZQ_LbInvestPanel::Start() {
  REPLACEABLE(this);
  m_bIncludeInactive = true;
  if (StartOnce(Grow{0.2f, kEaseInOut, 0.01f}, Fade{0.2f})) SetVisible(false);
}

void ZQ_LbInvestPanel::Display() {
  REPLACEABLE(this);
  Refresh();
  EnterScene();
}

void ZQ_LbInvestPanel::Refresh() {
  REPLACEABLE(this);
  const struct {
    Plan plan;
    UIButton& join;
    UISprite& joinCaption;
    UIButton& receive;
    UISprite& receiveCaption;
    UILabel& received;
    UILabel& days;
  } rows[] = {
      {kForGold, *invest_btn1, *invest_lab1, *receive_btn1, *receive_lab1, *already_receive_lab1, *left_time_lab1},
      {kForMoney, *invest_btn2, *invest_lab2, *receive_btn2, *receive_lab2, *already_receive_lab2, *left_time_lab2},
  };
  for (const auto& [plan, join, joinCaption, receive, receiveCaption, received, days] : rows) {
    const bool collected = CollectedToday(plan);
    // The days left still include today after its collection. With 1 left and nothing collected, 1
    // > 0 keeps the plan running; once collected, 1 > 1 is false and the join button returns. With
    // 10 left and today collected, 10 > 1 shows the received label.
    const bool isRunning = DaysLeft(plan) > (collected ? 1 : 0);
    days.SetText(isRunning ? fmt::format("剩余{}天", DaysLeft(plan)) : "");
    join.SetVisible(!isRunning);
    joinCaption.SetVisible(!isRunning);
    receive.SetVisible(isRunning && !collected);
    receiveCaption.SetVisible(isRunning);
    received.SetVisible(isRunning && collected);
  }
  // The end counts as exclusive: one at midnight on 03/08 is shown as 03/07.
  open_time_lab->SetText(fmt::format("开放时间{}-{}", DayText(Player().m_iInvestBeginTimeStamp),
                                     DayText(Player().m_iInvestEndTimeStamp - kSecondsADay)));
}

void ZQ_LbInvestPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(receive_btn1)) Receive(kForGold);
  if (pressed.Is(receive_btn2)) Receive(kForMoney);
  if (pressed.Is(invest_btn1)) Join(kForGold);
  if (pressed.Is(invest_btn2)) Join(kForMoney);
  if (!pressed.Is(close_btn)) return;
  PlayPanelCloseSound();
  Lobby().HandlePlayerInfoRefresh();  // coins that are still flying don't land any more
  LeaveScene();
}

void ZQ_LbInvestPanel::Receive(Plan plan) {
  // Set before the reply, so that a Refresh in the meantime already shows the day as received.
  CollectedToday(plan) = true;
  Player().m_iInvestType = plan;
  ZQ_LbHttpMsgReq::SendReceiveYieldReq(plan);
  awaited_.Begin(ZQ_LbMsgType::RECEIVE_YIELD);
}

// What was refused can still be collected. The server knows.
void ZQ_LbInvestPanel::Update() {
  if (!awaited_.TakeFailure()) return;
  CollectedToday(Player().m_iInvestType) = false;
  // The answer comes after the Refresh below, which can therefore show just the flag's reset. What
  // the answer changes appears with a later Refresh.
  ZQ_LbHttpMsgReq::SendInvestInfoReq();
  Refresh();
}

void ZQ_LbInvestPanel::Join(Plan plan) {
  // This blocks new plans only. Receive doesn't look at it, so a running plan can still send its
  // collections.
  if (!Player().m_bCanInvest) return ShowAlert(kEnded, {.closable = true});
  // The plan for money is bought as a package in the payment panel, so the confirmation below
  // concerns gold alone.
  if (plan == kForMoney) return Lobby().InfullPanel()->OnInfull(ZQ_PropManage::g_iBigInvestPackage);
  ShowAlert("投资50000金币即可获得150000金币的收益，是否购买金币投资计划？",
            {.confirmed = {this, &ZQ_LbInvestPanel::ConfirmInvestMoney}, .closable = true});
}

void ZQ_LbInvestPanel::ConfirmInvestMoney() {
  REPLACEABLE(this);
  ZQ_LbHttpMsgReq::SendInvestReq(kForGold);
}

void ZQ_LbInvestPanel::ReceiveMoney(int iMoney) {
  REPLACEABLE(this, iMoney);
  awaited_.Arrived();
  const int plan = Player().m_iInvestType;
  const bool small = plan == kForGold;
  // A reference to the member, because TweenCallBack looks there for the coin it has to hide.
  Ref<GameObject>& coin = small ? smallGoldObj : bigGoldObj;
  coin = Clone(*(small ? gold_small : gold_big)->gameObject, gameObject);
  coin->SetActive(true);
  coin->SetLocalScale(Vec3(1));
  coin->SetLocalPosition({small ? -134 : 136, 27, 0});
  coin->Get<UISprite>()->SetDepth(kDepthOfCoins);
  // The punch fills the 0.5 seconds before the flight. The move and the scaling then both take 0.6
  // and end together at 1.1, so the landing hangs on just one of them.
  Moves::PunchPosition(*coin, {0, 0.05f, 0}, {.time = 0.5f});
  Moves::MoveTo(*coin, kCounter,
                {.time = kFlightSeconds, .delay = kFlightDelay, .ease = Ease::Linear, .space = Space::Local});
  // Amount and plan are captured by value, as the members may belong to another collection by the
  // time this coin lands.
  const Action landed{this, [=, this] {
                        m_iReceiveMoney = iMoney;
                        TweenCallBack(plan);
                      }};
  Moves::ScaleTo(*coin, Vec3(0.25f),
                 {.time = kFlightSeconds, .delay = kFlightDelay, .ease = Ease::Linear, .onComplete = landed});
}

void ZQ_LbInvestPanel::TweenCallBack(int investType) {
  REPLACEABLE(this, investType);
  (investType == kForGold ? smallGoldObj : bigGoldObj)->SetActive(false);
  // Raises the shown counter. The model got the same gold in HandleReceiveYieldRes, so it must not
  // be credited again here.
  Lobby().PlayMainPanel()->AddMoney(m_iReceiveMoney);
}
