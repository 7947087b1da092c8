/*
 * Checks the award panel in a running room, first the slot positions for a short and a two-row
 * list, then a full round with nine awards from display through confirmation to the finished
 * flights.
 */
#include "room/hud/scripted/ZQ_GameGetAwardPanel.h"

#include "localserver/economy/Grants.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

using RoomAwards = InRoom;

TEST_F(RoomAwards, RowsAreCentredAndMoreThanEightAwardsAllFly) {
  ZQ_GameGetAwardPanel& panel =
      *PanelRecipe{"ZQ_GameGetAwardPanel"}.Create<ZQ_GameGetAwardPanel>(ZQ_UIMediator::Instance()->m_centerAnchor);
  const std::pair<int, std::vector<Vec3>> layouts[] = {
      {2, {{-100, 30, 0}, {100, 30, 0}}},
      {5, {{-160, 60, 0}, {0, 60, 0}, {160, 60, 0}, {-80, -80, 0}, {80, -80, 0}}},
  };
  // The second display follows without a confirmation, so it also shows that a layout starts from
  // the template and not from the previous one. Two awards end 20 further out and 30 lower than
  // their template places.
  for (const auto& [count, places] : layouts) {
    panel.Display({.awardId = std::vector(count, 310), .awardNum = std::vector<int64_t>(count, 1)}, {});
    EXPECT_EQ(std::vector(panel.sprPos.begin(), panel.sprPos.begin() + count), places);
  }

  const GameGetAwardStruct nine{.awardId = {310, 309, 364, 368, 602, 606, 607, 1, 0},
                                .awardNum = {2, 2, 1, 1, 1, 1, 1, 20, 5000}};
  for (int i = 0; i < 9; ++i) localserver::Grant(user.account, nine.awardId[i], nine.awardNum[i]);
  Me().AddMoney(5000);  // the flights raise only the counters of these two
  Me().AddGem(20);
  int completed = 0;
  panel.Display(nine, [&] { ++completed; });
  // Enough for eight slots, the last at 0.8 seconds, the button at 1.1 and the labels at 1.3.
  RunSeconds(1.6);
  SavePicture("award_eight");
  Press("ZQ_GameGetAwardPanel/confirm_btn");
  EXPECT_FALSE(CanPress("ZQ_GameGetAwardPanel/confirm_btn"));
  RunSeconds(6);
  EXPECT_EQ(completed, 1);
  EXPECT_EQ(Me().GetPropNum(607), 1);
  ExpectAgreement(5);
}

}  // namespace
