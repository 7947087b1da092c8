#pragma once

#include <algorithm>
#include <iterator>
#include <vector>

// Sorts by a three-way comparer (above 0: the first goes behind the second); equals keep their order if it gives 0 for
// them. It is safe with comparers that contradict themselves, which `std::sort` is not.
template <class T, class Compare>
void MergeSort(std::vector<T>& items, Compare compare) {
  if (items.size() < 2) return;
  const auto middle = std::make_move_iterator(items.begin() + items.size() / 2);
  std::vector<T> left(std::make_move_iterator(items.begin()), middle);
  std::vector<T> right(middle, std::make_move_iterator(items.end()));
  MergeSort(left, compare);
  MergeSort(right, compare);
  auto a = left.begin();
  auto b = right.begin();
  for (T& place : items) {
    const bool fromRight = a == left.end() || (b != right.end() && compare(*a, *b) > 0);
    place = std::move(fromRight ? *b++ : *a++);
  }
}
