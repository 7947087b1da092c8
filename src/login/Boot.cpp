/*
 * Brings the client up in two steps: Awake loads the run configuration and applies it, then Start
 * sets up the services and managers and runs the login. The configuration has to come first,
 * because the developer options, the record log and the agent id are taken from it. The splash
 * screen goes by its own timer, however far the login has come.
 */
#include "login/Boot.h"

#include "app/CenterServerManage.h"
#include "app/ModuleManager.h"
#include "app/ServiceLocator.h"
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Package.h"
#include "engine/host/Application.h"
#include "engine/host/Device.h"
#include "login/LoginManager.h"
#include "platform/PlatformAPI.h"
#include "ui/kit/AspectRatioController.h"
#include "ui/transfers/UploadLogUtil.h"

namespace {

constexpr double kSplashSeconds = 2;
constexpr int kLoadingMsPerFrame = 30;
// 10 × 1,048,576 = 10,485,760.
constexpr int64_t kSmallestResumedFile = 10 << 20;

}  // namespace

// The mouse pointer stays visible: the login needs it, and nothing would bring it back.
void Boot::Awake() {
  StartRoutine(&Boot::HideSplash);
  Log::Info("资源系统运行模式：{0}", ZQ_GlobalData::PlayMode());
  CenterServerManage::LoadFile();
  if (CenterServerManage::m_iRunType <= CenterServerManage::kTestRun) global_hooks::openDeveloperOptions();
  ZQ_GlobalData::GAME_STATE(GameState::Login);
  Application::SetSleepTimeout(Application::kNeverSleep);
  InitRecordLog();
  if (Device::platform == RuntimePlatform::Windows) AspectRatioController::GetInstance();
  // LoginManager::Awake parses this text back into a number, so it must be set before Start
  // creates that manager.
  ZQ_GlobalData::g_pid = std::to_string(CenterServerManage::m_iAgentID);
  ZQ_GlobalData::initAppFunc();
}

void Boot::Start() {
  ServiceLocator::Initialize();
  LoginManager::ReleaseInstance();
  InitAssetSystem();
  LoginManager& login = LoginManager::GetInstance();
  // The module manager is made anew before the login runs, since the login loads its script module
  // through it.
  ModuleManager::ReleaseInstance();
  ModuleManager::GetInstance();
  global_hooks::startPayments();
  login.Run();
}

Routine Boot::HideSplash() {
  co_await Wait::Seconds(kSplashSeconds);
  PlatformAPI::hideSplash();
  gameObject->Destroy();
}

void Boot::InitRecordLog() {
  if (CenterServerManage::m_iIfRecordLog) UploadLogUtil::GetInstance().OpenLog();
}

void Boot::InitAssetSystem() {
  AssetHandle::timeSliceMs = kLoadingMsPerFrame;
  Package::resumeFromSize = kSmallestResumedFile;
}
