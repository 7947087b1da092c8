/*
 * Passes a script's messages on to DispatcherUtil and its web requests to WebRequest. The
 * SendHttpRequest of Framework::Lua goes through the one of LuaTool and wraps the callback.
 */
#include "script/LuaDispatcherUtil.h"

#include "engine/core/Log.h"
#include "engine/host/WebRequest.h"
#include "net/DispatcherUtil.h"

void LuaTool::LuaDispatcherUtil::SendMsg(int iMsgType, const Bytes& obj) { DispatcherUtil::SendMsg(iMsgType, obj); }

void LuaTool::LuaDispatcherUtil::SendMsgTo(int msgType, const Bytes& obj, const std::string& strDispatcherKey) {
  DispatcherUtil::SendMsg(msgType, obj, strDispatcherKey);
}

void LuaTool::LuaDispatcherUtil::SendHttpRequest(const std::string& url, HttpCallback callBack) {
  WebRequest::Get(url, [callBack](WebRequest& request) {
    callBack(request.Succeeded(), request.Succeeded() ? request.Body() : request.Error());
  });
}

void Framework::Lua::LuaDispatcherUtil::SendHttpRequest(const std::string& url, HttpCallback callBack) {
  LuaTool::LuaDispatcherUtil::SendHttpRequest(url, [callBack](bool succeeded, const std::string& text) {
    // A standard exception from the callback ends here as a log line. A failed request is no
    // exception: it arrives as a false flag with the error's text.
    try {
      callBack(succeeded, text);
    } catch (const std::exception& failure) {
      Log::Error("Lua Http Req Exception => {}", failure.what());
    }
  });
}
