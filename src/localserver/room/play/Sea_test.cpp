/*
 * Checks on running tables that a new Sea begins at varied points well before the wave, and that
 * the places it reckons agree with what a client draws. For the latter a client enters a room, its
 * fish are projected through its own camera, and they are compared with PlaceOf by main and sub
 * id.
 */
#include "localserver/room/play/Sea.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "localserver/room/play/StandIn.h"
#include "room/fish/IFishEntity.h"
#include "testing/InRoom.h"

namespace {

using localserver::Sea;

class NewTable : public ServerTest {};

TEST_F(NewTable, BeginsSomewhereInTheRoomsRingLongBeforeTheNextWave) {
  constexpr int kTables = 10;
  server.chance.Of("beginnings").ForceAlways(std::nullopt);
  localserver::Account& ann = server.NewUser("ann").account;
  std::set<int> beginnings;
  for (int table = 0; table < kTables; ++table) {
    localserver::Player& player = localserver::StandIn::Seat(*server.FindRoom(ROOM_CHUJI), ann);
    const int framesLeft = player.table->Get<Sea>().FramesLeft();
    // The same span as `kLeastFramesToWave` in Sea.cpp; the two have to change together.
    EXPECT_GE(framesLeft, 170 * kRoomStepsASecond);
    beginnings.insert(framesLeft);
    player.Leave();
    RunSeconds(0.1);
  }
  // Tables may begin alike by chance, so six different values out of ten are enough.
  EXPECT_GT(beginnings.size(), kTables / 2);
}

// The server reckons from the tracks what a client draws, whatever the camera, and wherever the table began.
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
  constexpr int kLastTollgate = 2, kLateFrame = 1300;
  // In the order in which Begin draws them: first the tollgate, then the frame.
  server.chance.Of("beginnings").Force({kLastTollgate, kLateFrame});
  EnterRoom(GetParam());
  RunSeconds(10);
  std::map<std::pair<int, int>, Vec2> drawn;
  for (IFishEntity* fish : Driver().GetFishs()) {
    const FishEntityData data = fish->GetFishEntityData();
    const Vec3 pixel = Driver().m_fishCamera->WorldToScreenPoint(fish->GetRootNode()->Position());
    // Counted from the middle of the screen in the units of OnScreen, ten of which make 720 pixels
    // of height.
    drawn[{data.MainID, data.SubID}] = (Vec2(pixel) - Vec2(Screen::Width(), Screen::Height()) / 2.f) / kPixelsAUnit;
  }
  const Sea& sea = MeOnServer().table->Get<Sea>();
  int inView = 0;
  std::string strays;
  for (const Sea::Fish* fish : sea.Seen()) {
    const Vec2 place = sea.PlaceOf(*fish);
    if (std::abs(place.x) > kInView.x || std::abs(place.y) > kInView.y) continue;
    ++inView;
    const auto found = drawn.find({fish->mainId, fish->subId});
    // A fish that isn't drawn is put infinitely far off, so it fails the distance test and is
    // listed as a stray.
    const Vec2 seen = found == drawn.end() ? Vec2(INFINITY) : found->second;
    if (glm::distance(seen, place) <= kSamePlace) continue;
    strays += fmt::format("{} is at {:.1f}, {:.1f}, and not at {:.1f}, {:.1f}\n", fish->type, seen.x, seen.y, place.x,
                          place.y);
  }
  // With no fish to compare, an empty list of strays would prove nothing.
  EXPECT_GT(inView, 20);
  EXPECT_EQ(strays, "");
}

INSTANTIATE_TEST_SUITE_P(Rooms, PlacesOfFish,
                         testing::Values(ROOM_CHUJI, ROOM_PLANE, ROOM_FOREST, ROOM_RUIN_PALACE, ROOM_RONGYAN,
                                         ROOM_PARTY, ROOM_MACHINE));

}  // namespace
