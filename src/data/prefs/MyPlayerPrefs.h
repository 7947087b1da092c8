#pragma once

#include <cstdint>
#include <map>
#include <string>

// Preferences that are mirrored in "userinfo/marvic.ini" on the external storage, and values that stay in memory.
class MyPlayerPrefs {
 public:
  static bool IsSDCardExist();
  static std::string g_strPath();

  static int GetInt(const std::string& key, int defaultValue = 0);
  static float GetFloat(const std::string& key, float defaultValue = 0);
  static std::string GetString(const std::string& key, const std::string& defaultValue = "");
  static void SetInt(const std::string& key, int value);
  static void SetFloat(const std::string& key, float value);
  static void SetString(const std::string& key, const std::string& value);
  // Neither touches the mirror, which then answers.
  static void DeleteKey(const std::string& key);
  static void DeleteAll();
  static void Save();

  static int GetTmpInt(const std::string& key, int defaultValue = 0);
  static float GetTmpFloat(const std::string& key, float defaultValue = 0);
  static std::string GetTmpString(const std::string& key, const std::string& defaultValue = "");
  static void SetTmpInt(const std::string& key, int value);
  static void SetTmpFloat(const std::string& key, float value);
  static void SetTmpString(const std::string& key, const std::string& value);
  static void DeleteTmpKey(const std::string& key);
  static void DeleteAllTmp();

  static void SetMemCacheInt(const std::string& key, int value, int timeout);  // in seconds
  static int GetMemCacheInt(const std::string& key, int defaultValue = 0);

 private:
  struct MemCacheTime {
    int value = 0;
    int64_t timeout = 0;  // on the local clock, in seconds since the year 1
  };

  static inline std::map<std::string, MemCacheTime> s_memCacheDic;
};
