/*
 * Plays the boss banners in a test room and checks how long they stay up. The first test looks at
 * each banner of a table just before and just after its expected end, then lets kills follow
 * arrivals. The second restarts a running title and checks its timing, callback, emblem and
 * sounds.
 */
#include "room/hud/banners/BossBanners.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/audio/SoundRecorder.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/banners/ZQ_SpecialBossComePanel.h"
#include "testing/InRoom.h"

namespace {

using BossBanners = InRoom;

TEST_F(BossBanners, EachShowsForItsTime) {
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  EXPECT_FALSE(ui.BossMachineComingPanel());
  ZQ_GlobalData::m_serverRoomType = ROOM_MACHINE;
  const Ref<ZQ_BossMachineComingPanel> robot = ui.BossMachineComingPanel();
  ZQ_GlobalData::m_serverRoomType = ROOM_CHUJI;
  const Ref<ZQ_FireLordBossComingPanel> fireLord = ui.FireLordBossComingPanel();
  const struct {
    std::function<void()> show;
    const char* shown;
    double seconds;
  } cases[] = {
      {[&] { ui.BossComingPanel()->BossComing(); }, "ZQ_BossComingPanel/boss", 6.2},
      {[&] { fireLord->BossKill(), fireLord->ShowFishTideEffect(); }, "ZQ_FireLordBossComingPanel/bossKill", 2},
      {[&] { robot->BossComing(), robot->ShowFishTideEffect(); }, "BossComing", 2.7},
      {[&] { ui.BossCornucopiaComingPanel()->ShowAnim(); }, "ZQ_BossCornucopiaComingPanel", 3.5},
  };
  int number = 0;
  for (const auto& [show, shown, seconds] : cases) {
    show();
    RunSeconds(1);
    SavePicture(fmt::format("banner_{}", ++number));
    // One second has already run, so the checks fall 0.2 s before and 0.2 s after the expected
    // end: for 6.2 they come at 6.0 and 6.4.
    RunSeconds(seconds - 1.2);
    EXPECT_TRUE(Shows(shown)) << shown;
    RunSeconds(0.4);
    EXPECT_FALSE(Shows(shown)) << shown;
  }

  fireLord->BossComing();
  robot->BossComing();
  RunSeconds(2);
  robot->BossKill();
  RunSeconds(1.8);
  // The kill came at 2 s and 3.8 s have now passed, more than the 2.7 s after which the arrival
  // was due to end.
  EXPECT_TRUE(Shows("BossKill")) << "it ended with the arrival";
  RunSeconds(1);
  fireLord->BossKill();
  RunSeconds(1.8);
  EXPECT_TRUE(Shows("ZQ_FireLordBossComingPanel/bossKill")) << "it ended with the arrival";
}

TEST_F(BossBanners, ASecondTitleStartsAfreshAndOnlyItsCallbackRuns) {
  constexpr int kBombCrab = 1595;
  ZQ_SpecialBossComePanel& title = *ZQ_UIMediator::Instance()->SpecialBossComePanel();
  title.BossFishCome(1, {});
  EXPECT_FALSE(Shows("ZQ_SpecialBossComePanel"));

  std::string ran;
  title.BossFishCome(kBombCrab, [&] { ran += "first"; });
  RunSeconds(2);
  SavePicture("boss_title");
  const SoundRecorder ears;
  title.BossFishCome(kBombCrab, [&] { ran += "second"; });
  RunSeconds(2.8);
  // The first title was due to hide 1 s after the restart, so being up at 2.8 s and gone at 3.1 s
  // shows that the full 3 s began anew.
  EXPECT_TRUE(Shows("ZQ_SpecialBossComePanel"));
  RunSeconds(0.3);
  EXPECT_EQ(ran, "second");
  EXPECT_EQ(title.IconAnis->ChildCount(), 1);
  int stamps = 0;
  for (int number = 1; number <= 3; ++number) stamps += ears.Count(fmt::format("SpecialBossCom_0{}", number));
  EXPECT_EQ(stamps, 4);
}

}  // namespace
