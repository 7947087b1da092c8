/*
 * Turns the configuration text into settings that other code reads as static fields.
 * parseGlobalInfo fills a ZQ_ConfGameData, and ParseConfig copies from it once; since later calls
 * change nothing, the text has to be parsed before the first one.
 */
#include "data/profiles/ZQ_GlobalInfoProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kFirstSitDownError = 31;
constexpr int kLastSitDownError = 99;

}  // namespace

void Stringutil::parseGlobalInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  ConfSection{"all_bet"}.Read({
      {"bets", data.m_listAllBets},
      {"golds", data.m_listAllBetGolds},
      {"deprecated_bets", data.m_listDeprecatedBets},
      {"betGifts", data.m_listGiftBets},
      {"upgradeStarNum", data.m_listUpgradeStarNum},
  });
  ConfSection{"base info"}.Read({
      {"lumiogzh", data.m_strLumioName},
      {"download_check_time", data.m_iCheckDownLoadTimeGap, 21600},
      {"free_card_split_min_gun_bet", data.m_iFreeCardSplitMinGunBet, 30},
      {"myself_insurance_time", data.m_iMySelfInsuranceTime, 1200},
      {"other_insurance_time", data.m_iOtherInsuranceTime, 600},
      {"change_lobby_ui", data.m_iChangeLobbyUI},
  });
  // A second text replaces the messages, so codes that it no longer has don't linger.
  data.m_dicSitDownErrorMsg.clear();
  int code = kFirstSitDownError;
  // Codes follow the order of the texts found: the first gets 31, the second 32.
  for (const std::string& text : ConfSection{"sitdown_error"}.NumberedTexts("err_txt_{0}", code, kLastSitDownError)) {
    data.m_dicSitDownErrorMsg[code++] = text;
  }
}

bool ZQ_GlobalInfoProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_listAllBets = data.m_listAllBets;
  m_listAllBetGolds = data.m_listAllBetGolds;
  m_listGiftBets = data.m_listGiftBets;
  m_listUpgradeStarNum = data.m_listUpgradeStarNum;
  m_listDeprecatedBets = data.m_listDeprecatedBets;
  // Gives each bet a flag: 10 bets with 7 flags get three zeros, which mean still offered. The max
  // keeps a longer list from being cut.
  m_listDeprecatedBets.resize(std::max(m_listDeprecatedBets.size(), m_listAllBets.size()));
  m_iCheckDownLoadTimeGap = data.m_iCheckDownLoadTimeGap;
  m_iFreeCardSplitMinGunBet = data.m_iFreeCardSplitMinGunBet;
  m_iChangeLobbyUI = data.m_iChangeLobbyUI;
  m_strLumioName = data.m_strLumioName;
  for (const auto& [code, text] : data.m_dicSitDownErrorMsg) m_dicSitDownErrorMsg[code] = text;
  return true;
}

std::string ZQ_GlobalInfoProfiles::GetNotExpectedSitDownError(int iErrorType) {
  REPLACEABLE(iErrorType);
  // A code without a text puts its number into the fallback, so 12 gives 入座时发生了错误【12】.
  return FindCopy(m_dicSitDownErrorMsg, iErrorType).value_or(fmt::format("入座时发生了错误【{0}】", iErrorType));
}
