/*
 * Tests the operation bar in a running room, from the press on a button to the gems and cards left
 * in the account. Each test first calls Sit, which prepares the account and enters the room; then
 * it taps or holds buttons, lets time run, and reads labels, masks, tips and questions. Some
 * change the seat, the table or the server's delay in between, to reach moments that play alone
 * would rarely hit. Expected prices and durations mostly come from the profiles, so new data there
 * doesn't break the tests.
 */
#include "room/hud/bar/ZQ_OperationPanel.h"

#include "data/config/ZQ_GameExtraConfig.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_ShopProfiles.h"
#include "engine/scene/Frame.h"
#include "engine/widgets/UISprite.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "testing/InRoom.h"

namespace {

using testing::HasSubstr;
using enum ZQ_OperationPanel::Slot;

constexpr int kLockCard = 310, kFreezeCard = 309, kGourdCard = 364, kTrialViolentCard = 328, kTrialCloneCard = 329,
              kPotionCard = 602;

// Bar() and the helpers built on it need a room, so Sit has to come before them.
class OperationBar : public BeforeRoom {
 protected:
  // Returns when the tollgate is old enough for every prop.
  void Sit(std::map<int, int> props, int bet = 300) {
    // Cards left from an earlier sitting are dropped, so a test that sits twice starts the second
    // time with just what it names.
    user.account.props.clear();
    for (const auto [id, count] : props) user.account.props[id].count = count;
    user.account.gems = 1000;
    user.account.gunBet = bet;
    EnterRoom();
    RunSeconds(6);
  }

  static ZQ_OperationPanel& Bar() { return *ZQ_OperationPanel::OfRoom(); }
  // Builds a widget's path: slot 1 with the child prop_num becomes prop_btn_1/prop_num.
  static std::string Of(int slot, std::string child = "") {
    return fmt::format("prop_btn_{}{}{}", slot, child.empty() ? "" : "/", child);
  }
  static std::string Tip() { return TextOf("tipsContent"); }
  static int Price(int prop) { return ZQ_ShopProfiles::GetSysBuyAttri(prop)->m_iBuyPrice; }
  static void Tap(int slot) {
    PressOver(Of(slot));
    // Gives the server's answer time to arrive, unless a test delays it for longer.
    RunSeconds(0.5);
  }
  // The click comes after the release, as a pointer's does.
  static void Hold(const std::string& name) {
    GameObject& widget = *Find(name);
    Bar().EventPress(widget, true);
    // Long enough to count as a long press, so the click after it must not be taken for a tap.
    RunSeconds(1.2);
    Bar().EventPress(widget, false);
    Bar().EventClick(widget);
  }
  static void Fire() {
    for (const bool down : {true, false}) {
      Input::FeedPointer({640, 300}, down);
      RunSeconds(0.3);
    }
  }
};

TEST_F(OperationBar, AUsedPropCoolsDownAndThenShowsItsPrice) {
  Sit({{kFreezeCard, 1}});
  EXPECT_EQ(TextOf(Of(kFreeze, "prop_num")), "1");
  Tap(kFreeze);
  EXPECT_EQ(user.account.PropCount(kFreezeCard), 0);
  EXPECT_FALSE(Shows(Of(kFreeze, "prop_price")));

  // The time is in milliseconds, so dividing by 2000 gives half of it in seconds.
  const double half = ZQ_PropManage::GetPropUseCDTime(kFreezeCard) / 2000.0;
  RunSeconds(half);
  // A little under one half, because the tap itself has already let half a second pass.
  EXPECT_NEAR(Find<UISprite>("prop_mask_1")->FillAmount(), 0.47, 0.08);
  Tap(kFreeze);
  // A tap on a cooling prop must not offer to sell another one.
  EXPECT_EQ(AlertText(), "");
  RunSeconds(half);
  EXPECT_FALSE(Shows("prop_mask_1"));
  EXPECT_TRUE(Shows(Of(kFreeze, "prop_price")));
  EXPECT_EQ(TextOf(Of(kFreeze, "prop_price/price_lab")), std::to_string(Price(kFreezeCard)));
}

TEST_F(OperationBar, ABoughtPropIsUsedAtOnceAndTheQuestionCanBeSilencedForGood) {
  Sit({});
  Tap(kLock);
  EXPECT_THAT(AlertText(), HasSubstr(fmt::format("是否花费{}个钻石\n购买", Price(kLockCard))));
  Press("noTipAgain_box_spr");
  AnswerAlert();
  RunSeconds(0.5);
  EXPECT_TRUE(Me().bContainLockFishStatus());
  EXPECT_EQ(user.account.gems, 1000 - Price(kLockCard));

  LeaveRoom();
  Sit({});
  // No card is held and no question is answered here, so the lock can only work if the silence
  // outlasted the room. The gourd still asks, as it was silenced for the lock alone.
  Tap(kLock);
  EXPECT_TRUE(Me().bContainLockFishStatus());
  Tap(kGourd);
  EXPECT_THAT(AlertText(), HasSubstr("是否花费"));
}

TEST_F(OperationBar, NothingIsSoldThatATideKeepsFromBeingUsed) {
  Sit({});
  const int64_t began = Table().m_iTollGateStartTime;
  // A start moved back by the tide's configured duration makes the table as old as it is just
  // before a tide.
  const int64_t lastMoment = began - ZQ_GameExtraConfig::Instance()->FishWaveConfig.duration * 1000;
  for (const auto& [slot, refusal] :
       {std::pair(kFreeze, "鱼潮临近，无法使用冰冻"), std::pair(kGourd, "鱼潮临近，无法使用葫芦")}) {
    Tap(slot);
    EXPECT_THAT(AlertText(), HasSubstr("是否花费"));
    // Moved while the question is open, so the refusal must come from a check made at the answer,
    // not at the tap.
    Table().m_iTollGateStartTime = lastMoment;
    AnswerAlert();
    EXPECT_EQ(Tip(), refusal);
    // This time the tide is near from the start, and not even the question may appear.
    Tap(slot);
    EXPECT_EQ(AlertText(), "");
    Table().m_iTollGateStartTime = began;
  }
  EXPECT_EQ(user.account.gems, 1000);
}

TEST_F(OperationBar, ASkillThatCannotFireAnyMoreIsNotPaidForWhenItsQuestionIsAnswered) {
  // Enough recharge for the VIP levels that unlock both skills.
  user.account.rechargeTotal = 1'000'000;
  Sit({});
  for (const int slot : {kViolent, kClone}) {
    Tap(slot);
    ASSERT_THAT(AlertText(), HasSubstr("是否花费")) << slot;
    const int64_t gold = Me().GetRealGold();
    // Taken away after the question has opened, so the first check passed and the one at the
    // answer has to fail.
    Me().SetRealGold(0);
    AnswerAlert();
    RunSeconds(0.5);
    EXPECT_THAT(Tip(), HasSubstr("不足发射10发子弹")) << slot;
    // Given back because the clone's question in the next round needs it to open.
    Me().SetRealGold(gold);
  }
  EXPECT_EQ(user.account.gems, 1000);
}

TEST_F(OperationBar, AQuestionThatOpensByItselfTakesNoPressInItsFirstSecond) {
  Sit({});
  Bar().SetAutoEffByIndex(kLock, true, true);
  ASSERT_TRUE(RunUntil([] { return AlertText() != ""; }));
  RunSeconds(0.5);
  // Pressed about half a second after the question came up; the question must still stand
  // afterwards.
  Press("alert_confirm_btn");
  RunSeconds(0.5);
  EXPECT_THAT(AlertText(), HasSubstr("是否花费"));
  AnswerAlert();
  RunSeconds(0.5);
  EXPECT_TRUE(Me().bContainLockFishStatus());
}

TEST_F(OperationBar, ASkillIsPaidForOnceHoweverOftenItIsPressedBeforeItsAnswer) {
  user.account.rechargeTotal = 1'000'000;
  Sit({});
  const int price = std::stoi(TextOf(Of(kViolent, "prop_price/price_lab")));
  // Keeps the first request unanswered during the second tap, which HandleOperationSkill must then
  // drop without a question.
  server.DelayAnswers(2);
  Tap(kViolent);
  AnswerAlert();
  Tap(kViolent);
  EXPECT_EQ(AlertText(), "");
  RunSeconds(2);
  EXPECT_TRUE(Me().bUsingViolent());
  EXPECT_EQ(user.account.gems, 1000 - price);
}

TEST_F(OperationBar, ASkillEndsAutomaticFireAndTellsHowToGoOnDuringIt) {
  Sit({{kTrialViolentCard, 1}});
  Press("auto_btn");
  Tap(kViolent);
  // Counted after the tap, so shots fired before automatic fire stopped don't matter.
  const int fired = Me().iTotalShotNum;
  EXPECT_EQ(Tip(), "自动开炮已关闭，再点炮旁【自动】恢复");
  RunSeconds(2);
  EXPECT_EQ(Me().iTotalShotNum, fired);
  Press("auto_btn");
  RunSeconds(2);
  EXPECT_GT(Me().iTotalShotNum, fired);
  EXPECT_TRUE(Me().bUsingViolent());
}

TEST_F(OperationBar, AnAnswerBuysWhatWasAskedAboutWhileAutomaticUseGoesOn) {
  Sit({{kLockCard, 1}});
  Tap(kGourd);
  // The lock is used while the gourd's question is still open, so the bar's latest prop is no
  // longer the one asked about.
  Bar().SetAutoEffByIndex(kLock, true, true);
  RunSeconds(0.5);
  ASSERT_EQ(user.account.PropCount(kLockCard), 0);
  AnswerAlert();
  RunSeconds(0.5);
  // The price of the gourd alone is gone, and mask 2 belongs to the gourd.
  EXPECT_EQ(user.account.gems, 1000 - Price(kGourdCard));
  EXPECT_TRUE(Shows("prop_mask_2"));
}

TEST_F(OperationBar, ALongPressRepeatsTheLockUntilItsMaskIsTapped) {
  Sit({{kLockCard, 5}});
  const double lockSeconds = ZQ_PropManage::GetPropUseCDTime(kLockCard) / 1000.0;
  Hold(Of(kLock));
  EXPECT_EQ(Tip(), "开启【锁定】自动使用");
  // Two seconds past the end of one lock, so a lock still in force must be a repeated one.
  RunSeconds(lockSeconds + 2);
  EXPECT_TRUE(Me().bContainLockFishStatus()) << Tip();

  Tap(kLock);
  EXPECT_FALSE(Shows("eff_kuang_0"));
  // During the cool-down the mask lies over the button, so a long press has to work there too.
  Hold("prop_mask_0");
  EXPECT_TRUE(Shows("eff_kuang_0"));
  Tap(kLock);
  RunSeconds(lockSeconds + 2);
  EXPECT_FALSE(Me().bContainLockFishStatus());
}

TEST_F(OperationBar, FuryAndClonesRepeatOnlyWhileTheGunFiresAndATapEndsThemMeanwhile) {
  Sit({{kTrialViolentCard, 3}, {kTrialCloneCard, 3}});
  const auto expectLeft = [&](int count) {
    for (const int card : {kTrialViolentCard, kTrialCloneCard}) EXPECT_EQ(user.account.PropCount(card), count) << card;
  };
  for (const int slot : {kViolent, kClone}) {
    Hold(Of(slot));
    RunSeconds(0.5);
  }
  expectLeft(2);
  // One second more than the clone's cool-down, so that both skills are over by the end.
  const double seconds = Bar().m_arrPropCdTime[kClone] / 1000.0 + 1;
  RunSeconds(seconds);
  // Both may be used again, yet no card goes before the gun has fired.
  expectLeft(2);
  Fire();
  RunSeconds(0.5);
  expectLeft(1);

  RunSeconds(seconds);
  // Shortened so that it runs out during the first half-second tap, which brings the taps close to
  // the moment of repetition.
  Bar().m_arrPropCdTime[kClone] = 400;
  for (const int slot : {kViolent, kClone}) {
    // The first tap ends the automatic use; the second must neither begin it again nor spend a
    // card.
    for (int twice = 0; twice < 2; ++twice) Tap(slot);
    EXPECT_FALSE(Shows(fmt::format("eff_kuang_{}", slot)));
  }
  expectLeft(1);
}

TEST_F(OperationBar, NothingIsUsedAutomaticallyWhileATideKeepsTapsFromTheBar) {
  Sit({{kLockCard, 5}});
  ZQ_BullPanel& tide = *ZQ_UIMediator::Instance()->BullPanel();
  tide.TollGate(true);
  Bar().SetAutoEffByIndex(kLock, true, true);
  RunSeconds(1);
  // Automatic use was asked for during the tide and must wait, not end: the card goes once the
  // tide is over.
  EXPECT_EQ(user.account.PropCount(kLockCard), 5);
  tide.TollGate(false);
  RunSeconds(1);
  EXPECT_EQ(user.account.PropCount(kLockCard), 4);
}

TEST_F(OperationBar, ASlowAnswerToALongPressBeginsItsAutomaticUseWhichBuysItsOwnCards) {
  Sit({{kLockCard, 1}});
  // Turns the question off, so the repeated use can buy without an answer.
  Bar().m_bShowBuyPropTip[kLock] = false;
  // Shorter than the long press, but the answer to a use begun by it can still come after the
  // release.
  server.DelayAnswers(0.6);
  Hold(Of(kLock));
  RunSeconds(1);
  EXPECT_TRUE(Shows("eff_kuang_0")) << Tip();
  RunSeconds(ZQ_PropManage::GetPropUseCDTime(kLockCard) / 1000.0 + 2);
  // The one card went with the first use, so the second has cost exactly one price.
  EXPECT_EQ(user.account.gems, 1000 - Price(kLockCard));
  EXPECT_TRUE(Shows("eff_kuang_0")) << Tip();
}

TEST_F(OperationBar, ALongPressRepeatsOnlyItsOwnSkillThoughAnotherAnswerComesMeanwhile) {
  Sit({{kLockCard, 5}, {kTrialViolentCard, 1}});
  // The lock's answer arrives while the fury is being held, and must not be taken for the fury's.
  server.DelayAnswers(1);
  PressOver(Of(kLock));
  Hold(Of(kViolent));
  EXPECT_FALSE(Shows("eff_kuang_0"));
  RunSeconds(1);
  EXPECT_TRUE(Shows("eff_kuang_3")) << Tip();
}

TEST_F(OperationBar, ARefusalEndsAutomaticUse) {
  Sit({{kLockCard, 5}, {kTrialViolentCard, 1}});
  // The fury repeats only after a shot, so without this it would never get as far as the refusal.
  Fire();
  Table().m_iSpecialSceneCross = 1;
  for (const int slot : {kLock, kViolent}) {
    Bar().SetAutoEffByIndex(slot, true, true);
    RunSeconds(0.5);
    EXPECT_FALSE(Shows(fmt::format("eff_kuang_{}", +slot)));
    EXPECT_EQ(Tip(), "秘境即将开始，暂时无法使用") << slot;
  }
  EXPECT_EQ(user.account.PropCount(kLockCard), 5);
}

TEST_F(OperationBar, RefusalsSayWhyAndCostNothing) {
  // One below the 10 that skills need, and below the 30 for props.
  Sit({}, 9);
  Tap(kLock);
  EXPECT_EQ(Tip(), fmt::format("解锁{}倍炮后才能购买道具！", 30 * ZQ_GlobalData::CLIENT_BET));
  EXPECT_TRUE(Shows(Of(kViolent, "skill_lock")));
  // The bet is too low as well, but the missing VIP level is told first.
  Tap(kViolent);
  EXPECT_THAT(AlertText(), HasSubstr("可解锁1级狂暴技能"));
  AnswerAlert("alert_cance_top_btn");

  Me().m_iVipLev = 2;
  Tap(kViolent);
  EXPECT_EQ(Tip(), fmt::format("解锁{}倍炮后才能使用技能！", 10 * ZQ_GlobalData::CLIENT_BET));
  EXPECT_TRUE(Shows(Of(kViolent, "skill_lv1")));
  // Exactly the least bet for props, so the next refusal is about gems.
  Me().m_iCurMaxBetValue_Sever = 30;
  // Empties the count at the seat while the account keeps its 1000, which the last line checks.
  Me().m_iIntegral(0);
  Tap(kFreeze);
  EXPECT_EQ(AlertText(), "钻石数量不足，请前往补充");
  EXPECT_EQ(user.account.gems, 1000);
}

TEST_F(OperationBar, ATrialSkillBlocksTheGunSkillsAndShowsNoLockWhileItRuns) {
  Sit({{kTrialViolentCard, 1}});
  EXPECT_TRUE(Shows(Of(kViolent, "free_spr")));
  Tap(kViolent);
  EXPECT_TRUE(Me().bUsingViolent());
  Tap(kLock);
  EXPECT_EQ(Tip(), "技能使用中，暂时不能使用锁定！");
  EXPECT_FALSE(Shows(Of(kViolent, "skill_lock")));
  // A fury blocks the gun's skills but leaves the clone free.
  EXPECT_GT(Bar().m_arrPropCdTime[kLaser], 0);
  EXPECT_EQ(Bar().m_arrPropCdTime[kClone], 0);
  RunSeconds(Bar().m_arrPropCdTime[kViolent] / 1000.0 + 0.5);
  // The only card is spent and the VIP level is missing, so the lock returns when the skill ends.
  EXPECT_TRUE(Shows(Of(kViolent, "skill_lock")));
}

TEST_F(OperationBar, TheMaskOfABlockedSkillRunsDownWithTheSkillThatBlocksIt) {
  user.account.rechargeTotal = 1'000'000;
  Sit({});
  // The plus makes both pairs int, since the enumerators would give pairs of the enum type.
  for (const auto& [used, blocked] : {std::pair(+kViolent, +kLaser), std::pair(+kLaser, +kViolent)}) {
    Bar().UpdateSkillCdTime(Bar().m_PropID[used]);
    // The blocked slot's own time is halved; a mask measured against another length would miss
    // 0.5.
    RunSeconds(Bar().m_arrPropCdTime[blocked] / 2000.0);
    EXPECT_NEAR(Find<UISprite>(fmt::format("prop_mask_{}", blocked))->FillAmount(), 0.5, 0.05) << blocked;
  }
}

TEST_F(OperationBar, AGunSkillLooksReadyOnlyWithFullEnergyAndMakesWayForTheWarheads) {
  Sit({});
  Me().m_equipmentWeapons.front().sPropID = 1301;
  Me().m_iSpecialGunMaxSp = 100;
  // A share of 0.95, which the bar shows as 0.9.
  Bar().OnAddSP(95);
  Bar().OnChangeGun();
  EXPECT_FLOAT_EQ(Find<UISprite>(Of(kLightning, "bar_spr"))->FillAmount(), 0.9f);
  EXPECT_TRUE(Shows(Of(kLightning, "prop_price")));
  Tap(kLightning);
  EXPECT_EQ(AlertText(), "是否花费10个钻石\n使用闪电技能？");
  EXPECT_FALSE(Shows("noTipAgain_box_spr"));
  AnswerAlert("alert_cance_top_btn");
  // Would make 145, but stops at the maximum of 100 and so fills the bar.
  Bar().OnAddSP(50);
  RunSeconds(0.5);
  EXPECT_TRUE(Shows(Of(kLightning, "free_spr")));
  SavePicture("bar_gun_skill");

  Press("nuclear_spr");
  RunSeconds(0.5);
  SavePicture("bar_warheads");
  EXPECT_FALSE(Shows(Of(kLightning)));
  Tap(kNuke);
  EXPECT_THAT(AlertText(), HasSubstr("解锁核弹功能"));
  AnswerAlert("alert_cance_top_btn");
  Tap(kGoldWarhead);
  EXPECT_EQ(Tip(), "道具数量不足！");
  // The refused warhead has closed the fold-out, which brings the gun's button back.
  EXPECT_TRUE(Shows(Of(kLightning)));

  Bar().UpdateSkillCdTime(Bar().m_PropID[kLightning]);
  EXPECT_GT(Bar().m_arrPropCdTime[kLaser], 0) << "another gun's skill wouldn't work beside it";
}

TEST_F(OperationBar, ASkillGoesWithTheTimeOfItsGunWhichIsTold) {
  Sit({});
  UserWeapon& gun = Me().m_equipmentWeapons.front();
  gun.sPropID = 1301;
  Me().m_iSpecialGunMaxSp = 100;
  RunSeconds(0.5);
  EXPECT_TRUE(Shows(Of(kLightning)));
  // Makes the gun a timed one with little left, so that it runs out within the next 1.5 seconds.
  gun.cHaveType = 1;
  gun.iLastTime = 1;
  RunSeconds(1.5);
  EXPECT_FALSE(Shows(Of(kLightning)));
  EXPECT_EQ(Tip(), "雷鳗炮已过期");
}

TEST_F(OperationBar, ThePoorArePointedAtTheirWarheadsBrieflyAndRarely) {
  Sit({{kPotionCard, 1}});
  // The hint stays away because the player has too much gold; 1999, set next, is the most that
  // still counts as poor.
  Bar().ShowDanTouGuide();
  EXPECT_FALSE(Shows("dantou_guild"));
  Me().SetRealGold(1999);
  Bar().ShowDanTouGuide();
  EXPECT_TRUE(Shows("dantou_guild"));
  SavePicture("bar_hint");
  RunSeconds(3.1);
  // The first hint has gone after three seconds, and the next isn't due for 180.
  Bar().ShowDanTouGuide();
  EXPECT_FALSE(Shows("dantou_guild"));
}

TEST_F(OperationBar, ASuperRoomHasAColumnThatStaysPutWhenTheGunChanges) {
  Sit({});
  // The layout depends on the type of room, so the bar is destroyed and built anew after the type
  // has changed.
  Bar().gameObject->Destroy();
  Params().m_iRoomType = ROOM_PLANE;
  Bar().Init();
  const Vec3 place = Bar().GetCloneBtnPos();
  Bar().OnChangeGun();
  SavePicture("bar_column");
  // A change of gun lays the bar out again, and the column's offsets must not be added a second
  // time.
  EXPECT_EQ(Bar().GetCloneBtnPos(), place);
  EXPECT_EQ(Bar().GetLockBtnPos().x, place.x);
  for (const int slot : {kLock, kFreeze, kGourd, kViolent, kClone}) EXPECT_TRUE(CanPress(Of(slot))) << slot;
}

TEST_F(OperationBar, CoolDownsCatchUpAfterAStallAndRestInTheTutorial) {
  Sit({});
  // A reference, so the checks below read the running value and not a copy.
  int& left = Bar().m_arrPropCdTime[kFreeze] = 10'000;
  // Two seconds at one go must take off the full 2000 ms, leaving 8000.
  Frame::RunSimulated(2);
  EXPECT_EQ(left, 8000);
  Table().m_bNewerGuiding = Table().m_bNewerPause = true;
  RunSeconds(1);
  EXPECT_EQ(left, 8000);
}

}  // namespace
