/*
 * Checks the registered fish rules in two ways. A parameterised suite draws and pays prizes for
 * each type, the samples below included, and compares them with the tables and the expected
 * return. The table tests spawn a fish with Bring, kill it through Catch, let guests report blasts
 * and ends as clients do, and read what the others are told. Messages need RunFrames to arrive;
 * time passes only as far as the tests tick the room or run frames.
 */
#include "localserver/room/bosses/FishRules.h"

#include <numeric>

#include "data/tables/TbFishBaseConfig.h"
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/bosses/GameNotices.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/play/Catch.h"
#include "localserver/room/play/OwedPrizes.h"
#include "localserver/room/play/SeaPlan.h"
#include "localserver/room/play/StandIn.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;
using testing::ElementsAre;

// A fish of each family that has no row, and so no score of its own.
enum Sample { kVariable = 9001, kShown, kGame, kBlasting, kStaged, kStagedAtOnce, kRising };

// Fixed amounts, 240 in all, so that the tests below can name each payment.
Prize ThreeBursts(const Draw&) { return Prize::OfBursts({10, 200, 30}); }

// These register like the rules of real fish, so the parameterised suite picks them up as well.
const FishRules kSamples[] = {
    FishRules({.type = kVariable, .family = Family::Variable, .draw = TotalBetween(100, 400, 50)}),
    FishRules({.type = kShown, .family = Family::Show, .draw = TotalBetween(500, 500), .killerReportsEnd = true}),
    FishRules({.type = kGame, .family = Family::Game, .draw = TotalBetween(200, 900), .notices = KingKongNotices}),
    FishRules({.type = kBlasting, .family = Family::Blast, .draw = TotalWithBlast(180, 220, 100), .clearsSea = true}),
    FishRules({.type = kStaged, .family = Family::Staged, .draw = ThreeBursts}),
    FishRules({.type = kStagedAtOnce, .family = Family::Staged, .draw = Bursts(300, 900, 2, 16), .paysAtOnce = true}),
    FishRules({.type = kRising,
               .family = Family::Show,
               .draw = [](const Draw& draw) { return Prize{.total = draw.base}; },
               .rise = {.from = 100, .to = 130, .step = 10}}),
};

constexpr int kBet = 10;
// The fish with the wheel and the ghost king, who show their prizes in games of their own.
constexpr int kWithoutSeatWheel[] = {178, 1604};
constexpr int kUnion = ZQ_GameMsgType::UDP_ZQ_UNION_MSG;
constexpr int kBlastResult = FishMsg::UDP_ZQ_PERFORM_BOMB_REQ;

// Type and track given in the arrival are overwritten. The sea must be able to take a fish now,
// since the result is dereferenced unchecked.
Sea::Fish& Bring(Player& player, int type, Sea::Arrival arrival = {}) {
  arrival.type = type;
  arrival.track = 1;
  return *player.table->Get<Sea>().Spawn(arrival);
}

std::vector<int> AllTypes() {
  std::vector<int> types;
  for (const auto& rules : FishRules::All()) types.push_back(rules.first);
  return types;
}

class EverySpecialFish : public ServerTest, public testing::WithParamInterface<int> {
 protected:
  Account& account = server.NewUser("ann").account;
  Player& player = StandIn::Seat(*server.FindRoom(ROOM_CHUJI), account);
  StandIn& standIn = player.Get<StandIn>();
  const FishRules::Row& rules = FishRules::Of(GetParam());

  // A plain fish has no draw and gets an empty prize. A rising one is drawn at the base it starts
  // from.
  Prize DrawPrize() { return rules.draw ? rules.draw({server.chance.Of("test"), rules.rise.from}) : Prize(); }
};

// The stake is as high as the least prize allows, so that a few thousand hits say something.
TEST_P(EverySpecialFish, Returns96PercentOfTheBets) {
  constexpr int kHits = 8000;
  int stake = INT_MAX;
  for (int i = 0; i < kHits; ++i) stake = std::min(stake, ScoreOf(rules.type) + DrawPrize().total);
  double sum = 0, squares = 0;
  const Sea::Fish* fish = nullptr;
  for (int hit = 0; hit < kHits; ++hit) {
    // A fish that survives a hit is shot at again; a new one comes only after a kill.
    if (!fish) fish = &Bring(player, rules.type);
    const int mainId = fish->mainId;
    // Emptied before each hit, so that the gold found afterwards is what this one hit has paid.
    account.gold = 0;
    Catch caught = Catch::OfBullet(player, 1);
    caught.Haul(player.table->Get<Sea>().Find({fish->Name()}), stake);
    caught.Pay();
    // A miss adds nothing to the sums but still counts among the kHits by which they are divided.
    if (caught.victims.empty()) continue;
    fish = nullptr;
    // Plays the killer's client, reporting blasts without victims until nothing is owed. The limit
    // keeps a fish whose debt isn't paid off from looping forever.
    for (int burst = 0; account.Get<OwedPrizes>().gold > 0; ++burst) {
      ASSERT_LT(burst, Prize::kMostBursts) << "it owes what no blast of its show pays";
      player.Get<Shows>().Blast(mainId, {});
    }
    // Puts the show away before the gold is compared, so that the next hit doesn't start with it
    // still running.
    player.RetireStates<Shows>();
    ASSERT_EQ(account.gold, caught.victims[0].worth) << "it pays other than what its chance was reckoned by";
    const double share = double(account.gold) / stake;
    sum += share;
    squares += share * share;
  }
  const double mean = sum / kHits, standardError = std::sqrt((squares / kHits - mean * mean) / kHits);
  // Four standard errors make a chance failure very rare, and the tolerance adapts to how widely
  // the fish's prizes scatter.
  EXPECT_NEAR(mean, 0.96, 4 * standardError);
}

// Draws many prizes and holds each against its table row, if that promises a range, and against
// the limits of the messages. Then it checks that the row's flags agree with the family.
TEST_P(EverySpecialFish, DrawsPrizesThatItsRowAndItsMessagesCanHold) {
  const auto row = TbFishBaseConfig::Instance->GetOrDefault(rules.type);
  const bool paysByBlasts = rules.family == Family::Blast || rules.family == Family::Staged;
  const bool showsOnSeatWheel = std::ranges::count(kWithoutSeatWheel, rules.type) == 0;
  const bool promisesRange = row && row->MaxScore > 0;
  int greatest = 0;
  for (int i = 0; i < 2000 && rules.draw; ++i) {
    const Prize prize = DrawPrize();
    greatest = std::max(greatest, prize.total);
    ASSERT_GE(prize.total, promisesRange ? row->Score : 1);
    if (showsOnSeatWheel) ASSERT_EQ(prize.total % Prize::kStep, 0) << "its seat's wheel would show less";
    ASSERT_LE(prize.total, promisesRange ? std::min(row->MaxScore, Prize::kMostTotal) : Prize::kMostTotal);
    const int byBlasts = std::reduce(prize.bursts.begin(), prize.bursts.end());
    ASSERT_EQ(byBlasts > 0, paysByBlasts);
    // A staged fish pays all of its prize by bursts, while one of the Blast family may pay a part
    // with the kill.
    if (rules.family == Family::Staged) ASSERT_EQ(byBlasts, prize.total);
    ASSERT_LE(byBlasts, prize.total);
    ASSERT_LE(std::ssize(prize.bursts), Prize::kMostBursts);
    // The kill detail's iFishValues2 has eight places, as the burst test below spells out.
    ASSERT_LE(std::max({prize.values1.size(), prize.values2.size(), prize.values3.size()}), 8u);
  }
  // Guards against a draw that keeps far below the promise: for a MaxScore of 1,000 some prize has
  // to exceed 250.
  if (promisesRange) EXPECT_GT(greatest, row->MaxScore / 4) << "what it promises is out of reach";
  // The samples have no table row, so the checks from here on can't apply to them.
  if (rules.type >= kVariable && rules.type <= kRising) return;
  ASSERT_TRUE(row);
  if (rules.family != Family::Blast) EXPECT_EQ(row->MaxScore > 0, rules.family != Family::Plain);
  if (rules.family == Family::Staged) EXPECT_TRUE(row->IsPerformFish);
  if (rules.family == Family::Show) EXPECT_TRUE(row->IsUIFish);
}

// The generator runs when the tests are registered from main, after static initialisation, so
// AllTypes sees the rules of all linked files.
INSTANTIATE_TEST_SUITE_P(Rules, EverySpecialFish, testing::ValuesIn(AllTypes()), testing::PrintToStringParamName());

TEST(PrizeDraw, TheAnnouncedMostCanBeWon) {
  for (const PrizeDraw& draw : {TotalBetween(60, 300), TotalByDoublings(60, 300)}) {
    Chance chance;
    // Forces the lowest draw and then the highest, which must give both ends of the range exactly.
    chance.Force({0, INT_MAX});
    EXPECT_EQ(draw({chance}).total, 60);
    EXPECT_EQ(draw({chance}).total, 300);
  }
}

// Ann usually kills while bob looks on from the same table, so his messages show what the others
// are told. goldBefore is declared after ann because it reads her account.
class BossTable : public ServerTest {
 protected:
  // Gives its main id.
  int Slay(Guest& killer, int type) {
    const Sea::Fish& fish = Bring(killer.player, type);
    // Copied while the fish is certain to exist; the kill may remove it from the sea.
    const int mainId = fish.mainId;
    Catch caught = Catch::OfBullet(killer.player, kBet);
    caught.Slay(fish);
    caught.Settle();
    RunFrames(2);
    return mainId;
  }

  // Reports every living fish as a victim, whoever the guest is, so it also serves for reports
  // that should be ignored.
  void Blast(Guest& guest, int mainId) {
    std::vector<UdpShotDeadFishInfoDef> all;
    for (const Sea::Fish* fish : sea.Living()) all.push_back(fish->Name());
    guest.fish.Send(kUnion, PerformBombReq{.iMainID = mainId}, all);
    RunFrames(2);
  }

  struct Result {
    UdpShotNetReqDef head;
    int scores = 0;
    int extra = 0;
  };
  // The extra records stand behind the whole list of fish, one for each fish flagged with
  // cExtraInfo, so the list has to be read in full first. Scores are looked up by fish type, since
  // the message names only the victims.
  static Result TakeResult(Guest& guest, int type) {
    const Bytes message = guest.fish.TakeBytes(type).value();
    RecordReader reader(message);
    Result result{reader.Read<UdpShotNetReqDef>()};
    EXPECT_GT(result.head.cFishNum, 0);
    for (const auto& fish : reader.ReadList<UdpShotDeadFishInfoDef>(result.head.cFishNum)) {
      result.scores += ScoreOf(fish.sFishType);
      if (fish.cExtraInfo) result.extra += reader.Read<UdpDeadFishExtraInfoDef>().sExtraGoldNum;
    }
    return result;
  }

  // Ticks the room directly instead of waiting, then runs frames so that what was sent arrives.
  void PassSeconds(int seconds, int room = ROOM_CHUJI) {
    for (int i = 0; i < seconds * kTicksASecond; ++i) server.FindRoom(room)->Tick();
    RunFrames(2);
  }
  // Counted in bets, to compare directly with a prize's points.
  int64_t Won() const { return (ann.account.gold - goldBefore) / kBet; }

  Guest ann{server, "ann"};
  Guest bob{server, "bob"};
  Sea& sea = ann.player.table->Get<Sea>();
  const int64_t goldBefore = ann.account.gold;
};

TEST_F(BossTable, EachBurstIsPaidOnceAndOnlyToTheKiller) {
  const int boss = Slay(ann, kStaged);
  const auto detail = bob.fish.Take<KillSpecialFishDetailhNoticeDef>(kUnion);
  EXPECT_EQ(detail.iFishKind, 5u);
  EXPECT_EQ(detail.iFishValues1[0], 3);
  EXPECT_THAT(detail.iFishValues2, ElementsAre(10, 200, 30, 0, 0, 0, 0, 0));
  EXPECT_EQ(detail.iFishGold, 240u * kBet);
  // The kill itself brings nothing extra, because a staged prize comes wholly with its bursts.
  EXPECT_EQ(TakeResult(bob, FishMsg::UDP_SHOT_NET_REQ_MSG).extra, 0);

  // Bob hasn't killed the boss, so his report is neither paid nor passed on.
  Blast(bob, boss);
  EXPECT_FALSE(bob.fish.TakeBytes(kBlastResult));
  for (const int burst : {10, 200, 30}) {
    const int64_t before = Won();
    Blast(ann, boss);
    EXPECT_EQ(Won() - before, burst);
    const Result result = TakeResult(bob, kBlastResult);
    EXPECT_EQ(result.head.uiNumbFishMainID, boss);
    // The victims' scores may fall short of the burst but not exceed it, and no extra gold makes
    // up the difference in the message.
    EXPECT_LE(result.scores, burst);
    EXPECT_EQ(result.extra, 0);
  }
  // A fourth report and leaving the table must not pay anything beyond the 240.
  Blast(ann, boss);
  ann.player.Leave();
  EXPECT_EQ(Won(), 240);
}

TEST_F(BossTable, TheRestIsPaidOnceAfterASilenceALeaveOrACrash) {
  // One burst of 10 is reported, then silence; once the patience is over, the other 230 come in a
  // single result that names no boss.
  Blast(ann, Slay(ann, kStaged));
  TakeResult(bob, kBlastResult);
  PassSeconds(Shows::kPatienceSeconds);
  EXPECT_EQ(Won(), 240);
  const Result rest = TakeResult(bob, kBlastResult);
  EXPECT_EQ(rest.head.uiNumbFishMainID, 0u);
  EXPECT_EQ(rest.extra, 230);

  Blast(ann, Slay(ann, kStaged));
  // Closing the connection in mid show must bring the rest as well, making 480 in all.
  ann.main.Close();
  RunFrames(3);
  EXPECT_EQ(Won(), 2 * 240);

  ann.account.Get<OwedPrizes>().gold = 240 * kBet;  // as a server that has died leaves it
  server.LogIn(ann.account);
  // The second login finds nothing owed any more, so the total grows by 240 only once.
  server.LogIn(ann.account);
  EXPECT_EQ(Won(), 3 * 240);
}

// The sample's total is 180 to 220, of which the blast pays 100, so at least 80 must come with the
// kill. What the victims' scores lack of the 100 arrives as extra gold.
TEST_F(BossTable, ABlastPaysByItsVictimsAndWhatTheyLackAndTheKillPaysTheRest) {
  const int killedAt = sea.Frame();
  Blast(ann, Slay(ann, kBlasting));
  EXPECT_EQ(bob.fish.Take<KillSpecialFishDetailhNoticeDef>(kUnion).iFishGold, 0u);
  const int withTheKill = TakeResult(bob, FishMsg::UDP_SHOT_NET_REQ_MSG).extra;
  EXPECT_GE(withTheKill, 80);
  const Result result = TakeResult(bob, kBlastResult);
  EXPECT_GT(result.scores, 0);
  EXPECT_EQ(result.scores + result.extra, 100);
  EXPECT_EQ(Won(), withTheKill + 100);
  // The blast clears the sea, so whatever swims now has come after the kill.
  for (const Sea::Fish* fish : sea.Living()) EXPECT_GT(fish->cameAt, killedAt);
}

// Cat has heard of neither kill. The blast still reaches her as a plain result, without the boss's
// id, while the end of the other show is kept from her.
TEST_F(BossTable, WhoJoinsInMidShowHearsOnlyWhatItCanFollow) {
  const int staged = Slay(ann, kStaged), shown = Slay(ann, kShown);
  Guest cat(server, "cat");
  Blast(ann, staged);
  const Result result = TakeResult(cat, kBlastResult);
  EXPECT_EQ(result.head.uiNumbFishMainID, 0u);
  EXPECT_EQ(result.scores + result.extra, 10);
  ann.fish.Send(kUnion, KillSpecialFishBroadCast{.iMainId = shown});
  RunFrames(2);
  EXPECT_FALSE(cat.fish.TakeBytes(kUnion));
}

TEST_F(BossTable, TheEndOfAShowIsToldOnceAndWithTheServersAmounts) {
  const int shown = Slay(bob, kShown), game = Slay(bob, kGame);
  ann.fish.TakeBytes(kUnion);
  const int total = ann.fish.Take<KillKingKongNoticeDef>(FishMsg::UDP_KILL_KING_KONG_NOTICE).iTotalBet;
  const int64_t gold = bob.account.gold;
  // Ann's report comes first and doesn't count, since the kills are bob's; of his two, one is
  // passed on. The seat and the amounts in the requests are made up and must not show in what ann
  // hears.
  for (Guest* sender : {&ann, &bob, &bob}) {
    sender->fish.Send(kUnion, KillSpecialFishBroadCast{.cPos = 3, .iMainId = shown, .iTotaBet = 9999});
    sender->fish.Send(FishMsg::UDP_KING_KONG_SHOW_PANEL_REQ,
                      KingKongShowPanelReqDef{.iTotalBet = 9999, .iMianId = game});
    RunFrames(2);
  }
  const auto end = ann.fish.Take<KillSpecialFishBroadCast>(kUnion);
  EXPECT_EQ(std::tuple(end.cPos, end.iTotaBet, end.iShotBet, end.iFishType), std::tuple(1, 500, kBet, kShown));
  EXPECT_EQ(ann.fish.Take<KingKongShowPanelReqDef>(FishMsg::UDP_KING_KONG_SHOW_PANEL_REQ).iTotalBet, total);
  EXPECT_FALSE(ann.fish.TakeBytes(kUnion) || ann.fish.TakeBytes(FishMsg::UDP_KING_KONG_SHOW_PANEL_REQ));
  // The end of a show is only told; the prize itself was paid before.
  EXPECT_EQ(bob.account.gold, gold);
}

TEST_F(BossTable, AStandInPlaysItsShowsToTheEnd) {
  Player& cat = StandIn::Seat(ann.player.room, server.NewUser("cat").account);
  Catch caught = Catch::OfBullet(cat, kBet);
  for (const int type : {kStaged, kGame}) caught.Slay(Bring(cat, type));
  // By the default pace the blasts come at 3, 3.5 and 4 seconds and the closing at 15, so 20
  // seconds cover both shows.
  PassSeconds(20);
  for (int burst = 0; burst < 3; ++burst) EXPECT_NE(TakeResult(ann, kBlastResult).head.uiNumbFishMainID, 0u);
  EXPECT_EQ(ann.fish.Take<KingKongShowPanelReqDef>(FishMsg::UDP_KING_KONG_SHOW_PANEL_REQ).cPos, cat.seat);
  EXPECT_TRUE(cat.Get<Shows>().Running().empty());
}

// From 100 by 10 a second the base reaches 130 after 3 seconds. After 6, ann's oldest notice still
// shows less, while cat, who joins now, is told the final value, and the kill pays it.
TEST_F(BossTable, ARisingFishIsToldToAllAndPaysItsBase) {
  const Sea::Fish& fish = Bring(ann.player, kRising);
  PassSeconds(6);
  EXPECT_LT(ann.fish.Take<FishRiseSyncNotice>(kUnion).usFishGoldBase, 130);
  EXPECT_EQ(Guest(server, "cat").fish.Take<FishRiseSyncNotice>(kUnion).usFishGoldBase, 130);
  Catch caught = Catch::OfBullet(ann.player, kBet);
  caught.Slay(fish);
  EXPECT_EQ(caught.Points(), 130);
}

TEST_F(BossTable, AFishThatComesAloneHasTheSeaToItselfAndMayBeToldWithItsLife) {
  const int boss =
      Bring(ann.player, kGame, {.stayFrames = 30 * kTicksASecond, .alone = true, .toldWithLife = true}).mainId;
  PassSeconds(9);
  EXPECT_EQ(sea.Living().size(), 1u);
  const auto notice = Guest(server, "cat").fish.Take<SpeFishCreateNoticeDef>(FishMsg::UDP_SPE_FISH_CREATE_NOTICE);
  EXPECT_EQ(notice.iMainID, boss);
  // After 9 of its 30 seconds and a few frames for cat's arrival, 20 whole seconds are left.
  EXPECT_EQ(notice.cFishLifeTime, 0x80 | 20);
  PassSeconds(35);
  EXPECT_GT(sea.Living().size(), 1u);
}

// One boss more than the list holds must come, and it must be the first again. The start of the
// rotation is random, so the others are compared regardless of order.
TEST_F(BossTable, TheRoomsBossesComeInTurnAndOneAtATime) {
  const std::vector<int>& bosses = SeaPlan::Bosses(ROOM_CHUJI);
  std::vector<int> came;
  for (int second = 0; came.size() < bosses.size() + 1 && second < 3600; ++second) {
    PassSeconds(1);
    ASSERT_LE(sea.CountOf(Sea::Origin::Boss), 1);
    while (const auto notice = ann.fish.TakeBytes(FishMsg::UDP_SPE_FISH_CREATE_NOTICE)) {
      came.push_back(XConvert::ToObject<SpeFishCreateNoticeDef>(*notice).sFishType);
    }
  }
  ASSERT_EQ(came.size(), bosses.size() + 1);
  EXPECT_EQ(came.back(), came.front());
  came.pop_back();
  EXPECT_THAT(came, testing::UnorderedElementsAreArray(bosses));
}

// The factory's robots come alone.
class Factory : public BossTable {
 protected:
  int Robots() const { return factory.CountOf(Sea::Origin::Boss); }
  // Gives up after 600 seconds, so a robot that doesn't come fails the test instead of hanging it.
  void AwaitRobot() {
    for (int second = 0; Robots() == 0 && second < 600; ++second) PassSeconds(1, ROOM_MACHINE);
    ASSERT_EQ(Robots(), 1);
  }
  // Its show runs until dan reports the end.
  void Kill(const Sea::Fish& fish) {
    Catch caught = Catch::OfBullet(dan.player, kBet);
    caught.Slay(fish);
    caught.Settle();
  }
  void KillRobot() {
    AwaitRobot();
    PassSeconds(9, ROOM_MACHINE);  // until the other fish have left
    Kill(*factory.Living().at(0));
  }
  TestServer::User Rich() {
    const TestServer::User user = server.NewUser("dan");
    user.account.gunBet = 2000;
    return user;
  }

  Guest dan{server, Rich(), ROOM_MACHINE};
  Sea& factory = dan.player.table->Get<Sea>();
};

TEST_F(Factory, ARobotComesLongAfterATideAndLongBeforeTheNext) {
  // Clearing the sea after different stays shifts the next arrival against the tides, so the
  // limits are tried at several points.
  for (const int stay : {0, 40, 80, 120}) {
    AwaitRobot();
    EXPECT_GE(factory.Frame(), 20 * kTicksASecond);
    // One second less than the rule's 140, because the room is ticked by whole seconds and some of
    // the last one may pass after the arrival.
    EXPECT_GE(factory.FramesLeft(), 139 * kTicksASecond);
    PassSeconds(stay, ROOM_MACHINE);
    factory.Clear();
  }
}

TEST_F(Factory, ARobotLeavesTheSeaToTheOthersForTwiceItsStay) {
  constexpr int kStay = 100;
  AwaitRobot();
  PassSeconds(kStay, ROOM_MACHINE);
  ASSERT_EQ(Robots(), 1);
  factory.Clear();
  // Ten seconds short of the 200 that a stay of 100 must be followed by; then the next robot may
  // come.
  PassSeconds(2 * kStay - 10, ROOM_MACHINE);
  EXPECT_EQ(Robots(), 0);
  AwaitRobot();
}

TEST_F(Factory, ARobotWaitsForTheShowOfTheLast) {
  KillRobot();
  // A minute beyond the usual pause: only the show, whose end dan hasn't reported, still holds the
  // robot back.
  PassSeconds(Bosses::kSecondsAfterOneAlone + 60, ROOM_MACHINE);
  EXPECT_EQ(Robots(), 0);
  constexpr int kEnd = FishMsg::UDP_ROBOT_FISH_SHOW_PANEL_REQ;
  dan.fish.Send(kEnd, RobotFishShowSmallPanelReqDef{.cMsgType = kEnd});
  RunFrames(2);
  PassSeconds(Shows::kEndingSeconds + 2, ROOM_MACHINE);
  EXPECT_EQ(Robots(), 1);
}

// In 360 seconds the pause of about 200 runs out, and the tide alone holds the robot back. That
// time must not count as patience with a show, so a game begun now still gets its minute
// undisturbed. SendNext sees to this by setting the wait back to 0 while no show is watched.
TEST_F(Factory, ARobotThatHasWaitedForATideStillWaitsForAShow) {
  AwaitRobot();
  PassSeconds(100, ROOM_MACHINE);
  factory.Clear();
  PassSeconds(360, ROOM_MACHINE);
  ASSERT_EQ(Robots(), 0);
  Kill(Bring(dan.player, kGame));
  PassSeconds(60, ROOM_MACHINE);
  EXPECT_EQ(Robots(), 0);
}

// Nobody reports the end here, so the robot can come within AwaitRobot's limit only because the
// rotation's patience runs out.
TEST_F(Factory, ARobotComesAtLastThoughTheShowOfTheLastNeverEnds) {
  KillRobot();
  AwaitRobot();
}

}  // namespace
