/*
 * Tests module downloads from the manager up to the panel, the tile display and a scene, against a
 * local web server that hands out the built packages. Setting refusing_ makes that server answer
 * 404, which is how failures are produced. Notices made by Load write into heard_, in order, while
 * note_ collects the final results in outcomes_. Downloads advance while frames run, so the tests
 * wait with RunUntil before they compare.
 */
#include "app/ModuleManager.h"

#include "app/SceneMainScript.h"
#include "assets/AssetsUtil.h"
#include "assets/GameDecryptionServices.h"
#include "data/config/ConfigManager.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/profiles/ZQ_AbDependencesProfiles.h"
#include "engine/content/Package.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIProgressBar.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "testing/TestWebServer.h"
#include "testing/UiTest.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"
#include "ui/transfers/ZQ_UIDownload.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// The built content comes from a server, and none of it is there yet.
class ModuleDownloads : public UiTest {
 protected:
  ModuleDownloads() {
    server_.Get("/(.*)", [this](const httplib::Request& request, httplib::Response& response) {
      response.body = files::Read(files::ProgramFolder() / "packages" / request.matches[1].str()).value_or("");
      if (refusing_) response.status = 404;
    });
    // The server must run before the package is initialised, which takes its address.
    server_.Start();
    const auto package = Package::Create("DefaultPackage");
    Await(package->Initialize(
        {PackageSetup::Mode::Host, std::make_shared<GameDecryptionServices>(), nullptr, server_.Url(), server_.Url()}));
    // The manifest is fetched for a particular version, so the version request has to finish
    // first.
    Await(package->UpdateManifest(Await(package->RequestVersion())->version));
    package->MakeDefault();
  }

  // Runs frames until the operation is done and expects it to have no error, so a broken setup
  // shows up here and not in a later comparison.
  static Package::Operation Await(Package::Operation operation) {
    EXPECT_TRUE(RunUntil([&] { return operation->done; }));
    EXPECT_EQ(operation->error, "");
    return operation;
  }

  // Every report carries the module's name, so the entries of several downloads can be told apart
  // in heard_. The result is the id for a later cancel.
  int Load(const std::string& module) {
    const auto notice = std::make_shared<DefaultLoadModuleNotice>();
    notice->ModuleDownloadPause = [=, this] { heard_.push_back(module + " paused"); };
    notice->ModuleDownloadResume = [=, this] { heard_.push_back(module + " resumed"); };
    notice->ModuleDownloadOver = [=, this](bool fine) { heard_.push_back(module + (fine ? " done" : " failed")); };
    return manager_.LoadModule({module}, notice);
  }

  // Atomic, because the server's handler reads it on another thread than the test's. It is
  // declared before server_ and so outlives it.
  std::atomic<bool> refusing_ = false;
  TestWebServer server_;
  ModuleManager& manager_ = ModuleManager::GetInstance();
  std::vector<std::string> heard_;
  std::vector<bool> outcomes_;
  const Callback<void(bool)> note_ = [this](bool fine) { outcomes_.push_back(fine); };
};

TEST_F(ModuleDownloads, InterruptedOnesResumeInTheirOrder) {
  EventUtils::AddListener<ModuleEventDefine::OnModuleDownloadOver>([&](const auto& over) { note_(over.IsSuccess); });
  // None of these calls runs a frame in between, so each new request interrupts the one before it.
  Load("luascript");
  const int cancelled = Load("login");
  Load("GameConfig");
  Load("empty");
  // By now login has been pushed aside and waits, which is the state in which a cancel by id takes
  // effect.
  manager_.CancelLoadModuleByID(cancelled);
  // Four requests less the cancelled one leave three ends.
  ASSERT_TRUE(RunUntil([&] { return outcomes_.size() == 3; }));
  // The waiting list was GameConfig, login, luascript from front to back. Without login, luascript
  // goes on first, and GameConfig follows once it is done.
  EXPECT_THAT(heard_, ElementsAre("luascript paused", "login paused", "GameConfig paused", "empty done",
                                  "luascript resumed", "luascript done", "GameConfig resumed", "GameConfig done"));
  EXPECT_FALSE(manager_.CheckModuleIfNeedLoad("GameConfig"));
  EXPECT_TRUE(manager_.CheckModuleIfNeedLoad("login"));
}

TEST_F(ModuleDownloads, BrokenConfigurationLeavesNone) {
  // The lobby, -1, is the sole room here, so room 5 below is unknown.
  manager_.ParseConfig(R"({"AllRoomModule": {"-1": {"RoomType": -1, "DependenceModule": ["lobby"]}}})");
  EXPECT_THAT(manager_.GetRoomModule(-1).value(), ElementsAre("lobby"));
  EXPECT_FALSE(manager_.GetRoomModule(5));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("roomType:5")));
  // Broken JSON also discards the good configuration from above, so even the lobby isn't found
  // afterwards.
  manager_.ParseConfig("{");
  EXPECT_FALSE(manager_.GetRoomModule(-1));
  EXPECT_THAT(TakeErrors().back(), HasSubstr("需要先加载Module配置文件"));
}

TEST_F(ModuleDownloads, PanelReportsOnlyASuccessThatWasNotCancelled) {
  // The limit of 60 leaves room for the retries that a refused file goes through before the
  // failure is final.
  const auto finish = [] { ASSERT_TRUE(RunUntil([] { return ZQ_UIDownload::GetInstance()->IsDone(); }, 60)); };
  ZQ_UIDownload::GetInstance()->SetDescription("luaupdate");
  refusing_ = true;
  ZQ_ModuleDownloadUtil::LobbyDownloadModules({"luascript"}, note_);
  EXPECT_TRUE(Shows("ZQ_UIDownload"));
  finish();
  // A failure hides the panel and puts up a message instead; note_ isn't called.
  EXPECT_FALSE(Shows("ZQ_UIDownload"));
  EXPECT_THAT(TextOf("messageContent"), HasSubstr("下载失败"));
  ZQ_AlertPanel::GetInstance()->Close();
  RunSeconds(1);
  TakeErrors();

  ZQ_ModuleDownloadUtil::LobbyDownloadModules({"luascript"}, note_);
  Press("downloadCancelBtn");
  EXPECT_FALSE(Shows("ZQ_UIDownload"));
  // The server answers again, so the download may now succeed, yet after the cancel note_ must
  // stay silent.
  refusing_ = false;
  finish();
  // Empty after both rounds: neither the failure nor the cancelled download reached the callback.
  EXPECT_THAT(outcomes_, ElementsAre());
}

TEST_F(ModuleDownloads, PanelShowsTheProgressAndHidesAtTheEnd) {
  Load("GameConfig");
  // Nothing interrupts GameConfig, so the first entry in heard_ is its end. The configuration
  // asset is read after that.
  ASSERT_TRUE(RunUntil([&] { return !heard_.empty(); }));
  ConfigManager config;
  config.confData = std::make_shared<ZQ_ConfGameData>();
  Stringutil::parseAbDependencesInfo(AssetsUtil::GetAsset<TextAsset>("abDependence_xml")->text);
  ZQ_AbDependencesProfiles::ParseConfig(*config.confData);
  ZQ_ModuleDownloadUtil::LobbyDownloadModules({"luascript"}, note_);
  const Ref<ZQ_UIDownload> panel = ZQ_UIDownload::GetInstance();
  // A total of zero bytes must show 0% and not lead to a division by zero.
  panel->OnModuleDownloadProgress(1, 0, 0, 0);
  EXPECT_EQ(TextOf("downloadProLab"), "0%");
  // 4,590,000 of 10,000,000 is 45.9%, shown as 45% because fractions are cut off. Likewise the
  // total, about 9.54 times 1,048,576 bytes, reads 9MB.
  panel->OnModuleDownloadProgress(1, 0, 10'000'000, 4'590'000);
  EXPECT_EQ(TextOf("downloadProLab"), "45%");
  EXPECT_EQ(TextOf("downloadFileLab"), "正在为您下载资源：共9MB");
  EXPECT_THAT(panel->description->Text(), HasSubstr("下载完成后即可进入"));
  SavePicture("download");
  ASSERT_TRUE(RunUntil([&] { return !Shows("ZQ_UIDownload"); }));
  // Nothing is left to fetch, so the second success arrives within the call, without another
  // frame.
  ZQ_ModuleDownloadUtil::LobbyDownloadModules({"LuaScript"}, note_);
  EXPECT_THAT(outcomes_, ElementsAre(true, true));

  // A unit changes only above 1024, and divisions drop the rest. 1,049,599 bytes are 1024KB after
  // the cut, but 1,049,600 are 1025KB and so become 1MB.
  const std::pair<int64_t, const char*> sizes[] = {
      {1024, "1024B"}, {1025, "1KB"}, {1'049'599, "1024KB"}, {1'049'600, "1MB"}, {1'074'790'400, "1GB"}};
  for (const auto& [bytes, text] : sizes) EXPECT_EQ(ZQ_UIDownload::ConvertByteToMaxUnit(bytes), text);
}

TEST_F(ModuleDownloads, CircleReportsAFailureEvenAfterItsTileIsGone) {
  // Builds the tile by hand with the child names that the download display fills.
  const Ref<GameObject> tile = GameObject::Create("tile", anchor);
  GameObject::Create("spr_progress", tile)->Add<UIProgressBar>();
  for (const char* name : {"lab_size", "lab_text"}) GameObject::Create(name, tile)->Add<UILabel>();
  refusing_ = true;
  ZQ_ModuleDownloadUtil::LobbyDownloadModules({"luascript"}, *tile, note_);
  EXPECT_THAT(TextOf("lab_text"), testing::EndsWith("B"));
  // The tile disappears while the download is under way; the failure must still reach note_.
  tile->Destroy();
  ASSERT_TRUE(RunUntil([&] { return !outcomes_.empty(); }, 60));
  EXPECT_THAT(outcomes_, ElementsAre(false));
}

// A scene that records which stages it reaches, in order.
class DownloadingMain : public SceneMainScript<DownloadingMain> {
 public:
  std::vector<std::string> stages;

  void Init() override { ModuleNames = {"luascript"}; }
  void OnModuleDownloadBegin(int count, int64_t bytes) override { stages.push_back("begin"); }
  void OnAssetLoadStart() override { stages.push_back("preload"); }
  void OnNetReady() override { stages.push_back("ready"); }
};

TEST_F(ModuleDownloads, SceneGoesOnOnlyAfterItsModulesHaveCome) {
  const auto stagesOfNewScene = [] {
    const Ref<DownloadingMain> main = GameObject::Create("Main")->Add<DownloadingMain>();
    EXPECT_TRUE(RunUntil([&] { return main->IsDone(); }, 60));
    // Some more frames let stages that follow the download run, and after a failure they show that
    // none does.
    RunFrames(5);
    return main->stages;
  };
  refusing_ = true;
  // With the files refused the scene stops after the begin: no preloading and no ready.
  EXPECT_THAT(stagesOfNewScene(), ElementsAre("begin"));
  refusing_ = false;
  EXPECT_THAT(stagesOfNewScene(), ElementsAre("begin", "preload", "ready"));
  // The module is there since the previous scene, so this one reports no begin and goes straight
  // to preloading.
  EXPECT_THAT(stagesOfNewScene(), ElementsAre("preload", "ready"));
}

}  // namespace
