/*
 * Sorts the server's replies by type and passes each to the panels that show its effect.
 * HandleNetMsg wraps the raw bytes in a RecordReader, and a handler reads from it in the order the
 * records lie: the head first, then the lists whose lengths the head gives. Handlers that depend
 * on the outcome go through Success, and the rest refresh their panels whatever the head says. The
 * handlers keep no state between replies, apart from the shared sending flag and a friend's help
 * counter.
 */
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "net/RecordReader.h"
#include "pets/awards/ZQ_FPContinousLoginPanel.h"
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"
#include "pets/bowl/ZQ_FPFishTypePanel.h"
#include "pets/friends/ZQ_FPFriendLottPanel.h"
#include "pets/friends/ZQ_FPFriendPanel.h"
#include "pets/friends/ZQ_FPFriendVisitPanel.h"
#include "pets/friends/ZQ_FPRankingListPanel.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/ship/ZQ_FPShipTaskPanel.h"
#include "pets/shop/ZQ_FPBackPackPanel.h"
#include "pets/shop/ZQ_FPExchangePanel.h"
#include "pets/shop/ZQ_FPShopPanel.h"
#include "ui/dialogs/ShowAlert.h"

using pets::Me;

namespace {

// The head of a reply that reports success, and nothing for any other.
template <class Head>
std::optional<Head> Success(RecordReader& reply) {
  // A head that cannot be read and a head with a nonzero iResult both come out as nullopt, so a
  // caller cannot tell a broken reply from a refusal. The reader has moved past the head
  // afterwards, and the caller can go on with the lists.
  const std::optional<Head> head = reply.ReadWhole<Head>();
  return head && head->iResult == 0 ? head : std::nullopt;
}

}  // namespace

void ZQ_FPMainMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) {
  // A reply that came under another key than this scene's is dropped before its type is looked at.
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
  // On later logins of the day the handler stops here, before it tries to read the award list.
  const auto info = Success<GetAquariumResDef>(reply);
  if (!info || info->iIsFirstLogin != 1) return;
  // The length is fixed at kLoginDays and does not come from the head.
  const auto awards = reply.ReadList<FishPetPropInfoDef>(pets::kLoginDays);
  if (reply.Failed()) return;
  // The login count serves as an index from 0. The clamp keeps at() from throwing: -1 picks the
  // first award, and kLoginDays or more picks the last.
  const FishPetPropInfoDef& today = awards.at(std::clamp(info->iContinueLoginNum, 0, pets::kLoginDays - 1));
  m_pFPContinueLoginPanel->Init(awards);
  Me().UseFishPetProp(today);
}

void ZQ_FPMainMediator::OnGetAquariumShopRes(RecordReader& reply) {
  const auto purchase = Success<AquariumShopResDef>(reply);
  if (!purchase) return ShowBriefAlert("商城请求失败！");
  // These are refreshed for every kind of purchase. The two special cases below come afterwards,
  // so that the food button is clicked on an operation panel that already has the new data.
  m_pFPAquariumPanel->RefreshData();
  m_pFPAquariumInfoPanel->Init();
  m_pFPBackPackPanel->RefreshData();
  m_pFPOperationPanel->RefreshData();
  m_pFPShopPanel->m_petShopManage.RefreshData();
  m_pFPFishTypePanel->RefreshData();
  if (purchase->iShopType == pets::kExchange) m_pFPExchangePanel->OnExchangeSuccess();
  if (purchase->iShopType == pets::kBuyFood) m_pFPOperationPanel->ClickFoodBtn();
}

void ZQ_FPMainMediator::OnGetAquariumFishOperateRes(RecordReader& reply) {
  // The extra drops lie between the head and the newer drop. They are read only to move the reader
  // past them: with iExtraDropFishNum at 2, two records are skipped and the result is thrown away.
  reply.ReadList<AquariumPetExtraDrop>(reply.Read<AquariumFishOperationResDef>().iExtraDropFishNum);
  const auto drop = reply.ReadWhole<AquariumPetNewerDrop>();
  // No record at the end, or a pet id below 1, means that there is no drop to show.
  if (!drop || drop->iCurPetSeqId < 1) return;
  m_pFPFishInfoPanel->ShowDrop(drop->iCurPetSeqId, {drop->iCurExtraDropId}, {drop->iCurExtraDropNum});
}

void ZQ_FPMainMediator::OnGetAquariumMoveRes(RecordReader& reply) {
  if (!Success<AquariumFishMoveResDef>(reply)) ShowBriefAlert("鱼宠移动请求失败！");
  m_pFPAquariumInfoPanel->RefreshData();  // after a refusal too, since the card has hidden its button
  m_pFPAquariumPanel->RefreshData();
}

void ZQ_FPMainMediator::OnGetAquariumExpandRes(RecordReader& reply) {
  if (!Success<AquariumExpandResDef>(reply)) {
    // The expansion widget learns of the refusal before the alert appears, and the panels keep
    // their data because nothing has grown.
    m_pFPAquariumInfoPanel->m_expandManage.OnExpandFailed();
    return ShowBriefAlert("扩容请求失败！");
  }
  m_pFPAquariumInfoPanel->OnExpandSuccess();
  m_pFPAquariumPanel->RefreshData();
}

void ZQ_FPMainMediator::OnAquariumFriendOperationRes(RecordReader& reply) {
  const auto help = Success<AquariumFriendOperationResDef>(reply);
  // Without a successful head the count is 0, so the empty optional is never dereferenced. The
  // test below then ends the handler.
  auto gains = reply.ReadList<FishPetPropInfoDef>(help ? help->iGainPropTypeNum : 0);
  if (!help || reply.Failed()) return Log::Info("OnAquariumFriendOperationRes result 0");
  // The friend's id comes from the request side, since the reply's head is not used to find the
  // friend. If the friend is not in the map, only the counter is skipped and the drop still shows.
  const auto helped = FindRecord(ZQ_GlobalData::m_mapFriendInfoDetail, ZQ_FPHttpMsgReq::helpedUserId);
  if (helped) ++helped->iOperationTimes;
  // CheckMsg in the sending panel sends nothing while this flag is set, so clearing it lets the
  // next queued request go.
  Me().m_bSendingMessage = false;

  // One kLove joins the gains here and is not part of the reply's list: a reply with two gains
  // makes ShowDrop show three.
  gains.push_back({pets::kLove, 1});
  m_pFPFishInfoPanel->ShowDrop(help->iFishSeqId, gains);
  m_pFPFriendPanel->RefreshHelp();
  m_pFPRankingListPanel->RefreshExistFriendInfo();
  m_pFPAquariumPanel->RefreshFriendData();
}

// The reply is left unread, so the list is refreshed after a refusal too.
void ZQ_FPMainMediator::OnAquariumRankRes(RecordReader& reply) { m_pFPRankingListPanel->RefreshCharmRankInfo(); }

void ZQ_FPMainMediator::OnAquariumFriendlyLottRes(RecordReader& reply) {
  const auto draw = reply.Read<AquariumFriendlyLottResDef>();
  m_pFPFriendLottPanel->OnLottSucess(draw.iAwardId, draw.iAwardNum);
  m_pFPAquariumPanel->RefreshFriendData();
}

void ZQ_FPMainMediator::OnGetAquariumFriendRecordRes(RecordReader& reply) { m_pFPFriendVisitPanel->Display(); }

void ZQ_FPMainMediator::OnGetAquariumFriendLottNoticeRes(RecordReader& reply) {
  const auto head = Success<GetAquariumFriendLottNoticeResDef>(reply);
  if (!head) return;
  const auto notices = reply.ReadList<AquariumFriendLottNotice>(head->iNoticeNum);
  // A list that breaks off is dropped whole, and no part of it is shown.
  if (!reply.Failed()) m_pFPFriendLottPanel->OnGetBullNotice(notices);
}

void ZQ_FPMainMediator::OnAquariumShipTaskRefresh(RecordReader& reply) {
  if (!Success<AquariumShipTaskRefreshResDef>(reply)) return;
  // The panel opens first, so that the new tasks are laid out on a visible panel.
  m_pFPShipTaskPanel->ShowPanel();
  m_pFPShipTaskPanel->OnRefreshTask();
  m_pFPAquariumPanel->RefreshData();
}
