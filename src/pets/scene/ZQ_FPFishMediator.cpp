/*
 * Turns inside messages into changes of what is in the water. The methods take the pets from the
 * player model, so the model must be up to date before a message is sent. A change of place
 * empties the water and adds the pets of one owner anew, while a new or removed pet is handled
 * singly and ignored during a visit.
 */
#include "pets/scene/ZQ_FPFishMediator.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "net/InsideHandlers.h"
#include "pets/friends/ZQ_FPFriendPanel.h"
#include "pets/friends/ZQ_FPRankingListPanel.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPMainCommand.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/tank/ZQ_AquariumContain.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_FishPetFoodContain.h"

using pets::Me;

ZQ_FPFishMediator::ZQ_FPFishMediator() : m_aquariumContain(GameObject::Create("contain")->Add<ZQ_AquariumContain>()) {
  m_aquariumContain->InitFishPetSystem();
}

// Makes the mediator on the first call, and with it the aquarium; later calls share the same one
// until ReleaseInstance.
std::shared_ptr<ZQ_FPFishMediator> ZQ_FPFishMediator::CreateInstance() {
  if (!g_sFPFishMediator) g_sFPFishMediator = std::make_shared<ZQ_FPFishMediator>();
  return g_sFPFishMediator;
}

void ZQ_FPFishMediator::HandleInsideMsg(const std::string& name, const Value& content) {
  using Self = ZQ_FPFishMediator;
  // The request for a friend's pets already empties the water, so nothing of the old place can be
  // tapped while the answer is under way. The main mediator handles the same message by sending
  // the request.
  static const InsideHandlers<Self> kHandlers = {
      {ZQ_FPMainCommand::ON_GET_INIT_DATA, &Self::Begin},
      {ZQ_FPMainCommand::ON_ADD_NEW_PET, &Self::AddNewPet},
      {ZQ_FPMainCommand::ON_REMOVE_PET, &Self::RemovePet},
      {ZQ_FPFriendPanel::FP_RETURN_SELF, &Self::ShowOwnPets},
      {ZQ_FPRankingListPanel::FP_VISIT_OTHERS, &Self::ShowVisitedPets},
      {ZQ_FPSendingMsgPanel::SEND_GET_AQUARIUM_FRIEND_FISH_INFO, &Self::EmptyTheWater},
      {ZQ_FPOperationPanel::FP_FEEDING, {&Self::m_aquariumContain, &ZQ_AquariumContain::AddFood}},
      {pets::kGuideMessage, &Self::FollowGuide},
  };
  HandleInside(kHandlers, *this, name, content);
}

void ZQ_FPFishMediator::Begin() {
  Me().m_iVisitType = pets::kAtHome;
  // Records left from before would keep ZQ_FPMainMediator::IsSettled false.
  Me().m_dicPetOperationRecords.clear();
  m_aquariumContain->GameStart();
  ShowOwnPets();
}

void ZQ_FPFishMediator::AddNewPet(const FishPetInfoDef& pet) {
  // A pet in the warehouse doesn't swim, and during a visit the water is the friend's. A pet left
  // out for the visit appears on the return, when ShowOwnPets goes through the bowl.
  if (pet.iPosStatus == pets::kInWarehouse || Me().IsVisiting()) return;
  PlaySound("FP_fish_buy");
  m_aquariumContain->AddFish(FishPetGeneralInfo(pet, true, ZQ_GlobalData::m_iUserId));
}

void ZQ_FPFishMediator::RemovePet(const FishPetInfoDef& pet) {
  // On a visit that id would be one of the friend's pets.
  if (!Me().IsVisiting()) m_aquariumContain->RemoveFish(FishPetGeneralInfo(pet));
}

// Only the pause concerns the water; the main mediator acts on the other guide messages.
void ZQ_FPFishMediator::FollowGuide(pets::GuideMessage message, int data) {
  if (message == pets::GuideMessage::PausePets) m_aquariumContain->SetPetPause(data);
}

void ZQ_FPFishMediator::EmptyTheWater() {
  m_aquariumContain->ClearFish();
  // Food goes as well, or pellets thrown in one aquarium would sink on in the next.
  m_aquariumContain->m_fishPetFoodContain->ClearFood();
}

void ZQ_FPFishMediator::ShowOwnPets() {
  EmptyTheWater();
  for (const auto& [id, pet] : Me().m_dicFishPetInBowl) {
    m_aquariumContain->AddFish(FishPetGeneralInfo(*pet, false, ZQ_GlobalData::m_iUserId));
  }
}

void ZQ_FPFishMediator::ShowVisitedPets() {
  EmptyTheWater();
  const int owner = Me().m_iCurVisitUserId;
  // An owner of whom nothing is stored gets an empty map here, and so bare water.
  for (const auto& [id, pet] : Me().m_dicOtherFishPet[owner]) {
    m_aquariumContain->AddFish(FishPetGeneralInfo(*pet, false, owner));
  }
}
