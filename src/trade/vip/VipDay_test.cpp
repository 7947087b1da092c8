/*
 * Checks the VIP gifts, the weekly sale and the boxes in a running lobby or room, including levels
 * without a row and the change of the week. The tests write server values straight into the
 * globals or the login parameters, then open a panel and read what it shows.
 */
#include "data/LoginParameters.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/rules/DailyGifts.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/boxes/ZQ_LbBaoXiangPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/vip/ZQ_LbVIPAwardPanel.h"
#include "localserver/Calendar.h"
#include "testing/InRoom.h"
#include "trade/vip/VipInfo.h"
#include "trade/vip/ZQ_VipPanel.h"

namespace {

using VipDay = InLobby;
using VipInRoom = InRoom;

// Chosen to lie beyond the rows of the tables.
constexpr int kNoSuchLevel = 99;

TEST_F(VipDay, ALevelWithoutARowHasNoGiftsAndNoFigure) {
  ZQ_LbVIPAwardPanel& gifts = *Mediator().VIPAwardPanel();
  gifts.Display(3);
  const size_t shown = gifts.singleGoods.size();
  EXPECT_GT(shown, 0u);
  // Showing the same level twice must replace the goods, not add to them.
  gifts.Display(3);
  EXPECT_EQ(gifts.singleGoods.size(), shown);
  gifts.Hide();
  gifts.Display(kNoSuchLevel);
  EXPECT_TRUE(gifts.singleGoods.empty());
  EXPECT_FALSE(Shows("ZQ_LbVIPAwardPanel"));
}

TEST_F(VipDay, TheGoldThatIsMadeUpCountsToTheSumWithoutTheBonusAndIsShownOnce) {
  const int64_t gold = Player().m_iMoney.gold;
  Player().m_iTodayFirstLogin = 1;
  ZQ_GlobalData::complementGold = 1'200'000;
  // The sum already contains the bonus, so it is divided by 100 plus the percentage: with a bonus
  // of 20, 1'200'000 / 120 * 100 gives 1'000'000.
  const int64_t percent = 100 + ZQ_GlobalData::GetVipAddPercent();
  ZQ_LbVIPAwardPanel& gifts = *Mediator().VIPAwardPanel();
  gifts.CheckVipComplement();
  EXPECT_EQ(Mediator().BaoXiangPanel()->tableGoldNumStep.back(), 1'200'000 / percent * 100);
  RunSeconds(2);
  EXPECT_TRUE(UIEventRouter::GoBack());  // skips the counting, as a click does
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_NewGetAwardPanel"); }));
  // The amount is used up once shown, which is why the second check below opens nothing.
  EXPECT_EQ(gifts.GetAddCoin(), 0);
  EXPECT_EQ(Player().m_iMoney.gold, gold);  // the server had credited it before the login
  RunSeconds(1);
  Press("ZQ_NewGetAwardPanel/confirm_btn");
  gifts.CheckVipComplement();
  EXPECT_FALSE(Shows("ZQ_LbBaoXiangPanel"));
}

TEST_F(VipDay, TheGiftsOfAWeekAreOnSaleAgainInTheNext) {
  constexpr int kLevel = rules::kFirstLevelOfDailyGifts;
  // Puts the count at the week's limit, so the gift starts as sold out. The first entry of the
  // limits belongs to the first level.
  LoginParameters::Set(rules::DailyGiftsBought(kLevel), rules::kDailyGiftsAWeek.front());
  ZQ_VipPanel::GetInstance()->Display(0, {});
  VipInfo& page = *ZQ_VipPanel::GetInstance()->nowVipInfo;
  page.Refresh(kLevel);
  RunSeconds(1);
  EXPECT_FALSE(page.buy_btn->gameObject->ActiveSelf());
  // Seven midnights lead past the end of the week on whichever day the test starts.
  for (int day = 0; day < localserver::calendar::kDaysAWeek; ++day) localserver::calendar::SkipADay();
  RunSeconds(1);
  EXPECT_TRUE(page.buy_btn->gameObject->ActiveSelf());
}

TEST_F(VipInRoom, OnlyTheBoxOfAReachedLevelSendsThePlayerToTheLobby) {
  // The total is exactly what level 1 costs, so the box at the bottom is that of level 2, still
  // out of reach. Pressing it just shows the box; the box of level 1 is the one that sends the
  // player away.
  ZQ_VipPanel::GetInstance()->Display(ZQ_VipProfiles::GetCrgeNum(1), {});
  RunSeconds(1);
  Press("vip_bottom/vip_box/vip_box_btn");
  EXPECT_EQ(AlertText(), "");
  EXPECT_EQ(TextOf("vip_box_level_Label"), "2");
  Press("vip_box_close_btn");
  Press("vipInfo_box_btn");
  EXPECT_EQ(AlertText(), "请返回大厅领取!");
}

}  // namespace
