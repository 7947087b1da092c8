/*
 * Carries the lottery's messages to the room's panels and to the players' balances. A deal opens
 * the card panel for the own seat and marks the other seats as drawing; the later choice pays the
 * prize and ends that state. A caught award fish comes by the inside route and refreshes the
 * lottery panel if there is one.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "platform/PlatformAPI.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/lottery/ZQ_ChooseLottPanel.h"
#include "room/lottery/ZQ_LottPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

namespace {

using Type = ZQ_GameUdpMsgType;

struct Lottery : HudHandler {
  void AwardFishCaught() {
    ui.AwardPoolPanel()->HandleExtend(true);
    if (const Ref<ZQ_LottPanel> panel = ui.Existing<ZQ_LottPanel>()) panel->OnCatchAwardFish();
  }

  void CardsDealt(const LottReadyNotice& notice) {
    if (ui.IsOwnSeat(notice.cPos)) {
      ui.ChooseLottPanel()->ShowPanel(notice.usAwardID, notice.uiAwardNum);
    } else if (ui.PlayerAt(notice.cPos)) {
      ui.PlaneInfoPanel()->SetLottStatus(notice.cPos, true);
    }
  }

  void CardChosen(const LottChooseReq& choice) {
    if (choice.Outcome() != 0) return;
    const int seat = choice.Seat();
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(seat);
    if (!player) return;
    // At most one of the two amounts is above zero: 500 gold gives gold 500 and gems 0. A prize of
    // another kind leaves both at 0, so the balances stay as they are.
    const int gold = choice.uiPropID == ZQ_PropManage::g_iVoskPoint ? choice.uiPropNum : 0;
    const int gems = choice.uiPropID == ZQ_PropManage::g_iRedGemID ? choice.uiPropNum : 0;
    player->AddRealGold(gold);
    player->AddGem(gems);
    // The balance above is changed for either kind of seat, but the counters of other seats have
    // to be moved here.
    if (ui.IsOwnSeat(seat)) {
      ui.ChooseLottPanel()->ShowChoice(choice.cLottResult);  // its pop-up pays the counters
      ui.AwardPoolPanel()->HandleExtend(false);
    } else {
      ui.PlaneInfoPanel()->SetLottStatus(seat, false);
      ui.AddMoneyOfSeat(seat, gold);
      ui.AddGemOfSeat(seat, gems);
    }
    PlatformAPI::ReportGameData();
  }
};

const HudRoutes kRoutes = {
    {Type::UDP_LOTT_CARD_READY_NOTICE, &Lottery::CardsDealt},
    {Type::UDP_LOTT_CHOOSE_REQ, &Lottery::CardChosen},
};

const HudHooks kHooks({.holdsShows = IsUp<ZQ_ChooseLottPanel>});

const HudInsideRoutes kInsideRoutes = {
    {ZQ_GameUdpGunCommand::AWARD_FISH, &Lottery::AwardFishCaught},
};

}  // namespace
