/*
 * Turns the content of a message into a list of values, and can insist that it begins with
 * integers.
 */
#include "room/hud/HudMessages.h"

#include "engine/lua/LuaTable.h"

namespace hud_messages {

Value::List Entries(const Value& content) {
  return content.GetKind() == Value::Kind::List ? content.Items() : LuaTable::From(content).Items();
}

Value::List Integers(const Value& content, size_t count) {
  Value::List entries = Entries(content);
  const auto isInteger = [](const Value& entry) { return entry.GetKind() == Value::Kind::Integer; };
  // The size is tested first, as begin() + count would run past the end of a shorter list.
  if (entries.size() < count || !std::all_of(entries.begin(), entries.begin() + count, isInteger)) return {};
  return entries;
}

}  // namespace hud_messages
