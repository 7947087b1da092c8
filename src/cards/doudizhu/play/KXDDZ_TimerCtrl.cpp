/*
 * Moves one countdown between the seats, steps it each second and ends an own turn that takes too
 * long. `OpenTimer` attaches it to a seat and restarts it, `Update` counts down to 0, and
 * `AutoSendCard` follows a second later. Opening and closing both cancel that delayed call, so it
 * can't reach into the next turn. `bOpen` is already false during the last second.
 */
#include "cards/doudizhu/play/KXDDZ_TimerCtrl.h"

#include "app/sound/PlaySound.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "net/InsideMsgUtil.h"
#include "ui/framework/BindWidgets.h"

using namespace KXDDZ;

namespace {

constexpr Vec3 kLeftPlace{-42, 130, 0}, kRightPlace{42, 130, 0}, kOwnPlace{0, 55, 0};

void TickOnTheOwnTurn() {
  if (Table().iCurSendCardPos == kOwnPos || Table().iCurRobLandPos == kOwnPos) {
    PlaySound(KXDDZ_GameAssetPath::s_music_timer);
  }
}

}  // namespace

void KXDDZ_TimerCtrl::Close() {
  if (m_instace) m_instace->CloseTimer();
}

void KXDDZ_TimerCtrl::Awake() {
  REPLACEABLE(this);
  if (!m_instace) m_instace = this;
  BindWidgets(*this, *gameObject);
  if (!numLab) Log::Error("timer lab is null!");
  ShowSeconds();
  SetVisible(false);
}

void KXDDZ_TimerCtrl::OpenTimer(GameObject& parent, float time) {
  REPLACEABLE(this, parent, time);
  CancelLater(&KXDDZ_TimerCtrl::AutoSendCard);
  SetVisible(true);
  gameObject->SetParent(&parent, Keep::Local);
  TickOnTheOwnTurn();
  const bool atLeft = parent.Is(PlayPanel().pos0Tf);
  // Whatever isn't the left or the right seat counts as the own one.
  bSelfShow = !atLeft && !parent.Is(PlayPanel().pos2Tf);
  gameObject->SetLocalPosition(bSelfShow ? kOwnPlace : atLeft ? kLeftPlace : kRightPlace);
  secondNum = bSelfShow ? SELF_TIME_START : TIME_START;
  endTime = time;
  t = 0;
  bOpen = true;
  ShowSeconds();
}

void KXDDZ_TimerCtrl::CloseTimer() {
  REPLACEABLE(this);
  CancelLater(&KXDDZ_TimerCtrl::AutoSendCard);
  bOpen = false;
  endTime = kNever;
  SetVisible(false);
}

void KXDDZ_TimerCtrl::Update() {
  REPLACEABLE(this);
  if (!bOpen || (t += Clock::Delta()) < 1) return;
  t = 0;
  --secondNum;
  TickOnTheOwnTurn();
  ShowSeconds();
  if (secondNum > 0) return;
  Log::Info("超时");
  bOpen = false;
  // This leaves 25 - 24 = 1 second on 0.
  Later(&KXDDZ_TimerCtrl::AutoSendCard, kTurnSeconds - TIME_START);
}

void KXDDZ_TimerCtrl::AutoSendCard() {
  REPLACEABLE(this);
  // Only the own seat reports the overtime. At another, the clock stays on 0 until it is opened or
  // closed.
  if (!bSelfShow) return;
  InsideMsgUtil::SendInsideMsg(KXDDZ_Msg::KXDDZ_OVERTIME_MSG);
  CloseTimer();
}

void KXDDZ_TimerCtrl::ShowSeconds() {
  // `Awake` only logs a missing label, so this has to do without one.
  if (numLab) numLab->SetText(AmountText(secondNum));
}
