// The newcomer's usual way through the guides is played by e2e/aquarium_keeping.lua.
#include "pets/guide/ZQ_FPNewGuiderPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/host/Preferences.h"
#include "engine/widgets/UILabel.h"
#include "localserver/pets/Friendship.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/tank/ZQ_PetBase.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;
using Guide = ZQ_FPNewGuiderPanel;

class PetGuide : public BeforeAquarium {
 protected:
  static Guide& Panel() { return *Panels().m_pFPNewGuiderPanel; }
  // Waits for the line to be complete, since the panel ignores clicks on the blocker and the
  // spotlight while it types. If the wait fails, ASSERT_TRUE leaves only this helper, and the test
  // goes on.
  static void Follow(std::string_view widget) {
    ASSERT_TRUE(RunUntil([] { return !Panel().tip_lab->Text().ends_with("_"); }));
    RunSeconds(0.4);
    PressAndWait(widget);
  }
};

TEST_F(PetGuide, WithoutARipePetItEndsAndGivesTheScreenBack) {
  Stock({150, 150});
  SetLevel(1);
  // Any experience at level 1 makes the guide begin with its third line.
  Kept().experience = 10;
  Preferences::SetFloat("music_volume", 0.3f);
  ZQ_GlobalData::initSound();
  EnterAsANewcomer();
  // The effects come down from 1 to the limit of 0.5, while the music is below it at 0.3 and
  // stays.
  EXPECT_EQ(ZQ_GlobalData::g_f2DEffVolum, 0.5f);
  EXPECT_EQ(ZQ_GlobalData::g_fBgVolum, 0.3f);
  EXPECT_THAT(Panel().tip_lab->Text(), testing::StartsWith("快看！"));
  Press("collider_spr");  // not while it types
  EXPECT_TRUE(Shows("dolphin"));
  Follow("collider_spr");
  EXPECT_TRUE(CanPress("shop_btn"));
  EXPECT_EQ(ZQ_GlobalData::g_f2DEffVolum, 1);
  EXPECT_EQ(ZQ_GlobalData::g_fBgVolum, 0.3f);
}

// Their harvest has already brought its experience and nothing is dropping now, so no level-up is
// to be expected and the blocker must not stay.
TEST_F(PetGuide, EndsForWhomAFriendHasHarvestedTheFirstPets) {
  SetLevel(1);
  const localserver::Account& visitor = server.NewUser("friend").account;
  localserver::Chance chance;
  for (const int pet : {1, 2}) HelpPet(user.account, *Kept().Find(pet), visitor, chance);
  EnterAsANewcomer();
  // One click is enough because the guide begins with its third line. From the welcome it would
  // take three.
  Follow("collider_spr");
  EXPECT_TRUE(CanPress("shop_btn"));
}

TEST_F(PetGuide, LetsThePlayerGoAndElseGoesOn) {
  SetLevel(1);
  Kept().experience = 10;
  EnterAsANewcomer();
  for (const bool byKey : {true, false}) {
    byKey ? Strike(Key::Back) : Press("leave_area");
    EXPECT_THAT(TakeAlert("alert_cancel_btn"), testing::HasSubstr("是否要返回大厅"));
  }
  Follow("collider_spr");
  Follow("mask_spr");
  // Holds whether or not the gem has landed, as ExchangeGuide sets this type while it waits, too.
  EXPECT_EQ(Panel().m_iCurGuideType, Guide::kRareProp);
  EXPECT_TRUE(CanPress("leave_area"));
}

TEST_F(PetGuide, ALevelThatComesWhileItWaitsForTheGemLeavesNoPetPaused) {
  SetLevel(1);
  Kept().experience = 10;
  Kept().Find(1)->drops = {1};
  EnterAsANewcomer();
  Follow("collider_spr");
  Follow("mask_spr");
  Settle();
  RunSeconds(0.3);
  // The level-up leads to the expand guide while ExchangeGuide may still have a wait pending.
  PressAndWait("unlock/confirm_btn");
  PressAndWait("expand/expand_btn");
  const Vec3 place = Pet(2).GetCenterPoint()->Position();
  // An ExchangeGuide left on its timer would set the type back to kRareProp after half a second at
  // most, so this is ample time for it to show.
  RunSeconds(8);
  EXPECT_EQ(Panel().m_iCurGuideType, Guide::kExpand);
  EXPECT_NE(Pet(2).GetCenterPoint()->Position(), place);
}

TEST_F(PetGuide, TheLastMaterialLeadsToTheExchangeForGold) {
  Kept().props = {{411, 20}, {412, 15}, {433, 4}};
  SetLevel(5);
  EnterAquarium();
  const int64_t gold = user.account.gold;
  Press("harvest_btn");  // the first pet drops a moonstone
  ASSERT_TRUE(RunUntil([] { return Shows("mask_spr"); }));
  Settle();
  // Moves the spotlight from the exchange button to the button of the gold offer.
  Follow("mask_spr");
  SavePicture("pets_guide_exchange");
  // The second click confirms the exchange and ends the guide.
  Follow("mask_spr");
  ExpectAgreement();
  EXPECT_EQ(user.account.gold, gold + 50'000);
  EXPECT_TRUE(CanPress("shop_btn"));
}

}  // namespace
