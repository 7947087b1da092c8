// The count-up after a purchase: the total climbs to the next level, that level's gun is unlocked, and so on.
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/motion/WidgetTween.h"
#include "engine/widgets/controls/UIProgressBar.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/vip/VipInfo.h"
#include "trade/vip/ZQ_VipPanel.h"

using namespace shop;

namespace {

// A level is climbed in about so many steps. One that is at most `kShortWay` off takes a second.
constexpr int kStepsALevel = 100;
constexpr int kShortWay = 50;

// All in seconds.
constexpr double kShortestStep = 0.02;
constexpr double kBeforeCounting = 0.5;
constexpr double kBeforeNewBadge = 0.4;
constexpr double kBeforeTurning = 1.2;
constexpr double kUnlocking = 1.5;
constexpr double kPresenting = 0.5;

}  // namespace

// The target is set after Display, which stores the old total in m_iTotalInfullNum and would
// overwrite it.
void ZQ_VipPanel::OnVipLevUp(int iInfullNumBefore, int iInfullNumNow, MessageCallBack afterCloseFunc) {
  REPLACEABLE(this, iInfullNumBefore, iInfullNumNow, afterCloseFunc);
  if (Global::IsInLobby()) ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kAll);
  Display(iInfullNumBefore, afterCloseFunc);
  PlaySliderEffect();
  m_iInfullNumShow = iInfullNumBefore;
  m_iTotalInfullNum = iInfullNumNow;
  Later(&ZQ_VipPanel::CheckInfullNum, kBeforeCounting);
}

void ZQ_VipPanel::PlaySliderEffect() {
  for (const auto& tween : effVipTween) tween->Replay();
}

// Shows the interim total. UpdateVipLevel stores that as m_iTotalInfullNum, so the target is kept
// aside and put back.
void ZQ_VipPanel::ShowCountedTotal() {
  const int target = m_iTotalInfullNum;
  UpdateVipLevel(m_iInfullNumShow);
  m_iTotalInfullNum = target;
}

// Starts each stretch of the count-up. The climb ends here when there is no next level, told by
// -1, or when the target is reached.
void ZQ_VipPanel::CheckInfullNum() {
  REPLACEABLE(this);
  m_iVipLevShow = ZQ_VipProfiles::GetVipLevel(m_iInfullNumShow);
  m_iNextCrgeNum = ZQ_VipProfiles::GetCrgeNum(m_iVipLevShow + 1);
  ShowCountedTotal();
  if (m_iNextCrgeNum == -1) return;
  if (m_iInfullNumShow >= m_iTotalInfullNum) return PlaySliderEffect();

  // At least 1, so that 1.0 / way below can't divide by zero. With 1000 to go it adds 10 every
  // 0.02 seconds, about two seconds in all; with 10 to go it adds 1 every 0.1 seconds.
  const int way = std::max(m_iNextCrgeNum - m_iInfullNumShow, 1);
  m_iAddNumOnce = std::max(way / kStepsALevel, 1);
  CancelLater(&ZQ_VipPanel::AddInfullNum);
  Repeat(&ZQ_VipPanel::AddInfullNum, 0, way <= kShortWay ? 1.0 / way : kShortestStep);
}

void ZQ_VipPanel::AddInfullNum() {
  REPLACEABLE(this);
  // Keeps a step from overshooting: 95 plus 10 stops at a threshold of 100.
  const int stop = std::min(m_iTotalInfullNum, m_iNextCrgeNum);
  m_iInfullNumShow = std::min(m_iInfullNumShow + m_iAddNumOnce, stop);
  bIsContinue = m_iInfullNumShow < stop;
  ShowVipProgress(*vip_slider, m_iInfullNumShow, m_iNextCrgeNum);
  crge_lab->SetText(m_iInfullNumShow);
  if (bIsContinue) return;
  CancelLater(&ZQ_VipPanel::AddInfullNum);
  // A target that lies exactly on the threshold still unlocks the gun first; EndUnlocking then
  // calls CheckInfullNum.
  m_iInfullNumShow == m_iNextCrgeNum ? PlayUnLockGunAni() : CheckInfullNum();
}

// bIsUnlock takes over from bIsContinue in blocking the buttons. The new badge has to come before
// the turn, because ShowCountedTotal raises the iVipLevel that TurnToReachedLevel compares.
void ZQ_VipPanel::PlayUnLockGunAni() {
  REPLACEABLE(this);
  bIsUnlock = true;
  level_up_eff->Restart();
  Later(&ZQ_VipPanel::ShowCountedTotal, kBeforeNewBadge);
  Later(&ZQ_VipPanel::TurnToReachedLevel, kBeforeTurning);
}

// Rising from level 0 to 1 needs no turn, as Display already chose page 1. From 2 to 3, page 2
// gives way to page 3, whose lock is played first.
void ZQ_VipPanel::TurnToReachedLevel() {
  if (m_iCurShowIndex >= iVipLevel) return PresentGun();
  ChangePrivilegeShow(true);
  nowVipInfo->PlayUnLockAni();
  Later(&ZQ_VipPanel::PresentGun, kUnlocking);
}

void ZQ_VipPanel::PresentGun() {
  nowVipInfo->PlayGetGunAni();
  Later(&ZQ_VipPanel::EndUnlocking, kPresenting);
}

void ZQ_VipPanel::EndUnlocking() {
  bIsUnlock = false;
  // Goes on climbing if the target lies beyond this level.
  CheckInfullNum();
  nowVipInfo->StopLock();
  nowVipInfo->UpdateVipBox();
}
