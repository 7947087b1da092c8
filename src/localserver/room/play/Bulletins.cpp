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

// Each waits until the show of its own fish has told the winner the amount.
class Bulletins : public SeatState {
 public:
  explicit Bulletins(Player& player) : player_(player) {}
  void Add(int mainId, const std::string& text) { waiting_.emplace_back(mainId, text); }
  void Tick() override {
    std::erase_if(waiting_, [&](const auto& bulletin) {
      if (player_.Get<Shows>().IsWatched(bulletin.first)) return false;
      Announce(bulletin.second);
      return true;
    });
  }
  void AnnounceAll() {
    for (const auto& [mainId, text] : std::exchange(waiting_, {})) Announce(text);
  }

 private:
  void Announce(const std::string& text) { player_.room.Announce(text, 0, VipLevel(player_.account)); }

  Player& player_;
  std::vector<std::pair<int, std::string>> waiting_;  // by the fish's main id
};

void AnnounceGreatWin(Player& player, const Kill& kill) {
  if (kill.points < bulletins::kLeastMultiple || kill.bet < bulletins::kLeastBet) return;
  const auto fish = TbFishBaseConfig::Instance->GetOrDefault(kill.fishType);
  if (!fish) return;

  player.Get<Bulletins>().Add(
      kill.mainId,
      fmt::format("恭喜:(\"{}\")用({})倍捕获{}，获得({}){}!", player.account.nickName, kill.bet, fish->Name,
                  int64_t{kill.points} * kill.bet, PlaysForEnergy(player) ? "魔法石" : "金币"));
}

const RoomHooks kHooks({.fishKilled = AnnounceGreatWin,
                        .leavingTable = [](Player& player) { player.Get<Bulletins>().AnnounceAll(); }});

}  // namespace

}  // namespace localserver
