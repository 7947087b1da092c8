/*
 * Plays the pet protocol against a local server and checks the player model, the pets in the water
 * and the texts on the panels. What the server keeps is mostly set up through Kept() and Stock()
 * before EnterAquarium, because the client gets its first data on entry. Requests then go out as
 * inside messages, taps or button presses, often with delayed answers, so that replies meet a
 * player who has moved on. A few tests hand raw bytes to Receive instead, for replies that the
 * server itself wouldn't send.
 */
#include "pets/protocol/ZQ_FPMainCommand.h"

#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "engine/core/Clock.h"
#include "localserver/pets/Friendship.h"
#include "localserver/pets/Neighbours.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_PetBase.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;
using Type = ZQ_FPMsgType;
using Requests = ZQ_FPSendingMsgPanel;

// Its helpers send the same inside messages as the panels do, so a test's requests pass through
// the mediator's handlers and the sending panel like the player's own.
class PetReplies : public BeforeAquarium {
 protected:
  static void Queue(const char* name, const Value& request) { InsideMsgUtil::SendInsideMsg(name, request); }
  static void Buy(int kind, int id, int count = 1) {
    Queue(Requests::SEND_SHOP_REQ, AquariumShopReqDef{.iItemType = kind, .iItemID = id, .iItemNum = count});
  }
  static void Move(int petId, int how) {
    Queue(Requests::SEND_FISH_MOVE_REQ, AquariumFishMoveReqDef{.iFishSeqId = petId, .iMoveType = how});
  }
  // What is in the water now: on a visit these are the owner's pets, not the player's.
  static const ZQ_FishPetContain::Pets& Swimming() { return ZQ_FishPetContain::Instance()->GetAllCurPet(); }

  // The first neighbour becomes the client's only friend.
  localserver::Account& VisitNeighbour() {
    localserver::Account& neighbour = *localserver::AquariumOwners(server).at(1);
    // Must come before the visit, whose index 0 means this friend.
    ZQ_GlobalData::ParseFriendInfoBase(fmt::format("0,name,,{}", neighbour.id));
    Visit(pets::kVisitFriend, 0);
    return neighbour;
  }
  // VisitOthers takes no arguments, so the type and index have to be in the model before the call.
  static void Visit(int type, int index) {
    Me().m_iVisitType = type;
    Me().m_iCurVisitIndex = index;
    Me().VisitOthers();
    Settle();
  }
  // Throws if there is none, so that a test stops here instead of tapping a pet that doesn't
  // exist.
  static int FirstPetThatIs(int status) {
    for (const auto& [id, pet] : Swimming()) {
      if (pet->GetCurPetStatus() == status) return id;
    }
    throw std::runtime_error("no pet is so");
  }
};

TEST_F(PetReplies, QueuedRequestsLeaveOneByOneBehindTheHarvests) {
  SetLevel(8);
  Kept().money = 1000;
  EnterAquarium();
  // The harvest of pet 1 goes first. The expansion, the move and the purchase are queued behind it
  // without waiting for an answer, and each relies on the order being kept.
  Panels().m_pFPFishInfoPanel->OnClickPet(1);
  Queue(Requests::SEND_EXPAND_REQ, AquariumExpandReqDef{});
  Move(1, pets::kToWarehouse);  // the server refuses this of a pet that it still takes for ripe
  Buy(pets::kBuyPet, 154, 2);
  ExpectAgreement();
  EXPECT_EQ(KeysOf(Me().m_dicFishPetInWarehouse), (std::vector{3, 4, 1}));
  EXPECT_TRUE(Me().CheckLightFish(154));
  EXPECT_EQ(TakeAlert(), "恭喜解锁成功！");

  Move(3, pets::kToBowl);
  Move(4, pets::kSell);
  ExpectAgreement();
  // Pet 1 lies in the warehouse and pet 4 is sold, which leaves 2 and 3 in a bowl that now holds
  // three: hence "2/3" below.
  EXPECT_EQ(KeysOf(Swimming()), (std::vector{2, 3}));
  EXPECT_EQ(TextOf("capacity_lab"), "2/3");
  EXPECT_EQ(Me().m_iCoinBuffPercent, 10);

  Move(2, pets::kSell);
  ExpectAgreement();
  EXPECT_EQ(AlertText(), "鱼宠移动请求失败！");
}

TEST_F(PetReplies, WhatAnExchangeGivesIsAddedOnceWhenItLands) {
  Kept().props[411] = 3;
  EnterAquarium();
  Buy(pets::kExchange, 1);
  ExpectAgreement();
  // Food added both on sending and on the answer would come to more than 30.
  EXPECT_EQ(Me().GetFishFoodNum(), 30);
}

TEST_F(PetReplies, TheShipComesWithLevelThreeAndTakesItsGoods) {
  Stock({150, 151, 152, 153, 154, 155});
  for (localserver::KeptPet& pet : Kept().kept) pet.record.iFishGrowPeriod = 1;
  RipenAll();
  // Just below level three, so that the single harvest below earns it, and the ship with it.
  Kept().level = 2;
  Kept().experience = 89;
  Kept().props = {{411, 9}, {412, 9}, {413, 9}};
  EnterAquarium();
  // A reference into the model, so the checks below see each new order as soon as its reply is
  // applied.
  const AquariumShipTaskInfo& order = Me().m_aquariumShipTaskInfo;
  // Before the ship has come, the order's id is -1.
  EXPECT_EQ(order.m_iTaskId, -1);
  Panels().m_pFPFishInfoPanel->OnClickPet(1);
  ASSERT_TRUE(RunUntil([&] { return order.m_iTaskId == 1; }));
  EXPECT_TRUE(Me().m_bShipTaskGuide);

  // The order can be delivered only when its begin time has run out. That is counted in seconds
  // and the clock in milliseconds, hence the factor 1000.
  Clock::SetWallMs(Clock::WallMs() + order.m_iBeginLeftTime * 1000);
  Queue(Requests::SEND_SHIP_TASK_FINISH_REQ,
        AquariumShipTaskFinishReqDef{.iTaskID = 1, .iChosenPropID = pets::kFishMoney});
  Me().m_iShipTaskChosenPropId = order.m_lisGainPropId.back();  // too late for this delivery
  // The id turns to 2 when the finish reply has put the next order in place.
  ASSERT_TRUE(RunUntil([&] { return order.m_iTaskId == 2; }));
  ExpectAgreement();
}

TEST_F(PetReplies, AChangedOrderCostsThePriceFromBefore) {
  SetLevel(10);
  Kept().money = 1000;
  EnterAquarium();
  // Both changes are queued before the first is answered.
  for (int change = 0; change < 2; ++change)
    Queue(Requests::SEND_SHIP_TASK_REFRESH_REQ, AquariumShipTaskRefreshReqDef{});
  ExpectAgreement();
  // The first change costs 200 and its reply brings the next price, 400. Charging the price in the
  // reply would take 400 already for the first.
  EXPECT_EQ(Me().m_iFishMoney, 1000 - 200 - 400);
  EXPECT_EQ(Me().m_aquariumShipTaskInfo.m_iLeftRefreshTimes, 1);
}

TEST_F(PetReplies, HelpingAFriendEarnsLoveAndCountsForThatFriend) {
  EnterAquarium();
  Press("eye_btn");
  const localserver::Account& neighbour = VisitNeighbour();
  RunSeconds(2);  // the visit brings the menus back
  SavePicture("pets_visit");
  EXPECT_EQ(Swimming().size(), 12u);
  EXPECT_FALSE(Shows("shop_btn"));
  Press("fish_food_btn");
  ExpectAgreement();
  EXPECT_EQ(Me().m_iFriendlyDegree, 5);

  // The answer to this harvest takes a second, and the player goes home after half of it. The help
  // must still count for the neighbour, whose pet it was.
  server.DelayAnswers(1);
  Panels().m_pFPFishInfoPanel->OnClickPet(FirstPetThatIs(HARVEST_STATUS));
  RunSeconds(0.5);
  // The model is set to home before the message goes out, as the message carries no data of its
  // own.
  Me().m_iVisitType = pets::kAtHome;
  Me().m_iCurVisitIndex = -1;
  InsideMsgUtil::SendInsideMsg("fpReturnSelf");
  ExpectAgreement();
  const auto& friendship = user.account.Get<localserver::AquariumFriendship>();
  EXPECT_EQ(ZQ_GlobalData::m_mapFriendInfoDetail.at(neighbour.id)->iOperationTimes, 6);
  EXPECT_EQ(TextOf("friendly_degree_lab"), fmt::format("{}/50", friendship.degree));
  EXPECT_EQ(TextOf("energy_lab"), fmt::format("{}/30", friendship.energy));
  EXPECT_TRUE(CanPress("shop_btn"));
}

TEST_F(PetReplies, RefusedHelpIsATipAndTheVisitGoesOn) {
  EnterAquarium();
  const int neighbourId = VisitNeighbour().id;
  std::set<int>& helped = (*user.account.Get<localserver::AquariumFriendship>().helped)[neighbourId];
  // Fills the neighbour's set up to the limit, so that the server refuses the very next help.
  for (int elsewhere = 1; elsewhere <= ZQ_AquariumFriendProfiles::m_iMaxHelpTimes; ++elsewhere)
    helped.insert(-elsewhere);
  const int ripe = FirstPetThatIs(HARVEST_STATUS);
  Panels().m_pFPFishInfoPanel->OnClickPet(ripe);
  Settle();
  EXPECT_TRUE(Shows("ZQ_FPSendingMsgPanel_prefab/tip_spr"));
  EXPECT_EQ(TextOf("ZQ_FPSendingMsgPanel_prefab/tip_spr/tip_lab"), "该好友的操作次数已满！");
  // Refused help must leave the pet ripe, not harvested on the client alone.
  EXPECT_EQ(Pet(ripe).GetCurPetStatus(), HARVEST_STATUS);

  Press("fish_food_btn");  // a pellet that is eaten for refused help stays in the server's stock
  ExpectAgreement();

  Press("fish_food_btn");
  RunSeconds(0.6);
  // Changed by hand shortly after the pellet is thrown. The food button has to be gone once the
  // count of 10 has been taken in.
  ZQ_GlobalData::m_mapFriendInfoDetail.at(neighbourId)->iOperationTimes = 10;
  ExpectAgreement();
  RunSeconds(2);
  EXPECT_FALSE(Shows("fish_food_btn"));
}

TEST_F(PetReplies, NoPetCallsAVisitorWithoutEnergy) {
  EnterAquarium();
  user.account.Get<localserver::AquariumFriendship>().energy = 0;
  VisitNeighbour();
  // A visitor without energy can't help, so a pet that looked hungry or ripe would only lead him
  // to a refusal.
  for (const auto& [id, pet] : Swimming()) EXPECT_EQ(pet->GetCurPetStatus(), NORMAL_STATUS);
}

TEST_F(PetReplies, OwnPetsRipenDuringAVisitAndStayOutOfTheFriendsWater) {
  Stock({150, 151, 152});
  // A full pet ripens by itself, so its time must run on while the player is away.
  Kept().Find(1)->EatItsFill();
  EnterAquarium();
  VisitNeighbour();
  const std::vector<int> friendsPets = KeysOf(Swimming());
  // Without an id that both aquariums share, the moves below would prove nothing: the danger is
  // that moving one's own pet 3 adds or removes the friend's pet 3.
  ASSERT_THAT(friendsPets, testing::Contains(3));              // the id of one of the player's own, too
  for (const int how : {pets::kToWarehouse, pets::kToBowl}) {  // a level that help has earned opens the bowl's panel
    Move(3, how);
    Settle();
    EXPECT_EQ(KeysOf(Swimming()), friendsPets);
  }
  RunSeconds(10);
  PressAndWait("buttons/return_btn");
  ExpectAgreement();
  // The player's own pet must have ripened on during the ten seconds away. The 3 seconds allow for
  // the lag between client and server.
  EXPECT_NEAR(Me().GetFishInfoInBowl(1)->iMatureLeftTime, Kept().Find(1)->Shown().iMatureLeftTime, 3);
}

TEST_F(PetReplies, AskingForTheRankingAmongHarvestsLosesNone) {
  EnterAquarium();
  // Makes the first harvest slow, so that the ranking is asked for and a second harvest begun
  // while the first is still under way.
  server.DelayAnswers(1.5);
  Panels().m_pFPFishInfoPanel->OnClickPet(1);
  server.DelayAnswers(0);
  Press("arrow_btn");
  RunSeconds(0.5);
  Panels().m_pFPFishInfoPanel->OnClickPet(2);
  RunSeconds(2);
  ExpectAgreement();
  EXPECT_FALSE(pets::Params().m_listAquariumRank.empty());
}

TEST_F(PetReplies, ARankedPlayerIsOnlyLookedAtAndMayHaveNoPets) {
  localserver::Aquarium& empty = localserver::Aquarium::Of(server.NewUser("lonely01").account);
  // Emptied at the server before entry, so the ranking holds a player without any pets.
  empty.kept.clear();
  EnterAquarium();
  ZQ_FPHttpMsgReq::SendAqauriumRankReq();
  Settle();
  Visit(pets::kVisitRanked, 0);
  // All twelve pets must count as normal, whatever they need at home.
  EXPECT_EQ(
      std::ranges::count(Swimming(), NORMAL_STATUS, [](const auto& entry) { return entry.second->GetCurPetStatus(); }),
      12);
  EXPECT_FALSE(Shows("fish_food_btn"));

  // The last in the ranking is the player without pets, for whom the client asks once more and
  // then gives up.
  Visit(pets::kVisitRanked, pets::Params().m_listAquariumRank.size() - 1);
  const int64_t lastRequest = ZQ_FPHttpMsgReq::m_sendMsgTime;
  RunSeconds(3);
  // A client that went on asking for the empty aquarium would have moved this time within the
  // three seconds.
  EXPECT_EQ(ZQ_FPHttpMsgReq::m_sendMsgTime, lastRequest);
  EXPECT_TRUE(Swimming().empty());
}

TEST_F(PetReplies, OnlyTheVisitThatIsStillWantedIsShown) {
  EnterAquarium();
  ZQ_FPHttpMsgReq::SendAqauriumRankReq();
  Settle();
  Visit(pets::kVisitRanked, 0);
  // Requests leave one at a time. The second visit is asked for at 0.7 seconds but can leave only
  // after the first answer at about 1, so its own answer comes at about 2. The check below stands
  // at 1.9, when the first answer is in and must have been dropped.
  server.DelayAnswers(1);
  for (const int next : {1, 2}) {
    Me().m_iCurVisitIndex = next;
    Me().VisitOthers();
    RunSeconds(0.7);
  }
  RunSeconds(0.5);  // the first answer has come, the second hasn't
  EXPECT_TRUE(Swimming().empty());
  Settle();
  EXPECT_FALSE(Swimming().empty());
}

TEST_F(PetReplies, ARefusalOrALyingCountChangesNothingAndEndsTheWait) {
  EnterAquarium();
  // Every number is 1, so the result at the head isn't 0, which means a refusal.
  const std::vector<int32_t> refusal(80, 1);
  // The result is 0, which means success, but the counts promise a million records that don't
  // follow. The reader must fail instead of making room for them or reading past the end.
  const std::vector<int32_t> lie{0, 1'000'000, 1'000'000, 1'000'000, 1, 1, 1'000'000, 1, 1, 1};
  for (const int type : {39, 40, 94, 118, 119, 121, 128, 134, 135, 136, 137, 138}) {
    // Set anew for each type, since the handlers leave the flag alone when they return false, and
    // whoever called them has to clear it.
    Me().m_bSendingMessage = true;
    Receive(type, XConvert::ToByte(refusal));
    EXPECT_FALSE(Me().m_bSendingMessage) << type;
  }
  for (const int type : {39, 40, 94, 117, 121, 128, 134, 135, 136, 138, 153}) {
    Me().m_bSendingMessage = true;
    Receive(type, XConvert::ToByte(lie));
    EXPECT_FALSE(Me().m_bSendingMessage) << type;
  }
  ExpectAgreement();
  // Neither the refused nor the broken help may have cost energy.
  EXPECT_EQ(Me().m_iEnergy, 30);
}

TEST_F(PetReplies, TheFirstDataAreReadLenientlyButMustComeWhole) {
  EnterAquarium();
  const GetAquariumResDef head{
      .iFishMoney = 9, .szCollectProgress = "1101", .iIsFirstLogin = 1, .iContinueLoginNum = 70};
  const std::vector<FishPetPropInfoDef> awards(7);
  Receive(Type::GET_AQUARIUM_INFO,
          XConvert::ToByte(head, awards, AquariumExtraInfo{.szFriendlyLottRecord = "431-50_x_1-1"}));
  EXPECT_EQ(Me().m_iFishMoney, 9);
  // Four marks have come, and the rest is filled up with 60 zeros to a length of 64.
  EXPECT_EQ(Me().m_cCollectProgress, "1101" + std::string(60, '0'));
  // Only the first entry leaves a number, 50. The malformed "x" adds none, nor does what follows
  // it, and the reply is still accepted.
  EXPECT_EQ(Me().m_lisLottAwardNum, std::vector{50});

  // Puts the count of awaited replies back to its start, so the next reply is again treated as
  // part of the entry.
  pets::Params().g_iInitLeftSteps = ZQ_FPGlobalParam::kStartReplies;
  // The head alone, without the awards and the extra data, is a reply cut short, and during the
  // entry that must raise the alert.
  Receive(Type::GET_AQUARIUM_INFO, XConvert::ToByte(head));
  EXPECT_EQ(AlertText(), "网络异常，请重试");
}

}  // namespace
