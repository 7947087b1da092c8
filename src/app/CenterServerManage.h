#pragma once

#include <string>
#include <vector>

#include "data/config/ConfFileReader.h"

// The run configuration: environment, channel, edition, web addresses and switches. The start-up reads it once from
// settings/agent.txt.
class CenterServerManage {
 public:
  enum class RUN_TIME { WINDOWS = 0, ARD = 4, IOS = 5 };
  static constexpr int kDevelopmentRun = 1;
  static constexpr int kTestRun = 2;
  static constexpr int kReleaseRun = 3;

  static inline int m_iCodeVersion = 20230719;
  static inline std::string bundleVersion = "3500";
  static inline int m_iLoginType = 0;
  static inline bool m_bInit = false;
  static inline bool _isReadConfigFile = false;

  static inline int m_iRunType = 0;  // 1 development, 2 test, 3 release; up to 2 the development aids are on
  static inline RUN_TIME m_runTime = RUN_TIME::WINDOWS;
  static inline int m_iAgentID = 0;  // the distribution channel
  static constexpr int kAgentWithExitDialog = 204;
  static inline std::string m_agentName;
  static inline int m_iAgentType = 0;
  static inline int m_iPackageType = 0;  // the edition
  static inline int m_iEntityType = 0;   // its operating firm
  static inline std::string m_strPackName;
  static inline std::string m_strBundleId;
  static inline std::string m_fClientVersion;
  static inline std::string m_iosVersion = "3.5.0.0";
  static inline std::string handleMsgVersion;
  static inline std::string m_strInfullType;  // the payment channel
  static inline std::vector<std::string> m_listPublicationDescription;
  static inline std::vector<std::string> m_listBundleInPackage;

  static inline std::string ServerUrl;  // the base of the HTTP message channel
  static inline std::string m_urlWebUrl;
  static inline std::string m_urlWebBackUrl;
  static inline std::string m_urlInfullUrl;
  static inline std::string m_urlWebFriendUrl;
  static inline std::string m_urlSuperTaskUrl;

  // The account and the game server that testers use.
  static inline std::string m_szUserName;
  static inline std::string m_szPassword;
  static inline int m_iUserId = 0;
  static inline std::string m_szUserToken;
  static inline std::string m_s_strServerIP;
  static inline int m_s_iPort = 0;
  static inline std::string m_test_change_ip;
  static inline std::string m_test_change_to_ip;
  static inline int m_test_change_port = 0;
  static inline int m_test_change_to_port = 0;

  // The switches of the channel.
  static inline int m_iIfOpenAgentLoginFirstOperator = 0;
  static inline int m_iIsMarritPackage = 0;
  static inline int m_iIsRimuPackage = 0;
  static inline int m_iIsMorvoPackage = 0;
  static inline int m_isZarrowPackage = 0;
  static inline int m_iForbiddenRegisterAccount = 0;
  static inline std::string m_strSelfRegisterBtnPassword;
  static inline int m_iIfSdkOnlyLogin = 0;
  static inline int m_iServiceCustomType = 0;
  static inline int m_iBindAccountCustomType = 0;
  static inline int m_iIfRefreshPlayerTask = 0;
  static inline int m_iIfSelfSwitchAccount = 0;
  static inline int m_iSameSdkAgent = 0;
  static inline int m_iNeedReportAllData = 0;
  static inline int m_iIfUWAOpen = 0;
  static inline bool m_iIfRecordLog = true;
  static inline int m_bIsUsingMediaId = 0;
  static inline int m_iIsUsingConvellSdk = 0;
  static inline int m_iIsUsingConvellSdkMediaId = 0;

  // The web addresses that the build itself carries, for keys that settings/net.cf lacks.
  static inline ConfFileReader m_pFileCenterManagerInfo;

  static void LoadFile();
  static void ReadFromNewConf();
  // Fills in the values of the desktop edition instead of reading them.
  static void GetPCConfig();
  static void SetServerUrl();

  static int GetRunType() { return m_iRunType; }
  static int GetRunType(const std::string& fileName, const std::string& section);
  static int GetAgentId(const std::string& fileName, const std::string& section, bool usingConvellSdk);
  static bool IsSameSdk(int agentId);
  static std::string PackageName() { return m_strPackName; }
  static int PackageType() { return m_iPackageType; }
  static void GetUserInfo(int& userId, std::string& userToken);

  static void GetPublicationInfoByPackageType(int entityType, int packageType);
  static std::string GetPublisherText(int entityType);
  static std::string GetPublicationText(int packageType);

  static std::string GetWebUrl() { return m_urlWebUrl; }
  static std::string GetWebBackUrl() { return m_urlWebBackUrl; }
  static std::string GetWebFriendUrl() { return m_urlWebFriendUrl; }
  static std::string GetSuperTaskUrl() { return m_urlSuperTaskUrl; }
  static std::string GetInfullUrl() { return m_urlInfullUrl; }
  // The web URL up to "/data".
  static std::string GetWebMainUrl();
  static std::string GetWebUrlByKey(const std::string& strKey, const std::string& strDefault);

 private:
  static void ReadIdentity();
  static void ReadSwitches();
  static void ReadTestAccount();
  static void UseWebServer(const std::string& base, const std::string& pagesPath = "");
};
