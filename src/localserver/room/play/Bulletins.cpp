// Tells a room of the great wins in it. The winner's own client passes over the text, and announces the win itself.

#include "localserver/room/play/Bulletins.h"

#include "data/tables/TbFishBaseConfig.h"
#include "localserver/room/session/Player.h"
#include "localserver/room/session/Room.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"

namespace localserver {

namespace {

void AnnounceGreatWin(Player& player, const Kill& kill) {
  if (kill.points < bulletins::kLeastMultiple || kill.bet < bulletins::kLeastBet) return;
  const auto fish = TbFishBaseConfig::Instance->GetOrDefault(kill.fishType);
  if (!fish) return;

  player.room.Announce(fmt::format("恭喜:(\"{}\")用({})倍捕获{}，获得({}){}!", player.account.nickName, kill.bet,
                                   fish->Name, int64_t{kill.points} * kill.bet,
                                   PlaysForEnergy(player) ? "魔法石" : "金币"));
}

const RoomHooks kHooks({.fishKilled = AnnounceGreatWin});

}  // namespace

}  // namespace localserver
