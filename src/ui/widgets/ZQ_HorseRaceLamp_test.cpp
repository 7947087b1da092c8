/*
 * Checks that the light runs along complete pairs and that hiding the ring ends the timer.
 */
#include "ui/widgets/ZQ_HorseRaceLamp.h"

#include "testing/EngineTest.h"

namespace {

using RaceLamp = EngineTest;

TEST_F(RaceLamp, LightRunsAlongTheWholePairs) {
  const Ref<GameObject> ring = GameObject::Create("ring");
  for (int i = 0; i < 9; ++i) {
    GameObject::Create("light_spr" + std::to_string(i), ring);
    // Without its dark half, pair 7 ends the search, so pair 8 is not reached and seven lamps
    // remain.
    if (i != 7) GameObject::Create("light_dark_spr" + std::to_string(i), ring);
  }
  const Ref<ZQ_HorseRaceLamp> lamp = ring->Add<ZQ_HorseRaceLamp>();
  const auto pattern = [&](const std::vector<Ref<GameObject>>& objects, bool active) {
    std::string text;
    for (const auto& object : objects) text += object->ActiveSelf() == active ? '*' : '.';
    return text;
  };

  RunSeconds(0.2);
  for (const char* lit : {"*..*..*", ".*..*..", "..*..*.", "*..*..*"}) {
    EXPECT_EQ(pattern(lamp->m_lisLightObj, true), lit);
    // A star here is a dark picture that is hidden, so the same text shows that the two pictures
    // of a lamp swap.
    EXPECT_EQ(pattern(lamp->m_lisDarkObj, false), lit);
    RunSeconds(0.3);
  }
  ring->SetActive(false);
  // Longer than one step of 0.3 seconds, so a step comes due and cancels the timer.
  RunSeconds(0.4);
  EXPECT_FALSE(lamp->IsPending(&ZQ_HorseRaceLamp::RaceLamp));
}

}  // namespace
