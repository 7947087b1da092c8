/*
 * Turns a killed fish into what falls from it: gold, props, equipment and coins for show. Each
 * drop is a `PropGeneralInfo` filled in from a `Source` and handed to `ZQ_GameContain` by `Queue`.
 * Along the way the own player's big wins are broadcast, the extra gold may go into a lucky box,
 * and kills are counted for the platform. Gold and items have separate entry points, `DropGold`
 * and `DropItems`.
 */
#include "room/fish/FishDrops.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "models/room/FishSocket.h"
#include "models/room/FishTypes.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/LogicRecords.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "room/ZQ_GameContain.h"
#include "room/camera/CameraService.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/hud/potion/ZQ_LuckyPotionPanel.h"

namespace fish_drops {
namespace {

constexpr Vec2 kCanvas{1200, 720};
constexpr Vec3 kSecondPropOffset{100, 0, 0};
constexpr Vec3 kEquipmentOffset{50, 100, 0};

constexpr int kBigWinScore = 300;
constexpr int kBigVaryingWin = 800;
constexpr int kReportedScore = 100;
constexpr int kReportEvery = 100;  // kills

// `IsWheelFish` takes every type between these two, ends included, so a new type number inside the
// range becomes a wheel fish as well.
constexpr int kFirstWheelFish = FishTypes::g_iCornucopia;
constexpr int kLastWheelFish = FishTypes::g_iCandyFish;
constexpr int kLateWheelFish = FishTypes::m_sc_iWuGui;

// Fills in what all drops share. The player's id is set only if somebody sits at the seat.
std::shared_ptr<PropGeneralInfo> NewDrop(const Source& source) {
  auto drop = ZQ_GameContain::Instance()->GetIdlePropGeneral();
  drop->position = source.at;
  drop->iPos = source.seat;
  if (const auto killer = GDUtil::GameTableItem()->PlayerAt(source.seat)) drop->PlayerGuid = killer->Guid();
  drop->iShotId = source.shotId;
  drop->m_iFishtype = source.fishType;
  // Off unless the caller turns it on, as `QueueGoldOf` and `ScatterCoins` do for gold.
  drop->m_bDisplayGoldNum = false;
  return drop;
}

std::shared_ptr<PropGeneralInfo> NewItem(const Source& source, Vec3 offset, int id, int count, int clickId) {
  auto drop = NewDrop(source);
  drop->position += offset;
  drop->iPropId = id;
  drop->iPropNum = count;
  drop->iClickId = clickId;
  drop->m_iExtraDelayTime = source.propDelay;
  return drop;
}

void AnnounceProp(int fishType, int64_t bet, int propId, int count) {
  const bool precious = propId == ZQ_PropManage::m_sc_iGoldGunBase || propId == ZQ_PropManage::m_sc_iWhiteGoldGunBase;
  if (precious) ZQ_UIMediator::Instance()->BullPanel()->Display(bet, fishType, propId, count, false);
}

void AnnounceGold(const Source& source, int64_t bet, const LogicFishDeadInfo& kill, int score, int64_t gold) {
  // Stands before the return below, so a kill made by another fish still adds its SP, though it is
  // not broadcast.
  if (kill.bAddSpecialGunSP) ZQ_UIMediator::Instance()->DropPanel()->AddSP(gold, source.at);
  if (kill.uiNumbFishMainID > 0) return;
  // The score is the fish's own worth, while `gold` includes the extra. A score of 300 is enough
  // by itself. A score of 200 with 700 extra makes 900 gold and is broadcast only for a fish whose
  // profile has a maximum.
  if (score >= kBigWinScore) {
    ZQ_UIMediator::Instance()->BullPanel()->Display(bet, source.fishType, 0, gold, false);
  } else if (gold >= kBigVaryingWin && TbFishBaseConfig::Instance->IfHaveMaxGoldNumInProFiles(source.fishType)) {
    ZQ_UIMediator::Instance()->BullPanel()->Display(bet, source.fishType, 0, gold, true);
  }
}

}  // namespace

Vec3 ScreenPointOf(const GameObject* body) {
  const Ref<Camera> camera = CameraService::MainCamera();
  // Without a body or a camera the drop starts from the middle of the screen.
  return body && camera ? camera->WorldToScreenPoint(body->Position()) : Vec3(Screen::Size() / 2.f, 0);
}

// Scales to the canvas and moves the origin from the corner to the middle. On a screen of 1920 by
// 1080 the point (1920, 540) becomes (1200 - 600, 360 - 360), which is (600, 0). The depth is
// dropped.
Vec3 CanvasPoint(Vec3 screenPoint) { return {Vec2(screenPoint) * kCanvas / Screen::Size() - kCanvas / 2.f, 0}; }

std::shared_ptr<PropGeneralInfo> NewGold(const Source& source, int64_t bet, const LogicFishDeadInfo& kill) {
  auto drop = NewDrop(source);
  drop->iBetValue = bet;
  drop->bIsKilledBySpeFish = kill.bIsKilledBySpeFish;
  drop->iKillerID = kill.uiNumbFishMainID;
  return drop;
}

void Queue(std::shared_ptr<PropGeneralInfo> drop) { ZQ_GameContain::Instance()->AddPropGeneralInfo(std::move(drop)); }

void QueueGoldOf(const LogicFishDeadInfo& kill, const Source& source, int64_t bet, int score, int64_t extra) {
  const auto drop = NewGold(source, bet, kill);
  drop->iPropNum = extra + score;
  // The extra is added in full to both amounts; only the fish's own part differs between them.
  drop->m_iGlodNumWithoutTax = extra + TbFishBaseConfig::Instance->GetFishGoldNumWithoutTax(source.fishType);
  drop->m_bDisplayGoldNum = true;
  Queue(drop);
}

void DropGold(const LogicFishDeadInfo& kill, const Source& source, int64_t bet, int score, int64_t extra,
              bool shownByKiller) {
  const Ref<ZQ_GamePlayerNode> me = GDUtil::GamePlayerNode();
  const bool isOwn = me && me->m_iTableNumExtra == source.seat;
  // The box takes the extra, and the drop keeps the score. With 500 extra and a score of 200 the
  // box shows 500, while 200 falls and counts for the broadcast. A kill without extra or score, or
  // one made by a special fish, leaves the player waiting for the box.
  if (isOwn && me->m_bWaitLuckyBox && !kill.bIsKilledBySpeFish && extra > 0 && score > 0) {
    if (const auto hud = ZQ_UIMediator::Instance()) hud->zq_LuckyPotionPanel()->ShowBox(extra, bet, source.at);
    // Cleared even when there is no HUD to show the box, so one kill at most is spent on it.
    me->m_bWaitLuckyBox = false;
    extra = 0;
  }
  if (extra + score < 1) return;
  // With `shownByKiller` only the drop is left out; the own player's win is still announced.
  if (!shownByKiller) QueueGoldOf(kill, source, bet, score, extra);
  if (isOwn) AnnounceGold(source, bet, kill, score, extra + score);
}

void ScatterCoins(const Source& source, int64_t bet, int specialFish) {
  const auto room = ZQ_RoomProfiles::GetRoomAttri(GDUtil::GameGlobalParam()->m_iRoomType);
  // An empty list has to be caught here, since the draw below would have no index to return.
  if (!room || room->m_listNormalFishId.empty()) return;
  // The coins keep the place and seat of the source but take the type of a random ordinary fish of
  // this room, which also decides their amount. The special fish is entered as their killer.
  Source ordinary = source;
  ordinary.fishType = room->m_listNormalFishId[Random::Range(0, static_cast<int>(room->m_listNormalFishId.size()))];
  const auto drop = NewGold(ordinary, bet, {.uiNumbFishMainID = specialFish, .bIsKilledBySpeFish = true});
  drop->iPropNum = TbFishBaseConfig::Instance->GetFishGoldNum(ordinary.fishType);
  drop->m_iGlodNumWithoutTax = TbFishBaseConfig::Instance->GetFishGoldNumWithoutTax(ordinary.fishType);
  // Marks the drop as false, since no kill record stands behind its amount.
  drop->m_bDisplayGoldNum = drop->bIsFalseProp = true;
  Queue(drop);
}

// The search runs to the end of the list, so of several records with the same ids the latest wins.
// If none fits, the result is a default record rather than an error.
LogicFishDeadInfo LastKillOf(int mainId, int subId) {
  LogicFishDeadInfo last;
  for (const LogicFishDeadInfo& kill : GDUtil::GameTableItem()->m_lisLastDeadFishInfo) {
    if (kill.iMainID == mainId && kill.iSubID == subId) last = kill;
  }
  return last;
}

// An id of 0 means an empty slot. The offsets keep the three drops of one kill from lying on top
// of each other.
void QueueItemsOf(const LogicFishDeadInfo& kill, const Source& source) {
  if (kill.iPropOneId != 0) {
    const auto drop = NewItem(source, Vec3(0), kill.iPropOneId, kill.iPropOneNum, kill.iPropOneClickId);
    drop->m_iExtraData = kill.sPropID1Extra;
    Queue(drop);
  }
  if (kill.iPropTwoId != 0) {
    const auto drop = NewItem(source, kSecondPropOffset, kill.iPropTwoId, kill.iPropTwoNum, kill.iPropTwoClickId);
    drop->m_iExtraData = kill.sPropID2Extra;
    drop->m_bIsDelayShow = false;
    Queue(drop);
  }
  if (kill.iEquipmentID != 0) {
    const auto drop = NewItem(source, kEquipmentOffset, kill.iEquipmentID, 1, kill.iEquipClickID);
    // Overrides the delay that `NewItem` took from the source, so equipment does not wait with the
    // props.
    drop->m_iExtraDelayTime = 0;
    Queue(drop);
  }
}

void DropItems(const LogicFishDeadInfo& kill, const std::vector<LogicFishExtraDropInfo>& extras, const Source& source,
               int64_t bet) {
  QueueItemsOf(kill, source);
  for (size_t i = 0; i < extras.size(); ++i) {
    const LogicFishExtraDropInfo& extra = extras[i];
    // Extras beyond the table of places fall at the fish's own position.
    const Vec3 offset = i < ZQ_FishBase::m_vecExtraDropPos.size() ? ZQ_FishBase::m_vecExtraDropPos[i] : Vec3(0);
    // An extra names its own seat, which need not be that of the killer, so it gets a source of
    // its own.
    const Source own{source.at, extra.iPos, source.shotId, source.fishType, source.propDelay};
    Queue(NewItem(own, offset, extra.iPropID, extra.iPropNum, extra.iClickID));
  }

  const Ref<ZQ_GamePlayerNode> me = GDUtil::GamePlayerNode();
  if (!me || me->m_iTableNumExtra != source.seat) return;
  AnnounceProp(source.fishType, bet, kill.iPropOneId, kill.iPropOneNum);
  AnnounceProp(source.fishType, bet, kill.iPropTwoId, kill.iPropTwoNum);
  for (const auto& extra : extras) AnnounceProp(source.fishType, bet, extra.iPropID, extra.iPropNum);
}

void CountOwnKill(int fishType) {
  if (fishType < 1) return;
  const int score = TbFishBaseConfig::Instance->GetFishGoldNum(fishType);
  // Counted on a line of its own: inside the condition below, a high score would skip the
  // increment. A fish worth 20 is reported only if it is the 100th, 200th and so on.
  const bool roundNumber = ++ZQ_GlobalData::iKillFishNum % kReportEvery == 0;
  if (score >= kReportedScore || score == 0 || roundNumber) PlatformAPI::ReportGameData();
}

bool IsWheelFish(int fishType) {
  return (fishType >= kFirstWheelFish && fishType <= kLastWheelFish) || fishType == kLateWheelFish;
}

// Listeners get a list with the seat first and the fish type second.
void TellOfWheelFish(int seat, int fishType) { room::Raise(ZQ_FishBase::SPE_FISH_DEAD, Value::ListOf(seat, fishType)); }

}  // namespace fish_drops
