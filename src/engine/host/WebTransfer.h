#pragma once

#include <atomic>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <thread>
#include <vector>

#include "engine/core/Clock.h"

class WebRequest;

// The wire side of a `WebRequest`, on a thread of its own. Destroying it breaks the transfer off.
class WebTransfer {
 public:
  struct News {
    bool connected = false;
    int status = 0;
    std::vector<std::pair<std::string, std::string>> headers;
    std::string bytes;  // of the body, since the last news
    float uploadProgress = 0;
    bool ended = false;
    std::string error;
  };

  explicit WebTransfer(const WebRequest& request);
  ~WebTransfer();

  News TakeNews();

 private:
  struct Handles;

  void Describe(const WebRequest& request);
  void Run(Clock::Hold hold);
  void NoteProgress();
  void NoteHeader(std::string_view line);

  std::unique_ptr<Handles> curl_;
  std::vector<std::pair<std::string, std::string>> arrivingHeaders_;
  std::mutex mutex_;
  News news_;
  std::atomic<bool> stopping_ = false;
  std::thread thread_;
};
