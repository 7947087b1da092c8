/*
 * Decides which version of the content is in use and where the bytes of each asset come from.
 * `Initialize` creates the store and reads a local manifest; in the host mode, `RequestVersion`
 * and `UpdateManifest` then ask the server and replace it. Lookups go to the manifest first and to
 * the built content where that doesn't apply. The steps report through operations that finish on a
 * later frame or with the server's reply, with exceptions turned into their error text.
 */
#include "engine/content/Package.h"

#include "engine/content/BuiltContent.h"
#include "engine/content/BundleFetch.h"
#include "engine/content/BundleStore.h"
#include "engine/content/Content.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Regex.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/scene/Frame.h"

namespace {

constexpr const char* kSimulatedVersion = "Simulate";

struct Registry {
  std::map<std::string, std::shared_ptr<Package>> byName;
  std::shared_ptr<Package> chosen;
};

Registry& Packages() {
  static Registry& registry = *new Registry;
  return registry;
}

// It becomes part of an address and of a file name.
std::string CheckedVersion(std::string_view text) {
  const std::string version(str::Trim(text));
  // After trimming, "1.4.0" with a line break passes, while "a/b" is refused because of its slash.
  if (!Regex("^[A-Za-z0-9._-]{1,64}$").IsMatch(version)) throw std::runtime_error("that is no version");
  return version;
}

template <class Work>
void Conclude(PackageOperation& operation, const std::string& subject, Work work) {
  try {
    work(operation);
  } catch (const std::exception& failure) {
    // The exception ends here, so whoever polls sees a finished operation with an error text.
    operation.error = subject + ": " + failure.what();
  }
  operation.done = true;
}

template <class Work>
Package::Operation OnNextFrame(std::string subject, Work work) {
  const auto operation = std::make_shared<PackageOperation>();
  // The copies captured here keep the operation alive even if the caller drops it.
  Frame::Post([=] { Conclude(*operation, subject, work); });
  return operation;
}

}  // namespace

std::shared_ptr<Package> Package::Create(const std::string& name) {
  // The constructor is private, which rules out `make_shared`.
  return Packages().byName[name] = std::shared_ptr<Package>(new Package(name));
}

std::shared_ptr<Package> Package::Find(const std::string& name) {
  const auto found = Packages().byName.find(name);
  return found == Packages().byName.end() ? nullptr : found->second;
}

Package& Package::Default() {
  // The stand-by has neither store nor manifest, so it serves the built content. It isn't entered
  // by name, and `Find` doesn't return it.
  if (!Packages().chosen) Packages().chosen.reset(new Package(""));
  return *Packages().chosen;
}

void Package::MakeDefault() {
  Packages().chosen = shared_from_this();
  // The decoded assets are kept by key alone and may come from the package that was the default
  // before.
  Content::ForgetDecoded();
}

Package::Operation Package::Initialize(PackageSetup setup) {
  return OnNextFrame(name_, [self = shared_from_this(), this, setup](PackageOperation&) {
    // Leaves without making a store; a missing store is how the other methods recognise this mode.
    if (setup.mode == PackageSetup::Mode::Simulated) return;
    if (!setup.decryption) throw std::invalid_argument("there is no decryption service");
    store_ = std::make_shared<BundleStore>(name_, setup);
    IsHosted() ? ReadSavedManifest() : ReadBuiltInManifest();
  });
}

Package::Operation Package::RequestVersion(double timeout) {
  if (!IsHosted())
    return OnNextFrame(name_, [version = Version()](PackageOperation& found) { found.version = version; });
  // The time keeps any cache on the way from answering.
  return Ask(VersionFile(), fmt::format("?{}", Clock::WallMs()), timeout,
             [](PackageOperation& found, const std::string& body) { found.version = CheckedVersion(body); });
}

Package::Operation Package::UpdateManifest(const std::string& version, double timeout) {
  // Nothing to fetch when the content is local or this version is already in use; the operation
  // still finishes only on the next frame.
  if (!IsHosted() || (manifest_ && manifest_->version == version)) return OnNextFrame(name_, [](PackageOperation&) {});
  return Ask(ManifestFile(WebRequest::Escape(version)), "", timeout,
             [this, version](PackageOperation&, const std::string& body) {
               // The order matters. Checking and saving may throw, and then the old manifest is
               // still in use with its bundles untouched. Deleting comes before the switch because
               // it reads the old manifest to spare its bundles.
               Manifest fresh = Check(body, version);
               if (!files::Write(SavedManifest(), body)) throw std::runtime_error("it can't be saved");
               DeleteAllBut(fresh);
               Switch(std::move(fresh));
             });
}

std::string Package::Version() const { return manifest_ ? manifest_->version : store_ ? "" : kSimulatedVersion; }

AssetInfo Package::Info(std::string_view key) const {
  // The manifest wins over the built content. Once there is a manifest, built assets count only if
  // they are resident; otherwise the result has a key but no path and so isn't valid.
  if (const Manifest::Entry* packed = manifest_ ? manifest_->Find(key) : nullptr) return packed->info;
  const BuiltContent::Entry* built = BuiltContent::Find(key);
  return built && (built->resident || !manifest_) ? built->info : AssetInfo{std::string(key)};
}

std::vector<AssetInfo> Package::InfosOf(const std::vector<std::string>& tags) const {
  // Generic because the manifest and the built index have different entry types, each with an
  // `info`.
  const auto tagged = [&](const auto& entries) {
    std::vector<AssetInfo> infos;
    for (const auto& [key, entry] : entries) {
      if (entry.info.HasTag(tags)) infos.push_back(entry.info);
    }
    return infos;
  };
  return manifest_ ? tagged(manifest_->assets) : tagged(BuiltContent::All());
}

std::shared_ptr<PackageDownloader> Package::CreateDownloader(const std::vector<AssetInfo>& assets, int mostAtOnce,
                                                             int retries) const {
  // Gets only the bundles that aren't on this machine yet; outside the host mode that is an empty
  // list.
  return std::make_shared<PackageDownloader>(store_, Missing(assets), mostAtOnce, retries);
}

std::string Package::Read(std::string_view key) {
  // Also turns away built assets that aren't resident while a manifest is in use, since `Info`
  // reports those as invalid.
  if (!Info(key).IsValid()) throw std::runtime_error("there is no such asset");
  const Manifest::Entry* packed = manifest_ ? manifest_->Find(key) : nullptr;
  if (!packed) return BuiltContent::Read(key);

  // A manifest is only ever set after the store, so `store_` can be used from here on.
  const Bundle& bundle = manifest_->bundles.at(packed->bundle);
  if (!store_->Has(bundle)) {
    // A resident asset has a copy beside the program, which saves stalling for a download.
    if (const auto* built = BuiltContent::Find(key); built && built->resident) return BuiltContent::Read(key);
    if (IsHosted()) {
      Log::Warning("{} is wanted before its module \"{}\" has been downloaded", key, packed->info.module);
      // Joins a download already under way, or starts one, and blocks until it ends. Its outcome
      // isn't looked at, because the read below checks the bundle again and throws if it is still
      // missing.
      store_->Fetch(bundle, 0)->Complete();
    }
  }
  return store_->Read(bundle, *packed);
}

bool Package::IsHosted() const { return store_ && store_->Setup().mode == PackageSetup::Mode::Host; }

std::filesystem::path Package::SavedManifest() const { return store_->CacheFolder() / "current.manifest"; }

// A true signature isn't enough: the file must also be the one that was asked for.
Manifest Package::Check(std::string_view file, const std::optional<std::string>& version) const {
  Manifest manifest = Manifest::Parse(file);
  // Without a requested version the manifest is compared with itself, so only the package name
  // decides.
  if (manifest.package != name_ || manifest.version != version.value_or(manifest.version)) {
    throw std::runtime_error("it is the manifest of another package or version");
  }
  return manifest;
}

void Package::ReadBuiltInManifest() {
  const auto read = [&](const std::string& name, const auto& use) {
    try {
      return use(files::Read(store_->BuiltInFolder() / name).value_or(""));
    } catch (const std::exception& failure) {
      // With the package name added by `Conclude`, a message reads like "main: main.version: that
      // is no version".
      throw std::runtime_error(name + ": " + failure.what());
    }
  };
  const std::string version = read(VersionFile(), CheckedVersion);
  // The version file names the manifest to open, and the manifest must state that same version.
  Switch(read(ManifestFile(version), [&](const std::string& file) { return Check(file, version); }));
}

void Package::ReadSavedManifest() {
  const std::optional<std::string> saved = files::Read(SavedManifest());
  // As on a first start: the package goes on without a manifest until `UpdateManifest` brings one.
  if (!saved) return;
  try {
    Switch(Check(*saved, std::nullopt));
  } catch (const std::exception& failure) {
    // Another build signs with its own key.
    Log::Info("{} is left aside: {}", SavedManifest().string(), failure.what());
  }
}

// The last version's bundles stay too, in case the server goes back to it.
void Package::DeleteAllBut(const Manifest& fresh) {
  std::vector<Bundle> wanted = fresh.bundles;
  // Bundles that both versions share appear twice, which does no harm, as the store collects the
  // hashes in a set.
  if (manifest_) wanted.insert(wanted.end(), manifest_->bundles.begin(), manifest_->bundles.end());
  store_->DeleteAllBut(wanted);
}

void Package::Switch(Manifest manifest) {
  manifest_ = std::move(manifest);
  // The same key may stand for other bytes in the new version.
  Content::ForgetDecoded();
}

Package::Operation Package::Ask(const std::string& fileName, const std::string& query, double timeout, Answer answer) {
  const auto operation = std::make_shared<PackageOperation>();
  // The count of failures serves as the attempt number, so each failure moves the next request to
  // the other host, if there is one.
  const auto request = WebRequest::Create(store_->Url(fileName, failedRequests_) + query);
  request->timeout = timeout;
  // Holding `self` keeps the package alive until the reply; the answers given by `UpdateManifest`
  // rely on that, as they capture a bare `this`.
  request->onDone = [self = shared_from_this(), operation, fileName, answer](WebRequest& reply) {
    Conclude(*operation, fileName, [&](PackageOperation& result) {
      if (!reply.Succeeded()) throw std::runtime_error(reply.Error());
      answer(result, reply.Body());
    });
    // An answer that throws, for instance over a wrong signature, counts as a failure just like a
    // broken connection.
    if (!operation->Succeeded()) ++self->failedRequests_;
  };
  request->Send();
  return operation;
}

std::vector<Bundle> Package::Missing(const std::vector<AssetInfo>& assets) const {
  // Only the host mode can download; elsewhere nothing is ever reported as missing.
  if (!IsHosted() || !manifest_) return {};
  std::vector<std::string> keys;
  for (const AssetInfo& asset : assets) keys.push_back(asset.key);
  std::vector<Bundle> bundles = manifest_->BundlesFor(std::move(keys));
  // The first check of a bundle on disk reads and hashes the whole file, so this can be slow once;
  // later calls use the store's record.
  std::erase_if(bundles, [&](const Bundle& bundle) { return store_->Has(bundle); });
  return bundles;
}
