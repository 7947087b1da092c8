/*
 * Plays the tutorial in simulated time and checks that it leaves no step behind when the room is
 * left, brings up no alert at a low frame rate, and ends when step 6 is stored. These three tests
 * enter through BeginAt; the last one enters a room without it and tries a mask by itself.
 */
#include "room/tutorial/Tutorial.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UITexture.h"
#include "room/tutorial/Line_NewerGuide.h"
#include "room/tutorial/NewerGuideSteps.h"
#include "room/tutorial/Step_Mask.h"
#include "testing/InRoom.h"

namespace {

using namespace Kelvaro::Common::GuidanceSystem;

class Tutorial : public BeforeRoom {
 protected:
  // The step and the flag are set before the room is entered, so that they are there when it
  // starts.
  void BeginAt(int storedStep) {
    EnterLobby();
    tutorial::StoreStep(storedStep);
    ZQ_GlobalData::s_bNeedNewerGuide = true;
    BeginToEnterRoom(ROOM_XINSHOU);
  }
};

TEST_F(Tutorial, ARoomThatIsLeftEarlyTakesItsStepsAlong) {
  BeginAt(1);
  ASSERT_TRUE(RunUntil([] { return !Line_NewerGuide::sActOnFishHit.Empty() || Shows("root/Content_Label"); }, 60));
  ZQ_GlobalData::s_bNeedNewerGuide = false;
  tutorial::StoreStep(ZQ_GlobalData::s_iNewerGuidLastStep);  // or the lobby would lead back there
  Scene::Load("ZQ_Lobby");
  ASSERT_TRUE(RunUntil(LobbyTakesInput, 30));
  // Gives a step that still waits five more seconds to show itself before the checks.
  RunSeconds(5);
  EXPECT_TRUE(Line_NewerGuide::sActOnFishHit.Empty());
  EXPECT_FALSE(GuidanceHost::current);
}

TEST_F(Tutorial, ASlowMachineIsNotAskedAboutItsQualityMeanwhile) {
  BeginAt(1);
  ASSERT_TRUE(RunUntil([] { return Shows("root/Content_Label"); }, 60));
  // At most 250 frames of 0.1 s, which is 25 s at ten frames a second. The first alert ends the
  // loop early.
  for (int frame = 0; frame < 250 && AlertText().empty(); ++frame) Frame::RunSimulated(0.1);
  EXPECT_EQ(AlertText(), "");
}

TEST_F(Tutorial, OneThatIsFinishedLeadsStraightToTheRealRoomAndEnds) {
  BeginAt(6);
  EXPECT_TRUE(
      RunUntil([] { return !ZQ_GlobalData::s_bNeedNewerGuide && Me().m_iUserID > 0 && Me().getMoney() > 0; }, 60));
  EXPECT_TRUE(ZQ_GlobalData::g_bIsLeaveNewerGuide);
}

TEST_F(Tutorial, OnlyTheControlInTheGapCanBePressed) {
  EnterRoom();
  int presses = 0;
  const Ref<Step_Mask> mask = Step_Mask::Init({}, [&] { ++presses; });
  mask->SetRect({100, 50, 92.7f, 92.7f}, false);
  // The fraction is cut off, not rounded: 92.7 becomes 92.
  EXPECT_EQ(mask->clickRectTex->Size(), glm::ivec2(92, 92));
  mask->Show();
  RunSeconds(1);
  PressOver("arrowControl");
  EXPECT_EQ(presses, 0);
  Press("ClickBtn_Tex");
  Press("ClickBtn_Tex");
  EXPECT_EQ(presses, 1);
}

}  // namespace
