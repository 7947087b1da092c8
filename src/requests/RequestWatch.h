#pragma once

#include <map>
#include <set>

// Gives up the requests of one sender to which no reply comes: those that fail on their way, and those that wait for
// too long. The end of one that was given up before must not be taken for that of a newer one of its type.
class RequestWatch {
 public:
  // `sent` has the game time at which each type under way was sent. `giveUp` takes one out of it.
  RequestWatch(const std::map<int, double>& sent, void (*giveUp)(int type));

  void Update();
  // Whether any has waited for a second.
  bool IsAnySlow() const;
  // Whether a reply is to one that was given up. It is asked for a type of which none is under way.
  bool TakeLate(int type) { return givenUp_.erase(type) != 0; }
  void Clear() { givenUp_.clear(); }

 private:
  void NoteFailure(int type);

  const std::map<int, double>& sent_;
  void (*giveUp_)(int type);
  std::set<int> givenUp_;
};
