/*
 * Blobs are filed under the digest of their own bytes and results under that of their inputs,
 * through free functions that throw when a read or write fails.
 */
#include "Store.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/core/Files.h"
#include "engine/core/Hashes.h"

namespace fs = std::filesystem;

std::string DigestOf(std::string_view bytes) { return hex::Encode(digest::Sha256(bytes)); }

std::vector<fs::path> FilesBelow(const fs::path& folder) {
  std::vector<fs::path> files;
  // The iterator would throw on a missing folder.
  if (!fs::exists(folder)) return files;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    const std::string name = entry.path().filename();
    if (!entry.is_directory() && !name.starts_with('.') && !name.ends_with('~')) files.push_back(entry.path());
  }
  // The iterator promises no order, and digests made from this list depend on it.
  std::ranges::sort(files, {}, &fs::path::native);
  return files;
}

std::string Read(const fs::path& file) {
  std::optional<std::string> bytes = files::Read(file);
  if (!bytes) throw std::runtime_error(fmt::format("{} can't be read", file.native()));
  return std::move(*bytes);
}

void Write(const fs::path& file, std::string_view bytes) {
  if (!files::Write(file, bytes)) throw std::runtime_error(fmt::format("{} can't be written", file.native()));
  constexpr fs::perms kAllMayRead{0644};
  fs::permissions(file, kAllMayRead);
}

std::string Store::Put(std::string_view bytes) const {
  const std::string blob = DigestOf(bytes);
  // Equal bytes share a name, so a blob already there needs no writing.
  if (!fs::exists(FileOf(blob))) Write(FileOf(blob), bytes);
  return blob;
}

std::optional<Json> Store::Recall(const Json& inputs) const {
  const std::optional<std::string> text = files::Read(NoteOn(inputs));
  // Unparsable text is discarded without a throw, so Remember makes a damaged result anew.
  const Json result = Json::parse(text.value_or(""), nullptr, false);
  return result.is_discarded() ? std::nullopt : std::optional(result);
}

fs::path Store::NoteOn(const Json& inputs) const {
  // Objects dump with sorted keys: {b, a} and {a, b} share one note.
  const std::string name = DigestOf(inputs.dump());
  return folder_ / "results" / name.substr(0, 2) / name;
}
