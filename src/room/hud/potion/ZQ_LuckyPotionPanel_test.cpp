/*
 * Plays the potion through a local server: one drink must survive leaving the room and pay once,
 * and a gun below its bet must not use it up.
 */
#include "room/hud/potion/ZQ_LuckyPotionPanel.h"

#include "engine/audio/SoundRecorder.h"
#include "engine/widgets/UILabel.h"
#include "localserver/economy/Grants.h"
#include "localserver/room/play/Gunner.h"
#include "net/records/room/PropRecords.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

constexpr int kPotion = 602;
constexpr int kWorth = 1'000'000;
constexpr int kSmallFish = 5;

class LuckyPotionInRoom : public BeforeRoom {
 protected:
  static ZQ_LuckyPotionPanel& Panel() { return *ZQ_UIMediator::Instance()->zq_LuckyPotionPanel(); }

  // Sends the use request straight to the server's handler, then lets the room run so that the
  // answer arrives.
  void Drink() {
    localserver::FishHandlers::Handle(ZQ_GameUdpMsgType::UDP_USE_PROP_REQ, MeOnServer(),
                                      XConvert::ToByte(UsePropReq{.iPropID = kPotion}));
    RunSeconds(0.3);
  }
};

TEST_F(LuckyPotionInRoom, ItOutlastsTheVisitAndTheNextKillPaysItOnceInBoxes) {
  user.account.gunBet = 300;
  localserver::Grant(user.account, kPotion, 1);
  EnterRoom();
  SoundRecorder ears;
  Drink();
  Drink();  // there is no second one
  EXPECT_EQ(ears.Count("potion_box"), 0) << "no box has come yet";
  EXPECT_EQ(user.account.PropCount(kPotion), 0);
  LeaveRoom();
  EnterRoom();
  RunSeconds(1);
  EXPECT_TRUE(Shows("process_part/bg_0"));
  // A full bar is 12,000 ticks of 50 ms, so this allows 50 seconds to have drained.
  EXPECT_GT(Panel().m_parts[0].m_iLeftTime, 11'000);
  SavePicture("potion_tube");

  const int64_t before = user.account.gold;
  Kill(Spawn(kSmallFish));
  ASSERT_TRUE(RunUntil([&] { return !Panel().m_lisBox.empty(); }));
  // The numbers come up after 2.8 s and the boxes close after 4.8 s, so 3.4 s finds them readable.
  RunSeconds(3.4);
  SavePicture("potion_boxes");
  int64_t inBoxes = 0;
  // Sums this small are written in full digits, which stoll needs.
  for (const auto& box : Panel().m_lisBox) inBoxes += std::stoll(box.m_goldNumLab->Text());
  EXPECT_NEAR(inBoxes, kWorth, 300);
  ExpectAgreement(10);
  EXPECT_FALSE(Shows("ZQ_LuckyPotionPanel"));

  // The potion is spent, so a second kill must leave the gain near a single payout.
  Kill(Spawn(kSmallFish));
  EXPECT_NEAR(user.account.gold - before, kWorth, 10'000);
}

TEST_F(LuckyPotionInRoom, ItIsRefusedBelowItsBetAndSharesAreNeverNegative) {
  localserver::Grant(user.account, kPotion, 1);
  EnterRoom();
  Drink();
  EXPECT_EQ(user.account.PropCount(kPotion), 1);

  // With one bet to share, the first box takes it and the others get zero.
  for (int round = 0; round < 10; ++round) Panel().ShowBox(1, 1, {});
  for (const auto& box : Panel().m_lisBox) EXPECT_GE(box.m_iGoldNum, 0);
}

}  // namespace
