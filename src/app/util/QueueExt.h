#pragma once

#include <deque>
#include <optional>

// A queue whose first two elements can be looked at.
template <class T>
class QueueExt {
 public:
  void Enqueue(T item) { m_queue.push_back(std::move(item)); }
  // Gives the element that it removes.
  std::optional<T> Dequque() {
    std::optional<T> first = FIRST();
    if (first) m_queue.pop_front();
    return first;
  }

  std::optional<T> FIRST() const { return At(0); }
  std::optional<T> SECOND() const { return At(1); }
  int COUNT() const { return m_queue.size(); }

 private:
  std::optional<T> At(int index) const { return index < COUNT() ? std::optional<T>(m_queue[index]) : std::nullopt; }

  std::deque<T> m_queue;
};
