#include "localserver/room/play/Sea.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "room/fish/IFishEntity.h"
#include "testing/InRoom.h"

namespace {

using localserver::Sea;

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
