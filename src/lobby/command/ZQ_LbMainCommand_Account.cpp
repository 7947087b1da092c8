/*
 * Writes account data from the server into the global state and the lobby player. Some handlers
 * read one block of a longer reply; others take the whole reply for quitting a game, coming back
 * from one or binding a PC user id. A whole reply begins with a head that must report success, and
 * the blocks behind it are read from the offset where the head ended. Several handlers leave the
 * earlier values standing when their block is absent.
 */
#include "data/global/GlobalRecords.h"
#include "data/global/Ticks.h"
#include "data/global/TopFriends.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "lobby/account/binding/AccountBinding.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/vip/RechargeTotal.h"
#include "net/records/lobby/GetAwardStruct.h"
#include "net/records/lobby/SessionRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using namespace lobby_command;

namespace {

constexpr int kVipGifts = 15;

const LobbyCommandRoutes kRoutes = {
    {ZQ_LbMsgType::ON_QUIT_GAME, &ZQ_LbMainCommand::HandleOnQuitGame},
    {ZQ_LbMsgType::ON_BACK_GAME, &ZQ_LbMainCommand::HandleOnBackGame},
    {ZQ_LbMsgType::BIND_PC_USER_ID, &ZQ_LbMainCommand::HandleBindPcUserId},
};

}  // namespace

void ZQ_LbMainCommand::HandleQueryFishSkillRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  Player().m_listSkillsInfo = BlockReader(pMsg, offset).List<QueryFishSkillSingleResDef>();
}

void ZQ_LbMainCommand::HandleGetProxyInfoRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  // The two lists run in parallel, so entry i of one belongs to entry i of the other. Clearing
  // them first also drops the single proxy that TakeAccount puts there from the authentication
  // head.
  Global::g_szProxyIp.clear();
  Global::g_iProxyPort.clear();
  for (const ProxyInfo& proxy : BlockReader(pMsg, offset).List<ProxyInfo>()) {
    Global::g_szProxyIp.push_back(proxy.szProxyIp);
    Global::g_iProxyPort.push_back(proxy.iProxyPort);
  }
}

void ZQ_LbMainCommand::HandleAdditionInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  if (Global::g_iIsNeedAddictionSys <= 0) return;
  Global::g_AddictionInfo = std::make_shared<AddictionInfoDef>(BlockReader(pMsg, offset).Read<AddictionInfoDef>());
}

void ZQ_LbMainCommand::HandleCombineData(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  if (block.AtEnd()) return;
  const auto data = block.Whole<CombineDataDef>();
  if (!data) return;
  Global::complementGold = data->lComplementGold;
  // The lowest bit is the first gift: a flag of 5 marks the first and the third of the fifteen as
  // taken.
  Global::listVipGiftGet = BitsOf(data->vipAwardFlag, kVipGifts);
  Player().m_iQuibPoint(data->quibPoint);
}

void ZQ_LbMainCommand::HandleGetCurEnergyInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  if (block.AtEnd()) return;
  const auto energy = block.Whole<CheckHaveLongNext>();
  if (energy && GDUtil::LobbyPlayerNode()) Player().CurEnergy(energy->size);
}

void ZQ_LbMainCommand::HandleGetTopFriendInfoRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  const auto friends = BlockReader(pMsg, offset).List<TopFriendInfoDef>();
  // An empty list changes neither the stored friends nor the day recorded with them.
  if (friends.empty()) return;
  StoreTopFriends(friends);
  StoreForUser("TOP_FRIEND_INFO_DAY_", ticks::Today());
}

void ZQ_LbMainCommand::HandleOnQuitGame(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  if (const auto head = SuccessOf<OnQuitGameResMsg>(pMsg, offset)) {
    Player().m_iPigGold = head->iPigGold;
    Player().m_iIsCanOpenPig = head->iIsCanOpenPig;
    Player().m_iMoney = Gold(head->lMoney);
    using C = ZQ_LbMainCommand;
    // Each handler starts where the one before it left the offset, so this order has to be that of
    // the reply. Several of these names also have an overload for a whole reply; the Block type
    // picks the one with the offset.
    ReadBlocks(*this, pMsg, offset,
               {&C::HandleQuitExtraParams, &C::HandleGetEquipmentRes, &C::HandleGetPropInfoRes,
                &C::HandleReceiveGiftRes, &C::HandleMailRecordRes, &C::HandleGetUserYinhInfo});
  }
  // This is sent after a failed reply too, as it needs only the amount that the authentication
  // stored.
  if (Global::needChangeAfterQuit) ZQ_LbHttpMsgReq::PostExamineVersionInfo(Global::dayStartMoney);
}

void ZQ_LbMainCommand::HandleOnBackGame(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto head = SuccessOf<OnBackGameInfo>(pMsg, offset);
  if (!head) return;
  lobby::TakeRechargeTotal(head->iTotalInfullNum);
  // An amount of zero or less leaves the player's gold as it is.
  if (head->lMoney > 0) Player().m_iMoney = Gold(head->lMoney);
  Global::g_iInfullCount = head->iInfullCount;
  Global::g_iInfullBgId = head->iInfullBgId;
  RestrictRechargeRows(
      {head->iBuy15WGoldNum, head->iBuy49WGoldNum, head->iBuy99WGoldNum, head->iBuy164WGoldNum, head->iBuy324WGoldNum});
  ReadBlocks(*this, pMsg, offset, {&ZQ_LbMainCommand::HandleGetEquipmentRes, &ZQ_LbMainCommand::HandleGetPropInfoRes});
  // If the record can't be read, the earlier days stay; a negative count is stored as 0.
  if (const auto days = BlockReader(pMsg, offset).Whole<CheckHaveNext>()) {
    Player().m_iMonthCardRemainDays = std::max(days->size, 0);
  }
}

void ZQ_LbMainCommand::HandleBindPcUserId(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto binding = SuccessOf<BindPcUserIdResDef>(pMsg, offset);
  if (!binding) return;
  ZQ_LbPlayerNode& player = Player();
  Global::bindUserId = binding->bindUserId;
  lobby::TakeRechargeTotal(player.m_iTotalInfullNum + binding->addVipPt);
  const std::vector<int>& bets = ZQ_GlobalInfoProfiles::m_listAllBets;
  // With ten bets, indices 1 to 9 are taken; 0 and anything outside the table keep the current
  // bet.
  if (binding->bet > 0 && binding->bet < std::ssize(bets)) player.m_iGunBetValue = bets[binding->bet];

  GetAwardStruct awards{.type = GetAwardStruct::kGift};
  // The number of awards comes from the head. Each award is granted here as well as collected for
  // the dialog.
  for (const auto& [id, count] : BlockReader(pMsg, offset).ReadList<MonsterGameAwardInfo>(binding->awardSize)) {
    awards.awardId.push_back(id);
    awards.awardNum.push_back(count);
    player.Grant(id, count);
  }
  lobby::ShowBindingReward(awards);
}
