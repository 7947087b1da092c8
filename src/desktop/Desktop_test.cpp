#include "desktop/DriveScript.h"
#include "desktop/Options.h"
#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/input/Input.h"
#include "engine/scene/Frame.h"
#include "testing/EngineTest.h"

namespace {

using testing::AllOf;
using testing::HasSubstr;
using Words = std::vector<std::string>;

TEST(OptionsTest, ValuesFollowTheirOptionsAndMisuseIsRefused) {
  const Options options = Options::Parse(Words{"--data", "here", "--headless", "--drive", "a.lua"});
  EXPECT_TRUE(options.headless);
  EXPECT_EQ(options.data, "here");
  EXPECT_EQ(options.drive, "a.lua");
  for (const Words& bad : {Words{"--fast"}, Words{"--data"}, Words{"--drive", "--headless"}}) {
    EXPECT_THROW(Options::Parse(bad), std::invalid_argument) << bad[0];
  }
}

class Driving : public EngineTest {
 protected:
  // The failure; empty when there is none.
  static std::string Play(std::string_view source) {
    const auto file = files::DataFolder() / "script.lua";
    EXPECT_TRUE(files::Write(file, source));
    try {
      DriveScript([] { RunFrames(); }).Play(file);
      return "";
    } catch (const LuaError& failure) {
      return failure.what();
    }
  }
};

TEST_F(Driving, WaitsCountUnscaledSecondsAlsoInsideAModule) {
  Clock::SetTimeScale(0);
  ASSERT_TRUE(files::Write(files::DataFolder() / "slow.lua", "drive.wait(2)"));
  EXPECT_EQ(Play(R"(
    require "slow"
    local asked = 0
    assert(drive.await(function() asked = asked + 1 return asked == 4 and "done" end, 1) == "done"))"),
            "");
  EXPECT_EQ(Clock::FrameNumber(), 1 + 60 + 3);
}

TEST_F(Driving, ThePointerCountsFromTheTopAndKeysAreReleasedAgain) {
  int backPresses = 0;
  Frame::On(Frame::Phase::Layout).Add([&] { backPresses += Input::KeyDown(Key::Back); });
  EXPECT_EQ(Play("drive.key('Escape') drive.key('back') drive.pointer(320, 180, true)"), "");
  EXPECT_EQ(backPresses, 2);
  EXPECT_TRUE(Input::PointerDown());
  EXPECT_EQ(Input::PointerPosition(), Vec2(320, 540));
}

TEST_F(Driving, FailuresSayWhatWentWrongAndWhere) {
  const std::pair<std::string, std::string> cases[] = {
      {"drive.await(function() return false end, 1)", "drive.await: still not so after 1 s"},
      {"drive.key('Any')", "no key is called Any"},
      {"drive.press('nothing_btn')", "nothing_btn"},
      {"drive.pointer(1)", "argument 2 is missing"},
      {"Application.Quit(0) drive.wait(1)", "the game has quit"},
  };
  for (const auto& [source, reason] : cases) {
    EXPECT_THAT(Play("\n" + source), AllOf(HasSubstr(reason), HasSubstr("script.lua:2")));
  }
}

}  // namespace
