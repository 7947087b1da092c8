/*
 * Tests the jackpot through a client's messages. In one test ann sits down with the bet 1, which
 * keeps the need small, then shoots, draws and waits for her gold, with the chance forced. The
 * other writes an older layout into the database between two runs of the server and reads the
 * pools and winners back from the second.
 */
#include "engine/core/Files.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/storage/Database.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/LotteryRecords.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

class JackpotWheel : public ServerTest {
 protected:
  // Set before she sits down, which makes the need 2000 points.
  JackpotWheel() { user.account.gunBet = 1; }

  static void Ask(Guest& ann) {
    ann.fish.Send(FishMsg::UDP_SERVER_JACKPOT_LOTT_REQ, ServerJackpotLottReq{});
    RunFrames(2);
  }
  static ServerJackpotLottRes TakeResult(Guest& ann) {
    return ann.fish.Take<ServerJackpotLottRes>(FishMsg::UDP_SERVER_JACKPOT_LOTT_REQ);
  }
  static void Fire(Guest& ann, uint16_t shots, uint32_t bet) {
    for (uint16_t shot = 1; shot <= shots; ++shot) {
      ann.Shoot(shot, bet);
      RunFrames(2);
    }
  }

  TestServer::User user = server.NewUser("ann");
};

TEST_F(JackpotWheel, ItTurnsForWhatHasBeenBetAndPaysOnceItRests) {
  Guest ann(server, user);
  const uint32_t need =
      ann.fish.Take<ServerJackpotInfoNotice>(FishMsg::UDP_SERVER_JACKPOT_INFO_NOTICE).uiPlayerLottNeed;
  Ask(ann);
  EXPECT_NE(TakeResult(ann).cResult, 0);

  const int shots = 5;
  ann.account.gold = need;
  // Five shots of 400 make exactly the 2000 and use up all her gold.
  ann.account.gunBet = need / shots;  // the price stays what it was when she sat down
  Fire(ann, shots, ann.account.gunBet);
  EXPECT_EQ(ann.account.gold, 0);
  // The first draw picks a plain prize and no pool, the second the prize at index 1.
  server.chance.Of("jackpot").Force({0, 1});
  Ask(ann);
  Ask(ann);  // the wheel turns already
  const auto result = TakeResult(ann);
  EXPECT_EQ(result.cResult, 0);
  EXPECT_EQ(result.uiServerJpNum, 0u);
  EXPECT_EQ(result.lWinMoney, result.iLottMoneyNums[1]);
  // The second request got no answer of its own.
  EXPECT_FALSE(ann.fish.TakeBytes(FishMsg::UDP_SERVER_JACKPOT_LOTT_REQ));
  EXPECT_EQ(ann.account.gold, 0);
  // Just longer than the 12.5 seconds that the wheel turns for a prize.
  RunSeconds(13);
  EXPECT_EQ(ann.account.gold, result.lWinMoney);
}

class StoredJackpot : public EngineTest {};

TEST_F(StoredJackpot, AFileOfTheSecondVersionKeepsItsPoolsAndWinners) {
  { TestServer before; }
  // The first server has created the file and is gone by now. In this layout the winners lie
  // within the pools' entry, and the version makes the next server convert it.
  Database(files::DataFolder() / "localserver.sqlite").RunScript(R"(
    PRAGMA user_version = 2;
    REPLACE INTO storage VALUES (0, 'JackpotPools', '{"fed": [5000, 0, 0], "wins": [{"name": "Eve", "gold": 7}]}'))");
  TestServer server;
  Guest ann(server, "ann");
  const auto pools = ann.fish.Take<ServerJackpotInfoNotice>(FishMsg::UDP_SERVER_JACKPOT_INFO_NOTICE).iJackPotMoneyNums;
  // 5000 thousandths are 5 gold above the seed of 300,000.
  EXPECT_EQ(pools[0], 300'005);
  ann.fish.Send(FishMsg::UDP_SERVER_JACKPOT_RECORD_REQ, ServerJackpotRecordReq{});
  RunFrames(2);
  const Bytes reply = ann.fish.TakeBytes(FishMsg::UDP_SERVER_JACKPOT_RECORD_REQ).value();
  const auto records = RecordReader(reply, sizeof(ServerJackpotRecordRes)).ReadList<ServerJPRecordItem>(1);
  EXPECT_EQ(records.at(0).szNickName, "Eve");
  EXPECT_EQ(records.at(0).lJackPotMoney, 7);
}

}  // namespace
