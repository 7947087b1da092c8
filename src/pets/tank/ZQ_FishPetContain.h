#pragma once

#include <memory>

#include "engine/core/OrderedMap.h"
#include "engine/scene/GameObject.h"

class ZQ_PetBase;
struct FishPetInfoDef;
struct FriendFishPetInfoDef;

// Which pet is to swim.
struct FishPetGeneralInfo {
  int m_iFishType = 0;
  int m_iSeqId = 0;
  bool m_bDrop = false;  // it has just been bought
  int m_iUserId = 0;     // its owner

  FishPetGeneralInfo() = default;
  explicit FishPetGeneralInfo(int iFishType) : m_iFishType(iFishType) {}
  explicit FishPetGeneralInfo(const FishPetInfoDef& pet, bool bDrop = false, int iUserId = 0);
  FishPetGeneralInfo(const FriendFishPetInfoDef& pet, bool bDrop, int iUserId);
};

// The pets in the water: those of the player's bowl, or of the one that is being visited.
class ZQ_FishPetContain : public Object {
 public:
  using Pets = OrderedMap<int, std::shared_ptr<ZQ_PetBase>>;  // by their unique ids

  static inline Ref<ZQ_FishPetContain> m_instance;

  Ref<GameObject> m_containObj;
  Pets m_dicCurPet;
  int m_iTotalSpeakNum = 0;

  explicit ZQ_FishPetContain(GameObject& parent);
  static Ref<ZQ_FishPetContain> Instance();

  void AddPet(const FishPetGeneralInfo& generalInfo);
  void RemovePet(const FishPetGeneralInfo& generalInfo);
  void ClearPet();
  void Update();
  void SetPetPause(int iIsPause);

  Ref<ZQ_PetBase> GetPetBySeqId(int iSeqId) const;
  const Pets& GetAllCurPet() const { return m_dicCurPet; }
  Ref<GameObject> GetContain() const { return m_containObj; }

  // Lights those pets, joins them in a ring, and puts out all others.
  void MarkBond(const std::vector<int>& memberIds);

  void AddSpeakNum() { ++m_iTotalSpeakNum; }
  void RemoveSpeakNum() { --m_iTotalSpeakNum; }
  int GetTotalSpeakNum() const { return m_iTotalSpeakNum; }
  void ClearSpeak();
};
