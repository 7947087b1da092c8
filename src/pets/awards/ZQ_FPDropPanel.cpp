/*
 * Keeps the coin drops in flight: AddProp puts a new one in the list, and Update moves them all
 * whenever a step is due.
 */
#include "pets/awards/ZQ_FPDropPanel.h"

#include "ui/drops/StepClock.h"

FishPet::ZQ_PropBase& ZQ_FPDropPanel::NewDrop() {
  return *m_lisPropBases.emplace_back(std::make_shared<FishPet::ZQ_LbGold>());
}

void ZQ_FPDropPanel::AddProp(Vec3 vAppearPos, int iPropId, int iPropNum) {
  NewDrop().SetDropPropInfo(vAppearPos, iPropId, iPropNum, *gameObject);
}

void ZQ_FPDropPanel::AddProp(Vec3 vAppearPos, int iPropId, int iPropNum, Vec3 vAimPos) {
  NewDrop().SetDropPropInfo(vAppearPos, iPropId, iPropNum, *gameObject, vAimPos);
}

void ZQ_FPDropPanel::Update() {
  if (!StepClock::IsDue(m_iLastTime)) return;
  for (const auto& drop : m_lisPropBases) drop->Update();
  // Finished drops go only after all have moved, so the loop above never runs over a changing
  // list.
  std::erase_if(m_lisPropBases, [](const auto& drop) { return drop->m_iDropPropStatus == drop->DESTROY; });
}
