/*
 * Answers whether functions and small games are open, and what a game or room costs. Functions are
 * bits in two masks, one of the build and one of the server. Games are looked up in gameIds, a
 * flat list of id, state and price, and their state is then checked against the server lists of
 * ConfigManager. A room uses the same list under a combined key, so the one-argument methods
 * accept both plain ids and room keys.
 */
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"

using global_data::FindBy;

namespace {

// A room of a game is listed under the game's id times 100 plus its room type.
constexpr int kRoomsPerGame = 100;
// Plain game ids must stay below this, or getSmallGameState takes them for room keys.
constexpr int kFirstRoomKey = 10000;

// Game 500 with room type 3 gives 50003; dividing by 100 gives 500 back, which needs room types
// below 100.
int RoomKey(int gameId, int roomType) { return gameId * kRoomsPerGame + roomType; }

// The & 31 keeps the shift within the width of an int.
bool HasBit(int mask, FUNC_TYPE_OPEN func) { return (mask >> (static_cast<int>(func) & 31) & 1) != 0; }

struct Listing {
  int state = kSmallGameClosed;
  int price = 0;
};

Listing ListingOf(int gameId) {
  const std::vector<int>& triples = ZQ_GlobalData::gameIds;
  // A cut triple at the end is ignored, and of two triples with the same id the first counts. An
  // id that isn't listed gets the default: closed, price 0.
  for (size_t i = 0; i + 3 <= triples.size(); i += 3) {
    if (triples[i] == gameId) return {triples[i + 1], triples[i + 2]};
  }
  return {};
}

using Server = std::shared_ptr<FishLobbyInfoDef>;

const ConfigManager::ServerLists& ServersByGame() {
  // Static, because a reference to it is returned while there is no ConfigManager.
  static const ConfigManager::ServerLists kNone;
  const ConfigManager* config = ConfigManager::Instance();
  return config ? config->m_mapSmallGameInfo : kNone;
}

bool IsEnabled(const Server& server) { return server->sChecked == 1; }

}  // namespace

bool ZQ_GlobalData::checkIsAppOpen(FUNC_TYPE_OPEN func) {
  REPLACEABLE(func);
  return HasBit(isAppFuncOpen, func);
}

bool ZQ_GlobalData::checkIsServerOpen(FUNC_TYPE_OPEN func) {
  REPLACEABLE(func);
  return HasBit(m_iFuncOpenStatus, func);
}

bool ZQ_GlobalData::checkIsOpen(FUNC_TYPE_OPEN func) {
  REPLACEABLE(func);
  return checkIsAppOpen(func) && checkIsServerOpen(func);
}

// Gives 0 if the server offers neither match function, -1 if the build has at least one of them
// too, and 1 if only the server does. The two sides need not agree on the same one.
int ZQ_GlobalData::checkIsNeedArena() {
  REPLACEABLE();
  if (!checkIsServerOpen(FUNC_TYPE_OPEN::ALL_MATCH) && !checkIsServerOpen(FUNC_TYPE_OPEN::MATCH)) return 0;
  return checkIsAppOpen(FUNC_TYPE_OPEN::ALL_MATCH) || checkIsAppOpen(FUNC_TYPE_OPEN::MATCH) ? -1 : 1;
}

SmallGameInfo* ZQ_GlobalData::getSmallGameInfoById(int gameId) {
  REPLACEABLE(gameId);
  return FindBy(m_listSmallGameInfo, &SmallGameInfo::iGameId, gameId);
}

SmallGameInfo* ZQ_GlobalData::getSmallGameInfoByName(const std::string& name) {
  REPLACEABLE(name);
  return FindBy(m_listSmallGameInfo, &SmallGameInfo::szGamePackage, name);
}

SmallGameNameInfo* ZQ_GlobalData::getSmallGameNameInfoById(int gameId) {
  REPLACEABLE(gameId);
  return FindBy(m_listSmallGameNameInfo, &SmallGameNameInfo::iGameId, gameId);
}

int ZQ_GlobalData::GetCurrentGameId() {
  REPLACEABLE();
  Log::Info("GetCurrentGameId");
  const SmallGameInfo* game = getSmallGameInfoByName(GetSceneName());
  // A scene named after a game's package decides; in other scenes the stored id is used.
  return game ? game->iGameId : g_iGameId;
}

int ZQ_GlobalData::getSmallGameIdFromCenterServerId(int centerServerId) {
  REPLACEABLE(centerServerId);
  const auto isWanted = [&](const Server& server) { return server->iServerId == centerServerId; };
  for (const auto& [gameId, servers] : ServersByGame()) {
    if (std::ranges::any_of(servers, isWanted)) return gameId;
  }
  return 0;
}

int ZQ_GlobalData::getSmallGameState(int gameId) {
  REPLACEABLE(gameId);
  // The game's own record is found by its plain id, while the listing below is looked up by the
  // full key.
  const SmallGameInfo* game = getSmallGameInfoById(gameId < kFirstRoomKey ? gameId : gameId / kRoomsPerGame);
  if (!game || game->iGameState == 0) return kSmallGameClosed;
  const int state = ListingOf(gameId).state;
  // The server lists are keyed by plain game id, so for a room key the listed state is the answer
  // here; the overload with a room type checks the servers itself.
  if (state == kSmallGameClosed || gameId > kFirstRoomKey) return state;
  if (!ServersByGame().contains(gameId)) return kSmallGameUnlisted;
  return std::ranges::any_of(ServersByGame().at(gameId), IsEnabled) ? kSmallGameOpen : kSmallGameNoServer;
}

int ZQ_GlobalData::getSmallGameState(int gameId, int roomType) {
  REPLACEABLE(gameId, roomType);
  const int state = getSmallGameState(RoomKey(gameId, roomType));
  // A state other than open is handed on before any server is looked at. An open room still needs
  // an enabled server with its own room type.
  if (state != kSmallGameOpen) return state;
  if (!ServersByGame().contains(gameId)) return kSmallGameNoServer;
  const auto serves = [&](const Server& server) { return server->iRoomId == roomType && IsEnabled(server); };
  return std::ranges::any_of(ServersByGame().at(gameId), serves) ? kSmallGameOpen : kSmallGameNoServer;
}

int ZQ_GlobalData::getSmallGameNeedMoney(int gameId) {
  REPLACEABLE(gameId);
  return ListingOf(gameId).price;
}

int ZQ_GlobalData::getSmallGameNeedMoney(int gameId, int roomType) {
  REPLACEABLE(gameId, roomType);
  return getSmallGameNeedMoney(RoomKey(gameId, roomType));
}
