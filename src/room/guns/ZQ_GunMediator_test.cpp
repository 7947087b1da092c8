/*
 * Fires guns in a running room and checks what the player would notice: shots, spent cards, tips
 * and alerts. Input comes as fed keys and pointers, inside messages or made-up server records;
 * then time runs on and the test reads the shot counters, the models or the local server's
 * account. Tests on `GunsInRoom` start seated with a gun, while those on `BeforeRoom` prepare the
 * account first and enter by themselves. Shots are counted from the end of `SetUp` and never
 * reset, so a test that needs a difference notes the count before it acts.
 */
#include <set>

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/rules/Limits.h"
#include "debug/DebugCanvas.h"
#include "engine/host/Preferences.h"
#include "engine/input/BoxCollider.h"
#include "engine/input/Input.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "localserver/drive/BusyHabits.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/matches/Contest.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/tips/ZQ_TipsPanel.h"
#include "room/shots/GeneralInfos.h"
#include "testing/InRoom.h"

namespace {

using Udp = ZQ_GameUdpMsgType;

class GunsInRoom : public InRoom {
 protected:
  void SetUp() override {
    InRoom::SetUp();
    // The listener below hangs on the gun container, so the own gun must have appeared before it
    // is added.
    ASSERT_TRUE(RunUntil([] { return bool(Driver().GetGun(Me().m_iTableNumExtra)); }));
    RunSeconds(0.5);
    // `at` throws for a seat outside 0 to 3, so a shot reported for an impossible seat can't pass
    // unnoticed.
    Driver().m_gunContain->OnGunShot.Add([this](int seat, bool, int) { ++shots.at(seat); });
  }

  static void Tell(const std::string& name, const Value& content) {
    InsideMsgUtil::SendInsideMsg(name, content, Params().m_strFishChildKey);
  }
  template <class Record>
  static void Receive(int type, const Record& record) {
    InsideMsgUtil::SendNetMsg(type, record, Params().m_strFishChildKey);
  }
  int OwnShots() { return shots.at(Me().m_iTableNumExtra); }

  std::array<int, 4> shots{};
};

// Two seconds give about 8 shots, one each quarter of a second; 7 to 9 are accepted because the
// ends of the interval needn't meet a shot. The further second lets the last confirmations arrive,
// after which as many shots were requested as seen and none is still open.
TEST_F(GunsInRoom, EachAutomaticShotFliesOnceAndIsConfirmed) {
  Tell("autoFire", true);
  RunSeconds(2);
  Tell("autoFire", false);
  RunSeconds(1);
  EXPECT_NEAR(OwnShots(), 8, 1);
  EXPECT_EQ(OwnShots(), Me().m_iRequestShotNum);
  EXPECT_EQ(Me().m_iShotReqConfirCount, 0);

  const int before = OwnShots();
  Input::FeedKey(Key::Space, true);
  // Shorter than the quarter second between shots, so a held key gets in exactly one.
  RunSeconds(0.2);
  EXPECT_EQ(OwnShots(), before + 1);
}

// The key goes down before the room exists and is never released. No shot may be requested while
// the loading screen covers the room, yet the same press must fire afterwards without a new one.
TEST_F(BeforeRoom, SpaceFiresOnlyOnceTheLoadingScreenHasGone) {
  Input::FeedKey(Key::Space, true);
  BeginToEnterRoom();
  ASSERT_TRUE(RunUntil([] { return !ZQ_GlobalData::IsCoveredByLoading(); }, 60));
  EXPECT_EQ(Me().m_iRequestShotNum, 0);
  RunSeconds(1);
  EXPECT_GT(Me().m_iRequestShotNum, 0);
}

// Runs twice: with no gold at all in an ordinary room, and with 1 in the match room, where
// something is left but not enough. In both, 500 lie in the safe.
TEST_F(BeforeRoom, AutomaticFireEndsWhenTheGoldLiesInTheSafeOrIsTooLittleForTheMatch) {
  user.account.gunBet = 500;
  localserver::ContestOf(user.account, localserver::MatchKind::Prize).Begin(50, 0);
  for (const auto& [room, gold] : {std::pair(ROOM_CHUJI, 0), {ROOM_MATCH, 1}}) {
    EnterRoom(room);
    RunSeconds(1);
    ZQ_GlobalData::yinhMoney = 500;
    const UILabel& tip = *ZQ_UIMediator::Instance()->TipsPanel()->tipsContent;
    const int64_t enough = Me().getMoney();
    // The pause keeps the gun from noticing the missing gold at once. Automatic fire is therefore
    // still on right after the button, and is off at 0.6 seconds, when the half second has passed.
    Driver().m_gunContain->PauseSelfShot(0.5f);
    Press("auto_btn");
    Me().SetMoney(gold);
    EXPECT_TRUE(Me().m_bAutoFire);
    RunSeconds(0.6);
    EXPECT_FALSE(Me().m_bAutoFire || Shows("shootAuto_spr"));
    EXPECT_TRUE(tip.IsVisible());
    RunSeconds(4);
    EXPECT_FALSE(tip.IsVisible());

    // A single click must bring the tip back after it has faded, not just automatic fire.
    Input::FeedPointer({640, 400}, true);
    Input::FeedPointer({640, 400}, false);
    RunSeconds(0.1);
    EXPECT_TRUE(tip.IsVisible());
    Me().SetMoney(enough);
    Press("auto_btn");
    RunSeconds(1);
    EXPECT_TRUE(Me().m_bAutoFire);
    EXPECT_GT(Me().m_iRequestShotNum, 1);
    LeaveRoom();
  }
}

// Holding a slot's button for 1.2 seconds starts automatic use, a short press uses by hand. For
// each card, 9 fall to 7 by automatic use while the gun keeps firing by itself; the two short
// presses then spend just one more, leaving 6, and end automatic fire. Each pass has to end with
// it off, because the next one begins by pressing `auto_btn` again.
TEST_F(BeforeRoom, AutomaticFireOutlastsWhatIsUsedAutomaticallyAndEndsWithWhatIsUsedByHand) {
  using Cards = ZQ_PropManage;
  const std::pair<int, int> slots[] = {{ZQ_OperationPanel::kLock, Cards::m_sc_iLockFishCardID},
                                       {ZQ_OperationPanel::kViolent, Cards::m_sc_iViolentCard},
                                       {ZQ_OperationPanel::kClone, Cards::m_sc_iAvatarCard}};
  user.account.gunBet = 300;
  localserver::RechargeToVip(user.account, rules::kThreeShotVipLevel);
  for (const auto& [slot, card] : slots) user.account.props[card].count = 9;
  EnterRoom();
  RunSeconds(6);
  ZQ_OperationPanel& bar = *ZQ_OperationPanel::OfRoom();
  for (const auto& [slot, card] : slots) {
    const std::string button = fmt::format("prop_btn_{}", slot);
    const int cards = user.account.PropCount(card);
    Press("auto_btn");
    bar.EventPress(*Find(button), true);
    RunSeconds(1.2);
    bar.EventPress(*Find(button), false);
    ASSERT_TRUE(RunUntil([&] { return user.account.PropCount(card) == cards - 2; }, 60)) << slot;
    RunSeconds(0.5);
    EXPECT_TRUE(Me().m_bAutoFire) << slot;

    PressOver(button);
    // A card can't be used again during its cooldown, so the second press waits for it.
    ASSERT_TRUE(RunUntil([&] { return bar.m_arrPropCdTime[slot] <= 0; }, 60));
    PressOver(button);
    RunSeconds(0.5);
    EXPECT_EQ(user.account.PropCount(card), cards - 3);
    EXPECT_FALSE(Me().m_bAutoFire) << slot;
    ASSERT_TRUE(RunUntil([&] { return bar.m_arrPropCdTime[slot] <= 0; }, 60));
  }
}

TEST_F(GunsInRoom, TheSecondHalfOfADoubleClickThatClosesAnAlertIsNoShotUnlessItIsHeld) {
  const auto press = [](Vec2 place, bool held) {
    Input::FeedPointer(place, true);
    if (!held) Input::FeedPointer(place, false);
    RunSeconds(0.1);
  };
  // The order matters: `OwnShots` adds up over both passes, so the one that expects no shot has to
  // come first.
  for (const bool held : {false, true}) {
    Strike(Key::Back);
    RunSeconds(1);
    // Taken before the first click, since the label is gone once the alert closes. The second
    // click then lands on the same spot with nothing above the water.
    const Vec2 place = rects::At(Find<UILabel>("alert_cancel_btn/cancel_lab")->ScreenRect(), Vec2(0.5f));
    press(place, false);
    press(place, held);
    EXPECT_EQ(AlertText(), "");
    RunSeconds(0.5);
    EXPECT_EQ(OwnShots() > 0, held);
  }
}

// Collects which barrels fired, as a set, so it matters that each one took part and not how often.
// `std::exchange` empties the set after each check; otherwise barrels fired by hand would also
// count for automatic fire.
TEST_F(GunsInRoom, EveryBarrelOfTheCloneSkillFiresByHandAndByItself) {
  std::set<int> barrels;
  Driver().m_gunContain->OnGunShot.Add([&](int, bool, int barrel) { barrels.insert(barrel); });
  ZQ_VipProfiles::m_lisVipAttribute.back()->iVipLevel = rules::kThreeShotVipLevel;
  localserver::RechargeToVip(user.account, rules::kThreeShotVipLevel);
  user.account.props[ZQ_PropManage::m_sc_iAvatarCard].count = 2;
  const std::pair<int, std::set<int>> skills[] = {{ZQ_SkillProfiles::SKILL_TWO_SHOT, {0, 1}},
                                                  {ZQ_SkillProfiles::SKILL_THREE_SHOT, {0, 1, 2}}};
  for (const auto& [skill, expected] : skills) {
    DispatcherUtil::SendMsg(Udp::UDP_USE_SKILL_REQ, UseSkillReqDef{.cSkillId = static_cast<uint8_t>(skill)},
                            Params().m_strFishChildKey);
    RunSeconds(0.5);
    Input::FeedPointer({640, 400}, true);
    RunSeconds(0.6);
    SavePicture(fmt::format("split_{}", expected.size()));
    Input::FeedPointer({640, 400}, false);
    RunSeconds(0.5);
    EXPECT_EQ(std::exchange(barrels, {}), expected);

    Tell("autoFire", true);
    RunSeconds(0.5);
    Tell("autoFire", false);
    EXPECT_EQ(std::exchange(barrels, {}), expected);
    // The seat's former gun is kept here while the skill lasts. Waiting until it is gone lets the
    // second skill start from the plain gun.
    ASSERT_TRUE(RunUntil([] { return !Driver().m_gunContain->m_arrOldBackGun[Me().m_iTableNumExtra]; }, 60));
  }
  // The client's gold must match the server's account after all those barrels, so both have
  // charged the same.
  EXPECT_EQ(Me().getMoney(), user.account.gold);
}

TEST_F(GunsInRoom, APressOnAPanelIsNoShot) {
  const Ref<GameObject> button =
      ZQ_UIMediator::Instance()->LockBetPanel()->gameObject->GetBelow<BoxCollider>()->gameObject;
  const auto shotsOfAPress = [&](Vec2 pixel) {
    const int before = OwnShots();
    for (const bool down : {true, false}) {
      Input::FeedPointer(pixel, down);
      RunSeconds(0.15);
    }
    return OwnShots() - before;
  };
  // Shows that this spot does fire when nothing covers it, which gives the 0 below its meaning.
  EXPECT_EQ(shotsOfAPress({640, 360}), 1);

  const Ref<GameObject> tool = GameObject::Create("tool");
  tool->Add<UIPanel>();
  // The collider reaches 50 units from its centre to either side, so the press 120 pixels to the
  // right misses it and fires.
  tool->Add<BoxCollider>()->size = Vec3(100);
  DebugCanvas::Adopt(*tool);
  EXPECT_EQ(shotsOfAPress({640, 360}), 0);
  EXPECT_EQ(shotsOfAPress({760, 360}), 1);
  EXPECT_EQ(shotsOfAPress(Driver().m_uiCamera->WorldToScreenPoint(button->Position())), 0);
}

TEST_F(GunsInRoom, ALockFindsAFishThatSwims) {
  constexpr int kLock = ZQ_GameGlobalParam::GUNBASE_LOCKFISH_STATUS;
  // The status goes into the model before the message is sent, the order in which the commands do
  // it.
  Me().m_dicLogicGunStatus[kLock] = {.iGunStatus = kLock, .iCurRemainFrame = 1000, .iCostOff = 100};
  Tell("appearGunStatus", Value::ListOf(Me().m_iTableNumExtra, kLock, 1000));
  ASSERT_TRUE(RunUntil([&] { return OwnShots() > 0; }));
  EXPECT_NE(Table().m_lastBaseShot.iLockedMainId, 0);

  localserver::Player& bob = SeatCompanion("bob");
  // Starts at -1 because 0 is the expected answer, meaning no locked fish; so the wait ends only
  // with a real shot by bob.
  int lockedByBob = -1;
  Driver().m_gunContain->OnGunShot.Add([&](int seat, bool, int) {
    // Read inside the callback, as the next shot of any seat, such as the own gun's, may overwrite
    // the last shot.
    if (seat == bob.seat) lockedByBob = Table().m_lastBaseShot.iLockedMainId;
  });
  bob.Get<localserver::BusyHabits>().plays = true;
  ASSERT_TRUE(RunUntil([&] { return lockedByBob != -1; }));
  EXPECT_EQ(lockedByBob, 0) << "another's plain shot doesn't chase the own fish";
}

// The first message fires one valid shot, so there is a last shot that could be repeated. Neither
// record that follows names one of the four seats, and the count has to stay at 1.
TEST_F(GunsInRoom, AShotOfNoSeatDoesNotRepeatTheLastOne) {
  Tell("newerFire", {});
  Receive(Udp::UDP_NEW_SHOT_REQ_MSG, UdpNewShotReqDef{.cPosAndShotPos = 0xF1});
  Receive(Udp::UDP_SHOT_RES_MSG, UdpShotResDef{.cPos = 200});
  EXPECT_EQ(OwnShots(), 1);
}

// The weapon is put on a waiting list and released by the 50 ms update, so nothing is there right
// after the message. The limit of 0.1 seconds leaves room for two updates. Of the list, 5 becomes
// the aimed fish, and -3 and 2 become x and z.
TEST_F(GunsInRoom, ASupportWeaponWaitsForTheNextTick) {
  Tell("useSupportBullet", Value::ListOf(370, 28, 5, 1, -3, 2));
  EXPECT_FALSE(Driver().GetSupportGeneralInfo());
  std::shared_ptr<SupportGeneralInfo> support;
  ASSERT_TRUE(RunUntil([&] { return support || (support = Driver().GetSupportGeneralInfo()); }, 0.1));
  EXPECT_EQ(support->position, Vec3(-3, -97.5f, 2));
  EXPECT_EQ(support->iAimFishMainID, 5);
}

TEST_F(GunsInRoom, BeingKickedOutIsExplained) {
  const auto seat = static_cast<uint8_t>(Me().m_iTableNumExtra);
  // A notice about the neighbouring seat must leave no trace. The own seat then gets a type
  // without a text of its own, and the alert shows the number 99 in brackets.
  Receive(Udp::UDP_KICK_OUT_FISH_SERVER, KickOutFishServerDef{.cPos = static_cast<uint8_t>(seat + 1), .cType = 2});
  EXPECT_FALSE(Preferences::HasKey("ZQ_playerKicked"));
  Receive(Udp::UDP_KICK_OUT_FISH_SERVER, KickOutFishServerDef{.cPos = seat, .cType = 99});
  RunSeconds(0.5);
  EXPECT_EQ(AlertText(), "房间登录状态失效!请重新进入房间(99)");
}

}  // namespace
