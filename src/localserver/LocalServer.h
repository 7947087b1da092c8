#pragma once

#include <optional>

#include "localserver/Chance.h"
#include "localserver/Ledger.h"
#include "localserver/Service.h"
#include "localserver/Sockets.h"
#include "localserver/WebFront.h"
#include "localserver/room/session/Room.h"

namespace localserver {

// The operator's servers in small: the web server on one port, and the ports of its services above it. It works on the
// main thread, once a frame or, in a simulated run, between the frames; so handlers need no locks, may use the game's
// own data and code, and do the same in every run. docs/server.md tells how to add a feature.
class LocalServer : public Object, public States<LocalServer> {
 public:
  static constexpr int kTickMs = 50;
  static inline const std::string kHost = "127.0.0.1";

  Ledger ledger;
  ChanceStreams chance;  // a simulated run starts from a fixed seed

  // Listens at once; port 0 takes free ones. Throws when the ports or the data folder are in use.
  explicit LocalServer(int port = 0);
  ~LocalServer() override;

  std::string Url() const;
  // Makes the client's settings name the server at `url`.
  static void PointClientAt(const std::string& url);

  // Null while the server is stopped.
  template <class T>
  T* FindService() {
    for (const auto& service : services_) {
      if (auto* found = dynamic_cast<T*>(service.get())) return found;
    }
    return nullptr;
  }
  // Among the fishing rooms. Both are null when there is none.
  Room* FindRoom(int type);
  Player* FindPlayer(int userId);

  // Gives the account's new token, and kicks out whoever plays on the old one.
  std::string LogIn(const Account& account);
  // From wherever it plays: an account is at one table at a time.
  void KickOut(int userId);
  // A bulletin to the players of every service.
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

  std::shared_ptr<void> claim_;  // to free ports, while the server is stopped, too
  int port_ = 0;
  int64_t nextTickAt_ = 0;
  double delay_ = 0;
  std::string trouble_;  // why the last frame failed, if it did
  std::vector<std::unique_ptr<Service>> services_;
  std::optional<Sockets> sockets_;
  std::optional<WebFront> web_;
};

}  // namespace localserver
