/*
 * Runs the choice of a target for the nuke, from the pause of fire to the return of the old bet.
 * Display saves the bet, asks for the nuke's and sets m_bSupport; half a second later BeginSelect
 * opens the tap area and starts the countdown. A tap sends the spot to the room, and m_bSupport
 * stays set until OnNBombOver; running out of time or PutBack ends the turn without a request.
 * While the mask is active, the choice is still open.
 */
#include "room/hud/ZQ_SelectPanel.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/input/BoxCollider.h"
#include "engine/input/Input.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

constexpr double kSecondsBeforeChoice = 0.5;  // so that the press which opened it doesn't choose
constexpr int kSecondsToChoose = 9;
constexpr double kSecondsToAnswer = 10;

void PauseFire(bool paused) { room::Raise(ZQ_GameUdpGunCommand::SET_PAUSE_FIRE, paused); }

// As the guns' camera sees it, since that one shows the blast.
std::optional<RayHit> PlayfieldUnderPointer() {
  // Every layer but the UI's can be hit, so widgets on that layer don't catch the ray.
  const Ref<Camera> camera = ZQ_GameContain::Instance()->m_gunCamera;
  return Raycast(camera->ScreenPointToRay(Input::PointerPosition()), kEndlessRay, ~(1 << kUILayer));
}

// While the nuke's bet is still being asked for, the player's own can't be.
void EndOnceBetIsKnown(ZQ_SelectPanel& panel) {
  constexpr double kBetweenLooks = 0.05;
  // While a change of bet is unanswered, this looks again every 0.05 seconds, and fire stays
  // paused meanwhile.
  if (!room::Me().m_bAlreadyChangeBetReq) return panel.OnNBombOver();
  panel.Later({&panel, [&panel] { EndOnceBetIsKnown(panel); }}, kBetweenLooks);
}

}  // namespace

void ZQ_SelectPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  SetVisible(false);
  aimBomb = gameObject->FindDeep("aimBomb");
  Aim = gameObject->Find("Aim");
  Aim_NBomb = gameObject->Find("Aim_NBomb");
  m_tweenScale_aimBomb = Aim_NBomb->Get<ScaleTween>();
  m_tweenAlpha_aimBomb = Aim_NBomb->Get<AlphaTween>();
  Aim_NBomb->SetActive(false);
  Aim->SetActive(false);
  aim_spr = gameObject->Find("Aim/aim_spr");
  if (aim_spr) aim_spr->SetActive(false);
}

// Display doesn't make the panel itself visible, so this has to come first.
void ZQ_SelectPanel::Init() {
  REPLACEABLE(this);
  SetVisible(true);
  HideAimingLayer();
}

void ZQ_SelectPanel::HidePanel() {
  REPLACEABLE(this);
  SetVisible(false);
}

// Stops the countdown but not a pending BeginSelect, which PutBack cancels itself. Once the mask
// is gone, PutBack refuses.
void ZQ_SelectPanel::HideAimingLayer() {
  CancelLater(&ZQ_SelectPanel::CountTime);
  collisionAllArea->SetVisible(false);
  collisionBombArea->SetVisible(false);
  mask->SetVisible(false);
  time_spr->SetVisible(false);
  throw_lbl->SetVisible(false);
  aimBomb->SetActive(false);
  Aim_NBomb->SetActive(false);
}

void ZQ_SelectPanel::Display() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  PlaySound("by_support_net");
  PauseFire(true);
  // Saved before the request below, since OnNBombOver has to ask for the bet from before the nuke.
  m_iPlayerCurBet = me.m_iCurBetValue;
  // The player's highest bet, up to the nuke's limit: under a limit of 1000, a maximum of 5000
  // asks for 1000 and one of 500 asks for 500.
  me.ChangeBetReq(std::min<int64_t>(me.m_iCurMaxBetValue(), ZQ_GameGlobalParam::g_iNBombMaxBetValue));
  me.m_bSupport = true;
  ZQ_OperationPanel::FoldWarheadsIn();  // it may lie over the seat
  ZQ_GunContain::m_Instance->RaiseSilo(room::OwnSeat());

  mask->SetVisible(true);
  aimBomb->SetActive(true);
  collisionAllArea->SetVisible(true);
  m_tweenScale_aimBomb->Replay();
  m_tweenAlpha_aimBomb->Replay();
  Later(&ZQ_SelectPanel::BeginSelect, kSecondsBeforeChoice);
}

void ZQ_SelectPanel::BeginSelect() {
  REPLACEABLE(this);
  CancelLater(&ZQ_SelectPanel::BeginSelect);
  CancelLater(&ZQ_SelectPanel::CountTime);
  m_iCountTime = kSecondsToChoose;
  ShowSecondsLeft();
  time_spr->gameObject->SetLocalScale(Vec3(1));
  time_spr->SetAlpha(1);
  // The first tick comes after a second, so 9 stands for a full one. The ninth tick brings the
  // count to 0 and ends the choice without drawing a 0.
  Repeat(&ZQ_SelectPanel::CountTime, 1, 1);
  collisionBombArea->SetVisible(true);
  throw_lbl->SetVisible(true);
  time_spr->SetVisible(true);
}

void ZQ_SelectPanel::CountTime() {
  REPLACEABLE(this);
  if (--m_iCountTime <= 0) return OnTimeOn();
  ShowSecondsLeft();
  ClipPlayer& beat = *time_spr->gameObject->Get<ClipPlayer>();
  beat.Stop();
  beat.Play();
}

void ZQ_SelectPanel::ShowSecondsLeft() { time_spr->SetSpriteName(fmt::format("lw_game_font_{}", m_iCountTime)); }

void ZQ_SelectPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (!pressed.Is(collisionBombArea)) return;
  // Closed before the request goes out, so that neither the countdown nor PutBack can take the
  // nuke back afterwards.
  HideAimingLayer();
  HandleBomb();
}

void ZQ_SelectPanel::HandleBomb() {
  REPLACEABLE(this);
  const std::optional<RayHit> hit = PlayfieldUnderPointer();
  // With no spot under the pointer no request is sent, and the turn ends at once.
  if (!hit) return OnNBombOver();

  const int x = ToInt(hit->point.x);
  const int z = ToInt(hit->point.z);
  room::Raise(ZQ_GunMediator::USE_SUPPORT_NUCLEAR, Value::ListOf(x, z));
  const UsePropReq request{.cPosResult = UsePropReq::PackSeatAndResult(room::OwnSeat()),
                           .iPropID = ZQ_PropManage::m_sc_iNukeCardID,
                           .sExtraDataA = static_cast<int16_t>(x),
                           .sExtraDataB = static_cast<int16_t>(z)};
  room::Send(ZQ_GameUdpMsgType::UDP_USE_SUPPORT_REQ, request);
  Later(&ZQ_SelectPanel::SafeCheck, kSecondsToAnswer);
}

void ZQ_SelectPanel::OnTimeOn() {
  REPLACEABLE(this);
  PutBack();
}

void ZQ_SelectPanel::SafeCheck() {
  REPLACEABLE(this);
  CancelLater(&ZQ_SelectPanel::SafeCheck);
  // OnNBombOver clears this flag; if it is still set ten seconds after the request, the nuke
  // hasn't been ended.
  if (!room::Me().m_bSupport) return;
  ShowExitAlert("您的网络不给力，请退出重进！");
}

void ZQ_SelectPanel::OnNBombOver() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  me.m_bSupport = false;
  me.m_iLastSupportID = -1;
  me.ChangeBetReq(m_iPlayerCurBet);
  PauseFire(false);
  ZQ_GunContain::m_Instance->ChangeToNormalGun(room::OwnSeat());
  aimBomb->SetActive(false);
  CancelLater(&ZQ_SelectPanel::SafeCheck);
}

// True means that the choice is closed, though bet and fire may return a little later. BeginSelect
// is cancelled because within the first half second it would open the tap area again.
bool ZQ_SelectPanel::PutBack() {
  if (!mask->gameObject->ActiveInHierarchy()) return false;
  CancelLater(&ZQ_SelectPanel::BeginSelect);
  HideAimingLayer();
  EndOnceBetIsKnown(*this);
  return true;
}

Ref<GameObject> ZQ_SelectPanel::GetBombAim() {
  REPLACEABLE(this);
  Aim->SetActive(false);
  Aim_NBomb->SetActive(true);
  return Aim_NBomb;
}

Ref<GameObject> ZQ_SelectPanel::GetMouseAim() {
  REPLACEABLE(this);
  Aim_NBomb->SetActive(false);
  Aim->SetActive(false);
  return nullptr;
}
