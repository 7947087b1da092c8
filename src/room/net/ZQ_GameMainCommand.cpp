#include "room/net/ZQ_GameMainCommand.h"

#include "data/profiles/ZQ_PropManage.h"
#include "lobby/awards/ZQ_GetAwardPanel.h"
#include "lobby/forge/CloakForging.h"
#include "lobby/mediator/LobbyScripts.h"
#include "lobby/model/BlockReader.h"
#include "lobby/model/ZQ_LBGlobalParam.h"
#include "lobby/model/ZQ_LbPlayerNode.h"
#include "lobby/noble/ZQ_AristocraticGiftPanel.h"
#include "lobby/requests/ZQ_LbHttpMsgReq.h"
#include "lobby/script/ZQ_LbLuaMainMediator.h"
#include "lobby/shop/ZQ_ShopPanel.h"
#include "login/panels/ZQ_AntiGamingAddictionPanel.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "net/session/GameHeartBeat.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/net/RoomHandling.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace room_net;

namespace {

using Props = ZQ_PropManage;

enum ForgeResult { FORGED = 0, FORGING_FAILED = 2, NEEDS_OUT_OF_DATE = 3 };
enum UpgradeResult { WEAPON_UPGRADED = 0, PROPS_GRANTED = 300 };

constexpr const char* kOutOfDate = "锻造信息不符合，请重试";
constexpr int kDuplicateSubmit = 105;
constexpr int kWarmHeartBag = 1;  // a kind of welfare
constexpr int kWelfareAward = 1024;
constexpr int kRealNameGiven = 610;
constexpr int kBackToLogin = 1;

bool EndsTheSession(int errorCode) { return IsOneOf(errorCode, {94, 97}); }

// Empty in a room that was started without the lobby.
Ref<ZQ_LbPlayerNode> LobbyPlayer() {
  const auto found = GDUtil::myPlayAll().find("ZQ_Lobby");
  return found == GDUtil::myPlayAll().end() ? nullptr : dynamic_cast<ZQ_LbPlayerNode*>(found->second.get());
}

void UseCrystals(ZQ_LbPlayerNode& player, const std::array<int, 4>& counts) {
  for (int i = 0; i < std::ssize(counts); ++i) player.UseProp(Props::m_sc_iBlueCrystal + i, counts[i]);
}

template <class Reply>
void TakeGunNeeds(ZQ_LbPlayerNode& player, const Reply& reply) {
  player.m_iNextWeaponLevel = reply.iNextWeaponLevel;
  player.m_iNeedMaterial0 = reply.iNeedMaterial0;
  player.m_iNeedMaterial1 = reply.iNeedMaterial1;
  player.m_iNeedMaterial2 = reply.iNeedMaterial2;
  player.m_iNeedMaterial3 = reply.iNeedMaterial3;
  player.m_iSucNeedEssence = reply.iSucNeedEssence;
}

void HandleForgeGunInfo(const Bytes& message) {
  const auto info = SuccessOf<ForgeGunInfoResDef>(message);
  const auto player = LobbyPlayer();
  if (!info || !player) return;
  TakeGunNeeds(*player, *info);
  PENDING(ZQ_GunForgePanel, "ShowGunForgePanel()");
}

void HandleForgeGun(const Bytes& message) {
  const auto reply = RecordReader(message).TryRead<ForgeGunResDef>();
  const auto player = LobbyPlayer();
  if (!reply || !player) return;
  const std::array crystals{player->m_iNeedMaterial0, player->m_iNeedMaterial1, player->m_iNeedMaterial2,
                            player->m_iNeedMaterial3};
  if (reply->iResult == FORGED) {
    UseCrystals(*player, crystals);
    player->UseProp(Props::m_sc_iCrystalEssence, player->m_iUseEssence);
    player->m_iGunBetValue = player->m_iNextWeaponLevel;
    TakeGunNeeds(*player, *reply);
    PENDING(ZQ_GunForgePanel, "reflash(0)");
  } else if (reply->iResult == FORGING_FAILED) {
    UseCrystals(*player, crystals);
    player->AddProp(Props::m_sc_iCrystalEssence, reply->iSucNeedEssence, 0, 0);
    PENDING(ZQ_GunForgePanel, "reflash(reply->iSucNeedEssence)");
  } else if (reply->iResult == NEEDS_OUT_OF_DATE) {
    TakeGunNeeds(*player, *reply);
    ShowAlert(kOutOfDate);
    PENDING(ZQ_GunForgePanel, "ShowGunForgePanel()");
  }
}

void HandleForgeCloakInfo(const Bytes& message) {
  const auto info = SuccessOf<ForgeCloakInfoResDef>(message);
  const auto player = LobbyPlayer();
  if (!info || !player) return;
  cloak_forging::TakeInfo(*player, *info);
  PENDING(ZQ_CloakForgePanel, "ShowRobesForgePanel(*info)");
}

void HandleForgeCloak(const Bytes& message) {
  if (RecordReader(message).TryRead<int32_t>() == NEEDS_OUT_OF_DATE) return ShowAlert(kOutOfDate);
  const auto reply = RecordReader(message).TryRead<ForgeCloakResDef>();
  const auto player = LobbyPlayer();
  if (!reply || !player || !cloak_forging::TakeOutcome(*player, *reply)) return;
  PENDING(ZQ_CloakForgePanel, "ForgeResult(reply->iResult == FORGED)");
}

void GrantWelfare(const std::vector<WelfareAwardItem>& items) {
  GetAwardStruct award{.type = kWelfareAward};
  for (const WelfareAwardItem& item : items) {
    award.awardId.push_back(item.iAwardId);
    award.awardNum.push_back(item.iAwardNum);
    if (item.iAwardId == Props::g_iVoskPoint) GDUtil::GamePlayerNode()->AddGold(item.iAwardNum);
    // Like coins, the gems that fly from the pop-up only raise the counter.
    if (item.iAwardId == Props::g_iRedGemID) GDUtil::GamePlayerNode()->AddGem(item.iAwardNum);
  }
  RunLobbyScript("ActivityBtnConfig.Config[NewActivityType.Shop].EnableRedDot = false");
  RunLobbyScript("EventSystem.SendEvent(ZQ_EventTypes.RefreshGameActBtn,NewActivityType.Shop)");
  Global::ifGetNuanXinBag = false;
  ZQ_ShopPanel::GetInstance()->FlashPanel();
  if (const auto panel = ZQ_GetAwardPanel::OfScene()) panel->Display(award);
}

void HandleWelfare(const Bytes& message) {
  RecordReader reader(message);
  const auto head = reader.ReadWhole<WelfareCenterResDef>();
  if (!head || head->iWelfareType != kWarmHeartBag) return;
  const auto items = reader.ReadList<WelfareAwardItem>(head->iAwardSize);
  ZQ_UIMediator::Instance()->InfullPanel()->OnRewardSuccess([items] { GrantWelfare(items); });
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
}

void GrantUpgradeProps(const UpgradeData& upgrade) {
  if (upgrade.propIds.empty() || upgrade.propNums.size() < upgrade.propIds.size()) return;
  GetAwardStruct award{.showTipType = 2, .awardId = upgrade.propIds, .awardNum = upgrade.propNums};
  award.awardNum.resize(award.awardId.size());
  if (const auto player = LobbyPlayer()) {
    for (size_t i = 0; i < award.awardId.size(); ++i) player->AddProp(award.awardId[i], award.awardNum[i], 0, 0);
  }
  if (const auto panel = ZQ_GetAwardPanel::OfScene()) panel->Display(award);
}

[[maybe_unused]] void FinishUpgrade(int weaponId, int propId, int propsLeft) {
  ZQ_GamePlayerNode& own = *GDUtil::GamePlayerNode();
  own.AddEquipmentLevel(weaponId);
  if (const auto player = LobbyPlayer()) player->RefreshProp(propId, propsLeft, 0, 0);
  own.SyncRedisWeaponLevel();
}

void HandleWeapon(const Bytes& message) {
  const auto reply = XConvert::ToObject<HandleMsgJsonRes>(message);
  if (reply.ret != 0) return;
  const auto upgrade = ReadJson<UpgradeData>(reply.jsonStr);
  if (!upgrade) return;
  if (upgrade->resType == PROPS_GRANTED) {
    GrantUpgradeProps(*upgrade);
  } else if (upgrade->resType == WEAPON_UPGRADED) {
    PENDING(ZQ_GunSystemPanel,
            "FinishUpgrade(GetUpgradeId(), GetUsePropId(), upgrade->num), then ShowUpGradeSuccess()");
  }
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
    const auto refusal = msgContent.As<BaseErrorInfo>();
    ZQ_LbHttpMsgReq::GetMsgRes(refusal.reqType);
    const auto error = XConvert::ToObject<Lobby::CommonRes>(refusal.data);
    HandleCommonError(refusal.reqType, error.iCode, error.szMsgText);
  }
}

void ZQ_GameMainCommand::HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo) {
  REPLACEABLE(this, iReqType, iErrorType, errorInfo);
  if (iErrorType == kDuplicateSubmit) {
    return Log::Info("HTTP_DUPLICATE_SUBMIT：reqType=0x{0:X},errorCode={1},errorContent={2}", iReqType, iErrorType,
                     errorInfo);
  }
  Log::Warning("SOCKET_ERROR：reqType=0x{0:X},errorCode={1},errorContent={2}", iReqType, iErrorType, errorInfo);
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
