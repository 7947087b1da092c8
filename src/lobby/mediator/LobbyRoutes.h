#pragma once

#include <functional>

#include "net/Routes.h"
#include "net/Wire.h"
#include "net/records/lobby/ZQ_LbMsgType.h"

class ZQ_LbMainCommand;
class ZQ_LbMainMediator;

// The way of one reply of the web server to its handler: a method of the hub, or a function that is given the hub.
template <class Hub>
struct ReplyRoute {
  ReplyRoute(int type, void (Hub::*handle)(const Bytes&)) : key(type), run(handle) {}
  ReplyRoute(int type, void (*handle)(Hub&, const Bytes&)) : key(type), run(handle) {}
  ReplyRoute(int type, void (Hub::*handle)()) : key(type), run([handle](Hub& hub, const Bytes&) { (hub.*handle)(); }) {}

  int key;
  std::function<void(Hub&, const Bytes&)> run;
};

// A reply goes first to the command, which changes the model, and then to the mediator, which shows the change.
//   const LobbyCommandRoutes kRoutes = {{Type::FORGE_GUN, &ZQ_LbMainCommand::HandleForgeGun}};
using LobbyCommandRoutes = Routes<ReplyRoute<ZQ_LbMainCommand>>;
using LobbyMediatorRoutes = Routes<ReplyRoute<ZQ_LbMainMediator>>;
