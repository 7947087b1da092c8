/*
 * Reads and writes zip archives through libzip and turns its error codes into exceptions. The base
 * class owns the library's handle, which the constructors of the reader and the writer open. A
 * reader copies each entry into a scratch folder and renames it into place, so a failure midway
 * leaves an existing file alone. A writer merely registers its sources, and `Save` makes the
 * library read them and write the result.
 */
#include "assets/files/ZipArchive.h"

#include <zip.h>

#include <fstream>

#include "app/files/Disk.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"

namespace fs = std::filesystem;

namespace {

constexpr int kBestCompression = 9;
constexpr size_t kBlockSize = 64 << 10;

[[noreturn]] void Throw(zip_error_t& error) {
  // Copied first, since the text belongs to the error and goes with it.
  const std::string message = zip_error_strerror(&error);
  zip_error_fini(&error);
  throw std::runtime_error(message);
}

// Only its end record, which the library won't write for an archive without entries.
std::string EmptyArchive() { return "PK\5\6" + std::string(18, '\0'); }

}  // namespace

// Drops changes that weren't saved, so a writer that failed leaves an older archive as it was.
ZipArchive::~ZipArchive() { zip_discard(zip_); }

void ZipArchive::OpenFile(const fs::path& file, int flags) {
  // A failed open leaves no handle to ask for a message, only this number.
  int code = 0;
  zip_ = zip_open(file.c_str(), flags, &code);
  if (zip_) return;
  zip_error_t error;
  zip_error_init_with_code(&error, code);
  Throw(error);
}

void ZipArchive::Check(bool succeeded) const {
  if (!succeeded) throw std::runtime_error(zip_strerror(zip_));
}

ZipReader::ZipReader(const fs::path& file, std::string password) : ZipArchive(std::move(password)) {
  OpenFile(file, ZIP_RDONLY);
}

ZipReader::ZipReader(Bytes bytes, std::string password) : ZipArchive(std::move(password)), bytes_(std::move(bytes)) {
  if (bytes_.empty()) throw std::runtime_error("Not a zip archive");  // the library would take it for an empty one
  zip_error_t error;
  zip_error_init(&error);
  // The library reads straight from `bytes_`, which must therefore stay unchanged while the
  // archive is open; the 0 tells it not to free them.
  zip_source_t* source = zip_source_buffer_create(bytes_.data(), bytes_.size(), 0, &error);
  if (source) zip_ = zip_open_from_source(source, ZIP_RDONLY, &error);
  if (zip_) return;
  // The archive takes over the source only when opening succeeds.
  zip_source_free(source);
  Throw(error);
}

int ZipReader::Count() const { return zip_get_num_entries(zip_, 0); }

std::string ZipReader::NameOf(int index) const {
  const char* name = zip_get_name(zip_, index, ZIP_FL_ENC_GUESS);
  Check(name);
  return name;
}

void ZipReader::Extract(int index, const fs::path& folder, const std::string& name) const {
  // Backslashes count as separators, so "..\a" is judged like "../a". The name is checked first,
  // then the real parent folder, because a link inside the folder may point elsewhere.
  const auto target = files::Inside(folder, str::Replace(name, "\\", "/"));
  if (!target || !disk::IsWithin(target->parent_path(), folder)) {
    throw std::runtime_error(fmt::format("the entry '{}' leads out of its folder", name));
  }
  fs::create_directories(IsFolder(index) ? *target : target->parent_path());
  if (IsFolder(index)) return;
  // Lies in the target's own folder, so the rename stays within one file system and swaps the file
  // in one step.
  const disk::ScratchFolder scratch(target->parent_path());
  CopyOut(index, scratch.Path() / "entry");
  fs::rename(scratch.Path() / "entry", *target);
}

void ZipReader::CopyOut(int index, const fs::path& file) const {
  const std::unique_ptr<zip_file_t, decltype(&zip_fclose)> entry(zip_fopen_index_encrypted(zip_, index, 0, Password()),
                                                                 &zip_fclose);
  Check(entry != nullptr);
  std::ofstream out(file, std::ios::binary);
  std::vector<char> block(kBlockSize);
  // Zero is the end and a negative count an error, including a wrong checksum, which shows once
  // the entry has been read through.
  while (const zip_int64_t count = zip_fread(entry.get(), block.data(), block.size())) {
    if (count < 0) throw std::runtime_error(zip_file_strerror(entry.get()));
    // The stream stays in its failed state, so the check below throws for this case too.
    if (!out.write(block.data(), count)) break;
  }
  // Small content may still be in the buffer, and a full disk shows only when it is flushed.
  if (!out.flush()) throw std::runtime_error("can't write " + NameOf(index));
}

ZipWriter::ZipWriter(const fs::path& file, std::string password) : ZipArchive(std::move(password)), file_(file) {
  // A bare "a.zip" has no parent path until it is made absolute.
  fs::create_directories(fs::absolute(file).parent_path());
  OpenFile(file, ZIP_CREATE | ZIP_TRUNCATE);
}

void ZipWriter::AddFile(const fs::path& file, const std::string& name) {
  zip_source_t* source = zip_source_file(zip_, file.c_str(), 0, 0);
  Check(source);
  const zip_int64_t index = zip_file_add(zip_, name.c_str(), source, ZIP_FL_ENC_GUESS);
  // The archive owns the source only after a successful add, so it is freed before `Check` throws.
  if (index < 0) zip_source_free(source);
  Check(index >= 0);
  Check(zip_set_file_compression(zip_, index, ZIP_CM_DEFLATE, kBestCompression) == 0);
  if (Password()) Check(zip_file_set_encryption(zip_, index, ZIP_EM_AES_256, Password()) == 0);
}

void ZipWriter::AddContentsOf(const fs::path& folder, const std::string& prefix) {
  const disk::Listing listing = disk::List(folder);
  for (const fs::path& file : listing.files) {
    if (!disk::IsWithin(file, file_)) AddFile(file, prefix + file.filename().string());
  }
  for (const fs::path& inner : listing.folders) {
    // The slash at the end marks a folder. Its own entry lets even an empty one come back, and the
    // name is the prefix for what lies in it: "sub/" leads to "sub/鱼".
    const std::string name = prefix + inner.filename().string() + "/";
    Check(zip_dir_add(zip_, name.c_str(), ZIP_FL_ENC_GUESS) >= 0);
    AddContentsOf(inner, name);
  }
}

void ZipWriter::Save() {
  if (zip_get_num_entries(zip_, 0) > 0) {
    Check(zip_close(zip_) == 0);
    // A successful close has freed the handle, which the destructor would otherwise discard again.
    // After a failure it is still there for the destructor.
    zip_ = nullptr;
  } else if (!files::Write(file_, EmptyArchive())) {
    throw std::runtime_error("can't write " + file_.string());
  }
}
