/*
 * Drives the developer tools as a tester would, by keys, presses and console lines, and checks the
 * texts on the screen, the log and the singletons behind them. The tests share the fixture's way
 * of working: input is fed first, then frames run, and then the result is read, since the tools
 * redraw and react frame by frame.
 */
#include "app/files/Disk.h"
#include "debug/DebugManager.h"
#include "debug/DebugOptions.h"
#include "debug/DebugOptionsPanel.h"
#include "debug/DeveloperConsole.h"
#include "debug/FishSpawner.h"
#include "debug/ProfileManager.h"
#include "debug/StatsManager.h"
#include "engine/content/Template.h"
#include "engine/host/Preferences.h"
#include "engine/widgets/UILabel.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "testing/InRoom.h"
#include "testing/ScriptTest.h"

namespace {

using testing::ElementsAre, testing::HasSubstr, testing::SizeIs;
using DebugTools = ScriptTest;

void AddConsole() { Instantiate(Content::LoadResource<Template>("prefab/ConsoleCommandsSystem")); }

TEST_F(DebugTools, TheConsoleOpensByItsKeysCompletesAndRuns) {
  AddConsole();
  // The second console destroys itself in `Awake`, so the keys below must still reach a single
  // one.
  AddConsole();
  const auto enter = [&](const std::string& line) {
    Input::FeedText(line);
    DeliverInput();
    Strike(Key::Enter);
  };
  // S before Alt does not count. Alt is then the first step and the next S the second, after which
  // the panel opens in the following update; hence the frames run before typing.
  Strike(Key::S);
  Strike(Key::Alt);
  EXPECT_FALSE(Shows("command"));
  Strike(Key::S);
  RunFrames();
  Input::FeedText("L");
  DeliverInput();
  Strike(Key::Tab);
  enter(" hello  there");
  // Both spaces must survive the way through splitting and joining.
  EXPECT_TRUE(Logged("hello  there"));
  EXPECT_FALSE(Shows("command"));

  DeveloperConsoleBehaviour::instance->ShowPanel();
  enter("FISH  3");  // two arguments, so it is tried as Lua
  // The failing Lua line throws past the clearing of the input, so the text is still there to be
  // corrected.
  EXPECT_THAT(TakeErrors(), SizeIs(1));
  EXPECT_EQ(TextOf("command"), "FISH  3");
  enter("note(6 * 7)");
  EXPECT_THAT(TakeNotes(), ElementsAre("42"));
  DeveloperConsoleBehaviour::instance->ProcessCommand("FISH 3");
  EXPECT_EQ(FishSpawner::GetInstance().FishType, 3);
}

TEST_F(DebugTools, TheOptionsSwitchServersAndShowIt) {
  Preferences::SetInt("enableTest2", 5);
  std::vector<std::string> changed;
  DebugOptions::Current().PropertyChanged.Add([&](const std::string& name) { changed.push_back(name); });
  DebugOptionsPanel::Init();
  RunFrames();
  Press("debug_handle");
  RunFrames(2);
  EXPECT_EQ(TextOf("CurrentApi") + TextOf("CurrentServer"), "当前连接:当前连接:测试2");
  Press("SwitchAllToServer1");
  Press("Test2");
  SavePicture("debug_options");
  // "Test2" changes the interface alone, so the server keeps the 1 from the common switch.
  EXPECT_EQ(TextOf("CurrentApi") + TextOf("CurrentServer"), "当前连接:测试2当前连接:测试1");
  // The first two names come from the common switch, server first, and the last from "Test2".
  EXPECT_THAT(changed, ElementsAre("CurrentServer", "CurrentApi", "CurrentApi"));
}

TEST_F(DebugTools, TheLogWindowFiltersWhatCameSinceItOpened) {
  // Joins the visible rows. Hidden ones must not count, as the pattern row stays in the list even
  // after "Clear".
  const auto shown = [&] {
    RunFrames();
    std::string lines;
    for (const Ref<UILabel>& line : Find("lines")->GetAllBelow<UILabel>()) lines += line->Text() + "|";
    return lines;
  };
  DebugManager::GetInstance();
  // The manager exists by now but has hidden itself in `Awake`, so this line must not turn up.
  Log::Info("early");
  Run("DebugManager.GetInstance():VISIBLE(true)");
  for (const char* line : {"A", "A", "[ff0000]B"}) Log::Info("{}", line);
  Log::Warning("A");
  Log::Error("E\nstack traceback: here");
  TakeErrors();
  EXPECT_EQ(shown(), "A|A|[ff0000]B|A|E|");
  Press("Collapse");
  Press("ErrorStack");
  // Collapsing removes the second "A", but the warning "A" stays because another line stands
  // before it. The part of the error behind the line break gets a row of its own.
  EXPECT_EQ(shown(), "A|[ff0000]B|A|E|stack traceback: here|");
  SavePicture("debug_log");
  Press("LogError");
  Press("LogNormal");
  // With failures and plain lines off, the warning is what remains.
  EXPECT_EQ(shown(), "A|");
  Press("Clear");
  EXPECT_EQ(shown(), "");
  Drag("titleBar", {60, -60});
  // The window starts at y = 20, and dragging downwards must increase y.
  EXPECT_GT(DebugManager::GetInstance().windowRect.y, 60);
}

TEST_F(DebugTools, TheProfilerRecordsBetweenItsCountdowns) {
  ProfileManager& profile = ProfileManager::GetInstance();
  profile.RECORD(true);
  RunSeconds(1.5);
  EXPECT_EQ(TextOf("ProfileReadout"), "2s后开始保存Profiler日志");
  RunSeconds(3);
  profile.RECORD(false);
  RunSeconds(3.5);
  EXPECT_EQ(TextOf("ProfileReadout"), "保存完毕:" + profile.m_filePath);
  RunSeconds(3);
  EXPECT_FALSE(Shows("ProfileReadout"));
  // About one line for each frame: 3.5 seconds at 30 frames make 105, and 10 either way are
  // allowed.
  EXPECT_NEAR(std::ranges::count(disk::Read(profile.m_filePath), '\n'), 3.5 * 30, 10);
}

using DebugToolsInRoom = InRoom;

TEST_F(DebugToolsInRoom, SpawnKillAndWatchTheGold) {
  AddConsole();
  DeveloperConsoleBehaviour& console = *DeveloperConsoleBehaviour::instance;
  StatsManager::GetInstance().VISIBLE(true);
  // Lower case on purpose, as keywords match in any case.
  console.ProcessCommand("fish 5");
  console.ProcessCommand("gold_graph 1");
  RunSeconds(1.5);
  const Ref<IFishEntity> fish =
      ZQ_FishContain::m_instance->GetFishByMainIDAndType(FishSpawner::GetInstance().FishMainID, 5);
  ASSERT_TRUE(fish);
  EXPECT_THAT(TextOf("StatsReadout"), HasSubstr("FPS : 30.00"));

  Press("Toggle_EnableGoldLog");
  Me().SetRealGold(777);
  EXPECT_EQ(TextOf("Text_DataGoldNum"), "777");
  EXPECT_TRUE(Logged("Player data gold coin change"));
  // Opened for the picture; the accepted command below closes it again before Y is struck.
  console.ShowPanel();
  RunFrames();
  SavePicture("debug_room");
  console.ProcessCommand("gold_graph 0");
  EXPECT_FALSE(Shows("Text_UserID"));

  Strike(Key::Y);
  // Y must have taken the spawned fish out of its normal state.
  EXPECT_NE(fish->Status(), NORMAL_FISH_STATUS);
}

}  // namespace
