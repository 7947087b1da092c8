/*
 * Checks the poker table's cards, chips, banker, clock, banners, marks and betting buttons inside
 * a scripted scene. The tests call the panels, let the scene run for a set time or number of
 * frames, and then compare places, pictures, texts and visibility. Animations that report their
 * end get the fixture's listener, which turns each callback into a short line of text in order of
 * arrival. Several waits lie just before and just after an expected change, so a new animation
 * length means new waits here.
 */
#include <set>

#include "cards/holdem/HoldemScene_test.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_AniCardType.h"
#include "cards/holdem/table/DZPK_AniFlyCard.h"
#include "cards/holdem/table/DZPK_AniStartEndDemand.h"
#include "cards/holdem/table/DZPK_AniTableChip.h"
#include "cards/holdem/table/DZPK_AniYinher.h"
#include "cards/holdem/table/DZPK_AvatarPanel.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "cards/holdem/table/DZPK_CardSpritePanel.h"
#include "cards/holdem/table/DZPK_ChipItemPanel.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"

namespace {

using Reports = std::vector<std::string>;

// Stands in for the controller.
struct Listener : Object, DZPK_IAniEvent {
  Reports reports;
  dzpk::PerSeat<bool> gotChips{};
  Bytes message;

  void CallBackChipResultAnimEnd(const dzpk::PerSeat<bool>& bHasGetChip) override {
    gotChips = bHasGetChip;
    reports.push_back("chips");
  }
  void CallBackAniStartDemandEnd() override { reports.push_back("start"); }
  void CallBackAniStopDemandEnd(const Bytes& szMsg) override {
    message = szMsg;
    reports.push_back("stop");
  }
  void CallBackDearFlyCardEnd(int pos, int slot, int index) override {
    reports.push_back(fmt::format("card {} {} {}", pos, slot, index));
  }
  void CallBackBaseCardEnd(int pos) override { reports.push_back(fmt::format("type {}", pos)); }
};

class HoldemTable : public AtScriptedTable {
 protected:
  static DZPK_StickyPanel& Marks() { return *Game().InitStickyPanel(); }
  static DZPK_MainGamePanel& Main() { return *Game().InitMainGamePanel(); }
  static Vec2 PlaceOf(const Component* part) { return part->gameObject->LocalPosition(); }
  // Also expects that the atlas has it.
  static std::string PictureOf(const UISprite* sprite) {
    // A missing picture fails the test but doesn't stop it, so the caller still gets the name to
    // compare.
    EXPECT_TRUE(sprite->GetAtlasSprite()) << sprite->SpriteName();
    return sprite->SpriteName();
  }
  // Empties the list as it hands it over, so the next check sees only what came since, and a
  // report that came twice shows up.
  Reports TakeReports() { return std::exchange(listener.reports, {}); }

  Listener listener;
};

}  // namespace

TEST_F(HoldemTable, CardsShowTheirFacesAndLieWhereTheirHolderWantsThem) {
  DZPK_CardSpriteMgr& own = *Game().m_arrHandCard[dzpk::kOwnPos];
  const auto ace = own.AddCard(30, false, false, false);
  const auto two = own.AddCard(16, false, false, false);
  EXPECT_EQ(PictureOf(ace->weightSprite), "dzpk_new_card_num_0_0");
  EXPECT_EQ(PictureOf(ace->suitSprite), "dzpk_new_card_type_s_2");
  EXPECT_EQ(PictureOf(two->weightSprite), "dzpk_new_card_num_1_1");
  EXPECT_EQ(PlaceOf(two), Vec2(16, -257));
  // The second card is drawn over the whole of the first, its selectSprite included.
  EXPECT_GT(two->cardSprite->Depth(), ace->selectSprite->Depth());

  own.ShowBackAllCard(true);
  EXPECT_EQ(PictureOf(ace->cardSprite), "kxdz_cardback");
  EXPECT_FALSE(ace->weightSprite->IsVisible());
  EXPECT_EQ(PlaceOf(ace->cardSprite), Vec2(0)) << "the back has left its card";

  DZPK_CardSpriteMgr& other = *Game().m_arrHandCard[3];
  other.ShowAllCards(PokerCards("Ks 2h"));
  const auto right = other.m_lstSpriteCard[1];
  EXPECT_EQ(PlaceOf(other.m_lstSpriteCard[0]), Vec2(547, -55));
  EXPECT_EQ(PlaceOf(right), Vec2(555, -60));

  // It rises within the fan, and drops into the shown hand.
  other.SelectCardsAnim({right->cardIndex, right->cardIndex}, 1.5f);
  // The status changes while the card is still raised. After 1.1 s it stands 15 above its place in
  // the fan, -60 + 15 = -45. After 1.6 s the 1.5 s of the selection are over, and it goes where
  // the new status wants it, not back to where it rose from.
  other.m_iCardsStatus = dzpk::kCardsShown;
  RunSeconds(1.1);
  EXPECT_EQ(PlaceOf(right), Vec2(555, -45));
  // The range begins and ends with the right card, so its neighbour stays unselected.
  EXPECT_FALSE(other.m_lstSpriteCard[0]->isSelected);
  RunSeconds(0.5);
  EXPECT_EQ(PlaceOf(right), Vec2(506, -55));
  EXPECT_FALSE(right->selectSprite->IsVisible());

  Game().m_pBaseCard->ShowAllCards(PokerCards("3c 9d Qh"));
  Game().m_pBaseCard->ShowBaseCards(Cards<5>("Qh"));
  // Of the three community cards only the queen, index 26, was named, so it alone stands 15
  // higher: 3 + 15 = 18.
  for (const auto& card : Game().m_pBaseCard->m_lstSpriteCard)
    EXPECT_EQ(PlaceOf(card).y, card->cardIndex == 26 ? 18 : 3);
}

TEST_F(HoldemTable, ADealtCardReportsItsLandingAndThrownOnesAreUsedAgain) {
  DZPK_AniFlyCard& flights = DZPK_AniFlyCard::GetInstance();
  flights.AddAniEventListener(&listener);
  flights.PlayDearCard(dzpk::kCommunityPos, 2, 30);
  // The two waits bracket the landing: nothing is reported after 0.2 s, and the one report is
  // there after 0.3 s.
  RunSeconds(0.2);
  EXPECT_EQ(TakeReports(), Reports{});
  RunSeconds(0.1);
  EXPECT_EQ(TakeReports(), Reports{"card 100 2 30"});
  EXPECT_FALSE(Shows("flycard(Clone)"));

  for (const int kind : {DZPK_AniFlyCard::THROWCARD_GIVEUP, DZPK_AniFlyCard::THROWCARD_RESULT}) {
    flights.PlayThrowCard(3, 1, kind);
    flights.PlayThrowCard(2, 2, kind);
    RunFrames(2);
    for (const auto& card : flights.m_lstThrowCard) EXPECT_TRUE(card->cardSprite->IsVisible());
    RunSeconds(0.3);
    EXPECT_FALSE(Shows("throwcard(Clone)"));
    flights.CleanAllCard();
    // Each kind throws two cards. The count is three after both rounds, so the second round took
    // the cards of the first instead of adding two more.
    EXPECT_EQ(Main().m_handCardLayer->ChildCount(), 3);
  }
  EXPECT_EQ(Main().m_flyCardLayer->ChildCount(), 0);
}

TEST_F(HoldemTable, ChipsPileUpAndGoToTheBankerOrHomeWithTheirWinnings) {
  DZPK_AniTableChip& chips = DZPK_AniTableChip::GetInstance();
  chips.AddAniEventListener(&listener);
  // Seats 0 to 2 each put 1250 on pile 0 and on pile 1; the second index of m_lstChips is that
  // pile.
  for (const int pos : {0, 1, 2}) {
    chips.PutChip(pos, 1250, 0);
    chips.PutChip(pos, 1250, 1);
    chips.RunPutChipAnim(pos, true);
  }
  RunSeconds(0.4);
  // Held here because the chip is followed after it has left for the banker. The call to at()
  // throws if 1250 made fewer than three chips.
  const auto lost = chips.m_lstChips[0][0].at(2);
  EXPECT_EQ(PictureOf(lost->m_imgChipValue), "kxdz_point_chip_50");
  EXPECT_EQ(PlaceOf(lost), Vec2(-234, -68));

  chips.ShowChipResultAnim({-1250, 1250, 0}, {-1250, -1250, 0});
  RunSeconds(0.9);
  EXPECT_EQ(PlaceOf(lost), DZPK_ComDef::g_ptYinherChips);
  EXPECT_FALSE(lost->m_imgChipValue->IsVisible());
  ASSERT_EQ(chips.m_lstChips[1][1].size(), 6u);
  // The lost chips have reached the banker after 0.9 s, but the report waits for the winnings to
  // get home, which they have done by 1.6 s.
  EXPECT_EQ(TakeReports(), Reports{});
  RunSeconds(0.7);
  EXPECT_EQ(TakeReports(), Reports{"chips"});
  // Seat 0 has -1250 in both lists and gets false. Seat 1 has 1250 in one of them, and seat 2 has
  // only zeros; both get true.
  EXPECT_EQ(listener.gotChips, (dzpk::PerSeat<bool>{false, true, true}));
  EXPECT_EQ(PlaceOf(chips.m_lstChips[1][1].back()), DZPK_ComDef::g_ptChipMoveStart[1]);

  // Chips that were put away while they faded come back whole, and a pile stops at fifteen.
  chips.ShowChipResultAnim({-1}, {-1});
  dzpk::Table().CleanTable(false);
  dzpk::Timers().Create();
  for (int i = 0; i < 20; ++i) chips.PutChip(4, 100, 2);
  chips.RunPutChipAnim(4, false);
  RunSeconds(0.6);
  // Twenty chips of 100 were put down, and five of them add nothing to the pile.
  ASSERT_EQ(chips.m_lstChips[4][2].size(), 15u);
  for (const auto& chip : chips.m_lstChips[4][2]) {
    EXPECT_EQ(PlaceOf(chip).x, -331);
    EXPECT_TRUE(chip->m_imgChipValue->IsVisible());
  }
}

TEST_F(HoldemTable, TheBankerNeverFreezes) {
  const DZPK_AniYinher& banker = *Game().m_yinhSkeletonAnim;
  std::set<std::string> played;
  int ends = 0;
  banker.m_animState->completed.Add([&](const std::string& name) {
    played.insert(name);
    ++ends;
  });
  // Eight seconds at twenty times the speed cover about 160 seconds of animation, enough for all
  // three clips to turn up.
  banker.m_animState->timeScale = 20;
  RunSeconds(8);
  EXPECT_GT(ends, 40);
  EXPECT_EQ(played, (std::set<std::string>{"hg_dz_idle", "hg_dz_kiss", "hg_dz_makeeyes"}));
  // One handler is this test's and one was there before. More than forty clips have ended by now,
  // so starting a clip doesn't add another.
  EXPECT_EQ(banker.m_animState->completed.Count(), 2);
}

TEST_F(HoldemTable, AClockTurnsRedAndCallsBackWhetherItRunsOutOrIsStopped) {
  DZPK_AvatarPanel& avatar = *Game().m_arrAvatarPanel[0];
  DZPK_AniClock& clock = *avatar.m_aniClock;
  std::vector<float> ends;
  // Both runs share a callback that notes the percentage left at the end: 50 for the clock stopped
  // halfway, 0 for the one that runs out.
  const auto start = [&] {
    avatar.InitClockConfig(1, [&](DZPK_AniClock* ended) { ends.push_back(ended->GetPercentage()); });
    avatar.StartCountDown();
  };
  start();
  RunFrames(160);  // so short a clock ticks once a frame
  EXPECT_EQ(clock.m_fillImg->FillAmount(), 0.5f);
  EXPECT_EQ(clock.m_fillImg->GetColor(), Color::Rgb(0xac7f19));
  // Stopping by hand calls back too, and the clock is hidden a few frames later.
  clock.endCount();
  RunFrames(5);
  EXPECT_FALSE(clock.m_fillImg->IsVisible());

  start();
  RunFrames(325);
  EXPECT_EQ(ends, (std::vector<float>{50, 0}));
}

TEST_F(HoldemTable, BannersAndHandTypesReportOnce) {
  DZPK_AniStartEndDemand& banner = *Marks().m_startAnimLayer->Get<DZPK_AniStartEndDemand>();
  banner.Play(DZPK_AniStartEndDemand::START_DEMAND, &listener);
  RunSeconds(1);
  // Takes over from the start banner while that one is still playing, so "start" is never
  // reported.
  banner.Play(DZPK_AniStartEndDemand::STOP_DEMAND, &listener);
  banner.SetStopDemanCallBackBuff({7, 8, 9}, 2);
  RunSeconds(1.5);
  EXPECT_TRUE(Shows("ImgStop"));
  EXPECT_FALSE(Shows("ImgStart"));
  RunSeconds(0.7);
  EXPECT_EQ(TakeReports(), Reports{"stop"});
  // Three bytes were given with a length of 2, so 7 and 8 arrive and the third place holds 0
  // instead of 9.
  EXPECT_EQ(Bytes(listener.message.begin(), listener.message.begin() + 3), (Bytes{7, 8, 0}));
  EXPECT_FALSE(Shows("WgtMoveAnim"));

  // The types lie on both sides of the limits: 3 gets the plain look, 4 the title and Flower1, and
  // 10 the fireworks as well.
  for (const int type : {3, 4, 10}) {
    Marks().SetCardTypeEffectVisible(true);
    Marks().GetCardTypeAnimCom()->Play(2, type, &listener);
    RunSeconds(1);
    EXPECT_EQ(PictureOf(Marks().GetCardTypeAnimCom()->m_pSpriteCardType), fmt::format("kxdz_card_type_{}", type));
    EXPECT_EQ(Shows("Flower1"), type > 3);
    EXPECT_EQ(Shows("ImgCaijinTitle"), type > 3);
    EXPECT_EQ(Shows("Flower5"), type <= 3);
    EXPECT_EQ(Shows("FireworkEffect"), type > 7);
    // Replaces the play for seat 2 after one second. Only the banker's end is reported, with
    // kBanker printed as 5.
    Marks().GetCardTypeAnimCom()->Play(dzpk::kBanker, type, &listener);
    RunSeconds(1.6);
    EXPECT_EQ(TakeReports(), Reports{"type 5"});
    EXPECT_FALSE(Shows("EffectAnimArea"));
  }

  Marks().SetYinhEffectVisible(true);
  for (const bool wins : {true, false}) {
    wins ? Marks().PlayYinhWinAnim(true) : Marks().PlayYinhLoseAnim(true);
    RunSeconds(1);
    EXPECT_EQ(Shows("YinhWin"), wins);
    EXPECT_EQ(Shows("YinhDefeat_2"), !wins);
    SavePicture(wins ? "holdem_banker_wins" : "holdem_banker_pays");
    RunSeconds(3);
    // Four seconds after the start no part of either animation may be left over.
    for (const char* part : {"YinhWin", "YinhDefeat_1", "YinhDefeat_2"}) EXPECT_FALSE(Shows(part)) << part;
  }
}

TEST_F(HoldemTable, MarksComeAndGoAtTheirSeats) {
  Game().ShowUserNickName(0, false);
  Marks().ShowDemandType(0, true, DZPK_StickyPanel::kPasses, 0);
  Marks().ShowPlayerSpeak(0, true, "hello");
  RunSeconds(1);
  EXPECT_TRUE(Shows("Speak1"));
  // Replaces the pass one second after it appeared. The bet must get its full time from here,
  // still showing after 2.3 s and gone after 2.6 s.
  Marks().ShowDemandType(0, true, DZPK_StickyPanel::kBets, 500);
  Marks().ShowOffLineTips(2, true);
  Marks().FrushPlayerState(2, dzpk::PS_LOOK);
  Marks().FrushPlayerState(3, dzpk::PS_LOOK);
  Game().ShowUserNickName(4, false);
  Marks().ShowHeadCardTypeTip(4, true, 10);
  Marks().ShowHeadCardTypeTip(3, true, 3);
  Marks().ShowPlayerWinMoney(0, true, -20);
  // The second call replaces the first: zero counts as a win, shown as "+0", and the label for the
  // loss of 20 disappears.
  Marks().ShowPlayerWinMoney(0, true, 0);
  Main().ShowGetCaiJinAnim(4);
  Main().ShowWaitNextTips(true);
  RunSeconds(0.1);
  SavePicture("holdem_marks");
  // The names count seats from 1, so this is seat 2, whose offline tip keeps the look mark away.
  // Seat 3 has no such tip and shows its mark.
  EXPECT_FALSE(Shows("ImgLook3"));
  EXPECT_TRUE(Shows("ImgLook4"));
  EXPECT_EQ(PictureOf(Find<UISprite>("CaijinObj5/ImgCardType")), "kxdz_head_caijin_10");
  // Type 3 gets no tip at the head, while type 10 at seat 4 does.
  EXPECT_FALSE(Shows("CaijinObj4"));
  EXPECT_EQ(TextOf("LabWinMoney1"), "+0");
  EXPECT_FALSE(Shows("LabLoseMoney1"));
  EXPECT_EQ(PlaceOf(Main().m_pCaijinLightSpriBg), Vec2(110, -256));

  RunSeconds(2.2);
  EXPECT_TRUE(Shows("LabDemandType1")) << "the first mark's timer has ended the second";
  EXPECT_EQ(TextOf("LabDemandType1"), "下注 500");
  EXPECT_FALSE(Shows("Speak1"));
  EXPECT_TRUE(Shows("Point2") && !Shows("Point3"));
  RunSeconds(0.3);
  EXPECT_FALSE(Shows("LabDemandType1"));
  // The nickname was hidden at the start and comes back by itself when the mark ends.
  EXPECT_TRUE(Game().m_arrAvatarPanel[0]->m_pLableNickName->IsVisible());
}

TEST_F(HoldemTable, LargeAmountsOfGoldAreCutShort) {
  DZPK_AvatarPanel& avatar = *Game().m_arrAvatarPanel[0];
  // From 100000 on, gold is counted in units of 10000 with one decimal, cut and not rounded:
  // 129999 gives 12.9. From 10000 units on the decimal goes too, so 100019999 gives 10001. A
  // negative amount leaves the label as it was, which is why -1 comes last and expects the text
  // before it.
  const std::pair<int, std::string> kCases[] = {{99'999, "99999"},        {100'000, "10万"},        {129'999, "12.9万"},
                                                {99'999'999, "9999.9万"}, {100'019'999, "10001万"}, {-1, "10001万"}};
  for (const auto& [gold, text] : kCases) {
    avatar.ShowPlayerMoney(true, gold, false);
    EXPECT_EQ(avatar.m_pLabelLeftMoney->Text(), text);
  }
}

TEST_F(HoldemTable, OnlyAffordableChipsCanBeBetAndOnlyOnce) {
  // The seat's record and the player's own data each hold the money, so both are set before the
  // round opens.
  Game().m_arrPlayerInfo[dzpk::kOwnPos].iMoney = dzpk::Me().m_iSelfMoney = 5000;
  OpenFirstRound();
  SavePicture("holdem_masked_chips");
  EXPECT_TRUE(Shows("Btn4/DisableMask"));
  // Btn4 is masked at 5000 gold, so pressing there must not bet; the 500 checked below comes from
  // Btn3.
  PressOver("Btn4");
  Press("Btn3");
  EXPECT_EQ(dzpk::Table().m_iBetOneValue[dzpk::kOwnPos], 500);
  Press("BtnLook");
  EXPECT_TRUE(Game().IsInState(dzpk::kOwnPos, dzpk::PS_BET_ONE_END));

  Marks().ShowBetTwo();
  Marks().ShowBetThree();
  EXPECT_FALSE(Shows("FourBtn") || Shows("WgtFirstBet/PassBtn") || Shows("BtnLook"));
  Press("TwoBtn");
  // TwoBtn has already answered, so a pass after it must leave the recorded 2 alone.
  Marks().OnPass();
  EXPECT_EQ(dzpk::Table().m_iBetBackTime[dzpk::kOwnPos], 2);
}

TEST_F(HoldemTable, APlayerWhoCanAffordNoChipWatchesAfterFiveSeconds) {
  // One short of 1000, which is too little for any chip.
  Game().m_arrPlayerInfo[dzpk::kOwnPos].iMoney = dzpk::Me().m_iSelfMoney = 999;
  OpenFirstRound();
  SavePicture("holdem_no_gold");
  EXPECT_TRUE(Shows("NotEnoughMoneyTip"));
  // The buttons are still there after 4.6 s and gone after 5.1 s, when the player is marked as
  // watching.
  RunSeconds(4.6);
  EXPECT_TRUE(Shows("WgtBet"));
  RunSeconds(0.5);
  EXPECT_FALSE(Shows("WgtBet") || Shows("BtnLook"));
  EXPECT_TRUE(Shows("ImgLook2"));
}
