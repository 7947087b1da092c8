/*
 * Plays the ghost king's bonus game inside a running room and checks the panel, its buttons and
 * the player's gold. Some tests hand the panel notices built by `Notice`; the others let a killed
 * fish or a server message set things going. Three tests end with `ExpectAgreement`, so gold that
 * a made-up message brings or takes must be entered on the account by hand.
 */
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"

#include "localserver/room/play/Gunner.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

using localserver::Luck;
using testing::ElementsAre;

constexpr int kGhostKing = 1604;
constexpr int kUnion = ZQ_GameMsgType::UDP_ZQ_UNION_MSG;

class GhostKingTable : public BeforeRoom {
 protected:
  void SetUp() override {
    user.account.gunBet = 500;
    EnterRoom(ROOM_ZHONGJI);
  }

  static ZQ_GhostKingPanel& Panel() { return *ZQ_UIMediator::Instance()->GhostKingPanel(); }

  // Of a kill that the server knows nothing of, for 1,000 gold.
  std::shared_ptr<SpecialFishInfo> Notice(std::array<int, 8> rounds, std::array<int, 8> groups) {
    const KillSpecialFishDetailhNoticeDef kill{.cPos = static_cast<uint8_t>(Me().m_iTableNumExtra),
                                               .iTotalBet = 100,
                                               .iMainID = 7,
                                               .iFishValues1 = rounds,
                                               .iFishValues2 = groups,
                                               .iShotBet = 10};
    return std::make_shared<SpecialFishInfo>(kill, kGhostKing, SpeicalFishNoticeType::NORMAL_PROBABILITY);
  }
};

TEST_F(GhostKingTable, ANoticeBecomesRoundsAndTakesItsOwnOffer) {
  const auto seat = static_cast<uint8_t>(Me().m_iTableNumExtra);
  // Only the third offer matches the notice below in both the seat and `iMainID` 7: the first is
  // for the next seat and the second for id 8. Hence the price of 3.
  Panel().AddExtraPlayNotice({.cPos = static_cast<uint8_t>((seat + 1) % 4), .iMainID = 7, .iPlayBet = 1});
  Panel().AddExtraPlayNotice({.cPos = seat, .iMainID = 8, .iPlayBet = 2});
  Panel().AddExtraPlayNotice({.cPos = seat, .iMainID = 7, .iPlayBet = 3});
  // The leading 2 is the number of rounds, followed by a number for each; 90 turns up fourth in
  // the first round's `betGroup`. The second array gives each round four values, whose first comes
  // back as `lineConnectIndex`: 4 and then 1.
  Panel().AddNotice(Notice({2, 90, 540}, {4, 300, 20, 0, 1, 10000, 25, 0}));
  ASSERT_TRUE(Panel().CheckShowPanel());
  EXPECT_EQ(Panel().mCurPlayExtraRoundNeedBet, 3);
  const std::vector<oneLevelDataStruct>& rounds = Panel().m_levelDatas;
  ASSERT_EQ(rounds.size(), 2u);
  EXPECT_THAT(rounds[0].betGroup, ElementsAre(180, 150, 120, 90, 60));
  EXPECT_EQ(std::tuple(rounds[0].fishIconIndex, rounds[0].lineConnectIndex), std::tuple(2, 4));
  EXPECT_EQ(std::tuple(rounds[1].fishIconIndex, rounds[1].lineConnectIndex), std::tuple(10, 1));
}

TEST_F(GhostKingTable, ANoticeThatFitsNoGameIsPaidWithoutOne) {
  // Each pair has one value out of range: 0 or 5 rounds, or a first group value of 0 or 5.
  for (const auto& [rounds, kind] : {std::pair(0, 1), std::pair(5, 1), std::pair(1, 0), std::pair(1, 5)}) {
    // No server has booked this kill, so its 100 x 10 = 1,000 gold goes to the account and to the
    // player's own money by hand.
    user.account.gold += 1000;
    Me().AddMoney(1000);
    Panel().AddNotice(Notice({rounds, 100}, {kind, 300, 20}));
    Panel().CheckShowPanel();
    EXPECT_FALSE(Panel().mIsPanelRunning);
    ExpectAgreement(5);
  }
}

TEST_F(GhostKingTable, ARoundThatIsConfirmedTooLateIsBookedButNotPlayed) {
  const FishExtraPlayRes late{.cPos = static_cast<uint8_t>(Me().m_iTableNumExtra),
                              .iMainID = 7,
                              .iShotBet = 10,
                              .iPlayBet = 590,
                              .iResultBet = 60,
                              .iData = {300, 20, 0, 4}};
  // The round costs 590 x 10 = 5,900 gold and wins 60 x 10 = 600, which leaves the account 5,300
  // poorer.
  user.account.gold -= 5300;
  Receive(kUnion, late);
  EXPECT_FALSE(Panel().mIsPanelRunning);
  ExpectAgreement(3);
}

TEST_F(GhostKingTable, WhoLeavesAfterBuyingKeepsWhatTheRoundHasWon) {
  Kill(Spawn(kGhostKing), Luck::Greatest);
  ASSERT_TRUE(RunUntil([] { return Shows("cdNode"); }, 120));
  Press("cdNode");  // which was meant for something else
  RunSeconds(1);
  EXPECT_TRUE(Shows("cdNode"));
  Press("cdNode");
  RunSeconds(3);
  // Noted before the player leaves: the account must already hold the winnings, so leaving may not
  // change it.
  const int64_t gold = user.account.gold;
  EXPECT_GT(Panel().m_extraBetPlayLevelData.finalBet, 0);
  LeaveRoom();
  EXPECT_EQ(user.account.gold, gold);
  EnterRoom(ROOM_ZHONGJI);
  ExpectAgreement(2);
}

TEST_F(GhostKingTable, TheWordsThatOfferARoundSellItOnce) {
  Kill(Spawn(kGhostKing), Luck::Greatest);
  ASSERT_TRUE(RunUntil([] { return Shows("cdNode"); }, 120));
  RunSeconds(1.1);  // it takes no press before
  Press("leftNode/tips");
  ASSERT_TRUE(RunUntil([] { return Panel().m_extraBetPlayLevelData.finalBet > 0; }, 3));
  // Read after the first sale has gone through, so that a second charge would show.
  const int64_t gold = user.account.gold;
  Press("leftNode/tips");
  RunSeconds(1);
  EXPECT_EQ(user.account.gold, gold);
}

}  // namespace
