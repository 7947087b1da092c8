/*
 * Drives a scripted mini game from both ends: test code runs script lines against the `host`
 * object, and the bound `Game` module notes each call that the native side makes back into it. One
 * test uses a real local socket, to see connections and announcements turn into notes. The other
 * puts a noting dispatcher in place of the sockets, so keep-alives and locked types can be read
 * off without a server.
 */
#include "app/GlobalData.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/records/CardSessionRecords.h"
#include "net/session/FactoryGlobalParams.h"
#include "net/session/GDUtil.h"
#include "script/minigame/SmGame_Main.h"
#include "script/minigame/SmGame_StartUp.h"
#include "testing/ScriptTest.h"
#include "testing/ScriptedServer.h"

namespace {

using testing::ElementsAre, testing::IsEmpty;

// Notes what is sent and locked.
class NotedDispatcher : public IDispatcher {
 public:
  std::vector<int> sent;
  std::vector<int> locked;

  bool Connect(const std::string&, uint32_t) override { return true; }
  bool Connect(const std::string&, const std::string&) override { return true; }
  void LockMsgType(const std::vector<int>& types) override { locked = types; }
  void UnlockMsg() override { locked.clear(); }
  std::optional<Decompression> GetMsg() override { return {}; }
  std::optional<SocketStatusInfo> GetSocketStatus() override { return {}; }

 private:
  // The comma expression notes the type first and then yields 0 as the result; the message's bytes
  // are dropped.
  int Send(Bytes, int type) override { return sent.push_back(type), 0; }
};

class MiniGame : public ScriptTest {
 protected:
  // Both modules have to be added before the component, whose `Start` loads the start-up script.
  // `host` and `configuration` are script globals, so that later `Run` lines can reach and alter
  // them.
  MiniGame() {
    AddModule("Game", R"(local Game = {}
      for _, name in ipairs { "HandleSocketLinkSuccess", "HandleKickOutServerMsg", "HandleCommBullMsg", "HandleNetMsg" } do
        Game[name] = function(self, ...) note(name, ...) end
      end
      return Game)");
    AddModule("SmGame_StartUp", R"(SmGame_StartUp = {}
      function SmGame_StartUp:StartUp()
        host = GameObject.Create("host"):AddComponent("SmGame_Main")
        host:BindLuaScript("Game")
        configuration = { assetLoadMode = 1, iNowVerType = 2, iSendKeepTime = 3, testPort = 0, testUserID = 7 }
      end)");
    anchor->Add<SMGame::Game::SmGame_StartUp>();
    RunFrames();
    host = Find<SmGame_Main>("host");
  }

  Ref<SmGame_Main> host;
};

TEST_F(MiniGame, ConnectsOnceAndHandsOnWhatHappens) {
  ScriptedServer server(ScriptedServer::Script([](ScriptedServer::Peer& peer) { peer.AwaitClose(); }));
  Run(fmt::format("configuration.testIP, configuration.testPort = '127.0.0.1', {}", server.Port()));
  Run("host:InitGame(configuration) host:InitMainMsgCenter() host:InitMainMsgCenter()");
  RunFrames(2);
  const std::string key = fmt::format("127.0.0.1:{}", server.Port());
  // The three lists cover an empty text, which comes out as the default notice, a given text,
  // which is passed on, and an empty list, which gives an empty text.
  for (const Value& content : {Value::ListOf("", 1), Value::ListOf("封号", 1), Value::ListOf()}) {
    InsideMsgUtil::SendInsideMsg("kickOutServrMsgCommand", content, key);
  }
  InsideMsgUtil::SendInsideMsg("KX_bullMessage", CommBullMsgDef{.szBullContent = "公告"}, key);
  host->HandleNetMsg(5, FromHex("61 62"), 2, "key");
  EXPECT_THAT(TakeNotes(),
              ElementsAre("HandleSocketLinkSuccess", "HandleKickOutServerMsg 系统异常", "HandleKickOutServerMsg 封号",
                          "HandleKickOutServerMsg ", "HandleCommBullMsg 公告", "HandleNetMsg 5 ab 2 key"));
  Run("host:Destory()");
  EXPECT_FALSE(DispatcherUtil::GetDispatcher(key));
}

TEST_F(MiniGame, KeepsTheLobbysServerAliveAndLocksForAWhile) {
  Run("host:ReConnect() host:LockMsgTimer(1) host:UnLockMsg()");
  // This table does hold `iSendKeepTime`, so an `InitGame` that stored values while reading them
  // would leave 1 here in place of the default 100.
  EXPECT_ANY_THROW(Run("host:InitGame { iSendKeepTime = 1 }"));
  EXPECT_EQ(host->m_iSendKeepTime, 100);

  GlobalData::m_strIp = " cards.example ";
  GlobalData::m_iPort = 40;
  Run("host:InitGame(configuration)");
  const auto dispatcher = std::make_shared<NotedDispatcher>();
  DispatcherUtil::RegisterDispatcher("cards.example:40", dispatcher);
  DispatcherUtil::RegisterDispatcher(GDUtil::globalParams()->m_strBullKey, dispatcher);
  // The interval is 3 ticks and five are run. Both keys lead to one dispatcher, so messages sent
  // under either end up in the same list.
  for (int tick = 1; tick <= 5; ++tick) host->UpdateFiftyMs();
  EXPECT_EQ(dispatcher->sent, std::vector(2, KXFactoryMessage::KEEP_ALIVE_MSG));

  // Type 9 is added twice but must be locked once. The lock lasts 2 seconds: it still holds at 1.9
  // and is gone at 2.1.
  Run("host:AddLockMsgType(9) host:AddLockMsgType(9) host:LockMsgTimer(2)");
  RunSeconds(1.9);
  EXPECT_THAT(dispatcher->locked, ElementsAre(9));
  RunSeconds(0.2);
  EXPECT_THAT(dispatcher->locked, IsEmpty());
}

}  // namespace
