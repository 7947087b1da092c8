/*
 * Keeps the room's shoal, its tollgate schedule and its background in step with the server. Net
 * messages enter at HandleNetMsg and the room's own at HandleInsideMsg. Many handlers take little
 * from the message itself and read the table, which the command has brought up to date beforehand,
 * then pass the result to m_fishContain, m_fishTollGate or the background. The schedule hands its
 * fish back through QueueFish, which puts them in the queue of m_gameContain. Dispose ends all
 * this by clearing the owned pointers, and both entry points and the timer callbacks check for
 * that.
 */
#include "room/net/ZQ_TollGateMediator.h"

#include "app/TimerManager.h"
#include "models/room/ZQ_GameFishData.h"
#include "net/InsideHandlers.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/TollGateBits.h"
#include "room/ZQ_GameContain.h"
#include "room/ZQ_GameMain.h"
#include "room/backgrounds/forest/ZQ_ForestRoomBGManager.h"
#include "room/backgrounds/lava/ZQ_RongYanRoomBGManager.h"
#include "room/backgrounds/machine/ZQ_MachineRoomBGManager.h"
#include "room/backgrounds/ruin/ZQ_RuinRoomBGManager.h"
#include "room/bosses/blasters/NumbFish.h"
#include "room/bosses/firelord/ZQ_FireLord.h"
#include "room/bosses/kingkong/ZQ_KingKong.h"
#include "room/bosses/robot/ZQ_RobotFish.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/net/RoomHandling.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"
#include "room/schedule/FishGeneralInfo.h"
#include "room/schedule/ZQ_FishTollGate.h"
#include "room/shots/ZQ_ShotContain.h"
#include "room/skills/support/ZQ_SupportContain.h"

using namespace room_net;

namespace {

constexpr int kMostStepsBehind = 20;
constexpr float kWaveSeconds = 2.3f;  // after the fish were told to leave
constexpr float kTollGateEndSeconds = 2.7f;
constexpr int kMedusaDeathDelay = 50;  // steps
constexpr int kElectricDeathDelay = 25;

// The command has logged a message that is cut.
template <WireRecord Record>
void Follow(const Bytes& message, ZQ_TollGateMediator* mediator, void (ZQ_TollGateMediator::*handler)(const Record&)) {
  // A message too short for Record gives no record, and the handler is not called at all.
  if (const auto record = RecordReader(message).TryRead<Record>()) (mediator->*handler)(*record);
}

}  // namespace

ZQ_TollGateMediator::ZQ_TollGateMediator() {
  m_fishContain = std::make_shared<ZQ_FishContain>();
  m_fishTollGate = std::make_shared<ZQ_FishTollGate>();
  // The schedule calls back here both to queue a fish and to ask whether the table is sending its
  // fish away.
  m_fishTollGate->addFish = {this, &ZQ_TollGateMediator::QueueFish};
  m_fishTollGate->fishAreLeaving = {this, &ZQ_TollGateMediator::FishAreLeaving};
  m_supportContain = std::make_shared<ZQ_SupportContain>();
  m_gameContain = &ZQ_GameContain::OfMainCamera();
  // These are plain pointers. The objects stay owned by the shared pointers of this mediator,
  // which Dispose lets go.
  m_gameContain->InitFishSystem(m_fishContain.get(), m_fishTollGate.get(), m_supportContain.get());
  ZQ_FishTollGate::m_instance(m_fishTollGate.get());
  REPLACEABLE(this);
}

// Unlike StartSchedule, this sets no tollgate and hands over no fish from the table. It also turns
// the view to the own seat, which otherwise waits for the answer to a seat request.
void ZQ_TollGateMediator::AddNewer() {
  REPLACEABLE(this);
  m_gameContain->GameStart();
  if (const auto background = ZQ_GameMain::Backgrounds()) background->FirstBG();
  FaceOwnSeat();
}

// The checks allow a second call. Clearing m_fishTollGate is what makes IsDisposed true, so
// messages and timers that arrive later are turned away. m_gameContain is not owned and keeps its
// value.
void ZQ_TollGateMediator::Dispose() {
  REPLACEABLE(this);
  if (m_fishContain) m_fishContain->Dispose();
  if (m_supportContain) m_supportContain->Dispose();
  m_fishContain = nullptr;
  m_fishTollGate = nullptr;
  m_supportContain = nullptr;
}

void ZQ_TollGateMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                       const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  // The handlers below use the owned pointers without looking, so this check has to come before
  // them.
  if (IsDisposed()) return;
  using Self = ZQ_TollGateMediator;
  switch (iMsgType) {
    case Udp::UDP_LOGIN_RES_MSG:
      // A login that is not accepted leaves the schedule where it was, and the game is not started
      // from here.
      if (ZQ_GameUdpTollGateCommand::AcceptsLogin(pMsg)) StartSchedule();
      return;
    case Udp::HEART_BEAT_NOTICE_MSG:
      return Follow(pMsg, this, &Self::HandleHeartBeat);
    case Udp::UDP_SHOT_NET_REQ_MSG:
    case Udp::UDP_PET_SHOT_NET_MSG:
    case Udp::UDP_BOMB_FISH_REQ:
      // The message is not read here: the victims are those on the table's list of last dead fish.
      return KillDeadFish(0);
    case Udp::UDP_TOLL_GATE_NOTICE_MSG:
      return Follow(pMsg, this, &Self::HandleTollGate);
    case Udp::UDP_SPE_FISH_CREATE_NOTICE:
      return Follow(pMsg, this, &Self::HandleSpeFishCreate);
    case Udp::UDP_FISH_EXTRA_DROP_PROP_NOTICE:
      return Decode(pMsg, this, &Self::HandleExtraDrop);
    case Main::UDP_ZQ_PERFORM_BOMB_REQ:
    case Main::UDP_ZQ_WEAPON_FUNC_BOMB_FISH_REQ:
      return Follow(pMsg, this, &Self::HandleBombKills);
    case Udp::UDP_SELECT_SEAT_REQ:
      return Follow(pMsg, this, &Self::HandleSelectSeat);
  }
}

void ZQ_TollGateMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (IsDisposed()) return;
  using Self = ZQ_TollGateMediator;
  constexpr auto kFish = &Self::m_fishContain;
  // The table is built once and shared by all mediators. This works because it holds pointers to
  // members, which are applied to the object given to HandleInside; no entry is tied to one room.
  static const InsideHandlers<Self> kHandlers = {
      {ZQ_GameFishData::ADD_FISH_SPE_STATUS, {kFish, &ZQ_FishContain::AddSpeStatus}},
      {ZQ_GameFishData::REMOVE_FISH_SPE_STATUS, {kFish, &ZQ_FishContain::RemoveSpeStatus}},
      {ZQ_ForestRoomBGManager::FLY_SNAKE_STEP, &Self::HandleFlySnakeStep},
      {ZQ_KingKong::KingKongComing, &Self::HandleCameraMove},
      {ZQ_RobotFish::ROBOT_FISH_COMING, &Self::HandleCameraMoveMachine},
      {ZQ_FireLord::FIRELORD_COMING, &Self::HandleFireLordComing},
  };
  HandleInside(kHandlers, *this, strMsgType, msgContent);
}

void ZQ_TollGateMediator::QueueFish(const FishGeneralInfo& fish, FishSource source) {
  // The fish is copied into a record that m_gameContain supplies, because the caller lends its own
  // by reference and the queue needs one it can keep.
  std::shared_ptr<FishGeneralInfo> record = m_gameContain->GetIdleFishGeneral();
  *record = fish;
  m_gameContain->AddFishGeneral(std::move(record), source);
}

bool ZQ_TollGateMediator::FishAreLeaving() { return tableItem()->m_screenStatus == ZQ_GameTableItem::ALL_FISH_LEAVE; }

// The schedule is first set to the table's tollgate and then given the fish listed on entering,
// both before the game starts. A player who joins halfway thus begins at the server's step.
void ZQ_TollGateMediator::StartSchedule() {
  GoToTollGateOfTable();
  for (const auto& fish : tableItem()->m_lisEnterFishCreateInfo) m_fishTollGate->AddSpeFishCreateInfo(fish);
  m_gameContain->GameStart();
  if (const auto background = ZQ_GameMain::Backgrounds()) background->FirstBG();
}

void ZQ_TollGateMediator::GoToTollGateOfTable() {
  const ZQ_GameTableItem& table = *tableItem();
  m_fishTollGate->SetNowTollGateInfo(table.m_iTollGateId, table.m_iRandSwatchId, table.m_iLineupId,
                                     table.m_iServerFrameIndex, table.m_iEnterMainIDs, table.m_iEnterSubIDs);
}

// The beat's own content is not used; the server's step is taken from the table. With the server
// at step 131 and the schedule at 110, behind is 21 and the game skips 21 steps. At 130 it is 20,
// which is still tolerated. A schedule that is ahead gives a negative number and is not held back.
void ZQ_TollGateMediator::HandleHeartBeat(const UdpHeartBeatNoticeDef&) {
  const int behind = tableItem()->m_iServerFrameIndex - m_fishTollGate->GetNowTollGateFrameIndex();
  if (behind > kMostStepsBehind && m_gameContain->m_bStart) m_gameContain->SkipFrame(behind);
}

void ZQ_TollGateMediator::HandleTollGate(const UdpTollGateNoticeDef& notice) {
  // Queued fish are dropped whatever the change is, even when it matches neither branch below.
  m_gameContain->ClearFishGeneral();
  const int change = TollGateBits::Of(notice).change;
  if (change == TollGateBits::kStartsNow) {
    // After a stall both notices come at once, and the first one's timer would send the new tollgate's fish away.
    TimerManager::GetInstance().CancelEvent(tollGateEndTimer_);
    // There is no wave in this case: the schedule moves to the new tollgate and the shoal ends the
    // old one within this call.
    GoToTollGateOfTable();
    EndTollGate();
  } else if (change == TollGateBits::kFishLeaveFirst) {
    // Both times count from this notice: the background gets ready after 2.3 seconds and the shoal
    // ends the tollgate 0.4 seconds after that. The second timer's number is kept so that a
    // following notice can cancel it.
    TimerManager::GetInstance().AddEvent({this, &ZQ_TollGateMediator::ReadyChangeTollGate}, kWaveSeconds);
    tollGateEndTimer_ =
        TimerManager::GetInstance().AddEvent({this, &ZQ_TollGateMediator::EndTollGate}, kTollGateEndSeconds);
  }
}

void ZQ_TollGateMediator::ReadyChangeTollGate() {
  // Besides being called directly, this runs from a timer that Dispose does not cancel, so the
  // mediator may be disposed by then.
  if (const auto background = ZQ_GameMain::Backgrounds(); background && !IsDisposed())
    background->ReadyChangeTollGate();
}

void ZQ_TollGateMediator::EndTollGate() {
  // The timer can outlast Dispose, after which m_fishContain is null.
  if (!IsDisposed()) m_fishContain->TollGateEnd();
}

void ZQ_TollGateMediator::HandleSpeFishCreate(const SpeFishCreateNoticeDef& notice) {
  const LogicSpeFishCreateInfo& fish = tableItem()->m_lastSpeFishCreate;
  // The notice is asked too, since the command leaves the fish before on the table when it ignores one.
  if (IsOneOf(Room::g_iBigScreenBomb, {notice.sFishType, fish.iFishType}) && globalParam()->isPlaneRoom()) return;
  // A fly snake that the schedule already has under the same main ID is not added twice. Fish of
  // other types are added without this question.
  if (fish.iFishType == Room::g_iFlySnakeFish && m_fishTollGate->BHasSpeFish(fish.iFishType, fish.iFishMainID)) return;
  m_fishTollGate->AddSpeFishCreateInfo(fish);
}

void ZQ_TollGateMediator::HandleExtraDrop(const UdpFishExtraDropPropNoticeDef& notice) {
  // The seat number comes straight from the message, and one that is no seat of the room must not
  // get into the drop's record.
  if (!ZQ_GameTableItem::IsRoomSeat(notice.cPos)) return;
  const LogicFishExtraDropInfo drop{notice.usPropID, notice.usPropNum, notice.cClickID, notice.cPos};
  m_fishContain->AddFishDrop(notice.iMainID, notice.cSubID, drop);
}

void ZQ_TollGateMediator::HandleSelectSeat(const SelectSeatReq& reply) {
  // Another player's change of seat leaves the own view as it is.
  if (IsOwnSeat(reply.cPos)) FaceOwnSeat();
}

void ZQ_TollGateMediator::FaceOwnSeat() {
  // Shoal and background are adjusted together, since both depend on the side from which the
  // player looks.
  m_fishContain->AdjustPosition();
  if (const auto background = ZQ_GameMain::Backgrounds()) background->AdjustCameraBg();
}

// Passes each fish of the table's last result on to the shoal, with a delay in steps. The list is
// not emptied here, so calling this twice for one message would report the same deaths twice.
void ZQ_TollGateMediator::KillDeadFish(int delay) {
  for (const LogicFishDeadInfo& fish : tableItem()->m_lisLastDeadFishInfo) {
    m_fishContain->FishDead(fish.iMainID, fish.iSubID, fish.iFishType, fish.iExtraGoldNum, fish.bDoubleMatchScore,
                            delay);
  }
}

void ZQ_TollGateMediator::HandleBombKills(const UdpShotNetReqDef& result) {
  // The type of the performing fish decides how long its victims live on: 50 steps for
  // g_iForestMedusa, 25 for g_iNumbFish and none for others. If no performance is found the type
  // counts as 0, and the fish are reported dead without delay unless that is g_iNumbFish.
  const auto performance = m_fishContain->GetPerformFishInfo(result.uiNumbFishMainID);
  const int performer = performance ? performance->fishType : 0;
  if (performer == Room::g_iForestMedusa) {
    KillDeadFish(kMedusaDeathDelay);
    m_fishContain->OnForestMedusaElectric(result.uiNumbFishMainID);
  } else if (performer != Room::g_iNumbFish) {
    KillDeadFish(0);
  } else {
    KillDeadFish(kElectricDeathDelay);
    // The electric effect among the shots is added in super rooms alone; the delayed deaths above
    // apply in the other rooms too.
    if (Global::IsSuperRoom(Global::m_serverRoomType)) ZQ_ShotContain::m_instance->OnElectric(result.uiNumbFishMainID);
  }
}

void ZQ_TollGateMediator::HandleNewNumbFishEff(const UdpShotNetReqDef& req,
                                               const std::vector<LogicFishDeadInfo>& dead) {
  REPLACEABLE(this, req, dead);
  auto& waiting = tableItem()->m_listNumbFishInfo;
  // Empty references in the list are passed over. The cast is needed because the message carries
  // the main ID unsigned, while the fish keeps it as an int.
  const auto found = std::ranges::find_if(waiting, [&](const Ref<ZQ_FishBase>& fish) {
    return fish && fish->m_iMainID == static_cast<int>(req.uiNumbFishMainID);
  });
  if (found == waiting.end()) return;
  // The fish is fetched before the erase, which makes found invalid. The entry goes even if
  // nothing is shown afterwards, for instance at a lower quality setting, so it does not wait for
  // a second result.
  const Ref<ZQ_NumbFishNew> eel = found->As<ZQ_NumbFishNew>();
  waiting.erase(found);
  if (!eel || IsDisposed() || !Global::GetQualityIsMagnificent()) return;
  for (const LogicFishDeadInfo& victim : dead) {
    // Main ID and type must both match; a victim that has already left the shoal gets no effect.
    if (const auto fish = m_fishContain->GetFishByMainIDAndType(victim.iMainID, victim.iFishType)) {
      eel->ShowElectrocuteEff(fish->GetRootNode()->Position());
    }
  }
}

void ZQ_TollGateMediator::HandleSpecialSceneStatus(int curStatus) {
  REPLACEABLE(this, curStatus);
  if (IsDisposed()) return;
  // The schedule is told 0 or 1, so a status of 3 counts as 1. A status other than 0 also clears
  // the sea, while a return to 0 changes the background in ROOM_PARTY alone.
  m_fishTollGate->HandleSpecialSceneStatus(curStatus != 0 ? 1 : 0);
  if (curStatus != 0) {
    m_fishContain->ClearAllFish();
  } else if (Global::m_serverRoomType == ROOM_PARTY) {
    ReadyChangeTollGate();
  }
}

void ZQ_TollGateMediator::HandleFlySnakeStep(int step, int parameter) {
  const auto forest = ZQ_GameMain::Backgrounds().As<ZQ_ForestRoomBGManager>();
  // The forest background joins in if it is the one in use, but the shoal gets each step
  // regardless.
  if (forest && Global::m_serverRoomType == ROOM_FOREST) forest->OnFlySnakeStep(step, parameter);
  m_fishContain->OnFlySnakeStep(step, parameter);
}

void ZQ_TollGateMediator::HandleCameraMove(int status) {
  REPLACEABLE(this, status);
  using Ape = ZQ_KingKong;
  const auto ruin = ZQ_GameMain::Backgrounds().As<ZQ_RuinRoomBGManager>();
  // Without the ruin background the status is dropped altogether, and the shoal does not hear of
  // it either.
  if (!ruin) return;
  if (status == Ape::kHasGone || status == Ape::kCamerasFly) ruin->ChangeCameraView(status);
  // A boss that is there already gets SetCameraView in place of the change of view used for
  // kCamerasFly. The shoal is told in this case as well, as no kClearsTheSea needs to have come
  // before.
  if (status == Ape::kIsThereAlready) ruin->SetCameraView();
  if (status == Ape::kIsThereAlready || status == Ape::kClearsTheSea) m_fishContain->OnSpecialBossCome();
}

void ZQ_TollGateMediator::HandleCameraMoveMachine(int status) {
  REPLACEABLE(this, status);
  using Robot = ZQ_RobotFish;
  const auto factory = ZQ_GameMain::Backgrounds().As<ZQ_MachineRoomBGManager>();
  // The numeric order of the robot's statuses matters here and in the comparison with kComes
  // below: from kIsAnnounced upwards nothing happens, and up to kComes the camera view changes. A
  // new status has to be placed with both limits in mind.
  if (!factory || status >= Robot::kIsAnnounced) return;
  // Returns before the last line, so the shoal is not told of a boss when this one leaves.
  if (status == Robot::kLeaves) return factory->BossLeave();
  if (status <= Robot::kComes) factory->ChangeCameraView(status);
  if (status == Robot::kIsThereAlready) factory->SetBG(1);
  if (status == Robot::kHasGone) {
    factory->SetCameraView();
    factory->BossLeaveReset();
  }
  m_fishContain->OnSpecialBossCome();
}

void ZQ_TollGateMediator::HandleFireLordComing(int status) {
  REPLACEABLE(this, status);
  using Lord = ZQ_FireLord;
  const auto cave = ZQ_GameMain::Backgrounds().As<ZQ_RongYanRoomBGManager>();
  if (!cave) return;
  // One call serves both directions: true for the coming, false once the boss has gone.
  if (status == Lord::kComes || status == Lord::kHasGone) cave->PlayBossComeCameraAni(status == Lord::kComes);
  if (status == Lord::kBreaksFree) cave->HideTieLian();
  if (status == Lord::kStandsBy) cave->PlayStandbyCameraAni();
  if (status == Lord::kClearsTheSea) m_fishContain->OnSpecialBossCome();
}
