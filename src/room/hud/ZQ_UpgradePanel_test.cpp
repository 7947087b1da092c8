/*
 * Raises players' levels on the local server and checks that the client's balances match the
 * accounts, whichever way the presents leave the card: by flight, by timeout, by a purchase or by
 * leaving the room. Rise grants the experience for the next level and runs the room until the
 * client has seen that level; the tests then let seconds pass and compare. Further cases cover
 * what hides the card, another seat's level and the transfer overlay.
 */
#include "room/hud/ZQ_UpgradePanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GameLevelProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/widgets/UISprite.h"
#include "localserver/room/play/Gunner.h"
#include "net/records/room/SeatRecords.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/hud/ZQ_ErlangShenTransfer.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_AwardFishPanel.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "testing/InRoom.h"

namespace {

using localserver::Account;

class LevelUp : public InRoom {
 protected:
  static ZQ_UpgradePanel& Panel() { return *ZQ_UIMediator::Instance()->UpgradePanel(); }
  static void EarnLevel(Account& account) { account.experience = ZQ_GameLevelProfiles::GetUpExperience(account.level); }

  void Rise() {
    const int level = user.account.level;
    EarnLevel(user.account);
    // A failed assertion leaves only Rise; the test that called it goes on.
    ASSERT_TRUE(RunUntil([&] { return Me().m_iCurExpLevel > level; }));
  }

  void ExpectAllPaid() {
    ExpectAgreement();
    for (const int card : {ZQ_PropManage::m_sc_iLockFishCardID, ZQ_PropManage::m_sc_iLockScreenCardID}) {
      const PropInfoDef* held = Me().GetPropIDInfo(card);
      EXPECT_EQ(held ? int{held->iPropNum} : 0, user.account.PropCount(card)) << card;
    }
  }
};

TEST_F(LevelUp, ConfirmedPresentsFlyToTheSeat) {
  const int64_t before = user.account.gold;
  Rise();
  RunSeconds(2);
  EXPECT_EQ(TextOf("item_num_0"), std::to_string(user.account.gold - before));
  EXPECT_EQ(Panel().m_iCurPlayIndex, 0);
  SavePicture("level_up");
  Press("level_up/confirm_btn");
  RunSeconds(1.5);
  // The last of the three flights begins 0.6 seconds after the press.
  EXPECT_EQ(Panel().m_iCurPlayIndex, 3);
  SavePicture("level_up_drops");
  RunSeconds(ZQ_UpgradePanel::kPatience);
  ExpectAllPaid();
}

TEST_F(LevelUp, PresentsThatNeverFlyArePaidToo) {
  Rise();
  // The second card settles the first one's presents if they are still on it; its own are paid
  // when its patience runs out.
  Rise();
  RunSeconds(ZQ_UpgradePanel::kPatience + 3);
  EXPECT_FALSE(Shows("ZQ_UpgradePanel"));
  ExpectAllPaid();
}

TEST_F(LevelUp, PresentsOnAnOpenCardArePaidBeforeAPurchaseIsCounted) {
  Rise();
  RunSeconds(1);
  // Unless the client still lacks the card's gems at this point, the rest would prove nothing.
  ASSERT_LT(Me().m_iIntegral(), user.account.gems);
  Me().m_iQuibPoint(user.account.points + 100);  // which the purchase has cost
  ZQ_UIMediator::Instance()->InfullPanel()->OnQuibPointBuyItemSuccess();
  RunSeconds(1);
  EXPECT_EQ(Me().m_iIntegral(), user.account.gems);
  // Flown presents stay in the list, so an empty one means that HandOverUnflown has paid them.
  EXPECT_THAT(Panel().m_lisPropGeneralInfo, testing::IsEmpty());
}

TEST_F(LevelUp, PresentsOnAnOpenCardArePaidToWhoeverLeaves) {
  Rise();
  RunSeconds(1);
  LeaveRoom();
  EXPECT_EQ(ZQ_GlobalData::g_iIntegral, user.account.gems);
}

TEST_F(LevelUp, AShowThatComesWhileTheLastOneLeavesIsShown) {
  Panel().Display({0, 1}, {500, 3});
  RunSeconds(1);
  Press("level_up/confirm_btn");
  // No time runs between the press and this call, so the first card is still leaving with both
  // presents unflown.
  Panel().Display({0, 607}, {0, 2});
  RunSeconds(1);
  EXPECT_TRUE(CanPress("level_up/confirm_btn"));
  EXPECT_EQ(Panel().item_icon_0->SpriteName(), "prop_607");
  EXPECT_FALSE(Shows("item_icon_1"));
  ASSERT_EQ(Panel().m_lisPropGeneralInfo.size(), 1u);
  EXPECT_EQ(Panel().m_lisPropGeneralInfo[0]->position, Panel().item_icon_1->gameObject->LocalPosition());
}

TEST_F(LevelUp, AnOpenWindowStepsAsideForABosssShowAndComesBack) {
  constexpr int kGhostCaptain = 1603;
  constexpr const char* kButton = "level_up/confirm_btn";
  const Ref<IFishEntity> boss = Spawn(kGhostCaptain);
  Rise();
  ASSERT_TRUE(RunUntil([&] { return Shows(kButton); }));
  Kill(boss);
  RunSeconds(1);
  // The card's ten seconds pass in this loop while the show hides it, so it can come back only if
  // its clock was set anew.
  for (int second = 0; second < ZQ_UpgradePanel::kPatience; ++second) {
    EXPECT_FALSE(Shows(kButton)) << second;
    RunSeconds(1);
  }
  EXPECT_TRUE(RunUntil([&] { return Shows(kButton); }, 10));
  // Eight seconds after its return the card is still within its 9.5 to 10 seconds; the four that
  // follow take it past them.
  RunSeconds(ZQ_UpgradePanel::kPatience - 2);
  EXPECT_TRUE(Shows(kButton));
  RunSeconds(4);
  EXPECT_FALSE(Shows(kButton));
  ExpectAllPaid();
}

TEST_F(LevelUp, ThePresentsWaitBehindAWindowThatIsOpen) {
  ZQ_UIMediator::Instance()->AwardFishPanel()->ShowPanel(true);
  Rise();
  RunSeconds(ZQ_UpgradePanel::kPatience + 3);
  Press("ZQ_AwardFishPanel/dialog/cancel_btn");
  RunSeconds(1);
  EXPECT_TRUE(CanPress("level_up/confirm_btn"));
}

TEST_F(LevelUp, AnotherSeatsPresentsReachItsCounters) {
  localserver::Player& bob = SeatCompanion("bob");
  const int64_t before = bob.account.gold;
  EarnLevel(bob.account);
  // The request goes straight to the server's handler in bob's name.
  localserver::FishHandlers::Handle(ZQ_GameUdpMsgType::UDP_PLAYER_EXP_VALE_REQ_RES, bob,
                                    XConvert::ToByte(CurrentPlayerLevel{}));
  RunSeconds(3);
  EXPECT_GT(bob.account.gold, before);
  ExpectAgreement(bob);
  EXPECT_FALSE(Shows("ZQ_UpgradePanel"));
}

TEST_F(InRoom, TheTransferOverlayShowsForFourSeconds) {
  ZQ_ErlangShenTransfer::GetInstance()->Display();
  RunSeconds(2);
  SavePicture("transfer");
  EXPECT_TRUE(Shows("ZQ_ErlangShenTransfer"));
  // The checks at 2 and 4.1 seconds enclose the end at four.
  RunSeconds(2.1);
  EXPECT_FALSE(Shows("ZQ_ErlangShenTransfer"));
}

}  // namespace
