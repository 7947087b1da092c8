/*
 * Runs the show with three places and then with none, checking when the callbacks come and that
 * the effect removes itself.
 */
#include "room/shows/Zq_AnimErLangDogAppear.h"

#include "engine/scene/GameObject.h"
#include "testing/EngineTest.h"

namespace {

using HeavenlyDog = EngineTest;

TEST_F(HeavenlyDog, ThrowsALightToEachPlaceAndGoes) {
  const Ref<GameObject> parent = GameObject::Create("table");
  std::vector<int> arrivals;
  const auto arrive = [&](int number) { arrivals.push_back(number); };
  const std::vector<Vec3> places{{3, 0, 1}, {-3, 0, 1}, {0, 0, -2}};
  ASSERT_TRUE(Zq_AnimErLangDogAppear::InstantiateAnim(*parent, places, arrive));
  // The flight takes 0.6 seconds: nothing has landed after 0.5, everything after 0.8.
  RunSeconds(0.5);
  EXPECT_TRUE(arrivals.empty());
  RunSeconds(0.3);
  EXPECT_THAT(arrivals, testing::ElementsAre(0, 1, 2));
  RunSeconds(3);
  EXPECT_TRUE(parent->Children().empty());

  // With no places the effect still goes, after 1.5 seconds, and calls nobody.
  ASSERT_TRUE(Zq_AnimErLangDogAppear::InstantiateAnim(*parent, {}, arrive));
  RunSeconds(2);
  EXPECT_TRUE(parent->Children().empty());
  EXPECT_EQ(arrivals.size(), 3u);
}

}  // namespace
