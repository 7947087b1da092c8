/*
 * Tests the company from two sides: on the server alone, where persons are seated directly, and
 * with a client whose picture of the table must agree with the server's. Both fixtures have to
 * invite the company first, because simulated runs start without it. The time limits in the tests
 * follow from the waits in `Company` and from how long its members stay.
 */
#include "localserver/room/company/Company.h"

#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/bosses/FishRules.h"
#include "localserver/room/company/LeisurelyHabits.h"
#include "testing/InRoom.h"

namespace {

using localserver::Bosses;
using localserver::Company;
using localserver::FishRules;
using localserver::LeisurelyHabits;
using localserver::Player;
using localserver::Sea;
using localserver::StandIn;

std::vector<Player*> MembersAt(const localserver::Table& table) {
  std::vector<Player*> members = table.Players();
  std::erase_if(members, [](const Player* each) { return !each->IsCompany(); });
  return members;
}

class CompanyAtATable : public ServerTest {
 protected:
  CompanyAtATable() { Company::Invite(server, true); }

  // With an account of the ledger, and so a person.
  Player& Seat(const std::string& name, int roomType = ROOM_CHUJI) {
    return StandIn::Seat(*server.FindRoom(roomType), server.NewUser(name).account);
  }
  static int MembersBeside(const Player& person) { return MembersAt(*person.table).size(); }
};

TEST_F(CompanyAtATable, ComesAndGoesAndLeavesNothingBehind) {
  Player& ann = Seat("ann");
  // The first wait is at most 17 seconds.
  ASSERT_TRUE(RunUntil([&] { return MembersBeside(ann) > 0; }, 25));
  std::set<std::string> names;
  std::set<int> seats;
  // A member stays 4 to 13 minutes, so half an hour sees several come and go.
  for (int minute = 0; minute < 30; ++minute) {
    RunSeconds(60);
    EXPECT_FALSE(ann.table->IsFull());
    for (const Player* each : ann.table->Players()) {
      names.insert(each->account.nickName);
      seats.insert(each->seat);
    }
  }
  // Ann is among them, so at least three different companions have come.
  EXPECT_GE(names.size(), 4);
  EXPECT_EQ(seats.size(), 4) << "it doesn't always take the same seat";
  EXPECT_EQ(server.ledger.All().size(), 1) << "the company isn't in the ledger";

  ann.Leave();
  // The company notices at its next full second that no person is left.
  RunSeconds(2);
  EXPECT_EQ(server.FindRoom(ROOM_CHUJI)->PlayerCount(), 0);
}

// Every net kills, and there is nothing else to fire at.
TEST_F(CompanyAtATable, LeavesWhatAPersonHasPaidForOrAwaits) {
  // The first great win is due after 479 seconds at the latest. After 490 the countdown can't be
  // what holds the members back from the whale.
  constexpr int kMoltenWhale = 1031, kSecondsToAGreatWin = 490, kSecondsInTheDistance = 48, kSoon = 8;
  const Player& ann = Seat("ann", ROOM_RONGYAN);
  Sea& sea = ann.table->Get<Sea>();
  // Clears the sea of other fish before each second, so that the members have nearly nothing else
  // to aim at.
  const auto pass = [&](int seconds, const std::function<bool(const Sea::Fish&)>& mayStay) {
    for (int second = 0; second < seconds; ++second) {
      for (const Sea::Fish* fish : sea.Living()) {
        if (!mayStay(*fish)) sea.Remove(*fish);
      }
      RunSeconds(1);
    }
  };
  // Fish with rules of their own are removed, lest a member spend the great win on one of them too
  // early.
  pass(kSecondsToAGreatWin, [](const Sea::Fish& fish) { return !FishRules::All().contains(fish.type); });
  ASSERT_GT(MembersBeside(ann), 0);

  server.chance.Of("kills").ForceAlways(1);
  ASSERT_GT(sea.ReleaseAwardFish(), 0);
  ASSERT_TRUE(ann.table->Get<Bosses>().Send(kMoltenWhale));
  const auto isTheirs = [](const Sea::Fish& fish) {
    return fish.origin == Sea::Origin::Gourd || fish.type == kMoltenWhale;
  };
  pass(kSoon, isTheirs);
  // The award fish and the whale, both untouched although any hit would kill.
  EXPECT_EQ(std::ranges::count_if(sea.Living(), [&](const Sea::Fish* fish) { return isTheirs(*fish); }), 2);
  pass(kSecondsInTheDistance - kSoon, isTheirs);
  const auto whaleLives = [&] { return std::ranges::count(sea.Living(), kMoltenWhale, &Sea::Fish::type) > 0; };
  EXPECT_TRUE(whaleLives());
  pass(25, isTheirs);
  EXPECT_FALSE(whaleLives()) << "it may be caught once it has arrived";
}

TEST_F(CompanyAtATable, MakesRoomForEveryFriend) {
  const Player& ann = Seat("ann");
  // The second companion comes at most 199 seconds after the first, who stays for at least 240, so
  // the two do meet within this time.
  ASSERT_TRUE(RunUntil([&] { return MembersBeside(ann) == 2; }, 300));
  // Bob takes the fourth seat, and one companion must leave at once. Eve then does the same to the
  // other.
  EXPECT_EQ(Seat("bob").table, ann.table);
  EXPECT_EQ(MembersBeside(ann), 1);
  EXPECT_EQ(Seat("eve").table, ann.table);
  EXPECT_EQ(MembersBeside(ann), 0);
  // Longer than any wait for a newcomer: beside three persons nobody is seated.
  RunSeconds(300);
  EXPECT_EQ(MembersBeside(ann), 0);
}

class CompanyInRoom : public InRoom {
 protected:
  localserver::Player& AwaitMember() {
    Company::Invite(server, true);
    const localserver::Table& table = *MeOnServer().table;
    // Throws, since a fatal assertion can't be used in a function that returns a value.
    if (!RunUntil([&] { return !MembersAt(table).empty(); }, 25)) throw std::runtime_error("nobody comes");
    return *MembersAt(table).front();
  }
};

TEST_F(CompanyInRoom, HasWhatTheTableShows) {
  localserver::Player& member = AwaitMember();
  // Noted now, because the member is gone by the time its seat is checked.
  const int seat = member.seat;
  RunSeconds(90);
  member.Get<LeisurelyHabits>().Depart();
  ASSERT_TRUE(RunUntil([&] { return member.Get<StandIn>().IsIdle(); }, 90));
  // Compared during the five seconds of farewell, when its shots have ended but it still sits
  // there.
  ExpectAgreement(member, 4);
  EXPECT_TRUE(RunUntil([&] { return !Table().PlayerAt(seat); }, 5)) << "it plays on";
}

TEST_F(CompanyInRoom, IsGoneWhenThePersonLeavesInTheMiddleOfItsShow) {
  constexpr int kWheelFish = 178;
  localserver::Player& member = AwaitMember();
  Kill(Spawn(kWheelFish), member);
  RunSeconds(2);
  LeaveRoom();
  EXPECT_EQ(server.FindRoom(ROOM_CHUJI)->PlayerCount(), 0);
  // So that whoever is seen after the return can only be left over from before.
  Company::Invite(server, false);
  EnterRoom();
  RunSeconds(2);
  for (int seat = 0; seat < 4; ++seat) EXPECT_EQ(bool(Table().PlayerAt(seat)), seat == MeOnServer().seat);
  ExpectAgreement();
}

}  // namespace
