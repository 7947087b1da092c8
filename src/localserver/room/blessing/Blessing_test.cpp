#include "localserver/room/blessing/Blessing.h"

#include "localserver/room/play/Gunner.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

TEST_F(ServerTest, BlessingsGiveBackWhatTheShotsBeforeThemHaveSaved) {
  constexpr int kBet = 800, kTicksAShot = 4, kShots = 400'000;
  const TestServer::User user = server.NewUser("ann");
  user.account.gunBet = kBet;
  Guest ann(server, user, ROOM_CAISHEN);
  ann.player.Get<Gunner>().bet = kBet;
  Blessing& blessing = ann.player.Get<Blessing>();
  double stakes = 0;
  int blessedShots = 0;
  for (int shot = 0; shot < kShots; ++shot) {
    const double luck = blessing.TakeLuck(kBet);
    stakes += luck;
    blessedShots += luck > 1;
    for (int tick = 0; tick < kTicksAShot; ++tick) blessing.Tick();
  }
  EXPECT_NEAR(stakes / kShots, 1, 0.005);
  EXPECT_GT(blessedShots, kShots / 25);
}

}  // namespace
