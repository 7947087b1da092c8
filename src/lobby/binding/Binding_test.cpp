/*
 * Runs the award panel through three sets of gains in a row and checks the labels after each, then
 * the bars and the highest bet at the end. The same panel is reused, so leftovers of an earlier
 * run would show as well.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/binding/ZQ_LbBindAccountVipBetAwardPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "testing/InLobby.h"

namespace {

using Binding = InLobby;

constexpr int kGems = ZQ_PropManage::g_iRedGemID;
constexpr int kGold = ZQ_PropManage::g_iVoskPoint;

TEST_F(Binding, TheGainsAreCountedUpToTheirEndWhateverTheyAre) {
  ZQ_LbBindAccountVipBetAwardPanel& panel = *Mediator().BindAccountVipBetAwardPanel();
  // An award missing from the list must read "+0". The second row reaches the price of level 3
  // exactly. In the last, the two totals make 2,100,000,000, which still fits an int.
  const struct {
    int vipPoints, oldTotal, addedBets, oldBet;
    std::vector<MonsterGameAwardInfo> awards;
    std::string gems, gold;
  } gains[] = {
      {600, 0, 0, 0, {{kGold, 30'000}, {kGems, 100}}, "+100", "+3万"},
      {ZQ_VipProfiles::GetCrgeNum(3) * 100, 0, 2, 1, {{kGems, 7}}, "+7", "+0"},
      {2'000'000'000, 100'000'000, 1'000, 1'000, {}, "+0", "+0"},  // beyond every table
  };
  int closed = 0;
  for (const auto& [vipPoints, oldTotal, addedBets, oldBet, awards, gems, gold] : gains) {
    panel.CloseCallBack.Set({&panel, [&] { ++closed; }});
    panel.Display(vipPoints, oldTotal, addedBets, oldBet, awards);
    ASSERT_TRUE(RunUntil([] { return Shows("ZQ_LbBindAccountVipBetAwardPanel/confirm_btn"); }, 90)) << vipPoints;
    EXPECT_EQ(panel.gem_lab->Text(), gems);
    EXPECT_EQ(panel.money_lab->Text(), gold);
    const int level = ZQ_VipProfiles::GetVipLevel((vipPoints + oldTotal) / 100);
    EXPECT_EQ(panel.vip_lab->Text(), std::to_string(level));
    panel.OnClick(*panel.confirm_btn->gameObject);
    RunSeconds(1);
    EXPECT_FALSE(Shows("ZQ_LbBindAccountVipBetAwardPanel"));
  }
  // One call for each run; callbacks piling up from run to run would give 1 + 2 + 3 = 6.
  EXPECT_EQ(closed, 3);
  EXPECT_EQ(panel.bet_lab->Text(), "1万");  // the highest bet of all
  EXPECT_EQ(panel.vip_bar->FillAmount(), 1);
}

}  // namespace
