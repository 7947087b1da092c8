// The fly snake of the forest. Four small snakes guard the runes that keep it in, and it comes when all have been
// killed.

#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/bosses/GameNotices.h"
#include "localserver/room/play/SeaPlan.h"
#include "localserver/room/session/Player.h"
#include "localserver/room/session/RoomHandlers.h"
#include "room/bonus/snake/SnakeBoard.h"

namespace localserver {

namespace {

constexpr int kSmallSnake = 690;
constexpr int kFlySnake = 691;

// Steps
constexpr int kStay = 2000;
constexpr int kLatecomersLoss = 200;  // clients that come late let it go so much earlier than they are told

constexpr int kLeastTotal = 200;
constexpr int kLeastPercentage = 80;
constexpr int kMostPercentage = 250;

class SnakeCall : public State {
 public:
  explicit SnakeCall(Table& table) : table_(table) {}

  void Begin() {
    killed_ = called_ = 0;
    for (const int track : SeaPlan::Tracks(table_.room.type, kSmallSnake)) {
      if (table_.Get<Bosses>().SendOn(kSmallSnake, track)) ++called_;
    }
  }

  // Clients open the way only when none of the four has got away, and show it to a snake that comes at once.
  void CountKill() {
    const auto isSnake = [](const Sea::Fish* fish) { return fish->type == kSmallSnake || fish->type == kFlySnake; };
    if (++killed_ < called_ || std::ranges::any_of(table_.Get<Sea>().Living(), isSnake)) return;
    killed_ = called_ = 0;
    table_.Get<Sea>().Clear();
    table_.Get<Bosses>().Send(kFlySnake);
  }

 private:
  Table& table_;
  int called_ = 0;
  int killed_ = 0;
};

void CallWithSmallSnakes(Table& table) { table.Get<SnakeCall>().Begin(); }

void CountSmallSnake(Player& killer, const Kill& kill) {
  if (kill.fishType == kSmallSnake && killer.table) killer.table->Get<SnakeCall>().CountKill();
}

const RoomHooks kHooks({.fishKilled = CountSmallSnake});

// The prize is a sum that the board can come to, raised or lowered. Great sums are drawn more rarely.
Prize ChooseSum(const Draw& draw) {
  const auto& sums = snake_board::AllRolls();
  const int wished = TotalByDoublings(sums.upper_bound(0)->first, sums.rbegin()->first, 100)(draw).total;
  const int sum = std::prev(sums.upper_bound(wished))->first;
  const int percentage = draw.Between(std::max(kLeastPercentage, 100 * kLeastTotal / sum), kMostPercentage, 10);
  return {.total = sum * percentage / 100, .values1 = {sum, percentage}};
}

const FishRules kSmall({.type = kSmallSnake, .numberedFromTrack = 8001});
const FishRules kBig({.type = kFlySnake,
                      .family = Family::Game,
                      .draw = ChooseSum,
                      .notices = FlySnakeNotices,
                      .pace = {.closing = 30},
                      .stayFrames = kStay + kLatecomersLoss,
                      .toldWithLife = true,
                      .announce = CallWithSmallSnakes});

}  // namespace

}  // namespace localserver
