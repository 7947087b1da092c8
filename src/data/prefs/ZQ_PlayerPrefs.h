#pragma once

#include <string>

// Preferences that must outlast a reinstall: they are mirrored on the external storage, in a file for each agent. That
// file is plain text which others can read, so no secret may go here unprotected.
class ZQ_PlayerPrefs {
 public:
  static bool IsSDCardExist();
  static void SetIsSDCardExist(bool exists);
  static std::string g_strPath();

  static int GetInt(const std::string& key, int defaultValue = 0);
  static float GetFloat(const std::string& key, float defaultValue = 0);
  static std::string GetString(const std::string& key, const std::string& defaultValue = "");
  static void SetInt(const std::string& key, int value);
  static void SetFloat(const std::string& key, float value);
  static void SetString(const std::string& key, const std::string& value);
  static std::string GetExternalStorageString(const std::string& key, const std::string& defaultValue = "");
  // Neither touches the mirror, which then answers.
  static void DeleteKey(const std::string& key);
  static void DeleteAll();
  static void Save();
};
