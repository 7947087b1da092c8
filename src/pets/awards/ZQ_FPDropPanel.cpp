#include "pets/awards/ZQ_FPDropPanel.h"

#include "engine/core/Clock.h"
#include "pets/model/ZQ_FPGlobalParam.h"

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
  const int64_t now = Clock::WallMs();
  if (now < m_iLastTime || m_iLastTime == 0) m_iLastTime = now;
  if (now - m_iLastTime < ZQ_FPGlobalParam::FRAME_TIME) return;
  m_iLastTime += ZQ_FPGlobalParam::FRAME_TIME;
  for (const auto& drop : m_lisPropBases) drop->Update();
  std::erase_if(m_lisPropBases, [](const auto& drop) { return drop->m_iDropPropStatus == drop->DESTROY; });
}
