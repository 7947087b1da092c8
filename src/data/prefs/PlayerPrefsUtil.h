#pragma once

#include <string>

// The engine's preferences, of which the "persistent" ones are also kept in an archive file; and values in memory.
class PlayerPrefsUtil {
 public:
  static int GetInt(const std::string& key, int defaultValue = 0);
  static float GetFloat(const std::string& key, float defaultValue = 0);
  static std::string GetString(const std::string& key, const std::string& defaultValue = "");
  static bool GetBool(const std::string& key, bool defaultValue = false);
  static void SetInt(const std::string& key, int value);
  static void SetFloat(const std::string& key, float value);
  static void SetString(const std::string& key, const std::string& value);
  static void SetBool(const std::string& key, bool value);
  static void DeleteKey(const std::string& key);

  // The archive answers where the engine's store gives the default.
  static int GetPersistentInt(const std::string& key, int defaultValue = 0);
  static float GetPersistentFloat(const std::string& key, float defaultValue = 0);
  static std::string GetPersistentString(const std::string& key, const std::string& defaultValue = "");
  static bool GetPersistentBool(const std::string& key, bool defaultValue = false);
  static void SetPersistentInt(const std::string& key, int value);
  static void SetPersistentFloat(const std::string& key, float value);
  static void SetPersistentString(const std::string& key, const std::string& value);
  static void SetPersistentBool(const std::string& key, bool value);
  static void DeletePersistentKey(const std::string& key);  // leaves the empty text in the archive

  static std::string ARCHIVE_PATH();
  static void DeleteAll();  // deletes the archive's file, but not the archive in memory
  static void DeleteAllWithoutPersistentFile();
  static void SaveAll();
  static void ReloadConf();  // drops what wasn't saved

  static int GetTmpInt(const std::string& key, int defaultValue = 0);
  static float GetTmpFloat(const std::string& key, float defaultValue = 0);
  static std::string GetTmpString(const std::string& key, const std::string& defaultValue = "");
  static bool GetTmpBool(const std::string& key, bool defaultValue = false);
  static void SetTmpInt(const std::string& key, int value);
  static void SetTmpFloat(const std::string& key, float value);
  static void SetTmpString(const std::string& key, const std::string& value);
  static void SetTmpBool(const std::string& key, bool value);
  static void DeleteTmpKey(const std::string& key);
};
