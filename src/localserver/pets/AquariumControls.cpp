// What drive scripts can read of an aquarium, and do to one.
#include "localserver/drive/Controls.h"
#include "localserver/pets/Friendship.h"

namespace localserver {

namespace {

LuaTable PetsOf(ControlCall& call, const Aquarium& aquarium) {
  const LuaTable table = call.lua.NewTable();
  for (const KeptPet& pet : aquarium.kept) table.Set(pet.record.iUId, pet.Shown());
  return table;
}

Value Describe(ControlCall& call) {
  const Aquarium& aquarium = Aquarium::Of(call.Who());
  const AquariumFriendship& friendship = call.Who().Get<AquariumFriendship>();
  return call.TableOf(std::map<std::string, Value>{
      {"level", aquarium.level},
      {"experience", aquarium.experience},
      {"capacity", aquarium.capacity},
      {"money", aquarium.money},
      {"energy", friendship.energy},
      {"degree", friendship.degree},
      {"props", call.TableOf(aquarium.props)},
      {"pets", PetsOf(call, aquarium)},
  });
}

void Give(ControlCall& call) { Aquarium::Of(call.Who()).Gain({call.At<int>(1), call.At<int>(2)}); }

// Makes the bowl larger where it must.
void Stock(ControlCall& call) {
  Aquarium& aquarium = Aquarium::Of(call.Who());
  for (size_t kind = 1; call.Has(kind); ++kind) {
    if (!aquarium.HasRoomInBowl()) ++aquarium.capacity;
    aquarium.Adopt(call.At<int>(kind));
  }
}

// A grown pet, as the ship wants them.
void Raise(ControlCall& call) { Aquarium::Of(call.Who()).Adopt(call.At<int>(1)).record.iFishGrowPeriod = 1; }

const Controls kControls = {
    {"aquarium", Describe}, {"aquarium_give", Give}, {"aquarium_stock", Stock}, {"aquarium_raise", Raise}};

}  // namespace

}  // namespace localserver
