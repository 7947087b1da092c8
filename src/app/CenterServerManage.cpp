/*
 * Fills the static run configuration from sections of agent.txt and derives the web addresses from
 * it. LoadFile guards ReadFromNewConf, which takes the run type first, because the test account's
 * section and the server address both depend on it. The identity comes before the publication
 * texts, which look at the agent id. SetServerUrl picks a base address, and UseWebServer builds
 * the other URLs from that base. GetPCConfig reaches the same fields with fixed values and doesn't
 * touch the guard of LoadFile.
 */
#include "app/CenterServerManage.h"

#include "app/GlobalData.h"
#include "app/TestServers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Content.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/host/Settings.h"
#include "platform/PlatformAPI.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"

namespace {

constexpr char kFile[] = "agent.txt";
constexpr char kMainSection[] = "run_type";

constexpr int kDefaultAgent = ZQ_PlatformAPI_Android_Extra::kDefaultAgentId;
constexpr int kSecondFennicAgent = 235;
constexpr int kDefaultEntity = 4;
constexpr int kDesktopAgent = 10000026;
constexpr int kDesktopEdition = 8;

// One section of a settings file.
struct Section {
  std::string file = kFile;
  std::string name = kMainSection;

  std::string Text(const std::string& key, const std::string& fallback = "") const {
    return Settings::Find(file, name, key).value_or(fallback);
  }
  // A missing key and a text that is no number both end in the fallback: without entity_type in
  // the file, the entity type becomes 4.
  int Int(const std::string& key, int fallback = 0) const { return str::TryParse<int>(Text(key)).value_or(fallback); }
};

// A missing resource gives an empty text, so callers still add an entry for it.
std::string Description(const std::string& name) { return Content::ReadResource("config/" + name).value_or(""); }

}  // namespace

void CenterServerManage::LoadFile() {
  // The flag is set before the reading starts, so later calls return at once and changes to the
  // file go unseen. A direct call of ReadFromNewConf reads again regardless.
  if (std::exchange(_isReadConfigFile, true)) return;
  ReadFromNewConf();
  m_bInit = true;
}

void CenterServerManage::ReadFromNewConf() {
  m_iRunType = GetRunType(kFile, kMainSection);
  m_iLoginType = 0;
  ReadIdentity();
  ReadSwitches();
  // For a publish SDK ad agent the file has no say: the entity type is 4 whatever entity_type
  // holds.
  m_iEntityType = ZQ_GlobalData::isPublishSdkAdAgent() ? kDefaultEntity : Section().Int("entity_type", kDefaultEntity);
  GetPublicationInfoByPackageType(m_iEntityType, m_iPackageType);
  Log::Info("agentId: {}", m_iAgentID);
  ReadTestAccount();
  SetServerUrl();
}

void CenterServerManage::ReadIdentity() {
  const Section run;
  m_iIsUsingConvellSdk = run.Int("using_convell_sdk");
  // The flag has to be exactly 1 for the id to come from the platform; with other values agent_id
  // of the file counts.
  m_iAgentID = GetAgentId(kFile, kMainSection, m_iIsUsingConvellSdk == 1);
  m_agentName = run.Text("agent_name");
  m_iAgentType = run.Int("agent_type");
  m_iPackageType = run.Int("package_type", 1);
  m_strInfullType = run.Text("infull_type");
  m_fClientVersion = PlatformAPI::GetSelfAppVersion();
  m_strPackName = PlatformAPI::GetAppName();
  m_strBundleId = PlatformAPI::GetSelfPackageName();
}

void CenterServerManage::ReadSwitches() {
  const Section run;
  m_iIfOpenAgentLoginFirstOperator = run.Int("open_agent_login_first_operator");
  m_iIsMarritPackage = run.Int("is_marrit");
  m_iIsRimuPackage = run.Int("is_rimu");
  m_iIsMorvoPackage = run.Int("is_morvo");
  m_isZarrowPackage = run.Int("is_zarrow");
  m_iNeedReportAllData = run.Int("need_report_all_data");
  m_iForbiddenRegisterAccount = run.Int("register_type");
  // The second argument serves as the fallback when the section lacks release_rbp.
  m_strSelfRegisterBtnPassword = run.Text("release_rbp", Settings::Get("register_pass_code"));
  m_iIfSdkOnlyLogin = run.Int("sdk_only_login_no_crge");
  m_iServiceCustomType = run.Int("service_custom_type");
  m_iBindAccountCustomType = run.Int("bind_account_custom_type");
  m_iIfRefreshPlayerTask = run.Int("report_game_data");
  m_iIfSelfSwitchAccount = run.Int("us_switch_account");
  m_iSameSdkAgent = run.Int("same_sdk_agent");
  // A missing key counts as 1 and so as on, while a present value other than 1 turns it off. The
  // same holds for record_log below.
  GlobalData::m_bIfNeedNetRes = run.Int("need_net_res", 1) == 1;
  m_iIfRecordLog = run.Int("record_log", 1) == 1;
  m_iIfUWAOpen = run.Int("open_uwa");
  m_bIsUsingMediaId = run.Int("using_media_id");
}

void CenterServerManage::ReadTestAccount() {
  // Each run type has an account of its own: run type 3 reads the section test_user_info3.
  const Section test{kFile, fmt::format("test_user_info{}", m_iRunType)};
  m_szUserName = test.Text("user_name");
  m_szPassword = test.Text("password");
  m_iUserId = test.Int("user_id");
  m_szUserToken = test.Text("user_token");
  m_s_strServerIP = test.Text("direct_connect_gs_ip");
  m_s_iPort = test.Int("direct_connect_gs_port");
}

void CenterServerManage::GetPCConfig() {
  m_iRunType = kReleaseRun;
  m_fClientVersion = "3.5.0.0";
  m_iLoginType = 0;
  m_iAgentID = kDesktopAgent;
  m_iPackageType = kDesktopEdition;
  m_strPackName = Settings::Get("app_name");
  m_iEntityType = kDefaultEntity;
  // The agent id, the entity type and the edition must be set by now, since the choice of texts
  // rests on them.
  GetPublicationInfoByPackageType(m_iEntityType, m_iPackageType);
  UseWebServer(Settings::Get("release_web_url"));
}

void CenterServerManage::SetServerUrl() {
  // The platform gives one string with the addresses separated by bars, in the order of the run
  // types: development, test, release.
  const std::vector<std::string> bases = str::Split(str::Trim(PlatformAPI::GetServerUrl()), '|');
  // A run type outside the list leaves the URLs as they were. With three addresses, 0 and 4 are
  // both refused.
  if (m_iRunType < 1 || m_iRunType > std::ssize(bases)) {
    return Log::Error("run type {} has no server address: there are {}", m_iRunType, bases.size());
  }
  // Run types count from 1 and the list from 0, so the release run, 3, takes bases[2].
  const std::string& base = bases[m_iRunType - 1];
  if (m_iRunType == kDevelopmentRun) {
    // Here the suffix belongs to the base itself, so ServerUrl and the message address carry it
    // too, unlike the pages path in the last branch.
    UseWebServer(base + "/ventil");
  } else if (m_iRunType == kTestRun && test_servers::Chosen(test_servers::kWebKey) == test_servers::kSecond) {
    // The test run has two servers; the second one comes from a setting of its own instead of the
    // list.
    UseWebServer(Settings::Get("test_web_url"));
  } else {
    UseWebServer(base, "/data/ventil");
  }
}

void CenterServerManage::UseWebServer(const std::string& base, const std::string& pagesPath) {
  ServerUrl = base;
  m_urlWebUrl = m_urlWebBackUrl = base + "/data/handleMsg.do?hex=";
  m_urlInfullUrl = base + "/data/appPay.do?";
  m_urlWebFriendUrl = base + pagesPath;
  m_urlSuperTaskUrl = base + pagesPath + "/supertask/";
}

int CenterServerManage::GetRunType(const std::string& fileName, const std::string& section) {
  // A nonzero env_run_type on the device forces the test run and overrides mb_run_type.
  return Preferences::GetInt("env_run_type") != 0 ? kTestRun : Section{fileName, section}.Int("mb_run_type");
}

int CenterServerManage::GetAgentId(const std::string& fileName, const std::string& section, bool usingConvellSdk) {
  if (!usingConvellSdk) return Section{fileName, section}.Int("agent_id", kDefaultAgent);
  return ZQ_PlatformAPI_Android_Extra::GetAgentId();
}

bool CenterServerManage::IsSameSdk(int agentId) {
  constexpr std::array kSharingAgents = {203, 506, 24000001};
  // Both conditions must hold: with same_sdk_agent at 506, agent 506 matches, but 203 doesn't
  // although it is in the list.
  return m_iSameSdkAgent == agentId && std::count(kSharingAgents.begin(), kSharingAgents.end(), agentId) > 0;
}

void CenterServerManage::GetUserInfo(int& userId, std::string& userToken) {
  userId = m_iUserId;
  userToken = m_szUserToken;
}

// Appends one text for a Fennic build or agent 235, otherwise two: the general description, then
// the publisher's text joined with the one of the edition.
void CenterServerManage::GetPublicationInfoByPackageType(int entityType, int packageType) {
  if (ZQ_GlobalData::CheckIsFennic() || m_iAgentID == kSecondFennicAgent) {
    return m_listPublicationDescription.push_back(Description("fennic_description_text"));
  }
  // A Talveno build names firm 4 as publisher, whatever entity type was passed.
  const int publisher = ZQ_GlobalData::CheckIsTalveno() ? kDefaultEntity : entityType;
  m_listPublicationDescription.push_back(Description("description_text"));
  m_listPublicationDescription.push_back(GetPublisherText(publisher) + GetPublicationText(packageType));
}

std::string CenterServerManage::GetPublisherText(int entityType) {
  return Description(fmt::format("publisher_description_{}", entityType));
}

std::string CenterServerManage::GetPublicationText(int packageType) {
  return Description(fmt::format("publication_description_{}", packageType));
}

std::string CenterServerManage::GetWebMainUrl() {
  // The search starts behind the scheme, since a host's name may begin with "data" too.
  const size_t host = std::string_view(m_urlWebUrl.starts_with("https://") ? "https://" : "http://").size();
  return m_urlWebUrl.substr(0, m_urlWebUrl.find("/data", host));
}

std::string CenterServerManage::GetWebUrlByKey(const std::string& strKey, const std::string& strDefault) {
  // Outside run types 1 to 3 the result is empty, and strDefault isn't used either.
  if (m_iRunType < kDevelopmentRun || m_iRunType > kReleaseRun) return "";
  const Section urls{"net.cf", fmt::format("web_url_{}", m_iRunType)};
  // The lookup goes from net.cf to the addresses in the build, under the same section name, and
  // then to strDefault.
  return urls.Text(strKey, m_pFileCenterManagerInfo.GetString(urls.name, strKey, strDefault));
}
