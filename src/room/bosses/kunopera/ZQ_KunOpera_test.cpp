/*
 * Plays the whale's hunt in a simulated party room: death during the entrance, a killer who leaves
 * before the prize is paid, and the hunt's music.
 */
#include "room/bosses/kunopera/ZQ_KunOpera.h"

#include "app/sound/SoundManager.h"
#include "net/records/room/WaitingKillRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/backgrounds/party/ZQ_Party3DScene.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

using Msg = ZQ_GameUdpMsgType;

class KunOpera : public BeforeRoom {
 protected:
  void SetUp() override {
    // Set before the room is entered, so that the room starts with this bet.
    user.account.gunBet = 1000;
    EnterRoom(ROOM_PARTY);
    fish = Spawn(890);
  }

  void HearThatTheHunt(int step) {
    Receive(Msg::UDP_KUN_OPERA_NOTICE, UdpKunOperaTaskNotice{.cNoticeType = static_cast<uint8_t>(step)});
  }

  static bool PlaysTheHuntsMusic() { return SoundManager::GetInstance().GetPlayingMusicName() == "bgm_wukongkun_task"; }

  Ref<IFishEntity> fish;
};

TEST_F(KunOpera, AWhaleThatDiesDuringItsEntrancePaysAndDarkensTheStage) {
  ZQ_KunOpera& whale = *fish.As<ZQ_KunOpera>();
  EXPECT_TRUE(whale.CanBeLocked());
  whale.ShowKunOperaAppear({});
  EXPECT_FALSE(whale.CanBeLocked());
  EXPECT_FALSE(whale.CanBeExplosion());
  const ZQ_Party3DScene& stage = *ZQ_UIMediator::Instance()->Party3DScene();
  EXPECT_TRUE(stage.effShuiLiang->ActiveSelf());
  // Death cancels the timer that would have led to PlayAppearAni, so only the action left for the
  // end of the whale's life can darken the stage.
  Kill(fish);
  EXPECT_TRUE(RunUntil([&] { return !stage.effShuiLiang->ActiveSelf(); }, 10));
  ExpectAgreement(150);
}

TEST_F(KunOpera, ThePrizeOfAKillerWhoHasLeftDoesNotGoToTheSeatsNextPlayer) {
  localserver::Player& killer = SeatCompanion("bob");
  const int seat = killer.seat;
  Kill(fish, killer);
  killer.Leave();
  RunSeconds(0.2);
  localserver::Player& next = SeatCompanion("eve");
  // Without the same seat the test would prove nothing about a successor.
  ASSERT_EQ(next.seat, seat);
  RunSeconds(30);
  ExpectAgreement(next);
}

TEST_F(KunOpera, WhoIsBackInTheHuntHearsItsMusicOnlyUntilItEnds) {
  // The second return comes with no end in between, and a single notice of the end must still
  // silence the music.
  for (int visit = 0; visit < 2; ++visit) {
    HearThatTheHunt(Msg::KUN_OPERA_TYPE_RECOVE);
    EXPECT_TRUE(RunUntil(PlaysTheHuntsMusic, 2));
  }
  HearThatTheHunt(Msg::KUN_OPERA_TYPE_BOSS_DIE);
  EXPECT_TRUE(RunUntil([] { return !PlaysTheHuntsMusic(); }, 4));
}

}  // namespace
