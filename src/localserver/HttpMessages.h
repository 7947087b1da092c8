#pragma once

#include <map>
#include <string>
#include <string_view>

namespace localserver {

// What comes before a request's body.
struct HttpHead {
  std::string method;
  std::string target;                         // path and query, as they were sent
  std::map<std::string, std::string> fields;  // their names in small letters

  // Throws a `BadMessage`.
  static HttpHead Read(std::string_view text);
  // Empty when there is none.
  std::string Field(const std::string& name) const;
};

struct HttpRequest {
  std::string path;
  std::map<std::string, std::string> parameters;  // of the query and of a form
  std::string rangeFrom;                          // "7" when only the bytes from there on are wanted

  static HttpRequest Read(const HttpHead& head, std::string_view body);
  // Empty when there is none.
  std::string Parameter(const std::string& name) const;
};

struct HttpAnswer {
  std::string body;
  int status = 200;
  std::string contentType = "text/plain; charset=utf-8";
  std::string contentRange;

  std::string Text() const;
};

}  // namespace localserver
