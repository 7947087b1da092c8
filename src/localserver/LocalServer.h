#pragma once

#include <list>
#include <optional>

#include "localserver/Chance.h"
#include "localserver/Ledger.h"
#include "localserver/Sockets.h"
#include "localserver/WebFront.h"
#include "localserver/room/session/Room.h"

namespace localserver {

// The operator's servers in small: the web server on one port, and four ports for each room above it. It works on the
// main thread, once a frame or, in a simulated run, between the frames; so handlers need no locks, may use the game's
// own data and code, and do the same in every run. docs/messages.md tells how to add one.
class LocalServer : public Object, public States<LocalServer> {
 public:
  static constexpr int kTickMs = 50;
  static inline const std::string kHost = "127.0.0.1";

  Ledger ledger;
  Chance chance;  // a simulated run starts from a fixed seed

  // Listens at once; port 0 takes free ones. Throws when the ports or the data folder are in use.
  explicit LocalServer(int port = 0);
  ~LocalServer() override;

  std::string Url() const;
  // Makes the client's settings name the server at `url`.
  static void PointClientAt(const std::string& url);

  std::list<Room>& Rooms() { return rooms_; }
  // Both are null when there is none.
  Room* FindRoom(int type);
  Player* FindPlayer(int userId);

  // Gives the account's new token, and kicks out whoever plays on the old one.
  std::string LogIn(const Account& account);
  // A bulletin to every room.
  void Announce(const std::string& text, int type = 0);

  // To try the client's nerves. Stopping ends every link and game and keeps the accounts; it starts on the same ports.
  void Stop();
  void Start();
  void CutLinks();
  // From now on all answers take this long, those of the web server too.
  void DelayAnswers(double seconds);

 private:
  void Open(int port);
  void OpenOnFreePorts();
  void Serve();
  void RunDueTicks();
  HttpAnswer Answer(const HttpRequest& request);

  int port_ = 0;
  int64_t nextTickAt_ = 0;
  double delay_ = 0;
  std::list<Room> rooms_;
  std::optional<Sockets> sockets_;
  std::optional<WebFront> web_;
};

}  // namespace localserver
