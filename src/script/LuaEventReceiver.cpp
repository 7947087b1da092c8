/*
 * Keeps a table of event names with their Lua reactions and runs the matching one when a timeline
 * marker arrives. Names and reactions stand in two lists where one index means one entry, so
 * adding and removing must touch both. Lookup is a linear search by name, and an entry without a
 * name can be reached only by its index.
 */
#include "script/LuaEventReceiver.h"

void LuaEventReceiver::OnNotify(TimelinePlayer& origin, const TimelineMarker& marker) {
  // Markers of another kind give null here and are passed over, as are names that nobody
  // registered.
  const auto* emitter = dynamic_cast<const LuaEventEmitter*>(&marker);
  const int index = emitter ? IndexOf(emitter->eventName) : -1;
  if (index < 0) return;
  // Registration accepts a null reaction, hence the test. The local pointer keeps the reaction
  // alive if its own scripts remove the entry.
  if (const std::shared_ptr<LuaEvent> reaction = GetReactionAtIndex(index)) reaction->Invoke();
}

void LuaEventReceiver::AddReaction(const std::string& eventName, std::shared_ptr<LuaEvent> reaction,
                                   bool isBindReceiver, bool isBindEmitter) {
  if (eventName.empty()) throw std::invalid_argument("eventName");
  // A second entry of the same name would never run, since IndexOf stops at the first.
  if (IndexOf(eventName) >= 0) {
    throw std::runtime_error(fmt::format("事件({})已经在该Receiver({})中注册过！", eventName, Name()));
  }
  Append({eventName, isBindReceiver, isBindEmitter}, std::move(reaction));
}

int LuaEventReceiver::AddEmptyReaction(std::shared_ptr<LuaEvent> reaction, bool isBindReceiver, bool isBindEmitter) {
  Append({"", isBindReceiver, isBindEmitter}, std::move(reaction));
  // With neither flag set nothing was appended, and this is the previous last place, or -1 for an
  // empty table.
  return std::ssize(mEventDic.eventReactions) - 1;
}

void LuaEventReceiver::Remove(const std::string& eventName) {
  const int index = IndexOf(eventName);
  if (index < 0)
    throw std::runtime_error(fmt::format("事件({})，在Receiver({})上未注册！移除失败！", eventName, Name()));
  RemoveAtIndex(index);
}

std::vector<std::string> LuaEventReceiver::GetRegisteredEvent() const {
  std::vector<std::string> names;
  // Nameless entries are listed as empty strings, so a position here is also the entry's index.
  for (const EventNameStruct& entry : mEventDic.eventNameList) names.push_back(entry.EventName);
  return names;
}

void LuaEventReceiver::ChangeEventNameAtIndex(int idx, const std::string& eventName) {
  std::string& name = mEventDic.eventNameList.at(idx).EventName;
  if (name == eventName) return;
  // Looked up before the assignment, or the entry would find its own new name. The empty name is
  // never taken, so a name can be cleared.
  const bool taken = IndexOf(eventName) >= 0;
  if (name.empty() || !taken) name = eventName;
  if (taken) throw std::runtime_error(fmt::format("该事件已经在该Receiver({})上注册过了!", Name()));
}

void LuaEventReceiver::ChangeReactionAtIndex(int idx, std::shared_ptr<LuaEvent> reaction) {
  if (!reaction) throw std::invalid_argument("reaction");
  mEventDic.eventReactions.at(idx) = std::move(reaction);
}

void LuaEventReceiver::RemoveAtIndex(int idx) {
  auto& [names, reactions] = mEventDic;
  // Checked against both lists before either is changed, so that a bad index can't put them out of
  // step; a negative one becomes huge and fails too.
  if (size_t(idx) >= std::min(names.size(), reactions.size())) throw std::out_of_range("idx");
  names.erase(names.begin() + idx);
  reactions.erase(reactions.begin() + idx);
}

int LuaEventReceiver::IndexOf(const std::string& eventName) const {
  const std::vector<EventNameStruct>& names = mEventDic.eventNameList;
  const auto found =
      std::find_if(names.begin(), names.end(), [&](const auto& own) { return own.EventName == eventName; });
  return eventName.empty() || found == names.end() ? -1 : found - names.begin();
}

void LuaEventReceiver::Append(EventNameStruct name, std::shared_ptr<LuaEvent> reaction) {
  // The refusal is only logged, so AddReaction returns normally without having added anything.
  if (!name.BindReceiver && !name.BindEmitter) return Log::Error("添加事件时一定要绑定Receiver和Emitter的其中一个！");
  mEventDic.eventNameList.push_back(std::move(name));
  mEventDic.eventReactions.push_back(std::move(reaction));
}

std::vector<std::string> LuaEventReceiver::NamesWhere(bool EventNameStruct::*flag, bool value) const {
  std::vector<std::string> names;
  for (const EventNameStruct& entry : mEventDic.eventNameList) {
    // The result skips entries, so its positions are no indexes into the table: if only entry 2
    // matches, its name comes at 0.
    if (entry.*flag == value) names.push_back(entry.EventName);
  }
  return names;
}
