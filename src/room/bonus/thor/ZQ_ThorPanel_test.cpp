/*
 * Plays the game of fish type 1517 in a room against the local server and checks that the coins
 * shown and the money paid agree. A kill by the player opens the large panel, while a companion's
 * prizes go through the small one. The tests steer the outcome by the luck or the seat given to
 * Kill, let time run until a panel or a status is reached, and then compare both sides.
 */
#include "room/bonus/thor/ZQ_ThorPanel.h"

#include "localserver/room/play/Gunner.h"
#include "room/bonus/thor/ThorPieces.h"
#include "room/bonus/thor/ZQ_SmallThorPanel.h"
#include "room/fish/IFishEntity.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_AwardFishPanel.h"
#include "testing/InRoom.h"

namespace {

constexpr int kThor = 1517;

class ThorGame : public BeforeRoom {
 protected:
  void SetUp() override {
    user.account.gunBet = 2000;
    EnterRoom(ROOM_PLANE);
  }
  static ZQ_ThorPanel& Panel() { return *ZQ_UIMediator::Instance()->ThorPanel(); }
  static ZQ_SmallThorPanel& SmallPanel() { return *ZQ_UIMediator::Instance()->SmallThorPanel(); }
};

TEST_F(ThorGame, ItsCoinsAddUpToThePrizeAndASecondKillSettlesTheFirst) {
  Kill(Spawn(kThor), localserver::Luck::Greatest);
  ZQ_UIMediator::Instance()->AwardFishPanel()->ShowPanel(true);
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_ThorPanel"); }));
  RunSeconds(1);
  EXPECT_FALSE(Shows("ZQ_AwardFishPanel")) << "it covers a game that asks for a press";
  Kill(Spawn(kThor), localserver::Luck::Least);
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_ThorPanel"); }));
  Press("blueBtn");
  // No side is picked at the later levels, so that one is drawn.
  EXPECT_TRUE(RunUntil([] { return Panel().liftLeft == 0; }, 90));
  EXPECT_EQ(TextOf("ZQ_ThorPanel/gameContent/betLab"), std::to_string(Panel().m_iTotalBet));
  ExpectAgreement(10);
}

TEST_F(ThorGame, ALevelOfNineCoinsTurnsNine) {
  Panel().Show();
  Panel().Init();
  Panel().setChessType(ZQ_ThorPanel::blueType, 9);
  EXPECT_EQ(
      std::ranges::count(Panel().chessList, ZQ_ThorPanel::blueType, [](const auto& coin) { return coin->chessType; }),
      9);
  Panel().Hide();
}

TEST_F(ThorGame, OneThatIsKilledBeforeItIsHereIsPaidOnce) {
  localserver::Player& bob = SeatCompanion("bob");
  const Ref<IFishEntity> thor = Spawn(kThor);
  // Sends the fish off the board first, so that the kill finds it already destroyed on this side.
  thor->Status(FISH_OUT_BOARD_STATUS);
  ASSERT_TRUE(RunUntil([&] { return thor->Status() == FISH_DESTROY_STATUS; }));
  Kill(thor, bob);
  ExpectAgreement(bob, 3);
  // A second payment could come late, so the sums are compared again after thirty seconds.
  RunSeconds(30);
  ExpectAgreement(bob);
}

TEST_F(ThorGame, AnotherSeatGetsEachOfItsPrizesAndNothingAfterItHasBeenLeft) {
  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(kThor), bob);
  Kill(Spawn(kThor), bob);
  ExpectAgreement(bob, 40);
  RunSeconds(4);
  // This prize is added by hand and its seat removed at once; gold that still arrived for it would
  // break the agreement below.
  SmallPanel().GetGold(10, 5, bob.seat, kThor);
  SmallPanel().RemovePlayer(bob.seat);
  RunSeconds(4);
  ExpectAgreement(bob);
}

}  // namespace
