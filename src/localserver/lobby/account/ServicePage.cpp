// The web pages behind the settings: the customer service, and the form for feedback, which is kept in "feedback/" of
// the data folder.

#include <fstream>

#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "localserver/Calendar.h"
#include "localserver/Secrets.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/pages/Web.h"
#include "login/ZQ_LoginIdentity.h"

namespace localserver {

namespace {

constexpr const char* kStaleLink = "链接已失效，请从游戏里重新打开。";
constexpr const char* kServiceTitle = "客服中心";
constexpr const char* kFeedbackTitle = "意见反馈";

// A format string for Html: {0} is the title, used twice, and {1} the text. The braces of the
// styles are doubled because a single one would be read as a placeholder.
constexpr const char* kPage = R"(<!doctype html>
<html lang="zh"><meta charset="utf-8"><title>{0}</title>
<style>body{{background:#0b3a7c;color:#eaf8ff;font:20px sans-serif;text-align:center;padding:12vh 8vw}}
h1{{color:#ffd54a}}p{{line-height:1.7}}
textarea,button{{font:inherit;border:0;border-radius:12px;padding:12px}}textarea{{width:min(90%,620px)}}
button{{background:#3fb24f;color:#fff;padding:12px 48px;margin-top:16px}}</style>
<h1>{0}</h1><p>{1}</p></html>)";

// Goes into the paragraph of `kPage`, so it closes that before the form and opens another for the
// closing tag. The form names no action and thus posts to the address it was opened from.
constexpr const char* kFeedbackForm = R"(说说您的想法，或遇到的问题。</p>
<form method="post"><textarea name="message" rows="8" maxlength="500" required></textarea><br><button>提 交</button></form><p>)";

struct Feedback {
  Daily<int> sent;
};

// The text goes in as markup, unescaped. The callers here pass fixed text and an account's ID,
// nothing that a player typed.
HttpAnswer Html(const char* title, const std::string& text, int status = 200) {
  return {fmt::format(kPage, title, text), status, "text/html; charset=utf-8"};
}

// Signs all parameters but `sign` again and compares what follows the last '='. A result ending in
// "sign=ab12" gives "ab12"; without any '=', `npos + 1` is 0 and the whole result is compared.
bool IsSigned(const HttpRequest& request) {
  std::map<std::string, std::string> fields = request.parameters;
  fields.erase("sign");
  const std::string expected = ZQ_LoginIdentity::Sign(fields);
  return secrets::Equal(request.Parameter("sign"), expected.substr(expected.rfind('=') + 1));
}

// It knows from its signed address who asks.
HttpAnswer Welcome(LocalServer& server, const HttpRequest& request) {
  const Account* account = OwnerOf(server, request);
  if (!IsSigned(request) || !account) return Html(kServiceTitle, kStaleLink, kForbidden);
  return Html(
      kServiceTitle,
      fmt::format("船长您好！您的账号ID是 {}。<br>本地服务器没有真人客服。遇到问题，请点大厅右上角的齿轮，再点“日志”。",
                  account->id));
}

// Serves both the opening and the sending of the form: a message that is empty after trimming
// brings up the form and isn't counted.
HttpAnswer TakeFeedback(LocalServer& server, const HttpRequest& request) {
  constexpr int kLongestMessage = 500;
  constexpr int kMessagesADay = 20;
  Account* account = OwnerOf(server, request);
  if (!account) return Html(kFeedbackTitle, kStaleLink, kForbidden);
  const std::string message = str::Sub(str::Trim(request.Parameter("message")), 0, kLongestMessage);
  if (message.empty()) return Html(kFeedbackTitle, kFeedbackForm);

  // Counts first, so the 20th message of a day is kept and the 21st refused. One that couldn't be
  // saved counts too.
  if (++*account->Get<Feedback>().sent > kMessagesADay)
    return Html(kFeedbackTitle, "今天的反馈已经很多了，请明天再来。");
  const auto folder = files::DataFolder() / "feedback";
  std::error_code failure;  // the file can't be opened then
  create_directories(folder, failure);
  // Flushed before the stream becomes a bool, so a failed write shows in `kept` and not only when
  // the file closes. Messages are appended to one file per account.
  const bool kept(std::ofstream(folder / fmt::format("{}.txt", account->id), std::ios::app) << message << "\n\n"
                                                                                            << std::flush);
  return Html(kFeedbackTitle, kept ? "已收到您的反馈，谢谢！" : "反馈没能保存，请稍后再试。");
}

void OfferFeedback(Caller&, LoginReply& reply) { reply.user.showFeedBack = 1; }

const Pages kPages = {{"/mobile/service.html", Welcome}, {"/mobile/suggestion.html", TakeFeedback}};
const ArrivalHooks kHooks({.loggingIn = OfferFeedback});

}  // namespace

}  // namespace localserver
