/*
 * Shuffles a copy of a list, settling one place per step from the back.
 */
#pragma once

#include <utility>
#include <vector>

#include "engine/core/Random.h"

class ZQ_ArrayUtil {
 public:
  template <class T>
  static std::vector<T> GetRandomList(std::vector<T> inputList) {
    /* Range has to exclude left, which starts one past the last index. */
    for (int left = inputList.size(); left > 1; --left)
      std::swap(inputList[Random::Range(0, left)], inputList[left - 1]);
    return inputList;
  }
};
