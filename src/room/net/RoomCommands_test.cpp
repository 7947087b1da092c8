/*
 * Plays the server to the room's commands and checks what they do to players, table, outgoing
 * messages and alerts. The first fixture wires two commands to one witness through a dispatch
 * center: records sent under the room's key reach the commands, and the witness collects what they
 * send and announce. These commands get no ticks until a test gives them some, so time limits can
 * be counted exactly. Records for the main session take a separate way in. The second fixture
 * hands replies straight to ZQ_GameMainCommand and reads the lobby player afterwards.
 */
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/rules/Guns.h"
#include "data/tables/TbFishBaseConfig.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/InsideMsgUtil.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/SingleDispatcher.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/FishRecords.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/session/GDUtil.h"
#include "room/net/RoomHandling.h"
#include "room/net/ZQ_GameLogicCommand.h"
#include "room/net/ZQ_GameLogicMediator.h"
#include "room/net/ZQ_GameMainCommand.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"
#include "testing/InLobby.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using namespace room_net;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

// Seats count from 0, and several records pack them into the high four bits of a byte: kOwn << 4 |
// 1 is 0x21, seat 2 with a 1 in the low bits.
constexpr int kOwn = 2;
constexpr int kOther = 0;
constexpr int kGold = 5000;
constexpr int kAwardFish = 28;

// Both ends of a socket: it keeps what is sent, and the inside messages as "name item item".
class Witness : public Object, public IGameLogicMediator, public IVirtualServer {
 public:
  std::vector<std::pair<int, Bytes>> sent;
  std::vector<std::string> heard;

  void RegisterQueueData(std::shared_ptr<Inbox>) override {}
  void HandleNetMsg(int type, const Bytes& message, int) override { sent.emplace_back(type, message); }
  void HandleNetMsg(int, const Bytes&, int, const std::string&) override {}
  // An integer or a list is written out after the name, so 0, 2 and 3600 under appearGunStatus
  // become "appearGunStatus 0 2 3600". Content of another kind leaves the bare name.
  void HandleInsideMsg(const std::string& name, const Value& content) override {
    std::string line = name;
    if (content.GetKind() == Value::Kind::Integer) line += " " + content.ToString();
    if (content.GetKind() == Value::Kind::List) {
      for (const Value& item : content.Items()) line += " " + item.ToString();
    }
    heard.push_back(line);
  }
};

// The commands with the game's tables and a table of two, but without a room's scene. Only `Tick` makes them tick.
class RoomCommands : public BeforeLobby {
 protected:
  RoomCommands() {
    GDUtil::init<ZQ_GamePlayerNode, ZQ_GameTableItem, Room>(false);
    room = GDUtil::GameGlobalParam();
    table = GDUtil::GameTableItem();
    own = GDUtil::GamePlayerNode();
    Global::m_serverRoomType = room->m_iRoomType = ROOM_CHUJI;
    room->SetFishChildInfo("10.0.0.1", 9002, "", 0);
    // The fish key is read after SetFishChildInfo, and the center below is built with it. Receive
    // sends under the same key; with a different one the commands would hear nothing.
    room->m_strKey = room->m_strFishChildKey;

    const auto center = GameObject::Create("center")->Add<SimpleMsgDispatchCenter>();
    center->Init({.m_dispatcherKey = room->m_strKey});
    center->AddCommand(CommandList{tollGate, guns});
    center->AddMediator(witness);
    center->StartWith(std::make_shared<SingleDispatcher>(witness), true);
    // Receive still gets through to the commands after this.
    center->Stop();

    own->m_iTableNumExtra = kOwn;
    own->m_iUserID = user.account.id;
    own->SetRealGold(kGold);
    table->m_ArrSPlayers[kOwn] = GDUtil::SharedMyPlay();
    // The second player is seated by the command itself, through a notice like the server's, so
    // `other` can be looked up only afterwards. User ID 77 matters again in the test about
    // leavers.
    Receive(19, PlayerExtraInfoNoticeDef{.cPos = kOther, .iGoldNumLow = kGold, .iUserID = 77, .iSecondMoney = 50});
    other = table->PlayerAt(kOther);
  }

  // Joins the records back to back into one message, such as a hit followed by its fish and their
  // drops.
  template <class... Parts>
  void Receive(int type, const Parts&... parts) {
    InsideMsgUtil::SendNetMsg(type, XConvert::ToByte(parts...), room->m_strKey);
  }
  // Goes past the dispatch center, straight to the session command.
  template <class... Parts>
  void ReceiveOnMain(int type, const Parts&... parts) {
    const Bytes message = XConvert::ToByte(parts...);
    session->HandleNetMsg(type, message, message.size(), room->m_strKey);
  }
  // Shoots as the own player, by inside message and not by a record from the server. Level 2
  // doubles the price: a bet of 10 costs 20.
  void Fire(uint16_t id, uint32_t bet, uint16_t freeMark = 1) {
    guns->HandleInsideMsg("advanceMyselfShot", UdpNewShotReqDef{.cPosAndShotPos = kOwn << 4 | 1,
                                                                .cShotLevel = 2,
                                                                .usShotID = id,
                                                                .usBetValue = bet,
                                                                .usClientFreeShot = freeMark});
  }
  // One round stands for 50 ms, so 20 rounds make a second.
  void Tick(int count = 1) {
    while (count-- > 0) {
      tollGate->UpdateFiftyMs();
      guns->UpdateFiftyMs();
    }
  }
  // Packs the seat into the top two bits and the status from bit 23 up, with the details below.
  // Seat 2 with status 6 is 2 << 30 | 6 << 23. A seat above 3 would lose its upper bits, and a
  // status above 127 would run into the seat.
  void GiveStatus(int seat, uint32_t status, uint8_t duration, uint32_t more = 0) {
    Receive(34, GunStatusAppearNoticeDef{.cContinuedTime = duration,
                                         .iExtraData = uint32_t(seat) << 30 | status << 23 | more});
  }
  // Empties the list while handing it over, so each call tells only what was heard since the one
  // before.
  std::vector<std::string> Heard() { return std::exchange(witness->heard, {}); }
  template <class Record>
  Record LastSent(int type) {
    // With nothing sent, size() - 1 wraps to a huge index and `at` throws, which ends the test
    // before back() is reached. A wrong type is only noted as a failure, and the bytes are decoded
    // all the same.
    EXPECT_EQ(witness->sent.at(witness->sent.size() - 1).first, type);
    return XConvert::ToObject<Record>(witness->sent.back().second);
  }

  // These are initialized before the constructor's body runs, which already hands the witness and
  // both commands to the center.
  const std::shared_ptr<Witness> witness = std::make_shared<Witness>();
  const std::shared_ptr<ZQ_GameUdpTollGateCommand> tollGate = std::make_shared<ZQ_GameUdpTollGateCommand>();
  const std::shared_ptr<ZQ_GameUdpGunCommand> guns = std::make_shared<ZQ_GameUdpGunCommand>();
  const std::shared_ptr<ZQ_GameLogicCommand> session = ZQ_GameLogicCommand::GetInstance();
  Ref<Room> room;
  Ref<ZQ_GameTableItem> table;
  Ref<ZQ_GamePlayerNode> own;
  Ref<ZQ_GamePlayerNode> other;
};

// Tables count from 1 in the room and from 0 in the message, hence 25 and 24. The refusal is
// announced at once but leaves the wait running: the alert comes on the 300th tick after the
// login, 15 seconds at 50 ms each, and no second login goes out meanwhile.
TEST_F(RoomCommands, FishLoginLeavesOnTheTwentiethTickAndARefusalEndsInItsTimeOut) {
  own->m_iTableNum = 25;
  own->m_activeTime = 0;
  tollGate->HandleInsideMsg("socketLinkSuccess", {});
  Tick(19);
  EXPECT_THAT(witness->sent, IsEmpty());
  Tick();
  EXPECT_EQ(LastSent<UdpLoginReqDef>(1).iTableID, 24);

  Receive(2, UdpLoginResDef{.cResutAndTGID = 0x14, .cFishNumDataLen = 12 << 6});
  EXPECT_THAT(Heard(), ElementsAre("errorMsg"));
  EXPECT_FALSE(own->m_bUdpLoginSuccess);
  EXPECT_EQ(own->m_activeTime, 0);
  Tick(299);
  EXPECT_EQ(AlertText(), "");
  Tick();
  EXPECT_EQ(AlertText(), "登录失败！");
  EXPECT_THAT(witness->sent, SizeIs(1));
}

TEST_F(RoomCommands, FiveHeartbeatsInARowThatDenyTheLockEndTheRoom) {
  GiveStatus(kOwn, Room::GUNBASE_LOCKFISH_STATUS, 20);
  // Four denials, one confirmation and four more denials stay below the limit, because the 1
  // starts the count again. The next heartbeat leaves cLockStatus at 0 and is the fifth denial in
  // a row. Its frame number is still taken over.
  for (const uint8_t locked : {0, 0, 0, 0, 1, 0, 0, 0, 0}) Receive(3, UdpHeartBeatNoticeDef{.cLockStatus = locked});
  EXPECT_EQ(AlertText(), "");
  Receive(3, UdpHeartBeatNoticeDef{.iFrameInServer = 200});
  EXPECT_EQ(AlertText(), "炮台状态异常！");
  EXPECT_EQ(table->m_iServerFrameIndex, 200);
  LastSent<CurrentPlayerLevel>(42);
}

TEST_F(RoomCommands, AnOwnShotIsPaidAtOnceAndRefundedOnlyOnce) {
  // Level 2 doubles the first two bets to 20 and 200, and the free mark 2 makes the third shot
  // cost nothing: 220 in all.
  Fire(7, 10);
  Fire(8, 100);
  Fire(9, 100, 2);
  EXPECT_EQ(own->getMoney(), kGold - 220);
  EXPECT_EQ(table->m_lastBaseShot.iPos, kOwn);

  // Shot 7 is confirmed by its echo, while 8 and 9 fail. With all three answered no request is
  // open, and only shot 7 still exists. Shot 8 gives back its 200 once; the repeated notice adds
  // nothing, so 5000 - 20 remains.
  Receive(110, UdpNewShotReqDef{.cPosAndShotPos = kOwn << 4 | 1, .cShotLevel = 2, .usShotID = 7, .usBetValue = 10});
  for (const uint16_t id : {8, 9}) Receive(4, UdpShotFailNoticeDef{.cPos = kOwn, .cFailType = 3, .cShotID = id});
  EXPECT_EQ(own->m_iShotReqConfirCount, 0);
  EXPECT_EQ(own->m_iCurExistsShot, 1);
  EXPECT_EQ(std::exchange(own->m_dicShotMoneyHistroy[8], 0), 200) << "the UI mediator takes it, for the counter";
  Receive(4, UdpShotFailNoticeDef{.cPos = kOwn, .cFailType = 3, .cShotID = 8});
  EXPECT_EQ(own->getMoney(), kGold - 20);

  // Fail type 2 brings the server's balance in two 32-bit halves, which replaces the local one: 1
  // in the high half and 5 in the low half make 4294967301. The correction is also reported as an
  // error.
  Receive(4, UdpShotFailNoticeDef{.cPos = kOwn, .cFailType = 2, .iRealMoneyHigh = 1, .iRealMoneyLow = 5});
  EXPECT_EQ(own->getMoney(), 0x1'0000'0005);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("type:2  4294967301")));
}

// The balance reads 0 although the fixture gave 5000 gold, so getMoney doesn't read the gold in
// this room type. A refund for the shot that was never charged would show up here as a gain.
TEST_F(RoomCommands, AShotOfTheSecretRealmCostsNothingAndGivesNothingBack) {
  room->m_iRoomType = ROOM_PARTY;
  table->m_iSpecialSceneStatus = 1;
  Fire(7, 10);
  Receive(4, UdpShotFailNoticeDef{.cPos = kOwn, .cFailType = 3, .cShotID = 7});
  EXPECT_EQ(own->getMoney(), 0);
}

TEST_F(RoomCommands, AnotherSeatPaysForItsEchoes) {
  Receive(110, UdpNewShotReqDef{.cPosAndShotPos = 1, .cSpecialType = 6, .cShotLevel = 1, .usBetValue = 10});
  EXPECT_EQ(table->m_lastBaseShot.iShotType, 0);
  // The echo before cost 1 * 10. This result costs level 2 times 3 penetrations times 10, which is
  // 60, so both come to 70. Special type 6 is passed on only from here, as shot type 7.
  Receive(5, UdpShotResDef{.cVirtualPos = 1, .cSpecialType = 6, .cShotLevel = 2, .cPenetrateNum = 3, .usBetValue = 10});
  EXPECT_EQ(table->m_lastBaseShot.iShotType, 7);
  EXPECT_EQ(other->getMoney(), kGold - 70);

  // Seat 1 is empty, seat 9 lies outside the table, and 0x03 is seat 0 with a 3 in the low bits,
  // where the accepted shots have a 1. A rejected shot sets the seat to -1, so the earlier shot
  // isn't left standing, and it costs nothing.
  for (const uint8_t seatAndGun : {0x11, 0x91, 0x03}) {
    Receive(110, UdpNewShotReqDef{.cPosAndShotPos = seatAndGun, .cShotLevel = 1, .usBetValue = 10});
    EXPECT_EQ(table->m_lastBaseShot.iPos, -1);
  }
  EXPECT_EQ(other->getMoney(), kGold - 70);
}

TEST_F(RoomCommands, AHitListsItsFishWithTheirDropsAndPaysTheShooter) {
  const int untaxed = TbFishBaseConfig::Instance->GetFishGoldNumWithoutTax(kAwardFish);
  const int taxed = TbFishBaseConfig::Instance->GetFishGoldNum(kAwardFish);
  // Without a tax on this fish, the two payments below couldn't be told apart.
  ASSERT_LT(taxed, untaxed);
  const std::vector<UdpShotDeadFishInfoDef> fish{{kAwardFish, 0, 1, 7}, {kAwardFish, 2, 2, 8}, {kAwardFish, 0, 3, 9}};
  const std::vector<UdpDeadFishExtraInfoDef> drops{
      {.sPropID1 = 1, .sPropID2 = 65'000, .cPropOneNum = 4, .cPropTwoNum = 1}, {.sExtraGoldNum = 5}};

  // Two drop records serve three fish: the first fish gets one and the third the other. ID 65'000
  // isn't kept and reads 0. Another seat is paid at once and without tax, and the 5 extra gold is
  // multiplied by the bet too. Prop 1 is points, so its 4 raise the fixture's 50 to 54.
  Receive(6, UdpShotNetReqDef{.cFishNum = 3, .cPos = kOther, .usBetValue = 10}, fish, drops);
  const auto& dead = table->m_lisLastDeadFishInfo;
  ASSERT_THAT(dead, SizeIs(3));
  EXPECT_EQ(std::tuple(dead[0].iPropOneNum, dead[0].iPropTwoId, dead[1].iSubID, dead[2].iExtraGoldNum),
            std::tuple(4, 0, 2, 5));
  EXPECT_EQ(other->getMoney(), kGold + (3 * untaxed + 5) * 10);
  EXPECT_EQ(other->m_iIntegral(), 54);

  Receive(6,
          UdpShotNetReqDef{
              .cFishNum = 3, .cPos = kOwn, .cPhoneAwardFishNumAdd = 3, .usBetValue = 10, .uiPhoneAwardPoolAdd = 90},
          fish, drops);
  // The own win is taxed and waits in a queue, and the points from the drop aren't added at this
  // stage.
  EXPECT_THAT(own->m_queShotAddMoney, ElementsAre((3 * taxed + 5) * 10));
  EXPECT_EQ(own->m_iIntegral(), 0);
  EXPECT_EQ(own->m_iCurAwardPoolGoldNum, 90);
  EXPECT_THAT(Heard(), ElementsAre("awardFish"));
}

TEST_F(RoomCommands, ABadHitNeverLeavesTheFishOfTheOneBefore) {
  const UdpShotDeadFishInfoDef fish{.sFishType = kAwardFish, .iFishMainID = 7};
  const auto hit = [&](uint8_t seat, uint8_t count) {
    return XConvert::ToByte(UdpShotNetReqDef{.cFishNum = count, .cPos = seat, .usBetValue = 1}, fish);
  };
  // In turn: twenty zero bytes, a seat beyond the table's four, a count of 255 with a single fish
  // behind it, and the empty seat 1. The count is cut to the fish that are there, and a fish dies
  // even if its shooter is gone.
  const std::pair<Bytes, int> cases[] = {
      {Bytes(20), 0}, {hit(4, 1), 0}, {hit(kOther, 255), 1}, {hit(1, 1), 1},  // the last shooter has left
  };
  for (const auto& [message, deaths] : cases) {
    // A good hit goes before each bad one, so a list that wasn't cleared would show a fish where
    // none is due.
    Receive(6, hit(kOther, 1));
    Receive(6, message);
    EXPECT_THAT(table->m_lisLastDeadFishInfo, SizeIs(deaths));
  }
  EXPECT_THAT(TakeErrors(), SizeIs(2));
}

TEST_F(RoomCommands, MatchesCountShotsPointsAndMissionFish) {
  room->m_bIsFreeMatchRoom = true;
  own->m_iDisplayPos = 3;
  Receive(78, UdpFreeMatchSignUpDef{.cPos = kOwn});
  Receive(11, MissionStart{.cPos = kOwn, .sKillType = {1, kAwardFish}, .cKillNum = {5, 1}});
  Fire(1, 10);
  const UdpShotDeadFishInfoDef fish{.sFishType = kAwardFish};
  // Two kAwardFish die, but the mission's second slot wants only one, so its count stops at 1. The
  // message carries 40 points, 9 shots and display place 3. The shot fired before came off the
  // match's allowance, not off the gold.
  Receive(6,
          UdpShotNetReqDef{.cFishNum = 2, .cPos = kOwn, .usBetValue = 1, .usCurMatchShotNum = 9, .usCurMatchPoint = 40},
          fish, fish);
  EXPECT_THAT(Heard(), ElementsAre("freeMatchShot 40 9 3"));
  EXPECT_EQ(own->m_iFreeMatchLeftShotNum, 1499);
  EXPECT_EQ(own->m_iFreeMatchCurPoint, 40);
  EXPECT_THAT(own->m_iCurMatchTaskFishNum, ElementsAre(0, 1, 0, 0));
  EXPECT_EQ(own->getMoney(), kGold);
}

TEST_F(RoomCommands, SeatsSitDownOnceAndThenChangePlaces) {
  const int lowest = ZQ_RoomProfiles::GetMinGunBet(ROOM_CHUJI);
  own->m_iCurMaxBetValue(100 * lowest);
  own->SetRealGold(0);
  Receive(106, UseEquipmentNotice{.cPos = kOther, .usEquipmentNum = 2}, UserWeapon{.sPropID = 1001},
          UserWeapon{.sPropID = 1000});
  // Sitting down asks for a first bet. Without gold it falls to the room's lowest, though the
  // player's limit is a hundred times that.
  Receive(98, SelectSeatReq{.cPos = kOwn, .cSelectSeat = 1});
  EXPECT_EQ(LastSent<ChangeBetReq>(96).cBetValue, lowest);
  // The player already sits, so this is a move: the message names seat 2, the former place 1 and
  // the cost 5. Place 100 doesn't exist and changes nothing.
  Receive(98, SelectSeatReq{.cPos = kOwn, .cSelectSeat = 3, .cCostMoney = 5});
  Receive(98, SelectSeatReq{.cPos = kOwn, .cSelectSeat = 100});
  guns->HandleInsideMsg("escapeNoticeMsg", kOther);
  EXPECT_THAT(Heard(),
              testing::IsSupersetOf({"addAircraft 0", "addAircraft 2", "changeSeat 2 1 5", "removeAircraft 0"}));
  EXPECT_THAT(table->m_arrPlayerSIndex, ElementsAre(kOther, -1, -1, kOwn));
  EXPECT_EQ(other->m_equipmentWeapons.front().sPropID, 1001);
}

TEST_F(RoomCommands, ALateNoticeOfALeaversSeatBringsNobodyBack) {
  constexpr int kLeaver = 77, kNext = 78;
  EventUtils::Dispatch(EventTypes::S2C_PlayerLeave{.PlayerPos = kOther});
  table->m_ArrSPlayers[kOther] = nullptr;
  // The same user ID that the fixture seated here and that has just left, so the notice is taken
  // as late. ID 78 on the same seat is somebody new and is let in.
  Receive(19, PlayerExtraInfoNoticeDef{.cPos = kOther, .iUserID = kLeaver});
  EXPECT_FALSE(table->PlayerAt(kOther));
  Receive(19, PlayerExtraInfoNoticeDef{.cPos = kOther, .iUserID = kNext});
  EXPECT_TRUE(table->PlayerAt(kOther));
}

TEST_F(RoomCommands, TheDefaultBetSurvivesAFortune) {
  own->m_iCurMaxBetValue(1000);
  // 2^40 has only zeros in its lower 32 bits, so a balance cut to that width would count as no
  // gold. With a last argument of 1 the first bet is chosen, with 0 the second, and the player's
  // limit of 1000 caps a choice of 5000.
  own->SetRealGold(int64_t{1} << 40);
  EXPECT_EQ(guns->GetDefaultGunBet(500, 10, 1), 500);
  EXPECT_EQ(guns->GetDefaultGunBet(500, 10, 0), 10);
  EXPECT_EQ(guns->GetDefaultGunBet(5000, 2000, 1), 1000);
}

TEST_F(RoomCommands, NoGunDoublesTheStartingBetOfAPowerRoom) {
  constexpr int kHighest = 3500;
  Global::m_serverRoomType = room->m_iRoomType = ROOM_PARTY;
  // The limit of 7000 would allow twice the pet's highest bet, and the money is plentiful, yet the
  // request stays at 3500. It carries an index, which GetPetBetByIndex turns back into a bet.
  own->m_iCurMaxBetValue(2 * kHighest);
  own->m_iPetMaxBet = kHighest;
  own->SetMagicMoney(100'000'000);
  Receive(98, SelectSeatReq{.cPos = kOwn, .cSelectSeat = 1});
  EXPECT_EQ(own->GetPetBetByIndex(LastSent<ChangePetBetReqDef>(132).cChangeBet), kHighest);

  // Both flags are reset so that the next seat message counts as sitting down again and sends a
  // new request. Otherwise the last one sent would still be the first, with its 3500.
  own->m_bAlreadySitedown = own->m_bAlreadyChangeBetReq = false;
  own->SetMagicMoney(10'000);
  Global::m_iFitBet = kHighest;  // which the player's gold would pay
  Receive(98, SelectSeatReq{.cPos = kOwn, .cSelectSeat = 1});
  EXPECT_LT(own->GetPetBetByIndex(LastSent<ChangePetBetReqDef>(132).cChangeBet), kHighest);
}

TEST_F(RoomCommands, AHighestBetBelowTheRoomsLowestEndsTheVisit) {
  own->m_iShotReqConfirCount = 2;
  // The two shots still unconfirmed come off the server's 100. In 0x83 the high bit says that
  // there is a new task, and the low bits give step 3.
  Receive(22, MyselfExtraRes{.usFireSpeed = 210, .uiMatchLeftShotNum = 100, .cNewTaskStep = 0x83});
  EXPECT_EQ(own->m_iMatchLeftShotNum, 98) << "the server hasn't had the last shots yet";
  EXPECT_EQ(std::tuple(room->m_iFireSpeed, own->m_bNewTask, own->m_iNewTaskStep), std::tuple(210, true, 3));
  EXPECT_THAT(AlertText(), HasSubstr("倍炮才可进入\n请选择其他房间"));
}

TEST_F(RoomCommands, GunStatusesReplaceEachOtherAndRunOut) {
  // The high bit of the duration turns seconds into minutes: 0x83 is 3 minutes, or 3 * 60 * 20 =
  // 3600 ticks, while 1 gives 20 ticks and 9 gives 180. The 5 << 10 arrives as a blood change of
  // -5.
  GiveStatus(kOther, 2, 0x83, 5 << 10 | 0x280 | 30);
  const LogicGunStatus status = other->m_dicLogicGunStatus.at(2);
  EXPECT_EQ(std::tuple(status.iContinueBloodChange, status.iGunLevelMuch, status.bAbleShot, status.bAbleCard),
            std::tuple(-5, 2, true, false));
  other->m_dicLogicSleepGunStatus[4] = status;
  GiveStatus(kOther, 16, 1);
  EXPECT_TRUE(other->m_dicLogicSleepGunStatus.empty()) << "an older clone that is paused must not come back into it";
  GiveStatus(kOwn, 6, 9);
  // Seat 1 is empty, so this leaves no message. Of the two disappearances that follow, the second
  // finds nothing to remove and stays silent as well. The removal that the server asked for ends
  // in 1, unlike that of a replaced or expired status.
  GiveStatus(1, 6, 9);
  for (int twice = 0; twice < 2; ++twice) Receive(33, GunStatusDisappearNoticeDef{.cPos = kOwn, .cRemoveGunStatus = 6});
  own->m_dicLogicSleepGunStatus[9] = status;
  Receive(33, GunStatusDisappearNoticeDef{.cPos = kOwn, .cRemoveGunStatus = 9});
  EXPECT_TRUE(own->m_dicLogicSleepGunStatus.empty()) << "it would wake again";
  Tick(19);
  EXPECT_THAT(Heard(), ElementsAre("appearGunStatus 0 2 3600", "removeGunStatus 0 2", "appearGunStatus 0 16 20",
                                   "appearGunStatus 2 6 180", "removeGunStatus 2 6 1"));
  Tick();
  EXPECT_THAT(Heard(), ElementsAre("removeGunStatus 0 16"));
}

TEST_F(RoomCommands, PropsAndSkillsAreChargedOnlyWhenGranted) {
  own->m_iIntegral(1000);
  // The first purchase costs 100 points and brings 5 props, and the refused one changes nothing.
  // One use and one skill are then charged, so 5 - 1 - 1 = 3 are left. The use with 0x00 belongs
  // to seat 0 and is ignored.
  Receive(100, BuyPropReq{.cPos = kOwn, .usBuyPropNum = 5, .usBuyPropID = 318, .usCostMoney = 100});
  Receive(100, BuyPropReq{.cErrorType = 1, .cPos = kOwn, .usBuyPropNum = 5, .usBuyPropID = 318, .usCostMoney = 100});
  for (const uint8_t seatAndResult : {0x20, 0x21, 0x00})
    Receive(24, UsePropReq{.cPosResult = seatAndResult, .iPropID = 318});
  for (const uint8_t used : {0x10, 0x20})
    Receive(38, UseSkillNoticeDef{.cMsgInfo = used, .cPos = kOwn, .SkillId = 106, .usCostPropID = 318});
  EXPECT_EQ(own->GetPropNum(318), 3);

  // Cost prop 1 means points: the skill's price comes off the 900 left after the purchase. The
  // count of prop 318 drops to 0 with it.
  Receive(38, UseSkillNoticeDef{.cMsgInfo = 0x10, .cPos = kOwn, .SkillId = 106, .usCostPropID = 1});
  EXPECT_EQ(own->m_iIntegral(), 900 - ZQ_SkillProfiles::GetActiveSkillAttri(106)->m_lisPrice.at(0));
  EXPECT_EQ(own->GetPropNum(318), 0);
}

TEST_F(RoomCommands, AnotherSeatsAwardsReachItsGold) {
  // Gains are measured from kGold. Prop ID 0 is gold, so the 500, 70 and 6 count, while asset type
  // 2 doesn't. Relief tells a new balance: 8000 - 5000 = 3000. The award bet is a percentage:
  // 2'000'000'000 * 150 / 100 = 3'000'000'000, more than a signed 32-bit number holds. Five cases
  // share type 252, so the type alone can't choose the record. The last text breaks off early and
  // pays nothing.
  const std::tuple<int, Bytes, int64_t> cases[] = {
      {42, XConvert::ToByte(CurrentPlayerLevel{.iPlayerLevel = 2, .sPresentPropNum = {500}}), 500},
      {45, XConvert::ToByte(NextUnlockBetRes{.uiCurBetAwardGold = 30}), 30},
      {45, XConvert::ToByte(NextUnlockBetRes{.cResult = 1, .uiCurBetAwardGold = 30}), 0},
      {70, XConvert::ToByte(ReliefRes{.cReliefType = 2, .iNowMoney = 8000}), 3000},
      {252, XConvert::ToByte(MermaidGameEndBroadcast{.uiPrice = 2'000'000'000, .usAwardBet = 150}), 3'000'000'000},
      {252, XConvert::ToByte(MermaidGameResultNotice{.uiPrice = 100}), -100},
      {252, XConvert::ToByte(NewerTaskCompResDef{.iTaskAwardPropIDs = {0, 9}, .iTaskAwardPropNums = {70}}), 70},
      {252,
       XConvert::ToByte(SyncRedisRes{.cStringResponse = R"({"asset":[{"type":1,"id":0,"num":6},{"type":2,"num":9}]})"}),
       6},
      {252, XConvert::ToByte(SyncRedisRes{.cStringResponse = R"({"asset":[{"type":1,"id":0,"num":6})"}), 0},
  };
  for (const auto& [type, message, gain] : cases) {
    other->SetRealGold(kGold);
    Receive(type, message);
    EXPECT_EQ(other->getMoney() - kGold, gain) << "type " << type;
  }
  EXPECT_EQ(own->getMoney(), kGold);
}

TEST_F(RoomCommands, WhatWasRefusedCanBeAskedForAgain) {
  // Both flags stand for a request under way. They have to fall on a refusal too, or the player
  // would seem to wait for an answer that has already come.
  own->m_bAlreadySendReliefReq = own->m_bAlreadyChangeBetReq = true;
  Receive(70, ReliefRes{.cPos = kOwn, .cReliefType = ReliefRes::kNotEntitled});
  EXPECT_FALSE(own->m_bAlreadySendReliefReq);
  Receive(132, ChangePetBetReqDef{.cPosAndErr = kOwn << 4 | 1});
  EXPECT_FALSE(own->m_bAlreadyChangeBetReq);
}

TEST_F(RoomCommands, EnergyOfANewcomerLeavesTheOtherSeatsAlone) {
  Global::m_serverRoomType = room->m_iRoomType = ROOM_PARTY;
  // Each notice lists the energy of four seats, but for another newcomer only that seat's entry is
  // taken: seat 0 gets 10, and the own seat doesn't get its 30. Seat 200 doesn't exist and changes
  // nothing. When the own player is the newcomer, the other seat's entry is taken too, even with
  // bets of 255.
  for (const uint8_t seat : {kOther, 200})
    Receive(131, PetEnergyInfoNoticeDef{.cNewPos = seat, .iPetMoneyLow = {10, 20, 30, 40}});
  EXPECT_EQ(std::pair(other->m_iEnergy, own->m_iEnergy), std::pair(10L, 0L));
  Receive(131, PetEnergyInfoNoticeDef{
                   .cNewPos = kOwn, .cPetCurBet = {255, 255, 255, 255}, .iPetMoneyLow = {11, 21, 31, 41}});
  EXPECT_EQ(std::pair(other->m_iEnergy, own->m_iEnergy), std::pair(11L, 31L));
}

TEST_F(RoomCommands, WhoeverEntersAPowerRoomAtTheSameMomentIsSeenWithItsGun) {
  Global::m_serverRoomType = room->m_iRoomType = ROOM_PARTY;
  for (const uint8_t newcomer : {kOwn, kOther}) {
    // Gun 1000 is told just before the energy notice, yet the seat has to end up with the power
    // room's gun.
    Receive(106, UseEquipmentNotice{.cPos = kOther, .usEquipmentNum = 1}, UserWeapon{.sPropID = 1000});
    Receive(131, PetEnergyInfoNoticeDef{.cNewPos = newcomer});
  }
  EXPECT_EQ(other->m_equipmentWeapons.front().sPropID, rules::kPowerRoomGun);
}

TEST_F(RoomCommands, TheSessionGivesUpUnansweredAndKeepsAliveOnceAdmitted) {
  // One update per simulated second: 17 updates would be less than a second of ticks, so the limit
  // has to follow the clock.
  const auto runFor = [&](int seconds) {
    for (; seconds > 0; --seconds) {
      RunSeconds(1);
      session->UpdateFiftyMs();
    }
  };
  for (const bool admitted : {false, true}) {
    witness->sent.clear();
    session->HandleInsideMsg("socketLinkSuccess", {});
    if (admitted) session->HandleInsideMsg("loginAuthencationSuccess", {});
    runFor(14);
    // The 1 is the login. Once admitted, three more messages keep the connection alive within 14
    // seconds, but without an answer the alert still comes by the 17th.
    EXPECT_THAT(witness->sent, SizeIs(admitted ? 1 + 3 : 1));
    EXPECT_EQ(AlertText(), "");
    runFor(3);
    EXPECT_EQ(AlertText(), "服务器连接失败，请重试") << admitted;
    ZQ_AlertPanel::GetInstance()->Hide();
  }
}

TEST_F(RoomCommands, ALeaverBeforeTheFishSocketIsNoError) {
  // The leaver's notice can come on the main session before the fish socket has a key to pass it
  // on under.
  room->m_strFishChildKey.clear();
  session->HandleInsideMsg("escapeNoticeMsg", kOther);
  EXPECT_THAT(Heard(), IsEmpty());
}

TEST_F(RoomCommands, AnAccountRefreshAnnouncesItsGains) {
  const UserWeapon equipped{.sPropID = 1000, .cPropUsed = 1};
  ReceiveOnMain(79, FishMainInfoResDef{.cChildTypeMsg = 12}, UserWeaponRes{1}, UserWeapon{.sPropID = 1001});
  EXPECT_THAT(own->m_equipmentWeapons, SizeIs(1));

  const AskAccountInfoRes account{.cPos = kOwn,
                                  .cVipType = 1,
                                  .uiMoneyLow = kGold + 600,
                                  .uiRedGem = 20,
                                  .uiServerTotalInfullNum = 650,
                                  .iEquipmentNum = 3};
  // The account is 600 gold and 20 gems ahead, and these gains are announced while the balance
  // itself stays at kGold. A total of 650 counts as 6, in whole hundreds.
  ReceiveOnMain(79, FishMainInfoResDef{.cChildTypeMsg = 8}, account, equipped, UserWeapon{}, UserWeapon{});
  EXPECT_THAT(Heard(), ElementsAre("getAccountRes 600 20 1 2 0 2 false true"));
  EXPECT_EQ(std::tuple(own->getMoney(), own->m_iInfullCount, own->m_iCanReliefCount), std::tuple(kGold, 6, 2));

  // Three weapons are promised but none follow, so the message is reported as an error and the
  // weapons held before are kept.
  ReceiveOnMain(79, FishMainInfoResDef{.cChildTypeMsg = 8}, account);
  EXPECT_THAT(TakeErrors(), SizeIs(1));
  EXPECT_THAT(own->m_equipmentWeapons, SizeIs(1));
}

TEST_F(RoomCommands, EveryWaitForAFastMatchSeatHasItsFullTime) {
  const auto mediator = ZQ_GameLogicMediator::GetInstance();
  // A single tick without waiting starts the count again; otherwise the second wait would run out
  // on its first tick. The alert comes on the 101st tick in a row, just past 5 seconds.
  for (const auto& [waiting, ticks] : {std::pair{true, 100}, {false, 1}, {true, 100}}) {
    table->m_bIsInFastMatchReadyStatus = waiting;
    for (int tick = 0; tick < ticks; ++tick) mediator->UpdateFiftyMs();
  }
  EXPECT_EQ(AlertText(), "");
  mediator->UpdateFiftyMs();
  EXPECT_EQ(AlertText(), "无法连接服务器,请稍后再试");
}

class RoomWebReplies : public InLobby {
 protected:
  void Reply(int type, const Bytes& reply) { command.HandleNetMsg(type, reply, reply.size(), ""); }

  ZQ_GameMainCommand command;
};

TEST_F(RoomWebReplies, ForgingUsesUpTheCrystalsWhetherItSucceedsOrNot) {
  int announced = 0;
  ZQ_GameMainCommand::OnGameNetMsgRes.Add([&](int, const Bytes&) { ++announced; });
  Player().RefreshProp(351, 10, 0, 0);
  Reply(ZQ_LbMsgType::FORGE_GUN_INFO,
        XConvert::ToByte(ForgeGunInfoResDef{.iNextWeaponLevel = 2000, .iNeedMaterial1 = 3}));
  // Two of the three results take 3 crystals each, which leaves 10 - 6 = 4, and one grants the 8
  // essences. The success moves the gun to the 2000 told before and the next level to 3000. The
  // info reply and the three results are each announced, four in all.
  for (const int result : {1, 2, 0}) {
    Reply(ZQ_LbMsgType::FORGE_GUN,
          XConvert::ToByte(ForgeGunResDef{.iResult = result, .iNextWeaponLevel = 3000, .iSucNeedEssence = 8}));
  }
  EXPECT_EQ(std::pair(Player().GetPropNum(351), Player().GetPropNum(354)), std::pair(4, 8));
  EXPECT_EQ(std::pair(Player().m_iGunBetValue, Player().m_iNextWeaponLevel), std::pair(2000, 3000));
  EXPECT_EQ(announced, 4);
}

TEST_F(RoomWebReplies, AnUpgradeGrantsThePropsThatHaveACount) {
  // Prop 351 has no count beside it and gets nothing. The broken text in the middle grants nothing
  // and doesn't stop the next reply, so prop 350 ends at 2 + 5 = 7.
  for (const std::string json : {R"({"resType":300,"propIds":[350,351],"propNums":[2]})", R"({"resType":)",
                                 R"({"resType":300,"propIds":[350],"propNums":[5]})"}) {
    Reply(ZQ_LbMsgType::HANDLE_WEAPON, XConvert::ToByte(HandleMsgJsonRes{0, static_cast<int>(json.size()), json}));
  }
  EXPECT_EQ(std::pair(Player().GetPropNum(350), Player().GetPropNum(351)), std::pair(7, 0));
}

TEST_F(RoomWebReplies, OnlyADuplicateSubmissionIsSilent) {
  // Code 105 is the one kept from the player; code 3 shows the server's text as it came.
  command.HandleCommonError(54, 105, "again");
  EXPECT_EQ(AlertText(), "");
  command.HandleCommonError(54, 3, "材料不足");
  EXPECT_EQ(AlertText(), "材料不足");
}

}  // namespace
