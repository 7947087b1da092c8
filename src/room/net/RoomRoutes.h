#pragma once

#include <concepts>
#include <functional>
#include <utility>

#include "net/RecordReader.h"
#include "net/Routes.h"
#include "room/net/RoomModels.h"

class ZQ_GameUdpGunCommand;

// The base of a handler that needs the command itself; `RoomModels` is enough for others.
template <class Command>
struct RoomHandler : RoomModels {
  RoomHandler(Command& command) : RoomModels(command), command(command) {}

  Command& command;
};

// The way of one message of a room into the models. A feature writes its handlers, and lists them in a constant of its
// file, under the command that the message comes to:
//
//   struct Gifts : RoomModels {
//     void GiftGiven(const GiftResDef& reply) {
//       if (const auto player = PlayerAt(reply.cPos)) player->AddRealGold(reply.iGold);
//     }
//   };
//   const RoomRoutes<ZQ_GameUdpGunCommand> kModelRoutes = {{Type::GIFT_RES, &Gifts::GiftGiven}};
//
// A handler takes the message's first record, or its bytes. A message that is too short for that record is logged and
// dropped.
template <class Command>
struct RoomRoute {
  using Run = std::function<void(Command&, const Bytes&)>;

  RoomRoute(int type, Run handle) : key(type), run(std::move(handle)) {}

  template <class Content>
  RoomRoute(int type, void (*handle)(const Content&))
      : key(type), run([handle](Command&, const Bytes& message) { Pass<Content>(message, handle); }) {}

  template <class Content>
  RoomRoute(int type, void (Command::*handle)(const Content&))
      : key(type), run([handle](Command& command, const Bytes& message) {
          Pass<Content>(message, [&](const Content& content) { (command.*handle)(content); });
        }) {}

  // The handler is made from the command for each message.
  template <std::derived_from<RoomModels> Handler, class Content>
  RoomRoute(int type, void (Handler::*handle)(const Content&))
      : key(type), run([handle](Command& command, const Bytes& message) {
          Pass<Content>(message, [&](const Content& content) { (Handler{command}.*handle)(content); });
        }) {}

  // Adds the record to a list of the table's, for whoever shows it later.
  template <WireRecord Record>
  RoomRoute(int type, std::vector<Record> ZQ_GameTableItem::*list)
      : key(type), run([list](Command& command, const Bytes& message) {
          Pass<Record>(message, [&](const Record& record) { ((*command.tableItem()).*list).push_back(record); });
        }) {}

  int key;
  Run run;

 private:
  template <class Content, class Handle>
  static void Pass(const Bytes& message, Handle handle) {
    if constexpr (std::same_as<Content, Bytes>) {
      handle(message);
    } else if (const auto record = RecordReader(message).ReadWhole<Content>()) {
      handle(*record);
    }
  }
};

// `Command` is one of
//   ZQ_GameUdpTollGateCommand   the fish socket's tollgates, missions and levels; it hears a message first
//   ZQ_GameUdpGunCommand        all else on the fish socket
//   ZQ_GameLogicCommand         the main socket
//   ZQ_GameMainCommand          the web server's replies to what is asked inside a room
template <class Command>
using RoomRoutes = Routes<RoomRoute<Command>>;

// The union message of the fish socket is many: its second byte is the key here.
struct UnionRoute : RoomRoute<ZQ_GameUdpGunCommand> {
  using RoomRoute::RoomRoute;
};
using UnionRoutes = Routes<UnionRoute>;
