#pragma once

#include "app/TaskChain.h"
#include "net/Wire.h"

// Web requests that call back on the main thread: with 0 and the response's text, or with -1 and what went wrong.
class HttpUtil {
 public:
  using Handler = Callback<void(int, const std::string&)>;

  // Tries three times.
  static void Get(const std::string& url, Handler callback);
  // These two try once. The first uploads a gzipped log, the second posts a form.
  static void Post(const std::string& url, const std::string& fileName, const Bytes& data, Handler callback);
  static void Post(const std::string& url, const std::string& requestBody, Handler callback);
};

// A GET as an item of a task chain. When it fails, the chain stops there.
class HttpMethod : public ScheduleItem {
 public:
  HttpMethod(Callback<std::string()> requestUrl, Callback<void(const std::string&)> handler)
      : getRequestUrl(std::move(requestUrl)), ResultDataHandler(std::move(handler)) {}

  void Run() override;

 private:
  Callback<std::string()> getRequestUrl;
  Callback<void(const std::string&)> ResultDataHandler;
};
