#include "localserver/room/company/Company.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "localserver/room/company/LeisurelyHabits.h"
#include "room/fish/IFishEntity.h"
#include "testing/InRoom.h"

namespace {

using localserver::Company;
using localserver::LeisurelyHabits;
using localserver::Player;
using localserver::Room;
using localserver::Sea;
using localserver::StandIn;

std::vector<Player*> MembersAt(const localserver::Table& table) {
  std::vector<Player*> members = table.Players();
  std::erase_if(members, [](const Player* each) { return !each->StandsIn(); });
  return members;
}

class CompanyAtATable : public ServerTest {
 protected:
  CompanyAtATable() { Company::Invite(server, true); }

  // With an account of the ledger, and so a person.
  Player& Seat(const std::string& name) {
    localserver::Account& account = server.NewUser(name).account;
    StandIn::Seat(room, account).plays = false;
    return *server.FindPlayer(account.id);
  }
  static int MembersBeside(const Player& person) { return MembersAt(*person.table).size(); }

  Room& room = *server.FindRoom(ROOM_CHUJI);
};

TEST_F(CompanyAtATable, ComesAndGoesAndLeavesNothingBehind) {
  Player& ann = Seat("ann");
  ASSERT_TRUE(RunUntil([&] { return MembersBeside(ann) > 0; }, 25));
  std::set<std::string> names;
  for (int minute = 0; minute < 30; ++minute) {
    RunSeconds(60);
    EXPECT_FALSE(ann.table->IsFull());
    for (const Player* each : ann.table->Players()) names.insert(each->account.nickName);
  }
  EXPECT_GE(names.size(), 4);
  EXPECT_EQ(server.ledger.All().size(), 1) << "the company isn't in the ledger";

  ann.Leave();
  RunSeconds(2);
  EXPECT_EQ(room.PlayerCount(), 0);
}

TEST_F(CompanyAtATable, MakesRoomForEveryFriend) {
  const Player& ann = Seat("ann");
  ASSERT_TRUE(RunUntil([&] { return MembersBeside(ann) == 2; }, 300));
  EXPECT_EQ(Seat("bob").table, ann.table);
  EXPECT_EQ(MembersBeside(ann), 1);
  EXPECT_EQ(Seat("eve").table, ann.table);
  EXPECT_EQ(MembersBeside(ann), 0);
  RunSeconds(300);
  EXPECT_EQ(MembersBeside(ann), 0);
}

class CompanyInRoom : public InRoom {
 protected:
  localserver::Player& AwaitMember() {
    Company::Invite(server, true);
    const localserver::Table& table = *MeOnServer().table;
    if (!RunUntil([&] { return !MembersAt(table).empty(); }, 25)) throw std::runtime_error("nobody comes");
    return *MembersAt(table).front();
  }
};

TEST_F(CompanyInRoom, HasWhatTheTableShows) {
  localserver::Player& member = AwaitMember();
  const int seat = member.seat;
  RunSeconds(90);
  member.Get<LeisurelyHabits>().Depart();
  ASSERT_TRUE(RunUntil([&] { return !member.Get<StandIn>().plays; }, 90)) << "it doesn't say goodbye";
  ExpectAgreement(member, 4);
  EXPECT_TRUE(RunUntil([&] { return !Table().PlayerAt(seat); }, 5));
}

TEST_F(CompanyInRoom, IsGoneWhenThePersonLeavesInTheMiddleOfItsShow) {
  constexpr int kWheelFish = 178;
  localserver::Player& member = AwaitMember();
  Kill(Spawn(kWheelFish), member);
  RunSeconds(2);
  LeaveRoom();
  EXPECT_EQ(server.FindRoom(ROOM_CHUJI)->PlayerCount(), 0);
  Company::Invite(server, false);
  EnterRoom();
  RunSeconds(2);
  for (int seat = 0; seat < 4; ++seat) EXPECT_EQ(bool(Table().PlayerAt(seat)), seat == MeOnServer().seat);
  ExpectAgreement();
}

// The server reckons from the tracks what a client draws, whatever the camera.
class PlacesOfFish : public BeforeRoom, public testing::WithParamInterface<int> {
 protected:
  PlacesOfFish() {
    user.account.gunBet = 2000;
    user.account.gold = user.account.energy = 1'000'000;
  }
};

TEST_P(PlacesOfFish, AreThoseOnTheScreen) {
  constexpr float kPixelsAUnit = 72, kSamePlace = 1.2f;
  constexpr Vec2 kInView{8, 4};
  EnterRoom(GetParam());
  RunSeconds(10);
  const Sea& sea = MeOnServer().table->Get<Sea>();
  int inView = 0;
  std::string strays;
  for (const Sea::Fish* fish : sea.Seen()) {
    const Vec2 place = sea.PlaceOf(*fish);
    if (std::abs(place.x) > kInView.x || std::abs(place.y) > kInView.y) continue;
    ++inView;
    for (IFishEntity* drawn : Driver().GetFishs()) {
      const FishEntityData data = drawn->GetFishEntityData();
      if (data.MainID != fish->mainId || data.SubID != fish->subId) continue;
      const Vec3 pixel = Driver().m_fishCamera->WorldToScreenPoint(drawn->GetRootNode()->Position());
      const Vec2 seen = (Vec2(pixel) - Vec2(Screen::Width(), Screen::Height()) / 2.f) / kPixelsAUnit;
      if (glm::distance(seen, place) <= kSamePlace) continue;
      strays += fmt::format("{} is at {:.1f}, {:.1f}, and not at {:.1f}, {:.1f}\n", data.FishID, seen.x, seen.y,
                            place.x, place.y);
    }
  }
  EXPECT_GT(inView, 3);
  EXPECT_EQ(strays, "");
}

INSTANTIATE_TEST_SUITE_P(Rooms, PlacesOfFish,
                         testing::Values(ROOM_CHUJI, ROOM_PLANE, ROOM_FOREST, ROOM_RUIN_PALACE, ROOM_RONGYAN,
                                         ROOM_PARTY, ROOM_MACHINE));

}  // namespace
