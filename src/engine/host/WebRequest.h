#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/scene/Routine.h"

class WebTransfer;

// One HTTP or HTTPS exchange, for the main thread. What it reports changes only at the start of a frame, so nothing is
// ever answered inside the call that asked. Once sent it runs to its end, whether or not anyone still holds it.
class WebRequest : public std::enable_shared_from_this<WebRequest> {
 public:
  enum class State { Initial, Queued, Processing, Finished, Error, Aborted, ConnectionTimedOut, TimedOut };
  using Handler = Callback<void(WebRequest&)>;
  struct FormPart {
    std::string name;
    std::string bytes;
    std::string fileName;  // makes it a file
    std::string contentType;
  };

  // To be set before `Send`. A body or a form makes it a POST.
  std::string url;
  std::vector<std::pair<std::string, std::string>> headers;
  std::optional<std::string> postBody;  // "application/x-www-form-urlencoded" unless a header says otherwise
  std::vector<FormPart> form;           // multipart
  int64_t rangeFrom = 0;                // asks for the bytes from there on
  double timeout = 0;                   // seconds for the whole exchange; 0 is no limit
  double silenceLimit = 60;             // seconds without a byte
  Handler onData;                       // in each frame that brought more of the body
  Handler onDone;                       // once, however it ends, unless by `Abort`

  static std::shared_ptr<WebRequest> Create(std::string url);
  // These two are sent already.
  static std::shared_ptr<WebRequest> Get(std::string url, Handler onDone = nullptr);
  static std::shared_ptr<WebRequest> Post(std::string url, std::string body, Handler onDone = nullptr);
  // Percent-encodes all but letters, digits and "-._~".
  static std::string Escape(std::string_view text);
  // Also reads "+" as a blank. A "%" without two hex digits stays.
  static std::string Unescape(std::string_view text);
  // Plays a slow network: requests that are sent from now on hear nothing for so long.
  static void SetLatency(double seconds);

  ~WebRequest();

  void Send();
  void Abort();
  // Stalls the frame until the sent request is done, for `seconds` of the machine's own time at most.
  void Complete(double seconds);

  State GetState() const { return state_; }
  bool IsDone() const { return state_ >= State::Finished; }
  // `co_await request->Done();`
  Wait Done();
  bool Succeeded() const { return IsDone() && error_.empty(); }
  // Why it failed; a status from 400 on counts too, though the state is then `Finished`. Never holds the address.
  const std::string& Error() const { return error_; }

  // 0 until the response's head has come.
  int Status() const { return status_; }
  // The first value of a response header, whatever its case.
  std::optional<std::string> Header(std::string_view name) const;
  const std::string& Body() const { return body_; }
  // What has come since it was last taken, for those who stream.
  std::string TakeBody() { return std::exchange(body_, {}); }

  int64_t ReceivedBytes() const { return received_; }
  // 0 when the response doesn't say.
  int64_t TotalBytes() const;
  float DownloadProgress() const;
  float UploadProgress() const { return uploadProgress_; }

 private:
  WebRequest();
  static void PollAll();
  void Poll();
  void End(State state, std::string error);

  std::unique_ptr<WebTransfer> transfer_;
  State state_ = State::Initial;
  int status_ = 0;
  std::vector<std::pair<std::string, std::string>> responseHeaders_;
  std::string body_;
  std::string error_;
  int64_t received_ = 0;
  float uploadProgress_ = 0;
  double sentAt_ = 0;
  double deafUntil_ = 0;
  double lastHeardAt_ = 0;
};
