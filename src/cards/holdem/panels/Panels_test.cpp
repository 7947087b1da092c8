/*
 * Plays through the table's panels with presses, drags and touches, and checks what then shows,
 * sounds or is stored. Most of the tests start at a scripted table, while the arrangement's test
 * enters the game by itself, because its setting has to be stored first. Time is run forward by
 * explicit amounts, several of them just short of or just past the end of a countdown, so a
 * changed duration in a panel can break a test here.
 */
#include "cards/holdem/HoldemScene_test.h"
#include "cards/holdem/panels/DZPK_BulletinPanel.h"
#include "cards/holdem/panels/DZPK_ChatPanel.h"
#include "cards/holdem/panels/DZPK_CommonDlgPanel.h"
#include "cards/holdem/panels/DZPK_GameResultPanel.h"
#include "cards/holdem/panels/DZPK_GameRulePanel.h"
#include "cards/holdem/panels/DZPK_LeaderItemBase.h"
#include "cards/holdem/panels/DZPK_NewGuidePanel.h"
#include "cards/holdem/panels/DZPK_PeiPaiCardLayer.h"
#include "cards/holdem/panels/DZPK_PeiPaiPanel.h"
#include "cards/holdem/panels/DZPK_PendingPanel.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/sound/DZPK_AudioMgr.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIInput.h"
#include "engine/widgets/controls/UIScrollView.h"

namespace {

class HoldemPanels : public AtScriptedTable {
 protected:
  static void OpenMenu() {
    Press("BtnSet");
    // Outlasts the 0.4 seconds for which the menu takes no presses.
    RunSeconds(0.5);
  }

  static DZPK_GameResultPanel& OpenResult(int win, int jackpot, int outcome) {
    dzpk::PerHand<dzpk::FiveCards> best{};
    // The player holds a pair of aces and the banker a straight up to the queen, whatever outcome
    // is passed in, so amounts and titles are tested independently of the cards.
    best[dzpk::kOwnPos] = Cards<5>("As Ah Kd 9c 2s");
    best[dzpk::kBanker] = Cards<5>("Qs Jh Td 9c 8s");
    DZPK_GameResultPanel& panel = *Game().InitResultPanel();
    panel.Display();
    panel.Open(best, 5, best, 2, win, jackpot, outcome);
    return panel;
  }

  // Of the two labels of a line, the one that shows.
  static std::string Amount(const std::string& line) {
    // Exactly one of the two may show. For "Gold" they are "LabWinGold" and "LabLoseGold"; a zero
    // is expected in the second kind, so it comes back without "won ".
    EXPECT_NE(Shows("LabWin" + line), Shows("LabLose" + line)) << line;
    return Shows("LabWin" + line) ? "won " + TextOf("LabWin" + line) : TextOf("LabLose" + line);
  }

  static void HearBulletin(const std::string& text, int8_t passes) {
    Hear(DZPK_Msg::KXDZ_BULL_NOTICE_MSG,
         KXDZBullNoticeSeverDef{.cRBG = {255, 255, 255}, .cShowTimes = passes, .cMoveSpeed = 127, .szTxtNotice = text});
  }
};

class HoldemArrangement : public BeforeHoldem {
 protected:
  static DZPK_PeiPaiPanel& Panel() { return *DZPK_PeiPaiPanel::s_ist; }

  // At its top left, which no other card covers.
  static void Touch(const DZPK_PeiPaiCardLayer& layer, int8_t card) {
    const auto found = std::ranges::find(layer.m_lstAllCard, DZPK_JudgeCardController::MakeCharToCardNum(card),
                                         &PeiPaiCardInfoDef::iCardIndex);
    ASSERT_NE(found, layer.m_lstAllCard.end());
    const Rect rect = found->pSpriCard->ScreenRect();
    for (const bool down : {true, false}) Input::FeedPointer({rect.x + 8, rect.y + rect.height - 8}, down);
    DeliverInput();
  }
  static void Pick(std::string_view names) {
    // A name may be given twice: when the selected layer is full, the first touch only moves the
    // selection on, and the second takes the card.
    for (const int8_t card : PokerCards(names)) Touch(*Panel().m_pHandleCard, card);
  }
};

}  // namespace

TEST_F(HoldemPanels, TheResultTellsEachAmountAndItsTitle) {
  // The third amount is the sum of the first two: 300 - 20 = 280. In the second row it comes to 0,
  // which calls for a title of its own even though the outcome is `kWon`.
  const struct {
    int win, jackpot, outcome;
    std::string lines, title;
  } kCases[] = {
      {300, -20, dzpk::kWon, "won +300, -20, won +280", "kxdz_result_win"},
      {20, -20, dzpk::kWon, "won +20, -20, 0", "kxdz_result_ping"},
      {-400, 100, dzpk::kLost, "-400, won +100, -300", "kxdz_result_lose"},
      {-100, -100, dzpk::kGaveUp, "-100, -100, -200", "kxdz_result_giveup"},
  };
  for (const auto& hand : kCases) {
    const DZPK_GameResultPanel& panel = OpenResult(hand.win, hand.jackpot, hand.outcome);
    RunSeconds(0.4);
    Press("BtnDetail");
    EXPECT_EQ(Amount("Gold") + ", " + Amount("CaijinGold") + ", " + Amount("RewardGold"), hand.lines);
    EXPECT_EQ(panel.m_imgResult->SpriteName(), hand.title);
    EXPECT_EQ(TextOf("LabYinherCardType") + TextOf("LabPlayerCardType"), "顺子一对");
    EXPECT_EQ(panel.m_selfCardArea->ChildCount(), 5);
    EXPECT_EQ(Find<UISprite>("WgtPlayerArea/resultselfcard(Clone)/CardBg/Weight")->SpriteName(),
              "dzpk_new_card_num_0_0");
    Press("WgtResult/BtnContinue");
  }
}

TEST_F(HoldemPanels, TheResultGoesOnOnceByItselfAndAtOnceForAWatcher) {
  std::string chosen;
  const auto listen = [&] { Game().InitResultPanel()->SetBtnCallBack([&] { chosen += "T"; }, [&] { chosen += "C"; }); };
  listen();
  OpenResult(0, 0, dzpk::kTied);
  // At 6.5 seconds 3.5 of the ten remain, which shows as 4, and opening the details doesn't stop
  // the count. Nothing may be chosen at 9.5; by 11.5 the panel must have gone on by itself.
  RunSeconds(6.5);
  Press("BtnDetail");
  EXPECT_EQ(TextOf("WgtResult/LabCountDown"), "4");
  RunSeconds(3);
  EXPECT_EQ(chosen, "");
  RunSeconds(2);
  EXPECT_EQ(chosen, "C");

  listen();
  OpenResult(0, 0, dzpk::kTied);
  RunSeconds(0.4);
  Press("WgtResultAlter/BtnAlter");
  RunSeconds(11);
  EXPECT_EQ(chosen, "CT");

  // Still with the callbacks of the second `listen`: a watcher gets no cards laid out, and the
  // panel goes on within `Open` itself.
  EXPECT_TRUE(OpenResult(0, 0, dzpk::kSatOut).m_lstCard.empty());
  EXPECT_EQ(chosen, "CTC");
  EXPECT_FALSE(Shows("DZPK_GameResultPanel_prefab"));
}

TEST_F(HoldemPanels, TheBoxRunsOneActionAndOnlyATipLeavesTheTableFree) {
  std::string ran;
  const auto note = [&](char action) { return Action([&ran, action] { ran += action; }); };
  Game().InitPendingPanel()->SetVisible(true);
  Game().OpenDialog()->ShowMsg("first", note('a'), note('b'), true, 2);
  RunSeconds(1.5);
  // Replaces the first message before its two seconds are up, and starts its own three. After 2.5
  // more the first would have run out, while 0.5 of this one remains, shown as 1.
  Game().OpenDialog()->ShowMsg(dzpk::TextOf("net_jam"), note('c'), note('d'), true, 3);
  RunSeconds(2.5);
  SavePicture("holdem_warning");
  EXPECT_EQ(TextOf("DZPK_CommonDlgPanel_prefab/LabCountDown"), "1");
  EXPECT_TRUE(CanPress("WarningObj/BtnConfirm")) << "the overlay covers the box";
  RunSeconds(0.6);
  // Running out takes the second action, and the empty text tells that the box has closed; neither
  // "a" nor "b" may have run.
  EXPECT_EQ(ran + DialogText(), "d");
  Game().InitPendingPanel()->SetVisible(false);

  Game().OpenDialog()->ShowMsg("confirmed in time", note('e'), note('f'), true, 1);
  RunSeconds(0.4);
  Press("WarningObj/BtnConfirm");
  // Has no countdown. The second that follows would let the message just confirmed run out, so an
  // "f" would give away a timer left behind.
  Game().OpenDialog()->ShowMsg("question", note('g'), note('h'));
  RunSeconds(1);
  EXPECT_FALSE(CanPress("BtnSet"));
  Press("AskObj/BtnCancel");
  EXPECT_EQ(ran, "deh");

  Game().OpenDialog()->ShowMsg(dzpk::TextOf("change_table"), true);
  RunSeconds(1);
  SavePicture("holdem_tip");
  EXPECT_EQ(DialogText(), dzpk::TextOf("change_table"));
  EXPECT_TRUE(CanPress("BtnSet"));
}

TEST_F(HoldemPanels, BulletinsTakeTurnsAndNoneLeavesTheBarStuck) {
  HearBulletin("never", 0);
  EXPECT_FALSE(Shows("DZPK_BulletinPanel_prefab"));
  HearBulletin("A", 2);
  // The comparison doubles as the number of passes: 0 for "skipped", 1 for the others. While "A"
  // is on the bar, "B", "C" and "D" wait, and "dropped" finds no room.
  for (const std::string text : {"B", "skipped", "C", "D", "skipped", "dropped"}) HearBulletin(text, text != "skipped");

  const DZPK_BulletinPanel& bar = *Game().InitBulletinPanel();
  std::string passes;
  float lastX = 0;
  ASSERT_TRUE(RunUntil(
      [&] {
        const float x = bar.m_pTxtShow->gameObject->LocalPosition().x;
        // The text moves to the left, so an x above the last one marks the start of a new pass;
        // `exchange` stores the new x and returns the old one.
        if (x > std::exchange(lastX, x)) passes += bar.m_pTxtShow->Text();
        return !bar.m_bShowing;
      },
      20));
  EXPECT_EQ(passes, "AABCD");

  RunSeconds(0.3);
  HearBulletin("E", 1);
  RunSeconds(1);
  EXPECT_TRUE(Shows("LabContent"));
  EXPECT_EQ(bar.gameObject->LocalPosition().y, 343);
  RunSeconds(2);
  EXPECT_FALSE(Shows("DZPK_BulletinPanel_prefab"));
}

TEST_F(HoldemPanels, TheMenuLeadsToTheChartAndToRulesThatAreTheServers) {
  EXPECT_FALSE(Shows("BtnPeipai"));
  Press("BtnSet");
  Press("BtnSet");  // a double click opens it, too
  EXPECT_FALSE(CanPress("MenuObj/BtnRule"));
  dzpk::Timers().Create();  // as the next hand does
  RunSeconds(0.5);
  for (const char* closer : {"HelpTex", "ImgCaijinFrane"}) {
    Press("MenuObj/BtnRule");
    EXPECT_TRUE(Shows("HelpTex"));
    PressOver(closer);
    EXPECT_FALSE(Shows("HelpTex")) << closer;
  }

  for (int opening = 0; opening < 2; ++opening) {
    Press("MenuObj/BtnHelp");
    RunSeconds(0.5);
    Game().InitRulePanel()->m_scrollView->SetDragAmount(0, 1);
    SavePicture("holdem_rules_end");
    Press("DZPK_GameRulePanel_prefab/BtnClose");
  }
  const auto& page = Game().InitRulePanel()->m_lstContent;
  ASSERT_EQ(page.size(), 18u);
  for (size_t i = 1; i < page.size(); ++i) {
    const UILabel& above = *page[i - 1]->Find<UILabel>("Label");
    EXPECT_FALSE(above.Text().empty()) << i;
    // y falls from entry to entry, so the difference is the room that a label has; a taller one
    // would run into the next.
    EXPECT_LE(above.Height(), page[i - 1]->LocalPosition().y - page[i]->LocalPosition().y) << above.Text();
  }
  for (int type = 4; type <= 10; ++type) {
    const int paid = localserver::holdem::Settle({.first = 1, .times = 1}, {.iCardsType = type}, {}).sideWin;
    const std::string odds = fmt::format("{} 1:{}", dzpk::TextOf(fmt::format("card_type_{}", type)), paid);
    const std::string rule = dzpk::TextOf("rule_text225");
    // The mark after the odds keeps a short number from matching the start of a longer one, such
    // as 1:2 in 1:20.
    EXPECT_TRUE(str::Contains(rule, odds + "，") || str::Contains(rule, odds + "。")) << odds;
  }

  Strike(Key::Back);
  RunSeconds(0.5);
  EXPECT_FALSE(Shows("MenuObj") || Shows("MenuObj_Ret"));
}

TEST_F(HoldemPanels, EachSliderSetsItsOwnSoundsAndIsRemembered) {
  DZPK_AudioMgr& audio = DZPK_AudioMgr::GetInstance();
  const AudioSource& music = *audio._arrSources[0];
  ASSERT_EQ(music.clip, audio.GetClip("kxdz_bg"));
  const AudioSource& effect = *audio._arrSources.at(audio.PlayClip("kxdz_sound_win", 1.f, true));
  OpenMenu();
  Press("MenuObj/BtnMusic");

  Drag("MusicEffectSlider", {-300, 0});
  EXPECT_EQ(effect.volume, 0);
  EXPECT_EQ(music.volume, 1);
  // The value follows from where the drag ends and not from the old value of 1, so a drag to the
  // right can lower it to 0.75.
  Drag("MusicSlider", {90, 0});
  EXPECT_NEAR(music.volume, 0.75, 0.02);
  EXPECT_EQ(effect.volume, 0);
  EXPECT_EQ(GlobalData::GetMusicVolume(), music.volume);
  EXPECT_EQ(GlobalData::GetEffectVolume(), 0);
}

TEST_F(HoldemPanels, OnlyAPlayerWhoHasBetMayChat) {
  DZPK_ChatPanel& chat = *GameObject::Create("chat", Find("Anchor"))->Add<DZPK_ChatPanel>();
  chat.m_pChatLableContain = chat.gameObject;
  chat.setVisible(true);
  chat.m_pInPutMsg->SetValue("大家好");
  chat.OnBtnSendMsg(nullptr);
  EXPECT_EQ(DialogText(), dzpk::TextOf("chat_limit"));
  EXPECT_TRUE(chat.lines.empty());
  chat.setVisible(false);
  chat.setVisible(true);
  EXPECT_EQ(chat.m_pInPutMsg->GetValue(), "大家好");

  // The bet lifts the refusal. With the input's own limit off, 130 letters get in, and sending has
  // to cut them to 128.
  dzpk::Table().m_iBetOneValue[dzpk::kOwnPos] = 100;
  chat.m_pInPutMsg->characterLimit = 0;
  chat.m_pInPutMsg->SetValue(std::string(130, 'x'));
  chat.OnBtnSendMsg(nullptr);
  EXPECT_EQ(chat.lines.at(0)->m_lineInfo.mStrTxt, "    " + std::string(128, 'x'));
  EXPECT_EQ(chat.lastMessage.szTxt, std::string(128, 'x'));
  EXPECT_EQ(chat.m_pInPutMsg->GetValue(), "");
}

TEST_F(HoldemArrangement, ACompleteArrangementIsDealtAndAnIncompleteOneIsNotSent) {
  Settings::Set("holdem_card_arrangement", "1");
  Enter();
  Press("BtnPeipai");
  const auto& layers = Panel().m_pPlayerCard;
  Pick("Ts Js Qs 2h 7d 3c");
  EXPECT_TRUE(layers[0]->IsSel());
  EXPECT_EQ(layers[0]->GetCardCnt(), 0) << "a touch that finds the layer full only moves on";
  Pick("3c 4c");
  Press("PeipaiItem1/Slot");
  Pick("Ks Kd");
  // Layer 1 is selected, so the touch sends the king of diamonds back to the pile, which leaves
  // room for the ace.
  Touch(*layers[1], PokerCards("Kd")[0]);
  Pick("As");
  Press("DZPK_PeipaiPanel_prefab/AskObj/BtnConfirm");
  EXPECT_EQ(DialogText(), dzpk::TextOf("peipai failure"));
  RunSeconds(0.3);
  Press("WarningObj/BtnConfirm");

  // Layer 1 is full, so the first 5c only selects layer 2, which the second 5c and 6c then fill.
  // The same goes for 7c, 9c and 3h, until the banker's layer is full.
  Pick("5c 5c 6c 7c 7c 8c 9c 9c Tc 3h 3h 4h");
  Press("DZPK_PeipaiPanel_prefab/AskObj/BtnConfirm");
  EXPECT_EQ(DialogText(), dzpk::TextOf("peipai success"));
  RunSeconds(0.3);
  Press("WarningObj/BtnConfirm");
  Await("WgtPointBet/Btn1");
  Press("WgtPointBet/Btn1");
  Await("FourBtn");
  // The ace and king of spades from layer 1, in the order of their numbers though the king was
  // picked first.
  EXPECT_EQ(dzpk::Table().m_cCard[dzpk::kOwnPos], (dzpk::HoleCards{1, 13}));
}

using HoldemGuide = UiTest;

TEST_F(HoldemGuide, AFinishedStepUncoversTheNextAndNeverStartsAgain) {
  using Guide = DZPK_NewGuidePanel;
  for (const int step : {1, 1, 2}) Guide::StartLeader(step, anchor, {10, 20}, 0);
  ASSERT_EQ(anchor->ChildCount(), 2);
  Guide::GetRuningItem(2)->SetVisible(false);

  Guide::EndLeader(1, true);
  // Step 3 hasn't been started and isn't marked as over, so it can still start below, unlike step
  // 1.
  Guide::EndLeader(3, false);
  EXPECT_TRUE(Guide::GetRuningItem(2)->gameObject->ActiveSelf());
  for (const int step : {1, 3}) Guide::StartLeader(step, anchor, {}, 0);
  EXPECT_FALSE(Guide::GetRuningItem(1));
  EXPECT_TRUE(Guide::GetRuningItem(3));
}
