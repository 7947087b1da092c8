/*
 * Keeps three separate stores behind static methods. The first is a `MirroredPreferences` that
 * takes the typed reads, the writes and `Save`; deletions go straight to the engine's
 * `Preferences`. The second holds scratch values as text for the life of the process, and the
 * third holds integers that expire by the local clock. A key in one store is unknown to the other
 * two, and `Save` concerns the first alone.
 */
#include "data/prefs/MyPlayerPrefs.h"

#include "data/global/Ticks.h"
#include "data/prefs/MirroredPreferences.h"
#include "data/prefs/ScratchValues.h"
#include "engine/core/Log.h"
#include "engine/host/Preferences.h"

namespace {

ScratchValues s_tmpDic;

MirroredPreferences& Store() {
  // Built at the first call and kept from then on, so the storage that the host reports has to be
  // settled before any preference is used.
  static MirroredPreferences store("MyPlayerPrefs", "/marvic.ini");
  return store;
}

// The division drops the fraction, so a value set at 100.9 for 10 seconds runs out at 110.0, after
// 9.1 seconds.
int64_t LocalSeconds() { return ticks::LocalNow() / ticks::kPerSecond; }

}  // namespace

bool MyPlayerPrefs::IsSDCardExist() { return Store().IsSDCardExist; }

std::string MyPlayerPrefs::g_strPath() { return Store().Path(); }

int MyPlayerPrefs::GetInt(const std::string& key, int defaultValue) { return Store().Get(key, defaultValue); }

float MyPlayerPrefs::GetFloat(const std::string& key, float defaultValue) { return Store().Get(key, defaultValue); }

std::string MyPlayerPrefs::GetString(const std::string& key, const std::string& defaultValue) {
  return Store().Get(key, defaultValue);
}

void MyPlayerPrefs::SetInt(const std::string& key, int value) { Store().Set(key, value); }

void MyPlayerPrefs::SetFloat(const std::string& key, float value) { Store().Set(key, value); }

void MyPlayerPrefs::SetString(const std::string& key, const std::string& value) { Store().Set(key, value); }

void MyPlayerPrefs::DeleteKey(const std::string& key) { Preferences::DeleteKey(key); }

void MyPlayerPrefs::DeleteAll() { Preferences::DeleteAll(); }

void MyPlayerPrefs::Save() { Store().Save(); }

int MyPlayerPrefs::GetTmpInt(const std::string& key, int defaultValue) { return s_tmpDic.GetNumber(key, defaultValue); }

float MyPlayerPrefs::GetTmpFloat(const std::string& key, float defaultValue) {
  return s_tmpDic.GetNumber(key, defaultValue);
}

std::string MyPlayerPrefs::GetTmpString(const std::string& key, const std::string& defaultValue) {
  return s_tmpDic.GetText(key, defaultValue);
}

void MyPlayerPrefs::SetTmpInt(const std::string& key, int value) { s_tmpDic.Set(key, value); }

void MyPlayerPrefs::SetTmpFloat(const std::string& key, float value) { s_tmpDic.Set(key, value); }

void MyPlayerPrefs::SetTmpString(const std::string& key, const std::string& value) { s_tmpDic.Set(key, value); }

void MyPlayerPrefs::DeleteTmpKey(const std::string& key) { s_tmpDic.Delete(key); }

void MyPlayerPrefs::DeleteAllTmp() { s_tmpDic.Clear(); }

void MyPlayerPrefs::SetMemCacheInt(const std::string& key, int value, int timeout) {
  const int64_t now = LocalSeconds();
  // Replaces an older entry and its deadline. A timeout of 0 or less stores a value that has
  // already expired. The sum is made in 64 bits.
  s_memCacheDic[key] = {value, now + timeout};
  Log::Info("SetMemCacheInt {} {}", now + timeout, now);
}

int MyPlayerPrefs::GetMemCacheInt(const std::string& key, int defaultValue) {
  // Asked first, because `[]` on the map would insert an entry for a missing key.
  if (!s_memCacheDic.contains(key)) return defaultValue;
  const MemCacheTime& entry = s_memCacheDic[key];
  // The deadline itself is too late: set at 100 for 10 seconds, the value is given at 109 and the
  // default at 110. An expired entry stays in the map until its key is set again.
  if (LocalSeconds() < entry.timeout) return entry.value;
  Log::Info("GetMemCacheInt {} timeout", key);
  return defaultValue;
}
