/*
 * Takes in the server's replies about purchases and carries them into the player's model and the
 * lobby's panels. A purchase for money shows as a risen point balance and goes to the waiting
 * window; one for points shows as a fallen balance and goes through TakePurchase, which updates
 * the model and notes the differences, and then Present, which picks the window by the kind of
 * goods. Both compare the reply with the model, so differences must be worked out before the model
 * is overwritten. When a check of a points purchase goes unanswered in the lobby, the player is
 * offered another try.
 */
#include "data/profiles/ZQ_OperationProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/account/ZQ_LbInformationPanel.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/payments/ZQ_LbInfullPanel.h"
#include "lobby/scene/Lobby.h"
#include "lobby/vip/RechargeTotal.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/ShopRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;
using namespace payments;

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::CHECK_INFULL, &ZQ_LbMainCommand::HandleCheckInfull},
    {Type::CHECK_QUIB_POINT_INFULL, &ZQ_LbMainCommand::HandleQuibPointCheckInfull},
    {Type::RECEIVE_FIRST_CRGE, &ZQ_LbMainCommand::HandleReceiveFirstCrge},
};

// Gives how many more there are now. A list that is empty or cut replaces nothing.
int ReplaceWeapons(RecordReader& reader, int count) {
  const auto weapons = reader.ReadList<EquipmentInfoDef>(count);
  if (weapons.empty() || reader.Failed()) return 0;
  // Counted before the old weapons go. With 3 owned and 5 in the reply the result is 2; with 2 in
  // the reply the -1 is raised to 0, though the list is still replaced.
  const int gained = std::ssize(weapons) - std::ssize(Player().m_dicEquipment);
  lobby_command::ForgetWeapons();
  lobby_command::AddWeapons(weapons);
  return std::max(gained, 0);
}

// The balance comes last, behind a list of pairs and one more number. A reply that ends before it reads as 0.
int ReadTrailer(RecordReader& reader) {
  // Each pair takes 8 bytes, so a count of 3 skips 24. A negative count is taken as 0, and the
  // product is worked out in 64 bits.
  reader.Skip(std::max<int64_t>(reader.Read<CheckHaveNext>().size, 0) * 2 * sizeof(int32_t));
  reader.Read<CheckHaveNext>();
  return reader.Failed() ? 0 : reader.Read<CheckHaveNext>().size;
}

// What a purchase for points has changed. The totals of recharge are in yuan.
struct Gains {
  int totalBefore = 0;
  int totalAfter = 0;
  int64_t gold = 0;
  int gems = 0;
  int weapons = 0;
};

void TakeGold(int64_t balance, int64_t gained) {
  Player().m_iMoney = Gold(balance);
  // Raised by the same amount as the balance, so that the difference between the two stays as it
  // was before the purchase.
  Global::dayStartMoney += gained;
  if (Global::needChangeAfterQuit) ZQ_LbHttpMsgReq::PostExamineVersionInfo(Global::dayStartMoney);
}

Gains TakePurchase(const CheckQuibPointInfullResDef& reply, RecordReader& weapons) {
  // The differences are taken against the old model, so this comes before any write to it. With
  // 500 gold and a reply of 800 the gain is 300; a reply of 400 gives -100, and the check below
  // leaves the model at 500.
  ZQ_LbPlayerNode& player = Player();
  Gains gains{.totalBefore = player.m_iTotalInfullNum / kHundredths,
              .totalAfter = reply.iTotalInfullNum / kHundredths,
              .gold = reply.iMoneyNum - player.m_iMoney.gold,
              .gems = reply.iRedGemNum - player.m_iIntegral()};
  ++Global::g_iInfullCount;
  TakeRechargeTotal(reply.iTotalInfullNum);
  const int spent = player.m_iQuibPoint() - reply.iQuibPointNum;
  player.m_iQuibPoint(reply.iQuibPointNum);
  Lobby().PlayMainPanel()->ReductionQuibPoint(spent);
  if (gains.gold > 0) TakeGold(reply.iMoneyNum, gains.gold);
  if (gains.gems > 0) player.m_iIntegral(reply.iRedGemNum);
  gains.weapons = ReplaceWeapons(weapons, reply.iEquipmentNum);
  return gains;
}

// The first-charge pack and the scripts' own goods are shown by their panels, which listen to `QuibPointCallBack`.
void Present(const Gains& gains, bool isGift, bool isFirstCharge) {
  ZQ_QuibPointManager& manager = ZQ_QuibPointManager::GetInstance();
  if (ZQ_LbLuaMainMediator::GetInstance()->CheckIsLuaInfull(manager.lastItemId)) return;
  if (isGift) {
    manager.OnBuyGiftSuccess(gains.totalBefore, gains.totalAfter, gains.gold);
  } else if (IsNobleGift(manager.lastItemId)) {
    manager.OnBuyAristocratGiftSuccess(gains.totalBefore, gains.totalAfter, gains.gold, gains.gems);
  } else if (!isFirstCharge) {
    manager.OnCheckInfullSuccess(gains.gold, gains.gems, gains.weapons, gains.totalBefore, gains.totalAfter);
  }
}

void RecognisePurchase(const CheckQuibPointInfullResDef& reply, RecordReader& weapons) {
  ZQ_QuibPointManager& manager = ZQ_QuibPointManager::GetInstance();
  // Both answers are taken before TakePurchase changes the player's totals.
  const int giftLevel = manager.GetPrivilegeGiftVipLevel(0);
  const bool isFirstCharge = manager.CheckFirstPayId(0);
  if (giftLevel > 0) ZQ_VipPanel::GetInstance()->OnBuyPrivillegeGift(giftLevel);
  const Gains gains = TakePurchase(reply, weapons);
  Present(gains, giftLevel > 0, isFirstCharge);
  // Runs for every purchase that gets here, also for those Present leaves to their own panels.
  manager.QuibPointCallBack(manager.lastItemId, gains.totalBefore, gains.totalAfter, gains.gold);
  Lobby().LeftMenuPanel()->OnInfullSuccess();
  if (Lobby().m_plbInformationPanel) Lobby().m_plbInformationPanel->UpdateMonthTime();
  ZQ_QuibPointPanel::GetInstance()->RefreshItemId();
  Global::UpdateInfullSign();
  // The reply brought gold, gems, points and weapons, but the props still have to be asked for.
  if (Global::IsInLobby()) ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kProps);
}

// The purchase is confirmed, and only its goods are still unknown here.
void AskForGoodsAgain(int type) {
  if (type != Type::CHECK_QUIB_POINT_INFULL || !Global::IsInLobby()) return;
  ShowAlert("购买已经成功，但物品还没有到账。\n请重新获取，或稍后重新登录查看。",
            {.caption = "重新获取",
             .confirmed = {&ZQ_QuibPointManager::GetInstance(), &ZQ_QuibPointManager::SendCheckInfullReq},
             .closable = true,
             .seconds = 0});
}
// The variable exists for its initialiser, which adds the listener during static initialisation;
// the comma makes the value true.
const bool kAsksForGoodsAgain = (ZQ_LbHttpMsgReq::OnUnanswered.Add(AskForGoodsAgain), true);

}  // namespace

void ZQ_LbMainCommand::HandleCheckInfull(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto reply = SuccessOf<CheckInfullResDef>(pMsg, offset);
  if (!reply) {
    Lobby().InfullPanel()->m_delOnQuibPointInfullSuccess = nullptr;
    return;
  }
  RecordReader reader(pMsg, offset);
  ReplaceWeapons(reader, reply->iEquipmentNum);
  const int balance = ReadTrailer(reader);
  // A reply cut short has a balance of 0 and stops here, as does one that repeats a balance
  // already taken. The buyer's callback is kept for a later reply.
  if (balance <= Player().m_iQuibPoint()) return;
  const int gained = balance - Player().m_iQuibPoint();
  Player().m_iQuibPoint(balance);
  Lobby().PlayMainPanel()->AddQuibPoint(gained);
  Lobby().InfullPanel()->OnInfullSuccess(Player().m_iTotalInfullNum / kHundredths, reply->iTotalInfullNum / kHundredths,
                                         0, 0, 0);
  Lobby().LeftMenuPanel()->OnInfullSuccess();
  Log::Info("ReportEventToConvellSdk......3");
  ReportPointsBought();
}

// Only a balance that has fallen tells of a purchase, so a reply that comes twice counts once.
void ZQ_LbMainCommand::HandleQuibPointCheckInfull(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  Guarded("HandleQuibPointCheckInfull", [&] {
    int offset = 0;
    const auto reply = SuccessOf<CheckQuibPointInfullResDef>(pMsg, offset);
    if (!reply) return;
    RecordReader weapons(pMsg, offset);
    // With 1000 points and a reply of 400 the purchase is taken and the model falls to 400; the
    // same reply again finds 400 against 400 and passes by.
    if (reply->iQuibPointNum < Player().m_iQuibPoint()) RecognisePurchase(*reply, weapons);
    Log::Info("HandleQuibPointCheckInfull -> Complete");
  });
}

void ZQ_LbMainCommand::HandleReceiveFirstCrge(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (!SuccessOf<ReceiveFisrtCrgeResDef>(pMsg)) return;
  // The reply only confirms; what is granted comes from the client's own table.
  for (const auto& row : ZQ_OperationProfiles::m_lisFirstCrgeAttri) Player().Grant(row->iPropID, row->iPropNum);
}
