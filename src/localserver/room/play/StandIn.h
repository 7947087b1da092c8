#pragma once

#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"

namespace localserver {

// A player without a client. It sends the handlers what a client would: it fires, reports what its nets have caught,
// and the blasts and the ends of the shows of the special fish that it kills. When it does what is up to its habits,
// another state of the seat.
class StandIn : public SeatState {
 public:
  static constexpr int kTicksBetweenShots = 5;  // of a gun that is kept firing

  // Without a table's number at one that has company, if there is one. Throws when there is no free seat.
  static Player& Seat(Room& room, Account& account, int tableNumber = 0);

  explicit StandIn(Player& player) : player_(player) {}
  void Tick() override;
  // It could leave now, and nobody would miss the end of anything.
  bool IsIdle() const;

  // Turns the gun to the fish, and fires. The net opens where the two meet, but with `spares` it lets the fish go.
  void FireAt(const Sea::Fish& prey, bool spares = false);
  Vec2 PlaceOfGun() const;
  // The nearest that it may fire there.
  void ChangeBet(int wanted);
  void Say(int phrase);
  void ShowFace(int face);

  template <class... Parts>
  void Send(int type, const Parts&... parts) {
    FishHandlers::Handle(type, player_, XConvert::ToByte(parts...));
  }

 private:
  struct Bullet {
    uint16_t id = 0;
    int hitsAt = 0;
    UdpShotDeadFishInfoDef prey;
    bool spares = false;
  };

  void FireGun(int gun, const Sea::Fish& prey, bool spares);
  void Hit(const Bullet& bullet);
  void PlayShows();
  void Blast(int mainId);

  Player& player_;
  int ticks_ = 0;
  uint16_t lastShotId_ = 0;
  std::vector<Bullet> bullets_;
  Vec2 lastNet_{0};
};

}  // namespace localserver
