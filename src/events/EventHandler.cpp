/*
 * Maps event names to listener lists and compares signatures at run time, both when a listener is
 * added or removed and when the event is triggered. A trigger hands its argument types along with
 * the values, so that a mismatch can be described in the exception.
 */
#include "events/EventHandler.h"

#include <stdexcept>

#include "engine/core/Log.h"

namespace {

// A listener that takes three `Value` parameters is exempt from the signature checks.
bool FitsEveryEvent(const LooseCallback& listener) { return listener.Signature() == typeid(void(Value, Value, Value)); }

// Compares the given listener with those present, passing over the ones that fit every event. An
// empty list therefore accepts any signature, and the first typed listener settles it for the
// later ones.
void CheckFits(const ListenerList<LooseCallback>& listeners, const LooseCallback& given, const char* verb,
               const std::string& eventType) {
  if (FitsEveryEvent(given)) return;
  for (const LooseCallback& present : listeners.Copy()) {
    if (FitsEveryEvent(present) || present.Signature() == given.Signature()) continue;
    throw std::invalid_argument(
        fmt::format("try to {} incorrect eventtype {}. needed listener type is {}, given listener type is {}.", verb,
                    eventType, TypeName(present.Signature()), TypeName(given.Signature())));
  }
}

// The number of arguments given picks the wording; without arguments nothing is added to the
// message.
std::string DescribeMismatch(const std::type_info& needed, std::span<const std::type_info* const> types) {
  const auto given = [&](int index) { return TypeName(*types[index]); };
  switch (types.size()) {
    case 0:
      return "";
    case 1:
      return fmt::format(" Needed type {}, given p1 type {}.", TypeName(needed), given(0));
    case 2:
      return fmt::format(" Needed type{}, given p1 p2 type [{}], [type{}].", TypeName(needed), given(0), given(1));
    default:
      return fmt::format(" Needed type{}, given p1 p2 p3 type [{}], [type{}], [type{}].", TypeName(needed), given(0),
                         given(1), given(2));
  }
}

}  // namespace

void EventHandler::AddEventListener(const std::string& eventType, const LooseCallback& listener) {
  ListenerList<LooseCallback>& listeners = mEventDic[eventType];
  CheckFits(listeners, listener, "add", eventType);
  listeners.Add(listener);
}

void EventHandler::AddEventListener(const std::string& eventType, const ScriptListener& listener) {
  AddEventListener(eventType, LooseCallback(listener));
}

void EventHandler::RemoveEventListener(const std::string& eventType, const LooseCallback& listener) {
  const auto found = mEventDic.find(eventType);
  if (found == mEventDic.end()) return;
  CheckFits(found->second, listener, "remove", eventType);
  // The entry stays even when its list becomes empty, so `ContainsEvent` still answers true until
  // `CleanUp`.
  found->second.RemoveLast(listener);
}

void EventHandler::RemoveEventListener(const std::string& eventType, const ScriptListener& listener) {
  // Wraps the function anew, so finding it relies on two wrappers of the same function comparing
  // equal.
  RemoveEventListener(eventType, LooseCallback(listener));
}

void EventHandler::Trigger(const std::string& eventType, const std::type_info& signature,
                           std::span<const std::type_info* const> types, std::span<const Value> values) {
  const auto found = mEventDic.find(eventType);
  if (found == mEventDic.end()) return;
  // Walks a copy, so that listeners may add or remove others meanwhile.
  for (const LooseCallback& listener : found->second.Copy()) {
    // Types must match exactly: an int argument doesn't fit a listener that takes a float. The
    // check comes up at each listener in turn, so those before the mismatch have already been
    // called when it throws.
    if (!FitsEveryEvent(listener) && listener.Signature() != signature) {
      throw std::invalid_argument(fmt::format("triggerEvnet {} error : types of parameters are not match.{}", eventType,
                                              DescribeMismatch(listener.Signature(), types)));
    }
    Guarded(eventType, [&] { listener.Call(values); });
  }
}
