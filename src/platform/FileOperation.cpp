/*
 * Reads a whole file after trying to make it writable for its owner; a path that isn't a regular
 * file gives nothing, without a word in the log.
 */
#include "platform/FileOperation.h"

#include "engine/core/Files.h"
#include "engine/core/Log.h"

namespace fs = std::filesystem;

std::optional<std::string> FileOperation::SafeReadAllBytes(const std::string& inFile) {
  std::error_code ignored;
  if (!fs::is_regular_file(inFile, ignored)) return std::nullopt;
  fs::permissions(inFile, fs::perms::owner_write, fs::perm_options::add, ignored);  // another user's file is still read
  std::optional<std::string> bytes = files::Read(inFile);
  if (!bytes)
    Log::Error("SafeReadAllBytes failed! path = {0} with err = {1}", inFile, std::generic_category().message(errno));
  return bytes;
}
