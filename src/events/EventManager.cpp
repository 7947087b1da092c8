/*
 * Finds or makes the record for an event name and passes the work on to it. Each `Dispatch` packs
 * its values into a span for `Raise`, which runs the listeners before it returns. Records come
 * from `DataFactory` and go back to it when a removal leaves them empty.
 */
#include "events/EventManager.h"

#include "data/DataFactory.h"

namespace Kelvaro::Events {

void EventManager::AddListener(const std::string& eventType, LooseCallback callback, const ListenerTag& tag) {
  if (EventListenerData* record = _GetEvent(eventType)) record->AddListener(std::move(callback), tag);
}

void EventManager::AddListener(const std::string& eventType, const ScriptListener& callback, const ListenerTag& tag) {
  AddListener(eventType, LooseCallback(callback), tag);
}

void EventManager::RemoveListener(const std::string& eventType, const LooseCallback& callback) {
  EventListenerData* record = _GetEvent(eventType);
  if (!record) return;
  record->RemoveListener(callback);
  // A record in the middle of a dispatch must stay, since its `Invoke` is still running. If its
  // only listener removes itself while being called, the record remains until a later
  // `RemoveListener` for that name finds it empty.
  if (record->count() == 0 && !record->IsInvoking()) DataFactory::Release(_eventDict.extract(eventType).mapped());
}

void EventManager::RemoveListener(const std::string& eventType, const ScriptListener& callback) {
  RemoveListener(eventType, LooseCallback(callback));
}

void EventManager::RemoveListenerByTag(const std::string& eventType, const ListenerTag& tag) {
  // Looks the name up without making a record. One that is emptied here stays in the table.
  if (const auto found = _eventDict.find(eventType); found != _eventDict.end()) found->second->RemoveByTag(tag);
}

void EventManager::RemoveListenerByTag(const ListenerTag& tag) {
  for (const auto& [name, record] : _eventDict) record->RemoveByTag(tag);
}

int EventManager::GetListenerCount(const std::string& eventType) {
  const EventListenerData* record = _GetEvent(eventType);
  // Asking about an unknown name gives 0, but leaves an empty record behind.
  return record ? record->count() : 0;
}

void EventManager::Dispatch(const std::string& eventType) { Raise(eventType, {}); }

// Views the parameter in place without copying it, which works because the span is used only
// during this call.
void EventManager::Dispatch(const std::string& eventType, const Value& param1) { Raise(eventType, {&param1, 1}); }

void EventManager::Dispatch(const std::string& eventType, const Value& param1, const Value& param2) {
  Raise(eventType, std::array{param1, param2});
}

void EventManager::Dispatch(const std::string& eventType, const Value& param1, const Value& param2,
                            const Value& param3) {
  Raise(eventType, std::array{param1, param2, param3});
}

void EventManager::Raise(const std::string& eventType, std::span<const Value> values) {
  if (EventListenerData* record = _GetEvent(eventType)) record->Invoke(values);
}

EventListenerData* EventManager::_GetEvent(const std::string& eventType) {
  if (eventType.empty()) return nullptr;
  std::shared_ptr<EventListenerData>& record = _eventDict[eventType];
  if (!record) record = DataFactory::Get<EventListenerData>();
  // The pointer outlives a growing table, because the record itself stands outside it; a listener
  // may thus add new names during a dispatch.
  return record.get();
}

}  // namespace Kelvaro::Events
