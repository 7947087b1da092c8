/*
 * Drives the aquarium's panels by button presses and checks labels, alerts and visible parts:
 * storing, selling and taking out pets, expanding the bowl, the bonds and the collection book. Two
 * sets of data are in play: Me() is what the panels read and check, while Kept() is what their
 * requests are judged by. Some tests make the two differ, to get past a panel's own check and
 * reach the refusal of the request.
 */
#include "engine/draw/Material.h"
#include "engine/draw/Renderer.h"
#include "engine/widgets/UISprite.h"
#include "pets/awards/ZQ_FPUpgradePanel.h"
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"
#include "pets/bowl/ZQ_FPFishTypePanel.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;

class PetBowl : public BeforeAquarium {
 protected:
  static ZQ_FPAquariumInfoPanel& Info() { return *Panels().m_pFPAquariumInfoPanel; }
};

TEST_F(PetBowl, PetsAreStoredTakenOutAndSold) {
  Stock({150, 150, 150, 150, 154});
  // Pet 1 is fed and still producing, pet 2 is ripe at once, and the others stay hungry, so
  // storing meets three different states.
  Kept().Find(1)->EatItsFill();
  Kept().Find(2)->EatItsFill();
  Kept().Find(2)->ripeAt = 0;
  EnterAquarium();
  PressAndWait("aquarium_spr");
  // Five pets at four to a page fill two pages.
  EXPECT_EQ(TextOf("aquarium_part/page_lab"), "1/2");
  EXPECT_TRUE(Shows("aquarium_part/pet_info_0/debuff_spr"));
  EXPECT_EQ(TextOf("aquarium_part/pet_info_0/harvest_spr_0/harvest_num_0"), "51");
  SavePicture("pets_bowl");
  Press("aquarium_part/pet_info_1/store_btn");
  EXPECT_EQ(TakeAlert(), "可收获状态下不能放入仓库");
  Press("aquarium_part/pet_info_0/store_btn");
  EXPECT_EQ(TakeAlert(), "放入仓库后该条鱼的收获时间将重置[ffff00]（3分钟）[-]");
  Settle();
  EXPECT_EQ(TextOf("aquarium_part/pet_info_3/harvest_spr_0/harvest_num_0"), "99");  // its bond, and no crowding
  Press("aquarium_part/pet_info_3/store_btn");                                      // hungry, so without a question
  ExpectAgreement();

  Press("store_tab_btn");
  // The same pet showed 99 in the bowl, where its bond adds 10%: 90 + 9.
  EXPECT_EQ(TextOf("store_part/pet_info_1/harvest_spr_0/harvest_num_0"), "90");
  SavePicture("pets_warehouse");
  Press("store_part/pet_info_0/sell_btn");
  EXPECT_EQ(TakeAlert(), "是否要以30鱼币出售小丑鱼?");
  ExpectAgreement();

  // Three of the five pets are left in the bowl, so a limit of 3 makes Kept() refuse, while the
  // panel still goes by the old capacity and sends the request. The second press then shows that
  // the button came back.
  const int capacity = std::exchange(Kept().capacity, 3);
  Press("store_part/pet_info_0/take_out_btn");
  EXPECT_EQ(TakeAlert(), "鱼宠移动请求失败！");
  Kept().capacity = capacity;
  Press("store_part/pet_info_0/take_out_btn");
  ExpectAgreement();
  EXPECT_TRUE(Shows("store_part/none_lab"));
  EXPECT_EQ(TextOf("store_part/page_lab"), "0/0");
}

TEST_F(PetBowl, APetThatRipensBehindTheQuestionAboutStoringItKeepsItsHarvest) {
  Stock({150});
  Kept().Find(1)->EatItsFill();
  EnterAquarium();
  PressAndWait("aquarium_spr");
  Press("aquarium_part/pet_info_0/store_btn");
  const auto pet = Me().GetFishInfoInBowl(1);
  pet->iMatureLeftTime = 1;  // the server heard of the meal later, and still counts
  ASSERT_TRUE(RunUntil([&] { return pet->iFishState == HARVEST_STATUS; }));
  // The question was already open when the pet ripened, so the check made before asking has
  // passed; only the one in ConfirmStore() can still stop the move.
  AnswerAlert();
  EXPECT_EQ(TakeAlert(), "可收获状态下不能放入仓库");
  ExpectAgreement();
  EXPECT_TRUE(Kept().Find(1)->IsInBowl());
}

TEST_F(PetBowl, ADoubleClickMovesOnePet) {
  Stock({150, 150, 150});
  EnterAquarium();
  PressAndWait("aquarium_spr");
  Press("aquarium_part/pet_info_0/store_btn");
  // Once the first pet is stored, card 0 holds another one, so PetInfo::CheckClick() has to drop
  // the second press as hasty.
  RunSeconds(0.2);
  Press("aquarium_part/pet_info_0/store_btn");
  ExpectAgreement();
  EXPECT_EQ(Me().m_dicFishPetInWarehouse.size(), 1u);
}

TEST_F(PetBowl, AnExpansionCanBeTriedAgainAndTheLastOneTakesItsTabAway) {
  SetLevel(12);
  Kept().capacity = 13;
  Kept().money = 149'999;
  EnterAquarium();
  PressAndWait("aquarium_spr");
  Press("expand_tab_btn");
  SavePicture("pets_expand");
  Press("expand_confirm_btn");
  EXPECT_EQ(TakeAlert(), "需要150000鱼币才能扩容哦！");
  // Only Me() gets the missing coin: 150000 now passes CheckExpand(), but Kept() still has 149999
  // and refuses.
  ++Me().m_iFishMoney;
  Press("expand_confirm_btn");
  EXPECT_EQ(TakeAlert(), "扩容请求失败！");

  ++Kept().money;
  PressAndWait("expand_confirm_btn");
  PressAndWait("ZQ_FPAquariumInfoPanel_prefab/dialog/closed_btn");  // not while the lock opens
  SavePicture("pets_unlocking");
  EXPECT_EQ(TakeAlert(), "恭喜解锁成功！");
  ExpectAgreement();
  EXPECT_TRUE(Shows("aquarium_part/pet_info_0"));
  EXPECT_FALSE(Shows("expand_tab_btn"));
  // With no larger bowl to buy, asking for the tab directly brings an alert instead of the page.
  Info().ShowPanel(Info().kExpandTab);
  EXPECT_EQ(TakeAlert(), "您已满级!");
}

TEST_F(PetBowl, TheExpansionOfANewLevelOpensInFrontOfEveryPage) {
  EnterAquarium();
  PressAndWait("shop_btn");
  // Goes straight to the expansion page without Display(), so no new level is needed.
  Panels().m_pFPUpgradePanel->ShwoExpand();
  Panels().m_pFPUpgradePanel->EnterScene();
  RunSeconds(1);
  PressAndWait("expand/expand_btn");
  EXPECT_TRUE(CanPress("expand_confirm_btn"));
}

TEST_F(PetBowl, TheNextPadlockHangsStraightThoughThePlayerDidntWatchTheLastOneOpen) {
  SetLevel(12);
  Kept().capacity = 5;
  Kept().money = 500'000;
  EnterAquarium();
  PressAndWait("aquarium_spr");
  Press("expand_tab_btn");
  Press("expand_confirm_btn");
  ASSERT_TRUE(RunUntil([] { return Find("suo")->LocalRotation() != Quat(1, 0, 0, 0); }));
  // Leaves while the padlock is part-way round; RefreshData() must set it straight again.
  Press("aquarium_tab_btn");
  TakeAlert();
  Press("expand_tab_btn");
  EXPECT_EQ(Find("suo")->LocalRotation(), Quat(1, 0, 0, 0));
}

TEST_F(PetBowl, ABondShowsTheWayToEachMemberAndReusesItsModels) {
  Stock({150, 154, 151});
  SetLevel(3);
  Kept().Adopt(153);
  EnterAquarium();
  Info().ShowFetters(150);
  RunSeconds(0.5);
  SavePicture("pets_bond_page");
  EXPECT_TRUE(Shows("fetters_info_0/finish_bg_spr"));
  EXPECT_EQ(TextOf("fetters_info_0/effect_lab"), "收获时鱼币\n增加10%");
  EXPECT_FALSE(Shows("fetters_info_0/fetters_pet_info_2"));
  EXPECT_EQ(TextOf("fetters_info_2/fetters_pet_info_2/unlock_lab"), "5级解锁");
  EXPECT_FALSE(Shows("fetters_info_2/fetters_pet_info_2/buy_btn"));

  Press("fetters_info_1/fetters_pet_info_1/feed_btn");
  EXPECT_EQ(TakeAlert("alert_cancel_btn"), "鱼缸已满，无法饲养。\n是否要整理鱼缸？");
  // Both sides need the extra place: Raise() checks Me(), and the request is judged by Kept().
  Me().m_iAquariumCapacity = ++Kept().capacity;
  Press("fetters_info_1/fetters_pet_info_1/feed_btn");
  ExpectAgreement();
  EXPECT_TRUE(Shows("fetters_info_1/finish_bg_spr"));
  PressAndWait("fetters_info_2/fetters_pet_info_1/buy_btn");
  EXPECT_TRUE(Shows("pet_item_5/arrow_spr"));
  PressAndWait("ZQ_FPShopPanel_prefab/dialog/close_btn");

  const auto turnThereAndBack = [] {
    PressAndWait("fetters_part/right_btn");
    PressAndWait("fetters_part/left_btn");
    return Info().gameObject->GetAllBelow<Renderer>(Search::All).size();
  };
  // The first round may still fill the pool; the second must add no renderer, which holds only if
  // turning the page gives the models back.
  const size_t models = turnThereAndBack();
  EXPECT_EQ(turnThereAndBack(), models);

  Info().ShowFetters(181);
  EXPECT_EQ(TextOf("fetters_part/page_lab"), "2/3");
  PressAndWait("fetters_info_2/fetters_pet_info_2/exchange_btn");
  EXPECT_EQ(TextOf("exchange_item_0/name_lab"), "梦幻水母");
}

TEST_F(PetBowl, TheBookShowsWhatHasBeenCollectedAndShadowsOfTheRest) {
  Stock({150, 152, 154, 156, 181});
  EnterAquarium();
  ZQ_FPFishTypePanel& book = *Panels().m_pFPFishTypePanel;
  const auto isShadow = [&](int card) {
    return book.m_listFishTypeInfo[card].pet.m_fishRender->material->Overlay().a > 0;
  };
  PressAndWait("pic_btn");
  SavePicture("pets_book");
  EXPECT_EQ(TextOf("collect_lab"), "5/18");
  EXPECT_EQ(TextOf("right_page_lab"), "2/6");
  EXPECT_FALSE(CanPress("prev_btn"));
  EXPECT_FALSE(isShadow(0));
  EXPECT_TRUE(isShadow(1));
  // Two pages show at a time, so two turns lead from pages 1 and 2 of 6 to the last pair.
  Press("next_btn");
  Press("next_btn");
  EXPECT_FALSE(CanPress("next_btn"));
  EXPECT_TRUE(Shows("fish_info1"));
  EXPECT_FALSE(Shows("fish_info2"));
  Press("marks_btn_4");
  EXPECT_EQ(TextOf("left_page_lab"), "1/2");
  EXPECT_EQ(TextOf("fish_info0/source_lab"), "兑换");

  Me().m_cCollectProgress[1] = '1';  // its model comes back from the pool in its own colours
  book.OpenTab(6);
  EXPECT_EQ(book.m_iCurTab, 0);
  EXPECT_FALSE(isShadow(1));
}

}  // namespace
