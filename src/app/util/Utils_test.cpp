/*
 * Tests the helpers for scene objects, time, input, text, geometry, paths and files against a
 * running engine. Tests of objects grow small trees below a root, and tests of files write into
 * the engine's data folder. Several helpers do nearly the same job with different results, and the
 * tests pin down those differences, so an expectation that looks inconsistent with its neighbour
 * is often the point.
 */
#include <chrono>

#include "app/files/FileOperate.h"
#include "app/files/IOHelper.h"
#include "app/files/IOUtil.h"
#include "app/files/PathTool.h"
#include "app/files/ReadConfUtil.h"
#include "app/motion/TransUtil.h"
#include "app/motion/TransforUtil.h"
#include "app/util/CrossUtil.h"
#include "app/util/DateUtil.h"
#include "app/util/GameObjectUtil.h"
#include "app/util/InputUtil.h"
#include "app/util/ShuffleBag.h"
#include "app/util/StringUtils.h"
#include "app/util/TimeUtil.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "testing/EngineTest.h"

namespace {

namespace fs = std::filesystem;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::UnorderedElementsAre;

class Utilities : public EngineTest {
 protected:
  // Makes the missing objects of "a/b/c" below the root.
  Ref<GameObject> Grow(std::string_view path) {
    // Names that exist are reused, so growing "a/x" and then "a" returns the same "a".
    Ref<GameObject> object = root;
    for (const std::string& name : str::Split(path, '/'))
      object = object->Find(name) ?: GameObject::Create(name, object);
    return object;
  }

  static std::string At(const char* path) { return files::DataFolder() / path; }
  static void Touch(std::initializer_list<const char*> paths) {
    // Each file holds its own relative path as text. A failed assertion here leaves only this
    // function; the test goes on.
    for (const char* path : paths) ASSERT_TRUE(files::Write(At(path), path));
  }

  Ref<GameObject> root = GameObject::Create("root");
};

// "a" is created before the direct "x", so a search that goes depth first meets a/x first, while
// GetChild prefers the direct child.
TEST_F(Utilities, TheThreeSearchesDiffer) {
  const auto deep = Grow("a/x");
  const auto direct = Grow("x");
  EXPECT_EQ(TransUtil::GetChild(*root, "x").Get(), direct.Get());
  EXPECT_EQ(TransforUtil::GetBone("x", root).Get(), deep.Get());
  EXPECT_EQ(GameObjectUtil::FindObjByName(*root, "x").Get(), deep.Get());
  // With "a" inactive, FindObjByName passes over everything below it and reaches the direct "x".
  Grow("a")->SetActive(false);
  EXPECT_EQ(GameObjectUtil::FindObjByName(*root, "x").Get(), direct.Get());
  EXPECT_TRUE(GameObjectUtil::FindObjByName(*root, "root"));
  // The root was found from itself, but "x", which has a parent, isn't.
  EXPECT_FALSE(GameObjectUtil::FindObjByName(*direct, "x"));
}

TEST_F(Utilities, ARememberedBoneCountsUntilItIsDestroyed) {
  const auto first = Grow("a/x");
  const auto second = Grow("b/x");
  TransforUtil::GetBone("x", root, true);
  // Renaming shows that the second call answers from memory, since a new search for "x" would find
  // b/x.
  first->name = "renamed";
  EXPECT_EQ(TransforUtil::GetBone("x", root, true).Get(), first.Get());
  // Once the remembered object is destroyed, the search has to run again.
  first->Destroy();
  EXPECT_EQ(TransforUtil::GetBone("x", root, true).Get(), second.Get());
}

TEST_F(Utilities, AClipPlaysBackwardFromItsEnd) {
  const auto clip = std::make_shared<Clip>();
  clip->length = 1;
  const auto player = root->Add<ClipPlayer>();
  player->AddClip(clip, "open");
  TransUtil::PlayAnimation(*player, "open", 1, false);
  EXPECT_THAT(TakeErrors(), ElementsAre("Play Animation Error! strClipName:open"));
  EXPECT_FALSE(player->IsPlaying());
  GameObjectUtil::PlayAniReverse(*player, "open");
  RunSeconds(0.3);
  // Played backward from 1, the clip stands near 0.7 after 0.3 s. The tolerance leaves room for
  // whole frames.
  EXPECT_NEAR(player->State("open")->time, 0.7, 0.04);
}

TEST_F(Utilities, TheServersClockRunsOnWithTheDevices) {
  // In POSIX notation the sign counts westward, so CST-8 is eight hours ahead of UTC.
  setenv("TZ", "CST-8", 1);
  tzset();
  TimeUtil::serverRealTimeStamp(1'700'000'000);
  Clock::Advance(5);
  EXPECT_EQ(TimeUtil::serverRealTimeStamp(), 1'700'000'005);
  // The stamp is 22:13:25 in UTC, thus 06:13:25 of the next day here.
  EXPECT_EQ(TimeUtil::serverRealTime().hour, 6);
  EXPECT_EQ(TimeUtil::DateTimeToTimeStamp({1970, 1, 1, 8, 0, 3}), 3);
  // Days, hours, minutes and seconds from the second date to the first; 2025 has no February 29.
  EXPECT_EQ(DateUtil::GetDateBetweenDate({2025, 3, 1, 2, 3, 4}, {2025, 2, 28}), "1-2-3-4");
  EXPECT_ANY_THROW(DateUtil::ConvertTimestampToDateTime("999999999999999999"));
  EXPECT_EQ(TimeUtil::ConvertSecondToLogicFrames(0.149f), 2);
}

// Daylight time holds in July, so an offset taken from winter time would give 23:00 of the day
// before.
TEST_F(Utilities, AStampOfASummerDayGivesItsLocalTime) {
  setenv("TZ", "PST8PDT,M3.2.0,M11.1.0", 1);
  tzset();
  const int stamp = DateTime{2026, 7, 15}.LocalToUnixMs() / 1000;
  const DateTime midnight = TimeUtil::TimeStampToDateTime(stamp);
  EXPECT_EQ(std::pair(midnight.day, midnight.hour), std::pair(15, 0));
  EXPECT_EQ(TimeUtil::DateTimeToTimeStamp(midnight), stamp);
}

TEST_F(Utilities, OnlyAQuickSecondPressIsDouble) {
  // Releases the key first, so that the press after the wait is a new one, then runs frames to let
  // the input take it in.
  const auto pressAfter = [](double seconds) {
    Input::FeedKey(Key::A, false);
    RunSeconds(seconds);
    Input::FeedKey(Key::A, true);
    RunFrames();
    return InputUtil::GetDoubleKeyDown(Key::A, 0.5f);
  };
  EXPECT_FALSE(pressAfter(1));
  EXPECT_TRUE(pressAfter(0.2));
  // Measured from the press before it, 0.6 s exceeds the limit of 0.5 s.
  EXPECT_FALSE(pressAfter(0.6));
}

TEST_F(Utilities, TextsOfRecords) {
  EXPECT_EQ(StringUtils::StrToMD5("鱼"), "d1457b72c3fb323a2671125aef3eab5d");  // of "?"
  EXPECT_THAT(StringUtils::HexString2Bytes("0aFf7"), ElementsAre(0x0a, 0xff));
  // The mark at the front goes, while the stray last byte becomes a replacement character.
  EXPECT_EQ(StringUtils::GetStringUtf8({0xef, 0xbb, 0xbf, 'A', 0xff}), "A\uFFFD");
  // From index 1 only one byte is left, but two are asked for.
  EXPECT_ANY_THROW(StringUtils::GetStringUtf8NoBom({1, 2}, 1, 2));
}

TEST_F(Utilities, SectionsDropEmptyLinesAndCells) {
  using Row = std::vector<std::string>;
  // The "end" before the marker must not close the section. The line with only a tab stays as a
  // row without a value, whereas the empty line vanishes.
  const std::string text = "end[t]1\t2\n\n3\t\t4\n\t\nend";
  EXPECT_THAT(ReadConfUtil::getStrLineArrEx2(text, "[t]", "end").value(),
              ElementsAre(Row{"1", "2"}, Row{"3", "4"}, std::nullopt));
  EXPECT_EQ(ReadConfUtil::getStrLineArrEx2(text, "[t]", "missing"), std::nullopt);
  EXPECT_EQ(ReadConfUtil::splitStr("0", "|", true), std::nullopt);
}

TEST_F(Utilities, LinesCrossUnlessTheyAreParallel) {
  bool crosses = false;
  // The lines are y = 2x and x = 3. They meet at (3, 6), beyond the given points, so these count
  // as lines and not as segments.
  EXPECT_EQ(CrossUtil::GetCrossPoint({0, 0}, {1, 2}, {3, 0}, {3, 1}, crosses), Vec2(3, 6));
  EXPECT_TRUE(crosses);
  // Both have slope 1. The flag is still true from before, so this also shows that it gets reset.
  EXPECT_EQ(CrossUtil::GetCrossPoint({0, 1}, {1, 2}, {3, 0}, {5, 2}, crosses), Vec2(0));
  EXPECT_FALSE(crosses);
}

TEST_F(Utilities, ABagGivesEachItemOnceARound) {
  ShuffleBag<int> bag;
  // A failed draw must leave the bag usable for the items added next.
  EXPECT_ANY_THROW(bag.Next());
  bag.Add(1, 2);
  bag.Add(2, 1);
  // Three draws make a round. The braces evaluate them from left to right, and going on for five
  // rounds covers the refill.
  for (int round = 0; round < 5; ++round)
    EXPECT_THAT((std::array{bag.Next(), bag.Next(), bag.Next()}), UnorderedElementsAre(1, 1, 2));
}

TEST_F(Utilities, Paths) {
  EXPECT_EQ(PathTool::ConcatDir("a/", "/b"), "a/b");
  // Only one slash is taken off at the joint, so a doubled one keeps its other half.
  EXPECT_EQ(PathTool::ConcatDir("a//", "b"), "a//b");
  EXPECT_EQ(PathTool::GetModifiedPath("dir/icon.png", "_big"), "dir/icon_big.png");
  for (const auto& [path, expanded] :
       {std::pair{"x/a/./b", "x/a/b"}, {"x/a/../b", "x/b"}, {"x/a/..", "x"}, {"/a/../b", "/b"}}) {
    EXPECT_EQ(PathTool::ExpandDir(path), expanded);
  }
  // Taking back the first folder of a relative path throws, though the same steps below "/" work.
  EXPECT_ANY_THROW(PathTool::ExpandDir("a/../b"));
}

TEST_F(Utilities, TextsAreReadAsTheyWereWritten) {
  IOUtil::WriteFile(At("notes"), "鱼");
  FileOperate::WriteFile(At("notes"), "b");
  // The first writer puts a byte-order mark in front, the second appends, and each ends its text
  // with a line break.
  EXPECT_EQ(files::Read(At("notes")), "\uFEFF鱼\nb\n");
  EXPECT_EQ(IOHelper::ReadFile(At("notes")), "鱼\nb\n");
  // Not UTF-8: the first two bytes are the character in GBK. The invalid byte and the cut-off last
  // one each become "?".
  ASSERT_TRUE(files::Write(At("old"), "\xd3\xe3\xff!\xd3"));
  EXPECT_EQ(IOUtil::ReadFile(At("old")), "鱼?!?");
  // A missing file gives this message as its text instead of an exception.
  EXPECT_EQ(IOUtil::ReadFile(At("missing")), "不存在相应的目录");
}

TEST_F(Utilities, AMoveThatFailsLosesNothing) {
  Touch({"from/sub/a", "from/b", "blocked/sub"});
  // In "blocked" a file stands where the folder "sub" would go; the others are the source itself
  // or lie inside it.
  for (const char* target : {"blocked", "from", "from/", "from/sub/inner"}) {
    IOUtil::MoveDirectory(At("from"), At(target));
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("CopyDirectory Error: "))) << target;
  }
  // Both paths name the same file, which must survive being moved onto itself.
  IOUtil::FileMove(At("from/b"), At("from/./b"));
  EXPECT_ANY_THROW(FileOperate::FileMove(At("from/b"), At("from/sub/a")));

  IOUtil::MoveDirectory(At("from"), At("from2"));
  std::vector<std::string> moved;
  IOUtil::GetAllFile(At("from2"), moved);
  // Finding both files at the new place proves that none of the failed moves above removed
  // anything.
  EXPECT_THAT(moved, ElementsAre(At("from2/sub/a"), At("from2/b")));
  EXPECT_FALSE(fs::exists(At("from")));
}

TEST_F(Utilities, DeletingAFolderDoesNotEnterItsLinks) {
  Touch({"precious/a", "one/a", "two/sub/a"});
  // Each link leads to "precious", so a deletion that followed one would remove the file checked
  // at the end.
  for (const char* link : {"one/link", "two/link", "three"}) fs::create_directory_symlink(At("precious"), At(link));
  IOUtil::DeleteDirectory(At("one"));
  IOHelper::DeleteDirectory(At("two"));
  // A trailing slash usually makes the system resolve a link to its target, but here the link
  // itself has to go.
  FileOperate::DeleteFolder(At("three/"));
  EXPECT_FALSE(fs::exists(At("one")) || fs::exists(At("three")));
  // This variant empties the folder and keeps it, unlike the one used on "one".
  EXPECT_TRUE(fs::is_empty(At("two")));
  EXPECT_TRUE(fs::exists(At("precious/a")));
}

TEST_F(Utilities, FilesAreKeptForAWeek) {
  using namespace std::chrono;
  Touch({"logs/a", "logs/sub/b"});
  for (const int age : {6, 8}) {
    // The files carry the real time of writing, so the engine's clock is set relative to the
    // system's: 6 days ahead keeps them, 8 doesn't.
    Clock::SetWallMs(duration_cast<milliseconds>((system_clock::now() + days(age)).time_since_epoch()).count());
    FileOperate::DeleteFileByDay(At("logs"));
    EXPECT_EQ(fs::exists(At("logs/a")), age == 6);
  }
  // Files in subfolders stay, whatever their age.
  EXPECT_TRUE(fs::exists(At("logs/sub/b")));
}

TEST_F(Utilities, AFolderTreeAsHtml) {
  Touch({"t/top", "t/a/<f", "t/a/b/g"});
  // "top" lies directly in the folder and isn't listed. The "<" in a file name has to come out
  // escaped.
  EXPECT_EQ(FileOperate::GetFoldAll(At("t")),
            "├<b>a</b><br />│&nbsp;├&lt;f <br />│&nbsp;├<b>b</b><br />│&nbsp;│&nbsp;├g <br />");
  EXPECT_THAT(
      FileOperate::GetFoldAll(At("t"), "list", "G"),
      testing::EndsWith(R"(│&nbsp;┣b</option><option value="b/g" selected >│&nbsp;│&nbsp;├g</option></select>)"));
}

}  // namespace
