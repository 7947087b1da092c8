/*
 * Checks the counters, the bond button and the eye by entering the aquarium, pressing widgets by
 * name and reading back what shows. Each test sets up its stock and level before EnterAquarium,
 * and some change the player node afterwards to reach states such as the top level. The eye's
 * tests also let time run, since its rest and the menus' slides depend on it.
 */
#include "pets/hud/ZQ_FPAquariumPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UISlider.h"
#include "localserver/pets/Friendship.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/ship/ZQ_FPShipTaskEntryPanel.h"
#include "pets/tank/ZQ_PetBase.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;

class PetCounters : public BeforeAquarium {
 protected:
  static ZQ_FPAquariumPanel& Home() { return *Panels().m_pFPAquariumPanel; }
};

TEST_F(PetCounters, ShowTheBowlTheLevelAndWhatHelpingHasEarned) {
  Stock({150, 151, 156});
  Kept().capacity = 6;
  SetLevel(5);
  Kept().experience = 120;
  user.account.Get<localserver::AquariumFriendship>().degree = 50;
  ZQ_GlobalData::m_szNickName = "海底的小主人";
  EnterAquarium();
  EXPECT_EQ(TextOf("capacity_lab"), "3/6");
  // Three pets of six fill half the bowl: the level is 2 * 0.5 - 1 = 0, so the surface lies in the
  // middle and has its full width.
  EXPECT_EQ(Home().m_effCapacity->LocalPosition().y, 0);
  EXPECT_FLOAT_EQ(Home().m_effCapacity->LocalScale().x, 0.98f);
  EXPECT_FLOAT_EQ(Home().exp_progress_spr->FillAmount(), 0.25f);
  EXPECT_EQ(TextOf("player_name_lab"), "海底的小主...");
  EXPECT_EQ(TextOf("self_info_part/charm_lab"), "31");
  EXPECT_EQ(TextOf("friendly_degree_lab"), "50/50");
  EXPECT_TRUE(Home().m_effLott->ActiveSelf());
  EXPECT_FALSE(Shows("buff_btn"));
  Press("energy_spr");
  EXPECT_TRUE(Shows("energy_tips_spr"));
  SavePicture("pets_counters");

  EXPECT_TRUE(Shows("notice_reddot_spr"));
  Press("notice_btn");
  EXPECT_FALSE(Shows("notice_reddot_spr"));

  // Zero totals must not end in a division by zero: experience then counts as full, the other
  // shares as 0.
  Me().m_iAquariumTotalExp = Me().m_iAquariumCapacity = Me().m_iMaxEnergy = 0;
  // Only here to have the panels read the changed node again.
  Panels().OnAddProp(0);
  EXPECT_EQ(Home().exp_progress_spr->FillAmount(), 1);  // the top level
  EXPECT_EQ(Home().capacity_spr->FillAmount(), 0);
  EXPECT_EQ(Home().energy_slider->GetValue(), 0);
}

TEST_F(PetCounters, TheBondButtonMarksOneBondAfterTheOther) {
  Stock({150, 154, 151, 153, 163, 171, 181});
  EnterAquarium();
  // Three bonds and four presses: the last one has to come round to the first bond, which is why
  // the text below has that one lit.
  for (const int lit : {1, 3, 5, 1}) {
    Press("buff_btn");
    for (const int id : {1, 3, 5}) EXPECT_EQ(Pet(id).m_effBuffLine->ActiveSelf(), id == lit) << id;
    RunFrames(6);
    if (lit == 5) SavePicture("pets_bonds");
  }
  EXPECT_EQ(TextOf("buff_tips_lab"),
            "[fff0b6]海葵邻居：收获的鱼币增加10%\n[-]五光十色：收获的经验增加10%\n深海之光：收获的经验增加25%\n");
}

TEST_F(PetCounters, TheEyeHidesTheMenusAndRestsForASecond) {
  EnterAquarium();
  Press("eye_btn");
  // Falls within the rest after the first press and must be ignored, or the menus would be back.
  Press("eye_btn");
  // Longer than the rest of one second, so that the next press on the eye counts again.
  RunSeconds(1.1);
  SavePicture("pets_bare");
  EXPECT_FALSE(CanPress("shop_btn"));
  EXPECT_FALSE(CanPress("aquarium_spr"));
  Tap(1);
  // Still ripe: with the menus hidden, a tap makes a pet speak or play but doesn't harvest it.
  EXPECT_EQ(Pet(1).GetCurPetStatus(), HARVEST_STATUS);

  Press("eye_btn");
  RunSeconds(1);
  EXPECT_TRUE(CanPress("shop_btn"));
  EXPECT_TRUE(CanPress("aquarium_spr"));
}

TEST_F(PetCounters, TheEyeTurnsMenusRoundThatAreStillComingIn) {
  SetLevel(12);
  EnterAquarium();
  const std::initializer_list<Ref<BasePanel>> menus{Panels().m_pFPOperationPanel, Panels().m_pFPShipTaskEntryPanel};
  for (const Ref<BasePanel>& menu : menus) menu->LeaveScene();
  RunSeconds(1);
  for (const Ref<BasePanel>& menu : menus) menu->EnterScene();
  // Short enough that the eye is pressed while the menus are still on their way in; they must end
  // up hidden all the same.
  RunSeconds(0.3);
  Press("eye_btn");
  RunSeconds(1);
  EXPECT_FALSE(Shows("shop_btn") || Shows("shiptask_btn"));
}

}  // namespace
