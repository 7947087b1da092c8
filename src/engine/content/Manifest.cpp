/*
 * Reads the signed list of a package's bundles and assets, and works out which bundles a set of
 * assets requires. The signature is checked before any JSON is parsed, and a missing field throws,
 * so a caller gets either a complete manifest or an exception.
 */
#include "engine/content/Manifest.h"

#include <nlohmann/json.hpp>
#include <set>

#include "engine/core/Hashes.h"
#include "engine/host/Settings.h"

namespace {

std::string_view SignedPart(std::string_view file) {
  const size_t lineEnd = file.find('\n');
  const std::string signature = hex::Decode(file.substr(0, lineEnd)).value_or("");
  const std::string key = hex::Decode(Settings::Get("content_public_key")).value_or("");
  if (lineEnd == file.npos || !digest::IsSigned(file.substr(lineEnd + 1), signature, key)) {
    throw std::runtime_error("its signature is wrong");
  }
  // A view into the caller's text, which must outlive it.
  return file.substr(lineEnd + 1);
}

}  // namespace

Manifest Manifest::Parse(std::string_view file) {
  const auto json = nlohmann::json::parse(SignedPart(file));
  Manifest manifest{json.at("package"), json.at("version")};
  for (const auto& bundle : json.at("bundles")) {
    // Whatever isn't "stream" counts as `Offset`.
    const auto reading = bundle.at("reading") == "stream" ? Bundle::Reading::Stream : Bundle::Reading::Offset;
    manifest.bundles.push_back({bundle.at("hash"), bundle.at("size"), reading});
  }
  for (const auto& [key, asset] : json.at("assets").items()) {
    manifest.assets[key] = {.info = AssetInfo::At(key, asset.at("path")),
                            .hash = asset.at("hash"),
                            .bundle = asset.at("bundle"),
                            .start = asset.at("start"),
                            .size = asset.at("size"),
                            .needs = asset.at("needs")};
  }
  return manifest;
}

const Manifest::Entry* Manifest::Find(std::string_view key) const {
  const auto found = assets.find(key);
  return found == assets.end() ? nullptr : &found->second;
}

std::vector<Bundle> Manifest::BundlesFor(std::vector<std::string> keys) const {
  // Each asset is expanded once, so assets that need each other don't keep the loop going.
  std::set<const Entry*> seen;
  // A set, so that a bundle shared by several assets is listed once, in manifest order. If A in
  // bundle 2 needs B in bundle 0, the result is bundles 0 and 2.
  std::set<size_t> places;
  while (!keys.empty()) {
    const Entry* entry = Find(keys.back());
    keys.pop_back();
    // Keys that the manifest doesn't know are skipped.
    if (!entry || !seen.insert(entry).second) continue;
    places.insert(entry->bundle);
    keys.insert(keys.end(), entry->needs.begin(), entry->needs.end());
  }
  std::vector<Bundle> needed;
  for (const size_t place : places) needed.push_back(bundles.at(place));
  return needed;
}
