#pragma once

#include <map>
#include <memory>
#include <optional>
#include <vector>

#include "room/RingQueue.h"

// Finished things that wait to be used again, each kind in the order in which they finished.
template <class Key, class T>
class IdleLists {
 public:
  // Null when none waits.
  std::shared_ptr<T> Take(Key key) { return lists_[key].Pop(); }
  void Add(Key key, std::shared_ptr<T> finished) { lists_[key].Push(std::move(finished)); }

  // Steps each of `live` once, and takes over those for which `step` gives a key.
  template <class Step>
  void StepAndCollect(std::vector<std::shared_ptr<T>>& live, Step step) {
    for (size_t i = 0; i < live.size();) {
      if (const std::optional<Key> key = step(*live[i])) {
        Add(*key, std::move(live[i]));
        live.erase(live.begin() + i);
      } else {
        ++i;
      }
    }
  }

 private:
  std::map<Key, RingQueue<std::shared_ptr<T>>> lists_;
};

// Bullets or nets with the same key have the same class and look, so one can be set up again as another.
inline int WeaponIdleKey(int classType, int gunId, int level) {
  return classType * 10'000'000 + gunId * 1000 + (level < 2 ? 1 : 0);
}
