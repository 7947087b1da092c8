#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/awards/ZQ_GetAwardPanel.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/LobbyScripts.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/LobbyRoutes.h"
#include "lobby/requests/ZQ_LbHttpMsgReq.h"
#include "lobby/shop/ZQ_ShopPanel.h"
#include "lobby/welfare/SignInRewards.h"
#include "lobby/wheels/ZQ_LbShareLottPanel.h"
#include "net/records/lobby/TaskRecords.h"
#include "platform/PlatformAPI.h"

using namespace lobby_command;

namespace {

using Type = ZQ_LbMsgType;

enum SignInReply { kSignedIn = 12, kSignInDraw = 13 };
enum ShareType { kShared = 1, kShareDrawn = 2 };
enum ShareLottery { kMayDraw = 1, kHasDrawn = 2 };

constexpr int kWarmHeartGift = 1;  // a kind of welfare
constexpr int kWelfareAward = 1024;

const LobbyCommandRoutes kRoutes = {
    {Type::DAILY_GET, &ZQ_LbMainCommand::HandleDailyGet},
    {Type::GET_DAILY_SIGN_INFO, &ZQ_LbMainCommand::HandleGetDailySign},
    {Type::GET_WELFARE_CENTER, &ZQ_LbMainCommand::HandleFuliCenterAwardRes},
    {Type::LUMIO_SHARE_LOTTERY, &ZQ_LbMainCommand::HandleLumioShare},
    {Type::GET_PLAYER_TASK_DATA, &ZQ_LbMainCommand::HandleGetPlayerTaskData},
    {Type::OPEN_PIGGY_YINH_REQ, &ZQ_LbMainCommand::HandleOpenPiggyYinhRes},
    {Type::HANDLE_GET_NEWER_TASK_INFO, &ZQ_LbMainCommand::HandleGetNewerTaskInfoRes},
    {Type::HANDLE_RECEIVE_NEWER_TASK_AWARD, &ZQ_LbMainCommand::HandleReceiveNewerTaskAwardRes},
    {Type::HANDLE_GET_DAILY_TASK_INFO, &ZQ_LbMainCommand::HandleGetDailyTaskInfoRes},
    {Type::HANDLE_RECEIVE_DAILY_TASK_AWARD, &ZQ_LbMainCommand::HandleReceiveDailyTaskAwardRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_INFO_REQ, &ZQ_LbMainCommand::HandleNewPlayerActivityInfoRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewPlayerActivityAwardRes},
    {Type::GET_NEW_DAILY_TASK_INFO_REQ, &ZQ_LbMainCommand::HandleGetNewDailyInfoRes},
    {Type::GET_NEW_DAILY_TASK_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewDailyTaskAwardRes},
    {Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewDailyTaskBoxAwardRes},
    {Type::GET_NEW_WEEK_TASK_INFO_REQ, &ZQ_LbMainCommand::HandleGetNewWeekInfoRes},
    {Type::GET_NEW_WEEK_TASK_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewWeekTaskAwardRes},
    {Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewWeekTaskBoxAwardRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleDailyGet(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleDailyGet");
}

void ZQ_LbMainCommand::HandleGetDailySign(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<GetDailySignInfoRes>(pMsg);
  if (!reply) return Log::Error("获取签到信息失败！！！");
  Guarded("the sign-in's reply", [&] {
    if (reply->iResType == kSignInDraw) {
      const auto draw = ParseJson<NewSignLottData>(reply->json.Get());
      Player().Grant(draw.propId, draw.propNum);
    } else if (reply->iResType == kSignedIn) {
      Player().AddMoney(ParseJson<SignedInGotRewardData>(reply->json.Get()).awardNum);
      Global::updateMonthSign();
    }
  });
}

void ZQ_LbMainCommand::HandleFuliCenterAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  const auto head = reader.ReadWhole<WelfareCenterResDef>();
  if (!head || head->iWelfareType != kWarmHeartGift) return;
  GetAwardStruct award{.type = kWelfareAward};
  for (const WelfareAwardItem& item : reader.ReadList<WelfareAwardItem>(head->iAwardSize)) {
    award.awardId.push_back(item.iAwardId);
    award.awardNum.push_back(item.iAwardNum);
    Player().Grant(item.iAwardId, item.iAwardNum);
  }
  Global::ifGetNuanXinBag = false;
  RunLobbyScript("ActivityBtnConfig.Config[NewActivityType.Shop].EnableRedDot = false");
  RunLobbyScript("EventSystem.SendEvent(ZQ_EventTypes.RefreshGameActBtn,NewActivityType.Shop)");
  ZQ_ShopPanel::GetInstance()->FlashPanel();
  ZQ_GetAwardPanel::OfScene()->Display(award);
}

void ZQ_LbMainCommand::HandleLumioShare(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<LumioShareLottRes>(pMsg);
  if (!reply) return;
  if (reply->shareType == kShareDrawn) {
    Global::g_lumioLott = kHasDrawn;
    Player().Grant(reply->iPropId, reply->iPropNum);
    ZQ_LbMainMediator::Instance()->ShareLottPanel()->OnLottSucess(reply->iPropId, reply->iPropNum);
  } else if (reply->shareType == kShared) {
    Global::g_lumioLott = reply->iPropId;  // here the field holds the lottery's new state
    if (Global::g_lumioLott == kMayDraw) ZQ_LbMainMediator::Instance()->ShareLottPanel()->ShowPanel();
  }
}

void ZQ_LbMainCommand::HandleGetPlayerTaskData(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (CenterServerManage::m_iIfRefreshPlayerTask == 0) return;
  const auto data = RecordReader(pMsg).ReadWhole<GetPlayerTaskDataRes>();
  if (!data) return;
  const std::string text = nlohmann::ordered_json{
      {"totalWinMoney", data->totalWinMoney.Get()},
      {"dayWinMoney", data->dayWinMoney.Get()},
      {"gunValue", data->gunValue},
      {"totalWinGem", data->totalWinGem.Get()},
      {"dayWinGem",
       data->dayWinGem.Get()}}.dump();
  Log::Info("get player task data: {}", text);
  PlatformAPI::ReportPlayerTaskData(text);
}

void ZQ_LbMainCommand::HandleOpenPiggyYinhRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleOpenPiggyYinhRes");
}

void ZQ_LbMainCommand::HandleGetNewerTaskInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewerTaskInfoRes");
}

void ZQ_LbMainCommand::HandleReceiveNewerTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleReceiveNewerTaskAwardRes");
}

void ZQ_LbMainCommand::HandleGetDailyTaskInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetDailyTaskInfoRes");
}

void ZQ_LbMainCommand::HandleReceiveDailyTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleReceiveDailyTaskAwardRes");
}

void ZQ_LbMainCommand::HandleNewPlayerActivityInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleNewPlayerActivityInfoRes");
}

void ZQ_LbMainCommand::HandleGetNewPlayerActivityAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewPlayerActivityAwardRes");
}

void ZQ_LbMainCommand::HandleGetNewDailyInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewDailyInfoRes");
}

void ZQ_LbMainCommand::HandleGetNewDailyTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewDailyTaskAwardRes");
}

void ZQ_LbMainCommand::HandleGetNewDailyTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewDailyTaskBoxAwardRes");
}

void ZQ_LbMainCommand::HandleGetNewWeekInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewWeekInfoRes");
}

void ZQ_LbMainCommand::HandleGetNewWeekTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewWeekTaskAwardRes");
}

void ZQ_LbMainCommand::HandleGetNewWeekTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewWeekTaskBoxAwardRes");
}

void ZQ_LbMainCommand::RefreshPlayerTaskData() {
  REPLACEABLE(this);
  if (Global::CheckIsUseAgentLogin() && Global::ifAgentLoginSuccess &&
      CenterServerManage::m_iIfRefreshPlayerTask == 1) {
    ZQ_LbHttpMsgReq::SendGetPlayerTaskDataReq();
  }
}
