#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "engine/content/AssetHandle.h"

// One file of a package: some assets of one module, end to end.
struct Bundle {
  // Which of the decryption services reads it.
  enum class Reading { Offset, Stream };

  std::string hash;  // SHA-256 of the file, in hex
  int64_t size = 0;
  Reading reading = Reading::Offset;

  std::string FileName() const { return hash + ".bundle"; }
};

// What one version of a package consists of.
struct Manifest {
  struct Entry {
    AssetInfo info;
    std::string hash;
    size_t bundle = 0;
    int64_t start = 0;
    int64_t size = 0;
    std::vector<std::string> needs;  // the keys that the asset names
  };

  std::string package;
  std::string version;
  std::vector<Bundle> bundles;
  std::map<std::string, Entry, std::less<>> assets;

  // The file is a line with the signature in hex, then JSON. Throws unless that is signed with the key of the setting
  // "content_public_key".
  static Manifest Parse(std::string_view file);

  const Entry* Find(std::string_view key) const;
  // Those that hold these assets, and all that they need.
  std::vector<Bundle> BundlesFor(std::vector<std::string> keys) const;
};
