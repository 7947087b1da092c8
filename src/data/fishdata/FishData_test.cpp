/*
 * Checks that tracks, schedules, vertices and opera bets survive being packed and read again, and
 * that the shipped assets refer only to entries that exist. Most tests write a small table, encode
 * it, decode it and compare, then feed damaged copies of the same bytes to the reader. The log of
 * errors is shared state: TakeErrors() hands over what has gathered and empties it, so each check
 * of it covers what happened since the previous one. The last test loads the real assets and
 * follows their ids from tollgates to swatches, lineups, scripts and tracks.
 */
#include "data/fishdata/ScheduleData.h"
#include "data/fishdata/ZQ_AesOperation.h"
#include "data/fishdata/ZQ_FishAnimData.h"
#include "data/fishdata/ZQ_FishTrackData.h"
#include "data/fishdata/ZQ_KunOperaData.h"
#include "engine/content/TextAsset.h"
#include "localserver/room/play/SeaPlan.h"
#include "testing/EngineTest.h"
#include "testing/Garble.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::Pair;
using testing::SizeIs;

template <class T>
OrderedMap<int, T> TableOf(const std::vector<std::pair<int, T>>& entries) {
  OrderedMap<int, T> table;
  for (const auto& [id, value] : entries) table.Add(id, value);
  return table;
}

TrackTable OneTrack(int id, TrackPointDef point) {
  TrackTable tracks;
  (tracks[id] = std::make_shared<VectorTrackInfo>())->vTrackPoint = {point};
  return tracks;
}

class FishData : public EngineTest {
 protected:
  // The table comes back as it was, and from a garbled file either it is read or nothing is.
  template <class Data, class Table, class... Flags>
  void ExpectRoundTrip(const Table& table, Flags... flags) {
    // The flags go to both directions because the file does not record them. Scripts written
    // without heights have to be read without heights.
    Data data;
    ASSERT_TRUE(data.Compression(table, flags...));
    Table read;
    ASSERT_TRUE(Data::Decode(data.Encode())->Decompression(read, flags...));
    // Compares entry by entry, so the order of the ids has to survive as well as their values.
    EXPECT_TRUE(std::ranges::equal(read, table));
    Fuzz(data.Encode(), [&](const std::string& bytes) {
      Table some;
      if (!Data::Decode(bytes)->Decompression(some, flags...)) EXPECT_TRUE(some.empty());
    });
  }

  void Fuzz(const std::string& file, const std::function<void(const std::string&)>& read) {
    // Nothing may have gone wrong before the damage starts, or the closing check could pass on an
    // old error.
    EXPECT_TRUE(TakeErrors().empty());
    for (int run = 0; run < 300; ++run) Guarded("a garbled file", [&] { read(Garbled(file)); });
    // At least one damaged copy has to be refused. Otherwise the runs would not have exercised the
    // failure path.
    EXPECT_FALSE(TakeErrors().empty());
  }

  // Each test gets a fresh fixture, so these start empty.
  TrackTable big, small, grampus;
};

TEST_F(FishData, FlatTracksTakeSixBytesAPoint) {
  ZQ_FishTrackData data;
  ASSERT_TRUE(data.Compression(OneTrack(-7754, {1.5, 3, -2.25, -90}), OneTrack(40000, {0.999, 0, -32}), {}));
  // A point is three numbers of two bytes, low byte first, in hundredths: 150 for 1.5, -225 for
  // -2.25 and 27000 for the angle, since -90 is stored as 270. The height 3 is not stored.
  EXPECT_THAT(data.m_lisdata1, ElementsAre(0x96, 0x00, 0x1F, 0xFF, 0x78, 0x69));
  ASSERT_TRUE(ZQ_FishTrackData::Decode(data.Encode())->Decompression(big, small, grampus));
  // As flat tracks carry no height, the reader gives each point the same one, -98.
  EXPECT_THAT(big.at(-7754)->vTrackPoint, ElementsAre(TrackPointDef{1.5, -98, -2.25, 270}));
  // The id shares a number with the point count and is read back signed: 40000 - 65536 = -25536.
  // The 0.999 is cut to 0.99.
  EXPECT_THAT(small.at(-25536)->vTrackPoint, ElementsAre(TrackPointDef{0.99, -98, -32, 0}));
  // A file begins with the name of its kind, so the reader of another kind refuses it.
  EXPECT_ANY_THROW(ZQ_FishTrack3dData::Decode(data.Encode()));

  Fuzz(data.Encode(), [](const std::string& bytes) {
    TrackTable a, b, c;
    if (!ZQ_FishTrackData::Decode(bytes)->Decompression(a, b, c)) EXPECT_TRUE(a.empty() && b.empty());
  });
}

TEST_F(FishData, SpatialTracksKeepNegativeAngles) {
  ZQ_FishTrack3dData data;
  ASSERT_TRUE(data.Compression(OneTrack(40000, {364, -1.5, 2, -90})));
  ASSERT_TRUE(ZQ_FishTrack3dData::Decode(data.Encode())->Decompression(big));
  EXPECT_THAT(big.at(40000)->vTrackPoint, ElementsAre(TrackPointDef{364, -1.5, 2, -90}));
  Fuzz(data.Encode(), [](const std::string& bytes) {
    TrackTable tracks;
    ZQ_FishTrack3dData::Decode(bytes)->Decompression(tracks);
  });
}

TEST_F(FishData, WritersRefuseWhatDoesNotFit) {
  // An id has 16 bits in the head entry, so 65535 is the last that fits.
  EXPECT_FALSE(ZQ_FishTrackData().Compression({}, OneTrack(65536, {}), {}));
  EXPECT_FALSE(ZQ_FishTrackData().Compression(OneTrack(1, {32.01}), {}, {}));
  EXPECT_FALSE(ZQ_FishTrack3dData().Compression(OneTrack(70000, {})));
  EXPECT_FALSE(ZQ_FishTrack3dData().Compression(OneTrack(1, {0, 365})));
  // The leading 2 is the set number that AppendHead() puts before its message, here for the small
  // tracks.
  EXPECT_THAT(TakeErrors(), ElementsAre("2Number Too Big key:65536 count:1", "t.ix:32.01 t.iy:0", HasSubstr("70000"),
                                        HasSubstr("365")));
}

TEST_F(FishData, SchedulesComeBackAsTheyWereWritten) {
  // 40000 and 50000 lie above the signed 16-bit range, so they come back only if both halves are
  // read as unsigned. Id 1 has no members and must still be there afterwards.
  ExpectRoundTrip<ZQ_FishScriptData>(
      TableOf<std::vector<ScriptFrameDef>>({{2, {{true, 7, 40000, 50000, 1.5, -2, 0.25}, {}}}, {1, {}}, {3, {{}}}}),
      true);
  ExpectRoundTrip<ZQ_FishRandSwatchData>(
      TableOf<std::vector<FishInSwatchDef>>({{1, {{60000, 100, 50000, 3, 4}}}, {2, {{1, 2, 3, 4, 5}}}}));
  // Lineups keep whole numbers instead of packed halves, which 70000 and 100001 put to the test.
  ExpectRoundTrip<ZQ_FishLineUpData>(TableOf<std::vector<LineupInfoDef>>(
      {{70000, {{1, 2, {{3, 4, 100001}, {5, 6, 100002}}}, {7, 8}}}, {2, {{9, 10, {{1, 2, 3}}}}}}));
  ExpectRoundTrip<ZQ_FishTollGateData>(TableOf<TollGateInfoDef>({{1, {2, 3, 4, 5, 6}}, {2, {}}}));
}

TEST_F(FishData, VerticesArePackedIntoOneNumber) {
  ZQ_FishAnimData data;
  // The last z is one step too far: it has nine bits, so 511 hundredths is the most it can hold
  // and 5.12 is refused.
  data.verties = {{{{-1.5, 0.25, -0.03}}, {{0, 0, 5.12}}}};
  EXPECT_FALSE(data.Compression());
  data.verties[0][1][0].z = 5.11;
  const auto frames = data.verties;
  ASSERT_TRUE(data.Compression());
  // From the top: the sign of x, 150, then 25 from bit 10, the sign of z in bit 9 and its 3 below.
  EXPECT_THAT(data.allComVerties, ElementsAre(1 << 31 | 150 << 21 | 25 << 10 | 1 << 9 | 3, 511));

  ZQ_FishAnimData cut = data;
  cut.allComVerties.pop_back();
  EXPECT_FALSE(cut.Decompression());
  // One error comes from the refused 5.12 and one from the missing number.
  EXPECT_THAT(TakeErrors(), SizeIs(2));
  ASSERT_TRUE(data.Decompression());
  EXPECT_EQ(data.verties, frames);
}

TEST_F(FishData, OperaBetsEndAtAMisplacedComma) {
  ZQ_KunOperaData opera;
  // LoadData() expects scrambled text. The stray characters after the first pair are skipped, the
  // second bet for 1 is logged and dropped, and the comma between brackets ends the reading before
  // [3,30].
  opera.LoadData(ZQ_AesOperation::gXorTable().Scramble("[1,10] @\n[2,20][1,99],[3,30]"));
  EXPECT_THAT(std::vector(opera.m_dicBets.begin(), opera.m_dicBets.end()), ElementsAre(Pair(1, 10), Pair(2, 20)));
  EXPECT_THAT(TakeErrors(), ElementsAre("kun opera has ready index 1 99"));

  ZQ_KunOperaData ours;
  ours.LoadData(LoadAsset<TextAsset>("kun_opera_bytes")->text);
  EXPECT_FALSE(ours.m_dicBets.empty());
}

TEST_F(FishData, OurScheduleNamesOnlyWhatExists) {
  ScriptTable scripts;
  SwatchTable swatches;
  LineupTable lineups;
  TollGateTable gates;
  LoadAsset<ZQ_FishTrackData>("track3d_asset")->Decompression(big, small, grampus);
  LoadAsset<ZQ_FishScriptData>("script3d_asset")->Decompression(scripts, false);
  LoadAsset<ZQ_FishRandSwatchData>("rand_swatch3d_asset")->Decompression(swatches);
  LoadAsset<ZQ_FishLineUpData>("lineup3d_asset")->Decompression(lineups);
  LoadAsset<ZQ_FishTollGateData>("toll_gate3d_asset")->Decompression(gates);

  // Three rooms with depth have their tollgates in that file too, and all else in files of their own.
  std::set<int> withDepth;
  for (const int room : {13, 14, 19}) {
    SwatchTable ownSwatches;
    LineupTable ownLineups;
    LoadAsset<ZQ_FishRandSwatchData>(fmt::format("3DRand_{}_asset", room))->Decompression(ownSwatches);
    LoadAsset<ZQ_FishLineUpData>(fmt::format("3DLine_{}_asset", room))->Decompression(ownLineups);
    // Follows the next-gate ids from the room's first gate until one has been seen before, which
    // also ends the walk when the gates form a ring.
    for (int id = localserver::SeaPlan::Gates(room).front(); withDepth.insert(id).second;) {
      const TollGateInfoDef& gate = gates.at(id);
      EXPECT_TRUE(ownSwatches.contains(gate.iFishRandSwatchID) && ownLineups.contains(gate.iFishFixedLinupID)) << id;
      id = gate.iNextTollGateID;
    }
  }

  // Without entries the loop below would pass without checking anything.
  ASSERT_FALSE(gates.empty());
  for (const auto& [id, gate] : gates) {
    EXPECT_TRUE(gates.contains(gate.iNextTollGateID));
    // These gates name swatches and lineups from the rooms' own files, so looking them up in the
    // common tables would be wrong. That is why the walk above comes first.
    if (withDepth.contains(id)) continue;
    for (const FishInSwatchDef& entry : swatches.at(gate.iFishRandSwatchID)) {
      const int named = entry.iTrackOrScriptID;
      // The fish type decides what the id means: a script for a formation, otherwise a track,
      // which may be in either table.
      const bool isFormation = entry.iFishType == FishInSwatchDef::kFormationType;
      EXPECT_TRUE(isFormation ? scripts.contains(named) : small.contains(named) || big.contains(named)) << named;
    }
    for (const LineupInfoDef& window : lineups.at(gate.iFishFixedLinupID)) {
      for (const FishInLineupDef& group : window.vcFishLineup) EXPECT_TRUE(scripts.contains(group.iScriptID));
    }
  }
}

}  // namespace
