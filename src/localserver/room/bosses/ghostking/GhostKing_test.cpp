/*
 * Plays the ghost king's kill and the sale of further rounds through the messages of two guests at
 * one server. Slay kills the king and keeps the announced total and the offer; Buy then sends a
 * request and returns the answer. The card draws are forced, so each bought round has a known
 * multiple and changes in gold can be checked exactly.
 */
#include "localserver/room/play/Catch.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

constexpr int kGhostKing = 1604;
constexpr int kBet = 10;
constexpr int kUnion = ZQ_GameMsgType::UDP_ZQ_UNION_MSG;

constexpr int kLeastMultiple = 60;  // of a round

class GhostKingRounds : public ServerTest {
 protected:
  void SetUp() override {
    server.chance.Of("ghost_cards").ForceAlways(4);  // the last of everything
  }

  FishExtraPlayNotice Slay(Luck luck) {
    Sea::Arrival arrival{.type = kGhostKing, .track = 1};
    const Sea::Fish& king = *ann.player.table->Get<Sea>().Spawn(arrival);
    Catch caught = Catch::OfBullet(ann.player, kBet);
    caught.Slay(king, luck);
    caught.Settle();
    RunFrames(2);
    // The kill detail is taken before the offer, and its total is kept for comparison with the
    // price.
    total = ann.fish.Take<KillSpecialFishDetailhNoticeDef>(kUnion).iTotalBet;
    return ann.fish.Take<FishExtraPlayNotice>(kUnion);
  }

  // With a price and a bet that the server must not believe.
  FishExtraPlayRes Buy(int mainId) {
    // Noted before the request, so that both a refusal and a paid round can be measured against
    // it.
    goldBefore = ann.account.gold;
    ann.fish.Send(kUnion, FishExtraPlayReq{.iMainID = mainId, .iShotBet = 1'000'000, .iPlayBet = -1});
    RunFrames(2);
    return ann.fish.Take<FishExtraPlayRes>(kUnion);
  }
  void ExpectRefusal(int mainId) {
    EXPECT_NE(Buy(mainId).cResult, 0);
    EXPECT_EQ(ann.account.gold, goldBefore);
  }

  Guest ann{server, "ann"};
  Guest bob{server, "bob"};
  int total = 0;
  int64_t goldBefore = 0;
};

TEST_F(GhostKingRounds, AreSoldToTheKillerUntilTheSixthAndOnlyWhileTheGameLasts) {
  const FishExtraPlayNotice offer = Slay(Luck::Greatest);
  // The other guest gets a single message about the kill; the offer itself goes to the killer
  // alone.
  bob.fish.TakeBytes(kUnion);
  EXPECT_FALSE(bob.fish.TakeBytes(kUnion));
  ExpectRefusal(offer.iMainID + 1);
  FishExtraPlayRes round;
  do {
    round = Buy(offer.iMainID);
    ASSERT_EQ(round.cResult, 0);
    EXPECT_EQ(round.iResultBet, kLeastMultiple);
    // Price and win are both settled at the bet of the kill, not at the million in the request. At
    // a price of 200, gold would change by (60 - 200) * 10 = -1,400.
    EXPECT_EQ(ann.account.gold - goldBefore, (kLeastMultiple - offer.iPlayBet) * kBet);
  } while (round.ucDoneRound < 6);
  ExpectRefusal(offer.iMainID);

  const int next = Slay(Luck::Greatest).iMainID;
  ann.fish.Send(kUnion, KillSpecialFishBroadCast{.iMainId = next, .iFishType = kGhostKing});
  RunFrames(2);
  // Clears the message that follows the reported end, so that the next Take finds the answer to
  // the purchase.
  ann.fish.TakeBytes(kUnion);
  ExpectRefusal(next);
}

TEST_F(GhostKingRounds, ArePaidOutOfWhatTheGameHasWonAndThePlayerStillHas) {
  const FishExtraPlayNotice offer = Slay(Luck::Greatest);
  // One gold short of the price, so the refusal comes from the account and not from the winnings.
  ann.account.gold = offer.iPlayBet * kBet - 1;
  ExpectRefusal(offer.iMainID);

  const int poor = Slay(Luck::Least).iMainID;
  // Plenty of gold, so that only the small total of this game can be the reason for a refusal.
  ann.account.gold = 1'000'000;
  ASSERT_LT(total, offer.iPlayBet);
  ExpectRefusal(poor);
}

}  // namespace
