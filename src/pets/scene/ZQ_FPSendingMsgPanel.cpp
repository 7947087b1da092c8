/*
 * A repeated check drives the sending: CheckMsg either counts how long the request in flight has
 * taken, or clears the wait and lets one queue send. Me().m_bSendingMessage marks a request in
 * flight; it is set here and in the scene's exit, and reply handlers clear it. The waiting notice,
 * fading tips and static tips share one label, sprite and mask, so each method first tests whether
 * another of them is up. Start has to run before the checks, since it fetches the tween they use.
 */
#include "pets/scene/ZQ_FPSendingMsgPanel.h"

#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "pets/hud/PanelFrame.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using pets::Me;

namespace {

constexpr double kCheckSeconds = 0.1;
// At 0.1 seconds a check, a wait shows after about 2 seconds.
constexpr int kChecksUntilShown = 20;
constexpr int kWaitingWidth = 348;
constexpr float kWaitingDim = 0.7f;
// A tip starts its fade at about 0.73. The float divisor matters, because 11 / 15 in integers
// would be 0.
constexpr float kFadeFrom = 11 / 15.f;

// False for an empty queue. Records that wait to be reported go first, and the request then keeps its place.
template <class Request, class Send>
bool TakeTurn(std::deque<Request>& queue, Send send) {
  if (queue.empty()) return false;
  // Returning true ends the chain in SendNextRequest, so no later queue sends either. The next
  // check tries again.
  if (Me().CheckRecord()) return true;
  // Some senders take no argument. The choice is made at compile time, since the other call would
  // not compile for them.
  if constexpr (std::is_invocable_v<Send>) {
    send();
  } else {
    send(queue.front());
  }
  queue.pop_front();
  Me().m_bSendingMessage = true;
  return true;
}

}  // namespace

void ZQ_FPSendingMsgPanel::Start() {
  // A second call must not add TipsFinal to the tween again.
  if (mBaseStarted) return;
  BasePanel::Start();
  m_tipAlphaTween = tip_spr->gameObject->Get<AlphaTween>();
  m_tipAlphaTween->from = kFadeFrom;
  m_tipAlphaTween->SetEnabled(false);
  m_tipAlphaTween->finished.Add({this, &ZQ_FPSendingMsgPanel::TipsFinal});
  Hide();
}

void ZQ_FPSendingMsgPanel::Init() { Repeat(&ZQ_FPSendingMsgPanel::CheckMsg, kCheckSeconds, kCheckSeconds); }

void ZQ_FPSendingMsgPanel::CheckMsg() {
  if (Me().m_bSendingMessage) return OnSendingMsg();
  OnSendMsgOver();
  if (SendNextRequest() || !m_bTryLeaving || Me().CheckRecord()) return;
  // m_bTryLeaving stays set until the reply arrives. Only the sending flag below keeps the next
  // check from fetching the states again.
  Me().m_bRefreshPet = true;
  ZQ_FPHttpMsgReq::SendGetAquariumPropAndFishInfoReq(pets::kLoadStates);
  Me().m_bSendingMessage = true;
}

bool ZQ_FPSendingMsgPanel::SendNextRequest() {
  using Http = ZQ_FPHttpMsgReq;
  // The chain stops at the first queue that takes the turn, so one check sends at most one
  // request. With two purchases and an expansion waiting, both purchases go first.
  return TakeTurn(m_listShopReq, Http::SendAquariumShopReq) ||
         TakeTurn(m_listFishMoveReq, Http::SendAquariumFishMoveReq) ||
         TakeTurn(m_listExpandReq, Http::SendAquariumExpandReq) ||
         TakeTurn(m_listShipTaskReq, Http::SendGetAqauriumShipTaskInfoReq) ||
         TakeTurn(m_listShipTaskFinishReq, Http::SendAquariumShipTaskFinishReq) ||
         TakeTurn(m_listShipTaskRefreshReq, Http::SendAquariumShipTaskRefreshReq) ||
         TakeTurn(m_listGetAquariumFriendFishReq, Http::SendGetAquariumFriendFishReq) ||
         TakeTurn(m_listAquariumFriendOperationReq, Http::SendAquariumFriendOperationReq) ||
         TakeTurn(m_listAquariumFriendlyLottReq, Http::SendAquariumFriendlyLottReq) ||
         TakeTurn(m_listGetAquariumFriendRecordReq, Http::SendGetAquariumFriendRecordReq);
}

// A short wait shows nothing, and so lets a tip fade in peace.
void ZQ_FPSendingMsgPanel::OnSendingMsg() {
  if (m_bTips) return;
  // The count rises even while a tip fades, so the 20th check replaces that tip with the waiting
  // notice.
  const bool slow = ++m_iSendingTime >= kChecksUntilShown;
  if (!slow && m_tipAlphaTween->Enabled()) return;
  ShowTip("服务器连接中...", kWaitingWidth);
  tip_spr->SetVisible(slow);
  if (slow) mask->SetAlpha(kWaitingDim);
}

void ZQ_FPSendingMsgPanel::OnSendMsgOver() {
  // The count is reset on every call, but the panel hides only after a wait, and not while a tip
  // of either kind is using it.
  if (std::exchange(m_iSendingTime, 0) > 0 && !m_bTips && !m_tipAlphaTween->Enabled()) Hide();
}

void ZQ_FPSendingMsgPanel::ShowTip(const std::string& text, int width) {
  Show();
  mask->SetVisible(true);
  mask->SetAlpha(0);
  // The fade must stop before the alpha is set to 1, or it would go on lowering it.
  m_tipAlphaTween->SetEnabled(false);
  tip_lab->SetText(text);
  tip_spr->SetWidth(width);
  tip_spr->SetAlpha(1);
  tip_spr->SetVisible(true);
}

void ZQ_FPSendingMsgPanel::DisplayTips(const std::string& content) {
  // A tip that comes during a wait or a static tip is dropped, not kept for later.
  if (m_bTips || Me().m_bSendingMessage) return;
  ShowTip(content, pets::TipWidth(content));
  mask->SetVisible(false);
  m_tipAlphaTween->Replay();
}

void ZQ_FPSendingMsgPanel::DisplayStaticTips(const std::string& content) {
  m_bTips = true;
  ShowTip(content, pets::TipWidth(content));
}

void ZQ_FPSendingMsgPanel::HideStaticTips() {
  m_bTips = false;
  Hide();
}

void ZQ_FPSendingMsgPanel::OnGetAquariumPropAndFishInfoRes() {
  // The same reply can arrive when nobody is leaving, and it is then ignored. Clearing the flag
  // also means that a player who stays must ask again to leave.
  if (!std::exchange(m_bTryLeaving, false)) return;
  ZQ_AlertPanel::GetInstance()->DisplayExitGame(Me().GetLeaveFPTip(), "", false);
  Me().m_bSendingMessage = false;
}

void ZQ_FPSendingMsgPanel::OnGetAquariumQuitRes() {
  Show();
  mask->SetAlpha(0);
  tip_spr->SetVisible(false);
  StartRoutine(&ZQ_FPSendingMsgPanel::LoadLobbySence);
}

Routine ZQ_FPSendingMsgPanel::LoadLobbySence() {
  Scene::Load("ZQ_Lobby");
  while (Scene::IsLoading()) co_await Wait::NextFrame();
}
