/*
 * Takes the login from its web channel to its first screen in two stages. The first creates the
 * configuration manager, opens the HTTP dispatcher with the global parameters, and hands over to
 * the second within the same call. The second loads the configuration through that manager and
 * starts a routine on the state machine's owner, which goes on over later frames, after OnEnter
 * has returned.
 */
#include "login/nodes/DoLoginMsgLogic.h"

#include "app/CenterServerManage.h"
#include "app/QualityManager.h"
#include "assets/AssetsUtil.h"
#include "assets/PrefabAssetRef.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Content.h"
#include "engine/content/Template.h"
#include "engine/host/KeyStore.h"
#include "engine/reflect/Replaceable.h"
#include "login/ZQ_LoadingRoot.h"
#include "login/ZQ_LoginCommand.h"
#include "login/panels/ZQ_LoginTipPanel.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/http/HttpStages.h"
#include "net/session/GDUtil.h"
#include "script/LuaManager.h"
#include "ui/framework/LuaWidgetPanel.h"

namespace {

// The configuration is read once, and lives as long as the process.
void CreateConfigManager() {
  if (!ConfigManager::Exists()) (new ConfigManager)->OnCreate({});
}

DispatcherInitInfo WebChannel() {
  const FactoryGlobalParams& params = *GDUtil::globalParams();
  DispatcherInitInfo info;
  info.m_type = DispathcerType::HTTP;
  info.m_dispatcherKey = params.m_strKey;
  info.m_aesDec = std::make_shared<ZQ_HttpAesDecMd5>();
  info.m_logicDataBale = std::make_shared<HttpLogicDataPackDefault>(0, "");
  info.m_httpDataPack = std::make_shared<HttpImpl::HttpDataPackDefault>();
  info.m_strURL = params.m_strUrl;
  info.m_strBakURL = params.m_strBakUrl;
  return info;
}

// Runs at the end of the login screen's set-up, so the tip isn't behind the loading screen. It
// does nothing when the store names no broken file.
void WarnOfBrokenKey() {
  const auto file = KeyStore::BrokenFile();
  if (!file) return;
  Log::Warning("the saved accounts can't be read without {}", file->string());
  ZQ_LoginTipPanel::GetInstance()->Display(
      fmt::format("保存的账号暂时无法使用，新账号也无法保存。\n请检查此文件的所有者和权限：\n{}", file->string()));
}

// The result is written through `instance` after a suspension, so the caller's variable must
// outlive the routine. ShowLoginScreen sees to this by keeping the variable in its own frame and
// awaiting the routine.
Routine InstantiateOnceLoaded(std::string key, Ref<GameObject>* instance) {
  const auto handle = AssetHandle::LoadAsync(key, AssetKind::Of<Template>());
  co_await Wait::Until([handle] { return handle->IsDone(); });
  *instance = Instantiate(std::static_pointer_cast<Template>(handle->GetAsset()));
  (*instance)->Add<PrefabAssetRef>()->SetPrefabAssetRef(handle);
}

}  // namespace

// The order counts: the dispatcher's information is filled in before Init reads it, and the
// command is in the list before AddCommand passes the list on. The change of state stands last
// because it enters DisplayLoginPanel at once.
void DoLoginMsgLogic::OnEnter(LoginStateContext& context) {
  REPLACEABLE(this, context);
  CreateConfigManager();
  QualityManager::InitQuality();
  _loginMsgLogic = GameObject::Create("LoginMsgLogic");
  // The context shares this information because its Clear needs the key to close the dispatcher
  // again.
  context.DispatcherInitInfo = std::make_shared<DispatcherInitInfo>(WebChannel());
  m_mainCommandList.push_back(Borrowed(GameObject::Create("ZQ_LoginCommand")->Add<ZQ_LoginCommand>().Get()));

  const Ref<SimpleMsgDispatchCenter> center = _loginMsgLogic->Add<SimpleMsgDispatchCenter>();
  center->Init(*context.DispatcherInitInfo);
  center->AddCommand(m_mainCommandList);
  center->StartAction(true, true);

  Content::UnloadUnused();
  _stateMachine->ChangeState<DisplayLoginPanel>();
}

void DisplayLoginPanel::OnEnter(LoginStateContext& context) {
  REPLACEABLE(this, context);
  // The routine uses the context after its suspensions, when this call is long over, so the
  // context must live until the routine is done.
  _loginStateContext = &context;
  ConfigManager::Instance()->LoadConfig();
  _stateMachine->Owner().StartRoutine(ShowLoginScreen());
}

Routine DisplayLoginPanel::ShowLoginScreen() {
  if (!LuaManager::HasEnv()) LuaManager::GetInstance().InitLuaEnv();
  Ref<GameObject> root;
  co_await InstantiateOnceLoaded("ZQ_LoginRoot_prefab", &root);
  Ref<GameObject> background;
  co_await InstantiateOnceLoaded("ZQ_LoginBgPanel_prefab", &background);
  background->Get<LuaWidgetPanel>()->ShowInstant();
  // Waits for the background to be shown, so that no bare frame lies between the two screens.
  _loginStateContext->LoadingRoot->Hide();
  AssetsUtil::Instantiate("ZQ_LoginMain_prefab");
  WarnOfBrokenKey();
  ZQ_GlobalData::isScenceLoadComplete = 1;  // a channel's login that was begun in the lobby goes on
  if (CenterServerManage::m_iRunType <= CenterServerManage::kTestRun) {
    Instantiate(Content::LoadResource<Template>("prefab/ConsoleCommandsSystem"));
  }
}
