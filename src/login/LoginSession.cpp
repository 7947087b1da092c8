/*
 * Copies the decoded parts of a login reply into the static fields of the global state. The user's
 * record and the tail have an overload each, and they set different fields, so a full login needs
 * both. Most values are plain assignments; the play-time text is split first, and two numbers of
 * the tail count only if they are not zero.
 */
#include "login/LoginSession.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "net/records/login/LoginRecords.h"

namespace {

using Session = ZQ_GlobalData;

// Expects four numbers joined by '_', in the order of the array: "1_2_3_4" sets needFCM to 1 and
// fcmTime to 4. "1_2_3" is too short, so needFCM becomes 0 and the other three keep their values.
// Parts after the fourth are ignored, and one that is no number counts as 0.
void StorePlayTimeLimit(std::string_view text) {
  Session::needFCM = 0;  // another account's
  const std::array settings{&Session::needFCM, &Session::secondFCM, &Session::fcmTimer, &Session::fcmTime};
  const std::vector<std::string> parts = str::Split(text, '_');
  if (parts.size() < settings.size()) return;
  for (size_t i = 0; i < settings.size(); ++i) *settings[i] = str::TryParse<int>(parts[i]).value_or(0);
}

}  // namespace

void StoreSession(const AppLoginResUserDef& user) {
  Session::m_iUserId = user.userId;
  Session::m_szUserToken = user.userToken.Get();
  Session::g_szUserName = user.nickName.Get();
  Session::g_szPwd = user.pwd.Get();
  Session::g_NeedPwd = user.needPwd;
  Session::qkUserId = user.qkUserId;
  Session::qkUserToken = user.qkUserToken.Get();

  Session::g_fillAwardGold = user.fillAwardGold;
  Session::g_fillAwardGem = user.fillAwardGem;
  Session::g_iPresentMoney = user.persentMoney;
  Session::g_OpenPigNeed = user.openPigNum;
  Session::g_MonthDailySignGem = user.monthDailySignGem;
  Session::m_iVipLottCostMoney = user.vipLottCoin;
  Session::g_iMailMoney = user.mailNeedMoney;
  Session::lumioBindAward = user.bindLumioAward.Get();
  Session::lumioCodeAward = user.lumioCodeAward.Get();

  Session::isVVGroupOpen = user.showVVGroup;
  Session::ardVVGroup = user.andriodVV.Get();
  Session::iosVVGroupFirst = user.iosVVFirst.Get();
  Session::iosVVGroupSecond = user.iosVVSecond.Get();
  Session::yvqP = user.yvqKey.Get();

  Session::showHH = user.showHH;
  Session::needNewerGuider = user.needNewerGuide;
  Session::haveSmallGame = user.haveSmallGame;
  Session::canInfull = user.canInfull;
  Session::isFeedBackShow = user.showFeedBack;
  Session::m_iFuncOpenStatus = user.funcOpenType;
  Session::isAppFuncOpen = user.appOpenType;
  // Despite its name, this field carries the play-time text; Session::gameIds is not set here.
  StorePlayTimeLimit(user.gameIds);
}

void StoreSession(const AppLoginResTail& tail) {
  Session::CLIENT_BET = Session::ENERGY_BET = tail.bet;
  // Zero leaves the earlier value in place, here and in the next line.
  if (tail.crcParam != 0) Session::g_crcParam = std::to_string(tail.crcParam);
  if (tail.graphVerify != 0) Session::g_graphVerify = tail.graphVerify;
  Session::identityType = tail.identityType;
  Session::g_fillRealName = tail.name.realName.Get();
  Session::freeGoldLimit = tail.freeGoldLimit;
  Session::highRiskPassword = tail.highRiskPassword;
}
