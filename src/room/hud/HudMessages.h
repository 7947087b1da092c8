#pragma once

#include <algorithm>
#include <optional>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/Value.h"

// What the handlers of the room's UI mediator share in reading their messages.
namespace hud_messages {

// The entries of a list or of a script's table; none for anything else.
Value::List Entries(const Value& content);
// The same, but none unless they begin with so many integers.
Value::List Integers(const Value& content, size_t count);

// Takes a boss's kill notice out of the table's list, so that each kill is shown once. `lack`, if given, is logged when
// the list is empty.
template <class Notice>
std::optional<Notice> TakeNotice(std::vector<Notice>& notices, int32_t Notice::*idField, int mainId, const char* lack) {
  if (notices.empty() && lack) Log::Warning("==============error=================, {}", lack);
  const auto found = std::ranges::find(notices, mainId, idField);
  if (found == notices.end()) return std::nullopt;
  const Notice notice = *found;
  notices.erase(found);
  return notice;
}

}  // namespace hud_messages
