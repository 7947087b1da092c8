#pragma once

#include <string>

// The bridge to the host layer's configuration class, which a build may lack. The getters throw when it does.
class AssetsLoadUtil {
 public:
  static inline std::string g_strPackageName = "PokerConf";
  static inline bool g_bInitFailed = false;

  // Once it has failed, it doesn't try again.
  static bool CheckLoadBrigeExist();

  static int GetValueInt(const std::string& strName, const std::string& strFile, const std::string& strSection,
                         const std::string& strDefault = "0");
  static std::string GetValueStr(const std::string& strName, const std::string& strFile, const std::string& strSection,
                                 const std::string& strDefault = "");
  static float GetValueFloat(const std::string& strName, const std::string& strFile, const std::string& strSection,
                             const std::string& strDefault = "0.0");
};
