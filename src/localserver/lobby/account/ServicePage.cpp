// The customer service's page, which knows from its signed address who asks.

#include "engine/core/Strings.h"
#include "lobby/account/ZQ_LoginIdentity.h"
#include "localserver/Secrets.h"
#include "localserver/pages/Web.h"

namespace localserver {

namespace {

constexpr const char* kPage = R"(<!doctype html>
<html lang="zh"><meta charset="utf-8"><title>客服中心</title>
<style>body{{background:#0b3a7c;color:#eaf8ff;font:20px sans-serif;text-align:center;padding:12vh 8vw}}
h1{{color:#ffd54a}}p{{line-height:1.7}}</style>
<h1>客服中心</h1><p>{}</p></html>)";

HttpAnswer Html(const std::string& text, int status = 200) {
  return {fmt::format(kPage, text), status, "text/html; charset=utf-8"};
}

bool IsSigned(const HttpRequest& request) {
  std::map<std::string, std::string> fields = request.parameters;
  fields.erase("sign");
  const std::string expected = ZQ_LoginIdentity::Sign(fields);
  return secrets::Equal(request.Parameter("sign"), expected.substr(expected.rfind('=') + 1));
}

HttpAnswer Welcome(LocalServer& server, const HttpRequest& request) {
  constexpr int kForbidden = 403;
  const Account* account = server.ledger.Find(str::TryParse<int>(request.Parameter("userId")).value_or(0));
  const bool isPlayer = account && server.ledger.IsToken(*account, request.Parameter("userToken"));
  if (!IsSigned(request) || !isPlayer) return Html("链接已失效，请从游戏里重新打开。", kForbidden);
  return Html(fmt::format("您好，编号 {} 的船长！<br>本地服务器没有真人客服。遇到问题，请在大厅的设置里上传日志。",
                          account->id));
}

const Pages kPages = {{"/mobile/service.html", Welcome}};

}  // namespace

}  // namespace localserver
