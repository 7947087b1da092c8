/*
 * Checks the order of the props, the exchange guide, the rounding of yields, ripening times and
 * the batches of reports. The first four tests work on records and players of their own. The last
 * two enter the aquarium and use Me(), because their reports have to be sent and answered.
 */
#include "pets/model/ZQ_FPPlayerNode.h"

#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "pets/model/PetRules.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;
using Ids = std::vector<int>;

using PetModel = BeforeAquarium;

TEST_F(PetModel, RarePropsStandFirstByFallingIds) {
  const struct {
    Ids held;
    int gained;
    Ids expected;
  } cases[] = {
      {{520, 505, 480, 386}, 500, {520, 505, 500, 480, 386}},
      {{520, 510, 509, 508, 386}, 500, {520, 510, 509, 508, 386, 500}},
      {{600, 386, 390}, 388, {600, 386, 388, 390}},
      {{386}, 441, {386}},
      {{386}, 777, {386}},  // which no table has
  };
  // With an entry for 441 in the table, only the rule that ignores this prop can keep it out of
  // the list.
  for (const int id : {388, 441, 500}) ZQ_PetPropProfiles::m_dicPetPropAttri.Add(id, std::make_shared<PetPropAttri>());
  for (const auto& [held, gained, expected] : cases) {
    ZQ_FPPlayerNode player;
    for (const int id : held) player.m_lisFishPetProp.push_back({id, 1});
    player.AddFishPetProp({gained, 3});
    Ids ids;
    for (const auto [id, count] : player.m_lisFishPetProp) ids.push_back(id);
    EXPECT_EQ(ids, expected);
  }
}

TEST_F(PetModel, TheExchangeGuideComesOnceWhenTheLastMaterialIsComplete) {
  ZQ_FPPlayerNode player;
  player.m_lisFishPetProp = {{433, 5}, {411, 18}, {412, 15}};
  EXPECT_FALSE(player.CheckCanExchangeGuide({411, 1}));
  // Fails because 411 is still short, whatever 412 gains. The check books nothing, so the next
  // call again starts from 18.
  EXPECT_FALSE(player.CheckCanExchangeGuide({412, 5}));
  EXPECT_TRUE(player.CheckCanExchangeGuide({411, 2}));
  EXPECT_FALSE(player.CheckCanExchangeGuide({411, 2}));
}

TEST_F(PetModel, AYieldsChangeIsRoundedUp) {
  const FishPetAttri kind{.m_listOutputPropId = {431, 432, 411}, .m_listOutputPropNum = {10, 10, 10}};
  const auto yield = pets::Yield(kind, {.coins = 15, .experience = -25});
  // The change is rounded away from zero, not the result: 1.5 becomes 2 and gives 12, and -2.5
  // becomes -3 and gives 7. Prop 411 is touched by neither percentage.
  EXPECT_EQ((Ids{yield.at(0).iPropNum, yield.at(1).iPropNum, yield.at(2).iPropNum}), (Ids{12, 7, 10}));
}

TEST_F(PetModel, ThePoorestFoodOfAMealDecidesItsTime) {
  const FishPetAttri kind{.m_iOutputTime = 30, .m_iNeedEnergy = 20, .m_listGrowNeedHarvest = {2, 0}};
  FishPetSimpleInfoDef pet;
  // One pet eats all three meals. The second can take 20 minutes only if the harvest has wiped out
  // the poorer food of the first.
  for (const auto& [meal, minutes] : {std::pair{Ids{387, 386, 387}, 30}, {{387, 387}, 20}, {{386, 386, 387}, 30}}) {
    for (const int food : meal) pets::Feed(pet, kind, *ZQ_PetPropProfiles::GetFishFoodAttri(food));
    EXPECT_EQ(pet.iFishState, PRODUCE_STATUS);
    EXPECT_EQ(pet.iMatureLeftTime, minutes * 60);
    pets::Reap(pet, kind);
    // The comparison yields 0 or 1, so the period has to be 0 after the first harvest and 1 from
    // the second on.
    EXPECT_EQ(pet.iFishGrowPeriod, pet.iHarvestTime >= 2);
  }
}

TEST_F(PetModel, AReportTakesWhatFitsAndAtLeastOneRecord) {
  EnterAquarium();
  for (int id = 10'001; id <= 10'006; ++id) {  // "10001_0_386_100_387_1000_", which is 25 long
    Me().AddFeedRecord(id, 386, 100);
    Me().AddFeedRecord(id, 387, 1000);
  }
  // These make 4 + 20 * 7 = 144 characters, more than a whole report may have.
  for (int food = 1000; food < 1020; ++food) Me().AddFeedRecord(7, food, 1);
  // Four records with their bars take 104 characters, and a fifth would make 129. The second
  // report holds two and has no room for the 144, which then go alone.
  for (const Ids& left : {Ids{10'005, 10'006, 7}, {7}, {}}) {
    EXPECT_TRUE(Me().CheckRecord());
    EXPECT_EQ(KeysOf(Me().m_dicPetOperationRecords), left);
    ASSERT_TRUE(RunUntil([] { return !Me().m_bSendingMessage; }));
  }
  EXPECT_FALSE(Me().CheckRecord());
}

TEST_F(PetModel, AHarvestFollowsTheFoodThatStillWaitsToBeReported) {
  Stock({150});
  ZQ_FishPetProfiles::GetFishPetAttri(150)->m_iOutputTime = 0;
  EnterAquarium();
  // Acts as a request in flight, so the harvest can't push the first food out and has to open a
  // second record.
  Me().m_bSendingMessage = true;
  Me().AddFeedRecord(1, 386, 2);
  Me().AddHarvestRecord(1);
  Me().AddFeedRecord(1, 386, 1);
  Me().m_bSendingMessage = false;
  Settle();
  EXPECT_EQ(Kept().Find(1)->record.iHarvestTime, 1);
  EXPECT_EQ(Kept().Held(386), 7);
}

}  // namespace
