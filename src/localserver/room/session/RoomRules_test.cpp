/*
 * Drives a test server through the messages of a guest and checks what the rules of a room decide:
 * who gets in, what a shot costs, where a win goes and what the features hear. Fire sends a shot
 * and NetATurtle turns it into a kill, so the second needs the first to have set the shot's id.
 * Rules and hooks stay registered for the whole process, so tests alter the registered row in
 * place or switch the probe on.
 */
#include "localserver/room/session/RoomRules.h"

#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/rules/Limits.h"
#include "data/tables/TbFishBaseConfig.h"
#include "localserver/room/play/Catch.h"
#include "localserver/room/play/StandIn.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/SessionRecords.h"
#include "net/records/room/ShotRecords.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr int kBet = 10;
constexpr int kLevel = 2;
constexpr int kTurtle = 41;  // with a score of 20

// What the hooks below do. Rules and hooks are registered for all tests, so these act only where one asks for it.
struct Probe {
  bool listens = false;
  std::vector<std::string> heard;
} probe;

const RoomHooks kHooks({
    .shotFired =
        [](Player&, const Shot& shot) {
          if (probe.listens) probe.heard.push_back(fmt::format("shot {}x{}", shot.level, shot.bet));
        },
    .closingCatch =
        [](Player&, Catch& caught) {
          // Extra gold is given per unit of bet: 5 at a bet of 10 is paid as 50. at(0) throws if a
          // catch without victims ever gets here.
          if (probe.listens) caught.victims.at(0).drop.sExtraGoldNum = 5;
        },
    .fishKilled =
        [](Player&, const Kill& kill) {
          if (probe.listens) probe.heard.push_back(fmt::format("kill {}: {}x{}", kill.fishType, kill.points, kill.bet));
        },
});

class RoomsOfTheServer : public ServerTest {
 protected:
  // Lets the room that has fish go by other rules, for this test's process.
  static RoomRules::Row& OwnRules() {
    // Registered by the first call, so a test that doesn't ask for its own rules leaves the room
    // as it is.
    static const RoomRules kRules({.rooms = {ROOM_CHUJI}});
    return const_cast<RoomRules::Row&>(RoomRules::Of(ROOM_CHUJI));
  }

  void Fire(int type) {
    // The id is raised before the shot goes out, and NetATurtle then names the same id.
    UdpNewShotReqDef shot = ShotOf(++shotId, kBet);
    shot.cShotLevel = kLevel;
    ann.player.Get<Gunner>().StartStatus(ZQ_GameGlobalParam::GUNBASE_VIOLENT_ONE_STATUS, 1, kLevel);
    // A pet's shot travels in the record of a shot's answer and a gun's in that of a request,
    // hence the two forms.
    type == FishMsg::UDP_PET_SHOT_MSG ? ann.fish.Send(type, UdpShotResDef::Of(shot)) : ann.fish.Send(type, shot);
    RunFrames(2);
  }
  void NetATurtle(int type) {
    const Sea::Fish& turtle = *ann.player.table->Get<Sea>().Spawn({.type = kTurtle, .track = 1});
    // The tests expect exact payouts, so this kill mustn't be left to chance.
    ann.player.Get<Gunner>().doomed[kTurtle] = Luck::Any;
    ann.fish.Send(type, UdpShotNetReqDef{.cShotID = shotId, .usCheckID = ShotCheckValue(shotId)}, turtle.Name());
    RunFrames(2);
  }
  bool WasRefused() { return ann.fish.TakeBytes(FishMsg::UDP_SHOT_FALI_NOTICE_MSG).has_value(); }

  Guest ann{server, "ann"};
  // Copied from the guest's account, so it must be declared after her. Tests measure gains and
  // losses against it.
  const int64_t gold = ann.account.gold;
  uint16_t shotId = 0;
};

TEST_F(RoomsOfTheServer, ARoomRefusesWhoeverItsBetOrItsRulesKeepOut) {
  const auto resultFor = [&](const std::string& name, int gunBet) {
    const TestServer::User user = server.NewUser(name);
    // The bet has to be set before the link is made, since the room judges the account while the
    // frames run.
    user.account.gunBet = gunBet;
    TestLink link(ann.player.room, user);
    RunFrames(2);
    return link.Take<AuthenResBaseDef>(FactoryMessage::AUTHEN_RES_MSG).cResult;
  };
  const int least = ZQ_RoomProfiles::GetMinGunBet(ROOM_CHUJI);
  // The limit includes its own value: one below the least bet is refused, the least bet itself is
  // admitted.
  EXPECT_NE(resultFor("bob", least - 1), 0);
  EXPECT_EQ(resultFor("cat", least), 0);
  // The bet is high enough here, so the refusal can come from the new rule alone.
  OwnRules().admits = [](const Account& account) { return account.name != "dan"; };
  EXPECT_NE(resultFor("dan", least), 0);
}

TEST_F(RoomsOfTheServer, TheRichAndThoseWhoHaveOutgrownARoomStayOut) {
  EXPECT_FALSE(MayEnter(ann.account, ROOM_XINSHOU));
  EXPECT_TRUE(MayEnter(ann.account, ROOM_GAOJI));
  // One gold above the limit is enough to shut the room that was open a line earlier.
  ann.account.gold = rules::kMostGoldInARoom + 1;
  EXPECT_FALSE(MayEnter(ann.account, ROOM_GAOJI));
}

TEST_F(RoomsOfTheServer, RelatedFishDieAllTogetherOrNotAtAllAndReturnTheUsualShare) {
  constexpr int kNets = 3000;
  int points = 0;
  for (int net = 0; net < kNets; ++net) {
    Sea& sea = ann.player.table->Get<Sea>();
    Catch caught = Catch::OfBullet(ann.player, kBet);
    caught.Haul({sea.Spawn({.type = 239, .track = 1}), sea.Spawn({.type = 241, .track = 1})}, 7);
    // Two victims or none will do; a single one would mean that the pair was drawn fish by fish.
    ASSERT_NE(caught.victims.size(), 1u);
    points += caught.Points();
  }
  // 3000 nets for 7 points each make 21000, of which the share kReturn should come back. The
  // tolerance of 6% is 1260 points either way.
  EXPECT_NEAR(points, Catch::kReturn * 7 * kNets, 0.06 * 7 * kNets);
}

TEST_F(RoomsOfTheServer, ARoomTakesShotsAndPaysInItsOwnCurrencyOnly) {
  ann.account.energy = 100;
  Fire(FishMsg::UDP_PET_SHOT_MSG);
  EXPECT_TRUE(WasRefused());
  // Before this the room plays for gold, the default, and refuses the pet's shot although 100
  // energy would cover it. Afterwards it is the gun's shot that has the wrong currency.
  OwnRules().currency = kEnergy;
  Fire(FishMsg::UDP_NEW_SHOT_REQ_MSG);
  EXPECT_TRUE(WasRefused());

  Fire(FishMsg::UDP_PET_SHOT_MSG);
  NetATurtle(FishMsg::UDP_PET_SHOT_NET_MSG);
  EXPECT_EQ(ann.fish.Take<UdpShotNetReqDef>(FishMsg::UDP_PET_SHOT_NET_MSG).cFishNum, 1);
  // The shot costs its level times the bet, 2 * 10, but the win is the score times the bet alone,
  // 20 * 10: 100 - 20 + 200 = 280.
  EXPECT_EQ(ann.account.energy, 100 - 2 * kBet + 20 * kBet);
  EXPECT_EQ(ann.account.gold, gold);
}

TEST_F(RoomsOfTheServer, FreeShotsComeFromAnAllowanceAndTheirWinsGoElsewhere) {
  // The rules hold plain function pointers, which a lambda with captures can't become, so the
  // counters are static.
  static int allowance = 1;
  static int64_t points = 0;
  // The first shot sees 1 and passes, the second sees 0 and is refused.
  OwnRules().takeFreeShot = [](Player&) { return allowance-- > 0; };
  OwnRules().takeWin = [](Player&, int64_t amount) { points += amount; };
  Fire(FishMsg::UDP_NEW_SHOT_REQ_MSG);
  NetATurtle(FishMsg::UDP_SHOT_NET_REQ_MSG);
  EXPECT_FALSE(WasRefused());
  Fire(FishMsg::UDP_NEW_SHOT_REQ_MSG);
  EXPECT_TRUE(WasRefused());
  EXPECT_EQ(points, 20 * kBet);
  EXPECT_EQ(ann.account.gold, gold);
}

TEST_F(RoomsOfTheServer, FeaturesHearOfShotsAndKillsAndWhatTheyAddIsPaid) {
  probe.listens = true;
  Fire(FishMsg::UDP_NEW_SHOT_REQ_MSG);
  NetATurtle(FishMsg::UDP_SHOT_NET_REQ_MSG);
  EXPECT_THAT(probe.heard, ElementsAre("shot 2x10", "kill 41: 20x10"));
  // The shot takes 20, the turtle brings 200 and the extra 50, so the gold ends 230 higher. The
  // kill was heard with its 20 points, without the extra.
  EXPECT_EQ(ann.account.gold, gold - 2 * kBet + (20 + 5) * kBet);
}

TEST_F(RoomsOfTheServer, AShotInFlightStaysBehindWhenItsPlayerChangesTheTable) {
  Fire(FishMsg::UDP_NEW_SHOT_REQ_MSG);
  // Sitting down elsewhere unseats the player first, and that retires the states of the old seat.
  ann.main.Send(FactoryMessage::SITDOWN_REQ_MSG, SitDownReqDef{.iTableNum = 2});
  RunFrames(2);
  EXPECT_FALSE(ann.player.Get<Gunner>().HasShotsInFlight());
}

TEST_F(RoomsOfTheServer, AStateThatFailsOrSeatsOthersStopsNoOtherState) {
  struct Failing : State {
    void Tick() override { throw std::runtime_error("out of order"); }
  };
  struct Host : State {
    std::function<void()> act;
    void Tick() override { act(); }
  };
  ann.player.Get<Failing>();
  ann.player.Get<Host>().act = [&] {
    for (const char* name : {"bob", "cat", "dan"}) StandIn::Seat(ann.player.room, server.NewUser(name).account);
  };
  // Ticked once by hand, as a state that throws on each tick would leave more than the one error
  // expected below.
  ann.player.room.Tick();
  EXPECT_TRUE(ann.player.table->IsFull());
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("out of order")));
}

}  // namespace
