/*
 * Presses the food button in a running aquarium and checks the bag, the pellets, the stock and the
 * purchases. Each test stocks its pets before EnterAquarium, then presses buttons and lets time
 * pass, which matters because the pellets fall only half a second after a fresh press.
 */
#include "pets/hud/ZQ_FPOperationPanel.h"

#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/widgets/UISprite.h"
#include "pets/model/PetRules.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/tank/FishFoodInfo.h"
#include "pets/tank/ZQ_FishPetFoodContain.h"
#include "pets/tank/ZQ_PetBase.h"
#include "testing/InAquarium.h"

namespace {

using pets::kPlainFood;
using pets::Me;

class PetFeeding : public BeforeAquarium {
 protected:
  static ZQ_FPOperationPanel& Bar() { return *Panels().m_pFPOperationPanel; }
  static int Pellets() { return ZQ_FishPetFoodContain::Instance()->m_dicFood.size(); }
};

TEST_F(PetFeeding, PetsEatWhatTheyNeedAndTheRestFliesBack) {
  Stock({150, 151});
  EnterAquarium();
  EXPECT_FALSE(Shows("harvest_btn"));
  EXPECT_EQ(TextOf("food_num_lab"), "10");
  EXPECT_EQ(Bar().food_num_bg_spr->Width(), 34);
  SoundRecorder ears;

  Press("fish_food_btn");
  RunSeconds(0.7);
  SavePicture("pets_bag");
  EXPECT_EQ(Pellets(), 5);
  // Of 10 pellets 5 are in the water now. Three of them get eaten, which leaves the 7 expected
  // below.
  EXPECT_EQ(Me().GetFishFoodNum(), 5);
  ExpectAgreement();
  EXPECT_EQ(ears.Count("fish_eat"), 3);
  EXPECT_EQ(Kept().Held(kPlainFood), 7);
  EXPECT_FALSE(Shows("fish_food_btn"));

  RunSeconds(2 * 60);
  EXPECT_EQ(Pet(1).GetCurPetStatus(), PRODUCE_STATUS);
  EXPECT_EQ(Pet(2).GetCurPetStatus(), HARVEST_STATUS);
  EXPECT_TRUE(CanPress("harvest_btn"));
}

// Whether a pet gets within reach of a sinking pellet depends on its size and speed in the table.
TEST_F(PetFeeding, EveryKindCanCatchItsFood) {
  Stock(KeysOf(ZQ_FishPetProfiles::m_dicFishPetAttri));
  Kept().Gain({kPlainFood, 200});
  EnterAquarium();
  SavePicture("pets_hungry");
  // At 5 pellets a press, 40 presses use up the 200 gained, so a kind that can't reach its food
  // ends the loop still hungry instead of keeping it running.
  for (int press = 0; press < 40 && Me().IsPetInBowlHungry(); ++press) {
    Press("fish_food_btn");
    RunSeconds(1.3);
    if (press == 2) SavePicture("pets_feeding");
  }
  EXPECT_FALSE(Me().IsPetInBowlHungry());
  ExpectAgreement();
  RunSeconds(5);
  SavePicture("pets_fed");
}

TEST_F(PetFeeding, QuickPressesKeepTheirPlaceThreeTimes) {
  Stock({165, 165});
  Kept().Gain({kPlainFood, 100});
  EnterAquarium();
  std::vector<Vec3> places;
  for (int press = 0; press < 5; ++press) {
    Press("fish_food_btn");
    places.push_back(Bar().m_vecFoodPos);
    // Long enough for the clip to pass 0.35, so the next press counts as a quick one.
    RunSeconds(0.4);
  }
  // The first press and three quick ones share a place; the fifth press moves the bag.
  EXPECT_EQ(std::ranges::count(places, places[0]), 4);
  EXPECT_NE(places[4], places[0]);
  ExpectAgreement();
}

TEST_F(PetFeeding, WithoutFoodItOffersABagAndThenFeeds) {
  Stock({150});
  Kept().props.clear();
  Kept().money = 50;  // and the day's award of 100
  EnterAquarium();
  EXPECT_FALSE(Shows("food_num_bg_spr"));

  Press("fish_food_btn");
  EXPECT_EQ(AlertText(), "是否花费100鱼币购买10个鱼食");
  RunSeconds(0.5);
  Press("noTipAgain_box_spr");
  AnswerAlert();
  ExpectAgreement();
  EXPECT_EQ(Kept().money, 50);
  // Ten bought and two eaten, after a single press that came before the purchase.
  EXPECT_EQ(Kept().Held(kPlainFood), 8);

  // Empties the stock, so that the click below runs into the remaining 50 coins; the stored choice
  // skips the question.
  Me().UseFishPetProp({kPlainFood, 8});
  Bar().ClickFoodBtn();
  EXPECT_EQ(AlertText(), "鱼币不足，快去养鱼获得鱼币吧！");
}

TEST_F(PetFeeding, QuickPressesWithoutFoodBuyOneBag) {
  Stock({165});
  Kept().props.clear();
  Kept().money = 1000;
  EnterAquarium();
  Bar().OnSelectNoTipAgain();
  // Three presses 0.15 seconds apart fit into this delay, so they come before the answer.
  server.DelayAnswers(0.5);
  const auto pressUntilTheAnswer = [] {
    for (int press = 0; press < 3; ++press) {
      Press("fish_food_btn");
      RunSeconds(0.15);
    }
  };
  // Taken away after entering, so that the panel still counts on the money while the server
  // refuses the purchase.
  const int money = std::exchange(Kept().money, 0);
  pressUntilTheAnswer();
  EXPECT_EQ(TakeAlert(), "商城请求失败！");
  Kept().money = money;
  pressUntilTheAnswer();
  ExpectAgreement();
  EXPECT_EQ(Kept().money, money - 100);
}

TEST_F(PetFeeding, APelletThatNobodyTakesSinksAndComesBack) {
  Stock({150});
  EnterAquarium();
  Pet(1).m_behavior = FishPetBehavior::DESTROY;  // it smells nothing
  Press("fish_food_btn");
  // The pellets fall 0.5 seconds after the press; before that there is none to look up.
  RunSeconds(1);
  const auto pellet = ZQ_FishPetFoodContain::Instance()->m_dicFood.at(ZQ_FishPetFoodContain::kFirstIndex);
  ASSERT_TRUE(RunUntil([&] { return pellet->bReturn; }, 30));
  EXPECT_NEAR(pellet->GetCurPos().y, -5.5, 0.1);
  ExpectAgreement();
  // All five pellets are back in the stock, not just the one followed.
  EXPECT_EQ(Me().GetFishFoodNum(), 10);
}

}  // namespace
