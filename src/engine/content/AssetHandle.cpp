/*
 * Turns a key into a loaded asset, either at once or on a later frame. A handle takes its info
 * from `Content`, and completing it goes through `LoadAsset`, which reads and decodes.
 * Asynchronous handles wait in one shared queue, which also keeps them alive, until a frame
 * callback completes those with nothing left to download.
 */
#include "engine/content/AssetHandle.h"

#include <algorithm>

#include "engine/content/Content.h"
#include "engine/content/Package.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/scene/Frame.h"

namespace {

constexpr int kFilesAtOnce = 10;
constexpr int kRetries = 3;

std::vector<std::shared_ptr<AssetHandle>>& Queued() {
  static auto& handles = *new std::vector<std::shared_ptr<AssetHandle>>;
  return handles;
}

}  // namespace

AssetInfo AssetInfo::At(const std::string& key, const std::string& path) {
  // "ui/icons/a.png" gets the module "ui"; a path without a slash is its own module.
  return {key, path, path.substr(0, path.find('/'))};
}

bool AssetInfo::HasTag(const std::vector<std::string>& tags) const {
  return IsValid() && std::find(tags.begin(), tags.end(), module) != tags.end();
}

std::shared_ptr<AssetHandle> AssetHandle::Create(const std::string& key, AssetKind kind) {
  const auto handle = std::make_shared<AssetHandle>();
  handle->info_ = Content::Info(key);
  handle->kind_ = kind;
  return handle;
}

std::shared_ptr<AssetHandle> AssetHandle::Load(const std::string& key, AssetKind kind) {
  const auto handle = Create(key, kind);
  handle->Complete();
  return handle;
}

std::shared_ptr<AssetHandle> AssetHandle::LoadAsync(const std::string& key, AssetKind kind) {
  const auto handle = Create(key, kind);
  if (Package::Default().NeedsDownload({handle->info_})) {
    handle->download_ = Package::Default().CreateDownloader({handle->info_}, kFilesAtOnce, kRetries);
    handle->download_->Begin();
  }
  Queued().push_back(handle);
  Frame::On(Frame::Phase::Input).AddOnce(&CompleteQueued);
  return handle;
}

void AssetHandle::Complete() {
  // Set before the work, so a handle loads at most once, and not at all after `Release`.
  if (std::exchange(done_, true)) return;
  if (download_ && download_->IsDone() && !download_->Succeeded()) {
    Log::Error("the asset \"{}\" can't be downloaded", info_.key);
    return;
  }
  asset_ = LoadAsset(info_.key, *kind_.type, kind_.decode);
}

void AssetHandle::Release() {
  if (download_) download_->Cancel();
  asset_.reset();
  done_ = true;
  valid_ = false;
}

void AssetHandle::CompleteQueued() {
  const int64_t start = Clock::SteadyMs();
  // Walks a copy, because decoding may queue further loads and so change the list.
  for (const auto& handle : std::vector(Queued())) {
    if (!handle->download_ || handle->download_->IsDone()) handle->Complete();
    // Checked after each handle: with 30 ms and loads of 20 ms each, two complete (40 > 30) and
    // the third waits.
    if (Clock::SteadyMs() - start > timeSliceMs) break;
  }
  std::erase_if(Queued(), [](const auto& handle) { return handle->IsDone(); });
}
