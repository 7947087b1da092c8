// What the client asks before it has any content.

#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "localserver/Secrets.h"
#include "localserver/pages/Web.h"

namespace localserver {

namespace {

constexpr const char* kTermsPath = "/version/terms.html";
constexpr const char* kTermsDate = "20250101";

// The policy, the agreement, the list of partners, the date of their last change, the list of collected data.
HttpAnswer PrivacyLinks(LocalServer& server, const HttpRequest&) {
  return {fmt::format("{0}|{0}|{0}|{1}|{0}", server.Url() + kTermsPath, kTermsDate)};
}

HttpAnswer Terms(LocalServer&, const HttpRequest&) {
  return {.body =
              "<title>用户协议与隐私政策</title><h1>用户协议与隐私政策</h1>"
              "<p>本地服务器只在这台电脑上运行。账号、金币和道具保存在游戏的数据文件夹中，不会发送给任何第三方。",
          .contentType = "text/html; charset=utf-8"};
}

struct ServerIdentity {
  std::string id;
};

// By which clients tell the accounts of several servers apart, wherever this one listens.
const std::string& IdOf(LocalServer& server) {
  std::string& id = server.ledger.Get<ServerIdentity>().id;
  if (id.empty()) id = secrets::NewToken();
  return id;
}

HttpAnswer FirstInfo(LocalServer& server, const HttpRequest&) {
  const std::string version = files::Read(files::ProgramFolder() / "packages/DefaultPackage.version").value_or("");
  return {.body = fmt::format(R"({{"downloadUrl":"{}","bundleKey":"{}","serverId":"{}"}})", server.Url(),
                              str::Trim(version), IdOf(server)),
          .contentType = "application/json"};
}

// The name resolver. The only name that clients know here is an address already, so it goes back as it came:
// enciphered.
HttpAnswer ResolveName(LocalServer&, const HttpRequest& request) { return {request.Parameter("dn")}; }

const Pages kPages = {
    {"/d", ResolveName},
    {"/version/getPrivacyUrl.do", PrivacyLinks},
    {"/version/getFirstInfo.do", FirstInfo},
    {kTermsPath, Terms},
};

}  // namespace

}  // namespace localserver
