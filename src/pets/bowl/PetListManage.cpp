/*
 * Lists the player's pets from the bowl or the warehouse and hands them to the four cards, where a
 * null entry hides its card.
 */
#include "pets/bowl/PetListManage.h"

#include "engine/widgets/UILabel.h"
#include "pets/model/ZQ_FPPlayerNode.h"

using pets::Me;

void PetListManage::Init(GameObject& obj) {
  Bind(obj);
  for (int i = 0; i < kCards; ++i) {
    petInfos[i].Init(*obj.Find(fmt::format("pet_info_{}", i)));
    pieces_.push_back(&petInfos[i]);
  }
}

void PetListManage::RefreshData() {
  // Must be taken before ShowPetInfo(), since the entry count comes from this list.
  m_lisPetInfo = Listed();
  none_lab->SetVisible(m_lisPetInfo.empty());
  ShowPetInfo();
}

void PetListManage::ShowCard(int card, int entry) { petInfos[card].SetPetInfo(ItemAt(m_lisPetInfo, entry)); }

void AquariumManage::RefreshShowTime() {
  for (PetInfo& card : petInfos) card.RefreshShowTime();
}

Records<FishPetInfoDef> AquariumManage::Listed() const { return RecordsOf(Me().m_dicFishPetInBowl); }

Records<FishPetInfoDef> StoreManage::Listed() const { return RecordsOf(Me().m_dicFishPetInWarehouse); }
