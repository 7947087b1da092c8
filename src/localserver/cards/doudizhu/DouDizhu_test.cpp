/*
 * Drives the game through a simulated client link and compares what the client is told with the
 * account and the table inside the server. Messages gather in one list with a mark at the first
 * unread one: waiting for a type moves the mark past it, listing the new types moves it to the
 * end, and looking up the last of a type leaves it alone. Many tests start a game, swap the dealt
 * hands for short ones and then play a few cards. The expected sums follow from bid, bombs,
 * springs and base point.
 */
#include "localserver/cards/doudizhu/DouDizhu.h"

#include "engine/core/Clock.h"
#include "engine/host/Settings.h"
#include "localserver/cards/doudizhu/ComputerPlayer.h"
#include "localserver/economy/Grants.h"
#include "testing/CardNames.h"
#include "testing/Garble.h"
#include "testing/ServerTest.h"

using namespace KXDDZ;
using namespace localserver::doudizhu;
using testing::ElementsAre;

namespace {

using Msg = KXDDZ_Msg;
using Phase = Round::Phase;

// The test is the client, at seat 0. It sees every message in its order, and may look at the server's cards.
class DouDizhuServer : public ServerTest {
 protected:
  // Looked up at each call, since a test may stop and start the server and so replace the game.
  DouDizhu& Game() { return *server.FindService<DouDizhu>(); }
  // Throws when the account has no table. The reference is good only until the table is erased, so
  // don't keep it across the end of a game.
  Round& Dealt() { return Game().tables.at(account.id).round; }

  // In gold, of both together. No message tells it.
  int WinOfComputers() { return Game().tables.at(account.id).basePoint * (Dealt().WinOf(1) + Dealt().WinOf(2)); }

  void Enter() {
    link.reset();
    link.emplace(Game(), ann);
    seen.clear();
    next = 0;
    Collect();
  }
  void Collect() { std::ranges::move(link->TakeAll(), std::back_inserter(seen)); }
  template <class Record>
  void Send(int type, const Record& request) {
    link->Send(type, request);
    RunFrames();
    Collect();
  }

  // The next message, which may take its time.
  const Decompression& Next() {
    // Collects before each check. The reference returned points into seen, which may move its
    // elements at the next Collect.
    if (!RunUntil([&] { return Collect(), next < seen.size(); }, 60)) throw std::runtime_error("the server is silent");
    return seen[next++];
  }
  // Passes over those of other types.
  template <class Record>
  Record Await(int type) {
    while (Next().iMsgType != type) continue;
    return XConvert::ToObject<Record>(seen[next - 1].pMsg);
  }
  std::vector<int> NewTypes() {
    std::vector<int> types;
    for (Collect(); next < seen.size();) types.push_back(seen[next++].iMsgType);
    return types;
  }
  template <class Record>
  Record Last(int type) {
    // Turned back into a forward index: with 5 messages and the match at index 3, rend - found is
    // 4, and less 1 that is 3. Without a match the index wraps round and at() throws.
    const auto found = std::ranges::find(seen.rbegin(), seen.rend(), type, &Decompression::iMsgType);
    return XConvert::ToObject<Record>(seen.at(seen.rend() - found - 1).pMsg);
  }

  // The player bids first.
  void Start(int point = kLowestPoint) {
    // Has to come before the deal, which draws the first bidder.
    server.chance.Of("doudizhu").Force({0});
    Send(Msg::KXDDZ_GAMESTART_MSG, KXDDZGameStartReq{.iBetNum = point});
    Send(Msg::FORCE_PVE_REQ_MSG, ForcePVEReq{});
    Await<KXDDZPointRobSeverMsg>(Msg::KXDDZ_POINTROB_SERVER_MSG);
  }
  void Bid(int8_t points) { Send(Msg::KXDDZ_POINTROB_MSG, KXDDZPointRobReq{.bPointRob = points}); }
  void PlayCards(const Cards& cards) {
    KXDDZSendCardsClientReq request{.bCardNum = static_cast<uint8_t>(cards.size())};
    WriteCards(cards, request.bCards);
    Send(Msg::KXDDZ_SENDCARDS_MSG, request);
  }
  void AwaitOwnTurn() {
    while (Await<KXDDZSendCardServer>(Msg::KXDDZ_SENDCARDS_SERVER_MSG).bTableNumExtra != 0) continue;
  }
  // As the landlord for 3 points, with these hands, at the first lead.
  void StartWithHands(const std::array<const char*, kSeats>& hands, int point = kLowestPoint) {
    Start(point);
    Bid(3);
    AwaitOwnTurn();
    // Replaced only now, when the base cards have already gone into the landlord's hand. The sizes
    // needn't match a real deal.
    for (int seat = 0; seat < kSeats; ++seat) Dealt().hands[seat] = CardsNamed(hands[seat]);
  }
  // A spring with a pair, worth 12 base points.
  void WinAsLandlord(int point = kLowestPoint) {
    // The bid of 3 doubles to 6 for the spring and is paid by both computers: 12 times 50 is 600
    // gold at the lowest point.
    StartWithHands({"AA", "43", "65"}, point);
    PlayCards(CardsNamed("AA"));
    Await<KXDDZTaskInfoNotice>(Msg::KXDDZ_TASKINFO_MSG);
  }
  KXDDZUserPropRes Use(int prop) {
    Send(Msg::KXDDZ_USE_PROP_MSG, KXDDZUsePropReq{.iPropId = prop});
    return Await<KXDDZUserPropRes>(Msg::KXDDZ_USE_PROP_MSG);
  }
  GameAgainLoginSever ComeBack() {
    Enter();
    EXPECT_THAT(NewTypes(), ElementsAre(65441, 65458, 40983, 40993, 40994, 40985, 40968, 40962));
    EXPECT_EQ(Last<SitDownRes>(Msg::SITDOWN_REQ_MSG).bBobotPlay, 1);
    return Last<GameAgainLoginSever>(Msg::AGAIN_LOGIN_SEVER);
  }

  // Plays a game as a computer would, and keeps its own account of the cards and the multiple, as the client does.
  void PlayWholeGame(size_t baseCards);

  TestServer::User ann = server.NewUser("ann");
  localserver::Account& account = ann.account;
  DouDizhuCareer& career = account.Get<DouDizhuCareer>();
  std::optional<TestLink> link;
  std::vector<Decompression> seen;
  size_t next = 0;
};

void DouDizhuServer::PlayWholeGame(size_t baseCards) {
  const int64_t goldBefore = account.gold;
  Send(Msg::KXDDZ_GAMESTART_MSG, KXDDZGameStartReq{.iBetNum = 200});
  Send(Msg::FORCE_PVE_REQ_MSG, ForcePVEReq{});
  std::array<size_t, kSeats> counts{17, 17, 17};
  int landlord = 0, multiple = 0;
  for (int type = 0; type != Msg::KXDDZ_GAME_RESULT_MSG;) {
    type = Next().iMsgType;
    const Bytes message = seen[next - 1].pMsg;
    ASSERT_NE(type, Msg::KXDDZ_BETINFO_MSG);
    if (type == Msg::KXDDZ_DEALCARDS_MSG) {
      EXPECT_EQ(ReadCards(XConvert::ToObject<KXDDZDealCardMsg>(message).bBaseCards), Cards());
    } else if (type == Msg::KXDDZ_POINTROB_SERVER_MSG && Dealt().turn == 0) {
      Bid(ChooseBid(Dealt()));
    } else if (type == Msg::KXDDZ_LANDLORD_NOTICE_MSG) {
      const auto notice = XConvert::ToObject<KXDDZLandlordNoticeMsg>(message);
      landlord = notice.bTableNumExtra;
      multiple = notice.bTimes;
      counts.at(landlord) += ReadCards(notice.bBaseCards, baseCards).value().size();
    } else if (type == Msg::KXDDZ_SENDCARDS_SERVER_MSG && Dealt().turn == 0) {
      PlayCards(ChoosePlay(Dealt()));
    } else if (type == Msg::KXDDZ_SENDCARDS_MSG) {
      const auto notice = XConvert::ToObject<KXDDZSendCardsNotice>(message);
      Cards cards = ReadCards(notice.cCards, notice.bCardNum).value();
      counts.at(notice.bTableNumExtra) -= cards.size();
      // A bomb doubles, so a bid of 3 with one bomb stands at 6.
      multiple *= Judge::MultipleOf(Judge::GetCardsType(cards));
    }
  }
  const auto result = Last<KXDDZGameResultMsg>(Msg::KXDDZ_GAME_RESULT_MSG);
  for (int seat = 0; seat < kSeats; ++seat) {
    EXPECT_EQ(ReadCards(std::span(result.bLeftCard1).subspan(kLeftCardsStart[seat], 20))->size(), counts[seat]);
  }
  EXPECT_EQ(result.iTotal, multiple << (result.iSpring + result.iAntiSpring));
  // The landlord being out of cards and the player being the landlord must agree: a farmer wins
  // when the landlord still has cards.
  const bool won = (counts[landlord] == 0) == (landlord == 0);
  // The landlord settles with both farmers. At 200 and a total of 6 that is 2400 for the landlord
  // and 1200 for a farmer.
  EXPECT_EQ(result.iMoneyResult, 200 * result.iTotal * (landlord == 0 ? 2 : 1) * (won ? 1 : -1));
  // This holds because no cap applies; under a cap on the player, what the computers win isn't cut
  // along with it.
  EXPECT_EQ(result.iMoneyResult + WinOfComputers(), 0);
  EXPECT_EQ(result.iIfCap, 0);

  const auto purse = Await<KXDDZBetInfoNotice>(Msg::KXDDZ_BETINFO_MSG);
  EXPECT_EQ(purse.iMoney, goldBefore + result.iMoneyResult);
  EXPECT_EQ(purse.iMoney, account.gold);
  EXPECT_EQ(purse.iRuby, account.gems);
  EXPECT_EQ(Next().iMsgType, Msg::KXDDZ_TASKINFO_MSG);
}

TEST_F(DouDizhuServer, WholeGamesAddUpInBothModes) {
  for (const int mode : {kPlainMode, kWildcardMode}) {
    // The mode serves as the setting's text and as the number of extra base cards: 3 are dealt in
    // the plain mode, 4 with the wildcard.
    Settings::Set("local_doudizhu_wildcard", std::to_string(mode));
    Enter();
    EXPECT_THAT(NewTypes(), ElementsAre(65441, 65458, 40983, 40993, 40994, 40985));
    EXPECT_EQ(Last<KXDDZBetInfoNotice>(Msg::KXDDZ_BETINFO_MSG).bMode, mode);
    for (int game = 0; game < 2; ++game) PlayWholeGame(3 + mode);
  }
  EXPECT_EQ(career.games, 4);
}

TEST_F(DouDizhuServer, AGameTakesAPointThatIsOfferedAndAffordable) {
  account.gold = 3999;
  // 500 isn't unlocked, -50 doesn't exist and 200 needs more gold than 3999. The first request for
  // company comes before sitting down and must do nothing.
  for (const int point : {500, -50, 200}) {
    Enter();
    NewTypes();
    Send(Msg::FORCE_PVE_REQ_MSG, ForcePVEReq{});
    Send(Msg::KXDDZ_GAMESTART_MSG, KXDDZGameStartReq{.iBetNum = point});
    Send(Msg::FORCE_PVE_REQ_MSG, ForcePVEReq{});
    EXPECT_THAT(NewTypes(), ElementsAre(Msg::KXDDZ_COMMON_MSG)) << point;
  }
  Enter();
  NewTypes();
  // The second round adds no message: SitDown returns because there is a table, and no point is
  // waiting any more.
  for (int twice = 0; twice < 2; ++twice) {
    Send(Msg::KXDDZ_GAMESTART_MSG, KXDDZGameStartReq{.iBetNum = kLowestPoint});
    Send(Msg::FORCE_PVE_REQ_MSG, ForcePVEReq{});
  }
  EXPECT_THAT(NewTypes(), ElementsAre(40968, 40966, 40966, 40977));
}

TEST_F(DouDizhuServer, GoldThatIsPutAsideAfterSittingDownCallsTheStartOff) {
  Enter();
  Send(Msg::KXDDZ_GAMESTART_MSG, KXDDZGameStartReq{.iBetNum = 200});
  account.gold = 3999;
  Send(Msg::FORCE_PVE_REQ_MSG, ForcePVEReq{});
  EXPECT_TRUE(Game().tables.empty());
  EXPECT_EQ(seen.back().iMsgType, Msg::KXDDZ_COMMON_MSG);
}

TEST_F(DouDizhuServer, ThreeZerosDealAgainAndSilenceBidsZero) {
  Enter();
  Start();
  const Cards first = Dealt().hands[0];
  Dealt().hands[1] = Dealt().hands[2] = CardsNamed("3");
  const double asked = Clock::Now();
  // Cards sent during the bidding must neither be played nor stop the clock of 35 seconds.
  PlayCards({first.back()});
  EXPECT_EQ(Await<KXDDZPointRobNotice>(Msg::KXDDZ_POINTROB_MSG).bPointRob, 0);
  EXPECT_NEAR(Clock::Now() - asked, 35, 0.2);
  // Too late, since the turn has passed on. Were it accepted, there would be a landlord instead of
  // a new deal.
  Bid(3);
  EXPECT_NE(ReadCards(Await<KXDDZDealCardMsg>(Msg::KXDDZ_DEALCARDS_MSG).bCards), first);
  EXPECT_EQ(std::ranges::count(seen, Msg::KXDDZ_POINTROB_MSG, &Decompression::iMsgType), 3);
}

TEST_F(DouDizhuServer, TheWildcardCountsOnlyAsItsOwnByte) {
  Enter();
  // The first two bytes make the request count as no cards, so the table leads the lowest card,
  // the 3. The third is what a client writes for the wildcard beside a 9, and the pair goes out.
  for (const auto& [byte, played] : {std::pair<uint8_t, const char*>{0xF0, "3"}, {0x66, "3"}, {0xF6, "99"}}) {
    StartWithHands({"W93", "4", "5"});
    Send(Msg::KXDDZ_SENDCARDS_MSG, KXDDZSendCardsClientReq{.bCards = {byte, 0x60}, .bCardNum = 2, .bCardType = 113});
    EXPECT_EQ(NamesOf(*ReadCards(Await<KXDDZSendCardsNotice>(Msg::KXDDZ_SENDCARDS_MSG).cCards)), played);
    // SitDown does nothing while a table exists, so the next round needs this one gone.
    Game().tables.clear();
  }
}

TEST_F(DouDizhuServer, ATaskASurpriseAndALevelComeAfterTheLastPlayAndThePurseAfterThem) {
  career = {.task = kGoOutWithPair, .games = 2};
  const int rubies = account.gems;
  Enter();
  StartWithHands({"AA", "43", "65"}, 200);
  // Forced after the start, which forces and uses a draw from the same source. The first value
  // becomes the next task, which matters at the end.
  server.chance.Of("doudizhu").Force({kWinWithBomb, 1});
  PlayCards(CardsNamed("AA"));
  RunSeconds(1.5);
  EXPECT_THAT(NewTypes(), ElementsAre(40982, 40986, 40999, 40990));
  RunSeconds(1);
  EXPECT_THAT(NewTypes(), ElementsAre(41000, 40994, 40983, 40985));
  EXPECT_EQ(Last<KXDDZTaskResult>(Msg::KXDDZ_TASKRESULT_MSG).iAwardNum, 2);
  EXPECT_EQ(Last<KXDDZBetInfoNotice>(Msg::KXDDZ_BETINFO_MSG).iRuby, rubies + 2 + 5 + 5);
  EXPECT_EQ(career.props[KXDDZ_PROP_PEEPCARD], 1 + 2);

  server.chance.Of("doudizhu").ForceAlways(0);
  // Another win with a pair, while the task now asks for a bomb, so the rubies stay at 12 more
  // than at first.
  WinAsLandlord();
  EXPECT_EQ(account.gems, rubies + 12) << "that was no bomb";
}

TEST_F(DouDizhuServer, WinsAndLossesAreCappedAtThePlayersGold) {
  account.gold = 1050;
  Enter();
  // The bomb and the anti-spring double the bid of 3 twice, to 12. Owed to two farmers at 50, that
  // is 1200, of which the player has 1050.
  StartWithHands({"43", "AAAA", "5"});
  PlayCards(CardsNamed("3"));
  auto result = Await<KXDDZGameResultMsg>(Msg::KXDDZ_GAME_RESULT_MSG);
  EXPECT_THAT((std::array{result.iTotal, result.iBoom, result.iAntiSpring, result.iIfCap}), ElementsAre(12, 1, 1, 1));
  EXPECT_EQ(result.iMoneyResult, -1050);
  EXPECT_EQ(WinOfComputers(), 1200);
  EXPECT_EQ(account.gold, 0);

  account.gold = 1050;
  // Coming in again drops the settled table, so the next game can start at once.
  Enter();
  StartWithHands({"rb", "4", "5"});
  PlayCards(CardsNamed("br"));
  EXPECT_EQ(Await<KXDDZGameResultMsg>(Msg::KXDDZ_GAME_RESULT_MSG).iIfCap, 1);
  // A win is limited to what the player brought, so 1050 can at most double.
  EXPECT_EQ(account.gold, 2100);
}

TEST_F(DouDizhuServer, GoldThatIsAtStakeCannotBePutAside) {
  account.gold = 1050;
  Enter();
  StartWithHands({"3", "AA", "5"});
  // The whole 1050 is at stake, so not even 1 can be taken.
  EXPECT_FALSE(localserver::Take(account, localserver::kGold, 1));
  EXPECT_THAT(localserver::ExplainLackOfGold(account), testing::HasSubstr("没有结束"));
  // What comes in during the game isn't at stake and can be taken out again at once.
  Grant(account, localserver::kGold, 50);
  EXPECT_TRUE(localserver::Take(account, localserver::kGold, 50));
  Game().tables.at(account.id).PlayOut();
  EXPECT_NE(account.gold, 1050);
  EXPECT_TRUE(localserver::Take(account, localserver::kGold, account.gold));
}

TEST_F(DouDizhuServer, AGameThatFailsLeavesNothingAtStake) {
  Enter();
  Start();
  // So many base cards make the game fail once the bid of 3 hands them out.
  Dealt().baseCards.resize(100);
  Bid(3);
  EXPECT_TRUE(RunUntil([&] { return Game().tables.empty(); }));
  EXPECT_THAT(TakeErrors(), testing::SizeIs(1));
  EXPECT_TRUE(localserver::Take(account, localserver::kGold, account.gold));
}

TEST_F(DouDizhuServer, EachPropWorksOnceInItsTimeAndIsPaidFromStockOrRubies) {
  career.props = {{KXDDZ_PROP_PEEPCARD, 1}};
  account.gems = 6;
  Enter();
  EXPECT_EQ(Use(KXDDZ_PROP_PEEPCARD).strMsg, "状态不正确");
  Start();
  for (const int prop : {KXDDZ_PROP_CARDREADER, KXDDZ_PROP_RUBCARD, KXDDZ_PROP_RUBY}) {
    EXPECT_EQ(Use(prop).strMsg, "状态不正确");
  }
  EXPECT_EQ(ReadCards(Use(KXDDZ_PROP_PEEPCARD).cCards), Dealt().baseCards);
  EXPECT_EQ(Use(KXDDZ_PROP_PEEPCARD).strMsg, "状态不正确");
  EXPECT_EQ(account.gems, 6);

  EXPECT_EQ(Use(KXDDZ_PROP_GOODCARD).iResult, 1);
  const auto deal = Await<KXDDZDealCardMsg>(Msg::KXDDZ_DEALCARDS_MSG);
  EXPECT_EQ(account.gems, 6 - deal.iSkillsCostRuby[0]);
  EXPECT_GE(StrengthOf(*ReadCards(deal.bCards)), 9);
  EXPECT_EQ(Await<KXDDZPointRobSeverMsg>(Msg::KXDDZ_POINTROB_SERVER_MSG).cTableNumExtra, 0);
  EXPECT_EQ(Use(KXDDZ_PROP_GOODCARD).strMsg, "状态不正确");
  // The new deal allows another look at the base cards, but the stock is used up and the rubies
  // left don't cover it.
  const KXDDZUserPropRes tooDear = Use(KXDDZ_PROP_PEEPCARD);
  EXPECT_TRUE(tooDear.iResult == 0 && tooDear.strMsg != "状态不正确" && ReadCards(tooDear.cCards)->empty());

  Bid(3);
  account.gems = 2;
  EXPECT_EQ(Use(KXDDZ_PROP_CARDREADER).iResult, 1);
  EXPECT_EQ(account.gems, 0);
  EXPECT_EQ(ComeBack().cOpenRecord, 1);
}

TEST_F(DouDizhuServer, GoodCardsCostMoreWhereTheyWinMore) {
  career = {.props = {}, .unlockedPoints = 3};
  account.gold = 1'000'000;
  // One ruby short of the 20 that good cards cost at this point. With no props in stock, rubies
  // have to pay.
  account.gems = 19;
  Enter();
  Start(2000);
  EXPECT_EQ(Use(KXDDZ_PROP_GOODCARD).strMsg, "钻石不足");
  account.gems = 20;
  EXPECT_EQ(Use(KXDDZ_PROP_GOODCARD).iResult, 1);
  EXPECT_EQ(account.gems, 0);
}

TEST_F(DouDizhuServer, RubiesUnlockTheBasePointsOneByOne) {
  const auto unlock = [&] {
    Send(Msg::KXDDZ_UP_BASEPOINT_MSG, KXDDZUpBasepointReq{});
    // Send has already collected the answer. Last leaves it unread, which the check of types at
    // the end relies on.
    return Last<KXDDZUpBetPointMsgRes>(Msg::KXDDZ_UP_BASEPOINT_MSG);
  };
  account.gems = 45;
  Enter();
  const auto offer = Last<KXDDZUpBetPointMsgRes>(Msg::KXDDZ_UP_BASEPOINT_MSG);
  const int64_t gold = account.gold;
  EXPECT_EQ(unlock().iUnlockBetPoint, offer.iNextBetPoint);
  EXPECT_EQ(account.gems, 45 - offer.iNextNeedRuby);
  EXPECT_EQ(account.gold, gold + offer.iNextGetMoney);
  EXPECT_THAT(Last<KXDDZBetInfoNotice>(Msg::KXDDZ_BETINFO_MSG).iBetLevel, ElementsAre(50, 200, 500, 0, 0));

  // 500 wasn't on offer before the unlocking. From here on a game is running, and unlocking works
  // all the same.
  Start(500);
  EXPECT_EQ(unlock().iUnlockBetPoint, 1000);
  // The answer is 0 rubies used when they don't suffice, and -1 when there is nothing left to
  // unlock.
  EXPECT_EQ(unlock().iUsedRuby, 0);
  account.gems = 1000;
  EXPECT_EQ(unlock().iNextBetPoint, -1);
  EXPECT_EQ(unlock().iUsedRuby, -1);
  EXPECT_EQ(account.gems, 940);
  EXPECT_THAT(NewTypes(), testing::Each(Msg::KXDDZ_UP_BASEPOINT_MSG));
}

TEST_F(DouDizhuServer, ThreeWinsAsLandlordEarnOneDrawAtThePoolsOwnTier) {
  const auto draw = [&] {
    // Asks for tier 4, though the size of the pool decides: the prize below comes from tier 1.
    Send(Msg::KXDDZ_AWARD_REQ, KXDDZAwardReq{.bLottLv = 4});
    return Await<KXDDZAwardRes>(Msg::KXDDZ_AWARD_RES);
  };
  Enter();
  for (int wins = 0; wins < 3; ++wins) {
    EXPECT_EQ(draw().bResult, KXDDZAwardRes::kNoChance);
    WinAsLandlord(200);
  }
  const auto progress = Last<KXDDZLottMainInfo>(Msg::KXDDZ_LOTT_MAININFO_MSG);
  EXPECT_EQ(progress.iNowIntoTimes, progress.iAllIntoTimes);
  Send(Msg::KXDDZ_LOTT_ALLINFO_MSG, KXDDZLottAllInfoReq{});
  // The list of tiers follows the fixed part of the answer, hence the offset.
  const auto tiers = RecordReader(Next().pMsg, sizeof(KXDDZLottAllInfoRes)).ReadList<OnePageInfo>(5);
  EXPECT_TRUE(progress.iAwardPoolMoney > tiers[1].iNeedMoney && progress.iAwardPoolMoney <= tiers[2].iNeedMoney);

  const int rubies = account.gems;
  server.chance.Of("doudizhu draw").Force({3});
  const KXDDZAwardRes prize = draw();
  EXPECT_EQ(prize.iAwardID, KXDDZ_PROP_RUBY);
  EXPECT_EQ(prize.iAwardNum, tiers[1].iAwardNum[3]);
  EXPECT_EQ(account.gems, rubies + prize.iAwardNum);
  EXPECT_EQ(Await<KXDDZLottMainInfo>(Msg::KXDDZ_LOTT_MAININFO_MSG).iAwardPoolMoney, 0);
  EXPECT_EQ(draw().bResult, KXDDZAwardRes::kNoChance);
}

TEST_F(DouDizhuServer, APlayerWhoComesBackSeesTheGameAndIsNotAskedTwice) {
  // More than an int32 holds; the snapshot gives INT32_MAX instead of a wrapped number.
  account.gold = 5'000'000'000;
  Enter();
  Start();
  auto snapshot = ComeBack();
  EXPECT_EQ(snapshot.cState, PS_WAIT_DEMAND);
  EXPECT_EQ(snapshot.iMoney, INT32_MAX);
  EXPECT_EQ(ReadCards(snapshot.cLeftCard), Dealt().hands[0]);
  EXPECT_EQ(ReadCards(snapshot.cBaseCard), Cards());
  // Less than the 35 seconds allowed for a bid, so silence doesn't count as one yet, and a message
  // now would be a second prompt.
  RunSeconds(30);
  EXPECT_TRUE(NewTypes().empty());

  Bid(3);
  snapshot = ComeBack();
  EXPECT_EQ(snapshot.cState, PS_WAIT_SEND);
  EXPECT_EQ(snapshot.cTableCardPos, snapshot.iSendCardPos);
  EXPECT_THAT(snapshot.cLeftCardCnt, ElementsAre(20, 17, 17));
  EXPECT_EQ(ReadCards(snapshot.cBaseCard), Dealt().baseCards);

  Dealt().hands = {CardsNamed("r2AA33"), CardsNamed("654"), CardsNamed("K76")};
  PlayCards(CardsNamed("33"));
  snapshot = ComeBack();
  EXPECT_EQ(NamesOf(*ReadCards(snapshot.cTableCard)), "33");
  EXPECT_EQ(snapshot.iSendCardPos, 1);
  // Counts by rank over all three hands, beginning with the ace and the 2: the player's two aces
  // give the first 2, and one six at each computer gives the 2 in sixth place.
  EXPECT_THAT(snapshot.cLastCardNum, ElementsAre(2, 1, 0, 1, 1, 2, 1, 0, 0, 0, 0, 0, 1, 0, 1, 0));
  EXPECT_EQ(Next().iMsgType, Msg::KXDDZ_SENDCARDS_MSG);
}

TEST_F(DouDizhuServer, ALandlordWith21CardsLeadsOneBeforeComingBackToTheSameMode) {
  Settings::Set("local_doudizhu_wildcard", "1");
  Enter();
  Start();
  Bid(3);
  EXPECT_EQ(Use(KXDDZ_PROP_CARDREADER).strMsg, "状态不正确");
  Settings::Set("local_doudizhu_wildcard", "0");
  const auto snapshot = ComeBack();
  EXPECT_EQ(Last<KXDDZBetInfoNotice>(Msg::KXDDZ_BETINFO_MSG).bMode, kWildcardMode);
  // 21 cards less the one that the server led before the snapshot.
  EXPECT_EQ(ReadCards(snapshot.cLeftCard)->size(), 20u);
  EXPECT_EQ(ReadCards(snapshot.cTableCard)->size(), 1u);
}

TEST_F(DouDizhuServer, AGameIsSettledOnceWhetherThePlayerLeavesOrTheServerStops) {
  for (const bool stops : {false, true}) {
    const int64_t gold = account.gold;
    Enter();
    // The absent player leads a single card, the 2 beats it and ends the game: 3 doubled by the
    // anti-spring, owed to two farmers at 50, is 600.
    StartWithHands({"543", "2", "6"});
    link.reset();
    RunSeconds(30);
    EXPECT_TRUE(Game().Holds(account.id));
    if (stops) {
      // Stopping plays the game out and settles it; the new server must not settle it again.
      server.Stop();
      server.Start();
    }
    RunSeconds(15);
    EXPECT_TRUE(Game().tables.empty());
    EXPECT_EQ(account.gold, gold - 600);
  }
  EXPECT_EQ(career.games, 2);

  const int64_t gold = account.gold;
  Enter();
  StartWithHands({"543", "2", "6"});
  // The link is still open, so OnStop drops the table before it could be played out.
  server.Stop();
  EXPECT_EQ(account.gold, gold) << "whoever is still there couldn't help it";
}

TEST_F(DouDizhuServer, AServerThatStopsBeforeAnybodyHasBidPlaysNoHand) {
  const int64_t gold = account.gold;
  Enter();
  Start();
  Dealt().hands[1] = CardsNamed("rb2222AAAA");  // on which a computer would bid
  link.reset();
  server.Stop();
  // Nobody has bid, so there is no landlord and no result.
  EXPECT_EQ(account.gold, gold);
  EXPECT_EQ(career.games, 0);
}

TEST_F(DouDizhuServer, AfterAMinuteNobodyWaitsForAnAbsentPlayer) {
  Enter();
  StartWithHands({"876543", "3", "3"});
  link.reset();
  RunSeconds(58);
  // One card in 58 seconds: until then the absent player's turns are still given their time. The
  // other five go quickly after that.
  EXPECT_EQ(Dealt().hands[0].size(), 5u);
  EXPECT_TRUE(RunUntil([&] { return !Game().Holds(account.id); }, 30));
}

TEST_F(DouDizhuServer, AComputerThatDropsOutIsBackBeforeItPlays) {
  Enter();
  StartWithHands({"43", "65", "87"});
  server.chance.Of("doudizhu").Force({1});
  PlayCards(CardsNamed("3"));
  EXPECT_EQ(Await<TablePlayerLeave>(Msg::TABLE_PLAYER_LEAVE_MSG).cLeaveType, TPL_GAME_DISCONNECT);
  EXPECT_THAT(ComeBack().cOffLine, ElementsAre(0, 1, 0));
  EXPECT_EQ(Await<TablePlayerLeave>(Msg::TABLE_PLAYER_LEAVE_MSG).cLeaveType, TPL_GAME_RECONNECT);
  EXPECT_EQ(Next().iMsgType, Msg::KXDDZ_SENDCARDS_MSG);

  career.props.clear();
  const int rubies = account.gems;
  EXPECT_EQ(Use(KXDDZ_PROP_CARDREADER).iResult, 1);
  EXPECT_EQ(account.gems, rubies - 2);
}

TEST_F(DouDizhuServer, GarbledRequestsBreakNothing) {
  const std::pair<int, Bytes> requests[] = {
      {Msg::KXDDZ_GAMESTART_MSG, XConvert::ToByte(KXDDZGameStartReq{.iBetNum = kLowestPoint})},
      {Msg::FORCE_PVE_REQ_MSG, XConvert::ToByte(ForcePVEReq{})},
      {Msg::KXDDZ_POINTROB_MSG, XConvert::ToByte(KXDDZPointRobReq{.bPointRob = 3})},
      {Msg::KXDDZ_SENDCARDS_MSG, XConvert::ToByte(KXDDZSendCardsClientReq{.bCards = {0xF6, 0x10}, .bCardNum = 2})},
      {Msg::KXDDZ_USE_PROP_MSG, XConvert::ToByte(KXDDZUsePropReq{.iPropId = KXDDZ_PROP_GOODCARD})},
      {Msg::KXDDZ_UP_BASEPOINT_MSG, XConvert::ToByte(KXDDZUpBasepointReq{})},
      {Msg::KXDDZ_AWARD_REQ, XConvert::ToByte(KXDDZAwardReq{})},
      {Msg::KXDDZ_REFRESH_USER_MSG, XConvert::ToByte(KXDDZRefreshUserReq{})},
  };
  Settings::Set("local_doudizhu_wildcard", "1");
  for (size_t i = 0; i < 1600; ++i) {
    // A garbled message can close the link or get the player sent off, and then a new visit is
    // needed.
    if (!link || !link->IsOpen() || link->TakeBytes(Msg::KXDDZ_COMMON_MSG)) Enter();
    const auto& [type, request] = requests[i % std::size(requests)];
    std::string bytes = Garbled(std::string(AsText(request)));
    // A message shorter than its header is padded with zeros up to the header's size.
    bytes.resize(std::max(bytes.size(), sizeof(KXMsgHeadDef)));
    link->SendBytes(type, CopyOf(AsBytes(bytes)));
    // Adds up to 320 seconds, which lets games run to their end between the requests.
    RunSeconds(0.2);
  }
  EXPECT_GT(career.games, 0);
  EXPECT_TRUE(account.gold >= 0 && account.gems >= 0);
}

}  // namespace
