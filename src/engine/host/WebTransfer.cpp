/*
 * Carries one HTTP exchange through libcurl on a thread of its own and leaves what it learns in
 * `news_` for the owner to collect. The constructor copies the request into a curl handle and
 * starts `Run`, which drives curl until the transfer ends or the destructor sets `stopping_`.
 * Curl's callbacks run inside `curl_multi_perform`, so `arrivingHeaders_` stays on the transfer's
 * thread and needs no lock. `news_` is shared by both threads and is touched only under `mutex_`.
 */
#include "engine/host/WebTransfer.h"

#include <curl/curl.h>

#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"

namespace {

constexpr long kMostRedirects = 8;
constexpr int kLongestNapMs = 200;

bool IsRedirect(long status) { return status >= 301 && status <= 308 && status != 304; }

curl_off_t BytesMoved(CURL* easy) {
  curl_off_t sent = 0;
  curl_off_t received = 0;
  curl_easy_getinfo(easy, CURLINFO_SIZE_UPLOAD_T, &sent);
  curl_easy_getinfo(easy, CURLINFO_SIZE_DOWNLOAD_T, &received);
  return sent + received;
}

}  // namespace

struct WebTransfer::Handles {
  CURLM* multi = curl_multi_init();
  CURL* easy = curl_easy_init();
  curl_slist* headers = nullptr;
  curl_mime* form = nullptr;

  // The easy handle leaves the multi handle before either is cleaned up. The header list goes
  // after them, since curl refers to it without copying it.
  ~Handles() {
    curl_multi_remove_handle(multi, easy);
    curl_easy_cleanup(easy);
    curl_multi_cleanup(multi);
    curl_slist_free_all(headers);
    curl_mime_free(form);
  }
};

WebTransfer::WebTransfer(const WebRequest& request) {
  [[maybe_unused]] static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
  curl_ = std::make_unique<Handles>();
  Describe(request);

  curl_easy_setopt(curl_->easy, CURLOPT_HEADERDATA, this);
  // Both callbacks must return the full `count`, or curl breaks the transfer off.
  curl_easy_setopt(
      curl_->easy, CURLOPT_HEADERFUNCTION, +[](char* bytes, size_t, size_t count, WebTransfer* self) {
        self->NoteHeader(str::Trim({bytes, count}));
        return count;
      });
  curl_easy_setopt(curl_->easy, CURLOPT_WRITEDATA, this);
  curl_easy_setopt(
      curl_->easy, CURLOPT_WRITEFUNCTION, +[](char* bytes, size_t, size_t count, WebTransfer* self) {
        const std::lock_guard lock(self->mutex_);
        self->news_.bytes.append(bytes, count);
        return count;
      });
  curl_multi_add_handle(curl_->multi, curl_->easy);
  thread_ = std::thread(&WebTransfer::Run, this, Clock::TakeHold());
}

WebTransfer::~WebTransfer() {
  // The flag comes before the wakeup, so that `Run` sees it once its poll returns. The join must
  // end before the members that the thread uses are destroyed.
  stopping_ = true;
  curl_multi_wakeup(curl_->multi);
  thread_.join();
}

WebTransfer::News WebTransfer::TakeNews() {
  const std::lock_guard lock(mutex_);
  // Moved out first, so that copying `news_` doesn't copy the body and each byte is handed over
  // once. The other fields stay and are told again.
  std::string bytes = std::exchange(news_.bytes, {});
  News news = news_;
  news.bytes = std::move(bytes);
  return news;
}

void WebTransfer::Describe(const WebRequest& request) {
  CURL* easy = curl_->easy;
  curl_easy_setopt(easy, CURLOPT_URL, str::Replace(request.url, " ", "%20").c_str());
  curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(easy, CURLOPT_NOPROXY, "localhost,127.0.0.1");
  curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(easy, CURLOPT_QUICK_EXIT, 1L);  // breaking off doesn't wait for a slow name lookup
  curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(easy, CURLOPT_MAXREDIRS, kMostRedirects);
  if (request.rangeFrom > 0) curl_easy_setopt(easy, CURLOPT_RANGE, fmt::format("{}-", request.rangeFrom).c_str());

  // A name without a value removes the header that curl would add by itself, so a large POST
  // doesn't wait for the server's go-ahead.
  curl_->headers = curl_slist_append(nullptr, "Expect:");
  for (const auto& [name, value] : request.headers) {
    const std::string line = name + ": " + value;
    // Cut at the first line break, so that a value can't bring in a further header: "a\r\nB: c"
    // sends just "a".
    curl_->headers = curl_slist_append(curl_->headers, line.substr(0, line.find_first_of("\r\n")).c_str());
  }
  curl_easy_setopt(easy, CURLOPT_HTTPHEADER, curl_->headers);

  if (request.postBody) {
    // The size goes first, since `CURLOPT_COPYPOSTFIELDS` copies at once and would otherwise stop
    // at a zero byte.
    curl_easy_setopt(easy, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.postBody->size()));
    curl_easy_setopt(easy, CURLOPT_COPYPOSTFIELDS, request.postBody->data());
  } else if (!request.form.empty()) {
    curl_->form = curl_mime_init(easy);
    for (const WebRequest::FormPart& given : request.form) {
      curl_mimepart* part = curl_mime_addpart(curl_->form);
      curl_mime_name(part, given.name.c_str());
      curl_mime_data(part, given.bytes.data(), given.bytes.size());
      if (!given.fileName.empty()) curl_mime_filename(part, given.fileName.c_str());
      if (!given.contentType.empty()) curl_mime_type(part, given.contentType.c_str());
    }
    curl_easy_setopt(easy, CURLOPT_MIMEPOST, curl_->form);
  }
}

void WebTransfer::Run(Clock::Hold hold) {
  int running = 1;
  curl_off_t moved = 0;
  while (!stopping_ && curl_multi_perform(curl_->multi, &running) == CURLM_OK) {
    NoteProgress();
    if (running == 0) break;
    // A hold wears off, which is meant for silent peers and not for a large file on a busy machine.
    const curl_off_t movedBefore = std::exchange(moved, BytesMoved(curl_->easy));
    if (moved != movedBefore) hold = Clock::TakeHold();
    curl_multi_poll(curl_->multi, nullptr, 0, kLongestNapMs, nullptr);
  }

  int more = 0;
  const CURLMsg* outcome = curl_multi_info_read(curl_->multi, &more);
  // Without an outcome the loop has stopped early, and this code gives `error` its text. A status
  // such as 404 is no error to curl.
  const CURLcode result = outcome ? outcome->data.result : CURLE_ABORTED_BY_CALLBACK;
  const std::lock_guard lock(mutex_);
  news_.ended = true;
  if (result != CURLE_OK) news_.error = curl_easy_strerror(result);
}

void WebTransfer::NoteProgress() {
  curl_off_t connectedAfter = 0;
  curl_off_t sent = 0;
  curl_off_t toSend = 0;
  curl_easy_getinfo(curl_->easy, CURLINFO_CONNECT_TIME_T, &connectedAfter);
  curl_easy_getinfo(curl_->easy, CURLINFO_SIZE_UPLOAD_T, &sent);
  curl_easy_getinfo(curl_->easy, CURLINFO_CONTENT_LENGTH_UPLOAD_T, &toSend);

  const std::lock_guard lock(mutex_);
  news_.connected = connectedAfter > 0;
  // The length is -1 while curl doesn't know it, and then the progress stays as it was. 256 of
  // 1024 bytes give 0.25.
  if (toSend > 0) news_.uploadProgress = static_cast<float>(sent) / toSend;
}

// Only the last head counts: not that of a redirect, nor of a preliminary answer.
void WebTransfer::NoteHeader(std::string_view line) {
  if (const size_t colon = line.find(':'); colon != line.npos) {
    arrivingHeaders_.emplace_back(str::Lower(line.substr(0, colon)), str::Trim(line.substr(colon + 1)));
  }
  if (!line.empty()) return;

  // Emptied at the end of each head, even one that is passed over, so a redirect's headers don't
  // mix with those of the answer that follows.
  auto headers = std::exchange(arrivingHeaders_, {});
  long status = 0;
  curl_easy_getinfo(curl_->easy, CURLINFO_RESPONSE_CODE, &status);
  if (status < 200 || IsRedirect(status)) return;
  const std::lock_guard lock(mutex_);
  news_.status = status;
  news_.headers = std::move(headers);
}
