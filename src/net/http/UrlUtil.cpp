/*
 * Splits URLs into host, port and path, and turns records into query strings by reflection. For a
 * query, `Flatten` collects the pairs from `FieldsOf`, renames them where the record asks for it,
 * and `GetQueryString` joins them.
 */
#include "net/http/UrlUtil.h"

#include <map>
#include <stdexcept>

#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/ClassInfo.h"

namespace {

constexpr int kHttpPort = 80;
constexpr int kHttpsPort = 443;

void Flatten(const Value& dto, Parameters& pairs) {
  // Looked up anew at each level, so a nested record is renamed by its own map and not by its
  // parent's.
  const auto* wireNames = UrlUtil::StaticFieldOf<std::map<std::string, std::string>>(dto, "CustomFieldName");
  for (const auto& [name, value] : UrlUtil::FieldsOf(dto)) {
    if (value.GetBox()) {
      // The nested field's own name is dropped: a=1, inner={b=2}, c=3 becomes a=1, b=2, c=3.
      Flatten(value, pairs);
    } else {
      pairs.emplace_back(wireNames && wireNames->contains(name) ? wireNames->at(name) : name, value);
    }
  }
}

}  // namespace

void UrlUtil::ParseUrl(const std::string& url, std::string& host, int& port, std::string& pathAndQuery) {
  const std::string lower = str::Lower(url);
  const bool secure = lower.starts_with("https://");
  const size_t start = secure || lower.starts_with("http://") ? url.find("//") + 2 : 0;
  const size_t slash = url.find('/', start);
  if (slash == url.npos) throw std::invalid_argument("the URL " + WithoutQuery(url) + " has no path");
  const std::string authority = url.substr(start, slash - start);
  const size_t colon = authority.find(':');
  port = colon != url.npos ? str::Parse<uint16_t>(authority.substr(colon + 1)) : secure ? kHttpsPort : kHttpPort;
  pathAndQuery = url.substr(slash);
  host = authority.substr(0, colon);
}

std::string UrlUtil::HostOf(const std::string& url) {
  std::string host, path;
  int port = 0;
  ParseUrl(url, host, port, path);
  return host;
}

std::string UrlUtil::GetQueryString(const Parameters& requestParams, bool urlEncode) {
  std::vector<std::string> pairs;
  for (const auto& [name, value] : requestParams) {
    const std::string text = value.ToString();
    pairs.push_back(name + "=" + (urlEncode ? WebRequest::Escape(text) : text));
  }
  return str::Join(pairs, "&");
}

std::string UrlUtil::ToUrlString(const Value& dto) {
  Parameters pairs;
  Flatten(dto, pairs);
  return GetQueryString(pairs, false);
}

std::string UrlUtil::GetRequestString(const std::string& domainName, const Value& dto) {
  return domainName + "?" + ToUrlString(dto);
}

Parameters UrlUtil::FieldsOf(const Value& dto) {
  // Nothing at all counts as a record without fields, while a value that is no record throws.
  if (dto.IsNothing()) return {};
  const Instance record = Instance::Of(dto);
  if (!record) throw std::invalid_argument("parameters must be the fields of a record");
  Parameters fields;
  for (const auto& [info, address] : record.Fields()) {
    if (info->isPublic) fields.emplace_back(info->name, ReadValue(*info->type, address));
  }
  return fields;
}

const void* UrlUtil::FindStaticField(const Value& dto, std::string_view name, const std::type_info& pointerType) {
  const Instance record = Instance::Of(dto);
  if (!record) return nullptr;
  for (const FieldInfo& field : record.type->fields) {
    // The exact type must match as well as the name, because `StaticFieldOf` casts the address
    // without a further check.
    if (field.name == name && field.type->pointerId && *field.type->pointerId == pointerType)
      return field.staticAddress;
  }
  return nullptr;
}
