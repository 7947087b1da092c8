#pragma once

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/core/Random.h"

// Hands out every item once in each round, in a new order each time.
template <class T>
class ShuffleBag {
 public:
  explicit ShuffleBag(int initCapacity = 0) { data.reserve(std::max(initCapacity, 0)); }

  int Capacity() const { return data.capacity(); }
  int Size() const { return data.size(); }

  // Starts a new round.
  void Add(const T& item, int amount) {
    data.insert(data.end(), std::max(amount, 0), item);
    currentPosition = Size() - 1;
  }

  // Throws when the bag is empty.
  T Next() {
    if (currentPosition < 1) {
      currentPosition = Size() - 1;
      return data.at(0);
    }
    std::swap(data[Random::Range(0, currentPosition)], data[currentPosition]);
    return data[currentPosition--];
  }

 private:
  std::vector<T> data;
  int currentPosition = -1;  // of the last item that this round hasn't drawn
};
