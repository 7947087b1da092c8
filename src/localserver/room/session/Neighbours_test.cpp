/*
 * Checks that gold gained by a request outside the table reaches the other player there, and not
 * the one who took it.
 */
#include "engine/reflect/Json.h"
#include "localserver/economy/Grants.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/room/LogicRecords.h"
#include "net/records/room/PropRecords.h"
#include "testing/Guest.h"

namespace {

TEST_F(ServerTest, AGiftThatAPlayerTakesAtATableIsToldToTheOthers) {
  Guest ann(server, "ann");
  Guest bob(server, "bob");
  const int64_t before = ann.account.gold;
  server.Ask(ZQ_LbMsgType::GET_WELFARE_CENTER,
             XConvert::ToByte(WelfareCenterReqDef{.iWelfareType = WelfareCenterReqDef::kWarmHeartGift}), ann.account.id,
             ann.user.token);
  // The gift is measured from the balance, so the test doesn't depend on how much is given.
  const int64_t gift = ann.account.gold - before;
  EXPECT_GT(gift, 0);

  const auto told = bob.fish.Take<SyncRedisRes>(SyncRedisRes().cMsgType);
  EXPECT_EQ(told.cPos, ann.player.seat);
  const auto money = ParseJson<RedisProp>(told.cStringResponse);
  ASSERT_EQ(money.asset.size(), 1u);
  EXPECT_EQ(money.asset[0].id, localserver::kGold);
  EXPECT_EQ(money.asset[0].num, gift);
  // The notice skips the player whose money changed, so none may wait on Ann's own fish link.
  EXPECT_FALSE(ann.fish.TakeBytes(SyncRedisRes().cMsgType));
}

}  // namespace
