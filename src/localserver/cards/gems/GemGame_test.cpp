/*
 * Checks the gem game's odds directly, and its bookkeeping through a link as a client would use
 * it. The requests go out over a TestLink, the frames run, and the replies are compared with the
 * account, to which the tests hold a live reference. Draws are forced or seeded where a test
 * depends on them. Between them the tests hold that what the client is told and what is booked
 * agree, and that a refused request changes nothing.
 */
#include "localserver/cards/gems/GemGame.h"

#include "localserver/cards/gems/GemOdds.h"
#include "testing/Garble.h"
#include "testing/ServerTest.h"

namespace localserver {
namespace {

using namespace lhdb;
using lhdb::StartGameReqDef;  // the lobby has records of these names too
using lhdb::StartGameResDef;

// A forced draw is an index into the stone types of GemOdds.cpp, where the kill stone follows the
// ordinary kinds.
constexpr int kKillStoneDraw = kStoneKinds;

class GemServer : public ServerTest {
 protected:
  // A reference into the account, so a test can also set the progress by assigning to it.
  GemProgress& Progress() { return user.account.Get<GemProgress>(); }
  GemGame& Game() { return *server.FindService<GemGame>(); }

  // The frames have run when this returns, so the answer is ready to be taken from the link.
  static void Ask(TestLink& link, int type, const auto& request) {
    link.Send(type, request);
    RunFrames();
  }
  // Sends the level that the server has stored, which keeps the request valid as the levels go by.
  void Play(TestLink& link, int bet) {
    Ask(link, LHDB_Msg::START_GAME_REQ, StartGameReqDef{.iBetPoint = bet, .iCurLevel = Progress().level});
  }

  TestServer::User user = server.NewUser("miner");
};

TEST_F(GemServer, EachLevelReturnsBetween93And98Percent) {
  constexpr int kPlays = 50'000;
  for (int level = 1; level <= kLevels; ++level) {
    Chance chance;
    // A fixed seed for each level makes the average the same on every run.
    chance.Seed(level);
    int64_t pay = 0;
    for (int play = 0; play < kPlays; ++play) pay += gems::Deal(level, chance).pay;
    // The pay is in hundredths of the bet, so its average is a percentage already: 84.5 from the
    // groups and 11 from the pot make 95.5.
    const double percent = double(pay) / kPlays + gems::kPotPercent;
    EXPECT_NEAR(percent, 95.5, 2.5) << level;
  }
}

TEST_F(GemServer, TheBoxesPayOutAllThatTheBetsPutIntoThePot) {
  constexpr int kBet = 10'000;
  user.account.gold = 1'000'000'000;
  TestLink link(Game(), user);
  // Each card of the box is drawn once, in five rounds on the same account. What one box leaves
  // over is the pot with which the next round begins, so the carry is tested too.
  for (int award = 0; award < kBoxCards; ++award) {
    const int64_t gold = user.account.gold;
    int64_t pot = Progress().pot;
    int64_t won = 0;
    while (!Progress().IsBoxOwed()) {
      Play(link, kBet);
      won += link.Take<StartGameResDef>(LHDB_Msg::START_GAME_RES).iWinMoney;
      // Each bet adds 1,100, reckoned here apart from the server's own pot.
      pot += kBet * gems::kPotPercent / 100;
    }
    EXPECT_EQ(user.account.gold, gold + won);
    EXPECT_EQ(Progress().level, kLevels);

    // A copy, because user.account itself changes when the box is opened.
    const Account before = user.account;
    server.chance.Of("gem_box").Force({double(award)});
    Ask(link, LHDB_Msg::OPEN_BAOHE_REQ, OpenBaoheReqDef{});
    const auto box = link.Take<OpenBaoheResDef>(LHDB_Msg::OPEN_BAOHE_RES);
    const int id = box.iPropID.at(box.iAwardIndex);
    // The prize may be gold, gems or a prop, each of which is kept in a different place.
    const auto held = [&](const Account& account) -> int64_t {
      if (id == LHDB_PROP_ID::PROP_ID_MONEY) return account.gold;
      return id == LHDB_PROP_ID::PROP_ID_SECOND_MONEY ? account.gems : account.PropCount(id);
    };
    const int64_t received = held(user.account) - held(before);
    EXPECT_EQ(received, box.iPropNum[award]);
    constexpr std::array kShares{50, 70, 100, 120, 160};  // which average the whole pot
    // Nothing may get lost in rounding. A pot of 101,100 gives the second card 70,770: that buys
    // 141 gems for 70,500, and 270 must be in the next pot.
    EXPECT_EQ(received * gems::WorthOf(id) + Progress().pot, pot * kShares[award] / 100);
    EXPECT_EQ(Progress().level, 1);
  }
}

TEST_F(GemServer, ALongPlayComesInPiecesAndSpareKillsAreLost) {
  TestLink link(Game(), user);
  // Kill stones are removed and replaced until the 1200 forced draws are used up; ordinary ones
  // then end the play.
  server.chance.Of("gem_stones").Force(std::vector<double>(1200, kKillStoneDraw));
  Play(link, 100);
  for (int index = 0; index < 3; ++index) {
    const auto piece = link.Take<StartGameResDef>(LHDB_Msg::START_GAME_RES);
    EXPECT_EQ(piece.cMsgIndex, index);
    EXPECT_EQ(piece.cEnd, index == 2);
    // A last place of 0 shows that only the final piece has room to spare.
    EXPECT_EQ(piece.cStones.back() == 0, index == 2);
  }
  // The hundreds of kills pass one level and no more, and take nothing off the next one's ores.
  EXPECT_EQ(Progress().level, 2);
  EXPECT_EQ(Progress().ores, kOresOfALevel);
}

TEST_F(GemServer, WhatNoHonestClientAsksEndsTheVisitAndCostsNothing) {
  struct Case {
    int ores;
    int type;
    int bet;
    int level;
  };
  constexpr int kPlay = LHDB_Msg::START_GAME_REQ;
  // Enough for a bet of 100 but one short of 500, so the fourth case can fail for lack of gold
  // alone. The first three bets aren't offered, the fifth names the wrong level, the sixth comes
  // while a box is owed, and the last asks for a box that isn't.
  user.account.gold = 499;
  for (const Case& asked : {Case{5, kPlay, 0, 3},
                            {5, kPlay, -100, 3},
                            {5, kPlay, 150, 3},
                            {5, kPlay, 500, 3},
                            {5, kPlay, 100, 2},
                            {0, kPlay, 100, 3},
                            {5, LHDB_Msg::OPEN_BAOHE_REQ, 0, 0}}) {
    Progress() = {.level = 3, .ores = asked.ores, .pot = 1000};
    // Each case needs a link of its own, as the kick-out ends the visit.
    TestLink link(Game(), user);
    const Account before = user.account;
    Ask(link, asked.type, StartGameReqDef{.iBetPoint = asked.bet, .iCurLevel = asked.level});
    EXPECT_TRUE(link.TakeBytes(KXFactoryMessage::COMMON_KICKOUT_MSG)) << asked.bet;
    // Compares the whole account, so a changed pot or level would show as well as lost gold.
    EXPECT_TRUE(user.account == before) << asked.bet;
  }
}

TEST_F(GemServer, GarbledRequestsMoveNoGoldThatIsNotReported) {
  const Bytes request = XConvert::ToByte(StartGameReqDef{.iBetPoint = 100, .iCurLevel = 1});
  int64_t gold = user.account.gold;
  for (int round = 0; round < 200; ++round) {
    TestLink link(Game(), user);
    // The head is cut off before garbling because Send is given a fresh one. Only the body is
    // damaged, and the message still reaches a handler.
    const std::string garbled = Garbled({request.begin() + sizeof(KXMsgHeadDef), request.end()});
    link.Send(LHDB_Msg::START_GAME_REQ + round % 3, KXMsgHeadDef{}, Bytes(garbled.begin(), garbled.end()));
    RunFrames();
    // Some garbled requests may still be valid plays. Their reported win is added to the expected
    // gold; without a reply, none may have moved.
    if (const auto play = link.TakeBytes(LHDB_Msg::START_GAME_RES)) {
      gold += XConvert::ToObject<StartGameResDef>(*play).iWinMoney;
    }
  }
  EXPECT_EQ(user.account.gold, gold);
}

}  // namespace
}  // namespace localserver
