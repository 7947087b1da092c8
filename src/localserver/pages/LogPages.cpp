// Takes the logs that players send in, and keeps each player's latest in "uploads/" of the data folder.

#include <nlohmann/json.hpp>

#include "engine/core/Files.h"
#include "localserver/pages/Web.h"

namespace localserver {

namespace {

HttpAnswer Outcome(const std::string& refusal) {
  return {nlohmann::json{{"resultType", refusal.empty() ? 1 : 0}, {"errorMsg", refusal}}.dump()};
}

HttpAnswer TakeLog(LocalServer& server, const HttpRequest& request) {
  const Account* account = OwnerOf(server, request);
  if (!account) return Outcome("登录已失效，请重新登录");
  if (!request.parameters.contains("midiFile")) return Outcome("没有收到日志文件");
  const std::string report =
      fmt::format("{}: {}\n\n{}", account->nickName, request.Parameter("describe"), request.Parameter("midiFile"));
  const bool kept = files::Write(files::DataFolder() / "uploads" / fmt::format("{}.txt", account->id), report);
  return Outcome(kept ? "" : "日志保存失败");
}

const Pages kPages = {{"/upload/uploadLog.do", TakeLog}};

}  // namespace

}  // namespace localserver
