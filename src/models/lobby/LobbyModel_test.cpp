/*
 * Tests the lobby's player, its exchange of totals with a room, the small conversion tools and the
 * shop's rows. The player tests start from a fixed server time, because the end of a gun is
 * reckoned from it. Several of them write to process-wide state, such as the catalogue, the user
 * id and the global totals, before they call the player.
 */
#include "app/util/TimeUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/host/Preferences.h"
#include "models/lobby/ShopPanel_Model.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/XConvert.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::SizeIs;
using testing::StartsWith;

class LobbyPlayer : public EngineTest {
 protected:
  static constexpr int kNow = 1'700'000'000;
  static constexpr int kWeek = 604'800;

  LobbyPlayer() { TimeUtil::serverRealTimeStamp(kNow); }

  static void Catalogue(const PropDescription& prop) {
    ZQ_PropManage::m_dicPropDes[prop.iPropID] = std::make_shared<PropDescription>(prop);
  }

  ZQ_LbPlayerNode player;
};

TEST_F(LobbyPlayer, GrantsExtendAGunAndNeverShortenIt) {
  // A gun that the player has never had counts as overdue.
  EXPECT_TRUE(player.IsGunOverdue(310));
  player.AddGun(310, 7);
  player.AddGun(310, 7);
  // The reference is read again after later grants, so `AddGun` has to change the entry in place.
  const EquipmentInfoDef& gun = *player.GetEquipment(310);
  EXPECT_EQ(gun.iEndTimeStamp, kNow + 2 * kWeek);
  EXPECT_FALSE(player.IsCloseGunFunc(310));

  TimeUtil::serverRealTimeStamp(kNow + 3 * kWeek);
  EXPECT_TRUE(player.IsGunOverdue(310));
  // The gun ran out at two weeks and it is now week three, so the seven days count from now and
  // end at week four, not from the old end.
  player.AddGun(310, 7);
  EXPECT_EQ(gun.iEndTimeStamp, kNow + 4 * kWeek);

  // 36,500 days are 3,153,600,000 seconds, more than a signed 32-bit time can hold. The single day
  // granted afterwards must not turn the permanent gun back into a dated one.
  player.AddGun(310, 36'500);
  player.AddGun(310, 1);
  EXPECT_EQ(gun.iHaveType, ZQ_LbPlayerNode::kPermanent);

  TimeUtil::serverRealTimeStamp(INT32_MAX - kWeek);
  // Only 604,800 seconds are left before the largest 32-bit time, and 30 days need 2,592,000.
  player.AddGun(311, 30);
  EXPECT_EQ(player.GetEquipment(311)->iHaveType, ZQ_LbPlayerNode::kPermanent) << "no field holds the date";
}

TEST_F(LobbyPlayer, ANewEquippedEntryIsTheOnlyOneButAReplacedOneIsNot) {
  // An entry whose UUID is 0 is refused.
  EXPECT_FALSE(player.AddEquipmentInfo({.iUUID = 0, .iPropID = 606}));
  player.AddEquipmentInfo({.iUUID = 1, .iPropID = 1000, .iIsEquiped = 1});
  player.AddEquipmentInfo({.iUUID = 2, .iPropID = 1001, .iIsEquiped = 1});
  EXPECT_TRUE(!player.IsEquiped(1) && player.IsEquiped(2));
  // UUID 1 is known already, so its entry is replaced without taking the mark from UUID 2, and
  // both end up equipped.
  player.AddEquipmentInfo({.iUUID = 1, .iPropID = 1000, .iIsEquiped = 1});
  EXPECT_TRUE(player.IsEquiped(1) && player.IsEquiped(2));
  player.DeleteEquipment(1);
  EXPECT_EQ(player.GetEquipmentUUID(1000), 0u);
  EXPECT_EQ(player.GetEquipmentID(2), 1001);
}

TEST_F(LobbyPlayer, OnlyMoreOfABackpackPropIsNew) {
  ZQ_GlobalData::m_iUserId = 1001;
  Catalogue({.iPropID = 310, .iInPack = 1});
  player.AddProp(310, 5, 0, 0);
  player.SaveLobbyData();
  EXPECT_EQ(Preferences::GetInt("ZQ_1001prop310"), 5);
  // Prop 999 has more than was stored, but it isn't in the catalogue as a backpack prop, so it
  // leaves the mark alone.
  player.AddProp(999, 1, 0, 0);
  player.JudgeNewGoods();
  EXPECT_FALSE(player.m_bNewPack);
  // Now 6 against the stored 5.
  player.AddProp(310, 1, 0, 0);
  player.JudgeNewGoods();
  EXPECT_TRUE(player.m_bNewPack);
}

TEST_F(LobbyPlayer, TaskTexts) {
  // Up to 100,000 the number is written out; above it counts in ten thousands with one decimal,
  // which is dropped only for a whole result: 200,000 gives "20W", but 100,001 gives "10.0W".
  for (const auto& [need, text] :
       {std::pair{100'000, "100000"}, {100'001, "10.0W"}, {123'456, "12.3W"}, {155'000, "15.5W"}, {200'000, "20W"}}) {
    EXPECT_EQ(player.GetDailyTaskContent(1, 1, need), fmt::format("完成{}次大奖赛", text));
  }
  EXPECT_EQ(player.GetDailyTaskContent(1, 16, 1), "");

  Catalogue({.iPropID = 410, .bBound = true, .strPropDepict = {"锁定"}});
  player.m_iGunBetValue = 50;
  DailyTaskInfoDef task;
  task.iTaskType = 1;
  task.iSubtaskType = 15;
  task.iNeedNum = 10;
  task.iTaskProgress = 200;
  task.iAwardId = 410;
  task.iAwardNum = 5;
  player.m_listDailyTaskInfo = {task};
  // Need and award are both multiplied by the gun's bet: 10 * 50 = 500 gold to catch, and 5 * 50 =
  // 250 props.
  EXPECT_EQ(player.GetDailyTaskTips(), "捕鱼获得500金币,即可获得绑定锁定x250");
  player.m_listDailyTaskInfo[0].iAwardId = ZQ_PropManage::g_iVoskPoint;
  ZQ_GlobalData::CLIENT_BET = 10;
  // With a client bet of 10 the gold amounts are shown tenfold: 500 becomes 5000 and 250 becomes
  // 2500.
  EXPECT_EQ(player.GetDailyTaskTips(), "捕鱼获得5000金币,即可获得2500金币");
  // The progress is compared without the client bet: 500 reaches 10 * 50, though the text spoke of
  // 5000, and a finished task gives no tip.
  player.m_listDailyTaskInfo[0].iTaskProgress = 500;
  EXPECT_EQ(player.GetDailyTaskTips(), "");
}

TEST_F(LobbyPlayer, TheLeaveTipFollowsWhatIsLeft) {
  EXPECT_THAT(player.GetLeaveGameTip(), StartsWith("您一局"));
  ZQ_GlobalData::isIntoGame = true;
  EXPECT_THAT(player.GetLeaveGameTip(), StartsWith("金币打完了"));
  player.m_iRemainReceiveTimes = 1;
  EXPECT_THAT(player.GetLeaveGameTip(), StartsWith("你真的想"));
  // The relief that can be had now goes before the times that remain.
  player.m_bCanReceiveRelief = true;
  EXPECT_THAT(player.GetLeaveGameTip(), StartsWith("您还有"));
  // A single gold piece ends the claim to relief, and with it the tip changes.
  player.AddMoney(1);
  EXPECT_FALSE(player.m_bCanReceiveRelief);
  EXPECT_THAT(player.GetLeaveGameTip(), StartsWith("真的不想"));
}

TEST_F(LobbyPlayer, TakesBackWhatARoomHasMadeOfItsTotals) {
  // More than 32 bits hold, so a narrowing on the way to the room or back would show.
  player.m_iMoney = Gold(5'000'000'000);
  player.m_iKelvoLevel = 3;
  player.m_iGunBetValue = 50;
  player.m_listNewerTaskInfo.resize(2);
  player.m_listNewerTaskInfo[0].iTaskType = 2;
  player.m_listNewerTaskInfo[1].iTaskType = 3;
  ZQ_GlobalData::LBSetGlobalDate(&player);
  EXPECT_EQ(ZQ_GlobalData::g_iMoney, 5'000'000'000);

  Clock::Advance(150);
  ZQ_GlobalData::g_iMoney -= 7;
  ZQ_GlobalData::g_iKelvoLevel = 4;
  ZQ_GlobalData::g_iCurMaxBetValue = 100;
  EXPECT_FALSE(ZQ_GlobalData::LBGetGlobalDate(&player));
  EXPECT_EQ(player.m_iStartMoney, 4'999'999'993);
  EXPECT_EQ(player.m_iGunBetValue, 100);
  EXPECT_EQ(player.m_listNewerTaskInfo[0].iTaskProgress, 100);
  EXPECT_EQ(player.m_listNewerTaskInfo[1].iTaskProgress, 2);

  player.m_iGunBetValue = 1500;  // forged in a room that has bets of its own
  // The room's bet was last set to 100; the player's greater one has to survive the copying.
  ZQ_GlobalData::LBGetGlobalDate(&player);
  EXPECT_EQ(player.m_iGunBetValue, 1500);
  EXPECT_EQ(player.m_iCloakBetValue, 1000) << "which the gun's bet brings";
}

using LobbyTools = EngineTest;

TEST_F(LobbyTools, HexAndTime) {
  int discarded = -1;
  // The digits left are 0, 1 and 2, which make one byte; "x", "G" and the odd "2" are the three
  // discarded characters.
  EXPECT_THAT(ZQ_LbCommMethod::GetBytes("0x1G2", discarded), ElementsAre(0x01));
  EXPECT_EQ(discarded, 3);
  EXPECT_THAT(ZQ_LbCommMethod::HexToByte("fF0"), ElementsAre(0xff));
  EXPECT_EQ(ZQ_LbCommMethod::ConvertSecondToTime(3725), "01:02:05");
  EXPECT_EQ(ZQ_LbCommMethod::ConvertSecondToTime(360'000), "100:00:00");
  // There and back through the local calendar, so the result doesn't depend on the machine's time
  // zone.
  EXPECT_EQ(ZQ_LbCommMethod::ConvertDateTime(ZQ_LbCommMethod::GetNoralTime(1'690'000'000)), 1'690'000'000);
}

TEST_F(LobbyTools, ShopRowsAreReplacedOnlyByAWholeBlock) {
  const auto read = [](const std::vector<int32_t>& words) {
    int offset = 0;
    ShopPanel_Model::HandleServerData(XConvert::ToByte(words), offset);
  };
  read({});
  EXPECT_FALSE(ShopPanel_Model::IsCallBack);
  // A count of 2, then seven words a row. Row 11 has 0 purchases and keeps its first-charge offer;
  // row 12 has 1 and has lost it.
  read({2, 11, 6, 600, 500, 20, 0, 9, 12, 6, 600, 500, 0, 1, 8});
  // Announces three rows but brings one, so the whole block is dropped with one logged error: item
  // 13 stays unknown and item 11 keeps its values.
  read({3, 13, 6, 600, 500, 20, 0, 9});
  EXPECT_THAT(TakeErrors(), SizeIs(1));
  EXPECT_EQ(ShopPanel_Model::GetCommodityGoldCoin(13).GoldCoinItemID, 0);
  EXPECT_EQ(ShopPanel_Model::GetCommodityGoldCoin(11).GoldCoinGiveaways, 20);
  EXPECT_TRUE(ShopPanel_Model::GetCommodityGoldCoin(11).GoldCoinIsFirstCharge);
  EXPECT_FALSE(ShopPanel_Model::GetCommodityGoldCoin(12).GoldCoinIsFirstCharge);
  ShopPanel_Model::SetGoldCoinState(11, false);
  EXPECT_FALSE(ShopPanel_Model::GetCommodityGoldCoin(11).GoldCoinIsFirstCharge);
}

}  // namespace
