/*
 * Drives a centre through simulated frames and compares, in order, what its receivers write to one
 * shared log. A `Listener` logs the messages it gets, and `Heard` takes the log away, so a check
 * covers only what came since the one before. An `EchoServer` behind a `SingleDispatcher` gives a
 * request straight back as a message, which then waits for the next frame; the last test uses real
 * sockets to scripted servers instead.
 */
#include "net/SimpleMsgDispatchCenter.h"

#include "engine/core/Clock.h"
#include "engine/lua/LuaState.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/scene/Frame.h"
#include "net/CommandGetterUtil.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/Samples_test.h"
#include "net/SingleDispatcher.h"
#include "testing/EngineTest.h"
#include "testing/ScriptedServer.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

std::vector<std::string> heard;

std::vector<std::string> Heard() { return std::exchange(heard, {}); }

template <class Role, class Base = Object>
struct Listener : Base, Role {
  std::string name;
  int ticks = 0;
  Callback<void(int)> onMessage;

  explicit Listener(std::string name = "component") : name(std::move(name)) {}
  void HandleNetMsg(int type, const Bytes& message, int length, const std::string& key) override {
    // Logged before `onMessage` runs, so the line is there even if the callback throws, and stands
    // ahead of those that the callback causes.
    heard.push_back(fmt::format("{} {} {} {}", name, type, length, key));
    onMessage(type);
  }
  void HandleInsideMsg(const std::string& message, const Value&) override { heard.push_back(name + " " + message); }
  void UpdateFiftyMs() override { ++ticks; }
  void Dispose() override { heard.push_back(name + " disposed"); }
};
using Command = Listener<IGameLogicCommand>;
using Mediator = Listener<IGameLogicMediator>;

struct EchoServer : IVirtualServer {
  std::shared_ptr<Inbox> inbox;

  void RegisterQueueData(std::shared_ptr<Inbox> queues) override { inbox = queues; }
  void HandleNetMsg(int type, const Bytes& message, int) override { inbox->PutMsg(type, message); }
};

class DispatchCentre : public EngineTest {
 protected:
  Ref<SimpleMsgDispatchCenter> Make(const std::string& key) {
    const auto centre = GameObject::Create(key)->Add<SimpleMsgDispatchCenter>();
    centre->m_dispatcherInitInfo.m_dispatcherKey = key;
    centre->AddCommand(command);
    return centre;
  }
  void StartEchoing(SimpleMsgDispatchCenter& centre, bool isDefault = true) {
    centre.StartWith(std::make_shared<SingleDispatcher>(std::make_shared<EchoServer>()), isDefault);
  }

  const std::shared_ptr<Command> command = std::make_shared<Command>("command");
};

TEST_F(DispatchCentre, HandsMessagesToCommandsThenMediatorsAndStatusAfterThem) {
  const auto centre = Make("main");
  centre->AddMediator(std::make_shared<Mediator>("view"));
  StartEchoing(*centre);
  const auto late = std::make_shared<Command>("late");
  centre->AddCommand(late);

  // The link's success is queued before the messages and still heard after them, because a frame
  // drains the messages first.
  DispatcherUtil::GetDispatcher("main")->Connect("host", 7000);
  DispatcherUtil::SendMsg(1, MsgHeadDef());
  // Its two parts arrive as one message of 12 + 20 = 32 bytes.
  DispatcherUtil::SendMsg(2, std::vector{Bytes(12), Bytes(20)}, "main");
  DispatcherUtil::SendMsg(3, MsgHeadDef(), "nobody");
  RunFrames();
  EXPECT_THAT(Heard(), ElementsAre("command 1 8 main", "view 1 8 main", "command 2 32 main", "view 2 32 main",
                                   "command socketLinkSuccess", "view socketLinkSuccess"));
  EXPECT_EQ(late->ticks, 1);

  centre->gameObject->DestroyNow();
  EXPECT_THAT(Heard(), ElementsAre("view disposed"));
  EXPECT_FALSE(DispatcherUtil::GetDispatcherCenter());
}

TEST_F(DispatchCentre, AFailingReceiverLosesOneMessageAndStopEndsTheDrain) {
  const auto centre = Make("main");
  StartEchoing(*centre);
  // The throw for type 1 is logged as one error and the drain goes on to type 2, whose handler
  // stops the centre. Type 3 thus stays queued, and the last check takes it from the dispatcher.
  command->onMessage = [&](int type) { type == 1 ? throw std::runtime_error("broken") : centre->Stop(); };
  for (const int type : {1, 2, 3}) DispatcherUtil::SendMsg(type, MsgHeadDef());
  RunFrames(3);
  EXPECT_THAT(Heard(), ElementsAre("command 1 8 main", "command 2 8 main"));
  EXPECT_EQ(TakeErrors().size(), 1u);
  EXPECT_EQ(DispatcherUtil::GetDispatcher("main")->GetMsg()->iMsgType, 3);
}

TEST_F(DispatchCentre, TicksTwentyTimesASecondAtMostOnceAFrameWhateverTheWallClockDoes) {
  StartEchoing(*Make("main"));
  RunFrames();
  Clock::SetWallMs(Clock::WallMs() - 3'600'000);
  RunSeconds(1.04);
  // The first frame ticks at once, and in the 1040 ms after it 20 more come due, the last at 1000:
  // 1 + 20 = 21. Setting the wall clock back an hour changes nothing, since ticks go by the steady
  // clock.
  EXPECT_EQ(command->ticks, 21);
  Frame::RunSimulated(1);
  EXPECT_EQ(command->ticks, 22);
  // The one long frame above gave a single tick, so each of these ten takes one of those still
  // owed: 22 + 10 = 32.
  RunFrames(10);
  EXPECT_EQ(command->ticks, 32) << "it catches up";
}

TEST_F(DispatchCentre, InsideMessagesGoAtOnceToTheLastDefaultAndMayNest) {
  EXPECT_THROW(InsideMsgUtil::SendInsideMsg("early"), std::out_of_range);
  StartEchoing(*Make("first"));
  const auto second = Make("second");
  const auto component = GameObject::Create("panel")->Add<Listener<IGameLogicMediator, Component>>();
  second->AddMediator(Borrowed(component.Get()));
  StartEchoing(*second);
  // Not a default, so `second` keeps the inside messages that name no key.
  StartEchoing(*Make("side"), false);

  // `command` comes before the component in the fan-out, so the nested message reaches both before
  // the component gets message 5 itself.
  command->onMessage = [](int) { InsideMsgUtil::SendInsideMsg("nested"); };
  InsideMsgUtil::SendNetMsg(5, MsgHeadDef(), "second");
  EXPECT_THAT(Heard(), ElementsAre("command 5 8 second", "command nested", "component nested", "component 5 8 second"));

  component->gameObject->DestroyNow();
  InsideMsgUtil::SendInsideMsg("later");
  EXPECT_THAT(Heard(), ElementsAre("command later"));
}

TEST_F(DispatchCentre, ScriptsSendRecordsAndBytesAndReadThem) {
  StartEchoing(*Make("main"));
  const LuaState lua;
  const Value::List results = lua.DoString(R"(
    local sent, received = LBMsgHeadDef(), LBMsgHeadDef()
    sent.szUserToken = "token"
    DispatcherUtil.SendMsg(1, sent)
    DispatcherUtil.SendMsg(2, XConvert.ToByte(sent), "main")
    DispatcherUtil.SendMsg(3, "\0\1\2")
    return XConvert.ParseObject(received, XConvert.ToByte(sent)), received.szUserToken)");
  EXPECT_EQ(results, Value::ListOf(40, "token").Items());
  RunFrames();
  EXPECT_THAT(Heard(), ElementsAre("command 1 40 main", "command 2 40 main", "command 3 3 main"));
}

TEST_F(DispatchCentre, ReceiversAreFoundByAPartOfTheirNamespace) {
  const CommandList commands = CommandGetterUtil::GetCommand("samples.lob");
  ASSERT_EQ(commands.size(), 1u);
  EXPECT_TRUE(dynamic_cast<net_samples::lobby::Command*>(commands[0].get()));
  EXPECT_EQ(CommandGetterUtil::GetMediator("net_samples").size(), 1u);
  // Only the namespace is searched, so a text that runs on into the class name finds nothing.
  EXPECT_THAT(CommandGetterUtil::GetCommand("samples.lobby.Command"), IsEmpty());

  const CommandList ofTheLobby = CommandGetterUtil::GetCommand("Lobby.Command");
  ASSERT_EQ(ofTheLobby.size(), 1u);
  EXPECT_STREQ(Instance::Of(*ofTheLobby[0]).type->name, "ZQ_LbMainCommand");
}

TEST_F(DispatchCentre, ARequestIsAnsweredByTheNextFrameAndAHandlerMayMoveTheLink) {
  const auto answering = [](const char* answer) {
    return [answer](ScriptedServer::Peer& peer) {
      while (!peer.Read(12).empty()) peer.Write(FromHex(answer));
    };
  };
  // `gate` sends two bytes more than its message. They stay with the old link and mustn't disturb
  // the reading of what `room` sends.
  ScriptedServer gate(answering("0301000C 0300 0100 00000000  0301")), room(answering("0301000C 0300 0200 00000000"));
  const auto centre = Make("main");
  centre->m_dispatcherInitInfo.m_strIp = "127.0.0.1";
  centre->m_dispatcherInitInfo.m_iPort = gate.Port();
  centre->StartAction(true, true);
  // The handler replaces the dispatcher in the middle of a drain. The one success heard below is
  // that of the link to `room`: the one to `gate` was still queued when its dispatcher went.
  command->onMessage = [&](int type) {
    if (type == 1) DispatcherUtil::GetDispatcherCenter()->ChangeConnect("localhost", room.Port(), "", 0);
  };
  DispatcherUtil::SendMsg(9, MsgHeadDef());
  RunFrames();
  EXPECT_THAT(Heard(), ElementsAre("command 1 8 main", "command socketLinkSuccess"));

  // Each answer has to be in by the next frame; a single late one in 300 rounds ends the test.
  for (int round = 0; round < 300; ++round) {
    DispatcherUtil::SendMsg(9, MsgHeadDef());
    RunFrames();
    ASSERT_THAT(Heard(), ElementsAre("command 2 8 main"));
  }
  DispatcherUtil::DestroyAll();
  // With no dispatcher left, sending does nothing and doesn't throw.
  DispatcherUtil::SendMsg(9, MsgHeadDef());
  RunFrames();
  EXPECT_THAT(Heard(), IsEmpty());
}

}  // namespace
