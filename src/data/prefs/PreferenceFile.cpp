/*
 * Loads and saves the INI table behind a set of preferences, and blocks saving after a failed read
 * so that the file isn't overwritten.
 */
#include "data/prefs/PreferenceFile.h"

#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "platform/PlatformAPI.h"

void PreferenceFile::Load() {
  if (!std::filesystem::exists(path_)) return Save();
  const std::optional<std::string> text = files::Read(path_);
  // Set before the throw, because callers may catch it and go on to `Save`.
  unread_ = !text;
  if (unread_) throw std::runtime_error("can't read " + path_.string());
  table_.LoadStr(IniTable::GetBytesWithoutUTF8Bom(*text));
}

void PreferenceFile::Save() const {
  if (unread_) return;
  if (!files::Write(path_, table_.GetSerialString())) throw std::runtime_error("can't write " + path_.string());
}

// At most five decimals, and no zero before the point or at the end: ".5", "2".
void PreferenceFile::Set(const std::string& key, float value) {
  // -0.5 goes "0.50000", "0.5", ".5", "-.5"; 0 ends as empty text and becomes "0". The point
  // protects the zero of 20.
  std::string text = fmt::format("{:.5f}", std::abs(value));
  text.erase(text.find_last_not_of('0') + 1);
  text.erase(0, text.find_first_not_of('0'));
  if (text.ends_with('.')) text.pop_back();
  Set(key, text.empty() ? "0" : (value < 0 ? "-" : "") + text);
}

std::string ExternalStorageRoot() { return PlatformAPI::GetSDCardRootPath(); }
