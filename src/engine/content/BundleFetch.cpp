/*
 * Downloads one bundle into its partial file and hands it to the store for checking. The
 * constructor measures what an earlier try left and asks the server for the rest; `Write` appends
 * each piece as it arrives, and `Finish` has the store adopt the whole. An error ends the try, and
 * repeating it is up to the caller.
 */
#include "engine/content/BundleFetch.h"

#include <fstream>

#include "engine/content/BundleStore.h"
#include "engine/content/Package.h"
#include "engine/host/WebRequest.h"

namespace {

constexpr int kWhole = 200;
constexpr int kRest = 206;
constexpr int kNoSuchRange = 416;
constexpr double kSilenceLimit = 20;
constexpr double kLongestStall = 20;

}  // namespace

BundleFetch::BundleFetch(std::shared_ptr<BundleStore> store, Bundle bundle, std::string url)
    : store_(std::move(store)), bundle_(std::move(bundle)), request_(WebRequest::Create(std::move(url))) {
  std::error_code missing;
  std::filesystem::create_directories(store_->CacheFolder(), missing);
  written_ = std::filesystem::file_size(store_->PartialFile(bundle_), missing);
  // A missing file, one that is already full length, and a bundle too small to resume all begin at
  // byte 0. With 400 of 1000 bytes on disk the request starts at 400.
  if (missing || written_ >= bundle_.size || bundle_.size < Package::resumeFromSize) StartOver();

  request_->rangeFrom = written_;
  request_->silenceLimit = kSilenceLimit;
  request_->onData = {this, &BundleFetch::Write};
  request_->onDone = {this, &BundleFetch::Finish};
  request_->Send();
}

// The callbacks hold a bare pointer to this object, so the request must not outlast it. The
// partial file stays for the next try.
BundleFetch::~BundleFetch() { request_->Abort(); }

void BundleFetch::Complete() { request_->Complete(kLongestStall); }

void BundleFetch::Write(WebRequest& request) {
  const std::string bytes = request.TakeBody();
  // The body of any other answer, such as an error page, must not get into the bundle.
  if (request.Status() != kWhole && request.Status() != kRest) return;
  // A 200 brings the file from its first byte although a range was asked for, so the old part has
  // to go. Only the first piece may do this, or each later one would delete those before it.
  if (!std::exchange(answered_, true) && request.Status() == kWhole) StartOver();
  if (written_ + std::ssize(bytes) > bundle_.size) {
    StartOver();
    return Fail("it is longer than the manifest says");
  }
  std::ofstream file(store_->PartialFile(bundle_), std::ios::binary | std::ios::app);
  if (!file.write(bytes.data(), bytes.size()).flush()) return Fail("it can't be written to the cache");
  written_ += bytes.size();
}

void BundleFetch::Finish(WebRequest& request) {
  // The server has nothing from that position on; without the partial file the next try asks from
  // 0.
  if (request.Status() == kNoSuchRange) StartOver();
  if (!request.Succeeded()) return Fail(request.Error());
  if (!store_->Adopt(bundle_)) return Fail("its hash is wrong");
  done_ = true;
}

void BundleFetch::Fail(std::string error) {
  request_->Abort();
  error_ = std::move(error);
  done_ = true;
}

void BundleFetch::StartOver() {
  std::error_code ignored;
  std::filesystem::remove(store_->PartialFile(bundle_), ignored);
  written_ = 0;
}
