// The ghost king: three or four rounds of cards, and the offer to buy more of them out of what they have won.

#include "localserver/Chance.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/play/Catch.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "room/bonus/ghostking/GhostCards.h"

namespace localserver {

namespace {

using namespace ghost_cards;

constexpr int kMostTotal = 60'000;  // as the fish's row has it
constexpr int kFewestRounds = 3;
// Counts the rounds that came with the kill as well as the bought ones, so a game that began with
// four has two left to sell.
constexpr int kMostRounds = 6;
constexpr int kRoundsOfAList = 2;  // in the kill detail
constexpr int kRefused = 1;

// The precious kinds and the long lines are rare.
const std::vector<int> kKindWeights{2, 8, 30, 60};
const std::vector<int> kLineWeights{2, 8, 20, 30, 40};

// A fresh Round is the smallest there is, made of the last entry of the last row in each table.
// DealGame falls back on it, so the tables must keep their least values at the end.
struct Round {
  int kind = kKinds;
  int lineValue = lineBaseValueData.back().back();
  int cardValue = fishKindValueData.back().back();
  int factor = betGroupValueData.back().back();

  int Multiple() const { return MultipleOf(lineValue, cardValue, factor); }
};

// The kind is drawn first, and its row then limits the line, the card and the factor. Rows count
// from 0 but kinds from 1, so row 3 is kind 4.
Round Deal(Chance& chance) {
  const int row = chance.Weighted(kKindWeights);
  return {.kind = row + 1,
          .lineValue = lineBaseValueData[row][chance.Weighted(kLineWeights)],
          .cardValue = chance.OneOf(fishKindValueData[row]),
          .factor = chance.OneOf(betGroupValueData[row])};
}

// A round that would lead beyond the greatest total becomes the smallest.
Prize DealGame(const Draw& draw) {
  const int rounds = draw.Between(kFewestRounds, kMostOwnRounds);
  // Holds back one smallest round for each round of the game, so that replacements can't push the
  // sum past kMostTotal. With a least multiple of 60 and four rounds the limit is 59,760: at
  // 59,700 a round of 100 is replaced by one of 60, and even four replacements on top of the limit
  // end at 60,000.
  const int most = kMostTotal - rounds * Round().Multiple();
  Prize prize{.values1 = {rounds}};
  for (int i = 0; i < rounds; ++i) {
    Round round = Deal(draw.chance);
    if (prize.total + round.Multiple() > most) round = Round();
    prize.total += round.Multiple();
    // Follows the number of rounds, which stays first in the list because OfferRounds reads it
    // from there.
    prize.values1.push_back(round.Multiple());
    std::vector<int>& list = i < kRoundsOfAList ? prize.values2 : prize.values3;
    // Four numbers for each round: the first two rounds fill values2, the others values3.
    list.insert(list.end(), {round.kind, round.lineValue, round.cardValue, round.factor});
  }
  return prize;
}

// What a further round costs: it returns as much of that as any shot does.
int CostOfRound() {
  constexpr int kStep = 10;
  const auto mean = [](const auto& values) {
    return double(std::reduce(values.begin(), values.end())) / values.size();
  };
  double sum = 0, weights = 0;
  for (int kind = 0; kind < kKinds; ++kind) {
    for (int line = 0; line < kLines; ++line) {
      const double weight = kKindWeights[kind] * kLineWeights[line];
      weights += weight;
      // Once the kind is fixed, line, card and factor are drawn separately, so the product of
      // their averages is the average of their product.
      sum += weight * lineBaseValueData[kind][line] * mean(fishKindValueData[kind]) * mean(betGroupValueData[kind]);
    }
  }
  // Dividing by the return makes the price higher than the average win when the return is below
  // one. The result is rounded up to a multiple of ten: 201 becomes 210, while 200 stays.
  return std::ceil(sum / weights / kDivisor / Catch::kReturn / kStep) * kStep;
}

// The games in which a player may still buy rounds. Each is open until the client has reported its end.
class GhostKingGames : public SeatState {
 public:
  // The total is in multiples of the bet, as the price is; only Buy and PayWin deal in gold.
  struct Game {
    int mainId = 0;
    int bet = 0;
    int total = 0;
    int rounds = 0;
  };

  explicit GhostKingGames(Player& player) : player_(player) {}

  void Add(const Game& game) {
    Forget();
    games_.push_back(game);
  }

  // The pointer leads into the vector, so it must not be kept beyond the next Add or Find, either
  // of which may move the games.
  Game* Find(int mainId) {
    Forget();
    const auto game = std::ranges::find(games_, mainId, &Game::mainId);
    return game == games_.end() ? nullptr : &*game;
  }

 private:
  // Drops the games whose show no longer runs. Nothing announces the end of a show here, so both
  // Add and Find call this before they touch the list.
  void Forget() {
    const auto& shows = player_.Get<Shows>().Running();
    std::erase_if(games_, [&](const Game& game) {
      return std::ranges::none_of(shows, [&](const Shows::Show& show) { return show.win.mainId == game.mainId; });
    });
  }

  Player& player_;
  std::vector<Game> games_;
};

void OfferRounds(Player& killer, const Win& win) {
  killer.Get<GhostKingGames>().Add(
      {.mainId = win.mainId, .bet = win.bet, .total = win.prize.total, .rounds = win.prize.values1[0]});
  killer.SendFish(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, FishExtraPlayNotice{.cPos = win.seat,
                                                                        .ucPlayType = FishExtraPlayNotice::kGhostKing,
                                                                        .ucTotalRound = kMostRounds,
                                                                        .cSubID = static_cast<uint8_t>(win.subId),
                                                                        .iMainID = win.mainId,
                                                                        .iShotBet = win.bet,
                                                                        .iPlayBet = CostOfRound()});
}

// False when nothing was bought.
bool Buy(Player& player, GhostKingGames::Game& game, int cost) {
  // The game's own limits are checked before the account is charged, so a refusal costs nothing.
  // The winnings must cover the price even if the player has plenty of gold.
  if (game.rounds >= kMostRounds || game.total < cost) return false;
  return Take(player.account, RoomRules::Of(player.room.type).currency, int64_t{cost} * game.bet);
}

// The price and the bet are the server's own, whatever the request says.
void PlayRound(Player& player, const FishExtraPlayReq& request) {
  const int cost = CostOfRound();
  // Starts out as a refusal that already carries the current price. An unknown game, a full one or
  // a lack of funds leaves it so, and the player gets an answer in each case.
  FishExtraPlayRes reply{.cPos = player.seat,
                         .cResult = kRefused,
                         .ucPlayType = FishExtraPlayNotice::kGhostKing,
                         .ucTotalRound = kMostRounds,
                         .cSubID = request.cSubID,
                         .iMainID = request.iMainID,
                         .iPlayBet = cost};
  GhostKingGames::Game* game = player.Get<GhostKingGames>().Find(request.iMainID);
  if (game && Buy(player, *game, cost)) {
    const Round round = Deal(player.room.server.chance.Of("ghost_cards"));
    PayWin(player, int64_t{round.Multiple()} * game->bet);
    // The price leaves the winnings and the new round joins them: with 500 won, a price of 200 and
    // a round of 60, 360 remain to buy the next one with.
    game->total += round.Multiple() - cost;
    reply.cResult = 0;
    reply.ucDoneRound = ++game->rounds;
    reply.iShotBet = game->bet;
    reply.iResultBet = round.Multiple();
    reply.iData = {round.lineValue, round.cardValue, round.factor, round.kind};
  }
  player.SendFish(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, reply);
}

const UnionHandlers kHandlers = {{ZQ_GameMsgType::UDP_ZQ_FISH_EXTRA_PLAY_REQ, PlayRound}};

const FishRules kGhostKing({.type = 1604,
                            .family = Family::Show,
                            .draw = DealGame,
                            .killerReportsEnd = true,
                            .killed = OfferRounds,
                            .pace = {.closing = 30}});

}  // namespace

}  // namespace localserver
