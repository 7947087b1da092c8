/*
 * Plays hands of Hold'em over test links against a running test server, and checks the messages,
 * seats and gold that come of it. A Client pairs a user with its link, and the fixture brings it
 * to a known point: Seated puts it at a table, StartHand opens the betting, and BetAndAwaitCards
 * goes on to the hole cards. Sending runs the server for two frames and awaiting runs it until the
 * message comes, so its tables can be read directly afterwards. The account outlives links and
 * server restarts, which is why gold is compared across both.
 */
#include "localserver/cards/holdem/Holdem.h"

#include "cards/holdem/rules/CardNames_test.h"
#include "engine/host/Settings.h"
#include "localserver/cards/gems/GemGame.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/account/Portrait.h"
#include "net/IDispatcher.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/Garble.h"
#include "testing/ServerTest.h"

namespace localserver::holdem {
namespace {

using namespace dzpk;
using Msg = DZPK_Msg;

constexpr int kStartGold = 20'000;
// The second hand is the arranger's: three aces, against the banker's pair of kings.
constexpr char kThreeAces[] = "2h 3h As Ah 4h 5h 6h 7h 2c 3c Kh Qc Ac Kd 9s 7d 2s";

// Builds the request as raw bytes: an empty header, then the cards in the order in which they are
// named. This works only as long as the record keeps its cards right behind the header, six hands
// of two and then the five community cards.
KXDZPeiReqMsgDef Arrangement(std::string_view names) {
  Bytes message(sizeof(KXMsgHeadDef));
  for (const int8_t card : PokerCards(names)) message.push_back(card);
  return XConvert::ToObject<KXDZPeiReqMsgDef>(message);
}

class HoldemServer : public ServerTest {
 protected:
  struct Client {
    TestServer::User user;
    std::unique_ptr<TestLink> link;

    template <class Record>
    Record Await(int type, double seconds = 20) {
      const Bytes message = AwaitBytes(type, seconds);
      return XConvert::ToObject<Record>(message);
    }
    // Takes the first message of this type, running frames until it is there. It throws when the
    // time is up, so that a test stops there and doesn't go on with an empty record.
    Bytes AwaitBytes(int type, double seconds = 20) {
      std::optional<Bytes> message;
      if (!RunUntil([&] { return message || (message = link->TakeBytes(type)); }, seconds)) {
        throw std::runtime_error(fmt::format("no message {:X}", type));
      }
      return *message;
    }
    // The two frames let the server handle the request, so a caller can check its effect on the
    // next line.
    void Send(int type, const auto& request) {
      link->Send(type, request);
      RunFrames(2);
    }
    // Serves all four betting rounds: the type tells the round, while the amount is gold in the
    // first and a multiple of the first bet later. It relies on the four requests having the same
    // layout.
    void Bet(int type, int amount) { Send(type, KXDZBetOneReqDef{.iBetValue = amount}); }
    void Ready() { Send(Msg::KXDZ_READY_REQ, KXDZReadyReqDef{}); }
    KXDZRefreshUserServerDef Refresh() {
      Send(Msg::KXDZ_REFRESH_USER_REQ_MSG, KXDZRefreshUserReqDef{});
      return Await<KXDZRefreshUserServerDef>(Msg::KXDZ_REFRESH_USER_MSG);
    }
  };

  HoldemServer() { server.chance.Of("holdem_company").Force({1}); }  // one stand-in, so that there is room

  Holdem& Game() { return *server.FindService<Holdem>(); }
  Table* TableOf(const Client& client) { return Game().TableOf(client.user.account.id); }
  // Only for a client that has a seat, as TableOf gives null otherwise.
  Seat& SeatOf(const Client& client) { return *TableOf(client)->SeatOf(client.user.account.id); }

  // The new link is made before the assignment destroys the old one. A client whose link is still
  // open therefore comes back while the server knows the old one, which is a case of its own.
  void Link(Client& client) {
    client.link = std::make_unique<TestLink>(Game(), client.user);
    RunFrames(2);
  }
  void SitDown(Client& client) {
    Link(client);
    client.Send(Msg::KXDZ_SIT_DOWN_REQ,
                KXDZSitDownReqDef{.iUserID = client.user.account.id, .szUserToken = client.user.token});
  }
  Client Seated(const std::string& name) {
    Client client{server.NewUser(name)};
    client.user.account.gold = kStartGold;
    SitDown(client);
    return client;
  }
  // Other players at the table must be ready beforehand. The hand waits for them for more than 55
  // seconds, and AwaitBytes gives up after 20.
  static void StartHand(Client& client) {
    client.Ready();
    client.AwaitBytes(Msg::KXDZ_BET_ONE_SERVER);
  }
  // A bet of 0 works too: the client then only watches, but is still sent the message about the
  // hole cards.
  static void BetAndAwaitCards(Client& client, int bet) {
    StartHand(client);
    client.Bet(Msg::KXDZ_BET_ONE_REQ, bet);
    client.AwaitBytes(Msg::KXDZ_DEAR_CARD_SERVER_ONE);
  }

  // One message, read as a whole: the order of the fields is the order in which the parts are
  // sent.
  struct Snapshot {
    KXDZAgainLoginResDef head;
    PerSeat<KXDZPlayerInfoDef> players;
    KXDZAgainLoginDataDef hand;
  };
  // Only for a user whose seat is in a running hand. Such a user gets the state of the hand in
  // place of the plain login answer, without asking to sit down.
  Snapshot ComeBack(Client& client) {
    Link(client);
    EXPECT_FALSE(client.link->TakeBytes(Msg::KXDZ_USER_LOGIN_RES));
    return client.Await<Snapshot>(Msg::KXDZ_AGAIN_LOGIN_RES);
  }
};

// The stake is 500 * (2 + 4) = 3000. Three aces beat the kings and win 500 * (1 + 4) = 2500, and
// the side bet pays 500 * 1 for three of a kind, so the account ends 3000 above its start.
TEST_F(HoldemServer, AHandIsTakenFromTheLedgerAtOnceAndPaidAtTheResult) {
  Settings::Set("holdem_card_arrangement", "1");
  Client ann = Seated("ann");
  const int seat = SeatOf(ann).number;
  ann.Send(Msg::KXDZ_PEIPAI_REQ_MSG, Arrangement(kThreeAces));
  StartHand(ann);
  ann.Bet(Msg::KXDZ_BET_ONE_REQ, 500);
  EXPECT_TRUE(std::ranges::equal(ann.Await<KXDZDearCardSeverOneDef>(Msg::KXDZ_DEAR_CARD_SERVER_ONE).cSelfHandCard,
                                 PokerCards("As Ah")));
  ann.Bet(Msg::KXDZ_BET_TWO_REQ, 4);
  EXPECT_EQ(ann.user.account.gold, kStartGold - 3000);
  // The client is shown its gold with the stake still in it, although the account has already
  // paid.
  EXPECT_EQ(ann.Refresh().iMoney, kStartGold);

  const auto result = ann.Await<KXDZGameResultSeverDef>(Msg::KXDZ_GAME_RESULT_SEVER, 40);
  EXPECT_EQ(result.iWinResult[seat], kWon);
  EXPECT_EQ(std::pair(result.iWinMoney[seat], result.iWinCaiJin[seat]), std::pair(2500, 500));
  EXPECT_TRUE(std::ranges::equal(result.cMaxCard[seat], PokerCards("As Ah Ac Kd 9s")));
  EXPECT_EQ(result.cCardType[kBanker], Judge::TYPE_PAIR_CARDS_ONE);
  EXPECT_EQ(result.iLastMoney[seat], kStartGold + 3000);
  EXPECT_EQ(ann.user.account.gold, kStartGold + 3000);

  int ownRaises = 0;
  while (const auto notice = ann.link->TakeBytes(Msg::KXDZ_BET_BACK_NOTICE)) {
    ownRaises += XConvert::ToObject<KXDZBetBackNoticeDef>(*notice).cTableNumExtra == seat;
  }
  EXPECT_EQ(ownRaises, 1) << "a further notice would wipe the multiple";
  ann.link->TakeAll();
  ann.Ready();
  EXPECT_EQ(ann.Await<KXDZReadyResDef>(Msg::KXDZ_READY_RES).iSelfPlayerCnt, 1);
}

// The seats show no nicknames.
TEST_F(HoldemServer, AGreatHandIsAnnouncedUnderItsPlayersId) {
  Settings::Set("holdem_card_arrangement", "1");
  Client ann = Seated("ann");
  // With a second pair on the table, the arranger has a full house of aces and kings against three
  // kings.
  ann.Send(Msg::KXDZ_PEIPAI_REQ_MSG, Arrangement("2h 3h As Ah 4h 5h 6h 7h 2c 3c Kh Qc Ac Kd Ks 7d 2s"));
  BetAndAwaitCards(ann, 100);
  ann.Bet(Msg::KXDZ_BET_TWO_REQ, 4);
  const auto bulletin = ann.Await<KXDZBullNoticeSeverDef>(Msg::KXDZ_BULL_NOTICE_MSG, 40);
  EXPECT_THAT(bulletin.szTxtNotice.Get(), testing::HasSubstr(fmt::format("恭喜 {} 命中", ann.user.account.id)));
}

TEST_F(HoldemServer, AnArrangementNeedsTheSettingAndSeventeenDifferentCards) {
  Client ann = Seated("ann");
  // Both spoil only the last community card, so the flop would still be Ac Kd 9s if one of them
  // were accepted. One repeats a card of the first hand, the other has a value that isn't in the
  // deck.
  KXDZPeiReqMsgDef twice = Arrangement(kThreeAces), unknown = twice;
  twice.cBaseCard[4] = twice.cPlayerCard[0][0];
  unknown.cBaseCard[4] = 14;
  // Sound, but sent before the setting is on, so it must not be kept for later either.
  ann.Send(Msg::KXDZ_PEIPAI_REQ_MSG, Arrangement(kThreeAces));
  Settings::Set("holdem_card_arrangement", "1");
  for (const auto& request : {twice, unknown}) ann.Send(Msg::KXDZ_PEIPAI_REQ_MSG, request);
  BetAndAwaitCards(ann, 0);
  EXPECT_FALSE(std::ranges::equal(ann.Await<KXDZDearCardSeverTwoDef>(Msg::KXDZ_DEAR_CARD_SERVER_TWO).cBaseCard,
                                  PokerCards("Ac Kd 9s")));
}

TEST_F(HoldemServer, ABetOutOfTurnOrOutOfReachCutsTheLinkAndCostsNothing) {
  Client ann = Seated("ann");
  // A refusal shows in the closed link. Coming back afterwards gives the next attempt an open link
  // in the same hand, and proves that the seat was kept.
  const auto expectRefused = [&](int type, int amount) {
    const int64_t gold = ann.user.account.gold;
    ann.Bet(type, amount);
    EXPECT_TRUE(RunUntil([&] { return !ann.link->IsOpen(); }, 0.5)) << type << " " << amount;
    EXPECT_EQ(ann.user.account.gold, gold);
    ComeBack(ann);
  };
  StartHand(ann);
  // The first two are no chips. 5000 is one, but 20,000 gold is too little for it.
  for (const int bet : {-100, 150, 5000}) expectRefused(Msg::KXDZ_BET_ONE_REQ, bet);
  expectRefused(Msg::KXDZ_BET_TWO_REQ, 4);
  ann.AwaitBytes(Msg::KXDZ_BET_ONE_SERVER, 0.1);
  ann.Bet(Msg::KXDZ_BET_ONE_REQ, 1000);
  // The chip is fine by itself, but the first bet has already been made.
  expectRefused(Msg::KXDZ_BET_ONE_REQ, 100);

  ann.AwaitBytes(Msg::KXDZ_DEAR_CARD_SERVER_ONE);
  // This round allows only 3 and 4. The 2 and the 1 belong to later rounds.
  for (const int times : {-1, 1, 2, 5}) expectRefused(Msg::KXDZ_BET_TWO_REQ, times);
  expectRefused(Msg::KXDZ_BET_FOUR_REQ, 1);
  // A raise of 4 would cost 4 * 1000 and is out of reach with 3500, whereas 3 costs 3000 and
  // leaves 500.
  ann.user.account.gold = 3500;
  expectRefused(Msg::KXDZ_BET_TWO_REQ, 4);
  ann.Bet(Msg::KXDZ_BET_TWO_REQ, 3);
  EXPECT_EQ(ann.user.account.gold, 500);
  ann.AwaitBytes(Msg::KXDZ_DEAR_CARD_SERVER_TWO);
  // MayRaise would allow 2 in this round, but there is one raise in a hand, and the 500 gold left
  // wouldn't pay for it.
  expectRefused(Msg::KXDZ_BET_THREE_REQ, 2);
}

TEST_F(HoldemServer, APlayerWearsItsOwnPortraitAndAStandInThatHadItChangesForAllToSee) {
  server.chance.Of("holdem_company").Force({3});
  Client ann{server.NewUser("ann")};
  ann.user.account.Get<Portrait>().type = 2;
  SitDown(ann);
  EXPECT_EQ(SeatOf(ann).head, 4);
  const auto heads = [&] {
    std::map<int, int> byUser;
    for (const Seat& seat : TableOf(ann)->seats) {
      if (!seat.IsFree()) byUser[seat.userId] = seat.head;
    }
    return byUser;
  };
  std::map<int, int> seen = heads();
  std::vector<Client> others;
  for (const int portrait : {0, 1}) {  // a stand-in has one of them
    others.push_back({server.NewUser(std::to_string(portrait))});
    others.back().user.account.Get<Portrait>().type = portrait;
    SitDown(others.back());
  }
  for (const Decompression& message : ann.link->TakeAll()) {
    if (message.iMsgType == Msg::KXDZ_USER_SIT_NOTICE) {
      const auto player = XConvert::ToObject<KXDZUserSitNoticeDef>(message.pMsg).playerInfo;
      seen[player.iUserID] = player.iHeadID;
    } else if (message.iMsgType == Msg::KXDZ_TABLE_LEAVE_NOTICE) {
      seen.erase(XConvert::ToObject<KXDZTableLeaveNoticeDef>(message.pMsg).iUserID);
    }
  }
  EXPECT_EQ(seen, heads());
  // As many different heads as users means that no two at the table look alike.
  std::set<int> different;
  for (const auto& [user, head] : seen) different.insert(head);
  EXPECT_EQ(different.size(), seen.size());
}

// Up to five persons share a table. One who comes during the first bets may still bet, and one who
// comes later watches until the next hand. The sixth finds the table full and gets another, where
// the seventh joins.
TEST_F(HoldemServer, FriendsMeetWheneverTheyComeAndStandInsMakeWay) {
  server.chance.Of("holdem_company").Force({3});
  Client ann = Seated("ann");
  StartHand(ann);
  Client bob = Seated("bob");
  EXPECT_EQ(bob.Await<Snapshot>(Msg::KXDZ_AGAIN_LOGIN_RES).head.iGameStatus, TB_ST_BET_ONE);
  bob.AwaitBytes(Msg::KXDZ_BET_ONE_SERVER);
  for (Client* each : {&ann, &bob}) each->Bet(Msg::KXDZ_BET_ONE_REQ, 100);
  ann.AwaitBytes(Msg::KXDZ_DEAR_CARD_SERVER_ONE);
  bob.AwaitBytes(Msg::KXDZ_DEAR_CARD_SERVER_ONE);

  std::vector<Client> late;
  for (const char* name : {"cay", "dan", "eve"}) late.push_back(Seated(name));
  for (Client& each : late) {
    ASSERT_EQ(TableOf(each), TableOf(ann));
    EXPECT_EQ(each.Await<Snapshot>(Msg::KXDZ_AGAIN_LOGIN_RES).players[SeatOf(each).number].cStatus, PS_LOOK);
  }
  Client fay = Seated("fay"), gus = Seated("gus");
  EXPECT_NE(TableOf(fay), TableOf(ann));
  EXPECT_EQ(TableOf(gus), TableOf(fay));

  // Once both have raised there is nothing left to wait for, and the hand runs on to its result.
  for (Client* each : {&ann, &bob}) each->Bet(Msg::KXDZ_BET_TWO_REQ, 3);
  const auto result = late[0].Await<KXDZGameResultSeverDef>(Msg::KXDZ_GAME_RESULT_SEVER);
  EXPECT_EQ(result.iWinResult[SeatOf(late[0]).number], kSatOut);
  EXPECT_TRUE(ShowsCards(result.iWinResult[SeatOf(bob).number]));
  late[0].Ready();
  EXPECT_EQ(SeatOf(late[0]).state, PS_WAIT_START);
}

// The token must fit the user, and the user must be the one of the link. Each request breaks one
// of the two and ends in a kickout without a seat.
TEST_F(HoldemServer, SittingDownNeedsTheOwnUserAndToken) {
  Client ann{server.NewUser("ann")};
  const int id = ann.user.account.id;
  for (const KXDZSitDownReqDef& request : {KXDZSitDownReqDef{.iUserID = id, .szUserToken = "wrong"},
                                           KXDZSitDownReqDef{.iUserID = id + 1, .szUserToken = ann.user.token}}) {
    Link(ann);
    ann.Send(Msg::KXDZ_SIT_DOWN_REQ, request);
    EXPECT_TRUE(ann.link->TakeBytes(KXFactoryMessage::COMMON_KICKOUT_MSG));
    EXPECT_FALSE(TableOf(ann));
  }
}

TEST_F(HoldemServer, WhoComesBackSeesTheBetsAndOnlyTheOwnAndTheOpenCards) {
  Client ann = Seated("ann"), bob = Seated("bob");
  ASSERT_EQ(TableOf(ann), TableOf(bob));
  bob.Ready();
  StartHand(ann);
  bob.Bet(Msg::KXDZ_BET_ONE_REQ, 200);
  ann.Bet(Msg::KXDZ_BET_ONE_REQ, 100);
  PerHand<HoleCards> seen{};
  seen[SeatOf(ann).number] = ann.Await<KXDZDearCardSeverOneDef>(Msg::KXDZ_DEAR_CARD_SERVER_ONE).cSelfHandCard;
  bob.Bet(Msg::KXDZ_BET_TWO_REQ, 3);
  ann.Bet(Msg::KXDZ_BET_TWO_REQ, 0);
  const auto flop = ann.Await<KXDZDearCardSeverTwoDef>(Msg::KXDZ_DEAR_CARD_SERVER_TWO).cBaseCard;

  // Clears what came before, so that the two notices below can only be about ann's link.
  bob.link->TakeAll();
  ann.link->Close();
  const auto [head, players, hand] = ComeBack(ann);
  EXPECT_EQ(head.iGameStatus, TB_ST_BET_THREE);
  EXPECT_EQ(hand.cPlayerCard, seen);
  EXPECT_EQ(hand.cBaseCard, (FiveCards{flop[0], flop[1], flop[2], 0, 0}));
  EXPECT_EQ(players[SeatOf(ann).number].cStatus, PS_WAIT_BET_THREE);
  const int bobs = SeatOf(bob).number;
  // Bob has made his one raise and is through with this round too. His money is shown with the
  // stake in it.
  EXPECT_EQ(std::tuple(hand.iBetOneValue[bobs], hand.iBetBackTimes[bobs], players[bobs].iMoney, players[bobs].cStatus),
            std::tuple(200, 3, kStartGold, PS_BET_THREE_END));
  for (const int8_t change : {KXDZTableLeaveNoticeDef::kOffline, KXDZTableLeaveNoticeDef::kBack}) {
    EXPECT_EQ(bob.Await<KXDZTableLeaveNoticeDef>(Msg::KXDZ_TABLE_LEAVE_NOTICE).cLeaveType, change);
  }
}

// Passing in all three rounds gives the hand up. Ann still sees her own cards and best five, and
// bob's, while bob finds zeros in her place.
TEST_F(HoldemServer, TheResultShowsAHandThatWasGivenUpOnlyToItsOwnPlayer) {
  Client ann = Seated("ann"), bob = Seated("bob");
  const int anns = SeatOf(ann).number, bobs = SeatOf(bob).number;
  bob.Ready();
  StartHand(ann);
  bob.Bet(Msg::KXDZ_BET_ONE_REQ, 100);
  ann.Bet(Msg::KXDZ_BET_ONE_REQ, 100);
  const HoleCards givenUp = ann.Await<KXDZDearCardSeverOneDef>(Msg::KXDZ_DEAR_CARD_SERVER_ONE).cSelfHandCard;
  const HoleCards played = bob.Await<KXDZDearCardSeverOneDef>(Msg::KXDZ_DEAR_CARD_SERVER_ONE).cSelfHandCard;
  bob.Bet(Msg::KXDZ_BET_TWO_REQ, 3);
  ann.Bet(Msg::KXDZ_BET_TWO_REQ, 0);
  ann.AwaitBytes(Msg::KXDZ_DEAR_CARD_SERVER_TWO);
  ann.Bet(Msg::KXDZ_BET_THREE_REQ, 0);
  ann.AwaitBytes(Msg::KXDZ_DEAR_CARD_SERVER_THREE);
  ann.Bet(Msg::KXDZ_BET_FOUR_REQ, 0);

  const auto own = ann.Await<KXDZGameResultSeverDef>(Msg::KXDZ_GAME_RESULT_SEVER);
  EXPECT_EQ(own.cPlayerCard[anns], givenUp);
  EXPECT_NE(own.cMaxCard[anns], FiveCards());
  EXPECT_EQ(own.cPlayerCard[bobs], played);
  const auto others = bob.Await<KXDZGameResultSeverDef>(Msg::KXDZ_GAME_RESULT_SEVER);
  EXPECT_EQ(others.iWinResult[anns], kGaveUp);
  EXPECT_EQ(others.cPlayerCard[anns], HoleCards());
  EXPECT_EQ(others.cMaxCard[anns], FiveCards());
  EXPECT_EQ(others.cCardType[anns], 0);
}

// The time for a raise runs out after about 30 seconds, and the link is cut then. The seat stays
// until the hand is settled, and meanwhile another game names this one as the place where the user
// is held.
TEST_F(HoldemServer, ASilentSeatIsPlayedOutAndSettledOnceAndHeldTillThen) {
  Client ann = Seated("ann");
  BetAndAwaitCards(ann, 1000);
  RunSeconds(29);
  EXPECT_TRUE(ann.link->IsOpen());
  RunSeconds(2);
  EXPECT_FALSE(ann.link->IsOpen());

  TestLink elsewhere(*server.FindService<GemGame>(), ann.user);
  RunFrames(2);
  EXPECT_EQ(elsewhere.Take<KXAuthenResDef>(Msg::AUTHEN_RES_MSG).iGameID, Holdem::kListing.id);

  EXPECT_TRUE(RunUntil([&] { return !TableOf(ann); }, 20));
  EXPECT_FALSE(Game().Holds(ann.user.account.id));
  // Stopping must not settle the hand again: the loss stays at the first bet and the side bet,
  // 1000 each.
  server.Stop();
  EXPECT_EQ(ann.user.account.gold, kStartGold - 2000);
}

// After the bet the account has 18,000 gold and 2000 are on the table. A gun bet of 20,000 brings
// no relief because the two are added up, and with 20,001 the sum falls short and 5000 are paid.
TEST_F(HoldemServer, GoldThatIsStakedInAHandMakesNobodyPoor) {
  Client ann = Seated("ann");
  BetAndAwaitCards(ann, 1000);
  Account& account = ann.user.account;
  for (const auto& [bet, relief] : {std::pair(kStartGold, 0), {kStartGold + 1, 5000}}) {
    const int64_t before = account.gold;
    account.gunBet = bet;
    server.Ask(ZQ_LbMsgType::DAILY_GET, Bytes(sizeof(DailyGetReqDef)), account.id, ann.user.token);
    EXPECT_EQ(account.gold, before + relief);
  }
}

// The steps build on each other, as each return depends on who sits where by then. Bob first moves
// away from ann, dan and eve fill one table each, and bob moves back.
TEST_F(HoldemServer, OnlyWhoAsksForAnotherTableLeavesItsFriends) {
  Client ann = Seated("ann"), bob = Seated("bob");
  const auto comeBack = [&](double afterSeconds) {
    bob.link->Close();
    RunSeconds(afterSeconds);
    SitDown(bob);
  };
  comeBack(0.1);
  EXPECT_NE(TableOf(bob), TableOf(ann)) << "a new link at once is how a client changes tables";
  Client dan = Seated("dan"), eve = Seated("eve");
  ASSERT_EQ(TableOf(dan), TableOf(ann));
  ASSERT_EQ(TableOf(eve), TableOf(bob));
  comeBack(0.1);
  EXPECT_EQ(TableOf(bob), TableOf(ann));
  bob.Ready();
  comeBack(0.1);
  EXPECT_EQ(TableOf(bob), TableOf(ann)) << "whoever is ready asks for no other table";
  comeBack(5);
  EXPECT_EQ(TableOf(bob), TableOf(ann)) << "nor does one who has been to the lobby, though more play here";
  // No close comes first, so the server still has the old link when the new one asks for a seat.
  SitDown(bob);
  EXPECT_EQ(TableOf(bob), TableOf(ann)) << "the server hadn't noticed that the link was lost";

  // Leaves ann without other persons at her table, and bob goes over to eve. Ann's seat is held
  // for her running hand after she closes, but it doesn't count as company, so cay is sent to the
  // other two.
  dan.link->Close();
  comeBack(0.1);
  BetAndAwaitCards(ann, 100);
  ann.link->Close();
  Client cay = Seated("cay");
  EXPECT_EQ(TableOf(cay), TableOf(bob)) << "ann isn't there to be met";
}

// Between hands a seat outlasts a cut link for some seconds. After one second the user gets the
// same seat with the usual answer, and if nobody comes it is free within seven.
TEST_F(HoldemServer, ALinkThatIsLostOnTheResultLeadsBackToTheSameSeat) {
  Client ann = Seated("ann");
  const int table = TableOf(ann)->id, seat = SeatOf(ann).number;
  server.CutLinks();
  RunSeconds(1);
  SitDown(ann);
  EXPECT_EQ(std::pair(TableOf(ann)->id, int{SeatOf(ann).number}), std::pair(table, seat));
  EXPECT_TRUE(ann.link->TakeBytes(Msg::KXDZ_SIT_DOWN_RES));
  server.CutLinks();
  EXPECT_TRUE(RunUntil([&] { return !TableOf(ann); }, 7));
}

TEST_F(HoldemServer, WhoLeavesOrIsNeverReadyHoldsNobodyUp) {
  Client ann = Seated("ann"), bob = Seated("bob"), cay = Seated("cay");
  cay.link->Close();
  const auto left = ann.Await<KXDZTableLeaveNoticeDef>(Msg::KXDZ_TABLE_LEAVE_NOTICE);
  EXPECT_EQ(std::pair(left.iUserID, left.cLeaveType), std::pair(cay.user.account.id, left.kLeft));

  ann.Ready();
  // Bob is connected but not ready, so ann waits. Soon after these 55 seconds he is put out and
  // the hand starts without him, whereas cay, who closed her link, was gone at once.
  RunSeconds(55);
  EXPECT_FALSE(ann.link->TakeBytes(Msg::KXDZ_BET_ONE_SERVER));
  ann.AwaitBytes(Msg::KXDZ_BET_ONE_SERVER);
  EXPECT_TRUE(bob.link->TakeBytes(KXFactoryMessage::COMMON_KICKOUT_MSG));
}

TEST_F(HoldemServer, WhoGoesAwayInAHandIsWaitedForOnlyAsLongAsARelinkTakes) {
  Client ann = Seated("ann"), bob = Seated("bob");
  ann.Ready();
  StartHand(bob);
  ann.Bet(Msg::KXDZ_BET_ONE_REQ, 100);
  bob.Bet(Msg::KXDZ_BET_ONE_REQ, 100);
  bob.AwaitBytes(Msg::KXDZ_DEAR_CARD_SERVER_ONE);
  bob.Bet(Msg::KXDZ_BET_TWO_REQ, 3);
  ann.link->Close();
  RunSeconds(5);
  // Five seconds are within the time for a relink, so ann's turn hasn't been passed for her yet.
  EXPECT_EQ(SeatOf(ann).state, PS_WAIT_BET_TWO);
  ComeBack(ann);
  RunSeconds(10);
  EXPECT_EQ(SeatOf(ann).state, PS_WAIT_BET_TWO) << "who is back has time to think again";
  ann.link->Close();
  // Three rounds of thinking time would take far longer than 25 seconds, so this passes only if
  // the rest of ann's hand is played without waiting for her again.
  bob.AwaitBytes(Msg::KXDZ_GAME_RESULT_SEVER, 25);
  EXPECT_FALSE(TableOf(ann));
}

TEST_F(HoldemServer, AStopSettlesTheHandForThoseWhoHaveLeftItAndTheOthersGetTheirStakesBack) {
  Settings::Set("holdem_card_arrangement", "1");
  Client ann = Seated("ann"), bob = Seated("bob");
  ann.Send(Msg::KXDZ_PEIPAI_REQ_MSG, Arrangement(kThreeAces));
  bob.Ready();
  StartHand(ann);
  ann.Bet(Msg::KXDZ_BET_ONE_REQ, 500);
  bob.Bet(Msg::KXDZ_BET_ONE_REQ, 100);
  ann.AwaitBytes(Msg::KXDZ_DEAR_CARD_SERVER_ONE);
  ann.Bet(Msg::KXDZ_BET_TWO_REQ, 4);
  ann.link->Close();  // in the last moment, as the host's own client does
  // No frame runs between the close and the stop, so the stop itself has to find that ann has
  // left. Her hand is played out and wins 3000, while bob, still linked, has his stake of 200
  // returned by the next start.
  server.Stop();
  EXPECT_EQ(ann.user.account.gold, kStartGold + 3000);
  server.Start();
  for (const auto& [player, gold] : {std::pair(&ann, kStartGold + 3000), {&bob, kStartGold}}) {
    EXPECT_EQ(player->user.account.gold, gold);
    EXPECT_FALSE(Game().Holds(player->user.account.id));
  }
}

// After the sync request a refresh fails until a recharge has come. Other gold doesn't count as
// the payment: the 500 show in the total but not in the added amount, and a second refresh adds 0.
TEST_F(HoldemServer, ARefreshSucceedsOnlyOnceThePaymentHasCome) {
  Client ann = Seated("ann");
  ann.Send(Msg::KXDZ_PPPY_SYNC_REQ_MSG, KXDZPPPYSyncReqMsgDef{});
  ann.Ready();
  Grant(ann.user.account, kGold, 500);  // as a win would
  EXPECT_NE(ann.Refresh().iResult, 0);
  Recharge(ann.user.account, 6);
  Grant(ann.user.account, kGold, 60'000);
  for (const int added : {60'000, 0}) {
    const KXDZRefreshUserServerDef reply = ann.Refresh();
    EXPECT_EQ(std::tuple(reply.iResult, reply.iAddMoney, reply.iMoney, reply.iTotalInfullNum),
              std::tuple(0, added, kStartGold + 60'500, 6));
  }

  ann.Send(Msg::KXDZ_PPPY_SYNC_REQ_MSG, KXDZPPPYSyncReqMsgDef{});
  // The wait for a payment belongs to the user and not to the link, so it goes on after a relink.
  Link(ann);
  EXPECT_NE(ann.Refresh().iResult, 0);
  Recharge(ann.user.account, 6);
  EXPECT_EQ(ann.Refresh().iResult, 0);
  Recharge(ann.user.account, 6);
  Grant(ann.user.account, kGems, 60);
  Link(ann);
  EXPECT_EQ(ann.Refresh().iAddSecondMoney, 60) << "the link broke while they were being bought";
  // More than the 32-bit field can hold, so the answer is capped at 2,147,483,647.
  ann.user.account.gold = 9'000'000'000;
  EXPECT_EQ(ann.Refresh().iMoney, std::numeric_limits<int32_t>::max());
}

TEST_F(HoldemServer, StandInsComeAndGoAndSpeakAndNeverStallATable) {
  Client ann = Seated("ann");
  std::set<int> types;
  std::map<int, std::set<int>> chips;  // by user id
  for (int hand = 0; hand < 15; ++hand) {
    for (Seat& seat : TableOf(ann)->seats) seat.standInGold = 300'000;
    BetAndAwaitCards(ann, 0);
    const auto result = ann.Await<KXDZGameResultSeverDef>(Msg::KXDZ_GAME_RESULT_SEVER, 45);
    EXPECT_EQ(result.iWinResult[SeatOf(ann).number], kSatOut);
    EXPECT_EQ(result.iLastMoney[SeatOf(ann).number], kStartGold);
    EXPECT_TRUE(std::ranges::any_of(TableOf(ann)->seats, &Seat::IsStandIn));
    for (const Decompression& message : ann.link->TakeAll()) {
      types.insert(message.iMsgType);
      if (message.iMsgType != Msg::KXDZ_BET_ONE_NOTICE) continue;
      const auto bet = XConvert::ToObject<KXDZBetOneNoticeDef>(message.pMsg);
      if (bet.iBetValue > 0) chips[TableOf(ann)->seats[bet.cTableNumExtra].userId].insert(bet.iBetValue);
    }
  }
  for (const auto& [userId, used] : chips) EXPECT_EQ(used.size(), 1) << "a stand-in keeps to its chip";
  for (const int type : {Msg::KXDZ_USER_SIT_NOTICE, Msg::KXDZ_TABLE_LEAVE_NOTICE, Msg::KXDZ_CHAT_MSG_NOTICE}) {
    EXPECT_TRUE(types.contains(type)) << type;
  }
}

TEST_F(HoldemServer, GarbledRequestsBreakNothingAndLoseNoGold) {
  Settings::Set("holdem_card_arrangement", "1");
  Client ann = Seated("ann");
  const std::pair<int, Bytes> requests[] = {
      {Msg::KXDZ_READY_REQ, XConvert::ToByte(KXDZReadyReqDef{})},
      {Msg::KXDZ_PEIPAI_REQ_MSG, XConvert::ToByte(Arrangement(kThreeAces))},
      {Msg::KXDZ_BET_ONE_REQ, XConvert::ToByte(KXDZBetOneReqDef{.iBetValue = 100})},
      {Msg::KXDZ_BET_TWO_REQ, XConvert::ToByte(KXDZBetTwoReqDef{})},
      {Msg::KXDZ_BET_THREE_REQ, XConvert::ToByte(KXDZBetThreeReqDef{})},
      {Msg::KXDZ_BET_FOUR_REQ, XConvert::ToByte(KXDZBetFourReqDef{})},
      {Msg::KXDZ_REFRESH_USER_REQ_MSG, XConvert::ToByte(KXDZRefreshUserReqDef{})}};
  for (int round = 0; round < 60; ++round) {
    for (const auto& [type, request] : requests) {
      // A garbled request may have cost ann her link, and the next one needs a player to come
      // from.
      if (!Game().FindPlayer(ann.user.account.id)) SitDown(ann);
      // Gives a new hand time to start, so that some of the bets arrive when they are allowed.
      if (type == Msg::KXDZ_BET_ONE_REQ) RunSeconds(TableOf(ann) && TableOf(ann)->IsBetweenHands() ? 4 : 1);
      Bytes garbled = CopyOf(AsBytes(Garbled(std::string(AsText(request)))));
      // What is left after garbling may be shorter than a message header, and such a rest isn't
      // sent.
      if (garbled.size() >= sizeof(KXMsgHeadDef)) ann.Send(type, garbled);
    }
  }
  // Ends a hand that may still be running, so that gold and the count of hands agree.
  server.Stop();
  server.Start();
  const int hands = ann.user.account.Get<HoldemCareer>().hands;
  EXPECT_GT(hands, 0);
  // A first bet of 100 that is never raised costs 100 * 2, so any other gain or loss would break
  // the sum.
  EXPECT_EQ(ann.user.account.gold, kStartGold - 200 * hands) << "each hand was given up";
}

}  // namespace
}  // namespace localserver::holdem
