/*
 * Plays the gem game through its own buttons in simulated time and checks what the player sees and
 * hears against the server's account. InGems tests begin inside the game, while BeforeGems tests
 * first change the progress or the gold and then call Enter. Many steps wait with RunUntil for an
 * object to appear; fixed waits with RunSeconds are tied to the durations in the view, so a
 * changed duration there can break a test here. The last tests look at the message box, the record
 * strip, the big win list and the rolling number by themselves.
 */
#include "app/sound/MusicManage.h"
#include "app/sound/SoundManager.h"
#include "cards/gems/GemScene_test.h"
#include "cards/gems/board/LHDB_WdtOre.h"
#include "cards/gems/view/AnimNumRoll.h"
#include "cards/gems/view/LHDB_AnimChangeLV.h"
#include "cards/gems/view/LHDB_BullTip.h"
#include "cards/gems/view/LHDB_MessageBox.h"
#include "cards/gems/view/LHDB_Result.h"
#include "cards/gems/view/LHDB_WdtWinRecord.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/scene/Frame.h"
#include "engine/widgets/UIDriver.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"

namespace {

// Counts the visible ores of each of the three lines. {1, 15, 15} is a first level with one ore
// left and two untouched levels.
std::array<int, 3> OresShown(const LHDB_WdtOre& ores) {
  std::array<int, 3> shown{};
  for (int line = 0; line < 3; ++line) {
    for (const Ref<LHDB_Ore>& ore : ores.m_oRes[line]) shown[line] += ore->gameObject->ActiveSelf();
  }
  return shown;
}

TEST_F(InGems, AWinIsShownGroupByGroupAndReachesTheLabelOnlyAtTheEnd) {
  const int64_t gold = user.account.gold;
  SoundRecorder ears;
  Press("btn_open");
  SavePicture("gems_bets");
  Press("bet_500");
  Start(kSmallThenBig);
  // Announced in the middle of the play, so the locked sockets must hold it back until the end.
  server.Announce("新闻", 0);
  EXPECT_FALSE(CanPress("btn_start") || CanPress("btn_open"));

  ASSERT_TRUE(RunUntil([] { return Shows("win_money_num_tip01(Clone)"); }));
  EXPECT_EQ(TextOf("win_money_num_tip01(Clone)"), "+60");
  ASSERT_TRUE(RunUntil([] { return Shows("stone_bg_light"); }));
  RunSeconds(0.4);
  SavePicture("gems_lit");
  ASSERT_TRUE(RunUntil([] { return Shows("win_money_num_tip02(Clone)"); }));
  EXPECT_EQ(TextOf("win_money_num_tip02(Clone)"), "+2400");
  RunSeconds(0.3);
  SavePicture("gems_tip");
  ASSERT_TRUE(RunUntil([] { return Shows("excell"); }));
  RunSeconds(0.6);
  SavePicture("gems_result");
  EXPECT_EQ(TextOf("excell/show/num"), "2460");
  EXPECT_EQ(TextOf("wdt_carom_num/num"), "2");
  // The result is on the screen, yet the label is still down by the stake alone and the bulletin
  // hasn't opened.
  EXPECT_EQ(View().m_iShowMoney, gold - 500);
  EXPECT_EQ(LHDB_BullTip::s_ist->m_iTipState, LHDB_BullTip::kClosed);

  AwaitEnd();
  // The two groups pay 60 + 2400 = 2460; less the stake of 500 that leaves 1960.
  EXPECT_EQ(user.account.gold, gold + 1960);
  ExpectLedgerAgrees();
  // The zero for bomb_2 matters as well: that sound must not be heard.
  for (const auto& [sound, count] : std::map<std::string, int>{
           {"bomb_0", 3}, {"bomb_1", 1}, {"bomb_2", 0}, {"bomb_100", 1}, {"result_excellent", 1}, {"money_fly", 1}}) {
    EXPECT_EQ(ears.Count("lhdb_" + sound), count) << sound;
  }
  // Longer than the one-second check that unlocks the messages, so the news has had time to
  // arrive.
  RunSeconds(2.5);
  EXPECT_EQ(TextOf("lb_txt"), "新闻");
  EXPECT_FALSE(Shows("LHDB_Result"));
}

// The answer takes three seconds. The sign must be missing after half a second and there after one
// and a half, without blocking the way out.
TEST_F(InGems, ASlowAnswerIsSeenToBeAwaited) {
  server.DelayAnswers(3);
  Press("btn_start");
  RunSeconds(0.5);
  EXPECT_FALSE(Shows("waiting_spr"));
  RunSeconds(1);
  EXPECT_TRUE(Shows("waiting_spr") && CanPress("btn_quit"));
  ASSERT_TRUE(RunUntil([] { return Me().m_bPlaying; }));
  // Update hides the sign, so a frame has to pass after the answer.
  RunFrames();
  EXPECT_FALSE(Shows("waiting_spr"));
}

TEST_F(InGems, TheNextPlayThrowsTheLastOneOffAndUsesItsStonesAgain) {
  Start(kBlank);
  AwaitEnd();
  RunSeconds(2);
  const LHDB_WdtStone& board = *View().m_scriptWdtStone;
  EXPECT_EQ(board.m_arrStone[15]->gameObject->LocalPosition(), Vec3(105, 14, 0));
  EXPECT_EQ(board.m_arrStoneTop[0]->gameObject->LocalPosition(), Vec3(-105, 230, 0));
  Start(kBlank);
  RunSeconds(1.4);
  // The old stones are caught on their way down, far below the place at y = 14 where this one lay.
  EXPECT_LT(board.m_arrStone[15]->gameObject->LocalPosition().y, -400);
  AwaitEnd();
  // Had the second play made new stones instead of using the old ones, the number would have
  // grown.
  EXPECT_EQ(board.GetStoneCacheNum(), 20);
  EXPECT_FALSE(Shows("LHDB_Result"));
  ExpectLedgerAgrees();
}

TEST_F(BeforeGems, TheLastOreLeadsThroughTheCurtainToTheNextLevel) {
  // One ore left, so a single kill ends the level.
  Progress().ores = 1;
  Enter();
  const LHDB_WdtOre& ores = *View().m_scriptWdtOre;
  EXPECT_EQ(OresShown(ores), (std::array{1, 15, 15}));
  Start(kOneKill);
  ASSERT_TRUE(RunUntil([] { return Shows("eff_stonebaozha1(Clone)"); }));
  // The burst has to appear at the ore, give or take 20 units.
  EXPECT_LT(glm::distance(Find("eff_stonebaozha1(Clone)")->LocalPosition(), Vec3(175, -214, 0)), 20);
  RunSeconds(0.15);
  SavePicture("gems_kill");
  ASSERT_TRUE(RunUntil([] { return Shows("LHDB_AnimChangeLV"); }));
  // The curtain covers the buttons while the levels change.
  EXPECT_FALSE(CanPress("btn_quit"));
  AwaitEnd();
  // The first line is used up and the second level starts with its full fifteen.
  EXPECT_EQ(OresShown(ores), (std::array{0, 15, 15}));
  EXPECT_EQ(SoundManager::GetInstance().GetPlayingMusicName(), "lhdb_bg_2");
  Start("1");
  RunSeconds(0.1);
  EXPECT_EQ(View().m_scriptWdtStone->GetStoneNum(true), 30);
  EXPECT_EQ(View().m_scriptWdtStone->m_arrStone[0]->Sprite()->SpriteName(), "lhdb_obj_11");
  AwaitEnd();
  ExpectLedgerAgrees();
}

TEST_F(BeforeGems, AutoPlayStopsWhenTheGoldRunsOut) {
  // Enough for one play at the default bet of 100. The 50 left over make the automatic start fail,
  // which must also free the buttons.
  user.account.gold = 150;
  Enter();
  Start(kBlank);
  Press("btn_guaji");
  EXPECT_FALSE(Shows("btn_start"));
  ASSERT_TRUE(RunUntil([] { return !BoxText().empty(); }));
  EXPECT_EQ(BoxText(), "亲,您的金币不足哦");
  Press("btn_ok");
  EXPECT_TRUE(CanPress("btn_guaji") && CanPress("btn_start") && CanPress("btn_open"));
  EXPECT_EQ(user.account.gold, 50);
}

TEST_F(InGems, WhoStopsAutoPlayAndTapsOnStartsItOnlyAfterAWhile) {
  Press("btn_guaji");
  RunSeconds(0.6);
  Press("btn_cancel_guaji");
  // The taps come about 0.6, 1.2 and 1.8 seconds after the stop, and only the last is past the 1.5
  // seconds of kMsUntilAutoPlayAgain.
  for (const bool starts : {false, false, true}) {
    RunSeconds(0.6);
    Press("btn_guaji");
    EXPECT_EQ(Me().m_bGuaJi, starts);
  }
}

TEST_F(InGems, AutoPlayWaitsWhileAWindowCoversTheBoard) {
  Press("btn_guaji");
  // Each window is opened during a play, so that it already covers the stop button when the next
  // start falls due. Waiting for m_bPlaying at the top of the second round also proves that
  // closing the first window let auto-play go on.
  for (const auto& [open, close] :
       {std::pair("btn_quit", "btn_cancel"), {"btn_big_win", "LHDB_DlgBigWin/dialog/btn_close"}}) {
    ASSERT_TRUE(RunUntil([] { return Me().m_bPlaying; }));
    Press(open);
    AwaitEnd();
    const int64_t gold = user.account.gold;
    // Far longer than the three seconds between automatic starts, so a stake would have shown in
    // the gold.
    RunSeconds(10);
    EXPECT_EQ(user.account.gold, gold) << open;
    Press(close);
  }
  EXPECT_TRUE(RunUntil([] { return Me().m_bPlaying; }));
}

TEST_F(InGems, LeavingDuringAutoPlayStakesNothingMore) {
  // As long as the interval of the auto-start timer, so the timer can fall due in any frame while
  // the scene is being left.
  constexpr double kSlowFrame = 0.5;
  Press("btn_guaji");
  ASSERT_TRUE(RunUntil([] { return Me().m_bPlaying; }));
  Press("btn_quit");
  AwaitEnd();
  // By now the next start is overdue and held up by the question alone; closing that with OK is
  // the moment at which a stake could slip through.
  RunSeconds(5);
  const int64_t gold = user.account.gold;
  UIDriver::Press("btn_ok");
  while (Scene::ActiveName() == "LHDB") Frame::RunSimulated(kSlowFrame);
  RunSeconds(1);
  EXPECT_EQ(user.account.gold, gold);
}

TEST_F(InGems, RechargeEndsAutoPlayAndWaitsForThePlaysEnd) {
  Start(kSmallThenBig);
  Press("btn_guaji");
  Press("btn_buy_money");
  EXPECT_EQ(BoxText(), "本局游戏结束后才可充值哦");
  // Pressing recharge has ended auto-play although the recharge itself was refused.
  EXPECT_FALSE(Me().m_bGuaJi);
  AwaitEnd();
  // The refusal closes by its own countdown before the play is over.
  EXPECT_EQ(BoxText(), "");
  Press("btn_buy_money");
  EXPECT_EQ(BoxText(), "请前往大厅进行充值");
  Press("btn_cancel");
  Press("btn_quit");
  ExpectOkLeadsToLobby();
}

TEST_F(InGems, TheRulesPageIsTheServersOwn) {
  Press("btn_help");
  ASSERT_EQ(openedPages.size(), 1u);
  // Fetches the page that the button opened, to see that the server really has it and that it
  // holds the expected row of the pay table.
  const auto page = WebRequest::Get(openedPages[0]);
  ASSERT_TRUE(RunUntil([&] { return page->IsDone(); }));
  EXPECT_NE(page->Body().find("白钻<td>24<td>72"), std::string::npos);
}

TEST_F(InGems, TheSwitchBringsThePlayersVolumeBackAndNeitherItNorAFadeStoresOne) {
  Preferences::SetFloat("music_volume", 0.3f);
  Preferences::SetFloat("effect_volume", 0.4f);
  int calls = 0;
  // This curtain's callbacks count 10 and the next one's count 1. A sum of 2 therefore means that
  // the replaced curtain called neither of its own.
  LHDB_AnimChangeLV::Show(
      View().gameObject, [&] { calls += 10; }, [&] { calls += 10; });
  RunSeconds(0.5);
  // Half a second into the curtain, the music is about halfway through its fade.
  EXPECT_NEAR(SoundManager::GetInstance().MUSIC_VOLUME(), 0.5, 0.05);
  LHDB_AnimChangeLV::Show(
      View().gameObject, [&] { ++calls; }, [&] { ++calls; });
  RunSeconds(1);
  EXPECT_TRUE(LHDB_AnimChangeLV::g_animChangeLv);
  RunSeconds(2.1);
  EXPECT_EQ(calls, 2);
  EXPECT_EQ(MusicManage::GetBgMusicVolum(), 1);

  Press("btn_music_0");
  EXPECT_EQ(SoundManager::GetInstance().EFFECT_VOLUME(), 0);
  // The switch silences the game, but the player's stored volumes must stay as they were.
  EXPECT_EQ(Preferences::GetFloat("music_volume"), 0.3f);
  EXPECT_EQ(Preferences::GetFloat("effect_volume"), 0.4f);
  // Entering again applies the stored switch, so the game starts silent and the button has to
  // bring the lobby's current volume back.
  Enter();
  ZQ_GlobalData::g_f2DEffVolum = 0.4f;
  Press("btn_music_1");
  EXPECT_EQ(SoundManager::GetInstance().EFFECT_VOLUME(), 0.4f);
}

TEST_F(InGems, WhoHasMutedTheLobbyHearsTheGameOnceItsSwitchIsPressed) {
  ZQ_GlobalData::g_fBgVolum = ZQ_GlobalData::g_f2DEffVolum = 0;
  // The game takes over the lobby's volumes on entering, so they have to be zero before this.
  Enter();
  const SoundManager& sounds = SoundManager::GetInstance();
  EXPECT_EQ(sounds.MUSIC_VOLUME() + sounds.EFFECT_VOLUME(), 0);
  Press("btn_music_1");
  EXPECT_EQ(sounds.MUSIC_VOLUME(), 1);
  EXPECT_EQ(sounds.EFFECT_VOLUME(), 1);
}

TEST_F(InGems, ACountdownPressesTheButtonThatItWasToldToOrTheOnlyOne) {
  using Box = LHDB_MessageBox;
  struct Case {
    Box::TYPE type;
    int automatic;
    int pressed;
  };
  // With two buttons the countdown presses the one it was given. The box with OK alone answers 1,
  // although 0 was asked for.
  for (const Case& box : {Case{Box::MSG_BOX_CANCLE, 1, 1}, {Box::MSG_BOX_CANCLE, 0, 0}, {Box::MSG_BOX_OK, 0, 1}}) {
    std::vector<int> answers;
    const auto note = [&](int button) { answers.push_back(button); };
    // Its one second would run out during the wait below, so a single answer at the end shows that
    // a replaced box stays silent.
    Box::Show(View().gameObject, "replaced", 1, Box::MSG_BOX_OK, note);
    Box::Show(View().gameObject, "two!@lines", 3, box.type, note, box.automatic);
    RunSeconds(2.5);
    EXPECT_TRUE(Box::g_gameTips);
    // In the text "!@" stands for a line break; the final 1 is the countdown, with half a second
    // of three left.
    EXPECT_EQ(BoxText() + TextOf("LHDB_MessageBox/seconds"), "two\nlines1");
    RunSeconds(0.6);
    EXPECT_EQ(answers, std::vector{box.pressed});
  }
}

TEST_F(InGems, EscapePressesTheOnlyButton) {
  std::vector<int> answers;
  LHDB_MessageBox::Show(View().gameObject, "", 0, LHDB_MessageBox::MSG_BOX_OK, [&](int b) { answers.push_back(b); });
  RunSeconds(0.1);
  EXPECT_TRUE(UIEventRouter::GoBack());
  EXPECT_EQ(answers, std::vector{1});
}

TEST_F(InGems, TheStripKeepsFiveRecordsAndStressesBigOnes) {
  LHDB_WdtWinRecord& strip = *View().m_scriptWdtWinRecord;
  // Seven records with rising pay, the newest being the 200. The strip keeps five, while the
  // counter still says 7.
  for (int pay = 194; pay <= 200; ++pay) strip.AddRecord(1, 1, 4, 0, pay);
  RunSeconds(0.6);
  ASSERT_EQ(strip.m_listShow.size(), 5u);
  EXPECT_EQ(TextOf("wdt_carom_num/num"), "7");
  // The fifth record lies four rows of 40 below the first.
  EXPECT_EQ(strip.m_listShow[4]->gameObject->LocalPosition(), strip.m_objRecordIterm->LocalPosition() - kUp * 160.f);
  // Index 0 is the newest. A pay of 200 is written larger than the 199 beneath it, so the limit
  // lies exactly there.
  EXPECT_GT(strip.m_listShow[0]->m_lbNumLine->FontSize(), strip.m_listShow[1]->m_lbNumLine->FontSize());
}

TEST_F(InGems, ALongListOfBigWinsShowsItsEnd) {
  Start("6666 6666 1234 3412 5555 1212 3434 1212");
  AwaitEnd();
  ASSERT_EQ(Me().m_listBigWin.size(), 1u);
  // Copies the one real win until there are twelve rows, more than the eight that fit, so the list
  // has to scroll.
  Me().m_listBigWin.resize(12, Me().m_listBigWin[0]);
  Press("btn_big_win");
  RunSeconds(2);
  SavePicture("gems_big_wins");
  const Ref<GameObject> last = Find("list/rows")->Child(11);
  EXPECT_EQ(last->Find<UILabel>("gold")->Text(), std::to_string(Me().m_iAllWinMoney));
  // The last row must lie on the paper, not below its edge.
  EXPECT_TRUE(Find<UISprite>("LHDB_DlgBigWin/paper")->ContainsWorldPoint(last->Position()));
  Press("LHDB_DlgBigWin/dialog/btn_close");
  EXPECT_FALSE(Shows("LHDB_DlgBigWin"));
}

TEST_F(UiTest, AGemNumberRollsToItsExactEnd) {
  const Ref<UILabel> label = GameObject::Create("number", anchor)->Add<UILabel>();
  const Ref<AnimNumRoll> roll = label->gameObject->Add<AnimNumRoll>();
  int changes = 0;
  roll->StartRoll(0, 1000, 2, [&] { ++changes; });
  RunSeconds(1);
  // Halfway through the two seconds the number should be near the middle.
  EXPECT_NEAR(std::stoi(label->Text()), 500, 10);
  EXPECT_GT(changes, 10);
  // A roll of no length must still arrive. The number has more digits than a float can hold
  // exactly, so rounding on the way would show.
  roll->StartRoll(0, 123'456'789, 0, {});
  RunSeconds(0.15);
  EXPECT_EQ(label->Text(), "123456789");
}

}  // namespace
