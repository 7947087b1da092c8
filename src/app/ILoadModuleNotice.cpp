/*
 * Wraps a component in a notice made of callbacks, each bound to the matching virtual method, so
 * the component's overrides run.
 */
#include "app/ILoadModuleNotice.h"

std::shared_ptr<ILoadModuleNotice> Borrowed(ILoadModuleNotice* component) {
  const auto standIn = std::make_shared<DefaultLoadModuleNotice>();
  standIn->ModuleDownloadBegin = {component, &ILoadModuleNotice::OnModuleDownloadBegin};
  standIn->ModuleDownloadOver = {component, &ILoadModuleNotice::OnModuleDownloadOver};
  standIn->ModuleDownloadProgress = {component, &ILoadModuleNotice::OnModuleDownloadProgress};
  standIn->DownloadFileError = {component, &ILoadModuleNotice::OnModuleDownloadFileError};
  standIn->StartDownloadFile = {component, &ILoadModuleNotice::OnModuleStartDownloadFile};
  standIn->ModuleDownloadPause = {component, &ILoadModuleNotice::OnModuleDownloadPause};
  standIn->ModuleDownloadResume = {component, &ILoadModuleNotice::OnModuleDownloadResume};
  return standIn;
}
