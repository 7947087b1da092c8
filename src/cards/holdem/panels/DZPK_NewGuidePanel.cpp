/*
 * Runs the steps of the newcomers' guide, with at most one live item for each step and a lasting
 * mark for those that are finished. StartLeader creates an item and lists it, and EndLeader
 * removes it and reveals the following step if that has already been started.
 */
#include "cards/holdem/panels/DZPK_NewGuidePanel.h"

#include "cards/holdem/panels/DZPK_LeaderItemBase.h"

namespace {

using Item = Ref<DZPK_LeaderItemBase>;

Item AddItem(GameObject& object, int step) {
  switch (step) {
    case DZPK_NewGuidePanel::NN_LEADER_0:
      return object.Add<DZPK_LeaderItem1>();
    case DZPK_NewGuidePanel::NN_LEADER_1:
      return object.Add<DZPK_LeaderItem2>();
    case DZPK_NewGuidePanel::NN_LEADER_2:
      return object.Add<DZPK_LeaderItem3>();
    default:
      return object.Add<DZPK_LeaderItem4>();
  }
}

}  // namespace

void DZPK_NewGuidePanel::StartLeader(int iLeaderID, GameObject* pParent, Vec2 ptPos, int iZoder) {
  if (m_iLeadState.at(iLeaderID) == kFinished || GetRuningItem(iLeaderID)) return;
  // Step 0 makes LeaderItem1, in line with the class names.
  const Ref<GameObject> object = GameObject::Create(fmt::format("LeaderItem{}", iLeaderID + 1), pParent);
  object->SetLocalPosition({ptPos, 0});
  OnLeaderAdd(*AddItem(*object, iLeaderID));
}

void DZPK_NewGuidePanel::EndLeader(int iLeaderID, bool bOver) {
  if (m_iLeadState.at(iLeaderID) == kFinished) return;
  // Without bOver the item goes away but the step can be started again.
  if (bOver) m_iLeadState[iLeaderID] = kFinished;
  if (const Item item = GetRuningItem(iLeaderID)) {
    OnLeaderRemove(*item);
    item->gameObject->Destroy();
  }
  // After the last step, id 3, this looks for id 4, finds nothing and does nothing.
  if (const Item next = GetRuningItem(iLeaderID + 1)) next->SetVisible(true);
}

Item DZPK_NewGuidePanel::GetRuningItem(int iLeaderID) {
  // Has to come first, as the search below dereferences each entry.
  std::erase_if(m_lstLeader, [](const Item& item) { return !item; });  // those of an earlier scene
  const auto found =
      std::ranges::find_if(m_lstLeader, [&](const Item& item) { return item->GetLeaderID() == iLeaderID; });
  return found == m_lstLeader.end() ? nullptr : *found;
}

void DZPK_NewGuidePanel::OnLeaderAdd(DZPK_LeaderItemBase& item) {
  if (!GetRuningItem(item.GetLeaderID())) m_lstLeader.push_back(&item);
}

void DZPK_NewGuidePanel::OnLeaderRemove(const DZPK_LeaderItemBase& item) {
  // If no item has the id, this erases a null, and the lookup has just removed all of those, so
  // the list stays as it is.
  std::erase(m_lstLeader, GetRuningItem(item.GetLeaderID()));
}
