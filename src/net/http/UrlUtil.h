#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/core/Value.h"

// Names and values, in the order in which they are sent.
using Parameters = std::vector<std::pair<std::string, Value>>;

class UrlUtil {
 public:
  // Throws when no "/" follows the host, or the port is none.
  static void ParseUrl(const std::string& url, std::string& host, int& port, std::string& pathAndQuery);
  static std::string HostOf(const std::string& url);
  // For logs, since a query may hold the session's token.
  static std::string WithoutQuery(const std::string& url) { return url.substr(0, url.find('?')); }

  static std::string GetQueryString(const Parameters& requestParams, bool urlEncode);

  // The public fields of a record, unescaped; those of a nested record stand in its place. A record that sends a field
  // under another name lists it in a static `std::map<std::string, std::string> CustomFieldName`.
  static std::string ToUrlString(const Value& dto);
  static std::string GetRequestString(const std::string& domainName, const Value& dto);

  // The public fields of a record or an object by their own names, and a static field of its class, if it has that.
  static Parameters FieldsOf(const Value& dto);
  template <class T>
  static const T* StaticFieldOf(const Value& dto, std::string_view name) {
    return static_cast<const T*>(FindStaticField(dto, name, typeid(T*)));
  }

 private:
  static const void* FindStaticField(const Value& dto, std::string_view name, const std::type_info& pointerType);
};
