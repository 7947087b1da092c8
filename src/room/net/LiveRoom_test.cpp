/*
 * Tests the room's receivers in a running scene, partly with messages made by hand and partly
 * through the local server. The fixture sends bytes under the fish socket's key, and the tests let
 * time pass and then look at the schedule, the fish, alerts, props or pending requests. The last
 * test floods the receivers with noise. Since results often need some frames to arrive, many
 * checks go through RunUntil or follow RunSeconds.
 */
#include <random>

#include "app/CenterServerManage.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "localserver/pages/Credentials.h"
#include "localserver/pages/Web.h"
#include "login/panels/ZQ_AntiGamingAddictionPanel.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/HitRecords.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/net/RoomHandling.h"
#include "room/net/ZQ_GameLogicCommand.h"
#include "room/net/ZQ_GameMainCommand.h"
#include "room/schedule/ZQ_FishTollGate.h"
#include "testing/InRoom.h"
#include "trade/forge/ForgeResults.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using namespace room_net;
using testing::ElementsAre;
using testing::IsEmpty;

// The room's receivers in their scene, against the local server.
class LiveRoom : public InRoom {
 protected:
  static void FromFishSocket(const Bytes& message) {
    // The first byte of a message is its type, so a record sent this way has to begin with it.
    InsideMsgUtil::SendNetMsg(message.at(0), message, Params().m_strFishChildKey);
  }
  template <class... Parts>
  static void FromFishSocket(const Parts&... parts) {
    FromFishSocket(XConvert::ToByte(parts...));
  }
  static ZQ_FishTollGate& Schedule() { return *ZQ_FishTollGate::m_instance(); }
  static ZQ_FishContain& Fish() { return *ZQ_FishContain::m_instance; }
  localserver::Player& PlayerOnServer() { return *server.FindRoom(ROOM_CHUJI)->FindPlayer(user.account.id); }

  // Tollgate 2 at frame 200, with the fish 900007 of type 4 on track 3.
  static Bytes LoginReply(uint8_t accepted, int claimedLength) {
    // The acceptance is the lowest bit of the second byte, which is 9 when accepted and 8 when
    // not. The claimed length sits above six lower bits, so 28 gives 28 * 64 + 1 = 1793. The
    // fish's ID is shifted by one bit and its track by fifteen.
    return XConvert::ToByte(UdpLoginResDef{2, static_cast<uint8_t>(2 << 2 | accepted),
                                           static_cast<uint16_t>(claimedLength << 6 | 1), 0x0202, 200},
                            UdpFishInTollGateDef{900'007 << 1, 0, 3 << 15 | 190, 4});
  }
};

TEST_F(LiveRoom, AFirstVisitReportsItsMilestonesInOrder) {
  const std::vector<int>& records = server.Get<localserver::ReportedRecords>().byUser[user.account.id];
  // Fires again at each poll, because a single shot need not earn the gold that brings record 840.
  const auto fireUntilGoldIsReported = [&] {
    ZQ_GunContain::m_Instance->AttackDirectly({0, ZQ_GunContain::kGunHeight, 0});
    return std::ranges::count(records, 840) > 0;
  };
  EXPECT_TRUE(RunUntil(fireUntilGoldIsReported, 60));
  std::vector<int> reported = records;
  // Records below 720 are left out, so the test doesn't depend on what was reported before.
  std::erase_if(reported, [](int id) { return id < 720; });
  // This is the order of reporting, not of the numbers: 780 comes after 810.
  EXPECT_THAT(reported, ElementsAre(720, 790, 800, 810, 780, 820, 830, 840));
}

TEST_F(LiveRoom, ABlastThatComesLateDoesNotPayWhoHasItsKillersSeatByThen) {
  constexpr int kEel = 27, kStrategist = 168, kPlainFish = 5;
  for (const int performer : {kStrategist, kEel}) {
    // The victim is either in the shoal or made up, as the payment must not hinge on finding it
    // there.
    for (const bool victimIsHere : {false, true}) {
      SCOPED_TRACE(fmt::format("{} {}", performer, victimIsHere));
      // The names differ in each of the four cases, so every case has new players.
      localserver::Player& killer = SeatCompanion(fmt::format("bob{}{}", performer, victimIsHere));
      const uint8_t seat = killer.seat;
      const Ref<IFishEntity> boss = Spawn(performer);
      const uint32_t mainId = boss->GetFishEntityData().MainID;
      const FishEntityData victim =
          victimIsHere ? Spawn(kPlainFish)->GetFishEntityData() : FishEntityData(kPlainFish, 0, 1, 0);
      Kill(boss, killer);
      killer.Leave();
      RunSeconds(0.2);
      localserver::Player& next = SeatCompanion(fmt::format("eve{}{}", performer, victimIsHere));
      // Unless the newcomer gets the same seat, the test would prove nothing.
      ASSERT_EQ(next.seat, seat);
      // The result names the seat, which now belongs to the newcomer, and the dead boss's main ID,
      // through which the real killer can still be found.
      Receive(Udp::UDP_ZQ_PERFORM_BOMB_REQ,
              UdpShotNetReqDef{.cFishNum = 1, .cPos = seat, .usBetValue = 100, .uiNumbFishMainID = mainId},
              UdpShotDeadFishInfoDef{.sFishType = kPlainFish,
                                     .cFishSubID = static_cast<uint8_t>(victim.SubID),
                                     .iFishMainID = static_cast<uint32_t>(victim.MainID)});
      // Leaves time for the performance to end, so that a late payment would show too.
      RunSeconds(20);
      ExpectAgreement(next);
      next.Leave();
      RunSeconds(1);
    }
  }
}

TEST_F(LiveRoom, OnlyAnAcceptedLoginMovesTheScheduleAndBringsItsFish) {
  const int frame = Schedule().GetNowTollGateFrameIndex();
  Table().m_iServerFrameIndex = frame + 10;
  // Emptied first, so that a fish in the list could only come from the logins below.
  Table().m_lisEnterFishCreateInfo.clear();
  FromFishSocket(LoginReply(0, 28));
  EXPECT_EQ(Schedule().GetNowTollGateFrameIndex(), frame);
  // This login is accepted, but it claims 27 where the good one claims 28, and must bring no fish.
  FromFishSocket(LoginReply(1, 27));
  EXPECT_THAT(Table().m_lisEnterFishCreateInfo, IsEmpty());

  FromFishSocket(LoginReply(1, 28));
  EXPECT_EQ(std::pair(Schedule().GetNowTollGateID(), Schedule().GetNowTollGateFrameIndex()), std::pair(2, 200));
  // The start lies 200 frames in the past, at 50 ms a frame.
  EXPECT_EQ(RoomNowMs() - Table().m_iTollGateStartTime, 10'000);
  ASSERT_TRUE(RunUntil([] { return bool(Fish().GetFish(900'007, 0)); }, 2));

  const Ref<IFishEntity> fish = Fish().GetFish(900'007, 0);
  RunSeconds(0.5);
  // Kills the fish by the ID from the login, which shows that it takes part in the game like any
  // other.
  FromFishSocket(UdpShotNetReqDef{.cMsgType = 6, .cFishNum = 1, .usBetValue = 10},
                 UdpShotDeadFishInfoDef{4, 0, 0, 900'007});
  EXPECT_TRUE(RunUntil([&] { return fish->Status() == DEAD_FISH_STATUS; }, 1));
}

TEST_F(LiveRoom, ItCatchesUpOnlyWhenMoreThanTwentyStepsBehind) {
  const int frame = Schedule().GetNowTollGateFrameIndex();
  // At 20 frames ahead the schedule stays where it is, and at 21 it jumps by all 21. Both cases
  // can count from the same frame because the first one moves nothing.
  for (const auto& [ahead, skipped] : {std::pair{20, 0}, {21, 21}}) {
    FromFishSocket(UdpHeartBeatNoticeDef{3, static_cast<uint16_t>(frame + ahead)});
    EXPECT_EQ(Schedule().GetNowTollGateFrameIndex(), frame + skipped);
  }
}

TEST_F(LiveRoom, TheFishLeaveBeforeTheNextTollGateStarts) {
  // Waits for some fish first, or the empty shoal below would mean nothing.
  ASSERT_TRUE(RunUntil([] { return Fish().m_lisFishs.size() > 3; }, 20));
  // The lowest bit tells the two notices apart: 12 only clears the fish and leaves tollgate 1 in
  // place, while 13 starts tollgate 3 at frame 0.
  FromFishSocket(UdpTollGateNoticeDef{8, 3 << 2, 0x0303});
  EXPECT_TRUE(RunUntil([] { return Fish().m_lisFishs.empty(); }, 15));
  EXPECT_EQ(Schedule().GetNowTollGateID(), 1);
  FromFishSocket(UdpTollGateNoticeDef{8, 3 << 2 | 1, 0x0303});
  EXPECT_EQ(std::pair(Schedule().GetNowTollGateID(), Schedule().GetNowTollGateFrameIndex()), std::pair(3, 0));
  EXPECT_TRUE(RunUntil([] { return !Fish().m_lisFishs.empty(); }));
}

TEST_F(LiveRoom, ASecondSeatingReplacesTheFishSocketAndKeepsItsMediators) {
  // Held to see that the old center is gone after the second seating; the reference then turns
  // empty.
  const Ref<SimpleMsgDispatchCenter> first = ZQ_GameLogicCommand::GetInstance()->childSimpleMsgCenter;
  InsideMsgUtil::SendInsideMsg("userSitDownSuccess", Me().m_iTableNumExtra, Params().m_strKey);
  const uint32_t ticks = Me().m_iTotalFrame;
  RunSeconds(0.5);
  EXPECT_FALSE(first);
  // Half a second makes 10 frames of 50 ms. If the second seating had doubled the ticking, there
  // would be about 20.
  EXPECT_NEAR(Me().m_iTotalFrame - ticks, 10, 1);
  EXPECT_TRUE(ZQ_FishTollGate::m_instance());
}

TEST_F(LiveRoom, LosingOnlyTheFishSocketEndsInAnAlert) {
  PlayerOnServer().fishLink->Cut();
  EXPECT_TRUE(RunUntil([] { return AlertText() == "与服务器连接中断，请重新进入"; }, 2));
}

TEST_F(LiveRoom, AKickOutEndsInItsAlert) {
  PlayerOnServer().KickOut(localserver::KickReason::ByOperator);
  EXPECT_TRUE(RunUntil([] { return AlertText() == "您被管理员踢出!"; }, 2));
}

TEST_F(LiveRoom, ARealNameReachesTheWebServerClosesItsFormsAndEndsThePlayTimesCheck) {
  // Set to 1 so that the 0 at the end must come from the commit.
  ZQ_GlobalData::needFCM = 1;
  const Ref<GameObject> other = ZQ_UIMediator::Instance()->AntiGamingAddictionPanel()->gameObject;
  other->SetActive(true);
  ZQ_LbAccountCertificationPanel& form = *ZQ_LbAccountCertificationPanel::GetInstance();
  form.ShowPanel(false);
  form.name_input->SetValue("张三");
  form.id_input->SetValue("11010519491231002X");
  RunSeconds(0.5);
  form.OnClick(*form.btn_commit->gameObject);
  // The other form may be closed or destroyed altogether, and either will do.
  EXPECT_TRUE(RunUntil([&] { return !form.gameObject->ActiveSelf() && (!other || !other->ActiveSelf()); }, 2));
  EXPECT_TRUE(localserver::HasIdentity(user.account));
  EXPECT_EQ(ZQ_GlobalData::needFCM, 0);
}

TEST_F(LiveRoom, WhatIsCaughtWhileTheForgeIsOpenOutlastsTheForging) {
  constexpr int kBlueCrystal = ZQ_PropManage::m_sc_iBlueCrystal;
  ZQ_LbHttpMsgReq::SendForgeGunInfoReq();
  AwaitReplies();
  // The crystals arrive after the forge's data was asked for. The failed forging then costs 3 of
  // the 7 and leaves 4; a count from before the catch would not.
  Me().AddProp(kBlueCrystal, 7, 0, 0);
  GDUtil::KeptLobbyPlayer()->m_iNeedMaterial0 = 3;
  const Bytes failed = XConvert::ToByte(ForgeGunResDef{.iResult = kForgingFailed});
  std::make_shared<ZQ_GameMainCommand>()->HandleNetMsg(ZQ_LbMsgType::FORGE_GUN, failed, failed.size(), "");
  EXPECT_EQ(Me().GetPropNum(kBlueCrystal), 4);
}

TEST_F(LiveRoom, AWebRequestWithoutAReplyCanBeMadeAgain) {
  // Without its dispatcher the request gets no reply, so only the passing of time can end it.
  DispatcherUtil::DestorySocketDispatcher(CenterServerManage::m_urlWebUrl);
  ZQ_LbHttpMsgReq::SendForgeGunInfoReq();
  const auto isUnderWay = [] { return ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::FORGE_GUN_INFO); };
  EXPECT_TRUE(isUnderWay());
  RunSeconds(21);
  EXPECT_FALSE(isUnderWay());
}

// Mostly small bytes, which name seats, counts and fish that exist.
Bytes Noise(std::mt19937& chance) {
  // A quarter of the messages have 2 to 17 bytes and the rest 2 to 161. Two is the least because
  // the test writes the first two bytes.
  Bytes message(2 + chance() % (chance() % 4 == 0 ? 16 : 160));
  // Between one byte in 2 and one in 13 takes any value. The others are 0 to 4, with 0 the most
  // frequent.
  const int wildness = 2 + chance() % 12;
  for (uint8_t& byte : message) byte = chance() % wildness == 0 ? chance() : chance() % 2 * (chance() % 5);
  return message;
}

TEST_F(LiveRoom, NoMessageBreaksIt) {
  ZQ_AlertPanel::closeSocketFun = ZQ_AlertPanel::exitGameFun = {};
  // Remembers the latest message, so that an exception logged in a later frame can still be traced
  // to what came before it.
  std::string delivered;
  std::vector<std::string> failures;
  const Callback<void(Log::Level, const std::string&)> watch = [&](Log::Level level, const std::string& line) {
    if (level == Log::Level::Exception) failures.push_back(delivered + ": " + line);
  };
  Log::Written().Add(watch);
  Log::SetPrintLevel(Log::Level::Exception);
  const auto deliver = [&](int type, const Bytes& message, const std::string& key) {
    delivered = fmt::format("type {} ({})", type, message[1]);
    Guarded(delivered, [&] { InsideMsgUtil::SendNetMsg(type, message, key); });
  };

  // Without a seed the generator starts the same way each time, so a failure can be repeated.
  std::mt19937 chance;
  for (int round = 0; round < 25; ++round) {
    for (int type = 0; type < 256; ++type) {
      Bytes message = Noise(chance);
      message[0] = type;
      if (type == Udp::HEART_BEAT_NOTICE_MSG && message.size() > 3) message[3] = 0;  // catching up an hour takes long
      deliver(type, message, Params().m_strFishChildKey);
      // The same bytes also go to the main socket, but only for types up to this one.
      if (type <= ZQ_GameMsgType::RADIUS_FISH_MAIN_INFO_RES) deliver(type, message, Params().m_strKey);
      if (type <= ZQ_GameMsgType::GET_USER_ACHIEVEMENT_RES) {
        // Here the type is wrapped as a child type in a head of its own, followed by new noise.
        const FishMainInfoResDef head{.cChildTypeMsg = static_cast<uint8_t>(type)};
        deliver(ZQ_GameMsgType::RADIUS_FISH_MAIN_INFO_RES, XConvert::ToByte(head, Noise(chance)), Params().m_strKey);
      }
      message[0] = ZQ_GameMsgType::UDP_ZQ_UNION_MSG;
      // Union messages carry their own type in the second byte.
      message[1] = type;
      deliver(message[0], message, Params().m_strFishChildKey);
      // Frames run eight times a round, so that the effects of several messages pile up before the
      // scene handles them.
      if (type % 32 == 0) RunFrames();
    }
  }
  RunSeconds(2);
  const int frame = Schedule().GetNowTollGateFrameIndex();
  RunSeconds(0.2);
  // Surviving isn't enough; the schedule has to go on as well.
  EXPECT_GT(Schedule().GetNowTollGateFrameIndex(), frame);
  // The callback refers to locals of this test, so it must leave the log before they are gone.
  Log::Written().Remove(watch);
  TakeErrors();
  EXPECT_THAT(failures, IsEmpty());
}

}  // namespace
