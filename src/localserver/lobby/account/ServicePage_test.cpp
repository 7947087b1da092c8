/*
 * Checks over HTTP how feedback sent from a player's personal link is answered and stored. One
 * helper sends each message and waits for its answer, and the player's file is read once at the
 * end, so it shows the effect of all the requests together.
 */
#include "engine/core/Files.h"
#include "engine/host/WebRequest.h"
#include "testing/ServerTest.h"

namespace localserver {
namespace {

using testing::HasSubstr;

TEST_F(ServerTest, FeedbackIsKeptUnderThePlayerWhoseLinkItCameBy) {
  const TestServer::User user = server.NewUser("ann");
  const int ann = user.account.id;
  const auto send = [&](const std::string& token, const std::string& message) {
    const auto request =
        WebRequest::Get(fmt::format("{}/mobile/suggestion.html?userId={}&nickName=ann&userToken={}&message={}",
                                    server.Url(), ann, token, WebRequest::Escape(message)));
    EXPECT_TRUE(RunUntil([&] { return request->IsDone(); }));
    return request->Body();
  };
  // A message of blanks gets the form again.
  EXPECT_THAT(send(user.token, " "), HasSubstr("<textarea"));
  for (const char* message : {"更多鱼！", "<b>"}) EXPECT_THAT(send(user.token, message), HasSubstr("已收到"));
  EXPECT_THAT(send("", "谁？"), HasSubstr("链接已失效"));
  // Messages stand in order of arrival, each followed by an empty line and with "<b>" unescaped.
  // The blank one left nothing.
  EXPECT_EQ(files::Read(files::DataFolder() / "feedback" / fmt::format("{}.txt", ann)), "更多鱼！\n\n<b>\n\n");
}

}  // namespace
}  // namespace localserver
