/*
 * Plays through harvests, drops, pet cards, icons and speech bubbles in a running aquarium with a
 * local server behind it. A typical case stocks the account, lets EnterAquarium load it, then taps
 * or presses and lets time run. Expectations read the client's side through Me() and the widgets,
 * or the server's through Kept(), with ExpectAgreement called first where harvests have to reach
 * the server. Changes to Kept() that the client should start from therefore come before
 * EnterAquarium.
 */
#include "pets/hud/ZQ_FPFishInfoPanel.h"

#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "engine/draw/Camera.h"
#include "engine/input/BoxCollider.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UISprite.h"
#include "localserver/pets/Friendship.h"
#include "localserver/pets/Neighbours.h"
#include "pets/awards/ZQ_FPAwardPanel.h"
#include "pets/hud/GoldDrop.h"
#include "pets/hud/HarvestItem.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/model/PetRules.h"
#include "pets/scene/GuideMessage.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_PetBase.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;

constexpr int kShell = 411;
constexpr int kMoonstone = 433;

class PetHarvest : public BeforeAquarium {
 protected:
  static ZQ_FPFishInfoPanel& Layer() { return *Panels().m_pFPFishInfoPanel; }

  // Stands the pets in a row, clear of one another and of the menus.
  static void LineUp() {
    pets::SendGuideMessage(pets::GuideMessage::PausePets, 1);
    ZQ_FishPetContain::Instance()->ClearSpeak();
    for (const auto& [id, pet] : ZQ_FishPetContain::Instance()->GetAllCurPet()) {
      // The id alone sets the place, in two alternating heights: pet 1 stands at (-10.5, 1) and
      // pet 2 at (-6, -2).
      pet->m_petBody->SetLocalPosition({4.5f * id - 15, id % 2 * 3 - 2, 0});
      pet->m_iSpeakTimeCount = -1000;
    }
    RunSeconds(0.5);
  }

  // A slow click, during which the pet swims on.
  static void PressSign(int id, const std::string& sign) {
    // The place is worked out once, before the pet moves, so press and release happen at the same
    // point of the screen although the sign may have followed its pet.
    const Vec2 place = Camera::ForLayer(kUILayer)->WorldToScreenPoint(Find<BoxCollider>(sign)->WorldCenter());
    Input::FeedPointer(place, true);
    RunSeconds(0.1);
    Pet(id).m_petBody->SetLocalPosition(Pet(id).m_petBody->LocalPosition() + Vec3(0, 4, 0));
    RunSeconds(0.3);
    Input::FeedPointer(place, false);
    RunSeconds(0.1);
  }
};

TEST_F(PetHarvest, ANewcomersTwoHarvestsGiveTheRarePropsAndTheSecondLevel) {
  EnterAquarium();
  LineUp();
  SavePicture("pets_newcomer");
  Tap(1);
  RunSeconds(0.5);
  SavePicture("pets_harvest");
  EXPECT_EQ(Layer().m_listHarvestItems.size(), 4u);
  EXPECT_EQ(Me().PropCount(kMoonstone), 0);  // until it lands
  ExpectAgreement();
  EXPECT_EQ(Me().PropCount(kMoonstone), 1);
  EXPECT_EQ(Me().PropCount(kShell), 1);
  EXPECT_EQ(Me().m_iAquariumLevel, 1);

  // The second harvest goes through the pet's icon, where the first went through its body.
  Press("pet_status_2");
  ExpectAgreement();
  EXPECT_EQ(Me().m_iAquariumLevel, 2);
  EXPECT_EQ(Find("harvest_contain")->ChildCount(), 1);  // only the original
}

TEST_F(PetHarvest, AnItemFliesAtATouchOnceItSinks) {
  EnterAquarium();
  Layer().AddHarvestItem(pets::kFishMoney, 7, {0, 100, 0}, {34, -54, 0}, HarvestItem::kWaiting);
  const auto item = Layer().m_listHarvestItems.at(0);
  EXPECT_FALSE(CanPress("obj_2/harvest_spr"));
  // The item takes no press while it is still dropping, so the case waits for the state that does.
  ASSERT_TRUE(RunUntil([&] { return item->m_iState == HarvestItem::kLying; }));
  EXPECT_EQ(item->m_iDropPosY, -200);

  Press("obj_2/harvest_spr");
  EXPECT_EQ(item->m_iState, HarvestItem::kFlying);
  EXPECT_TRUE(CanPress("obj_2/harvest_spr")) << "a slow click would go through to a pet";
  RunSeconds(0.4);
  EXPECT_FALSE(CanPress("obj_2/harvest_spr"));
  SavePicture("pets_flight");
  // Jumps to the end of the flight, so that its goal can be compared with the coin counter without
  // waiting for the tween.
  item->m_sprPosTween->SetFactor(1);
  const Vec3 counter = Panels().m_pFPAquariumPanel->coin_spr->gameObject->Position();
  EXPECT_LT(glm::distance(Vec2(item->m_posObj->Position()), Vec2(counter)), 0.03);  // ten pixels
}

TEST_F(PetHarvest, WhatAnAwardLeavesLyingFliesAtATouch) {
  EnterAquarium();
  Layer().AddHarvestItem(pets::kFishMoney, 7, {0, 100, 0}, {}, HarvestItem::kLying);
  Press("obj_2/harvest_spr");
  EXPECT_EQ(Layer().m_listHarvestItems.at(0)->m_iState, HarvestItem::kFlying);
}

TEST_F(PetHarvest, AFullStockTakesOnlyWhatFits) {
  Kept().props[kMoonstone] = 97;
  EnterAquarium();
  Me().m_iFriendlyDegree = 50;
  // The degree is already at its limit, so seven more points must bring the tip and leave it at
  // 50.
  Layer().ShowDrop(1, std::vector<FishPetPropInfoDef>(7, {pets::kLove, 1}));
  Settle();
  EXPECT_EQ(TextOf("ZQ_FPSendingMsgPanel_prefab/tip_spr/tip_lab"), "爱心值达到上限，无法继续获得，快去抽奖吧！");
  // From 97 stones and a limit of 99, two of these five fit and the rest are refused with a tip.
  Layer().ShowDrop(1, {kMoonstone}, {5});
  Settle();
  SavePicture("pets_tip");
  EXPECT_EQ(TextOf("ZQ_FPSendingMsgPanel_prefab/tip_spr/tip_lab"), "月光石达到数量上限，无法继续获得");
  EXPECT_EQ(Me().PropCount(kMoonstone), 99);
  EXPECT_EQ(Me().m_iFriendlyDegree, 50);
}

TEST_F(PetHarvest, HarvestingAllPaysBondsAndCrowdingOnceForEachPet) {
  Stock({150, 150, 150, 150, 154, 152});
  RipenAll();
  SetLevel(8);  // which reports in batches
  EnterAquarium();
  const int before = Kept().money;
  Press("harvest_btn");
  RunFrames(2);
  EXPECT_EQ(TextOf("ZQ_FPSendingMsgPanel_prefab/tip_spr/tip_lab"), "正在收获中...");
  // The sixth pet is still in m_listHarvestPet when it is tapped. AutoHarvest must then drop it as
  // no longer ripe, or it would be paid twice.
  Layer().OnClickPet(6);  // ahead of its turn
  RunSeconds(1);
  // Level 8 is above kLastLevelToReportAtOnce, so after a second the harvests are still unreported
  // and the server has paid nothing.
  EXPECT_EQ(Kept().money, before);
  ExpectAgreement();
  // The four pets of one kind pay 51 each after the cut for crowding, and the other two pay 99 and
  // 88: 204 + 187 = 391.
  EXPECT_EQ(Kept().money - before, 4 * 51 + 99 + 88);
  EXPECT_FALSE(Shows("ZQ_FPSendingMsgPanel_prefab"));
}

// The owner's aquarium doesn't hear of it, and still shows them ripe.
TEST_F(PetHarvest, PetsThatAFriendHasHarvestedFirstAreFedAndHarvestedAsEver) {
  Stock({150, 154});
  RipenAll();
  SetLevel(8);
  // One point short of what level 8 needs, so the first experience the server grants must raise
  // the account to level 9.
  Kept().experience = ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(8)->iNeedExp - 1;
  EnterAquarium();
  localserver::Chance& chance = server.chance.Of("aquarium");
  chance.ForceAlways(1);  // a rare prop from each harvest
  const localserver::Account& visitor = *localserver::AquariumOwners(server).at(1);
  // The help is applied straight to the server's records, which leaves the client's copy of the
  // pets as it was on entry.
  for (localserver::KeptPet& pet : Kept().kept) localserver::HelpPet(user.account, pet, visitor, chance);

  Layer().HarvestAtOnce();
  PressAndWait("fish_food_btn");
  ExpectAgreement();
  EXPECT_EQ(Kept().level, 9);
  // Long enough for the pets just fed to ripen again; the second harvest must then count like the
  // first, giving a harvest time of 2.
  RunSeconds(400);
  Layer().HarvestAtOnce();
  ExpectAgreement();
  EXPECT_EQ(Kept().Find(1)->record.iHarvestTime, 2);
}

TEST_F(PetHarvest, HarvestsMadeWhileAReportIsUnderWayAreKept) {
  Stock({150, 151, 152});
  RipenAll();
  EnterAquarium();
  server.DelayAnswers(3);
  // The first harvest starts a report whose answer is three seconds away, so the other two fall
  // into the wait. They must reach the server afterwards.
  for (const int id : {1, 2, 3}) Layer().OnClickPet(id);
  // Still inside the three seconds, so the connecting tip is up and the return button is out of
  // reach.
  RunSeconds(2.5);
  SavePicture("pets_waiting");
  EXPECT_EQ(TextOf("ZQ_FPSendingMsgPanel_prefab/tip_spr/tip_lab"), "服务器连接中...");
  EXPECT_FALSE(CanPress("return_btn"));
  ExpectAgreement();
  EXPECT_EQ(Kept().Find(3)->record.iHarvestTime, 1);
}

TEST_F(PetHarvest, ATappedPetShowsItsCardAndItsBond) {
  Stock({150, 154, 150, 158});
  Kept().Find(2)->EatItsFill();
  EnterAquarium();
  LineUp();
  EXPECT_TRUE(Shows("pet_status_3") && !CanPress("pet_status_3")) << "a hungry pet's icon is only a sign";
  Tap(2);
  RunSeconds(1);
  SavePicture("pets_card");
  EXPECT_EQ(TextOf("fish_name") + TextOf("grow_level_lab") + TextOf("buff_name_lab"), "蓝吊(鱼苗)(海葵邻居)");
  EXPECT_EQ(TextOf("harvest_num_lab_0") + TextOf("harvest_num_lab_1") + TextOf("harvest_num_lab_2"), "x99x18x1");
  EXPECT_EQ(TextOf("mature_time_lab"), Pet(2).GetMatureLeftTime());
  // Pets 1 and 2 form the bond here, so the line from pet 2 leads to pet 1.
  EXPECT_EQ(Pet(2).m_buffLineTrans, Pet(1).m_petBody);

  Tap(3);
  RunSeconds(1);
  EXPECT_EQ(TextOf("fish_name"), "小丑鱼");
  EXPECT_FALSE(Shows("harvest_spr_2"));
  // Pet 3 is of the same kind as pet 1 and takes its slot in the bond, so the line from pet 2 now
  // leads to pet 3 and pet 1 loses its mark.
  EXPECT_EQ(Pet(2).m_buffLineTrans, Pet(3).m_petBody);
  EXPECT_FALSE(Pet(1).m_matFreeze->ActiveSelf());

  Tap(4);
  RunSeconds(1);
  EXPECT_EQ(TextOf("buff_name_lab"), "");
  // Pet 4 has no bond, which must clear the choice left by pet 3.
  EXPECT_EQ(Me().m_iChosenBuffIndex, -1);
  // A card can't outlast its pet: once the pet is removed, the card has to close within two
  // frames.
  Me().RemoveFishPet(4);
  RunFrames(2);
  EXPECT_FALSE(Layer().m_bPetInfoInShow);

  Tap(1);
  RunSeconds(1);
  // The card of pet 1 is sliding out and that of pet 2 is only scheduled. Opening another panel
  // now must cancel it, or it would come in over that panel.
  Tap(2);
  Press("exchange_btn");  // before the other card has come
  RunSeconds(1);
  EXPECT_FALSE(Layer().m_bPetInfoInShow);
}

TEST_F(PetHarvest, ADoubleClickThatClosesAnAwardMeansNoPetBehindIt) {
  Stock({150, 154});
  Kept().Find(2)->EatItsFill();
  EnterAquarium();
  LineUp();
  Panels().m_pFPAwardPanel->Display({{412, 1}});
  RunSeconds(1);
  // The first tap closes the award and the second comes right behind it, where it must not reach
  // the pet.
  for (int half = 0; half < 2; ++half) Tap(2);
  RunSeconds(1);
  EXPECT_FALSE(Shows("ZQ_FPAwardPanel_prefab"));
  EXPECT_FALSE(Layer().m_bPetInfoInShow);
  // The same tap now opens the card, which shows that the earlier one failed because of the award
  // and not because it missed.
  Tap(2);
  EXPECT_TRUE(Layer().m_bPetInfoInShow);
}

TEST_F(PetHarvest, InAFullBowlAPressOnAPetsMiddleIsMeantForThatPet) {
  const std::vector<int> kinds{150, 151, 152, 153, 154, 155, 156, 157, 158, 159, 160, 161, 162, 164, 165};
  Stock(kinds);
  for (localserver::KeptPet& pet : Kept().kept) pet.EatItsFill();
  EnterAquarium();
  int taps = 0;
  for (int moment = 0; moment < 20; ++moment) {
    // An open card could cover some of the pets, so it goes before they swim on for two seconds.
    Layer().HidePetInfo();
    RunSeconds(2);
    for (int id = 1; id <= std::ssize(kinds); ++id) {
      // A pet whose middle lies under a widget is passed over, since that press belongs to the
      // widget.
      if (UIEventRouter::HitAt(Camera::Main()->WorldToScreenPoint(Pet(id).GetCenterPoint()->Position()))) continue;
      Tap(id);
      ++taps;
      // OnClickPet stores the id even while an older card is leaving, so the taps need no pause
      // between them.
      EXPECT_EQ(Layer().m_iPetInfoSeqId, id);
    }
  }
  // Twenty moments with fifteen pets allow 300 taps at most. The lower bound keeps the case from
  // passing with nearly every pet passed over.
  EXPECT_GT(taps, 100);
}

TEST_F(PetHarvest, TheSignOfARipePetTakesNoPressFromAButton) {
  constexpr Vec2 kEye{440, 682};
  constexpr float kBelowItsSign = 62;
  EnterAquarium();
  LineUp();
  const Camera& water = *Camera::Main();
  // Puts the pet 62 pixels under the button, at (440, 620) on the screen, so that its sign lies
  // right on the button.
  Pet(1).m_petBody->SetPosition(water.ScreenToWorldPoint({kEye.x, kEye.y - kBelowItsSign, 20}));
  RunSeconds(0.1);
  SavePicture("pets_sign_at_button");
  EXPECT_EQ(UIEventRouter::HitAt(kEye)->name, "eye_btn");
}

TEST_F(PetHarvest, TheCardsBondButtonHarvestsEverything) {
  Stock({150, 154});
  RipenAll();
  // Pet 1 is made to ripen later, so that a tap opens its card instead of harvesting it. The
  // card's button then has pet 2 to harvest.
  Kept().Find(1)->ripeAt += 100;
  EnterAquarium();
  LineUp();
  Tap(1);
  RunSeconds(1);
  Drag("fetters_btn", Vec2(0), 30);  // a slow click
  EXPECT_FALSE(Layer().m_bPetInfoInShow);
  ExpectAgreement();
  EXPECT_EQ(Kept().Find(2)->record.iHarvestTime, 1);
}

TEST_F(PetHarvest, ACrowdedPetWarnsAndASpeakingOneHidesItsIcon) {
  Stock({150, 150, 150, 150});
  // Fed pets have no hunger to show, which leaves the icon to the warning about four of a kind.
  for (localserver::KeptPet& pet : Kept().kept) pet.EatItsFill();
  EnterAquarium();
  LineUp();
  Pet(3).HandleSpeak(true);
  RunSeconds(0.5);
  SavePicture("pets_speech");
  EXPECT_EQ(TextOf("pet_speak_3/upright/bubble/speak_lab"), Pet(3).GetSpeakContent());
  EXPECT_FALSE(Shows("pet_status_3"));
  // By now the bubble has run out, and the icon it hid can be pressed again.
  RunSeconds(6);
  EXPECT_FALSE(Shows("pet_speak_3"));

  PressSign(3, "pet_status_3");
  EXPECT_EQ(AlertText(), "恶性竞争LV1\n鱼缸中小丑鱼数量达到4条。所有小丑鱼收获鱼币、经验下降15%");
}

TEST_F(PetHarvest, TheBubbleOfARipePetHarvestsItAndThatOfAnyOtherIsOnlyASign) {
  Stock({150, 154});
  RipenAll();
  // Pet 2 stays unripe, for comparison with the ripe pet 1: its bubble is shown but must not take
  // a press.
  Kept().Find(2)->ripeAt += 100;
  EnterAquarium();
  LineUp();
  Pet(1).HandleSpeak(true);
  RunSeconds(0.5);
  SavePicture("pets_ripe_speech");
  PressSign(1, "pet_speak_1/upright/bubble");
  EXPECT_FALSE(CanPress("pet_speak_1/upright/bubble"));
  ExpectAgreement();
  EXPECT_EQ(Kept().Find(1)->record.iHarvestTime, 1);

  Pet(2).HandleSpeak(true);
  RunSeconds(0.5);
  EXPECT_TRUE(Shows("pet_speak_2") && !CanPress("pet_speak_2/upright/bubble"));
}

TEST_F(PetHarvest, AGoldDropRefreshesTheCounterAfterItsLastCoin) {
  EnterAquarium();
  const Ref<GameObject> layer = GameObject::Create("layer", Layer().gameObject);
  const std::string before = TextOf("fish_money_lab");
  // Set without telling the counter, so a change in the label can come only from the drop.
  Me().m_iFishMoney = 4321;
  FishPet::ZQ_LbGold drop;
  drop.SetDropPropInfo({100, 0, 0}, 0, 100, *layer);
  // The label must keep its old text for as long as the drop lives. The limit of 200 steps ends
  // the loop if the drop never finishes.
  for (int step = 0; step < 200 && drop.m_iDropPropStatus != FishPet::ZQ_PropBase::DESTROY; ++step) {
    ASSERT_EQ(TextOf("fish_money_lab"), before);
    drop.Update();
    RunFrames(2);
    if (step == 17) SavePicture("pets_coins");
  }
  EXPECT_EQ(drop.m_iCurArrivedGold, 15);
  EXPECT_EQ(TextOf("fish_money_lab"), "4321");
  EXPECT_EQ(layer->ChildCount(), 0);
}

}  // namespace
