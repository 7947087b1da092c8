/*
 * Prepares the process as a login would, for a new user on the test's server, and then loads the
 * lobby and waits until it can be used. The mediator's anchors are handed to the fixture last, for
 * presses and lookups by name. Alerts and incoming replies can then be handled from the test.
 */
#include "testing/InLobby.h"

#include "app/CenterServerManage.h"
#include "app/ModuleManager.h"
#include "app/ServiceLocator.h"
#include "assets/AssetsUtil.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/LuaManager.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

constexpr double kAlertFadeSeconds = 0.5;

// Services, configuration and scripts are set up before the module configuration is parsed.
void DoWhatTheLoginDoes() {
  CenterServerManage::LoadFile();
  ZQ_GlobalData::initAppFunc();
  ServiceLocator::Initialize();
  static ConfigManager* const config = new ConfigManager;  // for the life of the process, as in the game
  config->OnCreate({});
  config->LoadConfig();
  LuaManager::GetInstance().InitLuaEnv();
  ModuleManager::GetInstance().ParseConfig(AssetsUtil::GetAsset<TextAsset>("moduleConfig_json")->text);
}

}  // namespace

BeforeLobby::BeforeLobby() : user(server.NewUser("tester01")) {
  DoWhatTheLoginDoes();
  ZQ_GlobalData::m_iUserId = user.account.id;
  ZQ_GlobalData::m_szUserToken = user.token;
  ZQ_GlobalData::g_szUserName = user.account.name;
}

void BeforeLobby::EnterLobby() {
  Scene::Load(kLobbyScene);
  RunFrames(2);
  // Taking input isn't enough: requests may still be open then, and their replies could change the
  // lobby in the middle of a test.
  if (!RunUntil(LobbyTakesInput)) throw std::runtime_error("the lobby takes no input");
  AwaitReplies();
  anchor = Mediator().m_anchor;
  centerAnchor = Mediator().m_centerAnchor;
  uiRoot = anchor->Root();
}

void BeforeLobby::AwaitReplies() {
  if (!RunUntil([] { return !ZQ_LbHttpMsgReq::IsAnyPending(); })) throw std::runtime_error("a request has no reply");
}

// Can be called while the scene is still loading, so the mediator and its anchor are checked
// before the event router above them is asked.
bool BeforeLobby::LobbyTakesInput() {
  const auto mediator = ZQ_LbMainMediator::Instance();
  return mediator && mediator->m_anchor && mediator->m_anchor->GetAbove<UIEventRouter>()->Enabled();
}

ZQ_LbMainMediator& BeforeLobby::Mediator() { return *ZQ_LbMainMediator::Instance(); }

ZQ_LbPlayerNode& BeforeLobby::Player() { return *GDUtil::LobbyPlayerNode(); }

void BeforeLobby::UnlockScreen() { Mediator().ScreenColliderPanel()->UnlockScreen(); }

// An empty text means that no alert is up, which is what the callers wait on.
std::string BeforeLobby::AlertText() {
  return ZQ_AlertPanel::IsUp() ? ZQ_AlertPanel::GetInstance()->messageContent->Text() : "";
}

void BeforeLobby::AnswerAlert(std::string_view button) {
  // Half a second passes before the press for the alert to fade in, and again afterwards for it to
  // fade out.
  RunSeconds(kAlertFadeSeconds);
  Press(button);
  RunSeconds(kAlertFadeSeconds);
}

// Skips the network and hands the reply to the lobby's commands first and then to its mediators,
// under the lobby's own key. The lobby has to exist by then.
void BeforeLobby::Receive(int type, const Bytes& reply) {
  const ZQ_LobbyMain& main = *ZQ_LobbyMain::GetInstance();
  const std::string key = main.m_mainInitInfo->m_dispatcherKey;
  for (const auto& command : main.m_mainCommandList) command->HandleNetMsg(type, reply, reply.size(), key);
  for (const auto& mediator : main.m_mainMediatorList) mediator->HandleNetMsg(type, reply, reply.size(), key);
}
