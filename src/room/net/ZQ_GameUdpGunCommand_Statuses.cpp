/*
 * Keeps the timed gun statuses, the skills' costs and the pet energy of each seat. A status starts
 * with a notice, loses a frame per tick and ends by its count, by the server's word or by a
 * successor. The model is changed before the matching event is raised, so listeners find the new
 * state. The remaining handlers book how a skill was paid for and translate the pet bets, which
 * travel as indexes, into values.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/RoomClock.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/StatusBits.h"
#include "room/hud/seat/SeatPanels.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/net/RoomHandling.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

using namespace room_net;

namespace {

using enum ZQ_SkillProfiles::ActiveSkill;

constexpr int kEndedByServer = 1;

LogicGunStatus StatusOf(const GunStatusAppearNoticeDef& notice) {
  // One number carries the seat, the status, the blood change and the four permissions.
  // HandleGunStatusAppear unpacks it too, for the seat.
  const auto bits = GunStatusBits::Unpack(notice.iExtraData);
  // Durations are turned from seconds into room steps, since the countdown runs in steps. The gun
  // level is stored one lower than it is sent: 3 becomes 2.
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

// Collects the ids that have run out and leaves the erasing to the caller, as erasing inside this
// loop would invalidate its iterator. A status with 1 frame left ends in the very tick that takes
// it to 0. The list is reused, so it is cleared first.
void CountDown(ZQ_GamePlayerNode::GunStatuses& statuses, int frames, std::vector<int>& ended) {
  ended.clear();
  for (auto& [id, status] : statuses) {
    status.iCurRemainFrame -= frames;
    if (status.iCurRemainFrame <= 0) ended.push_back(id);
  }
}

void PayGemsForSkill(ZQ_GamePlayerNode& player, int skill) {
  const auto row = ZQ_SkillProfiles::GetActiveSkillAttri(skill);
  // Takes the first price of the row. A skill without a row or a price costs nothing.
  if (row && !row->m_lisPrice.empty()) player.ReduceGem(row->m_lisPrice.front());
}

}  // namespace

void ZQ_GameUdpGunCommand::HandleGunStatusAppear(const GunStatusAppearNoticeDef& notice) {
  const int seat = GunStatusBits::Unpack(notice.iExtraData).seat;
  const auto player = PlayerAt(seat);
  // During the newcomer's guide new statuses are ignored for all seats.
  if (!player || tableItem()->m_bNewerGuiding) return;
  const LogicGunStatus status = StatusOf(notice);
  if (gun_status::IsSplit(status.iGunStatus)) {  // in only one way at a time
    // Ends the other kinds of split too, since a player may go from one to another. Listeners so
    // hear of the removal before the new status appears.
    for (const int split : gun_status::kSplits) EndGunStatus(*player, split);
  } else {
    // A status that is sent again starts afresh: the running one is removed with its event, then
    // the new duration counts.
    EndGunStatus(*player, status.iGunStatus);
  }
  player->m_dicLogicGunStatus[status.iGunStatus] = status;
  Raise(APPEAR_GUN_STATUS, Value::ListOf(seat, status.iGunStatus, status.iCurRemainFrame));
}

void ZQ_GameUdpGunCommand::HandleGunStatusDisappear(const GunStatusDisappearNoticeDef& notice) {
  const auto player = PlayerAt(notice.cPos);
  // A status that the countdown has already ended is no longer in the map, so the server's late
  // notice raises no second event.
  if (!player || !player->m_dicLogicGunStatus.erase(notice.cRemoveGunStatus)) return;
  Raise(REMOVE_GUN_STATUS, Value::ListOf(notice.cPos, notice.cRemoveGunStatus, kEndedByServer));
}

void ZQ_GameUdpGunCommand::EndGunStatus(ZQ_GamePlayerNode& player, int status) {
  // A sleeping status goes without an event; REMOVE_GUN_STATUS is raised just for one that was
  // active.
  player.m_dicLogicSleepGunStatus.erase(status);
  if (player.m_dicLogicGunStatus.erase(status))
    Raise(REMOVE_GUN_STATUS, Value::ListOf(player.m_iTableNumExtra, status));
}

void ZQ_GameUdpGunCommand::CountDownGunStatuses(ZQ_GamePlayerNode& player) {
  ++player.m_iTotalFrame;
  // While the guide pauses, the own active statuses lose no frames. The sleeping ones and those of
  // the other seats run on.
  const bool held = IsOwnSeat(player.m_iTableNumExtra) && tableItem()->m_bNewerGuiding && tableItem()->m_bNewerPause;
  CountDown(player.m_dicLogicGunStatus, held ? 0 : 1, lisReadyRemoveStatus);
  CountDown(player.m_dicLogicSleepGunStatus, 1, lisReadyRemoveSleepStatus);
  // The sleeping ones are erased quietly, the active ones through EndGunStatus, which tells the
  // listeners.
  for (const int status : lisReadyRemoveSleepStatus) player.m_dicLogicSleepGunStatus.erase(status);
  for (const int status : lisReadyRemoveStatus) EndGunStatus(player, status);
}

void ZQ_GameUdpGunCommand::HandleUseSkill(const UseSkillNoticeDef& notice) {
  const auto player = PlayerAt(notice.cPos);
  if (!player) return;
  const bool own = IsOwnSeat(notice.cPos);
  // Dropped before WasUsed is asked, so that a refused skill ends the wait too.
  if (own) player->m_bAlreadyUseSkillReq = false;
  if (!notice.WasUsed()) return;

  const int skill = notice.SkillId;
  // A full charge pays for these three skills in place of a prop or gems: 100 of 100 falls to 0,
  // while at 99 the cost named in the notice is booked.
  const bool charged = own && player->m_iCurSpecialGunSP == player->m_iSpecialGunMaxSp;
  if (charged && IsOneOf(skill, {SKILL_LIGHT, SKILL_LASER, SKILL_STORM})) {
    player->m_iCurSpecialGunSP = 0;
  } else if (notice.usCostPropID != ZQ_PropManage::g_iRedGemID) {
    player->UseProp(notice.usCostPropID, 1);
  } else {
    PayGemsForSkill(*player, skill);
    // The server took gems, so it knows of no cards.
    if (own && IsOneOf(skill, {SKILL_VIOLENT_ONE, SKILL_VIOLENT_TWO})) UseUp(*player, ZQ_PropManage::m_sc_iViolentCard);
    if (own && IsOneOf(skill, {SKILL_TWO_SHOT, SKILL_THREE_SHOT})) UseUp(*player, ZQ_PropManage::m_sc_iAvatarCard);
  }
}

void ZQ_GameUdpGunCommand::HandleSpecialGunPower(const SpecialGunPowerNotice& notice) {
  if (!IsOwnSeat(notice.cPos)) return;
  myPlay()->m_iCurSpecialGunSP = notice.iCurPower;
  myPlay()->m_iSpecialGunMaxSp = notice.iMaxPower;
  myPlay()->m_iSpecialGunSpNeedBet = notice.sNeedBetValue;
}

// A newcomer learns of all seats; the others only of the newcomer.
void ZQ_GameUdpGunCommand::HandlePetEnergy(const PetEnergyInfoNoticeDef& notice) {
  if (!IsOwnSeat(notice.cNewPos)) return TakePetEnergy(notice, notice.cNewPos);
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) TakePetEnergy(notice, seat);
}

void ZQ_GameUdpGunCommand::TakePetEnergy(const PetEnergyInfoNoticeDef& notice, int seat) {
  const auto player = PlayerAt(seat);
  if (!player) return;
  // The notice has one entry per seat in each of its arrays. The energy comes in two halves, the
  // bets as indexes.
  player->m_iEnergy = Joined(notice.iPetMoneyHigh[seat], notice.iPetMoneyLow[seat]);
  player->m_iPetBet = player->GetPetBetByIndex(notice.cPetCurBet[seat]);
  player->m_iPetMinBet = player->GetPetBetByIndex(notice.cPetMinBet[seat]);
  player->m_iPetMaxBet = player->GetPetBetByIndex(notice.cPetMaxBet[seat]);
  player->ChangeEnergyGun();
  // The panels may be absent. The bet display is told of the other seats only, the energy display
  // of the own seat too.
  if (const auto seats = SeatPanel(); seats && !IsOwnSeat(seat))
    seats->OnChangeBet(player->m_iPetBet, player->m_iDisplayPos);
  if (const auto money = MoneyPanel()) money->RefreshMoney(player->m_iEnergy, player->m_iDisplayPos);
}

void ZQ_GameUdpGunCommand::HandleChangePetBet(const ChangePetBetReqDef& reply) {
  const int seat = reply.Seat();
  const auto player = PlayerAt(seat);
  // The flag falls for a refusal as well, so the player is tested before the outcome.
  if (player) player->m_bAlreadyChangeBetReq = false;
  if (!player || reply.Outcome() != 0) return;
  player->m_iPetBet = player->GetPetBetByIndex(reply.cChangeBet);
  tableItem()->m_lastChangeBetPos = seat;
}

void ZQ_GameUdpGunCommand::HandlePetEnergyCharge(const PetEnergyCrgeResDef& reply) {
  const auto player = PlayerAt(reply.Seat());
  if (!player || reply.Outcome() != 0) return;
  // The reply names what was added, not the new total. One charging prop is used up for it.
  player->AddEnergy(Joined(reply.iAddPetMoneyHigh, reply.iAddPetMoneyLow));
  player->UseProp(reply.sPropId, 1);
}
