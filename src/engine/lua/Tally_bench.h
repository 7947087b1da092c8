#pragma once

#include "engine/core/Object.h"

// What the benchmarks of scripts call.
class Tally : public Object {
 public:
  [[gnu::noinline]] int Add(int step);
  [[gnu::noinline]] int AddReplaceably(int step);

 private:
  int total_ = 0;
};
