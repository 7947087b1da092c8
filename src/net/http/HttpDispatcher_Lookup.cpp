#include <random>

#include "app/CenterServerManage.h"
#include "engine/core/Clock.h"
#include "engine/core/Hashes.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "net/Cipher.h"
#include "net/http/HttpDispatcher.h"
#include "net/http/InvokeHelper.h"
#include "net/http/UrlUtil.h"

namespace {

constexpr size_t kShortestAddress = 9;
constexpr size_t kShortestAnswer = 10;

std::string ResolverKey() { return Settings::Get("resolver_des_key"); }

std::string ResolverUrl() {
  const std::string url = Settings::Get("resolver_url");
  return url.empty() ? CenterServerManage::ServerUrl : url;
}

}  // namespace

void HttpDispatcher::GetDPlusIPArr() {
  m_lisDplusIPS.clear();
  const std::string name = DesEcbPKCS7Encrypt(ResolverKey(), UrlUtil::HostOf(m_strURL));
  if (name.empty()) return;
  WebRequest::Get(ResolverUrl() + "/d?dn=" + name + "&id=" + Settings::Get("resolver_account"),
                  {this, &HttpDispatcher::OnLookedUp});
}

void HttpDispatcher::OnLookedUp(WebRequest& answer) {
  if (!m_lisDplusIPS.empty()) return;
  if (answer.Succeeded()) {
    TakeAddresses(answer.Body());
  } else {
    Log::Info("GetDPlusIPArr error:{}", answer.Error());
    m_lisDplusIPS.push_back(UrlUtil::HostOf(m_strURL));
  }
  Log::Info("SOCKET_LINK_SUCCESS");
  ReportLink();
}

void HttpDispatcher::TakeAddresses(const std::string& enciphered) {
  try {
    for (const std::string& piece : str::Split(DesEcbPKCS7Decrypt(enciphered, ResolverKey()), ';')) {
      if (piece.size() >= kShortestAddress) m_lisDplusIPS.push_back(piece);
    }
  } catch (const std::exception& failure) {
    Log::Info("res: {}", failure.what());
    m_lisDplusIPS.push_back(UrlUtil::HostOf(m_strURL));
  }
}

void HttpDispatcher::CheckDPlusLink() {
  if (!m_lisDplusIPS.empty()) return;
  m_lisDplusIPS.push_back(UrlUtil::HostOf(m_strURL));
  ReportLink();
}

void HttpDispatcher::ReportLink() {
  InvokeHelper::inst()->CancelLater({this, &HttpDispatcher::CheckDPlusLink});
  inbox_.PutStatus(SocketStatusInfo::SOCKET_LINK_SUCCESS, m_strURL);
}

std::string HttpDispatcher::GetDplusIp() const {
  if (m_lisDplusIPS.empty()) return "";
  return m_lisDplusIPS[std::mt19937(Clock::LocalNow().second)() % m_lisDplusIPS.size()];
}

std::string HttpDispatcher::DesEcbPKCS7Encrypt(const std::string& key, const std::string& str) try {
  return hex::Encode(Cipher(Cipher::Kind::DesEcb, Cipher::Direction::Encrypt, key).Run(str));
} catch (const std::exception& failure) {
  Log::Error("DesEcbPKCS7Encrypt str:{} e:{}", str, failure.what());
  return "";
}

std::string HttpDispatcher::DesEcbPKCS7Decrypt(const std::string& stringToDecrypt, const std::string& sKey) {
  if (stringToDecrypt.size() < kShortestAnswer) return "";
  const std::optional<std::string> bytes = hex::Decode(str::Trim(stringToDecrypt));
  if (!bytes) throw std::invalid_argument("the text isn't hexadecimal");
  return Cipher(Cipher::Kind::DesEcb, Cipher::Direction::Decrypt, sKey).Run(*bytes);
}
