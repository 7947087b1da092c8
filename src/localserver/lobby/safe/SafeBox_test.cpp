/*
 * Checks that gold in the safe still counts as wealth. A VIP deposits all her gold, then
 * authenticates and asks for relief in a room, and neither may make up her empty purse. The second
 * password is set before the deposit that carries it.
 */
#include "localserver/lobby/safe/SafeBox.h"

#include "localserver/economy/Recharge.h"
#include "localserver/lobby/safe/SecondPassword.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

TEST_F(ServerTest, GoldInTheSafeIsNoPoverty) {
  constexpr const char* kPassword = "apple22";
  const TestServer::User ann = server.NewUser("ann");
  RechargeToVip(ann.account, 10);
  ann.account.Get<SecondPassword>().Set(kPassword);
  ann.account.gold = 325'000;
  // The deposit takes the whole purse, so a later balance above 0 can only be gold that the server
  // made up.
  const SaveYinhPropReq deposit{.iPropNum = static_cast<int>(ann.account.gold), .presentPwd = kPassword};
  server.Ask(ZQ_LbMsgType::SAVE_YINH_PROP, XConvert::ToByte(deposit), ann.account.id, ann.token);
  ASSERT_EQ(GoldInSafe(ann.account), 325'000);

  server.Ask(ZQ_LbMsgType::USER_AUTHEN, Bytes(64), ann.account.id, ann.token);
  EXPECT_EQ(ann.account.gold, 0) << "made up for a VIP's day";
  Guest guest(server, ann);
  guest.fish.Send(ZQ_GameUdpMsgType::UDP_RELIEF_REQ, ReliefReq{});
  RunFrames(2);
  EXPECT_EQ(ann.account.gold, 0) << "relief in a room";
}

}  // namespace
