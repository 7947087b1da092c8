/*
 * Looks settings up by file, section and key in two tables, one from files and one from Set. The
 * files are read at the first Find and again whenever the data folder has changed; what was Set
 * outlives such a reading. A mutex guards both tables, and Find returns copies, so no caller holds
 * a reference into them. UnknownKeys goes past the store and compares the two folders afresh.
 */
#include "engine/host/Settings.h"

#include <array>
#include <map>
#include <mutex>
#include <set>
#include <stdexcept>

#include "engine/core/Files.h"
#include "engine/core/Strings.h"

namespace {

// File, section, key. A key outside any section has neither of the first two.
using Place = std::array<std::string, 3>;
using Table = std::map<Place, std::string>;

// Adds to the table and replaces what is there, so whichever file is read later wins.
void ReadFile(const std::filesystem::path& file, Table& table) {
  std::string section;
  for (const std::string& whole : str::Split(files::Read(file).value_or(""), '\n')) {
    const std::string_view line = str::Trim(whole);
    if (line.starts_with('#') || line.starts_with(';')) continue;
    if (line.starts_with('[') && line.ends_with(']')) {
      // An empty [] ends the section, and the keys after it count as outside any.
      section = str::Trim(line.substr(1, line.size() - 2));
    } else if (const size_t equals = line.find('='); equals != line.npos) {
      // For `app_version = 9=9` the key is app_version and the value 9=9. A line without an equals
      // sign is skipped.
      const std::string key(str::Trim(line.substr(0, equals)));
      // The file's name is kept only inside a section. Keys outside share one space across the
      // files, so the same key in two files is one setting.
      table[{section.empty() ? "" : file.filename().string(), section, key}] = str::Trim(line.substr(equals + 1));
    }
  }
}

void ReadFolder(const std::filesystem::path& folder, Table& table) {
  std::error_code missing;
  // A folder that can't be opened gives an empty set instead of an exception. Sorting matters
  // because a directory has no fixed order, and the last file wins for keys outside sections.
  const std::set<std::filesystem::path> inOrder(std::filesystem::directory_iterator(folder, missing), {});
  for (const auto& file : inOrder) ReadFile(file, table);
}

class Store {
 public:
  std::optional<std::string> Find(const Place& place) {
    const std::lock_guard lock(mutex_);
    // readFor_ starts empty, which brings about the first reading.
    if (readFor_ != files::DataFolder()) ReadFiles();
    // The order of this list is what puts Set above the files.
    for (const Table* table : {&overrides_, &fromFiles_}) {
      if (const auto found = table->find(place); found != table->end()) return found->second;
    }
    return std::nullopt;
  }

  void Set(const Place& place, std::string value) {
    const std::lock_guard lock(mutex_);
    overrides_[place] = std::move(value);
  }

 private:
  void ReadFiles() {
    readFor_ = files::DataFolder();
    fromFiles_.clear();
    // The program's files must come first, so that those of the data folder replace them key by
    // key.
    ReadFolder(files::ProgramFolder() / "settings", fromFiles_);
    ReadFolder(readFor_ / "settings", fromFiles_);
  }

  std::mutex mutex_;
  std::filesystem::path readFor_;
  Table fromFiles_;
  Table overrides_;
};

Store& TheStore() {
  static Store& store = *new Store;  // other threads may still ask while the program ends
  return store;
}

}  // namespace

std::string Settings::Get(const std::string& key) {
  const std::optional<std::string> value = Find(key);
  if (!value) throw std::runtime_error("the setting \"" + key + "\" is missing");
  return *value;
}

std::optional<std::string> Settings::Find(const std::string& key) { return Find("", "", key); }
void Settings::Set(const std::string& key, std::string value) { Set("", "", key, std::move(value)); }

std::vector<std::string> Settings::UnknownKeys() {
  // Read from disk, so a key that was only Set isn't reported.
  Table shipped, own;
  ReadFolder(files::ProgramFolder() / "settings", shipped);
  ReadFolder(files::DataFolder() / "settings", own);
  std::vector<std::string> keys;
  for (const auto& [place, value] : own) {
    const auto& [file, section, key] = place;
    // A key in a section is never reported, even if the shipped files lack it.
    if (section.empty() && !shipped.contains(place)) keys.push_back(key);
  }
  return keys;
}

std::optional<std::string> Settings::Find(const std::string& file, const std::string& section, const std::string& key) {
  return TheStore().Find({file, section, key});
}

void Settings::Set(const std::string& file, const std::string& section, const std::string& key, std::string value) {
  TheStore().Set({file, section, key}, std::move(value));
}
