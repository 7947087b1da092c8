/*
 * Takes the own player through running out of money: the broke sign, the wait for relief gold, the
 * claim and the gold that drops. ShowPoCan puts up the sign and OfferRelief starts
 * ReliefTimeCountdown; at zero the button is ready and HandleJiuJi sends the request. A second
 * after the sign goes up OnPoCan sets m_bIsInStatusPoCan, which the queries and RenewRelief depend
 * on. HidePoCan ends it all once there is money again.
 */
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/camera/CameraShakeService.h"
#include "room/drops/OwnDrop.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/pool/ZQ_PoChanGuide.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/payments/ZQ_InfullPanel.h"

using Global = ZQ_GlobalData;

namespace {

constexpr double kSecondsUntilBroke = 1;
constexpr int kReliefShotId = 500;

struct Relief : HudHandler {
  void LimitsTold() { ui.PlaneInfoPanel()->RenewRelief(); }
};

// When this message arrives, an offer that read as used up is worked out again from the player's
// current counts.
const HudRoutes kRoutes = {{ZQ_GameUdpMsgType::UDP_MYSELF_EXTRA_RES, &Relief::LimitsTold}};

// Holding exactly this much still counts as broke. With a least bet of 10, 10 leaves the sign up
// and 11 takes it down.
int LeastBet(const ZQ_GameGlobalParam& room) { return ZQ_RoomProfiles::GetMinGunBet(room.m_iRoomType); }

// By the red dots that the lobby shows.
bool GoldWaitsInLobby() {
  const bool inWelfare = Global::iNeedShowNewPt == 1 || Global::iNeedNewSignPt == 1 || Global::iNeedShowTaskPt == 1 ||
                         Global::iNeedShowWeekTaskPt == 1;
  return inWelfare || Global::ifHasUnReadMail;
}

}  // namespace

void ZQ_PlaneInfoPanel::ShowPoCan() {
  REPLACEABLE(this);
  const ZQ_GamePlayerNode& me = room::Me();
  const bool inPowerRoom = globalParam()->IsPowerRoom();
  const bool signShown = ZQ_GameTableItem::IsRoomSeat(OwnSlot()) && m_pochan[OwnSlot()]->ActiveSelf();
  // Both kinds of money count here. With a least bet of 10, nothing in hand and 50 in
  // GetYinhMoney, no sign goes up, and outside a power room GO_YINH is raised instead.
  if (signShown || me.getMoney() + me.GetYinhMoney() > LeastBet(*globalParam())) {
    if (me.getMoney() == 0 && me.GetYinhMoney() > 0 && !inPowerRoom) Raise(ZQ_UIMediator::GO_YINH, {});
    return;
  }

  Global::needPushPC = 1;
  ShowPoCan(OwnSlot(), true);
  hideWeizhiAni();  // who sits down broke fires no first shot, and the relief stands in the marker's place
  // Stops effects that an earlier offer may have left running; ReliefTimeCountdown starts the gold
  // again when the wait is over.
  m_eff_gold->SetActive(false);
  m_gold_tweenPos->SetEnabled(false);
  m_glow_tweenAlpha->SetEnabled(false);
  m_glow_tweenAlpha->SetVisible(false);
  if (const Ref<ICameraShakeService> shaker = CameraShakeService::Registered()) shaker->DoShake();
  if (!inPowerRoom) OfferRelief();
  Later(&ZQ_PlaneInfoPanel::OnPoCan, kSecondsUntilBroke);
  ZQ_UIMediator::Instance()->InfullPanel()->ShowMoneyCrgeNew(ZQ_InfullPanel::MoneyCrgeType::RealPoChan, {});
}

void ZQ_PlaneInfoPanel::OfferRelief() {
  const ZQ_GamePlayerNode& me = room::Me();
  jiuJiBtn->SetVisible(Global::ifOpenReliefMoney);
  reliefIsUsedUp_ = me.m_iCanReliefCount < 1;
  jiuJiBtn->gameObject->Find("gold_in_lobby")->SetActive(reliefIsUsedUp_ && GoldWaitsInLobby());
  if (reliefIsUsedUp_) return jiuJiLab->SetText("今日招财金已领完,请明日再来！");

  // Numbers the coming claim within the day, as the wait is looked up by it. Of three claims a
  // day, three left makes this claim 1 and one left makes it claim 3.
  const int claim = me.GetDayReliefCount() - me.m_iCanReliefCount + 1;
  m_reliefTimeCountDown = ZQ_OperationProfiles::GetReliefTimeIndex(claim);
  // A stamp that is already there is kept, so making the offer again does not replace it with a
  // later one.
  if (Global::GetReliefTimestamp(Global::m_iUserId) == 0) Global::SetReliefTimestamp(Global::m_iUserId);
  // An earlier countdown may still be running, and two of them would take two seconds off the wait
  // each second.
  CancelLater(&ZQ_PlaneInfoPanel::ReliefTimeCountdown);
  Repeat(&ZQ_PlaneInfoPanel::ReliefTimeCountdown, 0.001, 1);
}

void ZQ_PlaneInfoPanel::ShowPoCan(int iDisplayPos, bool bIsShowAni) {
  REPLACEABLE(this, iDisplayPos, bIsShowAni);
  if (!ZQ_GameTableItem::IsRoomSeat(iDisplayPos))
    return Log::Info("ShowPoCan {} {}", iDisplayPos, bIsShowAni ? "True" : "False");
  // Power rooms put up no sign, so OnPoCan finds none there and the broke status stays unset. A
  // sign already up is not animated again.
  if (globalParam()->IsPowerRoom() || m_pochan[iDisplayPos]->ActiveSelf()) return;
  m_pochan[iDisplayPos]->SetActive(true);
  if (bIsShowAni) m_pochanScale[iDisplayPos]->Replay();
}

void ZQ_PlaneInfoPanel::HidePoCan() {
  REPLACEABLE(this);
  // Cleared before the early return, so the status ends even when the own sign is already down.
  m_bIsInStatusPoCan = false;
  if (ZQ_GameTableItem::IsRoomSeat(OwnSlot()) && !m_pochan[OwnSlot()]->ActiveSelf()) return;
  HidePoCan(OwnSlot());
  jiuJiBtn->SetVisible(false);
  Global::ClearReliefTimestamp(Global::m_iUserId);
}

void ZQ_PlaneInfoPanel::HidePoCan(int iDisplayPos) {
  REPLACEABLE(this, iDisplayPos);
  if (!ZQ_GameTableItem::IsRoomSeat(iDisplayPos)) return;
  m_pochan[iDisplayPos]->SetActive(false);
  ZQ_UIMediator::Instance()->PoChanGuide()->HidePanel();
}

void ZQ_PlaneInfoPanel::HidePoCanIfPaid() {
  // Looks at getMoney alone, while ShowPoCan adds GetYinhMoney as well. ShowGain calls this after
  // a gain and the countdown calls it on its ticks.
  if (room::Me().getMoney() > LeastBet(*globalParam())) HidePoCan();
}

void ZQ_PlaneInfoPanel::OnPoCan() {
  REPLACEABLE(this);
  // The sign may have come down during the second of delay, and then the player is no longer
  // broke.
  if (ZQ_GameTableItem::IsRoomSeat(OwnSlot()) && m_pochan[OwnSlot()]->ActiveSelf()) m_bIsInStatusPoCan = true;
}

bool ZQ_PlaneInfoPanel::GetIsInPoCan() const {
  REPLACEABLE(this);
  return m_bIsInStatusPoCan;
}

bool ZQ_PlaneInfoPanel::GetIsReadyGetRelief() const {
  REPLACEABLE(this);
  return m_bIsInStatusPoCan && room::Me().m_iCanReliefCount > 0 && m_reliefTimeCountDown <= 0 &&
         Global::ifOpenReliefMoney;
}

// Takes the same way as a press on the button, so OnClick's own checks apply, an open picker
// included.
void ZQ_PlaneInfoPanel::GetRelief() {
  REPLACEABLE(this);
  OnClick(*jiuJiBtn->gameObject);
}

void ZQ_PlaneInfoPanel::RenewRelief() {
  // Only a used-up offer is made again; otherwise a countdown under way would start from the
  // beginning.
  if (m_bIsInStatusPoCan && reliefIsUsedUp_) OfferRelief();
}

void ZQ_PlaneInfoPanel::ReliefTimeCountdown() {
  REPLACEABLE(this);
  // Counts down before showing, so a wait of 125 first reads 02:04, and a wait of 1 is ready on
  // the first tick.
  const int left = --m_reliefTimeCountDown;
  if (left <= 0) {
    jiuJiLab->SetText("[ffff00]点我即可领取招财金");
    m_eff_gold->SetActive(true);
    m_gold_tweenPos->SetEnabled(true);
    return CancelLater(&ZQ_PlaneInfoPanel::ReliefTimeCountdown);
  }
  jiuJiLab->SetText(fmt::format("还需等[ffff00]{:02}:{:02}[ffffff]才可领取招财金", left / 60, left % 60));
  HidePoCanIfPaid();
}

void ZQ_PlaneInfoPanel::HandleJiuJi() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  // The flag keeps a second press from sending another request while it is set.
  if (me.m_iCanReliefCount < 1 || m_reliefTimeCountDown > 0 || me.m_bAlreadySendReliefReq) return;
  if (me.getMoney() > LeastBet(*globalParam())) return;
  Global::needPushPC = -1;
  const ReliefReq request{.cPos = room::OwnSeat()};
  room::Send(ZQ_GameUdpMsgType::UDP_RELIEF_REQ, request);
  me.m_bAlreadySendReliefReq = true;
}

void ZQ_PlaneInfoPanel::OnGetJiuJi(int iAddGoldNum, int iDisplayPos) {
  REPLACEABLE(this, iAddGoldNum, iDisplayPos);
  // The gold starts from the relief button's place, whichever display position was passed in.
  const auto drop = NewOwnDrop(ZQ_PropManage::g_iVoskPoint, iAddGoldNum, jiuJiBtn->gameObject->LocalPosition());
  drop->iShotId = kReliefShotId;
  drop->m_iExtraData = PropGeneralInfo::kWithoutBurst;
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
  room::Me().ChangeMinBet();
}

void ZQ_PlaneInfoPanel::ShowJiujiGlowEff() {
  REPLACEABLE(this);
  if (!m_glow_tweenAlpha) return;
  m_glow_tweenAlpha->SetVisible(true);
  m_glow_tweenAlpha->Replay();
  PlaySound("by_com_error");
}
