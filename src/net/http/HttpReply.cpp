#include "net/http/HttpReply.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/core/Strings.h"

namespace {

constexpr std::string_view kLineEnd = "\r\n";
constexpr size_t kMostSizeDigits = 15;

std::string_view Take(std::string_view& rest, size_t count) {
  if (count > rest.size()) throw std::runtime_error("the reply is cut short");
  const std::string_view taken = rest.substr(0, count);
  rest.remove_prefix(count);
  return taken;
}

std::string_view TakeLine(std::string_view& rest) {
  const std::string_view line = Take(rest, rest.find(kLineEnd));
  Take(rest, kLineEnd.size());
  return line;
}

int StatusIn(std::string_view line) {
  const auto digits = std::search_n(line.begin(), line.end(), 3, 0, [](char c, int) { return c >= '0' && c <= '9'; });
  if (digits == line.end()) throw std::runtime_error("the reply has no status");
  return str::Parse<int>({digits, 3});
}

std::optional<uint64_t> ChunkSizeIn(std::string_view line) {
  const std::string_view digits = line.substr(0, line.find(';'));
  uint64_t size = 0;
  const auto [end, error] = std::from_chars(digits.begin(), digits.end(), size, 16);
  if (error != std::errc() || end != digits.end() || digits.size() > kMostSizeDigits) return std::nullopt;
  return size;
}

}  // namespace

HttpReply HttpReply::Parse(std::string_view received) {
  HttpReply reply;
  reply.status = StatusIn(TakeLine(received));
  for (std::string_view line; !(line = TakeLine(received)).empty();) {
    const size_t colon = line.find(':');
    if (colon == line.npos) continue;
    reply.headers.emplace(str::Lower(str::Trim(line.substr(0, colon))), str::Trim(line.substr(colon + 1)));
  }
  if (const std::string length = reply.Header("Content-Length"); !length.empty()) {
    reply.body = Take(received, str::Parse<size_t>(length));
  } else if (str::Lower(reply.Header("Transfer-Encoding")) == "chunked") {
    reply.body = ParseChunckData(received);
  } else {
    reply.body = received;
    reply.headers["content-length"] = std::to_string(received.size());
  }
  return reply;
}

std::string HttpReply::ParseChunckData(std::string_view chunked) {
  std::string body;
  while (const uint64_t size = ChunkSizeIn(TakeLine(chunked)).value_or(0)) {
    if (size > INT32_MAX) {
      Log::Info("ParseResponseHeader:a chunk of {} bytes", size);
      continue;
    }
    body += Take(chunked, size);
    if (!TakeLine(chunked).empty()) throw std::runtime_error("a chunk is longer than it says");
  }
  return body;
}

std::string HttpReply::Header(std::string_view name) const {
  const auto found = headers.find(str::Lower(name));
  return found == headers.end() ? "" : found->second;
}
