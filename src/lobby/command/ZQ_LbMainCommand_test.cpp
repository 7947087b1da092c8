/*
 * Tests how ZQ_LbMainCommand turns the server's replies into lobby state. Replies reach it over a
 * real dispatch center (Link, then Await), straight through HandleNetMsg (Receive, often with
 * bytes fetched by Ask), or as one block read at an offset (Consumed). The effects are then read
 * from shared places: the player node, ZQ_GlobalData, the room configuration, the preferences and
 * the alert on screen. The constructor has to load the configuration and set up GDUtil before the
 * account's id and token are published, and all of it before a test links or receives.
 */
#include "lobby/command/ZQ_LbMainCommand.h"

#include "app/CenterServerManage.h"
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/content/Content.h"
#include "engine/host/Host.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "models/lobby/ShopPanel_Model.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/SocketStatusInfo.h"
#include "net/http/HttpStages.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "testing/Garble.h"
#include "testing/ServerTest.h"
#include "testing/UiTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using Global = ZQ_GlobalData;
using Type = ZQ_LbMsgType;
using Words = std::vector<int32_t>;

// The command without a mediator, and an account on the local server.
class LobbyCommand : public UiTest {
 protected:
  LobbyCommand() {
    // Tables that the test content lacks are added empty, so that LoadConfig finds a file for
    // every name on its list.
    for (const std::string& name : config.GetConfList("Main")) {
      if (!Content::Has(name)) Content::Add(name, "");
    }
    config.OnCreate({});
    config.LoadConfig();
    Host::Provide("ReportGameData", [](const Value::List&) { return Value(); });
    GDUtil::init<ZQ_LbPlayerNode, ZQ_LbTableItem, ZQ_LBGlobalParam>(false);
    Global::m_iUserId = user.account.id;
    Global::m_szUserToken = user.token;
    // Collects the type of each reply that the command reports, in order of arrival; Await and the
    // tests read this list.
    ZQ_LbMainCommand::OnLobbyNetMsgRes.Add([this](int type, const Bytes&) { replies.push_back(type); });
  }

  static ZQ_LbPlayerNode& Player() { return *GDUtil::LobbyPlayerNode(); }

  // As a lobby scene does when it has loaded.
  void Link() {
    // A second call stands for the return to the lobby: the old center goes first, so that one
    // center at a time feeds the command. The command itself is kept, and with it what it
    // remembers.
    if (center) center->DestroyComponent();
    center = GameObject::Create("center")->Add<SimpleMsgDispatchCenter>();
    CenterServerManage::ServerUrl = server.Url();
    center->Init({.m_type = DispathcerType::HTTP,
                  .m_dispatcherKey = "lobby",
                  .m_strURL = server.Url() + "/data/handleMsg.do?hex=",
                  .m_aesDec = std::make_shared<ZQ_HttpAesDecMd5>(),
                  .m_logicDataBale = std::make_shared<HttpLogicDataPackDefault>(user.account.id, user.token),
                  .m_httpDataPack = std::make_shared<HttpDataPackDefault>()});
    center->AddCommand(command);
    center->StartAction(true, true);
  }
  // Clears the list first, so a reply that came before the call doesn't count. Afterwards the list
  // holds everything that arrived during the wait, which lets a test check that nothing else came.
  void Await(int type) {
    replies.clear();
    ASSERT_TRUE(RunUntil([&] { return std::ranges::count(replies, type) > 0; })) << type;
  }

  // Fetches the raw reply from the server without passing it to the command, so that a test can
  // alter the bytes before it hands them over.
  Bytes Ask(int type) { return server.Ask(type, Bytes(64), user.account.id, user.token); }
  template <class... Parts>
  void Receive(int type, const Parts&... parts) {
    const Bytes reply = XConvert::ToByte(parts...);
    command->HandleNetMsg(type, reply, reply.size(), "lobby");
  }
  // Gives the bytes that it has consumed, of a reply that goes on behind them.
  int Consumed(void (ZQ_LbMainCommand::*block)(const Bytes&, int&), Words words) {
    // Zeros fill the buffer up to 800 bytes. A block that reads too far therefore finds data and
    // doesn't fail, but its offset gives it away.
    words.resize(200);
    int offset = 0;
    ((*command).*block)(XConvert::ToByte(words), offset);
    return offset;
  }
  // Sends a refused purchase the way the dispatch center reports errors inside the program, then
  // gives an alert half a second to open.
  void Refuse(int code, const std::string& text) {
    const Bytes block = XConvert::ToByte(lobby::CommonRes{255, code, text});
    command->HandleInsideMsg("baseErrorInfo", BaseErrorInfo{block, Type::BUY_ITEM});
    RunSeconds(0.5);
  }
  // Keeps the order of the configuration's list, which the room list test relies on. A type
  // without rooms gives an empty list.
  std::vector<int> ServerIds(int roomType) {
    std::vector<int> ids;
    for (const auto& entry : config.m_mapFishLobbyInfo[roomType]) ids.push_back(entry->iServerId);
    return ids;
  }

  ConfigManager config;
  TestServer server;
  TestServer::User user = server.NewUser("ann");
  std::shared_ptr<ZQ_LbMainCommand> command = std::make_shared<ZQ_LbMainCommand>();
  Ref<SimpleMsgDispatchCenter> center;
  std::vector<int> replies;
};

// Walks one account through login, inventory, game start, return and quit. The account on the
// server is changed between the steps, so each expected number must come from the newest reply.
TEST_F(LobbyCommand, FromTheLoginToARoomAndBackFollowsTheLedger) {
  // More than 32 bits can hold, so gold that was cut to an int on its way would show.
  user.account.gold = 5'000'000'000;
  user.account.props[310] = {.count = 4};
  Link();
  Await(Type::USER_AUTHEN);
  EXPECT_EQ(Player().m_szNickName, "ann");
  EXPECT_EQ(Player().m_iMoney.gold, 5'000'000'000);
  EXPECT_EQ(Player().m_iStartMoney, 5'000'000'000);
  EXPECT_EQ(Player().m_iIntegral(), 50);
  EXPECT_EQ(Player().GetPropNum(310), 4);
  EXPECT_EQ(Player().GetEquipmentID(Player().m_iCurrentEquipUUID), 1000);
  EXPECT_TRUE(Global::bShowDailyTask && !Global::ifForceNewNotice);
  EXPECT_TRUE(Global::IsShowFirstPayPanel);
  EXPECT_EQ(Global::listVipGiftGet.size(), 15u);
  EXPECT_TRUE(ShopPanel_Model::IsCallBack);
  EXPECT_EQ(config.m_mapFishLobbyInfo.at(5).at(0)->iServerPort, server.FindRoom(5)->port);
  for (const auto& [type, servers] : config.m_mapFishLobbyInfo) EXPECT_TRUE(ZQ_RoomProfiles::IsOpen(type)) << type;

  // The second inventory is poorer than the first: zero gold and no props must overwrite the old
  // values, not be taken for "nothing sent".
  user.account.gold = 0;
  user.account.gems = 3;
  user.account.props.clear();
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kAll);
  Await(Type::GET_PROP_AND_EQUIPMENT);
  EXPECT_EQ(Player().m_iMoney.gold, 0);
  EXPECT_EQ(Player().m_iIntegral(), 3);
  EXPECT_EQ(Player().GetPropTotal(), 0);
  ZQ_LbHttpMsgReq::SendGameStartReq();
  Await(Type::GAME_START);

  // Links again after a game start. The center now gets the reply for a quit game, and the gold
  // changed in between arrives with it.
  user.account.gold = 777;
  Link();
  Await(Type::ON_QUIT_GAME);
  // Exactly one reply: the return doesn't authenticate a second time.
  EXPECT_THAT(replies, ElementsAre(Type::ON_QUIT_GAME));
  EXPECT_EQ(Player().m_iMoney.gold, 777);
  EXPECT_TRUE(Global::g_bReturnFromGame);

  ZQ_LbHttpMsgReq::SendGetRoomListInfoReq(1);
  Await(Type::GET_ROOM_LIST_INFO);
  EXPECT_THAT(ServerIds(5), ElementsAre(server.FindRoom(5)->id));
  ZQ_LbHttpMsgReq::SendOnBackGameReq();
  Await(Type::ON_BACK_GAME);
  ZQ_LbHttpMsgReq::SendQuitReq();
  Await(Type::QUIT);
}

// Requests name a weapon by its uuid, while the overdue check at the end takes its prop id.
TEST_F(LobbyCommand, TheServerEquipsOnlyWhatIsOwnedAndInTime) {
  user.account.weapons.push_back({.id = 2, .propId = 1001});
  user.account.weapons.push_back({.id = 3, .propId = 1002, .expiresAt = 5});
  // Uuid 9 isn't owned and uuid 3 has run out, so both give 1. Uuid 2 is accepted and comes last,
  // which makes it the equipped weapon that the authentication reports below.
  for (const auto& [uuid, result] : {std::pair{9, 1}, {3, 1}, {2, 0}}) {
    const Bytes request = XConvert::ToByte(EquipGunReqDef{.iGunUUID = uuid});
    const Bytes reply = server.Ask(Type::EQUIP_GUN, request, user.account.id, user.token);
    EXPECT_EQ(XConvert::ToObject<EquipGunResDef>(reply).iResult, result);
  }
  Receive(Type::USER_AUTHEN, Ask(Type::USER_AUTHEN));
  EXPECT_EQ(Player().m_iCurrentEquipUUID, 2);
  EXPECT_TRUE(Player().IsGunOverdue(1002));
}

// Reads the list as a client would: a head with the number of notices, then for each one a head
// with its length and that many bytes of text.
TEST_F(LobbyCommand, TheServersNoticesFillTheirListExactly) {
  const auto request = WebRequest::Get(server.Url() + "/data/getGameNotice.do?agentId=1");
  ASSERT_TRUE(RunUntil([&] { return request->IsDone(); }));
  const Bytes list = ZQ_LbCommMethod::HexToByte(request->Body());
  RecordReader reader(list);
  for (int left = reader.Read<NoticeInfo>().iNoticeNum; left > 0; --left) {
    EXPECT_NE(reader.ReadText(reader.Read<NoticeContent>().iContentLen), "");
  }
  // Nothing may be left over; a wrong count or length would leave bytes here.
  EXPECT_EQ(reader.Left(), 0u);
}

TEST_F(LobbyCommand, TheServersAuthenticationIsReadToItsLastByte) {
  Bytes reply = Ask(Type::USER_AUTHEN);
  // The reply ends in a 64-bit number. Its lowest byte comes first, so writing 42 there makes the
  // whole number 42, and the energy shows that the reader got to the end without slipping.
  reply.at(reply.size() - sizeof(int64_t)) = 42;
  Receive(Type::USER_AUTHEN, reply);
  EXPECT_EQ(Player().CurEnergy(), 42);

  reply.at(60) += 1;  // the gold of a second one, which is ignored
  Receive(Type::USER_AUTHEN, reply);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
}

TEST_F(LobbyCommand, TheHeadsDerivedValuesAndTheDaysReminders) {
  ZQ_InfullProfiles::m_lisInfullAttribute.clear();
  // Seven fresh rows, so that the restrictions expected below come from this reply alone.
  for (int row = 0; row < 7; ++row)
    ZQ_InfullProfiles::m_lisInfullAttribute.push_back(std::make_shared<InfullAttribute>());
  // Both preferences start at values that the day's first login has to change: the reminder goes
  // from 0 to 1, the count of kick-outs from 2 to 0. The keys end in the account's id.
  Preferences::SetInt("Show_PT_New_10001", 0);
  Preferences::SetInt("KickOutNum_10001", 2);
  // The local clock runs 30 seconds ahead of the server time in the reply. The end of the discount
  // is moved to the local clock: 100 + 30 = 130.
  Clock::SetWallMs(1'700'000'030'000);
  Receive(Type::USER_AUTHEN, UserAuthenInsideResDef{.iRecoverSpeed = 3,
                                                    .serverTimeStamp = 1'700'000'000,
                                                    .iTotalInfullNum = 1250,
                                                    .iMonthCardRemainDays = -5,
                                                    .iBuy49WGoldNum = 1,
                                                    .iRegisterDays = 7,
                                                    .iShopDiscountEndTimestamp = 100,
                                                    .iTodayFirstGameLogin = 1});
  EXPECT_EQ(ZQ_LBGlobalParam::m_iRecoverSpeed, 33);
  // The total is sent in hundredths and divided as an integer: 1250 gives 12. The month card's -5
  // days are raised to 0.
  EXPECT_EQ(Player().m_iTotalInfullNumYuan, 12);
  EXPECT_EQ(Player().m_iMonthCardRemainDays, 0);
  EXPECT_EQ(Global::g_iShopDiscountEndTimestamp, 130);
  Words restrictions;
  for (const auto& row : ZQ_InfullProfiles::m_lisInfullAttribute) restrictions.push_back(row->iRestriction);
  EXPECT_THAT(restrictions, ElementsAre(0, 1, 0, 1, 1, 1, 1));
  EXPECT_EQ(Preferences::GetInt("Show_PT_New_10001"), 1);
  EXPECT_EQ(Preferences::GetInt("KickOutNum_10001"), 0);
}

// Two kinds of failure: a result other than 0 is logged without an alert, while a reply that
// claims success but ends too early also tells the player.
TEST_F(LobbyCommand, AFailedAuthenticationIsSilentButACutOneIsNot) {
  Receive(Type::USER_AUTHEN, 3);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("msg.sResult = 3")));
  EXPECT_FALSE(Shows("alert_confirm_btn"));
  // A hundred zero bytes: the result reads as 0, success, but the reply is shorter than its head.
  Receive(Type::USER_AUTHEN, Bytes(100));
  RunSeconds(0.5);
  EXPECT_EQ(TakeErrors().size(), 1u);
  EXPECT_FALSE(Global::g_bAuthenSuccess);
  EXPECT_EQ(TextOf("messageContent"), "认证失败，请退出重进");
}

// Feeds the command damaged forms of real replies and asks that it neither crashes nor keeps the
// damage once a good reply has come.
TEST_F(LobbyCommand, NoCutOrLyingReplyBreaksItAndTheNextGoodOneMendsAll) {
  user.account.props[310] = {.count = 4};
  const Bytes good = Ask(Type::USER_AUTHEN);
  for (const int type : {Type::USER_AUTHEN, Type::GET_PROP_AND_EQUIPMENT, Type::GET_ROOM_LIST_INFO, Type::ON_QUIT_GAME,
                         Type::ON_BACK_GAME, Type::ON_UPDATE_SMALL_GAME_INFO}) {
    const Bytes reply = Ask(type);
    const auto receive = [&](ByteView bytes) {
      // A second authentication after a successful one is ignored, so without this reset most of
      // the damaged ones would never be read.
      Global::g_bAuthenSuccess = false;
      Receive(type, bytes);
    };
    // For the authentication the damage starts behind the fixed head, in the blocks that follow
    // it.
    const size_t firstBlock = type == Type::USER_AUTHEN ? sizeof(UserAuthenInsideResDef) : 0;
    for (size_t at = firstBlock; at + 4 <= reply.size(); at += 4) {
      // Cuts fall in turn on a word's edge and one byte past it: at 8 the reply keeps 8 bytes, at
      // 12 it keeps 13.
      receive(ByteView(reply).first(at + at / 4 % 2));
      Bytes lying = reply;
      // Overwrites one word at a time, so that every count in the reply lies once. Every third
      // word becomes -1, the others the largest int.
      XConvert::Write(at / 4 % 3 == 0 ? -1 : INT32_MAX, &lying[at]);
      receive(lying);
    }
    for (int round = 0; round < 20; ++round) receive(AsBytes(Garbled(std::string(AsText(reply)))));
  }
  EXPECT_FALSE(TakeErrors().empty());

  Global::g_bAuthenSuccess = false;
  Receive(Type::USER_AUTHEN, good);
  // One weapon, four props and one server, as the ledger has them: the good reply replaces what
  // the damaged ones left and doesn't add to it.
  EXPECT_EQ(Player().m_dicEquipment.size(), 1u);
  EXPECT_EQ(Player().GetPropNum(310), 4);
  EXPECT_EQ(ServerIds(5).size(), 1u);

  // A reply that has its head but no blocks behind it must leave the props as they are.
  Receive(Type::ON_QUIT_GAME, OnQuitGameResMsg{.lMoney = 9});
  EXPECT_EQ(Player().GetPropNum(310), 4);
}

// Blocks follow one another in a reply, so one that moves the offset too far or too little would
// shift all that come after it. Sums show the layout: 12 + 2 * 52 is a head of three words and two
// rows of 52 bytes.
TEST_F(LobbyCommand, BlocksConsumeExactlyTheirOwn) {
  using C = ZQ_LbMainCommand;
  EXPECT_EQ(Consumed(&C::HandleOstrelInfoRes, {1}), 16);
  EXPECT_EQ(Consumed(&C::HandleGetNewerPackageInfoReq, {-1}), 20);
  EXPECT_EQ(Consumed(&C::HandleMonsterGameInfo, {1}), 180);
  EXPECT_EQ(Consumed(&C::HandlePropMatchServerInfo, {9, 9, 2}), 12 + 2 * 52);
  // A negative count is read as no rows, so the block takes up just the count itself.
  EXPECT_EQ(Consumed(&C::HandleActivityInfoNotice, {-4}), 4);
  // Two rows of an id and a 64-bit number, low word first: 310 with the words 0 and 1 gives 1 <<
  // 32. The row with id 1 leaves no entry in the dictionary.
  EXPECT_EQ(Consumed(&C::HandleGetUserYinhInfo, {2, 1, 5, 0, 310, 0, 1}), 4 + 2 * 12);
  EXPECT_EQ(Player().GetYinhProp(310), int64_t{1} << 32);
  EXPECT_EQ(Player().m_dicUserYinhProp.size(), 1u);
  EXPECT_EQ(Consumed(&C::HandleGetWeekRewardInfo, {1}), 44);
  EXPECT_EQ(Consumed(&C::HandleGetSevenDayCeremonyRewardInfo, {3, 0, 0, 0, 0, 1, 0, 0, 3}), 4 + 8 + 84 + 32);
  EXPECT_EQ(Consumed(&C::HandleGetThreeDayCeremonyRewardInfo, {2, 0}), 8);
  EXPECT_EQ(Consumed(&C::HandleGetThreeDayCeremonyRewardInfo, {1, 2, 0, 0, 2, 1, 0}), 8 + 8 + 12 + 24);
  EXPECT_EQ(Consumed(&C::HandlePrivilegeGiftInfo, {0x81}), 196);
  // 0x81 has bits 0 and 7 set, which are the first and the last of the eight gifts.
  EXPECT_THAT(Global::listPrivilegeGiftGet, ElementsAre(1, 0, 0, 0, 0, 0, 0, 1));
  EXPECT_EQ(Consumed(&C::HandleSmallGameServiceRes, {2, 31, 0, 0, 0, 32}), 36);
  // Two rows of 16 bytes behind the count. Game 32 has no servers, yet it must have an entry, or
  // at() would throw.
  EXPECT_THAT(config.m_mapSmallGameInfo.at(32), IsEmpty());
}

TEST_F(LobbyCommand, ExtraParametersGoByPosition) {
  Words block(62);
  // The block opens with the number of parameters, so parameter 0 stands at word 1 and parameter
  // 60 at word 61, the last of the 62.
  const auto set = [&](int key, int value) { block[key + 1] = value; };
  block[0] = 61;
  set(1, 11);
  set(17, 17);
  set(33, INT32_MIN | 15 | 1 << 13);
  set(37, 1);
  set(38, 2);
  set(39, 1 << 14);
  set(43, 80);
  set(45, -1);
  set(60, 6);
  Consumed(&ZQ_LbMainCommand::HandleExtraParams, block);
  EXPECT_EQ(Player().m_iOpenPigTime, 11);
  EXPECT_TRUE(Global::ifOpenDollarCrge == 1 && Global::ifLoginParams[3] && Global::ifOpenReliefMoney &&
              Global::ifShowZolq);
  EXPECT_TRUE(Global::CanGetFirstChargeGift && !Global::CanShowFirstChargeGift);
  EXPECT_TRUE(!Global::ifLoginParams3[0] && Global::ifLoginParams3[1]);
  EXPECT_EQ(Global::wingsComplement, -1);
  EXPECT_EQ(GDUtil::LobbyGlobalParam()->m_cRoomNums.size(), 80u);
  EXPECT_EQ(Global::loginParamInts.at(60), 6);
  // Parameters 47 to 60 make the 14. Those left at 0 are counted too, so a parameter that was sent
  // as 0 can be told from one that wasn't sent.
  EXPECT_EQ(Global::loginParamInts.size(), 9u + 14u);  // 6, 7, 12, 20, 24, 27, 37, 38, 44, and from 47 on
}

TEST_F(LobbyCommand, AReturnFromARoomDoesntPutOutTheMailsMark) {
  Global::ifHasUnReadMail = true;
  // Six parameters, all 0. In spite of these zeros the mark set above has to stay.
  Consumed(&ZQ_LbMainCommand::HandleQuitExtraParams, {6, 0, 0, 0, 0, 0, 0});
  EXPECT_TRUE(Global::ifHasUnReadMail);
}

TEST_F(LobbyCommand, ARoomListReplacesTheLastAndSortsTheRoomsWithAChoice) {
  ZQ_RoomProfiles::m_dicRoomAttri[10] =
      std::make_shared<RoomAttribute>(RoomAttribute{.m_iRoomID = 10, .m_iIsChooseRoom = 1});
  // The third number is the type under which a room's servers are listed. Room 3 isn't checked, so
  // type 5 stays empty.
  const std::vector<SingleRoomsDef> kinds = {{.iRoomId = 1, .iChecked = 1, .iIfFreeRoom = 10},
                                             {.iRoomId = 2, .iChecked = 1, .iIfFreeRoom = 9},
                                             {.iRoomId = 3, .iChecked = 0, .iIfFreeRoom = 5}};
  // Pairs of a server and a room. Server 4 isn't among the servers below, so its pair is dropped.
  const std::vector<SingleRoomOnlineDef> online = {{7, 1}, {3, 1}, {4, 1}, {7, 2}, {3, 2}, {3, 3}};
  const std::vector<SingleServersIPDef> servers = {{3, "three", 30}, {7, "seven", 70}};
  // Sends the same list twice: a handler that added to the last one would show each server double.
  for (int round = 0; round < 2; ++round) {
    Receive(Type::GET_ROOM_LIST_INFO, RoomListInfoResDef{0, 2, 3, 6}, servers, kinds, online, 1,
            SingleRoomOnlineExtandDef{7, 4});
  }
  // Announces three kinds and six pairs but ends after the servers. The lists checked below are
  // still those of the round before.
  Receive(Type::GET_ROOM_LIST_INFO, RoomListInfoResDef{0, 2, 3, 6}, servers);
  EXPECT_EQ(TakeErrors().size(), 2u);
  // Type 10 offers a choice and is sorted by server id; type 9 keeps the order of arrival, 7
  // before 3.
  EXPECT_THAT(ServerIds(10), ElementsAre(3, 7));
  EXPECT_THAT(ServerIds(9), ElementsAre(7, 3));
  EXPECT_THAT(ServerIds(5), IsEmpty());
  EXPECT_EQ(config.m_mapFishLobbyChooseInfo.at(10).at(1)->iVipLimit, 4);
  EXPECT_EQ(Global::g_szMatchIp, "three");
}

TEST_F(LobbyCommand, TheInventorysSelectorSaysWhatIsReplaced) {
  // Selector, expected props, expected weapons. The player starts with 5 props and one weapon, and
  // the reply brings 2 and one: 2 props mean replaced and 7 mean added, one weapon means replaced
  // and two mean added.
  for (const auto& [selector, props, weapons] :
       {std::tuple{0, 2, 1u}, {1, 2, 2u}, {2, 7, 1u}, {3, 2, 2u}, {5, 7, 2u}}) {
    GDUtil::ResetMyPlay();
    Player().AddProp(310, 5, 0, 0);
    Player().AddEquipmentInfo({.iUUID = 1});
    Receive(Type::GET_PROP_AND_EQUIPMENT, GetPropAndEquipmentResDef{selector, 0, 2, 1}, PropInfoDef{310, 2},
            PropInfoDef{0, 500}, EquipmentInfoDef{.iUUID = 11 + selector});
    EXPECT_EQ(Player().GetPropNum(310), props) << selector;
    EXPECT_EQ(Player().m_dicEquipment.size(), weapons) << selector;
    EXPECT_EQ(Player().m_iMoney.gold, 500);
  }
  // Weapon 11 came with selector 0 and gets its mark; weapon 12 came with selector 1 and gets
  // none.
  EXPECT_EQ(Preferences::GetInt("ZQ_newGun_11_10001"), 2);
  EXPECT_FALSE(Preferences::HasKey("ZQ_newGun_12_10001"));
}

TEST_F(LobbyCommand, PurchasesMergesAndBindings) {
  // Gold stands at 1000 and gems at 20 after this purchase. The refused one changes nothing, and
  // the gun costs 300, which leaves 700.
  Receive(Type::BUY_ITEM, BuyItemResDef{0, 310, 7, 20, 0, 1000});
  Receive(Type::BUY_ITEM, 4);
  Receive(Type::HANDLE_BUY_GUN, BuyGunResDef{0, 1001, 300});
  EXPECT_EQ(Player().m_iGetPackageType, 2);
  Receive(Type::HANDLE_MERGE_SKILL_BOOK, MergeResDef{.iNeedUpdateNum = 1}, Words{310, 3});
  // The count after the merge is 3, not 7 + 3.
  EXPECT_EQ(Player().GetPropNum(310), 3);

  ZQ_GlobalInfoProfiles::m_listAllBets = {1, 10};
  Receive(Type::BIND_PC_USER_ID, BindPcUserIdResDef{0, 250, 1, 77, 0});
  // Three pairs of a prop and a number are added: 700 + 5 gold, 20 + 6 gems and 3 + 7 of prop 310.
  Receive(Type::BIND_PC_USER_ID, BindPcUserIdResDef{0, 250, 2, 78, 3}, Words{0, 5, 1, 6, 310, 7});
  EXPECT_EQ(Player().m_iGunBetValue, 10);
  // Two payments of 250 hundredths make 500, hence 5. Rounding each one down first would give 4.
  EXPECT_EQ(Player().m_iTotalInfullNumYuan, 5);
  EXPECT_EQ(Player().m_iMoney.gold, 705);
  EXPECT_EQ(Player().m_iIntegral(), 26);
  EXPECT_EQ(Player().GetPropNum(310), 10);
}

TEST_F(LobbyCommand, MailWaitsForThePresentsAndFriendsAreCleaned) {
  // Three blocks in one buffer, each led by its count. The handlers below share the offset, so
  // they must be called in this order.
  const Bytes reply = XConvert::ToByte(2, PresentInfo{9, "bob", 123'456, 1}, PresentInfo{5}, 1, MailInfo{}, 2,
                                       TopFriendInfoDef{1, "a,b|c", "u&s=40"}, TopFriendInfoDef{2, "d", ""});
  int offset = 0;
  command->HandleReceiveGiftRes(reply, offset);
  command->HandleMailRecordRes(reply, offset);
  command->HandleGetTopFriendInfoRes(reply, offset);
  EXPECT_EQ(Preferences::GetInt("RECEIVE_GIFT_RECORD_ID10001"), 9);
  // Presents are shown one per call. The mail stays in its list until the second and last present
  // has had its turn.
  command->ShowPresent();
  EXPECT_EQ(Player().m_listMailInfo.size(), 1u);
  command->ShowPresent();
  EXPECT_THAT(Player().m_listMailInfo, IsEmpty());
  // Commas and bars part the fields and friends in the stored text, so those inside a name become
  // spaces. The picture's size is raised from 40 to 100 in its address.
  EXPECT_EQ(WebRequest::Unescape(Preferences::GetString("TOP_FRIEND_INFO_10001")), "1,a b c,u&s=100|2,d,");
}

TEST_F(LobbyCommand, ErrorsAreSilentToldOrOpened) {
  std::vector<std::string> opened;
  Host::Provide("OpenBrowser", [&](const Value::List& arguments) {
    opened.push_back(arguments.at(0).As<std::string>());
    return Value();
  });
  ZQ_LBGlobalParam::m_bCallAuthenRes = true;
  Refuse(105, "again");
  EXPECT_FALSE(Shows("alert_confirm_btn"));
  // Code 1030 can carry a page behind an @: the alert shows the text before it, and confirming
  // opens the rest. Without an @ it's a plain alert, so the three rounds open one page.
  for (const auto& [code, error] : {std::pair{7, "不行"}, {1030, "不行"}, {1030, "不行@https://example.org/a"}}) {
    Refuse(code, error);
    EXPECT_EQ(TextOf("messageContent"), "不行");
    Press("alert_confirm_btn");
    RunSeconds(0.5);
  }
  EXPECT_THAT(opened, ElementsAre("https://example.org/a"));
}

TEST_F(LobbyCommand, AStaleTokenEndsInTheExitAlert) {
  // A new login on the server makes the token that the fixture holds stale.
  server.LogIn(user.account);
  Link();
  ASSERT_TRUE(RunUntil([] { return Shows("alert_confirm_btn"); }));
  EXPECT_EQ(TextOf("messageContent"), "登录已失效，请重新登录");
  // No authentication may be left waiting, since it would repeat the stale token.
  EXPECT_FALSE(ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(Type::USER_AUTHEN));
}

TEST_F(LobbyCommand, ALoginInsideTheLobbyAuthenticatesAgain) {
  // A result of 0, the new user id and the token as a text field of 32 bytes.
  Receive(3, 0, 42, Text<32>("fresh"));
  EXPECT_EQ(Global::m_iUserId, 42);
  EXPECT_EQ(Global::m_szUserToken, "fresh");
  EXPECT_TRUE(ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(Type::USER_AUTHEN));
}

TEST_F(LobbyCommand, TheThirdKickOutAsksForAFreeze) {
  // Reason 4 counts and 0 doesn't, but 0 doesn't reset the count either: the third 4 comes in the
  // last round. The check before each call shows that no freeze was asked for earlier.
  for (const int reason : {4, 0, 4, 4}) {
    EXPECT_FALSE(ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(Type::FREEZE_ACCOUNT));
    Global::g_iKickOutReason = reason;
    command->CheckKickOut();
  }
  EXPECT_TRUE(ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(Type::FREEZE_ACCOUNT));
}

}  // namespace
