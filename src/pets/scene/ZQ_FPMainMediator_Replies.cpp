#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "net/RecordReader.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using pets::Me;

namespace {

constexpr int kAlertSeconds = 5;

// The head of a reply that reports success, and nothing for any other.
template <class Head>
std::optional<Head> Success(RecordReader& reply) {
  const std::optional<Head> head = reply.ReadWhole<Head>();
  return head && head->iResult == 0 ? head : std::nullopt;
}

void Alert(const std::string& text) { ZQ_AlertPanel::GetInstance()->Display(text, "", {}, false, {}, kAlertSeconds); }

}  // namespace

void ZQ_FPMainMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) {
  if (key != pets::Params().m_strKey) return;
  using Type = ZQ_FPMsgType;
  RecordReader reply = RecordReader::Quiet(pMsg);
  switch (iMsgType) {
    case Type::GET_AQUARIUM_INFO:
      return OnGetAquariumInfo(reply);
    case Type::AQUARIUM_SHOP_REQ:
      return OnGetAquariumShopRes(reply);
    case Type::GET_AQUARIUM_PROP_AND_FISH_INFO:
      return m_pFPSendingMsgPanel->OnGetAquariumPropAndFishInfoRes();
    case Type::AQUARIUM_FISH_OPERATION_REQ:
      return OnGetAquariumFishOperateRes(reply);
    case Type::AQUARIUM_FISH_MOVE_REQ:
      return OnGetAquariumMoveRes(reply);
    case Type::AQUARIUM_EXPAND_REQ:
      return OnGetAquariumExpandRes(reply);
    case Type::AQUARIUM_QUIT_REQ:
      return m_pFPSendingMsgPanel->OnGetAquariumQuitRes();
    case Type::AQUARIUM_FRIEND_OPERATION_REQ:
      return OnAquariumFriendOperationRes(reply);
    case Type::AQUARIUM_RANK_REQ:
      return OnAquariumRankRes(reply);
    case Type::AQUARIUM_FRIENDLY_LOTT_REQ:
      return OnAquariumFriendlyLottRes(reply);
    case Type::GET_AQUARIUM_FRIEND_RECORD_REQ:
      return OnGetAquariumFriendRecordRes(reply);
    case Type::GET_AQUARIUM_FRIEND_LOTT_NOTICE:
      return OnGetAquariumFriendLottNoticeRes(reply);
    case Type::AQUARIUM_SHIP_TASK_REFRESH:
      return OnAquariumShipTaskRefresh(reply);
  }
}

// The totals include today's award, which the player is yet to collect.
void ZQ_FPMainMediator::OnGetAquariumInfo(RecordReader& reply) {
  const auto info = Success<GetAquariumResDef>(reply);
  if (!info || info->iIsFirstLogin != 1) return;
  const auto awards = reply.ReadList<FishPetPropInfoDef>(pets::kLoginDays);
  if (reply.Failed()) return;
  const FishPetPropInfoDef& today = awards.at(std::clamp(info->iContinueLoginNum, 0, pets::kLoginDays - 1));
  Me().UseFishPetProp(today);
  PENDING(ZQ_FPContinousLoginPanel, "Init(awards), in place of the next line: the panel hands the award over");
  Me().AddFishPetProp(today);
}

void ZQ_FPMainMediator::OnGetAquariumShopRes(RecordReader& reply) {
  const auto purchase = Success<AquariumShopResDef>(reply);
  if (!purchase) return Alert("商城请求失败！");
  m_pFPAquariumPanel->RefreshData();
  PENDING(ZQ_FPAquariumInfoPanel, "Init()");
  PENDING(ZQ_FPBackPackPanel, "RefreshData()");
  m_pFPOperationPanel->RefreshData();
  PENDING(ZQ_FPShopPanel, "m_petShopManage's RefreshData()");
  PENDING(ZQ_FPFishTypePanel, "RefreshData()");
  if (purchase->iShopType == pets::kExchange) PENDING(ZQ_FPExchangePanel, "OnExchangeSuccess()");
  if (purchase->iShopType == pets::kBuyFood) m_pFPOperationPanel->ClickFoodBtn();
}

void ZQ_FPMainMediator::OnGetAquariumFishOperateRes(RecordReader& reply) {
  reply.ReadList<AquariumPetExtraDrop>(reply.Read<AquariumFishOperationResDef>().iExtraDropFishNum);
  const auto drop = reply.ReadWhole<AquariumPetNewerDrop>();
  if (!drop || drop->iCurPetSeqId < 1) return;
  m_pFPFishInfoPanel->ShowDrop(drop->iCurPetSeqId, {drop->iCurExtraDropId}, {drop->iCurExtraDropNum});
}

void ZQ_FPMainMediator::OnGetAquariumMoveRes(RecordReader& reply) {
  if (!Success<AquariumFishMoveResDef>(reply)) return Alert("鱼宠移动请求失败！");
  PENDING(ZQ_FPAquariumInfoPanel, "RefreshData()");
  m_pFPAquariumPanel->RefreshData();
}

void ZQ_FPMainMediator::OnGetAquariumExpandRes(RecordReader& reply) {
  if (!Success<AquariumExpandResDef>(reply)) {
    PENDING(ZQ_FPAquariumInfoPanel, "its expansion page shows expand_spr again");
    return Alert("扩容请求失败！");
  }
  PENDING(ZQ_FPAquariumInfoPanel, "OnExpandSuccess()");
  m_pFPAquariumPanel->RefreshData();
}

void ZQ_FPMainMediator::OnAquariumFriendOperationRes(RecordReader& reply) {
  const auto help = Success<AquariumFriendOperationResDef>(reply);
  auto gains = reply.ReadList<FishPetPropInfoDef>(help ? help->iGainPropTypeNum : 0);
  if (!help || reply.Failed()) return Log::Info("OnAquariumFriendOperationRes result 0");
  const auto helped = FindRecord(ZQ_GlobalData::m_mapFriendInfoDetail, ZQ_FPHttpMsgReq::helpedUserId);
  if (helped) ++helped->iOperationTimes;
  Me().m_bSendingMessage = false;

  gains.push_back({pets::kLove, 1});
  m_pFPFishInfoPanel->ShowDrop(help->iFishSeqId, gains);
  PENDING(ZQ_FPFriendPanel, "RefreshHelp()");
  PENDING(ZQ_FPRankingListPanel, "RefreshExistFriendInfo()");
  m_pFPAquariumPanel->RefreshFriendData();
}

void ZQ_FPMainMediator::OnAquariumRankRes(RecordReader& reply) {
  PENDING(ZQ_FPRankingListPanel, "RefreshCharmRankInfo()");
}

void ZQ_FPMainMediator::OnAquariumFriendlyLottRes(RecordReader& reply) {
  PENDING(ZQ_FPFriendLottPanel,
          "OnLottSucess(iAwardId, iAwardNum) of the AquariumFriendlyLottResDef, whatever its result");
  m_pFPAquariumPanel->RefreshFriendData();
}

void ZQ_FPMainMediator::OnGetAquariumFriendRecordRes(RecordReader& reply) {
  PENDING(ZQ_FPFriendVisitPanel, "Display()");
}

void ZQ_FPMainMediator::OnGetAquariumFriendLottNoticeRes(RecordReader& reply) {
  const auto head = Success<GetAquariumFriendLottNoticeResDef>(reply);
  if (!head) return;
  const auto notices = reply.ReadList<AquariumFriendLottNotice>(head->iNoticeNum);
  if (!reply.Failed()) PENDING(ZQ_FPFriendLottPanel, "OnGetBullNotice(notices)");
}

void ZQ_FPMainMediator::OnAquariumShipTaskRefresh(RecordReader& reply) {
  if (!Success<AquariumShipTaskRefreshResDef>(reply)) return;
  PENDING(ZQ_FPShipTaskPanel, "ShowPanel(), then OnRefreshTask()");
  m_pFPAquariumPanel->RefreshData();
}
