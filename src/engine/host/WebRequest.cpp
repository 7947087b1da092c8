/*
 * Runs web requests from the game's frames. Send starts a transfer and puts the request on a
 * shared list; PollAll then polls the list in the input phase, and Poll takes over what the
 * transfer has brought and decides whether it is over. Poll, Abort and Complete finish through
 * End, which drops the transfer and calls the handler. Fields such as the URL, headers and body
 * must be set before Send, so Get and Post suit requests that need no more than they take.
 */
#include "engine/host/WebRequest.h"

#include "engine/core/Clock.h"
#include "engine/core/Hashes.h"
#include "engine/core/Log.h"
#include "engine/core/Maths.h"
#include "engine/core/Strings.h"
#include "engine/host/WebTransfer.h"
#include "engine/scene/Frame.h"

namespace {

constexpr int kFirstErrorStatus = 400;

double latency = 0;

// Shared pointers, so a request lives until it is done even if its sender keeps none.
std::vector<std::shared_ptr<WebRequest>>& UnderWay() {
  static std::vector<std::shared_ptr<WebRequest>> requests;
  return requests;
}

}  // namespace

WebRequest::WebRequest() = default;
// Defined here because deleting the transfer needs the complete WebTransfer type.
WebRequest::~WebRequest() = default;

std::shared_ptr<WebRequest> WebRequest::Create(std::string url) {
  const std::shared_ptr<WebRequest> request(new WebRequest);
  request->url = std::move(url);
  return request;
}

std::shared_ptr<WebRequest> WebRequest::Get(std::string url, Handler onDone) {
  const auto request = Create(std::move(url));
  request->onDone = std::move(onDone);
  request->Send();
  return request;
}

std::shared_ptr<WebRequest> WebRequest::Post(std::string url, std::string body, Handler onDone) {
  const auto request = Create(std::move(url));
  request->postBody = std::move(body);
  request->onDone = std::move(onDone);
  request->Send();
  return request;
}

std::string WebRequest::Escape(std::string_view text) {
  std::string escaped;
  for (const char c : text) {
    const bool plain =
        (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || str::Contains("-._~", {&c, 1});
    // Works byte by byte, so 鱼 becomes %E9%B1%BC. Without the cast, bytes from 80 up could be
    // negative and print with a minus sign.
    escaped += plain ? std::string(1, c) : fmt::format("%{:02X}", static_cast<unsigned char>(c));
  }
  return escaped;
}

std::string WebRequest::Unescape(std::string_view text) {
  std::string plain;
  for (size_t i = 0; i < text.size(); ++i) {
    // A percent sign without two hex digits stays as it is: 100% is unchanged, while %41+b gives
    // "A b".
    const std::string byte = text[i] == '%' ? hex::Decode(text.substr(i + 1, 2)).value_or("") : "";
    if (byte.empty()) {
      plain += text[i] == '+' ? ' ' : text[i];
    } else {
      plain += byte;
      i += 2;
    }
  }
  return plain;
}

void WebRequest::Send() {
  if (state_ != State::Initial) throw std::logic_error("a web request is sent only once");
  transfer_ = std::make_unique<WebTransfer>(*this);
  state_ = State::Queued;
  sentAt_ = lastHeardAt_ = Clock::RealNow();
  // The latency is taken once, here; a later SetLatency doesn't touch requests already sent.
  deafUntil_ = sentAt_ + latency;
  UnderWay().push_back(shared_from_this());
  Frame::On(Frame::Phase::Input).AddOnce(&PollAll);
}

void WebRequest::Abort() {
  if (IsDone()) return;
  // Taken away before End, which would otherwise call it.
  onDone = nullptr;
  End(State::Aborted, "Request aborted");
}

void WebRequest::SetLatency(double seconds) { latency = seconds; }

void WebRequest::Complete(double seconds) {
  deafUntil_ = 0;  // a simulated clock doesn't move meanwhile
  // Uses the steady clock because the engine's may stand still, and the loop would then never end.
  const auto deadline = std::chrono::steady_clock::now() + std::chrono::duration<double>(seconds);
  // End drops the transfer, which is how the loop learns that the request is over. One that was
  // never sent returns at once.
  while (transfer_ && std::chrono::steady_clock::now() < deadline) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    Poll();
  }
  if (transfer_) End(State::TimedOut, "Request timeout");
}

Wait WebRequest::Done() {
  // The condition holds the request, so it can be waited for after the caller has let go of it.
  return Wait::Until([self = shared_from_this()] { return self->IsDone(); });
}

std::optional<std::string> WebRequest::Header(std::string_view name) const {
  const std::string wanted = str::Lower(name);
  for (const auto& [own, value] : responseHeaders_) {
    // Stored names are compared as they stand, so they must be in lower case already. The first of
    // several equal names wins.
    if (own == wanted) return value;
  }
  return std::nullopt;
}

int64_t WebRequest::TotalBytes() const {
  return str::TryParse<int64_t>(Header("Content-Length").value_or("")).value_or(0);
}

float WebRequest::DownloadProgress() const {
  if (state_ == State::Finished) return 1;
  const int64_t total = TotalBytes();
  // 512 of 1024 bytes give 0.5. Without a known length it stays 0 until the request finishes.
  return total > 0 ? Clamp01(static_cast<float>(received_) / total) : 0;
}

void WebRequest::PollAll() {
  // Goes through a copy, since a handler may send another request and so change the list.
  for (const auto& request : std::vector(UnderWay())) {
    // A handler that ran earlier in this loop may have aborted this one.
    if (!request->IsDone()) request->Poll();
  }
  std::erase_if(UnderWay(), [](const auto& request) { return request->IsDone(); });
}

void WebRequest::Poll() {
  const double now = Clock::RealNow();
  // During the latency the transfer isn't asked, so its news waits there. The time limits below
  // still run.
  WebTransfer::News news = now < deafUntil_ ? WebTransfer::News{.connected = true} : transfer_->TakeNews();
  // Bytes, a new status or upload progress count as a sign of life and restart the silence limit.
  if (!news.bytes.empty() || news.status != status_ || news.uploadProgress != uploadProgress_) lastHeardAt_ = now;
  state_ = State::Processing;
  status_ = news.status;
  responseHeaders_ = std::move(news.headers);
  uploadProgress_ = news.uploadProgress;
  received_ += news.bytes.size();
  body_ += news.bytes;
  // The fields are updated first, so the handler sees a body that already includes the new bytes.
  if (!news.bytes.empty()) Guarded("WebRequest.onData", [&] { onData(*this); });
  // onData may have aborted the request; going on would end it a second time.
  if (IsDone()) return;

  if (!news.error.empty()) {
    End(State::Error, news.error);
  } else if (news.ended) {
    // An answer such as 404 still finishes, with "HTTP status 404" as its error, while 206 leaves
    // the error empty. Status 0 means that none came, and counts as an error.
    End(State::Finished, status_ == 0 || status_ >= kFirstErrorStatus ? fmt::format("HTTP status {}", status_) : "");
  } else if ((timeout > 0 && now - sentAt_ >= timeout) || now - lastHeardAt_ >= silenceLimit) {
    // Two limits lead here. `timeout` runs from Send and counts only when above 0: sent at 100
    // with a timeout of 5, it ends at 105. `silenceLimit` runs from the last sign of life.
    End(news.connected ? State::TimedOut : State::ConnectionTimedOut, "Request timeout");
  }
}

void WebRequest::End(State state, std::string error) {
  transfer_.reset();
  state_ = state;
  error_ = std::move(error);
  onData = nullptr;
  // State and error are set by now, so the handler can read them. The exchange empties onDone
  // before the call, so it can't run twice, and what it captured is released afterwards.
  Guarded("WebRequest.onDone", [&] { std::exchange(onDone, nullptr)(*this); });
}
