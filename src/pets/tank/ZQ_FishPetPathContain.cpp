/*
 * Loads path objects once, keeps the originals by name and hands out copies, or the original
 * itself for the drop path. Provide does the loading and storing, and CopyOf the cloning.
 * GetFishPetPath with a type merely looks its path up, so AddFishPetPath must have run for that
 * type, or the result is empty.
 */
#include "pets/tank/ZQ_FishPetPathContain.h"

#include "assets/AssetsUtil.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/content/Template.h"
#include "pets/tank/TankFrame.h"

namespace {

std::string NumberedName(int fishType, int number) { return fmt::format("path_{}_{}", fishType, number); }

}  // namespace

ZQ_FishPetPathContain::ZQ_FishPetPathContain(GameObject& parent)
    : m_containObj(pets::CreateTankFrame("pathContain", parent)) {
  m_instance = this;
}

Ref<ZQ_FishPetPathContain> ZQ_FishPetPathContain::Instance() {
  if (!m_instance) Log::Error("ZQ_FishPetPathContain Instance Error! ZQ_FishPetPathContain is null");
  return m_instance;
}

Ref<GameObject> ZQ_FishPetPathContain::GetFishPetPath(int iFishType, int iPathID) {
  const auto stored = m_dicPath.find(NumberedName(iFishType, iPathID));
  return stored == m_dicPath.end() ? nullptr : CopyOf(stored->second);
}

void ZQ_FishPetPathContain::AddFishPetPath(int iFishType) {
  const auto kind = ZQ_FishPetProfiles::GetFishPetAttri(iFishType);
  // The first numbered path stands for the whole set: once it is stored, the type isn't loaded
  // again.
  if (!kind || m_dicPath.contains(NumberedName(iFishType, 1))) return;
  for (int number = 1; number <= kind->m_iPathNum; ++number) {
    const std::string name = NumberedName(iFishType, number);
    // Numbers are loaded in order up to the first failure. With four paths of type 12 and
    // path_12_3 missing, the first two stay usable and path_12_4 isn't tried.
    if (!Provide(name, name)) return;
  }
}

Ref<GameObject> ZQ_FishPetPathContain::Provide(const std::string& name, const std::string& key) {
  if (const auto stored = m_dicPath.find(name); stored != m_dicPath.end()) return stored->second;
  if (!AssetsUtil::ContainsKey(key)) {
    Log::Warning("{}", name);
    return nullptr;
  }
  const Ref<GameObject> original = AssetsUtil::Instantiate(key, m_containObj);
  if (!original) {
    Log::Error("GetPathObject:{}", name);
    return nullptr;
  }
  original->name = name;
  original->ResetLocal();
  return m_dicPath[name] = original;
}

Ref<GameObject> ZQ_FishPetPathContain::CopyOf(GameObject* original) const {
  if (!original) return nullptr;
  const Ref<GameObject> copy = Clone(*original, m_containObj);
  copy->name = "copy_" + original->name;
  return copy;
}
