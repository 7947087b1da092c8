#pragma once

#include "events/EventTypes.h"
#include "login/nodes/StateMachine.h"

struct PackageOperation;

// Makes the content package ready, and downloads the modules of the login scene. It takes one step a frame.
class CheckResourcesForLoginScene : public LoginNode {
 public:
  // The version is asked for before the manifest.
  enum class Step {
    None,
    InitializePackage,
    WaitingForInitializePackage,
    UpdateManifest,
    WaitingForUpdateManifest,
    UpdatePackageVersion,
    WaitingForUpdatePackageVersion,
    DownloadFiles,
    Over,
  };

  void OnEnter(LoginStateContext& context) override;
  void OnUpdate(LoginStateContext& context) override;

 private:
  using Operation = std::shared_ptr<const PackageOperation>;

  void InitializePackage(LoginStateContext& context);
  void AwaitInitialization(LoginStateContext& context);
  void AwaitVersion(LoginStateContext& context);
  void AwaitManifest(LoginStateContext& context);
  bool HasSucceeded(const PackageOperation& operation, LoginStateContext& context, const std::string& failure,
                    Action onConfirm);
  Action RetryFrom(Step step);
  void DownloadFiles(LoginStateContext& context);
  void FinishDownload(LoginStateContext& context, bool succeeded);

  Step _currentStep = Step::None;
  std::string _packageName;
  Operation _initializationOperation;
  Operation _updatePackageVersionOperation;
  Operation _updatePackageManifestOperation;
  Callback<void(const ModuleEventDefine::OnModuleDownloadOver&)> _onDownloadOver;
  bool _waitingFlag = false;  // a failure's alert is open
};
