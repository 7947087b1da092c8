#pragma once

#include <cstdint>
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

// What the file helpers are made of. A failure throws.
namespace disk {

// By name. A link counts as a file, so that no walk enters it.
struct Listing {
  std::vector<std::filesystem::path> folders;
  std::vector<std::filesystem::path> files;
};
Listing List(const std::filesystem::path& folder);

// Unix milliseconds. Where the file system doesn't know when a file was made, its last change stands in.
struct Times {
  int64_t made = 0;
  int64_t read = 0;
  int64_t changed = 0;
};
Times TimesOf(const std::filesystem::path& file);

std::string Read(const std::filesystem::path& file);
void Append(const std::filesystem::path& file, std::string_view bytes);
// A file that is written from its start begins with the byte-order mark.
void WriteUtf8(const std::filesystem::path& file, std::string_view text, bool append);
// UTF-8 behind that mark, else GB2312.
std::string ReadText(const std::filesystem::path& file);

// Whether the path, with its links followed, is `place` or lies in it. Neither needs to exist.
bool IsWithin(const std::filesystem::path& path, const std::filesystem::path& place);
// Refuses a target that is the source or lies in it.
void CheckIsOutside(const std::filesystem::path& target, const std::filesystem::path& source);

// A new folder under a name that is free, which goes again with all that is in it.
class ScratchFolder {
 public:
  explicit ScratchFolder(const std::filesystem::path& parent);
  ScratchFolder(const ScratchFolder&) = delete;
  ~ScratchFolder();

  const std::filesystem::path& Path() const { return path_; }

 private:
  std::filesystem::path path_;
};

}  // namespace disk
