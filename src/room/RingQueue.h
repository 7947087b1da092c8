#pragma once

#include <algorithm>
#include <utility>
#include <vector>

// A queue of pointers or references that allocates only when it grows beyond its greatest length so far.
template <class T>
class RingQueue {
 public:
  int Count() const { return count_; }
  bool Empty() const { return count_ == 0; }

  void Push(T item) {
    if (count_ == slots_.size()) Grow();
    slots_[(first_ + count_++) % slots_.size()] = std::move(item);
  }

  // The oldest; an empty `T` when there is none.
  T Pop() {
    if (Empty()) return {};
    --count_;
    return std::exchange(slots_[std::exchange(first_, (first_ + 1) % slots_.size())], T{});
  }

  void Clear() {
    while (!Empty()) Pop();
  }

 private:
  static constexpr size_t kLeastSlots = 8;

  void Grow() {
    std::rotate(slots_.begin(), slots_.begin() + first_, slots_.end());
    first_ = 0;
    slots_.resize(std::max(kLeastSlots, slots_.size() * 2));
  }

  std::vector<T> slots_;
  size_t first_ = 0;
  size_t count_ = 0;
};
