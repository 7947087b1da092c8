#pragma once

#include <httplib.h>

#include <string>
#include <thread>

// A web server on a free port of this machine. Give it its routes, then `Start` it.
class TestWebServer : public httplib::Server {
 public:
  ~TestWebServer() override { Stop(); }

  void Start() {
    port_ = bind_to_any_port("127.0.0.1");
    thread_ = std::thread([this] { listen_after_bind(); });
    while (!is_running()) std::this_thread::yield();
  }

  void Stop() {
    if (!thread_.joinable()) return;
    stop();
    thread_.join();
  }

  std::string Url(const std::string& path = "") const { return "http://127.0.0.1:" + std::to_string(port_) + path; }

 private:
  int port_ = 0;
  std::thread thread_;
};
