#include "ui/transfers/UploadLogUtil.h"

#include "app/files/Disk.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/host/Preferences.h"
#include "testing/InLobby.h"

namespace {

using namespace testing;
namespace fs = std::filesystem;

UploadLogUtil& Logs() { return UploadLogUtil::GetInstance(); }

using LogFiles = EngineTest;

TEST_F(LogFiles, PlainLinesWaitForTheEleventhAndErrorsDont) {
  Logs().OpenLog();
  for (int i = 1; i <= 10; ++i) Log::Info("line {}", i);
  EXPECT_FALSE(fs::exists(Logs().m_logFileSavePath));
  Log::Warning("line 11");
  EXPECT_THAT(disk::Read(Logs().m_logFileSavePath),
              MatchesRegex("WriteDate:outLog_[-0-9]{10}\nline 1\n.*line 11\n[-0-9]{10} [:0-9]{8}\nCreateLog.*"));
  Log::Error("oops\nstack traceback: here");
  EXPECT_THAT(disk::Read(Logs().m_logFileSavePath), HasSubstr("oops\nstack traceback: here\n"));
  TakeErrors();
}

TEST_F(LogFiles, FourDaysAreKept) {
  for (int day = 1; day <= 5; ++day) {
    Clock::SetWallMs(DateTime{2024, 3, day}.LocalToUnixMs());
    Logs().OpenLog();
    Logs().WriteLogToFile();
  }
  EXPECT_EQ(Preferences::GetString("logDate"),
            "outLog_2024-03-02|outLog_2024-03-03|outLog_2024-03-04|outLog_2024-03-05");
  EXPECT_THAT(disk::List(files::DataFolder() / "logs").files, SizeIs(4));
}

TEST_F(LogFiles, ADiskThatFailsEndsTheCopyingAndNotTheCaller) {
  ASSERT_TRUE(files::Write(files::DataFolder() / "logs", "no folder"));
  Logs().OpenLog();
  Log::Error("oops");
  EXPECT_FALSE(Logs().openLog);
  EXPECT_ANY_THROW(Logs().WriteLogToFile());
  TakeErrors();
}

using LogUpload = InLobby;

TEST_F(LogUpload, ArrivesWithoutTheTokenUnlessItIsMissingOrTooLarge) {
  const auto expectRefusal = [&](const std::string& text) {
    EXPECT_TRUE(RunUntil([&] { return AlertText() == text; })) << text;
    AnswerAlert();
  };
  const fs::path received = files::DataFolder() / "uploads" / fmt::format("{}.txt", user.account.id);
  Logs().CloseLog();
  Logs().m_logFileSavePath.clear();
  Preferences::DeleteKey("logDate");
  EXPECT_FALSE(Logs().UploadLog(""));
  expectRefusal("本地日志文件不存在");

  Logs().OpenLog();
  fs::remove(Logs().m_logFileSavePath);
  Log::Info("the fish is stuck");
  ASSERT_TRUE(Logs().UploadLog("a&b=鱼"));
  ASSERT_TRUE(RunUntil([&] { return Logged("finish upload,Success"); }));
  EXPECT_EQ(TextOf("tipsContent"), "客户端日志已上传");
  EXPECT_THAT(disk::Read(received), AllOf(HasSubstr(": a&b=鱼\n"), HasSubstr("the fish is stuck")));
  EXPECT_FALSE(Logged(user.token));

  Logs().CloseLog();
  const fs::path file = Logs().m_logFileSavePath;
  Logs().m_logFileSavePath = file / "can't be written";
  fs::resize_file(file, (20 << 20) + 1);
  EXPECT_FALSE(Logs().UploadLog(""));
  expectRefusal("请勿上传超过20M的日志文件");

  fs::resize_file(file, 20 << 20);
  const std::string token = std::exchange(ZQ_GlobalData::m_szUserToken, "forged");
  EXPECT_TRUE(Logs().UploadLog(""));
  ZQ_GlobalData::m_szUserToken = token;
  expectRefusal("登录已失效，请重新登录");
  EXPECT_THAT(TakeErrors(), Contains(StartsWith("finish upload, failure:")));
}

}  // namespace
