#pragma once

#include <filesystem>
#include <memory>
#include <string>

#include "net/Wire.h"

struct zip;

// An open archive. Every failure throws, and an empty password is none.
class ZipArchive {
 public:
  ZipArchive(const ZipArchive&) = delete;
  ~ZipArchive();

 protected:
  explicit ZipArchive(std::string password) : password_(std::move(password)) {}
  void OpenFile(const std::filesystem::path& file, int flags);
  void Check(bool succeeded) const;
  const char* Password() const { return password_.empty() ? nullptr : password_.c_str(); }

  zip* zip_ = nullptr;

 private:
  std::string password_;
};

class ZipReader : public ZipArchive {
 public:
  ZipReader(const std::filesystem::path& file, std::string password);
  ZipReader(Bytes bytes, std::string password);

  int Count() const;
  std::string NameOf(int index) const;
  bool IsFolder(int index) const { return NameOf(index).ends_with('/'); }
  // Refuses a name that leads out of the folder, be it through a link. A file that is there already is replaced only by
  // a whole one, and a link in the archive becomes a plain file.
  void Extract(int index, const std::filesystem::path& folder, const std::string& name) const;

 private:
  void CopyOut(int index, const std::filesystem::path& file) const;

  Bytes bytes_;
};

// Nothing is read or written before `Save`, which replaces an older file only by a whole archive.
class ZipWriter : public ZipArchive {
 public:
  ZipWriter(const std::filesystem::path& file, std::string password);

  void AddFile(const std::filesystem::path& file, const std::string& name);
  // All that is below the folder, except the archive itself.
  void AddContentsOf(const std::filesystem::path& folder, const std::string& prefix = "");
  void Save();

 private:
  std::filesystem::path file_;
};
