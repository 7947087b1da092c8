/*
 * Exercises the models of a fishing room: what a seat may do, what it asks of the server, and how
 * its gold, guns and bets change. The fixture builds a seat, a table and the global data, and each
 * test bends what it needs. A spy stands in for the socket and keeps the types of the messages,
 * the bytes of the last one and what was announced inside the client. Time passes only when a test
 * advances the clock or shifts the start of the tollgate.
 */
#include "app/CenterServerManage.h"
#include "app/util/TimeUtil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/config/ZQ_GameExtraConfig.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/scene/Scene.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/RecordReader.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/session/GDUtil.h"
#include "room/RoomExit.h"
#include "room/shots/GeneralInfos.h"
#include "testing/EngineTest.h"
#include "testing/FishSocketSpy.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Global = ZQ_GlobalData;
using Params = ZQ_GameGlobalParam;

// Seat 2 of a room with bets from 10 to 1000, ten seconds into a tollgate of a minute.
class RoomModels : public EngineTest {
 protected:
  RoomModels() {
    GDUtil::init<ZQ_GamePlayerNode, ZQ_GameTableItem, Params>(false);
    room = GDUtil::GameGlobalParam();
    table = GDUtil::GameTableItem();
    seat = GDUtil::GamePlayerNode();
    // This has to precede the registration, which files the spy under the room's socket key. The
    // same spy then hears the inside messages too.
    room->SetFishChildInfo("10.0.0.1", 9002, "", 0);
    DispatcherUtil::RegisterDispatcher(room->m_strFishChildKey, socket);
    InsideMsgUtil::RegisterHandleMsgDispatcher(socket);

    ZQ_GlobalInfoProfiles::m_listAllBets = {1, 10, 50, 100, 1000, 15'000};
    // Runs parallel to the list above: the 1 retires the bet of 50. Of the others, 1 and 15,000
    // lie outside the room's 10 to 1000, which leaves 10, 100 and 1000.
    ZQ_GlobalInfoProfiles::m_listDeprecatedBets = {0, 0, 1, 0, 0, 0};
    ZQ_GameExtraConfig::Instance()->FishWaveConfig.duration = 60;
    EnterRoom(ROOM_CHUJI);
    SetTollGateAge(10'000);
    seat->m_iTableNumExtra = 2;
    seat->m_iCurMaxBetValue(1000);
    seat->m_iCurBetValue = 100;
    seat->SetGold(5000);
  }

  // Sets the room type in both places where it is kept and replaces the room's attributes, so a
  // call without `maxBet` also brings the limit back to 1000.
  void EnterRoom(int type, int maxBet = 1000) {
    Global::m_serverRoomType = room->m_iRoomType = type;
    ZQ_RoomProfiles::m_dicRoomAttri[type] =
        std::make_shared<RoomAttribute>(RoomAttribute{.m_minBet = 10, .m_maxBet = maxBet});
  }
  // Moves the start instead of the clock, so that no other timer advances.
  void SetTollGateAge(int ms) { table->m_iTollGateStartTime = RoomNowMs() - ms; }
  // The 40 steps are two seconds. Adding an id that is already there overwrites its status.
  void AddStatus(int id, int levelBoost = 0, int costOff = 100) {
    seat->m_dicLogicGunStatus[id] = {
        .iGunStatus = id, .iCurRemainFrame = 40, .iGunLevelMuch = levelBoost, .iCostOff = costOff};
  }
  template <class Record>
  Record LastSent() {
    return RecordReader(socket->last).Read<Record>();
  }

  const std::shared_ptr<FishSocketSpy> socket = std::make_shared<FishSocketSpy>();
  Ref<Params> room;
  Ref<ZQ_GameTableItem> table;
  Ref<ZQ_GamePlayerNode> seat;
  std::string tip;
};

// Several pairs sit on either side of a border, such as 692 and 693 or 1577 and 1578. Ids that
// belong nowhere, like 200 and -5, are of kind 0.
TEST_F(RoomModels, FishFallIntoTheFirstKindThatHoldsThem) {
  for (const auto& [fish, kind] : {std::pair{79, 2},
                                   {80, 1},
                                   {85, 3},
                                   {200, 0},
                                   {692, 2},
                                   {693, 12},
                                   {695, 7},
                                   {1504, 13},
                                   {1507, 2},
                                   {1577, 2},
                                   {1578, 14},
                                   {3000, 15},
                                   {-5, 0}}) {
    EXPECT_EQ(Params::GetFishKind(fish), kind) << fish;
  }
  EXPECT_EQ(Params::GetFishAtlasType(664), 0);
  EXPECT_EQ(Params::GetFishAtlasType(1525), 20);
  EXPECT_TRUE(Params::IsOutAOE(240));
  EXPECT_FALSE(Params::IsOutAOE(163));
  EXPECT_THAT(room->GetAllRelatedFishID(), ElementsAre(3, 2, 13, 17, 18, 15));
}

TEST_F(RoomModels, OnlyTheTestAddressWithItsPortIsRedirected) {
  CenterServerManage::m_test_change_ip = "a";
  CenterServerManage::m_test_change_port = 1;
  CenterServerManage::m_test_change_to_ip = "b";
  CenterServerManage::m_test_change_to_port = 7;
  room->SetGameInfo("a", 2, "", 0);
  EXPECT_EQ(room->m_strIP, "a");
  room->SetGameInfo("a", 1, "", 0);
  // The connection goes to "b", but the keys keep the address that was asked for.
  EXPECT_EQ(std::tie(room->m_strIP, room->m_iPort, room->m_strKey, room->m_strBullKey),
            std::tuple("b", 7u, "a:1", "a:8"));
}

TEST_F(RoomModels, OnlyFourOfTheTablesPlacesAreSeats) {
  // Place 4 is filled as well, so the refusal below comes from the number and not from an empty
  // place. Place 0 is refused because nobody sits there.
  table->m_ArrSPlayers[2] = table->m_ArrSPlayers[4] = GDUtil::SharedMyPlay();
  EXPECT_TRUE(table->PlayerAt(2));
  for (const int number : {-1, 0, 4, 255}) EXPECT_FALSE(table->PlayerAt(number)) << number;
}

TEST_F(RoomModels, WinsThatWereNeverShownAreAnnouncedOnce) {
  table->AddNetExplosionGold(5, 100);
  table->AddNetExplosionGold(5, 70);
  table->AddNetExplosionGold(6, 10);
  table->ReduceNetExplosionGold(5, 30);
  table->ReduceNetExplosionGold(6, 10);
  Clock::Advance(4.999);
  table->CheckNetExplosionGold();
  // The first 100 of id 5 are out before the five seconds are over. The 40 left of its 70 wait for
  // the full time, and id 6 has nothing left to announce.
  EXPECT_THAT(socket->announced, ElementsAre("myselfNetRepairGold 100"));
  Clock::Advance(0.001);
  table->CheckNetExplosionGold();
  // The second check in a row must add nothing.
  table->CheckNetExplosionGold();
  EXPECT_THAT(socket->announced, ElementsAre("myselfNetRepairGold 100", "myselfNetRepairGold 40"));
}

TEST_F(RoomModels, ASerialBombHopsAtMostSevenTimesAndNeverOnTheSpot) {
  table->m_iSerialBombCount = 500;
  for (int round = 0; round < 20; ++round) {
    table->GetSerialBombPos();
    // `adjacent_find` returns the end when no two neighbours are equal, so no hop stays where it
    // was.
    EXPECT_EQ(std::ranges::adjacent_find(table->m_iSerialBombPos), table->m_iSerialBombPos.end());
    EXPECT_TRUE(Logged("爆炸次数：500"));
  }
}

TEST_F(RoomModels, PowerRoomsPayInEnergyUnlessTheGoldIsReal) {
  Global::s_bNeedNewerGuide = true;  // nothing is reported
  EnterRoom(ROOM_PARTY);
  seat->AddGold(100, false);
  seat->AddGold(7, true);
  seat->ReduceGold(30);
  // In this room `GetGold` reads the energy: 100 less 30. The 7 of real gold went to the purse of
  // 5000 instead.
  EXPECT_EQ(seat->GetGold(), 70);
  EXPECT_EQ(seat->GetRealGold(), 5007);
  EXPECT_TRUE(Global::IsEnergyRoom());
}

TEST_F(RoomModels, AWeaponsTimeRunsFromNowOrFromItsExpiry) {
  const int now = TimeUtil::serverRealTimeStamp();
  // A timed gun without an end time has expired already.
  seat->m_packWeapons = {{.sPropID = 1301, .cHaveType = 1}};
  EXPECT_TRUE(seat->IsGunOverdue(1301));
  seat->AddGun(1301, 30);
  seat->AddGun(1301, 1);
  // The first 30 days run from now, as the old expiry is past, and the extra day is added to the
  // new expiry.
  EXPECT_EQ(seat->GetUserWeaponByWeaponId(1301)->iLastTime, now + 31 * 86'400);
  EXPECT_FALSE(seat->IsGunOverdue(1301));

  seat->AddGunBase(620, 99'999);
  // A single day more must not make the permanent base timed again.
  seat->AddGunBase(620, 1);
  EXPECT_EQ(seat->GetUserWeapon(620)->cHaveType, 0);
  EXPECT_FALSE(seat->IsCloseGunFunc(620));
  // A gun that the seat doesn't own counts as switched off.
  EXPECT_TRUE(seat->IsCloseGunFunc(1420));

  // Thirty days from here exceed 32 bits, so the gun becomes permanent. This comes last because it
  // moves the server's time for all that follows.
  TimeUtil::serverRealTimeStamp(INT32_MAX);
  seat->AddGun(1301, 30);
  EXPECT_EQ(seat->GetUserWeaponByWeaponId(1301)->cHaveType, 0) << "no field holds the date";
}

TEST_F(RoomModels, AGunChangeIsAskedForOnceAndSwapsTheGuns) {
  seat->m_packWeapons = {{.iUWID = 8, .sPropID = 1302}, {.iUWID = 9, .sPropID = 1301}};
  EXPECT_FALSE(seat->ChangeGunReq(1301)) << "nothing is equipped";
  // Puts on the gun with UWID 8, as the request below shows by naming it as the one to take off.
  seat->ChangeMaxGun();
  EXPECT_FALSE(seat->ChangeGunReq(1303));
  EXPECT_TRUE(seat->ChangeGunReq(1301));
  // The repeated call also returns true, but the single 97 shows that it sent nothing.
  EXPECT_TRUE(seat->ChangeGunReq(1301));
  EXPECT_THAT(socket->types, ElementsAre(97));
  const auto request = LastSent<UseEquipmentReq>();
  EXPECT_EQ(std::tuple(request.cPos, request.iWillUseEquipUWID, request.iUnUseEquipUWID), std::tuple(2, 9u, 8u));

  // This is above the room's limit, so the change of gun has to be followed by a request for 1000.
  seat->m_iCurBetValue = 15'000;
  seat->changeGunSuccess(8, 9, 1301);
  EXPECT_EQ(seat->SearchEquipDestMedalID(1301), 0);
  EXPECT_EQ(seat->m_packWeapons.at(0).sPropID, 1302);
  EXPECT_EQ(LastSent<ChangeBetReq>().cBetValue, 1000u);

  // Another player's guns needn't be known beforehand: the notice alone gives him 1303.
  ZQ_GamePlayerNode other;
  other.m_iUserID = 77;
  other.changeGunSuccess(1, 2, 1303);
  EXPECT_TRUE(other.HaveEquipment(1303));
  EXPECT_NE(other.Guid(), seat->Guid());
}

TEST_F(RoomModels, TheFirstStatusWithABoostSetsTheGunLevel) {
  AddStatus(6);
  EXPECT_EQ(seat->CalculateGunLevel(), 1);
  EXPECT_EQ(seat->CalculateGunCostOff(), 1);
  AddStatus(10, 2);
  // Status 9 has the lower id but was added later, so the boost of 10 still decides: 1 + 2 = 3.
  AddStatus(9, 1, 0);
  EXPECT_EQ(seat->CalculateGunLevel(), 3);
  EXPECT_EQ(seat->CalculateGunCostOff(), 2);
  seat->m_bHaveViolentGun = true;
  EXPECT_EQ(seat->CalculateGunLevel(), 4);
  // Overwrites the status that was added first, and its boost now decides. The sum falls below 1
  // and is raised to 1.
  AddStatus(6, -5);
  EXPECT_EQ(seat->CalculateGunLevel(), 1);
}

TEST_F(RoomModels, PausedStatusesWakeWhenTheSeatCanAffordThem) {
  AddStatus(6);
  AddStatus(9, 1);
  seat->SetGold(0);
  EXPECT_EQ(seat->JudgeLeaveGame(true), FIRE_BROKE);
  room->serverUdpInfo.iClientKickLimit = 10;
  // One short of the 210 that wakes the statuses: the limit of 10 plus a shot at bet 100 and gun
  // level 2.
  seat->SetGold(209);
  seat->CheckSleepStatus();
  EXPECT_FALSE(seat->bUsingViolent());
  // Status 6 is running again before the sleepers wake, so only 9 is announced as appearing, with
  // the 40 steps that it had left.
  AddStatus(6);
  seat->SetGold(210);
  seat->CheckSleepStatus();
  EXPECT_THAT(socket->announced, ElementsAre("removeGunStatus 2 6", "removeGunStatus 2 9", "appearGunStatus 2 9 40"));

  Global::yinhMoney = 500;
  seat->SetGold(0);
  EXPECT_EQ(seat->JudgeLeaveGame(true), FIRE_BROKE_WITH_BANK_MONEY);
  // With money in the bank the statuses are dropped altogether, the sleeping ones included.
  EXPECT_TRUE(seat->m_dicLogicGunStatus.empty() && seat->m_dicLogicSleepGunStatus.empty());
}

TEST_F(RoomModels, MoneyIsJudgedByTheKindOfRoom) {
  struct Case {
    int roomType, money, bet, bullets, verdict;
  };
  // The rows stand on both sides of each limit. At gun level 3 a shot at bet 100 takes 300, so 300
  // passes and 299 doesn't. A bullet that is still out turns the verdict on a broke seat into 1.
  constexpr Case kCases[] = {
      {5, 300, 100, 0, 0},   {5, 299, 100, 0, 2},       {5, 10, 100, 0, 2},     {5, 9, 100, 1, 1},
      {5, 9, 100, 0, 5},     {5, 45'000, 15'000, 0, 3}, {5, 29, 1, 0, 0},       {5, 30, 1, 0, 4},
      {9, 300, 100, 0, 0},   {9, 300, 10, 0, 8},        {9, 0, 15'000, 0, 3},   {9, 150, 100, 0, 2},
      {9, 149, 100, 0, 12},  {9, 49, 100, 1, 1},        {9, 49, 100, 0, 9},     {9, 0, 100, 0, 5},
      {8, 5000, 100, 0, 15}, {15, 300, 100, 0, 0},      {15, 6000, 2000, 0, 3}, {15, 60, 10, 0, 4},
      {15, 59, 10, 0, 0},    {15, 15, 100, 0, 2},       {15, 14, 100, 0, 12},   {15, 4, 100, 1, 1},
      {15, 4, 100, 0, 5},
  };
  ZQ_ConfGameData data;
  // Times gun level 3 this gives the 150 of the match rows, where 149 gets another verdict.
  data.m_matchConfAttribute->m_iMatchChangeBetMin = 50;
  ZQ_MatchProfiles::ParseConf(data);
  // Likewise 3 times 5 is the 15 that parts the last rows of room type 15.
  Global::m_allBet[0] = 5;
  table->m_iCurMatchStatus = 1;
  seat->m_iMatchLeftShotNum = 1;
  seat->m_iPetMinBet = 50;
  seat->m_iPetMaxBet = 1000;
  // The boost of 2 makes the gun level 3, on which the limits in the table rest.
  AddStatus(10, 2);
  for (const Case& given : kCases) {
    EnterRoom(given.roomType);
    // Gold and energy get the same amount, and both bets the same value, so that one table serves
    // rooms of either currency.
    seat->SetGold(seat->m_iEnergy = given.money);
    seat->m_iCurBetValue = seat->m_iPetBet = given.bet;
    seat->m_iCurExistsShot = given.bullets;
    // The pointer difference is the index of the row, which names the failing case.
    EXPECT_EQ(seat->JudgeLeaveGame(false), given.verdict) << "case " << &given - kCases;
  }
  // The seat of the last row, just refused with 5, may fire during the special scene.
  table->m_iSpecialSceneStatus = 2;
  EXPECT_EQ(seat->JudgeLeaveGame(true), FIRE_ALLOWED);
  EnterRoom(ROOM_MATCH);
  seat->m_iMatchLeftShotNum = 0;
  seat->m_iMatchCurPoint = 120;
  EXPECT_EQ(seat->JudgeLeaveGame(false), FIRE_MATCH_FINISHED);
  // Judging with `false` has left the status in place.
  EXPECT_TRUE(seat->bUsingViolent());
}

TEST_F(RoomModels, TheLadderSkipsRetiredBetsAndWraps) {
  EXPECT_THAT(seat->GetBetList(false), ElementsAre(1000, 100, 10));
  // The retired 50 is passed over on the way down from 99.
  EXPECT_EQ(seat->GetFitBet(99), 10);
  // Below every bet the answer is the lowest of the whole list, even though the room starts at 10.
  EXPECT_EQ(seat->GetFitBet(0), 1);
  EXPECT_EQ(seat->GetNextMultiplyPower(10), 100u);
  // From the top the ladder wraps to the lowest bet, and the step back from 10 wraps to 1000.
  EXPECT_EQ(seat->GetNextMultiplyPower(1000), 10u);
  EXPECT_EQ(seat->GetBeforeMultiplyPower(100), 10u);
  EXPECT_EQ(seat->GetBeforeMultiplyPower(10), 1000u);
  seat->SetGold(99);
  EXPECT_EQ(seat->GetCurAvailableMaxPower(), 10u);

  EnterRoom(ROOM_CHUJI, 20'000);
  // The room now allows 15,000, but the seat still wraps at 1000 until it has gun 1420.
  EXPECT_EQ(seat->GetNextMultiplyPower(1000), 10u);
  seat->AddGun(1420, 1);
  EXPECT_EQ(seat->GetNextMultiplyPower(1000), 15'000u);

  // Below the first step the index is -1. `GetPetBetByIndex` takes such an index and clamps it, as
  // it does 255 at the other end.
  EXPECT_EQ(seat->GetNextPetBetIndex(Global::m_allBet.front(), false), -1);
  EXPECT_EQ(seat->GetPetBetByIndex(-1), Global::m_allBet.front());
  EXPECT_EQ(seat->GetPetBetByIndex(255), Global::m_allBet.back());
  ZQ_GlobalInfoProfiles::m_listAllBets.clear();
  EXPECT_EQ(seat->GetCurAvailableMaxPower(), 0u);
}

TEST_F(RoomModels, ABetIsCappedByTheRoomAndAskedForOnce) {
  seat->ChangeBetReq(5000);
  // Ignored, because the first request still waits for its answer: the last one sent asks for
  // 1000, the capped 5000.
  seat->ChangeBetReq(10);
  EXPECT_EQ(LastSent<ChangeBetReq>().cBetValue, 1000u);
  seat->m_bAlreadyChangeBetReq = false;
  seat->m_iCurBetValue = 1000;
  // Capped to the bet that the seat has already, so nothing is sent and the waiting flag stays
  // down.
  seat->ChangeBetReq(5000);
  EXPECT_FALSE(seat->m_bAlreadyChangeBetReq);

  EnterRoom(ROOM_MACHINE);
  table->m_iSpecialSceneStatus = 1;
  // Swallowed because of the special scene; the 132 below belongs to the second call.
  seat->ChangeBetReq(Global::m_allBet[3]);
  table->m_iSpecialSceneStatus = 0;
  seat->ChangeBetReq(Global::m_allBet[3]);
  EXPECT_THAT(socket->types, ElementsAre(96, 132));
  // Seat 2 is in the upper half of the second byte, and the 3 after it is the step on the ladder,
  // not the bet.
  EXPECT_THAT(socket->last, ElementsAre(132, 0x20, 3, 0, 0, 0, 0, 0));
}

TEST_F(RoomModels, TheNextBetIsUnlockedWithGemsUpToALimit) {
  seat->m_iNextBetValue = 2000;
  seat->m_iNextBetRedGemValue = 5;
  // Five gems are needed and the seat has none, so nothing goes out.
  seat->BuyUnlockBet();
  EXPECT_THAT(socket->types, IsEmpty());
  seat->AddGem(5);
  seat->m_iCurMaxBetValue_Sever = Global::m_maxBetValueCanBuy;
  seat->BuyUnlockBet();
  // One below the limit, the purchase is open again; the call after the next one must not repeat
  // the request.
  --seat->m_iCurMaxBetValue_Sever;
  seat->BuyUnlockBet();
  seat->BuyUnlockBet();
  EXPECT_THAT(socket->types, ElementsAre(96, 44));
}

TEST_F(RoomModels, PropRequestsCarryTheSeat) {
  seat->UsePropReq(364, 9);
  // Prop 364 is 0x16c, lowest byte first. This message has no room for the 9, which the one for
  // 310 carries in its last four bytes.
  EXPECT_THAT(socket->last, ElementsAre(99, 2, 0, 0, 0x6c, 1, 0, 0));
  seat->UsePropReq(310, 9);
  EXPECT_THAT(socket->last, ElementsAre(24, 0x20, 0x36, 1, 0, 0, 0, 0, 9, 0, 0, 0));
  EXPECT_EQ(seat->m_iLockFlag, 1);
  seat->SyncProp({1, 2, 3, 4, 5, 6, 7});
  // The record holds five ids, so the last two of the seven are left out.
  EXPECT_THAT(LastSent<SyncPropReq>().iPropID, ElementsAre(1, 2, 3, 4, 5));
  seat->SyncRedisWeaponLevel();
  EXPECT_THAT(socket->last, ElementsAre(252, 62, 2, 3, 0));
}

TEST_F(RoomModels, ABrokeSeatIsSentToItsBankBeforeTheServerHearsOfIt) {
  seat->SetGold(0);
  seat->SetYinhMoney(10);
  EXPECT_EQ(seat->CheckBroke(), FIRE_BROKE);
  // With money in the bank only the client's own listeners hear of it. The lone 17 below shows
  // that this call sent nothing to the server.
  EXPECT_THAT(socket->announced, ElementsAre("goYinh"));
  seat->SetYinhMoney(0);
  seat->CheckBroke();
  EXPECT_THAT(socket->types, ElementsAre(17));
}

TEST_F(RoomModels, ShotIdsWrapAndOnlyThreeGunsAreMarked) {
  Global::g_iShotIDBeginNum = 1000;
  EXPECT_EQ(seat->GetShotMainID(), 1000);
  // The last id is 64,999, after which the count returns to the configured beginning.
  seat->m_iNowShotMainID = 64'998;
  EXPECT_EQ(seat->GetShotMainID(), 64'999);
  EXPECT_EQ(seat->GetShotMainID(), 1000);
  // Of these numbers only 2 is a gun that can be marked. Clearing its mark afterwards keeps the
  // count of 1 and the time of the request.
  for (const int gun : {-1, 2, 3}) seat->SetAlreadyShotReq(true, gun);
  seat->SetAlreadyShotReq(false, 2);
  EXPECT_EQ(seat->iTotalShotNum, 1);
  EXPECT_EQ(seat->GetShotReqTime(2), RoomNowMs());
  EXPECT_FALSE(seat->GetAlreadyShotReq(3));
}

TEST_F(RoomModels, FuryNeedsMoneyAVipLevelAndGemsOrACard) {
  ZQ_SkillProfiles::m_dicActiveSkillAttri[107] =
      std::make_shared<ActiveSkillAttribute>(ActiveSkillAttribute{.m_lisPrice = {20}});
  // One short of ten shots at bet 100. The checks run in the order of their codes, money, VIP
  // level, then gems, and each step below removes the first obstacle.
  seat->SetGold(999);
  EXPECT_EQ(seat->JudgeUseSkill(106, false, tip), 1);
  EXPECT_EQ(tip, "亲,您的金币不足发射10发子弹,请勿使用技能");
  seat->SetGold(1000);
  EXPECT_EQ(seat->JudgeUseSkill(106, false, tip), 2);
  seat->m_iVipLev = 8;
  EXPECT_EQ(seat->JudgeUseSkill(106, false, tip), 3);
  seat->AddGem(20);
  EXPECT_EQ(seat->JudgeUseSkill(106, false, tip), 0);
  // Leaves 19 gems, one too few, so the next success is owed to prop 318.
  seat->ReduceGem(1);
  seat->AddProp(318, 1, 0, 0);
  EXPECT_EQ(seat->JudgeUseSkill(107, false, tip), 0);
  EXPECT_EQ(seat->JudgeUseSkill(107, true, tip), 2);
  EXPECT_EQ(tip, "免费次数已用完");
}

TEST_F(RoomModels, InAPowerRoomASkillNeedsTenShotsAtItsOwnBet) {
  EnterRoom(ROOM_PARTY);
  seat->m_iPetBet = 3 * seat->m_iCurBetValue;
  // At a pet bet of 300, nine shots are 2700, which would be plenty at the seat's other bet of
  // 100. Code 2 means that the money suffices and the VIP level is the next obstacle.
  for (const auto& [shots, code] : {std::pair{9, 1}, {10, 2}}) {
    seat->m_iEnergy = shots * seat->m_iPetBet;
    EXPECT_EQ(seat->JudgeUseSkill(106, false, tip), code) << tip;
  }
}

TEST_F(RoomModels, PropsWaitForTheTollGateAndEndBeforeItsWave) {
  struct Case {
    int prop, ageMs;
    std::string tip;
  };
  // The tollgate lasts 60 seconds: prop 309 works from 3000 ms up to and including 60,000, prop
  // 368 from 5000, and 409 at once.
  const Case kCases[] = {{309, 2999, "请稍等片刻再使用冰冻"},
                         {309, 3000, ""},
                         {309, 60'000, ""},
                         {309, 60'001, "鱼潮临近，无法使用冰冻"},
                         {409, 0, ""},
                         {368, 4999, "请稍等片刻再使用核弹"},
                         {368, 5000, ""},
                         {364, 0, "亲，鱼儿们已经挤不下啦，请稍后使用葫芦"}};
  EXPECT_EQ(seat->JudgeUseProp(368, tip), 4);
  seat->m_iVipLev = 3;
  // The VIP level now suffices, but the seat doesn't have the prop yet.
  EXPECT_EQ(seat->JudgeUseProp(368, tip), 1);
  EXPECT_EQ(tip, "VIP3开启核弹功能！") << "a refusal without a tip leaves the text";
  for (const Case& given : kCases) {
    seat->AddProp(given.prop, 1, 0, 0);
    SetTollGateAge(given.ageMs);
    tip.clear();
    EXPECT_EQ(seat->JudgeUseProp(given.prop, tip), given.tip.empty() ? 0 : 2);
    EXPECT_EQ(tip, given.tip);
  }
  seat->m_iCurBetValue = 0;
  EXPECT_EQ(seat->JudgeUseProp(310, tip), 2);

  seat->AddProp(606, 1, 0, 0);
  // One below the 300 that the bullet needs.
  seat->m_iCurMaxBetValue_Sever = 299;
  EXPECT_EQ(seat->JudgeUseSupportBullet(606, tip), 1);
  EXPECT_EQ(tip, "解锁300倍炮后就可以使用了");
}

TEST_F(RoomModels, TheLeaveQuestionMentionsReliefOnlyBeforeSittingDown) {
  ZQ_OperationProfiles::m_lisReliefTimes = {30, 30, 30, 30};
  seat->SetGold(0);
  // No relief is left for today, so the text speaks of tomorrow. Each step below changes one
  // condition, and sitting down outweighs them all.
  EXPECT_THAT(seat->GetLeaveGameTip(), testing::StartsWith("明天还有"));
  seat->m_iCanReliefCount = 2;
  EXPECT_THAT(seat->GetLeaveGameTip(), testing::StartsWith("您还有免费"));
  Global::SetReliefTimestamp(seat->m_iUserID);
  EXPECT_THAT(seat->GetLeaveGameTip(), testing::StartsWith("马上就有"));
  seat->m_bAlreadySitedown = true;
  EXPECT_EQ(seat->GetLeaveGameTip(), "确定离开游戏了吗？");
}

TEST_F(RoomModels, APowerRoomLendsOneGunHoweverOftenItSaysSo) {
  for (int notice = 0; notice < 3; ++notice) seat->ChangeEnergyGun();
  const int lent = seat->m_equipmentWeapons.at(0).sPropID;
  // The lent gun is worn but never put into the pack, not even when a repeated notice replaces it
  // with itself.
  EXPECT_EQ(std::ranges::count(seat->m_packWeapons, lent, &UserWeapon::sPropID), 0);
}

TEST_F(RoomModels, AFriendInAPowerRoomIsSeenWithTheGunThatHePutsOn) {
  ZQ_GamePlayerNode other;
  other.m_iUserID = 77;
  other.m_equipmentWeapons = {{.iUWID = 8, .sPropID = 1302}};
  other.ChangeEnergyGun();
  other.changeGunSuccess(8, 9, 1301);
  EXPECT_EQ(other.m_equipmentWeapons.at(0).sPropID, 1301);
}

TEST_F(RoomModels, LeavingHandsBackTheGoldButNotTheRoomsGunOrLoan) {
  seat->AddNewerGun();
  seat->m_iCurMaxBetValue_Sever = 500;
  seat->m_iEquipGunSeatPropId = 616;
  seat->m_bUdpLoginSuccess = true;
  EnterRoom(ROOM_FREE_MATCH);
  Global::g_bIsRendMoney = true;
  room_exit::HandBack();
  // Under the loan flag this room gives back one gold less than the 5000 and neither of the gun
  // ids. The ordinary room after it returns everything.
  EXPECT_EQ(std::tuple(Global::g_iMoney, Global::g_iEquipGunBaseId, Global::g_iEquipGunSeatPropId),
            std::tuple(4999, 0, 0));
  EnterRoom(ROOM_CHUJI);
  room_exit::HandBack();
  EXPECT_EQ(
      std::tuple(Global::g_iMoney, Global::g_iEquipGunBaseId, Global::g_iEquipGunSeatPropId, Global::g_iCurMaxBetValue),
      std::tuple(5000, 1000, 616, 500u));
  room_exit::CloseAllSockets();
  EXPECT_TRUE(socket->closed);

  // 1000 times 100,000 times 30 is 3,000,000,000, more than a signed 32-bit number holds, so the
  // audit has to add up in 64 bits.
  seat->m_addMoneyFishDeadLog[1][1000][100'000] = 30;
  room_exit::LogMoneyAudit(*seat);
  EXPECT_TRUE(Logged("iDeadFishGold:3000000000"));
}

TEST_F(RoomModels, TheGlobalStateReadsTheOwnSeat) {
  // A positive answer starts a pause: 0.2 seconds later the change is refused, and another 0.4
  // seconds later allowed.
  EXPECT_TRUE(Global::bCanChangeBet());
  Clock::Advance(0.2);
  EXPECT_FALSE(Global::bCanChangeBet());
  Clock::Advance(0.4);
  EXPECT_TRUE(Global::bCanChangeBet());

  // A builder that makes nothing is enough, since the test needs only the scene to be current.
  Scene::SetBuilder([](const std::string&) {});
  Scene::Load(kFlatRoomScene);
  RunFrames(2);
  seat->m_iCurMaxBetValue_Sever = 600;
  Global::SetGunFunc(1420, false);
  EXPECT_EQ(seat->getMaxBet(), 600);
  Global::SetGunFunc(1420, true);
  EXPECT_EQ(seat->getMaxBet(), 1000) << "twice the bet, down to the ladder";
}

TEST_F(RoomModels, APooledRecordForgetsItsLastUse) {
  NetGeneralInfo net{.iGunID = 7, .lisFishMainId = {1}, .lisFishSubId = {2}, .lisFishType = {3}, .iTargetPos = 2};
  net.Rest();
  EXPECT_TRUE(net.lisFishMainId.empty() && net.lisFishSubId.empty() && net.lisFishType.empty());
  // The lists, target and level return to their defaults, but the gun id stays, so whoever reuses
  // the record must set it.
  EXPECT_EQ(std::tuple(net.iTargetPos, net.iShotLevel, net.iGunID), std::tuple(-1, 1, 7));
  ShotGeneralInfo shot{.iShowShot = 1, .iLockedMainId = 9};
  shot.Rest();
  EXPECT_EQ(std::tuple(shot.iVirtualPos, shot.iLockedMainId, shot.iShowShot), std::tuple(-1, 0, 1));
}

}  // namespace
