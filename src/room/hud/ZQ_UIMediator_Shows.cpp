/*
 * Queues the panels that celebrate special fish and lets them play one after another. New shows go
 * into one of three lists, and a counter per kind, big or small, tells when to look at the queue
 * next; StepQueues counts both down and at zero hands over to the Check methods. Closing a show or
 * a new kill sets a counter again, and panels or features that are up can hold a queue back. The
 * rest shows wins, pays out gold and tells the other seats how a kill ended.
 */
#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/FishTypes.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/HandOver.h"
#include "room/bonus/thor/ZQ_SmallThorPanel.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/tips/ZQ_KillFishNoticePanel.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"
#include "room/hud/wins/ZQ_BigWinPanel.h"

namespace {

constexpr int kTicksWhileBlocked = 1 * kRoomStepsASecond;
constexpr int kTicksBetweenLooks = 5 * kRoomStepsASecond;

// Lets the first of a queue go on, and drops it once it has nothing more to show or fails. Without its panel it is
// dropped too, and the queue rests.
void Serve(std::vector<ZQ_SpeGeneral>& queue, int& counter) {
  const Ref<ZQ_SpeFishPanel> panel = queue.front().panel;
  bool goesOn = false;
  // goesOn stays false when the panel's call fails, so a faulty show cannot block the ones behind
  // it.
  if (panel) Guarded("CheckShowPanel", [&] { goesOn = panel->CheckShowPanel(); });
  // The panel's code has run in between and may have emptied the queue, hence the second look.
  if (!goesOn && !queue.empty()) queue.erase(queue.begin());
  if (panel) counter = kTicksBetweenLooks;
}

void ReleaseDeadFish(int fishType, int mainId) {
  ZQ_GameContain::Instance()->m_fishContain->HandleSpecialFishShowEnd(fishType, mainId);
}

struct Shows : HudHandler {
  void SpecialFishDied(int seat, int fishType) { ui.HandleSpeFishDead(seat, fishType); }
  void ShowClosed(int secondsToWait) { ui.HandleCheckWaitPanelTime(secondsToWait); }
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_FishBase::SPE_FISH_DEAD, &Shows::SpecialFishDied},
    {ZQ_BigWinPanel::SHOW_BIG_WIN, &ZQ_UIMediator::HandleShowBigWin},
    {ZQ_UIMediator::CHECK_WAITING_PANEL, &Shows::ShowClosed},
};

// Both hooks hold back the big shows. They leave holdsSmallShows out, so small shows go on beside
// these panels.
const HudHooks kGreatWin({.holdsShows = IsUp<ZQ_BigWinPanel>});
const HudHooks kMuchGold({.holdsShows = IsUp<ZQ_BaoFuPanel>});

}  // namespace

bool ZQ_UIMediator::HasGun(int seat) {
  const Ref<ZQ_GameContain> driver = ZQ_GameContain::Instance();
  return driver && driver->GetGun(seat);
}

void ZQ_UIMediator::AddSpeFishPanel(int iPos, Ref<ZQ_SpeFishPanel> panel) {
  REPLACEABLE(this, iPos, panel);
  m_lisSpeFishPanel.emplace_back(iPos, panel);
}

void ZQ_UIMediator::AddSpeFishPanelLate(int iPos, Ref<ZQ_SpeFishPanel> panel) {
  REPLACEABLE(this, iPos, panel);
  m_lisSpeFishPanelLate.emplace_back(iPos, panel);
}

void ZQ_UIMediator::AddSmallSpeFishPanel(int iPos, Ref<ZQ_SpeFishPanel> panel) {
  REPLACEABLE(this, iPos, panel);
  // A small show for a seat without a gun is dropped at once; the other two lists take any seat.
  if (HasGun(iPos)) m_lisSmallSpeFishPanel.emplace_back(iPos, panel);
}

void ZQ_UIMediator::ResetWaitPanelTime() {
  REPLACEABLE(this);
  // Zero means a look at the next step; it does not stop the counter, which takes a negative
  // value.
  m_iCheckWaitPanelTime = 0;
}

void ZQ_UIMediator::HandleCheckWaitPanelTime(int i) {
  REPLACEABLE(this, i);
  // Seconds become room steps: at 20 steps a second, 2 gives 40.
  m_iCheckWaitPanelTime = i * kRoomStepsASecond;
}

void ZQ_UIMediator::HandleCheckWaitSmallPanelTime(int i) {
  REPLACEABLE(this, i);
  m_iCheckWaitSmallPanelTime = i * kRoomStepsASecond;
}

void ZQ_UIMediator::StepQueues() {
  const auto step = [this](int& counter, void (ZQ_UIMediator::*examine)()) {
    if (counter < 0) return;
    // The look comes before the decrement, so one that sets 20 leaves 19 and is repeated 20 steps
    // later. One that sets nothing takes the counter to -1, where it rests until somebody sets it.
    if (counter == 0) (this->*examine)();
    --counter;
  };
  step(m_iCheckWaitPanelTime, &ZQ_UIMediator::CheckWaitingPanel);
  step(m_iCheckWaitSmallPanelTime, &ZQ_UIMediator::CheckWaitSmallPanel);
}

bool ZQ_UIMediator::CheckPanel() {
  REPLACEABLE(this);
  return HudHooks::HoldsShows(*this) || room::Me().m_bSpecialBombPlaying > 0;
}

void ZQ_UIMediator::CheckWaitingPanel() {
  REPLACEABLE(this);
  // The late list gets its turn when the other is empty. With both empty the look is repeated
  // after kTicksBetweenLooks, whereas the small queue comes to rest.
  std::vector<ZQ_SpeGeneral>& queue = m_lisSpeFishPanel.empty() ? m_lisSpeFishPanelLate : m_lisSpeFishPanel;
  if (CheckPanel()) {
    m_iCheckWaitPanelTime = kTicksWhileBlocked;
  } else if (queue.empty()) {
    m_iCheckWaitPanelTime = kTicksBetweenLooks;
  } else {
    Serve(queue, m_iCheckWaitPanelTime);
  }
}

void ZQ_UIMediator::CheckWaitSmallPanel() {
  REPLACEABLE(this);
  if (HudHooks::HoldsSmallShows(*this)) {
    m_iCheckWaitSmallPanelTime = kTicksWhileBlocked;
  } else if (!m_lisSmallSpeFishPanel.empty()) {
    Serve(m_lisSmallSpeFishPanel, m_iCheckWaitSmallPanelTime);
  }
}

void ZQ_UIMediator::HandleSpecialFishInfo(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info) return;
  if (const BonusGame* game = BonusGames::Find(info->fishType)) game->play(*this, info);
  HandleCheckWaitPanelTime(kSecondsOfDying);
  ShowWaitMarker(info);
}

void ZQ_UIMediator::HandleGamingUIFishNotice(std::shared_ptr<SpecialFishInfo> info, Ref<ZQ_SpeFishPanel> panel) {
  REPLACEABLE(this, info, panel);
  if (!info) return;
  HandleGamingUIFishNoticeWithOutWaitSpr(info, panel);
  ShowWaitMarker(info);
}

void ZQ_UIMediator::HandleGamingUIFishNoticeWithOutWaitSpr(std::shared_ptr<SpecialFishInfo> info,
                                                           Ref<ZQ_SpeFishPanel> panel) {
  REPLACEABLE(this, info, panel);
  if (!info) return;
  // Kills by other seats queue no panel here, yet they too set the wait before the next look.
  if (IsOwnSeat(info->notice.cPos)) AddSpeFishPanel(info->notice.cPos, panel);
  HandleCheckWaitPanelTime(kSecondsOfDying);
}

void ZQ_UIMediator::ShowWaitMarker(const std::shared_ptr<SpecialFishInfo>& info) {
  // Callers have checked info for null. Thor gets no marker, and another seat's gold for it goes
  // through SmallThorPanel later on.
  if (info->fishType != FishTypes::g_iThor) KillFishNoticePanel()->ShowWaitSpr(info);
}

void ZQ_UIMediator::HandleSpeFishDead(int iLastPos, int iFishType) {
  REPLACEABLE(this, iLastPos, iFishType);
  PlaneInfoPanel()->ShowSpeFishKilled(iLastPos, iFishType);
}

void ZQ_UIMediator::HandleShowBigWin(const Value& data) {
  REPLACEABLE(this, data);
  const Value::List win = hud_messages::Integers(data, 2);
  if (!win.empty()) BigWinPanel()->showBigWin(win[0].As<int64_t>(), win[1].As<int64_t>());
}

void ZQ_UIMediator::ShowGoldAwardPanel(int fishTotalBet, int gunShotBet, int bigWinThreshold) {
  REPLACEABLE(this, fishTotalBet, gunShotBet, bigWinThreshold);
  // fishTotalBet multiplies the bet. With a threshold of 50, 60 goes to the big win panel and
  // nothing is added here, while 5 at a bet of 100 adds 500 to the own seat.
  if (fishTotalBet >= bigWinThreshold) {
    BigWinPanel()->showBigWin(gunShotBet, fishTotalBet);
    return;
  }
  // Widened before multiplying, as two large ints could overflow: 50,000 by 100,000 is five
  // billion.
  const int64_t gold = int64_t{fishTotalBet} * gunShotBet;
  BaoFuPanel()->ShowPanel(gold, 0);
  AddMoneyOfSeat(room::OwnSeat(), gold);
  Raise(CHECK_WAITING_PANEL, 1);
}

void ZQ_UIMediator::ShowGoldWithZhuanPan(int fishTotalBet, int gunShotBet, int cPos, int fishType, int mainId) {
  REPLACEABLE(this, fishTotalBet, gunShotBet, cPos, fishType, mainId);
  bonus_endings::PayWithBadge(int64_t{fishTotalBet} * gunShotBet, cPos, fishType);
  ReleaseDeadFish(fishType, mainId);
}

void ZQ_UIMediator::SendKillSpecialFishResultBroadcast(int totalBet, int shotBet, int fishType, int mainId) {
  REPLACEABLE(this, totalBet, shotBet, fishType, mainId);
  const KillSpecialFishBroadCast result{
      .cPos = room::OwnSeat(), .iMainId = mainId, .iTotaBet = totalBet, .iShotBet = shotBet, .iFishType = fishType};
  room::Send(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, result);
}

void ZQ_UIMediator::HandleKillSpecialFishBroadcast(const KillSpecialFishBroadCast& msg) {
  REPLACEABLE(this, msg);
  // Taken first and for every message, because behind the own-seat test below the && would skip
  // the call for own kills.
  const bool isCounted = ZQ_FishContain::m_instance->TakeAbsentKill(msg.iMainId);
  if (!isCounted && !IsOwnSeat(msg.cPos) && ZQ_FishContain::m_instance->KillerOf(msg.iMainId, msg.cPos)) {
    if (msg.iFishType == FishTypes::g_iThor) {
      SmallThorPanel()->GetGold(msg.iTotaBet, msg.iShotBet, msg.cPos, msg.iFishType);
    } else {
      KillFishNoticePanel()->HideAndGetGold(msg.iTotaBet, msg.iShotBet, msg.cPos, msg.iFishType);
    }
  }
  // The fish is released whether or not gold was shown.
  ReleaseDeadFish(msg.iFishType, msg.iMainId);
}
