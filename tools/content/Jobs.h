#pragma once

#include <condition_variable>
#include <functional>
#include <mutex>
#include <vector>

// Work for all cores. A job may add further ones, and takes care of its own failure.
class Jobs {
 public:
  using Job = std::function<void()>;

  // The latest job goes first, so that what is begun gets finished before more is begun.
  void Add(Job job);
  // Returns when no job is left.
  void Run();

 private:
  Job Next();  // empty when all is done
  void Finish();

  std::mutex mutex_;
  std::condition_variable changed_;
  std::vector<Job> waiting_;
  int running_ = 0;
};
