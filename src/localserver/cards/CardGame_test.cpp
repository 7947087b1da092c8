/*
 * Tests the shared session with two minimal games, 901 and 902, on one server. Each game writes
 * down what it hears, so the tests can compare the exact order of entering, messages and leaving.
 * Test links play the clients, all for the account `ann` or with a wrong token for it.
 */
#include "localserver/cards/CardGame.h"

#include "net/records/CardSessionRecords.h"
#include "net/records/SessionRecords.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/ServerTest.h"

using namespace localserver;
using testing::ElementsAre;

namespace {

using Session = KXFactoryMessage;

// The id is a template parameter so that each game is a type of its own, which `FindService` needs
// to tell them apart.
template <int Id>
struct SampleGame : CardGame {
  std::vector<std::string> heard;
  // Answers for every user, as `Holds` ignores the id.
  bool holds = false;

  SampleGame(LocalServer& server, Ports& ports) : CardGame(server, ports, {.id = Id}) {}
  void OnEntered(CardPlayer& player) override { heard.push_back(player.account.name + " enters"); }
  void OnMessage(CardPlayer& player, int type, const Bytes& message) override { heard.push_back(std::to_string(type)); }
  void OnLeft(CardPlayer& player) override { heard.push_back(player.account.name + " leaves"); }
  bool Holds(int userId) const override { return holds; }
};

class CardSession : public EngineTest {
 protected:
  static std::string TextFor(TestLink& link) {
    return link.Take<KXCommonClientResDef>(Session::COMMON_KICKOUT_MSG).strErrorMsg;
  }

  // The order of these members matters: both games are registered before the server is built, and
  // the references below need the finished server.
  RunsService<SampleGame<901>> first;
  RunsService<SampleGame<902>> second;
  TestServer server;
  SampleGame<901>& game = *server.FindService<SampleGame<901>>();
  SampleGame<902>& other = *server.FindService<SampleGame<902>>();
  TestServer::User ann = server.NewUser("ann");
};

TEST_F(CardSession, TheGameHearsOnlyAnAuthenticatedPlayerAndNoKeepAlives) {
  TestLink stranger(game, {ann.account, "another token"});
  // Never shows up in `heard`, because this link has no player.
  stranger.Send(7, KXCommonKeepAliveMsgDef{});
  EXPECT_THAT(TextFor(stranger), testing::HasSubstr("认证失败"));

  TestLink link(game, ann);
  const auto result = link.Take<KXAuthenResDef>(Session::AUTHEN_RES_MSG);
  EXPECT_EQ(result.cError, 0);
  // Zero even on success, since a game id here would tell the client that it is held.
  EXPECT_EQ(result.iGameID, 0);
  EXPECT_EQ(game.Rooms().at(0).players, 1);
  link.Send(Session::KEEP_ALIVE_MSG, KXCommonKeepAliveMsgDef{});
  link.Send(8, KXCommonKeepAliveMsgDef{});
  RunFrames();
  link.Close();
  // Time enough for the closed link's visit to end and for the stranger's dismissed link to close.
  RunSeconds(3);
  EXPECT_THAT(game.heard, ElementsAre("ann enters", "8", "ann leaves"));
  EXPECT_FALSE(stranger.IsOpen());
}

TEST_F(CardSession, AnAccountPlaysInOnePlaceAndNotForEverInSilence) {
  TestLink older(game, ann), newer(other, ann);
  EXPECT_EQ(TextFor(older), "您的账号在其他地方登录，!@请重新登录");
  ann.token = server.LogIn(ann.account);
  TestLink silent(game, ann);
  EXPECT_EQ(TextFor(newer), "您的账号在其他地方登录，!@请重新登录");
  // Nothing is sent meanwhile, not even a keep-alive, so the link counts as silent.
  RunSeconds(185);
  EXPECT_EQ(TextFor(silent), "长时间没有操作游戏!@请重新进入");
  EXPECT_THAT(game.heard, ElementsAre("ann enters", "ann leaves", "ann enters", "ann leaves"));
}

TEST_F(CardSession, AGameThatHoldsAnAccountGetsItBack) {
  game.holds = true;
  TestLink elsewhere(other, ann);
  const auto refusal = elsewhere.Take<KXAuthenResDef>(Session::AUTHEN_RES_MSG);
  EXPECT_NE(refusal.cError, 0);
  EXPECT_EQ(refusal.iGameID, 901);
  // The refusal comes before a player is created, so the other game hears nothing.
  EXPECT_TRUE(other.heard.empty());

  TestLink fishing(*server.FindRoom(4), ann);
  const auto roomsRefusal = fishing.Take<AuthenResBaseDef>(FactoryMessage::AUTHEN_RES_MSG);
  EXPECT_EQ(roomsRefusal.cResult, AuthenResBaseDef::kHeldInAnotherRoom);
  EXPECT_EQ(roomsRefusal.iCenterServerID, 901);

  const auto profile = XConvert::ToObject<UserAuthenInsideResDef>(
      server.Ask(ZQ_LbMsgType::USER_AUTHEN, XConvert::ToByte(LBMsgHeadDef{}), ann.account.id, ann.token));
  EXPECT_EQ(profile.iGameID, 901);
  EXPECT_EQ(profile.iCenterServerID, game.Rooms().at(0).serverId);
  // The same account that was refused elsewhere enters the game that holds it.
  TestLink back(game, ann);
  EXPECT_THAT(game.heard, ElementsAre("ann enters"));
}

}  // namespace
