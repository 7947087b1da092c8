/*
 * Turns the text of an HTTP request into a head and parameters, and an answer back into text.
 * `HttpHead::Read` comes first, because `HttpRequest::Read` needs its target and fields to find
 * the query and to tell how the body is written. Query and body fill the same map, where the first
 * value of a name stays.
 */
#include "localserver/HttpMessages.h"

#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "localserver/Handlers.h"

namespace localserver {

namespace {

constexpr std::string_view kLineBreak = "\r\n";

using Fields = std::map<std::string, std::string>;

const std::string& Find(const Fields& fields, const std::string& name) {
  // Static, so that the reference outlives the call.
  static const std::string kNone;
  const auto found = fields.find(name);
  return found == fields.end() ? kNone : found->second;
}

// What stands between the two, or nothing.
std::string_view Between(std::string_view text, std::string_view before, std::string_view after) {
  const size_t start = text.find(before);
  if (start == text.npos) return {};
  text.remove_prefix(start + before.size());
  // Without `after`, this is all the rest, as for a boundary that ends its header.
  return text.substr(0, text.find(after));
}

// "a=1&b=2"
void ReadPairs(std::string_view text, Fields& parameters) {
  for (const std::string& pair : str::SplitSkippingEmpty(text, '&')) {
    // "a" without a "=" becomes a parameter with an empty value.
    const size_t name = pair.find('=');
    const std::string_view value = name == pair.npos ? "" : std::string_view(pair).substr(name + 1);
    parameters.emplace(WebRequest::Unescape(pair.substr(0, name)), WebRequest::Unescape(value));
  }
}

// Each part has a head of its own, and ends with a line break.
void ReadParts(std::string_view text, std::string_view boundary, Fields& parameters) {
  constexpr std::string_view kEndOfHead = "\r\n\r\n";
  for (const std::string& part : str::Split(text, "--" + std::string(boundary))) {
    const size_t head = part.find(kEndOfHead);
    // Skips what precedes the first boundary and the "--" after the last.
    if (head == part.npos) continue;
    std::string content = part.substr(head + kEndOfHead.size());
    // Takes off one line break only, as any before it belong to the content.
    if (content.ends_with(kLineBreak)) content.resize(content.size() - kLineBreak.size());
    // The space before `name` keeps `filename="` from matching.
    parameters.emplace(Between(part.substr(0, head), " name=\"", "\""), std::move(content));
  }
}

}  // namespace

HttpHead HttpHead::Read(std::string_view text) {
  const std::vector<std::string> lines = str::Split(text, kLineBreak);
  const std::vector<std::string> request = str::Split(lines.front(), ' ');
  if (request.size() != 3 || !request[2].starts_with("HTTP/1.")) throw BadMessage("this port speaks HTTP 1");
  HttpHead head{.method = request[0], .target = request[1]};
  for (const std::string& line : lines) {
    const size_t name = line.find(':');
    // Names are stored in lower case, so `Field` must be asked in lower case. Only the first colon
    // divides: "Host: localhost:80" gives "localhost:80".
    if (name != line.npos) head.fields.emplace(str::Lower(line.substr(0, name)), str::Trim(line.substr(name + 1)));
  }
  return head;
}

std::string HttpHead::Field(const std::string& name) const { return Find(fields, name); }

HttpRequest HttpRequest::Read(const HttpHead& head, std::string_view body) {
  // Without a "?" this is the whole length, and the path is the whole target. "/a?b=1" gives 2, so
  // the path is "/a" and the pairs start after it.
  const size_t query = std::min(head.target.find('?'), head.target.size());
  HttpRequest request{.path = WebRequest::Unescape(head.target.substr(0, query)),
                      .rangeFrom = std::string(Between(head.Field("range"), "bytes=", "-"))};
  if (query < head.target.size()) ReadPairs(std::string_view(head.target).substr(query + 1), request.parameters);
  // Kept in a variable, since the boundary is a view into it.
  const std::string type = head.Field("content-type");
  if (type.starts_with("multipart/form-data")) {
    ReadParts(body, Between(type, "boundary=", ";"), request.parameters);
  } else {
    ReadPairs(body, request.parameters);
  }
  return request;
}

std::string HttpRequest::Parameter(const std::string& name) const { return Find(parameters, name); }

std::string HttpAnswer::Text() const {
  const std::string range = contentRange.empty() ? "" : fmt::format("Content-Range: {}\r\n", contentRange);
  // The reason after the status is left empty, but its space must stay. The length counts bytes,
  // not characters.
  return fmt::format("HTTP/1.1 {} \r\nContent-Type: {}\r\nContent-Length: {}\r\n{}Connection: close\r\n\r\n{}", status,
                     contentType, body.size(), range, body);
}

}  // namespace localserver
