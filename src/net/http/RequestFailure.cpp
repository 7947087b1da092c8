/*
 * Tells a usable answer from a failed request or a substituted page, and words the failure for the
 * player.
 */
#include "net/http/RequestFailure.h"

#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"

bool IsAnswered(const WebRequest& request) {
  return request.Succeeded() && !str::Trim(request.Body()).starts_with('<');
}

std::string ExplainFailure(const WebRequest& request) {
  constexpr const char* kNotReached = "无法连接服务器，请检查网络";
  Log::Warning("a web request has failed: {}", request.Succeeded() ? "a page came in its place" : request.Error());
  // Checked ahead of the state, since a page in place of the answer means that the server wasn't
  // reached.
  if (request.Succeeded()) return kNotReached;
  switch (request.GetState()) {
    case WebRequest::State::Finished:
      return "服务器暂时无法处理您的请求，请稍后再试";
    case WebRequest::State::TimedOut:
      return "服务器没有响应，请稍后再试";
    default:
      return kNotReached;
  }
}
