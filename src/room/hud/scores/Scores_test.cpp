/*
 * Plays wins and special kills in a running room and checks what the seat's wheel and the score
 * panels show and what the gold counter gains. The wheel tests call ZQ_ZhuanpanPanel directly and
 * let time run, since opening, rolling and closing hang on ticks and timers. The panel tests drive
 * the bursts of a kill by hand through ZQ_BombFishPanel. Kills that go through the room end by
 * comparing balances.
 */
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/hud/scores/ZhuanPanItem.h"
#include "room/hud/seat/PlayMainSubContain.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;

constexpr int kPlainFish = 50;
// This fish takes the rolling branch of the wheel and kPlainFish the fixed one; the tests below
// rest on that difference.
constexpr int kVariableFish = 178;
constexpr int kWarhead = 605;

class Scores : public InRoom {
 protected:
  static ZQ_ZhuanpanPanel& Wheels() { return *ZQ_UIMediator::Instance()->ZhuanpanPanel(); }
  static ZQ_BombFishPanel& Panels() { return *ZQ_UIMediator::Instance()->BombFishPanel(); }
  static int Seat() { return Me().m_iTableNumExtra; }
  static ZhuanPanItem& Wheel() { return *Wheels().m_arrZhuanpan.at(Seat()); }
  // The bet is fixed at 100, so a multiple of 300 shows as 30000.
  static void Win(int multiple, int fishType) {
    Wheels().ShowZhuanPan(multiple, 100, Seat(), 0, fishType, false, false);
  }
  static bool IsShown(const Component& part) { return part.gameObject->ActiveSelf(); }
  static int64_t Counter() {
    return ZQ_UIMediator::Instance()->PlayMainPanel()->contains.at(Me().m_iDisplayPos)->m_iGoldNum;
  }
};

TEST_F(Scores, TheWheelShowsMoreOfAGreaterWinAndClosesByItself) {
  // 9 is under the least multiple of 10 and no prop is given, so the wheel stays closed.
  Win(9, kPlainFish);
  EXPECT_FALSE(Wheels().CheckShowZhuanPan(Seat()));

  struct Case {
    int multiple;
    bool praise, name, picture;
  };
  // The greatest win comes first, so the next two also prove that its picture and name are
  // cleared. 49 is the last praised multiple, 50 the first that names its fish, 300 the first with
  // a picture. None of them rolls, so each replaces the one before.
  for (const Case& win : {Case{300, false, true, true}, Case{49, true, false, false}, Case{50, false, true, false}}) {
    SCOPED_TRACE(win.multiple);
    Win(win.multiple, kPlainFish);
    RunSeconds(0.7);
    SavePicture(fmt::format("seat_wheel_{}", win.multiple));
    EXPECT_EQ(Wheel().gold_lab->Text(), std::to_string(win.multiple * 100));
    EXPECT_EQ(IsShown(*Wheel().lab_spr), win.praise);
    EXPECT_EQ(IsShown(*Wheel().fish_name_spr), win.name);
    EXPECT_EQ(IsShown(*Wheel().fish_spr), win.picture);
  }

  // A count of 2 passes although it is under 10, because the limit doesn't apply to props.
  Wheels().ShowZhuanPan(2, 1, Seat(), kWarhead, 0, false, false);
  RunSeconds(2.2);
  SavePicture("seat_wheel_prop");
  EXPECT_EQ(Wheel().gunBaseLabel_num->Text(), "x2");
  EXPECT_TRUE(Wheels().CheckShowZhuanPan(Seat()));
  // The wheel is still open at 2.2 seconds and gone at 2.8, which includes the 0.4 seconds of
  // closing.
  RunSeconds(0.6);
  EXPECT_FALSE(Wheels().CheckShowZhuanPan(Seat()));

  Kill(Spawn(kPlainFish));
  EXPECT_TRUE(RunUntil([] { return Wheels().CheckShowZhuanPan(Seat()); }));
  ExpectAgreement(10);
}

TEST_F(Scores, AVariableWinRollsThroughItsGearsAndOnlyGreatOnesWaitForIt) {
  const std::pair<int, std::vector<int64_t>> cases[] = {
      {100, {0, 40, 70, 100}},
      {4005, {0, 500, 1000, 1500, 2000, 2500, 3000, 3500, 4000}},
      {5000, {0, 500, 1000, 1500, 2000, 2500, 3000, 3500, 5000}},
  };
  // The gears are computed without a wheel or label. 4005 ends at 4000, rounded down to tens; 5000
  // jumps from 3500 to its end, because eight gears after the 0 are the most allowed.
  NumAni number;
  for (const auto& [multiple, gears] : cases) {
    number.CalculateListShowNum(multiple, 1);
    EXPECT_EQ(number.m_lisShowNum, gears);
  }
  // Steps of 7 reach multiples that aren't round: 317 must end at 310.
  for (int multiple = 310; multiple < 4000; multiple += 7) {
    number.CalculateListShowNum(multiple, 1);
    ASSERT_TRUE(std::ranges::is_sorted(number.m_lisShowNum));
    ASSERT_EQ(number.m_lisShowNum.back(), multiple / 10 * 10);
  }

  // The first win rolls and keeps the wheel busy. 299 is dropped as too small and 900 because its
  // fish has a fixed worth; 300 of the variable fish waits in the queue.
  Win(100, kVariableFish);
  Win(299, kVariableFish);
  Win(900, kPlainFish);
  Win(300, kVariableFish);
  ASSERT_TRUE(RunUntil([] { return Wheel().m_numAni.m_iStatus == NumAni::kHolding; }));
  SavePicture("seat_wheel_rolled");
  EXPECT_EQ(Wheel().gold_lab->Text(), "1，0000");
  RunSeconds(3.5);
  EXPECT_THAT(Wheel().m_numAni.m_lisShowNum, ElementsAre(0, 10'000, 20'000, 30'000));
  EXPECT_TRUE(Wheel().m_lisZhuanpanInfo.empty());

  Wheels().RemovePlayer(Seat());
  // Closing hides the wheel after 0.4 seconds, and the next tick on a hidden wheel sets the number
  // idle.
  RunSeconds(0.5);
  EXPECT_FALSE(Wheels().CheckShowZhuanPan(Seat()));
  EXPECT_EQ(Wheel().m_numAni.m_iStatus, NumAni::kIdle);
}

TEST_F(Scores, AScorePanelPaysItsExactSumOnceAndServesTheNextKill) {
  constexpr int kMainId = 7001;
  constexpr int kHugeBet = 1'000'000;  // so that the amounts don't fit 32 bits
  ExpectAgreement(5);
  const int64_t before = Counter();
  const Ref<FishScorePanel> panel =
      Panels().ShowPanel(kMainId, kVariableFish, Seat(), kHugeBet, {200, 3000, 500}, kMainId);
  const int depth = panel->gameObject->Get<UIPanel>()->depth;
  panel->Show();
  // The first burst is 200 × 1,000,000, and the false gold adds 7 to what is shown. The later
  // bursts bring the sum to 3,700,000,000 without that 7.
  Panels().GetGoldOver(kMainId, 0);
  Panels().AddFalseGold(kMainId, 7);
  EXPECT_EQ(panel->iTotalGold, 200'000'007);
  Panels().GetGoldOver(kMainId, 0);
  EXPECT_EQ(Panels().GetBombValue(kMainId), 3'000'000'000);
  Panels().GetGoldOver(kMainId, 0);
  ASSERT_TRUE(RunUntil([&] { return panel->money_num_lab->Text() == "37，0000，0000"; }));
  SavePicture("score_panel");
  EXPECT_EQ(Counter(), before);  // the scattered coins pay nothing

  panel->HidePanel();
  ASSERT_TRUE(RunUntil([&] { return !Panels().IsSpecialFish(kMainId); }));
  RunSeconds(1);
  SavePicture("score_badge");
  EXPECT_EQ(Counter(), before + 3'700'000'000);

  // One that was never shown still ends, and pays nobody once its seat has left.
  EXPECT_EQ(Panels().ShowPanel(kMainId + 1, kVariableFish, Seat(), 10, {5}, kMainId + 1), panel);
  // The same panel object comes back from the pool. No other panel was open, so the depth count
  // started again at 1.
  EXPECT_EQ(panel->gameObject->Get<UIPanel>()->depth, depth);
  EXPECT_TRUE(panel->goldList.empty());
  // There is one burst but two calls, which leaves a single logged error.
  Panels().GetGoldOver(kMainId + 1, 10);
  Panels().GetGoldOver(kMainId + 1, 10);
  EXPECT_THAT(TakeErrors(), ElementsAre("数据异常2 1"));
  Panels().CheckPlayerLeaveRoom(Seat());
  panel->HidePanel();
  ASSERT_TRUE(RunUntil([] { return Panels().nowCount == 0; }));
  EXPECT_EQ(Counter(), before + 3'700'000'000);
}

TEST_F(Scores, AnotherSeatsPrizeCountsOnceThoughItsFishWasNeverSeen) {
  localserver::Player& other = SeatCompanion("harbour");
  const Ref<IFishEntity> fish = Spawn(kVariableFish);
  // With the fish gone from the list, the kill has to be booked without its entity.
  std::erase(ZQ_FishContain::m_instance->m_lisFishs, fish);
  Kill(fish, other);
  RunSeconds(40);
  ExpectAgreement(other);
}

}  // namespace
