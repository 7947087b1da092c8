/*
 * Gives each new link on a room's four ports a peer that turns its messages into calls of that
 * channel's handlers. The room-list peer serves anyone, while the main and fish peers hand
 * messages on only once they have a player. A visit begins on the main socket, where
 * authentication yields the player; the fish socket then finds that player in the room by its user
 * id. The main peer ends the visit when it is destroyed, but the fish peer merely refers to the
 * player.
 */
#include "localserver/room/session/RoomPorts.h"

#include "localserver/Secrets.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/Session.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/FishSocketStages.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/socket/SocketStages.h"

namespace localserver {

namespace {

template <WireRecord Request>
Request Read(const Bytes& message) {
  RecordReader reader = RecordReader::Quiet(message);
  return Take<Request>(reader);
}

class RoomPeer : public Peer {
 public:
  RoomPeer(Room& room, Link& link) : room_(room), link_(link) {}

 protected:
  Room& room_;
  Link& link_;
};

class ListPeer : public RoomPeer {
 public:
  using RoomPeer::RoomPeer;

  void Receive(int type, const Bytes& message) override {
    Onlooker onlooker{room_, link_};
    RoomListHandlers::Handle(type, onlooker, message);
  }
};

class MainPeer : public RoomPeer {
 public:
  using RoomPeer::RoomPeer;
  ~MainPeer() override {
    // The reference is already empty if the player was kicked out or left by itself, so Leave
    // isn't run a second time.
    if (player_) player_->Leave();
  }

  void Receive(int type, const Bytes& message) override {
    if (player_) return RoomHandlers::Handle(type, *player_, message);
    if (type == FactoryMessage::AUTHEN_REQ_MSG) player_ = Authenticate(room_, link_, Read<AuthenReqDef>(message));
  }

  void OnSilent() override {
    if (player_) player_->KickOut(KickReason::BadNetwork);
  }

 private:
  Ref<Player> player_;
};

class BulletinPeer : public Peer {
 public:
  BulletinPeer(Room& room, Link& link) { room.AddBulletinLink(link); }

  // Only keep-alives come here.
  void Receive(int type, const Bytes& message) override {}
};

class FishPeer : public RoomPeer {
 public:
  using RoomPeer::RoomPeer;

  void Receive(int type, const Bytes& message) override {
    if (type == ZQ_GameUdpMsgType::UDP_LOGIN_REQ_MSG) {
      if (player_) throw BadMessage("it is logged in");  // each login has the whole table described anew
      LogIn(Read<UdpLoginReqDef>(message));
    }
    // After a refused login player_ is still empty, so that message goes no further.
    if (player_) FishHandlers::Handle(type, *player_, message);
  }

 private:
  static bool IsOf(const Player& player, const UdpLoginReqDef& login) {
    // Tables count from 1 here but from 0 in the login, so table 5 matches an iTableID of 4. The
    // token is cut to the size of the login's field before the two are compared.
    return player.table && player.table->number - 1 == login.iTableID &&
           secrets::Equal(login.szUserToken, player.token.substr(0, sizeof login.szUserToken));
  }

  void LogIn(const UdpLoginReqDef& login) {
    Player* player = room_.FindPlayer(login.iUserID);
    if (!player || !IsOf(*player, login)) {
      link_.Send(ZQ_GameUdpMsgType::UDP_LOGIN_RES_MSG, UdpLoginResDef{});
      return link_.Dismiss();
    }
    // A login on a new link takes over from the old one, so a player has one fish link at most.
    if (player->fishLink) player->fishLink->Dismiss();
    player->fishLink = &link_;
    player_ = player;
  }

  Ref<Player> player_;
};

template <class PeerOfPort, class Head = DefaultLogicPacker>
void Listen(Room& room, Sockets& sockets, int port) {
  sockets.Listen(port,
                 {std::make_shared<DefaultAesDec>(), std::make_shared<DefaultDataPack>(), std::make_shared<Head>()},
                 [&room](Link& link) { return std::make_unique<PeerOfPort>(room, link); });
}

}  // namespace

void OpenRoomPorts(Room& room, Sockets& sockets) {
  Listen<ListPeer>(room, sockets, room.ListPort());
  Listen<MainPeer>(room, sockets, room.port);
  Listen<BulletinPeer>(room, sockets, room.BulletinPort());
  // The fish channel has a head format of its own; the other three share the default.
  Listen<FishPeer, ZQ_FishLogicDataPack>(room, sockets, room.FishPort());
}

}  // namespace localserver
