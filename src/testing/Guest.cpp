/*
 * Plays another user by talking to the server directly over two links, one to the room and one to
 * its fish port. Building a guest goes from the main link to a seat and only then to the login on
 * the fish socket. Shots are sent afterwards without waiting, so a test has to run frames before
 * it looks for their effect.
 */
#include "testing/Guest.h"

#include "engine/scene/Frame.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/guns/ZQ_GunBase.h"

namespace {

constexpr int kFramesForAnAnswer = 3;

void AwaitAnswers() {
  for (int i = 0; i < kFramesForAnAnswer; ++i) Frame::RunSimulated();
}

localserver::Room& RoomOf(TestServer& server, int type) {
  localserver::Room* room = server.FindRoom(type);
  if (!room) throw std::invalid_argument("the server has no such room");
  return *room;
}

// The seat is given while frames run, so the lookup comes after the wait. A player who is known
// but has no table counts as a failure too.
localserver::Player& AwaitSeat(TestServer& server, int userId) {
  AwaitAnswers();
  localserver::Player* player = server.FindPlayer(userId);
  if (!player || !player->table) throw std::runtime_error("the guest has got no seat");
  return *player;
}

}  // namespace

Guest::Guest(TestServer& server, const std::string& name, int roomType)
    : Guest(server, server.NewUser(name), roomType) {}

// Members are built in the order of their declaration, so `main` is already connected when
// `player` waits for its seat.
Guest::Guest(TestServer& server, const TestServer::User& user, int roomType)
    : user(user),
      main(RoomOf(server, roomType), user, 1),
      fish(RoomOf(server, roomType).FishPort(), TestLink::Kind::Fish),
      player(AwaitSeat(server, account.id)) {
  fish.Send(ZQ_GameUdpMsgType::UDP_LOGIN_REQ_MSG, UdpLoginReqDef{.iUserID = account.id, .szUserToken = user.token});
  AwaitAnswers();
}

void Guest::Shoot(uint16_t shot, uint32_t bet, const std::vector<UdpShotDeadFishInfoDef>& netted) {
  Fire(shot, bet);
  Report(shot, netted);
}

void Guest::Fire(uint16_t shot, uint32_t bet) { fish.Send(ZQ_GameUdpMsgType::UDP_NEW_SHOT_REQ_MSG, ShotOf(shot, bet)); }

// The report repeats the shot's id with the check value computed from it, as the shot itself did.
void Guest::Report(uint16_t shot, const std::vector<UdpShotDeadFishInfoDef>& netted) {
  fish.Send(ZQ_GameUdpMsgType::UDP_SHOT_NET_REQ_MSG,
            UdpShotNetReqDef{.cShotID = shot, .usCheckID = ShotCheckValue(shot)}, netted);
}

UdpNewShotReqDef ShotOf(uint16_t id, uint32_t bet) {
  return {.cPosAndShotPos = UdpNewShotReqDef::PackSeatAndGun(0, ZQ_GunBase::kMainGun),
          .cShotLevel = 1,
          .usShotID = id,
          .usBetValue = bet,
          .usCheckShotID = ShotCheckValue(id)};
}
