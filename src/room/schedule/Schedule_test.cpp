/*
 * Runs the schedule frame by frame on real tables and checks which fish it creates, then feeds
 * small texts to the table readers. For the first part the fixture loads the tables, hooks
 * `addFish` to note each birth with its frame, and lets a test set a tollgate and collect the
 * births of a number of frames. For the second, a text is written to a file, scrambled if need be,
 * and read back into an empty table.
 */
#include "data/fishdata/ZQ_AesOperation.h"
#include "engine/core/Files.h"
#include "engine/lua/LuaState.h"
#include "localserver/room/play/SeaPlan.h"
#include "net/records/room/LogicRecords.h"
#include "room/schedule/FishTrackUtil.h"
#include "room/schedule/ZQ_FishTollGate.h"
#include "testing/EngineTest.h"

using testing::ElementsAre;
using testing::Field;

namespace {

constexpr int kRoom = 5;
constexpr int kShoalsApart = 100;  // frames

class ScheduleTest : public EngineTest {
 protected:
  struct Birth {
    int frame;
    FishGeneralInfo fish;
    FishSource source;
  };

  ScheduleTest() {
    LoadScheduleOfRoom(kRoom);
    runner.addFish = [this](const FishGeneralInfo& fish, FishSource source) {
      births.push_back({runner.GetNowTollGateFrameIndex(), fish, source});
    };
  }

  std::vector<Birth> Run(int frames) {
    while (frames-- > 0) runner.Update();
    // Hands over the births and empties the list, so that each run returns only its own.
    return std::exchange(births, {});
  }

  // The same number serves as tollgate, swatch and lineup. The births of the whole tollgate are
  // checked one by one, and `swimming` counts the fish in each frame.
  void ExpectLivelyTollgate(int gate) {
    runner.SetNowTollGateInfo(gate, gate, gate, 0);
    const LineupInfoDef& parade = FishLineupUtil::GetLineUp(gate, kRoom).front();
    std::vector<int> swimming(runner.m_iNowTollGateMaxFrame);
    std::set<std::pair<int, int>> ids;
    std::map<int, std::pair<int, int>> lastShoals;  // by their track: main id and frame
    for (const auto& [frame, fish, source] : Run(swimming.size())) {
      EXPECT_TRUE(ids.insert({fish.iMainID, fish.iSubID}).second);
      // Holds in both directions: within the window all births come from the lineup, and outside
      // it none do.
      EXPECT_EQ(source == FishSource::LINEUP, frame >= parade.iStartFrame && frame <= parade.iEndFrame) << gate;
      // Members of a formation have sub ids from 1, so this leaves out single fish.
      if (source == FishSource::RANDSWITCH && fish.iSubID > 0) {
        const auto [last, isFirst] = lastShoals.try_emplace(fish.iTrackID, fish.iMainID, frame);
        // A track may be used again by the same shoal, or by another one more than 100 frames
        // after the last birth on it.
        EXPECT_TRUE(isFirst || last->second.first == fish.iMainID || frame - last->second.second > kShoalsApart)
            << "two shoals swim on top of each other in tollgate " << gate << " at " << frame;
        last->second = {fish.iMainID, frame};
      }
      std::shared_ptr<VectorTrackInfo> track;
      ASSERT_TRUE(FishTrackUtil::GetTrackInfoByID(fish.iTrackID, fish.bBigFish, track, kRoom));
      for (const TrackPointDef& end : {track->vTrackPoint.front(), track->vTrackPoint.back()}) {
        // With its offset, a fish must start and end beyond 9.4 sideways or 5.5 in depth; one of
        // the two is enough.
        EXPECT_TRUE(std::abs(end.fX + fish.fXMov) > 9.4f || std::abs(end.fZ + fish.fZMov) > 5.5f) << fish.iTrackID;
      }
      // A fish counts for as many frames as its track has points, cut off at the end of the
      // tollgate. A birth in the very last frame has an index equal to the size and adds nothing.
      for (size_t i = frame; i < std::min(swimming.size(), frame + track->vTrackPoint.size()); ++i) ++swimming[i];
    }
    // The lower bound skips the first 300 frames, because the tollgate starts without fish and has
    // to fill up.
    EXPECT_GE(*std::min_element(swimming.begin() + 300, swimming.end()), 20) << gate;
    EXPECT_LE(*std::max_element(swimming.begin(), swimming.end()), 130) << gate;
  }

  // Each call overwrites the same file, so a text must be parsed before the next one is saved.
  static std::string Saved(const std::string& bytes) {
    const std::string path = files::DataFolder() / "table";
    EXPECT_TRUE(files::Write(path, bytes));
    return path;
  }
  static std::string Scrambled(const std::string& text) { return Saved(ZQ_AesOperation::gXorTable().Scramble(text)); }

  ZQ_FishTollGate runner{kRoom};
  std::vector<Birth> births;
};

TEST_F(ScheduleTest, EveryTollgateIsLivelyAndItsFishComeAndGoUnseen) {
  for (const int room : {4, 5, 6, 7, 8, 9, 10, 18, 25, 26, 27, 28, 29}) {
    for (const int gate : localserver::SeaPlan::Gates(room)) ExpectLivelyTollgate(gate);
  }
}

TEST_F(ScheduleTest, WhoeverJoinsLateMeetsTheSameFishFromThenOn) {
  const auto singles = [](std::vector<Birth> all) {
    std::vector<std::pair<int, int>> found;
    for (const Birth& birth : all) {
      // Keeps single fish and the first of each shoal. Later members of a shoal that began before
      // frame 500 would appear in the first run alone, since the second starts without it.
      if (birth.fish.iSubID <= 1) found.emplace_back(birth.frame, birth.fish.iMainID);
    }
    return found;
  };
  runner.SetNowTollGateInfo(1, 1, 1, 0);
  // Thrown away, so that both runs compare the births of frames 501 to 3500.
  Run(500);
  const auto early = singles(Run(3000));
  runner.SetNowTollGateInfo(1, 1, 1, 500);
  EXPECT_EQ(singles(Run(3000)), early);
}

TEST_F(ScheduleTest, AnAnnouncedFormationCatchesUpWithoutItsDead) {
  const std::vector<ScriptFrameDef>& members = FishScriptUtil::GetScriptInfoByID(147, kRoom);
  runner.SetNowTollGateInfo(1, 0, 0, 99);
  // The bits 0, 2 and 4 leave members 1, 3 and 5 alive. The first update reaches frame 100, which
  // is 70 after the creation at 30. Members 1 and 3 appear while the script catches up and are 70
  // minus their own frame old; member 5 appears afterwards, at age 0.
  runner.AddSpeFishCreateInfo({.iCreateFrame = 30, .iTrackOrScript = 147, .iFishType = 100, .iMultiFlag = 0b10101});
  std::vector<std::pair<int, int>> ages;
  for (const Birth& birth : Run(100)) ages.emplace_back(birth.fish.iSubID, birth.fish.iNowFrameIndex);
  EXPECT_THAT(ages, ElementsAre(std::pair(1, 70 - members[0].iActFrameIndex),
                                std::pair(3, 70 - members[2].iActFrameIndex), std::pair(5, 0)));
}

TEST_F(ScheduleTest, APauseHoldsTheFrameAndAResumeWithoutOneChangesNothing) {
  runner.SetNowTollGateInfo(1, 1, 1, 200);
  runner.HandleSpecialSceneStatus(1);
  EXPECT_EQ(runner.GetNowTollGateFrameIndex(), 200);
  // While paused, 200 updates create nothing and don't count, so the 200 after the resume end at
  // 400.
  runner.HandleSpecialSceneStatus(0);
  EXPECT_TRUE(Run(200).empty());
  runner.HandleSpecialSceneStatus(1);
  EXPECT_FALSE(Run(200).empty());
  EXPECT_EQ(runner.GetNowTollGateFrameIndex(), 400);
}

TEST_F(ScheduleTest, ScrambledTextsDropWhatIsInvalid) {
  LineupTable lineups;
  // The first range starts at 0 and is refused; the last has no "@" behind it and is never closed.
  FishLineupUtil::ParseFishLineUpFile(Scrambled("[4]{0-500}(1,1)@{10-20}(2,3)(5,6)@{30-40}(7,8)"), lineups, 0);
  EXPECT_THAT(lineups.at(4), ElementsAre(LineupInfoDef{10, 20, {{2, 3, 100001}, {5, 6, 100002}}}));

  SwatchTable swatches;
  // The single fish without a track is dropped, so the formation becomes main id 1. Id 0 then ends
  // the reading before entry 2.
  FishRandSwatchUtil::ParseFishRandSwatchFile(Scrambled("[1](12,5,0,0)@(100,6,0,9)@[0](1,1,1,1)[2](1,1,1,1)"), swatches,
                                              0);
  EXPECT_THAT(swatches.at(1), ElementsAre(FishInSwatchDef{1, 100, 6, 0, 9}));
  EXPECT_EQ(swatches.size(), 1u);

  TrackTable tracks;
  FishTrackUtil::ParseFishTrackFile(Scrambled("[7754](80,-160,45.5)@"), tracks, 1);
  EXPECT_NEAR(tracks.at(-7754)->vTrackPoint.at(0).fZ, -2, 1e-4);
  EXPECT_THROW(FishTrackUtil::ParseFishTrackFile(Scrambled("[1](1,2"), tracks, 0), std::length_error);
}

TEST_F(ScheduleTest, AnOverlongItemEndsAScrambledTextButKeepsTheEntriesBeforeIt) {
  OrderedMap<int, ScriptInfoDef> scripts;
  // 31 characters are one more than a script's item may have. Entry 4 is lost with it, although
  // its first item is valid.
  const std::string text = "[3,7](1,12,5,40,80,0)@[4,2](0,1,1,1,1,1)(" + std::string(31, '1') + ")";
  EXPECT_THROW(FishScriptUtil::ParseFishScriptFile(Scrambled(text), scripts, 0), std::length_error);
  ASSERT_EQ(scripts.size(), 1u);
  EXPECT_EQ(scripts.at(3).iScriptType, 7);
  EXPECT_EQ(scripts.at(3).vcScriptFrame.at(0).iTrackID, 40);
}

TEST_F(ScheduleTest, AScriptMayAnswerALookUp) {
  LuaState lua;
  lua.DoString(
      "ReplaceMethod(FishRandSwatchUtil, 'GetRandSwatch', function(id) return {{iMainID = 9, iFishType = id}} end)");
  // The look-up goes through GetRandSwatch, so it finds the fish that the script made, whose type
  // is the id asked for.
  EXPECT_EQ(FishRandSwatchUtil::JudgeIfHaveFish(77, 9)->iFishType, 77);
}

TEST_F(ScheduleTest, PlainTextsSkipWhatDoesNotRead) {
  ScriptTable scripts;
  // "no" is no id, so its line is skipped. The unreadable type "x" becomes 0, while "y" in second
  // place costs the row.
  EXPECT_TRUE(FishScriptUtil::ParseFishScript3dFile(Saved("no_(1\n3_(x,1,2,150,0,-50(5,y,2,0,0,0\r\n"), scripts));
  EXPECT_THAT(scripts.at(3), ElementsAre(ScriptFrameDef{false, 1, 2, 0, 1.5f, 0, -0.5f}));

  LineupTable lineups;
  FishLineupUtil::ParseFishLineUp3dFile(Saved("2_(7,30(8,10"), lineups);
  EXPECT_THAT(lineups.at(2), ElementsAre(Field(&LineupInfoDef::iEndFrame, 130)));
  EXPECT_FALSE(FishLineupUtil::ParseFishLineUp3dFile("/nowhere", lineups));
  EXPECT_EQ(TakeErrors().size(), 1u);
}

}  // namespace
