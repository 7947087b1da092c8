#include "localserver/WebFront.h"

#include <httplib.h>

#include <future>

#include "engine/core/Files.h"
#include "engine/core/Standstill.h"

namespace localserver {

namespace {

constexpr size_t kLargestBody = 21 << 20;  // a log may have 20 MiB
constexpr int kThreads = 4;
constexpr int kNotFound = 404;
constexpr int kUnavailable = 503;

// The library's own choice would let two servers share a port.
void AllowRestart(socket_t socket) {
  const int yes = 1;
  setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
}

// The library cuts out the range that was asked for.
void ServePackageFile(const httplib::Request& request, httplib::Response& response) {
  const auto file = files::Inside(files::ProgramFolder() / "packages", request.matches[1].str());
  const auto bytes = file && is_regular_file(*file) ? files::Read(*file) : std::nullopt;
  if (bytes) return response.set_content(*bytes, "application/octet-stream");
  response.status = kNotFound;
}

}  // namespace

std::string HttpRequest::Parameter(const std::string& name) const {
  const auto found = parameters.find(name);
  return found == parameters.end() ? "" : found->second;
}

class WebFront::Implementation {
 public:
  struct Waiting {
    HttpRequest request;
    std::promise<HttpAnswer> answer;
  };

  explicit Implementation(int port) {
    http_.new_task_queue = [] { return new httplib::ThreadPool(kThreads); };
    http_.set_socket_options(AllowRestart).set_tcp_nodelay(true).set_payload_max_length(kLargestBody);
    http_.set_keep_alive_max_count(1);  // an idle connection would tie up a thread, and hold up the end
    Route();
    if (!http_.bind_to_port("127.0.0.1", port)) throw std::system_error(EADDRINUSE, std::generic_category());
    thread_ = std::thread([this] { http_.listen_after_bind(); });
    while (!http_.is_running()) std::this_thread::yield();
  }

  ~Implementation() {
    {
      const std::lock_guard lock(mutex_);
      stopping_ = true;
    }
    for (Waiting& waiting : TakeWaiting()) waiting.answer.set_value({.status = kUnavailable});
    http_.stop();
    thread_.join();
  }

  std::vector<Waiting> TakeWaiting() {
    const std::lock_guard lock(mutex_);
    return std::exchange(waiting_, {});
  }

 private:
  void Route() {
    const auto relay = [this](const httplib::Request& request, httplib::Response& response) {
      HttpRequest plain{request.path, {request.params.begin(), request.params.end()}, request.body};
      for (const auto& [name, part] : request.files) plain.parameters[name] = part.content;
      Relay(std::move(plain), response);
    };
    http_.Get("/kelvo/[a-z]+/[^/]+/([^/]+)", ServePackageFile);
    http_.Get(".*", relay);
    // Read by hand, since the library takes a message for a form, and refuses long ones.
    http_.Post(".*/handleMsg\\.do", [this](const httplib::Request& request, httplib::Response& response,
                                           const httplib::ContentReader& read) {
      HttpRequest plain{request.path};
      const auto keep = [&](const char* bytes, size_t count) {
        return plain.body.append(bytes, count).size() <= kLargestBody;
      };
      if (!request.is_multipart_form_data() && read(keep)) return Relay(std::move(plain), response);
      response.status = 400;
    });
    http_.Post(".*", relay);
  }

  void Relay(HttpRequest request, httplib::Response& response) {
    std::unique_lock lock(mutex_);
    if (stopping_) {
      response.status = kUnavailable;
      return;
    }
    waiting_.push_back({std::move(request)});
    std::future<HttpAnswer> coming = waiting_.back().answer.get_future();
    lock.unlock();
    Standstill::Wake();

    const HttpAnswer answer = coming.get();
    response.status = answer.status;
    response.set_content(answer.body, answer.contentType);
  }

  httplib::Server http_;
  std::thread thread_;
  std::mutex mutex_;
  std::vector<Waiting> waiting_;
  bool stopping_ = false;
};

WebFront::WebFront(int port) : implementation_(std::make_unique<Implementation>(port)) {}
WebFront::~WebFront() = default;

void WebFront::Serve(const std::function<HttpAnswer(const HttpRequest&)>& answer) {
  for (auto& waiting : implementation_->TakeWaiting()) waiting.answer.set_value(answer(waiting.request));
}

}  // namespace localserver
