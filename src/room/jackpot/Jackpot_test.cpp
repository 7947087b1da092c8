/*
 * Tests the jackpot's panels in a simulated room: how often the bar takes new figures, how the
 * wheel finds and counts a prize, how records are ordered and cut, and how long a badge stays. The
 * tests get a panel from the mediator, call its methods as the server's messages or a click would,
 * and then read its public fields or let simulated time run.
 */
#include "engine/scene/Frame.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/records/room/LotteryRecords.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/jackpot/ZQ_JackpotLottSmallPanel.h"
#include "room/jackpot/ZQ_JackpotRecordPanel.h"
#include "room/jackpot/ZQ_JackpotTopPanel.h"
#include "room/jackpot/ZQ_JackpotTurnTablePanel.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;

class Jackpot : public InRoom {
 protected:
  static ZQ_UIMediator& Ui() { return *ZQ_UIMediator::Instance(); }
  static ServerJPRecordItem Win(const std::string& date, int64_t gold = 1) {
    // The blanks around the name are there for the record list's test, which expects them trimmed.
    return {.iJackPotType = 1, .szNickName = " ann ", .szRecordDate = date, .lJackPotMoney = gold};
  }
};

TEST_F(Jackpot, FiguresAreTakenEveryTenMinutesOrAfterAWonPool) {
  ZQ_JackpotTopPanel& bar = *Ui().JackpotTopPanel();
  // Makes the bar take the very next figures instead of counting up to them first.
  bar.RefreshIndex = ZQ_JackpotTopPanel::kShowNext;
  const auto grand = [&](int64_t told) {
    bar.RefreshJackpot(1, 2, told);
    return bar.m_iMinMoneyNum[ZQ_JackpotTopPanel::kGrand];
  };
  EXPECT_EQ(grand(1000), 1000);
  // What counts is calls, not time: 600 are passed over and the next is taken.
  for (int i = 0; i < 600; ++i) EXPECT_EQ(grand(2000), 1000);
  EXPECT_EQ(grand(3000), 3000);
}

TEST_F(Jackpot, TheSignThatInvitesToDrawTakesPressesDownToItsEdge) {
  ZQ_JackpotTopPanel& bar = *Ui().JackpotTopPanel();
  bar.Show();
  bar.lott_eff->SetActive(true);
  RunSeconds(1);
  const Rect sign = Find<UISprite>("eff/ready")->ScreenRect();
  // The point lies in the middle of the sign's width but only 3 % of its height from the edge.
  EXPECT_EQ(UIEventRouter::HitAt(rects::At(sign, {0.5f, 0.03f})), bar.turntable_btn->gameObject);
}

TEST_F(Jackpot, TheWheelKnowsAPrizeByItsAmountWithOrWithoutTheBonus) {
  ZQ_JackpotTurnTablePanel& wheel = *Ui().JackpotTurnTablePanel();
  struct Case {
    int type;
    int64_t won;
    int slot;
  };
  // 300 is the third of the six amounts, hence slot 2. 999 is none of them, so there the slot has
  // to come from the type.
  for (const auto& [type, won, slot] : {Case{0, 300, 2}, Case{2, 999, 7}, Case{9, 999, 8}}) {
    wheel.GetLottMsg(
        {.cWinType = static_cast<uint8_t>(type), .lWinMoney = won, .iLottMoneyNums = {100, 200, 300, 400, 500, 600}});
    EXPECT_EQ(wheel.index, slot);
  }
  // Just one of the three cases may log an error.
  EXPECT_THAT(TakeErrors(), ElementsAre("奖池错误"));
}

TEST_F(Jackpot, ADrawIsShownThoughTheWheelWasClosedMeanwhile) {
  ZQ_JackpotTurnTablePanel& wheel = *Ui().JackpotTurnTablePanel();
  wheel.OnReceiveRewardInfo({.iLottMoneyNums = {100, 200, 300, 400, 500, 600}});
  // The wheel is closed between the opening answer and the draw, and the draw must bring it back.
  wheel.OnClick(*wheel.btn_close->gameObject);
  wheel.GetLottMsg({.lWinMoney = 300, .iLottMoneyNums = {100, 200, 300, 400, 500, 600}});
  RunSeconds(2);
  EXPECT_TRUE(Shows("ZQ_JackpotTurnTablePanel"));
  EXPECT_TRUE(RunUntil([&] { return !wheel.onTurnTable; }, 15));
}

TEST_F(Jackpot, AWonPoolIsCountedToItsEndAtAnyFrameRate) {
  ZQ_JackpotTurnTablePanel& wheel = *Ui().JackpotTurnTablePanel();
  constexpr int64_t kWon = 1'000'000;
  wheel.GetLottMsg({.cWinType = 3, .lWinMoney = kWon});
  ASSERT_TRUE(RunUntil([&] { return Shows("eff_cs"); }, 15));
  constexpr int kFramesASecond = 30;
  // These are 195 frames of a thirtieth of a second. A count that moved by a fixed step for each
  // frame could fall short here.
  for (int frame = 0; frame < 6.5 * kFramesASecond; ++frame) Frame::RunSimulated(1.0 / kFramesASecond);
  EXPECT_TRUE(Shows("eff_cs"));
  EXPECT_EQ(wheel.m_iShowMoney, kWon);
}

TEST_F(Jackpot, RecordsStandNewestFirstAndTheListStaysShort) {
  ZQ_JackpotRecordPanel& panel = *Ui().JackpotRecordPanel();
  // The list arrives unsorted, and the last date lacks its day and time, so its row prints the
  // separators with nothing between them.
  panel.CreateRecordInfo({Win("3/15 10:00", 2), Win("3/15 9:05", 1), Win("12", 3)});
  EXPECT_EQ(panel.recordList[1].time->Text(), "3/15 9:05");
  EXPECT_EQ(panel.recordList[1].name->Text(), "ann");
  EXPECT_EQ(panel.recordList[2].time->Text(), "12/ :");  // last year's
  while (panel.recordInfoList.size() < 127) panel.AddRecord(Win("1/1 0:00"));
  // This is the 128th record, which makes the panel drop the 28 oldest and log the 100 that
  // remain.
  panel.AddRecord(Win("1/1 0:00"));
  EXPECT_EQ(panel.recordInfoList.size(), 100);
  EXPECT_THAT(TakeErrors(), ElementsAre("100条记录"));
}

TEST_F(Jackpot, ABadgeShowsForThreeSecondsOnASeatThatExists) {
  ZQ_JackpotLottSmallPanel& badges = *Ui().JackpotLottSmallPanel();
  badges.GetGold(0, 1, 0);
  // Seats run from 0 to 3, so 4 must be ignored, as must the amount of 0 above.
  badges.GetGold(5, 4, 0);
  EXPECT_FALSE(Shows("zhuanpan_1"));
  badges.GetGold(12'345, 1, 3);
  RunSeconds(2);
  // The second win comes at second 2 and starts the three seconds again: the badge still shows at
  // 4.8 and is gone at 5.2. Its type 0 also hides the picture that type 3 had shown.
  badges.GetGold(54'321, 1, 0);
  RunSeconds(2.8);
  EXPECT_TRUE(Shows("zhuanpan_1"));
  EXPECT_FALSE(Shows("zhuanpan_1/eff_zhuanpan_1000/man_spr"));
  RunSeconds(0.4);
  EXPECT_FALSE(Shows("zhuanpan_1"));
}

}  // namespace
