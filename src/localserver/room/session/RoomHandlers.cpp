#include "localserver/room/session/RoomHandlers.h"

#include "engine/core/Log.h"

namespace localserver {

namespace {

std::vector<RoomHooks::Row>& AllHooks() {
  static std::vector<RoomHooks::Row> all;
  return all;
}

}  // namespace

RoomHooks::RoomHooks(Row row) { AllHooks().push_back(row); }

void RoomHooks::Raise(Hook Row::*step, Player& player) {
  for (const Row& row : AllHooks()) {
    if (row.*step) Guarded("a hook of the local server", [&] { (row.*step)(player); });
  }
}

}  // namespace localserver
