/*
 * Finds, checks and reads the bundle files of one package, in the folder shipped with the program
 * or in the cache. `Has` hashes a file once and remembers where it lies; reading depends on that
 * record. Downloads write to a partial file, which `Adopt` renames to its final name only after
 * its size and hash match.
 */
#include "engine/content/BundleStore.h"

#include <fstream>
#include <set>

#include "engine/content/BundleFetch.h"
#include "engine/core/Hashes.h"

namespace fs = std::filesystem;

namespace {

bool HasHash(std::string_view bytes, const std::string& hash) { return hex::Encode(digest::Sha256(bytes)) == hash; }

bool IsIntact(const fs::path& file, const Bundle& bundle) {
  std::error_code missing;
  // The size is compared first, which spares reading and hashing a file that is cut short. For a
  // missing file `file_size` gives the largest unsigned value, which matches no bundle.
  return std::cmp_equal(fs::file_size(file, missing), bundle.size) &&
         HasHash(files::Read(file).value_or(""), bundle.hash);
}

}  // namespace

BundleStore::BundleStore(const std::string& package, PackageSetup setup)
    : setup_(std::move(setup)), cache_(files::DataFolder() / "cache" / package) {}

fs::path BundleStore::BuiltInFolder() const {
  const bool whole = setup_.mode == PackageSetup::Mode::Offline;
  return setup_.programFolder / (whole ? PackageSetup::kPublishedFolderName : PackageSetup::kBuiltInFolderName);
}

std::string BundleStore::Url(const std::string& fileName, int attempt) const {
  // Even attempts go to the main host and odd ones to the fallback, if there is one: 0 main, 1
  // fallback, 2 main.
  const bool fallBack = attempt % 2 == 1 && !setup_.fallbackHostUrl.empty();
  return (fallBack ? setup_.fallbackHostUrl : setup_.hostUrl) + "/" + fileName;
}

bool BundleStore::Has(const Bundle& bundle) {
  // A bundle is hashed once per run, not at every read.
  if (verified_.contains(bundle.hash)) return true;
  const auto tryIn = [&](const fs::path& folder) {
    const fs::path file = folder / bundle.FileName();
    return IsIntact(file, bundle) && verified_.emplace(bundle.hash, file).second;
  };
  if (setup_.mode == PackageSetup::Mode::Offline) return tryIn(BuiltInFolder());
  return (setup_.isBuiltIn(bundle.FileName()) && tryIn(BuiltInFolder())) || tryIn(cache_);
}

std::string BundleStore::Read(const Bundle& bundle, const Manifest::Entry& entry) {
  if (!Has(bundle)) throw std::runtime_error(bundle.FileName() + " is missing or damaged");
  std::string bytes(entry.size, '\0');
  // A short read leaves zeros at the end of the buffer, and the hash below is there to catch that.
  OpenAt(bundle, entry.start)->sgetn(bytes.data(), entry.size);
  if (!HasHash(bytes, entry.hash)) {
    // Forgets the file, so that the next `Has` hashes it anew.
    verified_.erase(bundle.hash);
    throw std::runtime_error(bundle.FileName() + " doesn't hold what the manifest says");
  }
  return bytes;
}

std::unique_ptr<std::streambuf> BundleStore::OpenAt(const Bundle& bundle, int64_t start) const {
  // Throws unless `Has` or `Adopt` has recorded the file before.
  const fs::path& file = verified_.at(bundle.hash);
  std::unique_ptr<std::streambuf> stream;
  if (bundle.reading == Bundle::Reading::Stream) {
    stream = setup_.decryption->LoadFromStream(file);
  } else {
    auto plain = std::make_unique<std::filebuf>();
    plain->open(file, std::ios::in | std::ios::binary);
    stream = std::move(plain);
    // The manifest counts from the start of the content, which here lies behind a prefix: with an
    // offset of 32, an asset at 100 is read from 132.
    start += setup_.decryption->LoadFromFileOffset(file);
  }
  stream->pubseekpos(start);
  return stream;
}

std::shared_ptr<BundleFetch> BundleStore::Fetch(const Bundle& bundle, int attempt) {
  std::shared_ptr<BundleFetch> fetch = fetches_[bundle.hash].lock();
  // The map holds weak pointers, so a download lives only as long as somebody holds it. A finished
  // one is replaced, which lets a new attempt use another host; joining one under way ignores
  // `attempt`.
  if (!fetch || fetch->IsDone()) {
    fetch = std::make_shared<BundleFetch>(shared_from_this(), bundle, Url(bundle.FileName(), attempt));
    fetches_[bundle.hash] = fetch;
  }
  return fetch;
}

fs::path BundleStore::PartialFile(const Bundle& bundle) const { return cache_ / (bundle.hash + ".part"); }

bool BundleStore::Adopt(const Bundle& bundle) {
  const fs::path partial = PartialFile(bundle);
  std::error_code failure;
  if (!IsIntact(partial, bundle)) {
    fs::remove(partial, failure);
    return false;
  }
  fs::rename(partial, cache_ / bundle.FileName(), failure);
  if (!failure) verified_[bundle.hash] = cache_ / bundle.FileName();
  return !failure;
}

void BundleStore::DeleteAllBut(const std::vector<Bundle>& wanted) {
  std::set<std::string> hashes;
  for (const Bundle& bundle : wanted) hashes.insert(bundle.hash);
  std::error_code ignored;
  // The listing is copied first, since files are deleted on the way. Other extensions are passed
  // over, which keeps the saved manifest, and partial files of wanted bundles stay so that they
  // can resume.
  for (const fs::path& file : std::vector<fs::path>(fs::directory_iterator(cache_, ignored), {})) {
    if ((file.extension() != ".bundle" && file.extension() != ".part") || hashes.contains(file.stem())) continue;
    verified_.erase(file.stem());
    fs::remove(file, ignored);
  }
}
