/*
 * Passes two server notices on to the jackpot's panels. The pools' figures go to the top bar,
 * which decides for itself whether to take them. A winner's record is added to the record panel's
 * list, which neither opens that panel nor redraws its rows.
 */
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/MainSocketRecords.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/jackpot/ZQ_JackpotRecordPanel.h"
#include "room/jackpot/ZQ_JackpotTopPanel.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameLogicCommand.h"

using namespace room_net;

namespace {

void ShowPools(const ServerJackPotSyncNotice& pools) {
  ZQ_UIMediator::Instance()->JackpotTopPanel()->RefreshJackpot(pools.lMinorJackPotNum, pools.lMajorJackPotNum,
                                                               pools.lGrandJackPotNum);
}

void ShowWinner(const ServerJPRecordItem& record) {
  ZQ_UIMediator::Instance()->JackpotRecordPanel()->AddRecord(record);
}

const RoomRoutes<ZQ_GameLogicCommand> kRoutes = {
    {Main::SERVER_JACK_POT_SYNC_NOTICE, ShowPools},
    {Main::SERVER_JACK_POT_RECORD_NOTICE, ShowWinner},
};

}  // namespace
