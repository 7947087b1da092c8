/*
 * Wraps the file system calls that the other file helpers build on, and turns failures into
 * exceptions. Text goes out as UTF-8 behind a byte-order mark, and `ReadText` looks for that mark
 * to choose between UTF-8 and a conversion from GBK. Listings and time stamps describe a link
 * itself, while `IsWithin` follows links.
 */
#include "app/files/Disk.h"

#include <fcntl.h>
#include <iconv.h>
#include <sys/stat.h>

#include <fstream>

#include "engine/core/Files.h"

namespace fs = std::filesystem;

namespace {

constexpr std::string_view kByteOrderMark = "\uFEFF";
constexpr size_t kMostGrowth = 3;  // UTF-8 bytes for one byte of GB2312

// Takes the reason from `errno`, so no other call that may set it should come between the failure
// and this.
[[noreturn]] void Fail(const char* what, const fs::path& file) {
  throw fs::filesystem_error(what, file, std::error_code(errno, std::generic_category()));
}

void Write(const fs::path& file, std::string_view bytes, std::ios::openmode mode) {
  std::ofstream stream(file, mode | std::ios::binary);
  stream << bytes;
  // Closing flushes the buffer, so a full disk may show only here; the state is checked
  // afterwards.
  stream.close();
  if (!stream) Fail("can't write", file);
}

// A byte that belongs to no character becomes "?".
std::string FromGb2312(std::string bytes) {
  const iconv_t converter = iconv_open("UTF-8", "GBK");
  if (converter == iconv_t(-1)) throw std::runtime_error("this system can't read GB2312");
  // With three bytes of room for each byte read, iconv can't stop for lack of room. The loop
  // relies on that, as it takes every stop for a bad byte at `from`.
  std::string text(bytes.size() * kMostGrowth, 0);
  char* from = bytes.data();
  char* to = text.data();
  size_t left = bytes.size();
  size_t room = text.size();
  while (iconv(converter, &from, &left, &to, &room) == size_t(-1)) *from = '?';
  iconv_close(converter);
  text.resize(text.size() - room);
  return text;
}

int64_t UnixMs(const statx_timestamp& time) { return time.tv_sec * 1000 + time.tv_nsec / 1'000'000; }

}  // namespace

disk::Listing disk::List(const fs::path& folder) {
  Listing listing;
  // `symlink_status` doesn't follow links, so a link to a folder lands in `files`.
  for (const fs::directory_entry& entry : fs::directory_iterator(folder)) {
    (fs::is_directory(entry.symlink_status()) ? listing.folders : listing.files).push_back(entry.path());
  }
  std::ranges::sort(listing.folders);
  std::ranges::sort(listing.files);
  return listing;
}

disk::Times disk::TimesOf(const fs::path& file) {
  struct statx status {};
  if (statx(AT_FDCWD, file.c_str(), AT_SYMLINK_NOFOLLOW, STATX_BTIME | STATX_ATIME | STATX_MTIME, &status) != 0) {
    Fail("can't look at", file);
  }
  const int64_t changed = UnixMs(status.stx_mtime);
  // The mask tells which fields the file system really filled in.
  return {status.stx_mask & STATX_BTIME ? UnixMs(status.stx_btime) : changed, UnixMs(status.stx_atime), changed};
}

void disk::Append(const fs::path& file, std::string_view bytes) { Write(file, bytes, std::ios::app); }

void disk::WriteUtf8(const fs::path& file, std::string_view text, bool append) {
  // An existing but empty file takes the other way, so that it gets its mark too.
  if (append && fs::exists(file) && !fs::is_empty(file)) return Append(file, text);
  Write(file, std::string(kByteOrderMark).append(text), std::ios::trunc);
}

std::string disk::Read(const fs::path& file) {
  std::optional<std::string> bytes = files::Read(file);
  if (!bytes) Fail("can't read", file);
  return std::move(*bytes);
}

std::string disk::ReadText(const fs::path& file) {
  const std::string bytes = Read(file);
  return bytes.starts_with(kByteOrderMark) ? bytes.substr(kByteOrderMark.size()) : FromGb2312(bytes);
}

bool disk::IsWithin(const fs::path& path, const fs::path& place) {
  // For the place "/a", "/a/b" gives "b", "/a" gives "." and "/c" gives "../c". Comparing the
  // whole first part lets a name such as "..b" count as inside.
  return *fs::relative(fs::absolute(path), fs::absolute(place)).begin() != "..";
}

void disk::CheckIsOutside(const fs::path& target, const fs::path& source) {
  if (IsWithin(target, source)) throw std::invalid_argument("the target lies in the source: " + target.string());
}

disk::ScratchFolder::ScratchFolder(const fs::path& parent) {
  // `mkdtemp` writes the name it chose over the six X's, so it needs a buffer it may change.
  std::string name = parent / ".scratch-XXXXXX";
  if (!mkdtemp(name.data())) Fail("can't make a folder in", parent);
  path_ = name;
}

disk::ScratchFolder::~ScratchFolder() {
  // With an error code `remove_all` doesn't throw for a failed deletion, which in a destructor
  // would end the program.
  std::error_code ignored;
  fs::remove_all(path_, ignored);
}
