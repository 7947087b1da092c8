/*
 * Plays Taiyi's prize show in a room. It checks how a running show gives way to a second kill, how
 * it ends when its player leaves, and how skills are drawn when shares change.
 */
#include "engine/audio/AudioController.h"
#include "localserver/room/play/Gunner.h"
#include "room/bosses/taiyi/ZQ_TaiyiPanel.h"
#include "room/camera/ZQ_CameraMediator.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;

constexpr int kTaiyi = 1527;

class Taiyi : public BeforeRoom {
 protected:
  void SetUp() override {
    user.account.gunBet = 2000;
    EnterRoom(ROOM_PLANE);
  }
  static ZQ_TaiyiPanel& Panel() { return *ZQ_UIMediator::Instance()->TaiyiPanel(); }
  // The combo rises above 0 only once a skill has paid, so this is true in the middle of a show.
  static bool IsFighting() { return Panel().gameObject->ActiveSelf() && Panel().m_iNowComboNum > 0; }
};

TEST_F(Taiyi, ASecondKillPaysTheFirstAtOnceAndWhoLeavesEndsTheShow) {
  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(kTaiyi));
  ASSERT_TRUE(RunUntil(IsFighting, 20));
  Kill(Spawn(kTaiyi), bob);
  // The second award pays the first and then resets the combo to 0.
  ASSERT_TRUE(RunUntil([] { return Panel().m_iNowComboNum == 0; }, 10));
  ExpectAgreement(1);

  ASSERT_TRUE(RunUntil(IsFighting, 20));
  Panel().RemovePlayer(Panel().m_iDisPlayPos);
  EXPECT_FALSE(Panel().gameObject->ActiveSelf());
  EXPECT_FALSE(AudioController::Current()->IsPlaying("com_number_roll_b_M"));
  EXPECT_TRUE(RunUntil([] { return Main().m_cm->Top_Count == 0; }, 10));
}

TEST_F(Taiyi, TheLeastPlaysFitInWhateverASkillCosts) {
  Panel().GetAward(nullptr, 0, 1, 0, kTaiyi);
  EXPECT_EQ(Panel().m_listPlayList.size(), 7u);
  EXPECT_EQ(Panel().m_listPlayList.back(), 3);
  Panel().m_iSkillBet1 = 0.5f;
  Panel().GetAward(nullptr, 0, 1, 0, kTaiyi);
  // With a single 1 in the list, Range(0, 1) can only give 0, so the 2 goes in before it. The 3 is
  // appended last.
  EXPECT_THAT(Panel().m_listPlayList, ElementsAre(2, 1, 3));
}

}  // namespace
