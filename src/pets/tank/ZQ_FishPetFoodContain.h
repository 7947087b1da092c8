#pragma once

#include <memory>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "engine/scene/GameObject.h"

class FishFoodInfo;

struct FishFoodGeneralInfo {
  int m_iFoodId = 0;
  Vec3 m_vPos{0};  // screen pixels, and the distance from the camera
};

// The pellets in the water. They have been taken from the player's stock, and each that isn't eaten goes back there.
class ZQ_FishPetFoodContain : public Object {
 public:
  using Pellet = std::shared_ptr<FishFoodInfo>;

  static constexpr int kFirstIndex = 100;
  static constexpr int kLastIndex = 9999;

  static inline Ref<ZQ_FishPetFoodContain> m_instance;

  Ref<GameObject> m_containObj;
  // Hidden originals: of the plain food, and of any other.
  Ref<GameObject> m_foodObj_386;
  Ref<GameObject> m_foodObj_387;
  OrderedMap<int, Pellet> m_dicFood;  // by index
  std::vector<int> m_listRemoveFood;
  std::vector<Pellet> m_listIdleFood;
  int m_iCurFoodIndex = kFirstIndex;

  explicit ZQ_FishPetFoodContain(GameObject& parent);
  static Ref<ZQ_FishPetFoodContain> Instance();

  void AddFood(const FishFoodGeneralInfo& generalInfo);
  void Update();
  // The nearest, be it on its way back.
  Pellet FindFood(Vec3 vFishPos) const;
  // False when it is gone, or the visited friend may have no more help.
  bool TryEatFood(int iFishSeqId, int iIndex);
  void FlyAwayFood();
  void ClearFood();

  int GetFoodIndex();
  Pellet GetIdleFood(int iFoodId);
  void OnFoodDisappear();

 private:
  Ref<GameObject> OriginalOf(int foodId);
  void Retire(int index);
};
