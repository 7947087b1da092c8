#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <string>

#include "engine/content/Manifest.h"
#include "engine/content/PackageSetup.h"

class BundleFetch;

// The bundles of one package that are on this machine. A file counts only once its hash has been checked.
class BundleStore : public std::enable_shared_from_this<BundleStore> {
 public:
  BundleStore(const std::string& package, PackageSetup setup);

  const PackageSetup& Setup() const { return setup_; }
  const std::filesystem::path& CacheFolder() const { return cache_; }
  std::filesystem::path BuiltInFolder() const;
  std::string Url(const std::string& fileName, int attempt) const;

  bool Has(const Bundle& bundle);
  // Throws when the bundle is missing or the bytes are not the manifest's.
  std::string Read(const Bundle& bundle, const Manifest::Entry& entry);

  // The download of that bundle; all who ask while it is under way share it.
  std::shared_ptr<BundleFetch> Fetch(const Bundle& bundle, int attempt);
  std::filesystem::path PartialFile(const Bundle& bundle) const;
  // Takes the finished partial file into the cache, or deletes it when it isn't that bundle.
  bool Adopt(const Bundle& bundle);

  void DeleteAllBut(const std::vector<Bundle>& wanted);

 private:
  std::unique_ptr<std::streambuf> OpenAt(const Bundle& bundle, int64_t start) const;

  PackageSetup setup_;
  std::filesystem::path cache_;
  std::map<std::string, std::filesystem::path> verified_;  // by hash
  std::map<std::string, std::weak_ptr<BundleFetch>> fetches_;
};
