/*
 * Plays the award pop-up in the lobby and in a room, with replies and award lists made up by the
 * tests. A test calls `Display` or hands in a reply, reads the list with `AwaitList` and closes it
 * with `Confirm`. `user.account` is the server's side of the balances, `Player()` and `Me()` are
 * the client's. As the panel credits nothing but a prop picked up in a room, tests that compare
 * both sides in a room first grant the award by hand.
 */
#include "trade/awards/ZQ_GetAwardPanel.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/WebRequest.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "localserver/economy/Grants.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/WaitCover.h"
#include "testing/InRoom.h"
#include "testing/TestWebServer.h"
#include "ui/dialogs/UINewGetAwardPanel.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

constexpr const char* kPanel = "ZQ_NewGetAwardPanel";

class AwardPopUp : public BeforeRoom {
 protected:
  // Looked up anew at each call, since the lobby and the room each have their own panel.
  static ZQ_GetAwardPanel& Panel() { return *ZQ_GetAwardPanel::OfScene(); }

  // Waits until it has opened, and gives what it lists as "picture count".
  static std::vector<std::string> AwaitList() {
    // A panel that stays away gives a list that reads "nothing" in the failure message.
    if (!RunUntil([] { return Shows(kPanel); }, 15)) return {"nothing"};
    RunSeconds(0.6);
    std::vector<std::string> list;
    for (const Ref<GameObject>& item : Panel().m_currentAwardObjs) {
      list.push_back(item->Find<UISprite>("award_spr/award_spr")->SpriteName() + " " +
                     item->Find<UILabel>("award_num_lab")->Text());
    }
    return list;
  }

  // A nervous player presses twice.
  static void Confirm() {
    Press("ZQ_NewGetAwardPanel/confirm_btn");
    PressOver("ZQ_NewGetAwardPanel/confirm_btn");
    // Longer than the half second between the press and `HidePanel`.
    RunSeconds(0.6);
  }
};

TEST_F(AwardPopUp, AReplysAwardIsCreditedOnceAndReachesTheHomeCounters) {
  EnterLobby();
  const char* elixir = R"({"addIds": [0, 1, 310, 602], "addNums": [250000, 20, 4, 1]})";
  BeforeLobby::Receive(ZQ_LbMsgType::HANDLE_NEW_ARTIFACT, XConvert::ToByte(HandleNewArtifactRes{0, 6, elixir}));
  EXPECT_THAT(AwaitList(), ElementsAre("prop_0 25万", "prop_1 20", "prop_310 4", "prop_602_2 1"));
  EXPECT_FALSE(Shows("showText"));
  SavePicture("award_lobby");
  Confirm();
  EXPECT_FALSE(Shows(kPanel));
  // The reply is made up here, so the account still holds the balance from before. Crediting the
  // award twice would leave the player 250000 above what is expected.
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold + 250000);
  EXPECT_EQ(Player().GetPropNum(310), user.account.PropCount(310) + 4);
  RunSeconds(5);
  EXPECT_EQ(TextOf("gem_num_lab"), std::to_string(user.account.gems + 20));
}

TEST_F(AwardPopUp, AwardsThatComeTogetherTakeTurnsEachWithItsCallback) {
  EnterLobby();
  // Each callback adds its own mark, so the string shows the order of closing and that none ran
  // twice: "a", "noble ", "b" and "c" give "anoble bc".
  std::string closed;
  Panel().Display({.awardId = {309}, .awardNum = {1}}, [&] { closed += "a"; });
  EXPECT_THAT(AwaitList(), ElementsAre("prop_309 1"));
  const std::vector<int> many{0, 1, 309, 310, 318, 319, 350, 351, 368, 604, 608, 616, 1301};
  Panel().Display(
      {.awardId = many, .awardNum = std::vector(many.size(), 3)}, [&] { closed += "b"; }, "感谢您的支持");
  // The percentage comes from this global, not from the award, and goes into the notice alone: the
  // list still says 9, as handed over.
  ZQ_GlobalData::XiangLuAddPercent = 15;
  Panel().Display({.addPercentSkillType = 1, .awardId = {0}, .awardNum = {9}}, [&] { closed += "c"; });
  UINewGetAwardPanel::GetInstance().MultiAddPercentDisplay(
      {1}, {2}, [&] { closed += "noble "; }, {1, 2}, {0, 0}, 0, 0, 2, true);
  RunSeconds(1);

  Confirm();
  EXPECT_THAT(AwaitList(), ElementsAre("prop_1 2"));  // it asks for no ticket, and so overtakes
  Confirm();
  EXPECT_EQ(AwaitList().back(), "prop_1301 3天");
  EXPECT_EQ(TextOf("lab_showText"), "感谢您的支持");
  SavePicture("award_many");
  Confirm();
  EXPECT_THAT(AwaitList(), ElementsAre("prop_0 9"));
  EXPECT_THAT(TextOf("lab_showText"), HasSubstr("金币奖励已增加[-][FF9600]15%"));
  Confirm();
  EXPECT_EQ(closed, "anoble bc");
  EXPECT_FALSE(Shows(kPanel));

  ZQ_GlobalData::YuZhuoAddPercent = 20;
  UINewGetAwardPanel::GetInstance().ZfAwardDisplay(9, {}, 9, 9);
  EXPECT_THAT(TextOf("lab_showText"), HasSubstr("20%")) << "the sign-in's gold";
}

TEST_F(AwardPopUp, IsShownWhateverTheAnswerAboutItsTicket) {
  EnterLobby();
  TestWebServer web;
  // The server answers with the first part of the path, so each case writes its wanted answer into
  // the address. "%7C" is an encoded "|": the first case is answered with "ok_310|3", which adds
  // three of prop 310 as a second award. A missing count, a third part or letters instead of
  // numbers add nothing and raise no alert.
  web.Get("/(.*)/getExtraActivityTicket.do", [](const httplib::Request& request, httplib::Response& response) {
    response.status = request.matches[1] == "down" ? 500 : 200;
    response.body = request.matches[1];
  });
  web.Start();
  const struct {
    const char* answer;
    size_t awards;
    const char* alert;
  } cases[] = {{"ok_310%7C3", 2, ""}, {"ok_310", 1, ""},  {"ok_1%7C2%7C3", 1, ""}, {"ok_a%7Cb", 1, ""},
               {"nonsense", 1, ""},   {"down", 1, "500"}, {"error_abc", 1, "_abc"}};
  for (const auto& [answer, awards, alert] : cases) {
    SCOPED_TRACE(answer);
    CenterServerManage::m_urlInfullUrl = web.Url(fmt::format("/{}/appPay.do?", answer));
    // Shared with the panel, so that the extra ticket can be read from the caller's own list
    // afterwards.
    const auto award = std::make_shared<GetAwardStruct>(GetAwardStruct{.awardId = {309}, .awardNum = {1}});
    bool closed = false;
    Panel().Display(
        award, [&] { closed = true; }, "", -1, -1, true, true);
    ASSERT_TRUE(RunUntil([] { return Shows(kPanel) || !AlertText().empty(); }));
    EXPECT_THAT(AlertText(), HasSubstr(alert));
    // With an alert, the award stays back until the alert is gone. It must still appear then,
    // without the ticket.
    EXPECT_EQ(Shows(kPanel), !*alert);
    if (answer == std::string("down")) AnswerAlert();  // the other alert runs out
    EXPECT_EQ(AwaitList().size(), awards);
    EXPECT_EQ(award->awardNum.back(), awards == 2 ? 3 : 1);
    Confirm();
    EXPECT_TRUE(closed);
  }
  // The player's token must not turn up in the log, whatever the answer was.
  EXPECT_FALSE(Logged(user.token));
}

TEST_F(AwardPopUp, CoversTheLobbyWhileItWaitsForItsTicketAndNeverARoom) {
  constexpr const char* kPatience = "ZQ_SimpleTipsPanel";
  const auto beginToWait = [] {
    // The latency is raised for this one request and put back at once, so later requests aren't
    // held up. That works because the request goes out within `Display`.
    WebRequest::SetLatency(1000);
    Panel().Display({.awardId = {309}, .awardNum = {1}});
    WebRequest::SetLatency(0);
    RunSeconds(1);
  };
  EnterLobby();
  beginToWait();
  EXPECT_TRUE(Shows(kPatience));
  EXPECT_FALSE(CanPress("letter_btn"));
  // The request ends in an alert, and the cover has to be gone by then, or it would outlast the
  // wait.
  ASSERT_TRUE(RunUntil([] { return !AlertText().empty(); }));
  EXPECT_FALSE(Shows(kPatience));
  AnswerAlert();
  AwaitList();
  Confirm();
  EXPECT_TRUE(CanPress("letter_btn"));

  // This wait is still open when the room is entered, and its cover must not come along.
  beginToWait();
  EnterRoom();
  EXPECT_FALSE(WaitCover::IsUp());
  beginToWait();
  EXPECT_FALSE(Shows(kPatience));
}

TEST_F(AwardPopUp, InARoomTheAwardsFlyToTheSeatOnce) {
  EnterLobby();
  Panel().Display({.awardId = {309}, .awardNum = {1}});
  AwaitList();  // and is left behind unconfirmed
  EnterRoom();
  const GetAwardStruct award{.awardId = {0, 1, 310}, .awardNum = {5000, 8, 4}};
  for (size_t i = 0; i < award.awardId.size(); ++i)
    localserver::Grant(user.account, award.awardId[i], award.awardNum[i]);
  // Gold and gems are added to the seat by hand, as the panel won't do it. The four of prop 310
  // are granted to the account alone, because picking up the drop adds them to the seat. Added
  // here as well, they would put the seat four ahead.
  Me().AddMoney(5000);
  Me().AddGem(8);
  Panel().Display(award);
  EXPECT_EQ(AwaitList().size(), 3u);
  Panel().Display({.awardId = {}, .awardNum = {}});  // replaces the panel's lists before the press
  RunSeconds(0.5);
  SavePicture("award_room");
  Confirm();
  SavePicture("award_room_drops");
  // Time for the drops to be picked up, without which the seat would still lack the prop.
  RunSeconds(10);
  ExpectAgreement();
  EXPECT_EQ(Me().GetPropNum(310), user.account.PropCount(310));
}

TEST_F(AwardPopUp, InAPowerRoomGoldIsNotCountedAsEnergy) {
  user.account.gunBet = 1000;
  // Energy and gold get different amounts, so that a mix-up shows: gold counted as energy would
  // put the seat 5000 above the account.
  localserver::Grant(user.account, localserver::kEnergy, 7000);
  EnterRoom(ROOM_PARTY);
  localserver::Grant(user.account, localserver::kGold, 5000);
  Me().AddRealGold(5000);
  Panel().Display({.awardId = {0}, .awardNum = {5000}});
  EXPECT_EQ(AwaitList().size(), 1u);
  Confirm();
  RunSeconds(10);
  ExpectAgreement();
}

}  // namespace
