#pragma once

#include <memory>
#include <string>

#include "engine/content/Manifest.h"

class BundleStore;
class WebRequest;

// One try at downloading one bundle into the cache. Destroying it breaks it off; the next try goes on from there.
class BundleFetch {
 public:
  BundleFetch(std::shared_ptr<BundleStore> store, Bundle bundle, std::string url);
  ~BundleFetch();

  bool IsDone() const { return done_; }
  const std::string& Error() const { return error_; }
  int64_t BytesOnDisk() const { return written_; }
  // Stalls the frame until it is done.
  void Complete();

 private:
  void Write(WebRequest& request);
  void Finish(WebRequest& request);
  void Fail(std::string error);
  void StartOver();

  std::shared_ptr<BundleStore> store_;
  Bundle bundle_;
  std::shared_ptr<WebRequest> request_;
  int64_t written_ = 0;
  bool answered_ = false;
  bool done_ = false;
  std::string error_;
};
