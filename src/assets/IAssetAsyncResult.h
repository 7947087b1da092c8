/*
 * Gives callers one view of a load, whether it is running, finished or released.
 * WyvAssetAsyncResult answers by asking its AssetHandle each time and stores no state of its own.
 * A caller polls IsDone, awaits Done or forces the end with WaitForAsyncComplete, and then reads
 * GetResult.
 */
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/content/AssetHandle.h"
#include "engine/scene/Routine.h"

// A load that `AssetsUtil` has handed out.
class IAssetAsyncResult : public std::enable_shared_from_this<IAssetAsyncResult> {
 public:
  virtual ~IAssetAsyncResult() = default;

  // True after a failed load as well, so check the result for null.
  virtual bool IsDone() const = 0;
  virtual bool IsValid() const = 0;
  virtual std::shared_ptr<Asset> GetResult() const = 0;
  template <class T>
  std::shared_ptr<T> GetResult() const {
    // Null both when there is no asset and when it is of another type.
    return std::dynamic_pointer_cast<T>(GetResult());
  }
  virtual void WaitForAsyncComplete() = 0;
  bool HasTag(const std::string& tag) const { return HasTag(std::vector{tag}); }
  virtual bool HasTag(const std::vector<std::string>& tags) const = 0;
  virtual void Release() = 0;

  // `co_await result->Done();`
  Wait Done() {
    // The captured pointer keeps this result alive while someone waits, even if the record list
    // drops it. The object must be owned by a shared_ptr, or shared_from_this throws.
    return Wait::Until([self = shared_from_this()] { return self->IsDone(); });
  }
};

class WyvAssetAsyncResult : public IAssetAsyncResult {
 public:
  explicit WyvAssetAsyncResult(std::shared_ptr<AssetHandle> handle);

  using IAssetAsyncResult::GetResult;
  using IAssetAsyncResult::HasTag;
  bool IsDone() const override { return _assetOperationHandle->IsDone(); }
  bool IsValid() const override { return _assetOperationHandle->IsValid(); }
  std::shared_ptr<Asset> GetResult() const override { return _assetOperationHandle->GetAsset(); }
  void WaitForAsyncComplete() override { _assetOperationHandle->Complete(); }
  bool HasTag(const std::vector<std::string>& tags) const override {
    return _assetOperationHandle->Info().HasTag(tags);
  }
  void Release() override { _assetOperationHandle->Release(); }

 private:
  // Never null, as the constructor refuses that; it is kept after Release, so IsValid can still be
  // asked.
  std::shared_ptr<AssetHandle> _assetOperationHandle;
};
