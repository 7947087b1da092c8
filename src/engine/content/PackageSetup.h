#pragma once

#include <cstdint>
#include <filesystem>
#include <istream>
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Files.h"

// Undoes the scrambling of bundles. The manifest says which of the two ways a bundle takes.
class IDecryptionServices {
 public:
  virtual ~IDecryptionServices() = default;

  // Where the data starts in the file.
  virtual int64_t LoadFromFileOffset(const std::filesystem::path& file) const = 0;
  virtual std::unique_ptr<std::streambuf> LoadFromStream(const std::filesystem::path& file) const = 0;
};

// Where a package takes its content from.
struct PackageSetup {
  enum class Mode {
    Simulated,  // straight from the built content
    Offline,    // the bundles that ship with the program
    Host,       // a content server, and a cache in the data folder
  };
  // Beside the program: the bundles that an installation brings along, so that the host isn't asked for them.
  static constexpr const char* kBuiltInFolderName = "builtin";
  // Beside the program: the whole package, as a content server offers it.
  static constexpr const char* kPublishedFolderName = "packages";

  Mode mode = Mode::Simulated;
  std::shared_ptr<IDecryptionServices> decryption;
  Callback<bool(const std::string& fileName)> isBuiltIn;
  std::string hostUrl;
  std::string fallbackHostUrl;  // for every other try
  std::filesystem::path programFolder = files::ProgramFolder();
};
