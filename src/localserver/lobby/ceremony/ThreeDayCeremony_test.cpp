/*
 * Checks that one big shot brings the ceremony's letter in rooms where shots cost gold, and none
 * in the free match.
 */
#include "localserver/Calendar.h"
#include "localserver/lobby/mail/Mailbox.h"
#include "localserver/room/session/RoomHandlers.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

TEST_F(ServerTest, TheCeremonyCountsEachShotThatCostsGold) {
  for (const auto& [room, letters] : {std::pair{ROOM_CHUJI, 1}, {ROOM_MATCH, 1}, {ROOM_FREE_MATCH, 0}}) {
    const TestServer::User user = server.NewUser(fmt::format("guest{}", int{room}));
    user.account.gunBet = 1000;
    // Nine days back makes today the account's tenth day, the first of the ceremony.
    user.account.registeredAt -= 9 * kSecondsADay;
    Guest guest(server, user, room);
    // This bet alone reaches the stake of the highest kind.
    RoomHooks::Raise(&RoomHooks::Row::shotFired, guest.player, Shot{.bet = 1'000'000});
    EXPECT_EQ(std::ssize(user.account.Get<Mailbox>().letters), letters) << room;
  }
}

}  // namespace
