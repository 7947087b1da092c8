/*
 * Checks the places of the lamps, the lit pattern after one and two steps, and the stop on hiding.
 */
#include "ui/widgets/UILightSpot.h"

#include "testing/EngineTest.h"

TEST_F(EngineTest, TheLightsRoundAFrameRunUntilItIsHidden) {
  const Ref<GameObject> frame = GameObject::Create("frame");
  const Ref<GameObject> model = GameObject::Create("light", frame);
  for (const char* picture : {"Sprite (1)", "Sprite"}) GameObject::Create(picture, model);
  const Ref<UILightSpot> lights = frame->Add<UILightSpot>();
  lights->isTest = true;
  const auto firstLamps = [&] {
    std::string text;
    for (int i = 0; i < 6; ++i) text += lights->m_lisLightObj.at(i)->ActiveSelf() ? '*' : '.';
    return text;
  };

  RunSeconds(0.3);
  EXPECT_EQ(firstLamps(), "*..*..");
  RunSeconds(0.6);
  EXPECT_EQ(firstLamps(), ".*..*.");
  // The 15th lamp comes right after the top row: 455.01 + 2 = 457.01.
  EXPECT_NEAR(frame->Find("light_15")->LocalPosition().x, 457.01, 0.01);
  EXPECT_LT(glm::distance(frame->Find("light_30")->LocalPosition(), Vec3(-454, -43, 0)), 0.01);

  frame->SetActive(false);
  // The step due within this second finds the frame hidden and cancels the timer, so showing the
  // frame again leaves the pattern as it was.
  RunSeconds(1);
  frame->SetActive(true);
  RunSeconds(1);
  EXPECT_EQ(firstLamps(), ".*..*.");
}
