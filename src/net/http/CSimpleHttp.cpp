/*
 * Carries out an HTTP visit, on the caller's thread or on a detached one, and leaves the status,
 * headers, body and error in the object. `FollowRedirects` calls `Fetch` for each hop, which
 * builds the request, connects, and has `Exchange` send it and gather the reply. Failures travel
 * up as exceptions until `Visit` makes them the error text. After `AsyncVisit` the results may be
 * read only once the visit is done.
 */
#include "net/http/CSimpleHttp.h"

#include <thread>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "net/http/HttpReply.h"
#include "net/http/UrlUtil.h"

namespace {

constexpr char kUserAgent[] = "Mozilla/4.0 (compatible; MSIE 6.0; Windows NT 5.1)";
constexpr size_t kSliceSize = 10240;
constexpr size_t kLongestReply = 64 << 20;
constexpr int kSilenceLimitMs = 60'000;
constexpr int kMostRedirects = 8;
constexpr int kRedirect = 302;

}  // namespace

void CSimpleHttp::AsyncVisit(const std::string& url) {
  m_bCancelAsync = false;
  m_bIsDone = false;
  // This runs before the thread starts, because the thread reads `routes_` without a lock.
  PrepareRoute(url);
  // The captured pointer keeps the object alive until the visit ends, even if its owner lets go.
  // It must therefore be owned by a `shared_ptr`, or `shared_from_this` throws.
  std::thread([self = shared_from_this(), url, hold = Clock::TakeHold()] { self->Visit(url); }).detach();
}

std::optional<Bytes> CSimpleHttp::SyncVisit(const std::string& url) {
  m_bIsDone = false;
  PrepareRoute(url);
  Visit(url);
  return m_strError.empty() ? std::optional(m_sBytes) : std::nullopt;
}

void CSimpleHttp::CancelRequest() {
  const std::lock_guard lock(clientMutex_);
  m_bCancelAsync = true;
  if (const auto client = m_sTcpClient.lock()) client->Close();
}

std::string CSimpleHttp::makeReqStr(const std::string& url, std::string& host, int& port) {
  std::string path;
  UrlUtil::ParseUrl(url, host, port, path);
  // A `Host` set by the caller wins over the URL's, and stays set for later calls.
  if (Host.empty()) Host = host;
  // A line break would end the header line early and turn the rest of the URL into headers of its
  // own.
  if ((path + Host).find_first_of("\r\n") != std::string::npos) throw std::invalid_argument("a URL has a line break");
  std::string request =
      fmt::format("{} {} HTTP/1.1\r\nAccept: */*\r\nAccept-Language: zh-cn\r\nUser-Agent: {}\r\nHost: {}\r\n",
                  Connection == ConnectionType::POST ? "POST" : "GET", path, kUserAgent, Host);
  if (HasPostBody()) {
    request +=
        fmt::format("Content-Length: {}\r\nContent-Type: application/x-www-form-urlencoded\r\n", PostData.size());
  }
  return request + fmt::format("Connection: {}\r\n\r\n", KeepAlive ? "keep-alive" : "close");
}

bool CSimpleHttp::HttpConnect(const std::string& host, int port, const std::string& reqStr) {
  return Exchange(*Open(host, port), reqStr);
}

bool CSimpleHttp::HttpsConnect(const std::string& host, const std::string& ip, int port, const std::string& reqStr) {
  const std::shared_ptr<TcpClient> client = Open(ip, port);
  try {
    // TLS gets the URL's host even when the connection goes to a fixed IP. A failure here is only
    // logged, and `Fetch` then reports that there was no reply.
    client->StartTls(host, ConnectTimeOut * 1000);
  } catch (const std::exception& failure) {
    Log::Info("{}", failure.what());
    return false;
  }
  return Exchange(*client, reqStr);
}

void CSimpleHttp::PrepareRoute(const std::string& url) try {
  std::string host, path;
  int port = 0;
  UrlUtil::ParseUrl(url, host, port, path);
  if (!DplusIP.empty()) host = DplusIP;
  // The key is the name that `Open` will look up: the fixed IP if there is one, else the host.
  routes_[host] = CAsyncTcpClient::RouteTo(host, port);
} catch (const std::exception&) {
  // The visit meets the same bad URL, and reports it.
}

void CSimpleHttp::Visit(const std::string& url) {
  m_strError.clear();
  try {
    FollowRedirects(url);
  } catch (const std::exception& failure) {
    m_strError = fmt::format("Exception: {}", failure.what());
  }
  // The flag is set last, and after failures too, since a poller takes it as leave to read the
  // results.
  m_bIsDone = true;
}

void CSimpleHttp::FollowRedirects(std::string url) {
  Fetch(url);
  // A 302 without a location leaves the loop and fails the status check below, as 302 / 100 is 3.
  for (int redirects = 0; StatusCode == kRedirect && responseHeaders.contains("location"); ++redirects) {
    // Eight redirects are followed; a ninth throws.
    if (redirects == kMostRedirects) throw std::runtime_error("too many redirects");
    // This is a copy because `Fetch` replaces `responseHeaders`.
    const std::string next = responseHeaders.at("location");
    // The fixed IP belongs to the old host, so another host has to be reached by its own name.
    // `Host` is emptied in either case, and `makeReqStr` fills it from the new URL.
    if (UrlUtil::HostOf(next) != UrlUtil::HostOf(url)) DplusIP.clear();
    Host.clear();
    Fetch(url = next);
  }
  if (StatusCode / 100 != 2) {
    throw std::runtime_error(fmt::format("Error StatusCode {}url:{}", StatusCode, UrlUtil::WithoutQuery(url)));
  }
}

void CSimpleHttp::Fetch(const std::string& url) {
  ThrowIfCancelled();
  std::string host;
  int port = 0;
  const std::string request = makeReqStr(url, host, port);
  const std::string address = DplusIP.empty() ? host : DplusIP;
  const bool secure = str::Lower(url).starts_with("https://");
  if (!(secure ? HttpsConnect(host, address, port, request) : HttpConnect(address, port, request))) {
    throw std::runtime_error("there was no reply");
  }
}

std::shared_ptr<TcpClient> CSimpleHttp::Open(const std::string& host, int port) {
  Route route = routes_.contains(host) ? routes_.at(host) : Route{host};
  // Routes are kept by host alone, so one may have been made for another port, as when a redirect
  // goes from http to https on the same host.
  route.port = port;
  const auto client = std::make_shared<TcpClient>(route, ConnectTimeOut * 1000);
  const std::lock_guard lock(clientMutex_);
  // The flag is tested under the lock that `CancelRequest` takes. Either the cancel came first and
  // this throws, or it comes later and finds the client to close.
  ThrowIfCancelled();
  m_sTcpClient = client;
  return client;
}

// A form's body goes out over TLS, too: the server has been told its length, and would wait for it.
bool CSimpleHttp::Exchange(TcpClient& client, const std::string& reqStr) {
  client.Write(AsBytes(HasPostBody() ? reqStr + PostData : reqStr), kSilenceLimitMs);
  Bytes received;
  Bytes slice(kSliceSize);
  while (const size_t count = client.Read(slice, kSilenceLimitMs)) {
    Append(received, ByteView(slice).first(count));
    // The test follows the append, so the buffer can exceed the limit by at most one slice.
    if (received.size() > kLongestReply) throw std::length_error("the reply is too long");
  }
  // A cancel closes the client, which may end the loop like a normal end of the reply; without
  // this test a cut reply could pass as whole.
  ThrowIfCancelled();
  if (received.empty()) return false;
  HttpReply reply = HttpReply::Parse(AsText(received));
  StatusCode = reply.status;
  responseHeaders = std::move(reply.headers);
  m_sBytes = CopyOf(AsBytes(reply.body));
  return true;
}

void CSimpleHttp::ThrowIfCancelled() const {
  if (m_bCancelAsync) throw std::runtime_error("user cancelled http request.");
}
