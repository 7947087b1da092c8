// The session of the main socket: authentication, seats, the roster and the delay probe.

#include "localserver/room/session/Session.h"

#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "localserver/cards/CardGame.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

using enum AuthenResBaseDef::Result;
using enum SitDownResDef::Result;

// Tables are numbered from 1, which leaves 0 free for this.
constexpr int kAnyTable = 0;
constexpr SitDownResDef::Result kOnlyForVips{33};  // the client finds its text in "globalInfo"

struct Probe : State {
  // Has a time from the start, so that a result without a first probe still subtracts a real clock
  // reading.
  int64_t askedAt = Clock::SteadyMs();
};

// In whole characters. PLAYER_EXTRA_INFO_MSG tells the table the full name.
std::string ShortNameOf(const Account& account) {
  constexpr size_t kBytes = 16;
  // Characters differ in length, so one is dropped at a time until the rest fits: six of three
  // bytes each are 18 bytes, and five make 15.
  std::string name = account.nickName;
  while (name.size() > kBytes) name = str::Sub(name, 0, str::Length(name) - 1);
  return name;
}

// The record carries gold in two halves of 32 bits: 5,000,000,000 goes out as high 1 and low
// 705,032,704. Table 0 stands for a player who has no table.
PlayerInfoResExtraDef Describe(const Player& player) {
  const Account& account = player.account;
  return {.iUserID = account.id,
          .szNickName = ShortNameOf(account),
          .iMoneyHigh = static_cast<uint32_t>(account.gold >> 32),
          .iMoneyLow = static_cast<uint32_t>(account.gold),
          .cTableNum = static_cast<int8_t>(player.table ? player.table->number : 0),
          .cTableNumExtra = static_cast<int8_t>(player.seat),
          .cIfReady = player.ready,
          .iIntegral = account.gems};
}

// The first test that fails gives the answer, so their order decides what the client is told.
// Nothing is changed here; Authenticate acts on the verdict.
AuthenResBaseDef::Result Judge(Room& room, const AuthenReqDef& request) {
  const Account* account = room.server.ledger.Find(request.iUserID);
  if (!account) return kNoSuchUser;
  if (!room.server.ledger.IsToken(*account, request.szUserToken)) return kWrongToken;
  // Else the gold that a card game may yet cost could be shot away first.
  if (CardGame::HolderOf(room.server, account->id)) return kHeldInAnotherRoom;
  // MayEnter turns the too rich away as well, so they must be sorted out before it, or they would
  // be told that they are too poor.
  if (IsTooRich(*account, room.type)) return kTooRich;
  if (!MayEnter(*account, room.type)) return kTooPoor;
  const bool full = room.PlayerCount() >= Room::kTables * Table::kSeats;
  // A full room still takes back someone who is in it, since Authenticate kicks the old player out
  // before it admits the new one.
  return full && !room.FindPlayer(account->id) ? kRoomIsFull : kAdmitted;
}

// Goes to the whole table and not just to the newcomer, so that all hold the same list.
void SendRoster(Table& table) {
  std::vector<PlayerInfoResExtraDef> roster;
  for (const Player* player : table.Players()) roster.push_back(Describe(*player));
  table.Send(FactoryMessage::PLAYER_INFO_NOTICE_MSG,
             PlayerInfoNoticeDef{.cPlayerNum = static_cast<uint8_t>(roster.size())}, roster);
  for (const Player* player : table.Players()) {
    table.Send(ZQ_GameMsgType::PLAYER_EXTRA_INFO_MSG,
               PlayerExtraInfoMsg{.cPos = player->seat, .szNickName2 = player->account.nickName});
  }
}

void Escape(Player& player) {
  if (player.table) player.table->Unseat(player);
}

// Each refusal comes before Escape, so a player who is turned away keeps the seat they had.
SitDownResDef::Result TakeSeat(Player& player, int wanted) {
  Table* table = wanted == kAnyTable ? player.room.FindFreeSeat() : player.room.OpenTable(wanted);
  if (!table) return wanted == kAnyTable ? kNoSeatLeft : kNoSuchTable;
  // The VIP tables are those with the lowest numbers: if there are 2, they are tables 1 and 2. A
  // table picked by FindFreeSeat is tested too.
  if (table->number <= player.room.VipTables() && VipLevel(player.account) < Room::kLeastVipLevel) return kOnlyForVips;
  // A full table is no obstacle to one who already sits there, as Escape frees that very seat.
  if (table->IsFull() && table != player.table) return kTableIsFull;
  // Must come before Seat, which overwrites the player's table and seat; the old table would
  // otherwise keep a pointer to the player.
  Escape(player);
  table->Seat(player);
  return kSeated;
}

void SitDown(Player& player, const SitDownReqDef& request) {
  const SitDownResDef::Result result = TakeSeat(player, request.iTableNum);
  if (result != kSeated) return player.Send(FactoryMessage::SITDOWN_RES_MSG, SitDownResDef{.cResult = result});
  // The client learns its own seat before the roster that lists it, and the features come last,
  // when both have been sent.
  player.Send(FactoryMessage::SITDOWN_RES_MSG, SitDownResDef{.cResult = result,
                                                             .iTableNum = player.table->number,
                                                             .cTableNumExtra = static_cast<int8_t>(player.seat),
                                                             .cRoomNum = 1});
  SendRoster(*player.table);
  RoomHooks::Raise(&RoomHooks::Row::seated, player);
}

void Ready(Player& player) {
  if (!player.table) return;
  // Seat resets this, so a player who changes the table has to report ready again.
  player.ready = true;
  player.table->Send(FactoryMessage::READY_NOTICE_MSG,
                     ReadyNoticeDef{.cTableNumExtra = static_cast<int8_t>(player.seat)});
}

// The client's first probe is timed and echoed, and its next message closes the circle, so the
// delay is that of a whole round trip. Sent at 1000 and answered at 1045, it is announced to the
// table as 45.
void MeasureDelay(Player& player, const TestNetMsgDef& probe) {
  int64_t& askedAt = player.Get<Probe>().askedAt;
  if (probe.cType == DelayProbe::kFirst) {
    askedAt = Clock::SteadyMs();
    player.Send(FactoryMessage::TEST_NET_MSG, probe);
  } else if (player.table) {
    player.table->Send(FactoryMessage::TEST_NET_MSG,
                       TestNetMsgDef{.cType = DelayProbe::kResult,
                                     .iDelayTime = static_cast<uint32_t>(Clock::SteadyMs() - askedAt),
                                     .cTableNumExtra = static_cast<int8_t>(player.seat)});
  }
}

// Any byte keeps a link alive.
void KeepAlive(Player&) {}

const RoomHandlers kHandlers = {
    {FactoryMessage::SITDOWN_REQ_MSG, SitDown},  {FactoryMessage::READY_REQ_MSG, Ready},
    {FactoryMessage::ESCAPE_REQ_MSG, Escape},    {FactoryMessage::TEST_NET_MSG, MeasureDelay},
    {FactoryMessage::KEEP_ALIVE_MSG, KeepAlive},
};

}  // namespace

Player* Authenticate(Room& room, Link& link, const AuthenReqDef& request) {
  AuthenResBaseDef reply{.cResult = Judge(room, request),
                         .iServerID = room.id,
                         .iServerTime = static_cast<int32_t>(Clock::WallMs() / 1000)};
  if (reply.cResult == kHeldInAnotherRoom) {
    // Judge has just found this holder, and nothing has run in between, so there is one to ask.
    reply.iCenterServerID = CardGame::HolderOf(room.server, request.iUserID)->listing.id;  // the lobby leads there
  }
  if (reply.cResult != kAdmitted) {
    // No player exists yet, so the refusal goes out on the bare link.
    link.Send(FactoryMessage::AUTHEN_RES_MSG, reply);
    return nullptr;
  }
  // An earlier session of the account has to end before Admit starts the new one, or the account
  // would be in play twice.
  room.server.KickOut(request.iUserID);
  Player& player = room.Admit(*room.server.ledger.Find(request.iUserID), request.szUserToken, link);
  reply.szNickName = ShortNameOf(player.account);
  reply.iUserID = player.account.id;
  reply.PlayerInfo = Describe(player);
  player.Send(FactoryMessage::AUTHEN_RES_MSG, reply);
  SendRoomEntry(player);
  // Null doesn't have to mean a refusal: the player may have been admitted and be gone by the time
  // everything is sent.
  return player.IsGone() ? nullptr : &player;
}

}  // namespace localserver
