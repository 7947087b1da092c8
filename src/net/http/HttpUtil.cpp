#include "net/http/HttpUtil.h"

#include "engine/core/Log.h"
#include "engine/host/WebRequest.h"
#include "net/http/UrlUtil.h"

namespace {

constexpr int kGetAttempts = 3;
constexpr int kFailed = -1;

WebRequest::Handler ReportingTo(HttpUtil::Handler callback) {
  return [callback](WebRequest& request) {
    if (request.Succeeded()) return callback(0, request.Body());
    const bool answered = request.GetState() == WebRequest::State::Finished;
    callback(kFailed,
             answered ? fmt::format("connect error, code:{}", request.Status()) : "system error:" + request.Error());
  };
}

void TryGet(const std::string& url, const HttpUtil::Handler& callback, int attemptsLeft) {
  WebRequest::Get(url, [=](WebRequest& request) {
    if (!request.Succeeded() && attemptsLeft > 1) return TryGet(url, callback, attemptsLeft - 1);
    ReportingTo(callback)(request);
  });
}

}  // namespace

void HttpUtil::Get(const std::string& url, Handler callback) { TryGet(url, callback, kGetAttempts); }

void HttpUtil::Post(const std::string& url, const std::string& fileName, const Bytes& data, Handler callback) {
  const auto request = WebRequest::Create(url);
  request->form = {{"type", "file"}, {"log_file", std::string(AsText(data)), fileName, "application/x-gzip"}};
  request->onDone = ReportingTo(std::move(callback));
  request->Send();
}

void HttpUtil::Post(const std::string& url, const std::string& requestBody, Handler callback) {
  WebRequest::Post(url, requestBody, ReportingTo(std::move(callback)));
}

void HttpMethod::Run() {
  HttpUtil::Get(getRequestUrl(), [this, keep = shared_from_this()](int result, const std::string& text) {
    if (result != 0) return Log::Error("httpMethod failed.....{}", UrlUtil::WithoutQuery(getRequestUrl()));
    ResultDataHandler(text);
    NotifyItemFinish();
  });
}
