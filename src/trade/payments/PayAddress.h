#pragma once

#include <string>
#include <string_view>

// The address of a request to the pay server or the web server, with its query. Values are percent-encoded.
//   PayAddress::Web("/data/checkOrder.do").With("userId", 7).With("orderNo", orderNo).Text()
class PayAddress {
 public:
  // `start` ends with its question mark.
  explicit PayAddress(std::string start) : text_(std::move(start)) {}
  // Another page of the pay server, whose order address is `orderUrl`.
  static PayAddress Beside(std::string_view orderUrl, std::string_view page);
  // The web page on which an item is paid. `kind` is the kind of recharge, such as "a" for the usual one.
  static PayAddress PayPage(int itemId, int userId, const std::string& kind);
  static PayAddress Web(std::string_view path);

  PayAddress& With(std::string_view key, std::string_view value);
  PayAddress& With(std::string_view key, int value) { return With(key, std::to_string(value)); }
  // One value of several fields, with a plain "|" between them.
  PayAddress& WithFields(std::string_view key, std::initializer_list<std::string> fields);

  const std::string& Text() const { return text_; }
  // For the log: without the values that are tokens or the channel's ids.
  static std::string WithoutSecrets(std::string_view address);

 private:
  std::string text_;
};
