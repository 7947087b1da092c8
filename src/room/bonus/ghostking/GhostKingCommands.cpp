/*
 * Takes the server's two messages about further rounds by the route table at the end and hands
 * them to the panel, if there is one: an offer is queued there, an answer is stored and then
 * played or settled.
 */
#include "net/records/room/BonusGameRecords.h"
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

using namespace room_net;

namespace {

struct GhostKing : RoomModels {
  void Offered(const FishExtraPlayNotice& notice) {
    if (notice.ucPlayType != FishExtraPlayNotice::kGhostKing) return;
    if (const auto game = ZQ_UIMediator::Instance()->GhostKingPanel()) game->AddExtraPlayNotice(notice);
  }

  void RoundPlayed(const FishExtraPlayRes& reply) {
    if (!IsOwnSeat(reply.cPos)) return;
    if (reply.cResult != 0) return ShowRoomTip("押注失败");
    const auto game = ZQ_UIMediator::Instance()->GhostKingPanel();
    if (!game) return;
    // ContinueGame reads the reply that this call stores, so the order matters.
    game->SetExtraPlayBetRoundInfo(reply);
    game->ContinueGame();
  }
};

const UnionRoutes kRoutes = {
    {Main::UDP_ZQ_FISH_EXTRA_PLAY_NOTICE, &GhostKing::Offered},
    {Main::UDP_ZQ_FISH_EXTRA_PLAY_RES, &GhostKing::RoundPlayed},
};

}  // namespace
