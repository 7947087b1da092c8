#include "engine/core/Clock.h"
#include "engine/scene/GameObject.h"
#include "engine/scene/Scene.h"
#include "localserver/room/play/Sea.h"
#include "localserver/room/play/StandIn.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/schedule/ZQ_FishTollGate.h"
#include "testing/InRoom.h"

namespace {

using localserver::Sea;
using testing::IsEmpty;
using Places = std::map<std::tuple<int, int, int>, Vec2>;  // by type, main id and sub id

constexpr Vec2 kHalfScreen{8.9f, 5};
// A late joiner loads three kinds of fish a step, so its last fish start some steps behind.
constexpr float kSamePlace = 0.7f;

// A process holds one client. But every new table has the same fish, so two visits stand for two players.
class SameFish : public BeforeRoom {
 protected:
  SameFish() { EnterLobby(); }

  // Stand-ins keep it open, and only sit there.
  void OpenTable(int standIns, int frame) {
    localserver::Room& room = *server.FindRoom(ROOM_CHUJI);
    for (int i = 0; i < standIns; ++i) {
      localserver::Account& account = server.NewUser(fmt::format("standin{}", ++names_)).account;
      company_.push_back(&localserver::StandIn::Seat(room, account));
    }
    SkipTo(frame);
  }
  void CloseTable() {
    LeaveRoom();
    // The exchange empties the list at once, so TheSea() has nothing to work on until the next
    // OpenTable.
    for (localserver::Player* player : std::exchange(company_, {})) player->table->Unseat(*player);
    RunSeconds(0.1);
  }

  Sea& TheSea() { return company_.front()->table->Get<Sea>(); }
  // Ticks the sea directly while the client stands still. A sea already at or past the frame is
  // left as it is.
  void SkipTo(int frame) {
    while (TheSea().Frame() < frame) TheSea().Tick();
  }
  // Runs client and sea together, so the client sees what happens on the way.
  void PlayTo(int frame) {
    ASSERT_TRUE(RunUntil([&] { return TheSea().Frame() == frame; }, 90));
  }

  // Both pick fish by their ids alone, and split formations.
  void FreezeSome(int seconds) {
    for (Sea::Fish* fish : Pick(0)) TheSea().Freeze(*fish, seconds);
  }
  void KillSome() {
    for (Sea::Fish* fish : Pick(1)) {
      // The name is copied first, because SendFish still needs it after the fish has been removed.
      const UdpShotDeadFishInfoDef name = fish->Name();
      TheSea().Remove(*fish);
      company_.front()->table->SendFish(6, UdpShotNetReqDef{.cFishNum = 1, .usBetValue = 10}, name);
    }
  }

  // As the near side sees them.
  static Places PlacesAt(int frame) {
    // Waits for the exact frame, not for a later one, because the index starts over with a new
    // tollgate: the stall test opens at 4650 and then waits for 1000.
    EXPECT_TRUE(RunUntil([&] { return ZQ_FishTollGate::m_instance()->GetNowTollGateFrameIndex() == frame; }, 90));
    Places places;
    for (const Ref<IFishEntity>& fish : Driver().GetFishs()) {
      const FishEntityData who = fish->GetFishEntityData();
      const Vec3 at = fish->GetRootNode()->LocalPosition();
      // The far side sees the table turned round, so its coordinates are negated to match those of
      // the near side.
      places[{who.FishID, who.MainID, who.SubID}] = Vec2(at.x, at.z) * (Me().IsNeedAdjustPos() ? -1.f : 1.f);
    }
    return places;
  }

  // Compares in both directions, so a fish missing from either side is found: it counts as
  // infinitely far apart. A fish visible in both visits is counted twice in the total, which
  // guards against passing on a nearly empty screen.
  static void ExpectSame(const Places& one, const Places& other) {
    std::vector<std::string> differences;
    int shown = 0;
    for (const auto& [mine, theirs] : {std::tie(one, other), std::tie(other, one)}) {
      for (const auto& [who, place] : mine) {
        if (std::abs(place.x) > kHalfScreen.x || std::abs(place.y) > kHalfScreen.y) continue;
        ++shown;
        const float apart = theirs.contains(who) ? glm::distance(place, theirs.at(who)) : INFINITY;
        if (apart > kSamePlace) differences.push_back(fmt::format("{}: {:.2f}", testing::PrintToString(who), apart));
      }
    }
    EXPECT_GT(shown, 30);
    EXPECT_THAT(differences, IsEmpty());
  }

 private:
  // Chooses by the remainder of the sub id, or of the main id when the sub id is 0. Main id 7 with
  // sub id 0 gives 1 and is killed; sub id 3 gives 0 and is frozen. The two groups never overlap.
  std::vector<Sea::Fish*> Pick(int third) {
    std::vector<UdpShotDeadFishInfoDef> names;
    for (const Sea::Fish* fish : TheSea().Living()) {
      if ((fish->subId == 0 ? fish->mainId : fish->subId) % 3 == third) names.push_back(fish->Name());
    }
    return TheSea().Find(names);
  }

  std::vector<localserver::Player*> company_;
  int names_ = 0;
};

struct Arrival {
  const char* name;
  int frame;
  int company;  // of two, the player sits on the far side
};

class LateJoiner : public SameFish, public testing::WithParamInterface<Arrival> {};

TEST_P(LateJoiner, HasTheFishOfOneWhoSawThemComeAndDieAndFreeze) {
  const int arrival = GetParam().frame;
  // The same events at the same frames for both visits; only the way of passing time differs. For
  // an arrival at 1500, fish die at 1440 and freeze at 1450, and places are compared at 1620 and
  // 1700.
  const auto live = [&](const std::function<void(int)>& passTo) {
    passTo(arrival - 60);
    KillSome();
    passTo(arrival - 50);
    FreezeSome(9);
    passTo(arrival);
  };
  const int whileFrozen = arrival + 120, afterTheThaw = arrival + 200;

  // The first visit starts 300 frames early, so the client is present for the deaths and the
  // freeze.
  OpenTable(1, arrival - 300);
  EnterRoom();
  live([&](int frame) { PlayTo(frame); });
  const Places frozen = PlacesAt(whileFrozen), thawed = PlacesAt(afterTheThaw);
  CloseTable();

  OpenTable(GetParam().company, 0);
  // The second visit has all this happen before the client enters.
  live([&](int frame) { SkipTo(frame); });
  EnterRoom();
  ASSERT_EQ(Me().m_iDisplayPos, GetParam().company);
  ExpectSame(frozen, PlacesAt(whileFrozen));
  EXPECT_TRUE(std::ranges::none_of(Driver().GetFishs(), [](const Ref<IFishEntity>& fish) {
    return fish.As<ZQ_FishBase>()->m_bFreeze && fish.As<ZQ_FishBase>()->GetCollision().empty();
  })) << "a frozen fish can't be hit";
  ExpectSame(thawed, PlacesAt(afterTheThaw));
}

INSTANTIATE_TEST_SUITE_P(SameFish, LateJoiner,
                         testing::Values(Arrival{"AmongShoals", 1500, 1}, Arrival{"AmongShoalsFarSide", 1500, 2},
                                         Arrival{"InAParade", 2700, 1}, Arrival{"InAParadeFarSide", 2700, 2}),
                         [](const auto& row) { return row.param.name; });

TEST_F(SameFish, AStallOfAMinuteIsMadeUpForEvenAcrossATollGateChange) {
  constexpr int kBeforeTheChange = 4650, kAfterIt = 1000;
  OpenTable(1, kBeforeTheChange);
  EnterRoom();
  const Places unbroken = PlacesAt(kAfterIt);
  CloseTable();

  OpenTable(1, kBeforeTheChange);
  EnterRoom();
  // The clock jumps with no step run in between, so the client has to catch up within the short
  // run that follows.
  Clock::Advance(60);
  RunSeconds(0.2);
  EXPECT_NEAR(ZQ_FishTollGate::m_instance()->GetNowTollGateFrameIndex(), TheSea().Frame(), 40);
  ExpectSame(unbroken, PlacesAt(kAfterIt));
  EXPECT_TRUE(Scene::Find("bg_5_2(Clone)"));
}

}  // namespace
