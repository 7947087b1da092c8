/*
 * Keeps typed values in a map that is filled from a file on first use and written back as a whole.
 * Setters go through Put, which marks the map as unsaved and posts one Save to the frame. Getters
 * go through Find, which asks for both key and kind. There is no lock here, so calls must not
 * overlap between threads.
 */
#include "engine/host/Preferences.h"

#include <map>
#include <optional>

#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/scene/Frame.h"

// The file has a line for each value: its kind, its key and its text, with tabs between them.
namespace {

constexpr char kInt = 'i';
constexpr char kFloat = 'f';
constexpr char kText = 's';

struct Entry {
  char kind = kText;
  std::string text;
};
using Entries = std::map<std::string, Entry>;

// Empty until the first use and after Reload; All then reads the file.
std::optional<Entries> loaded;
// True from the first change until Save runs.
bool unsaved = false;

std::filesystem::path File() { return files::DataFolder() / "preferences.txt"; }

std::string Escape(std::string_view text) {
  // The percent sign goes first, or the escapes made for tabs and line breaks would be escaped
  // again.
  return str::Replace(str::Replace(str::Replace(text, "%", "%25"), "\t", "%09"), "\n", "%0A");
}

std::string Unescape(std::string_view text) {
  // The reverse order: with %25 last, a stored %250A becomes the text %0A and not a line break.
  return str::Replace(str::Replace(str::Replace(text, "%0A", "\n"), "%09", "\t"), "%25", "%");
}

Entries& All() {
  if (loaded) return *loaded;
  loaded.emplace();
  for (const std::string& line : str::SplitSkippingEmpty(files::Read(File()).value_or(""), '\n')) {
    const std::vector<std::string> fields = str::Split(line, '\t');
    // The kind's letter isn't checked. An entry of an unknown kind is kept and saved again, and
    // HasKey sees it, but the getters don't.
    if (fields.size() == 3 && fields[0].size() == 1) {
      (*loaded)[Unescape(fields[1])] = {fields[0][0], Unescape(fields[2])};
    } else {
      Log::Warning("{}: a damaged line is skipped", File().string());
    }
  }
  return *loaded;
}

const std::string* Find(const std::string& key, char kind) {
  const auto found = All().find(key);
  // The pointer leads into the map, so it holds only until the entry is changed or erased.
  return found != All().end() && found->second.kind == kind ? &found->second.text : nullptr;
}

template <class T>
T GetNumber(const std::string& key, char kind, T fallback) {
  const std::string* text = Find(key, kind);
  return text ? str::TryParse<T>(*text).value_or(fallback) : fallback;
}

void SaveSoon() {
  // The exchange gives the old flag, so ten changes in one frame post a single Save.
  if (!std::exchange(unsaved, true)) Frame::Post(&Preferences::Save);
}

void Put(const std::string& key, char kind, std::string text) {
  // Setting the same value again costs no write. A value of another kind isn't found here and is
  // replaced.
  if (const std::string* old = Find(key, kind); old && *old == text) return;
  All()[key] = {kind, std::move(text)};
  SaveSoon();
}

}  // namespace

int Preferences::GetInt(const std::string& key, int fallback) { return GetNumber(key, kInt, fallback); }
float Preferences::GetFloat(const std::string& key, float fallback) { return GetNumber(key, kFloat, fallback); }

std::string Preferences::GetString(const std::string& key, const std::string& fallback) {
  const std::string* text = Find(key, kText);
  return text ? *text : fallback;
}

void Preferences::SetInt(const std::string& key, int value) { Put(key, kInt, fmt::format("{}", value)); }
// Without a precision fmt writes the shortest text that reads back as the same float: 0.1f becomes
// 0.1.
void Preferences::SetFloat(const std::string& key, float value) { Put(key, kFloat, fmt::format("{}", value)); }
void Preferences::SetString(const std::string& key, const std::string& value) { Put(key, kText, value); }

bool Preferences::HasKey(const std::string& key) { return All().contains(key); }

void Preferences::DeleteKey(const std::string& key) {
  if (All().erase(key) > 0) SaveSoon();
}

void Preferences::DeleteAll() {
  All().clear();
  SaveSoon();
}

void Preferences::Save() {
  // A posted Save does nothing if a direct call came first. The flag is cleared before the write,
  // so a failed write is tried again only after another change.
  if (!std::exchange(unsaved, false)) return;
  std::string text;
  for (const auto& [key, entry] : All())
    text += fmt::format("{}\t{}\t{}\n", entry.kind, Escape(key), Escape(entry.text));
  if (!files::Write(File(), text)) Log::Error("{} can't be written", File().string());
}

void Preferences::Reload() {
  // Unsaved changes are lost, and a Save still posted finds nothing to do unless a new change
  // comes first.
  loaded.reset();
  unsaved = false;
}
