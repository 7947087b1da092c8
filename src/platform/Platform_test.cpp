#include "platform/Platform_test.h"
#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "desktop/DesktopHost.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "events/EventTables.h"
#include "platform/FileOperation.h"
#include "platform/InfullRequestManager.h"
#include "platform/PlatformAPI.h"
#include "platform/PlatformAPI_Android.h"
#include "platform/WebView.h"
#include "platform/ZQ_AndroidCallbackMgr.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "testing/EngineTest.h"

namespace {

namespace fs = std::filesystem;
using testing::ElementsAre;
using Extra = ZQ_PlatformAPI_Android_Extra;

class PlatformCalls : public EngineTest {
 protected:
  // Notes each call as "method(a,b)".
  void Watch(const std::string& method, const Value& answer = {}) {
    Host::Provide(method, [=, this](const Value::List& arguments) {
      std::vector<std::string> texts;
      for (const Value& argument : arguments) texts.push_back(argument.ToString());
      calls.push_back(method + "(" + str::Join(texts, ",") + ")");
      return answer;
    });
  }

  std::vector<std::string> calls;
};

TEST_F(PlatformCalls, EachCallHasItsOwnWayOfFailing) {
  EXPECT_ANY_THROW(Extra::CommSdkLogin());
  EXPECT_EQ(Extra::ConvellGetDeviceInfo(), "");
  EXPECT_FALSE(Logged("ConvellGetDeviceInfo"));
  Host::Provide("ReportEventToConvellSdk", nullptr);
  PlatformAPI::ReportEventToConvellSdk(1);
  EXPECT_TRUE(Logged("ReportEventToConvellSdk failed : "));
  EXPECT_EQ(Extra::GetAgentId(), 10000022);
  EXPECT_THAT(TakeErrors(), ElementsAre("GetAgentIdFailed...."));

  Watch("GetAgentIdFromMediaId", "no number");
  EXPECT_EQ(PlatformAPI::GetAgentIdFromMediaId(), 0);
  Host::Provide("GetAppName", nullptr);
  Settings::Set("product_title", "Reef");
  EXPECT_EQ(PlatformAPI::GetAppName(), "Reef");
}

TEST_F(PlatformCalls, SharesAndReportsKeepTheAgreedOrder) {
  for (const char* method : {"SetLumioIconIndexPlus", "GameShare", "ReportGameData"}) Watch(method);
  Settings::Set("host_sign_key", "key");
  CenterServerManage::m_iAgentID = 22;
  CenterServerManage::m_fClientVersion = "3.5";
  ZQ_GlobalData::m_iUserId = 7;
  PlatformAPI::GameShare("title", "text", "url", "app", 2);
  PlatformAPI::ReportGameData();
  CenterServerManage::m_iIfRefreshPlayerTask = 1;
  PlatformAPI::ReportGameData();
  EXPECT_THAT(calls, ElementsAre("SetLumioIconIndexPlus(2)", "GameShare(4,,title,text,url,app,,)",
                                 R"(ReportGameData({"agentId":"22","version":"3.5","userId":7,"signKey":"key"}))"));
}

TEST_F(PlatformCalls, TheCommandLineIsAskedForUntilThereIsOne) {
  for (const Value& answer : {Value(), Value(""), Value("late")}) {
    Watch("GetCmdLine", answer);
    EXPECT_EQ(PlatformAPI::ReadCmdline(), "");
  }
  EXPECT_EQ(calls.size(), 2);
}

TEST_F(PlatformCalls, TheDeviceAddressOutlastsARestart) {
  const std::string address = PlatformAPI::GetMacAddress();
  EXPECT_THAT(address, testing::MatchesRegex("02(:[0-9a-f]{2}){5}"));
  DesktopHost::Install();
  EXPECT_EQ(PlatformAPI::GetMacAddress(), address);
}

TEST_F(PlatformCalls, OnlyWebPagesAreOpenedAndNoneIsLogged) {
  for (const char* address : {"file:///etc/passwd", "--help http://a", "http://a\n", "", "HTTPS://a/?token=secret"}) {
    PlatformAPI::OpenBrowser(address);
  }
  EXPECT_THAT(openedPages, ElementsAre("HTTPS://a/?token=secret"));
  EXPECT_FALSE(Logged("secret") || Logged("passwd"));
}

TEST_F(PlatformCalls, ThePanelThatOpenedAPageHearsOnceThatItClosed) {
  const auto panel = GameObject::Create("Shop")->Add<PageOpener>();
  panel->gameObject->Add<WebView>()->OpenWeb("http://shop", "Shop");
  EXPECT_EQ(panel->closed, 0);
  PlatformAPI::OpenWebView("http://help", "title");
  panel->gameObject->Get<WebView>()->OpenWeb("http://lost", "Nobody");
  RunFrames(2);
  EXPECT_EQ(panel->closed, 1);
  EXPECT_EQ(openedPages.size(), 3);
}

TEST_F(PlatformCalls, FoldersAreDeletedOnlyInsideTheDataFolder) {
  const fs::path data = files::DataFolder();
  for (const fs::path& file : {data / "old/a", data / "../beside/a"}) ASSERT_TRUE(files::Write(file, "x"));
  for (const fs::path& folder : {data / "../beside", data, data / "", fs::path()}) PlatformAPI::DeleteDirectory(folder);
  EXPECT_TRUE(fs::exists(data / "../beside/a") && fs::exists(data / "old/a"));
  PlatformAPI::DeleteDirectory(data / "old");
  EXPECT_FALSE(fs::exists(data / "old"));
}

TEST_F(PlatformCalls, AnAnswerRunsTheWaitingActionUntilItHasSucceededOnce) {
  ZQ_AndroidCallbackMgr& manager = ZQ_AndroidCallbackMgr::GetInstance();
  manager.Init();
  int runs = 0;
  manager.SetRequestPermissionCallBack([&] { runs += 100; });
  manager.SetRequestPermissionCallBack([&] {
    if (++runs == 1) throw std::runtime_error("not yet");
    manager.SetRequestPermissionCallBack([&] { runs += 100; });
  });
  for (int i = 0; i < 3; ++i) PlatformAPI::RequestPermission();
  RunFrames();
  EXPECT_EQ(runs, 2);
  EXPECT_EQ(TakeErrors().size(), 1);
}

TEST_F(PlatformCalls, AMiniGameSavesItsStateBeforeEveryPayment) {
  EventHandler& events = Common::Util::EventSystem::EventDispatcher::GetInstance().MainEventManager();
  InfullRequestManager& manager = InfullRequestManager::GetInstance();
  int saved = 0;
  events.AddEventListener("Event_InfullArchiveDone", Action([&] { ++saved; }));
  RunFrames();
  events.TriggerEvent("Eevent_InfullArchive");
  manager.SetInfullArchiveFunc({&manager, &InfullRequestManager::OnInfullArchiveDone});
  for (const char* event : {"Eevent_InfullArchive", "Event_InfullArchive", "Eevent_InfullArchive"})
    events.TriggerEvent(event);
  EXPECT_EQ(saved, 2);
}

TEST_F(PlatformCalls, ReadingAFileMakesItWritable) {
  const fs::path file = files::DataFolder() / "locked";
  EXPECT_EQ(FileOperation::SafeReadAllBytes(file), std::nullopt);
  ASSERT_TRUE(files::Write(file, "bytes"));
  fs::permissions(file, fs::perms::owner_read);
  EXPECT_EQ(FileOperation::SafeReadAllBytes(file), "bytes");
  EXPECT_EQ(fs::status(file).permissions(), fs::perms::owner_read | fs::perms::owner_write);
}

}  // namespace
