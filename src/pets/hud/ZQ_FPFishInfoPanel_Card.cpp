/*
 * Sorts a tap on a pet: a ripe one is harvested, and in the player's own aquarium another one gets
 * its bond marked and an information card. OnClickPet stores the sequence id in m_iPetInfoSeqId,
 * and ShowPetInfo looks the pet up by it when the card comes in, perhaps after an older card has
 * slid out. ShowPetInfo and HidePetInfo share m_bPetInfoInShow, which keeps the tween from playing
 * twice in one direction.
 */
#include "app/sound/PlaySound.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_PetBase.h"

using pets::Me;

namespace {

constexpr double kCardSeconds = 8;

}  // namespace

void ZQ_FPFishInfoPanel::OnClickPet(int iPetSeqId) {
  const Ref<ZQ_PetBase> pet = ZQ_FishPetContain::Instance()->GetPetBySeqId(iPetSeqId);
  if (!pet) return;
  if (pet->GetCurPetStatus() == HARVEST_STATUS) return ShowHarvest(*pet);
  if (Me().IsVisiting()) return;
  ShowBondOf(*pet);

  // The exchange stands left of && so that the new id is stored even when no card is open.
  const bool showsAnother = std::exchange(m_iPetInfoSeqId, iPetSeqId) != iPetSeqId && m_bPetInfoInShow;
  if (showsAnother) {
    HidePetInfo();
    // HidePetInfo cancels a waiting ShowPetInfo, so this must come after it. A tap during the wait
    // starts nothing more: the pending call reads the newest id.
    Later(&ZQ_FPFishInfoPanel::ShowPetInfo, m_petInfoTween->delay + m_petInfoTween->duration);
  } else if (!IsPending(&ZQ_FPFishInfoPanel::ShowPetInfo)) {
    ShowPetInfo();
  }
}

// The pet stands for its kind in the ring, in place of the oldest of that kind.
void ZQ_FPFishInfoPanel::ShowBondOf(const ZQ_PetBase& pet) {
  const auto bond = Me().GetBuffAttri(pet.m_iPetSeqID);
  if (!bond) return ClearBond();
  std::vector<int>& members = Me().m_petBuff.at(bond->m_iBuffId);
  // A kind's position in m_listPetId is its slot in members: with {150, 154}, a pet of kind 154
  // takes slot 1.
  members.at(std::ranges::find(bond->m_listPetId, pet.m_iPetType) - bond->m_listPetId.begin()) = pet.m_iPetSeqID;
  const std::vector<int> bonds = KeysOf(Me().m_petBuff);
  Me().m_iChosenBuffIndex = std::ranges::find(bonds, bond->m_iBuffId) - bonds.begin();
  ZQ_FishPetContain::Instance()->MarkBond(members);
}

void ZQ_FPFishInfoPanel::ClearBond() {
  ZQ_FishPetContain::Instance()->MarkBond({});
  Me().m_iChosenBuffIndex = -1;
}

void ZQ_FPFishInfoPanel::ShowPetInfo() {
  const Ref<ZQ_PetBase> pet = ZQ_FishPetContain::Instance()->GetPetBySeqId(m_iPetInfoSeqId);
  if (!pet) return;
  const FishPetAttri& kind = *ZQ_FishPetProfiles::GetFishPetAttri(pet->m_iPetType);
  const auto bond = Me().GetBuffAttri(m_iPetInfoSeqId);
  pet_info_spr->SetSpriteName(pets::PetSprite(kind.m_iFishId));
  fish_name->SetText(kind.m_szFishName);
  grow_level_lab->SetText(pet->m_petInfo->iFishGrowPeriod != 0 ? "(成熟)" : "(鱼苗)");
  buff_name_lab->SetText(bond ? "(" + bond->m_szName + ")" : "");
  pets::ShowYield(Me().YieldOf(kind), harvest_spr, harvest_num_lab);
  charm_lab->SetText(kind.m_iCharm);
  mature_time_lab->SetText(pet->GetMatureLeftTime());
  fetters_btn->SetVisible(ZQ_AquariumBuffProfiles::GetAquariumBuff(kind.m_iFishId) != nullptr);

  if (!std::exchange(m_bPetInfoInShow, true)) m_petInfoTween->PlayForward();
  PlaySound("fish_info_show");
  // Showing the card again, as a second tap on the same pet does, starts the eight seconds afresh.
  Reschedule(&ZQ_FPFishInfoPanel::HidePetInfo, kCardSeconds);
}

void ZQ_FPFishInfoPanel::HidePetInfo() {
  // Cancelled before the early return, because m_bPetInfoInShow is already false while a card
  // waits.
  CancelLater(&ZQ_FPFishInfoPanel::ShowPetInfo);  // the card that waits for this one to go
  if (!std::exchange(m_bPetInfoInShow, false)) return;
  m_petInfoTween->PlayReverse();
  PlaySound("fish_info_hide");
}
