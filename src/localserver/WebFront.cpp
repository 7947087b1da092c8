/*
 * Answers HTTP requests on loopback, with all socket work on a thread of its own. Each accepted
 * client gets an `Exchange`, which reads the head, then the body, and either answers with a
 * package file at once or joins a queue guarded by a mutex. `Serve` takes requests from that
 * queue, computes their answers on the caller's thread and posts them back to be written. An
 * exchange lives as long as a handler or the queue holds it, and its link closes when the last of
 * them lets go.
 */
#include "localserver/WebFront.h"

#include <asio/io_context.hpp>
#include <asio/ip/tcp.hpp>
#include <asio/post.hpp>
#include <asio/read.hpp>
#include <asio/read_until.hpp>
#include <asio/steady_timer.hpp>
#include <asio/write.hpp>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Standstill.h"
#include "engine/core/Strings.h"
#include "localserver/Handlers.h"

namespace localserver {

using asio::ip::tcp;

namespace {

constexpr size_t kLargestHead = 16 << 10;
constexpr size_t kLargestBody = 1 << 20;
constexpr size_t kLargestUpload = 21 << 20;             // a log may have 20 MiB
constexpr size_t kSlowestLink = 4 << 10;                // bytes a second
constexpr size_t kAnswersAtOnce = 8;                    // a crowd of requests may not hold up the rooms
constexpr auto kRest = std::chrono::milliseconds(100);  // after a lack of descriptors

enum Status { kPartialContent = 206, kBadRequest = 400, kNotFound = 404, kTooLarge = 413, kNoSuchRange = 416 };

// "/kelvo/android/3500/DefaultPackage.version" names a file of the content packages; empty for any other path.
std::string PackageFileOf(const std::string& path) {
  const std::vector<std::string> steps = str::Split(path, '/');
  // The leading slash makes the first step empty, so the path above splits into five, with the
  // file's name at index 4.
  return steps.size() == 5 && steps[1] == "kelvo" ? steps[4] : "";
}

HttpAnswer ServePackageFile(const std::string& name, const std::string& rangeFrom) {
  const auto file = files::Inside(files::ProgramFolder() / "packages", name);
  const auto bytes = file && is_regular_file(*file) ? files::Read(*file) : std::nullopt;
  if (!bytes) return {.status = kNotFound};
  HttpAnswer answer{.body = *bytes, .contentType = "application/octet-stream"};
  if (rangeFrom.empty()) return answer;
  // A start that isn't a number is treated like one past the end. For a file of 1000 bytes, 400
  // gives "bytes 400-999/1000" and a body of 600 bytes, while 1000 gives the status for no such
  // range.
  const size_t from = str::TryParse<size_t>(rangeFrom).value_or(bytes->size());
  if (from >= bytes->size()) return {.status = kNoSuchRange};
  answer.status = kPartialContent;
  answer.contentRange = fmt::format("bytes {}-{}/{}", from, bytes->size() - 1, bytes->size());
  answer.body.erase(0, from);
  return answer;
}

}  // namespace

// One client's request and its answer, after which the link is closed. Its steps run on the front's thread.
class WebFront::Exchange : public std::enable_shared_from_this<Exchange> {
 public:
  using Relay = std::function<void(std::shared_ptr<Exchange>)>;

  // Filled on the front's thread before the exchange is queued and read by `Serve` after it is
  // taken; the queue's mutex orders the two.
  HttpRequest request;

  Exchange(tcp::socket socket, Patience patience, const Relay& relay)
      : socket_(std::move(socket)), patience_(patience), relay_(relay), deadline_(socket_.get_executor()) {}

  void Begin() {
    AllowTimeFor(0);
    // A head that outgrows the limit ends in an error, like a lost link. The handler then does
    // nothing, and letting go of the exchange closes the socket.
    asio::async_read_until(socket_, asio::dynamic_buffer(input_, kLargestHead), "\r\n\r\n",
                           [self = shared_from_this()](asio::error_code error, size_t size) {
                             if (!error) self->TakeHead(size);
                           });
  }

  // From any thread.
  void Answer(HttpAnswer answer) {
    // The socket belongs to the front's thread, so only the making of the text happens on the
    // caller's.
    asio::post(socket_.get_executor(), [self = shared_from_this(), text = answer.Text()] { self->Write(text); });
  }

 private:
  void TakeHead(size_t size) {
    try {
      head_ = HttpHead::Read(std::string_view(input_).substr(0, size));
    } catch (const BadMessage& bad) {
      return Answer({bad.what(), kBadRequest});
    }
    // The read may have gone past the blank line; what stays in `input_` is the beginning of the
    // body.
    input_.erase(0, size);
    // A length that is missing or unreadable counts as no body.
    const size_t length = str::TryParse<size_t>(head_.Field("content-length")).value_or(0);
    const bool uploads = head_.target.find("/upload/") != std::string::npos;
    if (length > (uploads ? kLargestUpload : kLargestBody)) return Answer({.status = kTooLarge});
    if (head_.Field("expect") == "100-continue") {
      asio::error_code gone;  // the next read finds that out too
      asio::write(socket_, asio::buffer("HTTP/1.1 100 Continue\r\n\r\n"), gone);
    }
    AllowTimeFor(length);
    asio::async_read(socket_, asio::dynamic_buffer(input_),
                     asio::transfer_exactly(length - std::min(length, input_.size())),
                     [self = shared_from_this()](asio::error_code error, size_t) {
                       if (!error) self->TakeBody();
                     });
  }

  void TakeBody() {
    // From here the request may wait for `Serve` as long as it takes; `Write` starts a new
    // deadline.
    deadline_.cancel();
    request = HttpRequest::Read(head_, input_);
    const std::string file = PackageFileOf(request.path);
    file.empty() ? relay_(shared_from_this()) : Answer(ServePackageFile(file, request.rangeFrom));
  }

  void Write(const std::string& text) {
    // The buffer must outlive the asynchronous write, so the text is kept in the exchange.
    output_ = text;
    AllowTimeFor(output_.size());
    // The empty handler matters for what it captures: it keeps the exchange alive until the write
    // ends, and its release closes the link.
    asio::async_write(socket_, asio::buffer(output_), [self = shared_from_this()](asio::error_code, size_t) {});
  }

  void AllowTimeFor(size_t bytes) {
    // Large transfers get time in proportion: 1 MiB adds 256 seconds, and less than 4096 bytes
    // adds none. Setting a new expiry cancels the wait of the step before.
    deadline_.expires_after(patience_ + std::chrono::seconds(bytes / kSlowestLink));
    // Held weakly, or the timer would keep a finished exchange, and its open link, until the
    // deadline. Closing the socket makes the pending read or write fail, which frees the exchange.
    deadline_.async_wait([weak = weak_from_this()](asio::error_code cancelled) {
      const auto self = weak.lock();
      if (!cancelled && self) self->socket_.close(cancelled);
    });
  }

  tcp::socket socket_;
  const Patience patience_;
  const Relay& relay_;
  asio::steady_timer deadline_;
  std::string input_;
  std::string output_;
  HttpHead head_;
};

class WebFront::Implementation {
 public:
  Implementation(int port, Patience patience)
      : patience_(patience),
        acceptor_(io_, {asio::ip::address_v4::loopback(), static_cast<uint16_t>(port)}),
        rest_(io_) {
    // The accept comes before the thread, since `run` would return at once with nothing to wait
    // for. The loop calls `run` again if an exception from a handler has ended it.
    Accept();
    thread_ = std::thread([this] {
      while (!Guarded("the web server", [this] { io_.run(); })) continue;
    });
  }

  ~Implementation() {
    // The thread must be joined before the members go, since its handlers use them. Handlers that
    // haven't run are destroyed with `io_`.
    io_.stop();
    thread_.join();
  }

  // Those that have waited the longest.
  std::vector<std::shared_ptr<Exchange>> TakeWaiting() {
    const std::lock_guard lock(mutex_);
    // Twenty waiting requests are taken as 8, 8 and 4 over three calls. The lock covers only the
    // taking, so new requests can be queued while answers are computed.
    const auto end = waiting_.begin() + std::min(waiting_.size(), kAnswersAtOnce);
    std::vector<std::shared_ptr<Exchange>> taken(waiting_.begin(), end);
    waiting_.erase(waiting_.begin(), end);
    return taken;
  }

 private:
  void Accept() {
    acceptor_.async_accept([this](asio::error_code error, tcp::socket socket) {
      if (error) return Rest();
      socket.set_option(tcp::no_delay(true), error);
      std::make_shared<Exchange>(std::move(socket), patience_, relay_)->Begin();
      Accept();
    });
  }

  void Rest() {
    // An accept that fails for want of descriptors would fail again at once, so trying without a
    // pause would keep the thread spinning.
    rest_.expires_after(kRest);
    rest_.async_wait([this](asio::error_code) { Accept(); });
  }

  const Patience patience_;
  // Runs on the front's thread. The inner block releases the mutex before the wake-up, so that
  // whoever wakes doesn't find it held.
  const Exchange::Relay relay_ = [this](std::shared_ptr<Exchange> exchange) {
    {
      const std::lock_guard lock(mutex_);
      waiting_.push_back(std::move(exchange));
    }
    Standstill::Wake();
  };
  // Its place matters: handlers destroyed with it may hold exchanges that refer to `relay_`,
  // declared above, while the sockets in `waiting_`, declared below, must go before it.
  asio::io_context io_;
  tcp::acceptor acceptor_;
  asio::steady_timer rest_;
  std::mutex mutex_;
  std::deque<std::shared_ptr<Exchange>> waiting_;
  std::thread thread_;
};

WebFront::WebFront(int port, Patience patience) : implementation_(std::make_unique<Implementation>(port, patience)) {}
WebFront::~WebFront() = default;

void WebFront::Serve(const std::function<HttpAnswer(const HttpRequest&)>& answer) {
  // An exchange whose link has timed out or broken meanwhile still gets its answer; the write then
  // simply fails.
  for (const auto& exchange : implementation_->TakeWaiting()) exchange->Answer(answer(exchange->request));
}

}  // namespace localserver
