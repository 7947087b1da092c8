/*
 * Plays the claw game in a room of the local server, where `SetUp` kills the fire lord. The tests
 * wait for `collider_obj`, which is visible only while the claw aims, and then press or look at
 * the room's buttons.
 */
#include "engine/input/Input.h"
#include "localserver/room/play/Gunner.h"
#include "testing/InRoom.h"

namespace {

constexpr int kFireLord = 1090;

class FireLordsClaw : public BeforeRoom {
 protected:
  void SetUp() override {
    user.account.gunBet = 2000;
    EnterRoom(ROOM_RONGYAN);
    Kill(Spawn(kFireLord), localserver::Luck::Greatest);
  }

  bool AwaitAim() {
    return RunUntil([] { return Shows("collider_obj"); }, 60);
  }
};

TEST_F(FireLordsClaw, GrabsWhereverTheScreenIsPressed) {
  const int shots = Me().iTotalShotNum;
  for (const Vec2& place : {Vec2(100, 420), Vec2(1100, 590), Vec2(640, 5)}) {
    ASSERT_TRUE(AwaitAim());
    Input::FeedPointer(place, true);
    Input::FeedPointer(place, false);
    // Well short of the next aim, which comes at least three seconds after a grab.
    RunSeconds(0.5);
    EXPECT_FALSE(Shows("collider_obj"));
  }
  // The presses went to the claw and fired no gun.
  EXPECT_EQ(Me().iTotalShotNum, shots);
}

TEST_F(FireLordsClaw, LeavesTheRoomsButtonsWithinReach) {
  ASSERT_TRUE(AwaitAim());
  for (const char* button : {"auto_btn", "change_bet_btn", "chat_btn", "prop_btn_0", "leave_btn", "union_btn"}) {
    EXPECT_TRUE(CanPress(button)) << button;
  }
}

}  // namespace
