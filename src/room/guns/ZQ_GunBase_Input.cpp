// From the player's pointer to the request for a shot: presses, the checks before it, and aiming.

#include <algorithm>
#include <cmath>

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "debug/DebugCanvas.h"
#include "engine/core/Log.h"
#include "engine/draw/Screen.h"
#include "engine/input/BoxCollider.h"
#include "engine/input/Input.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIHit.h"
#include "engine/widgets/UIWindow.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/energy/ZQ_PowerExchangePanel.h"
#include "room/guns/LevelBarrel.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/input/IInputControl.h"
#include "room/matches/ZQ_FreeMatchPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "room/shows/ClearOfShows.h"
#include "ui/kit/MouseChange.h"

namespace {

constexpr int kFireButton = 0;
constexpr int kRefusalsBeforeClearing = 20;
constexpr int kOutOfMatchShots = 10;  // a verdict that only scripts give
constexpr int kPropMatchWaiting = 1;
constexpr int kPropMatchRunning = 2;

// The bet is being changed, own bullets or a thrown weapon are still under way, or a status will end.
bool PassesByItself(int verdict) {
  return verdict == FIRE_WAIT_FOR_BULLETS || verdict == FIRE_LOWER_THE_BET || verdict == FIRE_BET_TOO_HIGH ||
         verdict == FIRE_BET_TOO_LOW || verdict == FIRE_MATCH_BET_TOO_LOW || verdict == FIRE_SUPPORT_IN_USE ||
         verdict == ZQ_GunBase::kTooManyShots || verdict == ZQ_GunBase::kDisabledByStatus;
}

}  // namespace

// The order matters. The bomb's aim moves in every status, and JudgeCancelAttack comes before
// JudgeAttack so that a press released in this frame fires no further shot. A press lost to
// cancelling can also be taken up again by JudgeAttack in the same call.
void ZQ_GunBase::Update() {
  REPLACEABLE(this);
  UpdateAim();
  // A waiting press lives only as long as the pointer is held, so letting go early never fires a
  // late shot.
  pressWaits_ &= Input::PointerHeld();
  if (m_status != NORMAL && m_status != ATTACK) {
    // A press that begins while the gun can't attack is remembered and judged once the status is
    // NORMAL or ATTACK again.
    if (m_bSelf) pressWaits_ |= m_inputControl->GetMouseButtonDown(kFireButton, m_iVirtualPos);
    return;
  }
  JudgeAutoAttack();
  JudgeCancelAttack();
  JudgeAttack();
  JudgeCancelOther3DGunAttack();
  JudgeCancelOtherSkeletonGunAtt();
}

void ZQ_GunBase::JudgeAttack() {
  REPLACEABLE(this);
  if (!m_bSelf) return;
  // The mark is taken away first; TakesPress sets it again if the press must go on waiting, and
  // otherwise the press is used up.
  const bool waited = std::exchange(pressWaits_, false);
  if (!m_bDisableClick && (waited || m_inputControl->GetMouseButtonDown(kFireButton, m_iVirtualPos))) {
    if (!TakesPress(waited)) return;
    if (!m_bDown && !room::Me().bContainLockFishStatus()) StartAttackAnimations(false);
    m_bDown = true;
  }
  // m_bDown outlasts the press itself, so holding the button sends the pointer's current place to
  // FireSendMsg on every pass through here.
  if (m_bDown) ManClick(m_inputControl->GetMousePosition(m_iVirtualPos));
}

// CheckAttack comes last because it is more than a question: it may show a tip, open a panel or
// change the bet. A press that is off the screen or meant for the interface must not cause any of
// that.
bool ZQ_GunBase::TakesPress(bool waited) {
  if (waited && MustPressWaitOn()) {
    pressWaits_ = true;
    return false;
  }
  if (ZQ_GlobalData::s_bNeedNewerGuide && room::Me().bContainLockFishStatus()) return false;
  const Ref<Camera> uiCamera = ZQ_GameContain::Instance()->m_uiCamera;
  const Vec2 pointer = m_inputControl->GetMousePosition(m_iVirtualPos);
  if (!Screen::Contains(pointer)) return false;
  if (UIBackdrop::CoversScene() || DebugCanvas::Covers(pointer) || (uiCamera && UIHit::At(pointer, *uiCamera).object)) {
    pressWaits_ = waited;  // what has opened over a held press may close before its release
    return false;
  }
  // The press isn't lost here; the next Update asks again for as long as the pointer is held.
  if (UIEventRouter::IsHasty()) {
    pressWaits_ = true;
    return false;
  }
  const int verdict = CheckAttack();
  if (verdict == FIRE_ALLOWED) return true;
  if (verdict == kTooManyShots)  // which automatic fire meets again and again
    ShowRoomTip(fmt::format("子弹数量超过{0}，暂时无法发射", globalParam()->m_iShotMaxNum));
  CancelAttSkeleton();
  // FireInterval is in milliseconds and the delay in seconds, so 250 becomes 0.25. Refusals that
  // need the player to act are not tried again.
  if (PassesByItself(verdict)) Reschedule(&ZQ_GunBase::TryPressAgain, FireInterval() / 1000.0);
  return false;
}

// A new press chooses a lock's fish, or is told why the gun can't fire; one that waits does neither.
bool ZQ_GunBase::MustPressWaitOn() const {
  return room::Me().bContainLockFishStatus() || IsAtShotLimit() || !room::Me().bShot();
}

// Returns true only while a press goes on undisturbed. It asks JudgeLeaveGame directly and not
// through CheckAttack, so a refusal found here shows nothing yet.
bool ZQ_GunBase::JudgeCancelAttack() {
  REPLACEABLE(this);
  if (!m_bDown) return false;
  const bool released = m_inputControl->GetMouseButtonUp(kFireButton, m_iVirtualPos) || !Input::PointerHeld();
  const bool covered = UIBackdrop::CoversScene();
  if (!released && !covered && room::Me().JudgeLeaveGame(true) == FIRE_ALLOWED) return true;
  m_bDown = false;
  pressWaits_ = Input::PointerHeld();  // what follows treats it like a new press, and so tells the reason
  // A release or a covering window leaves the animations running if a lock or automatic fire goes
  // on shooting; a refusal stops them in any case.
  const bool firesOn = (released || covered) && FiresByItself();
  if (!firesOn) StopAttackAnimations();
  return false;
}

bool ZQ_GunBase::FiresByItself() const { return room::Me().bContainLockFishStatus() || m_b3DGunInAuotFire; }

void ZQ_GunBase::ManClick(Vec3 point) {
  REPLACEABLE(this, point);
  FireSendMsg(point, false, false);
}

void ZQ_GunBase::NewerGuideFire(Vec3 target) {
  REPLACEABLE(this, target);
  ManClick(target);
}

// The way in for shots without a press. A pause or a running show stops both kinds of animation; a
// refusal ends the skeleton's loop, and the shot limit ends the 3D gun's loop as well.
void ZQ_GunBase::AttackWitoutClick(Vec3 target) {
  REPLACEABLE(this, target);
  if (m_bPauseFire) {
    Log::Info("can't shot for pause fire");
    return StopAttackAnimations();
  }
  if (ClearOfShows::AutoFireRests()) return StopAttackAnimations();
  const int verdict = CheckAttack();
  if (verdict == FIRE_ALLOWED) {
    StartAttackAnimations(false);
    return FireSendMsg(target, false, true);
  }
  if (verdict == kTooManyShots) Cancel3dGunAttack();
  CancelAttSkeleton();
}

void ZQ_GunBase::CancelAutoFire() {
  REPLACEABLE(this);
  if (m_aim) m_aim->SetActive(false);
}

void ZQ_GunBase::CancelArtificalFire() {
  REPLACEABLE(this);
  // This has to be asked before RestartPress, which clears m_bDown.
  if (m_bDown && !FiresByItself()) StopAttackAnimations();
  RestartPress(false);
}

// With `held` true the press counts as waiting, so the next JudgeAttack judges it afresh instead
// of firing on.
void ZQ_GunBase::RestartPress(bool held) {
  m_bDown = false;
  pressWaits_ = held;
}

// In milliseconds, like the room clock that HasStoppedFiring compares it with.
int ZQ_GunBase::FireInterval() { return globalParam()->m_iFireSpeed + room::Me().iChangeFireFreq(); }

bool ZQ_GunBase::IsAtShotLimit() const {
  // The limit itself already refuses: with a maximum of 20, a seat with 19 shots may fire and one
  // with 20 may not.
  return tableItem()->m_playerShotNumArr.at(m_iPos) >= globalParam()->m_iShotMaxNum;
}

// The player's status is asked first, then the shot limit, then the rules of JudgeLeaveGame. Only
// a verdict of the last goes through ShowRefusal; the first two give the gun's own codes, and the
// limit is left for the caller to report.
int ZQ_GunBase::CheckAttack() {
  REPLACEABLE(this);
  if (!room::Me().bShot()) {
    ShowRoomTip("你陷入异常状态,暂时无法发射");
    return kDisabledByStatus;
  }
  if (IsAtShotLimit()) return kTooManyShots;
  const int verdict = room::Me().JudgeLeaveGame(true);
  ShowRefusal(verdict);
  if (const auto bar = ZQ_OperationPanel::OfRoom()) bar->ShowDanTouGuide();
  return verdict;
}

// Automatic fire goes on behind a window, but changes no bet there, and opens nothing over it.
void ZQ_GunBase::ShowRefusal(int verdict) {
  if (UIBackdrop::CoversScene()) return;
  ZQ_GamePlayerNode& me = room::Me();
  // A verdict without a case here, FIRE_ALLOWED among them, has no visible effect.
  switch (verdict) {
    case FIRE_WAIT_FOR_BULLETS:
      return WaitForBullets();
    case FIRE_LOWER_THE_BET:
      return LowerTheBet();
    case FIRE_BET_TOO_HIGH:
    case FIRE_BET_TOO_LOW:
      // Both verdicts are also in PassesByItself, so after this request a refused press is tried
      // again without a new click.
      return me.ChangeBetReq(me.GetCurAvailableMaxPower());
    case FIRE_BROKE:
      return GoBroke();
    case FIRE_NO_MATCH:
      ZQ_UIMediator::Instance()->AwardPoolPanel()->ClickMatchButton();
      return;
    case FIRE_MATCH_FINISHED:
      return ShowRoomTip("比赛子弹已经打完");
    case FIRE_MATCH_BET_TOO_LOW:
      return me.ChangeBetReq(me.m_iCurMaxBetValue());
    case FIRE_MATCH_MONEY_TOO_LOW:
      ShowRoomTip("当前金币不足以发射比赛子弹");
      return ZQ_UIMediator::Instance()->PlaneInfoPanel()->StopAutoFire();
    case kOutOfMatchShots:
      return ExplainMatchRefusal();
    case FIRE_FREE_MATCH_FINISHED:
      return ZQ_UIMediator::Instance()->FreeMatchPanel()->ShowPanel(true);
    case FIRE_BROKE_WITH_BANK_MONEY:
      Raise(ZQ_UIMediator::GO_YINH, {});
      return ZQ_UIMediator::Instance()->PlaneInfoPanel()->StopAutoFire();
  }
}

// Bullets that never hit anything would keep a broke player waiting for ever.
void ZQ_GunBase::WaitForBullets() {
  // The first 19 refusals only count; the 20th sets the count back to 0 and asks for the own shots
  // to be cleared.
  if (++m_iWaitShotTime < kRefusalsBeforeClearing) return;
  m_iWaitShotTime = 0;
  Raise(ZQ_GameUdpGunCommand::CLEAR_SELF_SHOT, {});
}

void ZQ_GunBase::LowerTheBet() {
  ZQ_GamePlayerNode& me = room::Me();
  const int64_t bet = me.GetCurAvailableMaxPower();
  // A bet under the room's minimum is not requested while an own shot is still out. With a minimum
  // of 100 and 50 affordable, one shot in flight means no request; with none, 50 is requested.
  if (bet < ZQ_RoomProfiles::GetMinGunBet(globalParam()->m_iRoomType) && me.m_iCurExistsShot >= 1) {
    return Log::Info("can't shot for change bet small than roomMinBet and shot existed");
  }
  me.ChangeBetReq(bet);
}

// The steps go from mild to last resort: the room's own exchange, the first notice, the notice
// again if it isn't up, the relief if it is ready, and only then the payment panel.
void ZQ_GunBase::GoBroke() {
  const Ref<ZQ_PlaneInfoPanel> seats = ZQ_UIMediator::Instance()->PlaneInfoPanel();
  if (!seats) return;
  if (globalParam()->IsPowerRoom()) {
    ZQ_UIMediator::Instance()->PowerExchangePanel()->Display();
    seats->StopAutoFire();
  } else if (std::exchange(m_bFirstNoMoney, false)) {
    ZQ_OperationPanel::FoldWarheadsIn();
    seats->ShowPoCan();
    seats->StopAutoFire();
  } else if (!seats->GetIsInPoCan()) {
    seats->ShowPoCan();
  } else if (seats->GetIsReadyGetRelief()) {
    seats->GetRelief();
  } else {
    ZQ_UIMediator::Instance()->InfullPanel()->ShowMoneyCrgeNew(ZQ_InfullPanel::MoneyCrgeType::PoChan,
                                                               {seats, &ZQ_PlaneInfoPanel::ShowJiujiGlowEff});
  }
}

void ZQ_GunBase::ExplainMatchRefusal() {
  const ZQ_GameTableItem& table = *tableItem();
  if (table.m_bIsInFastMatchTurn || table.m_iPropMatchStatus == kPropMatchRunning) {
    return ShowRoomTip("比赛子弹已经打完,请耐心等待");
  }
  ShowRoomTip(table.m_iPropMatchStatus == kPropMatchWaiting ? "比赛还未开始，请耐心等待" : "比赛已结束");
}

// Only the own main gun moves the bomb's aim, so a player with several guns doesn't move it once
// for each.
void ZQ_GunBase::UpdateAim() {
  REPLACEABLE(this);
  if (!m_bSelf || m_iVirtualPos != kMainGun) return;
  const Ref<ZQ_SelectPanel> panel = SelectPanel ? SelectPanel->Get<ZQ_SelectPanel>() : nullptr;
  if (!panel || !panel->aimBomb || !panel->aimBomb->ActiveInHierarchy()) return;
  const Ref<Camera> uiCamera = ZQ_GameContain::Instance()->m_uiCamera;
  // Losing the support status in the middle of aiming ends it, just as a missing camera does.
  if (!uiCamera || !room::Me().m_bSupport) return DropBombAim();

  const Vec3 pointer = m_inputControl->GetMousePosition(m_iVirtualPos);
  if (const Ref<GameObject> hit = UIHit::At(pointer, *uiCamera).object) {
    // Over the select panel the aim is picked up, over any other part of the interface it is
    // dropped, and over the open scene a held one simply follows the pointer.
    if (!hit->IsBelow(*SelectPanel)) return DropBombAim();
    m_pressBtn = panel->GetBombAim();
  }
  if (!m_pressBtn) return;
  const Vec3 place = m_pressBtn->Parent()->PointToLocal(uiCamera->ScreenToWorldPoint(pointer));
  // z is set to 0 so that the aim stays in its parent's plane whatever depth the camera's
  // conversion gives.
  m_pressBtn->SetLocalPosition({place.x, place.y, 0});
  MouseChange::HideMouseIcon();
}

void ZQ_GunBase::DropBombAim() {
  if (m_pressBtn) m_pressBtn->SetActive(false);
  m_pressBtn = nullptr;
}

// Display seats 2 and 3 face the other way, which moves the allowed half circle from around 0 to
// around 180.
bool ZQ_GunBase::IsNeedChangeRotation() const {
  REPLACEABLE(this);
  return (m_iDisplayPos == 2 || m_iDisplayPos == 3) && !ZQ_GlobalData::IsSuperRoom() &&
         !ZQ_GlobalData::IsEnergyRoomNewUI();
}

float ZQ_GunBase::LimitedAim(float angle) const {
  // For a turned seat 45 becomes 90 and 300 becomes 270. Negative angles pass as they are: -170 is
  // the same direction as 190, but clamping would make it 90.
  if (IsNeedChangeRotation()) return angle < 0 ? angle : std::clamp(angle, 90.f, 270.f);
  if (angle <= 90 || angle >= 270) return angle;
  // For an unturned seat, angles behind the gun go to the nearer side: 120 becomes 90 and 200
  // becomes 270.
  return angle <= 180 ? 90 : 270;
}

int ZQ_GunBase::GetLimitAngle(int angle) {
  REPLACEABLE(this, angle);
  return ToInt(LimitedAim(angle));
}

// Callers read the result as degrees from 0 along z, growing towards x, so a negative one is
// raised by a full turn: -45 becomes 315. The ray leaves out the UI layer, and without a hit there
// is no angle.
std::optional<float> ZQ_GunBase::AimAngleTo(Vec3 screenPoint) const {
  const Ray ray = ZQ_GameContain::Instance()->m_gunCamera->ScreenPointToRay(screenPoint);
  const std::optional<RayHit> hit = Raycast(ray, kEndlessRay, ~(1 << kUILayer));
  if (!hit) return std::nullopt;
  const double angle = std::atan2(hit->point.x - m_gunPos.x, hit->point.z - m_gunPos.z) * ZQ_GameGlobalParam::PI;
  return angle < 0 ? angle + 360 : angle;
}

void ZQ_GunBase::ChangeAimAngle(Vec3 screenPoint) {
  REPLACEABLE(this, screenPoint);
  const std::optional<float> aim = AimAngleTo(screenPoint);
  if (!aim) return;
  // Exactly 0 and exactly 180 belong to neither side and pass unlimited.
  const bool right = *aim > 0 && *aim < 180;
  const bool left = *aim > 180;
  if (ZQ_GlobalData::IsSuperRoom() || room::OwnSeat() < 2) {
    TurnTo(right ? std::min(*aim, 90.f) : left ? std::max(*aim, 270.f) : *aim);
  } else {
    // From the far seats the limits are mirrored and half a turn is added: an aim of 120 stays 120
    // and turns the barrel to 300, while 45 is first raised to 90 and gives 270.
    TurnTo(180 + (right ? std::max(*aim, 90.f) : left ? std::min(*aim, 270.f) : *aim));
  }
}

void ZQ_GunBase::ReRotation() {
  REPLACEABLE(this);
  const Ref<ZQ_GamePlayerNode> seat = PlayerAt(m_iPos);
  if (!seat || !ZQ_GameTableItem::IsRoomSeat(seat->m_iDisplayPos)) return;
  TurnTo(IsNeedChangeRotation() ? 180 : 0);
}

void ZQ_GunBase::TurnTo(float angle) {
  if (m_gunBody) {
    m_gunBody->SetLocalEuler({0, angle, 0});
    if (const auto level = m_gunBody->Find<LevelBarrel>("gun_scale")) level->Level();  // a shot may leave it at once
  }
  // Setting the angles replaces all three, so the base's 90 about x has to be given again at each
  // turn.
  if (m_gunBaseBody) m_gunBaseBody->SetLocalEuler({90, angle, 0});
}

// Rounded, because 45 may be read back as 44.99999, and a gun that cut that to 44 at every shot would creep round.
float ZQ_GunBase::BarrelAngle() const { return std::fmod(std::round(m_gunBody->LocalEuler().y * 1000) / 1000, 360.f); }

float ZQ_GunBase::m_aimRocketAngle() const {
  REPLACEABLE(this);
  return BarrelAngle();
}
