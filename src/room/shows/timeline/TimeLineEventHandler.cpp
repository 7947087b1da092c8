/*
 * Sends game events, found by name, when a timeline passes its markers. FindTimeMachineTrack
 * copies the SendEvent markers, so that flags and parameters can be changed without touching the
 * authored timeline. The setters and Stamp work on these copies and so have no effect before the
 * collection. OnNotify exchanges the authored marker for its copy, whose Condition builds the
 * event through reflection and dispatches it.
 */
#include "room/shows/timeline/TimeLineEventHandler.h"

#include <algorithm>

#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/ClassInfo.h"
#include "events/EventUtils.h"

namespace {

constexpr size_t kMostParameters = 4;

const MethodInfo* ConstructorOfTexts(const ClassInfo& type, size_t count) {
  const auto isText = [](const ParameterInfo& parameter) { return parameter.type->kind == TypeKind::String; };
  for (const MethodInfo& constructor : type.constructors) {
    // The number of parameters must match exactly and each must be a string; a constructor without
    // a thunk can't be called and is passed over.
    const bool fits = constructor.parameters.size() == count && std::ranges::all_of(constructor.parameters, isText);
    if (fits && constructor.thunk) return &constructor;
  }
  return nullptr;
}

// Takes the parameters by value, because the constructor is handed pointers to their texts.
std::shared_ptr<void> Construct(const ClassInfo& type, std::vector<EventParameter> parameters) {
  if (parameters.empty()) return type.MakeShared();
  const MethodInfo* constructor = ConstructorOfTexts(type, parameters.size());
  if (!constructor) throw std::invalid_argument(fmt::format("it isn't made of {} texts", parameters.size()));
  std::vector<void*> arguments;
  // The reference matters: the pointers must lead into the vector, not to a loop variable that is
  // gone after each turn.
  for (EventParameter& given : parameters) arguments.push_back(&given.parameter);
  const std::shared_ptr<std::byte[]> storage(new std::byte[type.size]);
  constructor->thunk(nullptr, arguments.data(), arguments.size(), storage.get());
  // The deleter destroys the event and holds the storage, so the bytes outlive it. Had the
  // constructor thrown, only the bytes would be freed, with no destroy.
  return {storage.get(), [storage, &type](void* event) { type.destroy(event); }};
}

}  // namespace

void SendEvent::Condition(TimeLineEventHandler*, TimelinePlayer*) const {
  // Markers with no parameters or with two to four go on; one with a single parameter sends
  // nothing.
  if (!canNotify || _eventParameters.size() == 1 || _eventParameters.size() > kMostParameters) return;
  Guarded("the timeline event " + EventName, [&] {
    const ClassInfo* type = EventUtils::GetEventTypeByName(EventName);
    if (!type) throw std::invalid_argument("there is no such event");
    EventUtils::Dispatch(Value::Box{Construct(*type, _eventParameters), type->id});
  });
}

void TimeLineEventHandler::FindTimeMachineTrack() {
  // Emptied first, so that collecting again, or finding no timeline, leaves no old copies behind.
  EventList.clear();
  copies_.clear();
  _director = gameObject->Get<TimelinePlayer>();
  collected_ = _director ? _director->timeline : nullptr;
  if (!collected_) return;
  for (const auto& track : collected_->tracks) {
    if (!dynamic_cast<const TimeEventTrack*>(track.get())) continue;
    EventList.emplace_back();
    for (const auto& marker : track->markers) {
      const auto* authored = dynamic_cast<const SendEvent*>(marker.get());
      // The list and the map share one copy, so what is changed through EventList is what OnNotify
      // sends.
      if (authored) EventList.back().push_back(copies_[authored] = std::make_shared<SendEvent>(*authored));
    }
  }
  // Every copy starts out switched on, whatever its authored flag says.
  SetAllSentEvent(true);
}

void TimeLineEventHandler::SetAllSentEvent(bool flag) {
  for (const auto& markers : EventList) {
    for (const std::shared_ptr<SendEvent>& marker : markers) marker->SetNotify(flag);
  }
}

void TimeLineEventHandler::SetSentEvent(const std::string& name, bool flag) {
  for (const auto& markers : EventList) {
    // Only the first marker of that name in each track is switched.
    const auto first = std::ranges::find(markers, name, &SendEvent::EventName);
    if (first != markers.end()) (*first)->SetNotify(flag);
  }
}

void TimeLineEventHandler::Stamp(int fishType, int mainId, int subId) {
  const std::array identity{fishType, mainId, subId};
  for (const auto& markers : EventList) {
    for (const std::shared_ptr<SendEvent>& marker : markers) {
      // Writes as many of the three numbers as the marker has room for: 7, 12 and 3 become "7" and
      // "12" with two parameters, while a fourth parameter stays as authored.
      for (size_t i = 0; i < std::min(identity.size(), marker->EventParameters.size()); ++i) {
        marker->EventParameters[i].parameter = std::to_string(identity[i]);
      }
      // Condition reads _eventParameters, not the list written above, so this has to follow the
      // writing.
      marker->CopyParameter();
    }
  }
}

void TimeLineEventHandler::OnNotify(TimelinePlayer& origin, const TimelineMarker& marker) {
  if (const auto found = copies_.find(&marker); found != copies_.end()) {
    const std::shared_ptr<SendEvent> own = found->second;  // a listener may collect the markers anew
    own->Condition(this, &origin);
  } else if (const auto* uncollected = dynamic_cast<const SendEvent*>(&marker)) {
    // A marker that was never collected is sent as authored, without the flags and numbers set
    // here.
    uncollected->Condition(this, &origin);
  }
}
