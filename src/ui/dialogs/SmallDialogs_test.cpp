/*
 * Drives the sound settings and the two-choice dialog through simulated pointer input, and checks
 * what they show, change and store.
 */
#include "app/sound/SoundManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/Preferences.h"
#include "engine/widgets/UISprite.h"
#include "testing/UiTest.h"
#include "ui/dialogs/ZQ_CustomOptionPanel.h"
#include "ui/dialogs/ZQ_SoundsettingsPanel.h"

namespace {

using SmallDialogs = UiTest;

// The volumes are read from the sound manager before the confirm button is pressed, so the sliders
// have to act live; the preferences are checked only after it.
TEST_F(SmallDialogs, SlidersChangeTheVolumesAtOnceAndConfirmStoresThem) {
  ZQ_GlobalData::g_f2DEffVolum = 0.5f;
  ZQ_SoundsettingsPanel::GetInstance()->showPanel();
  RunFrames();
  EXPECT_EQ(Find("sound_btn")->LocalPosition().x, 205);
  EXPECT_EQ(Find<UISprite>("sound_bar")->Width(), 155);
  EXPECT_EQ(Find("music_btn")->LocalPosition().x, 300);
  SavePicture("sound_settings");

  // The button starts at 205, so thirty units to the left is 175, give or take one.
  Drag("sound_btn", {-30, 0}, 50);  // by steps of less than a unit, as in a large window
  EXPECT_NEAR(Find("sound_btn")->LocalPosition().x, 175, 1);
  Drag("sound_btn", {400, 0});
  EXPECT_FLOAT_EQ(SoundManager::GetInstance().EFFECT_VOLUME(), 0.88f);
  // A press and a release at one point, with no drag between them, have to set the music volume
  // too.
  for (const bool down : {true, false}) Input::FeedPointer({640, 436}, down);
  DeliverInput();
  EXPECT_FLOAT_EQ(SoundManager::GetInstance().MUSIC_VOLUME(), 0.272f);

  Press("confirm_btn");
  EXPECT_FALSE(Shows("ZQ_SoundsettingsPanel"));
  EXPECT_FLOAT_EQ(Preferences::GetFloat("effect_volume"), 0.88f);
  EXPECT_FLOAT_EQ(Preferences::GetFloat("music_volume"), 0.272f);
}

// The three rounds append "B", nothing and "A", which makes "BA".
TEST_F(SmallDialogs, AChoiceRunsItsOwnActionAndQuittingRunsNone) {
  std::string chosen;
  for (const char* button : {"customBtnB", "quit_btn", "customBtnA"}) {
    ZQ_CustomOptionPanel::Instance()->Display(
        "要用哪种方式领取奖励？", "存入背包", "立即使用", [&] { chosen += "A"; }, [&] { chosen += "B"; });
    RunSeconds(0.2);
    SavePicture("custom_option");
    Press(button);
    RunSeconds(0.2);
    EXPECT_FALSE(Shows("ZQ_CustomOptionPanel"));
  }
  EXPECT_EQ(chosen, "BA");
}

}  // namespace
