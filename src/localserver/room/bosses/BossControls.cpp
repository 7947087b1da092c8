// What drive scripts can do to a table's fish.

#include "localserver/drive/Controls.h"
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/SeaPlan.h"

namespace localserver {

namespace {

// Every command here goes through this, so a player without a table gives the script an error and
// not a null dereference.
Player& Seated(ControlCall& call) {
  Player& player = call.WhoPlays();
  if (!player.table) throw std::invalid_argument("that player has no seat");
  return player;
}

Value ListBosses(ControlCall& call) { return SeaPlan::Bosses(Seated(call).table->room.type); }

// Gives the script the main id of the new fish, or an empty value if SendIntoView has sent none.
Value Spawn(ControlCall& call) {
  const Sea::Fish* fish = Seated(call).table->Get<Bosses>().SendIntoView(call.At<int>(1));
  return fish ? Value(fish->mainId) : Value();
}

// Without a second argument the luck is "any". An unknown word throws before anything is marked,
// and marking the same number again replaces its luck.
void Doom(ControlCall& call) {
  static const std::map<std::string, Luck> kLucks = {
      {"any", Luck::Any}, {"least", Luck::Least}, {"greatest", Luck::Greatest}};
  const auto luck = kLucks.find(call.At<std::string>(2, "any"));
  if (luck == kLucks.end()) throw std::invalid_argument("the prize must be any, least or greatest");
  Seated(call).Get<Gunner>().doomed[call.At<int>(1)] = luck->second;
}

Value IsDoomed(ControlCall& call) { return Seated(call).Get<Gunner>().doomed.contains(call.At<int>(1)); }

Value CountShows(ControlCall& call) { return static_cast<int>(Seated(call).Get<Shows>().Running().size()); }

const Controls kControls = {
    {"bosses", ListBosses}, {"spawn", Spawn}, {"doom", Doom}, {"doomed", IsDoomed}, {"shows", CountShows}};

}  // namespace

}  // namespace localserver
