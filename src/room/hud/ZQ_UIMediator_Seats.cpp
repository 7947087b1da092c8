/*
 * Brings players into the HUD and takes them out again. The login answer sets bLogin, and once
 * weapons are there too, Init builds the playfield panels and asks for the seat. When a seat is
 * filled, AddSeat looks up its player and, for the own seat, first runs SetUpOwnSeat, which
 * prepares the own panels and suits them to the kind of room. RemoveSeat undoes this and drops
 * what was still kept for the seat. Messages reach this code through the two route tables.
 */
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GameRecord.h"
#include "room/ZQ_GameMain.h"
#include "room/bonus/mech/ZQ_GunDamPanel.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/hud/chat/ZQ_ChatPanel.h"
#include "room/hud/menu/ZQ_OptionPanel.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ZQ_GameTipPanel.h"
#include "room/hud/top/ZQ_TopControlPanel.h"
#include "room/jackpot/ZQ_JackpotTopPanel.h"
#include "room/matches/ZQ_FreeMatchBoardPanel.h"
#include "room/matches/ZQ_MatchPanel.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "trade/offers/ZQ_GameLuaBrige.h"

namespace {

using Type = ZQ_GameUdpMsgType;

constexpr int kRecordHudIsUp = 820;
constexpr double kSecondsUntilRoomIsSeen = 0.3;  // until then its fish come and the gun shows its bet

struct Seats : HudHandler {
  void LoggedIn() {
    if (!me.m_bUdpLoginSuccess) return;
    ui.bLogin = true;
    ui.BullPanel()->SetDisplayBull(true);

    // The key holds the user's id, so two accounts on one device are told separately. The stored
    // value is a day number, and -1 stands for an account that has not been told yet.
    const std::string key = fmt::format("auto_userProp_{}", me.m_iUserID);
    const int today = ticks::Today();
    if (Preferences::GetInt(key, -1) == today) return;
    Preferences::SetInt(key, today);
    Preferences::Save();
    ui.GameTipPanel()->ShowAutoUseTip();
  }

  void SeatTaken(int seat) { ui.AddSeat(seat); }
  void SeatLeft(int seat) { ui.RemoveSeat(seat); }

  void SeatSelected(const SelectSeatReq&) {
    ui.PlaneInfoPanel()->AdjustWeizhi();
    ui.PlayMainPanel()->AdjustPlayMain();
  }

  // The content begins with the seat, and its third entry is what the change has cost.
  void SeatChanged(const Value& content) {
    const Value::List entries = hud_messages::Integers(content, 1);
    // Entry 2 is read further down, so a content that is too short or holds something else there
    // is dropped before the seat is touched.
    if (!Holds(entries, 2, Value::Kind::Integer)) return;
    const int seat = entries[0].As<int>();
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(seat);
    if (!player) return;
    ui.PlaneInfoPanel()->JudgeCollider(seat, true);
    // PlayMainPanel counts by display position, which may differ from the seat number.
    ui.PlayMainPanel()->ReductionMoney(entries[2].As<int64_t>(), player->m_iDisplayPos);
  }

  void ExpressionSent(const PlayerExpressionReqDef& sent) {
    const int expression = sent.cExpressionIndex;
    // Expressions count from 1 up to and including kExpressions, so 0 is refused, and so is one
    // sent for a seat without a player.
    if (!ui.PlayerAt(sent.cPos) || expression < 1 || expression > sent.kExpressions) return;
    ui.PlaneInfoPanel()->ShowExpression(sent.cPos, expression);
  }
};

// SeatSelected does not look at the record, so kOwnSeatOnly is what keeps other players' choices
// from moving the own panels.
const HudRoutes kRoutes = {
    {Type::UDP_LOGIN_RES_MSG, &Seats::LoggedIn},
    {Type::UDP_SELECT_SEAT_REQ, &Seats::SeatSelected, HudRoute::kOwnSeatOnly},
    {Type::UDP_PLAYER_EXPRESSION_REQ, &Seats::ExpressionSent},
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_GameUdpGunCommand::ADD_AIRCRAFT, &Seats::SeatTaken},
    {ZQ_GameUdpGunCommand::REMOVE_AIRCRAFT, &Seats::SeatLeft},
    {ZQ_GameUdpGunCommand::CHANGE_SEAT, &Seats::SeatChanged},
};

// A boss may still be dying, and somebody else have its killer's seat when the prize is shown.
void ForgetKillsOf(int seat, ZQ_GameTableItem& table) {
  // Each list has its own record type, so the lambda is generic and the fold runs erase_if over
  // one list after another. A list passed in needs records with a cPos.
  const auto forget = [seat](auto&... notices) {
    (std::erase_if(notices, [seat](const auto& kill) { return kill.cPos == seat; }), ...);
  };
  forget(table.m_lisFlySnakeNotices, table.m_lisKingKongNotices, table.m_lisKunOperaNotices,
         table.m_lisMechWarriorNotices, table.m_lisRobotFishNotices);
}

}  // namespace

void ZQ_UIMediator::Init() {
  REPLACEABLE(this);
  // Without a login or a weapon this returns with bInit unset and nothing sent, so a later call
  // can still do the work.
  if (!bLogin || room::Me().m_equipmentWeapons.empty()) return;
  bInit = true;
  InitPlayfieldPanels();

  const uint8_t seat = room::OwnSeat();
  // The request asks for the seat already held. The cast is needed because braces allow no
  // narrowing from uint8_t to int8_t.
  const SelectSeatReq request{.cPos = seat, .cSelectSeat = static_cast<int8_t>(seat)};
  room::Send(ZQ_GameUdpMsgType::UDP_SELECT_SEAT_REQ, request);
}

void ZQ_UIMediator::InitPlayfieldPanels() {
  const Callback<void(GameObject&)> onClick{this, &ZQ_UIMediator::UIMediatorClick};
  OperationPanel()->registerMouseClick(onClick);
  PlaneInfoPanel()->registerMouseClick(onClick);
  PlayMainPanel()->registerMouseClick(onClick);
  SelectPanel()->registerMouseClick(onClick);

  SelectPanel()->Init();
  PlaneInfoPanel()->Init();
  ZhuanpanPanel()->Init();
}

void ZQ_UIMediator::InitOwnSeatPanels() {
  PlayMainPanel()->Init();
  OperationPanel()->Init();
  OptionPanel()->Init();
  LockBetPanel()->Init();
}

void ZQ_UIMediator::UIMediatorClick(GameObject& go) { REPLACEABLE(this, go); }

void ZQ_UIMediator::AddSeat(int seat) {
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(seat);
  if (!player) return;
  // This comes first because PlayMainPanel gets its Init in there, ahead of the AddPlay and
  // AddMoney below.
  if (IsOwnSeat(player->m_iTableNumExtra)) SetUpOwnSeat();

  PlaneInfoPanel()->AddPlayer(seat);
  PlayMainPanel()->AddPlay(player->m_iTableNumExtra, player->m_iDisplayPos);
  PlayMainPanel()->AddMoney(player->getMoney(), player->m_iDisplayPos);
  PlayMainPanel()->AddGem(player->m_iIntegral(), player->m_iDisplayPos);
  PlayMainPanel()->UpdateMagic(player->m_iMagicDebris, player->m_iDisplayPos);
  if (globalParam()->m_bIsFreeMatchRoom) {
    FreeMatchBoardPanel()->AddPlayer(seat);
    PlayMainPanel()->SetFreeMatchShotNum(player->m_iFreeMatchLeftShotNum, player->m_iDisplayPos);
  }
}

void ZQ_UIMediator::SetUpOwnSeat() {
  InitOwnSeatPanels();
  const auto room = ZQ_RoomProfiles::GetRoomAttri(globalParam()->m_iRoomType);
  if (ZQ_GlobalData::ifShowJackpot && room && room->m_bShowJackpot) {
    JackpotTopPanel()->Show();
    TopControlPanel()->AddTop(JackpotTopPanel(), false);
  }
  PlaneInfoPanel()->HidePoCan();
  AwardPoolPanel()->Init();
  ChatPanel()->Init();
  GameTipPanel()->Init();
  WireShopHooks();
  AdjustToRoomType();

  gameMain->Later(&ZQ_GameMain::delayDestory, kSecondsUntilRoomIsSeen);
  if (!ZQ_GlobalData::s_bNeedNewerGuide)
    GameRecord::getInstance()->SendRecord(ZQ_GlobalData::m_iUserId, kRecordHudIsUp, 0);
  if (!ZQ_GlobalData::IsSuperRoom()) ZQ_GameLuaBrige::GetInstance()->HideRebornGiftsIcon();
}

// At most one branch runs, and the order decides: a match room that is also a free match room is
// set up as a match. A room that fits none keeps the common set-up.
void ZQ_UIMediator::AdjustToRoomType() {
  const ZQ_GameGlobalParam& room = *globalParam();
  if (room.m_bIsMatchRoom) {
    MatchPanel()->Init();
    MatchAdjust();
  } else if (room.m_bIsFreeMatchRoom) {
    FreeMatchAdjust();
  } else if (room.IsPlaneRoom()) {
    zq_GunDamPanel()->Init();
  } else if (room.IsPowerRoom()) {
    PowerRoomAdjust();
  } else if (ZQ_GlobalData::IsClassicRoom() && !ZQ_GlobalData::IsCaiShenRoom()) {
    TaskPanel()->NewPlayerTaskAdjust();
    room::Me().GetNewerTaskInfoReq();
  }
}

void ZQ_UIMediator::RemoveSeat(int seat) {
  // Numbers outside the table, such as -1 or 99, stop here. No player is looked up, since the seat
  // may already be empty.
  if (!ZQ_GameTableItem::IsRoomSeat(seat)) return;
  PlaneInfoPanel()->RemovePlayer(seat);
  PlayMainPanel()->RemovePlay(seat);
  ForgetKillsOf(seat, *tableItem());
  // Small shows belong to a seat and go with it, while the two queues of big shows stay as they
  // are.
  std::erase_if(m_lisSmallSpeFishPanel, [seat](const ZQ_SpeGeneral& entry) { return entry.iPos == seat; });
  // Features that hold the queues for this seat can let go here.
  HudHooks::SeatLeft(*this, seat);
  EventUtils::Dispatch(EventTypes::OnHBRStatusEndEvent{.iPos = seat});
}
