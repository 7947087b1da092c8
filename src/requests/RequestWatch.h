#pragma once

#include <map>
#include <set>

// Knows the requests of one sender that are under way, one of each type, and gives up those to which no reply comes:
// those that fail on their way, and those that wait for too long. It tells them apart by their numbers, for the end of
// an older one must not be taken for that of a newer one of its type.
class RequestWatch {
 public:
  // Seconds
  static constexpr double kQuick = 0.3;  // most answers come sooner, so a panel that waits shows it only then
  static constexpr double kSlow = 1;     // after which the player is shown that he waits

  // `sent` is the sender's own list: the game time at which each type under way was sent. `giveUp` takes one out of it.
  RequestWatch(std::map<int, double>& sent, void (*giveUp)(int type));

  // A request of that type has just gone out.
  void Begin(int type);
  void Update();
  // Whether any has waited for `kSlow`.
  bool IsAnySlow() const;
  // Whether the reply that is being handled is to the request of that type that is under way.
  bool IsAnswered(int type) const;
  // Whether it is to one that was given up. The first is true once.
  bool TakeLate();
  bool IsLate() const;
  void Clear();

 private:
  bool IsUnderWay(int type, int number) const;
  void NoteFailure(int type, int number);

  std::map<int, double>& sent_;
  void (*giveUp_)(int type);
  std::map<int, int> numbers_;  // by type, of the last that went out
  std::set<int> givenUp_;       // numbers
  int late_ = 0;                // the number of the last that was answered after all
};
