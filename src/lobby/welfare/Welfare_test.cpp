/*
 * Plays the welfare centre through its widgets against a local server whose clock, delays and
 * chances the tests control. A test prepares the account, enters the lobby, presses buttons and
 * lets time run, since replies and tweens need frames to arrive. Then it compares what the screen
 * shows and what the client has counted with the server's account. Some tests feed replies
 * straight to the client or ask the server directly, to reach cases that the buttons don't lead
 * to.
 */
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/host/WebRequest.h"
#include "engine/input/Input.h"
#include "engine/lua/LuaState.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIDriver.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/welfare/MsgUtil.h"
#include "lobby/welfare/ShowTaskInfo.h"
#include "lobby/welfare/ZQ_LbMonthDailyNewSignPanel.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "lobby/welfare/ZQ_LbTaskPanel.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/mail/Mailbox.h"
#include "localserver/lobby/welfare/Deeds.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/InLobby.h"

namespace {

using namespace localserver;
using Global = ZQ_GlobalData;
using Type = ZQ_LbMsgType;

constexpr const char* kPopUp = "ZQ_NewGetAwardPanel";
constexpr const char* kClose = "lb_fuliCenterPanel/dialog/close_btn";
constexpr int kClownfish = 8;
constexpr int kHammerPart = ZQ_PropManage::g_iHammerPart;

class Welfare : public BeforeLobby {
 protected:
  static lb_fuliCenterPanel& Centre() { return *Mediator().fuliCenterPanel(); }
  static ZQ_LbTaskPanel& Tasks() { return *Mediator().TaskPanel(); }

  // The wait gives the reply and the tweens time to finish. A short one leaves them under way on
  // purpose, as for a double click.
  static void PressAndWait(std::string_view name, double seconds = 1) {
    Press(name);
    RunSeconds(seconds);
  }
  static void Open(FuLiPanelType tab) {
    Centre().ShowPanel(tab, {});
    RunSeconds(1);
  }
  static void TakeAward() {
    // The ASSERT leaves just this helper when no award appears; the test itself goes on.
    ASSERT_TRUE(RunUntil([] { return Shows(kPopUp); }, 20));
    RunSeconds(1);
    PressAndWait("ZQ_NewGetAwardPanel/confirm_btn");
  }
  // Client and server each add up awards on their own. A reward counted twice, or missed, on one
  // side shows up here as a difference.
  void ExpectAgreement() {
    EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
    EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
    EXPECT_EQ(Player().GetPropNum(kHammerPart), user.account.PropCount(kHammerPart));
  }

  // A list of tasks as a server sends it: the boxes open at 20, 40, 60 and 80 points.
  template <class... Tasks>
  static Bytes ListOf(int points, const std::vector<std::string>& configs, const Tasks&... tasks) {
    std::vector<NewDailyTaskConfigStr> texts;
    // The fourth field is the goal, here the points that the box needs: box 0 becomes
    // "100,0,0,20,0,1" and box 3 needs 80.
    for (int box = 0; box < 4; ++box) texts.push_back({fmt::format("{},0,0,{},0,1", 100 + box, 20 * (box + 1))});
    for (const std::string& config : configs) texts.push_back({config});
    return XConvert::ToByte(
        GetNewDailyTaskInfoResDef{
            .iActivityPoint = points, .iConfigSize = static_cast<int32_t>(texts.size()), .iTaskSize = sizeof...(tasks)},
        std::vector<NewDailyTaskMsgRender>{tasks...}, texts);
  }
  static std::vector<int> ShownTasks() {
    std::vector<int> ids;
    for (const auto& row : Tasks().m_listShowTaskInfo) {
      // A hidden row may still hold the id of an earlier list, so only active ones count, in the
      // order of the rows.
      if (row->m_UnitObj->ActiveSelf()) ids.push_back(row->m_iTaskId);
    }
    return ids;
  }
};

// Follows a day's tasks from the first claim to the first box, then across two changes of the day.
TEST_F(Welfare, TasksCountWhatIsDoneAndTheirPointsOpenTheBoxesInTurn) {
  CountDeed(user.account, Deed::KillFish, kClownfish, 60);
  EnterLobby();
  RunSeconds(2);
  EXPECT_TRUE(Shows("hongdian_fuli"));
  Open(FuLiPanelType::TASK);
  // Both are tasks, as box 1 still refuses for want of points just below.
  EXPECT_EQ(Tasks().curCanGetDailyAward, 2);
  EXPECT_EQ(Find("box1")->LocalEuler().z, 0);

  PressAndWait("box1/box");
  EXPECT_EQ(AlertText(), "活跃度不足,请先去完成任务！");
  AnswerAlert();
  // The pointer stays down on the box, which brings up its tip.
  Input::FeedPointer(UIDriver::PointOn("box1/box"), true);
  RunFrames(2);
  EXPECT_TRUE(Shows("tip_lab_1"));
  // The page closes while the pointer is still held, so no release reaches the box. The tip must
  // not be there on the next visit.
  Strike(Key::Back);
  RunSeconds(1);
  Input::FeedPointer({0, 0}, false);
  Open(FuLiPanelType::TASK);
  EXPECT_FALSE(Shows("tip_lab_1"));
  const std::vector<int> tasks = ShownTasks();
  PressAndWait("task_1/receive_btn", 0.2);
  PressAndWait("task_1/receive_btn");  // a double click, whose second half isn't meant for what has moved up
  // The claimed task has left the top and the second has moved up. Had the second click reached
  // it, it would have been claimed as well, or have led away from the centre.
  EXPECT_EQ(ShownTasks().front(), tasks.at(1));
  EXPECT_TRUE(Shows("lb_fuliCenterPanel"));
  ExpectAgreement();
  // The boxes open in turn, so the second one refers to the first, which now has its points.
  PressAndWait("box2/box");
  EXPECT_EQ(AlertText(), "请先领取当前箱子奖励！");
  AnswerAlert();
  PressAndWait("box1/box", 3);
  TakeAward();
  PressAndWait("box1/box_open");
  EXPECT_EQ(AlertText(), "该箱子奖励已领取！");
  AnswerAlert();
  ExpectAgreement();

  // The server has begun another day a moment ago, and refuses. The page then shows that day's tasks, and isn't
  // blocked.
  Clock::SetWallMs((calendar::StartOf(calendar::Today() + 1) + 1) * 1000);
  // One of the two tasks and the box are taken, so one task of the old day is left on the client,
  // which hasn't heard of the new day yet.
  EXPECT_EQ(Tasks().curCanGetDailyAward, 1);
  PressAndWait("task_1/receive_btn");
  EXPECT_EQ(AlertText(), "任务还没有完成");
  AnswerAlert();
  EXPECT_EQ(Tasks().curCanGetDailyAward, 0);

  // On a slow line nothing of the day before shows meanwhile.
  server.DelayAnswers(2);
  calendar::SkipADay();
  RunSeconds(1);
  // After one second the answer, delayed by two, is still on its way, so the boxes and points must
  // be hidden rather than old.
  EXPECT_FALSE(Shows("boxes") || Shows("myActPt"));
  RunSeconds(3);
  EXPECT_TRUE(Shows("box1/box") && Shows("myActPt"));
  PressAndWait(kClose);
  EXPECT_FALSE(Shows("lb_fuliCenterPanel"));
}

// Goes through both views and checks that the rows have a real text and a picture that exists.
TEST_F(Welfare, EveryTaskSaysWhatItAsksForAndShowsItsAward) {
  EnterLobby();
  Open(FuLiPanelType::TASK);
  for (const char* view : {"task_btn", "weektask_btn"}) {
    PressAndWait(view);
    EXPECT_FALSE(ShownTasks().empty());
    for (const auto& row : Tasks().m_listShowTaskInfo) {
      if (!row->m_UnitObj->ActiveSelf()) continue;
      // A kind without a description leaves just the colour tags, so the text has to be longer
      // than those.
      EXPECT_GT(str::Length(row->content_lab->Text()), str::Length("[7DFAFF][-]")) << row->subTaskType;
      // The sprite is null when the downloaded atlas has no picture of that name.
      EXPECT_TRUE(row->award_spr_load->GetAtlasSprite()) << "no picture " << row->award_spr_load->SpriteName();
    }
  }
}

TEST_F(Welfare, ATaskLeadsToARoomWhereItCanBeDone) {
  // The bet and the gold are high enough for a quick start to pick a better room than the
  // beginners'. That separates the kinds that call Play from those that ask for ROOM_CHUJI.
  user.account.gunBet = 1000;
  user.account.gold = 1'000'000;
  EnterLobby();
  Scene::SetBuilder([](const std::string&) {});  // the rooms have tests of their own
  const std::pair<int, int> rooms[] = {
      {TaskKind::MONEY, ROOM_CAISHEN}, {TaskKind::KILL_FISH, ROOM_CHUJI}, {TaskKind::AWARD_POOL, ROOM_CHUJI}};
  for (const auto& [kind, room] : rooms) {
    Tasks().onTaskGoToComplete(kind, 0);
    EXPECT_EQ(Global::m_serverRoomType, room) << kind;
  }
}

TEST_F(Welfare, TheBarEndsWhereThePointsStand) {
  EnterLobby();
  Open(FuLiPanelType::TASK);
  // The width doesn't simply follow the points: 20 and 40 end at 120 and 240, but 30 ends at 192
  // instead of 180. The last pair lies beyond box 4, which needs 80.
  const std::pair<int, int> widths[] = {{1, 18}, {20, 120}, {30, 192}, {40, 240}, {81, 530}};
  for (const auto& [points, width] : widths) {
    Receive(Type::GET_NEW_DAILY_TASK_INFO_REQ, ListOf(points, {}));
    RunSeconds(0.2);
    EXPECT_EQ(Tasks().boxProgressBar->Width(), width) << points;
  }
  Receive(Type::GET_NEW_DAILY_TASK_INFO_REQ, ListOf(0, {}));
  RunSeconds(0.2);
  EXPECT_FALSE(Shows("boxProgressBar"));
}

// Checks the order of the rows, and that a reply for the week, coming while the day is shown,
// changes the week's count and dot but no row.
TEST_F(Welfare, RowsAreSortedAndAnotherViewsListLeavesThemAlone) {
  EnterLobby();
  Open(FuLiPanelType::TASK);
  // Of the last two, one has no goal, and one no numbers at all.
  const std::vector<std::string> configs = {"1,8,5,4|0,1,2", "2,8,5,4|0,1,2",   "3,8,5,2|0,1,2", "4,8,5,2|0,1,2",
                                            "5,2,5,9|0,0,1", "6,8,5,0|0,310,1", "7,x,5,1,1,1"};
  using Task = NewDailyTaskMsgRender;
  Receive(Type::GET_NEW_DAILY_TASK_INFO_REQ,
          ListOf(0, configs, Task{5, 1, 9}, Task{1, 0, 1}, Task{2, 0, 3}, Task{4, 0, 1}, Task{3, 0, 1}, Task{6, 0, 0},
                 Task{7, 0, 9}, Task{8, 0, 9}));
  // The one error is from the config with an x in it. Task 8, which has no config at all, is left
  // out without one.
  EXPECT_THAT(TakeErrors(), testing::SizeIs(1));
  // Task 6 has a goal of 0 and is reached, so it leads. Then come 2 with 3 of 4, 3 and 4 with 1 of
  // 2, and 1 with 1 of 4. Task 5 is claimed and goes last. The tie puts 3 before 4, though the
  // list sent 4 first.
  EXPECT_EQ(ShownTasks(), (std::vector{6, 2, 3, 4, 1, 5}));
  // Just task 6: with 0 points no box is due.
  EXPECT_EQ(Tasks().curCanGetDailyAward, 1);

  Receive(Type::GET_NEW_WEEK_TASK_INFO_REQ, ListOf(20, {"9,8,5,1|0,1,2"}, Task{9, 0, 1}));
  EXPECT_EQ(ShownTasks(), (std::vector{6, 2, 3, 4, 1, 5}));
  // Task 9 has reached its goal of 1, and 20 points open the first box.
  EXPECT_EQ(Tasks().curCanGetWeekAward, 2);
  EXPECT_TRUE(Shows("hongdian_spr_week"));
  PressAndWait("weektask_btn");
  EXPECT_EQ(ShownTasks(), std::vector{9});
}

// Replies that name a task the client doesn't have, or a negative size, must leave the gold alone.
TEST_F(Welfare, OddRepliesChangeNothingOutsideTheLists) {
  EnterLobby();
  Global::newDailyTaskInfo.reset();
  Global::newDailyTasks.clear();
  const int64_t gold = Player().m_iMoney.gold;
  Receive(Type::GET_NEW_DAILY_TASK_AWARD_REQ,
          XConvert::ToByte(GetNewDailyTaskAwardResMsg{.iTaskIndex = 9, .iAwardSize = -4}));
  Receive(Type::HANDLE_RECEIVE_DAILY_TASK_AWARD, XConvert::ToByte(ReceiveDailyTaskAwardResDef{.iTaskId = 3}));
  EXPECT_EQ(Player().m_iMoney.gold, gold);

  // A task that pays by the bet may pay more than 32 bits hold.
  Player().m_iGunBetValue = 10'000;
  Player().m_listDailyTaskInfo = {{.iTaskId = 3, .iTaskType = 1, .iAwardNum = 500'000}};
  Receive(Type::HANDLE_RECEIVE_DAILY_TASK_AWARD, XConvert::ToByte(ReceiveDailyTaskAwardResDef{.iTaskId = 3}));
  // 500,000 times the bet of 10,000 is 5,000,000,000, above the 4,294,967,295 that 32 unsigned
  // bits can hold.
  EXPECT_EQ(Player().m_iMoney.gold, gold + 5'000'000'000);
  EXPECT_EQ(Player().m_listDailyTaskInfo.front().iFinish, 1);
}

// Plays a whole sign-in with known cards and a known slot, then the wheel, and comes back to the
// page twice.
TEST_F(Welfare, TheSignInDealsCardsAndItsWheelStopsOnce) {
  localserver::Grant(user.account, 1301, 30);  // a gun that adds 5 %
  // Forced before the page opens, because the cards are drawn without a further press.
  server.chance.Of("sign-in").Force({8, 8, 8});
  server.chance.Of("sign-in wheel").Force({3});
  EnterLobby();
  RechargeToVip(user.account, 1);  // which adds 100 %, like a newcomer's first week
  ZQ_LbMonthDailyNewSignPanel& page = *Mediator().MonthDailyNewSignPanel();
  Open(FuLiPanelType::QIAN_DAO);
  RunSeconds(3);
  // While the cards wait to be turned, nothing may lead away from the page.
  for (const char* dead : {kClose, "task_btn", "top/btn_gz", "goto/btn_go"}) EXPECT_FALSE(CanPress(dead)) << dead;
  EXPECT_FALSE(Shows(kPopUp) || Shows("bg_table/signed"));
  Press("card3Click");
  TakeAward();
  EXPECT_EQ(page.m_signedInGotRewardData.awardNum, 63'000);
  // The label groups digits by four, so 63,000 reads 6,3000.
  EXPECT_EQ(TextOf("cur_reward/bg/res_labe"), "6,3000");
  ExpectAgreement();

  PressAndWait("goto/btn_go");
  PressAndWait("lott_btn", 0.5);
  EXPECT_EQ(page.m_iTargetAngle, -90);
  EXPECT_EQ(page.m_iAwardNum, 10'000) << "a newcomer's gold counts twice";
  // Four full turns of 360 degrees and the target of -90 make -1530.
  EXPECT_EQ(Find<RotationTween>("award_table_tex")->to.z, -1530);
  PressAndWait("skip_btn", 0.05);
  // The second press comes while the first is still taking effect. Together with the spin's own
  // end, which the 12 seconds below wait out, there are several chances to show the award again.
  Press("skip_btn");
  TakeAward();
  RunSeconds(12);
  EXPECT_FALSE(Shows(kPopUp));
  ExpectAgreement();
  PressAndWait("lott_btn");
  // The spin has used up the points, so the wheel wants to be activated anew.
  EXPECT_EQ(AlertText(), "未激活转盘");
  AnswerAlert();
  PressAndWait("back/btn_back");
  EXPECT_TRUE(Shows("bg_table/signed"));

  // The day's cards are there again the next time.
  PressAndWait(kClose);
  Open(FuLiPanelType::QIAN_DAO);
  EXPECT_EQ(TextOf("sign_luck/3/num/tx"), "8");
  EXPECT_TRUE(Shows("bg_table/signed"));

  // Nor does a slide to the wheel outlast the visit.
  PressAndWait("goto/btn_go", 0.05);
  PressAndWait("task_btn", 0.05);
  PressAndWait("qiandao_btn");
  // The tab was left 0.05 seconds into the slide. The button to the wheel shows that the page is
  // back at its first view.
  EXPECT_TRUE(Shows("goto/btn_go"));
  PressAndWait(kClose);
}

// Lets midnight pass during the show, on the wheel, on the other view and after closing. Each time
// the new day's cards must be there to turn.
TEST_F(Welfare, APageOfTheSignInThatIsOpenAtMidnightEndsItsShowAndDealsTheNewDaysCardsOnTop) {
  EnterLobby();
  Open(FuLiPanelType::QIAN_DAO);
  // Remembered before the first deal, as the list of combinations scrolls with the result and has
  // to return here.
  const float firstCombination = Find("top/itemArray")->LocalPosition().y;
  // Three seconds for the cards to be dealt, then two after the click, in which the show is still
  // under way.
  const auto turnCard = [] {
    RunSeconds(3);
    Press("card3Click");
    RunSeconds(2);
  };
  turnCard();
  const int64_t gold = user.account.gold;
  server.chance.Of("sign-in").Force({1, 4, 9});  // the last combination
  calendar::SkipADay();
  // This is the award of the day before, whose show midnight has cut short; the next turn belongs
  // to the new day.
  TakeAward();
  turnCard();
  TakeAward();
  EXPECT_GT(user.account.gold, gold);
  ExpectAgreement();

  // The delay opens a gap between midnight and the new state. In it the cards must lie face down,
  // with no numbers, tip or effect from yesterday.
  server.DelayAnswers(2);
  calendar::SkipADay();
  RunSeconds(1);
  for (const char* yesterdays : {"sign_luck/1/num", "tipsPanel/tip_spr", "res_labe/eff"}) {
    EXPECT_FALSE(Shows(yesterdays)) << yesterdays;
  }
  EXPECT_TRUE(Shows("bg_table/card_01"));
  // Yesterday's result was the last combination, so the list had been scrolled away from here.
  EXPECT_NEAR(Find("top/itemArray")->LocalPosition().y, firstCombination, 5);
  server.DelayAnswers(0);
  RunSeconds(4);
  turnCard();
  TakeAward();

  for (const char* toAnotherView : {"goto/btn_go", "top/btn_gz"}) {
    PressAndWait(toAnotherView);
    calendar::SkipADay();
    turnCard();
    TakeAward();
  }
  // Closed while on the wheel, with midnight passing meanwhile: the next visit still has to begin
  // with the cards.
  PressAndWait("goto/btn_go");
  PressAndWait(kClose);
  calendar::SkipADay();
  RunSeconds(1);
  Open(FuLiPanelType::QIAN_DAO);
  turnCard();
  TakeAward();
  ExpectAgreement();
}

// An answer that takes 25 seconds arrives after the client has given up and the page is closed.
TEST_F(Welfare, AnAnswerToTheSignInThatFindsItsPageClosedShowsAndLocksNothing) {
  EnterLobby();
  const auto openAndGiveUp = [&](double secondsToState, double secondsToCards) {
    // The first delay applies to the state that Open asks for. The second is set before the page
    // asks for its cards, and the reset to 0 affects later requests alone.
    server.DelayAnswers(secondsToState);
    Open(FuLiPanelType::QIAN_DAO);
    server.DelayAnswers(secondsToCards);
    RunSeconds(2);
    server.DelayAnswers(0);
    RunSeconds(20);
    AnswerAlert();
    // Without its state the page has nothing to show, and the centre closes with it. If only the
    // cards are missing, the centre stays open and is closed by hand.
    const bool isEmpty = secondsToState > 0;
    EXPECT_EQ(Shows("lb_fuliCenterPanel"), !isEmpty);
    if (!isEmpty) Press(kClose);
    // About 28 seconds have passed by the end of this, so the late answer has come in and must not
    // bring the page back.
    RunSeconds(5);
    EXPECT_FALSE(Shows("ZQ_LbMonthDailyNewSignPanel"));
    // Another tab can be opened and closed, so the late answer has left no lock on the centre.
    Open(FuLiPanelType::HELP_MONEY);
    PressAndWait(kClose);
    EXPECT_FALSE(Shows("lb_fuliCenterPanel"));
  };
  openAndGiveUp(25, 0);
  openAndGiveUp(0, 25);
  Open(FuLiPanelType::QIAN_DAO);
  // The server did sign the player in, although its cards were never seen.
  EXPECT_TRUE(Shows("bg_table/signed"));
  PressAndWait(kClose);
  EXPECT_FALSE(Shows("lb_fuliCenterPanel"));
  ExpectAgreement();
}

TEST_F(Welfare, CardsThatComeTooLateCountTheirPointsOnce) {
  server.chance.Of("sign-in").Force({8, 8, 8});
  EnterLobby();
  Open(FuLiPanelType::QIAN_DAO);
  // The state has already come, so this delays the cards. The client gives up after about 20
  // seconds, and the answer follows at 22 while the page is still open.
  server.DelayAnswers(22);
  RunSeconds(1);
  server.DelayAnswers(0);
  RunSeconds(19.5);
  AnswerAlert();
  RunSeconds(5);
  Press("card3Click");
  TakeAward();
  // The three eights bring 24 points; counted once for the late answer and once more afterwards
  // they would read 48.
  EXPECT_EQ(TextOf("goto/taget_label"), "24/20");
  ExpectAgreement();
}

TEST_F(Welfare, AnUnreadableOrLostSignInLeavesAWayOut) {
  EnterLobby();
  server.DelayAnswers(10);
  Open(FuLiPanelType::QIAN_DAO);
  // A state without its text can't be read and throws. The real answer takes 10 seconds, so the
  // page has to be closable without any state.
  EXPECT_ANY_THROW(Receive(Type::GET_DAILY_SIGN_INFO, XConvert::ToByte(GetDailySignInfoRes{.iResType = 11})));
  RunSeconds(1);
  PressAndWait(kClose);
  EXPECT_FALSE(Shows("lb_fuliCenterPanel"));
  // With no server at all, the centre closes by itself once the wait is over.
  server.Stop();
  Open(FuLiPanelType::QIAN_DAO);
  RunSeconds(25);
  EXPECT_FALSE(Shows("lb_fuliCenterPanel"));
  EXPECT_FALSE(TakeErrors().empty());
}

TEST_F(Welfare, ThePiggyBankSaysHowItStands) {
  // One short of the 30 that the piggy bank asks for, so that the refusal is the first thing to
  // show.
  user.account.gunBet = 29;
  EnterLobby();
  ZQ_LbPiggyYinhPanel& piggy = *Mediator().PiggyYinhPanel();
  piggy.ShowPanel();
  RunSeconds(1);
  EXPECT_EQ(AlertText(), "需解锁30倍炮，才能敲碎储蓄罐哦，超多金币等你来领！");
  AnswerAlert();
  // Raised on the client alone, which is enough for the page to open.
  Player().m_iGunBetValue = 30;

  struct State {
    int canOpen, gold, daysLeft;
    const char* tip;
  };
  // A pig that can't be opened shows tip_0 whatever it holds. With -1 days the gold decides:
  // 7,999,999 gives tip_1 and 8,000,000 gives tip_2. A pig with gold and a day count of 0 shows
  // tip_5, while an empty one with 2 days left shows tip_1.
  for (const auto& [canOpen, gold, daysLeft, tip] :
       {State{0, 9'000'000, -1, "tip_0"}, State{1, 0, 2, "tip_1"}, State{1, 7'999'999, -1, "tip_1"},
        State{1, 8'000'000, -1, "tip_2"}, State{1, 5, 0, "tip_5"}}) {
    Player().m_iIsCanOpenPig = canOpen;
    Player().m_iPigGold = gold;
    Player().m_iClearPigLeftDay = daysLeft;
    piggy.ShowPanel();
    RunSeconds(1);
    // Goes through all four tips, so that one left over from the previous state is noticed.
    for (const std::string other : {"tip_0", "tip_1", "tip_2", "tip_5"}) {
      EXPECT_EQ(Shows("ZQ_LbPiggyYinhPanel/" + other), other == tip) << tip;
    }
    PressAndWait("ZQ_LbPiggyYinhPanel/close_btn");
  }
}

TEST_F(Welfare, APiggyBankThatHasGrownOpensOnce) {
  EnterLobby();
  Player().m_iIsCanOpenPig = 1;
  Player().m_iPigGold = 9'000'000;
  // The same news comes twice; the page opens for the first and stays closed for the second.
  for (const bool opens : {true, false}) {
    Mediator().LeftMenuPanel()->OnGetPigYinhInfo();
    RunSeconds(1);
    EXPECT_EQ(Shows("ZQ_LbPiggyYinhPanel/close_btn"), opens);
    if (opens) PressAndWait("ZQ_LbPiggyYinhPanel/close_btn");
  }
}

TEST_F(Welfare, APiggyBankThatIsOpenAtMidnightCanBeBrokenAgainAndHasADayLess) {
  user.account.gunBet = 30;
  EnterLobby();
  Player().m_iIsCanOpenPig = 0;
  Player().m_iOpenPigTime = 3;
  Player().m_iPigGold = 200'000'000;
  // Two days left become 1 at the first midnight, which tip_5 announces. The second midnight
  // empties the pig, and tip_1 shows.
  Player().m_iClearPigLeftDay = 2;
  Open(FuLiPanelType::CHU_XU_GUAN);
  EXPECT_TRUE(Shows("pig_layer/tip_0"));
  calendar::SkipADay();
  RunSeconds(2);
  EXPECT_THAT(TextOf("pig_layer/tip_5"), testing::HasSubstr("1[-] 天后"));
  // The count of blows belongs to the old day and has to go with it.
  EXPECT_EQ(Player().m_iOpenPigTime, 0) << "the next pig would need no hammer";
  calendar::SkipADay();
  RunSeconds(2);
  EXPECT_TRUE(Shows("pig_layer/tip_1"));
}

// The account has no gold, so the wait is all that stands between the player and the relief.
TEST_F(Welfare, ReliefIsPaidAfterItsWaitAndOnlyToTheBroke) {
  user.account.gold = 0;
  user.account.gunBet = 10;
  EnterLobby();
  Open(FuLiPanelType::HELP_MONEY);
  EXPECT_THAT(TextOf("halpmoney_layer/time_lab"), testing::StartsWith("00:0"));
  PressAndWait("get_money_btn");
  EXPECT_EQ(AlertText(), "领取时间未到");
  AnswerAlert();
  // The countdown started below ten seconds, so twelve are enough to end it and light the dot.
  RunSeconds(12);
  EXPECT_TRUE(Shows("hongdian_helpmoney"));
  PressAndWait("get_money_btn", 0.1);
  PressAndWait("get_money_btn", 2);  // a double click, whose second half must not be refused
  EXPECT_GT(user.account.gold, 0);
  EXPECT_THAT(AlertText(), testing::StartsWith("恭喜领取了"));
  ExpectAgreement();
  PressAndWait("alert_cance_top_btn");
  PressAndWait("get_money_btn");
  // The relief itself has lifted the gold above the limit, so asking again is refused for that
  // reason.
  EXPECT_EQ(AlertText(), "当前金币过多\n不能领取招财金");
}

TEST_F(Welfare, AClaimWhoseAnswerIsLostIsNotOfferedAgain) {
  EnterLobby();
  Open(FuLiPanelType::NEW_ACTIVITY);
  ASSERT_TRUE(Shows("denglu_1"));
  // Far longer than the client waits, so the answer counts as lost, though the server has paid.
  server.DelayAnswers(1000);
  PressAndWait("denglu_1/receive_btn");
  server.DelayAnswers(0);
  RunSeconds(21);
  // After the timeout the client must go by the server's state, in which this step is claimed.
  EXPECT_FALSE(Shows("denglu_1"));
}

TEST_F(Welfare, AReliefIsCountedOnceThoughItsAnswerComesTooLate) {
  EnterLobby();
  // Of the answers after that one: they come before it, or after it.
  for (const double nextDelay : {0, 10}) {
    user.account.gold = 0;
    // Set on both sides, since the client learns nothing of a change made directly to the account.
    Player().m_iMoney.gold = 0;
    Open(FuLiPanelType::HELP_MONEY);
    // Long enough for the wait before the relief to run out.
    RunSeconds(60);
    const int left = Player().m_iRemainReceiveTimes;
    // The answer comes about 5 seconds after the client has given up on it.
    server.DelayAnswers(25);
    PressAndWait("get_money_btn");
    server.DelayAnswers(nextDelay);
    // Covers the 25 seconds of the late answer and the 10 of those that follow, so that both
    // orders are complete before counting.
    RunSeconds(45);
    // Both the late answer and a fresh state can lower the number. Just one may do so.
    EXPECT_EQ(Player().m_iRemainReceiveTimes, left - 1) << nextDelay;
    ExpectAgreement();
    server.DelayAnswers(0);
    while (!AlertText().empty()) AnswerAlert("alert_cance_top_btn");
    PressAndWait(kClose);
  }
}

TEST_F(Welfare, APageOfTasksThatIsOpenAtMidnightShowsTheNewDays) {
  CountDeed(user.account, Deed::KillFish, kClownfish, 50);
  EnterLobby();
  Open(FuLiPanelType::TASK);
  SavePicture("tasks_before_midnight");
  EXPECT_GT(Tasks().curCanGetDailyAward, 0);
  // Midnight passes while another tab is open, so the dot in the column has to change without the
  // task page being shown.
  PressAndWait("get_btn");
  EXPECT_TRUE(Shows("column/task_btn/hongdian_spr"));
  calendar::SkipADay();
  RunSeconds(1);
  EXPECT_FALSE(Shows("column/task_btn/hongdian_spr"));
  PressAndWait("task_btn", 5);
  SavePicture("tasks_after_midnight");
  EXPECT_EQ(Tasks().curCanGetDailyAward, 0);
  EXPECT_TRUE(Shows("lb_fuliCenterPanel"));

  LuaState lua;
  // Replaces InitData by a script that calls reflash, which could ask for the list again and so
  // never come to rest.
  lua.DoString("ReplaceMethod(ZQ_LbTaskPanel, 'InitData', function(panel, list) panel:reflash(0, list) end)");
  calendar::SkipADay();
  RunSeconds(5);
  EXPECT_TRUE(Shows("taskShowPanel")) << "a script's page asks again and again";
}

// The answer takes 60 seconds, so the wait ends in an alert. Leaving the tab and returning must
// then send a new request.
TEST_F(Welfare, APageThatFailsToLoadLeavesTheCentreOpenAndIsAskedForAnew) {
  EnterLobby();
  server.DelayAnswers(60);
  Open(FuLiPanelType::NEW_ACTIVITY);
  RunSeconds(20);
  AnswerAlert();
  server.DelayAnswers(0);
  PressAndWait("get_btn");
  PressAndWait("newer_activity_btn");
  EXPECT_TRUE(Shows("denglu_1"));
}

TEST_F(Welfare, TomorrowsGiftIsShownTodayAndComesByMail) {
  EnterLobby();
  // Counts the calls of the closing callback. Changing tabs isn't closing, so it should have run
  // once by the end.
  int closings = 0;
  Centre().ShowPanel(FuLiPanelType::TOMORROW_BAG, [&] { ++closings; });
  RunSeconds(1);
  EXPECT_EQ(TextOf("present_1/item_num"), "5000");
  EXPECT_FALSE(Shows("confirm_btn"));

  // A late reply must not lie over the tab that is open by then.
  PressAndWait("get_btn");
  // The gift comes by web request, not from the lobby's server. At 0.5 seconds its reply lands
  // after the change of tab and within the wait of one second.
  WebRequest::SetLatency(0.5);
  Press("newerPackage_btn_top");
  PressAndWait("get_btn");
  EXPECT_FALSE(Shows("NewerPackage_layer"));
  WebRequest::SetLatency(0);
  server.Stop();
  PressAndWait("newerPackage_btn_top");
  EXPECT_EQ(closings, 1);
  EXPECT_FALSE(Shows("lb_fuliCenterPanel"));

  server.Start();
  const size_t letters = user.account.Get<Mailbox>().letters.size();
  calendar::SkipADay();
  MailHooks::RaiseOpening(user.account);
  // The mailbox is opened twice on the same day, and still one letter is added.
  MailHooks::RaiseOpening(user.account);
  EXPECT_EQ(user.account.Get<Mailbox>().letters.size(), letters + 1);
}

// Asks the server directly, past the checks of the client's pages, for awards that aren't due.
TEST_F(Welfare, TheServerRefusesWhatIsNotDueAndPaysNothing) {
  // With 1000 gold the player isn't broke, and a bet of 30 meets the piggy bank's condition, so
  // neither refusal rests on the wrong reason.
  user.account.gold = 1000;
  user.account.gunBet = 30;
  const auto task = [](int index) { return XConvert::ToByte(GetNewDailyTaskAwardReqMsg{.taskIndex = index}); };
  const auto signIn = [](int kind) { return XConvert::ToByte(GetDailySignInfoReq{.iType = kind}); };
  const auto ladder = [](int type) { return XConvert::ToByte(GetNewPlayerActivityAwardReqDef{.awardType = type}); };
  const Bytes empty = XConvert::ToByte(DailyGetReqDef{});
  // Besides tasks that exist but aren't done, there are indices outside the list (-1 and 99), a
  // spin (13) without points and an unknown kind of request (7).
  const std::pair<int, Bytes> requests[] = {
      {Type::GET_NEW_DAILY_TASK_AWARD_REQ, task(0)},
      {Type::GET_NEW_DAILY_TASK_AWARD_REQ, task(-1)},
      {Type::GET_NEW_WEEK_TASK_AWARD_REQ, task(99)},
      {Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ, empty},
      {Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ, empty},
      {Type::GET_DAILY_SIGN_INFO, signIn(13)},
      {Type::GET_DAILY_SIGN_INFO, signIn(7)},
      {Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, ladder(0)},
      {Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, ladder(2)},
      {Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, ladder(5)},
      {Type::OPEN_PIGGY_YINH_REQ, empty},
      {Type::DAILY_GET, empty},
  };
  // A copy, so that the gold can be compared after each request.
  const Account before = user.account;
  for (const auto& [type, request] : requests) {
    constexpr uint8_t kErrorBlock = 255;
    const Bytes reply = server.Ask(type, request, user.account.id, user.token);
    // A refusal is marked by the first byte of the reply.
    EXPECT_EQ(reply.at(0), kErrorBlock) << type;
    EXPECT_EQ(user.account.gold, before.gold) << type;
  }
}

using TaskDefinitions = EngineTest;

// A definition is either read completely or refused, with one error for each refusal.
TEST_F(TaskDefinitions, AreWholeOrNothing) {
  const auto activity = MsgUtil::parseNewPlayerActivity("7,1|2,310|311,,|x|3").value();
  // Lists within a field are split at the bars. The empty field gives one empty text, while among
  // the numbers of "|x|3" the empty part and the x are dropped and 3 remains.
  EXPECT_THAT(activity.activityNum, testing::ElementsAre(1, 2));
  EXPECT_THAT(activity.propsNum, testing::ElementsAre(""));
  EXPECT_THAT(activity.configParams, testing::ElementsAre(3));
  EXPECT_THAT(MsgUtil::parseNewDailyConfig("1,2,3,4,5|6,7|8").value().propNums, testing::ElementsAre(7, 8));
  // An empty text, one field too few, an empty goal and a letter in place of a number.
  for (const char* bad : {"", "1,2,3,4,5", "1,2,3,,5,6", "1,2,x,4,5,6"}) EXPECT_FALSE(MsgUtil::parseNewWeekConfig(bad));
  EXPECT_FALSE(MsgUtil::parseNewPlayerActivity("7,1,2,3"));
  // Four from the loop and one from the activity with too few fields.
  EXPECT_THAT(TakeErrors(), testing::SizeIs(5));
}

}  // namespace
