/*
 * Checks the room table along its whole path: room sections written as text are parsed into config
 * data, ParseConfig takes them over, and the static lookups are then compared with what the text
 * said. Load must run before the lookups in each test, and within it the parse comes before
 * ParseConfig, which works on what the parse left behind.
 */
#include "data/profiles/ZQ_RoomProfiles.h"

#include "testing/ProfileTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::Pair;

class RoomProfiles : public ProfileTest {
 protected:
  // Each room's keys go into a section of its own, with gaps between their numbers.
  void Load(const std::vector<std::string>& rooms) {
    std::string text;
    // The numbers run 2, 4, 6 and so on, so the second room of a list stands in [room_3d_4].
    for (size_t i = 0; i < rooms.size(); ++i) text += fmt::format("[room_3d_{}]\n{}\n", 2 * i + 2, rooms[i]);
    Stringutil::parseStr("roomInfo_xml", text);
    ZQ_RoomProfiles::ParseConfig(data);
  }
};

TEST_F(RoomProfiles, ReadsRoomsWithDefaultsAndDerivedFields) {
  Load(
      {"room_id=7\nroom_name=dezu\nspecial_fish=1|2\nspecial_fish_other=3\nmax_gun_bet_limit=1000\n"
       "float_fish_id=5|6|7\nfloat_min_bet=10|20\nfloat_max_bet=100||200|300",
       "room_id=4\nroom_name=湾\ngun_max_bet=50\nneed_gun_res=2\nis_open=1"});
  EXPECT_THAT(ZQ_RoomProfiles::GetRoomTypes(), ElementsAre(7, 4));
  EXPECT_EQ(ZQ_RoomProfiles::GetRoomProUseAllText(), "新手海湾湾");

  const auto room = ZQ_RoomProfiles::GetRoomAttri(7);
  EXPECT_THAT(room->m_listSpeFish, ElementsAre(1, 2, 3));
  // The blank entry in 100||200|300 takes no position, since fish 6 still gets 200. Fish 7 ends up
  // with 0, as the list of minimum bets has only two values.
  EXPECT_THAT(std::vector(room->m_dicFloatMaxBet.begin(), room->m_dicFloatMaxBet.end()),
              ElementsAre(Pair(5, 100), Pair(6, 200), Pair(7, 0)));
  // Room 7 leaves the key out and keeps the default of true, while the value 2 for room 4 reads as
  // false.
  EXPECT_TRUE(room->m_bNeedGunRes);
  EXPECT_FALSE(ZQ_RoomProfiles::GetRoomAttri(4)->m_bNeedGunRes);
  EXPECT_EQ(ZQ_RoomProfiles::GetMaxGunBet(7), 10'000'000);
  EXPECT_EQ(ZQ_RoomProfiles::GetMaxGunBet(4), 50);
  EXPECT_TRUE(ZQ_RoomProfiles::CheckMaxGunLimit(7, 999));
  EXPECT_FALSE(ZQ_RoomProfiles::CheckMaxGunLimit(7, 1000));
  EXPECT_FALSE(ZQ_RoomProfiles::IsOpen(7));
  EXPECT_TRUE(ZQ_RoomProfiles::IsOpen(4));

  EXPECT_EQ(ZQ_RoomProfiles::GetEnterMinGunBet(99), -1);
  EXPECT_EQ(ZQ_RoomProfiles::GetMinGunBet(99), -1);
  // Both lookups answer -1 for room 99, but the single entry shows that only GetMinGunBet logs it.
  EXPECT_THAT(TakeErrors(), ElementsAre("RoomAttribute GetRoomAttri Error:99"));
}

TEST_F(RoomProfiles, ABadOrRepeatedRoomCostsOnlyItself) {
  Load({"room_id=4\nroom_name=first", "room_id=5\nnormal_fish_id=1|x", "room_id=4\nroom_name=second", "room_id=6"});
  // The x among the fish ids drops the second room, and the repeated id 4 is reported on its own.
  // Room 6 comes after both and must still load.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("room_3d_4"), HasSubstr("roomInfo")));
  EXPECT_THAT(ZQ_RoomProfiles::GetRoomTypes(), ElementsAre(4, 6));
  EXPECT_EQ(ZQ_RoomProfiles::GetRoomName(4), "first");
}

TEST_F(RoomProfiles, IdleLimitGoesByTheNumberOfRecharges) {
  Load({"room_id=1\nno_fire_limit_infull=500|0|100\nno_fire_limit_time=900|60|300",
        "room_id=2\nno_fire_limit_infull=100|500\nno_fire_limit_time=0|900",
        "room_id=10\nno_fire_limit_infull=0|100\nno_fire_limit_time=60"});
  // The smallest limit that isn't below the count decides, whatever the order of the list: in room
  // 1, 101 recharges go up to the limit 500 and get 900 seconds. Room 2 lists 0 seconds for its
  // first limit, for which 1800 is expected. The counts 600, 199 and 200 lie above every limit of
  // their rooms.
  const std::array<int, 3> cases[] = {{1, 0, 60},    {1, 100, 300}, {1, 101, 900},  {1, 600, 60},
                                      {2, 50, 1800}, {2, 250, 900}, {10, 199, 120}, {10, 200, 1800}};
  for (const auto [room, recharges, seconds] : cases) {
    EXPECT_EQ(ZQ_RoomProfiles::GetNoFireLimitTime(room, recharges), seconds) << room << " " << recharges;
  }
}

TEST_F(RoomProfiles, TheChoiceBeginsWithTheGivenRoom) {
  Load({"room_id=4\nis_choose=1", "room_id=5\nis_choose=1", "room_id=6\nis_choose=3", "room_id=7"});
  EXPECT_THAT(ZQ_RoomProfiles::GetChooseRoomTypes(5), ElementsAre(5, 6, 4));
  // Room 7 isn't offered, so it isn't put first either. Rooms 4 and 5 have equal rank and keep
  // their loaded order.
  EXPECT_THAT(ZQ_RoomProfiles::GetChooseRoomTypes(7), ElementsAre(6, 4, 5));
}

}  // namespace
