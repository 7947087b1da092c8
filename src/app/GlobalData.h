#pragma once

#include <cstdint>
#include <string>
#include <vector>

enum class AssetLoadMode { EditorResource, PublishAssetBundle };

// What the lobby hands to a mini game before it loads it, and what the game hands back.
class GlobalData {
 public:
  static inline AssetLoadMode s_assetLoadMode = AssetLoadMode::EditorResource;
  static inline bool m_bIfNeedNetRes = true;  // content comes from the network rather than with the build

  static inline std::string m_lastLoadSmallGame;
  static inline std::string m_strLoadingSmallGame;
  static inline bool IsSmallGameQuit = false;
  static inline int SmallGameCenterServerId = 0;

  static inline std::string m_strIp;
  static inline int m_iPort = 0;
  static inline std::string m_strIntranetIP;
  static inline int m_iIntranetPort = 0;
  static inline std::vector<std::string> m_szProxyIp;
  static inline std::vector<uint32_t> m_iProxyPort;
  static inline int m_iUserId = 0;
  static inline std::string m_strUserToken;

  // Whatever is asked for, the mode becomes `PublishAssetBundle`.
  static void SetAssetLoadMode(AssetLoadMode mode) { s_assetLoadMode = AssetLoadMode::PublishAssetBundle; }
  static AssetLoadMode GetAssetLoadMode() { return s_assetLoadMode; }
  static std::string GetAssetBundlePath();
  static bool needNetRes() { return m_bIfNeedNetRes; }
  static void needNetRes(bool need) { m_bIfNeedNetRes = need; }

  // Returns to the lobby.
  static void SmallGameQuit(int centerServerId);
  static std::string GetSmallGameNameByGameID(int gameId);

  // The setters keep both audio managers in step.
  static float GetMusicVolume();
  static void SetMusicVolume(float volume);
  static float GetEffectVolume();
  static void SetEffectVolume(float volume);

  static bool CheckIsIphoneX();
  static bool IsNotch();
  static int getCurLan() { return 0; }
};

// Project-wide values that only scripts write.
class Global {
 public:
  static inline std::string PROJECT_NAME = "rureruvo";
  static inline int RUN_TYPE = 3;
  static inline int AGENT_ID = 0;
  static inline int VERSION_CODE = 0;
  static inline std::string VERSION;
  static inline std::string BUNDLE_VERSION;
  static inline std::string BUNDLE_KEY;
  static inline std::string ANDROID_ENGINE_PACKAGE;
  static inline std::string WEB_URL_INTERFACE;
  static inline std::string WEB_URL_RES_ZIP;
  static inline std::string WEB_URL_RES_FILE;
  static inline std::string ARCHIVE_PATH;  // the folder of the framework's logs and profiles
  static inline std::string BUNDLE_ROOT_PATH;
  static inline std::string MODULE_SOUR_LOCAL_PATH;
  static inline std::string MODULE_SOUR_SERVER_ZIP_PATH;
  static inline std::string MODULE_SOUR_SERVER_FILE_PATH;
  static inline std::string MODULE_DEST_PATH;
};
