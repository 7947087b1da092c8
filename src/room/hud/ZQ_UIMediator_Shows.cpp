#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "net/DispatcherUtil.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/ZQ_FishContain.h"
#include "room/hud/HudMessages.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"
#include "room/hud/wins/ZQ_BigWinPanel.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"

using hud_messages::Decode;
using hud_messages::Integers;

namespace {

constexpr int kTicksASecond = 20;
constexpr int kTicksWhileBlocked = 1 * kTicksASecond;
constexpr int kTicksBetweenLooks = 5 * kTicksASecond;
constexpr int kSecondsOfDying = 2;  // that a slow death gets before its show

constexpr int kClownSeal = 175;
constexpr int kWheelFish = 178;
constexpr int kThorFish = 1517;
constexpr int kGhostKing = 1604;

bool HasGun(int seat) {
  const Ref<ZQ_GameContain> driver = ZQ_GameContain::Instance();
  return driver && driver->GetGun(seat);
}

// Lets the first of a queue go on, and drops it once it has nothing more to show. Without its panel it is dropped too,
// and the queue rests.
void Serve(std::vector<ZQ_SpeGeneral>& queue, int& counter) {
  const Ref<ZQ_SpeFishPanel> panel = queue.front().panel;
  const bool goesOn = panel && panel->CheckShowPanel();
  if (!goesOn && !queue.empty()) queue.erase(queue.begin());
  if (panel) counter = kTicksBetweenLooks;
}

// Each kill is shown once. `lack`, if given, is logged when no kill of this boss waits at all.
template <class Notice>
std::optional<Notice> TakeNotice(std::vector<Notice>& notices, int32_t Notice::*idField, int mainId, const char* lack) {
  if (notices.empty() && lack) Log::Warning("==============error=================, {}", lack);
  const auto found =
      std::find_if(notices.begin(), notices.end(), [&](const Notice& notice) { return notice.*idField == mainId; });
  if (found == notices.end()) return std::nullopt;
  const Notice notice = *found;
  notices.erase(found);
  return notice;
}

void ReleaseDeadFish(int fishType, int mainId) {
  ZQ_GameContain::Instance()->m_fishContain->HandleSpecialFishShowEnd(fishType, mainId);
}

}  // namespace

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
  if (HasGun(iPos)) m_lisSmallSpeFishPanel.emplace_back(iPos, panel);
}

void ZQ_UIMediator::ResetWaitPanelTime() {
  REPLACEABLE(this);
  m_iCheckWaitPanelTime = 0;
}

void ZQ_UIMediator::HandleCheckWaitPanelTime(int i) {
  REPLACEABLE(this, i);
  m_iCheckWaitPanelTime = i * kTicksASecond;
}

void ZQ_UIMediator::HandleCheckWaitSmallPanelTime(int i) {
  REPLACEABLE(this, i);
  m_iCheckWaitSmallPanelTime = i * kTicksASecond;
}

void ZQ_UIMediator::StepQueues() {
  const auto step = [this](int& counter, void (ZQ_UIMediator::*examine)()) {
    if (counter < 0) return;
    if (counter == 0) (this->*examine)();
    --counter;
  };
  step(m_iCheckWaitPanelTime, &ZQ_UIMediator::CheckWaitingPanel);
  step(m_iCheckWaitSmallPanelTime, &ZQ_UIMediator::CheckWaitSmallPanel);
}

// It reads the slots, so that no panel is made for the question.
bool ZQ_UIMediator::CheckPanel() {
  REPLACEABLE(this);
  if (bigWinPanel_ && bigWinPanel_->gameObject->ActiveSelf()) return true;
  if (baoFuPanel_ && baoFuPanel_->gameObject->ActiveSelf()) return true;
  PENDING(ZQ_MakoMermaidsPanel, "true while it shows");
  PENDING(ZQ_MermaidsTreasurePanel, "true while it shows");
  PENDING(ZQ_ThorPanel, "true while it shows");
  PENDING(ZQ_FireLordZhuaZhuaLePanel, "true while its m_objZhuaZi is active");
  PENDING(ZQ_PandaFishPanel, "true while it shows");
  PENDING(ZQ_FairyDragonTurntablePanel, "true while it shows");
  PENDING(ZQ_TaiyiPanel, "true while it shows");
  return playerNode()->m_bSpecialBombPlaying > 0;
}

void ZQ_UIMediator::CheckWaitingPanel() {
  REPLACEABLE(this);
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
  PENDING(ZQ_SmallKunOperaPanel, "while it shows: m_iCheckWaitSmallPanelTime = kTicksWhileBlocked, and return");
  PENDING(ZQ_SmallRobotFishPanel, "while it shows: m_iCheckWaitSmallPanelTime = kTicksWhileBlocked, and return");
  PENDING(ZQ_FireLordZhuaZhuaLePanel, "the same while its fishBanner shows");
  if (!m_lisSmallSpeFishPanel.empty()) Serve(m_lisSmallSpeFishPanel, m_iCheckWaitSmallPanelTime);
}

void ZQ_UIMediator::HandleMechWarriorDead(const Value& data) {
  REPLACEABLE(this, data);
  Log::Info("HandleMechWarriorDead=========================={}", data.ToString());
  const Value::List kill = Integers(data, 3);
  if (kill.empty()) return;
  const auto notice = TakeNotice(tableItem()->m_lisMechWarriorNotices, &MechWarriorNoticeDef::iMainId,
                                 kill[2].As<int>(), "no MechWarrior dead info!");
  if (!notice) return;
  if (IsOwnSeat(notice->cPos)) {
    PENDING(ZQ_GunDamPanel, "zq_GunDamPanel()->AddNotice(*notice, kill[0], kill[1]), then AddSpeFishPanel with it");
    ResetWaitPanelTime();
  } else if (HasGun(notice->cPos)) {
    PENDING(ZQ_SmallGunDamPanel, "zq_smallGunDamPanel()->ShowSmallGunDamFish(*notice, kill[0], kill[1])");
  }
}

void ZQ_UIMediator::HandleKingKongShowPanel(const Value& data) {
  REPLACEABLE(this, data);
  Log::Info("HandleKingKongShowPanel");
  const Value::List kill = Integers(data, 1);
  if (kill.empty()) return;
  const auto notice = TakeNotice(tableItem()->m_lisKingKongNotices, &KillKingKongNoticeDef::iMianId, kill[0].As<int>(),
                                 "no candy kingkong dead info!");
  if (!notice) return;
  if (IsOwnSeat(notice->cPos)) {
    PENDING(ZQ_KingKongPanel, "KingKongPanel()->AddNotice(*notice), then AddSpeFishPanel with it");
    ResetWaitPanelTime();
  } else if (HasGun(notice->cPos)) {
    PENDING(ZQ_SmallKingKongPanel, "SmallKingKongPanel()->ShowWait(notice->cPos)");
  }
}

void ZQ_UIMediator::HandleFlySnakeNotice(const Value& data) {
  REPLACEABLE(this, data);
  const Value::List kill = Integers(data, 3);
  if (kill.empty()) return;
  Log::Info("HandleFlySnakeNotice:{}  data1:{}", kill[0].ToString(), kill[1].ToString());
  const auto notice = TakeNotice(tableItem()->m_lisFlySnakeNotices, &FlySnakeNoticeDef::iMainId, kill[2].As<int>(),
                                 "no snake fish dead info!");
  if (!notice) return;
  if (IsOwnSeat(notice->cPos)) {
    Log::Error("[HandleFlySnakeNotice]notice updownCoin: {}, baseCoin: {}, totalBet: {}", notice->cUpDownCoin,
               notice->iBaseCoin, notice->iTotalBet);
    PENDING(ZQ_SpeFishSnakePanel, "SpeFishSnakePanel()->AddNotice(*notice, kill[0], kill[1]), then AddSpeFishPanel");
    ResetWaitPanelTime();
  } else if (HasGun(notice->cPos)) {
    PENDING(ZQ_SmallSnakePanel, "SmallSnakePanel()->ShowSmallSnake(*notice, kill[0], kill[1])");
  }
}

void ZQ_UIMediator::HandleRobotFishShowPanel(const Value& data) {
  REPLACEABLE(this, data);
  const Value::List kill = Integers(data, 1);
  if (kill.empty()) return;
  const auto notice = TakeNotice(tableItem()->m_lisRobotFishNotices, &RobotFishNoticeDef::iMainId, kill[0].As<int>(),
                                 "no Robot Fish Dead Info!");
  if (!notice) return;
  if (IsOwnSeat(notice->cPos)) {
    PENDING(ZQ_BombDisposalPanelNew, "BombDisposalPanel()->AddNotice(*notice), then AddSpeFishPanel with it");
    ResetWaitPanelTime();
  } else if (HasGun(notice->cPos)) {
    PENDING(ZQ_SmallRobotFishPanel, "SmallRobotFishPanel()->ShowWaitingText(notice->cPos)");
  }
}

void ZQ_UIMediator::HandleKunOperaDead(const Value& data) {
  REPLACEABLE(this, data);
  const Value::List kill = Integers(data, 1);
  if (kill.empty()) return;
  const auto notice = TakeNotice(tableItem()->m_lisKunOperaNotices, &KillKunOperaNoticeDef::iMianId, kill[0].As<int>(),
                                 "no kun opera dead info!");
  if (notice) HandOverKunOpera(*notice, notice->usShotBet);
}

// It races the fish's own death for the notice.
void ZQ_UIMediator::HandleKunOpreaSmallShowPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = Decode<KunShowPanelReqDef>(pMsg);
  if (!show) return;
  Log::Info("HandleKunOpreaSmallShowPanel{}", show->cPos);
  const auto notice =
      TakeNotice(tableItem()->m_lisKunOperaNotices, &KillKunOperaNoticeDef::iMianId, show->iMianId, nullptr);
  if (notice) HandOverKunOpera(*notice, show->usShotBet);
}

void ZQ_UIMediator::HandOverKunOpera(const KillKunOperaNoticeDef& notice, int shotBet) {
  if (IsOwnSeat(notice.cPos)) {
    PENDING(ZQ_KunOperaPanel, "KunOperaPanel()->AddNotice(notice, shotBet), then AddSpeFishPanel with it");
    HandleCheckWaitPanelTime(kSecondsOfDying);
  } else if (!ZQ_GameTableItem::IsRoomSeat(notice.cPos)) {
    Log::Warning("===============error===============, pos error! {}", notice.cPos);
  } else if (!PlayerAt(notice.cPos)) {
    Log::Warning("===============error===============, player has leave");
  } else {
    PENDING(ZQ_SmallKunOperaPanel, "SmallKunOperaPanel()->AddNotice(notice, shotBet), then AddSmallSpeFishPanel");
    HandleCheckWaitSmallPanelTime(kSecondsOfDying);
  }
}

void ZQ_UIMediator::HandleKingKongSmallShowPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = Decode<KingKongShowPanelReqDef>(pMsg);
  if (!show) return;
  Log::Info("HandleKingKongShowPanelReqDef{}", show->cPos);
  if (!IsOwnSeat(show->cPos) && PlayerAt(show->cPos))
    PENDING(ZQ_SmallKingKongPanel, "SmallKingKongPanel()->AddNotice(*show)");
}

void ZQ_UIMediator::HandleMechWarriorOpenPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = Decode<MechWarriorNoticeDef>(pMsg);
  if (!show) return;
  Log::Info("HandleMechWarriorOpenPanel->{}->{}->{}", show->cPos, show->iTotalBet, show->iMainId);
  if (PlayerAt(show->cPos)) PENDING(ZQ_SmallGunDamPanel, "zq_smallGunDamPanel()->OpenPanelSmallGunDamFish(*show)");
}

void ZQ_UIMediator::HandleFlySnakeShowPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = Decode<FlySnakeNoticeDef>(pMsg);
  if (!show) return;
  Log::Info("HandleFlySnakeShowPanel->{}->{}->{}", show->cPos, show->iTotalBet, show->iMainId);
  if (PlayerAt(show->cPos)) PENDING(ZQ_SmallSnakePanel, "SmallSnakePanel()->OpenPanelSmallSnake(*show)");
}

void ZQ_UIMediator::HandleRobotFishShowPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = Decode<RobotFishShowSmallPanelReqDef>(pMsg);
  if (!show || IsOwnSeat(show->cPos) || !PlayerAt(show->cPos)) return;
  if (ZQ_GlobalData::IsRongYanRoom()) {
    PENDING(ZQ_FireLordZhuaZhuaLePanel, "FireLordZhuaZhuaLePanel()->ShowScore(show->iShotBet, show->iTotalBet)");
  } else {
    PENDING(ZQ_SmallRobotFishPanel, "SmallRobotFishPanel()->AddNotice(*show)");
  }
}

void ZQ_UIMediator::HandleSpecialFishInfo(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info) return;
  if (info->fishType == kClownSeal) HandleCircusSealPanelNotices(info);
  if (info->fishType == kGhostKing) HandleGhostKingPanelNotices(info);
  if (info->fishType == kWheelFish) HandleShowZhuanPanFishPanelNotices(info);
  HandleCheckWaitPanelTime(kSecondsOfDying);
  ShowWaitMarker(info);
}

void ZQ_UIMediator::HandleCircusSealPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info || !IsOwnSeat(info->notice.cPos)) return;
  PENDING(ZQ_CircusSealPanel, "CircusSealPanel()->AddNotice(info), then AddSpeFishPanel with it");
}

void ZQ_UIMediator::HandleGhostKingPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info || !IsOwnSeat(info->notice.cPos)) return;
  PENDING(ZQ_GhostKingPanel, "GhostKingPanel()->AddNotice(info), then AddSpeFishPanel with it");
}

void ZQ_UIMediator::HandleShowZhuanPanFishPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info || !IsOwnSeat(info->notice.cPos)) return;
  PENDING(ZQ_ZhuanPanFishPanel, "ZhuanPanFishPanel()->AddNotice(info), then AddSpeFishPanel with it");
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
  if (IsOwnSeat(info->notice.cPos)) AddSpeFishPanel(info->notice.cPos, panel);
  HandleCheckWaitPanelTime(kSecondsOfDying);
}

void ZQ_UIMediator::ShowWaitMarker(const std::shared_ptr<SpecialFishInfo>& info) {
  if (info->fishType != kThorFish) PENDING(ZQ_KillFishNoticePanel, "KillFishNoticePanel()->ShowWaitSpr(info)");
}

void ZQ_UIMediator::HandleSpeFishDead(int iLastPos, int iFishType) {
  REPLACEABLE(this, iLastPos, iFishType);
  PlaneInfoPanel()->ShowSpeFishKilled(iLastPos, iFishType);
}

void ZQ_UIMediator::HandleShowBigWin(const Value& data) {
  REPLACEABLE(this, data);
  const Value::List win = Integers(data, 2);
  if (!win.empty()) BigWinPanel()->showBigWin(win[0].As<int64_t>(), win[1].As<int64_t>());
}

void ZQ_UIMediator::ShowGoldAwardPanel(int fishTotalBet, int gunShotBet, int bigWinThreshold) {
  REPLACEABLE(this, fishTotalBet, gunShotBet, bigWinThreshold);
  if (fishTotalBet >= bigWinThreshold) {
    BigWinPanel()->showBigWin(gunShotBet, fishTotalBet);
    return;
  }
  const int64_t gold = int64_t{fishTotalBet} * gunShotBet;
  BaoFuPanel()->ShowPanel(gold, 0);
  AddMoneyOfSeat(playerNode()->m_iTableNumExtra, gold);
  Raise(CHECK_WAITING_PANEL, 1);
}

void ZQ_UIMediator::ShowGoldWithZhuanPan(int fishTotalBet, int gunShotBet, int cPos, int fishType, int mainId) {
  REPLACEABLE(this, fishTotalBet, gunShotBet, cPos, fishType, mainId);
  if (ZQ_GameTableItem::IsRoomSeat(cPos)) {
    const int64_t gold = int64_t{fishTotalBet} * gunShotBet;
    PENDING(ZQ_BombFishSmallPanel, "BombFishSmallPanel()->GetGold(gold, cPos, fishType)");
    PlayMainPanel()->AddMoney(gold, cPos);
  }
  ReleaseDeadFish(fishType, mainId);
}

void ZQ_UIMediator::SendKillSpecialFishResultBroadcast(int totalBet, int shotBet, int fishType, int mainId) {
  REPLACEABLE(this, totalBet, shotBet, fishType, mainId);
  const KillSpecialFishBroadCast result{.cPos = static_cast<uint8_t>(playerNode()->m_iTableNumExtra),
                                        .iMainId = mainId,
                                        .iTotaBet = totalBet,
                                        .iShotBet = shotBet,
                                        .iFishType = fishType};
  DispatcherUtil::SendMsg(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, result, globalParam()->m_strFishChildKey);
}

void ZQ_UIMediator::HandleKillSpecialFishBroadcast(const KillSpecialFishBroadCast& msg) {
  REPLACEABLE(this, msg);
  if (!IsOwnSeat(msg.cPos) && PlayerAt(msg.cPos)) {
    if (msg.iFishType == kThorFish) {
      PENDING(ZQ_SmallThorPanel, "SmallThorPanel()->GetGold(msg.iTotaBet, msg.iShotBet, msg.cPos, msg.iFishType)");
    } else {
      PENDING(ZQ_KillFishNoticePanel,
              "KillFishNoticePanel()->HideAndGetGold(msg.iTotaBet, msg.iShotBet, msg.cPos, msg.iFishType)");
    }
  }
  ReleaseDeadFish(msg.iFishType, msg.iMainId);
}
