#pragma once

// The forges read the lobby's bag, but what is caught in a room goes to the seat. These two even out their crystals,
// essence and crystal balls. In the lobby they do nothing.
namespace forge_materials {

void TakeFromSeat();
void GiveToSeat();

}  // namespace forge_materials
