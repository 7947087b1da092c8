/*
 * Builds request addresses by appending to one string. Beside, PayPage and Web supply the start up
 * to its question mark, and With and WithFields add escaped values and return the same object for
 * chaining. WithoutSecrets works on finished text, for logging.
 */
#include "trade/payments/PayAddress.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "platform/PlatformAPI.h"

// Only the page name is swapped, so the question mark that the constructor expects must come from
// the order address.
PayAddress PayAddress::Beside(std::string_view orderUrl, std::string_view page) {
  return PayAddress(str::Replace(orderUrl, "appPay.do", page));
}

// The page expects its own question mark, although the address ends in one.
PayAddress PayAddress::PayPage(int itemId, int userId, const std::string& kind) {
  PayAddress address =
      PayAddress(CenterServerManage::m_urlInfullUrl + "?").With("appid", Settings::Get("pay_page_app_id"));
  // Only position tells these ten fields apart, so a new or empty one must not shift the others.
  return address.WithFields(
      "param", {std::to_string(itemId), std::to_string(userId), "0", "1", CenterServerManage::m_fClientVersion,
                ZQ_GlobalData::g_pid, std::to_string(ZQ_GlobalData::g_iGameId), PlatformAPI::GetMacAddress(), kind,
                ZQ_GlobalData::GetSandBoxParam()});
}

PayAddress PayAddress::Web(std::string_view path) {
  return PayAddress(fmt::format("{}{}?", CenterServerManage::GetWebMainUrl(), path));
}

PayAddress& PayAddress::With(std::string_view key, std::string_view value) {
  return WithFields(key, {std::string(value)});
}

PayAddress& PayAddress::WithFields(std::string_view key, std::initializer_list<std::string> fields) {
  std::vector<std::string> escaped;
  // Escaping comes before joining, so a "|" inside a field stays distinct from the separators:
  // "a|b" and "c" become "a%7Cb|c".
  for (const std::string& field : fields) escaped.push_back(WebRequest::Escape(field));
  text_ += fmt::format("{}{}={}", text_.ends_with('?') ? "" : "&", key, str::Join(escaped, "|"));
  return *this;
}

std::string PayAddress::WithoutSecrets(std::string_view address) {
  std::vector<std::string> members = str::Split(address, '&');
  for (std::string& member : members) {
    for (const std::string_view secret : {"userToken=", "szThirdOrderId=", "appid="}) {
      // Searches the whole member, since the first one also holds the path. The name stays and the
      // rest goes: "userToken=ab&userId=7" becomes "userToken=&userId=7".
      if (const size_t at = member.find(secret); at != member.npos) member.resize(at + secret.size());
    }
  }
  return str::Join(members, "&");
}
