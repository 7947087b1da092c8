/*
 * Runs small Lua modules against the native script classes: commands, mediators, sessions, scene
 * scripts, behaviours, web requests and helpers. Modules are added as text, scripts leave traces
 * with `note`, and the tests compare these traces, the logged errors or the state of the models
 * with what is expected. Taking notes or errors also clears them, so each list covers just the
 * steps since the last taking.
 */
#include "script/LuaLogic.h"

#include "app/TimerManager.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/SingleDispatcher.h"
#include "net/session/GDUtil.h"
#include "script/LuaAPI.h"
#include "script/LuaBaseGameLogic.h"
#include "script/LuaBehaviour.h"
#include "script/LuaSceneMainScript.h"
#include "testing/ScriptTest.h"
#include "testing/TestWebServer.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::StartsWith;
using testing::UnorderedElementsAre;

using ScriptedLogic = ScriptTest;

// Sends each request back as its own answer, through the inbox that it was given at registration.
constexpr const char* kEchoServer = R"(return {
  RegisterQueueData = function(self, inbox) self.inbox = inbox end,
  HandleNetMsg = function(self, type, bytes) self.inbox:PutMsg(type, bytes) end,
})";

// Refuses type 7 to the native handler and claims it for the script; for other types the second
// check returns nothing, which refuses. The notes "unchecked" and "command's tick" must never show
// up: there is no check that admits inside messages, and commands get no ticks.
constexpr const char* kCommand = R"(return {
  HandleNetMsgCheckNative = function(self, type) return type ~= 7 end,
  HandleNetMsgCheckLua = function(self, type) if type == 7 then return true end end,
  HandleNetMsg = function(self, type, bytes, length) note("command", type, string.unpack("<i4", bytes), length) end,
  HandleInsideMsg = function() note "unchecked" end,
  UpdateFiftyMs = function() note "command's tick" end,
})";

TEST_F(ScriptedLogic, AScriptSendsAndItsCommandAndMediatorHearTheAnswers) {
  AddModule("AServer", kEchoServer);
  AddModule("ACommand", kCommand);
  AddModule("AMediator", R"(return {
    HandleNetMsg = function(self, type, bytes) note("mediator", type, #bytes) end,
    HandleInsideMsg = function(self, name, content) note(name, content) end,
    UpdateFiftyMs = function() ticked = true end,
  })");
  // The script keeps no reference to the command or the mediator, so after the collection they
  // live only if the center holds them.
  Run(R"(center = GameObject.Create("Net"):AddComponent("SimpleMsgDispatchCenter")
         center:AddCommand(LuaLogicCommand("ACommand"))
         center:AddMediator(LuaLogicMediator("AMediator"))
         collectgarbage())");
  const Value dispatcher = Run("server = SingleDispatcher(LuaVirtualServer 'AServer') return server");
  Find<SimpleMsgDispatchCenter>("Net")->StartWith(dispatcher.As<std::shared_ptr<SingleDispatcher>>(), true);
  RunFrames();
  // Drops whatever was noted during the start, so that the list below holds the messages alone.
  TakeNotes();

  // Three ways to send: packed bytes, a list of parts, and the server object itself. The number
  // 256 is packed into four bytes, which the command unpacks again.
  Run(R"(LuaDispatcherUtil.SendMsg(7, string.pack("<i4", 256))
         DispatcherUtil.SendMsg(8, {CheckHaveNext(), "\1\2"})
         server:SendMsg(CheckHaveNext(), 9))");
  RunSeconds(0.2);
  InsideMsgUtil::SendInsideMsg("won", 5);
  // Type 7 reaches the command before the mediator. Type 9 shows that CheckHaveNext takes 4 bytes,
  // so type 8 has 4 + 2 = 6 with its two bytes of text.
  EXPECT_THAT(TakeNotes(), ElementsAre("command 7 256 4", "mediator 7 4", "mediator 8 6", "mediator 9 4", "won 5"));
  EXPECT_EQ(Run("return ticked"), Value(true));
}

TEST_F(ScriptedLogic, CommandKeepsFromItsNativeHandlerOnlyWhatTheScriptRefuses) {
  struct Native : LuaLogicCommand {
    using LuaLogicCommand::LuaLogicCommand;
    void OnHandleNetMsg(int type, const Bytes&, int, const std::string&) override { types.push_back(type); }
    std::vector<int> types;
  };
  AddModule("ACommand", kCommand);
  // An empty module returns no table, so its command has no checks and falls back on the defaults.
  AddModule("NoTable", "");
  Native checked("ACommand"), unbound("NoTable");
  for (Native* command : {&checked, &unbound}) {
    for (const int type : {7, 8}) command->HandleNetMsg(type, Bytes(4), 4, "");
  }
  // Both commands got 7 and then 8. The module's check stopped 7; without a check both arrive.
  EXPECT_THAT(checked.types, ElementsAre(8));
  EXPECT_THAT(unbound.types, ElementsAre(7, 8));
}

TEST_F(ScriptedLogic, AScriptsSessionFillsTheModelsWithWhatItsModuleLetsThrough) {
  AddModule("ASession", "return {HandleNetMsgCheckNative = function(self, type) return type ~= 65027 end}");
  GDUtil::init(false);
  LuaBaseGameLogic session("ASession");
  const Bytes admitted = XConvert::ToByte(AuthenResBaseDef{.PlayerInfo = {.iUserID = 7}});
  const Bytes props = XConvert::ToByte(UserPropInfoResDef{.iNum = 1}, PropInfoDef{3, 4});
  session.HandleNetMsg(FactoryMessage::AUTHEN_RES_MSG, admitted, admitted.size(), "");
  session.HandleNetMsg(FactoryMessage::USER_PROPINFO_RES_MSG, props, props.size(), "");
  // The user id stays 0 instead of becoming 7, because the module refused that answer; the other
  // one got through and set prop 3 to 4.
  EXPECT_EQ(GDUtil::myPlay()->m_iUserID, 0);
  EXPECT_EQ(GDUtil::myPlay()->GetPropNum(3), 4);
}

class ScriptedMain : public LuaSceneMainScript<ScriptedMain> {
  void Init() override {
    m_luaScriptName = "AScene";
    m_preloadAssetList = {"a_json", "b_png"};
    m_bullInitInfo = DispatcherInitInfo{.m_dispatcherKey = "bull"};
    // Called last, because the script's name, the assets and the dispatcher have to be set when
    // the base starts.
    LuaSceneMainScript::Init();
  }
};

TEST_F(ScriptedLogic, SceneScriptHearsEveryStageAndCannotSpoilTheTearDown) {
  Content::Add("a_json", "{}");
  Content::Add("b_png", "");
  // The loop gives the scene one function per stage, which notes the stage and its arguments
  // without self. OnDestroy raises an error, to show that the rest of the tear-down still happens.
  AddModule("AScene", R"(local scene = { OnDestroy = function() error "spoilt" end }
    for stage in ("Init OnModuleDownloadOver OnAssetLoadStart OnAssetLoadProcess OnAssetLoadFinish OnNetReady"):gmatch "%S+" do
      scene[stage] = function(self, ...) note(stage, ...) end
    end
    return scene)");
  const Ref<ScriptedMain> main = GameObject::Create("Main")->Add<ScriptedMain>();
  EXPECT_EQ(ScriptedMain::GetInstance(), main);
  // These two come while the component is being added, before any frame has run.
  EXPECT_THAT(TakeNotes(), ElementsAre("Init", "OnModuleDownloadOver true"));
  RunFrames(10);
  // Progress is the share of assets already handled: 0 of 2, then 1 of 2. The asset of an invalid
  // type is logged but doesn't stop the loading.
  EXPECT_THAT(TakeNotes(), ElementsAre("OnAssetLoadStart", "OnAssetLoadProcess 0.0", "OnAssetLoadProcess 0.5",
                                       "OnAssetLoadFinish", "OnNetReady"));
  EXPECT_THAT(TakeErrors(), ElementsAre("PreloadAsset: invalid asset type: b_png"));
  EXPECT_TRUE(DispatcherUtil::GetDispatcher("bull"));

  // Fails the test if it ever fires; destroying the scene has to cancel it, and the two seconds
  // below leave it time to show.
  TimerManager::GetInstance().AddEvent([] { ADD_FAILURE(); }, 1);
  main->gameObject->Destroy();
  RunSeconds(2);
  EXPECT_FALSE(DispatcherUtil::GetDispatcher("bull"));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("spoilt")));
}

TEST_F(ScriptedLogic, ASceneOpensWithoutAScriptThatFailsAsItLoads) {
  Content::Add("a_json", "{}");
  Content::Add("b_png", "");
  for (const char* module : {"AScene", "AMediator"}) AddModule(module, "local x = 1\nx()");
  GameObject::Create("Main")->Add<ScriptedMain>();
  RunFrames(10);
  EXPECT_TRUE(DispatcherUtil::GetDispatcher("bull"));
  // The mediator has no table, and its tick must pass quietly: the list below has one error for
  // its loading and none for the tick.
  LuaLogicMediator("AMediator").UpdateFiftyMs();
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("AScene:2:"), HasSubstr("b_png"), HasSubstr("AMediator:2:")));
}

TEST_F(ScriptedLogic, BridgeStartsInTwoFramesAndCancelsCallsByName) {
  // The table is also a global, so that the script further down can reach the component through
  // `bridge.this`.
  AddModule("ABridge",
            R"(bridge = { Say = note, Again = note, OnCommeEvent = function(self, id, text) return text .. id end }
    for _, step in ipairs { "Awake", "Start", "Update", "OnDestroy" } do bridge[step] = function() note(step) end end
    return bridge)");
  const Ref<LuaBehaviour> bridge = GameObject::Create("LuaBrige")->Add<LuaBehaviour>();
  bridge->BindLuaScript("ABridge");
  RunFrames(3);
  EXPECT_THAT(TakeNotes(), ElementsAre("Awake", "Start", "Update"));
  // The id arrives as an integer; as a float, Lua would have joined it as "x3.0".
  EXPECT_EQ(bridge->SendCommeEvent(3, "x"), "x3");

  // Cancelling by name removes both pending calls of "Say", and the coroutine is cancelled by its
  // wait and function. The repeating call is due at 0.2 and 0.7 within the first second; its next
  // turn, at 1.2, falls after DestroyMe and must not come.
  Run(R"(local this = bridge.this
         this.usingUpdate = false
         this:LuaInvoke(0.1, "Say", { "never" })
         this:LuaInvoke(0.2, "Say", { "never" })
         this:CancelLuaInvoke("Say")
         this:RunCoroutine(Wait.NextFrame(), note, { "never" })
         this:CancelCoroutine(Wait.NextFrame(), note)
         this:LuaInvoke(0.1, note, { "once", 1 })
         this:LuaInvokeRepeating(0.2, 0.5, "Again", { "again" }))");
  RunSeconds(1);
  bridge->DestroyMe();
  RunSeconds(1);
  EXPECT_THAT(TakeNotes(), ElementsAre("once 1", "again", "again", "OnDestroy"));
}

TEST_F(ScriptedLogic, WebAnswersReachTheScripts) {
  TestWebServer server;
  // The answer's body is the matched path itself, so the notes tell which request each came from.
  server.Get("/(ok_1|OK_1)", [](const auto& request, auto& response) { response.body = request.matches[1]; });
  server.Start();
  // The bridge is destroyed right after sending, yet its two answers are still expected. The last
  // request has no handler on the server, and its callback raises the flag it got as an error.
  Run("url = '" + server.Url("/") + R"('
      local bridge = GameObject.Create("LuaBrige"):AddComponent("LuaBehaviour")
      bridge:BindLuaTable { Heard = note }
      bridge:SendHttpRequest(url .. "ok_1", "Heard")
      bridge:SendHttpRequest(url .. "OK_1", "Heard")
      bridge:DestroyMe()
      Framework.Lua.LuaDispatcherUtil.SendHttpRequest(url .. "missing", function(fine) error(tostring(fine)) end))");
  RunFrames(3);
  // Unordered, because either answer may come first. The bodies differ only in case, and the flag
  // differs with them.
  EXPECT_THAT(TakeNotes(), UnorderedElementsAre("true ok_1", "false OK_1"));
  EXPECT_THAT(TakeErrors(), ElementsAre(AllOf(StartsWith("Lua Http Req Exception => "), HasSubstr("false"))));
}

TEST_F(ScriptedLogic, ModelsCommandsAndHelpers) {
  AddModule("Command_Agree", R"(local Agree = class "Command_Agree"
    function Agree:Execute(value) ModelManager.GetModel(Terms).Agreed.Value = value end
    return Agree)");
  // Agreed is set to true twice but noted once, since only a change is reported. The mask counts
  // characters, not bytes: one stays whole, two keep the first, and four keep the first and the
  // last.
  Run(R"(Terms = class "Terms"
         function Terms:ctor() self.Agreed = ModelManager.Property(false, note) end
         for _ = 1, 2 do Command.Execute(require "Command_Agree", true) end
         for _, name in ipairs { "海", "大海", "海底捞月" } do note(PublicFunc.StringMiddleWordMask(name)) end
         note(Stringutil.ArrayToStr { "a", "b" }, Stringutil.ArrayToStr { 1, 2 }, EventTypes.C2CTimeLineFishPerformLoop)
         note(select(2, pcall(HexUtil.GetHexString, CheckHaveNext(), 3))))");
  EXPECT_THAT(TakeNotes(),
              ElementsAre("true", "海", "大*", "海**月", "a|b| 1|2| TimeLineFishPerformLoopEvent", HasSubstr("stage")));
  EXPECT_EQ(LuaAPI::DataTimeFormat(86400 + 13 * 3600 + 5, "yyyy年M月dd 'd' h:mm:ss tt\\", false),
            "1970年1月02 d 1:00:05 PM");
}

}  // namespace
