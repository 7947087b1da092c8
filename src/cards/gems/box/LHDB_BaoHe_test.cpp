/*
 * Plays the treasure box against the test server, from the dialog that offers it to the payment.
 * Each test starts with three levels passed, presses its way through and then compares the cards,
 * the gold and the ledger. Times in the tests follow the timers of the box, so a change to those
 * can move a check into another phase.
 */
#include "cards/gems/box/LHDB_BaoHe.h"

#include "cards/gems/GemScene_test.h"
#include "cards/gems/box/LHDB_BaoHeCard.h"
#include "engine/widgets/UILabel.h"

namespace {

// The third level is passed, and its box is yet to be opened.
class GemBox : public BeforeGems {
 protected:
  void SetUp() override {
    Progress() = {.level = 3, .ores = 0, .pot = 100'000};
    Enter();
    RunSeconds(1);
  }

  static LHDB_BaoHe& Box() { return *View().game_bg->Get<LHDB_BaoHe>(); }

  static std::vector<std::string> Counts() {
    std::vector<std::string> counts;
    for (const Ref<LHDB_BaoHeCard>& card : Box().m_listBtnCard) {
      // A card whose back is active counts as face down, whatever its label says.
      counts.push_back(card->baohe_card_bk->ActiveSelf() ? "?" : card->prop_num->Text());
    }
    return counts;
  }
};

TEST_F(GemBox, WhicheverCardIsPickedHoldsThePrizeThatWasPaid) {
  const int64_t gold = user.account.gold;
  // Award 3 is mirrored into slot 1, where "X12万" is dealt.
  server.chance.Of("gem_box").Force({3});
  // Longer than the 10 seconds after which the dialog confirms itself in auto play. Without auto
  // play it must still be there to press.
  RunSeconds(11);
  SavePicture("gems_pass_all");
  Press("btn_pass_all");
  RunSeconds(6);
  SavePicture("gems_prizes");
  EXPECT_EQ(Counts(), (std::vector<std::string>{"X1", "X12万", "X2", "X140", "X5万"}));
  Press("baohe_card1");  // too early
  ASSERT_TRUE(RunUntil([] { return Shows("clock"); }));
  EXPECT_EQ(Counts(), std::vector<std::string>(5, "?"));

  // The clock is showing, so it is the range check that has to refuse these two.
  for (const int nowhere : {-1, 5}) Box().OnBtnCard(nowhere);
  Press("baohe_card4");
  // Comes after a pick, which has hidden the clock, so the fourth card stays the chosen one.
  Press("baohe_card2");
  // Less than the 1.5 seconds until the others are revealed; the next second takes it past them.
  RunSeconds(1);
  EXPECT_EQ(Counts(), (std::vector<std::string>{"?", "?", "?", "X12万", "?"}));
  RunSeconds(1);
  SavePicture("gems_prize_won");
  // The other prizes are shuffled at random, so their order can't be foretold, but none may be
  // lost or doubled.
  EXPECT_TRUE(std::ranges::is_permutation(Counts(), std::array{"X1", "X12万", "X2", "X140", "X5万"}));

  Press("btn_continue");
  // A second call must not hand over the prize again.
  Box().OnBtnContinue();
  RunSeconds(3.5);
  EXPECT_EQ(user.account.gold, gold + 120'000);
  ExpectLedgerAgrees();
  Start(kBlank);
}

TEST_F(GemBox, NoPlayStartsWhileItIsOwedAndAutoPlayGoesOnAfterIt) {
  const int64_t gold = user.account.gold;
  server.chance.Of("gem_box").Force({1});
  server.DelayAnswers(2);
  Press("btn_pass_all");
  Press("btn_start");
  Press("btn_guaji");
  RunSeconds(30);
  // An unchanged balance shows that neither the start button nor auto play has staked anything
  // yet.
  EXPECT_EQ(user.account.gold, gold);
  EXPECT_EQ(BoxText(), "");
  ASSERT_TRUE(RunUntil([] { return Me().m_bPlaying; }, 15));
  Press("btn_cancel_guaji");
  AwaitEnd();
  EXPECT_EQ(Me().m_iCurLevel, 1);
  ExpectLedgerAgrees();
  RunSeconds(1);
  EXPECT_TRUE(CanPress("btn_start"));
}

TEST_F(GemBox, ANewLinkBehindItsCurtainKeepsToTheServersLevel) {
  Press("btn_pass_all");
  // No card is picked here, so the box plays itself: 3 + 3.5 + 2 + 15 + 1.5 = 25 seconds until the
  // button shows, within the 30 allowed.
  ASSERT_TRUE(RunUntil([] { return Shows("btn_continue"); }, 30));
  Press("btn_continue");
  LHDB_GameUIMediator::GetInstnace()->ReConnect();
  RunSeconds(2);
  ExpectLedgerAgrees();
  EXPECT_TRUE(CanPress("btn_start"));
}

TEST_F(GemBox, AnAwardThatIsNoneOfTheFiveIsDropped) {
  // The nearest indexes outside 0 to 4. Each logs one error and returns before the stage is shown.
  for (const int index : {-1, 5}) Hear(LHDB_Msg::OPEN_BAOHE_RES, lhdb::OpenBaoheResDef{.iAwardIndex = index});
  EXPECT_FALSE(Shows("bg_03"));
  EXPECT_EQ(TakeErrors().size(), 2u);
}

}  // namespace
