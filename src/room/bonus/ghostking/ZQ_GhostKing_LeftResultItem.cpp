/*
 * Takes a slot through its states by switching child nodes on and off. An offer starts with
 * `ShowCdNode` and reaches the owner through `OnCallback`, as true from a press or false when the
 * countdown ends; `SuccessCallBack` closes a sale. Cards start with `ShowCardNode`, then
 * `FirstShowCard`, which stores the count that `RefreshCardShowUI` divides by, and each later card
 * calls `RefreshCardShowUI` until that count is reached. `Init` must come before all of this,
 * since the nodes it finds are used unchecked.
 */
#include "room/bonus/ghostking/ZQ_GhostKing_LeftResultItem.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "engine/motion/Tweens.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"
#include "room/bosses/PhaseEffects.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

using Slot = ZQ_GhostKing_LeftResultItem;

constexpr int kSecondsToBuy = 10;
constexpr float kPatience = 5;  // for the server's answer
constexpr float kAfterLastBurst = 0.2f;

void Cancel(int timer) { TimerManager::GetInstance().CancelEvent(timer); }

}  // namespace

void ZQ_GhostKing_LeftResultItem::Init(GameObject& obj, Callback<void(bool)> onCallback) {
  REPLACEABLE(this, obj, onCallback);
  go = &obj;
  OnCallback = onCallback;
  golockNode = obj.Find("lockNode");
  goCdNode = obj.Find("cdNode");
  labCd = goCdNode->Find<UILabel>("labCd");
  goEffUnlock = obj.Find("eff_1604_jiesuo_baodian");
  goCardNode = obj.Find("cardNode");
  goCardRefreshNode = goCardNode->Find("refreshNode");
  sprCard = goCardRefreshNode->Find<UISprite>("icon");
  labNum = goCardRefreshNode->Find<UILabel>("labNum");
  labBet = goCardRefreshNode->Find<UILabel>("bet/labBet");
  sprPro = goCardRefreshNode->Find<UISprite>("guiw_frame_jindu");
  goEffPro = goCardNode->Find("eff_1604_huanrao");
  goEffBomb = goCardNode->Find("eff_1604_fanpai_baodian");
  goEffBombEnd = goCardNode->Find("eff_1604_fanpai_zuohou_baodian02");
  UIEventListener::Get(*goCdNode).onClick.Set({this, &Slot::OnClick});
}

void ZQ_GhostKing_LeftResultItem::Reset() {
  REPLACEABLE(this);
  golockNode->SetActive(true);
  ShowEffects({goCdNode, goEffUnlock, goCardNode, goEffPro, goEffBomb, goEffBombEnd, sprCard->gameObject}, false);
}

void ZQ_GhostKing_LeftResultItem::ShowLockNode() {
  REPLACEABLE(this);
  Reset();
}

// The offer

void ZQ_GhostKing_LeftResultItem::ShowCdNode() {
  REPLACEABLE(this);
  golockNode->SetActive(false);
  goCdNode->SetActive(true);
  secondsLeft_ = kSecondsToBuy;
  ShowSeconds();
  // `CountDown` doesn't cancel this timer; its ten calls, one a second, take the label from 10s to
  // 0s, and then it is spent.
  eventId = TimerManager::GetInstance().AddEvent({this, &Slot::CountDown}, 1, kSecondsToBuy);
}

void ZQ_GhostKing_LeftResultItem::ShowSeconds() { labCd->SetText(fmt::format("{}s", secondsLeft_)); }

// Goes on while a press awaits its answer, so the owner may hear true and later false for one
// offer.
void ZQ_GhostKing_LeftResultItem::CountDown() {
  --secondsLeft_;
  ShowSeconds();
  if (secondsLeft_ > 0) return;
  golockNode->SetActive(true);
  goCdNode->SetActive(false);
  OnCallback(false);
}

void ZQ_GhostKing_LeftResultItem::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (m_lockBtn || !pressed.Is(goCdNode)) return;
  LockBtn();
  internetCheckEvent = TimerManager::GetInstance().AddEvent({this, &Slot::WarnOfNetwork}, kPatience);
  // Comes last, so that an answer given within the call finds the timer to cancel and the lock to
  // lift.
  OnCallback(true);
}

// The offer may still stand, so the button is freed for another try.
void ZQ_GhostKing_LeftResultItem::WarnOfNetwork() {
  internetCheckEvent = -1;
  UnLockBtn();
  ShowAlert("网络状况不稳定");
}

void ZQ_GhostKing_LeftResultItem::SuccessCallBack() {
  REPLACEABLE(this);
  goCdNode->SetActive(false);
  goEffUnlock->SetActive(true);
  // Otherwise the countdown would run out later, bring back the lock and report false.
  Cancel(eventId);
  StopWaiting();
}

void ZQ_GhostKing_LeftResultItem::StopWaiting() {
  // Leaves -1 behind, so that a later call doesn't cancel the same id again.
  Cancel(std::exchange(internetCheckEvent, -1));
  UnLockBtn();
}

// The cards

void ZQ_GhostKing_LeftResultItem::ShowCardNode() {
  REPLACEABLE(this);
  ShowEffects({golockNode, goCdNode, labBet->gameObject->Parent()}, false);
  ShowEffects({goCardNode, goCardRefreshNode}, true);
  labNum->SetText("");
  sprPro->SetFillAmount(0);
}

void ZQ_GhostKing_LeftResultItem::FirstShowCard(int cardId, int cards, int multiple) {
  REPLACEABLE(this, cardId, cards, multiple);
  bet = multiple;
  cardNum = cards;
  labBet->gameObject->Parent()->SetActive(false);
  sprCard->SetVisible(true);
  sprCard->SetSpriteName(ZQ_GhostKingPanel::PictureOf(cardId));
  RefreshCardShowUI(1);
}

void ZQ_GhostKing_LeftResultItem::RefreshCardShowUI(int curIndex) {
  REPLACEABLE(this, curIndex);
  labNum->SetText(fmt::format("x{}", curIndex));
  // With 4 cards the bar goes 0.25, 0.5, 0.75, 1. `cardNum` must not be 0.
  sprPro->SetFillAmount(static_cast<float>(curIndex) / cardNum);
  RestartEffect(goEffBomb);
  if (curIndex != cardNum) return;
  // The last card's burst gets time to play out before the multiple appears.
  const float pause = ZQ_GhostKingPanel::BaoDianDelay + kAfterLastBurst;
  Tweens::Delay(pause, {this, &Slot::ShowMultiple}).SetUnscaled();
}

void ZQ_GhostKing_LeftResultItem::ShowMultiple() {
  mEventCardShowUp();
  ShowEffects({goEffBombEnd, goEffPro, labBet->gameObject->Parent()}, true);
  labBet->SetText(fmt::format("{}倍", bet));
  PlaySound("1604_bigBomb");
}

void ZQ_GhostKing_LeftResultItem::HideSurroundEffect() {
  REPLACEABLE(this);
  goEffPro->SetActive(false);
}
