/*
 * Applies the server's replies about accounts to the lobby: completed accounts, certifications,
 * nicknames, bound phones, changed identities, text messages and exchanged codes. The handlers
 * decode a reply and stop if it can't be used. They then update the player node and the global
 * copies, close the form concerned and show what was gained. Values from before the change are
 * saved first, because the panels of gains show them. Completing an account and binding a phone
 * share the helpers for awards, bets and recharge points.
 */
#include "data/global/LoginSwitches.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "lobby/account/ZQ_LbExchangeCodePanel.h"
#include "lobby/account/ZQ_LbInformationPanel.h"
#include "lobby/account/ZQ_LbSetNickNamePanel.h"
#include "lobby/account/binding/AccountBinding.h"
#include "lobby/account/binding/ZQ_LbBindTelphonePanel.h"
#include "lobby/account/binding/ZQ_LbIdentityModifyPanel.h"
#include "lobby/account/binding/ZQ_Perfectdata1Panel.h"
#include "lobby/binding/ZQ_LbBindAccountVipBetAwardPanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/vip/RechargeTotal.h"
#include "login/ZQ_UserInfoArchive.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/session/GameHeartBeat.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/payments/PaymentHelpers.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/PanelRecipe.h"

using namespace lobby;

namespace {

using Type = ZQ_LbMsgType;
using Global = ZQ_GlobalData;

const LobbyMediatorRoutes kRoutes = {
    {Type::FILL_ACCOUNT, &ZQ_LbMainMediator::HandleOnFillAccount},
    {Type::HANDLE_BIND_TELPHONE, &ZQ_LbMainMediator::HandleBindTelphone},
    {Type::HANDLE_REBIND_IDCRAD, &ZQ_LbMainMediator::HandleReBindIdCard},
    {Type::SEND_SMS_REQ, &ZQ_LbMainMediator::HandleSendSmsReq},
    {Type::EXCHANGE_CODE, &ZQ_LbMainMediator::HandleExchangeCode},
};

// The results of reply 780, which serves three forms.
enum FilledForm { kCompletion, kCertification, kNickname };

constexpr int kFullIdentity = 1;
constexpr int kGunMultiple = 17777;  // the award that stands for one
constexpr int kExchangedAwards = 4;

using Awards = std::vector<MonsterGameAwardInfo>;

void TakeNickname(const std::string& nickname) {
  // The name is held in four places, two in the player node and two in the global data. They must
  // change together, or panels would show different names.
  Player().m_strNickName = Player().m_szNickName = Global::m_szNickName = Global::nickName = nickname;
  Lobby().PlayMainPanel()->nickname_lab->SetText(nickname);
  // The card stays open behind the form that completes an account.
  if (Lobby().m_plbInformationPanel) Lobby().m_plbInformationPanel->ShowNickname();
}

void TakeCertification(const FillAccountMsgResDef& reply) {
  Global::g_hadFillAccount = Global::canInfull = 1;
  // In this kind of reply the two name fields carry the real name and the identity number. In a
  // completion the same fields hold login names.
  Global::g_fillRealName = reply.nickName.Get();
  Global::g_fillIdCard = reply.oldNickName.Get();
  ZQ_LbAccountCertificationPanel::GetInstance()->Hide();
  ShowAlert("认证成功！", {.confirmed = {&Lobby(), &ZQ_LbMainMediator::ResumeRechargeAfterCertification}});
  GameHeartBeat::GetInstance()->StopFCM();
  Global::identityType = kFullIdentity;
}

// A completed guest has another name from now on, under which this device has saved it.
void TakeNewName(const FillAccountMsgResDef& reply) {
  // Without this flag the login name stays, and the saved entry must not be touched.
  if (reply.needResetAccount != 1) return;
  ZQ_UserInfoArchive::GetInstance().Update(reply.oldNickName, reply.nickName, reply.pwd);
  Global::g_szUserName = Player().m_szUserName = reply.nickName.Get();
}

void MarkAsBound(int bindUserId) {
  Global::canInfull = Global::g_hadFillAccount = 1;
  Global::ifLoginParams2[login_switches::kRemindsOfPhone] = false;
  Global::IsBind = true;
  Global::bindUserId = bindUserId;
  Lobby().LeftMenuPanel()->Bindaccount_btn->SetVisible(false);
  // The script's switch is turned off before the event, so that whoever redraws the button on it
  // already finds the new value.
  RunLobbyScript("ServerActivity.Config[14] = false");
  RunLobbyScript("EventSystem.SendEvent(ZQ_EventTypes.RefreshGameActBtn,14)");
}

// Grants each award to the local player and gives back the same awards as a list for the reward
// panel, in the order of the reply.
GetAwardStruct Credit(const Awards& awards, int panelType) {
  GetAwardStruct list{.type = panelType};
  for (const auto& [id, count] : awards) {
    Player().Grant(id, count);
    list.awardId.push_back(id);
    list.awardNum.push_back(count);
  }
  return list;
}

// False for a level that the game doesn't know; the player then keeps the multiple.
bool RaiseGunMultiple(int level) {
  // The level is an index into the list of bets, but 0 is refused as well, since it stands for no
  // new multiple. With five bets in the list, levels 1 to 4 are taken.
  const std::vector<int>& all = ZQ_GlobalInfoProfiles::m_listAllBets;
  if (level <= 0 || level >= std::ssize(all)) return false;
  Player().m_iGunBetValue = all[level];
  return true;
}

// The points that came with the binding are counted once more, as carried over.
void CarryOverVipPoints(int points) {
  Global::iInheritVipInfullNum += points;
  TakeRechargeTotal(Player().m_iTotalInfullNum + Global::iInheritVipInfullNum);
}

void ShowAwards(const GetAwardStruct& awards) {
  ShowBindingReward(awards, {&Lobby(), &ZQ_LbMainMediator::EnterNewcomerRoomIfGuided});
}

// `oldTotal` is the recharge total in cents.
void ShowGains(int vipPoints, int oldTotal, int addedLevels, int oldLevel, const Awards& awards) {
  ZQ_LbBindAccountVipBetAwardPanel& panel = *Lobby().BindAccountVipBetAwardPanel();
  // Added before the panel opens and for one closing only, so that the offer follows each showing
  // once.
  panel.CloseCallBack.AddOnce({&Lobby(), &ZQ_LbMainMediator::OfferGoldReward});
  panel.Display(vipPoints, oldTotal, addedLevels, oldLevel, awards);
}

void TakeCompletion(const FillAccountMsgResDef& reply, const Awards& awards) {
  ZQ_LbPlayerNode& player = Player();
  TakeNewName(reply);
  TakeNickname(reply.showNickName);
  const Ref<ZQ_Perfectdata1Panel> form = Lobby().Perfectdata1Panel();
  form->KeepPhone();
  // Identity data that is already known wins over what the form holds. The fields are read before
  // the form is hidden.
  if (Global::g_fillIdCard.empty()) {
    Global::g_fillRealName = form->name_input->GetValue();
    Global::g_fillIdCard = form->idnumber_input->GetValue();
  }
  form->Hide();
  MarkAsBound(reply.bindUserId);

  // The total and the level are noted before anything below changes them, since ShowGains needs
  // the old values.
  const int oldTotal = player.m_iTotalInfullNum;
  const int oldLevel = Global::getGunBetIndex(player.m_iGunBetValue);
  TakeRechargeTotal(oldTotal + reply.addVipPt);
  if (reply.addVipPt > 0) Lobby().LeftMenuPanel()->OnInfullSuccess();

  GetAwardStruct list = Credit(awards, 1);
  if (reply.addVipPt > 0) CarryOverVipPoints(reply.addVipPt - oldTotal);
  // Only the plain reward list gets the multiple as an entry of its own, with the new bet as its
  // count. It has to be read after the raise. ShowGains gets the bare awards and the level
  // instead.
  if (RaiseGunMultiple(reply.bet)) {
    list.awardId.push_back(kGunMultiple);
    list.awardNum.push_back(player.m_iGunBetValue);
  }
  reply.addVipPt < 1 ? ShowAwards(list) : ShowGains(reply.addVipPt, oldTotal, reply.bet, oldLevel, awards);
  GameHeartBeat::GetInstance()->StopFCM();
  Global::identityType = kFullIdentity;
}

}  // namespace

Ref<ZQ_LbExchangeCodePanel> ZQ_LbMainMediator::ExchangeCodePanel() {
  REPLACEABLE(this);
  // Only a newly made panel gives something back here. Start must come before init, which uses the
  // children that Start finds. Later calls return the existing panel as it is.
  if (const Ref<Component> made = PanelRecipe().Fill(m_pLbExchangeCodePanel, *this, m_centerAnchor)) {
    made->Start();
    m_pLbExchangeCodePanel->init();
  }
  return m_pLbExchangeCodePanel;
}

void ZQ_LbMainMediator::HandleOnFillAccount(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  const auto reply = reader.ReadWhole<FillAccountMsgResDef>();
  if (!reply) return;
  if (reply->iResult == kCompletion) {
    // The awards follow the fixed part of the reply and are read for a completion only.
    TakeCompletion(*reply, reader.ReadList<MonsterGameAwardInfo>(reply->awardSize));
  } else if (reply->iResult == kCertification) {
    TakeCertification(*reply);
  } else if (reply->iResult == kNickname) {
    TakeNickname(reply->nickName);
    // Looks at the instance directly, since GetInstance could build the form just to hide it.
    if (ZQ_LbSetNickNamePanel::m_instance) ZQ_LbSetNickNamePanel::m_instance->Hide();
    ShowAlert("昵称修改成功！");
  }
}

void ZQ_LbMainMediator::HandleBindTelphone(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto reply = SuccessOf<BindTelphoneRes>(pMsg, offset);
  if (!reply) return;
  const Ref<ZQ_LbBindTelphonePanel> form = ZQ_LbBindTelphonePanel::GetInstance();
  form->KeepPhone();
  form->DisPlay(false);
  MarkAsBound(reply->bindUserId);

  // Taken before the raise overwrites the bet it is derived from.
  const int oldLevel = Global::getGunBetIndex(Player().m_iGunBetValue);
  const bool hasNewMultiple = RaiseGunMultiple(reply->bet);
  // The blocks must be read in this order: the points lie behind the awards, whose number varies,
  // so their place is known only after the list has been read.
  BlockReader blocks(pMsg, offset);
  const auto awards = blocks.ReadList<MonsterGameAwardInfo>(reply->awardSize);
  const int vipPoints = blocks.Read<BindTelphone_VipPt>().addVipPt;
  const GetAwardStruct list = Credit(awards, 0);
  if (vipPoints < 1 && !hasNewMultiple) return ShowAwards(list);
  // The levels gained are the difference: from level 3 to 7 it shows 4, and without an accepted
  // new multiple it shows 0.
  ShowGains(vipPoints, Player().m_iTotalInfullNum, hasNewMultiple ? reply->bet - oldLevel : 0, oldLevel, awards);
  // Comes after ShowGains, which has to get the total without the new points. With a total of
  // 1000, nothing carried over before and 300 points, the new total is 1300.
  if (vipPoints >= 1) CarryOverVipPoints(vipPoints);
}

void ZQ_LbMainMediator::HandleReBindIdCard(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<ReBindIdCardRes>(pMsg);
  if (!reply) return;
  // The server decides the kind of identity here, whereas a certification sets the full one
  // itself.
  Global::identityType = reply->identityType;
  IdentityModifyPanel()->Hide();
  GameHeartBeat::GetInstance()->StopFCM();
  ShowAlert("恭喜您修改成功");
}

void ZQ_LbMainMediator::HandleSendSmsReq(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (!SuccessOf<SendSmgMsgResDef>(pMsg)) return;
  // One reply serves both forms, and it doesn't say which one asked, so the one on show is told.
  // The members are read directly, so that no form is built for this; either may be null.
  for (const Ref<SmsForm>& form :
       {Ref<SmsForm>(m_perfectdata1Panel), Ref<SmsForm>(ZQ_LbBindTelphonePanel::m_instance)}) {
    if (form && form->gameObject->ActiveSelf()) form->OnSMSCodeSuccess();
  }
}

void ZQ_LbMainMediator::HandleExchangeCode(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  if (!SuccessOf<ExchangeCodeResDef>(pMsg, offset)) return;
  GetAwardStruct awards;
  // The reply is read as four slots, and those with a count below 1 are skipped. Counts of 100, 5,
  // 0 and 0 give two awards.
  for (const auto& [id, count] : BlockReader(pMsg, offset).ReadList<ExchangeCodeAward>(kExchangedAwards)) {
    if (count < 1) continue;
    Player().Grant(id, count);
    awards.awardId.push_back(id);
    awards.awardNum.push_back(count);
  }
  GetAwardPanel()->Display(awards);
  // Clears the input only after a success. After a failure the typed code stays for the player to
  // correct.
  ExchangeCodePanel()->Refresh();
}
