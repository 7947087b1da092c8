/*
 * Tests the binary tables and the tab-separated ones on small inputs built in memory, apart from
 * the map file, which goes through the data folder. The binary fixture writes an index and a data
 * stream the way the tables expect them, then counts how often the data is loaded. Expected errors
 * are collected with `TakeErrors`, so the tests also pin down what is logged and how often.
 */
#include "data/tables/Tables.h"

#include "data/config/ModuleConfigReader.h"
#include "data/tables/ParseListConfig.h"
#include "data/tables/ZQ_AchievementProfiles.h"
#include "data/tables/ZQ_AudioKeyValueProfiles.h"
#include "engine/core/Files.h"
#include "testing/EngineTest.h"
#include "testing/Garble.h"

namespace {

using namespace std::string_literals;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::SizeIs;

class BinaryTables : public EngineTest {
 protected:
  struct Fish {
    int id;
    int score;
    int maxScore = 0;
  };

  // The index holds the number of rows, then each row's key and the offset at which its data
  // starts. The offset has to be written before `Serialize` makes the data longer.
  void Write(const std::vector<Fish>& all) {
    index.Write(static_cast<int>(all.size()));
    for (const Fish& fish : all) {
      FishBaseConfig row;
      row.ID = fish.id;
      row.Name = fmt::format("鱼{}", fish.id);
      row.Score = fish.score;
      row.MaxScore = fish.maxScore;
      // Negative, so that the swim layer comes out as `Bottom`.
      row.SwimLayer = -5;
      index.Write(fish.id);
      index.Write(static_cast<int>(data.Bytes().size()));
      row.Serialize(data);
    }
  }

  TbFishBaseConfig Open(const std::string& indexBytes, const std::string& dataBytes) {
    TbFishBaseConfig table;
    // The index loader may hold a reference because it is used while `Open` runs. The data loader
    // can be called after this function has returned, so it copies the bytes.
    table.Open(
        "fish", [&](auto&) { return ByteBuf(indexBytes); },
        [=, this](auto&) {
          ++dataLoads;
          return ByteBuf(dataBytes);
        });
    return table;
  }

  ByteBuf index;
  ByteBuf data;
  int dataLoads = 0;
};

// The leading bits of the first byte tell how many bytes follow: 128 has the prefix 10 and takes
// two bytes, 16384 has 110 and takes three. Negative numbers take the full five.
TEST_F(BinaryTables, CompactIntegers) {
  const std::pair<int, std::string> cases[] = {{127, "\x7F"},
                                               {128, "\x80\x80"},
                                               {16383, "\xBF\xFF"},
                                               {16384, "\xC0\x40\0"s},
                                               {0x200000, "\xE0\x20\0\0"s},
                                               {0x10000000, "\xF0\x10\0\0\0"s},
                                               {-1, "\xF0\xFF\xFF\xFF\xFF"}};
  for (const auto& [number, bytes] : cases) {
    ByteBuf written;
    written.Write(number);
    EXPECT_EQ(written.Bytes(), bytes);
    EXPECT_EQ(ByteBuf(bytes).Read<int>(), number);
  }
  // The low bits of a five-byte number's first byte don't count.
  EXPECT_EQ(ByteBuf("\xF7\0\0\0\x05"s).Read<int>(), 5);
}

TEST_F(BinaryTables, FishAreDecodedOnFirstUseAndValued) {
  // The scores lie around the limits: 49 is just below tax and award, 55 is within both, and 300
  // is just above the award range. Fish 2004 has a varying score, and row 504 exists to lend it a
  // name.
  Write({{1, 49}, {2, 55}, {3, 300}, {2004, 60, 101}, {504, 1}});
  TbFishBaseConfig fish = Open(index.Bytes(), data.Bytes());
  EXPECT_TRUE(fish.ContainsKey(2));
  // Looking up a key needs the index alone; the data is loaded by the first read of a row.
  EXPECT_EQ(dataLoads, 0);

  EXPECT_EQ(fish.GetFishGoldNum(1), 49);
  // 55 less a tenth, rounded down to 5, is 50.
  EXPECT_EQ(fish.GetFishGoldNum(2), 50);
  EXPECT_EQ(fish.GetFishGoldNum(2004), 0);
  EXPECT_EQ(fish.GetFishGoldNumInProFiles(2004, false), 101);
  // (60 + 101) / 2 is 80 in whole numbers.
  EXPECT_EQ(fish.GetAverageFishGoldNum(2004), 80);
  for (const int id : {1, 2, 3, 2004, 99}) EXPECT_EQ(fish.IsAwardFish(id), id == 2) << id;
  // Room 12 renames fish: 2004 takes the name of row 500 + 2004 % 1000 = 504. Room 3 doesn't.
  EXPECT_EQ(fish.GetFishName(2004, 12), "鱼504");
  EXPECT_EQ(fish.GetFishName(2004, 3), "鱼2004");
  EXPECT_EQ(fish.GetFishSwimLayer(1), TbFishBaseConfig::FishLayer::Bottom);
  EXPECT_THAT(fish.DataList(), SizeIs(5));
  EXPECT_EQ(dataLoads, 1);

  EXPECT_EQ(fish.GetFishSwimLayer(99), TbFishBaseConfig::FishLayer::None);
  EXPECT_EQ(fish.GetFishName(1, 12), "");
  // Fish 99 is in no row. Fish 1 is sent to row 501 in room 12, which wasn't written.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("99"), HasSubstr("501")));
}

TEST_F(BinaryTables, ACutRowIsLoggedOnceAndTheOthersStay) {
  Write({{1, 2}, {2, 3}});
  // Without its last byte the second row can't be read to its end, while the first is untouched.
  TbFishBaseConfig fish = Open(index.Bytes(), data.Bytes().substr(0, data.Bytes().size() - 1));
  EXPECT_FALSE(fish.Get(2));
  EXPECT_THAT(fish.DataList(), SizeIs(1));
  // Row 2 is asked for by `Get` and again by `DataList`, yet gives one error.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("fish, row 2")));
}

TEST_F(BinaryTables, GarbledBytesNeverGiveAnotherRow) {
  // Keys and scores of different sizes, so that integers of one, two, three and five bytes get
  // garbled.
  Write({{1, 2}, {200, 30000}, {70000, -1}});
  for (int run = 0; run < 500; ++run) {
    // Odd runs garble the index as well, even ones the data alone.
    TbFishBaseConfig fish = Open(run % 2 ? Garbled(index.Bytes()) : index.Bytes(), Garbled(data.Bytes()));
    // A row may be missing or hold odd values, but its own ID must agree with the key it is filed
    // under.
    for (const auto& [id, row] : fish.DataMap()) EXPECT_EQ(row->ID, id);
  }
  EXPECT_FALSE(TakeErrors().empty());
}

class TabTables : public EngineTest {};

TEST_F(TabTables, CellsAreReadByTheirKind) {
  // The blank line and the line with too few cells don't count as rows. The header's last name is
  // followed by a space and a carriage return, yet is found as "text".
  const CSV table("t", "n\tflag\ttext \r\nx\t10\t\"a\\nb\"\n\n\tyes\t\"x\"\r\ntoo\tshort\n", '\t');
  ASSERT_EQ(table.GetRowNum(), 2);
  const auto row = [&](int index) {
    std::tuple<int, bool, std::string> cells;
    table.GetRowValue(index, "n", std::get<0>(cells), 7);
    table.GetRowValue(index, "flag", std::get<1>(cells));
    table.GetRowValue(index, "text", std::get<2>(cells));
    return cells;
  };
  // "x" isn't a number and gives 0, not the default of 7; the default is for the empty cell in the
  // next row. The written-out \n becomes a line break.
  EXPECT_EQ(row(0), std::tuple(0, true, "a\nb"));
  EXPECT_EQ(row(1), std::tuple(7, false, "x\""));
  // A row past the end gives the defaults and logs nothing.
  EXPECT_EQ(row(2), std::tuple(7, false, ""));
  EXPECT_EQ(table.GetRowValue(0, "id") + table.GetRowValue(0, "gone"), "");
  // Only "gone" is logged; a missing "id" column passes silently.
  EXPECT_THAT(TakeErrors(), ElementsAre("t-GetRowValueFailed:gone"));

  KeyValueList pairs;
  // The later 7 replaces the earlier one, and "8=-1" is dropped because its minus sign also
  // separates.
  pairs.Parse("7-1;8=-1|7=2");
  EXPECT_EQ(pairs.GetValue(7)->intValue(), 2);
  EXPECT_FALSE(pairs.GetValue(8));
}

TEST_F(TabTables, AchievementsAreFiledByGroup) {
  const auto line = [](std::string_view keys, std::string_view name) {
    return fmt::format("{}\t0\t1|2;3=4\t\t\t\t\t{}\tsub\t\n", keys, name);
  };
  ZQ_AchievementProfiles().LoadContent(
      "a",
      "mainGroupId\tsubGroupId\titemId\tdataIndex\ttype\tpoint\ttargetNum\tawardId\tawardNum\tdes\tmainGroupName\t"
      "subGroupName\tname\n" +
          line("2\t9\t1\t10", "first") + line("2\t3\t1\t11", "") + line("2\t9\t1\t12", "") + line("1\t1\t1\t13", ""));
  // Main groups keep the order of the rows, whereas subgroups come out sorted.
  EXPECT_THAT(ZQ_AchievementProfiles::GetMainGroupIds(), ElementsAre(2, 1));
  EXPECT_THAT(*ZQ_AchievementProfiles::GetSubGroupIds(2), ElementsAre(3, 9));
  EXPECT_THAT(*ZQ_AchievementProfiles::GetItemIds(2, 9), ElementsAre(1));
  EXPECT_FALSE(ZQ_AchievementProfiles::GetItemIds(2, 1));
  // Two rows share the keys 2, 9, 1: the item is listed once and keeps the first index, 10. The
  // second row can still be found by its index, 12.
  EXPECT_EQ(ZQ_AchievementProfiles::GetDataIndex(2, 9, 1), 10);
  EXPECT_EQ(ZQ_AchievementProfiles::GetMainGroupName(2), "first");
  EXPECT_THAT(ZQ_AchievementProfiles::GetAchInfoByDataIndex(12)->point.variables, SizeIs(4));
}

TEST_F(TabTables, PointsFindTheirStep) {
  ZQ_AchievementStepInfoProfiles().LoadContent(
      "s",
      "stepId\tstepPoint\tawardId\tawardNum\tawardDesType\tawardDes1\tawardDes2\n"
      "3\t30\t\t\t\t\t\n1\t10\t\t\t\t\t\n2\t20\t\t\t\t\t\n");
  // A step reaches up to its own points: 10 is still step 1, 11 is step 2. Beyond the last step,
  // the last one stays.
  for (const auto& [points, step] : {std::pair(0, 1), {10, 1}, {11, 2}, {30, 3}, {99, 3}}) {
    EXPECT_EQ(ZQ_AchievementStepInfoProfiles::GetStepId(points), step) << points;
  }
}

TEST_F(TabTables, ClipsAreGatheredByAudioItem) {
  ZQ_AudioKeyValueProfiles().LoadContent(
      "a",
      "audioItemName\tcategoryIndex\titemIndex\tsubItemIndex\tsubItemClipName\nhit\t0\t0\t0\ta\nhit\t0\t0\t1\tb\n");
  EXPECT_EQ(ZQ_AudioKeyValueProfiles::GetClipInfo("hit")->at(1).subItemClipName, "b");
  EXPECT_FALSE(ZQ_AudioKeyValueProfiles::GetClipInfo("miss"));
}

TEST_F(TabTables, RowsWithoutAHeaderFillFieldsInOrder) {
  // Of these lines only the last is a row: the others are a comment, a blank line and one that
  // starts with a tab. The row also has an empty list item and a surplus cell, which are both
  // dropped.
  const auto rows = ParseListConfig<RoomModule>::ParseContent("#c\r\n\n\tskipped\n5\ta||b\textra\r\n");
  ASSERT_THAT(rows, SizeIs(1));
  EXPECT_EQ(rows[0].RoomType, 5);
  EXPECT_THAT(rows[0].DependenceModule, ElementsAre("a", "b"));
  // One cell for two fields is too few; below, "x" is no number.
  EXPECT_ANY_THROW(ParseListConfig<RoomModule>::ParseContent("5"));
  EXPECT_ANY_THROW(ParseListConfig<RoomModule>::ParseContent("x\ta"));

  using Map = ParseMapConfig<int, RoomModule>;
  // `Parse` joins the data folder and the path as plain text, hence the leading slash below.
  ASSERT_TRUE(files::Write(files::DataFolder() / "map.txt", "5\ta\n6\tb\n"));
  EXPECT_THAT(KeysOf(Map::Parse("/map.txt")), ElementsAre(5, 6));
  ASSERT_TRUE(files::Write(files::DataFolder() / "map.txt", "5\ta\n5\tb\n"));
  EXPECT_THROW(Map::Parse("/map.txt"), std::invalid_argument);
}

}  // namespace
