#include "net/http/RequestFailure.h"

#include "engine/core/Log.h"
#include "engine/host/WebRequest.h"

std::string ExplainFailure(const WebRequest& request) {
  Log::Warning("a web request has failed: {}", request.Error());
  switch (request.GetState()) {
    case WebRequest::State::Finished:
      return "服务器暂时无法处理您的请求，请稍后再试";
    case WebRequest::State::TimedOut:
      return "服务器没有响应，请稍后再试";
    default:
      return "无法连接服务器，请检查网络";
  }
}
