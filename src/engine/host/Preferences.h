#pragma once

#include <string>

// Small values that outlast a run, in a file of the data folder. A key holds one kind of value; read as another kind
// it gives the fallback. Changes are saved at the start of the next frame, at the end of the program, or by `Save`.
class Preferences {
 public:
  static int GetInt(const std::string& key, int fallback = 0);
  static float GetFloat(const std::string& key, float fallback = 0);
  static std::string GetString(const std::string& key, const std::string& fallback = "");
  static void SetInt(const std::string& key, int value);
  static void SetFloat(const std::string& key, float value);
  static void SetString(const std::string& key, const std::string& value);

  static bool HasKey(const std::string& key);
  static void DeleteKey(const std::string& key);
  static void DeleteAll();

  static void Save();
  // Forgets what is in memory, as a restart would.
  static void Reload();
};
