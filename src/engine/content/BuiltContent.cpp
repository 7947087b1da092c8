/*
 * Serves the assets that lie beside the program, one file for each key under content/assets. The
 * index is read at the first lookup and then kept for the whole run, so changes to it on disk go
 * unnoticed until a restart.
 */
#include "engine/content/BuiltContent.h"

#include <nlohmann/json.hpp>

#include "engine/core/Files.h"
#include "engine/core/Log.h"

namespace {

std::filesystem::path Folder() { return files::ProgramFolder() / "content"; }

BuiltContent::Entries ReadIndex() {
  BuiltContent::Entries entries;
  const std::filesystem::path file = Folder() / "index.json";
  Guarded(file.string(), [&] {
    const auto index = nlohmann::json::parse(files::Read(file).value_or(""));
    for (const auto& [key, entry] : index.at("assets").items()) {
      entries[key] = {AssetInfo::At(key, entry.at("path")), entry.at("resident")};
    }
  });
  return entries;
}

}  // namespace

const BuiltContent::Entries& BuiltContent::All() {
  static const Entries& entries = *new Entries(ReadIndex());
  // The map is neither changed nor freed, so pointers from `Find` stay valid.
  return entries;
}

const BuiltContent::Entry* BuiltContent::Find(std::string_view key) {
  const auto found = All().find(key);
  return found == All().end() ? nullptr : &found->second;
}

std::string BuiltContent::Read(std::string_view key) {
  // Only a key that the index lists becomes a file name; an unlisted key and a missing file end in
  // the same exception.
  std::optional<std::string> bytes = Find(key) ? files::Read(Folder() / "assets" / key) : std::nullopt;
  if (!bytes) throw std::runtime_error("there is no such asset");
  return std::move(*bytes);
}
