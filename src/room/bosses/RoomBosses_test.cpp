/*
 * Plays room bosses against the local server, with each test run once for each boss in its suite.
 * The BossGames cases kill the boss and follow the bonus game through a player's leaving, a held
 * button, another seat's marker and a killer who has gone. RoomBosses builds on that fixture to
 * check when the room is given back, and to compare the fish on the screen with those on the
 * server. SetUp enters the boss's own room first, and the tests then wait for visible nodes or the
 * table's status.
 */
#include <set>

#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "testing/InRoom.h"

namespace {

using localserver::Luck;

struct BossOfARoom {
  int boss;
  int room;
  const char* game;    // shows while the own game runs,
  const char* marker;  // and this while that of the second seat does
  // PrintToStringParamName makes this number the end of the test's name, so two entries of one
  // suite mustn't share a boss.
  friend void PrintTo(const BossOfARoom& one, std::ostream* out) { *out << one.boss; }
};

const BossOfARoom kKingKong{790, ROOM_RUIN_PALACE, "ZQ_KingKongPanel", "part_1/bg/wait_spr"};
const BossOfARoom kFireLord{1090, ROOM_RONGYAN, "collider_obj", "fishBanner/text"};
const BossOfARoom kRobot{1290, ROOM_MACHINE, "ZQ_BombDisposalPanelNew", "part_0/text"};
const BossOfARoom kFlySnake{691, ROOM_FOREST, "ZQ_SpeFishSnakePanel", "part_1/Sprite"};
const BossOfARoom kMechWarrior{490, ROOM_PLANE, "ZQ_GunDamPanel", "part_1/Sprite"};

class BossGames : public BeforeRoom, public testing::WithParamInterface<BossOfARoom> {
 protected:
  void SetUp() override {
    user.account.gunBet = 2000;
    user.account.energy = 1'000'000;
    EnterRoom(GetParam().room);
    RunSeconds(1);
  }
};

TEST_P(BossGames, WhoLeavesInMidGameHasThePrizeOnce) {
  Kill(Spawn(GetParam().boss), Luck::Least);
  ASSERT_TRUE(RunUntil([] { return Shows(GetParam().game); }, 60));
  RunSeconds(2);
  LeaveRoom();
  // The game was cut off halfway, so gold and time scale must already be right here. The check
  // after entering again would show a prize that is paid a second time.
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EXPECT_EQ(Clock::TimeScale(), 1);
  EnterRoom(GetParam().room);
  ExpectAgreement(1);
}

TEST_P(BossGames, AButtonThatIsHeldSinceBeforeDoesNotFireThroughIt) {
  Input::FeedPointer({640, 400}, true);
  RunSeconds(1);
  // Without a shot before the kill, the unchanged count below would prove nothing.
  ASSERT_GT(Me().iTotalShotNum, 0);
  Kill(Spawn(GetParam().boss), Luck::Least);
  ASSERT_TRUE(RunUntil([] { return Shows(GetParam().game); }, 60));
  // Shots from the game's first moment don't count; the number is taken after it.
  RunSeconds(0.3);
  const int shots = Me().iTotalShotNum;
  RunSeconds(1);
  EXPECT_EQ(Me().iTotalShotNum, shots);
  Input::FeedPointer({640, 400}, false);
}

TEST_P(BossGames, AnotherSeatsGameShowsAsAMarkerUntilItHasPaid) {
  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(GetParam().boss), bob);
  ASSERT_TRUE(RunUntil([] { return Shows(GetParam().marker); }, 60));
  RunSeconds(1);
  SavePicture(fmt::format("boss_{}_marker", GetParam().boss));
  EXPECT_FALSE(Shows(GetParam().game));
  ASSERT_TRUE(RunUntil([] { return !Shows(GetParam().marker); }, 60));
  ExpectAgreement(bob, 10);
}

TEST_P(BossGames, ThePrizeOfAKillerWhoHasLeftDoesNotWaitOverTheSeatsNextPlayer) {
  localserver::Player& killer = SeatCompanion("bob");
  const int seat = killer.seat;
  Kill(Spawn(GetParam().boss), killer);
  killer.Leave();
  RunSeconds(0.2);
  localserver::Player& next = SeatCompanion("eve");
  // The case is only worth something if the newcomer gets the killer's very seat.
  ASSERT_EQ(next.seat, seat);
  // Passes by waiting out the whole limit, since true would mean that the marker did appear.
  EXPECT_FALSE(RunUntil([] { return Shows(GetParam().marker); }, 40));
  ExpectAgreement(next);
}

INSTANTIATE_TEST_SUITE_P(All, BossGames, testing::Values(kKingKong, kFireLord, kRobot, kFlySnake, kMechWarrior),
                         testing::PrintToStringParamName());

// Takes over SetUp and the parameter only: gtest ties a TEST_P to the fixture it names, so the
// tests of BossGames don't run again here.
class RoomBosses : public BossGames {
 protected:
  // A stand-in would catch what nobody sees, and a player would waste his shots on what the server doesn't know.
  void ExpectSameFishAsServer(int seconds) {
    const localserver::Sea& sea = MeOnServer().table->Get<localserver::Sea>();
    const ZQ_FishContain& shown = *ZQ_FishContain::m_instance;
    // Sets, so that a fish which is amiss in many looks is named once.
    std::set<int> unseen, unknown;
    // Two looks a second, so 15 seconds give 30.
    for (int step = 0; step < 2 * seconds; ++step) {
      RunSeconds(0.5);
      for (const auto* fish : sea.Seen()) {
        if (fish->type != GetParam().boss && !shown.FindFish(fish->mainId, fish->subId)) unseen.insert(fish->mainId);
      }
      for (const Ref<IFishEntity>& fish : shown.m_lisFishs) {
        const FishEntityData who = fish->GetFishEntityData();
        const auto isIt = [&](const auto* one) { return one->mainId == who.MainID && one->subId == who.SubID; };
        // Only a fish in normal status has to be alive on the server; one that is dying or leaving
        // on the screen may be gone there already.
        if (fish->Status() == NORMAL_FISH_STATUS && std::ranges::none_of(sea.Living(), isIt))
          unknown.insert(who.MainID);
      }
    }
    EXPECT_THAT(unseen, testing::IsEmpty());
    EXPECT_THAT(unknown, testing::IsEmpty());
  }
};

TEST_P(RoomBosses, ATideSendsItAwayAndGivesTheRoomBack) {
  Spawn(GetParam().boss);
  RunSeconds(1);
  EXPECT_EQ(Table().m_iSpecialBossStatus, 1);
  EXPECT_FALSE(Shows("boss/cover")) << "the sea is empty, since it was there already";
  // Ticks the server's sea to the end of its frames without running the client, so the test
  // needn't sit through the time that was left.
  auto& sea = MeOnServer().table->Get<localserver::Sea>();
  while (sea.FramesLeft() > 0) sea.Tick();
  ASSERT_TRUE(RunUntil([] { return Table().m_iSpecialBossStatus == 0; }, 20));
  RunSeconds(3);
  EXPECT_FALSE(ZQ_FishContain::m_instance->GetFishByTypeOne(GetParam().boss));
}

TEST_P(RoomBosses, ClientsAndServerEmptyAndFillTheSeaTogether) {
  MeOnServer().table->Get<localserver::Bosses>().Send(GetParam().boss);
  // Compares the 15 seconds after its coming, and below the 20 after the room is free again. In
  // between only the status is watched.
  ExpectSameFishAsServer(15);
  ASSERT_TRUE(RunUntil([] { return Table().m_iSpecialBossStatus == 0; }, 300)) << "it never leaves";
  ExpectSameFishAsServer(20);
}

TEST_P(RoomBosses, ClientsAndServerFillTheSeaTogetherAfterItsDeath) {
  Kill(Spawn(GetParam().boss), SeatCompanion("bob"));
  ExpectSameFishAsServer(30);
}

// kFlySnake and kMechWarrior take part in the game tests alone.
INSTANTIATE_TEST_SUITE_P(All, RoomBosses, testing::Values(kKingKong, kFireLord, kRobot),
                         testing::PrintToStringParamName());

}  // namespace
