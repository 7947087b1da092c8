/*
 * Plays ship orders through the aquarium's own page and checks them on both sides: Kept() is what
 * the local server holds, Me() what the client believes. A test prepares the server's record
 * first, since entering the aquarium loads from it; what is changed later has to be written to
 * each side it concerns. Order() is the client's live order, so tests shorten its countdowns or
 * replace it outright, then reopen the page to have it drawn anew. RunUntil waits for replies of
 * the server, RunSeconds for countdowns and animations.
 */
#include "pets/ship/ZQ_FPShipTaskPanel.h"

#include "engine/input/Input.h"
#include "engine/widgets/UIDriver.h"
#include "localserver/Calendar.h"
#include "net/InsideMsgUtil.h"
#include "net/RecordReader.h"
#include "pets/model/PetRules.h"
#include "pets/protocol/ShipRecords.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;

class PetShip : public BeforeAquarium {
 protected:
  // A reference to the live order: writing to it changes what the page shows when it is next
  // drawn.
  static AquariumShipTaskInfo& Order() { return Me().m_aquariumShipTaskInfo; }
  static void Reopen() { Panels().m_pFPShipTaskPanel->ShowPanel(); }
  static std::string Countdown() { return TextOf("hour_lab") + TextOf("minute_lab") + TextOf("second_lab"); }
};

// The first change takes 200 of the 500, the second is refused although 300 are left. After that
// the order's two countdowns are cut short to see the ship arrive, leave and be followed by
// another.
TEST_F(PetShip, AnOrderCanBeChangedWhileTheShipSailsAndIsFollowedByTheNext) {
  SetLevel(12);
  Kept().money = 500;
  EnterAquarium();
  PressAndWait("shiptask_btn");
  Press("change_btn");
  EXPECT_EQ(TakeAlert(), "是否花费[ffff00]200[-]鱼币更换此次订单?\n（剩余[ffff00]3[-]次）");
  ExpectAgreement();
  EXPECT_EQ(Kept().money, 300);
  SavePicture("pets_ship_sailing");
  Press("change_btn");
  // Takes the question about the price, so that the next alert is the refusal.
  TakeAlert();
  EXPECT_EQ(TakeAlert(), "鱼币不足，快去养鱼获得鱼币吧！");
  // The server still has level 12; the client's level alone decides here whether the button can be
  // pressed.
  Me().m_iAquariumLevel = 9;
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds, hence "010205".
  Order().m_iBeginLeftTime = 3725;
  Reopen();
  EXPECT_EQ(Countdown(), "010205");
  EXPECT_FALSE(CanPress("change_btn"));
  SavePicture("pets_ship_locked");

  Order().m_iBeginLeftTime = 1;
  Order().m_iEndLeftTime = 2;
  ASSERT_TRUE(RunUntil([] { return Shows("board/buttons/confirm_btn"); }));
  EXPECT_EQ(TextOf("board/time_lab"), "货船出发倒计时：");
  // Copied as a number, because the next order overwrites the one that Order() refers to.
  const int order = Order().m_iTaskId;
  // Two days pass but the id goes up by one: ids follow the orders, not the days.
  for (int days = 0; days < 2; ++days) localserver::calendar::SkipADay();
  ASSERT_TRUE(RunUntil([&] { return Order().m_iTaskId == order + 1; }));
  EXPECT_FALSE(Shows("board/time_lab"));
}

// The day is skipped before the player may have an order, so it must not be taken off the first
// order's sailing time.
TEST_F(PetShip, TheFirstOrderStaysWholeAfterASleepBeforeIt) {
  EnterAquarium();
  localserver::calendar::SkipADay();
  Kept().level = Me().m_iAquariumLevel = pets::kFirstShipLevel;
  // The level was set directly, with no gain of experience, so the test asks for the order itself.
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_GET_SHIP_TASK_REQ, AquariumShipTaskReqDef{});
  ASSERT_TRUE(RunUntil([] { return Order().IsSailing(); }));
  // Gives the countdown time to run: an order that came with its time used up would stop sailing
  // here.
  RunSeconds(2);
  EXPECT_TRUE(Order().IsSailing());
}

TEST_F(PetShip, TheFirstShipThatComesDuringAVisitIsShownAtHome) {
  EnterAquarium();
  PressAndWait("arrow_btn");
  PressAndWait("single_charm_0/visit_btn");
  PressAndWait("arrow_btn");
  // Server and client get the same level and experience separately. Unlike in the test above, no
  // request is sent by hand.
  Kept().level = 2;
  Kept().Gain({pets::kExperience, 90});
  Me().m_iAquariumLevel = 2;
  Me().m_iAquariumTotalExp = 90;
  Me().AddFishPetProp({pets::kExperience, 90});
  ASSERT_TRUE(RunUntil([] { return Order().IsSailing(); }));
  RunSeconds(1);
  for (const char* button : {"unlock/confirm_btn", "expand/expand_btn", "dialog/closed_btn"}) PressAndWait(button);
  RunSeconds(1);
  EXPECT_FALSE(Shows("shiptask_btn"));
  PressAndWait("buttons/return_btn");
  EXPECT_TRUE(Shows("shiptask_btn") && Shows("dolphin"));
}

TEST_F(PetShip, ADeliveryNeedsItsGoodsAndAChoice) {
  SetLevel(3);
  Kept().props[411] = 2;
  EnterAquarium();
  // Wants two of prop 411 and one pet of kind 150, and offers 100 of prop 431 or one of 433. The
  // id stays that of the server's order.
  Order() = {Order().m_iTaskId, 0, 600, 0, 0, {411, 150}, {2, 1}, {431, 433}, {100, 1}};  // and no extra reward
  PressAndWait("shiptask_btn");
  EXPECT_FALSE(Shows("extra_award_spr"));
  EXPECT_EQ(TextOf("cost_fish_1/fish_num"), "0/1");  // a fry doesn't count
  Press("buttons/confirm_btn");
  EXPECT_EQ(TakeAlert(), "你还未满足订单条件哦！");

  // Growing up alone doesn't redraw the open page; the notice of a new prop makes it count again.
  Me().GetFishInfoInBowl(1)->iFishGrowPeriod = 1;
  Panels().OnAddProp(411);
  EXPECT_EQ(TextOf("cost_fish_1/fish_num"), "1/1") << "what comes while the page is open counts, too";
  Press("buttons/confirm_btn");
  EXPECT_TRUE(Shows("choose_tips_spr"));
  // Fed with the button up, the pointer hovers and doesn't press.
  Input::FeedPointer(UIDriver::PointOn("cost_fish_0/fish_spr"), false);
  RunFrames(3);
  EXPECT_EQ(TextOf("prop_tip_lab"), "[ffff00]贝壳[-]\n来源：\n黄金吊\n海龟\n");
  SavePicture("pets_ship_choice");
  Reopen();
  EXPECT_FALSE(Shows("prop_tip_lab"));
  Press("award_part/award_1/award_spr");
  EXPECT_FALSE(Shows("choose_tips_spr"));
  EXPECT_EQ(Me().m_iShipTaskChosenPropId, 433);

  // Now one reward is left to choose, and the second place shows the extra one, which can't be
  // chosen: pressing it leaves 0. Confirming then picks 431 by itself.
  Order().m_lisGainPropId.pop_back();
  Order().m_lisExtraGainPropId = {432};
  Order().m_lisExtraGainPropNum = {45};
  Reopen();
  EXPECT_EQ(TextOf("award_part/award_1/award_lab"), "45");
  Press("award_part/award_1/award_spr");
  EXPECT_EQ(Me().m_iShipTaskChosenPropId, 0);
  Press("buttons/confirm_btn");
  EXPECT_EQ(Me().m_iShipTaskChosenPropId, 431);
}

TEST_F(PetShip, ItsGuideFoldsTheFriendsInWhoHaveItsPlace) {
  SetLevel(pets::kFirstShipLevel);
  EnterAquarium();
  PressAndWait("arrow_btn");
  Me().m_bShipTaskGuide = true;
  Me().StartShipGuideIfDue();
  RunSeconds(1);
  EXPECT_TRUE(Shows("shiptask_btn"));
}

TEST_F(PetShip, WhatRipePetsBearIsHarvestedBeforeTheyAreDelivered) {
  SetLevel(12);
  Kept().capacity = 10;
  // Asked before the aquarium opens, so that the goods of this very order can be put into the
  // server's record.
  const Bytes reply = server.Ask(ZQ_FPMsgType::GET_AQUARIUM_SHIP_TASK_INFO, XConvert::ToByte(AquariumShipTaskReqDef{}),
                                 user.account.id, user.token);
  RecordReader reader(reply);
  const auto order = reader.Read<AquariumShipTaskInfoResDef>();
  // The list follows the fixed record in the reply, so it can be read only after it, with the
  // count found there.
  for (const FishPetPropInfoDef& good : reader.ReadList<FishPetPropInfoDef>(order.iCostFishTypeNum)) {
    const bool isProp = localserver::IsAquariumProp(good.iPropId);
    isProp ? Kept().Gain(good) : void(Kept().Adopt(good.iPropId).record.iFishGrowPeriod = 1);
  }
  RipenAll();
  localserver::calendar::SkipADay();
  EnterAquarium();
  const size_t pets = Kept().kept.size();
  int due = Kept().money + Order().m_lisGainPropNum.at(0);
  // Counts the yield of each ripe pet, whether it goes with the ship or stays. It is summed before
  // the delivery, which takes pets away.
  for (const localserver::KeptPet& pet : Kept().kept) due += pet.IsRipe() ? Me().YieldOf(pet.Kind()).at(0).iPropNum : 0;

  PressAndWait("shiptask_btn");
  Press("award_part/award_0/award_spr");
  Press("buttons/confirm_btn");
  ExpectAgreement();
  EXPECT_LT(Kept().kept.size(), pets);
  EXPECT_EQ(Kept().money, due);
}

}  // namespace
