/*
 * Runs the session in front of every card game. The constructor listens on two ports: each link to
 * the first gets a `MainPeer`, which checks user and token, creates the `CardPlayer` and from then
 * on passes its messages to the derived game; each link to the second only receives what
 * `Announce` sends. Running games also list themselves in a state of the server, so that the
 * login, the start of fishing, a web page and the other games can ask through `HolderOf` where an
 * account still has a game to settle.
 */
#include "localserver/cards/CardGame.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "localserver/lobby/Arrival.h"
#include "net/cards/CardStages.h"
#include "net/records/CardSessionRecords.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/socket/SocketStages.h"

namespace localserver {

namespace {

constexpr int kPortsOfAGame = 2;
constexpr uint8_t kHeldInAnotherGame = 17;

constexpr const char* kNotAuthenticated = "认证失败，请退出大厅后再登入";

// Holds plain pointers: a game adds itself in its constructor and removes itself in its
// destructor, so none dangles.
struct RunningCardGames : State {
  std::vector<const CardGame*> games;
};

// Both fields get the same id, since a game and its one server share it. Without a holder the
// reply stays as it was.
void LeadBackToHolder(Caller& caller, AuthenticationReply& reply) {
  if (const CardGame* holder = CardGame::HolderOf(caller.server, caller.account.id)) {
    reply.profile.iGameID = reply.profile.iCenterServerID = holder->listing.id;
  }
}

// Asked before a room is loaded, which would turn the player away.
Bytes StartFishing(Caller& caller) {
  // The refusal carries the holder's id behind the result, while the permission is the bare
  // default record.
  const CardGame* holder = CardGame::HolderOf(caller.server, caller.account.id);
  if (!holder) return XConvert::ToByte(GameStartResDef{});
  return XConvert::ToByte(GameStartResDef{GameStartResDef::kHeldInSmallGame}, holder->listing.id);
}

HttpAnswer TellOfRunningHand(LocalServer& server, const HttpRequest& request) {
  const Account* account = OwnerOf(server, request);
  if (!account) return {.status = kForbidden};
  const CardGame* holder = CardGame::HolderOf(server, account->id);
  // 0 stands for no running hand, so no game may have that id.
  return {std::to_string(holder ? holder->listing.id : 0)};
}

const ArrivalHooks kHooks({.authenticating = LeadBackToHolder});
const LobbyHandlers kHandlers = {{ZQ_LbMsgType::GAME_START, StartFishing}};
const Pages kPages = {{kRunningHandPage, TellOfRunningHand}};

}  // namespace

// `player_` is null until the authentication succeeds. Until then every message but the request
// for it is dropped, so a game never hears from a stranger.
class CardGame::MainPeer : public Peer {
 public:
  MainPeer(CardGame& game, Link& link) : game_(game), link_(link) {}
  ~MainPeer() override {
    // Does nothing if the player was kicked out before, so the game hears `OnLeft` once per visit.
    if (player_) player_->Cut();
  }

  void Receive(int type, const Bytes& message) override {
    if (type == KXFactoryMessage::KEEP_ALIVE_MSG) return;
    if (player_) return game_.OnMessage(*player_, type, message);
    if (type != KXFactoryMessage::AUTHEN_REQ_MSG) return;
    RecordReader reader = RecordReader::Quiet(message);
    Authenticate(Take<KXAuthenReqDef>(reader));
  }

  void OnSilent() override {
    if (player_) player_->KickOut(KXCommonClientResDef::kSilentTooLong);
  }
  void OnClosed() override {
    // Only leaves a mark. The visit ends later, through `Cut` in the destructor, and `OnLeft` can
    // then tell a closed link from a lost one.
    if (player_) player_->hasClosedLink = true;
  }

 private:
  void Authenticate(const KXAuthenReqDef& request) {
    LocalServer& server = game_.server;
    Account* account = server.ledger.Find(request.iUserID);
    if (!account || !server.ledger.IsToken(*account, request.szUserToken)) return TurnAway(link_, kNotAuthenticated);

    const CardGame* holder = HolderOf(server, account->id);
    // The holder itself lets the account in, which is how a player returns to an unfinished game.
    if (holder && holder != &game_) {
      const int id = holder->listing.id;
      return Answer({.cError = kHeldInAnotherGame, .iUserID = account->id, .iGameID = id, .iCenterServerID = id});
    }
    // Has to come before the new player joins `players_`: `KickOut` searches by user id and would
    // find the new visit too. It also makes the game hear the old visit's `OnLeft` before the new
    // `OnEntered`.
    server.KickOut(account->id);
    player_ = std::make_unique<CardPlayer>(game_, *account, link_);
    game_.players_.push_back(player_.get());
    // A game id would say that the account is held, even with a success.
    Answer({.iUserID = account->id, .iPlayServerID = game_.listing.id, .iCenterServerID = game_.listing.id});
    game_.OnEntered(*player_);
  }

  void Answer(KXAuthenResDef result) {
    result.iServerTime = Clock::WallMs() / 1000;
    link_.Send(KXFactoryMessage::AUTHEN_RES_MSG, result);
  }

  CardGame& game_;
  Link& link_;
  // Owns the player, while `players_` has mere references, which turn empty when the visit ends.
  std::unique_ptr<CardPlayer> player_;
};

// It has no login, and only keep-alives come here.
class CardGame::BulletinPeer : public Peer {
 public:
  BulletinPeer(CardGame& game, Link& link) {
    // Links that have closed leave empty references, which are swept out only when another client
    // connects. `Announce` therefore has to skip them.
    std::erase(game.bulletinLinks_, nullptr);
    game.bulletinLinks_.push_back(&link);
  }
  void Receive(int type, const Bytes& message) override {}
};

CardGame::CardGame(LocalServer& server, Ports& ports, const Listing& listing)
    : server(server), listing(listing), port(ports.Reserve(kPortsOfAGame)) {
  const SocketStages stages{std::make_shared<KXAesDec>(), std::make_shared<KXDataPack>(),
                            std::make_shared<KXLogicDataPack>()};
  ports.sockets.Listen(port, stages, [this](Link& link) { return std::make_unique<MainPeer>(*this, link); });
  ports.sockets.Listen(port + 1, stages, [this](Link& link) { return std::make_unique<BulletinPeer>(*this, link); });
  server.Get<RunningCardGames>().games.push_back(this);
}

CardGame::~CardGame() { std::erase(server.Get<RunningCardGames>().games, this); }

// If several games held the user, the one constructed first would be found.
const CardGame* CardGame::HolderOf(LocalServer& server, int userId) {
  const std::vector<const CardGame*>& games = server.Get<RunningCardGames>().games;
  const auto found = std::ranges::find_if(games, [&](const CardGame* game) { return game->Holds(userId); });
  return found == games.end() ? nullptr : *found;
}

CardPlayer* CardGame::FindPlayer(int userId) const {
  for (const Ref<CardPlayer>& player : players_) {
    if (player && player->account.id == userId) return player;
  }
  return nullptr;
}

// A copy, so a caller may end visits while it goes through the list.
std::vector<Ref<CardPlayer>> CardGame::Players() const {
  std::vector<Ref<CardPlayer>> present = players_;
  std::erase(present, nullptr);
  return present;
}

void CardGame::KickOut(int userId) {
  if (CardPlayer* player = FindPlayer(userId)) player->KickOut(KXCommonClientResDef::kLoggedInElsewhere);
}

void CardGame::Tick() {
  std::erase(players_, nullptr);
  for (const Ref<CardPlayer>& player : players_) {
    // Checked again although the list has just been swept: one player's tick may end the visit of
    // another further on. That only empties the reference and leaves the vector's size alone, so
    // the loop stays valid.
    if (player) Guarded("a player of a card game", [&] { player->TickStates(); });
  }
}

void CardGame::Announce(const std::string& text, int type) {
  const CommBullMsgDef bulletin{.cCommType = static_cast<uint8_t>(type), .szBullContent = text};
  for (const Ref<Link>& link : bulletinLinks_) {
    if (link) link->Send(KXFactoryMessage::COMM_BULL_MSG, bulletin);
  }
}

std::vector<SmallGame::Room> CardGame::Rooms() const {
  return {{.serverId = listing.id,
           .kind = listing.roomKind,
           .port = port,
           .players = static_cast<int>(Players().size()),
           .leastGold = listing.leastGold}};
}

}  // namespace localserver
