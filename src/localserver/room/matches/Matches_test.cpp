/*
 * Drives both matches from the client's side, with sign-ups and shots sent as messages and the
 * outcome read from replies, the account and the mailbox. The fixture's user outlives the guests
 * that sit down with it, so tests can prepare results before joining or visit again on a later
 * day. Time passes through calendar::SkipADay, and BeginDay then stands for the next visit.
 */
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "localserver/GameData.h"
#include "localserver/lobby/mail/Mailbox.h"
#include "localserver/room/matches/Contest.h"
#include "localserver/room/play/Gunner.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/room/MatchRecords.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

constexpr int kBet = 500;

class MatchTable : public ServerTest {
 protected:
  MatchTable() { user.account.gunBet = kBet; }

  // Fires a bullet that hits nothing. False when the server refuses it.
  static bool Shoot(Guest& guest, uint16_t shot) {
    guest.Shoot(shot, kBet);
    RunFrames(2);
    // The refusal is told by a notice, so its absence after two frames counts as acceptance.
    return !guest.fish.TakeBytes(FishMsg::UDP_SHOT_FALI_NOTICE_MSG);
  }

  static MatchSignUp SignUp(Guest& guest) {
    guest.fish.Send(FishMsg::UDP_MATCH_SIGN_UP, MatchSignUp{});
    RunFrames(2);
    return guest.fish.Take<MatchSignUp>(FishMsg::UDP_MATCH_SIGN_UP);
  }

  // Authenticating in the lobby is what sets off the awards for past days.
  void BeginDay() { server.Ask(ZQ_LbMsgType::USER_AUTHEN, Bytes(64), user.account.id, user.token); }

  TestServer::User user = server.NewUser("ann");
};

TEST_F(MatchTable, ShotsCountOnlyBetweenASignUpAndTheLastBullet) {
  Guest ann(server, user, ROOM_MATCH);
  ann.player.Get<Gunner>().hasSatDown = true;
  Contest& contest = ContestOf(ann.account, MatchKind::Prize);
  EXPECT_FALSE(Shoot(ann, 1));
  EXPECT_EQ(SignUp(ann).cResult, 0);
  EXPECT_EQ(SignUp(ann).cResult, 1);  // one is running
  // Leaves one bullet, so the next shot ends the allowance and the one after it must be refused.
  contest.shotsLeft = 1;
  contest.points = 3000;
  const int64_t gold = ann.account.gold, gems = ann.account.gems;
  EXPECT_TRUE(Shoot(ann, 2));
  EXPECT_FALSE(Shoot(ann, 3));
  // Only the accepted shot was paid for.
  EXPECT_EQ(ann.account.gold, gold - kBet);

  RunSeconds(3);
  const auto result = ann.fish.Take<MatchResult>(FishMsg::UDP_MATCH_USER_END_NOTICE);
  EXPECT_EQ(result.iMatchPoint, 3000u);
  EXPECT_EQ(result.sGemAwardNum, 100);
  EXPECT_EQ(ann.account.gems, gems + 100);
  // The bonus is in tenths of a percent: a coefficient of 4 would add 3000 * 4 / 1000 = 12 points.
  // A first sign-up adds no bonus of its own.
  EXPECT_EQ(contest.Best(), 3000 + 3000 * result.sGunBetAdditionCoeff / 1000);
  EXPECT_EQ(result.iCurRank, 1u);

  // The first attempt was free, but the second costs gems, so an empty purse must refuse it
  // without starting anything.
  ann.account.gems = 0;
  EXPECT_EQ(SignUp(ann).cResult, 1);
  EXPECT_FALSE(contest.isRunning);
}

TEST_F(MatchTable, TheFreeMatchGoesByTheServersOwnNumbers) {
  ZQ_FreeMatchProfile::SHOT_NUM_AMOUNT = 9999;  // as a script may set it
  Guest ann(server, user, ROOM_FREE_MATCH);
  ann.fish.Send(FishMsg::UDP_FREE_MATCH_SIGN_UP, UdpFreeMatchSignUpDef{});
  RunFrames(2);
  EXPECT_EQ(ContestOf(ann.account, MatchKind::Free).shotsLeft, 1500);
}

TEST_F(MatchTable, AHigherBetEarnsMoreAndTheHighestMost) {
  constexpr int kHighest = 10'000;
  NeedGameData();
  // Up to 9000 the expected bonus grows by 8 for each 1000 above the first 1000: 1500 gives 4 and
  // 9000 gives 64. The same line would give 72 at 10,000, but the highest bet gets 80.
  for (const auto& [bet, tenths] : {std::pair{999, 0}, {1000, 0}, {1500, 4}, {9000, 64}, {kHighest, 80}}) {
    EXPECT_EQ(ZQ_MatchProfiles::GetMatchPrivilege()->BonusOf(bet, kHighest), tenths) << bet;
  }
}

TEST_F(MatchTable, WhoSitsAtATableAtMidnightLearnsWhatTheNewDayGrants) {
  constexpr int kInfo = FishMsg::UDP_FREE_MATCH_INFO_NOTICE, kLimits = FishMsg::UDP_MYSELF_EXTRA_RES;
  *ContestOf(user.account, MatchKind::Free).signUps = 2;
  Guest ann(server, user, ROOM_FREE_MATCH);
  EXPECT_EQ(ann.fish.Take<UdpFreeMatchExtraInfoDef>(kInfo).cSignUpNum, 2);
  EXPECT_TRUE(ann.fish.TakeBytes(kLimits));
  // An ordinary second must not repeat the limits; only the change of day may.
  RunSeconds(1);
  EXPECT_FALSE(ann.fish.TakeBytes(kLimits));
  calendar::SkipADay();
  RunSeconds(1);
  EXPECT_EQ(ann.fish.Take<UdpFreeMatchExtraInfoDef>(kInfo).cSignUpNum, 0);
  EXPECT_TRUE(ann.fish.TakeBytes(kLimits));
  EXPECT_FALSE(ann.fish.TakeBytes(kLimits));
}

TEST_F(MatchTable, ADaysPlaceIsAwardedOnceOnTheNextVisit) {
  // 60,000 is far beyond what the invented rivals can reach, so this is a sure first place.
  ContestOf(user.account, MatchKind::Free).results[calendar::Today()] = 60'000;
  ContestOf(user.account, MatchKind::Prize).results[calendar::Today()] = 1;
  BeginDay();
  // The day isn't over, so nothing may be awarded yet.
  EXPECT_TRUE(user.account.Get<Mailbox>().rankingLetters.empty());
  calendar::SkipADay();
  calendar::SkipADay();
  BeginDay();
  ContestOf(user.account, MatchKind::Free).settledDay = 0;  // a second try can't pay twice
  calendar::SkipADay();
  BeginDay();
  const auto& letters = user.account.Get<Mailbox>().rankingLetters;
  ASSERT_EQ(letters.size(), 1);  // the other match's last place wins nothing
}

TEST_F(MatchTable, AChampionIsAwardedOnceHoweverLateHeComesBack) {
  ContestOf(user.account, MatchKind::Prize).results[calendar::Today() - 2 * calendar::kDaysAWeek] = 60'000;
  BeginDay();
  // The visit brought two letters, one for the day and one for the week. With one removed, a
  // repeated award would show as a second letter.
  user.account.Get<Mailbox>().rankingLetters.erase(user.account.Get<Mailbox>().rankingLetters.begin());
  calendar::SkipADay();
  BeginDay();
  const auto& letters = user.account.Get<Mailbox>().rankingLetters;
  ASSERT_EQ(letters.size(), 1);
}

}  // namespace
