/*
 * Plays the box panels in an entered lobby and checks that the client's books agree with the local
 * server's account. Some tests send a real request and wait for the award panel; others hand a
 * made-up reply to the client through ReceiveBox, or ask the server directly without any panel.
 * The treasure box is shown with amounts chosen by the test, so there only the client's gold is
 * compared.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "engine/widgets/controls/UISlider.h"
#include "lobby/boxes/ZQ_LbBaoXiangPanel.h"
#include "lobby/boxes/ZQ_LbCoinBoxPanel.h"
#include "lobby/boxes/ZQ_LbPropBox.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "localserver/economy/Grants.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/InLobby.h"

namespace {

constexpr int kCoinBox = ZQ_PropManage::m_sc_iCoinBoxID;
constexpr int kPropBox = ZQ_PropManage::m_sc_iPropBox;
constexpr int kOfCoins = OpenBoxReq::kCoinBox;
constexpr int kOfProps = OpenBoxReq::kPropBox;

class Boxes : public BeforeLobby {
 protected:
  void SetUp() override {
    // The grants come before the lobby is entered, so that the player it loads already owns the
    // boxes.
    localserver::Grant(user.account, kCoinBox, 40);
    localserver::Grant(user.account, kPropBox, 2);
    EnterLobby();
  }

  static void ReceiveBox(int kind, const std::string& json) {
    // iResult is left out, so the reply counts as a success. iLen must match the text, because the
    // handler reads that many bytes after the head.
    const OpenBoxRes head{.iReqType = kind, .iLen = static_cast<int32_t>(json.size())};
    Receive(ZQ_LbMsgType::HANDLE_OPEN_BOX, XConvert::ToByte(head, Bytes(json.begin(), json.end())));
  }
};

TEST_F(Boxes, TheSliderReachesEveryCountAlsoAfterAnotherOpening) {
  ZQ_LbCoinBoxPanel& panel = *Mediator().LbCoinBoxPanel();
  // Both numbers are at least ten, as Display would otherwise open a box at once instead of
  // offering the slider. The second opening has another number of steps, which must replace the
  // first.
  for (const int boxes : {10, 37}) {
    panel.Display(boxes);
    for (int count = 1; count <= boxes; ++count) {
      panel.SetChooseBoxNum(count);
      // If the slider reports its new value, OnSlide works the count out again from it, so a
      // rounding error would show here: 5 of 10 is 4/9 on the slider and must come back as 5.
      EXPECT_EQ(panel.m_iNowChooseBoxNum, count);
      EXPECT_EQ(TextOf("lab_openNum"), std::to_string(count));
    }
    panel.Hide();
  }
}

TEST_F(Boxes, WhatTheyHoldIsCreditedAndABadReplyShowsNothing) {
  auto& propBox = ZQ_LbPropBox::GetInstance();
  propBox.InitPropBoxCount();
  EXPECT_EQ(propBox.PropBoxCount(), 2);
  server.chance.Of("boxes").Force({0});  // ten gems and five cards
  propBox.SendOpenBox();
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_NewGetAwardPanel"); }));
  // The client adds up the award itself, so it is compared with what the server has booked.
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
  EXPECT_EQ(Player().GetPropNum(kPropBox), 1);
  EXPECT_EQ(user.account.PropCount(kPropBox), 1);

  const int64_t gold = Player().m_iMoney.gold;
  // Two ids but one amount: the id without a partner is dropped, and only the 70 gold is booked.
  ReceiveBox(kOfProps, R"({"config": {"boxId": 80001}, "propIds": [0, 1], "propNums": [70]})");
  EXPECT_EQ(Player().m_iMoney.gold, gold + 70);
  // Two texts that do not parse and one with an empty list. The chosen number is set because the
  // handler takes that many boxes off even when no award can be read.
  for (const char* json : {"", "no JSON", R"({"propNums": []})"}) {
    Mediator().LbCoinBoxPanel()->m_iNowChooseBoxNum = 1;
    ReceiveBox(kOfCoins, json);
    EXPECT_FALSE(Shows("ZQ_LbCoinBoxPanel")) << json;
  }
  ReceiveBox(kOfProps, "no JSON");
  EXPECT_EQ(Player().m_iMoney.gold, gold + 70);
  // One error for each text that does not parse: two for coin boxes, one for the prop box. The
  // empty list parses and adds none.
  EXPECT_EQ(TakeErrors().size(), 3u);
}

TEST_F(Boxes, AReplyThatComesTooLateIsNotBookedTwice) {
  auto& propBox = ZQ_LbPropBox::GetInstance();
  propBox.InitPropBoxCount();
  server.DelayAnswers(25);
  propBox.SendOpenBox();
  RunSeconds(1);
  server.DelayAnswers(0);
  RunSeconds(20);
  EXPECT_EQ(Player().GetPropNum(kPropBox), 1) << "the request is given up, and what it has done is asked for";
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_NewGetAwardPanel"); }));
  // Lets replies that are still under way arrive, so that a second booking would show in the two
  // checks below.
  AwaitReplies();
  EXPECT_EQ(Player().GetPropNum(kPropBox), 1);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
}

TEST_F(Boxes, TheServerOpensOnlyWhatIsOwned) {
  const localserver::Account before = user.account;
  // With 40 coin boxes and 2 prop boxes owned, these are: no box, a negative number, one too many,
  // each box under the other kind, two prop boxes in one request, a box that is not owned, and an
  // unknown kind.
  for (const auto& [kind, id, count] : std::vector<std::tuple<int, int, int>>{{kOfCoins, kCoinBox, 0},
                                                                              {kOfCoins, kCoinBox, -1},
                                                                              {kOfCoins, kCoinBox, 41},
                                                                              {kOfCoins, kPropBox, 1},
                                                                              {kOfProps, kCoinBox, 1},
                                                                              {kOfProps, kPropBox, 2},
                                                                              {kOfProps, kPropBox + 1, 1},
                                                                              {3, kPropBox, 1}}) {
    const OpenBoxReq request{.iReqType = kind, .iPropID = id, .iPropNum = count};
    const Bytes reply =
        server.Ask(ZQ_LbMsgType::HANDLE_OPEN_BOX, XConvert::ToByte(request), user.account.id, user.token);
    EXPECT_NE(XConvert::ToObject<OpenBoxRes>(reply).iResult, 0) << kind << " " << id << " " << count;
    // A refusal must leave the whole account as it was, so every case starts from the same state.
    EXPECT_EQ(user.account, before) << kind << " " << id << " " << count;
  }
}

TEST_F(Boxes, ATreasureBoxIsCreditedOnceHoweverItIsWatched) {
  ZQ_LbBaoXiangPanel& box = *Mediator().BaoXiangPanel();
  const int64_t gold = Player().m_iMoney.gold;
  int closed = 0;
  const MessageCallBack count{&box, [&] { ++closed; }};
  // An empty list closes the panel within the call, so the callback has run before any time
  // passes.
  box.ShowBox(1, {}, count, true);
  EXPECT_EQ(closed, 1);
  EXPECT_FALSE(Shows("ZQ_LbBaoXiangPanel"));

  box.ShowBox(1, {100, 300}, count, true);
  RunSeconds(1);
  // The clicks fall in the pause before the first amount. Repeated skipping must still credit only
  // once, and 300 rather than 400, as the last amount is the total.
  for (int i = 0; i < 3; ++i) box.OnClick(*box.btn_skip->gameObject);
  ASSERT_TRUE(RunUntil([&] { return closed == 2; }));
  EXPECT_EQ(Player().m_iMoney.gold, gold + 300);
  box.ShowBoxNotAddMoney(1, {5}, count, false);
  ASSERT_TRUE(RunUntil([&] { return closed == 3; }));
  EXPECT_EQ(Player().m_iMoney.gold, gold + 300);
}

}  // namespace
