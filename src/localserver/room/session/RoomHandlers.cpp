/*
 * Passes union messages on by their sub-type, and keeps the list of rows that RoomHooks constants
 * add to.
 */
#include "localserver/room/session/RoomHandlers.h"

#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

struct UnionHead {
  uint8_t cMsgType = 0;
  uint8_t cSubMsgType = 0;
};

void HandleUnion(Player& player, const UnionHead& head, RecordReader& rest) {
  // The head has already been read from the message, so its two bytes are put back in front.
  Bytes message = XConvert::ToByte(head);
  Append(message, rest.Rest());
  UnionHandlers::Handle(head.cSubMsgType, player, message);
}

const FishHandlers kHandlers = {{ZQ_GameMsgType::UDP_ZQ_UNION_MSG, HandleUnion}};

}  // namespace

RoomHooks::RoomHooks(Row row) { All().push_back(row); }

std::vector<RoomHooks::Row>& RoomHooks::All() {
  // Being local, the list exists before the first row is added, whichever file's constants are
  // built first.
  static std::vector<Row> all;
  return all;
}

}  // namespace localserver
