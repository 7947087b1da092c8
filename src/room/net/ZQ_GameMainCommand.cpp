#include "room/net/ZQ_GameMainCommand.h"

#include "data/profiles/ZQ_PropManage.h"
#include "login/panels/ZQ_AntiGamingAddictionPanel.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "net/session/GameHeartBeat.h"
#include "requests/RefusedRequest.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/net/RoomHandling.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "script/lobby/LobbyScripts.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/forge/CloakForging.h"
#include "trade/forge/ForgeMaterials.h"
#include "trade/forge/GunForging.h"
#include "trade/forge/ZQ_CloakForgePanel.h"
#include "trade/forge/ZQ_GunForgePanel.h"
#include "trade/guns/WeaponReply.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/shop/HeartwarmingGift.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace room_net;

namespace {

using Props = ZQ_PropManage;

constexpr int kRealNameGiven = 610;
constexpr int kBackToLogin = 1;

bool EndsTheSession(int errorCode) { return IsOneOf(errorCode, {94, 97}); }

void HandleForgeGunInfo(const Bytes& message) {
  const auto info = SuccessOf<ForgeGunInfoResDef>(message);
  const auto player = GDUtil::KeptLobbyPlayer();
  if (!info || !player) return;
  gun_forging::TakeInfo(*player, *info);
  ZQ_GunForgePanel::GetInstance()->ShowGunForgePanel();
}

void HandleForgeGun(const Bytes& message) {
  const auto reply = RecordReader(message).TryRead<ForgeGunResDef>();
  const auto player = GDUtil::KeptLobbyPlayer();
  if (!reply || !player) return;
  forge_materials::TakeFromSeat();  // more may have been caught since the panel was opened
  gun_forging::TakeOutcome(*player, *reply);
  forge_materials::GiveToSeat();
  gun_forging::ShowOutcome(*reply);
}

void HandleForgeCloakInfo(const Bytes& message) {
  const auto info = SuccessOf<ForgeCloakInfoResDef>(message);
  const auto player = GDUtil::KeptLobbyPlayer();
  if (!info || !player) return;
  cloak_forging::TakeInfo(*player, *info);
  ZQ_CloakForgePanel::GetInstance()->ShowRobesForgePanel(std::make_shared<ForgeCloakInfoResDef>(*info));
}

void HandleForgeCloak(const Bytes& message) {
  const auto player = GDUtil::KeptLobbyPlayer();
  if (!player) return;
  if (const auto reply = RecordReader(message).TryRead<ForgeCloakResDef>()) {
    forge_materials::TakeFromSeat();
    cloak_forging::TakeOutcome(*player, *reply);
    forge_materials::GiveToSeat();
  }
  if (const auto result = RecordReader(message).TryRead<int32_t>()) cloak_forging::ShowOutcome(*result);
}

// Like coins, what flies from the pop-up only raises the counters.
void CreditToSeat(int id, int count) {
  if (id == Props::g_iVoskPoint) GDUtil::GamePlayerNode()->AddRealGold(count);
  if (id == Props::g_iRedGemID) GDUtil::GamePlayerNode()->AddGem(count);
}

void HandleWelfare(const Bytes& message) {
  const auto items = heartwarming_gift::Read(message);
  if (!items) return;
  ZQ_UIMediator::Instance()->InfullPanel()->OnRewardSuccess(
      [items] { heartwarming_gift::Present(*items, CreditToSeat); });
}

// The reply's two nicknames carry the person's name and number.
void HandleFillAccount(const Bytes& message) {
  const auto reply = RecordReader(message).TryRead<FillAccountMsgResDef>();
  if (!reply || reply->iResult != 1) return;
  Global::g_hadFillAccount = 1;
  Global::canInfull = 1;
  Global::g_fillRealName = reply->nickName.Get();
  Global::g_fillIdCard = reply->oldNickName.Get();
  Global::identityType = 1;
  GameHeartBeat::GetInstance()->StopFCM();
  ReportRecord(kRealNameGiven);
  const auto ui = ZQ_UIMediator::Instance();
  if (const auto form = ui ? ui->AntiGamingAddictionPanel() : nullptr) form->Hide();
  if (const auto form = ZQ_LbAccountCertificationPanel::m_instance) form->Hide();
}

void GrantUpgradeProps(const UpgradeData& upgrade) {
  if (upgrade.propIds.empty()) return;
  if (const auto player = GDUtil::KeptLobbyPlayer()) {
    for (size_t i = 0; i < upgrade.propIds.size(); ++i) player->AddProp(upgrade.propIds[i], upgrade.propNums[i], 0, 0);
  }
  if (const auto panel = ZQ_GetAwardPanel::OfScene()) panel->Display(weapon_reply::AwardOf(upgrade));
}

void FinishUpgrade(const UpgradeData& upgrade) {
  ZQ_GunSystemPanel& panel = *ZQ_GunSystemPanel::GetInstance();
  ZQ_GamePlayerNode& own = *GDUtil::GamePlayerNode();
  own.AddEquipmentLevel(panel.GetUpgradeId());
  if (const auto player = GDUtil::KeptLobbyPlayer()) player->RefreshProp(panel.GetUsePropId(), upgrade.num, 0, 0);
  own.SyncRedisWeaponLevel();
  panel.ShowUpGradeSuccess();
}

void HandleWeapon(const Bytes& message) {
  const auto upgrade = weapon_reply::Read(message);
  if (!upgrade) return;
  if (upgrade->resType == UpgradeData::kChecked) GrantUpgradeProps(*upgrade);
  if (upgrade->resType == UpgradeData::kStars) FinishUpgrade(*upgrade);
}

void HandleReply(int type, const Bytes& message) {
  switch (type) {
    case ZQ_LbMsgType::FORGE_GUN_INFO:
      return HandleForgeGunInfo(message);
    case ZQ_LbMsgType::FORGE_GUN:
      return HandleForgeGun(message);
    case ZQ_LbMsgType::GET_WELFARE_CENTER:
      return HandleWelfare(message);
    case ZQ_LbMsgType::HANDLE_FORGE_CLOAK_INFO:
      return HandleForgeCloakInfo(message);
    case ZQ_LbMsgType::HANDLE_FORGE_CLOAK:
      return HandleForgeCloak(message);
    case ZQ_LbMsgType::HANDLE_INFULL_WEEK_PACKAGE:
      ZQ_AristocraticGiftPanel::GetInstance()->DisplaySilver(message);
      return;
    case ZQ_LbMsgType::FILL_ACCOUNT:
      return HandleFillAccount(message);
    case ZQ_LbMsgType::HANDLE_WEAPON:
      return HandleWeapon(message);
  }
}

}  // namespace

void ZQ_GameMainCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                      const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  if (ZQ_LbLuaMainMediator::GetInstance()->HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey)) return;
  ZQ_LbHttpMsgReq::GetMsgRes(iMsgType);
  HandleReply(iMsgType, pMsg);
  OnGameNetMsgRes(iMsgType, pMsg);
}

void ZQ_GameMainCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    ZQ_LbHttpMsgReq::ClearReqMsg();
  } else if (strMsgType == SocketStatusInfo::SOCKET_NOT_LINK || strMsgType == SocketStatusInfo::SOCKET_ERROR) {
    ZQ_LbHttpMsgReq::ClearReqMsg();
    if (!msgContent.Peek<SocketDetailInfo>()) return;
    EndLoading();
    ZQ_AlertPanel::GetInstance()->DisplayExitGame("当前无网络可用，请检查网络。", "", true, kBackToLogin);
  } else if (strMsgType == BaseErrorInfo::BASE_ERROR_INFO) {
    TakeRefusal(msgContent, {this, &ZQ_GameMainCommand::HandleCommonError});
  }
}

void ZQ_GameMainCommand::HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo) {
  REPLACEABLE(this, iReqType, iErrorType, errorInfo);
  if (!LogRefusal(iReqType, iErrorType, errorInfo)) return;
  if (!ZQ_LBGlobalParam::m_bCallAuthenRes) {
    EndLoading();
    ZQ_AlertPanel::GetInstance()->DisplayExceptionExit(errorInfo, "");
  } else if (EndsTheSession(iErrorType)) {
    ZQ_AlertPanel::GetInstance()->DisplayExceptionExit(errorInfo, "");
    EndLoading();
  } else {
    ShowAlert(errorInfo);
  }
}
