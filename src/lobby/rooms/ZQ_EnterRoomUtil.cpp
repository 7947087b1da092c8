/*
 * Decides whether the local player may enter a room, and supplies the server and scene for it.
 * CheckEnterRoom compares the player's gold and bet with the room's profile and then filters its
 * servers by switch and opening hour. A caller that goes in picks one of the open servers, stores
 * it with UseServer and loads the scene from SceneOf.
 */
#include "lobby/rooms/ZQ_EnterRoomUtil.h"

#include "app/util/TimeUtil.h"
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"

namespace {

struct Means {
  int64_t gold = 0;
  int bet = 0;
};

// Lobby and room keep separate player nodes, so the one of the current place is read. It must
// exist by then.
Means MeansOfLocalPlayer() {
  if (ZQ_GlobalData::IsInLobby()) {
    const Ref<ZQ_LbPlayerNode> player = GDUtil::LobbyPlayerNode();
    return {player->m_iMoney.gold, player->m_iGunBetValue};
  }
  const Ref<ZQ_GamePlayerNode> player = GDUtil::GamePlayerNode();
  return {player->GetRealGold(), static_cast<int>(player->m_iCurMaxBetValue_Sever)};
}

// Null means that there is no config or no entry for the room. An entry without servers gives an
// empty list, which CheckEnterRoom reports with another text.
const ZQ_EnterRoomUtil::Servers* ServersOf(int roomType) {
  const ConfigManager* config = ConfigManager::Instance();
  return config ? config->m_mapFishLobbyInfo.Find(roomType) : nullptr;
}

// Reaching the maximum is enough: with a maximum of 100, a bet of 100 has outgrown the room and 99
// has not.
bool HasOutgrown(int roomType, int bet) {
  const bool isForNewcomers = roomType == ROOM_XINSHOU_DANDAN || roomType == ROOM_XINSHOU;
  return isForNewcomers && bet >= ZQ_RoomProfiles::GetMaxGunBet(roomType);
}

// The end hour itself is closed. From 22 to 6 the hours 23 and 5 are open and 6 is not. Equal
// hours never open.
bool IsOpenAt(const FishLobbyInfoDef& server, int hour) {
  const bool hasBegun = hour >= server.iBegineTime;
  const bool isBeforeEnd = hour < server.iEndTime;
  const bool crossesMidnight = server.iEndTime < server.iBegineTime;
  return crossesMidnight ? hasBegun || isBeforeEnd : hasBegun && isBeforeEnd;
}

}  // namespace

int ZQ_EnterRoomUtil::CheckEnterRoom(int iRoomType, std::string& szReason) {
  REPLACEABLE(iRoomType, szReason);
  const auto refuse = [&](int code, std::string reason) {
    szReason = std::move(reason);
    return code;
  };
  // The first failing check gives the reason, so a closed room is reported as closed even to a
  // player whose bet is too low.
  const Means means = MeansOfLocalPlayer();
  if (!ZQ_RoomProfiles::IsOpen(iRoomType)) return refuse(kUnavailable, "暂未开放，敬请期待");
  if (const int least = ZQ_RoomProfiles::GetEnterMinGunBet(iRoomType); means.bet < least) {
    return refuse(kBetTooLow, fmt::format("至少解锁{}倍炮台才可进入游戏！", ZQ_GlobalData::CLIENT_BET * least));
  }
  const Servers* servers = ServersOf(iRoomType);
  if (!servers) return refuse(kUnavailable, "无该房间信息");
  if (servers->empty()) return refuse(kUnavailable, "无空置房间");
  if (means.gold > ZQ_GlobalData::MAX_MONEY) return refuse(kAboveLimit, kTooMuchGold);
  if (HasOutgrown(iRoomType, means.bet)) return refuse(kAboveLimit, "炮台高于房间进入限制");
  return GetOpenRoom(*servers).empty() ? refuse(kUnavailable, "该房间未开放") : kMayEnter;
}

ZQ_EnterRoomUtil::Servers ZQ_EnterRoomUtil::GetOpenRoom(const Servers& pFishLobbyInfo) {
  REPLACEABLE(pFishLobbyInfo);
  const int hour = TimeUtil::serverRealTime().hour;
  Servers open;
  for (const auto& server : pFishLobbyInfo) {
    if (server && server->sChecked >= 1 && IsOpenAt(*server, hour)) open.push_back(server);
  }
  return open;
}

ZQ_EnterRoomUtil::Servers ZQ_EnterRoomUtil::OpenServersOf(int roomType) {
  const Servers* servers = ServersOf(roomType);
  return servers ? GetOpenRoom(*servers) : Servers();
}

void ZQ_EnterRoomUtil::UseServer(const FishLobbyInfoDef& server) {
  ZQ_GlobalData::m_szIp = server.szServerIp;
  ZQ_GlobalData::m_iPort = server.iServerPort;
  ZQ_GlobalData::g_szIntranetIp = server.szIntranetIp;
  ZQ_GlobalData::g_iIntranetPort = server.iIntranetPort;
}

const char* ZQ_EnterRoomUtil::SceneOf(int roomType) {
  // Asked before Is3DRoom, so the party room gets its own scene whatever that would answer.
  if (roomType == ROOM_PARTY) return kPartyRoomScene;
  return ZQ_GlobalData::Is3DRoom(roomType) ? k3DRoomScene : kFlatRoomScene;
}
