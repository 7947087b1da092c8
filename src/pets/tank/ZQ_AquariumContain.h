#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/GameObject.h"
#include "pets/model/ClockChange.h"

class ZQ_FishPetContain;
class ZQ_FishPetFoodContain;
class ZQ_FishPetPathContain;
struct FishPetGeneralInfo;

// The water: it owns the pets, their paths and the food, and steps them every 50 ms. It also keeps the models that
// panels borrow to show a pet.
class ZQ_AquariumContain : public Component {
 public:
  static inline Ref<ZQ_AquariumContain> m_instance;

  std::shared_ptr<ZQ_FishPetContain> m_fishPetContain;
  std::shared_ptr<ZQ_FishPetPathContain> m_fishPetPathContain;
  std::shared_ptr<ZQ_FishPetFoodContain> m_fishPetFoodContain;
  std::map<std::string, std::vector<Ref<GameObject>>> m_dicGOPool;
  int64_t m_iLastTime = 0;      // of the last step
  int64_t m_iFastLastTime = 0;  // a second clock, which drives nothing
  bool m_bStart = false;

  ZQ_AquariumContain() { m_instance = this; }
  static Ref<ZQ_AquariumContain> Instance();

  void InitFishPetSystem();
  bool GameStart();
  void Next();  // one step
  void SkipFrame(int iSkipFrame);

  void AddFish(const FishPetGeneralInfo& info);
  void RemoveFish(const FishPetGeneralInfo& info);
  void ClearFish();
  void AddFood(int iFoodId, int iNum, Vec3 vecFoodPos);
  void SetPetPause(int iIsPause);

  // One that was given back under `poolKey`, still inactive, or else a new copy of the asset. Empty without the asset.
  Ref<GameObject> GetGameObject(const std::string& key, const std::string& poolKey);
  void ReturnGameObject(const std::string& poolKey, GameObject& go);

 private:
  void Update() override;
  void ResetClocks();
  void RipenPetsAtHome();
  void FollowClock();

  ClockChange clockChange_;
  int stepsAway_ = 0;  // of visits, towards the next second
};
