/*
 * Handles the refusal of the privacy terms, the masking of identity numbers and the word checks
 * for names. A refusal goes either to the platform's own exit or to a question whose confirmation
 * clears the stored consent and quits. The word checks load their data on first use through
 * initMask and let guest names through.
 */
#include "app/CenterServerManage.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Guests.h"
#include "data/text/SensitiveWordsUtil.h"
#include "engine/core/Strings.h"
#include "engine/host/Application.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "login/ZQ_UserInfoArchive.h"
#include "platform/PlatformAPI.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/forms/ZQ_RegexHelper.h"

namespace {

// An identity number holds the date of birth in these places, and ends in a check digit.
constexpr int kBirthDateStart = 6;
constexpr int kBirthDateEnd = 14;

constexpr const char* kRefusalQuestion =
    "您确定要拒绝隐私政策、用户协议、第三方信息共享清单和个人信息收集清单吗？拒绝后将直接退出游戏客户端哦。";

void WithdrawAccountsConsent() {
  if (ZQ_GlobalData::IsAgentLoginEnable(ZQ_GlobalData::GetAgentID())) {
    Preferences::SetInt(global_data::UserKey("sdk_agree_privacy_"), 0);
  } else {
    ZQ_UserInfoArchive& archive = ZQ_UserInfoArchive::GetInstance();
    archive.UpdatePrivacyState(archive.GetDefaultUserInfo(), false);
  }
}

// Outside the lobby only private_key is cleared. Save comes before Quit, so that the refusal is
// stored when the client ends.
void RefuseAndQuit() {
  if (ZQ_GlobalData::IsInLobby()) WithdrawAccountsConsent();
  Preferences::SetInt("private_key", 0);
  Preferences::Save();
  Application::Quit();
}

}  // namespace

// Of 18 characters the first 6 and the 3 from place 14 on stay, while the 8 of the birth date and
// the last one become stars. A text of 14 characters or fewer comes back unmasked.
std::string ZQ_GlobalData::CoverIdNumber(const std::string& idNumber) {
  REPLACEABLE(idNumber);
  const int length = str::Length(idNumber);
  if (length <= kBirthDateEnd) return idNumber;
  return str::Sub(idNumber, 0, kBirthDateStart) + "********" +
         str::Sub(idNumber, kBirthDateEnd, length - kBirthDateEnd - 1) + "*";
}

bool ZQ_GlobalData::IfShowPrivicy() {
  REPLACEABLE();
  return s_bShowPrivicy;
}

void ZQ_GlobalData::OnRejectPrivacy() {
  REPLACEABLE();
  if (CenterServerManage::m_iIsUsingConvellSdk == 1 && ZQ_PlatformAPI_Android_Extra::HaveInitializedSdk()) {
    PlatformAPI::ExitGame();
  } else {
    OnRejectPrivacyInner();
  }
}

void ZQ_GlobalData::OnRejectPrivacyInner() {
  REPLACEABLE();
  // The buttons have swapped roles, so that the prominent one keeps the player in the game.
  ZQ_AlertPanel::GetInstance()->DisplayWhithCancel(kRefusalQuestion, "取消", {}, false, &RefuseAndQuit, 0, {}, true,
                                                   "确定");
}

bool ZQ_GlobalData::CheckGraphVerify() {
  REPLACEABLE();
  return PlatformAPI::CheckGraphVerify() && g_graphVerify == 1;
}

void ZQ_GlobalData::GraphVerify(Callback<void(const std::string&)> callback, int userId) {
  REPLACEABLE(callback, userId);
  // Set before the check starts, so that an answer coming at once finds its callback.
  global_hooks::setGraphVerifyCallback(callback);
  PlatformAPI::GraphVerify(userId);
}

void ZQ_GlobalData::initMask() {
  REPLACEABLE();
  // The flag is set before the load, so a load that fails isn't tried again.
  if (std::exchange(hadInitMask, true)) return;
  Guarded("initMask", SensitiveWordsUtil::Init);
}

std::string ZQ_GlobalData::Filter(const std::string& str) {
  REPLACEABLE(str);
  return SensitiveWordsUtil::GetFilteredString(str);
}

std::string ZQ_GlobalData::MaskWork(const std::string& szContent) {
  REPLACEABLE(szContent);
  // With needMaskNickName set, a name that begins with qp* comes back untouched, blanks included.
  // Other names lose their blanks, and guest names then skip the filter.
  if (needMaskNickName && szContent.starts_with("qp*")) return szContent;
  initMask();
  const std::string name = ZQ_RegexHelper::deleteBlank(szContent);
  return rules::GuestNumber(name) ? name : Filter(name);
}

bool ZQ_GlobalData::IsContainsStr(const std::string& szContent) {
  REPLACEABLE(szContent);
  const std::string text = ZQ_RegexHelper::deleteBlank(szContent);
  initMask();
  if (rules::GuestNumber(text)) return false;
  // Blanks and case don't hide a word: "A b C" becomes "abc", in which the word "BC" is found.
  // Empty words are skipped, as they would match every text.
  const std::string lower = str::Lower(text);
  return std::ranges::any_of(
      m_szMaskWord, [&](const std::string& word) { return !word.empty() && str::Contains(lower, str::Lower(word)); });
}
