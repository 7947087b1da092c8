/*
 * Plays the award-fish lottery through one guest: catches fill a counter and a gold pool, an ask
 * deals the cards, and a choice pays one of them. The single test runs these steps in order and
 * shares the guest's account throughout, so each expectation depends on the catches and requests
 * before it.
 */
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"
#include "net/records/room/LotteryRecords.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

constexpr int kWhiteShark = 28;  // an award fish of 60 points
constexpr int kTax = 6;

class LotteryTable : public ServerTest {
 protected:
  UdpShotNetReqDef Catch(uint16_t shot, uint32_t bet) {
    const Sea::Fish& shark = *ann.player.table->Get<Bosses>().SendIntoView(kWhiteShark);
    ann.player.Get<Gunner>().doomed[kWhiteShark] = Luck::Any;
    ann.Shoot(shot, bet, {shark.Name()});
    RunFrames(2);
    return ann.fish.Take<UdpShotNetReqDef>(FishMsg::UDP_SHOT_NET_REQ_MSG);
  }

  void Ask(int level) {
    ann.fish.Send(FishMsg::UDP_LOTT_REQ, LottReq{.cAwardLvl = static_cast<uint8_t>(level)});
    RunFrames(2);
  }

  void Choose() {
    // The position sent here is 2, yet the test expects card 5 to win, so the drawn number decides
    // the award and not the position.
    ann.fish.Send(FishMsg::UDP_LOTT_CHOOSE_REQ, LottChooseReq{.cPosResult = 2});
    RunFrames(2);
  }

  Guest ann{server, "ann"};
};

TEST_F(LotteryTable, ADrawTakesEnoughFishAndThePoolOfItsLevelAndIsPaidOnce) {
  Ask(0);
  EXPECT_EQ(ann.fish.Take<LottRes>(FishMsg::UDP_LOTT_RES).cNeedCatchFishNum, 3);
  Choose();
  for (uint16_t shot = 1; shot <= 3; ++shot) {
    const int64_t before = ann.account.gold;
    const UdpShotNetReqDef result = Catch(shot, 10);
    EXPECT_EQ(result.cPhoneAwardFishNumAdd, 1);
    EXPECT_EQ(result.uiPhoneAwardPoolAdd, kTax * 10u);
    // The shot costs 10 and the fish brings 60 * 10, less 6 * 10 for the pool: 600 - 60 - 10 = 530
    // gold per catch.
    EXPECT_EQ(ann.account.gold, before + (60 - kTax - 1) * 10);
  }
  Ask(1);  // of more gold than the pool has
  EXPECT_EQ(ann.fish.Take<LottRes>(FishMsg::UDP_LOTT_RES).cResult, 2);
  EXPECT_FALSE(ann.fish.TakeBytes(FishMsg::UDP_LOTT_CARD_READY_NOTICE));

  Ask(0);
  const auto dealt = ann.fish.Take<LottReadyNotice>(FishMsg::UDP_LOTT_CARD_READY_NOTICE);
  Ask(0);
  EXPECT_FALSE(ann.fish.TakeBytes(FishMsg::UDP_LOTT_CARD_READY_NOTICE));  // they lie there already
  const int64_t before = ann.account.gold;
  // Fixes the next draw, so that the gold won can be compared with a known card of the deal.
  server.chance.Of("lottery").Force({5});
  Choose();
  // The second choice finds the draw already paid and must bring neither gold nor an answer.
  Choose();
  const auto won = ann.fish.Take<LottChooseReq>(FishMsg::UDP_LOTT_CHOOSE_REQ);
  EXPECT_EQ(won.cLottResult, 5);
  EXPECT_EQ(won.uiPropNum, dealt.uiAwardNum[5]);
  EXPECT_EQ(ann.account.gold, before + dealt.uiAwardNum[5]);
  EXPECT_FALSE(ann.fish.TakeBytes(FishMsg::UDP_LOTT_CHOOSE_REQ));
}

}  // namespace
