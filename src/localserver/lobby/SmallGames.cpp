/*
 * Keeps the registered small games and describes them to the client in several replies.
 * Constructing a `SmallGame` adds its row; the login then lists prices, and the authentication
 * sends packages, servers and names. A later request repeats packages and servers. Rooms are asked
 * for anew whenever they are listed, so ports and player numbers are current. The map is sorted by
 * id, which gives the blocks the same order of games.
 */
#include "localserver/lobby/SmallGames.h"

#include "data/global/Features.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/ServerLists.h"

namespace localserver {

namespace {

// Kind 3 of game 987 becomes 98703. Kinds must stay below 100: kind 100 would give 98800, which is
// kind 0 of game 988.
constexpr int kRoomKindsAGame = 100;  // `gameIds` names a room as its game's id, followed by two digits

// Created at first use, because games register from other files in no fixed order during start-up.
std::map<int, SmallGame::Row>& AllGames() {
  static std::map<int, SmallGame::Row> all;
  return all;
}

// `gameIds` holds triples of an id, a state and a price.
void ListPrices(Caller& caller, LoginReply& reply) {
  for (const auto& [id, game] : AllGames()) {
    const std::vector<SmallGame::Room> rooms = game.rooms(caller.server);
    // A game without rooms has no price, and `min` may not be given an empty range. The blocks
    // below still name it.
    if (rooms.empty()) continue;
    reply.user.haveSmallGame = 1;
    const int leastGold = std::ranges::min(rooms, {}, &SmallGame::Room::leastGold).leastGold;
    reply.gameIds.insert(reply.gameIds.end(), {id, kSmallGameOpen, leastGold});
    for (const SmallGame::Room& room : rooms) {
      reply.gameIds.insert(reply.gameIds.end(), {id * kRoomKindsAGame + room.kind, kSmallGameOpen, room.leastGold});
    }
  }
}

void OfferInRooms(Caller&, AuthenticationReply& reply) {
  constexpr int kShownInRooms = 19;
  reply.parameters.SetSwitch(login_switches::kFirstWord, kShownInRooms, !AllGames().empty());
}

Bytes GamesBlock(Caller&) {
  std::vector<SmallGameInfo> games;
  for (const auto& [id, game] : AllGames()) {
    games.push_back({.iGameId = id, .szGamePackage = game.package, .iGameState = kSmallGameOpen});
  }
  return Counted(games);
}

Bytes NamesBlock(Caller& caller) {
  std::vector<SmallGameNameInfo> names;
  for (const auto& [id, game] : AllGames()) names.push_back({id, game.name(caller.server)});
  return Counted(names);
}

// The number of games, then for each its id and three counted lists. A game without rooms sends
// three counts of 0, so the client's reading stays in step.
Bytes ServersBlock(Caller& caller) {
  Bytes block = XConvert::ToByte(static_cast<int32_t>(AllGames().size()));
  for (const auto& [id, game] : AllGames()) {
    ServerLists lists;
    for (const SmallGame::Room& room : game.rooms(caller.server)) {
      lists.Add({.iRoomId = room.kind, .iMoneyLimit = room.leastGold}, room.serverId, room.port, room.players);
    }
    Append(block, XConvert::ToByte(id, Counted(lists.servers), Counted(lists.kinds), Counted(lists.occupancy)));
  }
  return block;
}

Bytes ListGames(Caller& caller) {
  const CheckHaveNext success;
  return XConvert::ToByte(success, Blocks::Write(caller, {Block::kSmallGames, Block::kSmallGameServers}));
}

const ArrivalHooks kHooks({.loggingIn = ListPrices, .authenticating = OfferInRooms});
const Blocks kBlocks = {
    {Block::kSmallGames, GamesBlock},
    {Block::kSmallGameServers, ServersBlock},
    {Block::kSmallGameNames, NamesBlock},
};
const LobbyHandlers kHandlers = {{ZQ_LbMsgType::ON_UPDATE_SMALL_GAME_INFO, ListGames}};

}  // namespace

SmallGame::SmallGame(Row row) {
  if (!AllGames().emplace(row.id, row).second) throw std::logic_error(fmt::format("two games have the id {}", row.id));
}

}  // namespace localserver
