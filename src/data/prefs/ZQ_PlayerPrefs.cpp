/*
 * Forwards reads, writes and saving to one `MirroredPreferences`, whose file name comes from
 * `ZQ_GlobalData`. Deletions go straight to the engine's `Preferences`, so the mirror keeps its
 * copy. The getters, setters, deletions and `Save` name their arguments to `REPLACEABLE` before
 * they touch a store; the three methods about the storage's state and path don't.
 */
#include "data/prefs/ZQ_PlayerPrefs.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/prefs/MirroredPreferences.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"

namespace {

MirroredPreferences& Store() {
  // The name is asked for once, at the first use. A later change of it doesn't move the store to
  // another file, so it must be settled before any preference is read.
  static MirroredPreferences store("ZQ_PlayerPrefs", ZQ_GlobalData::GetPrefsInfoFileName());
  return store;
}

}  // namespace

bool ZQ_PlayerPrefs::IsSDCardExist() { return Store().IsSDCardExist; }

// Changes only the flag that `IsSDCardExist` returns; this alone neither opens nor closes the
// mirror.
void ZQ_PlayerPrefs::SetIsSDCardExist(bool exists) { Store().IsSDCardExist = exists; }

std::string ZQ_PlayerPrefs::g_strPath() { return Store().Path(); }

int ZQ_PlayerPrefs::GetInt(const std::string& key, int defaultValue) {
  REPLACEABLE(key, defaultValue);
  return Store().Get(key, defaultValue);
}

float ZQ_PlayerPrefs::GetFloat(const std::string& key, float defaultValue) {
  REPLACEABLE(key, defaultValue);
  return Store().Get(key, defaultValue);
}

std::string ZQ_PlayerPrefs::GetString(const std::string& key, const std::string& defaultValue) {
  REPLACEABLE(key, defaultValue);
  return Store().Get(key, defaultValue);
}

void ZQ_PlayerPrefs::SetInt(const std::string& key, int value) {
  REPLACEABLE(key, value);
  Store().Set(key, value);
}

void ZQ_PlayerPrefs::SetFloat(const std::string& key, float value) {
  REPLACEABLE(key, value);
  Store().Set(key, value);
}

void ZQ_PlayerPrefs::SetString(const std::string& key, const std::string& value) {
  REPLACEABLE(key, value);
  Store().Set(key, value);
}

std::string ZQ_PlayerPrefs::GetExternalStorageString(const std::string& key, const std::string& defaultValue) {
  REPLACEABLE(key, defaultValue);
  // Asks for the mirror's value, where `GetString` prefers the engine's.
  return Store().GetMirrored(key, defaultValue);
}

void ZQ_PlayerPrefs::DeleteKey(const std::string& key) {
  REPLACEABLE(key);
  Preferences::DeleteKey(key);
}

void ZQ_PlayerPrefs::DeleteAll() {
  REPLACEABLE();
  Preferences::DeleteAll();
}

void ZQ_PlayerPrefs::Save() {
  REPLACEABLE();
  Store().Save();
}
