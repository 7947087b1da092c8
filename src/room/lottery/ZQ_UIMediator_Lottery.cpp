#include "data/profiles/ZQ_PropManage.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "platform/PlatformAPI.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/model/ZQ_GamePlayerNode.h"

namespace {

using Type = ZQ_GameUdpMsgType;

struct Lottery : HudHandler {
  void AwardFishCaught() {
    ui.AwardPoolPanel()->HandleExtend(true);
    PENDING(ZQ_LottPanel, "OnCatchAwardFish(), if it exists");
  }

  void CardsDealt(const LottReadyNotice& notice) {
    if (ui.IsOwnSeat(notice.cPos)) {
      PENDING(ZQ_ChooseLottPanel, "ui.ChooseLottPanel()->ShowPanel(notice.usAwardID, notice.uiAwardNum)");
    } else if (ui.PlayerAt(notice.cPos)) {
      ui.PlaneInfoPanel()->SetLottStatus(notice.cPos, true);
    }
  }

  void CardChosen(const LottChooseReq& choice) {
    if ((choice.cPosResult & 0x3F) != 0) return;
    const int seat = choice.cPosResult >> 6;
    if (ui.IsOwnSeat(seat)) {
      PENDING(ZQ_ChooseLottPanel, "ui.ChooseLottPanel()->ShowChoice(choice.cLottResult)");
      ui.AwardPoolPanel()->HandleExtend(false);
    } else {
      ui.PlaneInfoPanel()->SetLottStatus(seat, false);
      const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(seat);
      if (!player) return;
      if (choice.uiPropID == ZQ_PropManage::g_iRedGemID) {
        player->AddGem(choice.uiPropNum);
        ui.AddGemOfSeat(seat, choice.uiPropNum);
      } else if (choice.uiPropID == ZQ_PropManage::g_iVoskPoint) {
        player->AddGold(choice.uiPropNum);
        ui.AddMoneyOfSeat(seat, choice.uiPropNum);
      }
    }
    PlatformAPI::ReportGameData();
  }
};

const HudRoutes kRoutes = {
    {Type::UDP_LOTT_CARD_READY_NOTICE, &Lottery::CardsDealt},
    {Type::UDP_LOTT_CHOOSE_REQ, &Lottery::CardChosen},
};

const HudInsideRoutes kInsideRoutes = {
    {"awardFish", &Lottery::AwardFishCaught},
};

}  // namespace
