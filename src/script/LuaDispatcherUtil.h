#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Callback.h"
#include "net/Wire.h"

namespace LuaTool {

// How scripts send: a body that they have built themselves, or a web request.
class LuaDispatcherUtil {
 public:
  // Whether it succeeded, and the answer or the error.
  using HttpCallback = Callback<void(bool, const std::string&)>;

  static void SendMsg(int iMsgType, const Bytes& obj);
  static void SendMsgTo(int msgType, const Bytes& obj, const std::string& strDispatcherKey);
  static void SendHttpRequest(const std::string& url, HttpCallback callBack);
};

}  // namespace LuaTool

namespace Framework::Lua {

class LuaDispatcherUtil : public LuaTool::LuaDispatcherUtil {
 public:
  // Logs a failure of the callback in words of its own.
  static void SendHttpRequest(const std::string& url, HttpCallback callBack);
  static int32_t HostToNetworkOrder(int32_t host) { return ByteSwapped(host); }
};

}  // namespace Framework::Lua
