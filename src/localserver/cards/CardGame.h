#pragma once

#include "localserver/Handlers.h"
#include "localserver/LocalServer.h"
#include "localserver/cards/CardPlayer.h"
#include "localserver/lobby/SmallGames.h"

namespace localserver {

// The session that the servers of Dou Dizhu, Hold'em and the gem game share: a main port on which user and token are
// checked, and the next port for bulletins. A game derives from it, and offers itself in the lobby with one constant.
//
//   class GemGame : public CardGame {
//    public:
//     static constexpr Listing kListing{.id = 263, .package = "LHDB", .name = "宝石迷城", .leastGold = 1000};
//     GemGame(LocalServer& server, Ports& ports) : CardGame(server, ports, kListing) {}
//     void OnEntered(CardPlayer& player) override;
//     void OnMessage(CardPlayer& player, int type, const Bytes& message) override {
//       CardHandlers<GemGame>::Handle(type, player, message);
//     }
//   };
//   const OffersCardGame<GemGame> kOffer;
//   const CardHandlers<GemGame> kHandlers = {{GAME_START_REQ, Play}};
class CardGame : public Service {
 public:
  struct Listing {
    int id = 0;  // of the game, and of its one server
    const char* package = "";
    const char* name = "";
    int leastGold = 0;  // which the lobby asks for at the door
    int roomKind = 1;
  };

  LocalServer& server;
  const Listing listing;
  const int port;

  CardGame(LocalServer& server, Ports& ports, const Listing& listing);
  ~CardGame() override;

  // After the authentication's result has been sent.
  virtual void OnEntered(CardPlayer& player) = 0;
  // Keep-alives don't come here.
  virtual void OnMessage(CardPlayer& player, int type, const Bytes& message) = 0;
  // However the visit ends, also when the server stops. Nothing reaches the player any more.
  virtual void OnLeft(CardPlayer& player) {}
  // The server is about to stop, which whoever is still here can't help. After this all links are cut.
  virtual void OnStop() {}
  // Whether the user has a game here that is yet to be settled. If so, the other card games and the fishing rooms
  // turn the user away, and the next login leads back here.
  virtual bool Holds(int userId) const { return false; }
  // Null when no card game holds the user.
  static const CardGame* HolderOf(LocalServer& server, int userId);

  // Null when it isn't here.
  CardPlayer* FindPlayer(int userId) const;
  std::vector<Ref<CardPlayer>> Players() const;

  void KickOut(int userId) override;
  // Ticks the states of the players; an override calls it too.
  void Tick() override;
  // On the bulletin sockets.
  void Announce(const std::string& text, int type) override;

  // As the lobby names it today.
  virtual std::string Name() const { return listing.name; }
  std::vector<SmallGame::Room> Rooms() const;

 private:
  class MainPeer;
  class BulletinPeer;

  std::vector<Ref<CardPlayer>> players_;
  std::vector<Ref<Link>> bulletinLinks_;
};

// The main socket of one game, once the player is authenticated.
template <class Game>
using CardHandlers = Handlers<CardPlayer, void, Game>;

// Has every server run that game, and list it in the lobby.
template <class Game>
class OffersCardGame {
  RunsService<Game> service_;
  SmallGame listed_{{Game::kListing.id, Game::kListing.package,
                     [](LocalServer& server) { return server.FindService<Game>()->Name(); },
                     [](LocalServer& server) { return server.FindService<Game>()->Rooms(); }}};
};

}  // namespace localserver
