/*
 * Checks the app layer's shared services end to end: service registration, the object pool, the
 * log writers, the quit key event, small containers, the asset scan and the host settings. Several
 * tests work on process-wide singletons and then read the effect back through real log files or
 * the captured error list. Where errors are provoked on purpose, TakeErrors collects them before
 * the test ends. Within a test the steps build on each other, so their order matters.
 */
#include "app/Skeleton_test.h"

#include "app/ApplicationManager.h"
#include "app/ObjectPoolManager.h"
#include "app/log/LogManager.h"
#include "app/util/MultiBool.h"
#include "app/util/QueueExt.h"
#include "assets/AssetScanXmlModeU5.h"
#include "assets/AssetsLoadUtil.h"
#include "data/text/DateText.h"
#include "engine/content/Content.h"
#include "engine/content/Template.h"
#include "engine/core/Files.h"
#include "engine/host/Application.h"
#include "engine/host/Settings.h"
#include "engine/input/Input.h"
#include "events/EventTables.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

class Skeleton : public EngineTest {
 protected:
  // The date is worked out at every call, so a day that changes between writing and reading would
  // point to another file.
  static std::filesystem::path LogFile(const std::string& prefix) {
    return files::DataFolder() / "logs" / (prefix + FormatDate(Clock::LocalNow(), "yyyy-MM-dd") + ".txt");
  }
  // A file that cannot be read gives an empty string, so an expected "" covers both no file and an
  // empty one.
  static std::string Written(const std::string& prefix) { return files::Read(LogFile(prefix)).value_or(""); }
};

TEST_F(Skeleton, DeclaredServicesComeAndGoWithTheirScene) {
  ServiceLocator::Initialize();
  ServiceLocator& locator = *ServiceLocator::Current;
  locator.RegisterWithReflectionCache(RegisterInScene::LOGIN_SCENE);
  EXPECT_EQ(locator.Get<ISampleLamp>().As<SampleLamp>()->Name(), "SampleLamp");
  EXPECT_EQ(SampleLamp::lit, 1);

  // The lamp and the clock share a scene and differ in the second value of kService. The lamp,
  // with true, goes when the scene does; the clock, with false, stays.
  locator.UnRegisterWithReflectionCache(RegisterInScene::LOGIN_SCENE);
  EXPECT_EQ(SampleLamp::lit, 0);
  EXPECT_FALSE(locator.Get<ISampleLamp>());
  EXPECT_TRUE(locator.LuaGetByName("ISampleClock"));
  // The clock outlived the scene, so registering the scene again reports it as a duplicate, while
  // the lamp comes back without a complaint. The first of the two errors stems from the Get of the
  // absent lamp above.
  locator.RegisterWithReflectionCache(RegisterInScene::LOGIN_SCENE);
  EXPECT_THAT(TakeErrors(), ElementsAre("ISampleLamp not registered with ServiceLocator",
                                        "duplicate service register -> ISampleClock"));

  // The reference does not keep the service alive: it turns empty once the service is
  // unregistered.
  const Ref<ISampleClock> clock = locator.Get<ISampleClock>();
  locator.Unregister<ISampleClock>();
  EXPECT_FALSE(clock);
  locator.Register<ISampleClock>().With<SampleClock>();
  EXPECT_TRUE(locator.Get<ISampleClock>());
  EXPECT_THROW(locator.RegisterWithReflectionCache(RegisterInScene(6)), std::out_of_range);
}

TEST_F(Skeleton, PoolHandsOutOnlyWhatItLentAndStillLives) {
  ObjectPoolManager& pool = ObjectPoolManager::GetInstance();
  pool.SetObjectFree(pool.GetFreeObject<Vec2>(1, 2));
  // A pooled object comes back as it was returned, and the arguments 3 and 4 count only when a new
  // one has to be built.
  EXPECT_EQ(*pool.GetFreeObject<Vec2>(3, 4), Vec2(1, 2));
  EXPECT_EQ(*pool.GetFreeObject<Vec2>(3, 4), Vec2(3, 4));

  const auto prefab = Template::Decode(R"({"name": "coin"})");
  bool fromPool = true;
  const Ref<GameObject> lost = pool.GetFreeGameObject(prefab, nullptr, fromPool);
  const Ref<GameObject> coin = pool.GetFreeGameObject(prefab, nullptr, fromPool);
  // One returned object will die in the pool, one was never lent by it, and one is returned twice.
  for (GameObject* object : {lost.Get(), GameObject::Create("stranger").Get(), coin.Get(), coin.Get()}) {
    pool.SetGameObjectFree(object);
  }
  lost->Destroy();
  // The dead object is passed over and the coin is handed out. The next request must build a new
  // object, which shows that neither the stranger nor a second entry for the coin was stored.
  EXPECT_EQ(pool.GetFreeGameObject(prefab, nullptr, fromPool), coin);
  EXPECT_TRUE(fromPool && coin->ActiveSelf());
  pool.GetFreeGameObject(prefab, nullptr, fromPool);
  EXPECT_FALSE(fromPool);
}

TEST_F(Skeleton, SixthErrorAndLostFocusWriteTheLogs) {
  ApplicationManager::GetInstance().Init();
  // An exception does not count towards the six errors, so the error log is still empty after e5.
  Log::Write(Log::Level::Exception, "thrown\nstack traceback: here");
  for (int i = 1; i <= 5; ++i) Log::Error("e{}", i);
  EXPECT_EQ(Written("OutputErrorLog_"), "");
  Log::Error("e6");
  EXPECT_EQ(Written("OutputErrorLog_"), "e1|\ne2|\ne3|\ne4|\ne5|\ne6|\n");
  EXPECT_EQ(Written("OutputLog_"), "");
  // The full log is written on loss of focus. The line break inside the exception's text becomes a
  // bar there, so that an entry stays on one line.
  Application::SetFocused(false);
  EXPECT_THAT(Written("OutputLog_"), HasSubstr("thrown|stack traceback: here\ne1|\n"));
  TakeErrors();
}

TEST_F(Skeleton, UnwritableErrorLogKeepsItsLinesAndDoesNotRecurse) {
  Framework::Manager::LogManager& manager = Framework::Manager::LogManager::GetInstance();
  // A folder in the place of the log file makes every attempt to write it fail.
  std::filesystem::create_directories(LogFile("OutputErrorLog_"));
  for (int i = 1; i <= 6; ++i) Log::Error("e{}", i);
  manager.SaveErrorLogFile();
  // Six errors, one report from the save that e6 sets off and one from the explicit save make 8.
  // If a report set off another save, the count would be higher.
  EXPECT_EQ(Log::ErrorCount(), 8) << "one report for each of the two tries";
  TakeErrors();
  std::filesystem::remove(LogFile("OutputErrorLog_"));
  // With the folder gone, the lines held back by the failed saves are written, and the first
  // failure's report follows e6.
  manager.SaveErrorLogFile();
  EXPECT_THAT(Written("OutputErrorLog_"), HasSubstr("e6|\nLogManager SaveErrorLogFile Error: "));
}

TEST_F(Skeleton, CommonLogStampsItsLinesWhileItIsOpen) {
  Common::Util::LogManager::GetInstance().OpenLogPrint();
  RunFrames();
  // The stamp includes fractions of a second, so it must be taken in the same frame as the
  // warning, with no frame run between them.
  const std::string stamp = FormatDate(Clock::LocalNow(), "yyyy-MM-dd HH:mm:ss:ffff");
  Log::Warning("open");
  RunFrames();
  Common::Util::LogManager::GetInstance().CloseLogPrint();
  Log::Warning("closed");
  RunFrames();
  EXPECT_THAT(Written("outLog_"), HasSubstr(stamp + " open\n"));
  EXPECT_THAT(Written("outLog_"), Not(HasSubstr("closed")));
}

TEST_F(Skeleton, HeldBackKeyIsAnEventInEveryFrame) {
  int events = 0;
  // Called for its effect alone; the instance is not needed here.
  ApplicationManager::GetInstance();
  Framework::EventSystem::EventManager::GetInstance().FRAME_HANDLER().AddEventListener(
      ApplicationManager::EVENT_APPLICATION_QUIT_KEYCODE, LooseCallback([&] { ++events; }));
  // The key goes down once and is not released, so three events in three frames show that holding
  // it is enough.
  Input::FeedKey(Key::Back, true);
  RunFrames(3);
  EXPECT_EQ(events, 3);
}

TEST_F(Skeleton, SmallContainersAtTheirEdges) {
  EXPECT_FALSE(MultiBool(-1, true).GetAndValue());
  MultiBool flags(2, true);
  // Index 2 lies past the two flags, so the call changes nothing and both stay true.
  flags.SetValue(2, false);
  EXPECT_TRUE(flags.GetAndValue());
  flags.SetValue(1, false);
  EXPECT_TRUE(flags.GetOrValue() && !flags.GetAndValue());

  QueueExt<int> queue;
  EXPECT_EQ(queue.Dequque(), std::nullopt);
  for (const int item : {4, 5}) queue.Enqueue(item);
  EXPECT_EQ(queue.SECOND(), 5);
  EXPECT_EQ(queue.Dequque(), 4);
  // Only 5 is left, so there is no second item.
  EXPECT_EQ(queue.SECOND(), std::nullopt);
}

TEST_F(Skeleton, ScanTakesThePathsOfTheFirstMatchingScene) {
  // The second scene named A must be ignored, and so must the text between the two elements. The
  // scanner is given the names without the ending _xml.
  Content::Add("list_xml",
               R"(<documents><s name="A"><a path="1"/>text<b path="2"/></s><s name="A"><a path="3"/></s></documents>)");
  Content::Add("cut_xml", "<documents>");
  const Ref<AssetScanXmlModeU5> scanner = GameObject::Create("scan")->Add<AssetScanXmlModeU5>();
  scanner->AddXmlScanInfo("list", "A");
  scanner->AddXmlScanInfo("list", "B");
  scanner->AddXmlScanInfo("cut", "A");
  EXPECT_THROW(scanner->ScanningAssert(), std::runtime_error);
  // Paths found before the exception are kept, though the scan does not count as done.
  EXPECT_THAT(scanner->GetAssertPath(), ElementsAre("1", "2"));
  EXPECT_FALSE(scanner->IsDone());
}

TEST_F(Skeleton, HostConfigurationIsReadUntilItsClassIsFoundMissing) {
  Settings::Set("net.cf", "web", "port", "81");
  EXPECT_EQ(AssetsLoadUtil::GetValueInt("port", "net.cf", "web"), 81);
  // No rate is set, so the default text "1.5" is parsed instead.
  EXPECT_EQ(AssetsLoadUtil::GetValueFloat("rate", "net.cf", "web", "1.5"), 1.5f);
  EXPECT_TRUE(AssetsLoadUtil::CheckLoadBrigeExist());
  const std::string name = std::exchange(AssetsLoadUtil::g_strPackageName, "Missing");
  EXPECT_FALSE(AssetsLoadUtil::CheckLoadBrigeExist());
  AssetsLoadUtil::g_strPackageName = name;
  // A failed check sticks even when the name is put back, so the check that expects success has to
  // come first.
  EXPECT_FALSE(AssetsLoadUtil::CheckLoadBrigeExist());
}

}  // namespace
