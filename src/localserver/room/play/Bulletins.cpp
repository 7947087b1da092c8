// Tells a room of the great wins in it. The winner's own client passes over the text, and announces the win itself.

#include "localserver/room/play/Bulletins.h"

#include "data/tables/TbFishBaseConfig.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/session/Player.h"
#include "localserver/room/session/Room.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"

namespace localserver {

namespace {

// They wait until the winner's show has told the amount.
class Bulletins : public SeatState {
 public:
  explicit Bulletins(Player& player) : player_(player) {}
  void Add(std::string text) { texts_.push_back(std::move(text)); }
  void Tick() override {
    if (!texts_.empty() && !player_.Get<Shows>().AreWatched()) Announce();
  }
  void Announce() {
    for (const std::string& text : std::exchange(texts_, {})) {
      player_.room.Announce(text, 0, VipLevel(player_.account));
    }
  }

 private:
  Player& player_;
  std::vector<std::string> texts_;
};

void AnnounceGreatWin(Player& player, const Kill& kill) {
  if (kill.points < bulletins::kLeastMultiple || kill.bet < bulletins::kLeastBet) return;
  const auto fish = TbFishBaseConfig::Instance->GetOrDefault(kill.fishType);
  if (!fish) return;

  player.Get<Bulletins>().Add(fmt::format("恭喜:(\"{}\")用({})倍捕获{}，获得({}){}!", player.account.nickName, kill.bet,
                                          fish->Name, int64_t{kill.points} * kill.bet,
                                          PlaysForEnergy(player) ? "魔法石" : "金币"));
}

const RoomHooks kHooks({.fishKilled = AnnounceGreatWin,
                        .leavingTable = [](Player& player) { player.Get<Bulletins>().Announce(); }});

}  // namespace

}  // namespace localserver
