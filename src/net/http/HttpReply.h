#pragma once

#include <map>
#include <string>
#include <string_view>

// An HTTP/1.1 reply, read from all that a server sent before it closed.
struct HttpReply {
  int status = 0;
  std::map<std::string, std::string> headers;  // by their names in lower case
  std::string body;

  // Both throw when the bytes are no reply, or not a whole one.
  static HttpReply Parse(std::string_view received);
  static std::string ParseChunckData(std::string_view chunked);

  // Empty when there is none.
  std::string Header(std::string_view name) const;
};
