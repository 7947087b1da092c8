/*
 * Offers file and folder operations, HTML views of files and folders, and a debug log. Most file
 * work is passed on to `IOUtil` and `disk`, with stricter or more lenient checks put in front
 * where the two differ. The folder views share `TreeBelow`, which flattens a tree into lines that
 * each view then formats. Log lines go through `AppendToDebugLog`, whose lock puts writers from
 * several threads in a row.
 */
#include "app/files/FileOperate.h"

#include <mutex>

#include "app/files/Disk.h"
#include "app/files/IOUtil.h"
#include "app/util/StringUtils.h"
#include "data/text/DateText.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/host/Device.h"

namespace fs = std::filesystem;

namespace {

constexpr int kDaysKept = 7;

std::string TimeText(int64_t unixMs) { return FormatDate(DateTime::Local(unixMs), "yyyy/M/d H:mm:ss"); }

bool KeepsDebugLog() { return Device::IsAndroid() || Device::platform == RuntimePlatform::WindowsEditor; }

// The lock has to span the whole write. `disk::WriteUtf8` first checks whether the file is empty
// and then opens it, so two threads could both find it empty, and the second would wipe the first
// one's line.
void AppendToDebugLog(std::string_view level, const std::string& text) {
  static std::mutex mutex;
  const std::lock_guard lock(mutex);
  const std::string today = FormatDate(Clock::LocalNow(), "yyyy年MM月dd");
  // On Android the date in the name starts a new file each day; elsewhere all lines go to one
  // fixed file.
  const fs::path file =
      Device::IsAndroid() ? files::DataFolder() / ("(" + today + ")RoverLog.txt") : DevParam::STR_LOG_PATH;
  IOUtil::WriteFile(file, fmt::format("{}{}{}", TimeText(Clock::WallMs()), level, text), true);
}

std::string Html(const std::string& text) {
  // "&" has to go first. Done last, it would turn the "&lt;" made from "<" into "&amp;lt;".
  std::string safe = str::Replace(text, "&", "&amp;");
  safe = str::Replace(safe, "<", "&lt;");
  safe = str::Replace(safe, ">", "&gt;");
  return str::Replace(safe, "\"", "&quot;");
}

// A line of a folder tree: a folder, or a file of it.
struct TreeLine {
  // Ready-made HTML, so it must not go through `Html` again.
  std::string indent;
  std::string folder;
  // Empty for the line of a folder.
  std::string file;
};

// Walks depth first: a folder's line, then its files, then its subfolders with their own lines.
// Files directly in `root` get no line, since files are listed only for the folders below it.
// Links count as files, so a link that points back up can't cause an endless walk.
std::vector<TreeLine> TreeBelow(const fs::path& root, const std::string& indent = "") {
  const std::string deeper = indent + "│&nbsp;";
  std::vector<TreeLine> lines;
  for (const fs::path& folder : disk::List(root).folders) {
    lines.push_back({indent, folder.filename()});
    for (const fs::path& file : disk::List(folder).files) lines.push_back({deeper, folder.filename(), file.filename()});
    std::ranges::move(TreeBelow(folder, deeper), std::back_inserter(lines));
  }
  return lines;
}

std::string OptionOf(const TreeLine& line, const std::string& selected) {
  // A file "a.html" in the folder "news" gets the value "news/a.html" and shows as "a.html"; a
  // folder has its bare name for both.
  const bool isFolder = line.file.empty();
  const std::string& name = isFolder ? line.folder : line.file;
  return fmt::format("<option value=\"{}\"{}>{}{}{}</option>", Html(isFolder ? name : line.folder + "/" + name),
                     str::Lower(name) == str::Lower(selected) ? " selected " : "", line.indent, isFolder ? "┣" : "├",
                     Html(name));
}

}  // namespace

void TextFiles::WriteFile(const std::string& path, const std::string& strings) {
  IOUtil::WriteFile(path, strings, true);
}

void TextFiles::WriteFileReset(const std::string& path, const std::string& strings) {
  IOUtil::WriteFile(path, strings);
}

void TextFiles::WriteFileDefault(const std::string& path, const std::string& strings) {
  // Goes around `WriteUtf8`, so a file that starts here has no byte-order mark. `ReadText` then
  // reads it as GBK, in which ASCII text stays the same.
  disk::Append(path, StringUtils::ToAscii(strings) + '\n');
}

void TextFiles::FileAdd(const std::string& path, const std::string& strings) { disk::WriteUtf8(path, strings, true); }
std::string TextFiles::ReadFile(const std::string& path) { return IOUtil::ReadFile(path); }
void TextFiles::FileDel(const std::string& path) { IOUtil::DeleteFile(path); }

std::string TextFiles::GetPostfixStr(const std::string& filename) {
  const size_t dot = filename.rfind('.');
  if (dot == filename.npos) throw std::invalid_argument("the name has no dot: " + filename);
  // The dot is kept: "a.tar.gz" gives ".gz".
  return filename.substr(dot);
}

// Appending nothing makes a missing file and leaves the content of an existing one alone.
void FileOperate::FileCreate(const std::string& path) { disk::Append(path, ""); }

void FileOperate::FileCoppy(const std::string& orignFile, const std::string& newFile) {
  IOUtil::FileCopy(orignFile, newFile);
}

void FileOperate::FileMove(const std::string& orignFile, const std::string& newFile) {
  // `IOUtil::FileMove` would only log a missing source and would replace the target, so both cases
  // are turned into exceptions before it is called.
  if (!fs::is_regular_file(orignFile)) throw std::runtime_error("there is no file " + orignFile);
  if (fs::exists(newFile)) throw std::runtime_error(newFile + " exists already");
  IOUtil::FileMove(orignFile, newFile);
}

void FileOperate::FolderCreate(const std::string& path) { fs::create_directories(path); }

void FileOperate::FolderCreate(const std::string& orignFolder, const std::string& newFloder) {
  // Throws when `orignFolder` doesn't exist, before anything is made. An absolute `newFloder` is
  // made where it says, but the current folder changes all the same.
  fs::current_path(orignFolder);
  FolderCreate(newFloder);
}

void FileOperate::DeleteFolder(const std::string& dir) {
  // A missing folder is passed over without the warning that `IOUtil::DeleteDirectory` would log.
  if (fs::is_directory(dir)) IOUtil::DeleteDirectory(dir);
}

void FileOperate::CopyDir(const std::string& srcPath, const std::string& aimPath) {
  // Has to come before the target is made: a recursive copy into its own source could meet its own
  // output.
  disk::CheckIsOutside(aimPath, srcPath);
  FolderCreate(aimPath);
  fs::copy(srcPath, aimPath, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
}

int64_t FileOperate::GetDirectoryLength(const std::string& dirPath) {
  std::vector<std::string> all;
  IOUtil::GetAllFile(dirPath, all);
  int64_t length = 0;
  // The list also holds links to folders and links that lead nowhere. `file_size` would throw for
  // those, so they count as 0, while a link to a file counts with the size of that file.
  for (const std::string& file : all) length += fs::is_regular_file(file) ? fs::file_size(file) : 0;
  return length;
}

void FileOperate::DeleteFileByDay(const std::string& filePath) { IOUtil::DeleteFileByDay(filePath, kDaysKept); }

std::string FileOperate::GetFileAttibe(const std::string& filePath) {
  // Made absolute so that a bare file name still has a parent folder to show.
  const fs::path file = fs::absolute(filePath);
  const disk::Times times = disk::TimesOf(file);
  return fmt::format(
      "详细路径:{}<br>文件名称:{}<br>文件长度:{}字节<br>创建时间{}<br>最后访问时间:{}"
      "<br>修改时间:{}<br>所在目录:{}<br>扩展名:{}",
      Html(file), Html(file.filename()), fs::file_size(file), TimeText(times.made), TimeText(times.read),
      TimeText(times.changed), Html(file.parent_path()), Html(file.extension()));
}

std::string FileOperate::GetFoldAll(const std::string& path) {
  std::string html;
  // `TreeBelow` delivers the lines in display order, so one pass is enough.
  for (const TreeLine& line : TreeBelow(path)) {
    html += line.indent + "├" +
            (line.file.empty() ? "<b>" + Html(line.folder) + "</b><br />" : Html(line.file) + " <br />");
  }
  return html;
}

std::string FileOperate::GetFoldAll(const std::string& path, const std::string& dropName, const std::string& tplPath) {
  std::string html = fmt::format(R"(<select name="{0}" id="{0}">)", Html(dropName));
  // Stands first with an empty value, so a browser shows it when no other option is selected.
  html += R"(<option value="">--请选择详细模板--</option>)";
  for (const TreeLine& line : TreeBelow(path)) html += OptionOf(line, tplPath);
  return html + "</select>";
}

void FileOperate::HRLog(const std::string& strContent) {
  if (KeepsDebugLog()) AppendToDebugLog(" [DEBUG] ", strContent);
}

void FileOperate::HRLogError(const std::string& strContent) {
  if (!KeepsDebugLog()) return;
  // Comes before the file is written, so the error is in the engine's log even when that write
  // throws, and the lock isn't held while the log passes the line on.
  Log::Error("{}", strContent);
  AppendToDebugLog(" [ERROR] ", strContent);
}
