/*
 * Plays the client's part in an arrival: requests go through the local server, and the tests read
 * either the raw records or the globals that the client fills from them. Hooks and a game
 * registered here stand in for features. Nothing takes a registered row out of its static list, so
 * it outlives its test and also runs in later tests of the same process. Rows hold plain function
 * pointers, so their lambdas capture nothing and reach changing test data through statics.
 */
#include "localserver/lobby/Arrival.h"

#include "data/FishLobbyInfoDef.h"
#include "data/LoginParameters.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/SmallGames.h"
#include "net/records/lobby/ServerRecords.h"
#include "testing/InLobby.h"

namespace localserver {
namespace {

using Global = ZQ_GlobalData;

class Arrival : public BeforeLobby {
 protected:
  // The body is 64 zero bytes, since the handlers asked here take no record. The id and token must
  // match a session, or the message never reaches the lobby's handler.
  Bytes Ask(int type) { return server.Ask(type, Bytes(64), user.account.id, user.token); }
};

TEST_F(Arrival, TheClientGetsWhatTheAccountHasAndWhatFeaturesAdd) {
  // Word 35 ends as 0x80000008: bits 31 and 3 stay, and bit 4 is set and cleared again. Bit 31
  // makes the number negative on the wire, and the client must still find the switch in it.
  const ArrivalHooks hooks({.authenticating = [](Caller&, AuthenticationReply& reply) {
    reply.parameters.Set(60, 6);
    reply.parameters.SetSwitch(35, 31);
    reply.parameters.SetSwitch(35, 3);
    reply.parameters.SetSwitch(35, 4);
    reply.parameters.SetSwitch(35, 4, false);
    reply.parameters.Tell("shells", 3);
    reply.parameters.Tell("bottles", -1);
    reply.profile.iExchangeVBPropNum = 9;
  }});
  Recharge(user.account, 200);
  // The energy needs more than 32 bits. It is also the last block of the reply, so a block of the
  // wrong length before it would shift this figure.
  Grant(user.account, {{kEnergy, 5'000'000'000}, {kPoints, 650}});
  EnterLobby();
  EXPECT_EQ(Global::loginParamInts.at(60), 6);
  EXPECT_TRUE(Global::ifLoginParams2[31] && Global::ifLoginParams2[3] && !Global::ifLoginParams2[4]);
  EXPECT_EQ(LoginParameters::Get("shells"), 3);
  EXPECT_EQ(LoginParameters::Get("bottles"), -1);
  EXPECT_EQ(LoginParameters::Get("never told"), 0);
  EXPECT_EQ(Global::vbExchangePropNum, 9);
  EXPECT_EQ(Player().getVipLevel(), VipLevel(user.account));
  EXPECT_EQ(Player().m_iQuibPoint(), 650);
  EXPECT_EQ(Player().CurEnergy(), 5'000'000'000);
}

TEST_F(Arrival, TwoFeaturesCanNotTellTheSameName) {
  Parameters parameters;
  parameters.Tell("bottles", 1);
  EXPECT_THROW(parameters.Tell("bottles", 2), std::logic_error);
}

// If the account has 100 gold and only this hook grants any, visit 0 reports a start of 100 and a
// balance of 101, and visit 1 reports 101 for both.
TEST_F(Arrival, ADayBeginsOnceAndBeforeItsReplyIsWritten) {
  static int days = 0;
  const ArrivalHooks hooks({.dayBegins = [](Caller& caller) { days += Grant(caller.account, kGold, 1); }});
  for (int day = 1; day <= 2; ++day, calendar::SkipADay()) {
    for (int visit = 0; visit < 2; ++visit) {
      const int64_t goldBefore = user.account.gold;
      const auto profile = XConvert::ToObject<UserAuthenInsideResDef>(Ask(ZQ_LbMsgType::USER_AUTHEN));
      EXPECT_EQ(profile.iStartMoney, goldBefore);
      EXPECT_EQ(profile.iMoney, user.account.gold);
      EXPECT_EQ(profile.iTodayFirstGameLogin, visit == 0);
    }
    EXPECT_EQ(days, day);
    EXPECT_EQ(user.account.DaysRegistered(), day);
  }
}

TEST_F(Arrival, ASmallGameIsOpenAtItsPriceAndServer) {
  constexpr int kGame = 987;
  // The lambda below reads it at each call, so a change shows without registering the game again.
  static int port = 4000;
  const auto name = [](LocalServer&) -> std::string { return "骰子"; };
  const SmallGame game({.id = kGame, .package = "Dice", .name = name, .rooms = [](LocalServer&) {
                          return std::vector<SmallGame::Room>{
                              {.serverId = 9001, .kind = 3, .port = port, .leastGold = 50},
                              {.serverId = 9002, .kind = 4, .leastGold = 20}};
                        }});
  const Bytes login = server.Ask(ZQ_LoginMsgType::APP_USER_LOGIN,
                                 XConvert::ToByte(AppLoginReqDef{.szUserName = user.account.name, .pwd = "secret"}));
  RecordReader reader(login, sizeof(AppLoginResDef));
  const auto session = reader.Read<AppLoginResUserDef>();
  Global::gameIds = reader.ReadList<int32_t>(session.smallGameSize);
  Global::m_szUserToken = user.token = session.userToken.Get();
  EXPECT_EQ(session.haveSmallGame, 1);
  // Holds only if `smallGameSize` counts the single numbers of the list, not its triples.
  EXPECT_EQ(reader.Left(), sizeof(AppLoginResTail));

  EnterLobby();
  // The game itself costs what its cheapest room does, 20, while room kind 3 is looked up as 98703
  // and costs 50.
  EXPECT_EQ(Global::getSmallGameInfoByName("Dice")->iGameId, kGame);
  EXPECT_EQ(Global::getSmallGameNameInfoById(kGame)->szGameName.Get(), "骰子");
  EXPECT_EQ(Global::getSmallGameState(kGame), kSmallGameOpen);
  EXPECT_EQ(Global::getSmallGameState(kGame, 3), kSmallGameOpen);
  EXPECT_EQ(Global::getSmallGameNeedMoney(kGame), 20);
  EXPECT_EQ(Global::getSmallGameNeedMoney(kGame, 3), 50);
  port = 4001;
  Receive(ZQ_LbMsgType::ON_UPDATE_SMALL_GAME_INFO, Ask(ZQ_LbMsgType::ON_UPDATE_SMALL_GAME_INFO));
  EXPECT_EQ(ConfigManager::Instance()->m_mapSmallGameInfo.at(kGame).at(0)->iServerPort, 4001);
}

}  // namespace
}  // namespace localserver
