#include "engine/core/Files.h"
#include "engine/host/WebRequest.h"
#include "testing/ServerTest.h"

namespace localserver {
namespace {

using testing::HasSubstr;

TEST_F(ServerTest, FeedbackIsKeptUnderThePlayerWhoseLinkItCameBy) {
  const int ann = server.NewUser("ann").account.id;
  const auto send = [&](int userId, const std::string& message) {
    const auto request = WebRequest::Get(fmt::format("{}/mobile/suggestion.html?userId={}&nickName=ann&message={}",
                                                     server.Url(), userId, WebRequest::Escape(message)));
    EXPECT_TRUE(RunUntil([&] { return request->IsDone(); }));
    return request->Body();
  };
  EXPECT_THAT(send(ann, " "), HasSubstr("<textarea"));
  for (const char* message : {"更多鱼！", "<b>"}) EXPECT_THAT(send(ann, message), HasSubstr("已收到"));
  EXPECT_THAT(send(ann + 1, "谁？"), HasSubstr("链接已失效"));
  EXPECT_EQ(files::Read(files::DataFolder() / "feedback" / fmt::format("{}.txt", ann)), "更多鱼！\n\n<b>\n\n");
}

}  // namespace
}  // namespace localserver
