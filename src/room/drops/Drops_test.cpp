/*
 * Checks drops from the record to the arrival: how many objects they make, when they are credited,
 * and what is left afterwards. Most tests add a record for the own seat, let the room run for some
 * seconds or until the list of drops is empty, and then look at the player, the table and the
 * visible objects. The times matter, as several checks fall between two stages of a flight. The
 * achievement item isn't in that list, so its test calls Update itself.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/drops/CollectedItems.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/drops/ZQ_Gold.h"
#include "room/drops/ZQ_MultiItem.h"
#include "room/drops/ZQ_PropContain.h"
#include "room/fish/IFishEntity.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

constexpr int kLockCard = ZQ_PropManage::m_sc_iLockFishCardID;

class DropTest : public InRoom {
 protected:
  static ZQ_PropContain& Drops() { return *Driver().m_propContain; }
  static ZQ_DropPanel& Panel() { return *Drops().DropPanel; }

  // For the own seat.
  template <class Drop>
  static Drop& Add(PropGeneralInfo record) {
    record.iPos = Me().m_iTableNumExtra;
    Drops().AddProp(std::make_shared<PropGeneralInfo>(record));
    // The new drop is expected at the end of the list. The cast throws if the record made another
    // type than the test asked for.
    return dynamic_cast<Drop&>(*Drops().m_lisPropBases.at(Drops().m_lisPropBases.size() - 1));
  }
  static bool AllArrive() {
    return RunUntil([] { return Drops().m_lisPropBases.empty(); });
  }
  static int Held(int propId) { return Me().GetPropIDInfo(propId) ? int{Me().GetPropIDInfo(propId)->iPropNum} : 0; }
  // Counts direct children that are active, so objects kept switched off for reuse don't matter.
  static int Shown(GameObject& parent) {
    return std::ranges::count_if(parent.Children(), [](const Ref<GameObject>& child) { return child->ActiveSelf(); });
  }
};

TEST_F(DropTest, CoinsAndBurstGrowWithTheWin) {
  using enum SingleBombType;
  struct Case {
    int multiple, showType, coins;
    SingleBombType burst;
  };
  for (const Case& one : std::vector<Case>{{3, 0, 2, NONE},
                                           {150, 0, 10, BOMB_GOLD_ONE},
                                           {200, 0, 11, BOMB_GOLD_TWO},
                                           {500, 0, 14, BOMB_GOLD_THREE},
                                           {500, 3, 14, NONE},
                                           {20, 7, 8, BOMB_BURST_ONE},
                                           {25, 7, 8, BOMB_BURST_TWO},
                                           {1, 4, 20, BOMB_GOLD_THREE}}) {
    // With a bet of 1 the amount is the multiple itself. The rows show that the show type matters
    // too: at 500, type 3 has the same 14 coins as type 0 but no burst, and type 4 gives 20 coins
    // and the largest gold burst for a multiple of just 1.
    const ZQ_Gold& gold = Add<ZQ_Gold>({.iPropNum = one.multiple, .iBetValue = 1, .m_iExtraData = one.showType});
    EXPECT_EQ(gold.m_lisGold.size(), one.coins) << one.multiple;
    EXPECT_EQ(gold.m_bomb ? gold.m_bomb->m_eBombType : NONE, one.burst) << one.multiple;
  }
  EXPECT_TRUE(AllArrive());
  // An empty list isn't enough: coins and bursts must have been switched off as well.
  EXPECT_EQ(Shown(*Drops().mDropParentTrans), 0);
}

TEST_F(DropTest, GoldIsCreditedWithTheLastCoinUnlessTheSeatHasChangedHands) {
  SoundRecorder ears;
  Table().AddNetExplosionGold(1, 30);
  Table().AddNetExplosionGold(2, 30);
  Add<ZQ_Gold>({.position = {200, 100, 0},
                .PlayerGuid = Me().Guid(),
                .iPropNum = 3,
                .iShotId = 1,
                .iBetValue = 10,
                .m_iFishtype = 1});
  // Same seat but another player's id: its coins fly, yet the entry for shot 2 must stay on the
  // table.
  Add<ZQ_Gold>({.PlayerGuid = "somebody who left", .iPropNum = 3, .iShotId = 2, .iBetValue = 10});
  EXPECT_EQ(TextOf("gold_num_1(Clone)"), "+30");
  RunSeconds(2.4);
  // At 2.4 seconds the last coin is still on its way, so the 30 of shot 1 (3 times a bet of 10)
  // are still listed.
  EXPECT_TRUE(Table().m_lisMyselfNetGold.contains(1));
  ASSERT_TRUE(AllArrive());
  EXPECT_FALSE(Table().m_lisMyselfNetGold.contains(1));
  EXPECT_TRUE(Table().m_lisMyselfNetGold.contains(2));
  EXPECT_EQ(ears.Count("game_coin"), 4);
  EXPECT_FALSE(Shows("gold_num_1(Clone)"));
}

TEST_F(DropTest, TheAmountsOfAHeapThatASpecialFishKillsCanAllBeRead) {
  constexpr int kVictims = 16, kLeftEdge = -640;
  for (int i = 0; i < kVictims; ++i) {
    // The victims stand 10 units apart, far less than an amount is wide, and follow each other by
    // 0.05 seconds, so the labels would overlap if they were left at their fish.
    Panel().AddGoldNum(200, 1000, {kLeftEdge + 10.f * i, 240, 0}, Me().m_iTableNumExtra, true);
    RunSeconds(0.05);
  }
  RunSeconds(1);
  std::vector<Rect> amounts;
  for (const Ref<GameObject>& child : Panel().gameObject->Children()) {
    const Ref<UILabel> amount = child->ActiveSelf() ? child->Get<UILabel>() : nullptr;
    // 200 times 1000 is 200000, which is written with a separator before the last four digits.
    if (!amount || amount->Text() != "+20，0000") continue;
    for (const Rect& other : amounts) {
      const Vec2 covered = rects::Size(rects::Intersection(other, amount->ScreenRect()));
      // Each label is compared with those before it, so each pair is checked once. Touching edges
      // cover no area and are allowed.
      EXPECT_EQ(covered.x * covered.y, 0);
    }
    amounts.push_back(amount->ScreenRect());
    EXPECT_GT(amounts.back().x, 0);
    EXPECT_GT(amounts.back().y, 0);
  }
  // Without this count, labels that had vanished would pass the checks above.
  EXPECT_EQ(amounts.size(), kVictims);
}

TEST_F(DropTest, NewCoinOnAUsedObjectHasItsSize) {
  Add<ZQ_Gold>({.iPropNum = 400});
  // Waits until one coin is done, so that its object is free for the next drop while the first is
  // still under way.
  ASSERT_TRUE(
      RunUntil([] { return dynamic_cast<ZQ_Gold&>(*Drops().m_lisPropBases.at(0)).m_iSingleGoldDoneCount > 0; }));
  EXPECT_EQ(Add<ZQ_Gold>({.iPropNum = 1}).m_lisGold.at(0)->m_vOriginSize, Vec3(1));
}

TEST_F(DropTest, ItemsAreHandedOverUpToTheirLimit) {
  const int gems = Me().m_iIntegral();
  const auto& heap = Add<ZQ_RedGem>({.position = {-600, 260, 0}, .iPropId = 1, .iPropNum = 25});
  // The start is pulled in from (-600, 260), towards the middle of the room.
  EXPECT_EQ(heap.m_vAppearPos, Vec3(-500, 240, 0));
  EXPECT_EQ(heap.m_lisDropPropObjects.size(), 9);
  Add<ZQ_RedGem>({.iPropId = 1, .iPropNum = 4, .m_bIsFromInfull = true});
  // Lowers the limit to three more than are held, so two of the five cards dropped next must be
  // lost.
  const int limit = ZQ_PropManage::GetPropDes(kLockCard)->iMaxNum = Held(kLockCard) + 3;
  Add<ZQ_RedGem>({.iPropId = kLockCard, .iPropNum = 5});
  Add<ZQ_Porp_GunBase>({.iPropId = 606, .iPropNum = 2});
  RunSeconds(0.8);
  EXPECT_EQ(Shown(*Drops().mDropParentTrans), 0);
  RunSeconds(0.4);
  // The heap of 25 counts as 10, its nine bodies and one more object; the smaller drops show one
  // object for each piece.
  EXPECT_EQ(Shown(*Drops().mDropParentTrans), 10 + 4 + 5 + 2);

  ASSERT_TRUE(AllArrive());
  // The four gems with m_bIsFromInfull were shown but add nothing, so the gain is 25 and not 29.
  EXPECT_EQ(Me().m_iIntegral(), gems + 25);
  EXPECT_EQ(Held(kLockCard), limit);
  EXPECT_EQ(Held(606), 2);
  EXPECT_EQ(Shown(*Drops().mDropParentTrans), 0);
}

TEST_F(DropTest, WhatTheServerHasBookedCanBePickedUpAtOnce) {
  const int gems = Me().m_iIntegral();
  Add<ZQ_RedGem>({.iPropId = 1, .iPropNum = 4});
  RunSeconds(1);
  Add<ZQ_RedGem>({.iPropId = 1, .iPropNum = 25});
  // One heap is a second old and the other brand new, and both must be credited. The second call,
  // and later the arrival, must not credit them again.
  for (int i = 0; i < 2; ++i) Drops().PickUpOwnItems();
  EXPECT_EQ(Me().m_iIntegral(), gems + 29);
  ASSERT_TRUE(AllArrive());
  EXPECT_EQ(Me().m_iIntegral(), gems + 29);
}

TEST_F(DropTest, BadRecordsMakeNothing) {
  const int freeSeat = Table().PlayerAt(3) ? 2 : 3;
  // Nobody may sit there, so the first record has no player to belong to.
  Table().m_ArrSPlayers[freeSeat] = nullptr;
  Drops().AddGold({.iPos = freeSeat, .iPropNum = 5});
  Drops().AddItem({.iPropId = 987'654, .iPropNum = 1});
  Drops().AddGold({.iPos = -1});
  Drops().AddGold({.iPos = 7, .bIsFalseProp = true});
  Drops().AddItem({.iPos = 10, .iPropId = 1});
  EXPECT_THAT(Drops().m_lisPropBases, IsEmpty());
  // The match is exact: the three bad seats are reported in this order, while the empty seat and
  // the unknown item are dropped without an error.
  EXPECT_THAT(TakeErrors(),
              ElementsAre(HasSubstr("iPos ---> -1"), HasSubstr("displayPos ---> 7"), HasSubstr("iPos --> 10")));
}

TEST_F(DropTest, EndedAchievementLeavesNothingThatCouldEndTheNext) {
  ZQ_AchievementItem points;
  const auto launch = [&] {
    points.SetDropPropInfo({.EndPos = {1, 0.5f, 0}}, {}, *Drops().mDropParentTrans);
    // Both waiting limits are 0 by default, so the first Update shows the object and the second
    // starts the flight.
    points.Update();
    points.Update();
    return points.GetBody();
  };
  const Ref<GameObject> first = launch();
  RunSeconds(0.6);
  points.Destroy();
  EXPECT_FALSE(first);
  const Ref<GameObject> second = launch();
  // A timer left from the first flight would fire about 0.4 seconds into this one. At 0.97 the
  // trail must still be there, almost at its target, and at 1.07 the one-second flight is over.
  RunSeconds(0.97);
  EXPECT_NEAR(second->Find("eff_trail")->Position().x, 1, 0.01);
  RunSeconds(0.1);
  EXPECT_FALSE(second);
  EXPECT_EQ(points.m_iDropPropStatus, ZQ_PropBase::DESTROY);
}

TEST_F(DropTest, MarkerFollowsTheLockWhileNobodyHidesIt) {
  ASSERT_TRUE(RunUntil([] { return !Driver().GetFishs().empty(); }));
  const FishEntityData fish = Driver().GetFishs().back()->GetFishEntityData();
  const auto showsWithLock = [&](int mainId) {
    Me().m_iLockFishMainId[1] = mainId;
    // Id 0 stands for no lock, and the sub id is cleared with it.
    Me().m_iLockFishSubId[1] = mainId ? fish.SubID : 0;
    RunFrames();
    return Panel().aimFish1->gameObject->ActiveSelf();
  };
  EXPECT_TRUE(showsWithLock(fish.MainID));
  EXPECT_NE(Panel().aimFish1->gameObject->LocalPosition(), Vec3(0));
  // Hiding is counted: after two requests to hide, one to show isn't enough, and the marker
  // returns with the second.
  Panel().SetAimIconShowState(false);
  Panel().SetAimIconShowState(false);
  Panel().SetAimIconShowState(true);
  EXPECT_FALSE(showsWithLock(fish.MainID));
  Panel().SetAimIconShowState(true);
  EXPECT_TRUE(showsWithLock(fish.MainID));
  EXPECT_FALSE(showsWithLock(0));
}

}  // namespace
