/*
 * Handles the replies about picture codes and about binding a guest to a channel account. A
 * picture code is passed on to the shared form. A binding goes through OnSdkBindCheck, which stops
 * on a failed call or a refusal, and then HandleSdkBindCheck, which either sends the guest back to
 * the login or reports why it failed.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/prefs/ZQ_PlayerPrefs.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "login/ZQ_LoginCommand.h"
#include "login/ZQ_UserInfoArchive.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/session/GDUtil.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/dialogs/ZQ_SimpleTipsPanel.h"
#include "ui/forms/PicVerificationCode.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::GET_PICTURE_VERIFICATION_CODE, &ZQ_LbMainCommand::HandleGetPicVerificationCode},
};

// How a guest's binding to an account of the channel has ended. Others are failures too.
enum Binding { kNothingToDo = 0, kBound = 1, kHasOtherAccount = 2, kAccountIsTaken = 3, kBindingError = 99 };

constexpr int kSecondsToLogin = 3;

// The guest's own login is forgotten, so that the next one is the channel's. The award is paid after that.
void LeaveGuestAccount() {
  ZQ_SimpleTipsPanel::GetInstance()->Display(
      fmt::format("绑定{0}成功，即将为您跳转到登录界面！请使用\"开始游戏\"重新登录", ZQ_GlobalData::agentName()),
      &ZQ_AlertPanel::BackToLogin, kSecondsToLogin, true);
  // The amounts are copied now, so that they are at hand once the player has logged in again.
  ZQ_GlobalData::m_iBindAccountGem = ZQ_GlobalData::g_fillAwardGem;
  ZQ_GlobalData::m_iBindAccountGold = ZQ_GlobalData::g_fillAwardGold;
  ZQ_PlayerPrefs::SetInt("if_tourist_bind_agent_account", 1);
  // The player node may be gone already; the saved login then stays in the archive.
  if (const auto player = GDUtil::LobbyPlayerNode()) ZQ_UserInfoArchive::GetInstance().Remove(player->m_szUserName);
  ZQ_LoginCommand::bRegisterAutoLogin = false;
  ZQ_GlobalData::isAutoLogin = 0;
}

// Empty for a result without a text of its own. With a result of 7, for instance, no alert
// appears, but the payment manager still hears of the failure.
std::string ReasonOf(int result) {
  const std::string label = ZQ_GlobalData::agentName();
  switch (result) {
    case kHasOtherAccount:
      return fmt::format("您的账号已经绑定了其他{0}！", label);
    case kAccountIsTaken:
      return fmt::format("该{0}已被其他游戏账号绑定，请换个{0}再试！", label);
    case kBindingError:
      return "绑定账号错误！";
    default:
      return "";
  }
}

}  // namespace

void ZQ_LbMainCommand::HandleGetPicVerificationCode(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PicVerificationCode::Shared().Receive(pMsg);
}

void ZQ_LbMainCommand::OnSdkBindCheck(bool result, const TouristBindAgentAccountResDef& content) {
  REPLACEABLE(result, content);
  // The content is read only if the call itself succeeded.
  if (!result) return ShowAlert("网络异常");
  if (content.code != 1) return ShowAlert(content.message);
  HandleSdkBindCheck(content);
}

void ZQ_LbMainCommand::HandleSdkBindCheck(const TouristBindAgentAccountResDef& msgRes) {
  REPLACEABLE(msgRes);
  // Nothing has been decided yet, so the waiting flag and the tip stay as they are.
  if (msgRes.iResult == kNothingToDo) return;
  ZQ_GlobalData::m_bIfWaitBindAccount = false;
  // Has to come before LeaveGuestAccount, which shows its own message in this same panel.
  ZQ_SimpleTipsPanel::GetInstance()->Hide();
  if (msgRes.iResult == kBound) return LeaveGuestAccount();
  if (const std::string reason = ReasonOf(msgRes.iResult); !reason.empty()) ShowAlert(reason);
  ZQ_InfullManager::GetInstance().SdkBindFailed();
}
