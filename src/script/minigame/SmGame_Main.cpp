/*
 * Runs a mini game's session between its Lua module and the card sockets. InitGame reads the
 * settings, creates the global parameters and picks the server; after that the message centres for
 * the main and the bulletin socket can be started. Messages arrive in HandleNetMsg and
 * HandleInsideMsg, which pass them to the functions that CacheHandlers took from the module.
 * UpdateFiftyMs sends the keep-alives, and Destory saves the preferences and removes both
 * dispatchers.
 */
#include "script/minigame/SmGame_Main.h"

#include "app/GlobalData.h"
#include "data/prefs/MyPlayerPrefs.h"
#include "net/DispatcherUtil.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/cards/CardSockets.h"
#include "net/records/CardSessionRecords.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/BulletGameLogic.h"
#include "net/session/FactoryGlobalParams.h"
#include "net/session/GDUtil.h"
#include "net/session/KXBaseGameLogic.h"
#include "platform/InfullRequestManager.h"

namespace {

// Reads the script's settings into typed members in one go, before InitGame changes any state.
struct Configuration {
  explicit Configuration(const LuaTable& table)
      : fromPackages(table.Get("assetLoadMode").As<int>() != 0),
        version(table.Get("strVersionNum").As<std::string>()),
        versionType(table.Get("iNowVerType").As<int>()),
        keepAliveTicks(table.Get("iSendKeepTime").As<int>()),
        testPort(table.Get("testPort").As<int>()),
        testAddress(table.Get("testIP").As<std::string>()),
        testUserId(table.Get("testUserID").As<int>()),
        testToken(table.Get("testToken").As<std::string>()) {}

  // True for any `assetLoadMode` other than 0.
  bool fromPackages;
  std::string version;
  int versionType;
  int keepAliveTicks;
  int testPort;  // below 1: the server that the lobby has named
  std::string testAddress;
  int testUserId;
  std::string testToken;
};

// Dereferences without a test, so GDUtil::init must have run; code that can be reached earlier or
// later tests `globalParams()` first.
FactoryGlobalParams& Params() { return *GDUtil::globalParams(); }

// Null both before the parameters exist and when no dispatcher is registered under the main key,
// so callers have to test it.
std::shared_ptr<IDispatcher> MainDispatcher() {
  return GDUtil::globalParams() ? DispatcherUtil::GetDispatcher(Params().m_strKey) : nullptr;
}

// Content that is no list, or an empty one, gives an empty text. Otherwise the first item counts:
// a list of "bye" and 3 gives "bye", while a first item that is nothing or an empty text gives the
// general message.
std::string KickOutText(const Value& content) {
  if (content.GetKind() != Value::Kind::List || content.Items().empty()) return "";
  const std::string text = content[0].IsNothing() ? "" : content[0].ToString();
  return text.empty() ? "系统异常" : text;
}

// The action is taken by value so that the coroutine keeps its own copy across the wait; a
// reference could outlive what it refers to.
Routine CallAfter(float seconds, Action call) {
  co_await Wait::Seconds(seconds);
  call();
}

}  // namespace

void SmGame_Main::CacheHandlers(const LuaTable& module) {
  luaHandleNetMsg = module.GetFunction("HandleNetMsg");
  luaHandleInsideMsg = module.GetFunction("HandleInsideMsg");
  luaHandleSocketLinkSuccess = module.GetFunction("HandleSocketLinkSuccess");
  luaHandleSocketDisConnect = module.GetFunction("HandleSocketDisConnect");
  luaHandleNotLinkServer = module.GetFunction("HandleNotLinkServer");
  luaHandleAuthenSuccessMsg = module.GetFunction("HandleAuthenSuccessMsg");
  luaHandleKickOutServerMsg = module.GetFunction("HandleKickOutServerMsg");
  luaHandleCommBullMsg = module.GetFunction("HandleCommBullMsg");
  luaInfullArchiveFunc = module.GetFunction("InfullArchiveFunc");
  RequireAccountInfoFunc = module.GetFunction("RequireAccountInfoFunc");
  InfullCloseFuc = module.GetFunction("InfullCloseFuc");
}

void SmGame_Main::InitGame(const LuaTable& luaTable) {
  const Configuration configuration(luaTable);
  m_iSendKeepTime = configuration.keepAliveTicks;
  GlobalData::SetAssetLoadMode(configuration.fromPackages ? AssetLoadMode::PublishAssetBundle
                                                          : AssetLoadMode::EditorResource);
  // Has to come before the writes below, which go into the parameters it sets up.
  GDUtil::init(true);
  Params().m_strVersionNum = configuration.version;
  Params().m_iNowVerType = configuration.versionType;
  // A port of 0 takes the lobby's server and ignores the other test settings; a port of 9000
  // connects to `testAddress` with the test user and token.
  if (configuration.testPort < 1) return card_sockets::UseServerFromLobby();
  card_sockets::UseTestServer(configuration.testAddress, configuration.testPort, configuration.testUserId,
                              configuration.testToken);
}

void SmGame_Main::InitMainMsgCenter() {
  // Keeps a repeated call from adding a second centre for the same socket.
  if (m_mainMsgCenter) return;
  m_mainMsgCenter = gameObject->Add<SimpleMsgDispatchCenter>();
  m_mainMsgCenter->Init(card_sockets::Main());
  m_mainMsgCenter->AddCommand(std::make_shared<KXBaseGameLogic>());
  m_mainMsgCenter->AddMediator(Borrowed(this));
  // Started last, once the socket, the command and the mediator are all in place.
  m_mainMsgCenter->StartAction(true, true);
}

void SmGame_Main::InitBullMsgCenter() {
  if (m_bullMsgCenter) return;
  m_bullMsgCenter = gameObject->Add<SimpleMsgDispatchCenter>();
  m_bullMsgCenter->Init(card_sockets::Bulletins());
  m_bullMsgCenter->AddCommand(std::make_shared<KXBulletGameLogic>());
  m_bullMsgCenter->StartAction(false, true);
}

void SmGame_Main::SendAuthenReq() {
  Log::Info("SendAuthenReq----");
  KXBaseSendMsg::SendAuthenReq(Params().m_strKey);
}

void SmGame_Main::ReConnect() { card_sockets::Reconnect(); }

void SmGame_Main::Destory() {
  Log::Info("SmGame_Main:Destory---");
  // Comes before the early return, so the preferences are saved even if the parameters were never
  // set up.
  MyPlayerPrefs::Save();
  if (!GDUtil::globalParams()) return;
  for (const std::string& key : {Params().m_strKey, Params().m_strBullKey}) {
    // A dispatcher that is already gone is skipped, so calling this twice does no harm.
    if (DispatcherUtil::GetDispatcher(key)) DispatcherUtil::DestorySocketDispatcher(key);
  }
}

void SmGame_Main::QuitGame() { GlobalData::SmallGameQuit(0); }

// Only collects types, each once; nothing is locked until LockMsgTimer runs.
void SmGame_Main::AddLockMsgType(int iMsgType) {
  if (std::ranges::count(m_lisLockMsgType, iMsgType) == 0) m_lisLockMsgType.push_back(iMsgType);
}

// Locks all collected types at once. With 5 seconds the unlock follows by itself; with 0 or less
// the lock stays until UnLockMsg is called. The list is not emptied here, so the next lock covers
// the same types.
void SmGame_Main::LockMsgTimer(float sec) {
  const auto dispatcher = MainDispatcher();
  if (!dispatcher) return;
  dispatcher->LockMsgType(m_lisLockMsgType);
  if (sec > 0) Later(&SmGame_Main::UnLockMsg, sec);
}

void SmGame_Main::UnLockMsg() {
  if (const auto dispatcher = MainDispatcher()) dispatcher->UnlockMsg();
}

// Type 0 opens the ordinary recharge panel, any other value the gem panel. The callbacks read the
// cached functions only when they run, so they use what CacheHandlers stored last.
void SmGame_Main::RecrgeEvent(int InfullType) {
  InfullRequestManager& recharge = InfullRequestManager::GetInstance();
  InfullType == 0 ? recharge.ShowCrgePanel() : recharge.ShowCrgeGemPanel();
  recharge.SetInfullArchiveFunc({this, [this] { luaInfullArchiveFunc(luaTable); }});
  recharge.SetRequireAccountInfoFunc({this, [this] { RequireAccountInfoFunc(luaTable); }});
  recharge.SetInfullCloseFuc({this, [this] { InfullCloseFuc(luaTable); }});
}

RoutineHandle SmGame_Main::WaitForSec(float sec, Action cb) { return StartRoutine(CallAfter(sec, cb)); }

void SmGame_Main::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) {
  luaHandleNetMsg(luaTable, iMsgType, AsText(pMsg), iLen, strSocketDispatcherKey);
}

// A known message first calls its own handler and then still reaches the general one below, so a
// script that defines both hears a successful link twice.
void SmGame_Main::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    luaHandleSocketLinkSuccess(luaTable);
  } else if (strMsgType == SocketStatusInfo::SOCKET_ERROR) {
    luaHandleSocketDisConnect(luaTable);
  } else if (strMsgType == SocketStatusInfo::SOCKET_NOT_LINK) {
    luaHandleNotLinkServer(luaTable);
  } else if (strMsgType == SessionMessages::LOGIN_AUTHENTICATION_SUCCESS) {
    luaHandleAuthenSuccessMsg(luaTable);
  } else if (strMsgType == SessionMessages::KICK_OUT_SERVER_MSG_COMMAND) {
    luaHandleKickOutServerMsg(luaTable, KickOutText(msgContent));
  } else if (strMsgType == KXBulletGameLogic::KXBULL_MESSAGE) {
    // Expects the content of this message to be a CommBullMsgDef and gives the script only its
    // text.
    luaHandleCommBullMsg(luaTable, msgContent.As<CommBullMsgDef>().szBullContent);
  }
  luaHandleInsideMsg(luaTable, strMsgType, msgContent);
}

// Counts calls and sends on the one that reaches the limit: with a limit of 100, the first 99
// calls return early, the hundredth sends and the count restarts at 0. A limit of 1 or less sends
// on each call.
void SmGame_Main::UpdateFiftyMs() {
  if (++m_ikeepTime < m_iSendKeepTime) return;
  card_sockets::SendKeepAlives();
  m_ikeepTime = 0;
}
