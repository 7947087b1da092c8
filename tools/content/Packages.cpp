/*
 * Packs built assets into bundle files, lists them in a signed manifest and names the current
 * version. Publish groups the assets, has each bundle scrambled and written under the digest of
 * its bytes, and notes where each asset lies. The bundles are written first, then the manifest,
 * then the version file, so that a version is only announced once its files are there. Files that
 * neither this version nor the bundles of the last one need are removed at the end.
 */
#include "Packages.h"

#include <fmt/format.h>
#include <openssl/evp.h>
#include <openssl/pem.h>

#include <algorithm>
#include <stdexcept>

#include "engine/core/Files.h"
#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"

namespace fs = std::filesystem;

namespace {

constexpr std::string_view kPackage = "DefaultPackage";
constexpr size_t kBundleSize = 4 << 20;  // a bundle is closed once it has reached this

// The two ways in which a bundle is kept from casual eyes. The game's decryption service undoes them.
class Scrambling {
 public:
  explicit Scrambling(const std::string& settings)
      : key_(Setting(settings, "bundle_key")), offset_(Setting(settings, "bundle_offset")) {}

  // Stream bundles keep their size, as each byte is combined with the key, of which only the
  // lowest eight bits count. The others get `offset_` zero bytes in front, so their file is that
  // much longer than its members together.
  std::string Apply(std::string_view reading, std::string bytes) const {
    if (reading != "stream") return std::string(offset_, '\0') + bytes;
    for (char& byte : bytes) byte ^= key_;
    return bytes;
  }

  // Part of what a written bundle is remembered by, so new settings lead to new files.
  Json Inputs() const { return {key_, offset_}; }

 private:
  // The first line whose text before "=" matches is used.
  static int Setting(const std::string& settings, std::string_view name) {
    for (const std::string& line : str::Split(settings, '\n')) {
      const size_t equals = std::min(line.find('='), line.size());
      if (str::Trim(line.substr(0, equals)) == name) return str::Parse<int>(line.substr(equals + 1));
    }
    throw std::runtime_error(fmt::format("content.cfg lacks {}", name));
  }

  const int key_, offset_;
};

// The members are pointers into the Assets given to BundlesOf, which must outlive the bundle.
// Their order is the order of their bytes in the file.
struct Bundle {
  std::string module;
  std::string reading;  // how the game reads it: "stream" or "offset"
  std::vector<const BuiltAsset*> members;
  size_t size = 0;
};

std::vector<Bundle> BundlesOf(const Assets& assets, const Store& store) {
  // The sorted map gives the bundles a fixed order, and keeps the two ways of reading apart, since
  // a file is scrambled as a whole.
  std::map<std::pair<std::string, std::string>, std::vector<const BuiltAsset*>> groups;
  for (const auto& [key, asset] : assets) {
    if (asset.IsResource()) continue;
    groups[{asset.Module(), asset.path.extension() == ".bytes" ? "stream" : "offset"}].push_back(&asset);
  }
  std::vector<Bundle> bundles;
  for (const auto& [kind, members] : groups) {
    bundles.push_back({kind.first, kind.second});
    for (const BuiltAsset* asset : members) {
      // Tested before an asset is added, so assets aren't split and a bundle may exceed the limit:
      // of 3, 3 and 1 MiB, the first two share a bundle of 6 MiB and the third starts a new one.
      if (bundles.back().size >= kBundleSize) bundles.push_back({kind.first, kind.second});
      bundles.back().members.push_back(asset);
      bundles.back().size += store.SizeOf(asset->blob);
    }
  }
  return bundles;
}

// What the manifest says of the bundle's file.
Json WriteBundle(const Bundle& bundle, const Scrambling& scrambling, const Store& store, const fs::path& folder) {
  Json blobs = Json::array();
  for (const BuiltAsset* asset : bundle.members) blobs.push_back(asset->blob);
  const auto write = [&]() -> Json {
    std::string bytes;
    for (const BuiltAsset* asset : bundle.members) bytes += store.Get(asset->blob);
    bytes = scrambling.Apply(bundle.reading, std::move(bytes));
    // The digest is taken after scrambling, so it describes the file as it is downloaded.
    const std::string hash = DigestOf(bytes);
    Write(folder / (hash + ".bundle"), bytes);
    return {{"hash", hash}, {"size", bytes.size()}};
  };
  const Json written = store.Remember({blobs, bundle.reading, scrambling.Inputs()}, write);
  // The remembered answer may be older than the folder's present content, for instance when the
  // bundle was removed since, so a missing file is written again.
  return fs::exists(folder / (written["hash"].get<std::string>() + ".bundle")) ? written : write();
}

std::string ManifestFile(const std::string& version) { return fmt::format("{}_{}.manifest", kPackage, version); }

// The first line holds the signature and the rest is JSON. Parsing is told not to throw, so a text
// that isn't JSON gives no names.
std::set<std::string> BundlesOfManifest(const fs::path& file) {
  const std::string text = files::Read(file).value_or("");
  const Json manifest = Json::parse(text.substr(text.find('\n') + 1), nullptr, false);
  std::set<std::string> names;
  if (manifest.is_discarded()) return names;
  for (const Json& bundle : manifest.at("bundles")) names.insert(bundle.at("hash").get<std::string>() + ".bundle");
  return names;
}

}  // namespace

SigningKey::SigningKey(const fs::path& file) {
  if (!fs::exists(file)) {
    const std::shared_ptr<EVP_PKEY> key(EVP_PKEY_Q_keygen(nullptr, nullptr, "ED25519"), EVP_PKEY_free);
    const std::shared_ptr<BIO> text(BIO_new(BIO_s_mem()), BIO_free);
    char* bytes;
    PEM_write_bio_PrivateKey(text.get(), key.get(), nullptr, nullptr, 0, nullptr, nullptr);
    // `bytes` points into the buffer of `text`. The calls above aren't checked one by one: if the
    // key or its text couldn't be made, nothing is in the buffer and the size shows it.
    const long size = BIO_get_mem_data(text.get(), &bytes);
    if (size <= 0 || !files::Write(file, {bytes, static_cast<size_t>(size)})) {  // for the owner's eyes only
      throw std::runtime_error(fmt::format("{} can't be made", file.native()));
    }
  }
  // A new key is read back from its file too, so both cases take the same path and prove that the
  // file can be used.
  const std::string text = Read(file);
  // The BIO reads `text` in place, so `text` must live as long as it does.
  const std::shared_ptr<BIO> source(BIO_new_mem_buf(text.data(), text.size()), BIO_free);
  key_.reset(PEM_read_bio_PrivateKey(source.get(), nullptr, nullptr, nullptr), EVP_PKEY_free);
  if (!key_) throw std::runtime_error(fmt::format("{} holds no key", file.native()));
}

std::string SigningKey::Public() const {
  // An Ed25519 public key is 32 bytes in raw form. `size` tells OpenSSL how much room there is.
  std::string key(32, '\0');
  size_t size = key.size();
  if (!EVP_PKEY_get_raw_public_key(key_.get(), reinterpret_cast<unsigned char*>(key.data()), &size)) {
    throw std::runtime_error("the signing key has no public half");
  }
  return key;
}

std::string SigningKey::Sign(std::string_view message) const {
  const std::shared_ptr<EVP_MD_CTX> context(EVP_MD_CTX_new(), EVP_MD_CTX_free);
  std::string signature(64, '\0');
  size_t size = signature.size();
  // No digest is named because Ed25519 does its own hashing. It also takes the message in one
  // call, not in pieces.
  if (EVP_DigestSignInit(context.get(), nullptr, nullptr, nullptr, key_.get()) != 1 ||
      EVP_DigestSign(context.get(), reinterpret_cast<unsigned char*>(signature.data()), &size,
                     reinterpret_cast<const unsigned char*>(message.data()), message.size()) != 1) {
    throw std::runtime_error("the manifest can't be signed");
  }
  return signature;
}

void Publish(const Assets& assets, const Store& store, const SigningKey& key, const std::string& settings,
             const fs::path& folder) {
  const Scrambling scrambling(settings);
  nlohmann::ordered_json manifest = {{"package", kPackage}, {"bundles", Json::array()}, {"assets", Json::object()}};
  std::set<std::string> current;
  for (const Bundle& bundle : BundlesOf(assets, store)) {
    size_t start = 0;
    for (const BuiltAsset* asset : bundle.members) {
      const size_t size = store.SizeOf(asset->blob);
      // The bundle isn't in the list yet, so the list's present size is the index that it will
      // get.
      manifest["assets"][asset->Key()] = {{"path", asset->path},   {"hash", asset->blob},
                                          {"needs", asset->needs}, {"bundle", manifest["bundles"].size()},
                                          {"start", start},        {"size", size}};
      // Sizes of 10, 20 and 5 give the starts 0, 10 and 30. They count from the first member,
      // without the zero bytes that an "offset" bundle has in front, and rely on WriteBundle
      // joining the members in this same order.
      start += size;
    }
    const Json file = WriteBundle(bundle, scrambling, store, folder);
    manifest["bundles"].push_back(
        {{"hash", file["hash"]}, {"size", file["size"]}, {"module", bundle.module}, {"reading", bundle.reading}});
    current.insert(file["hash"].get<std::string>() + ".bundle");
  }

  // Taken before the version is added to the manifest, so it depends on the content alone:
  // publishing the same content again gives the same version.
  const std::string version = DigestOf(manifest.dump()).substr(0, 16);
  manifest["version"] = version;
  const std::string text = manifest.dump();
  const std::string versionFile = fmt::format("{}.version", kPackage);
  // Must be read before the new version overwrites it below.
  const std::string last = files::Read(folder / versionFile).value_or("");
  // The signature covers exactly the text after the first line break, so that text must be stored
  // unchanged.
  Write(folder / ManifestFile(version), hex::Encode(key.Sign(text)) + "\n" + text);
  Write(folder / versionFile, version);
  // Clearing up now would compare the version with itself and remove the bundles that were kept
  // for the one before.
  if (version == last) return;

  // A game that runs on the last version still downloads its bundles.
  current.merge(BundlesOfManifest(folder / ManifestFile(last)));
  current.insert({ManifestFile(version), versionFile});
  // Everything else below the folder goes, whatever it is, so nothing foreign may be kept there.
  // After versions A, B and C, the bundles of B and C remain, and those that only A used are gone.
  for (const fs::path& file : FilesBelow(folder)) {
    if (!current.contains(file.filename())) fs::remove(file);
  }
}
