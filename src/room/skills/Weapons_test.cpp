/*
 * Plays the artifacts, the nuke, the gun skills and the wings' storm through a room with both the
 * client and a local server in it. Tests drive the client by its panels and buttons, or hand bytes
 * straight to the server's handlers as a seated companion, and then compare accounts, seats and
 * scene after a stretch of room time. Much of the checking is about timing, so many waits come in
 * pairs that stop just before and just after a limit. Loops often run a refused or interrupted
 * case first, so that the prop it must leave untouched serves the next lap.
 */
#include "localserver/economy/Weapons.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/OwedPrizes.h"
#include "localserver/room/play/Sea.h"
#include "localserver/room/play/StandIn.h"
#include "localserver/room/skills/GunSkills.h"
#include "localserver/room/skills/Storm.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_GameSettingsPanel.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/hud/scores/ZhuanPanItem.h"
#include "room/skills/ZQ_StormSkillSmallPanel.h"
#include "room/skills/support/Launchers.h"
#include "room/skills/support/ZQ_BulletSelectPanel.h"
#include "room/skills/support/ZQ_SupportBulletPanel.h"
#include "room/skills/support/ZQ_SupportContain.h"
#include "testing/InRoom.h"

namespace {

using localserver::FishMsg;
using localserver::Grant;
using Param = ZQ_GameGlobalParam;

constexpr int kBronze = 606, kNuke = 368, kAwardFish = 49, kBlastingEel = 27, kLightningGun = 1301, kLaserGun = 1302,
              kStormWings = 616;
// The first three are skill ids. kUnion is the single message type under which the wings'
// requests, reports and answers travel in these tests.
constexpr int kLightning = 112, kLaser = 113, kStorm = 15, kUnion = 252;

// Seats the user with one bronze artifact, granted before the room is entered. Send skips the
// client and calls the server's handler as the given player, which lets a test repeat or forge
// requests that the panels would hold back. Arm grants and equips a weapon; its ASSERT leaves only
// Arm, so a failed equip is reported while the calling test goes on.
class Weapons : public BeforeRoom {
 protected:
  void SetUp() override {
    Grant(user.account, kBronze, 1);
    EnterRoom();
  }

  static ZQ_UIMediator& Hud() { return *ZQ_UIMediator::Instance(); }
  static void BeginToChoose() {
    Me().m_iLastSupportID = kBronze;
    Hud().BulletSelectPanel()->ShowPanel(true);
  }
  template <class... Parts>
  static void Send(localserver::Player& sender, int type, const Parts&... parts) {
    localserver::FishHandlers::Handle(type, sender, XConvert::ToByte(parts...));
  }
  static void Arm(localserver::Player& player, localserver::Weapon::Kind kind, int propId) {
    Grant(player.account, propId, 1);
    ASSERT_EQ(Equip(player.account, kind, propId), localserver::Equipping::kDone);
  }
};

TEST_F(Weapons, AWarheadChoosesByItselfAndIsKeptWhenItsFishIsLost) {
  localserver::Sea& sea = MeOnServer().table->Get<localserver::Sea>();
  // The lost fish comes first because it must leave the artifact in place for the second lap,
  // where the throw uses it up.
  for (const bool fishIsLost : {true, false}) {
    SCOPED_TRACE(fishIsLost);
    const Ref<IFishEntity> fish = Spawn(kAwardFish);
    RunSeconds(0.5);
    BeginToChoose();
    // The fish is set by hand after the panel opens, so the aim doesn't hang on what the panel
    // would pick.
    Hud().BulletSelectPanel()->m_curFish = fish;
    RunSeconds(4.2);
    EXPECT_TRUE(Me().m_bIsPauseFire);
    // At 4.2 seconds the gun is still paused, so the fish vanishes while the artifact is in use.
    if (fishIsLost) sea.Clear();
    RunSeconds(1.5);
    EXPECT_FALSE(Me().m_bIsPauseFire);
    EXPECT_FALSE(Shows("ZQ_BulletSelectPanel"));
    // The bool stands for the count: 1 left when the fish was lost, 0 when it was hit. The
    // server's account and the client's player must both say so.
    EXPECT_EQ(user.account.PropCount(kBronze), fishIsLost);
    EXPECT_EQ(Me().GetPropNum(kBronze), fishIsLost);
    ExpectAgreement(10);
  }
}

TEST_F(Weapons, TheirRowIsFoldedByAShotButNotByItsLateEcho) {
  const auto isOpen = [] { return Shows("nuclear_button_part"); };
  const auto fire = [] {
    for (const bool down : {true, false}) {
      Input::FeedPointer({640, 360}, down);
      RunSeconds(0.1);
    }
  };
  RunSeconds(6);
  // With answers held back, the echo of the first shot comes in after the row has been opened and
  // must not fold it. The next shot is a fresh press and folds it at once.
  server.DelayAnswers(1);
  fire();
  Press("nuclear_spr");
  RunSeconds(2);
  EXPECT_TRUE(isOpen());
  fire();
  EXPECT_FALSE(isOpen());

  Press("nuclear_spr");
  EXPECT_TRUE(isOpen());
  // Auto fire folds the row too, and while it is on the button gives only the tip.
  Press("auto_btn");
  RunSeconds(0.5);
  EXPECT_FALSE(isOpen());
  Press("nuclear_spr");
  EXPECT_FALSE(isOpen());
  EXPECT_EQ(TextOf("tipsContent"), "自动射击中，请先关闭自动再使用神器");
}

TEST_F(Weapons, WhatIsBeingAimedIsPutBackWhenAWindowCoversTheSea) {
  // The nuke asks for VIP 3, so the recharge is needed for the second lap.
  RechargeToVip(user.account, 3);
  Grant(user.account, kNuke, 1);
  for (const bool isNuke : {false, true}) {
    Spawn(kAwardFish);
    RunSeconds(0.5);
    isNuke ? Hud().SelectPanel()->Display() : BeginToChoose();
    Hud().GameSettingsPane()->ShowPanel();
    // Twelve seconds outlast the time for aiming, so a choice still running under the window would
    // have ended in a throw or a timeout by now. The gun must be free and the prop still there.
    RunSeconds(12);
    EXPECT_FALSE(Me().m_bIsPauseFire);
    EXPECT_EQ(user.account.PropCount(isNuke ? kNuke : kBronze), 1);
    Hud().GameSettingsPane()->HidePanel();
    RunSeconds(1);
  }
}

TEST_F(Weapons, ANukeThatIsntAimedInTimeIsKept) {
  RechargeToVip(user.account, 3);
  Grant(user.account, kNuke, 1);
  Hud().SelectPanel()->Display();
  // The time for aiming runs out between 9.4 and 9.6 seconds. The further wait shows that no late
  // throw takes the nuke.
  RunSeconds(9.4);
  EXPECT_TRUE(Me().m_bIsPauseFire);
  RunSeconds(0.2);
  EXPECT_FALSE(Me().m_bIsPauseFire);
  RunSeconds(3);
  EXPECT_EQ(user.account.PropCount(kNuke), 1);
}

TEST_F(Weapons, TheGunFiresAgainWhenAThrowIsNeverAnswered) {
  const Ref<IFishEntity> fish = Spawn(kAwardFish);
  BeginToChoose();
  ZQ_BulletSelectPanel& panel = *Hud().BulletSelectPanel();
  // Puts the panel by hand into the state after a choice, with its countdown stopped and no
  // request sent, so no answer can come. Only the check against safeCheck is left to free the gun,
  // which it does between 9.8 and 10.2 seconds.
  panel.StopCountTime();
  panel.m_CurSelectStatus = ZQ_BulletSelectPanel::SHOW_CHOOSE_AIM;
  panel.m_selectFish = fish;
  panel.safeCheck = RoomNowMs();
  RunSeconds(9.8);
  EXPECT_TRUE(Me().m_bIsPauseFire);
  RunSeconds(0.4);
  EXPECT_FALSE(Me().m_bIsPauseFire);
  EXPECT_FALSE(Me().m_bSupport);
}

TEST_F(Weapons, BothSidesOfTheTableSeeABlastAtThePlaceThatTheMessageNames) {
  constexpr Vec3 kPlace{4, 0, -3};
  const uint8_t bobsSeat = SeatCompanion("bob").seat;
  for (const float side : {1.f, -1.f}) {
    SCOPED_TRACE(side);
    if (side < 0) {
      LeaveRoom();
      // Ann is seated before the user returns, which moves the user to the far side of the table.
      // The ASSERT below makes sure of that, since the mirrored case would otherwise test nothing
      // new.
      localserver::StandIn::Seat(*server.FindRoom(ROOM_CHUJI), server.NewUser("ann").account);
      EnterRoom();
    }
    ASSERT_EQ(Me().IsNeedAdjustPos(), side < 0);
    const Ref<IFishEntity> fish = Spawn(kAwardFish);
    RunSeconds(6);
    const int steps = ZQ_BulletSelectPanel::GetLaterFrame(kBronze);
    const Vec3 target = Hud().BulletSelectPanel()->GetLaterPosition(steps, *fish);
    // Room steps last 0.05 seconds, so this waits until the moment for which the position was
    // foretold. The fish's node is mirrored on the far side, hence the factor; height is left out
    // of the comparison.
    RunSeconds(steps * 0.05);
    const Vec3 swims = fish->GetRootNode()->Position() * side;
    EXPECT_LT(glm::distance(Vec2(target.x, target.z), Vec2(swims.x, swims.z)), 0.2);

    // The message carries x and z of kPlace as whole numbers, 4 and -3, in table coordinates.
    Receive(FishMsg::UDP_USE_SUPPORT_REQ, UsePropReq{.cPosResult = UsePropReq::PackSeatAndResult(bobsSeat),
                                                     .iPropID = kBronze,
                                                     .sExtraDataA = 4,
                                                     .sExtraDataB = -3});
    RunSeconds(0.5);
    // The blast hangs under the gun camera and the fish under the fish camera, so the two places
    // can only be compared on the screen. From the far side kPlace is seen at (-4, 0, 3).
    const Vec3 blast = Scene::Find("supportContain")->Children().back()->Position();
    const Vec2 seen = Driver().m_gunCamera->WorldToScreenPoint(blast);
    EXPECT_LT(glm::distance(seen, Vec2(Driver().m_fishCamera->WorldToScreenPoint(kPlace * side))), 1);
  }
}

TEST_F(Weapons, TheServerPaysOnlyForWhatWasThrownAndOnlyOnce) {
  localserver::Player& bob = SeatCompanion("bob");
  // Reports a fresh fish as hit by the bronze artifact and returns the gold this brought. Without
  // a throw it brings nothing; after one throw the first report pays about 50,000 and the second
  // nothing.
  const auto land = [&] {
    const FishEntityData fish = Spawn(kAwardFish)->GetFishEntityData();
    const int64_t before = bob.account.gold;
    Send(bob, FishMsg::UDP_BOMB_FISH_REQ, BombFishReq{.sPropId = kBronze},
         UdpShotDeadFishInfoDef{.sFishType = kAwardFish,
                                .cFishSubID = static_cast<uint8_t>(fish.SubID),
                                .iFishMainID = static_cast<uint32_t>(fish.MainID)});
    return bob.account.gold - before;
  };
  Grant(bob.account, kBronze, 2);
  EXPECT_EQ(land(), 0);
  Send(bob, FishMsg::UDP_USE_SUPPORT_REQ, UsePropReq{.iPropID = kBronze});
  EXPECT_NEAR(land(), 50'000, 5000);
  EXPECT_EQ(land(), 0);
  EXPECT_EQ(bob.account.PropCount(kBronze), 1);

  Grant(bob.account, kNuke, 2);
  for (const int vip : {2, 3}) {
    RechargeToVip(bob.account, vip);
    // At VIP 2 both requests are refused and 2 nukes stay. At VIP 3 the first is taken and the
    // second, sent while the first is under way, is not, so 1 is left.
    for (int twice = 0; twice < 2; ++twice) Send(bob, FishMsg::UDP_USE_SUPPORT_REQ, UsePropReq{.iPropID = kNuke});
    RunSeconds(2);
    EXPECT_EQ(bob.account.PropCount(kNuke), vip == 2 ? 2 : 1);
  }
  ExpectAgreement(bob, 10);
}

TEST_F(Weapons, AGunsSkillNeedsItsGunAndAFullPowerOrGems) {
  localserver::Player& bob = SeatCompanion("bob");
  Arm(bob, localserver::Weapon::kGun, kLaserGun);
  constexpr int kFull = localserver::GunPower::kFull;
  const struct {
    int skill, power, gems, powerLeft, gemsLeft;
    // In turn: the wrong gun; one point short with 9 gems, where 10 are needed; the same with 10
    // gems, which are spent while the power stays; full power, which spares the gems; and power
    // beyond full, of which the surplus 7 stays.
    bool begins;
  } cases[] = {{kLightning, kFull, 50, kFull, 50, false},
               {kLaser, kFull - 1, 9, kFull - 1, 9, false},
               {kLaser, kFull - 1, 10, kFull - 1, 0, true},
               {kLaser, kFull, 50, 0, 50, true},
               {kLaser, kFull + 7, 50, 7, 50, true}};
  for (const auto& use : cases) {
    int& power = bob.account.Get<localserver::GunPower>().points = use.power;
    bob.account.gems = use.gems;
    // The second request must cost nothing. With full power and 50 gems it could be paid in gems,
    // so the untouched 50 show that a running skill refuses a repeat.
    for (int twice = 0; twice < 2; ++twice)
      Send(bob, FishMsg::UDP_USE_SKILL_REQ, UseSkillReqDef{.cSkillId = static_cast<uint8_t>(use.skill)});
    EXPECT_EQ(power, use.powerLeft);
    EXPECT_EQ(bob.account.gems, use.gemsLeft);
    RunFrames(3);
    EXPECT_EQ(Table().PlayerAt(bob.seat)->GetShotSpecialType() != 0, use.begins);
    // Ends the laser so that the next case isn't refused because of this one.
    bob.Get<localserver::Gunner>().EndStatus(Param::GUNBASE_LASER_SHOT_STATUS);
  }
}

// Starts from BeforeRoom, not Weapons, because the gun must be equipped and its expiry changed
// before the room is entered. The first lap runs with the time set back and the second, with the
// blasting eel, with the old time restored. In both the client's bar must rise but stay at or
// below the server's points.
TEST_F(BeforeRoom, TheGunsBarIsNeverFullerThanItsPowerThoughABlastsVictimsFillItOrItsTimeIsUp) {
  Grant(user.account, kLightningGun, 1);
  ASSERT_EQ(Equip(user.account, localserver::Weapon::kGun, kLightningGun), localserver::Equipping::kDone);
  int& expiry = localserver::FindWeapon(user.account, kLightningGun)->expiresAt;
  // Equipping came first, so only the time is changed on a gun already in use.
  const int tomorrow = std::exchange(expiry, 1);
  EnterRoom();
  for (const int type : {kAwardFish, kBlastingEel}) {
    const int before = Me().m_iCurSpecialGunSP;
    Kill(Spawn(type), localserver::Luck::Greatest);
    RunSeconds(5);
    EXPECT_GT(Me().m_iCurSpecialGunSP, before) << type;
    EXPECT_LE(Me().m_iCurSpecialGunSP, user.account.Get<localserver::GunPower>().points) << type;
    expiry = tomorrow;
  }
}

TEST_F(Weapons, EachWhirlwindIsPaidOnceAndTheRestWhenItsOwnerLeaves) {
  localserver::Player& bob = SeatCompanion("bob");
  localserver::Account& account = bob.account;
  const auto owed = [&] { return account.Get<localserver::OwedPrizes>().gold; };
  const auto unleash = [&] { Send(bob, kUnion, WeaponFuncBombReq{.cWeaponFuncID = kStorm}); };
  account.Get<localserver::StormEnergy>().gathered = 1'000'000;
  // Energy is plentiful here, so the missing wings are the only thing that stops this storm.
  unleash();
  EXPECT_EQ(owed(), 0) << "without wings";
  Arm(bob, localserver::Weapon::kWing, kStormWings);
  const int64_t before = account.gold;
  unleash();
  const int64_t win = owed();
  ASSERT_GT(win, 0);
  // A second start while the first is still owed must neither add to the prize nor replace it.
  unleash();
  EXPECT_EQ(owed(), win);

  const WeaponFuncBombFishReq report{.cPos = bob.seat};
  // The report names Bob's seat but comes from another player, so it pays nothing.
  Send(MeOnServer(), kUnion, report);
  EXPECT_EQ(account.gold, before);
  // Two reports in a row pay for one whirlwind, a third of the prize. If 90 were owed, 30 would be
  // paid here and the other 60 when Bob leaves.
  for (int twice = 0; twice < 2; ++twice) Send(bob, kUnion, report);
  EXPECT_EQ(account.gold, before + win / 3);
  bob.Leave();
  EXPECT_EQ(account.gold, before + win);
}

TEST_F(Weapons, ASecondPressOnTheStormIsNoFailureWhileItRages) {
  const uint8_t seat = Me().m_iTableNumExtra;
  const auto refuse = [&] { Receive(kUnion, WeaponFuncBombRes{.cPos = seat, .cResult = 1}); };
  // Starts the storm on the client alone, so the refusals fed in by hand are the only answers it
  // gets.
  Driver().GetMainGun(seat)->UseWeaponsSkill({.cPos = seat, .cWeaponFuncID = kStorm, .cBombCount = 1});
  refuse();
  EXPECT_FALSE(Shows("tipsContent"));
  // The same refusal that was swallowed during the storm must give the tip once the storm is over.
  ASSERT_TRUE(RunUntil([] { return !Me().m_bStormShotStatus; }));
  refuse();
  EXPECT_EQ(TextOf("tipsContent"), "技能使用失败");
}

TEST_F(Weapons, TheStormsWheelShowsWhatWasWon) {
  const uint8_t seat = Me().m_iTableNumExtra;
  Driver().GetMainGun(seat)->UseWeaponsSkill({.cPos = seat, .cWeaponFuncID = kStorm, .iBombMoney = 75'000});
  EXPECT_TRUE(RunUntil([&] { return Hud().ZhuanpanPanel()->CheckShowZhuanPan(seat); }));
  EXPECT_EQ(Hud().ZhuanpanPanel()->m_arrZhuanpan.at(seat)->gold_lab->Text(), "75000");
}

TEST_F(Weapons, TheContainerDropsWhatItCannotShowAndUsesItsWeaponsAgain) {
  ZQ_SupportContain& weapons = *Driver().m_supportContain;
  weapons.AddSupport({.supportType = Param::SUPPORT_BASE});
  // Neither seat is served in this room, so both lamps must be dropped, as is the plain base type
  // before them. Only the lamp added next may remain.
  for (const int noSeat : {3, 9}) weapons.AddSupport({.supportType = Param::SUPPORT_GUARD, .iPos = noSeat});
  weapons.AddSupport({.position = {2, ZQ_GunContain::kGunHeight, 1}, .supportType = Param::SUPPORT_GUARD});
  RunSeconds(1.1);
  ASSERT_EQ(weapons.m_lisSupports.size(), 1u);
  const ZQ_SupportBase* lamp = weapons.m_lisSupports[0].get();
  EXPECT_NEAR(lamp->m_body->Position().x, 2, 0.01);
  RunSeconds(0.4);
  SavePicture("lamp");
  RunSeconds(3.2);
  EXPECT_TRUE(weapons.m_lisSupports.empty());
  for (int i = 0; i < 3; ++i) weapons.AddSupport({.supportType = Param::SUPPORT_GUARD});
  // The pointer is compared but not followed: the same address shows that the lamp that ended was
  // taken up again.
  EXPECT_EQ(weapons.m_lisSupports.back().get(), lamp);

  // Seen from seat 1, seats 0 and 1 use the first variant and seats 2 and 3 the second. A negative
  // x scale mirrors it for seats 1 and 2.
  Me().m_iTableNumExtra = 1;
  for (const auto [seat, variant, mirror] : {std::array{0, 1, 1}, {1, 1, -1}, {2, 2, -1}, {3, 2, 1}}) {
    const Ref<GameObject> launch = Hud().SupportBulletPanel()->GetShowEff(kBronze, seat);
    EXPECT_EQ(launch->name, fmt::format("eff_prop_606_{}", variant));
    EXPECT_EQ(launch->LocalScale().x, mirror);
  }
}

TEST_F(Weapons, TheNukesSiloStandsInForTheGunUntilItIsOver) {
  const ZQ_GunContain& guns = *Driver().m_gunContain;
  // Each look also checks that the seat shows either its normal gun or a silo, not both and not
  // neither.
  const auto siloAt = [&](int seat) {
    EXPECT_NE(guns.m_arrGun[seat]->m_gunBody->ActiveInHierarchy(), bool(guns.m_arrSpeGun[seat]));
    return guns.m_arrSpeGun[seat];
  };
  const int own = Me().m_iTableNumExtra;
  for (const bool isRefused : {true, false}) {
    SCOPED_TRACE(isRefused);
    // The first lap has no nuke to throw, so its silo must be gone soon after the press. In the
    // second the silo outlasts its missile for a while.
    if (!isRefused) {
      Grant(user.account, kNuke, 1);
      RechargeToVip(user.account, 3);
    }
    Hud().SelectPanel()->Display();
    RunSeconds(1);
    ASSERT_TRUE(siloAt(own));
    EXPECT_TRUE(siloAt(own)->m_gunBody->ActiveInHierarchy());
    Press("collisionBombArea");
    RunSeconds(0.5);
    EXPECT_EQ(!siloAt(own), isRefused);
    if (!isRefused) EXPECT_FALSE(siloAt(own)->m_gunBody);
    RunSeconds(1.5);
    EXPECT_FALSE(siloAt(own));
  }

  localserver::Player& bob = SeatCompanion("bob");
  const int seat = bob.seat;
  Grant(bob.account, kNuke, 2);
  RechargeToVip(bob.account, 3);
  for (const bool leaves : {false, true}) {
    Send(bob, FishMsg::UDP_USE_SUPPORT_REQ, UsePropReq{.iPropID = kNuke});
    RunSeconds(0.5);
    EXPECT_TRUE(siloAt(seat));
    if (leaves) bob.Leave();
    RunSeconds(2);
    if (!leaves) EXPECT_FALSE(siloAt(seat));
  }
  // Read directly, since siloAt would also ask for the normal gun of a seat that Bob has left.
  EXPECT_FALSE(guns.m_arrSpeGun[seat]);
}

TEST_F(Weapons, ALaunchersSiloIsGivenBackThoughTheGunIsGoneBeforeIt) {
  ZQ_GunContain& guns = *Driver().m_gunContain;
  const Ref<GameObject> holder = GameObject::Create("launcher");
  for (const bool isNuke : {true, false}) {
    const Ref<ZQ_GunBase> launcher =
        isNuke ? Ref<ZQ_GunBase>(holder->Add<ZQ_Nuclear>()) : Ref<ZQ_GunBase>(holder->Add<ZQ_Mine>());
    launcher->Init(10, true, 0, isNuke ? 2 : 0, *holder);
    // These references keep both objects at hand after the container has let go of the launcher.
    const Ref<GameObject> ordnance = launcher->m_gunBody, silo = launcher->m_gunBaseBody;
    // The nuke's missile is hidden at first and comes up within 2.1 seconds, while the mine is
    // there from the start.
    EXPECT_EQ(ordnance->ActiveSelf(), !isNuke);
    RunSeconds(2.1);
    EXPECT_TRUE(ordnance->ActiveSelf());
    EXPECT_LT(std::abs(ordnance->Position().z), std::abs(silo->Position().z)) << "it points out of the sea";

    guns.m_arrSpeGun[0] = launcher;
    isNuke ? guns.ThrowNuclear(0) : guns.ThrowMine(0);
    EXPECT_FALSE(ordnance->ActiveSelf());
    // The normal gun returns right after the throw, yet the silo must still be seen at 0.5 seconds
    // and be hidden by 0.7.
    guns.ChangeToNormalGun(0);
    RunSeconds(0.5);
    EXPECT_TRUE(silo->ActiveSelf());
    RunSeconds(0.2);
    EXPECT_FALSE(silo->ActiveSelf());
  }
}

TEST_F(Weapons, TheStormPanelsGoldStaysThreeSecondsAfterItsLastAmount) {
  ZQ_StormSkillSmallPanel& panel = *Hud().StormSkillSmallPanel();
  panel.ShowStormNum(4, 1);
  // Seat -1 has no gold display, so this amount must pass without harm.
  panel.GetGold(500, -1);
  panel.GetGold(500, 1);
  RunSeconds(2);
  // A new amount starts the three seconds again: it still shows 4.9 seconds after the first one
  // and is gone 3.1 after this one. The text is the latest amount, not the sum, with digits
  // grouped by four.
  panel.GetGold(123'456, 1);
  RunSeconds(2.9);
  EXPECT_EQ(TextOf("zhuanpan_1/root/money_lab"), "12，3456");
  EXPECT_TRUE(panel.playerGoldContant[1]->ActiveInHierarchy());
  RunSeconds(0.2);
  EXPECT_FALSE(panel.playerGoldContant[1]->ActiveInHierarchy());
}

}  // namespace
