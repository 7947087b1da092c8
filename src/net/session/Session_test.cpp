/*
 * Exercises the sessions against a local server, together with the models, the bulletin link, game
 * records and the play-time reminder. The Sessions fixture joins a real dispatch centre to a
 * command and a Listener. Tests either send requests through the socket or hand encoded messages
 * straight to a command with Hear, then compare the inside messages heard, in order. Time is
 * driven by frames and a settable clock, so the order of RunFrames, RunSeconds and Clock calls is
 * part of each test.
 */
#include "app/CenterServerManage.h"
#include "data/LoginParameters.h"
#include "data/ServerDay.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Hashes.h"
#include "engine/host/Preferences.h"
#include "engine/scene/Scene.h"
#include "localserver/pages/Web.h"
#include "localserver/room/session/RoomRules.h"
#include "net/DispatcherUtil.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/SingleDispatcher.h"
#include "net/records/CardSessionRecords.h"
#include "net/session/BaseGameLogic.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/BulletGameLogic.h"
#include "net/session/GDUtil.h"
#include "net/session/GameHeartBeat.h"
#include "net/session/GameRecord.h"
#include "net/session/KXBaseGameLogic.h"
#include "testing/ServerTest.h"
#include "testing/UiTest.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using Msg = FactoryMessage;

// Adds nothing but a distinct type, which shows whether models are created as, and compared by,
// the class the scene asked for.
struct OtherPlayer : FactoryPlayerNode {};
struct FourSeats : FactoryTableItem {
  FourSeats() : FactoryTableItem(4) {}
};

TEST(Gold, KeepsTheLeftFactorAndNeverTraps) {
  // Each pair is the result and the wanted {gold, factor}. The left Gold's factor wins, so factors
  // 2 and 7 give 2; a plain number on the left takes the factor of the Gold. Division cuts towards
  // zero, -7 / 2 being -3, and dividing by zero gives 0. The INT64 limits wrap round instead of
  // trapping.
  const std::pair<Gold, Gold> cases[] = {
      {Gold(10, 2) + Gold(1, 7), {11, 2}},
      {3 - Gold(10, 7), {-7, 7}},
      {Gold(-7, 1) / 2, {-3, 1}},
      {Gold(7, 1) / 0, {0, 1}},
      {100 / Gold(0, 4), {0, 4}},
      {Gold(INT64_MIN, 1) / -1, {INT64_MIN, 1}},
      {Gold(INT64_MAX, 1) + 1, {INT64_MIN, 1}},
  };
  for (const auto& [got, wanted] : cases) {
    EXPECT_EQ(std::pair(got.gold, got.clientBet), std::pair(wanted.gold, wanted.clientBet));
  }
  // The text is scaled by this global factor, so -5 reads as -500.
  ZQ_GlobalData::CLIENT_BET = 100;
  EXPECT_EQ(Gold(-5).ToString(), "-500");
  // Comparison looks at the gold alone: 5 with factor 2 equals 5 with factor 3.
  EXPECT_TRUE(Gold(5, 2) == Gold(5, 3) && Gold(5, 2) < 6 && 4 < Gold(5, 0));
}

using Models = EngineTest;

TEST_F(Models, AreKeptBySceneWhenAskedAndOfTheSameClass) {
  // Loads a scene with an empty builder; the frames let the change of scene finish before models
  // are asked for.
  const auto enter = [](const std::string& scene) {
    Scene::SetBuilder([](const std::string&) {});
    Scene::Load(scene);
    RunFrames();
  };
  EXPECT_FALSE(GDUtil::myPlay());
  enter("lobby");
  GDUtil::init(true);
  const auto table = GDUtil::tableItem();
  const auto player = GDUtil::myPlay();
  enter("room");
  // The room gets models of its own classes, and the lobby's must survive that.
  GDUtil::init<OtherPlayer, FourSeats>(false);
  enter("lobby");
  GDUtil::init(true);
  EXPECT_EQ(GDUtil::myPlay().Get(), player.Get());
  EXPECT_TRUE(GDUtil::getPlayerType().IsExactly(*player));

  // Still in the lobby, but with another player class: the player is replaced, which empties the
  // old reference, while the table's class is unchanged and so the table is kept.
  GDUtil::init<OtherPlayer>(true);
  EXPECT_TRUE(table && !player);
  // With false nothing is kept, so the table goes too although its class still fits.
  GDUtil::init<OtherPlayer>(false);
  EXPECT_FALSE(table);
  // One set of parameters for each of the two scenes, however often init ran.
  EXPECT_EQ(GDUtil::globalParamsAll().size(), 2);
}

TEST_F(Models, TheOwnSeatIsClientSeatOne) {
  GDUtil::init<FactoryPlayerNode, FourSeats>(false);
  GDUtil::myPlay()->m_iTableNumExtra = 3;
  // The client seat is (server - own + 1) modulo the number of seats. With the own seat 3 of 4,
  // server 0 gives -2, which wraps to 2, and server 3 gives 1.
  for (const auto& [server, client] : {std::pair(0, 2), {1, 3}, {2, 0}, {3, 1}}) {
    EXPECT_EQ(DealPlayerDataUtil::SChangeC(server), client);
    EXPECT_EQ(DealPlayerDataUtil::CChangeS(client), server);
  }
}

TEST_F(Models, VirtualPropsCantBeUsedUp) {
  FactoryPlayerNode player;
  // Two neighbouring ids on either side of the limit. Both gain 2 + 3 = 5 pieces and then use 5:
  // the first prop disappears, the second still counts 5. The refused -1 changes nothing, and the
  // last time stays that of the first addition.
  for (const int id : {90000, 90001}) {
    player.AddProp(id, 2, 1, 7);
    player.AddProp(id, 3, 0, 8);
    EXPECT_FALSE(player.AddProp(id, -1, 0, 0));
    EXPECT_EQ(player.GetPropIDInfo(id)->iLastTime, 7);
    player.UseProp(id, 5);
  }
  EXPECT_FALSE(player.GetPropIDInfo(90000));
  EXPECT_EQ(player.GetPropNum(90001), 5);
}

// Notes the inside messages as "name content content".
class Listener : public Object, public IGameLogicMediator {
 public:
  void HandleInsideMsg(const std::string& name, const Value& content) override {
    // Connection messages are left out so that the expected lists hold session messages alone.
    if (name.starts_with("socket")) return;
    std::string line = name;
    // A bulletin is a record and has to be recognised before the general cases, which print
    // contents with ToString.
    if (const auto* notice = content.Peek<BullNotice>()) {
      line += " " + notice->szBullContent.Get();
    } else if (content.GetKind() == Value::Kind::List) {
      for (const Value& item : content.Items()) line += " " + item.ToString();
    } else if (!content.IsNothing()) {
      // An empty text still adds the blank, so it is noted as the name with a space behind it,
      // unlike a message without content.
      line += " " + content.ToString();
    }
    heard.push_back(line);
  }

  std::vector<std::string> heard;
};

// Stands in for a server and keeps what it is sent as hex, two characters a byte, so byte 8 of a
// message starts at character 16.
class Recorder : public IVirtualServer {
 public:
  void HandleNetMsg(int type, const Bytes& message, int) override { sent.push_back(hex::Encode(AsText(message))); }
  void RegisterQueueData(std::shared_ptr<Inbox>) override {}

  std::vector<std::string> sent;
};

// A client in a room of four seats, linked to room 5 as user ann. The members below are
// initialised before the constructor's body runs, which relies on the room's port, the account and
// the command.
class Sessions : public ServerTest {
 protected:
  Sessions() {
    CenterServerManage::m_iRunType = CenterServerManage::kReleaseRun;
    CenterServerManage::SetServerUrl();
    // Creates the scene's parameters too, so it has to come before they are filled in.
    GDUtil::init<OtherPlayer, FourSeats>(false);
    FactoryGlobalParams& params = *GDUtil::globalParams();
    params.SetGameInfo(TestServer::kHost, room.port, "", 0);
    params.m_iUserId = ann.account.id;
    params.m_strUserToken = ann.token;
    key = params.m_strKey;

    const auto centre = GameObject::Create("net")->Add<SimpleMsgDispatchCenter>();
    centre->Init({.m_dispatcherKey = key, .m_strIp = params.m_strIP, .m_iPort = params.m_iPort});
    centre->AddCommand(logic);
    centre->AddMediator(listener);
    centre->StartAction(true, true);
  }
  // Dispatchers are registered globally and would otherwise be carried into the next test.
  ~Sessions() override { DispatcherUtil::DestroyAll(); }

  // Runs frames first so that waiting messages arrive, and empties the list, so a later call
  // returns just what came since.
  std::vector<std::string> Heard() {
    RunFrames();
    return std::exchange(listener->heard, {});
  }
  // Skips the socket: the parts are encoded one behind the other as a single message and given to
  // the command directly.
  std::vector<std::string> Hear(IGameLogicCommand& command, int type, const auto&... parts) {
    const Bytes message = XConvert::ToByte(parts...);
    command.HandleNetMsg(type, message, message.size(), key);
    return Heard();
  }
  void SitDown() {
    BaseSendMsg::SendAuthenReq(key);
    BaseSendMsg::SendSitDownReq(key);
  }

  localserver::Room& room = *server.FindRoom(5);
  TestServer::User ann = server.NewUser("ann");
  std::string key;
  std::shared_ptr<BaseGameLogic> logic = std::make_shared<BaseGameLogic>();
  std::shared_ptr<Listener> listener = std::make_shared<Listener>();
};

TEST_F(Sessions, AWholeVisit) {
  const localserver::RoomRules withoutLimitOnGold({.rooms = {5}, .currency = localserver::kEnergy});
  // Needs both 32-bit halves, so a lost or swapped half would show in the own gold below.
  ann.account.gold = 0x1'0000'0002;
  ann.account.props[5].count = 3;
  // Bob joins first and takes server seat 0, leaving seat 1 to ann. With the own player on server
  // seat 1, client and server seats have equal numbers.
  TestLink bob(room, server.NewUser("bob"));
  SitDown();
  EXPECT_THAT(Heard(), ElementsAre("loginAuthencationSuccess", "userSitDownSuccess 1", "playerAddCommand 0",
                                   "playerAddServerCommand 0", "playerAddCommand 1", "playerAddServerCommand 1"));
  const FactoryPlayerNode& own = *GDUtil::myPlay();
  EXPECT_EQ(own.m_iMoney.gold, 0x1'0000'0002);
  EXPECT_EQ(own.GetPropNum(5), 3);
  EXPECT_EQ(GDUtil::tableItem()->AtServerSeat(0).As<OtherPlayer>()->m_strNickName, "bob");

  BaseSendMsg::SendReadyReq(key);
  logic->sendTestMsg();
  RunFrames(2);
  EXPECT_EQ(own.m_iIfReady, 1);
  EXPECT_NEAR(own.m_iNetSpeed, 33, 1);

  bob.Close();
  // Leaving by escape notice announces the client seat and then the notice; the server-seat
  // removal message belongs to rosters.
  EXPECT_THAT(Heard(), ElementsAre("playerRemoveCommand 0", "escapeNoticeMsg 0"));
  EXPECT_FALSE(GDUtil::tableItem()->AtServerSeat(0));
  server.Announce("鱼来了");
  // A second login of the same account makes the server throw out the first link with type 13.
  server.LogIn(ann.account);
  EXPECT_THAT(Heard(),
              ElementsAre("bullMessage 鱼来了", "kickOutServrMsgCommand 您的帐号已在别处登录,请重新登陆大厅! 13"));
}

TEST_F(Sessions, FailuresBecomeTexts) {
  // Code 17 is the one that also names the room; the ids 9 and 2 come from the reply by way of the
  // table.
  EXPECT_THAT(Hear(*logic, Msg::AUTHEN_RES_MSG, AuthenResBaseDef{.cResult = 17, .iServerID = 2, .iCenterServerID = 9}),
              ElementsAre("loginAuthencationError 帐号卡在游戏中,请重新登录 17", "loginClipRoom 9 2",
                          "loginAuthencationErrorDetail 17"));
  EXPECT_THAT(Hear(*logic, Msg::SITDOWN_RES_MSG, SitDownResDef{.cResult = -1}),
              ElementsAre("userSitDownError 该机台已经有人在游戏!"));
  // Code 2 has no sit-down text, so the bare number is sent under the other name.
  EXPECT_THAT(Hear(*logic, Msg::SITDOWN_RES_MSG, SitDownResDef{.cResult = 2}),
              ElementsAre("userSitDownErrorNotExpect 2"));
  // Type 12 is heard twice, first with an empty text, then with the text of 13 and its own number.
  EXPECT_THAT(Hear(*logic, Msg::KICK_OUT_SERVER_MSG, KickOutServerDef{.cType = 12}),
              ElementsAre("kickOutServrMsgCommand ", HasSubstr("别处登录,请重新登陆大厅! 12")));
  EXPECT_THAT(Hear(*logic, Msg::CLIENT_GET_CSERVER_LIST_MSG, MiddleSeverNumResDef{}),
              ElementsAre("notCenterServerNum"));

  KXBaseGameLogic cards;
  EXPECT_THAT(Hear(cards, KXFactoryMessage::AUTHEN_RES_MSG, KXAuthenResDef{.cError = 12}),
              ElementsAre("loginAuthencationError 认证失败,错误编号:12！ 12", "loginAuthencationErrorDetail 12"));
  // A card game's kick-out brings its text along, so no table of texts is consulted.
  EXPECT_THAT(
      Hear(cards, KXFactoryMessage::COMMON_KICKOUT_MSG, KXCommonClientResDef{.iResult = -3, .strErrorMsg = "走"}),
      ElementsAre("kickOutServrMsgCommand 走 -3"));
}

TEST_F(Sessions, ARosterReplacesPlayersButRefreshesNone) {
  SitDown();
  Heard();
  // Sends a roster of one player on server seat 2. Ann is alone and sits on server seat 0, so this
  // is client seat 3.
  const auto roster = [&](int userId, uint32_t gold) {
    return Hear(*logic, Msg::PLAYER_INFO_NOTICE_MSG, PlayerInfoNoticeDef{.cPlayerNum = 1},
                PlayerInfoResExtraDef{.iUserID = userId, .iMoneyLow = gold, .cTableNumExtra = 2});
  };
  roster(7, 100);
  // The same user again: nothing is announced and the gold stays 100, not 200.
  EXPECT_THAT(roster(7, 200), IsEmpty());
  EXPECT_EQ(GDUtil::tableItem()->AtClientSeat(3)->getMoney(), 100);
  EXPECT_THAT(roster(8, 0), ElementsAre("playerRemoveCommand 3", "playerRemoveServerCommand 2", "playerAddCommand 3",
                                        "playerAddServerCommand 2"));
}

TEST_F(Sessions, BadSeatsAndCountsAreIgnored) {
  // One below the first seat, one past the last, and the largest value an int8_t holds.
  for (const int8_t seat : {-1, 4, 127}) {
    EXPECT_THAT(Hear(*logic, Msg::SITDOWN_RES_MSG, SitDownResDef{.cResult = 1, .cTableNumExtra = seat}), IsEmpty());
    EXPECT_THAT(Hear(*logic, Msg::PLAYER_INFO_NOTICE_MSG, PlayerInfoNoticeDef{.cPlayerNum = 1},
                     PlayerInfoResExtraDef{.iUserID = 7, .cTableNumExtra = seat}),
                IsEmpty());
  }
  // Seat 2 exists but is empty, so this also covers looking up a player who isn't there.
  for (const int8_t seat : {-1, 2, 4}) {
    Hear(*logic, Msg::READY_NOTICE_MSG, ReadyNoticeDef{.cTableNumExtra = seat});
    Hear(*logic, Msg::TEST_NET_MSG, TestNetMsgDef{.cType = 1, .cTableNumExtra = seat});
  }
  EXPECT_THAT(TakeErrors(), IsEmpty());

  // The count promises far more than the single record that follows; that one is kept.
  Hear(*logic, Msg::USER_PROPINFO_RES_MSG, UserPropInfoResDef{.iNum = UINT32_MAX}, PropInfoDef{3, 4});
  EXPECT_EQ(GDUtil::myPlay()->m_dicUserProp.size(), 1);
  // A header without a result must not be heard as a successful login.
  EXPECT_THAT(Hear(*logic, Msg::AUTHEN_RES_MSG, MsgHeadDef{}), IsEmpty());
  EXPECT_EQ(TakeErrors().size(), 2);
}

TEST_F(Sessions, AServerListMovesTheSocketUnderItsOldKey) {
  localserver::Room& other = *server.FindRoom(4);
  ann.account.gunBet = 50;  // that room is for newcomers
  // The loopback address with the other room's port; the empty entry behind it shows that only the
  // first one counts.
  const SeverInfoDef first{127, 0, 0, 1, static_cast<uint16_t>(other.port)};
  Hear(*logic, Msg::CLIENT_GET_CSERVER_LIST_MSG, MiddleSeverNumResDef{.iSeverNum = 2}, first, SeverInfoDef{});
  // Sends with the key from before the move, so arriving in the other room proves that the key
  // still works.
  SitDown();
  RunFrames();
  EXPECT_EQ(other.PlayerCount(), 1);
  EXPECT_EQ(GDUtil::globalParams()->m_iBullPort, other.BulletinPort());
}

TEST_F(Sessions, RequestsOnTheWireAndTheBulletinKeepAlive) {
  const auto recorder = std::make_shared<Recorder>();
  const std::string bullKey = GDUtil::globalParams()->m_strBullKey;
  // The recorder takes the place of the bulletin link, so requests sent with that key end up in
  // its list.
  DispatcherUtil::RegisterDispatcher(bullKey, std::make_shared<SingleDispatcher>(recorder));
  GDUtil::globalParams()->m_iUserId = 1;
  BaseSendMsg::SendAuthenReq(bullKey);
  BaseSendMsg::SendSitDownReq(bullKey, 1);
  KXBaseSendMsg::SendAuthenReq(bullKey);
  // The number 1 in four bytes: highest byte first in the room's authentication, lowest byte first
  // in the other two requests. The card game's stands at byte 12, the others at byte 8.
  EXPECT_EQ(recorder->sent.at(0).substr(16, 8), "00000001");
  EXPECT_EQ(recorder->sent.at(1).substr(16, 8), "01000000");
  EXPECT_EQ(recorder->sent.at(2).substr(24, 8), "01000000");

  BulletGameLogic bulletins;
  // Moves the clock, runs one update and tells whether that update sent anything.
  const auto sendsAfter = [&](int seconds) {
    recorder->sent.clear();
    Clock::Advance(seconds);
    bulletins.UpdateFiftyMs();
    return !recorder->sent.empty();
  };
  EXPECT_FALSE(sendsAfter(0));
  // Nothing is sent before the link is up; afterwards the first update sends at once.
  bulletins.HandleInsideMsg("socketLinkSuccess", {});
  EXPECT_TRUE(sendsAfter(0));
  // Setting the wall clock back an hour must not delay the next message: 20 seconds after the last
  // one is too early, 21 is enough.
  Clock::SetWallMs(Clock::WallMs() - 3'600'000);
  EXPECT_FALSE(sendsAfter(20));
  EXPECT_TRUE(sendsAfter(1));
}

TEST_F(Sessions, ARecordGoesOutForItsOwnUserUntilItHasBeenDelivered) {
  const auto& reported = server.Get<localserver::ReportedRecords>().byUser;
  const auto records = GameRecord::getInstance();
  // With the server down the first record cannot be delivered, so it must not be marked as done.
  server.Stop();
  records->SendRecord(7, 800, 0);
  RunSeconds(1);
  server.Start();
  // User 7 asks twice in a row, yet the server may hear of it once; user 8 has a separate account
  // of what was delivered.
  for (const int user : {7, 7, 8}) records->SendRecord(user, 800, 0);
  RunSeconds(2);
  records->SendRecord(7, 800, 0);
  // Differs from the delivered record of user 8 in its last argument and therefore goes out as
  // well, while the repeat for user 7 does not.
  records->SendRecord(8, 800, 1);
  RunSeconds(2);
  EXPECT_THAT(reported.at(7), ElementsAre(800));
  EXPECT_THAT(reported.at(8), ElementsAre(800, 800));
  EXPECT_EQ(Preferences::GetInt("ZQ_GameRecord_7_800"), 1);
}

using PlayTime = UiTest;

TEST_F(PlayTime, RemindsWarnsAndStops) {
  TestServer server;
  CenterServerManage::m_urlWebUrl = server.Url();
  // Despite its name secondFCM counts minutes: it is set one short, and 60 seconds bring it to the
  // wanted value. The old alert is closed first, or its text would be read again.
  const auto alertAt = [](int minutes) {
    const auto alert = ZQ_AlertPanel::GetInstance();
    alert->Close();
    ZQ_GlobalData::secondFCM = minutes - 1;
    RunSeconds(60);
    return Shows("messageContent") ? TextOf("messageContent") : "";
  };
  ZQ_GlobalData::needFCM = 1;
  GameHeartBeat::GetInstance()->OpenFCM();
  RunSeconds(3);
  EXPECT_THAT(alertAt(120), HasSubstr("已满2小时，请注意休息"));
  // One minute past the mark is silent, so a reminder belongs to a single minute and is not
  // repeated.
  EXPECT_EQ(alertAt(121), "");
  EXPECT_THAT(alertAt(170), HasSubstr("还剩10分钟"));
  EXPECT_THAT(alertAt(180), HasSubstr("已满3小时，请您下线休息"));
  // After the third hour the timer itself is gone, so nothing more is counted.
  EXPECT_FALSE(GameHeartBeat::GetInstance()->IsPending(&GameHeartBeat::fcmUpdate));
}

TEST_F(PlayTime, CountsAnewOnceTheServersDayHasEnded) {
  TestServer server;
  CenterServerManage::m_urlWebUrl = server.Url();
  const int now = Clock::WallMs() / 1000;
  // The list is padded up to the first position; from there on it holds pairs of key and value.
  // The day is set to end 90 seconds from now.
  ZQ_GlobalData::listLoginParams.assign(LoginParameters::kFirstPosition, 0);
  for (const int number : {LoginParameters::KeyOf(ServerDay::kEnd), now + 90}) {
    ZQ_GlobalData::listLoginParams.push_back(number);
  }
  ZQ_GlobalData::needFCM = 1;
  ZQ_GlobalData::secondFCM = 30;
  GameHeartBeat::GetInstance()->OpenFCM();
  // One full minute has passed and the day has not ended, so the count goes from 30 to 31.
  RunSeconds(61);
  EXPECT_EQ(ZQ_GlobalData::secondFCM, 31);
  // The day ends at 90 seconds, between two ticks. The ticks at 120 and 180 seconds then count 1
  // and 2 instead of 32 and 33.
  RunSeconds(120);
  EXPECT_EQ(ZQ_GlobalData::secondFCM, 2);
}

}  // namespace
