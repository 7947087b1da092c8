#include "lobby/command/ZQ_LbMainCommand.h"

#include "lobby/command/CommandHelpers.h"
#include "lobby/requests/ZQ_LbHttpMsgReq.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/login/LoginRecords.h"
#include "ui/forms/PicVerificationCode.h"

using namespace lobby_command;

namespace {

void LogInAgain(const Bytes& reply) {
  const auto login = SuccessOf<UserLoginResDef>(reply);
  if (!login) return;
  Global::m_iUserId = login->iUserID;
  Global::m_szUserToken = login->szUserToken.Get();
  ZQ_LbHttpMsgReq::SendUserAuthenReq(Global::initTopFriend() ? 0 : 1);
}

}  // namespace

void ZQ_LbMainCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                    const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  ZQ_LbHttpMsgReq::GetMsgRes(iMsgType);
  Apply(iMsgType, pMsg);
  OnLobbyNetMsgRes(iMsgType, pMsg);
}

void ZQ_LbMainCommand::Apply(int type, const Bytes& reply) {
  using Type = ZQ_LbMsgType;
  switch (type) {
    case ZQ_LoginMsgType::USER_LOGIN:
      return LogInAgain(reply);
    case Type::USER_AUTHEN:
      return HandleAuthenRes(reply);
    case Type::GET_ROOM_LIST_INFO:
      return HandleGetRoomListInfoRes(reply);
    case Type::GET_PROP_AND_EQUIPMENT:
      return HandleGetPropAndEquipmentRes(reply);
    case Type::EQUIP_GUN:
      return HandleEquipGunRes(reply);
    case Type::PROP_OPEN:
      return HandlePropOpen(reply);
    case Type::BUY_ITEM:
      return HandleBuyItemRes(reply);
    case Type::HANDLE_MERGE_SKILL_BOOK:
      return HandleMergeRes(reply);
    case Type::HANDLE_BUY_GUN:
      return HandleBuyGunRes(reply);
    case Type::HANDLE_BUY_GUN_DISCOUNT:
      return HandleBuyGunDiscountRes(reply);
    case Type::ON_QUIT_GAME:
      return HandleOnQuitGame(reply);
    case Type::ON_BACK_GAME:
      return HandleOnBackGame(reply);
    case Type::ON_UPDATE_SMALL_GAME_INFO:
      return HandleOnUpdateSmallGameInfo(reply);
    case Type::BIND_PC_USER_ID:
      return HandleBindPcUserId(reply);

    case Type::FORGE_GUN_INFO:
      PENDING(ZQ_LbMainCommand, "HandleForgeGunInfo");
      break;
    case Type::FORGE_GUN:
      PENDING(ZQ_LbMainCommand, "HandleForgeGun");
      break;
    case Type::DECOMPOSE_MATERIAL:
      PENDING(ZQ_LbMainCommand, "HandleDecomposeMaterial");
      break;
    case Type::HANDLE_LEARN_FISH_SKILL:
      PENDING(ZQ_LbMainCommand, "HandleLearnFishSkillRes");
      break;
    case Type::HANDLE_EQUIMENT_FISH_SKILL:
      PENDING(ZQ_LbMainCommand, "HandleEquimentFishSkillRes");
      break;
    case Type::HANDLE_GET_FISH_SKILL_INFO:
      PENDING(ZQ_LbMainCommand, "HandleQueryFishSkillRes");
      break;
    case Type::HANDLE_WEAPON:
      PENDING(ZQ_LbMainCommand, "HandleUpgradeWeapon");
      break;

    case Type::RECEIVE_FIRST_CRGE:
      PENDING(ZQ_LbMainCommand, "HandleReceiveFirstCrge");
      break;
    case Type::CHECK_INFULL:
      PENDING(ZQ_LbMainCommand, "HandleCheckInfull");
      break;
    case Type::CHECK_QUIB_POINT_INFULL:
      PENDING(ZQ_LbMainCommand, "HandleQuibPointCheckInfull");
      break;

    case Type::DAILY_GET:
      PENDING(ZQ_LbMainCommand, "HandleDailyGet");
      break;
    case Type::HANDLE_GET_NEWER_TASK_INFO:
      PENDING(ZQ_LbMainCommand, "HandleGetNewerTaskInfoRes");
      break;
    case Type::HANDLE_RECEIVE_NEWER_TASK_AWARD:
      PENDING(ZQ_LbMainCommand, "HandleReceiveNewerTaskAwardRes");
      break;
    case Type::HANDLE_GET_DAILY_TASK_INFO:
      PENDING(ZQ_LbMainCommand, "HandleGetDailyTaskInfoRes");
      break;
    case Type::HANDLE_RECEIVE_DAILY_TASK_AWARD:
      PENDING(ZQ_LbMainCommand, "HandleReceiveDailyTaskAwardRes");
      break;
    case Type::OPEN_PIGGY_YINH_REQ:
      PENDING(ZQ_LbMainCommand, "HandleOpenPiggyYinhRes");
      break;
    case Type::GET_NEW_PLAYER_ACTIVTY_INFO_REQ:
      PENDING(ZQ_LbMainCommand, "HandleNewPlayerActivityInfoRes");
      break;
    case Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ:
      PENDING(ZQ_LbMainCommand, "HandleGetNewPlayerActivityAwardRes");
      break;
    case Type::GET_NEW_DAILY_TASK_INFO_REQ:
      PENDING(ZQ_LbMainCommand, "HandleGetNewDailyInfoRes");
      break;
    case Type::GET_NEW_DAILY_TASK_AWARD_REQ:
      PENDING(ZQ_LbMainCommand, "HandleGetNewDailyTaskAwardRes");
      break;
    case Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ:
      PENDING(ZQ_LbMainCommand, "HandleGetNewDailyTaskBoxAwardRes");
      break;
    case Type::GET_NEW_WEEK_TASK_INFO_REQ:
      PENDING(ZQ_LbMainCommand, "HandleGetNewWeekInfoRes");
      break;
    case Type::GET_NEW_WEEK_TASK_AWARD_REQ:
      PENDING(ZQ_LbMainCommand, "HandleGetNewWeekTaskAwardRes");
      break;
    case Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ:
      PENDING(ZQ_LbMainCommand, "HandleGetNewWeekTaskBoxAwardRes");
      break;

    case Type::RECEIVE_GIFT:
      PENDING(ZQ_LbMainCommand, "HandleReceiveGiftRes");
      break;
    case Type::BIND_CODE:
      PENDING(ZQ_LbMainCommand, "HandleBindCodeRes");
      break;
    case Type::VERIFY_PRESENT_PWD:
      PENDING(ZQ_LbMainCommand, "HandleVerifyPresentPwdRes");
      break;
    case Type::INVEST:
      PENDING(ZQ_LbMainCommand, "HandleInvestRes");
      break;
    case Type::RECEIVE_YIELD:
      PENDING(ZQ_LbMainCommand, "HandleReceiveYieldRes");
      break;
    case Type::INVEST_INFO:
      PENDING(ZQ_LbMainCommand, "HandleInvestInfoRes");
      break;
    case Type::HANDLE_IS_PVE_IN_TIME:
      PENDING(ZQ_LbMainCommand, "HandleCheckPveTimeRes");
      break;
    case Type::HANDLE_MAIL_RECORD:
      PENDING(ZQ_LbMainCommand, "HandleMailRecordRes");
      break;
    case Type::HANDLE_VIP_LOTTERY:
      PENDING(ZQ_LbMainCommand, "HandleVipLottRes");
      break;
    case Type::HANDLE_GET_VIP_LOTTERY_INFO:
      PENDING(ZQ_LbMainCommand, "HandleGetVipLottInfoRes");
      break;
    case Type::HANDLE_GET_PROXY_INFO:
      PENDING(ZQ_LbMainCommand, "HandleGetProxyInfoRes");
      break;
    case Type::EXCHANGE_VB_REQ:
      PENDING(ZQ_LbMainCommand, "HandleExchangeVBAwardRes");
      break;

    case Type::LUMIO_SHARE_LOTTERY:
      PENDING(ZQ_LbMainCommand, "HandleLumioShare");
      break;
    case Type::GET_WELFARE_CENTER:
      PENDING(ZQ_LbMainCommand, "HandleFuliCenterAwardRes");
      break;
    case Type::GET_PICTURE_VERIFICATION_CODE:
      return PicVerificationCode::Shared().Receive(reply);
    case Type::GET_PLAYER_TASK_DATA:
      PENDING(ZQ_LbMainCommand, "HandleGetPlayerTaskData");
      break;
    case Type::HANDLE_FORGE_CLOAK_INFO:
      PENDING(ZQ_LbMainCommand, "HandleForgeCloakInfo");
      break;
    case Type::HANDLE_FORGE_CLOAK:
      PENDING(ZQ_LbMainCommand, "HandleForgeCloak");
      break;
    case Type::SAVE_YINH_PROP:
      PENDING(ZQ_LbMainCommand, "HandleSaveYinhProp");
      break;
    case Type::GET_YINH_PROP:
      PENDING(ZQ_LbMainCommand, "HandleGetYinhProp");
      break;
    case Type::GET_YINH_INFO:
      PENDING(ZQ_LbMainCommand, "HandleGetYinhInfo");
      break;
    case Type::HANDLE_ENERGY_EXCHANGE:
      PENDING(ZQ_LbMainCommand, "HandleEnergyExchange");
      break;
    case Type::GET_DAILY_SIGN_INFO:
      PENDING(ZQ_LbMainCommand, "HandleGetDailySign");
      break;

    case Type::HANDLE_INFULL_WEEK_PACKAGE:
      PENDING(ZQ_AristocraticGiftPanel, "DisplaySilver(reply)");
      break;
    case Type::HANDLE_FIRST_PAY_INFO:
      PENDING(ZQ_FirstChargePanel, "HandleServerData(reply)");
      break;
  }
}
