/*
 * Answers questions about the channel, account kind and package by comparing values from
 * CenterServerManage and the static fields of ZQ_GlobalData with fixed ids and texts. Most checks
 * on the agent go through GetAgentID, while a few look at the agentType text instead, and the two
 * are independent inputs. No method here changes that state, so an answer holds for the moment of
 * the call.
 */
#include "app/CenterServerManage.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Guests.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "platform/PlatformAPI.h"

using global_data::IsOneOf;

namespace {

// Also on the list in checkIsMarrit, so agent 233 passes both that check and CheckIsTalveno.
constexpr int kTalvenoAgent = 233;
constexpr int kFennicAgent = 234;
constexpr int kZarrowSelfAgent = 30000001;
constexpr int kAgentTypeWithTourists = 2;
constexpr int kSandboxPlatform = 100;
constexpr std::string_view kOwnPlatform = "qk";

const char* ChannelName(int agent) {
  switch (agent) {
    case 205:
    case 231:
    case 232:
      return "Tolk";
    case 206:
      return "Rimu";
    case 207:
      return "Fennic";
    case 501:
      return "Brisa";
    default:
      return "渠道";
  }
}

}  // namespace

int ZQ_GlobalData::GetAgentID() {
  REPLACEABLE();
  return CenterServerManage::m_iAgentID;
}

bool ZQ_GlobalData::CheckIsThirdAgent() {
  REPLACEABLE();
  // Decided by the agentType text alone; the numeric agent id plays no part.
  return agentType != kOwnPlatform;
}

bool ZQ_GlobalData::isKestraSB() {
  REPLACEABLE();
  return agentType == "kestra";
}

bool ZQ_GlobalData::CheckIsTouristAccount(const std::string& nickname) {
  REPLACEABLE(nickname);
  return nickname.starts_with(rules::kGuestPrefix);
}

bool ZQ_GlobalData::CheckIsOneKeyLoginAccount(const std::string& nickName) {
  REPLACEABLE(nickName);
  // The match is case-sensitive and at the start only: "p_7" passes, "P_7" does not.
  return nickName.starts_with("p_");
}

bool ZQ_GlobalData::CheckIsZarrowSelf() {
  REPLACEABLE();
  return GetAgentID() == kZarrowSelfAgent;
}

bool ZQ_GlobalData::checkIsMarrit() {
  REPLACEABLE();
  return CenterServerManage::m_iIsMarritPackage == 1 || IsOneOf(GetAgentID(), {203, kTalvenoAgent, 502, 24000001});
}

bool ZQ_GlobalData::checkIsFennic() {
  REPLACEABLE();
  return true;
}

bool ZQ_GlobalData::CheckIsFennic() {
  REPLACEABLE();
  return GetAgentID() == kFennicAgent;
}

bool ZQ_GlobalData::CheckIsTalveno() {
  REPLACEABLE();
  return GetAgentID() == kTalvenoAgent;
}

bool ZQ_GlobalData::CheckIfAgentHasTourist() {
  REPLACEABLE();
  // Either condition is enough, so an agent of type 2 passes even with an id that is not listed.
  return IsOneOf(GetAgentID(), {205, 207, 211, 218, 224, 227, 230, 231, 232, 501, 532}) ||
         CenterServerManage::m_iAgentType == kAgentTypeWithTourists;
}

bool ZQ_GlobalData::CheckIsUseAgentLogin() {
  REPLACEABLE();
  return agentAccountType > 0;
}

// Tests the id it is given, not the current agent, so it can be asked about other agents too.
bool ZQ_GlobalData::IsAgentLoginEnable(int agentID) {
  REPLACEABLE(agentID);
  return IsOneOf(agentID, {203, 204, 205, 206, 207, 208, 209, 211, 218, 219, 221,     230,
                           231, 232, 233, 234, 235, 502, 513, 515, 521, 527, 24000001});
}

bool ZQ_GlobalData::isPublishSdkAdAgent() {
  REPLACEABLE();
  return IsOneOf(GetAgentID(), {40000001, 40000002, 40000003, 40000004, 40000005, 40000009, 40000013, 40000101});
}

bool ZQ_GlobalData::GetH5KelvoShowEnable() {
  REPLACEABLE();
  return !h5kelvoUrl.empty();
}

std::string ZQ_GlobalData::GetH5KelvoUrl() {
  REPLACEABLE();
  return h5kelvoUrl;
}

PACKAGE_TYPE ZQ_GlobalData::GetPackageType() {
  REPLACEABLE();
  const auto type = static_cast<PACKAGE_TYPE>(CenterServerManage::m_iPackageType);
  // The test relies on ORVANE and PRUVON being the lowest and highest accepted values; a type
  // added outside them would be logged as an error and reported as ORVANE.
  if (type >= PACKAGE_TYPE::ORVANE && type <= PACKAGE_TYPE::PRUVON) return type;
  Log::Error("GetPackType: There is no package type is  {}", CenterServerManage::m_iPackageType);
  return PACKAGE_TYPE::ORVANE;
}

std::string ZQ_GlobalData::GetPackageName() {
  REPLACEABLE();
  return PlatformAPI::GetAppName();
}

std::string ZQ_GlobalData::GetPublicationDescription() {
  REPLACEABLE();
  return str::Join(CenterServerManage::m_listPublicationDescription, "\n");
}

std::string ZQ_GlobalData::agentName() {
  REPLACEABLE();
  const std::string& configured = CenterServerManage::m_agentName;
  // A configured name wins over the built-in table. Without one, agent 206 gives "Rimu账号" and an
  // unlisted agent gives "渠道账号".
  return (configured.empty() ? ChannelName(GetAgentID()) : configured) + "账号";
}

std::string ZQ_GlobalData::GetPrefsInfoFileName() {
  REPLACEABLE();
  // Own-platform builds share one name whatever their agent id; others get one for each agent,
  // such as "/info_206.ini". Changing either pattern changes which file the settings are looked
  // for in.
  return agentType == kOwnPlatform ? "/info.ini" : fmt::format("/info_{}.ini", GetAgentID());
}

std::string ZQ_GlobalData::GetSandBoxParam() {
  REPLACEABLE();
  // The answer is the text "1" or "0", not a bool, so both values are non-empty strings.
  return g_tranformPid == kSandboxPlatform ? "1" : "0";
}
