#include "room/drops/MoneyParticles.h"

#include "data/global/ZQ_GlobalData.h"

void MoneyParticles::OnEnable() {
  if (ZQ_GlobalData::IsEnergyRoom()) sprite = "energy_";
  ParticleSystem::OnEnable();
}
