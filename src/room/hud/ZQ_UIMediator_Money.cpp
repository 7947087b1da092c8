/*
 * Handles what changes bets, guns and gold in the room, both from the server and from inside the
 * room. Two tables pair each message type or name with a method of Bets or Money, and the method's
 * parameters say what the message must contain. The handlers share the mediator, the player's own
 * node, the table and the room's settings through their base. For the own seat they mostly open or
 * refresh panels, while for other seats they change the labels directly.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "platform/PlatformAPI.h"
#include "room/energy/ZQ_PowerExchangePanel.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_UpgradePanel.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/hud/tips/ZQ_GameTipPanel.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

namespace {

using Type = ZQ_GameUdpMsgType;

// Numbers missing from these lists depend on the caller: GunChanged supplies a general text for
// them, BetUnlocked supplies none.
const Refusals kUnlockRefusals = {{NextUnlockBetRes::kCannotUnlock, "解锁条件不足,无法解锁"},
                                  {NextUnlockBetRes::kNothingToUnlock, "已解锁,无需再解"}};
const Refusals kGunRefusals = {{UseEquipmentReq::kNoSuchGun, "找不到请求的装备"},
                               {UseEquipmentReq::kSameKindEquipped, "已经装备了同类装备"}};
constexpr const char* kBetRefusal = "倍率切换失败";

struct Bets : HudHandler {
  void OwnBetChanged() { ui.PlaneInfoPanel()->OnChangeBet(me.m_iCurBetValue, me.m_iDisplayPos); }

  void BetChanged(const ChangeBetReq& change) {
    // A bet of 0 is how the server says no, so it must never reach the label.
    if (change.cBetValue == 0) return ShowRoomTip(kBetRefusal);
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(change.cPos);
    if (player) ui.PlaneInfoPanel()->OnChangeBet(change.cBetValue, player->m_iDisplayPos);
    if (room.m_bIsMatchRoom) ui.MatchBoardPanel()->CheckIsMatchBet();
  }

  void PetBetChanged(const ChangePetBetReqDef& change) {
    if (change.Outcome() != 0) return ShowRoomTip(kBetRefusal);
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(change.Seat());
    // The reply carries no bet that is read here. The node's value is shown, so it has to be up to
    // date before this runs.
    if (player) ui.PlaneInfoPanel()->OnChangeBet(player->m_iPetBet, player->m_iDisplayPos);
  }

  void BetUnlocked(const NextUnlockBetRes& reply) {
    const bool isOwn = ui.IsOwnSeat(reply.cPos);
    // Leaves before any gems are taken. Only the player who asked is told why.
    if (reply.cResult != 0) {
      if (isOwn) Explain(kUnlockRefusals, reply.cResult);
      return;
    }
    // The price goes off at every seat, the own one included. If the price is 10 gems and the
    // award 500 gold, another seat's labels show 10 gems less and 500 gold more, while the own
    // award is handed to the panel.
    ui.ReduceGemOfSeat(reply.cPos, reply.usCurBetRedGemNum);
    if (isOwn) {
      FoldWarheads();
      ui.LockBetPanel()->BetSuccess(reply.uiCurBetAwardGold);
      ui.PlaneInfoPanel()->HidePoCan();
      ui.GameTipPanel()->OnTipOperation(ZQ_GameTipPanel::kUnlockedBet);
      ui.AwardPoolPanel()->UpdateNewerTaskProgess();
    } else {
      ui.AddMoneyOfSeat(reply.cPos, reply.uiCurBetAwardGold);
    }
    PlatformAPI::ReportGameData();
  }

  void GunChanged(const UseEquipmentReq& reply) {
    // Comes before the error check, so the operation panel is refreshed after a refusal too.
    ui.OperationPanel()->OnChangeGun();
    if (reply.cErrorType != 0) return Explain(kGunRefusals, reply.cErrorType, "切换炮台失败");
    // The gun window is told only if it already exists.
    if (ZQ_GunSystemPanel::IsInit()) ZQ_GunSystemPanel::GetInstance()->EquipGun();
  }
};

struct Money : HudHandler {
  void WentBroke(const BrokeRes& reply) {
    // During the newcomers' guide a message for any seat is treated as the player's own.
    const bool concernsPlayer = ui.IsOwnSeat(reply.cPos) || table.m_bNewerGuiding;
    // In a power room the exchange panel takes the place of everything below, and neither the
    // node's money nor the label is touched.
    if (concernsPlayer && room.IsPowerRoom()) {
      ui.PowerExchangePanel()->Display();
      return;
    }
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(reply.cPos);
    if (!player) return;
    if (!concernsPlayer && reply.cResult == 0) ui.PlaneInfoPanel()->ShowPoCan(player->m_iDisplayPos, true);
    if (player->getMoney() == reply.iMoney) return;  // the counter gets there when the last coins have landed
    // Node and label are set to the same server amount, so that later additions start from one
    // number.
    player->SetMoney(reply.iMoney);
    ui.PlayMainPanel()->ClearMoney(player->m_iDisplayPos, reply.iMoney);
  }

  void ReliefAnswered(const ReliefRes& reply) {
    if (reply.cReliefType == ReliefRes::kNotEntitled) return ShowRoomTip("当前剩余金币数量不满足领取破产礼包");
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(reply.cPos);
    if (reply.cReliefType != ReliefRes::kGranted || !player) return;
    // Sets the label back to the amount before the gift, so that the gift can then be seen
    // arriving. With 5000 now and a gift of 3000 it shows 2000 first, and the 3000 are added on
    // top. The subtraction is done in 64 bits.
    ui.PlayMainPanel()->ResetMoney(int64_t{reply.iNowMoney} - reply.uiAddMoney, player->m_iDisplayPos);
    // Other seats get the gift straight away; for the own seat OnGetJiuJi takes it over.
    if (!ui.IsOwnSeat(reply.cPos)) return ui.AddMoneyOfSeat(reply.cPos, reply.uiAddMoney);
    ui.PlaneInfoPanel()->HidePoCan();
    ui.PlaneInfoPanel()->OnGetJiuJi(reply.uiAddMoney, me.m_iDisplayPos);
  }

  void OutOfGold() { ShowRoomTip("当前金币不足，可前往个人仓库提取金币继续游戏哦"); }

  void LateGoldArrived(int seat, int64_t gold, int netId) {
    Log::Warning("MAKE_UP_FISH_GOLD:{} pos:{}", gold, seat);
    ui.AddMoneyOfSeat(seat, gold);
    if (ui.IsOwnSeat(seat)) table.ReduceNetExplosionGold(netId, gold);
  }

  void MoneyMadeUp(const Value& content) {
    // Asks for as many integers as there are entries, so a single entry of another kind rejects
    // the whole list.
    const Value::List amounts = hud_messages::Integers(content, hud_messages::Entries(content).size());
    if (!amounts.empty()) ui.HandleMakeUpMoney(Value(amounts).As<std::vector<int>>());
  }

  void BalancesChanged(int position, int addedGold, int addedGems) {
    ui.HandleSynchroUserInfo(position, addedGold, addedGems);
  }

  // The content is the seat, the ids of its presents and their counts.
  void LevelledUp(const Value& content) {
    const Value::List entries = hud_messages::Integers(content, 1);
    if (!Holds(entries, 1, Value::Kind::List) || !Holds(entries, 2, Value::Kind::List)) return;
    const int seat = entries[0].As<int>();
    const auto ids = entries[1].As<std::vector<int>>();
    const auto counts = entries[2].As<std::vector<int>>();
    if (ui.IsOwnSeat(seat)) {
      FoldWarheads();
      ui.UpgradePanel()->Display({ids.begin(), ids.end()}, {counts.begin(), counts.end()});
    } else {
      // Stops at the shorter list and skips counts of 0 or less. Presents other than gems and
      // g_iVoskPoint, which is paid as money, change nothing on another seat's labels.
      for (size_t i = 0; i < std::min(ids.size(), counts.size()); ++i) {
        if (counts[i] > 0 && ids[i] == ZQ_PropManage::g_iRedGemID) ui.AddGemOfSeat(seat, counts[i]);
        if (counts[i] > 0 && ids[i] == ZQ_PropManage::g_iVoskPoint) ui.AddMoneyOfSeat(seat, counts[i]);
      }
    }
    PlatformAPI::ReportGameData();
  }
};

// Only the gun reply is limited to the own seat by its route. The others also concern other seats,
// so their handlers compare seats themselves.
const HudRoutes kRoutes = {
    {Type::UDP_CHANGE_BET_REQ, &Bets::BetChanged},
    {Type::UDP_CHANGE_PET_BET_REQ, &Bets::PetBetChanged},
    {Type::UDP_NEXT_UNLOCK_BET_NOTICE, &Bets::BetUnlocked},
    {Type::UDP_USE_EQUIPMENT_REQ, &Bets::GunChanged, HudRoute::kOwnSeatOnly},
    {Type::UDP_BROKE_REQ, &Money::WentBroke},
    {Type::UDP_RELIEF_RES, &Money::ReliefAnswered},
};

// Handlers with numbers as parameters suit contents of a fixed form. MoneyMadeUp and LevelledUp
// take the raw value, because theirs vary in length or hold lists.
const HudInsideRoutes kInsideRoutes = {
    {ZQ_GameUdpGunCommand::CHANGE_BET_SELF, &Bets::OwnBetChanged},
    {ZQ_FishContain::MAKE_UP_FISH_GOLD, &Money::LateGoldArrived},
    {ZQ_GameUdpGunCommand::MAKE_UP_MONEY, &Money::MoneyMadeUp},
    {ZQ_GameUdpGunCommand::SYNCHRO_USER_INFO_RES, &Money::BalancesChanged},
    {ZQ_GameUdpTollGateCommand::PLAY_UPGRADE, &Money::LevelledUp},
    {ZQ_UIMediator::GO_YINH, &Money::OutOfGold},
};

}  // namespace
