/*
 * Tests the desktop shell: its options, the main loop and window, the opening of web pages outside
 * the game, and the Lua scripts that drive a run. They use real parts where they can, such as a
 * raised signal, an offscreen SDL window and a shell script that poses as the system's opener.
 * AlertsAfter and Play carry their suites: the first tells whether opening a page ended in an
 * alert, the second turns a script's failure into text to compare.
 */
#include <csignal>

#include "desktop/DriveScript.h"
#include "desktop/MainLoop.h"
#include "desktop/Options.h"
#include "desktop/SystemBrowser.h"
#include "desktop/Window.h"
#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Texture.h"
#include "engine/host/Application.h"
#include "engine/input/Input.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Scene.h"
#include "testing/ServerTest.h"
#include "testing/UiTest.h"

namespace {

using testing::AllOf;
using testing::HasSubstr;
using Words = std::vector<std::string>;

TEST(OptionsTest, ValuesFollowTheirOptionsAndMisuseIsRefused) {
  const Options options = Options::Parse(Words{"--data", "here", "--headless", "--drive", "a.lua"});
  EXPECT_TRUE(options.headless);
  EXPECT_EQ(options.data, "here");
  EXPECT_EQ(options.drive, "a.lua");
  // Each list breaks one rule: an unknown option, a missing value, an option where a value
  // belongs, a port above 65535, a server without a scheme, and two options that don't go
  // together.
  for (const Words& bad : {Words{"--fast"}, Words{"--data"}, Words{"--drive", "--headless"}, Words{"--port", "70000"},
                           Words{"--server", "here"}, Words{"--server", "http://a", "--server-only"}}) {
    EXPECT_THROW(Options::Parse(bad), std::invalid_argument) << bad[0];
  }
}

using MainLoopTest = EngineTest;

TEST_F(MainLoopTest, QuitsInOrderWhenItsTerminalIsClosed) {
  std::signal(SIGHUP, SIG_DFL);  // whoever runs the tests may ignore it
  MainLoop loop(MainLoop::Mode::Simulated);
  // By default this signal ends the process, so merely getting past this line shows that the loop
  // caught it both times.
  for (int i = 0; i < 2; ++i) std::raise(SIGHUP);  // the shell and the terminal both say so
  loop.RunFrame();
  EXPECT_TRUE(Application::IsQuitting());
}

TEST_F(MainLoopTest, TheWindowKeepsItsPictureUntilTheNextSceneIsBuilt) {
  // Has to be set before the window exists, because SDL reads it when its video starts. The
  // offscreen driver needs no display.
  setenv("SDL_VIDEODRIVER", "offscreen", true);
  Window window;
  const Color mark(1, 0, 0);
  // Fills the canvas with a colour, lets the window draw, and reads one pixel back: if the colour
  // is still there, nothing was drawn over it.
  const auto isDrawnAnew = [&] {
    Canvas::Get().Fill(mark);
    window.Draw();
    return Canvas::Get().ReadBack()->Pixel(0, 0) != mark;
  };
  EXPECT_TRUE(isDrawnAnew());
  Scene::Load("next");
  // No frame has run since the load, so the next scene isn't built yet and the window has to leave
  // the canvas alone.
  EXPECT_FALSE(isDrawnAnew());
}

// With a desktop's opener of the test's own, or none.
class SystemBrowser : public UiTest {
 protected:
  // With the data folder as the whole PATH, the only xdg-open to be found is one that AlertsAfter
  // wrote, and the machine's own browser can't start. path_ is initialised before this body runs,
  // so it holds the old value for the destructor to put back.
  SystemBrowser() { setenv("PATH", files::DataFolder().c_str(), true); }
  ~SystemBrowser() override { setenv("PATH", path_.c_str(), true); }

  // A shell would cut this address at the & and expand $HOME, so it shows whether the address
  // arrives untouched.
  static constexpr const char* kPage = "http://a/?b=1&c=$HOME";

  static bool AlertsAfter(const std::string& opener, const std::string& address = kPage) {
    const auto file = files::DataFolder() / "xdg-open";
    if (!opener.empty()) EXPECT_TRUE(files::Write(file, "#!/bin/sh\n" + opener));
    if (!opener.empty()) std::filesystem::permissions(file, std::filesystem::perms::owner_all);
    for (int half = 0; half < 2; ++half) OpenInSystemBrowser(address);  // a double click opens it once
    return RunUntil([] { return Shows("ZQ_AlertPanel"); }, 1);
  }

 private:
  const std::string path_ = std::getenv("PATH");
};

TEST_F(SystemBrowser, GetsTheAddressAndNothingElseOfTheGame) {
  const std::string seen = files::DataFolder() / "seen";
  // The script writes its number of arguments and the first of them, then becomes an ls that lists
  // its own open descriptors. A file or socket inherited from the game would show up as a further
  // number, and a second opening as further lines.
  EXPECT_FALSE(AlertsAfter("echo $# $1 >> '" + seen + "'; exec /bin/ls /proc/self/fd >> '" + seen + "'"));
  EXPECT_EQ(files::Read(seen), "1 http://a/?b=1&c=$HOME\n0\n1\n2\n3\n");  // the last is the listed folder
}

TEST_F(SystemBrowser, WhereNoneOpensThePlayerMayCopyAnAddressWithoutHisLogin) {
  // The opener's script, the address, and what the clipboard should hold after the button is
  // pressed. The last address carries a login, so nothing may be copied.
  const std::tuple<std::string, std::string, std::string> cases[] = {
      {"", kPage, kPage}, {"exit 3", kPage, kPage}, {"", "http://a/?userId=1&userToken=2", ""}};
  for (const auto& [opener, address, copied] : cases) {
    // Cleared for each case, or an address copied in the case before could pass for this one's.
    Application::SetClipboard("");
    ASSERT_TRUE(AlertsAfter(opener, address));
    RunSeconds(0.5);
    Press("ZQ_AlertPanel/alert_confirm_btn");
    EXPECT_EQ(Application::Clipboard(), copied);
    RunSeconds(0.5);
  }
}

class Driving : public EngineTest {
 protected:
  // The failure; empty when there is none.
  static std::string Play(std::string_view source, TestServer* server = nullptr) {
    const auto file = files::DataFolder() / "script.lua";
    EXPECT_TRUE(files::Write(file, source));
    try {
      // The script has no loop of its own: the callback is how its waits move the game on.
      DriveScript script([] { RunFrames(); });
      if (server) script.Control(*server);
      script.Play(file);
      return "";
    } catch (const LuaError& failure) {
      return failure.what();
    }
  }
};

TEST_F(Driving, WaitsCountUnscaledSecondsAlsoInsideAModule) {
  // Game time stands still, so a wait that counted scaled seconds would never end.
  Clock::SetTimeScale(0);
  ASSERT_TRUE(files::Write(files::DataFolder() / "slow.lua", "drive.wait(2)"));
  EXPECT_EQ(Play(R"(
    require "slow"
    local asked = 0
    assert(drive.await(function() asked = asked + 1 return asked == 4 and "done" end, 1) == "done"))"),
            "");
  // The wait of two seconds takes 60 frames, and a condition that holds at the fourth asking has
  // three frames between the askings. The 1 is where the count stood before.
  EXPECT_EQ(Clock::FrameNumber(), 1 + 60 + 3);
}

TEST_F(Driving, ThePointerCountsFromTheTopAndKeysAreReleasedAgain) {
  int backPresses = 0;
  // KeyDown adds 1 in a frame that sees a press, so a total of 2 also shows that the key was let
  // go between the two calls.
  Frame::On(Frame::Phase::Layout).Add([&] { backPresses += Input::KeyDown(Key::Back); });
  EXPECT_EQ(Play("drive.key('Escape') drive.key('back') drive.pointer(320, 180, true)"), "");
  EXPECT_EQ(backPresses, 2);
  EXPECT_TRUE(Input::PointerDown());
  // The script counts from the top and Input from the bottom: on a screen 720 high, 180 becomes
  // 720 - 180 = 540.
  EXPECT_EQ(Input::PointerPosition(), Vec2(320, 540));
}

TEST_F(Driving, ReachesTheLocalServer) {
  TestServer server;
  const TestServer::User ann = server.NewUser("ann");
  // An open connection for server.cut() to break, which is checked at the end.
  const TestLink link(*server.FindRoom(5), ann);
  // The asserts inside have to pass, yet the script is meant to fail at its final wait, because
  // nothing has drawn from the forced dice by then. Any other failure would lack the expected
  // text. The day's step is 24 * 60 * 60 * 1000 = 86400000 ms.
  EXPECT_THAT(Play(R"(
    server.set_gold("ann", 1 << 40)
    server.set_prop(server.ledger("ann").id, 5, 2)
    assert(server.ledger("ann").props[5] == 2 and #server.records("ann") == 0)
    assert(server.grant("ann", 2, 70) == 70 and server.grant("ann", 1301, 9999) > 0)
    server.recharge("ann", 12)
    server.set_gun_bet("ann", 500)
    local account, before = server.ledger("ann"), Clock.WallMs()
    assert(account.energy == 70 and account.weapons[1301] == 0 and account.gun == 1000 and account.gun_bet == 500)
    assert(account.recharge_total == 1200 and account.points == 0 and account.vip > 0)
    server.next_day()
    assert(Clock.WallMs() - before == 86400000)
    server.force("dice", 5)
    server.force_always("dice", 2)
    server.cut()
    drive.wait(0))",
                   &server),
              HasSubstr("nothing draws from the forced stream dice"));
  EXPECT_EQ(ann.account.gold, int64_t{1} << 40);
  // The single forced 5 comes out first and is used up, after which the 2 that was forced for good
  // takes over.
  EXPECT_EQ(server.chance.Of("dice").Range(0, 1000), 5);
  EXPECT_EQ(server.chance.Of("dice").Range(0, 1000), 2);
  EXPECT_FALSE(link.IsOpen());
  EXPECT_THAT(Play("server.ledger('bob')", &server), HasSubstr("there is no account bob"));
}

TEST_F(Driving, ALoggedErrorFailsAScriptThatDoesntTakeIt) {
  Frame::On(Frame::Phase::Layout).Add([] { Log::Error("mishap"); });
  EXPECT_EQ(Play("assert(drive.take_errors() == 1)"), "");
  // The errors so far are taken, but the wait runs another frame, whose hook logs one more that
  // nobody takes.
  EXPECT_THAT(Play("drive.take_errors() drive.wait(0)"), HasSubstr("logged 1 errors"));
  // Takes the error that the second script left behind.
  TakeErrors();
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
    // The added line break moves the statement to the second line, so the expected position has to
    // come from the script itself.
    EXPECT_THAT(Play("\n" + source), AllOf(HasSubstr(reason), HasSubstr("script.lua:2")));
  }
}

}  // namespace
