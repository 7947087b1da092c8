/*
 * Plays the collection and its forges by pressing widgets against a local server, and compares
 * what is shown with what the account holds. Collection opens the panel and reads its items;
 * GunForge adds crystals and a bet, and decides how the next forging ends. Tests of lost answers
 * delay the server's answer before a press, lift the delay for the queries that follow, and run 22
 * seconds, by which time the client has given up waiting. Some then run on until the late answer
 * lands, to see that it isn't counted again.
 */
#include "trade/guns/ZQ_GunSystemPanel.h"

#include "app/util/TimeUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/forge/Forging.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "room/drops/OwnDrop.h"
#include "room/energy/ZQ_PowerExchangePanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"
#include "trade/forge/GunForging.h"
#include "trade/forge/ZQ_GunForgePanel.h"

namespace {

using localserver::Grant;
using localserver::kForEver;
using localserver::Weapon;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr int kDay = 86'400;
constexpr int kHeart = 1105;  // its skill grows with its stars
// Fragments have the id of their gun plus 10000, here 11105.
constexpr int kFragment = kHeart + 10'000;

class Collection : public BeforeRoom {
 protected:
  void Open(const std::string& tab = "btnGun") {
    EnterLobby();
    Press("forge_btn");
    RunSeconds(0.2);
    // The panel opens with the guns, so that tab needs no press.
    if (tab != "btnGun") Press(tab + "/unselected/Label");
    RunSeconds(0.2);
  }
  static ZQ_GunSystemPanel& Panel() { return *ZQ_GunSystemPanel::GetInstance(); }
  // Gives the visible items in their order, locked ones as negative ids: -1420 is gun 1420, not
  // owned. What the filter hides is left out.
  static std::vector<int> ShownGuns() {
    std::vector<int> shown;
    for (const auto& item : Panel().m_listGunItems) {
      if (item->mObj->ActiveSelf()) shown.push_back(item->GetItemID() * (item->IsLocked() ? -1 : 1));
    }
    return shown;
  }
  // An id without an item presses nothing, and the former choice stays.
  static void PressGun(int id) {
    for (const auto& item : Panel().m_listGunItems) {
      if (item->GetItemID() == id) return Press(item->mObj->name);
    }
  }
  // Meant for the end of a test that made the panel wait: the button has to work again.
  void ExpectClosable() {
    Press("btnReturn");
    EXPECT_FALSE(Shows("ZQ_GunSystemPanel"));
  }
};

TEST_F(Collection, WhatIsOwnedStandsFirstAndTheFilterNarrowsIt) {
  Grant(user.account, 1301, 30);
  Grant(user.account, 1102, kForEver);
  EXPECT_EQ(Equip(user.account, Weapon::kGun, 1102), localserver::Equipping::kDone);
  Open();
  const std::vector<int> all = ShownGuns();
  // The worn gun leads, the other owned one follows, then come the locked ones.
  EXPECT_EQ(std::vector(all.begin(), all.begin() + 4), (std::vector{1102, 1301, -1420, -1302}));
  EXPECT_EQ(Panel().nowEquipedGun, Panel().nowChoosedGun);
  EXPECT_TRUE(Panel().setPosBtns.empty());  // it is worn, and for good

  for (int half = 0; half < 2; ++half) Press("btn_filterGunBox");  // a double click opens it, too
  Press("filterGunItem_1");
  EXPECT_EQ(TextOf("lab_filterGunTitle"), "可装备");
  EXPECT_THAT(ShownGuns(), ElementsAre(1102, 1301));
  EXPECT_FALSE(Shows("column/nothing"));
  Press("btn_filterGunBox");
  // No gun has expired here, so the list is empty and its placeholder has to show.
  Press("filterGunItem_6");
  RunSeconds(0.2);
  SavePicture("guns_none_expired");
  EXPECT_TRUE(Shows("gunPanel/column/nothing"));
  Press("btn_filterGunBox");
  Press("filterGunItem_4");
  EXPECT_THAT(ShownGuns(), ElementsAre(-1420));
  PressGun(1420);
  EXPECT_FALSE(Find<UIButton>("gunState")->IsInteractable()) << "there is nothing to switch yet";
  ExpectClosable();
  Press("forge_btn");
  // The filter of the last visit must not outlive the closing.
  EXPECT_EQ(ShownGuns(), all);
}

TEST_F(Collection, TheTimeLeftIsRoundedUpAndWingsCountADayMore) {
  Grant(user.account, 1301, 30);
  Grant(user.account, 616, 30);
  Open();
  PressGun(1301);
  EXPECT_FALSE(Shows("upgradeContent")) << "only what is owned for good earns stars";
  // Moves the end of the time on the client's own record, so the label is tested without the
  // server.
  const auto textFor = [](int gear, int seconds, const UILabel& label) {
    Player().GetEquipmentByGunId(gear)->iEndTimeStamp = TimeUtil::serverRealTimeStamp() + seconds;
    gear == 616 ? Panel().RefreshWingInfo() : Panel().RefreshGunInfo();
    return label.Text();
  };
  // Started units count in full: three days and a second make 4 days, 18600 seconds are 5 hours 10
  // minutes and make 6 hours, 59 minutes make 1 hour.
  for (const auto& [seconds, text] : std::vector<std::pair<int, std::string>>{
           {3 * kDay, "3天"}, {3 * kDay + 1, "4天"}, {18'600, "6小时"}, {3'540, "1小时"}, {0, "已过期"}}) {
    EXPECT_EQ(textFor(1301, seconds, *Panel().gunLeftDay), text);
  }
  // The last row has left the gun expired, so it can't be put on.
  EXPECT_FALSE(Panel().btnGunEquip->gameObject->ActiveSelf());
  // Two seconds are left, and the three that follow run past the end without any call to refresh.
  EXPECT_EQ(textFor(1301, 2, *Panel().gunLeftDay), "1小时");
  RunSeconds(3);
  EXPECT_EQ(TextOf("gunLeftDay"), "已过期") << "it has run out while it was looked at";
  Press("btnWings/unselected/Label");
  EXPECT_EQ(textFor(616, 3 * kDay, *Panel().wingLeftDay), "4天");
}

TEST_F(Collection, AStarCostsFragmentsAndARefusalLeavesNoButtonDead) {
  Grant(user.account, kHeart, kForEver);
  Grant(user.account, kFragment, 10);
  Open();
  PressGun(kHeart);
  Press("btnUpgrade");
  RunSeconds(1);
  // One second in, the show still has until 2.5 seconds to run, so the panel has to stay open.
  PressOver("btnReturn");
  EXPECT_TRUE(Shows("ZQ_GunSystemPanel"));  // not while the star's show runs
  RunSeconds(3);
  EXPECT_EQ(localserver::FindWeapon(user.account, kHeart)->level, 1);
  EXPECT_EQ(user.account.PropCount(kFragment), 0);
  // The first star took all ten fragments, and the label already names the price of the second.
  EXPECT_EQ(TextOf("upgrade_prop_now_lab") + TextOf("upgrade_prop_need_lab"), "0/20");
  EXPECT_TRUE(Shows("level_spr_1") && !Shows("level_spr_2"));

  // Only the client is told of 20 fragments. The button wakes up, but the server still counts none
  // and has to refuse.
  Player().RefreshProp(kFragment, 20, 0, 0);
  Panel().RefreshPropData();
  Press("btnUpgrade");
  RunSeconds(0.5);
  EXPECT_EQ(AlertText(), "碎片不足");
  AnswerAlert();
  ExpectClosable();

  // The second show starts at 2.7 seconds, after the first one's end at 2.5 but before its
  // effect's at 3. A timer left over from the first would hide the star 0.3 seconds into the
  // second.
  for (int star = 0; star < 2; ++star) {
    Panel().ShowUpGradeSuccess();
    RunSeconds(2.7);
  }
  EXPECT_TRUE(Panel().effUpgradeStar->ActiveSelf()) << "the first one's end isn't the second one's";
}

TEST_F(Collection, AStarWhoseAnswerIsLostIsShownAndNotBoughtTwice) {
  Grant(user.account, kHeart, kForEver);
  // Pays for the stars at 10 and 20 and leaves 2, so the labels read 22 of 20 after the first and
  // 2 of 40 after the second.
  Grant(user.account, kFragment, 32);
  const auto light = [&] {
    PressGun(kHeart);
    server.DelayAnswers(1000);
    Press("btnUpgrade");
    // Lets the request go out while the long delay still holds.
    RunFrames(2);
    server.DelayAnswers(0);  // of what is asked next
    RunSeconds(22);
    EXPECT_THAT(AlertText(), HasSubstr("可能已经完成"));
    AnswerAlert();
  };
  Open();
  light();
  EXPECT_EQ(TextOf("upgrade_prop_now_lab") + TextOf("upgrade_prop_need_lab"), "22/20");
  EXPECT_TRUE(Shows("level_spr_1") && !Shows("level_spr_2"));

  // The second star is bought from within a room, where the fragments are still read from the
  // lobby's player.
  EnterRoom();
  Panel().ShowPanel();
  RunSeconds(1);
  light();
  EXPECT_EQ(TextOf("upgrade_prop_now_lab") + TextOf("upgrade_prop_need_lab"), "2/40");
  EXPECT_TRUE(Shows("level_spr_2") && !Shows("level_spr_3"));
  // Each star was bought once, though neither answer came in time.
  EXPECT_EQ(localserver::FindWeapon(user.account, kHeart)->level, 2);
}

TEST_F(Collection, AGunThatComesWhileItIsOpenIsUnlocked) {
  constexpr int kFirstVipGun = 1101;
  Open();
  ASSERT_EQ(std::ranges::count(ShownGuns(), -kFirstVipGun), 1);
  localserver::RechargeToVip(user.account, 1);
  // Nothing is reopened or refreshed by hand: the reply alone has to unlock the item.
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kPropsAndMoney);
  AwaitReplies();
  EXPECT_EQ(std::ranges::count(ShownGuns(), kFirstVipGun), 1);
}

TEST_F(Collection, GunsAndWingsThatAreWonAreNoProps) {
  EnterLobby();
  for (const int id : {kHeart, 616}) {
    // Guns and wings arrive by the same call as props and have to be sorted out by their ids.
    Player().Grant(id, 7);
    EXPECT_TRUE(Player().GetEquipmentByGunId(id) && !Player().GetPropIDInfo(id)) << id;
  }
}

TEST_F(Collection, ARefusedGunIsTakenOffAgain) {
  Grant(user.account, 1102, kForEver);
  Grant(user.account, 1301, 30);
  ASSERT_EQ(Equip(user.account, Weapon::kGun, 1102), localserver::Equipping::kDone);
  Open();
  PressGun(1301);
  // The gun lapses on the server only, so the client still offers to put it on.
  localserver::FindWeapon(user.account, 1301)->expiresAt = 1;
  Press("btnGunEquip");
  // The client shows the change before the answer is there; the refusal then has to bring back
  // 1102.
  EXPECT_TRUE(Player().GetEquipmentByGunId(1301)->iIsEquiped);
  RunSeconds(0.5);
  EXPECT_TRUE(Player().GetEquipmentByGunId(1102)->iIsEquiped);
  EXPECT_EQ(Panel().nowEquipedGun->GetItemID(), 1102);
}

TEST_F(Collection, ARenewalCostsLessFromFridaysMidnightOn) {
  namespace calendar = localserver::calendar;
  while (calendar::Today() < calendar::MondayOf(calendar::Today()) + 4) calendar::SkipADay();
  Grant(user.account, 1301, 30);
  Grant(user.account, localserver::kGold, 1'000'000);
  Open();
  PressGun(1301);
  // The day changes while the panel is open, and the renewal has to cost what the new day asks.
  calendar::SkipADay();
  const int64_t gold = user.account.gold;
  const int expiresAt = localserver::FindWeapon(user.account, 1301)->expiresAt;
  Press("btnGunRenew");
  RunSeconds(0.5);
  Press("confirm_btn_2");
  AwaitReplies();
  EXPECT_THAT(AlertText(), HasSubstr("续费成功"));
  EXPECT_EQ(user.account.gold, gold - 160'000);
  EXPECT_EQ(localserver::FindWeapon(user.account, 1301)->expiresAt, expiresAt + 30 * kDay);
  RunSeconds(1);
  // One of the 30 days has passed and 30 are added, which leaves 59.
  EXPECT_EQ(TextOf("gunLeftDay"), "59天");
}

TEST_F(Collection, EachDemonstrationGoesFromPlainFireByTheFuryToTheSplitBarrels) {
  Grant(user.account, 1102, kForEver);
  Open();
  PressGun(1102);
  ZQ_GunSystemPanel& panel = Panel();
  const auto clips = panel.nowGunEff->Find<ClipPlayer>("gun_scale/gunInfo/gunInfo_1");
  panel.gunInfo = panel.nowGunEff->Find("gun_scale/gunInfo");
  // Bare objects will do, as only their switching is looked at. The split one has no children, so
  // SplitGunFire merely waits.
  panel.kuangbao = GameObject::Create("fury", panel.root);
  panel.splitGun = GameObject::Create("split", panel.root);
  const auto shown = [&] {
    return std::array{panel.gunInfo->ActiveSelf(), panel.kuangbao->ActiveSelf(), panel.splitGun->ActiveSelf()};
  };
  for (const bool hasClips : {false, true}) {
    // The first demonstration is still going round when the second begins, so it is ended and its
    // objects are put away.
    panel.ResetCoroutine();
    panel.kuangbao->SetActive(false);
    panel.splitGun->SetActive(false);
    panel.StartRoutine(hasClips ? panel.ShowNewNormalAttack(clips, nullptr, 1)
                                : panel.ShowNormalAttack(1102, nullptr, 1));
    // The looks fall into the middle of the steps: at 2 seconds the plain fire (1 to 3), at 5 the
    // fury (4 to 6), at 8 the split barrels (7 to 9). The ninth second completes the round, and
    // the second round shows that the last step starts the first again.
    for (int round = 0; round < 2; ++round) {
      RunSeconds(2);
      EXPECT_EQ(shown(), (std::array{true, false, false}));
      RunSeconds(3);
      EXPECT_EQ(shown(), (std::array{true, true, false}));
      RunSeconds(3);
      EXPECT_EQ(shown(), (std::array{false, true, true}));
      RunSeconds(1);
    }
  }
}

class GunForge : public Collection {
 protected:
  void SetUp() override {
    user.account.gunBet = 1000;
    for (int crystal = 350; crystal < 354; ++crystal) Grant(user.account, crystal, 30);
  }
  void Forge(bool succeeds) {
    // The first number decides the outcome: 1 succeeds, 0 fails.
    server.chance.Of("forge").Force({succeeds ? 1.0 : 0.0, 1});
    Press("ZQ_GunForgePanel/root/forge_btn");
    AwaitReplies();
  }
};

TEST_F(GunForge, BothOutcomesCostTheCrystalsAndEssenceMakesItCertain) {
  Grant(user.account, 354, 4);
  Open("btnGunForging");
  EXPECT_EQ(TextOf("next_level_lab"), "1500");
  Forge(false);
  EXPECT_EQ(user.account.gunBet, 1000);
  // A forging takes three of crystal 350 even if it fails; the failure gives one of 354 in return.
  EXPECT_EQ(user.account.PropCount(350), 27);
  EXPECT_EQ(user.account.PropCount(354), 5);
  RunSeconds(4);
  EXPECT_EQ(TextOf("fail_prop_lab"), "x1");
  RunSeconds(3);
  Press("tick_btn");
  // The draw is forced to fail again, so it is the ticked essence alone that makes this one
  // succeed.
  Forge(false);
  RunSeconds(8);
  EXPECT_THAT(AlertText(), HasSubstr("炮台升至1500倍炮"));
  Strike(Key::Back);
  RunSeconds(1);
  EXPECT_EQ(AlertText(), "");
  EXPECT_EQ(user.account.gunBet, 1500);
  // The client's counts have to match the account's after one failure and one success.
  EXPECT_EQ(std::pair(Player().GetPropNum(350), Player().GetPropNum(354)),
            std::pair(user.account.PropCount(350), user.account.PropCount(354)));
}

TEST_F(GunForge, WhileAFailureShowsAPressOrEscapeEndsTheAutomaticForging) {
  Open("btnGunForging");
  for (const bool escapes : {false, true}) {
    Press("auto_btn");
    Forge(false);
    RunSeconds(4);
    EXPECT_TRUE(Shows("fail_prop_lab"));
    // Counted after the failed forging has been paid, so a further loss within the next 8 seconds
    // could only come from an automatic repeat.
    const int crystals = user.account.PropCount(350);
    escapes ? Strike(Key::Back) : PressOver("ZQ_GunForgePanel/root/forge_btn");
    RunSeconds(8);
    EXPECT_EQ(user.account.PropCount(350), crystals) << "the next forging was paid";
  }
  ExpectClosable();
}

TEST_F(GunForge, ADoubleClickBeginsTheAutomaticForging) {
  Open("btnGunForging");
  Press("auto_btn");
  // The second press must not switch off what the first began.
  for (int half = 0; half < 2; ++half) Forge(false);
  RunSeconds(1);
  EXPECT_TRUE(Shows("auto_tip_lab"));
}

TEST_F(GunForge, AServerMaySayThatNoFurtherBetFollowsByAnyNumberBelowOne) {
  ZQ_LbPlayerNode player;
  gun_forging::TakeInfo(player, {.iNextWeaponLevel = -1});
  EXPECT_EQ(player.m_iNextWeaponLevel, 0) << "-1 would be asked about for ever";
}

TEST_F(GunForge, ADoubleClickExchangesEnergyForOneProp) {
  constexpr int kWhiteGoldBase = ZQ_PropManage::m_sc_iWhiteGoldGunBase;
  // Energy for three, so a second exchange could be paid; the single prop shows that there was
  // none.
  Grant(user.account, localserver::kEnergy, 3 * ZQ_PropManage::getGunSeatValue(kWhiteGoldBase));
  Open("btnRobesForging");
  AwaitReplies();
  Press("exchange_btn");
  AwaitReplies();  // until then a cover takes all presses
  Press("exchange_btn");
  AwaitReplies();
  EXPECT_EQ(user.account.PropCount(kWhiteGoldBase), 1);
}

TEST_F(GunForge, ACloakThatIsRefusedAtAnOldPriceCanBeForgedAtTheNewOne) {
  Grant(user.account, 355, 1);
  Open("btnRobesForging");
  AwaitReplies();
  server.chance.Of("forge").ForceAlways(1);
  const int gems = user.account.gems;
  // The client now believes in a price that the server doesn't ask, which the server refuses
  // without taking gems. The refusal has to bring the right price, as the second press sets
  // nothing by hand.
  Player().m_iNeedDiamond = 1;
  Press("Petforge_btn");
  AwaitReplies();
  EXPECT_THAT(AlertText(), HasSubstr("锻造信息不符合"));
  EXPECT_EQ(user.account.gems, gems);
  AnswerAlert();
  Press("Petforge_btn");
  AwaitReplies();
  EXPECT_EQ(localserver::HighestPowerBet(user.account), 1500);
  RunSeconds(5);
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);

  // Brings the gun level with the cloak at 1500. Its forging then leads to 2000, and the cloak's
  // next step has to move on to 2500.
  user.account.gunBet = 1500;
  Press("btnGunForging/unselected/Label");
  RunSeconds(1);
  Forge(true);
  RunSeconds(8);
  AnswerAlert();
  Press("btnRobesForging/unselected/Label");
  RunSeconds(1);
  EXPECT_EQ(Player().m_iNextCloakLevel, 2500) << "the gun reaches 2000";
}

TEST_F(GunForge, ADoubleClickOpensTheListOfTheExchange) {
  Open("btnRobesForging");
  AwaitReplies();
  // The second press must not fold the list up again.
  for (int half = 0; half < 2; ++half) Press("extend_btn");
  EXPECT_TRUE(Shows("xiala"));
}

TEST_F(GunForge, TheCloaksForgeShowsWhatLostAnswersHaveChanged) {
  const auto press = [&](std::string_view button) {
    // Sixty seconds outlast the client's patience, yet let the first answer land before the test
    // ends.
    server.DelayAnswers(60);
    Press(button);
    server.DelayAnswers(0);  // of what is asked next
    RunSeconds(22);
    AnswerAlert();
  };
  constexpr int kWhiteGoldBase = ZQ_PropManage::m_sc_iWhiteGoldGunBase;
  Grant(user.account, 355, 1);
  Grant(user.account, localserver::kEnergy, 2 * ZQ_PropManage::getGunSeatValue(kWhiteGoldBase));
  Open("btnRobesForging");
  AwaitReplies();
  server.chance.Of("forge").Force({1.0});
  press("Petforge_btn");
  EXPECT_EQ(TextOf("curcount_lab_1"), std::to_string(user.account.PropCount(350)));
  EXPECT_EQ(Player().m_iCloakBetValue, localserver::HighestPowerBet(user.account));
  press("exchange_btn");
  EXPECT_EQ(TextOf("prop_lab"), "1");
  EXPECT_EQ(Player().CurEnergy(), user.account.energy);
  // Now 22 + 22 + 20 seconds have passed since the cloak was forged, so its answer, 60 seconds
  // late, has arrived.
  RunSeconds(20);
  EXPECT_EQ(Player().m_iCloakBetValue, localserver::HighestPowerBet(user.account)) << "the late answer counts no more";
  EXPECT_EQ(TextOf("cloak_level_lab"), "当前法袍150000倍");
}

TEST_F(GunForge, AFailureOfTheCloakThatIsToldLateCostsTheDiamondsOnce) {
  Grant(user.account, 355, 1);
  Open("btnRobesForging");
  AwaitReplies();
  server.chance.Of("forge").Force({0.0});
  // The answer comes after the client has given up but within the ten seconds below. By then the
  // gems have been asked for anew, and the failure must not take them a second time.
  server.DelayAnswers(25);
  Press("Petforge_btn");
  server.DelayAnswers(0);  // of what is asked next
  RunSeconds(22);
  AnswerAlert();
  RunSeconds(10);
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
}

TEST_F(GunForge, AnUnansweredForgingEndsByItselfAndShowsWhatIsLeft) {
  Open("btnGunForging");
  Press("auto_btn");
  server.chance.Of("forge").Force({1.0});
  server.DelayAnswers(40);
  Press("ZQ_GunForgePanel/root/forge_btn");
  RunSeconds(5);
  // After five seconds the client still waits; 17 more bring it past its patience.
  EXPECT_TRUE(ZQ_GunForgePanel::GetInstance()->forging);
  server.DelayAnswers(0);  // of what is asked next
  RunSeconds(17);
  const ZQ_GunForgePanel& forge = *ZQ_GunForgePanel::GetInstance();
  EXPECT_FALSE(forge.forging || forge.autoForge);
  EXPECT_THAT(AlertText(), HasSubstr("可能已经完成"));
  AnswerAlert();
  // The server did forge and took three crystals, so the label has to show what was asked for
  // afterwards, not the old 30.
  EXPECT_EQ(user.account.PropCount(350), 27);
  EXPECT_EQ(forge.m_lisHaveMaterialLab[0]->Text(), "27");
  EXPECT_EQ(TextOf("level_lab") + "，" + TextOf("next_level_lab"), "当前炮倍1500倍，2000");
  ExpectClosable();

  // Takes the time since the press to 47 seconds, beyond the delay of 40.
  RunSeconds(25);
  EXPECT_EQ(Player().m_iGunBetValue, 1500) << "the late answer counts no second one";
}

TEST_F(GunForge, InARoomTheSeatPaysForAForgingWhoseAnswerIsLateAndGetsItsBet) {
  Grant(user.account, 355, 1);
  EnterRoom();
  const auto forge = [&](std::string_view button, bool succeeds) {
    server.chance.Of("forge").Force({succeeds ? 1.0 : 0.0, 1});
    server.DelayAnswers(30);
    Press(button);
    server.DelayAnswers(0);  // of what is asked next
    // Run twice for each forging: once after the client has given up and asked again, and once
    // after the answer, 30 seconds late, has landed. Counting the cost twice would show in the
    // second.
    const auto expectAgreement = [&] {
      for (int material = 350; material <= 355; ++material) {
        EXPECT_EQ(Me().GetPropNum(material), user.account.PropCount(material)) << button << material;
      }
      EXPECT_EQ(Me().m_iIntegral(), user.account.gems) << button;
    };
    RunSeconds(22);
    expectAgreement();
    AnswerAlert();
    RunSeconds(20);
    expectAgreement();
  };
  Panel().ShowGunForgePanel();
  RunSeconds(1);
  forge("ZQ_GunForgePanel/root/forge_btn", false);
  forge("ZQ_GunForgePanel/root/forge_btn", true);
  // The seat, too, has to learn of the new bet, though the answer to the forging itself came late.
  EXPECT_EQ(Me().m_iCurMaxBetValue_Sever, 1500);
  AnswerAlert();
  Panel().OnClick(*Panel().btnRobesForging);
  RunSeconds(1);
  forge("Petforge_btn", true);
}

TEST_F(GunForge, InARoomWhatLandsWhileItIsOpenCounts) {
  const int had = user.account.PropCount(350);
  EnterRoom();
  Panel().ShowGunForgePanel();
  RunSeconds(1);
  // The account gets the two crystals as well, as the drop below tells only the client of them.
  Grant(user.account, 350, 2);
  Driver().AddPropGeneralInfo(NewOwnDrop(350, 2, Vec3(0)));
  RunSeconds(8);
  EXPECT_EQ(Me().GetPropNum(350), had + 2);
  // The open forge has to count the landed crystals without being shown anew.
  EXPECT_EQ(ZQ_GunForgePanel::GetInstance()->m_lisHaveMaterialLab[0]->Text(), std::to_string(had + 2));

  Panel().OnClick(*Panel().btnRobesForging);
  RunSeconds(1);
  Me().SetMagicMoney(12'345);
  RunSeconds(0.1);
  // Energy is shown a hundredfold with a comma before the last four digits: 12345 becomes 1234500
  // and reads 123,4500.
  EXPECT_EQ(TextOf("energy_lab"), "123,4500");
}

TEST_F(GunForge, ACloakRaisesTheBetOfThePowerRoomWhereItIsForged) {
  Grant(user.account, {{355, 1}, {localserver::kEnergy, 1'000'000}});
  EnterRoom(ROOM_PARTY);
  GDUtil::KeptLobbyPlayer()->m_iGunBetValue = 900;  // the rest has been unlocked in another room
  ZQ_UIMediator::Instance()->PowerExchangePanel()->Display();
  RunSeconds(1);
  Press("cloak_forge_btn");
  RunSeconds(1);
  server.chance.Of("forge").Force({1.0});
  Press("Petforge_btn");
  AwaitReplies();
  // Both the seat in the room and the account have to rise; the room's own limit would otherwise
  // stay at the old bet.
  EXPECT_EQ(Me().m_iPetMaxBet, 1500);
  EXPECT_EQ(localserver::HighestPowerBet(user.account), 1500);
}

}  // namespace
