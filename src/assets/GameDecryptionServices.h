#pragma once

#include <filesystem>
#include <fstream>
#include <memory>
#include <string>

#include "engine/content/PackageSetup.h"

// A bundle file whose bytes are XORed with one key byte as they are read with `sgetn`.
class BundleStream : public std::filebuf {
 public:
  explicit BundleStream(const std::filesystem::path& file);

 protected:
  std::streamsize xsgetn(char* buffer, std::streamsize count) override;

 private:
  const char KEY;
};

// Undoes what the content build did with the settings "bundle_offset" and "bundle_key".
class GameDecryptionServices : public IDecryptionServices {
 public:
  int64_t LoadFromFileOffset(const std::filesystem::path& file) const override;
  // No bundle is read this way: it throws.
  std::string LoadFromMemory(const std::filesystem::path& file) const;
  std::unique_ptr<std::streambuf> LoadFromStream(const std::filesystem::path& file) const override;
  int GetManagedReadBufferSize() const { return 1024; }
};

class GameQueryServices {
 public:
  // Whether the installation has brought that bundle along.
  static bool QueryStreamingAssets(const std::string& fileName);
};
