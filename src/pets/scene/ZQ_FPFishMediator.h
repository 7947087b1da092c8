/*
 * Declares the mediator between the inside messages and the aquarium. One instance is shared
 * through a static pointer: CreateInstance must run before Instance is of use, and ReleaseInstance
 * gives up that pointer's hold.
 */
#pragma once

#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "net/IGameLogic.h"
#include "pets/scene/GuideMessage.h"

class ZQ_AquariumContain;
struct FishPetInfoDef;

// Makes the aquarium, and keeps what swims in it in step with the player model.
class ZQ_FPFishMediator : public Object, public IGameLogicMediator {
 public:
  static inline std::shared_ptr<ZQ_FPFishMediator> g_sFPFishMediator;

  Ref<ZQ_AquariumContain> m_aquariumContain;

  ZQ_FPFishMediator();
  static std::shared_ptr<ZQ_FPFishMediator> CreateInstance();
  // Made from the bare pointer, so it doesn't own the mediator; before creation and after release
  // it is made from null.
  static Ref<ZQ_FPFishMediator> Instance() { return g_sFPFishMediator.get(); }
  static void ReleaseInstance() { g_sFPFishMediator = nullptr; }

  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;

 private:
  void Begin();
  void AddNewPet(const FishPetInfoDef& pet);
  void RemovePet(const FishPetInfoDef& pet);
  void FollowGuide(pets::GuideMessage message, int data);
  void EmptyTheWater();
  void ShowOwnPets();
  void ShowVisitedPets();
};
