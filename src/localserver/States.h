#pragma once

#include <memory>
#include <vector>

#include "engine/core/Log.h"

namespace localserver {

// What a theme keeps beside a table, a player or the server for as long as that lasts.
class State {
 public:
  virtual ~State() = default;
  // Every 50 ms, with none left out.
  virtual void Tick() {}
};

// One state of each class, made when it is first asked for: `table.Get<Tollgates>()`. Its constructor may take the
// owner. States tick in the order in which they were made.
template <class Owner>
class States {
 public:
  template <class T>
  T& Get() {
    for (const auto& state : states_) {
      if (auto* found = dynamic_cast<T*>(state.get())) return *found;
    }
    std::unique_ptr<T> made;
    if constexpr (std::is_constructible_v<T, Owner&>) {
      made = std::make_unique<T>(static_cast<Owner&>(*this));
    } else {
      made = std::make_unique<T>();
    }
    return static_cast<T&>(*states_.emplace_back(std::move(made)));
  }

  // By index, since a tick may add or retire states. One that fails is logged, and the others still tick.
  void TickStates() {
    std::erase(states_, nullptr);
    retired_.clear();
    for (size_t i = 0; i < states_.size(); ++i) {
      if (states_[i]) Guarded("a state of the local server", [&] { states_[i]->Tick(); });
    }
  }

  // Forgets the states of that class or base. Their memory stays until the next tick, since one may be running.
  template <class Kind>
  void RetireStates() {
    for (auto& state : states_) {
      if (dynamic_cast<Kind*>(state.get())) retired_.push_back(std::move(state));
    }
  }

  // The newest first, since it may use the older ones.
  void DropStates() {
    retired_.clear();
    while (!states_.empty()) states_.pop_back();
  }

 private:
  std::vector<std::unique_ptr<State>> states_;
  std::vector<std::unique_ptr<State>> retired_;
};

}  // namespace localserver
