#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "Modules.h"
#include "Store.h"

// The assets that something becomes: each one's file name and blob.
using Made = std::vector<std::pair<std::string, std::string>>;

// What each kind of source becomes.
class Makers {
 public:
  // `tools` is the folder of this program's sources: what one of them has made is kept until it changes.
  Makers(const Store& store, const Modules& modules, const std::filesystem::path& tools);

  struct Plan {
    std::vector<std::function<Made()>> steps;  // that may run side by side
    std::vector<std::string> needs;            // see Modules
  };
  Plan Open(const std::filesystem::path& source) const;

  // Whether such an asset may name the keys of others.
  static bool NamesKeys(const std::filesystem::path& asset);

 private:
  Plan OpenAtlas(const std::filesystem::path& folder) const;
  Made FromFile(const std::filesystem::path& source) const;
  Made FromValue(const std::string& fileName, const Json& value) const;

  Made Picture(const std::string& fileName, const Json& svg) const;
  Made Atlas(const std::string& name, const Json& drawings) const;
  Made Sound(const std::string& name, const std::string& kind, const Json& score) const;
  Made Encoded(const std::string& name, const std::string& kind, const Json& value) const;

  const Store& store_;
  const Modules& modules_;
  const std::string picturesVersion_, soundsVersion_;
};
