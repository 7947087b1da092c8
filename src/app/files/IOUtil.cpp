/*
 * Carries out the copying, moving, deleting and listing that `FileOperate` and `IOHelper` pass on.
 * Folder trees are walked by recursion over `disk::List`, which counts links as files and so keeps
 * the walks out of linked folders. Moving a folder builds on copying and deleting it, and the
 * result of the copy decides whether the source may go.
 */
#include "app/files/IOUtil.h"

#include "app/files/Disk.h"
#include "app/files/PathTool.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"

namespace fs = std::filesystem;

namespace {

// 64 bits wide, so that a number of days times this is too: 25 days in milliseconds already exceed
// a 32-bit int.
constexpr int64_t kMsADay = kSecondsADay * 1000;

}  // namespace

void IOUtil::CreateDirectory(const std::string& fullPath) {
  const std::string path = PathTool::CorrectSeparator(fullPath);
  if (!str::Contains(path, "/")) return;
  std::error_code failure;
  fs::create_directories(path, failure);
  if (failure) Log::Error("CreateDirectory Error: {}: {}", path, failure.message());
}

void IOUtil::DeleteDirectory(const std::string& path) {
  if (!fs::is_directory(path)) return Log::Warning("DeleteDirectory: path not existed: {}", path);
  // "cache//" becomes "cache". For "/" nothing remains, and `remove_all` deletes nothing for an
  // empty path.
  fs::remove_all(path.substr(0, path.find_last_not_of('/') + 1));  // behind a last "/", a link would be entered
}

bool IOUtil::CopyDirectory(const std::string& source, const std::string& target) {
  try {
    // Checked before `create_directories`, so that a refused target isn't left behind as an empty
    // folder.
    disk::CheckIsOutside(target, source);
    const disk::Listing listing = disk::List(source);
    fs::create_directories(target);
    bool complete = true;
    // `&=` doesn't short-circuit, so the other subfolders are still copied after one has failed.
    // Each call catches its own failures, whereas a file that fails ends the copying of files in
    // its own folder.
    for (const fs::path& folder : listing.folders) complete &= CopyDirectory(folder, target / folder.filename());
    for (const fs::path& file : listing.files) FileCopy(file, target / file.filename());
    return complete;
  } catch (const std::exception& failure) {
    Log::Error("CopyDirectory Error: {}", failure.what());
    return false;
  }
}

void IOUtil::MoveDirectory(const std::string& source, const std::string& target) {
  if (CopyDirectory(source, target)) DeleteDirectory(source);
}

void IOUtil::GetAllFile(const std::string& directory, std::vector<std::string>& list) {
  if (!fs::is_directory(directory)) return;
  // The absolute folder makes every listed path absolute. The list is only added to, so what the
  // caller had in it stays.
  const disk::Listing listing = disk::List(fs::absolute(directory));
  for (const fs::path& folder : listing.folders) GetAllFile(folder, list);
  list.insert(list.end(), listing.files.begin(), listing.files.end());
}

std::string IOUtil::GetDirectoryName(const std::string& path) {
  const size_t dot = path.find('.');
  // The first dot decides: "a/b.txt" gives "a", while "a/b" and "./a/b.txt" come back unchanged.
  return dot == 0 || dot == path.npos ? path : fs::path(path).parent_path().string();
}

void IOUtil::WriteFile(const std::string& path, const std::string& content, bool append) {
  disk::WriteUtf8(path, content + '\n', append);
}

std::string IOUtil::ReadFile(const std::string& path) {
  return fs::is_regular_file(path) ? disk::ReadText(path) : "不存在相应的目录";
}

void IOUtil::FileCopy(const std::string& source, const std::string& target) {
  fs::copy_file(source, target, fs::copy_options::overwrite_existing);
}

void IOUtil::FileMove(const std::string& source, const std::string& target) {
  if (!fs::is_regular_file(source)) return Log::Warning("OrignFile No Exist :{}", source);
  std::error_code failure;
  // Within one file system this replaces the target in a single step.
  fs::rename(source, target, failure);
  if (!failure) return;
  if (failure != std::errc::cross_device_link) throw fs::filesystem_error("can't move", source, target, failure);
  // From one disk to another, the target is replaced only by a whole copy.
  const std::string beside = target + ".moving";
  // The copy lies beside the target and thus on its disk, where the rename can work. If copying
  // fails, the source and the old target are still as they were.
  FileCopy(source, beside);
  fs::rename(beside, target);
  fs::remove(source);
}

void IOUtil::DeleteFile(const std::string& path) {
  // `fs::remove` would also delete an empty folder, hence the check. A missing file is no failure.
  if (!fs::is_directory(path)) fs::remove(path);
}

void IOUtil::DeleteFileByDay(const std::string& directory, int days) {
  if (!fs::is_directory(directory)) return;
  const int64_t oldestKept = Clock::WallMs() - days * kMsADay;
  for (const fs::path& file : disk::List(directory).files) {
    // Both sides are Unix milliseconds. Where the time of making is unknown, `made` holds the last
    // change, so a recently changed file is kept.
    if (disk::TimesOf(file).made < oldestKept) fs::remove(file);
  }
}
