/*
 * Opens bundles for reading with the offset and key byte from the settings, and tells whether a
 * bundle lies in the program's built-in folder.
 */
#include "assets/GameDecryptionServices.h"

#include "engine/core/Strings.h"
#include "engine/host/Settings.h"

// The key is read once, when the stream is made, so a later change of the setting doesn't affect
// it.
BundleStream::BundleStream(const std::filesystem::path& file) : KEY(str::Parse<uint8_t>(Settings::Get("bundle_key"))) {
  open(file, std::ios::in | std::ios::binary);
}

std::streamsize BundleStream::xsgetn(char* buffer, std::streamsize count) {
  const std::streamsize delivered = std::filebuf::xsgetn(buffer, count);
  // Covers only the bytes delivered, which near the end of the file can be fewer than `count`. XOR
  // undoes itself: with key 5, 65 is stored as 68 and read as 65.
  for (char& byte : std::span(buffer, delivered)) byte ^= KEY;
  return delivered;
}

int64_t GameDecryptionServices::LoadFromFileOffset(const std::filesystem::path& file) const {
  return str::Parse<int64_t>(Settings::Get("bundle_offset"));
}

std::string GameDecryptionServices::LoadFromMemory(const std::filesystem::path& file) const {
  throw std::logic_error("LoadFromMemory is not implemented");
}

std::unique_ptr<std::streambuf> GameDecryptionServices::LoadFromStream(const std::filesystem::path& file) const {
  return std::make_unique<BundleStream>(file);
}

bool GameQueryServices::QueryStreamingAssets(const std::string& fileName) {
  const auto file = files::Inside(files::ProgramFolder() / PackageSetup::kBuiltInFolderName, fileName);
  return file && std::filesystem::exists(*file);
}
