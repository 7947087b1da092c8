#pragma once

#include <concepts>
#include <functional>
#include <map>
#include <string>
#include <type_traits>
#include <utility>

#include "engine/core/Value.h"

// What a receiver does on an inside message: it calls a method of its own or of one of its parts, or a function.
//   static const InsideHandlers<ZQ_GunMediator> kHandlers = {
//       {NEWER_FIRE, &ZQ_GunMediator::Fire},
//       {PAUSE_SHOT, {&ZQ_GunMediator::m_gunContain, &ZQ_GunContain::PauseSelfShot}},
//       {ATUO_FIRE, [](ZQ_GunMediator& self, const Value& on) { … }}};
// A method's one parameter stands for the content, and several for the first entries of a list. A list that has fewer
// is ignored.
template <class Receiver>
class InsideHandler {
 public:
  template <std::invocable<Receiver&, const Value&> Handle>
  InsideHandler(Handle handle) : run_(handle) {}

  template <class... Content>
  InsideHandler(void (Receiver::*method)(Content...))
      : run_([method](Receiver& receiver, const Value& content) { Call(receiver, method, content); }) {}

  template <class Pointer, class Part, class... Content>
  InsideHandler(Pointer Receiver::*part, void (Part::*method)(Content...))
      : run_([part, method](Receiver& receiver, const Value& content) { Call(*(receiver.*part), method, content); }) {}

  void operator()(Receiver& receiver, const Value& content) const { run_(receiver, content); }

 private:
  template <class Target, class... Content>
  static void Call(Target& target, void (Target::*method)(Content...), const Value& content) {
    if constexpr (sizeof...(Content) <= 1) {
      (target.*method)(content.As<std::decay_t<Content>>()...);
    } else if (content.GetKind() == Value::Kind::List && content.Items().size() >= sizeof...(Content)) {
      [&]<size_t... index>(std::index_sequence<index...>) {
        (target.*method)(content[index].template As<std::decay_t<Content>>()...);
      }(std::index_sequence_for<Content...>());
    }
  }

  std::function<void(Receiver&, const Value&)> run_;
};

template <class Receiver>
using InsideHandlers = std::map<std::string, InsideHandler<Receiver>>;

// Does nothing on a message that has no handler.
template <class Receiver>
void HandleInside(const InsideHandlers<Receiver>& handlers, Receiver& receiver, const std::string& name,
                  const Value& content) {
  const auto handler = handlers.find(name);
  if (handler != handlers.end()) handler->second(receiver, content);
}
