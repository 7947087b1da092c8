/*
 * Handles the room's messages about free matches, pet shots, energy exchange, jackpot records and
 * the newcomer's tasks. Where a handler reads a record, it decodes the bytes first and drops the
 * message if that fails. The seat in the record then decides the path: the own seat drives the
 * operation bar and auto fire, while other seats mostly see their counters change. Counters are
 * addressed by m_iDisplayPos, which is looked up through the player at that seat.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "net/XConvert.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/MatchRecords.h"
#include "room/hud/HudMessages.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using hud_messages::Decode;

namespace {

constexpr int kAlertSeconds = 10;
[[maybe_unused]] constexpr int kFreeViolentCard = 325;
[[maybe_unused]] constexpr int kFreeAvatarCard = 326;

}  // namespace

// Acts on the own seat without asking whose match has ended, so the caller must compare the seat
// first.
void ZQ_UIMediator::EndOwnMatch() {
  PENDING(ZQ_TaskPanel, "TaskPanel()->TaskEnd()");
  Raise("clearSelfShot", {});
  PlaneInfoPanel()->StopAutoFire();
}

void ZQ_UIMediator::HandleFreeMatchInfoNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto info = Decode<UdpFreeMatchExtraInfoDef>(pMsg);
  // The notice counts only in a free match room; elsewhere it is dropped before any player is
  // looked up.
  if (!info || !globalParam()->m_bIsFreeMatchRoom) return;
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(info->cPos);
  if (!player) return;
  PENDING(ZQ_FreeMatchPanel, "FreeMatchPanel()->RefreshUserData()");
  // A player can be known and yet have no valid position on the screen, and the position picks the
  // counter below.
  if (!ZQ_GameTableItem::IsRoomSeat(player->m_iDisplayPos)) return;
  // The record names the server's seat, the counter wants the position: 30 shots for seat 2, shown
  // at position 0, go to counter 0.
  PlayMainPanel()->SetFreeMatchShotNum(info->usFreeMatchShotNum, player->m_iDisplayPos);
  PENDING(ZQ_FreeMatchBoardPanel, "FreeMatchBoardPanel()->AddPlayer(info->cPos)");
}

void ZQ_UIMediator::HandleFreeMatchRankInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto ranks = Decode<UdpFreeMatchRankInfoDef>(pMsg);
  if (ranks) PENDING(ZQ_FreeMatchPanel, "FreeMatchPanel()->RefreshData(*ranks)");
}

void ZQ_UIMediator::HandleFreeMatchStatusNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = Decode<UdpFreeMatchStatusDef>(pMsg);
  if (notice && globalParam()->m_bIsFreeMatchRoom)
    PENDING(ZQ_FreeMatchPanel, "FreeMatchPanel()->RefreshStatus(notice->cStatus)");
}

void ZQ_UIMediator::HandleFreeMatchSignUpRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = Decode<UdpFreeMatchSignUpDef>(pMsg);
  if (!reply) return;
  // Any result but 0 is a refusal. Only the player who asked is told; for another seat nothing
  // changes, and no gems are taken.
  if (reply->cResult != 0) {
    if (!IsOwnSeat(reply->cPos)) return;
    ZQ_AlertPanel::GetInstance()->Display("免费赛报名失败！", "", {}, false, {}, kAlertSeconds);
    PENDING(ZQ_FreeMatchPanel, "FreeMatchPanel()->OnSignUpFailed()");
    return;
  }
  if (IsOwnSeat(reply->cPos)) {
    PENDING(ZQ_FreeMatchPanel, "FreeMatchPanel()->OnSignUpSuccess()");
    // Comes before the player is looked up, so the bar changes even if the seat turns out to be
    // empty.
    OperationPanel()->onSignFreeGame();
    PENDING(ZQ_FreeMatchPanel,
            "FreeMatchPanel()->showItemDrop({kFreeViolentCard, kFreeAvatarCard}, {reply->cFreeViolentCardNum, "
            "reply->cFreeAvatarCardNum})");
  }
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(reply->cPos);
  if (!player) return;
  PENDING(ZQ_FreeMatchBoardPanel, "FreeMatchBoardPanel()->AddPlayer(reply->cPos)");
  // The number comes from the player's model and not from the reply, so the model must be up to
  // date before this handler runs.
  PlayMainPanel()->SetFreeMatchShotNum(player->m_iFreeMatchLeftShotNum, player->m_iDisplayPos);
  // Applies to the own seat as well as to others. Only the counter falls; the model's gems stay as
  // they are.
  ReduceGemOfSeat(reply->cPos, reply->cSignUpCost);
}

void ZQ_UIMediator::HandleFreeMatchResultNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto result = Decode<UdpFreeMatchResultDef>(pMsg);
  if (!result) return;
  // The own seat leaves the match here, and its gem award isn't added to the counter. For another
  // seat an award of 50 raises that seat's counter by 50, and an award of 0 is skipped.
  if (IsOwnSeat(result->cPos)) {
    OperationPanel()->onFreeGameOver();
    PENDING(ZQ_FreeMatchPanel, "FreeMatchPanel()->OnGetMatchResult()");
    PENDING(ZQ_FreeMatchResultPanel, "FreeMatchResultPanel()->ShowPanel(*result)");
    EndOwnMatch();
  } else if (result->usGemAwardNum != 0) {
    AddGemOfSeat(result->cPos, result->usGemAwardNum);
  }
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(result->cPos);
  if (!player) return;
  // Own or not, the seat ends with no match shots on display. This needs a player, whereas the
  // steps above for the own seat don't.
  PlayMainPanel()->SetFreeMatchShotNum(0, player->m_iDisplayPos);
  PENDING(ZQ_FreeMatchBoardPanel, "FreeMatchBoardPanel()->OnGetMatchResult(result->cPos)");
}

void ZQ_UIMediator::HandlePetShotNetMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // The message itself isn't read: m_iLastPos must already hold the seat that it concerns. The
  // check for being broke waits until no shot is left, so with a count of 1 nothing happens yet.
  if (IsOwnSeat(tableItem()->m_iLastPos) && playerNode()->m_iCurExistsShot < 1) playerNode()->CheckBroke();
}

void ZQ_UIMediator::HandlePowerExchangeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = Decode<PetEnergyCrgeResDef>(pMsg);
  if (!reply) return;
  // The seat is in the bits above the lowest four: 0x32 gives seat 3, and the 2 is dropped.
  const int seat = reply->cPosAndErr >> 4;
  if (IsOwnSeat(seat)) {
    PENDING(ZQ_PowerExchangePanel, "PowerExchangePanel()->HandleExchangeRes(*reply)");
  } else {
    // The amount arrives as two halves and has to be joined before it is added; the low half is
    // passed first.
    AddMoneyOfSeat(seat, XConvert::ChangeHighAndLow(reply->iAddPetMoneyLow, reply->iAddPetMoneyHigh, false));
  }
}

void ZQ_UIMediator::HandlJackpotRecordInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // One reader serves both reads. The head has to come first, because it tells how many records
  // follow and leaves the reader at the first of them.
  RecordReader reader = RecordReader::Quiet(pMsg);
  const auto head = reader.TryRead<ServerJackpotRecordRes>();
  if (!head) return;
  const auto records = reader.ReadList<ServerJPRecordItem>(head->cRecordNum);
  PENDING(ZQ_JackpotRecordPanel, "JackpotRecordPanel()->CreateRecordInfo(records)");
}

void ZQ_UIMediator::HandleNewGuideTaskBeginNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  auto notice = Decode<NewGuideTaskBeginNotice>(pMsg);
  if (!notice) return;
  // Taken by reference, so that the client's fish numbers replace the server's inside the notice
  // itself.
  for (int32_t& fishType : notice->iKillFishType) fishType = ZQ_GlobalData::GET_CLIENT_FISH_TYPE(fishType);
  PENDING(ZQ_NewGuideTaskPanel, "NewGuideTaskPanel()->TaskBegin(*notice)");
}

void ZQ_UIMediator::HandleNewGuideTaskProgressNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = Decode<NewGuideTaskNotice>(pMsg);
  if (notice) PENDING(ZQ_NewGuideTaskPanel, "NewGuideTaskPanel()->TaskProgress(*notice)");
}

void ZQ_UIMediator::HandleNewGuideAddTaskNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  auto notice = Decode<AddNewGuideTaskNotice>(pMsg);
  if (!notice) return;
  // The same conversion as at the start of a task, but here the record carries a single fish type.
  // The notice isn't const because it is changed in place.
  notice->iKillFishType = ZQ_GlobalData::GET_CLIENT_FISH_TYPE(notice->iKillFishType);
  PENDING(ZQ_NewGuideTaskPanel, "NewGuideTaskPanel()->AddTask(*notice)");
}
