#pragma once

#include <optional>

#include "engine/core/Value.h"
#include "net/RecordReader.h"

struct LogicShotInfo;

// How the HUD reads its messages. One that is cut, or of another shape, reads as nothing and is ignored.
namespace hud_messages {

template <class Record>
std::optional<Record> Decode(const Bytes& message) {
  return RecordReader::Quiet(message).TryRead<Record>();
}

// The entries of a list or of a script's table; none for anything else.
Value::List Entries(const Value& content);
// The same, but none unless they begin with so many integers.
Value::List Integers(const Value& content, size_t count);

// What a shot takes off a money label, rounded as the seat's model rounds it.
int64_t CostOf(const LogicShotInfo& shot, int bet);

}  // namespace hud_messages
