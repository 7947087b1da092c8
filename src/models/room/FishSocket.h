#pragma once

#include "engine/core/Value.h"
#include "net/XConvert.h"

// The socket over which the current room is played.
namespace room {

// To the server: a record, or bytes that are put together already.
void Send(int type, const Bytes& message);
template <WireRecord Record>
void Send(int type, const Record& record) {
  Send(type, XConvert::ToByte(record));
}
// To the room's own commands and mediators, which hear it at once. Before there is a socket, nobody does.
void Raise(const std::string& name, const Value& content = {});

}  // namespace room
