/*
 * Checks the helpers for amounts, shares, assets, windows, streams, texts and timers, and the
 * mouse handling of the borderless frame. Some tests call them from a Lua script through `Run`;
 * what it passes to `note` is collected and compared afterwards. The frame is tested through
 * overrides that write down each call, so the order of effects counts as well.
 */
#include <numeric>

#include "app/files/DataStreams.h"
#include "app/util/BorderlessFrame.h"
#include "app/util/GCTimer.h"
#include "app/util/GlobalMethod.h"
#include "app/util/LanUtil.h"
#include "assets/AssetsUtil.h"
#include "engine/draw/Screen.h"
#include "engine/host/Device.h"
#include "testing/ScriptTest.h"
#include "testing/ScriptedServer.h"

namespace {

using testing::ElementsAre, testing::IsEmpty;
using Helpers = ScriptTest;

// The amounts sit at the edges: 99999999 is cut to 9999万 in whole units but rounds up to 10000万 in
// seven digits, and 100500000 tells rounding to two places from cutting.
TEST_F(Helpers, AmountsAreWrittenWithUnits) {
  const struct {
    int64_t amount;
    const char* exact;
    const char* twoPlaces;
    const char* whole;
    const char* inWan;
    const char* grouped;
  } cases[] = {
      {-1234, "-1234", "-1234", "-1234", "-1234", "-1234"},
      {-12345, "-12345", "-12345", "-12345", "-12345", "-1，2345"},
      {12345, "1万", "1万", "1万", "1.2345万", "1，2345"},
      {99'999'999, "9999万", "9999万", "9999万", "10000万", "9999，9999"},
      {100'500'000, "1.005亿", "1.01亿", "1亿", "10050万", "1，0050，0000"},
      {123'456'789, "1.23456789亿", "1.23亿", "1亿", "12345.68万", "1，2345，6789"},
      {100'000'000'000, "1000亿", "1000亿", "1000亿", "10000000万", "1000，0000，0000"},
  };
  for (const auto& one : cases) {
    EXPECT_EQ(GlobalMethod::GetNumText(one.amount), one.exact);
    EXPECT_EQ(GlobalMethod::GetNumTextTwoPoint(one.amount), one.twoPlaces);
    EXPECT_EQ(GlobalMethod::GetNumTextNoPoint(one.amount), one.whole);
    EXPECT_EQ(GlobalMethod::GetNumTextLimintWan(one.amount), one.inWan);
    EXPECT_EQ(GlobalMethod::GetGoldNumString(one.amount, "，"), one.grouped);
  }
  // Four masks make the eight asterisks: "GM", "客服", "VV" and the "V" that is left over. The zero
  // has no Chinese digit here and adds nothing.
  Run(R"(note(GlobalMethod.GetNumTextLimintWan(250000000, "w"), GlobalMethod.MaskWordName("GM客服VVV鱼"),
              GlobalMethod.OneBitNumberToChinese("3") .. GlobalMethod.OneBitNumberToChinese("0")))");
  EXPECT_THAT(TakeNotes(), ElementsAre("25000w ********鱼 三"));
}

TEST_F(Helpers, RandomSharesKeepTheirBoundsAndTheirSum) {
  std::set<int> seen;
  for (int i = 0; i < 100; ++i) {
    // 105 holds ten whole steps of 10, hence the sum of 100. Over a hundred rounds each of the
    // five possible shares is expected to turn up.
    const std::vector<int> parts = GlobalMethod::RandomSplit(105, 3, 10, 50, 10);
    EXPECT_EQ(std::reduce(parts.begin(), parts.end()), 100);
    seen.insert(parts.begin(), parts.end());
  }
  EXPECT_THAT(seen, ElementsAre(10, 20, 30, 40, 50));
  // Two shares of at most 20 can't make 100, so the limits give way and the total is split evenly.
  EXPECT_THAT(GlobalMethod::RandomSplit(100, 2, 10, 20, 10), ElementsAre(50, 50));
}

TEST_F(Helpers, AnAssetIsReadAndReleased) {
  Content::Add("track_txt", "ab");
  Content::Add("empty_txt", "");
  const size_t held = AssetsUtil::AssetRecordList.size();
  EXPECT_EQ(GlobalMethod::GetFileContent("track_txt"), FromHex("61 62"));
  EXPECT_FALSE(GlobalMethod::GetFileContent("empty_txt"));
  EXPECT_THAT(TakeErrors(), ElementsAre("empty_txt---read fail"));
  // The same number as before the reads shows that each gave back the record it had added.
  EXPECT_EQ(AssetsUtil::AssetRecordList.size(), held);
  EXPECT_ANY_THROW(GlobalMethod::GetFileContentNoResource("/no/such/file"));
}

TEST_F(Helpers, OnlyWindowsGetsAWindowThatSuitsItsDesktop) {
  EXPECT_EQ(GlobalMethod::WindowFor({1440, 900}).width, 1280);
  EXPECT_EQ(GlobalMethod::WindowFor({1600, 900}).width, 1200);
  EXPECT_EQ(GlobalMethod::PCWindowFor({3840, 1080}).width, 1575);
  // One row of pixels short of the smallest entry, so the default applies.
  EXPECT_EQ(GlobalMethod::PCWindowFor({1366, 767}).width, 1024);
  // Does nothing yet, as the platform isn't Windows, and the width stays 1280. Once the platform
  // is set, a desktop that wide is too small for the larger choices and gets 1024.
  GlobalMethod::SetResolution();
  EXPECT_EQ(Screen::Width(), 1280);
  Device::platform = RuntimePlatform::Windows;
  GlobalMethod::SetResolution();
  EXPECT_EQ(Screen::Width(), 1024);
}

TEST_F(Helpers, StreamsAreLittleEndianAndFillWhatIsMissing) {
  Framework::EXT::DataOutputStream out;
  out.WriteInt(1);
  out.WriteString("ab", 4);
  // Neither failing call may leave a trace in the bytes compared below.
  EXPECT_ANY_THROW(out.WriteString("鱼", 2));
  EXPECT_ANY_THROW(out.RelocatePosition(-1));
  out.RelocatePosition(2);
  out.WriteShort(-2);
  out.RelocatePosition(9);
  out.WriteByte(7);
  // The short -2 has overwritten the upper half of the first int, "ab" is padded to four bytes,
  // and the jump to 9 has filled the gap at 8 with a zero.
  EXPECT_EQ(out.ToByteArray(), FromHex("01 00 FE FF 61 62 00 00 00 07"));

  // Reading starts at offset 1. The string takes three bytes but ends at its zero, which leaves
  // the position at 4. The int finds three bytes and gets FF for the fourth, so it reads ff030201;
  // past the end a signed byte is -1 and a string is empty.
  Run(R"(local stream = Framework.EXT.DataInputStream("xa\0b\1\2\3", 1)
         note(stream:ReadString(3), stream:Position(), ("%x"):format(stream:ReadUInt()), stream:ReadSByte(),
              #stream:ReadString(9)))");
  EXPECT_THAT(TakeNotes(), ElementsAre("a 4 ff030201 -1 0"));
}

TEST_F(Helpers, TextsFollowTheLanguageThatWasChosenAfterLoading) {
  // Mixes good lines with odd ones: a language that isn't a number, a second "hello" and a line of
  // four fields, which is dropped, so that "a" later stands for itself.
  Content::Add("lan_txt",
               "0|hello|Hi {0}\r\n2|hello|{{{1,4}}} {0:N1}\n\nx|path|a@nb\n0|hello|again\n0|a|b|c\n0|last|z");
  // Chosen before loading, when there is no map to point at; that is why the script's first lookup
  // gives back the key.
  LanUtil::LAN(0);
  LanUtil::LoadConfig("lan_txt");
  Run(R"(note(LanUtil.Get("hello"))
         LanUtil.LAN(0)
         note(LanUtil.Get("hello", 5), LanUtil.Get("path"), LanUtil.Get("a"), LanUtil.Get("last"))
         LanUtil.LAN(LanUtil.FLAG_LAN_EN)
         note(LanUtil.Get("hello", {1234.5, "鱼"}))
         LanUtil.Clean()
         note(LanUtil.LAN(), LanUtil.Get("hello")))");
  EXPECT_THAT(TakeNotes(), ElementsAre("hello", "Hi 5 a\\nb a z", "{   鱼} 1,234.5", "0 hello"));
}

TEST_F(Helpers, NumberedTimersSurviveListenersThatKillAndSetThem) {
  const Ref<GCTimer> timers = anchor->Add<GCTimer>();
  std::vector<int> heard;
  // Timer 4 is heard first, though set last, and kills 2 and 3 before their turn. It also sets 5,
  // which has no delay and is heard twice, while 1 keeps repeating and comes round again within
  // the 2.1 seconds.
  timers->SetDeleget([&](int id) {
    heard.push_back(id);
    if (id != 4) return;
    timers->KillTimer(2);
    timers->KillTimer(3);
    timers->SetTimer(5, 0, 2);
  });
  for (const int id : {1, 2, 3, 4}) timers->SetTimer(id, 0.99f, id == 1 ? 0 : 1);
  RunSeconds(0.9);
  EXPECT_THAT(heard, IsEmpty());
  RunSeconds(1.2);
  EXPECT_THAT(heard, ElementsAre(4, 1, 5, 5, 1));
}

// A frame without a real window: the test sets the cursor, the corner is fixed, and each effect
// adds a word to `story`.
class NotedFrame : public BorderlessFrame {
 public:
  Point cursor{100, 100};
  std::string story;

 private:
  Point Cursor() override { return cursor; }
  Point WindowCorner() override { return {40, 30}; }
  void MoveWindowTo(Point corner) override { story += fmt::format("to {},{} ", corner.x, corner.y); }
  void CaptureMouse(bool capture) override { story += capture ? "capture " : "release "; }
  void Post(SystemCommand command) override { story += command == kClose ? "close " : "minimize "; }
  void TellHandler(uint32_t, uintptr_t, intptr_t) override { story += "handler "; }
  // The comma notes the call and then gives 7, a result that can be told from the 0 of a handled
  // message.
  intptr_t PassOn(uint32_t, uintptr_t, intptr_t) override { return story += "on ", 7; }
};

TEST(BorderlessFrame, DragsByItsCaptionAndClicksOnlyWhereThePressBegan) {
  NotedFrame frame;
  // The cursor moves by 50 and 20, so the corner goes from 40,30 to 90,50. The move after the
  // release no longer drags and is passed on.
  frame.Handle(frame.kFrameLeftDown, frame.kCaptionArea, 0);
  frame.cursor = {150, 120};
  for (const auto message : {frame.kMouseMove, frame.kLeftUp, frame.kMouseMove}) frame.Handle(message, 0, 0);
  EXPECT_EQ(std::exchange(frame.story, ""), "capture to 90,50 release on ");

  // Both presses begin on the close area. Releasing over the minimize area does neither action,
  // and releasing over the close area closes.
  for (const auto released : {frame.kMinimizeArea, frame.kCloseArea}) {
    frame.Handle(frame.kFrameLeftDown, frame.kCloseArea, 0);
    frame.Handle(frame.kFrameLeftUp, released, 0);
  }
  EXPECT_EQ(frame.Handle(frame.kOwnMessage, 0, 0), 0);
  EXPECT_EQ(frame.Handle(1, 0, 0), 7);
  EXPECT_EQ(frame.story, "release release close handler on on ");
}

}  // namespace
