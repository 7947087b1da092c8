#pragma once

#include <map>

#include "localserver/room/session/Table.h"
#include "net/records/lobby/RoomListRecords.h"

namespace localserver {

class LocalServer;

// One room server: the tables of one room type, and the players who are in it.
class Room {
 public:
  static constexpr int kTables = 50;
  static constexpr int kPorts = 4;
  static constexpr int kLeastVipLevel = 1;  // at the tables that are kept for VIPs

  LocalServer& server;
  const int id;  // the server id, from 1
  const int type;
  const int port;  // of the main socket, from which the client computes the others

  Room(LocalServer& server, int id, int type, int port) : server(server), id(id), type(type), port(port) {}

  int ListPort() const { return RoomListPort(port); }
  int BulletinPort() const { return port + 1; }
  int FishPort() const { return port + 2; }

  Player& Admit(Account& account, std::string token, Link& mainLink);
  // Null when it isn't here.
  Player* FindPlayer(int userId) const;
  // Who has come in but not sat down keeps nobody out.
  int PlayerCount() const;

  // Null when there is no table of that number.
  Table* OpenTable(int number);
  int PlayersAt(int tableNumber) const;
  // How many of the first tables are kept for VIPs.
  int VipTables() const;
  // A table for anybody, with company if there is one, so that players meet; null when all are full.
  Table* FindFreeSeat();

  void AddBulletinLink(Link& link);
  void Announce(const std::string& text, int type = 0, int vipLevel = 0);

  void Tick();

 private:
  std::map<int, Table> tables_;  // those in use, by number
  std::vector<std::unique_ptr<Player>> players_;
  std::vector<Ref<Link>> bulletinLinks_;
};

}  // namespace localserver
