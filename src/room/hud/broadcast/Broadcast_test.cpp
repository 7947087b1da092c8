/*
 * Runs a room against the local server, makes catches or sends texts, and checks what the
 * broadcast bar and the award card do with them. Some tests go the whole way from a kill to the
 * text on screen, with NextText waiting for it; others call Display or TollGate on the bar and
 * look at its queues or its mask.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/UIDriver.h"
#include "engine/widgets/UIEventRouter.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/StandIn.h"
#include "room/fish/IFishEntity.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/broadcast/BullMessage.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "testing/InRoom.h"

namespace {

constexpr int kOrca = 50;

class Broadcast : public BeforeRoom {
 protected:
  void SetUp() override {
    // ZQ_BullPanel::Start reads this once for its repeating check, so it has to be set before the
    // room is entered.
    ZQ_GlobalData::bullTime = 2;
    EnterRoom();
  }

  static ZQ_BullPanel& Bar() { return *ZQ_UIMediator::Instance()->BullPanel(); }

  // It waits for the bar to fall idle first, or a text that is still up would be taken for the
  // next one.
  std::string NextText() {
    EXPECT_TRUE(RunUntil([] { return !Bar().m_bIsOnDisPlay; }));
    EXPECT_TRUE(RunUntil([] { return Bar().m_bIsOnDisPlay; }, 20));
    return TextOf("ZQ_BullPanel/word_lab");
  }
};

TEST_F(Broadcast, AGreatWinIsToldOnceWhoeverHasIt) {
  localserver::Player& other = SeatCompanion("harbour");
  localserver::RechargeToVip(other.account, 4);
  Kill(Spawn(kOrca), other);
  EXPECT_THAT(NextText(), AllOf(testing::HasSubstr("虎鲸"), testing::Not(testing::HasSubstr("harbour"))));
  EXPECT_EQ(Bar().m_curMsg->m_iVipLev, 4);
  SavePicture("broadcast_other");

  Me().m_iVipLev = 3;
  Kill(Spawn(kOrca));
  EXPECT_THAT(NextText(), testing::HasSubstr("倍炮击败[fdc368]虎鲸"));
  SavePicture("broadcast_own");
  EXPECT_TRUE(Bar().m_listMsgPool.empty());
}

TEST_F(Broadcast, AWinIsToldWhenItsShowHasEndedWhateverShowFollows) {
  constexpr int kBullDemon = 164;
  localserver::Player& other = SeatCompanion("harbour");
  const auto& shows = other.Get<localserver::Shows>();
  const Ref<IFishEntity> first = Spawn(kBullDemon);
  const int mainId = first->GetFishEntityData().MainID;
  Kill(first, other, localserver::Luck::Greatest);
  EXPECT_TRUE(RunUntil([&] { return shows.Running().empty(); }, 90));
  Kill(Spawn(kBullDemon), other, localserver::Luck::Greatest);
  // No show was running before the second kill, yet the first win's show still counts as watched
  // here.
  ASSERT_TRUE(shows.IsWatched(mainId));
  EXPECT_TRUE(RunUntil([] { return Bar().m_bIsOnDisPlay; }, 90));
  EXPECT_FALSE(shows.IsWatched(mainId));
  // Another show is still watched when the text comes, so a win waits for its own show, not for a
  // pause in all of them.
  EXPECT_TRUE(shows.AreWatched());
}

TEST_F(Broadcast, ATextBecomesACardALineOrNothing) {
  struct Case {
    std::string text;
    size_t lines, cards;
  };
  const auto win = [](const char* rest) { return std::string("恭喜:(\"海底捞月\")用(1000)倍捕获") + rest; };
  // 9999999 is one short of m_bullEdgeValue and stays a line, while 150000000 becomes a card. 无名鱼
  // stays a line even at exactly 10000000.
  const Case cases[] = {
      {win("虎鲸，获得(9999999)金币!"), 1, 0},
      {win("虎鲸,获得(100000)魔法石!"), 0, 1},
      {win("虎鲸，获得(4000000000)金币!"), 0, 0},
      {win("无名鱼，获得(10000000)金币!"), 1, 0},
      {win("N，获得(5)金币!"), 0, 0},
      {"今晚金币{0}%s加倍", 1, 0},
      {"恭喜(", 1, 0},
      {ZQ_GlobalData::nickName + "来了", 0, 0},
      {win("虎鲸，获得(150000000)金币!"), 0, 1},
  };
  for (const Case& sent : cases) {
    Bar().m_listMsgPool.clear();
    Bar().m_newListMsgPool.clear();
    Bar().Display(0, 5, sent.text);
    EXPECT_EQ(Bar().m_listMsgPool.size(), sent.lines) << sent.text;
    EXPECT_EQ(Bar().m_newListMsgPool.size(), sent.cards) << sent.text;
  }

  // The loop clears the queues before a case and not after it, so the last case's card is still
  // waiting here.
  ASSERT_TRUE(RunUntil([&] { return Shows("award_num"); }));
  RunSeconds(1);
  SavePicture("broadcast_card");
  EXPECT_EQ(TextOf("award_num"), "1亿");
  EXPECT_EQ(TextOf("ZQ_AwardBroadCastPanel/root/player_name"), "海**月");
  Press("ZQ_AwardBroadCastPanel/root/close_btn");
  RunSeconds(0.6);
  EXPECT_FALSE(Shows("award_num"));

  RunSeconds(5);  // by then, the bar would have closed it
  Bar().Display(0, 5, win("虎鲸，获得(150000000)金币!"));
  ASSERT_TRUE(RunUntil([] { return Shows("award_num"); }));
  // A StartClose left over from the first card would have hidden this one by now.
  RunSeconds(2);
  EXPECT_TRUE(CanPress("ZQ_AwardBroadCastPanel/root/close_btn"));
}

TEST_F(Broadcast, TheCardOfAnOwnWinComesOnceNoShowHidesIt) {
  Me().m_bSupport = true;
  Bar().Display(Bar().m_bullEdgeValue, kOrca, 0, 1, false);
  // The check comes within 2 seconds and the card would open 5 later, so this covers at least one
  // refused try.
  RunSeconds(15);
  EXPECT_FALSE(Shows("award_num"));
  Me().m_bSupport = false;
  EXPECT_TRUE(RunUntil([] { return Shows("award_num"); }, 10));
}

TEST_F(Broadcast, APlayersMessageComesWithAHorn) {
  server.Announce("(大家)快来", BullMessage::kFromPlayer);
  EXPECT_EQ(NextText(), "[ffff00]大家[ffffff]快来");
  EXPECT_TRUE(Shows("horn_spr"));
}

TEST_F(Broadcast, TheMaskLiesOverTheBarOnlyUntilTheTideHasCome) {
  ASSERT_TRUE(RunUntil([&] { return Shows("mask_collider"); }, 300));
  EXPECT_TRUE(CanPress("mask_collider"));
  EXPECT_EQ(UIEventRouter::HitAt(UIDriver::PointOn("auto_btn") + Vec2(28, 0)), Find("auto_btn")) << "its edge is dead";
  EXPECT_TRUE(RunUntil([&] { return !Shows("mask_collider"); }, 30));
}

// It builds on BeforeRoom because Broadcast's SetUp would have entered a room before the companion
// is seated.
TEST_F(BeforeRoom, WhereTheGunsStandInOneRowTheMaskLeavesTheirButtonsFree) {
  localserver::StandIn::Seat(*server.FindRoom(ROOM_PLANE), server.NewUser("harbour").account);
  user.account.gunBet = 1000;
  EnterRoom(ROOM_PLANE);
  ZQ_UIMediator::Instance()->BullPanel()->TollGate(true);
  RunSeconds(1);
  EXPECT_TRUE(CanPress("auto_btn"));
  // In such rooms Start cuts the mask to the height of the bar's background.
  EXPECT_FALSE(UIEventRouter::HitAt(UIDriver::PointOn("mask_collider") - Vec2(0, 40))) << "it keeps shots from the sea";
}

}  // namespace
