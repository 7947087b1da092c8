/*
 * Tests of what the table shows and sounds when cards are played and when a game ends. They feed
 * made-up plays, messages and careers to the table, let its clock run for set times, and read back
 * visible objects, label texts, animation names and recorded sounds. The waits are tuned to the
 * shows, so a changed duration in a panel can make a check here look too early or too late. On the
 * way they save pictures of the shows.
 */
#include "cards/doudizhu/TableScene_test.h"
#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"
#include "cards/doudizhu/rules/KXDDZ_JudgeCard.h"
#include "cards/doudizhu/shows/KXDDZ_GameAnimPanel.h"
#include "cards/doudizhu/shows/KXDDZ_GameEffPanel.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/motion/clips/SkeletonPlayer.h"

using namespace KXDDZ;

namespace {

constexpr char kHand[] = "33445566778899TJQ";

// The woman's mood comes first and the man's second, which is why the checks below match the start
// or the end of the text.
std::string Moods() {
  return PlayPanel().richwomanAnimation->AnimationName() + " " + PlayPanel().richmanAnimation->AnimationName();
}

// A voice of -1 means that none is expected, and a case without an effect must leave the hold at
// 0. Length decides for straights: eight cards bring the train and hold for 1.5 seconds, while
// seven have the same voice and hold nothing.
TEST_F(AtDouDizhu, EachHandHasItsVoiceAndABigOneItsEffect) {
  struct Case {
    const char* cards;
    int voice;
    float hold = 0;
    const char* effect = nullptr;
    float seenAfter = 0.75f;
  };
  PretendGame(kHand, kRightSeat, "222");
  SoundRecorder ears;
  for (const Case& play : {Case{"2", 1},
                           {"r", 14},
                           {"3", 2},
                           {"3456789T", 18, 1.5f, "huoche"},
                           {"3456789", 18},
                           {"33445566", 19, 1.5f, "doublehuoche"},
                           {"334455", 19},
                           {"333444", 21, 1.5f, "feiji"},
                           {"33344456", 22, 1.5f, "feiji"},
                           {"33", 23},
                           {"33334", -1},
                           {"333345", 25},
                           {"3333", 20, 1.68f, "blast", 0.55f},
                           {"br", 24, 3.5f, "huojian"},
                           {"3333W", 27, 2.5f, "x4Spr", 1.3f}}) {
    SCOPED_TRACE(play.cards);
    // Set anew before every play, so that the hand never runs low within the list; the car at the
    // end of the test needs a count of 6.
    PlayPanel().RefreshPCRemainNum(kRightPos, 20);
    // Two cases can share a voice, as both straights do with 18, so the count must start afresh to
    // come to exactly one.
    ears.Take();
    PretendPlay(kRightSeat, play.cards);
    EXPECT_EQ(EffPanel().lockMsgTime, play.hold);
    EXPECT_EQ(ears.Count(fmt::format("zvddz_card_0_{}", play.voice)), play.voice >= 0);
    if (!play.effect) continue;
    RunSeconds(play.seenAfter);
    EXPECT_TRUE(Shows(play.effect));
    EXPECT_THAT(Moods(), testing::EndsWith("smile"));
    SavePicture(fmt::format("ddz_{}", play.effect));
    // Ends a tenth of a second after the hold: for the bomb 0.55 seconds have passed, 1.23 more
    // are run, and 1.78 is just beyond 1.68.
    RunSeconds(play.hold + 0.1 - play.seenAfter);
    EXPECT_FALSE(Shows(play.effect));
  }
  // The multiple piles up over the whole list, so another bomb or rocket among the cases would
  // change this number.
  EXPECT_EQ(TextOf("timeslabel"), "48");

  // The car comes once for each seat.
  PlayPanel().RefreshPCRemainNum(kRightPos, 6);
  PretendPlay(kRightSeat, "3");
  PretendPlay(kRightSeat, "4");
  RunSeconds(0.7);
  EXPECT_EQ(ears.Count("zvddz_sound_10"), 1);
  EXPECT_TRUE(Shows("rightflag") && Shows("car"));
  EXPECT_THAT(Moods(), testing::StartsWith("cry"));
  SavePicture("ddz_car");
  RunSeconds(1.5);
  EXPECT_THAT(Moods(), testing::StartsWith("normal"));
}

// The only hand goes out in a single play while the others still hold all their cards, which makes
// a spring and fulfils the landlord's task at once.
TEST_F(BeforeDouDizhu, ATaskASpringAndASurpriseAreShownInTurnAndTheNextTaskOutlastsThem) {
  Career().task = kWinAsLandlord;
  Career().games = 2;  // this one brings a level
  EnterGame("3333", "456789TJQKA2", "456789TJQKA2b");
  server.chance.Of("doudizhu").Force({0, 1});
  Play("3333");
  for (const char* show : {"finishTask", "chuntian_spin", "xicongtianjiang"}) {
    AwaitShown(show);
    RunSeconds(1);
    SavePicture(fmt::format("ddz_{}", show));
  }
  // A press this early must not close the result, as its hint isn't out yet.
  AwaitShown("heidi");
  Press("heidi");
  EXPECT_TRUE(Shows("heidi") && !Shows("KXDDZ_GameResultPanel_prefab/hint"));

  // To think of leaving delays nothing.
  Find("exit_btn")->GetAbove<BasePanelU5>()->OnClick(*Find("exit_btn"));
  Press("cancel");
  Await([] { return Table().iGameState == KXDDZ_WAIT_START; });
  EXPECT_EQ(TextOf("winLab"), "+1200");
  EXPECT_EQ(Moods(), "cry cry");
  EXPECT_TRUE(Shows("bigwin_bg") && Shows("LandSpr") && Shows("springWord"));
  RunSeconds(0.5);
  EXPECT_TRUE(Shows("KXDDZ_GameResultPanel_prefab/hint"));
  SavePicture("ddz_perfect");
  // Nobody presses anything here: the result has to go away by itself and leave the start button
  // usable.
  RunSeconds(10.1);
  EXPECT_TRUE(CanPress("startBtn"));
  EXPECT_TRUE(Me().bHasTask);
  EXPECT_FALSE(Shows("smallwindow") || Shows("manbg") || PlayPanel().HasCards());
  ExpectLedgerAgrees();
}

// The bomb factor joins both kinds: two bombs and a super bomb give 2 x 2 x 4 = 16. A factor that
// didn't occur reads x0, and a spring and an anti-spring share one label. In the first game the
// landlord at the left wins, so the woman smiles and the man cries; in the last the player wins as
// landlord and both cry.
TEST_F(AtDouDizhu, TheResultNamesItsFactorsAndWhoIsGlad) {
  struct Case {
    KXDDZGameResultMsg result;
    int landlord;
    const char* texts;
    const char* title;
    const char* moods;
  };
  for (const Case& game :
       {Case{{.iBoom = 2, .iSuperBoom = 1, .iSpring = 1, .iTotal = 32, .iMoneyResult = -300, .iIfCap = 1},
             kLeftPos,
             "x16 x0 x2 -300",
             "lose",
             "smile cry"},
        {{.iRocket = 1, .iAntiSpring = 1, .iTotal = 4, .iMoneyResult = 400},
         kRightPos,
         "x0 x2 x2 +400",
         "prefect",
         "smile cry"},
        {{.iBoom = 1, .iTotal = 3, .iMoneyResult = 600}, kOwnPos, "x2 x0 x0 +600", "win", "cry cry"}}) {
    Hear(Msg::KXDDZ_DEALCARDS_MSG, DealOf(kHand));
    RunSeconds(3.5);
    Table().iLandlordPos = game.landlord;
    AnimPanel().AnimStruct.bigWinPlay = game.landlord == kOwnPos;
    Hear(Msg::KXDDZ_GAME_RESULT_MSG, game.result);
    RunSeconds(1);
    EXPECT_EQ(Shows("bigWin"), game.landlord == kOwnPos);
    Await([] { return Table().iGameState == KXDDZ_WAIT_START; });
    RunSeconds(0.3);
    // The amount is read from the label that belongs to its sign, since wins and losses have one
    // each.
    EXPECT_EQ(fmt::format("{} {} {} {}", TextOf("boomNumLab"), TextOf("rocketNumLab"), TextOf("springNumLab"),
                          TextOf(game.result.iMoneyResult > 0 ? "winLab" : "loselab")),
              game.texts);
    EXPECT_EQ(ResultPanel().ResultTypeAnimation->AnimationName(), game.title);
    EXPECT_EQ(Shows("fengding"), game.result.iIfCap == 1);
    EXPECT_EQ(Moods(), game.moods);
    SavePicture(fmt::format("ddz_result_{}", game.title));
    Press("heidi");
  }
}

}  // namespace
