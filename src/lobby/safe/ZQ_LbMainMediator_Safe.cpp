/*
 * Handles the server's replies about the safe box and the second password, and picks the panel
 * that comes next. A refusal can lead to the password panel or, if no password is set, to a bind
 * code query whose reply decides the next step. Shared flags remember what a reply is for:
 * m_bWaitSave or m_bWaitPresent must be set before such a query goes out, and the waitForOpen
 * flags decide what a right password opens. If the query fails, they are cleared again.
 */
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/account/ZQ_LbExchangeCodePanel.h"
#include "lobby/account/ZQ_LbInformationPanel.h"
#include "lobby/backpack/ZQ_LbPresentPanel.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/safe/SecondPasswordGate.h"
#include "lobby/safe/ZQ_LbPresentPwdPanel.h"
#include "lobby/safe/ZQ_LbSafePanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/RecordReader.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/PropRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;

namespace {

using Type = ZQ_LbMsgType;
using Result = SecondPasswordResult;

constexpr const char* kSetPasswordFirst =
    "为保证您的账号安全，您需设置二级密码后才可继续进行操作哦， 请前往安全中心进行相关操作。";
constexpr const char* kBindInLobby =
    "为了保障您的账号安全，请前往游戏大厅的设置里绑定账号且设置邮寄密码，如您已设置成功，请重新登录再使用该功能";

const LobbyMediatorRoutes kRoutes = {
    {Type::BIND_CODE, &ZQ_LbMainMediator::HandleBindCodeRes},
    {Type::VERIFY_PRESENT_PWD, &ZQ_LbMainMediator::HandleVerifyPresentPwdRes},
    {Type::GET_YINH_INFO, &ZQ_LbMainMediator::HandleGetYinhInfo},
    {Type::SAVE_YINH_PROP, &ZQ_LbMainMediator::HandleSaveYinhProp},
    {Type::GET_YINH_PROP, &ZQ_LbMainMediator::HandleGetYinhProp},
};

void LeadToSecurity(const char* why) {
  // The player is sent off to the security page, so no panel may keep waiting for a password.
  SecondPasswordGate::ForgetWaiting();
  ShowAlert(why, {.confirmed = {&Lobby(), &ZQ_LbMainMediator::openPage}, .closable = true});
}

// The account is bound, so all depends on its phone and its second password.
void AskForPassword(const BindCodeResDef& account) {
  // The order matters: if iPwdState were tested before the lock, a locked account could be offered
  // the entry field.
  if (account.ifVerification == 0) {
    SecondPasswordGate::ForgetWaiting();
    ShowAlert("为了您的账号安全，请前往安全中心进行手机号验证");
  } else if (account.iProtectLeftTime >= 1) {
    Lobby().PresentPwdPanel()->ShowErrorTips(account.iProtectLeftTime);
  } else if (account.iPwdState != 0) {
    Lobby().PresentPwdPanel()->ShowEnterPwd(false);
  } else {
    LeadToSecurity(kSetPasswordFirst);
  }
}

// The right password leads back to the safe box.
void TransferRefused(int result) {
  Player().m_bNeedPresentPwd = true;
  // HandleVerifyPresentPwdRes finds this set and asks for the safe's contents, and the reply to
  // that opens the safe box.
  ZQ_LbInformationPanel::waitForOpen = true;
  if (result == int(Result::kLocked))
    return Lobby().PresentPwdPanel()->ShowErrorTips(kSecondsOfLock);  // these replies don't say how long
  if (result == int(Result::kWrong)) return Lobby().PresentPwdPanel()->ShowEnterPwd(false);
  if (result != int(Result::kNotSet)) return;
  // Marks the query below as one about the password; without it the reply would open the exchange
  // panel.
  Player().m_bWaitSave = true;
  ZQ_LbHttpMsgReq::SendBindCodeReq();
}

void ShowTransfer(int propId, int64_t inBag, const char* tip) {
  // The amount is what the bag holds after the transfer, so it replaces the figure on the main
  // panel and is not added to it.
  if (propId == ZQ_PropManage::g_iRedGemID) Lobby().PlayMainPanel()->SetGem(static_cast<int>(inBag));
  if (propId == ZQ_PropManage::g_iVoskPoint) Lobby().PlayMainPanel()->SetMoney(inBag);
  Lobby().SafePanel()->reFlashUI();
  Lobby().TipsPanel()->DisplayMainTips(tip);
  PlaySound("present_success");
}

// Whether the bind code was asked for because of the second password. Else the exchange panel wants it.
bool TakePurposeOfQuery() {
  // This needs a statement of its own. On the right of the || below it would be skipped whenever
  // m_bWaitSave is set, and the flag left over would mislabel the next query.
  const bool forPresent = std::exchange(Player().m_bWaitPresent, false);
  return std::exchange(Player().m_bWaitSave, false) || forPresent;
}

void ForgetFailedQuery(int type) {
  // TakePurposeOfQuery clears the flags, so it is asked last, and only for a bind code query in
  // the lobby. A query for the exchange panel leaves nothing to undo.
  if (type != Type::BIND_CODE || !ZQ_GlobalData::IsInLobby() || !TakePurposeOfQuery()) return;
  ZQ_LbChooseScenePanel::m_bWaitYinhMoneyEnterRoom = false;
  SecondPasswordGate::ForgetWaiting();
}
// The value itself is of no interest; its initialiser registers the handler for refused and for
// unanswered queries.
const bool kForgetsFailedQueries =
    (ZQ_LbHttpMsgReq::OnRefused.Add(ForgetFailedQuery), ZQ_LbHttpMsgReq::OnUnanswered.Add(ForgetFailedQuery), true);

}  // namespace

void SecondPasswordGate::ForgetWaiting() { ZQ_LbSafePanel::waitForOpen = ZQ_LbInformationPanel::waitForOpen = false; }

void SecondPasswordGate::Refused(int result, int secondsLocked) {
  // A refused password also ends the plan to start a room with gold from the safe.
  ZQ_LbChooseScenePanel::m_bWaitYinhMoneyEnterRoom = false;
  Player().m_bNeedPresentPwd = true;
  // A password has just been turned down, so the panel opens with its error showing, unlike in
  // TransferRefused.
  if (result == int(Result::kWrong)) return Lobby().PresentPwdPanel()->ShowEnterPwd(true);
  if (result == int(Result::kLocked)) return Lobby().PresentPwdPanel()->ShowErrorTips(secondsLocked);
  if (result != int(Result::kNotSet)) return;
  Player().m_bWaitPresent = true;
  ZQ_LbHttpMsgReq::SendBindCodeReq();
}

void ZQ_LbMainMediator::HandleBindCodeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (ZQ_LbHttpMsgReq::IsReplyLate()) return;  // a new query has a purpose of its own
  // Taken before the result is looked at, so the flags are cleared even if the reply reports a
  // failure.
  const bool forPassword = TakePurposeOfQuery();
  const auto account = RecordReader(pMsg).Read<BindCodeResDef>();
  const bool isBound = account.iBindStatus == 1;
  // An account of the operator's own that is still to be bound may go on to its room afterwards.
  const bool mayGoOn =
      forPassword && account.iResult == 0 && account.iBindStatus == 0 && !ZQ_GlobalData::CheckIsThirdAgent();
  // The room start is dropped for any other reply, even for a bound account that is about to be
  // asked for its password.
  if (!mayGoOn) ZQ_LbChooseScenePanel::m_bWaitYinhMoneyEnterRoom = false;
  // The exchange panel opens whatever the result. A failed query about the password shows nothing.
  if (!forPassword) {
    ExchangeCodePanel()->Display();
  } else if (account.iResult == 0 && isBound) {
    AskForPassword(account);
  } else if (account.iResult == 0 && account.iBindStatus == 0) {
    // In this branch mayGoOn is false only if CheckIsThirdAgent holds, so just those accounts read
    // kBindInLobby.
    LeadToSecurity(mayGoOn ? kSetPasswordFirst : kBindInLobby);
  }
}

void ZQ_LbMainMediator::openPage() {
  REPLACEABLE(this);
  LbTopMenuPanel()->changePwd(false);
}

void ZQ_LbMainMediator::HandleVerifyPresentPwdRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).ReadWhole<VerifyPresentPwdResDef>();
  if (!reply) return;
  if (reply->iResult != 0) return SecondPasswordGate::Refused(reply->iResult, reply->iProtectLeftTime);
  PresentPwdPanel()->LeaveScene();
  // If both panels wait, the safe panel's flag wins, and reading it clears it.
  if (std::exchange(ZQ_LbSafePanel::waitForOpen, false)) {
    PresentPanel()->DisplayType(ZQ_LbPresentPanel::kDeposit);
  } else if (ZQ_LbInformationPanel::waitForOpen) {
    // The safe box opens only when HandleGetYinhInfo receives the answer.
    ZQ_LbHttpMsgReq::GetYinhInfoReq();
    InformationPanel()->Hide();
  } else {
    PresentPanel()->Display();
  }
}

void ZQ_LbMainMediator::HandleGetYinhInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (!ZQ_LbHttpMsgReq::IsReplyLate()) SafePanel()->ShowPanel();
}

void ZQ_LbMainMediator::HandleSaveYinhProp(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).ReadWhole<SaveYinhPropRes>();
  if (!reply) return;
  if (reply->iRet != 0) return TransferRefused(reply->iRet);
  ShowTransfer(reply->iPropId, reply->iPlayerNum, "存入成功");
}

void ZQ_LbMainMediator::HandleGetYinhProp(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).ReadWhole<GetYinhPropRes>();
  if (!reply) return;
  if (reply->iRet != 0) {
    // No gold has come out, so there is nothing to start a room with.
    ZQ_LbChooseScenePanel::m_bWaitYinhMoneyEnterRoom = false;
    return TransferRefused(reply->iRet);
  }
  // The && spends the flag only on the gold prop; taking out another prop leaves it set.
  const bool startsRoom = reply->iPropId == ZQ_PropManage::g_iVoskPoint &&
                          std::exchange(ZQ_LbChooseScenePanel::m_bWaitYinhMoneyEnterRoom, false);
  ShowTransfer(reply->iPropId, reply->iPlayerNum, "取出成功");
  // Comes last, so the panels already show the new amount when the room is chosen.
  if (startsRoom) ChooseScenePanel()->QuickStartGame();
}
