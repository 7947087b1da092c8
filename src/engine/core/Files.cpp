/*
 * Reads and writes whole files and settles where the game keeps its data. The data folder is
 * chosen on first use unless one was set before, and is then kept for the whole run. Failures to
 * read or write come back as an empty optional or false.
 */
#include "engine/core/Files.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstdlib>

namespace fs = std::filesystem;

namespace files {
namespace {

fs::path& ChosenDataFolder() {
  static fs::path& folder = *new fs::path;
  return folder;
}

fs::path UsersDataFolder() {
  if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return data;
  if (const char* home = std::getenv("HOME"); home && *home) return fs::path(home) / ".local/share";
  const passwd* user = getpwuid(getuid());
  return fs::path(user ? user->pw_dir : ".") / ".local/share";
}

bool WriteAll(int descriptor, std::string_view bytes) {
  while (!bytes.empty()) {
    const ssize_t written = write(descriptor, bytes.data(), bytes.size());
    // An interrupted write is tried again, and a short one goes on with the bytes that are left.
    if (written < 0 && errno != EINTR) return false;
    if (written > 0) bytes.remove_prefix(written);
  }
  return true;
}

}  // namespace

const fs::path& DataFolder() {
  if (ChosenDataFolder().empty()) SetDataFolder(UsersDataFolder() / "fishing");
  return ChosenDataFolder();
}

void SetDataFolder(const fs::path& folder) {
  fs::create_directories(folder);
  // Made absolute so that a later change of the working directory doesn't move it.
  ChosenDataFolder() = fs::absolute(folder);
}

fs::path ProgramFolder() { return fs::read_symlink("/proc/self/exe").parent_path(); }

std::optional<std::string> Read(const fs::path& file) {
  const int descriptor = open(file.c_str(), O_RDONLY | O_CLOEXEC);
  if (descriptor < 0) return std::nullopt;
  std::string bytes;
  // The size only saves reallocations; the loop below reads until the end whatever it says.
  if (struct stat about; fstat(descriptor, &about) == 0) bytes.reserve(about.st_size);
  char block[65536];
  ssize_t count;
  while ((count = read(descriptor, block, sizeof block)) > 0) bytes.append(block, count);
  close(descriptor);
  if (count < 0) return std::nullopt;
  return bytes;
}

bool Write(const fs::path& file, std::string_view bytes) {
  std::error_code error;
  // An error is ignored here because creating the draft then fails and reports it.
  fs::create_directories(file.parent_path(), error);
  std::string draft = file.string() + ".XXXXXX";
  const int descriptor = mkostemp(draft.data(), O_CLOEXEC);
  if (descriptor < 0) return false;
  const bool whole = WriteAll(descriptor, bytes);
  // Closing comes first in the condition so that the descriptor is released even after a failed
  // write. Only a complete draft replaces the file.
  if (close(descriptor) == 0 && whole && rename(draft.c_str(), file.c_str()) == 0) return true;
  unlink(draft.c_str());
  return false;
}

std::optional<fs::path> Inside(const fs::path& folder, std::string_view name) {
  const fs::path relative = fs::path(name).lexically_normal();
  // Normalizing first lets a/../b pass as b, while a/../../b becomes ../b and is refused.
  if (relative.empty() || relative.is_absolute() || *relative.begin() == ".." || name.find('\0') != name.npos) {
    return std::nullopt;
  }
  return folder / relative;
}

}  // namespace files
