#include "assets/ZQ_ModuleDownloadUtil.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/LobbyScripts.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/ZQ_LBGlobalParam.h"
#include "lobby/model/ZQ_LbPlayerNode.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/script/ZQ_LbLuaMainMediator.h"
#include "net/RecordReader.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

using Type = ZQ_LbMsgType;

constexpr int kGoldRewardReply = 261;
constexpr int kRoomTablesReply = 63746;  // of the room-list socket

template <class Handler>
struct Route {
  int type;
  Handler handler;
};

constexpr Route<void (ZQ_LbMainMediator::*)(const Bytes&)> kRoutes[] = {
    {Type::GET_PROP_AND_EQUIPMENT, &ZQ_LbMainMediator::HandleGetPropAndEquipmentRes},
    {Type::PROP_OPEN, &ZQ_LbMainMediator::HandlePropOpenRes},
    {Type::DAILY_GET, &ZQ_LbMainMediator::HandleDailyGet},
    {Type::BUY_ITEM, &ZQ_LbMainMediator::HandleBuyItemRes},
    {Type::HANDLE_LEARN_FISH_SKILL, &ZQ_LbMainMediator::HandleLearnFishSkillRes},
    {Type::HANDLE_MERGE_SKILL_BOOK, &ZQ_LbMainMediator::HandleMergeRes},
    {Type::CHANGE_ICON, &ZQ_LbMainMediator::HandleOnChangeIcon},
    {Type::HANDLE_NEW_ARTIFACT, &ZQ_LbMainMediator::HandleUseElixir},
};

// A handler that has been built moves to the table above.
constexpr Route<const char*> kRoutesToCome[] = {
    {Type::EQUIP_GUN, "HandleEquipGunRes"},
    {Type::GET_ROOM_LIST_INFO, "HandleGetRoomListInfoRes"},
    {Type::SEND_SMS_REQ, "HandleSendSmsReq"},
    {Type::GET_NICKNAME, "HandleGetNickNameRes"},
    {Type::EQUIP_GUN_SEAT, "HandleEquipGunSeatRes"},
    {Type::EXCHANGE_CODE, "HandleExchangeCode"},
    {Type::FORGE_GUN_INFO, "HandleForgeGunInfo"},
    {Type::FORGE_GUN, "HandleForgeGun"},
    {Type::DECOMPOSE_MATERIAL, "HandleDecomposeMaterial"},
    {Type::BIND_CODE, "HandleBindCodeRes"},
    {Type::VERIFY_PRESENT_PWD, "HandleVerifyPresentPwdRes"},
    {Type::HANDLE_VIP_LOTTERY, "HandleVipLottRes"},
    {Type::HANDLE_GET_VIP_LOTTERY_INFO, "HandleGetVipLottInfoRes"},
    {Type::HANDLE_GET_LOTTERY_AWARD_INFO, "HandleGetLottAwardInfoRes"},
    {Type::HANDLE_BUY_GUN, "HandleBuyGunRes"},
    {Type::GET_PIGGY_YINH_INFO_REQ, "HandleGetPiggyYinhInfoRes"},
    {Type::OPEN_PIGGY_YINH_REQ, "HandleOpenPiggyYinhRes"},
    {Type::GET_NEW_PLAYER_ACTIVTY_INFO_REQ, "HandleNewPlayerActivityInfoRes"},
    {Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, "HandleGetNewPlayerActivityAwardRes"},
    {Type::GET_NEW_DAILY_TASK_INFO_REQ, "HandleGetNewDailyInfoRes"},
    {Type::GET_NEW_DAILY_TASK_AWARD_REQ, "HandleGetNewDailyTaskAwardRes"},
    {Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ, "HandleGetNewDailyTaskBoxAwardRes"},
    {Type::GET_NEW_WEEK_TASK_INFO_REQ, "HandleGetNewWeekInfoRes"},
    {Type::GET_NEW_WEEK_TASK_AWARD_REQ, "HandleGetNewWeekTaskAwardRes"},
    {Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ, "HandleGetNewWeekTaskBoxAwardRes"},
    {Type::EXCHANGE_VB_REQ, "HandleExchangeVBAwardRes"},
    {Type::HANDLE_FORGE_CLOAK_INFO, "HandleForgeCloakInfo"},
    {Type::HANDLE_FORGE_CLOAK, "HandleForgeCloak"},
    {Type::SAVE_YINH_PROP, "HandleSaveYinhProp"},
    {Type::GET_YINH_PROP, "HandleGetYinhProp"},
    {Type::GET_YINH_INFO, "HandleGetYinhInfo"},
    {Type::HANDLE_BIND_TELPHONE, "HandleBindTelphone"},
    {Type::HANDLE_GET_VIP_AWARD, "HandleGetVipBoxAward"},
    {Type::GET_DAILY_SIGN_INFO, "HandleGetDailySignInfo"},
    {Type::HANDLE_BUY_GUN_DISCOUNT, "HandleBuyGunDiscountRes"},
    {Type::FILL_ACCOUNT, "HandleOnFillAccount"},
    {Type::HANDLE_REBIND_IDCRAD, "HandleReBindIdCard"},
    {Type::HANDLE_WEAPON, "HandleUpgradeWeapon"},
    {Type::HANDLE_OPEN_BOX, "HandleOpenBoxInfo"},
};

template <class Handler, size_t count>
Handler HandlerOf(int type, const Route<Handler> (&routes)[count]) {
  const auto found = std::ranges::find(routes, type, &Route<Handler>::type);
  return found == std::end(routes) ? nullptr : found->handler;
}

// Scripts take a text for bytes.
void HandGoldRewardToBridge(const Bytes& message) {
  const LuaTable bridge = LuaManager::GetInstance().GetLuaTable("ZQ_LbLuaCommandBrige");
  bridge.GetFunction("HandleGoldReawardAct")(bridge, std::string(message.begin(), message.end()));
}

}  // namespace

void ZQ_LbMainMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, key);
  const bool fromLobbyChannel = key == GDUtil::globalParams()->m_strKey;
  if (fromLobbyChannel && iMsgType == kGoldRewardReply &&
      !ZQ_ModuleDownloadUtil::CheckIsModuleDownload(kActivityModule)) {
    return HandGoldRewardToBridge(pMsg);
  }

  bool consumed = false;
  Guarded("ZQ_LbLuaMainMediator",
          [&] { consumed = ZQ_LbLuaMainMediator::GetInstance()->HandleNetMsg(iMsgType, pMsg, iLen, key); });
  if (consumed) return;

  if (fromLobbyChannel) {
    if (!RouteLobbyReply(iMsgType, pMsg)) TellListeners(iMsgType, pMsg);
  } else if (key == ZQ_LBGlobalParam::m_strRoomListKey) {
    if (iMsgType != kRoomTablesReply) return TellListeners(iMsgType, pMsg);
    PENDING(ZQ_LbChooseRoomPanel, "HandleClientRoomTableRes(pMsg), a handler of this mediator");
  }
}

// False for a type that has no handler.
bool ZQ_LbMainMediator::RouteLobbyReply(int type, const Bytes& message) {
  switch (type) {
    case Type::USER_AUTHEN:  // the command has run the start-up
      return true;
    case Type::GAME_START:
      Log::Info("GAME_START");
      if (RecordReader(message).Read<GameStartResDef>().iResult != 0) return true;
      PlayMainPanel()->StartLoadGame();
      return true;
    case Type::ON_QUIT_GAME:
      OnQuitGame();
      return true;
    case Type::ON_BACK_GAME:
      HandleOnBackGame();
      return true;
  }
  if (const auto handler = HandlerOf(type, kRoutes)) {
    (this->*handler)(message);
    return true;
  }
  if (!HandlerOf(type, kRoutesToCome)) return false;
  PENDING(ZQ_LbMainMediator, "the reply handlers in kRoutesToCome");
  return true;
}

void ZQ_LbMainMediator::TellListeners(int type, const Bytes& message) {
  for (const auto& listener : HandleNetMsgEvent.Copy()) {
    try {
      listener(type, message);
    } catch (const std::exception& failure) {
      Log::Error("LbMainMediatorError => {}", failure.what());
      HandleNetMsgEvent.Remove(listener);
    }
  }
}

void ZQ_LbMainMediator::CleanNetMsgEvent() {
  REPLACEABLE(this);
  HandleNetMsgEvent.Clear();
}

// "socketLinkSuccess", "socketError" and "socketNotLink" are the command's business alone.
void ZQ_LbMainMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (ZQ_LbLuaMainMediator::GetInstance()->HandleInsideMsg(strMsgType, msgContent)) return;
  if (strMsgType == "baseErrorInfo") {
    if (const auto lock = ScreenColliderPanel()) lock->UnlockScreen();
  } else if (strMsgType == "lbCallCrgePanel") {
    LbTopMenuPanel()->TryShowLobbyMoneyCrge(LobbyCrgeType::NormalMoney);
  } else if (strMsgType == "lbCallCrgeGemPanel") {
    OpenGemRecharge(msgContent);
  } else if (strMsgType == REFRESH_PLAYER_INFO) {
    HandlePlayerInfoRefresh();
  } else if (strMsgType == MAIN_TIPS_SHOW) {
    TipsPanel()->DisplayMainTips(msgContent.As<std::string>());
  } else if (strMsgType == "lbJudgeEquipedGunOverdue") {
    ChooseScenePanel()->JudgeEquipedGunOverdue();
  }
}

void ZQ_LbMainMediator::OpenGemRecharge(const Value& callbackName) {
  if (callbackName.IsNothing()) {
    LbTopMenuPanel()->TryShowLobbyGemCrge(LobbyCrgeType::NormalDiamond);
    return;
  }
  PENDING(ZQ_ShopPanel,
          "GetInstance()->Display(player's m_iMonthCardRemainDays < 1, player's m_iTotalInfullNum, that entry of "
          "m_mMessageCallBackMap, true); the form without a callback when there is none");
}

void ZQ_LbMainMediator::HandlePlayerInfoRefresh() {
  REPLACEABLE(this);
  if (!m_pLbPlayMainPanel) return;
  m_pLbPlayMainPanel->SetMoney(GDUtil::myPlay()->m_iMoney.gold);
  m_pLbPlayMainPanel->SetGem(GDUtil::myPlay()->m_iIntegral());
}
