/*
 * Measures what one shot costs on the server, from the handling of its message to the committed
 * ledger, and sets ten thousand accounts against ten, so that a cost which grows with their number
 * shows. ShotAmong registers the accounts on a simulated server, seats one of them and times its
 * shots.
 */
#include "desktop/MainLoop.h"
#include "localserver/LocalServer.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/StandIn.h"
#include "net/records/room/ShotRecords.h"
#include "room/guns/ZQ_GunBase.h"
#include "testing/bench/Comparison.h"

namespace localserver {
namespace {

constexpr int kRoomType = 5;
constexpr int kBet = 10;
constexpr int kTicksAShot = 5;
constexpr int64_t kEnoughGold = 1'000'000'000;

// From the message to the written ledger.
Comparison::Measurement ShotAmong(int accounts) {
  return [=] {
    const MainLoop loop(MainLoop::Mode::Simulated);
    LocalServer server;
    for (int i = 0; i < accounts; ++i) server.ledger.Register(fmt::format("angler{}", i), "");
    Account& shooter = *server.ledger.FindByName("angler0");
    shooter.gold = kEnoughGold;
    shooter.gunBet = kBet;
    Player& player = StandIn::Seat(*server.FindRoom(kRoomType), shooter);
    uint16_t shots = 0;
    return Timed([&](benchmark::State& state) {
      const int64_t before = shooter.gold;
      for (auto _ : state) {
        // Five ticks of 50 ms each put a quarter of a second of the gunner's time between two
        // shots.
        for (int i = 0; i < kTicksAShot; ++i) player.Get<Gunner>().Tick();
        UdpNewShotReqDef shot{.cPosAndShotPos = UdpNewShotReqDef::PackSeatAndGun(player.seat, ZQ_GunBase::kMainGun),
                              .cShotLevel = 1,
                              .usShotID = ++shots,
                              .usBetValue = kBet};
        shot.GetCheckID();
        server.ledger.Atomically(
            [&] { FishHandlers::Handle(FishMsg::UDP_NEW_SHOT_REQ_MSG, player, XConvert::ToByte(shot)); });
      }
      // An admitted shot costs exactly the bet, so 1,000 iterations must take 10,000 gold; another
      // sum means that something else than shots was timed.
      if (shooter.gold != before - int64_t{kBet} * state.iterations()) state.SkipWithError("a shot was refused");
    })();
  };
}

const Comparison kShot("a shot on the server among 10,000 accounts, against ten", 1.2, ShotAmong(10'000),
                       ShotAmong(10));

}  // namespace
}  // namespace localserver
