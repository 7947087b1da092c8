#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/content/Manifest.h"
#include "engine/content/PackageDownloader.h"
#include "engine/content/PackageSetup.h"

// A step of making a package ready, to be polled. It is never done inside the call that started it.
struct PackageOperation {
  bool done = false;
  std::string error;
  std::string version;  // what `RequestVersion` found

  bool Succeeded() const { return done && error.empty(); }
};

// The content in modules that are downloaded on demand. It is made ready in four steps: `Initialize`, `RequestVersion`,
// `UpdateManifest`, and a downloader for the modules that are needed. A step that fails leaves it as it was.
class Package : public std::enable_shared_from_this<Package> {
 public:
  using Operation = std::shared_ptr<const PackageOperation>;

  // A smaller bundle starts over where a larger one resumes.
  static inline int64_t resumeFromSize = 0;

  // Replaces an earlier one of that name.
  static std::shared_ptr<Package> Create(const std::string& name);
  static std::shared_ptr<Package> Find(const std::string& name);
  // The one that assets are loaded from. Until the game has set it, a stand-by in the simulated mode.
  static Package& Default();
  void MakeDefault();

  // In the host mode it starts out with the last good manifest, if there is one.
  Operation Initialize(PackageSetup setup);
  Operation RequestVersion(double timeout = 60);
  // Also saves it as the one to start with next time.
  Operation UpdateManifest(const std::string& version, double timeout = 60);
  std::string Version() const;

  AssetInfo Info(std::string_view key) const;
  std::vector<AssetInfo> InfosOf(const std::vector<std::string>& tags) const;
  bool NeedsDownload(const std::vector<AssetInfo>& assets) const { return !Missing(assets).empty(); }
  std::shared_ptr<PackageDownloader> CreateDownloader(const std::vector<AssetInfo>& assets, int mostAtOnce,
                                                      int retries) const;

  // Downloads the asset's bundle on the spot when there is no other way. Throws when it can't be had.
  std::string Read(std::string_view key);

 private:
  using Answer = Callback<void(PackageOperation&, const std::string& body)>;

  explicit Package(std::string name) : name_(std::move(name)) {}
  bool IsHosted() const;
  std::string VersionFile() const { return name_ + ".version"; }
  std::string ManifestFile(const std::string& version) const { return name_ + "_" + version + ".manifest"; }
  std::filesystem::path SavedManifest() const;
  Manifest Check(std::string_view file, const std::optional<std::string>& version) const;
  void ReadBuiltInManifest();
  void ReadSavedManifest();
  void DeleteAllBut(const Manifest& fresh);
  void Switch(Manifest manifest);
  Operation Ask(const std::string& fileName, const std::string& query, double timeout, Answer answer);
  std::vector<Bundle> Missing(const std::vector<AssetInfo>& assets) const;

  std::string name_;
  std::shared_ptr<BundleStore> store_;  // none in the simulated mode
  std::optional<Manifest> manifest_;    // without one, the built content stands in
  int failedRequests_ = 0;
};
