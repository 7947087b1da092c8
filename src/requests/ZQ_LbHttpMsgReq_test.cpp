#include "requests/ZQ_LbHttpMsgReq.h"

#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "net/records/lobby/ServerRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/InLobby.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

class LobbyRequests : public InLobby {
 protected:
  static bool AskForRooms() {
    return ZQ_LbHttpMsgReq::HttpSendMsg(ZQ_LbMsgType::GET_ROOM_LIST_INFO, GetRoomListInfoReqDef{});
  }
};

TEST_F(LobbyRequests, OneOfATypeIsUnderWayAndLocksTheScreenUntilItsReply) {
  server.DelayAnswers(2);
  EXPECT_TRUE(AskForRooms());
  EXPECT_FALSE(AskForRooms());
  RunSeconds(1.5);
  EXPECT_TRUE(Mediator().ScreenColliderPanel()->IfLockScreen());
  EXPECT_TRUE(ZQ_LbHttpMsgReq::GetReqMsgLongTime());
  AwaitReplies();
  EXPECT_FALSE(Mediator().ScreenColliderPanel()->IfLockScreen());
  EXPECT_TRUE(AskForRooms());
}

TEST_F(LobbyRequests, OneWithoutAReplyIsForgotten) {
  server.DelayAnswers(60);
  AskForRooms();
  RunSeconds(19);
  EXPECT_TRUE(ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::GET_ROOM_LIST_INFO));
  RunSeconds(2);
  EXPECT_FALSE(ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::GET_ROOM_LIST_INFO));
}

TEST_F(LobbyRequests, WhatALostAnswerHasBroughtIsSeenAllTheSame) {
  const int64_t gold = Player().m_iMoney.gold;
  server.DelayAnswers(1000);
  ZQ_LbHttpMsgReq::SendExchangeCodeReq("ocean2025");
  ZQ_LbHttpMsgReq::GetAwardFuLiCenterReq(1);
  RunSeconds(1);
  server.DelayAnswers(0);
  RunSeconds(21);
  EXPECT_THAT(AlertText(), testing::HasSubstr("可能已经完成"));
  EXPECT_GT(Player().m_iMoney.gold, gold);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
}

}  // namespace
