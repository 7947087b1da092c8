/*
 * Plays the mailbox against the test server, from the press on a row to the paid account, and
 * checks that client and server end up with the same holdings. Letters can be sent before
 * EnterLobby, so a test decides what the first list holds. Late and lost replies are made by
 * raising the latency for one request and lowering it for the next. Some tests pass by the panel
 * and ask the pages directly, or hand a row or the client its data.
 */
#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mail/LetterItem.h"
#include "lobby/mail/ZQ_LbLetterPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "localserver/lobby/mail/Mailbox.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/InLobby.h"

namespace {

using namespace localserver;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr const char* kPopUp = "ZQ_NewGetAwardPanel";
constexpr int kLockCard = 310;
// The "&" would end a query parameter early if the claim address didn't escape the date.
const RankingPlace kThirdPlace{"2025-01-01 20:00&x", 3, AwardDataItem::kFreeMatch};

class Mail : public BeforeLobby {
 protected:
  static ZQ_LbLetterPanel& Panel() { return *Mediator().LetterPanel(); }
  static std::string ButtonOf(int row) { return Panel().letterList.at(row)->receive_spr->SpriteName(); }

  static void PressAndWait(std::string_view name) {
    Press(name);
    RunSeconds(1);
  }

  // The body of the answer, or its status when it is a failure.
  static std::string Ask(const std::string& page, int userId, const std::string& token, const std::string& more = "") {
    const auto request = WebRequest::Get(fmt::format("{}/h5/{}.do?userId={}&userToken={}{}",
                                                     CenterServerManage::GetWebMainUrl(), page, userId, token, more));
    EXPECT_TRUE(RunUntil([&] { return request->IsDone(); }, 5));
    return request->Succeeded() ? request->Body() : std::to_string(request->Status());
  }
};

TEST_F(Mail, TheWelcomeGiftIsPaidOnceAndTheDotGoesOut) {
  EnterLobby();
  const int64_t gold = user.account.gold;
  EXPECT_TRUE(Shows("letter_btn/hong_spr"));
  PressAndWait("letter_btn");
  EXPECT_FALSE(Shows("letter_btn/hong_spr"));
  // The dot goes out at the opening, although a letter is still unclaimed. On the server it is the
  // claim that settles the matter.
  EXPECT_TRUE(user.account.Get<Mailbox>().WantsAttention());

  Press("letter_1/receive_spr");
  PressAndWait("letter_1/receive_spr");  // a double click, whose second half is no second claim
  EXPECT_EQ(AlertText(), "");
  EXPECT_EQ(ButtonOf(0), "mail_btn_ylq");
  PressAndWait("ZQ_NewGetAwardPanel/confirm_btn");
  // The button still reacts after the award was paid. The server refuses this claim, so the gold
  // rises by 10,000 just once.
  PressAndWait("letter_1/receive_spr");
  EXPECT_EQ(AlertText(), "这封邮件的奖励已经领取过了");
  EXPECT_EQ(user.account.gold, gold + 10'000);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EXPECT_EQ(Player().GetPropNum(kLockCard), user.account.PropCount(kLockCard));
  EXPECT_FALSE(user.account.Get<Mailbox>().WantsAttention());

  AnswerAlert();
  PressAndWait("award_tab");
  EXPECT_TRUE(Shows("no_letter_spr"));
  EXPECT_FALSE(Shows("letter_1"));
}

TEST_F(Mail, TheDotAlsoGoesOutWhenAFormOpensTheMailbox) {
  EnterLobby();
  ASSERT_TRUE(Shows("letter_btn/hong_spr"));
  Mediator().PlayMainPanel()->ShowLetterWeb();
  EXPECT_FALSE(Shows("letter_btn/hong_spr"));
}

TEST_F(Mail, ACouponThatComesWithALetterEndsWhenTheServerSays) {
  constexpr int kCoupon = 488;
  // Without the welcome letter, the coupon's letter is the first row.
  user.account.Get<Mailbox>().isWelcomed = true;
  SendLetter(user.account, "a coupon", {{kCoupon, 1}});
  EnterLobby();
  PressAndWait("letter_btn");
  PressAndWait("letter_1/receive_spr");
  // The client must take over the server's end time and not work out one of its own, which could
  // differ.
  EXPECT_EQ(Player().GetPropIDInfo(kCoupon)->iLastTime, user.account.props.at(kCoupon).expiresAt);
}

TEST_F(Mail, LateRepliesActOnTheirOwnLetterAndTab) {
  SendLetter(user.account, "gems", {{kGems, 7}});
  SendRankingAward(user.account, kThirdPlace, {kGold, 900});
  EnterLobby();
  PressAndWait("letter_btn");
  EXPECT_TRUE(Shows("award_mark_spr"));

  // The list of the tab that was left comes last.
  WebRequest::SetLatency(0.5);
  Press("award_tab");
  // A new latency counts for later requests: the award list keeps its 0.5 seconds and arrives
  // after the system list, which has to stay on show.
  WebRequest::SetLatency(0);
  PressAndWait("system_tab");
  EXPECT_EQ(TextOf("letter_2/content_lab"), "gems");

  // The row shows another letter by the time that its claim is answered.
  WebRequest::SetLatency(0.5);
  Press("letter_1/receive_spr");
  WebRequest::SetLatency(0);
  PressAndWait("award_tab");
  RunSeconds(1);
  // The first row shows the ranking award by now. Marking by position instead of by letter would
  // wrongly turn this button to received.
  EXPECT_EQ(ButtonOf(0), "mail_btn_lq");
  EXPECT_FALSE(Shows("letter_2"));
  // Changing the tab doesn't count as closing, so the pop-up for the claimed letter still appears.
  PressAndWait("ZQ_NewGetAwardPanel/confirm_btn");
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);

  // The mailbox is closed by then.
  WebRequest::SetLatency(0.5);
  Press("letter_1/receive_spr");
  PressAndWait("close_spr");
  RunSeconds(1);
  EXPECT_FALSE(Shows(kPopUp));
  EXPECT_TRUE(user.account.Get<Mailbox>().rankingLetters.at(0).isClaimed);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  WebRequest::SetLatency(0);

  // The reply never comes.
  PressAndWait("letter_btn");
  WebRequest::SetLatency(1000);
  Press("letter_2/receive_spr");
  WebRequest::SetLatency(0);
  RunSeconds(2);
  EXPECT_TRUE(Shows("ZQ_LbTipsPanel/tipsContent4"));
  RunSeconds(20);
  EXPECT_FALSE(Shows("ZQ_LbTipsPanel/tipsContent4"));
  // The server has paid the gems, but the reply that says so is lost. The client asks for its
  // holdings once it gives up waiting, and so catches up.
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
  AnswerAlert();
  Press("close_spr");

  // Without a server the mailbox must still open, explain the failure and let itself be closed.
  server.Stop();
  PressAndWait("letter_btn");
  EXPECT_NE(AlertText(), "");
  AnswerAlert();
  Press("close_spr");
  EXPECT_FALSE(Shows("ZQ_LbLetterPanel"));
}

TEST_F(Mail, ARefusedClaimLeavesTheListWhereItIs) {
  for (int i = 0; i < 20; ++i) SendLetter(user.account, "letter", {{kLockCard, 1}});
  EnterLobby();
  PressAndWait("letter_btn");
  // A full stack makes the server refuse the claim. The panel then loads the same tab again, which
  // must not scroll it back to the top.
  Grant(user.account, kLockCard, INT32_MAX);
  Panel().ShowView->SetDragAmount(0, 0.5f);
  RunFrames(2);
  const float place = Panel().ShowView->DragAmount().y;
  PressAndWait("letter_11/receive_spr");
  EXPECT_NE(AlertText(), "");
  EXPECT_EQ(Panel().ShowView->DragAmount().y, place);
}

TEST_F(Mail, ATabBeginsAtItsFirstLetterAlsoAfterADoubleClick) {
  for (int i = 0; i < 20; ++i) {
    SendLetter(user.account, "letter", {{kLockCard, 1}});
    // The dates run from the 10th to the 29th because the same place in the same ranking is
    // awarded only once.
    SendRankingAward(user.account, {fmt::format("2025-01-{} 20:00", 10 + i), 3, AwardDataItem::kFreeMatch}, {kGold, 9});
  }
  EnterLobby();
  PressAndWait("letter_btn");
  Panel().ShowView->SetDragAmount(0, 0.5f);
  WebRequest::SetLatency(0.5);
  Press("award_tab");
  // The second press overtakes the first request. The panel notes which tab is listed when a list
  // arrives, not at the press, so this one still counts as a change of tab and starts at the top.
  PressAndWait("award_tab");
  EXPECT_TRUE(Shows("letter_20"));
  EXPECT_EQ(Panel().ShowView->DragAmount().y, 0);
}

TEST_F(Mail, RowsWordTheirLetters) {
  EnterLobby();
  PressAndWait("letter_btn");
  LetterItem& row = *Panel().letterList.at(0);
  ZQ_GlobalData::CLIENT_BET = 10;

  const std::string ranking = "恭喜您在夏日活动中排行第2名, 获得奖励: 金币*";
  // 500000 * 10 / 100 = 50000 is worded as 5万. Words behind the number or before the usual text
  // take a letter out of the known form, and it stays as sent.
  const std::pair<std::string, std::string> texts[] = {
      {ranking + "500000", ranking + "5万"},
      {ranking + "500000枚", ranking + "500000枚"},
      {"好消息！" + ranking + "500000", "好消息！" + ranking + "500000"},
  };
  for (const auto& [sent, shown] : texts) {
    row.InitSystemData({.content = sent, .awardId = "605,x,1", .awardNum = "3"});
    EXPECT_EQ(row.content_lab->Text(), shown);
  }
  // The unreadable id becomes 0, and the two missing amounts are filled with 0 to keep both lists
  // equally long.
  EXPECT_THAT(row.awardIds, ElementsAre(605, 0, 1));
  EXPECT_THAT(row.awardNums, ElementsAre(3, 0, 0));
  ZQ_GlobalData::CLIENT_BET = 0;  // as a login without that factor leaves it
  row.InitSystemData({.content = ranking + "500000"});
  EXPECT_EQ(row.content_lab->Text(), ranking + "0");
  ZQ_GlobalData::CLIENT_BET = 10;
  EXPECT_FALSE(Shows("letter_1/receive_spr"));

  // Gold alone is scaled, 2000 * 10 = 20000. An id that belongs to no prop leaves the name empty.
  const std::pair<int, std::string> awards[] = {
      {0, "金币:2万"}, {1, "钻石:2000"}, {10002, "京东卡:2000"}, {987'654, ":2000"}};
  for (const auto& [id, shown] : awards) {
    row.InitAwardData({.rankNum = 4, .awardId = id, .awardNum = 2000});
    EXPECT_EQ(row.content_lab->Text(), "夺得排名: 第4名，获得" + shown);
  }
}

TEST_F(Mail, OnlyItsOwnerReadsOrClaimsAndAFullStackWaits) {
  const TestServer::User other = server.NewUser("other01");
  SendLetter(user.account, "secret", {{kGold, 5}, {kLockCard, 1}});
  Grant(user.account, kLockCard, INT32_MAX);
  const int64_t gold = user.account.gold;

  // A token of another account is refused outright. With the asker's own id and token the same
  // letter number finds nothing, since it isn't a letter of that account.
  EXPECT_EQ(Ask("getSystemMsgs", user.account.id, other.token), "403");
  EXPECT_EQ(Ask("getSystemAward", user.account.id, other.token, "&rankId=1"), "403");
  EXPECT_THAT(Ask("getSystemAward", other.account.id, other.token, "&rankId=1"), HasSubstr("没有可以领取"));
  EXPECT_THAT(Ask("getMatchAward", user.account.id, user.token, "&rankNum=x"), HasSubstr("没有可以领取"));
  EXPECT_THAT(Ask("getSystemAward", user.account.id, user.token, "&rankId=1"), HasSubstr("上限"));
  // The letter holds gold and a card whose stack is full. It is paid as a whole or not at all, so
  // the gold waits too.
  EXPECT_EQ(user.account.gold, gold);
  EXPECT_TRUE(user.account.Get<Mailbox>().letters.at(0).HasAwardWaiting());
}

TEST_F(Mail, AFullMailboxDropsOnlyWhatHoldsNothing) {
  SendLetter(user.account, "gift", {{kGems, 1}});
  // With the gift this is one letter too many. The gift is the oldest but still holds an award, so
  // "0" is dropped instead and "1" becomes the last but one.
  for (int i = 0; i < Mailbox::kLettersKept; ++i) SendLetter(user.account, std::to_string(i));
  const std::vector<MailedLetter>& letters = user.account.Get<Mailbox>().letters;
  ASSERT_EQ(std::ssize(letters), Mailbox::kLettersKept);
  EXPECT_EQ(letters.back().text, "gift");
  EXPECT_EQ(letters[letters.size() - 2].text, "1");

  EXPECT_TRUE(SendRankingAward(user.account, kThirdPlace, {kGold, 1}));
  // The same place was awarded just before, so this is refused although the award differs.
  EXPECT_FALSE(SendRankingAward(user.account, kThirdPlace, {kGems, 1}));
  EXPECT_THROW(SendLetter(user.account, "", {{kPoints, 1}}), std::invalid_argument);
}

TEST_F(Mail, MailedPropsWaitForThePresentsAndARefusalChangesNothing) {
  EnterLobby();
  // The leading 0 means success and 3 is the count. As 40 is neither the first nor the last id,
  // the stored record has to be the highest one.
  Receive(ZQ_LbMsgType::RECEIVE_GIFT, XConvert::ToByte(0, 3, PresentInfo{12}, PresentInfo{40}, PresentInfo{7}));
  EXPECT_EQ(Preferences::GetInt(fmt::format("RECEIVE_GIFT_RECORD_ID{}", user.account.id)), 40);
  Receive(ZQ_LbMsgType::HANDLE_MAIL_RECORD, XConvert::ToByte(0, 2, MailInfo{}, MailInfo{}));
  // Both refusals carry an empty list, which must not replace what is already waiting.
  Receive(ZQ_LbMsgType::HANDLE_MAIL_RECORD, XConvert::ToByte(1, 0));
  Receive(ZQ_LbMsgType::RECEIVE_GIFT, XConvert::ToByte(1, 0));
  EXPECT_EQ(Player().m_listPresentInfo.size(), 2u);
  EXPECT_EQ(Player().m_listMailInfo.size(), 2u);
}

}  // namespace
