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

TEST_F(ServerTest, ABlessingGivesNoMoreThanHasBeenSaved) {
  const TestServer::User user = server.NewUser("ann");
  user.account.gunBet = 800;
  Guest ann(server, user, ROOM_CAISHEN);
  ann.player.Get<Gunner>().bet = 1;  // by which it is priced
  Blessing& blessing = ann.player.Get<Blessing>();
  blessing.Prepare(Blessing::WealthFromAllSides);
  blessing.TakeLuck(1);
  blessing.Tick();
  double gift = 0;
  for (int shot = 0; shot < 100; ++shot) gift += 800 * (blessing.TakeLuck(800) - 1);
  EXPECT_NEAR(gift, 200, 1);
}

}  // namespace
