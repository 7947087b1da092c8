#pragma once

// The forges read the lobby's player, but what is caught or unlocked in a room goes to the seat. These two even out
// their crystals, essence and crystal balls, and the first also the highest bet. In the lobby they do nothing.
namespace forge_materials {

void TakeFromSeat();
void GiveToSeat();

}  // namespace forge_materials
