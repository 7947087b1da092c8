#pragma once

#include <algorithm>
#include <vector>

#include "engine/core/Callback.h"

// What becomes of listeners that are added during a walk.
enum class Newcomers { Wait, Join };

// Listeners in the order in which they were added. The list may be changed while it is being walked, also from a
// nested walk: a removed listener isn't called any more, and an added one normally waits for the next walk.
// `Listener` is a callback, or anything else that is empty by default, comparable, and false once it is dead.
template <class Listener>
class ListenerList {
 public:
  void Add(Listener listener) {
    if (depth_ == 0) DropDead();
    listeners_.push_back(std::move(listener));
  }

  // Adds it unless it is there already, and tells whether it did.
  bool AddOnce(Listener listener) {
    if (Contains(listener)) return false;
    Add(std::move(listener));
    return true;
  }

  // Makes it the only listener.
  void Set(Listener listener) {
    Clear();
    Add(std::move(listener));
  }

  // Removes the first equal listener, and tells whether there was one.
  bool Remove(const Listener& listener) {
    const auto found = std::find(listeners_.begin(), listeners_.end(), listener);
    if (found == listeners_.end()) return false;
    *found = Listener();
    return true;
  }

  void RemoveLast(const Listener& listener) {
    const auto found = std::find(listeners_.rbegin(), listeners_.rend(), listener);
    if (found != listeners_.rend()) *found = Listener();
  }

  void Clear() { std::fill(listeners_.begin(), listeners_.end(), Listener()); }

  bool Contains(const Listener& listener) const {
    return std::any_of(listeners_.begin(), listeners_.end(),
                       [&](const Listener& own) { return own && own == listener; });
  }
  int Count() const {
    return std::count_if(listeners_.begin(), listeners_.end(), [](const Listener& own) { return bool(own); });
  }
  bool Empty() const { return Count() == 0; }
  bool IsWalking() const { return depth_ > 0; }

  std::vector<Listener> Copy() const {
    std::vector<Listener> copy = listeners_;
    std::erase_if(copy, [](const Listener& listener) { return !listener; });
    return copy;
  }

  template <class Visit>
  void ForEach(Visit visit, Newcomers newcomers = Newcomers::Wait) {
    struct Walk {
      int& depth;
      ~Walk() { --depth; }
    } const walk{++depth_};
    const size_t count = listeners_.size();
    for (size_t i = 0; i < (newcomers == Newcomers::Join ? listeners_.size() : count); ++i) {
      if (const Listener listener = listeners_[i]) visit(listener);
    }
  }

  template <class... Args>
  void operator()(Args&&... args) {
    ForEach([&](const Listener& listener) { listener(args...); });
  }

 private:
  void DropDead() {
    std::erase_if(listeners_, [](const Listener& listener) { return !listener; });
  }

  std::vector<Listener> listeners_;
  int depth_ = 0;
};

// An event that others subscribe to: `Event<int> changed;`, `changed.Add({this, &Panel::Refresh})`, `changed(3)`.
template <class... Args>
using Event = ListenerList<Callback<void(Args...)>>;
