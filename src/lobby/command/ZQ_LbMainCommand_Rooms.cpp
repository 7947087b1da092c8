/*
 * Turns the server's room lists into tables of servers in ConfigManager and opens the socket for
 * the room list of one of them. Each reply is read into RoomLists, joined into flat entries and,
 * for the fishing rooms, swapped in by ReplaceRoomServers, grouped by sIfFreeRoom.
 * ConnectRoomServer then picks its server from that table, so the table has to be filled first.
 * Small games go through the same join but have a table of their own, keyed by game ID.
 */
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/Ticks.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/core/MergeSort.h"
#include "engine/draw/Camera.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/home/RoomChooser.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_LbRoomCommand.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/records/lobby/RoomListRecords.h"
#include "net/records/lobby/ServerRecords.h"
#include "net/records/room/FishSocketStages.h"

using namespace lobby_command;

namespace {

constexpr int kAnyRoomType = -1;

// Three replies carry these lists, each in an order of its own.
struct RoomLists {
  std::vector<SingleRoomsDef> kinds;
  // Links the other two lists: iRoomTypeId points to a kind's iRoomId, and iServerId to a server.
  std::vector<SingleRoomOnlineDef> occupancy;
  std::vector<SingleServersIPDef> servers;
};

FishLobbyInfoDef EntryOf(const SingleRoomsDef& kind, const SingleRoomOnlineDef& online,
                         const SingleServersIPDef& server) {
  FishLobbyInfoDef entry{.iServerId = server.iServerId,
                         .szServerIp = server.szServerIp.Get(),
                         .iServerPort = server.iServerPort,
                         .szIntranetIp = server.szIntranetIp.Get(),
                         .iIntranetPort = server.iIntranetPort,
                         .iRoomId = kind.iRoomId,
                         .iMinMoneyLimit = kind.iMoneyLimit,
                         .iMaxMoneyLimit = kind.iMaxMoneyLimit,
                         .sChecked = static_cast<int16_t>(kind.iChecked),
                         .sIfFreeRoom = static_cast<int16_t>(kind.iIfFreeRoom),
                         .iBasePoint = kind.iBasePoint,
                         .iBegineTime = online.iBegineTime,
                         .iEndTime = online.iEndTime,
                         .sRoomOnLineNum = static_cast<int16_t>(online.iRoomOnLineNum)};
  // The length is that of the entry's own array, so the record's must be at least as long.
  std::copy_n(kind.szVipType.begin(), entry.szVipType.size(), entry.szVipType.begin());
  return entry;
}

// An entry for each offered kind of room on each server that hosts it.
std::vector<FishLobbyInfoDef> Join(const RoomLists& lists) {
  std::vector<FishLobbyInfoDef> entries;
  for (const SingleRoomsDef& kind : lists.kinds) {
    for (const SingleRoomOnlineDef& online : lists.occupancy) {
      // A kind with iChecked at 0 or below isn't offered. If kind 7 has records for servers 1 and
      // 2, it gives two entries; a record whose server isn't in the list gives none.
      if (kind.iChecked <= 0 || online.iRoomTypeId != kind.iRoomId) continue;
      for (const SingleServersIPDef& server : lists.servers) {
        if (server.iServerId == online.iServerId) entries.push_back(EntryOf(kind, online, server));
      }
    }
  }
  return entries;
}

void NoteMatchServer(const FishLobbyInfoDef& entry) {
  // A tuple of references, so the assignments below copy straight from the entry into the globals.
  // With several entries of one match type the last one stands.
  const auto address = std::tie(entry.szServerIp, entry.iServerPort, entry.szIntranetIp, entry.iIntranetPort);
  if (entry.sIfFreeRoom == ROOM_FREE_MATCH) {
    std::tie(Global::g_szFreeMatchIP, Global::g_iFreeMatchPort, Global::g_szFreeMatchIntranetIp,
             Global::g_iFreeMatchIntranetPort) = address;
  } else if (entry.sIfFreeRoom == ROOM_MATCH) {
    std::tie(Global::g_szMatchIp, Global::g_iMatchPort, Global::g_szMatchIntranetIp, Global::g_iMatchIntranetPort) =
        address;
  }
}

// The callers return right after this, before ReplaceRoomServers, so the server table is left as
// it was.
void OnRoomListRefused() {
  Log::Error("获取房间列表验证失败！");
  ZQ_LbCommMethod::QuitLobby();
}

// A list of that age is fetched again at the first choice of a room.
DateTime Yesterday() { return DateTime::Local(Clock::WallMs() - kSecondsADay * 1000); }

ConfigManager::ServerLists& CurrentServers() { return ConfigManager::Instance()->m_mapFishLobbyInfo; }

DispatcherInitInfo RoomListSocketOf(const FishLobbyInfoDef& server) {
  DispatcherInitInfo socket;
  // CloseRoomListSocket finds the socket again by this key.
  socket.m_dispatcherKey = ZQ_LBGlobalParam::m_strRoomListKey;
  socket.m_strIp = server.szServerIp;
  socket.m_iPort = RoomListPort(server.iServerPort);
  socket.m_strIntranetIp = server.szIntranetIp;
  socket.m_iIntranetPort = RoomListPort(server.iIntranetPort);
  socket.m_strProxyIp = Global::g_szProxyIp;
  socket.m_iProxyPort = Global::g_iProxyPort;
  // Each socket gets a decoder object of its own, so none is shared between an old link and a new
  // one.
  socket.m_aesDec = std::make_shared<ZQ_FishAesDec>();
  return socket;
}

void CloseRoomListSocket(GameObject& host) {
  for (const Ref<SimpleMsgDispatchCenter>& center : host.GetAll<SimpleMsgDispatchCenter>()) {
    // The host may carry other sockets too; those with a different key keep running.
    if (center->m_dispatcherInitInfo.m_dispatcherKey == ZQ_LBGlobalParam::m_strRoomListKey) center->Retire();
  }
}

const LobbyCommandRoutes kRoutes = {
    {ZQ_LbMsgType::GET_ROOM_LIST_INFO, &ZQ_LbMainCommand::HandleGetRoomListInfoRes},
    {ZQ_LbMsgType::ON_UPDATE_SMALL_GAME_INFO, &ZQ_LbMainCommand::HandleOnUpdateSmallGameInfo},
};

}  // namespace

void ZQ_LbMainCommand::HandleGetServiceInfoRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  RoomLists lists{.kinds = block.List<SingleRoomsDef>()};
  if (lists.kinds.empty()) return OnRoomListRefused();
  // Set before the other two lists are read, so the stamp is old even if they fail and the former
  // servers stay.
  Player().m_dtGetRoomList = Yesterday();
  // In this reply the kinds come first, then the occupancy, then the servers. The other two
  // replies start with the servers.
  lists.occupancy = block.List<SingleRoomOnlineDef>();
  lists.servers = block.List<SingleServersIPDef>();
  // A broken read keeps the former table instead of replacing it with half a list.
  if (!block.Failed()) ReplaceRoomServers(Join(lists));
}

void ZQ_LbMainCommand::HandleGetRoomListInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  Log::Info("HandleGetRoomListInfoRes");
  int offset = 0;
  const auto head = SuccessOf<RoomListInfoResDef>(pMsg, offset);
  if (!head) return OnRoomListRefused();
  BlockReader block(pMsg, offset);
  RoomLists lists;
  // The three lengths stand in the head, unlike in HandleGetServiceInfoRes, where no head is read.
  lists.servers = block.ReadList<SingleServersIPDef>(head->iSingleServersIPNum);
  lists.kinds = block.ReadList<SingleRoomsDef>(head->iSingleRoomsNum);
  lists.occupancy = block.ReadList<SingleRoomOnlineDef>(head->iSingleRoomOnlineNum);
  if (block.Failed()) return OnRoomListRefused();

  // Read after the check for failure, so a reply without usable VIP limits still counts. Entries
  // that find no limits keep the values Join gave them.
  auto vipLimits = block.List<SingleRoomOnlineExtandDef>();
  std::vector<FishLobbyInfoDef> entries = Join(lists);
  for (FishLobbyInfoDef& entry : entries) {
    if (const auto* limits = global_data::FindBy(vipLimits, &SingleRoomOnlineExtandDef::iServerId, entry.iServerId)) {
      entry.iVipLimit = limits->iVipLimit;
      entry.iVipSeatNum = limits->iVipSeatNum;
    }
  }
  // Before the authentication reply the list is stamped as a day old; after it, as fresh.
  Player().m_dtGetRoomList = ZQ_LBGlobalParam::m_bCallAuthenRes ? Clock::LocalNow() : Yesterday();
  ReplaceRoomServers(entries);
  // Zero leaves the room type to the chosen server's own iRoomId.
  if (ZQ_LBGlobalParam::m_bCallAuthenRes) ConnectRoomServer(0);
}

void ZQ_LbMainCommand::ReplaceRoomServers(const std::vector<FishLobbyInfoDef>& servers) {
  // Must come before the clearing, because it moves the servers of the choose-room types to
  // m_mapFishLobbyChooseInfo. Sorting waits until all entries are in.
  CheckChooseRoom();
  CurrentServers().clear();
  for (const FishLobbyInfoDef& server : servers) {
    NoteMatchServer(server);
    AddFishLobbyInfo(server);
  }
  SortChooseRoom();
}

void ZQ_LbMainCommand::CheckChooseRoom() {
  REPLACEABLE(this);
  for (const int type : ZQ_RoomProfiles::GetChooseRoomTypes(kAnyRoomType)) {
    // A type without servers is skipped, so what was put aside for it earlier remains.
    if (!CurrentServers().contains(type)) continue;
    ConfigManager::Instance()->m_mapFishLobbyChooseInfo[type] = std::move(CurrentServers().at(type));
    CurrentServers().erase(type);
  }
}

void ZQ_LbMainCommand::AddFishLobbyInfo(const FishLobbyInfoDef& pInfo) {
  REPLACEABLE(this, pInfo);
  // The entry is copied, so the table doesn't depend on the caller's list. The first server of a
  // type creates that type's list.
  CurrentServers()[pInfo.sIfFreeRoom].push_back(std::make_shared<FishLobbyInfoDef>(pInfo));
}

void ZQ_LbMainCommand::SortChooseRoom() {
  REPLACEABLE(this);
  for (const int type : ZQ_RoomProfiles::GetChooseRoomTypes(kAnyRoomType)) {
    auto* servers = CurrentServers().Find(type);
    if (servers) MergeSort(*servers, [this](const auto& x, const auto& y) { return CompareServerId(*x, *y); });
  }
}

int ZQ_LbMainCommand::CompareServerId(const FishLobbyInfoDef& x, const FishLobbyInfoDef& y) {
  REPLACEABLE(this, x, y);
  // Server 3 against 5 gives -1. Equal IDs give 1, so no pair is ever reported as equal.
  return x.iServerId < y.iServerId ? -1 : 1;
}

std::shared_ptr<FishLobbyInfoDef> ZQ_LbMainCommand::GetFirstChooseRoom() {
  REPLACEABLE(this);
  const int clicked = RoomChooser::ClickedRoomType(Global::g_sceneType);
  // Asks about the classic scene whatever scene is current, and this answer overrides the clicked
  // type.
  const bool wantsDeepSea = RoomChooser::ClickedRoomType(CLASSIC_SCENE) == ROOM_ZHONGJI;
  const auto* servers = CurrentServers().Find(wantsDeepSea ? ROOM_ZHONGJI_CHOOSE : clicked);
  // For the types that SortChooseRoom handles, the front is the server with the lowest ID. The
  // result is null if the type has no servers, and callers have to check for that.
  return servers && !servers->empty() ? servers->front() : nullptr;
}

void ZQ_LbMainCommand::ConnectRoomServer(int type) {
  REPLACEABLE(this, type);
  const std::shared_ptr<FishLobbyInfoDef> server = GetFirstChooseRoom();
  const Ref<ZQ_LbMainMediator> mediator = ZQ_LbMainMediator::Instance();
  // Returns before the old socket is closed, so a running link survives if there is nothing to
  // connect to.
  if (!server || !mediator) return;
  GameObject& host = *Camera::Main()->gameObject;
  // The former room list socket is retired before the new one is added; both carry the same key,
  // so afterwards it would hit the new one too.
  CloseRoomListSocket(host);
  const Ref<SimpleMsgDispatchCenter> center = host.Add<SimpleMsgDispatchCenter>();
  center->Init(RoomListSocketOf(*server));
  const auto command = std::make_shared<ZQ_LbRoomCommand>();
  // A type of 4 is used as it is; 0 falls back to the room ID of the server.
  command->type(type != 0 ? type : server->iRoomId);
  center->AddCommand(command);
  center->AddMediator(mediator->shared_from_this());
  // Comes last, so the command and the mediator are already in place when the socket starts.
  center->StartAction(false, true);
}

void ZQ_LbMainCommand::HandleOnUpdateSmallGameInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  if (!SuccessOf<CheckHaveNext>(pMsg, offset)) return;
  // The handlers share one offset and are listed in the order of the blocks, so swapping them
  // would make each read the other's bytes.
  ReadBlocks(*this, pMsg, offset,
             {&ZQ_LbMainCommand::HandleSmallGameRes, &ZQ_LbMainCommand::HandleSmallGameServiceRes});
}

void ZQ_LbMainCommand::HandleSmallGameRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  // Renewed by an empty list too, although the known games are then kept.
  Global::SMALL_GAME_TIME_STEP = ticks::UtcSeconds();
  auto games = BlockReader(pMsg, offset).List<SmallGameInfo>();
  if (!games.empty()) Global::m_listSmallGameInfo = std::move(games);
}

void ZQ_LbMainCommand::HandleSmallGameServiceRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  // Filled aside, so the table in use isn't touched while the reply is being read.
  ConfigManager::ServerLists games;
  for (int left = block.Number(); left > 0; --left) {
    const int gameId = block.Number();
    RoomLists lists;
    lists.servers = block.List<SingleServersIPDef>();
    lists.kinds = block.List<SingleRoomsDef>();
    lists.occupancy = block.List<SingleRoomOnlineDef>();
    // Ends the loop at the first broken game. The games read in full before it are kept and still
    // replace the table below.
    if (block.Failed()) break;
    // Makes an entry even if the join finds no server for the game. A game ID that comes twice has
    // its servers appended to the same list.
    auto& servers = games[gameId];
    for (const FishLobbyInfoDef& entry : Join(lists)) servers.push_back(std::make_shared<FishLobbyInfoDef>(entry));
  }
  // If no game could be read, the former table stays.
  if (!games.empty()) ConfigManager::Instance()->m_mapSmallGameInfo = std::move(games);
}

void ZQ_LbMainCommand::HandleSmallGameNameInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  // Here an empty list does replace the known names, unlike the games in HandleSmallGameRes.
  Global::m_listSmallGameNameInfo = BlockReader(pMsg, offset).List<SmallGameNameInfo>();
}
