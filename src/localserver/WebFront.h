#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>

namespace localserver {

struct HttpRequest {
  std::string path;
  std::map<std::string, std::string> parameters;  // of the query and of a form
  std::string body;

  // Empty when there is none.
  std::string Parameter(const std::string& name) const;
};

struct HttpAnswer {
  std::string body;
  int status = 200;
  std::string contentType = "text/plain; charset=utf-8";
};

// The server's HTTP port. Its own threads speak the protocol and serve the content packages; every other request waits
// until the main thread answers it in `Serve`.
class WebFront {
 public:
  // On loopback only. Throws `std::system_error` when the port is taken.
  explicit WebFront(int port);
  ~WebFront();

  void Serve(const std::function<HttpAnswer(const HttpRequest&)>& answer);

 private:
  class Implementation;
  std::unique_ptr<Implementation> implementation_;
};

}  // namespace localserver
