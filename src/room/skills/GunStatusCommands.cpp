/*
 * Keeps the effects that server notices put on a seat's gun. A begin notice is unpacked into a
 * LogicGunStatus, pushes out what it conflicts with and is stored in the player's map under its
 * status id. It leaves the map by a server notice or when the step-by-step countdown uses up its
 * frames. Both ways go through Forget, so REMOVE_GUN_STATUS is raised only for a status that was
 * in force.
 */
#include "models/room/GunStatusKinds.h"
#include "net/records/room/StatusBits.h"
#include "net/records/room/WeaponRecords.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

using namespace room_net;

namespace {

using Command = ZQ_GameUdpGunCommand;

constexpr int kEndedByServer = 1;

LogicGunStatus StatusOf(const GunStatusAppearNoticeDef& notice) {
  const auto bits = GunStatusBits::Unpack(notice.iExtraData);
  // The unpacked duration times kRoomStepsASecond gives room steps, the unit CountDown subtracts
  // in. The level is stored one lower than it is packed, so a packed 1 becomes 0.
  return {.iGunStatus = bits.status,
          .iCurRemainFrame = StatusDuration::Unpack(notice.cContinuedTime) * kRoomStepsASecond,
          .iInteralFrame = bits.framesBetweenBloodChanges,
          .iContinueBloodChange = bits.bloodChange,
          .bAbleSkill = bits.allowsSkills,
          .bAbleCard = bits.allowsCards,
          .bAbleShot = bits.allowsShots,
          .bAbleChangeGun = bits.allowsGunChange,
          .iGunLevelMuch = bits.gunLevel - 1,
          .iChangeFireFreq = notice.sExtraDataB,
          .iCostOff = notice.cExtraDataC};
}

void CountDown(ZQ_GamePlayerNode::GunStatuses& statuses, int frames, std::vector<int>& ended) {
  ended.clear();
  // Ids are collected rather than erased here, because erasing would upset the loop over the same
  // map. A status with 2 frames left is at 1 after one step and is listed at 0 after the next.
  for (auto& [id, status] : statuses) {
    status.iCurRemainFrame -= frames;
    if (status.iCurRemainFrame <= 0) ended.push_back(id);
  }
}

struct GunStatuses : RoomModels {
  void Began(const GunStatusAppearNoticeDef& notice) {
    const int seat = GunStatusBits::Unpack(notice.iExtraData).seat;
    const auto player = PlayerAt(seat);
    if (!player || tableItem()->m_bNewerGuiding) return;
    const LogicGunStatus status = StatusOf(notice);
    if (gun_status::IsSplit(status.iGunStatus)) {  // in only one way at a time
      for (const int split : gun_status::kSplits) End(*player, split);
    } else {
      // A status that starts again is ended first, so its removal is raised before its new
      // appearance.
      End(*player, status.iGunStatus);
    }
    player->m_dicLogicGunStatus[status.iGunStatus] = status;
    Raise(Command::APPEAR_GUN_STATUS, Value::ListOf(seat, status.iGunStatus, status.iCurRemainFrame));
  }

  void EndedByServer(const GunStatusDisappearNoticeDef& notice) {
    const auto player = PlayerAt(notice.cPos);
    if (player && Forget(*player, notice.cRemoveGunStatus))
      Raise(Command::REMOVE_GUN_STATUS, Value::ListOf(notice.cPos, notice.cRemoveGunStatus, kEndedByServer));
  }

  void End(ZQ_GamePlayerNode& player, int status) {
    if (Forget(player, status)) Raise(Command::REMOVE_GUN_STATUS, Value::ListOf(player.m_iTableNumExtra, status));
  }

  // True when it was in force; one that sleeps ends without a word.
  static bool Forget(ZQ_GamePlayerNode& player, int status) {
    player.m_dicLogicSleepGunStatus.erase(status);
    return player.m_dicLogicGunStatus.erase(status);
  }
};

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_GUN_STATUS_APPEAR_NOTICE, &GunStatuses::Began},
    {Udp::UDP_GUN_STATUS_DISAPPEAR_NOTICE, &GunStatuses::EndedByServer},
};

}  // namespace

void ZQ_GameUdpGunCommand::CountDownGunStatuses(ZQ_GamePlayerNode& player) {
  ++player.m_iTotalFrame;
  // While the guide is paused, the player's own statuses in force stand still, but the sleeping
  // ones go on counting.
  const bool held = IsOwnSeat(player.m_iTableNumExtra) && tableItem()->m_bNewerGuiding && tableItem()->m_bNewerPause;
  CountDown(player.m_dicLogicGunStatus, held ? 0 : 1, lisReadyRemoveStatus);
  CountDown(player.m_dicLogicSleepGunStatus, 1, lisReadyRemoveSleepStatus);
  for (const int status : lisReadyRemoveSleepStatus) player.m_dicLogicSleepGunStatus.erase(status);
  // End changes the map, so it runs over the collected list after the countdown is done.
  for (const int status : lisReadyRemoveStatus) GunStatuses{*this}.End(player, status);
}
