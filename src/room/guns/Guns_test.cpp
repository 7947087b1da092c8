/*
 * Runs the real gun container with two seated players, stationary fish and a socket that records
 * what would be sent. Tests feed the pointer or call the container, let frames pass with Play, and
 * then look at the sent types, the last record or the player's node. The server's part is played
 * by hand: Fire delivers a shot, Grant and Revoke switch a gun status, and single tests set the
 * flags and values that a reply would change. Gun 1 is the middle one, and also the only one while
 * the gun is whole.
 */
#include "assets/ZQ_GunRes.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "engine/content/Content.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIWidget.h"
#include "engine/widgets/UIWindow.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/RecordReader.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/guns/FishLock.h"
#include "room/guns/ZQ_AdvanceGun.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/guns/ZQ_SplitControl.h"
#include "room/shots/GeneralInfos.h"
#include "testing/EngineTest.h"
#include "testing/FishSocketSpy.h"

namespace {

using enum ZQ_GameGlobalParam::GunStatus;
using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::ElementsAreArray;
using testing::IsEmpty;

constexpr int kOwnSeat = 1;
constexpr int kTopSeat = 2;
constexpr int kUnlistedFish = 9000;  // is worth what it says

// Stands still at a place.
struct Target : ZQ_FishBase {
  FishEntityData data;
  FishStatus status = NORMAL_FISH_STATUS;
  CollisionOutline outline;
  Ref<FishPrefabInfo> model = GameObject::Create("fish")->Add<FishPrefabInfo>();

  FishStatus Status() const override { return status; }
  FishEntityData GetFishEntityData() const override { return data; }
  Ref<IFishPrefabInfo> GetFishPrefabInfo() override { return model; }
  bool CanBeLocked() override { return true; }
  const CollisionOutline& GetCollision() override { return outline; }
};

// The guns alone: the player at the bottom right, another one above him, and no server.
class Guns : public EngineTest {
 protected:
  Guns() {
    config.OnCreate({});
    ZQ_GlobalInfoProfiles::m_listAllBets = {10, 100};
    ZQ_GlobalInfoProfiles::m_listDeprecatedBets = {0, 0};
    ZQ_RoomProfiles::m_dicRoomAttri[ROOM_CHUJI] =
        std::make_shared<RoomAttribute>(RoomAttribute{.m_minBet = 10, .m_maxBet = 100});
    // The models must exist before the three lines below fetch them. Seating comes last in the
    // constructor because it uses the table and the driver's containers.
    GDUtil::init<ZQ_GamePlayerNode, ZQ_GameTableItem, ZQ_GameGlobalParam>(false);
    room = GDUtil::GameGlobalParam();
    table = GDUtil::GameTableItem();
    me = GDUtil::GamePlayerNode();
    room->SetFishChildInfo("10.0.0.1", 9002, "", 0);
    room->m_iFireSpeed = 210;
    room->m_iShotMaxNum = 20;
    DispatcherUtil::RegisterDispatcher(room->m_strFishChildKey, socket);
    InsideMsgUtil::RegisterHandleMsgDispatcher(socket);
    ZQ_GlobalData::m_serverRoomType = room->m_iRoomType = ROOM_CHUJI;

    // The camera is turned to look down on the plane in which PlaceAt lays its points, so an angle
    // around the gun can be converted to a pixel for the pointer.
    camera = GameObject::Create("camera")->Add<Camera>();
    camera->orthographic = true;
    camera->orthographicSize = 5;
    camera->gameObject->tag = "MainCamera";
    camera->gameObject->SetLocalEuler({90, 0, 0});
    driver = &ZQ_GameContain::OfMainCamera();
    driver->m_gunCamera = driver->m_mainCamera = camera;
    driver->m_fishContain = (fish = std::make_shared<ZQ_FishContain>()).get();
    driver->m_gunContain = &guns;

    Seat(GDUtil::SharedMyPlay(), kOwnSeat);
    Seat(std::make_shared<ZQ_GamePlayerNode>(), kTopSeat);
    guns.Update();
  }

  void Seat(const std::shared_ptr<FactoryPlayerNode>& node, int seat) {
    table->m_ArrSPlayers.at(seat) = node;
    ZQ_GamePlayerNode& player = *table->PlayerAt(seat);
    player.m_iTableNumExtra = player.m_iDisplayPos = seat;
    player.m_iCurBetValue = 10;
    player.m_iCurMaxBetValue(100);
    player.SetRealGold(5000);
    player.m_equipmentWeapons = {{.sPropID = 1000}};
    // The gun is added after the player's values, because its barrel is built from the equipment
    // listed there.
    guns.AddGun(10, seat == kOwnSeat, seat, seat);
  }

  ZQ_AdvanceGun& Gun(int seat = kOwnSeat) { return *guns.GunAt(seat).As<ZQ_AdvanceGun>(); }

  ZQ_SplitControl& Split() { return *guns.m_arrSplitGun[kOwnSeat]; }

  // Three units from the own gun.
  Vec3 PlaceAt(float degrees) { return Gun().m_gunPos + FromEuler({0, degrees, 0}) * (3.f * kForward); }
  Vec3 PixelAt(float degrees) { return camera->WorldToScreenPoint(PlaceAt(degrees)); }

  // With the room's command played by hand, which takes the mark of a pending shot away at once.
  void Play(double seconds) {
    // The small slack keeps a sum of frame times that rounding leaves just short of the end from
    // costing one more frame.
    for (const double end = Clock::Now() + seconds - 1e-6; Clock::Now() < end;) {
      RunFrames();
      me->m_bAlreadyShotReq = {};
    }
  }

  std::shared_ptr<ShotGeneralInfo> Fire(LogicShotInfo shot) {
    // GunShot takes the details from the table's last shot, so that is set first. The record is
    // then taken out of the driver's queue, and is empty when the shot was held back or refused.
    table->m_lastBaseShot = shot;
    guns.GunShot(shot.iPos, false, 1);
    return driver->GetShotGeneral();
  }

  static Ref<GameObject> OpenWindow() {
    const Ref<GameObject> backdrop = GameObject::Create("backdrop");
    backdrop->Add<UIWidget>();
    backdrop->Add<UIBackdrop>();
    return backdrop;
  }

  Target& AddFish(int gold, float degrees = 0, int type = kUnlistedFish) {
    Target& added = *targets.emplace_back(std::make_shared<Target>());
    // Main ids count from 1 in the order of adding, so 1 is the first fish, and ChoiceOf can
    // return 0 for no fish.
    added.data = {type, gold, static_cast<int>(targets.size()), 0};
    added.model->gameObject->SetPosition(PlaceAt(degrees));
    // All three points are the same pixel, so the outline shrinks to the spot where a press has to
    // land.
    added.outline.assign(3, CollisionPoint(ToInt(PixelAt(degrees).x), ToInt(PixelAt(degrees).y)));
    added.model->GetInfo<IFishAutoFireInfo>()->AddAutoFireTrans(added.model->gameObject);
    fish->m_lisFishs.push_back(&added);
    return added;
  }
  int ChoiceOf(IFishLock& strategy) {
    const Ref<IFishEntity> chosen = strategy.GetOneFishToLockOn(fish->m_lisFishs);
    return chosen ? chosen->GetFishEntityData().MainID : 0;
  }

  void Grant(int status) {
    // The player's entry is written before the gun hears of the status, and Revoke likewise erases
    // it first, so the container finds the new state when it acts.
    me->m_dicLogicGunStatus[status] = {.iGunStatus = status, .iCostOff = 100};
    guns.AddGunStatus(kOwnSeat, status);
  }
  void Revoke(int status) {
    me->m_dicLogicGunStatus.erase(status);
    guns.RemoveGunStatus(kOwnSeat, status, 1);
  }

  // The angles of those that show.
  std::vector<int> BarrelsAt(int seat) {
    std::vector<int> angles;
    for (const Ref<ZQ_GunBase>& gun : guns.GetPlayerGunBaseByPos(seat)->GetAll<ZQ_GunBase>()) {
      if (gun->m_gunBody && gun->m_gunBody->ActiveSelf()) angles.push_back(ToInt(gun->m_aimRocketAngle()));
    }
    return angles;
  }

  std::vector<int> FiringGuns() {
    std::vector<int> firing;
    for (const int gun : {0, 1, 2}) {
      // A gun counts as firing while its last request is no older than the pace of 210 ms. Before
      // a test can expect a gun to be silent, it must let more time than that pass.
      if (RoomNowMs() - me->GetShotReqTime(gun) <= room->m_iFireSpeed) firing.push_back(gun);
    }
    return firing;
  }

  template <class Record = UdpNewShotReqDef>
  Record LastSent() {
    // The bytes carry over no type here: the caller must name the record that was sent last, or
    // the fields are read wrongly.
    return RecordReader(socket->last).Read<Record>();
  }

  const std::shared_ptr<FishSocketSpy> socket = std::make_shared<FishSocketSpy>();
  ConfigManager config;
  Ref<ZQ_GameGlobalParam> room;
  Ref<ZQ_GameTableItem> table;
  Ref<ZQ_GamePlayerNode> me;
  Ref<Camera> camera;
  Ref<ZQ_GameContain> driver;
  std::shared_ptr<ZQ_FishContain> fish;
  std::vector<std::shared_ptr<Target>> targets;
  // Declared last and so destroyed first, while the fish and the driver's other parts still exist.
  ZQ_GunContain guns;
};

// At 210 ms a shot, one second has room for those at 0, 210, 420, 630 and 840 ms, which makes
// five. The pointer stands at 320.5 because the angle is cut to whole degrees; the half keeps
// rounding noise away from the edge.
TEST_F(Guns, AHeldPressFiresTowardThePointerAtTheRoomsPace) {
  Input::FeedPointer(PixelAt(320.5f), true);
  Play(1);
  EXPECT_THAT(socket->types, ElementsAre(110, 110, 110, 110, 110));
  EXPECT_EQ(std::ranges::count(socket->announced, "advanceMyselfShot"), 5);
  const auto request = LastSent();
  EXPECT_EQ(request.cPosAndShotPos, 0x11);
  EXPECT_EQ(request.sAngleValue, 320);
  EXPECT_EQ(request.usBetValue, 10u);
  EXPECT_EQ(request.usCheckShotID, ShotCheckValue(request.usShotID));

  Input::FeedPointer(PixelAt(0), false);
  Play(1);
  EXPECT_EQ(socket->types.size(), 5u);
}

// The first press fires once before the window opens. If it is held throughout, closing the window
// lets it fire a second time. If it was released and pressed anew over the window, that new press
// belongs to the window, and the count stays at one.
TEST_F(Guns, AHeldPressRestsBehindAWindowAndEndsWithItsRelease) {
  for (const bool pressesThere : {false, true}) {
    socket->types.clear();
    Input::FeedPointer(PixelAt(0), true);
    Play(0.1);
    const Ref<GameObject> window = OpenWindow();
    Play(0.5);
    if (pressesThere) Input::FeedPointer(PixelAt(0), false);
    Input::FeedPointer(PixelAt(0), true);
    Play(0.5);
    EXPECT_EQ(socket->types.size(), 1u);
    window->SetActive(false);
    Play(0.1);
    EXPECT_EQ(socket->types.size(), pressesThere ? 1 : 2);
    Input::FeedPointer(PixelAt(0), false);
    Play(0.3);
  }
}

// The count runs on over both places: 0 after the press at x = -40, then 1 after the one on the
// screen. Releasing at the start of a round makes the following press a new one.
TEST_F(Guns, NoPressBeginsOffTheScreen) {
  for (const Vec2& place : {Vec2(-40, 300), Vec2(PixelAt(0))}) {
    Input::FeedPointer(place, false);
    Input::FeedPointer(place, true);
    Play(0.1);
    EXPECT_EQ(socket->types.size(), place.x < 0 ? 0 : 1);
  }
}

// With 50 gold a bet of 100 cannot be paid, so automatic fire asks for another bet in place of a
// shot. The window must hold back that request as well.
TEST_F(Guns, AutomaticFireChangesNoBetBehindAWindow) {
  me->m_iCurBetValue = 100;
  me->SetRealGold(50);
  const Ref<GameObject> window = OpenWindow();
  guns.AttackDirectly({});
  EXPECT_THAT(socket->types, IsEmpty());
  window->SetActive(false);
  guns.AttackDirectly({});
  EXPECT_THAT(socket->types, ElementsAre(static_cast<int>(ZQ_GameUdpMsgType::UDP_CHANGE_BET_REQ)));
}

// The bet of 100 fails once for lack of gold and once because the highest allowed is 10; both lead
// to a request for 10. Half a second brings only one request, since the pending mark blocks more.
TEST_F(Guns, AHeldPressFiresOnOnceTheBetIsOneThatThePlayerHasAndCanPay) {
  for (const auto& [gold, highest] : {std::pair(50, 100), {5000, 10}}) {
    socket->types.clear();
    me->SetRealGold(gold);
    me->m_iCurMaxBetValue(highest);
    me->m_iCurBetValue = 100;
    Input::FeedPointer(PixelAt(0), true);
    Play(0.5);
    EXPECT_THAT(socket->types, ElementsAre(static_cast<int>(ZQ_GameUdpMsgType::UDP_CHANGE_BET_REQ)));
    EXPECT_EQ(LastSent<ChangeBetReq>().cBetValue, 10u);
    // Stands for the server's answer. Without clearing the mark, the held press would go on
    // waiting.
    me->m_iCurBetValue = 10;
    me->m_bAlreadyChangeBetReq = false;
    Play(0.5);
    EXPECT_EQ(socket->types.back(), ZQ_GameUdpMsgType::UDP_NEW_SHOT_REQ_MSG);
    Input::FeedPointer(PixelAt(0), false);
    Play(0.3);
  }
}

// The press and the possible release get a frame each, so the gun sees both during the exchange.
// The expected count is the flag itself: one shot if still held, none if not.
TEST_F(Guns, APressDuringAnExchangeFiresAfterItIfItIsStillHeld) {
  for (const bool held : {true, false}) {
    socket->types.clear();
    Gun().ChangeBet();
    Input::FeedPointer(PixelAt(0), true);
    RunFrames();
    Input::FeedPointer(PixelAt(0), held);
    RunFrames();
    // Updates are called directly to finish the exchange without letting frame time pass.
    for (int step = 0; step < Gun().m_iChangeGunTime; ++step) guns.Update();
    Play(0.1);
    EXPECT_EQ(socket->types.size(), held);
    Input::FeedPointer(PixelAt(0), false);
    Play(0.3);
  }
}

// A held press has to survive the swap from one gun to two or three and back. The second case
// splits while a window is open, so the press must pass to the new guns although none may fire
// yet.
TEST_F(Guns, AHeldPressFiresOnWithAllGunsOfASplitAndAfterIt) {
  Input::FeedPointer(PixelAt(30), true);
  Play(0.1);
  const struct {
    int split;
    std::vector<int> guns;
    bool behindWindow;
  } cases[] = {{GUNBASE_TRIBLESHOT_STATUS, {0, 1, 2}, false},
               {GUNBASE_TRIBLESHOT_STATUS, {0, 1, 2}, true},
               {GUNBASE_DOUBLESHOT_STATUS, {0, 1}, false}};
  // The list named guns is what should fire; inside the loop it hides the fixture's container.
  for (const auto& [split, guns, behindWindow] : cases) {
    const Ref<GameObject> window = OpenWindow();
    window->SetActive(behindWindow);
    Play(0.1);
    Grant(split);
    RunFrames();
    window->SetActive(false);
    RunFrames();
    EXPECT_NEAR(Split().m_normalGun->m_aimRocketAngle(), 30, 1) << "the first bullet flies there, too";
    Play(0.5);
    EXPECT_EQ(FiringGuns(), guns);
    Revoke(split);
    Play(0.5);
    EXPECT_EQ(FiringGuns(), std::vector{1});
  }
}

// The closing tap is over before the window goes, so none of the three guns may take it for its
// own. The second tap shows that they were ready to fire.
TEST_F(Guns, ATapThatClosesAWindowFiresNoGunOfASplitAndTheNextOneFiresAllAtOnce) {
  Grant(GUNBASE_TRIBLESHOT_STATUS);
  const Ref<GameObject> window = OpenWindow();
  Play(0.1);
  const auto tap = [&] {
    // Both changes come before the same frame run, so the tap must be noticed although the pointer
    // is already up when the guns look.
    Input::FeedPointer(PixelAt(0), true);
    Input::FeedPointer(PixelAt(0), false);
    RunFrames();
  };
  tap();
  window->SetActive(false);  // as the release does, before the guns look
  Play(0.1);
  EXPECT_THAT(socket->types, IsEmpty());
  tap();
  EXPECT_EQ(FiringGuns(), std::vector({0, 1, 2}));
}

// The pointer rests on fish 1, worth 50, while the lock takes fish 2, worth 900. The shots must
// name fish 2, and the press takes over again when the lock ends.
TEST_F(Guns, AHeldPressLeavesALockItsFishAndFiresOnAfterIt) {
  AddFish(50, 20);
  AddFish(900, 300);
  Input::FeedPointer(PixelAt(20), true);
  Play(0.1);
  Grant(GUNBASE_LOCKFISH_STATUS);
  Play(0.3);
  EXPECT_EQ(LastSent().uLockedMainId, 2u);
  Revoke(GUNBASE_LOCKFISH_STATUS);
  Play(0.5);
  EXPECT_EQ(FiringGuns(), std::vector{1});
}

TEST_F(Guns, AHeldPressLeavesALockedSplitItsDifferentFish) {
  // The gold serves as the angle too, which puts the three fish in three different directions.
  for (const int gold : {20, 50, 80}) AddFish(gold, gold);
  Input::FeedPointer(PixelAt(20), true);
  Play(0.1);
  Grant(GUNBASE_LOCKFISH_STATUS);
  Grant(GUNBASE_TRIBLESHOT_STATUS);
  Play(1);
  EXPECT_THAT(me->m_iLockFishMainId, testing::UnorderedElementsAre(1, 2, 3));

  // The first round only moves the held pointer; the second releases and presses again. In both,
  // all three guns must fire on from the press once the lock is gone.
  for (const bool releases : {false, true}) {
    if (releases) Input::FeedPointer(PixelAt(80), false);
    Input::FeedPointer(PixelAt(80), true);  // a tap, which sends one gun to another fish
    Play(0.3);
    Revoke(GUNBASE_LOCKFISH_STATUS);
    Play(0.5);
    EXPECT_EQ(FiringGuns(), std::vector({0, 1, 2}));
    Grant(GUNBASE_LOCKFISH_STATUS);
    Play(0.5);
  }
  // Released while the lock still fires. When that ends, no gun may go on for a press that no
  // longer exists.
  Input::FeedPointer(PixelAt(80), false);
  Play(0.1);
  Revoke(GUNBASE_LOCKFISH_STATUS);
  Play(0.5);
  EXPECT_THAT(FiringGuns(), IsEmpty()) << "what waited was let go";
}

// The room allows 20 bullets per player. At 20 the press is kept waiting, and at 19 it fires
// without having to be repeated.
TEST_F(Guns, APressThatMeetsTooManyBulletsWaitsForThem) {
  table->m_playerShotNumArr[kOwnSeat] = 20;
  Input::FeedPointer(PixelAt(0), true);
  Play(0.5);
  EXPECT_THAT(socket->types, IsEmpty());
  table->m_playerShotNumArr[kOwnSeat] = 19;
  Play(0.3);
  EXPECT_EQ(FiringGuns(), std::vector{1});
}

// The press begins under the flag and stays down, so the shot afterwards must come from the same
// press.
TEST_F(Guns, APressThatBeginsWhileAThrownWeaponFliesFiresAfterIt) {
  me->m_bSupport = true;
  Input::FeedPointer(PixelAt(0), true);
  Play(0.5);
  EXPECT_THAT(socket->types, IsEmpty());
  me->m_bSupport = false;
  Play(0.3);
  EXPECT_EQ(FiringGuns(), std::vector{1});
}

// The lean is 20 degrees off straight: 0 + 20 and 360 - 20 in the lower row, 180 + 20 and 180 - 20
// in the upper. The second shot must keep the angle of the first, and a split must show it on all
// three barrels.
TEST_F(Guns, AGunThatNobodyHasAimedLeansToTheMiddleWhenItFiresByItself) {
  const struct {
    int place, angle;
  } cases[] = {{0, 20}, {1, 340}, {2, 200}, {3, 160}};
  for (const auto& [place, angle] : cases) {
    me->m_iDisplayPos = place;
    for (const bool splits : {false, true}) {
      me->iTotalShotNum = 0;
      guns.AddGun(10, true, kOwnSeat, place);
      if (splits) Grant(GUNBASE_TRIBLESHOT_STATUS);
      for (int shot = 0; shot < 2; ++shot) {
        Play(0.3);
        guns.AttackDirectly({});
      }
      EXPECT_THAT(BarrelsAt(kOwnSeat), ElementsAreArray(std::vector(splits ? 3 : 1, angle))) << place;
      if (splits) Revoke(GUNBASE_TRIBLESHOT_STATUS);
    }
  }
}

// An aim of 0 has to count as an aim. Taken for none, it would make the gun at this place lean to
// 340.
TEST_F(Guns, WhoeverHasAimedStraightUpFiresThereByItself) {
  Input::FeedPointer(PixelAt(0), true);
  Play(0.1);
  Input::FeedPointer(PixelAt(0), false);
  Play(0.3);
  guns.AttackDirectly({});
  EXPECT_EQ(socket->types.size(), 2u);
  EXPECT_EQ(LastSent().sAngleValue, 0);
}

TEST_F(Guns, NothingIsSentWhileSomethingStandsInTheWay) {
  const auto fires = [&] {
    // Waiting 0.3 seconds, more than the pace of 210 ms, makes sure that a refusal comes from the
    // obstacle and not from the shot before.
    Play(0.3);
    socket->types.clear();
    Gun().FireSendMsg(PixelAt(0), false, false);
    return !socket->types.empty();
  };
  for (bool* obstacle :
       {&me->m_bAlreadyChangeBetReq, &me->m_bAlreadyChangeGunReq, &Gun().m_bPauseFire, &table->m_bNewerGuiding}) {
    *obstacle = true;
    EXPECT_FALSE(fires());
    *obstacle = false;
  }
  table->m_playerShotNumArr[kOwnSeat] = 20;
  EXPECT_FALSE(fires());
  EXPECT_EQ(Gun().CheckAttack(), ZQ_GunBase::kTooManyShots);
  table->m_playerShotNumArr[kOwnSeat] = 19;
  // The counterpart to all refusals above: with the flags reset and one bullet fewer, the same
  // call does fire.
  EXPECT_TRUE(fires());
}

// The bet sent is the 70 of m_iPetBet, not the 10 that the seat was given. Of the two shots with
// the laser status, only one brings a 94 along.
TEST_F(Guns, PowerRoomsGetAShotResultAndALaserIsAnnouncedOnce) {
  room->m_iRoomType = ROOM_PARTY;
  me->m_iPetBet = 70;
  Gun().FireSendMsg({}, false, true);
  EXPECT_EQ(LastSent<UdpShotResDef>().usBetValue, 70u);
  EXPECT_EQ(LastSent<UdpShotResDef>().cPos, kOwnSeat);

  Grant(GUNBASE_LASER_SHOT_STATUS);
  for (int shot = 0; shot < 2; ++shot) {
    Play(0.3);
    Gun().FireSendMsg({}, false, true);
  }
  EXPECT_THAT(socket->types, ElementsAre(133, 133, 94, 133));
}

// The seat keeps its gun 1000, yet the shot record must carry the gun whose active skills include
// lightning or laser. The rows go into both the list and the dictionary, so either way of looking
// them up finds them.
TEST_F(Guns, ASkillKeepsItsLooksWhenTheGunIsChanged) {
  constexpr int kLightningGun = 1301, kLaserGun = 1302;
  for (const auto& [gun, skill] :
       {std::pair(kLightningGun, ZQ_SkillProfiles::SKILL_LIGHT), {kLaserGun, ZQ_SkillProfiles::SKILL_LASER}}) {
    const auto row =
        std::make_shared<SpecialGunAttribute>(SpecialGunAttribute{.m_iGunType = gun, .m_listActiveSkill = {skill}});
    ZQ_SpecialGunProfiles::m_listSpecialGunAttri.push_back(row);
    ZQ_SpecialGunProfiles::m_dicSpecialGunAttri[gun] = row;
  }
  EXPECT_EQ(Fire({.iShotType = UdpNewShotReqDef::kLightning, .iPos = kOwnSeat})->iGunID, kLightningGun);
  EXPECT_EQ(Fire({.iShotType = UdpNewShotReqDef::kLaser, .iPos = kOwnSeat})->iGunID, kLaserGun);
}

// The remainder folds 359 to -1, so the check near 0 works on both sides of the full turn. After a
// tenth of a second the laser is still on its way to 30.
TEST_F(Guns, ABurningLaserTurnsSlowlyTheShortWay) {
  guns.GunRotation(true, 10);
  Grant(GUNBASE_LASER_SHOT_STATUS);
  me->m_iLaserShotStatus = 1;
  Gun().ManClick(PixelAt(30));
  Play(0.1);
  EXPECT_NEAR(std::remainder(Gun().m_aimRocketAngle(), 360), 0, 2);
  Play(1);
  EXPECT_NEAR(Gun().m_aimRocketAngle(), 30, 2);
}

// The lower row may fire from 270 through 0 to 90, the upper from 90 through 180 to 270. An angle
// outside goes to the nearer end: 135 becomes 90 and 200 becomes 270, while 300 is left alone.
TEST_F(Guns, AShotIsLimitedToTheHalfThatFacesTheFish) {
  const struct {
    int seat, asked, fired;
  } cases[] = {{kOwnSeat, 135, 90}, {kOwnSeat, 200, 270}, {kOwnSeat, 300, 300},
               {kTopSeat, 45, 90},  {kTopSeat, 300, 270}, {kTopSeat, 181, 181}};
  for (const auto& [seat, asked, fired] : cases) {
    const auto record = Fire({.fAngleValue = static_cast<float>(asked), .iPos = seat});
    EXPECT_EQ(record->fAngle, fired);
    EXPECT_EQ(record->iGunID, 1000);
    const Vec3 along = Normalized(record->position - Gun(seat).m_gunPos);
    EXPECT_NEAR(glm::dot(along, FromEuler({0, fired, 0}) * kForward), 1, 1e-4) << "it leaves from the muzzle";
  }
}

// Each whole degree from 270 through 0 to 90 is set by a shot and must come back unchanged from
// automatic fire. A cut of a hair below the degree would lose one at each shot and turn the gun
// bit by bit.
TEST_F(Guns, AutomaticFireNeverCreepsRound) {
  for (int angle = 270; angle <= 450; ++angle) {
    Fire({.fAngleValue = static_cast<float>(angle % 360), .iPos = kOwnSeat});
    // No time passes in this loop, so the pending mark and the time of the last request have to be
    // cleared by hand.
    me->m_bAlreadyShotReq = {};
    me->m_alreadyShotReqTime = {};
    guns.AttackDirectly({});
    ASSERT_EQ(LastSent().sAngleValue, angle % 360);
  }
}

// The first shot is recorded with angle 0, the hidden one keeps its 40, and neither turns the
// barrel or lights the flash. A visible shot flashes for more than 0.1 and less than 0.2 seconds;
// the second round shows that the flash can start again.
TEST_F(Guns, AShotFlashesBrieflyUnlessItIsHiddenOrAFreeze) {
  EXPECT_EQ(Fire({.fAngleValue = 40, .iShotType = 2, .iPos = kOwnSeat})->fAngle, 0);
  EXPECT_EQ(Fire({.fAngleValue = 40, .iPos = kOwnSeat, .iShowShot = 1})->fAngle, 40);
  EXPECT_EQ(Gun().m_aimRocketAngle(), 0);
  EXPECT_FALSE(Gun().m_fireEff->ActiveSelf());

  for (int shot = 0; shot < 2; ++shot) {
    Fire({.fAngleValue = 40, .iPos = kOwnSeat});
    Play(0.1);
    EXPECT_TRUE(Gun().m_gunfire[0]->ActiveInHierarchy());
    Play(0.1);
    EXPECT_FALSE(Gun().m_fireEff->ActiveSelf());
  }
}

// The fish lies 3 to the left of the upper gun and 2 below it, which is 180 + 56.3 degrees, cut to
// 236. It replaces the 100 that was sent. Fish 77 is not there, so the 100 stays and the lock is
// dropped from the record.
TEST_F(Guns, AnotherSeatsLockedShotGoesForTheFishAsItSwimsHere) {
  AddFish(5).model->gameObject->SetPosition(Gun(kTopSeat).m_gunPos + Vec3(-3, 0, -2));
  EXPECT_EQ(Fire({.fAngleValue = 100, .iPos = kTopSeat, .iLockedMainId = 1})->fAngle, 236);
  const auto atNothing = Fire({.fAngleValue = 100, .iPos = kTopSeat, .iLockedMainId = 77});
  EXPECT_EQ(atNothing->fAngle, 100);
  EXPECT_EQ(atNothing->iLockedMainId, 0);
}

// The pause of 0.12 seconds lasts three updates, and the other seat's shots are held back with the
// own ones. After the third update both are free again.
TEST_F(Guns, APauseHoldsEverySeatBackForWholeSteps) {
  guns.PauseSelfShot(0.12f);
  for (int step = 0; step < 3; ++step) {
    EXPECT_FALSE(Fire({.iPos = kTopSeat}));
    EXPECT_TRUE(Gun().m_bPauseFire);
    guns.Update();
  }
  EXPECT_TRUE(Fire({.iPos = kTopSeat}));
  EXPECT_FALSE(Gun().m_bPauseFire);
}

TEST_F(Guns, AFreezeCardThatIsPaidForWorksInAPauseToo) {
  guns.PauseSelfShot(1);
  // Written out rather than left to Fire, which passes false where this shot needs true.
  table->m_lastBaseShot = {};
  table->m_lastBaseShot.iPos = kOwnSeat;
  table->m_lastBaseShot.iShotType = ZQ_GameGlobalParam::SHOT_FREEZE;
  guns.GunShot(kOwnSeat, true, 1);
  EXPECT_TRUE(driver->GetShotGeneral());
}

// The status is checked before each update, so four updates must all find the change running and
// the fourth must end it. The scale is back at 1, which shows that the effect leaves no trace on
// the barrel.
TEST_F(Guns, ABetChangeTakesFourSteps) {
  EXPECT_THAT(socket->announced, Contains("enterFinaly 1"));
  guns.ChangeBet(kOwnSeat);
  for (int step = 0; step < 4; ++step) {
    EXPECT_EQ(Gun().CurGunStatus(), ZQ_GunBase::CHANGE_GUN);
    guns.Update();
  }
  EXPECT_EQ(Gun().CurGunStatus(), ZQ_GunBase::NORMAL);
  EXPECT_EQ(Gun().m_gunBody->LocalScale(), Vec3(1));
}

// The barrel swapped out for 1202 is kept and given to the next gun that needs the basic one. The
// new barrel takes over the aim of 40, whereas the reused one must forget it and point to 180 for
// the upper row.
TEST_F(Guns, BarrelsFollowTheEquipmentAndAreReused) {
  const Ref<GameObject> first = Gun().m_gunBody;
  Fire({.fAngleValue = 40, .iPos = kOwnSeat});
  me->m_equipmentWeapons[0].sPropID = 1202;
  guns.ChangeGun(kOwnSeat, false);
  EXPECT_THAT(Gun().m_gunBody->name, testing::StartsWith("gun_barrel_1202"));
  EXPECT_EQ(Gun().m_aimRocketAngle(), 40);

  table->PlayerAt(kTopSeat)->m_equipmentWeapons.clear();
  guns.RemoveGun(kOwnSeat);
  guns.AddGun(10, false, kTopSeat, kTopSeat);
  EXPECT_EQ(Gun(kTopSeat).m_gunBody.Get(), first.Get()) << "a seat without a weapon gets the basic gun";
  EXPECT_EQ(Gun(kTopSeat).m_aimRocketAngle(), 180);
  EXPECT_TRUE(first->ActiveInHierarchy());
}

// Six calls for each number end in one logged error, so three numbers make three. Taking the
// errors also shows that the remaining calls pass over a bad seat silently.
TEST_F(Guns, NumbersThatAreNoSeatDoNothing) {
  for (const int seat : {-1, 4, 255}) {
    guns.AddGun(10, false, seat, 0);
    guns.AddGunStatus(seat, GUNBASE_DOUBLESHOT_STATUS);
    guns.ChangeGun(seat, false);
    guns.ChangeBet(seat);
    guns.RemoveGun(seat);
    EXPECT_FALSE(Fire({.iPos = seat}));
  }
  EXPECT_EQ(TakeErrors().size(), 3u);
}

// A reference turns false once its object is destroyed, which is how the end of the lock and of
// the shield is seen. After its status ends, the shield still shows its burst at 0.9 seconds and
// is gone by 1.1.
TEST_F(Guns, FuryEndsTheBasicLockAndAShieldOutlastsItsStatus) {
  Grant(GUNBASE_LOCKFISH_STATUS);
  const Ref<GameObject> lock = Gun().m_dicStatus.at(GUNBASE_LOCKFISH_STATUS);
  ASSERT_TRUE(lock);
  Grant(GUNBASE_FREE_DOUBLE_VIOLENT_STATUS);
  EXPECT_FALSE(lock);
  EXPECT_FALSE(Gun().IsInLocked());
  Fire({.iPos = kOwnSeat});
  EXPECT_TRUE(Gun().m_fireEffKB->ActiveSelf());

  Grant(GUNBASE_SHIELD_SHOT_STATUS);
  const Ref<GameObject> shield = Gun().m_dicStatus.at(GUNBASE_SHIELD_SHOT_STATUS);
  Revoke(GUNBASE_SHIELD_SHOT_STATUS);
  Play(0.9);
  EXPECT_TRUE(shield->Find("eff_hudun_baokai")->ActiveSelf());
  Play(0.2);
  EXPECT_FALSE(shield);
}

// The second split arrives without an end of the first. The seat's own gun must still be the one
// that returns afterwards, not a gun of the first split. The outer barrels stand 0.83 to either
// side of the middle.
TEST_F(Guns, ASecondSplitKeepsTheSeatsOwnGunParkedAndAllGunsGoWithTheSeat) {
  const Ref<ZQ_GunBase> own = &Gun();
  const float middle = own->m_gunBody->Position().x;
  Grant(GUNBASE_DOUBLESHOT_STATUS);
  Grant(GUNBASE_TRIBLESHOT_STATUS);
  EXPECT_NEAR(Split().m_leftGun->m_gunBody->Position().x, middle - 0.83, 1e-4);
  EXPECT_NEAR(own->m_gunBody->Position().x, middle, 1e-4);
  EXPECT_NEAR(Split().m_rightGun->m_gunBody->Position().x, middle + 0.83, 1e-4);
  Revoke(GUNBASE_TRIBLESHOT_STATUS);
  EXPECT_EQ(guns.GunAt(kOwnSeat).Get(), own.Get());

  Grant(GUNBASE_TRIBLESHOT_STATUS);
  guns.RemoveGun(kOwnSeat);
  // The removed guns are looked for only after a frame has run.
  RunFrames();
  EXPECT_THAT(guns.GetPlayerGunBaseByPos(kOwnSeat)->GetAll<ZQ_GunBase>(), IsEmpty());
  EXPECT_EQ(guns.GetPlayerGunBaseByPos(kOwnSeat)->ChildCount(), 0);
}

// Goes from whole to three, straight to two and back to whole, at both rows. Only showing barrels
// are listed, so the number of angles also proves how many guns are out.
TEST_F(Guns, AGunKeepsItsAimWhenItSplitsAndWhenItIsWholeAgain) {
  for (const auto& [seat, aim] : {std::pair(kOwnSeat, 40), {kTopSeat, 150}}) {
    for (const int turned : {aim, aim + 20}) {  // the second time the sides still have the first one's aim
      Fire({.fAngleValue = static_cast<float>(turned), .iPos = seat});
      guns.AddGunStatus(seat, GUNBASE_TRIBLESHOT_STATUS);
      EXPECT_THAT(BarrelsAt(seat), ElementsAre(turned, turned, turned));
      guns.AddGunStatus(seat, GUNBASE_DOUBLESHOT_STATUS);
      EXPECT_THAT(BarrelsAt(seat), ElementsAre(turned, turned));
      guns.RemoveGunStatus(seat, GUNBASE_DOUBLESHOT_STATUS, 1);
      EXPECT_THAT(BarrelsAt(seat), ElementsAre(turned));
    }
  }
}

// Place 3 is in the upper row, where straight ahead is 180. The own gun was parked during the move
// and must not come back with the aim of the lower row.
TEST_F(Guns, ASplitGunThatHasMovedToTheOtherRowFacesTheFishWhenItIsWholeAgain) {
  Grant(GUNBASE_TRIBLESHOT_STATUS);
  me->m_iDisplayPos = 3;
  guns.ChangeSeat(kOwnSeat, 3);
  Revoke(GUNBASE_TRIBLESHOT_STATUS);
  EXPECT_THAT(BarrelsAt(kOwnSeat), ElementsAre(180));
}

// In a split into two, the middle gun stands 0.3 right of the seat's middle and the left one at
// -0.83 + 0.35 = -0.48. The same distances must hold from the new place, and the right gun must
// stay off.
TEST_F(Guns, ASplitIntoTwoKeepsItsPlacesThroughAChangeOfSeat) {
  Grant(GUNBASE_DOUBLESHOT_STATUS);
  guns.ChangeSeat(kOwnSeat, 0);
  const float middle = ZQ_GunContain::m_arrGunPos[0].x;
  EXPECT_NEAR(Split().m_normalGun->m_gunBody->Position().x, middle + 0.3, 1e-4);
  EXPECT_NEAR(Split().m_leftGun->m_gunBody->Position().x, middle - 0.83 + 0.35, 1e-4);
  EXPECT_FALSE(Split().m_leftGun->m_gunBaseBody->ActiveSelf());
  EXPECT_FALSE(Split().m_rightGun->Enabled() || Split().m_rightGun->m_gunBody->ActiveSelf());
}

// The player's node is changed first, then the container is told. The left gun's base has to stay
// hidden even after both guns were rebuilt.
TEST_F(Guns, ASplitShowsNewWingsAndANewGunAtOnce) {
  Grant(GUNBASE_DOUBLESHOT_STATUS);
  me->m_iEquipGunSeatPropId = 616;
  guns.ChangeGunBase(kOwnSeat);
  EXPECT_THAT(Split().m_normalGun->m_gunBaseBody->name, testing::StartsWith("gunBase_616"));
  me->m_equipmentWeapons[0].sPropID = 1202;
  guns.ChangeGun(kOwnSeat, false);
  for (const ZQ_GunBase* gun : {Split().m_normalGun.Get(), static_cast<ZQ_AdvanceGun*>(Split().m_leftGun.Get())}) {
    EXPECT_THAT(gun->m_gunBody->name, testing::StartsWith("gun_barrel_1202"));
  }
  EXPECT_FALSE(Split().m_leftGun->m_gunBaseBody->ActiveSelf());
}

// The locks are copied before the split ends, as that changes the array. The middle gun keeps its
// fish; those of the two sides move to the last locks and leave 0 behind.
TEST_F(Guns, EachGunOfASplitLocksAFishOfItsOwnAndTheSidesSaveTheirs) {
  for (const int gold : {50, 60, 70}) AddFish(gold, gold);
  Grant(GUNBASE_LOCKFISH_STATUS);
  Grant(GUNBASE_TRIBLESHOT_STATUS);
  Play(0.3);
  const auto locks = me->m_iLockFishMainId;
  EXPECT_THAT(locks, testing::UnorderedElementsAre(1, 2, 3));
  Revoke(GUNBASE_TRIBLESHOT_STATUS);
  EXPECT_THAT(me->m_iLockFishMainId, ElementsAre(0, locks[1], 0));
  EXPECT_THAT(me->m_iLastLockFishMainId, ElementsAre(locks[0], 0, locks[2]));
}

// The split into three comes first, so the right gun has been in use before the split into two
// hides it. Three fish are there, so a lack of targets cannot explain its empty lock.
TEST_F(Guns, TheHiddenGunOfASplitIntoTwoLocksNothing) {
  ZQ_RoomProfiles::m_dicRoomAttri[ROOM_CAISHEN] = std::make_shared<RoomAttribute>(RoomAttribute{.m_maxBet = 100});
  room->m_iRoomType = ROOM_CAISHEN;
  for (const int gold : {50, 60, 70}) AddFish(gold, gold);
  Grant(GUNBASE_TRIBLESHOT_STATUS);
  Revoke(GUNBASE_TRIBLESHOT_STATUS);
  Grant(GUNBASE_DOUBLESHOT_STATUS);
  Grant(GUNBASE_LOCKFISH_STATUS);
  Play(0.3);
  ZQ_GlobalData::g_iHBRState = 1;
  guns.OnHBRStart(kOwnSeat);
  EXPECT_EQ(me->m_iLockFishMainId[Split().m_rightGun->m_iVirtualPos], 0);
}

// Barrels 0 to 2 put their own number into the record. There is no barrel 3, so no shot comes out
// and -1 stands for that.
TEST_F(Guns, AnotherSeatsSplitFiresTheBarrelThatTheShotNames) {
  guns.AddGunStatus(kTopSeat, GUNBASE_TRIBLESHOT_STATUS);
  table->m_lastBaseShot = {};
  table->m_lastBaseShot.iPos = kTopSeat;
  for (const int barrel : {0, 1, 2, 3}) {
    guns.GunShot(kTopSeat, false, barrel);
    const auto shot = driver->GetShotGeneral();
    EXPECT_EQ(shot ? shot->iVirtualPos : -1, barrel < 3 ? barrel : -1);
  }
}

// The pause ends between 1.4 and 1.6 seconds after the effect begins.
TEST_F(Guns, TheChangeEffectOfASplitPausesItsGuns) {
  Grant(GUNBASE_TRIBLESHOT_STATUS);
  Split().PlaySpareEff(3);
  Play(1.4);
  EXPECT_TRUE(Split().m_leftGun->m_bPauseFire);
  Play(0.2);
  EXPECT_FALSE(Split().m_leftGun->m_bPauseFire);
  EXPECT_EQ(Split().m_rightGun->CurGunStatus(), ZQ_GunBase::NORMAL);
}

// Fish 2 is worth more and is taken first; when it dies, the lock falls back to fish 1. The angles
// end in a half for the same reason as with the pointer: they are cut to 300 and 20.
TEST_F(Guns, ALockFiresAtTheRichestFishAndMovesOnWhenItDies) {
  AddFish(50, 20.5f);
  Target& rich = AddFish(80, 300.5f);
  Grant(GUNBASE_LOCKFISH_STATUS);
  Play(0.3);
  EXPECT_EQ(LastSent().uLockedMainId, 2u);
  EXPECT_EQ(LastSent().sAngleValue, 300);
  rich.status = DEAD_FISH_STATUS;
  Play(0.3);
  EXPECT_EQ(LastSent().uLockedMainId, 1u);
  EXPECT_EQ(LastSent().sAngleValue, 20);

  Target& leaving = AddFish(90, 40);
  // With fish 1 dead, the lock has to take fish 3. Fish 1 is revived before fish 3 leaves the
  // screen, so there is something to return to.
  targets[0]->status = DEAD_FISH_STATUS;
  Play(0.3);
  EXPECT_EQ(LastSent().uLockedMainId, 3u);
  targets[0]->status = NORMAL_FISH_STATUS;
  leaving.model->gameObject->SetPosition({20, 0, 0});
  Play(0.3);
  EXPECT_EQ(LastSent().uLockedMainId, 1u) << "it has left the screen";
}

// Without the status the gun holds no lock, but fish 1 is remembered and preferred over the new
// one of 500. When the same object gets main id 40, it counts as another fish and the lock moves
// to fish 2.
TEST_F(Guns, ALockIsTakenUpAgainButNotOnAFishThatWasReused) {
  Target& first = AddFish(50);
  Grant(GUNBASE_LOCKFISH_STATUS);
  Play(0.1);
  Revoke(GUNBASE_LOCKFISH_STATUS);
  AddFish(500);
  Play(0.1);
  EXPECT_EQ(me->m_iLockFishMainId[1], 0);
  Grant(GUNBASE_LOCKFISH_STATUS);
  Play(0.3);
  EXPECT_EQ(LastSent().uLockedMainId, 1u);

  first.data.MainID = 40;
  Play(0.3);
  EXPECT_EQ(LastSent().uLockedMainId, 2u);
}

TEST_F(Guns, StrategiesRankTheFish) {
  IFishLock& highest = *LockOnTheHighestGoldValueFish::Current();
  IFishLock& lowest = *LockOnTheLowestGoldValueFish::Current();
  EXPECT_EQ(ChoiceOf(highest), 0);
  for (const int gold : {30, 30, 80, 80}) AddFish(gold);
  // The fifth fish is the richest, but its status rules it out, so 4 wins as the later of the two
  // worth 80.
  AddFish(900).status = ENTER_SCREEN_STATUS;
  EXPECT_EQ(ChoiceOf(highest), 4);
  EXPECT_EQ(ChoiceOf(lowest), 2);
  // With 4 and 2 locked, the penalty of 10000 sends each strategy to the equal fish that is free,
  // 3 and 1.
  me->m_iLockFishMainId = {4, 0, 2};
  EXPECT_EQ(ChoiceOf(highest), 3);
  EXPECT_EQ(ChoiceOf(lowest), 1);

  constexpr int kSmallFish = 1, kGoldenFish = 28;
  // The kind of the unlisted fish is not in the ranking, so nothing is chosen although four could
  // be locked.
  EXPECT_EQ(ChoiceOf(*LockFishByType::Current()), 0);
  AddFish(0, 0, kSmallFish);
  AddFish(0, 0, kGoldenFish);
  EXPECT_EQ(ChoiceOf(*LockFishByType::Current()), 7);

  me->newTaskInfoNotice = std::make_shared<NewTaskInfoNotice>(
      NewTaskInfoNotice{.cType = 2, .sKillFishType = kSmallFish, .sKillFishNum = 1});
  // Both notices keep the same default task id, and 0 kills of 1 leave the task open. That lifts
  // fish 6 to 1000; once the count reaches 1, it loses this worth.
  me->newTaskStatusNotice = std::make_shared<NewTaskStatusNotice>();
  EXPECT_EQ(ChoiceOf(highest), 6);
  me->newTaskStatusNotice->sKillFishNum = 1;
  EXPECT_NE(ChoiceOf(highest), 6);
}

// A count of 39 stops just before a second clearing would be due at 40, so it also shows that
// counting starts over after the twentieth.
TEST_F(Guns, WaitingForBulletsClearsThemAtTheTwentiethRefusal) {
  me->SetRealGold(0);
  me->m_iCurExistsShot = 1;
  for (int refusal = 0; refusal < 39; ++refusal) guns.AttackDirectly({});
  EXPECT_EQ(std::ranges::count(socket->announced, "clearSelfShot"), 1);
  EXPECT_THAT(socket->types, IsEmpty());
}

// Seat 200 has no player, so its single bomb must not appear, or the total would be 11. The count
// of 255 is cut to 10, and draining the driver's queue counts what was dropped.
TEST_F(Guns, AStormHasAtMostTenBombsAndNeedsAShooter) {
  Gun().UseWeaponsSkill({.cPos = 200, .cWeaponFuncID = 15, .cBombCount = 1});
  Gun().UseWeaponsSkill({.cPos = kOwnSeat, .cWeaponFuncID = 15, .cBombCount = 255});
  EXPECT_TRUE(me->m_bStormShotStatus);
  RunSeconds(52);
  EXPECT_FALSE(me->m_bStormShotStatus);
  int bombs = 0;
  while (driver->GetShotGeneral()) ++bombs;
  EXPECT_EQ(bombs, 10);
}

// Gun 7 has templates for some variants only, and gun 8 has none. A variant that is missing leads
// to that of gun 1000, not to another one of the same gun. In the plane room the fallback net has
// a name of its own.
TEST_F(Guns, MissingTemplatesFallBackToThoseOfTheBasicGun) {
  for (const char* key : {"shot_7_prefab", "net_7_prefab", "net_7_kb_prefab", "skill_shot_7_prefab"})
    Content::Add(key, "{}");
  EXPECT_EQ(ZQ_GunRes::GetGunShotPath(7, true, false), "shot_7_prefab");
  EXPECT_EQ(ZQ_GunRes::GetGunShotPath(7, true, true), "skill_shot_7_prefab");
  EXPECT_EQ(ZQ_GunRes::GetGunShotPath(8, false, false), "shot_1000_prefab");
  EXPECT_EQ(ZQ_GunRes::GetGunNetPath(7, true, false), "net_7_kb_prefab");
  EXPECT_EQ(ZQ_GunRes::GetGunNetPath(7, false, true), "net_1000_prefab");
  ZQ_GlobalData::GAME_STATE(GameState::Game);
  ZQ_GlobalData::m_serverRoomType = ROOM_PLANE;
  EXPECT_EQ(ZQ_GunRes::GetGunNetPath(7, false, true), "net_1000_1_prefab");
}

}  // namespace
