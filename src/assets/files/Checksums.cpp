/*
 * Gives CRC32 and MD5 checksums of bytes, texts and files as hex text, and lists a folder with the
 * checksum of each file. The folder listing builds on the file checksum, which reads in blocks,
 * while MD5 takes a file whole into memory.
 */
#include "assets/files/Checksums.h"

#include <zlib.h>

#include <fstream>

#include "app/files/Disk.h"
#include "app/files/IOUtil.h"
#include "app/util/StringUtils.h"
#include "engine/core/Hashes.h"

namespace fs = std::filesystem;

namespace {

constexpr size_t kBlockSize = 64 << 10;

// Leading zeros are left out, so the text may have fewer than eight digits.
std::string CrcText(uLong crc) { return fmt::format("{:x}", crc); }

}  // namespace

std::string CRC32Util::GetBytes(const Bytes& bs) { return CrcText(crc32_z(0, bs.data(), bs.size())); }

std::string CRC32Util::GetFile(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  Bytes block(kBlockSize);
  uLong crc = 0;
  while (file) {
    file.read(reinterpret_cast<char*>(block.data()), block.size());
    // Each block continues from the sum so far, which gives the same result as one pass over the
    // whole. The last read is usually short, so only the bytes that arrived count.
    crc = crc32_z(crc, block.data(), file.gcount());
  }
  // A file that couldn't be opened never reaches its end, so it throws here too.
  if (!file.eof()) throw std::runtime_error("can't read " + path);
  return CrcText(crc);
}

std::string CRC32Util::GetString(const std::string& content) {
  return GetBytes(CopyOf(AsBytes(StringUtils::ToAscii(content))));
}

std::string CRC32Util::GetDirectory(const std::string& inputDir, bool relativeEnable, bool renameWithCrc) {
  const fs::path folder = fs::absolute(inputDir).lexically_normal();
  std::vector<std::string> paths;
  IOUtil::GetAllFile(folder, paths);
  std::string manifest;
  for (const std::string& path : paths) {
    const std::string name = relativeEnable ? fs::path(path).lexically_relative(folder).generic_string() : path;
    const std::string crc = GetFile(path);
    const std::string ending = renameWithCrc ? "." + crc : "";
    // For a.txt with the sum 1f and three bytes the line is a.txt|1f|3, or a.txt.1f|1f|3 when
    // renaming.
    manifest += fmt::format("{}{}|{}|{}\n", name, ending, crc, fs::file_size(path));
    // Comes last, since the sum and the size are read under the old name. The paths were gathered
    // beforehand, so no renamed file is met again.
    if (renameWithCrc) IOUtil::FileMove(path, path + ending);
  }
  return manifest;
}

std::string MD5Util::MakeStr(const std::string& str) { return hex::Encode(digest::Md5(str)); }

std::string MD5Util::MakeFile(const std::string& path) { return MakeStr(disk::Read(path)); }
