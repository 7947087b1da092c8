/*
 * Connects the shop and the server's account replies to the room's payment panel. AccountAnswered
 * unpacks a reply, checks it and hands an own gain to InfullPanel, while another seat's gain goes
 * to that player's node. WireShopHooks points the static hooks of the shared panels at this room,
 * so that choosing an item there leads to InfullPanel or the points panel. OnSuperLuckyInGame
 * brings a lucky item to the same order path unless it is a prop.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/seat/SeatGains.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/net/ZQ_GameLogicCommand.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "trade/matches/ZQ_ArenaPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "trade/shop/ZQ_FirstChargePanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

struct Payments : HudHandler {
  void AccountAnswered(const Value& content) {
    enum Entry { kAddedGold, kAddedGems, kNewVipType, kSeat, kActivity, kAddedGuns, kPointsFell, kPointsUnchanged };
    const Value::List entries = hud_messages::Integers(content, kSeat + 1);
    // Index 7 is the highest that is read, so a list that holds it has the entries before it too.
    if (!Holds(entries, kPointsUnchanged, Value::Kind::Bool)) return;
    const int seat = entries[kSeat].As<int>();
    if (!ZQ_GameTableItem::IsRoomSeat(seat)) return;
    const auto gold = entries[kAddedGold].As<int64_t>();
    const int gems = entries[kAddedGems].As<int>();
    const int guns = entries[kAddedGuns].As<int>();
    const bool vipRose = entries[kNewVipType].As<int>() > 0;
    if (!ui.IsOwnSeat(seat)) {
      CreditOtherSeat(seat, gold, gems);
    } else if (entries[kPointsUnchanged].As<bool>()) {
      // Unchanged points mean a reward, whose gains wait for the prop sync; otherwise it is a
      // purchase, and kPointsFell says whether points paid for it.
      ui.InfullPanel()->OnRewardSuccessCallBack(gold, gems, vipRose, guns);
    } else {
      ui.InfullPanel()->OnInfullSuccess(gold, gems, vipRose, guns, entries[kPointsFell].As<bool>());
    }
  }

  // Its model too, or the next account would show the same gain again.
  void CreditOtherSeat(int seat, int64_t gold, int gems) {
    const Ref<ZQ_GamePlayerNode> player = table.PlayerAt(seat);
    // An empty seat has no model to credit.
    if (!player) return;
    GainGold(*player, gold);
    GainGems(*player, gems);
  }
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_GameLogicCommand::GET_ACCOUNT_RES, &Payments::AccountAnswered},
};

}  // namespace

// The panels that the room shares with the lobby. A hook looks `InfullPanel` up when it is called.
void ZQ_UIMediator::WireShopHooks() {
  const Ref<ZQ_GamePlayerNode> me = GDUtil::GamePlayerNode();
  ZQ_AristocraticGiftPanel::iMonthCardRemainDays = ZQ_GlobalData::g_iMonthCardRemainDays;
  ZQ_AristocraticGiftPanel::iInfullNum = me->m_iInfullCount;
  ZQ_AristocraticGiftPanel::InfullFun = [](int itemId, Action confirm, Action cancel) {
    ZQ_QuibPointPanel::GetInstance()->DisplayWithCallBack(itemId, confirm, cancel);
  };
  ZQ_FirstChargePanel::QuibPointFunc = &ZQ_QuibPointPanel::DisplaySelf;
  ZQ_VipPanel::OnBuyPrivilegeFunc = &ZQ_QuibPointPanel::DisplaySelf;
  ZQ_VipPanel::OnInfullFunc = {this, [this] { InfullPanel()->VipInfull(); }};
  ZQ_ShopPanel::InfullFun = {this, [this](int itemId) { InfullPanel()->OnInfull(itemId); }};
  ZQ_ShopPanel::HaveGunFun = {me, &ZQ_GamePlayerNode::HaveEquipment};
  // The hooks are static and keep their values between uses; they are emptied so that none set
  // elsewhere for the same panel is called from the room.
  ZQ_ShopPanel::BuyFun = nullptr;
  ZQ_ShopPanel::MoneyRenewGunFun = nullptr;
  ZQ_ShopPanel::CloseFun = nullptr;
  ZQ_ArenaPanel::m_bInGame = true;
  ZQ_ArenaPanel::JumpMatchFunc = {this, &ZQ_UIMediator::OnJumpMatch};
  ZQ_ArenaPanel::JumpFreeMatchFunc = {this, &ZQ_UIMediator::OnJumpFreeMatch};
}

void ZQ_UIMediator::OnSuperLuckyInGame(int itemId) {
  REPLACEABLE(this, itemId);
  const auto item = ZQ_InfullProfiles::getLuckyItemAttribute(itemId);
  if (!item) return;
  // itemId is the shop's and iGoodId the good it brings; the test needs the good, while OnInfull
  // takes the shop's id.
  if (catalogue::IsProp(item->iGoodId)) {
    ZQ_AlertPanel::GetInstance()->DisplayExitGame("游戏内不能购买道具哦，请退出到大厅购买！", "", false);
  } else {
    InfullPanel()->OnInfull(itemId);
  }
}
