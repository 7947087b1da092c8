#include "login/nodes/CheckResourcesForLoginScene.h"

#include "app/CenterServerManage.h"
#include "app/ModuleManager.h"
#include "assets/AssetsUtil.h"
#include "assets/GameDecryptionServices.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Package.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventUtils.h"
#include "login/ZQ_LoadingRoot.h"
#include "login/nodes/DoLoginMsgLogic.h"
#include "platform/PlatformAPI.h"

namespace {

using ModuleEventDefine::OnModuleDownloadOver;

constexpr double kTimeLimit = 60;
constexpr int kSecondsToRetry = 5;

PackageSetup SetupOfPlayMode(int playMode) {
  using enum PackageSetup::Mode;
  PackageSetup setup;
  setup.mode = std::array{Simulated, Offline, Host}.at(playMode);
  if (setup.mode != Simulated) setup.decryption = std::make_shared<GameDecryptionServices>();
  if (setup.mode == Host) {
    setup.isBuiltIn = &GameQueryServices::QueryStreamingAssets;
    setup.hostUrl = setup.fallbackHostUrl =
        fmt::format("{}/kelvo/{}/{}", ZQ_GlobalData::downloadUrl, str::Lower(Platform::GetPlatformKey()),
                    CenterServerManage::bundleVersion);
  }
  return setup;
}

}  // namespace

void CheckResourcesForLoginScene::OnEnter(LoginStateContext& context) {
  REPLACEABLE(this, context);
  _currentStep = Step::None;
  _packageName = context.DefaultPackageName;
}

void CheckResourcesForLoginScene::OnUpdate(LoginStateContext& context) {
  REPLACEABLE(this, context);
  switch (_currentStep) {
    case Step::None:
      _currentStep = Step::InitializePackage;
      return;
    case Step::InitializePackage:
      return InitializePackage(context);
    case Step::WaitingForInitializePackage:
      return AwaitInitialization(context);
    case Step::UpdatePackageVersion:
      _updatePackageVersionOperation = Package::Find(_packageName)->RequestVersion(kTimeLimit);
      _currentStep = Step::WaitingForUpdatePackageVersion;
      return;
    case Step::WaitingForUpdatePackageVersion:
      return AwaitVersion(context);
    case Step::UpdateManifest:
      _updatePackageManifestOperation =
          Package::Find(_packageName)->UpdateManifest(ZQ_GlobalData::BUNDLE_KEY(), kTimeLimit);
      context.LoadingRoot->SetLoadingProgress(0.8f);
      _currentStep = Step::WaitingForUpdateManifest;
      return;
    case Step::WaitingForUpdateManifest:
      return AwaitManifest(context);
    case Step::DownloadFiles:
      return DownloadFiles(context);
    case Step::Over:
      return _stateMachine->ChangeState<DoLoginMsgLogic>();
  }
}

void CheckResourcesForLoginScene::InitializePackage(LoginStateContext& context) {
  if (Package::Find(_packageName)) {
    AssetsUtil::UnloadAdditionalAssetByTag(context.AssetTags);
    _currentStep = Step::Over;
    return;
  }
  const PackageSetup setup = SetupOfPlayMode(ZQ_GlobalData::PlayMode());
  const std::shared_ptr<Package> package = Package::Create(_packageName);
  package->MakeDefault();
  _initializationOperation = package->Initialize(setup);
  _currentStep = Step::WaitingForInitializePackage;
}

void CheckResourcesForLoginScene::AwaitInitialization(LoginStateContext& context) {
  if (!HasSucceeded(*_initializationOperation, context, "初始化资源系统失败！", [] { Application::Quit(); })) return;
  context.LoadingRoot->SetLoadingProgress(0.5f);
  _currentStep = Step::UpdatePackageVersion;
}

void CheckResourcesForLoginScene::AwaitVersion(LoginStateContext& context) {
  const PackageOperation& request = *_updatePackageVersionOperation;
  if (!HasSucceeded(request, context, "更新资源版本失败！", RetryFrom(Step::UpdatePackageVersion))) return;
  Log::Info("packageVersion = {}", request.version);
  ZQ_GlobalData::BUNDLE_KEY(request.version);
  context.LoadingRoot->SetLoadingProgress(0.6f);
  _currentStep = Step::UpdateManifest;
}

void CheckResourcesForLoginScene::AwaitManifest(LoginStateContext& context) {
  if (!HasSucceeded(*_updatePackageManifestOperation, context, "更新资源清单失败！", RetryFrom(Step::UpdateManifest))) {
    return;
  }
  context.LoadingRoot->SetLoadingProgress(1);
  _currentStep = Step::DownloadFiles;
}

// Reports a failure once.
bool CheckResourcesForLoginScene::HasSucceeded(const PackageOperation& operation, LoginStateContext& context,
                                               const std::string& failure, Action onConfirm) {
  if (!operation.done || _waitingFlag) return false;
  if (operation.Succeeded()) return true;
  _waitingFlag = true;
  Log::Error("{}{}", failure, operation.error);
  context.LoadingRoot->ShowAlert(failure, onConfirm);
  return false;
}

Action CheckResourcesForLoginScene::RetryFrom(Step step) {
  return {this, [this, step] {
            _waitingFlag = false;
            _currentStep = step;
          }};
}

void CheckResourcesForLoginScene::DownloadFiles(LoginStateContext& context) {
  if (_onDownloadOver) return;
  _onDownloadOver = {this,
                     [this, &context](const OnModuleDownloadOver& over) { FinishDownload(context, over.IsSuccess); }};
  EventUtils::AddListener<OnModuleDownloadOver>(_onDownloadOver);
  ModuleManager::GetInstance().LoadModule(context.AssetTags, Borrowed(context.LoadingRoot.Get()));
}

void CheckResourcesForLoginScene::FinishDownload(LoginStateContext& context, bool succeeded) {
  EventUtils::RemoveListener<OnModuleDownloadOver>(_onDownloadOver);
  if (succeeded) {
    _currentStep = Step::Over;
    _onDownloadOver = nullptr;
  } else {
    context.LoadingRoot->ShowAlert("游戏资源更新失败，请检查网络后重试。",
                                   {this, [this] { _onDownloadOver = nullptr; }}, kSecondsToRetry);
  }
}
