/*
 * Tests the noble gift panel and its command from inside a room. Adding the panel's seven-day
 * dispatch must keep the room's own dispatcher, and a refused week package must show the server's
 * text and lead to the login scene only for certain codes.
 */
#include "engine/scene/Scene.h"
#include "lobby/noble/AristocraticGiftMainCommand.h"
#include "net/DispatcherUtil.h"
#include "net/SocketStatusInfo.h"
#include "net/XConvert.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/InRoom.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"

namespace {

TEST_F(InRoom, TheNobleGiftsOwnChannelLeavesTheRoomsSocketAlone) {
  const auto socket = DispatcherUtil::GetDispatcher(Params().m_strKey);
  ZQ_AristocraticGiftPanel& gifts = *ZQ_AristocraticGiftPanel::GetInstance();
  gifts.AddSevenDayMsgDispatch();
  EXPECT_EQ(DispatcherUtil::GetDispatcher(Params().m_strKey), socket);
  gifts.Display(0, 0, {}, false);
  RunSeconds(1);
  // SelectTab takes the week card's daily gold while the newcomer page is inactive.
  EXPECT_EQ(gifts.dayRewardCoinNum(), 15'000) << "the newcomer's card is not offered, so no reply has come";

  AristocraticGiftMainCommand command;
  // Code 97 comes last because it ends in the login scene.
  for (const auto& [code, ends] : {std::pair(1, false), {97, true}}) {
    const BaseErrorInfo refusal{XConvert::ToByte(lobby::CommonRes{.iCode = code, .szMsgText = "稍后再试"}),
                                static_cast<int>(ZQ_LbMsgType::HANDLE_INFULL_WEEK_PACKAGE)};
    command.HandleInsideMsg(BaseErrorInfo::BASE_ERROR_INFO, refusal);
    EXPECT_EQ(AlertText(), "稍后再试");
    AnswerAlert();
    EXPECT_EQ(Scene::ActiveName() == "ZQ_Login", ends) << code;
  }
}

}  // namespace
