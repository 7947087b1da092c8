/*
 * Sets the sprite to the room's currency before the base class's OnEnable runs.
 */
#include "room/drops/MoneyParticles.h"

#include "data/global/ZQ_GlobalData.h"

void MoneyParticles::OnEnable() {
  sprite = ZQ_GlobalData::IsEnergyRoom() ? "energy_" : "gold_";
  ParticleSystem::OnEnable();
}
