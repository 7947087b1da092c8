/*
 * Runs jobs on a set of threads, taking the newest first, until none is waiting or running. A job
 * may add further jobs.
 */
#include "Jobs.h"

#include <thread>

void Jobs::Add(Job job) {
  const std::lock_guard lock(mutex_);
  waiting_.push_back(std::move(job));
  changed_.notify_one();
}

void Jobs::Run() {
  std::vector<std::jthread> workers(std::thread::hardware_concurrency());
  for (std::jthread& worker : workers) {
    worker = std::jthread([this] {
      while (const Job job = Next()) {
        job();
        // The job must not throw, or this call would be skipped.
        Finish();
      }
    });
  }
}

Jobs::Job Jobs::Next() {
  std::unique_lock lock(mutex_);
  // While a job runs it may still add others, so idle workers wait instead of leaving.
  changed_.wait(lock, [&] { return !waiting_.empty() || running_ == 0; });
  if (waiting_.empty()) return nullptr;
  Job job = std::move(waiting_.back());
  waiting_.pop_back();
  ++running_;
  return job;
}

void Jobs::Finish() {
  const std::lock_guard lock(mutex_);
  if (--running_ == 0) changed_.notify_all();
}
