/*
 * Writes plain preferences to the engine's store alone, and persistent ones to both that store and
 * an INI archive held in memory. A persistent read takes the engine's value unless it equals the
 * default, and then asks the archive. Changes to the archive reach its file only through
 * `SaveAll`; `ReloadConf` replaces the archive with what the file holds. Scratch values are a
 * third store, kept in memory as text.
 */
#include "data/prefs/PlayerPrefsUtil.h"

#include "data/prefs/PreferenceFile.h"
#include "data/prefs/ScratchValues.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/host/Preferences.h"

namespace {

constexpr const char* s_persistentHead = "persistent";

// Not shared with the scratch values of `MyPlayerPrefs`, which has its own object in its own file.
ScratchValues s_tmpDic;

// An archive that can't be read is logged, and starts empty.
PreferenceFile OpenArchive() {
  const std::filesystem::path external = ExternalStorageRoot();
  // Without external storage the archive lies in the data folder.
  PreferenceFile archive((external.empty() ? files::DataFolder() : external) / "prefs/archive.ini", s_persistentHead);
  // `Load` throws on a file that it can't read or make; the guard keeps that from the caller, who
  // still gets a usable table.
  Guarded("the preference archive", [&] { archive.Load(); });
  return archive;
}

PreferenceFile& Archive() {
  static PreferenceFile archive = OpenArchive();
  return archive;
}

template <class T>
T OrArchived(const T& stored, const std::string& key, const T& defaultValue) {
  // An engine value equal to the default can't be told from a missing key. With the default 1, a
  // stored 0 is returned at once, while a 1 leads to the archive, which normally holds the same 1
  // because the persistent setters write both.
  return stored != defaultValue ? stored : Archive().Get(key, defaultValue);
}

}  // namespace

int PlayerPrefsUtil::GetInt(const std::string& key, int defaultValue) { return Preferences::GetInt(key, defaultValue); }

float PlayerPrefsUtil::GetFloat(const std::string& key, float defaultValue) {
  return Preferences::GetFloat(key, defaultValue);
}

std::string PlayerPrefsUtil::GetString(const std::string& key, const std::string& defaultValue) {
  return Preferences::GetString(key, defaultValue);
}

// Flags are stored as 0 or 1, and any other number counts as true.
bool PlayerPrefsUtil::GetBool(const std::string& key, bool defaultValue) { return GetInt(key, defaultValue) != 0; }

void PlayerPrefsUtil::SetInt(const std::string& key, int value) { Preferences::SetInt(key, value); }

void PlayerPrefsUtil::SetFloat(const std::string& key, float value) { Preferences::SetFloat(key, value); }

void PlayerPrefsUtil::SetString(const std::string& key, const std::string& value) {
  Preferences::SetString(key, value);
}

void PlayerPrefsUtil::SetBool(const std::string& key, bool value) { SetInt(key, value); }

void PlayerPrefsUtil::DeleteKey(const std::string& key) { Preferences::DeleteKey(key); }

int PlayerPrefsUtil::GetPersistentInt(const std::string& key, int defaultValue) {
  return OrArchived(GetInt(key, defaultValue), key, defaultValue);
}

float PlayerPrefsUtil::GetPersistentFloat(const std::string& key, float defaultValue) {
  return OrArchived(GetFloat(key, defaultValue), key, defaultValue);
}

std::string PlayerPrefsUtil::GetPersistentString(const std::string& key, const std::string& defaultValue) {
  return OrArchived(GetString(key, defaultValue), key, defaultValue);
}

bool PlayerPrefsUtil::GetPersistentBool(const std::string& key, bool defaultValue) {
  return OrArchived(GetBool(key, defaultValue), key, defaultValue);
}

void PlayerPrefsUtil::SetPersistentInt(const std::string& key, int value) {
  SetInt(key, value);
  Archive().Set(key, value);
}

void PlayerPrefsUtil::SetPersistentFloat(const std::string& key, float value) {
  SetFloat(key, value);
  Archive().Set(key, value);
}

void PlayerPrefsUtil::SetPersistentString(const std::string& key, const std::string& value) {
  SetString(key, value);
  Archive().Set(key, value);
}

// Goes through the integer setter, so both stores hold 1 or 0.
void PlayerPrefsUtil::SetPersistentBool(const std::string& key, bool value) { SetPersistentInt(key, value); }

void PlayerPrefsUtil::DeletePersistentKey(const std::string& key) {
  DeleteKey(key);
  // The key stays in the archive, so a later `GetPersistentString` gives the empty text and not
  // the caller's default.
  Archive().Set(key, "");
}

std::string PlayerPrefsUtil::ARCHIVE_PATH() { return Archive().Path(); }

void PlayerPrefsUtil::DeleteAll() {
  Preferences::DeleteAll();
  // A missing file is no error here. The table in memory survives, so the next `SaveAll` writes
  // the file again with the old values.
  std::filesystem::remove(Archive().Path());
}

void PlayerPrefsUtil::DeleteAllWithoutPersistentFile() { Preferences::DeleteAll(); }

void PlayerPrefsUtil::SaveAll() {
  try {
    // May throw; the failure is caught and logged so that the engine's own store below is still
    // saved.
    Archive().Save();
    Log::Info("SaveAll:{}", ARCHIVE_PATH());
  } catch (const std::exception& failure) {
    Log::Error("SaveAll Error:{}", failure.what());
  }
  Preferences::Save();
}

// Assigns into the static object, so references that `Archive` gave out stay valid. Opening also
// makes the file when it is missing.
void PlayerPrefsUtil::ReloadConf() { Archive() = OpenArchive(); }

int PlayerPrefsUtil::GetTmpInt(const std::string& key, int defaultValue) {
  return s_tmpDic.GetNumber(key, defaultValue);
}

float PlayerPrefsUtil::GetTmpFloat(const std::string& key, float defaultValue) {
  return s_tmpDic.GetNumber(key, defaultValue);
}

std::string PlayerPrefsUtil::GetTmpString(const std::string& key, const std::string& defaultValue) {
  return s_tmpDic.GetText(key, defaultValue);
}

bool PlayerPrefsUtil::GetTmpBool(const std::string& key, bool defaultValue) {
  return s_tmpDic.GetFlag(key, defaultValue);
}

void PlayerPrefsUtil::SetTmpInt(const std::string& key, int value) { s_tmpDic.Set(key, value); }

void PlayerPrefsUtil::SetTmpFloat(const std::string& key, float value) { s_tmpDic.Set(key, value); }

void PlayerPrefsUtil::SetTmpString(const std::string& key, const std::string& value) { s_tmpDic.Set(key, value); }

// `GetFlag` ignores case but knows only these two words, so a number set under the same key reads
// as the default flag.
void PlayerPrefsUtil::SetTmpBool(const std::string& key, bool value) { s_tmpDic.Set(key, value ? "True" : "False"); }

void PlayerPrefsUtil::DeleteTmpKey(const std::string& key) { s_tmpDic.Delete(key); }
