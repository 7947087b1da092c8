/*
 * Joins, changes and resolves paths as plain text, so the results don't depend on whether the
 * paths exist. `CreateDir` is the exception, as it makes folders on the disk.
 */
#include "app/files/PathTool.h"

#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/host/Device.h"

namespace fs = std::filesystem;

std::string PathTool::CorrectSeparator(const std::string& strPath) { return str::Replace(strPath, "\\", "/"); }

std::string PathTool::ConcatDir(const std::string& strPath1, const std::string& strPath2) {
  if (strPath1.empty() || strPath2.empty()) return strPath1 + strPath2;
  // Leaves one "/" at the joint: "a" and "b", "a/" and "b", and "a/" and "/b" all give "a/b".
  return strPath1 + (strPath1.ends_with('/') ? "" : "/") + strPath2.substr(strPath2.starts_with('/') ? 1 : 0);
}

std::string PathTool::GetModifiedPath(const std::string& path, const std::string& modifier) {
  fs::path file = path;
  // Only the last extension is split off: "a.tar.gz" with "_x" gives "a.tar_x.gz".
  return file.replace_filename(file.stem().string() + modifier + file.extension().string());
}

std::string PathTool::GetRuntimeDataPath(const std::string& strFile) {
  return ConcatDir(Device::IsPhone() ? files::DataFolder() : files::ProgramFolder(), strFile);
}

std::string PathTool::ExpandDir(const std::string& strPath) {
  constexpr std::string_view kHere = "/./";
  constexpr std::string_view kUp = "/../";
  // The added "/" lets the searches below find a "." or ".." at the end too: "a/b/.." becomes
  // "a/b/../" and ends up as "a".
  std::string path = strPath.ends_with('.') ? strPath + '/' : strPath;
  const auto cut = [&](size_t from, size_t to) {
    path = path.substr(0, from) + (to == path.size() ? "" : "/" + path.substr(to));
  };
  // Has to run before the ".." loop, which would take a "." for the parent: "a/b/./../c" would
  // give "a/b/c" instead of "a/c".
  for (size_t at; (at = path.find(kHere)) != path.npos;) cut(at, at + kHere.size());
  // In "a/b/../c" the match is at 3 and the parent's slash at 1, so "/b/../" is cut and "a/c"
  // remains. The search starts anew each time because a cut can bring a new match together.
  for (size_t at; (at = path.find(kUp)) != path.npos;) {
    const size_t parent = path.substr(0, at).rfind('/');
    if (parent == path.npos) throw std::invalid_argument("invalid path.");
    cut(parent, at + kUp.size());
  }
  return path;
}

bool PathTool::CreateDir(const std::string& strPath) {
  if (strPath.empty()) return false;
  std::error_code failure;
  fs::create_directories(strPath, failure);
  if (failure) Log::Warning("CreateDir: {}", failure.message());
  // Judged by the error code, since `create_directories` itself returns false for a folder that
  // exists already.
  return !failure;
}
